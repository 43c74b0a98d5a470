/*
 * Lays out and draws labels, then checks line breaks, automatic sizes, tags, character shapes,
 * layout notices and memory use. The helper Show builds a label in a box of known size and puts it
 * on the player's stage; tests then read its lines and measures or look at the pixels. Indexes
 * count in label.Text, and areas on the screen have y going up, which Reds turns round for
 * pictures.
 */
namespace Quorvel.Engine.Tests;

using System.Text;
using SkiaSharp;

public sealed class LabelTests : IDisposable
{
    readonly Player player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The change is applied before the label is shown, so the first layout already knows about it.
    /// </summary>
    Label Show(string text, float width = 300, float height = 200, float size = 30, Action<Label>? change = null)
    {
        var label = new Label { Text = text, Size = size };
        change?.Invoke(label);
        player.Show(new Element("label", Place.Centre(width, height)) { label });
        return label;
    }

    /// <summary>
    /// A line keeps the space at which it was broken, so the end is trimmed before comparing.
    /// </summary>
    static string[] Shown(Label label) => [.. label.Lines.Select(line => label.Text.Substring(line.First, line.Count).TrimEnd())];

    [Theory]
    [InlineData("It crosses the river and never gets wet", 262, "It crosses the river|and never gets wet")]
    [InlineData("one\ntwo three", 300, "one|two three")]
    [InlineData("Она всегда отвечает последней", 260, "Она всегда|отвечает|последней")]
    [InlineData("夜になると空に見える、丸くて明るいもの。", 260, null)]
    [InlineData("ヒントにはことばがかくれてるんだ。", 260, "ヒントには|ことばが|かくれてるんだ。")]
    [InlineData("最初のパズルにもどります。", 260, "最初の|パズルにもどります。")]
    [InlineData("お出迎え、サスペンスでは探偵", 260, "お出迎え、|サスペンスでは探偵")]
    [InlineData("밤하늘에 둥글게 떠 있는 밝은 것", 260, null)]
    public void Lines_break_where_the_language_allows_and_keep_every_character(string text, float width, string? expected)
    {
        var label = Show(text, width, size: 26);
        Assert.All(label.Lines, line => Assert.True(line.Width <= width));
        // Where no lines are given, the general rules below still have to hold.
        if (expected is not null)
            Assert.Equal(expected.Split('|'), Shown(label));
        Assert.All(Shown(label), static line => Assert.DoesNotContain(line[0], "、。ー"));
        // Korean may break between words only, so each piece of a line must be found whole among
        // the words of the text.
        if (text[0] == '밤')
            Assert.All(Shown(label), line => Assert.All(line.Split(' '), word => Assert.Contains(word, text.Split(' '))));
        // A line feed belongs to no line and is added by itself: "one" and "two three" give 3 + 9,
        // plus 1 makes 13.
        Assert.Equal(text.Length, label.Lines.Sum(static line => line.Count) + text.Count(static character => character == '\n'));
    }

    [Fact]
    public void An_automatic_size_is_the_largest_at_which_all_fits_and_no_word_breaks()
    {
        var label = Show("Congratulations, traveller", 180, 60, 60, static label => label.AutoSize = true);
        // The long first word has to fit into 180 without a break, which keeps the size far below
        // the 60 asked for.
        Assert.InRange(label.ShownSize, 15, 30);
        Assert.Equal(["Congratulations,", "traveller"], Shown(label));
        Assert.True(label.WrittenSize.X <= 180 && label.WrittenSize.Y <= 60);
        label.Text = "Hi";
        // Two letters need little width, so now the height of 60 sets the limit.
        Assert.InRange(label.ShownSize, 40, 45);
    }

