/*
 * Picks a font face for a character by trying a fixed list of names in order and keeping the
 * answer per character and weight. On a miss, Find takes the lock that guards Files and Faults,
 * FindAmong walks the names, and Load reads a file only when the search gets to it. A face comes
 * back even when no file can be read.
 */
namespace Quorvel.Engine;

using System.Buffers.Binary;
using System.Collections.Concurrent;

/// <summary>The fonts that come with the program; a character that one lacks is taken from the next.</summary>
static class Fonts
{
    const string Bold = "Nunito_800ExtraBold",
        Black = "Nunito_900Black";

    static readonly string[] Others =
    [
        "MPLUSRounded1c_800ExtraBold",
        "Jua_400Regular",
        "GothicA1_800ExtraBold",
        "NotoEmoji_700Bold",
    ];
    static readonly string[] BoldFirst = [Bold, Black, .. Others],
        BlackFirst = [Black, Bold, .. Others];
    /// <summary>
    /// Null marks a file that could not be used, so it is neither read nor reported again. Touched
    /// only under the lock in Find.
    /// </summary>
    static readonly Dictionary<string, FontFace?> Files = [];
    static readonly ConcurrentDictionary<int, FontFace> KnownBold = [],
        KnownBlack = [];
    static readonly List<string> Faults = [];

    /// <summary>Gives lines their height.</summary>
    public static FontFace Main => For('x', false);

    /// <summary>The best font that has the character.</summary>
    public static FontFace For(int character, bool heavy) => (heavy ? KnownBlack : KnownBold).GetOrAdd(character, Find, heavy);

    static FontFace Find(int character, bool heavy)
    {
        lock (Files)
            return FindAmong(heavy ? BlackFirst : BoldFirst, character);
    }

    static FontFace FindAmong(string[] names, int character)
    {
        FontFace? first = null;
        foreach (var name in names)
        {
            if (Load(name) is not { } face)
                continue;
            // The first face that loads stays the answer when none has the character.
            first ??= face;
            if (!face.Has(character))
                continue;
            first = face;
            break;
        }
        // Faults holds only what this search found, so a later character that meets the same bad
        // files logs nothing.
        if (first is null && Faults.Count > 0)
            Log.Write("No text can be shown, for every font of the game is missing or damaged; please install it again.");
        else
            Faults.ForEach(Log.Write);
        Faults.Clear();
        return first ?? FontFace.None;
    }

    static FontFace? Load(string name)
    {
        if (Files.TryGetValue(name, out var face))
            return face;
        var file = Assets.Find($"fonts/{name}.ttf");
        using var data = file is null ? null : SKData.Create(file);
        if (data is not null && IsWhole(data.AsSpan()) && SKTypeface.FromData(data) is { } typeface)
            face = new(typeface);
        else
            Faults.Add($"The font {name} is {(file is null ? "missing" : "damaged")}; others stand in for it.");
        return Files[name] = face;
    }

    /// <summary>Whether all tables of the font file are there; one that was cut off would show blanks for letters.</summary>
    static bool IsWhole(ReadOnlySpan<byte> file)
    {
        if (file.Length < 12)
            return false;
        var tables = BinaryPrimitives.ReadUInt16BigEndian(file[4..]);
        // A 12-byte header, then 16 bytes a table: with 2 tables the file needs at least 44 bytes.
        if (file.Length < 12 + 16 * tables)
            return false;
        // Offset plus length must lie within the file: 100 and 50 need 150 bytes. The cast to long
        // keeps two large values from wrapping round to a small sum.
        for (var entry = file.Slice(12, 16 * tables); entry.Length > 0; entry = entry[16..])
            if (
                (long)BinaryPrimitives.ReadUInt32BigEndian(entry[8..]) + BinaryPrimitives.ReadUInt32BigEndian(entry[12..])
                > file.Length
            )
                return false;
        return true;
    }
}
