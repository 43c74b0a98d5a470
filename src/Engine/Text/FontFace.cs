namespace Quorvel.Engine;

using System;
using System.Collections.Generic;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

/// <summary>One font file: which characters it has, and how they are set.</summary>
sealed class FontFace
{
    readonly Font shaper;
    readonly float unitsPerEm;
    readonly Dictionary<float, SKFont> sizes = [];

    public FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        unitsPerEm = typeface.UnitsPerEm;
        // A font is used as long as the program runs: nothing here is given back.
        shaper = new(new Face(typeface.OpenStream(out var index).ToHarfBuzzBlob(), index) { UnitsPerEm = (int)unitsPerEm });
        shaper.SetScale((int)unitsPerEm, (int)unitsPerEm);
        shaper.SetFunctionsOpenType();
        var metrics = At(100).Metrics;
        (Ascent, Descent, CapHeight) = (-metrics.Ascent / 100, metrics.Descent / 100, metrics.CapHeight / 100);
    }

    public SKTypeface Typeface { get; }

    /// <summary>Above the baseline, as a part of the size.</summary>
    public float Ascent { get; }

    /// <summary>Below the baseline, as a part of the size.</summary>
    public float Descent { get; }

    public float CapHeight { get; }

    public bool Has(int character) => At(100).GetGlyph(character) != 0;

    /// <summary>The font at a size in canvas units, kept for the next text.</summary>
    public SKFont At(float size)
    {
        if (sizes.TryGetValue(size, out var font)) return font;
        return sizes[size] = new(Typeface, size) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
    }

    /// <summary>Sets a run of text; advances and offsets are parts of the size.</summary>
    public void Shape(string text, int start, int length, List<Glyph> into)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(text.AsSpan(), start, length);
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer);
        var infos = buffer.GlyphInfos;
        var positions = buffer.GlyphPositions;
        for (var i = 0; i < infos.Length; i++)
            into.Add(new(this, (ushort)infos[i].Codepoint, (int)infos[i].Cluster, positions[i].XAdvance / unitsPerEm, positions[i].XOffset / unitsPerEm, -positions[i].YOffset / unitsPerEm));
    }
}

/// <summary>A shape of a font with its room, as parts of the size; <paramref name="Index"/> is its character in the text.</summary>
readonly record struct Glyph(FontFace Face, ushort Id, int Index, float Advance, float Right, float Down);
