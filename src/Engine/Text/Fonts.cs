namespace Quorvel.Engine;

using System.Collections.Generic;
using SkiaSharp;

/// <summary>The fonts that come with the program; a character that one lacks is taken from the next.</summary>
static class Fonts
{
    const string Bold = "Nunito_800ExtraBold", Black = "Nunito_900Black";

    static readonly string[] Others = ["MPLUSRounded1c_800ExtraBold", "Jua_400Regular", "GothicA1_800ExtraBold", "NotoEmoji_700Bold"];
    static readonly string[] BoldFirst = [Bold, Black, .. Others], BlackFirst = [Black, Bold, .. Others];
    static readonly Dictionary<string, FontFace?> Files = [];
    static readonly Dictionary<int, FontFace> KnownBold = [], KnownBlack = [];

    /// <summary>Gives lines their height.</summary>
    public static FontFace Main => For('x', false);

    /// <summary>The best font that has the character.</summary>
    public static FontFace For(int character, bool heavy)
    {
        var known = heavy ? KnownBlack : KnownBold;
        if (!known.TryGetValue(character, out var face)) known[character] = face = Find(character, heavy);
        return face;
    }

    static FontFace Find(int character, bool heavy)
    {
        FontFace? first = null;
        foreach (var name in heavy ? BlackFirst : BoldFirst)
        {
            if (Load(name) is not { } face) continue;
            if (face.Has(character)) return face;
            first ??= face;
        }
        return first ?? FontFace.None;
    }

    static FontFace? Load(string name)
    {
        if (Files.TryGetValue(name, out var face)) return face;
        var file = Assets.Find($"fonts/{name}.ttf");
        if (file is not null && SKTypeface.FromFile(file) is { } typeface) face = new(typeface);
        else Log.Write($"The font {name} is {(file is null ? "missing" : "damaged")}; its letters are taken from others or left out.");
        return Files[name] = face;
    }
}
