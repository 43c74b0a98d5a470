namespace Quorvel.Engine;

using System;
using System.Collections.Generic;
using System.Linq;
using SkiaSharp;

/// <summary>The fonts that come with the program; a character that one lacks is taken from the next.</summary>
static class Fonts
{
    static readonly string[] Bold = ["Nunito_800ExtraBold.ttf"], Black = ["Nunito_900Black.ttf"];
    static readonly string[] Others = ["MPLUSRounded1c_800ExtraBold.ttf", "Jua_400Regular.ttf"];
    static readonly Dictionary<string, FontFace?> Faces = [];

    /// <summary>The face for a character, the best one first.</summary>
    public static FontFace For(int character, bool heavy)
    {
        FontFace? first = null;
        foreach (var file in (heavy ? Black : Bold).Concat(heavy ? Bold : Black).Concat(Others))
        {
            if (Load(file) is not { } face) continue;
            if (face.Has(character)) return face;
            first ??= face;
        }
        return first ?? throw new InvalidOperationException("The game finds none of its fonts; please install it again.");
    }

    static FontFace? Load(string file)
    {
        if (Faces.TryGetValue(file, out var face)) return face;
        try
        {
            using var stream = Assets.Open("fonts/" + file);
            using var data = SKData.Create(stream);
            face = new(SKTypeface.FromData(data) ?? throw new FormatException("it is no font"));
        }
        catch (Exception fault)
        {
            Log.Write($"The font {file} cannot be used: {fault.Message}");
        }
        return Faces[file] = face;
    }
}
