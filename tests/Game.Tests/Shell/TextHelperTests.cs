/*
 * Checks the helpers that put text on the screen: one cuts what is too wide, one shows several
 * texts in turn, one fills a label by key and one balances the lines of a clue. Each is shown in a
 * bare player, and steps or played time let it react to later changes.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Util.UI;

public sealed class TextHelperTests : IDisposable
{
    readonly Player player = new();

    [Fact]
    public void A_text_that_is_too_wide_ends_in_dots()
    {
        var text = new EllipsizeText { Text = "This is wider than it may be", Size = 26 }.On("Text", Place.Centre(200, 40));
        player.Show(text);
        Assert.StartsWith("This is", text.Text);
        Assert.EndsWith("...", text.Text);
        // The upper bound is the width of the box; the lower one catches a text cut much shorter
        // than needed.
        Assert.InRange(text.WrittenSize.X, 120, 200);

        text.Text = "Short";
        player.Step();
        Assert.Equal("Short", text.Text);

        // At a width of 12 no letter fits beside the dots, so the dots stand alone.
        text.Element.Width = 12;
        player.Step(3);
        Assert.Equal("...", text.Text);
    }

    [Fact]
    public void Texts_follow_each_other_until_others_come()
    {
        var label = new Label();
        var relay = new AutoRelayTextController { LoadingText = label };
        player.Show(new Element("Relay") { label, relay });
        Assert.Throws<ArgumentException>(() => relay.Init([]));
        relay.Init(["a", "b"]);
        relay.StartRelay();
        var read = "";
        for (var i = 0; i < 4; i++)
        {
            read += label.Text;
            // Reads 3.6 s apart find the next text each time, and after the last one the first
            // comes again.
            player.Play(3.6);
        }
        Assert.Equal("abab", read);
        // New texts also end the relay: StartRelay is not called again, so c still stands after 8
        // s.
        relay.Init(["c", "d"]);
        player.Play(8);
        Assert.Equal("c", label.Text);
    }

    [Fact]
    public void A_label_shows_the_text_of_its_key()
    {
        var key = new LocalizableText { StringCode = "cancel" };
        // With IsSetByCode the label keeps its own text when shown, until RefreshString is called.
        // Without it, a new StringCode changes the label by itself.
        var byCode = new LocalizableText { StringCode = "cancel", IsSetByCode = true };
        var (text, other) = (new Label(), new Label { Text = "mine" });
        player.Show(
            new Element("Texts")
            {
                new Element("One") { text, key },
                new Element("Two") { other, byCode },
            }
        );
        Assert.Equal(("Cancel", "mine"), (text.Text, other.Text));
        key.StringCode = "collect";
        byCode.RefreshString();
        Assert.Equal(("Collect", "Cancel"), (text.Text, other.Text));

        player.Show(new Element("Bare") { new LocalizableText() });
        // The missing label is not thrown at the caller; the player collects it as a fault, and
        // there must be exactly one.
        Assert.Contains("no label beside the LocalizableText of Bare", Assert.Single(player.TakeFaults()));
    }

    [Theory]
    [InlineData("en", "Snow falls softly in the long nights", "Snow falls softly |in the long nights")]
    [InlineData("ja", "冬に空から静かに降ってくる白いもの", "冬に空から静かに|降ってくる白いもの")]
    [InlineData("ko", "겨울에 하늘에서 소리 없이 내리는 하얀 것", "겨울에 하늘에서 소리 없이 내리는 |하얀 것")]
    public void A_clue_gets_lines_of_even_width(string language, string clue, string lines)
    {
        // Set before the label is shown, since the language decides where a line may end. Japanese
        // has no spaces here and breaks between characters, 8 and 9 to a line; in the other two
        // the space at the break stays on the first line.
        PlayerLocale.Source = () => language;
        var label = new Label { Size = 30, Text = clue };
        player.Show(new Element("Clue", Place.Centre(400, 200)) { label, new Brelvanas() });
        Assert.Equal(lines, string.Join('|', label.Lines.Select(line => clue.Substring(line.First, line.Count))));
    }

    public void Dispose() => player.Dispose();
}
