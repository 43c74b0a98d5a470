/*
 * Checks that LineBalancer moves line breaks so that the lines of a text get similar widths. Label
 * plays the laid-out text: it wraps greedily with letters one unit wide, so expected results can
 * be counted by hand. Balance measures the natural line count, lets the balancer rewrite the
 * label's text, checks what must not change and returns the new text to the theories.
 */
namespace Quorvel.Pelliwick.Tests.Foundation;

using System;
using System.Collections.Generic;
using System.Linq;
using Quorvel.Pelliwick.Util.UI;
using Xunit;

public sealed class LineBalancerTests
{
    /// <summary>A label in the middle of its box, with letters one unit wide. Japanese wraps between any two of them.</summary>
    sealed class Label(string text, int width) : ILaidOutText
    {
        public string Text { get; set; } = text;

        /// <summary>
        /// Lines are worked out anew on each call, so a Text set by the balancer shows at once.
        /// </summary>
        public int LineCount => Lines().Count;

        public (int First, int Last) Line(int line) => Lines()[line];

        /// <summary>
        /// Lines are centred on zero: five letters run from -2.5 to 2.5, the first from -2.5 to
        /// -1.5. Each further line lies one unit lower. The index must be within the text.
        /// </summary>
        public (float Origin, float End, float Baseline) Character(int index)
        {
            var line = Lines().FindIndex(line => index <= line.Last);
            var (first, last) = Lines()[line];
            var left = -(last - first + 1) / 2f;
            return (left + index - first, left + index - first + 1, -line);
        }

        /// <summary>
        /// Gives first and last index of each line, both inclusive; a blank or break belongs to the
        /// line it ends. An empty text has no lines.
        /// </summary>
        List<(int First, int Last)> Lines()
        {
            var lines = new List<(int, int)>();
            for (var first = 0; first < Text.Length;)
            {
                var last = Math.Min(first + width, Text.Length) - 1;
                // The order matters: a hard break wins, then a blank just past a full line hangs
                // on to it, then the line goes back to its last blank or hyphen; failing all, it
                // is cut at the width. "A merry-go-round horse" at width 16 fills up to index 15,
                // takes in the blank at 16 and leaves "horse" for the second line.
                if (Text.IndexOf('\n', first, last - first + 1) is >= 0 and var hard) last = hard;
                else if (last < Text.Length - 1 && Text[last + 1] == ' ') last++;
                else if (last < Text.Length - 1 && Text.LastIndexOfAny([' ', '-'], last, last - first + 1) is >= 0 and var soft) last = soft;
                lines.Add((first, last));
                first = last + 1;
            }
            return lines;
        }
    }

    static string Balance(string text, int width, string locale = "en")
    {
        var label = new Label(text, width);
        // Must be read before balancing, which replaces the text.
        var natural = label.LineCount;
        LineBalancer.Balance(label, locale);
        Assert.Equal(natural, label.LineCount);
        // Only blanks and line breaks may come or go; a lost, added or moved letter fails here.
        Assert.Equal(text.Where(letter => letter is not (' ' or '\n')), label.Text.Where(letter => letter is not (' ' or '\n')));
        return label.Text;
    }

    /// <summary>
    /// The second row wraps naturally after "long", leaving "nights" alone; balanced, its lines
    /// have 17 and 18 letters. "Incomprehensibilities" fills all 21 units and offers no earlier
    /// break, so that text stays.
    /// </summary>
    [Theory]
    [InlineData("Cold white flakes", 20, "Cold white flakes")]
    [InlineData("Snow falls softly in the long nights", 30, "Snow falls softly\nin the long nights")]
    [InlineData("The frozen water that falls from the winter sky", 21, "The frozen water\nthat falls from\nthe winter sky")]
    [InlineData("A merry-go-round horse", 16, "A merry-go-\nround horse")]
    [InlineData("Two  blanks between them", 20, "Two  blanks\nbetween them")]
    [InlineData("One line\nthen another", 20, "One line\nthen another")]
    [InlineData("Incomprehensibilities a", 21, "Incomprehensibilities a")]
    [InlineData("", 20, "")]
    public void Words_are_spread_over_lines_of_even_width(string text, int width, string balanced) =>
        Assert.Equal(balanced, Balance(text, width));

    /// <summary>
    /// An even split of ten characters is 5 and 5, unless a character forbids it: っ and 。 may not
    /// begin a line and 「 may not end one, which gives 6 and 4 or 4 and 6. A blank at the break is
    /// replaced by it.
    /// </summary>
    [Theory]
    [InlineData("冬に空から降る白いもの", 9, "冬に空から降\nる白いもの")]
    [InlineData("あいうえおかっきくけ", 7, "あいうえお\nかっきくけ")]
    [InlineData("あいうえおっかきくけ", 7, "あいうえおっ\nかきくけ")]
    [InlineData("あいうえ「おかきくけ", 7, "あいうえ「お\nかきくけ")]
    [InlineData("あいうえお。。。。。", 7, "あいうえ\nお。。。。。")]
    [InlineData("あいうえお かきくけこ", 8, "あいうえお\nかきくけこ")]
    public void Japanese_breaks_between_characters_that_may_part(string text, int width, string balanced) =>
        Assert.Equal(balanced, Balance(text, width, "ja"));

    /// <summary>
    /// At width 10 this text takes two lines, yet it comes back without an inserted break.
    /// </summary>
    [Fact]
    public void Korean_keeps_its_natural_lines() => Assert.Equal("겨울에 하늘에서 내리는 것", Balance("겨울에 하늘에서 내리는 것", 10, "ko"));
}
