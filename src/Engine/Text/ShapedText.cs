namespace Quorvel.Engine;

using System.Globalization;

/// <summary>
/// A text set in its fonts: how wide each character is at any size, whatever line it comes to stand in. Tags have no width.
/// </summary>
sealed class ShapedText
{
    readonly TextStyle[] styles;
    readonly LineEnd[] ends;

    // The width of all that stands before a character: a part that grows with the size, and one in canvas units.
    readonly float[] ems,
        units;

    char last;

    public ShapedText(string text, bool rich, bool heavy, float letterSpacing)
    {
        Text = text;
        LetterSpacing = letterSpacing;
        (styles, ends, ems, units) = (
            new TextStyle[text.Length],
            new LineEnd[text.Length],
            new float[text.Length + 1],
            new float[text.Length + 1]
        );
        Array.Fill(styles, TextStyle.Plain);
        List<Stretch> stretches = rich && text.Contains('<') ? Markup.Read(text) : [new(0, text.Length, TextStyle.Plain)];
        foreach (var stretch in stretches)
            Set(stretch, heavy);
        if (ends.Contains(LineEnd.Poor))
            FindPhrases(stretches);
        for (var i = 0; i < text.Length; i++)
        {
            ems[i + 1] += ems[i];
            units[i + 1] += units[i];
        }
    }

    public string Text { get; }

    public float LetterSpacing { get; }

    public List<Glyph> Glyphs { get; } = [];

    /// <summary>Whether a part is smaller or larger than the rest.</summary>
    public bool HasSizes { get; private set; }

    public TextStyle StyleOf(int index) => styles[index];

    public LineEnd EndBefore(int index) => ends[index];

    /// <summary>The width of all that stands before the character, as if it were one line.</summary>
    public float Before(int index, float size) => ems[index] * size + units[index];

    void Set(Stretch stretch, bool heavy)
    {
        var style = stretch.Style;
        HasSizes |= style.Scale != 1;
        Array.Fill(styles, style, stretch.From, stretch.To - stretch.From);
        FontFace? face = null;
        var start = stretch.From;
        for (var i = stretch.From; i < stretch.To; i++)
        {
            ends[i] = LineRules.Between(last, Text[i]);
            last = Text[i];
            if (char.IsControl(Text[i]))
            {
                Shape(start, i, face, style);
                (face, start) = (null, i + 1);
                continue;
            }
            var pair = i + 1 < stretch.To && char.IsSurrogatePair(Text[i], Text[i + 1]);
            var next =
                face is not null && StaysWithBefore(Text[i])
                    ? face
                    : Fonts.For(pair ? char.ConvertToUtf32(Text[i], Text[i + 1]) : Text[i], heavy || style.Heavy);
            if (next != face)
            {
                Shape(start, i, face, style);
                (face, start) = (next, i);
            }
            if (pair)
                i++;
        }
        Shape(start, stretch.To, face, style);
    }

    void FindPhrases(List<Stretch> stretches)
    {
        var sentence = string.Concat(stretches.Select(stretch => Text[stretch.From..stretch.To]));
        var at = 0;
        foreach (var stretch in stretches)
            for (var i = stretch.From; i < stretch.To; i++, at++)
                if (ends[i] == LineEnd.Poor)
                    ends[i] = JapanesePhrases.EndBefore(at, sentence);
    }

    void Shape(int from, int to, FontFace? face, TextStyle style)
    {
        if (face is null || from == to)
            return;
        var first = Glyphs.Count;
        face.Shape(Text, from, to - from, Glyphs);
        for (var i = first; i < Glyphs.Count; i++)
        {
            var (index, advance) = (Glyphs[i].Index, Glyphs[i].Advance * style.Scale);
            if (advance == 0)
                continue;
            if (style.FixedAdvance)
                (ems[index + 1], units[index + 1]) = (style.Ems, style.Units + LetterSpacing);
            else
                (ems[index + 1], units[index + 1]) = (ems[index + 1] + advance, LetterSpacing);
        }
    }

    /// <summary>Blanks, accents and joiners are taken from the font of what they follow.</summary>
    static bool StaysWithBefore(char character) =>
        character is ' ' or '\u00a0'
        || character > '\u02ff'
            && CharUnicodeInfo.GetUnicodeCategory(character) is UnicodeCategory.NonSpacingMark or UnicodeCategory.Format;
}
