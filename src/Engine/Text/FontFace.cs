namespace Quorvel.Engine;

using System.Collections.Concurrent;
using HarfBuzzSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

/// <summary>One font file: which characters it has, and how they are set.</summary>
sealed class FontFace
{
    /// <summary>Has no characters; stands in where no font can be read.</summary>
    public static readonly FontFace None = new();

    // One glyph a character, so that each letter can be found, measured and coloured.
    static readonly Feature[] Features = [new(Tag.Parse("liga"), 0), new(Tag.Parse("clig"), 0)];
    static readonly Buffer Buffer = new();
    static readonly Language Language = new("en");

    readonly SKTypeface? typeface;
    readonly Font? shaper;
    readonly float unitsPerEm;
    readonly ConcurrentDictionary<float, SKFont> sizes = [];

    public FontFace(SKTypeface typeface)
    {
        this.typeface = typeface;
        unitsPerEm = typeface.UnitsPerEm;
        // A font is used as long as the program runs: nothing here is given back.
        shaper = new(new Face(typeface.OpenStream(out var index).ToHarfBuzzBlob(), index) { UnitsPerEm = (int)unitsPerEm });
        shaper.SetScale((int)unitsPerEm, (int)unitsPerEm);
        shaper.SetFunctionsOpenType();
        var metrics = At(100).Metrics;
        (Ascent, Descent) = (-metrics.Ascent / 100, metrics.Descent / 100);
    }

    FontFace() { }

    /// <summary>Above the baseline, as a part of the size.</summary>
    public float Ascent { get; } = 1;

    /// <summary>Below the baseline, as a part of the size.</summary>
    public float Descent { get; } = 0.35f;

    public bool Has(int character) => typeface is not null && At(100).GetGlyph(character) != 0;

    /// <summary>The font at a size in canvas units, kept for the next text.</summary>
    public SKFont At(float size) =>
        sizes.GetOrAdd(
            size,
            static (size, typeface) =>
                new(typeface, size)
                {
                    Subpixel = true,
                    LinearMetrics = true,
                    Hinting = SKFontHinting.None,
                    Edging = SKFontEdging.Antialias,
                },
            typeface
        );

    /// <summary>Sets a stretch of text, from left to right.</summary>
    public void Shape(string text, int start, int length, List<Glyph> into)
    {
        if (shaper is null)
            return;
        lock (Buffer)
        {
            Buffer.ClearContents();
            Buffer.AddUtf16(text.AsSpan(), start, length);
            Buffer.GuessSegmentProperties();
            (Buffer.Direction, Buffer.Language) = (Direction.LeftToRight, Language);
            shaper.Shape(Buffer, Features);
            var glyphs = Buffer.GetGlyphInfoSpan();
            var places = Buffer.GetGlyphPositionSpan();
            for (var i = 0; i < glyphs.Length; i++)
                into.Add(
                    new(
                        this,
                        (ushort)glyphs[i].Codepoint,
                        (int)glyphs[i].Cluster,
                        places[i].XAdvance / unitsPerEm,
                        places[i].XOffset / unitsPerEm,
                        -places[i].YOffset / unitsPerEm
                    )
                );
        }
    }
}

/// <summary>
/// A shape of a font with its room, as parts of the size; <paramref name="Index"/> is its character in the text.
/// </summary>
readonly record struct Glyph(FontFace Face, ushort Id, int Index, float Advance, float Right, float Down);