    [Fact]
    public void Balanced_lines_are_about_equally_wide_and_no_more_than_before()
    {
        var label = Show("The quick brown fox jumps over the lazy dog, and then it rests", 500, size: 26);
        Assert.Equal(2, label.Lines.Count);
        label.Balanced = true;
        Assert.Equal(2, label.Lines.Count);
        // The bounds are reciprocals, 0.8 and 1 / 0.8, so either line may be the wider one.
        Assert.InRange(label.Lines[0].Width / label.Lines[1].Width, 0.8f, 1.25f);

        // Each paragraph by itself.
        label.Text = "It takes you back to the first puzzle, for good.\nHold the button if you are quite sure";
        label.Element.Width = 400;
        Assert.Equal(
            ["It takes you back to the", "first puzzle, for good.", "Hold the button if", "you are quite sure"],
            Shown(label)
        );
    }

    [Fact]
    public void Tags_colour_size_and_link_and_are_no_text_unless_a_player_typed_them()
    {
        // "<3" is no tag and stays as text, while Literal keeps the typed "<b>" from being read as
        // one.
        var label = Show(
            "Say <color=#ff0000>red</color> or <link=terms><size=50%>small</size></link> <3" + Label.Literal("<b>"),
            600,
            60,
            30,
            static label => label.Rich = true
        );
        var tagged = label.WrittenSize.X;
        var (low, high) = label.ScreenAreaOf(label.Text.IndexOf("mall", StringComparison.Ordinal));
        Assert.Equal("terms", label.LinkAt((low + high) / 2));
        // Neither a point further left in the same line nor one above the letters belongs to the
        // link.
        Assert.Null(label.LinkAt((low + high) / 2 - new Vector2(150, 0)));
        Assert.Null(label.LinkAt((low + high) / 2 + new Vector2(0, 40)));
        using (var picture = player.Picture())
            Assert.True(Reds(picture, label, label.Text.IndexOf("red", StringComparison.Ordinal)) > 20);

        label.Text = "Say red or small <3<b>";
        label.Rich = false;
        // The same characters without tags are wider by 30 to 50, the half of "small" that the 50%
        // size took away.
        Assert.InRange(tagged, label.WrittenSize.X - 50, label.WrittenSize.X - 30);
    }

    [Fact]
    public void Tags_overlap_and_an_end_without_a_start_changes_nothing()
    {
        // The size covers B and C and the colour C and D, so neither encloses the other. D must be
        // back at full size although the colour is still open.
        var label = Show("</size>A<size=50%>B<color=#00ff00>C</size>D</color>E", change: static label => label.Rich = true);
        var plain = new Label { Text = "ABCDE", Size = 30 }.On("plain", Place.Centre(300, 100));
        player.Show(plain);
        float Width(Label of, char letter) =>
            of.PlaceOf(of.Text.LastIndexOf(letter)).Right - of.PlaceOf(of.Text.LastIndexOf(letter)).Left;
        foreach (var (letter, part) in new[] { ('A', 1f), ('B', 0.5f), ('C', 0.5f), ('D', 1), ('E', 1) })
            Assert.Equal(Width(plain, letter) * part, Width(label, letter), 1f);
    }

    [Fact]
    public void Digits_of_a_fixed_advance_stand_still_and_one_letter_can_be_coloured()
    {
        var label = Show("<mspace=20>11:48</mspace>", change: static label => label.Rich = true);
        // Five characters of 20 each, whatever their shapes.
        Assert.Equal(100, label.WrittenSize.X);
        var first = label.Text.IndexOf('1');
        label.SetColour(first, SKColors.Red);
        using var picture = player.Picture();
        Assert.InRange(Reds(picture, label, first), 20, 500);
        // The neighbour is the same digit, so this shows that the colour goes by index and not by
        // character.
        Assert.Equal(0, Reds(picture, label, first + 1));
    }

    /// <summary>
    /// Counts pixels of pure red in the area of one character. Blended edge pixels do not count,
    /// and the area is taken as pixels one to one, so the picture must have the size of the screen.
    /// </summary>
    static int Reds(SKBitmap picture, Label label, int index)
    {
        var (low, high) = label.ScreenAreaOf(index);
        var reds = 0;
        for (var x = (int)low.X; x < high.X; x++)
        for (var y = (int)low.Y; y < high.Y; y++)
            if (picture.GetPixel(x, picture.Height - 1 - y) == SKColors.Red)
                reds++;
        return reds;
    }

