/*
 * Drives a push button through a Player that stands in for the screen: the tests tap it, move its
 * pointer and play time, then read its elements, its callbacks and the stage's sounds. xUnit makes
 * a new instance for each case, so the player, the sound manager and the list of heard callbacks
 * start fresh. The constructor shows the sound manager and switches sounds on before a button
 * exists. Show then builds and shows the button, and Dispose ends the player.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using Quorvel.Pelliwick.Controller.UI;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

public sealed class ButtonTests : IDisposable
{
    readonly Player player = new();
    readonly SoundManager sounds = new();
    readonly List<string> heard = [];

    public ButtonTests()
    {
        player.Show(new Element("Sounds") { sounds });
        sounds.Init(sounds: true, music: false);
    }

    [Fact]
    public void Clicks_are_heard_each_time_and_answered_unless_the_button_is_off()
    {
        var button = Show(Preset.MainActionMedium, "Play");
        button.Button.OnClickCallback = () => heard.Add("click");
        player.Tap("Button");
        player.Tap("Button");
        button.Interactable = false;
        player.Tap("Button");
        Assert.Equal(["click", "click"], heard);
        // Three sounds for two callbacks: the tap on the switched-off button still sounds, but its
        // callback does not run.
        Assert.Equal(3, player.Stage.Sound.Played.Count);
    }

    [Fact]
    public void A_button_hears_either_of_clicks_or_of_press_and_release()
    {
        var button = Show(Preset.MainActionMedium, "Play");
        button.Setup(Preset.MainActionMedium, "Play", () => heard.Add("click"));
        // A callback that takes a bool puts the button into press-and-release mode and displaces
        // the click callback. One tap then adds "True" on press and "False" on release, with no
        // "click". The Setup further down must displace it in turn.
        button.Setup(Preset.CancelMedium, "Hold", held => heard.Add($"{held}"));
        player.Tap("Button");
        Assert.Equal(["True", "False"], heard);
        button.Setup(Preset.MainActionMedium, "Play", () => heard.Add("click"));
        player.Tap("Button");
        Assert.Equal(["True", "False", "click"], heard);
    }

    [Fact]
    public void A_held_button_is_sunk_before_the_next_frame()
    {
        var button = Show(Preset.MainActionMedium, "Play");
        var at = button.Element.WorldCentre;
        player.Stage.Pointers.Down(0, at);
        // No time is played after the press, so the look and the offset of -7 have to be set while
        // the pointer event is handled. Going back up may take time, hence the half second after
        // the release.
        Assert.True(button.Pressed.Element.Active);
        Assert.Equal(-7, button.Button.Content!.Y);
        player.Stage.Pointers.Up(0, at);
        player.Play(0.5);
        Assert.True(button.Normal.Element.Active);
        Assert.Equal(0, button.Button.Content!.Y);
    }

    [Fact]
    public void Icon_and_text_stand_together_in_the_middle()
    {
        var button = Show(Preset.CoinMedium, "250");
        foreach (var text in (string[])["250", "1250", "One thousand two hundred and fifty coins"])
        {
            button.SetText(text);
            player.Step(2);
            // The icon's X is its right edge, so taking off its width gives the left end of the
            // pair. If that end is at -80, the text has to end at 80, which puts the pair's middle
            // at zero.
            var left = button.Icon.Element.X - button.Icon.Element.Width;
            var textLeft = button.Text.Element.X + button.Text.WrittenLeft;
            Assert.Equal(IconTextMargin, textLeft - button.Icon.Element.X, 0.1);
            Assert.Equal(-left, textLeft + button.Text.WrittenSize.X, 0.1);
        }
    }

    [Theory]
    [InlineData(Preset.MainActionMedium, "Play", 260)]
    [InlineData(Preset.RewardedVideoTinyGreen, "", 24 + 28 + 12)]
    public void A_flexible_button_is_as_wide_as_it_needs_to_be(Preset preset, string text, float width)
    {
        var button = Show(preset, text, flexible: true);
        Assert.Equal(width, button.Normal.Element.Width, 0.1);
        button.SetText("Ready, steady, go on");
        player.Step(2);
        // MainActionMedium grows to its text plus 48 but keeps at least 260. The other preset is
        // compared with max(64, 0), so the long text must leave it at 64.
        Assert.Equal(
            Math.Max(width, preset == Preset.MainActionMedium ? button.Text.WrittenSize.X + 48 : 0),
            button.Normal.Element.Width,
            0.1
        );
    }

    [Fact]
    public void Every_preset_has_its_style_and_coins_keep_the_colour()
    {
        var button = Show(Preset.MainActionMedium, "Play");
        foreach (var preset in Enum.GetValues<Preset>())
        {
            // Read before Setup, because the coin presets must leave the colour of whichever
            // preset came before them.
            var before = button.ButtonColor;
            button.Setup(preset, "Play", () => { });
            player.Step();
            if (preset is Preset.CoinMedium or Preset.CoinSmall)
                Assert.Equal(before, button.ButtonColor);
            Assert.Equal(button.DefaultButtonParams!.MinSize.Y, button.Element.Height);
        }
    }

    [Fact]
    public void A_button_can_be_pressed_once_it_has_come_in()
    {
        var button = Show(Preset.MainActionMedium, "Play");
        button.PrepareAnimateIn();
        button.AnimateIn(0.2f, () => heard.Add($"in, {button.BlocksRaycasts}"));
        player.Play(0.6);
        Assert.False(button.BlocksRaycasts);
        player.Play(0.2);
        // The callback notes BlocksRaycasts at the moment it runs. "False" there and true
        // afterwards means the button reports its arrival first and takes taps only after that.
        Assert.Equal(["in, False"], heard);
        Assert.True(button.BlocksRaycasts);
        Assert.Equal(1, button.Element.Scale.X);
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The place gives a height of 0, since the height comes from the preset's MinSize. The name
    /// "Button" is the one the taps look up.
    /// </summary>
    DefaultButtonTemplate Show(Preset preset, string text, bool flexible = false)
    {
        var button = Kit.PushButton("Button", Place.Centre(300, 0), preset, text, flexible);
        player.Show(button);
        return button;
    }
}
