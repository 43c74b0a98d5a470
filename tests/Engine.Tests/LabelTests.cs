namespace Quorvel.Engine.Tests;

using System;
using System.Linq;
using System.Numerics;
using SkiaSharp;
using Xunit;

public sealed class LabelTests : IDisposable
{
    readonly Player player = new();

    public void Dispose() => player.Dispose();

    Label Show(string text, float width = 300, float height = 200, float size = 30, Action<Label>? change = null)
    {
        var label = new Label { Text = text, Size = size };
        change?.Invoke(label);
        player.Show(new Element("label", Place.Centre(width, height)) { label });
        return label;
    }

    static string[] Shown(Label label) => [.. label.Lines.Select(line => label.Text.Substring(line.First, line.Count).TrimEnd())];

    [Theory]
    [InlineData("It crosses the river and never gets wet", 262, "It crosses the river|and never gets wet")]
    [InlineData("one\ntwo three", 300, "one|two three")]
    [InlineData("Она всегда отвечает последней", 260, "Она всегда|отвечает|последней")]
    [InlineData("夜になると空に見える、丸くて明るいもの。", 260, null)]
    [InlineData("밤하늘에 둥글게 떠 있는 밝은 것", 260, null)]
    public void Lines_break_where_the_language_allows_and_keep_every_character(string text, float width, string? expected)
    {
        var label = Show(text, width, size: 26);
        Assert.All(label.Lines, line => Assert.True(line.Width <= width));
        if (expected is not null) Assert.Equal(expected.Split('|'), Shown(label));
        Assert.All(Shown(label), static line => Assert.DoesNotContain(line[0], "、。ー"));
        if (text[0] == '밤') Assert.All(Shown(label), line => Assert.All(line.Split(' '), word => Assert.Contains(word, text.Split(' '))));
        Assert.Equal(text.Length, label.Lines.Sum(static line => line.Count) + text.Count(static character => character == '\n'));
    }

    [Fact]
    public void An_automatic_size_is_the_largest_at_which_all_fits_and_no_word_breaks()
    {
        var label = Show("Congratulations, traveller", 180, 60, 60, static label => label.AutoSize = true);
        Assert.InRange(label.ShownSize, 15, 30);
        Assert.Equal(["Congratulations,", "traveller"], Shown(label));
        Assert.True(label.WrittenSize.X <= 180 && label.WrittenSize.Y <= 60);
        label.Text = "Hi";
        Assert.InRange(label.ShownSize, 40, 45);
    }

    [Fact]
    public void Tags_colour_size_and_link_and_are_no_text_unless_a_player_typed_them()
    {
        var label = Show("Say <color=#ff0000>red</color> or <link=terms><size=50%>small</size></link> <3", 600, 60, 30, static label => label.Rich = true);
        Assert.Equal("Say red or small <3".Length, label.Lines[0].Count);
        var small = label.PlaceOf("Say red or s".Length);
        var at = label.Element.WorldPosition + new Vector2(small.Left - 300 + 2, 30 - small.Baseline + 3);
        Assert.Equal("terms", label.LinkAt(at));
        Assert.Null(label.LinkAt(at - new Vector2(150, 0)));

        label.Rich = false;
        Assert.Equal(label.Text.Length, label.Lines.Sum(static line => line.Count));
    }

    [Fact]
    public void Digits_of_a_fixed_advance_stand_still_and_one_letter_can_be_coloured()
    {
        var label = Show("<mspace=20>11:48</mspace>", change: static label => label.Rich = true);
        Assert.Equal(100, label.WrittenSize.X);
        var (left, right, baseline) = label.PlaceOf(0);
        label.SetColour(0, SKColors.Red);
        using var picture = player.Picture();
        var reds = 0;
        for (var x = (int)left; x < right + 20; x++)
            for (var y = (int)baseline - 25; y < baseline; y++)
                if (picture.GetPixel(320 - 150 + x, 568 - 100 + y) == SKColors.Red) reds += x < right ? 1 : 1000;
        Assert.InRange(reds, 20, 999);
    }

    [Fact]
    public void A_text_tells_of_a_new_layout_once_and_a_tweened_alpha_makes_none()
    {
        var told = 0;
        var label = Show("Hello");
        label.Rebuilt += () => told++;
        label.Text = "Goodbye";
        label.Size = 20;
        player.Step(3);
        Assert.Equal(1, told);
        label.FadeTo(0, 0.1);
        label.Element.ScaleTo(2, 0.1);
        player.Play(0.3);
        Assert.Equal(1, told);
    }
}