    [Theory]
    [InlineData("ÃÑĞÜŞİÖÇß Ĳ ЁЩЫЭЮ")]
    [InlineData("똠방각하 펲시콜라 ㅋㅋㅋ")]
    [InlineData("ヴァイオリン、漢字「々」〜 １２")]
    [InlineData("Ana 🌸🔥 ♥★ 👍🏽 e\u0301")]
    public void Every_character_has_a_shape(string text)
    {
        using var small = new Player(80, 142);
        // U+FFFF is not a character, so its drawing shows what appears when a shape is missing. A
        // rune that gives the same bytes has none.
        var label = new Label { Text = "\uffff", Size = 300 }.On("label", Place.Fill);
        small.Show(label);
        var missing = Drawn();
        // Going by runes keeps surrogate pairs whole, while a combining accent or a skin tone is
        // tested by itself.
        foreach (
            var character in text.EnumerateRunes()
                .Where(static rune => !Rune.IsWhiteSpace(rune))
                .Select(static rune => rune.ToString())
        )
        {
            label.Text = character;
            Assert.False(missing.SequenceEqual(Drawn()), $"{character} has no shape");
        }

        byte[] Drawn()
        {
            using var picture = small.Picture();
            return picture.Bytes;
        }
    }

    [Fact]
    public void A_fading_text_does_not_show_the_outline_below_its_letters()
    {
        var label = Show("I", size: 120, change: static label =>
            (label.Heavy, label.Outline, label.Alpha) = (true, (SKColors.Red, 12), 0.5f)
        );
        var colour = player.ColourAt(label.Element.WorldCentre);
        // If the red outline shone through a half-transparent white letter, red would be about 191
        // and blue 128. Equal values near 128 mean that the text fades as one.
        Assert.Equal(colour.Red, colour.Blue);
        Assert.InRange(colour.Red, 126, 129);
    }

    [Fact]
    public void Drawing_an_unchanged_text_again_allocates_nothing()
    {
        var label = Show("It crosses the river", change: static label =>
            (label.Outline, label.Shade) = ((SKColors.Blue, 4), (SKColors.Black, 0, 3))
        );
        using var bitmap = new SKBitmap(640, 1136);
        using var canvas = new SKCanvas(bitmap);
        long Draw()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            // As many drawings as it takes until pixels are tidied.
            for (var i = 0; i < 120; i++)
            {
                // Moving the label makes each drawing differ in place while the text and its
                // layout stay the same.
                label.Element.X = i;
                player.Stage.Draw(canvas, new(0, 0, 640, 1136));
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
        // The first round may allocate while things are made ready, so its result is dropped and
        // the second one counts.
        Draw();
        Assert.Equal(0, Draw());
    }

    [Fact]
    public void A_text_tells_of_a_new_layout_once_and_a_tweened_alpha_makes_none()
    {
        var told = 0;
        var label = Show("Hello");
        label.Rebuilt += () => told++;
        label.Text = "Goodbye";
        label.Size = 20;
        // Both changes wait for the next step and share one layout, and the further steps add
        // none.
        player.Step(3);
        Assert.Equal(1, told);
        label.FadeTo(0, 0.1);
        label.Element.ScaleTo(2, 0.1);
        player.Play(0.3);
        Assert.Equal(1, told);
        // A new width can move the line breaks, so unlike alpha and scale it calls for a layout.
        label.Element.Width = 100;
        player.Step();
        Assert.Equal(2, told);
        // An inactive label puts its layout off; the new text is laid out in the step after it is
        // active again.
        label.Element.Active = false;
        label.Text = "Again";
        player.Step();
        Assert.Equal(2, told);
        label.Element.Active = true;
        player.Step();
        Assert.Equal(3, told);
    }
}
