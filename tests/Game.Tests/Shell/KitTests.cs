/*
 * Checks small controls built by Kit: a switch, a token tray, a badge and a text field. Each test
 * shows its control on the player, changes it from code or by a tap, and reads the resulting
 * elements or the callbacks noted in heard.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using Quorvel.Pelliwick.Controller.UI;

public sealed class KitTests : IDisposable
{
    readonly Player player = new();
    readonly List<string> heard = [];

    [Fact]
    public void A_switch_looks_as_it_is_also_when_it_was_set_silently()
    {
        var toggle = Kit.Switch("Switch", Place.Default);
        toggle.Changed += on => heard.Add($"{on}");
        player.Show(toggle);
        var (tick, knob) = (toggle.Element.Find("On")!, toggle.Element.Find("Knob")!);
        Assert.False(tick.Active);
        // The silent way has to move the tick and the knob just as a tap does, and only leave out
        // the Changed event. The following tap therefore starts from on and reports "False".
        toggle.SetSilently(true);
        player.Play(0.5);
        Assert.True(tick.Active);
        Assert.Equal(76, knob.X);
        Assert.Empty(heard);
        player.Tap("Switch");
        Assert.False(tick.Active);
        Assert.Equal(["False"], heard);
    }

    [Fact]
    public void The_purse_keeps_its_action_until_another_comes()
    {
        var tray = Kit.TokenTray("Tokens", Place.Centre(160, 44));
        player.Show(tray);
        tray.UpdateDisplay(12500);
        Assert.Equal("12500", tray.TokenDisplay.TokenDisplay.Text);
        tray.Setup(() => heard.Add("shop"));
        // Null keeps the earlier action, so the first tap still says "shop". A new action replaces
        // the old one instead of joining it.
        tray.Setup(null);
        player.Tap("Tokens");
        tray.Setup(() => heard.Add("videos"));
        player.Tap("Tokens");
        Assert.Equal(["shop", "videos"], heard);
    }

    [Fact]
    public void A_badge_is_as_wide_as_its_number_and_a_field_tells_its_mistake()
    {
        var badge = Kit.Badge("Badge", Place.Default);
        player.Show(badge);
        Assert.Equal(38, badge.Element.Width);
        badge.Text = "1234";
        // The width follows the text only after a frame. The field's note below needs none and
        // appears as soon as Error is set.
        player.Step();
        Assert.InRange(badge.Element.Width, 50, 90);

        var field = Kit.TextField("Field", Place.Centre(300, 72));
        player.Show(field);
        Assert.False(field.Element.Find("Note")!.Active);
        field.Get<FieldFrame>()!.Error = "Too short";
        Assert.True(field.Element.Find("Note")!.Active);
    }

    public void Dispose() => player.Dispose();
}
