namespace Quorvel.Engine;

using System.Collections.Generic;

/// <summary>A text set in its fonts at size 1: how wide each character is, whatever the size and the line it comes to stand in.</summary>
sealed class ShapedText
{
    readonly bool heavy;

    public ShapedText(Markup markup, bool heavy)
    {
        (Markup, this.heavy) = (markup, heavy);
        var text = markup.Text;
        Advances = new float[text.Length];
        Styles = new TextStyle[text.Length];
        for (var i = 0; i < text.Length; i++) Styles[i] = markup.StyleAt(i);
        for (var from = 0; from < text.Length;)
        {
            if (text[from] == '\n')
            {
                from++;
                continue;
            }
            var face = FaceAt(from);
            var to = from + 1;
            while (to < text.Length && text[to] != '\n' && Styles[to] == Styles[from] && (char.IsLowSurrogate(text[to]) || FaceAt(to) == face)) to++;
            face.Shape(text, from, to - from, Glyphs);
            from = to;
        }
        foreach (var glyph in Glyphs) Advances[glyph.Index] += glyph.Advance * Styles[glyph.Index].Scale;
    }

    public Markup Markup { get; }

    public List<Glyph> Glyphs { get; } = [];

    /// <summary>Width of each character, as a part of the size.</summary>
    public float[] Advances { get; }

    public TextStyle[] Styles { get; }

    FontFace FaceAt(int index)
    {
        var text = Markup.Text;
        // Blanks stay in the font of what stands before them.
        while (index > 0 && text[index] is ' ' or '\u00a0') index--;
        var pair = index + 1 < text.Length && char.IsSurrogatePair(text[index], text[index + 1]);
        return Fonts.For(pair ? char.ConvertToUtf32(text, index) : text[index], heavy || Styles[index].Heavy);
    }
}
