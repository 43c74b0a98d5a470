/*
 * Reads hex text into colours and calculates with their channels. Parse leaves the reading to
 * TryParse and turns its null into an exception. WithAlpha and Mix round, while Multiply cuts
 * fractions off.
 */
namespace Quorvel.Engine;

using System.Globalization;

/// <summary>Colours as they are written on paper.</summary>
public static class Colours
{
    /// <summary>"#rrggbb" or "#rrggbbaa".</summary>
    public static SKColor Parse(string text) => TryParse(text) ?? throw new FormatException($"\"{text}\" is no colour");

    /// <summary>Null for a text that is no colour.</summary>
    public static SKColor? TryParse(string text)
    {
        if (
            text.Length is not (7 or 9)
            || text[0] != '#'
            || !uint.TryParse(text.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value)
        )
            return null;
        // SKColor has alpha in its top byte: "#ff8000" becomes 0xffff8000, opaque, and "#ff800040"
        // has its last byte moved to the front, giving 0x40ff8000.
        return text.Length == 7 ? new(value | 0xff000000) : new(value >> 8 | value << 24);
    }

    public static SKColor WithAlpha(this SKColor colour, float alpha) =>
        colour.WithAlpha((byte)MathF.Round(Math.Clamp(alpha, 0, 1) * 255));

    public static SKColor Mix(SKColor a, SKColor b, float part)
    {
        return new(Channel(a.Red, b.Red), Channel(a.Green, b.Green), Channel(a.Blue, b.Blue), Channel(a.Alpha, b.Alpha));

        // A part beyond 0 to 1 is stopped here: from 200 to 250 at 1.5 gives 275, kept at 255.
        byte Channel(byte from, byte to) => (byte)Math.Clamp(MathF.Round(from + (to - from) * part), 0, 255);
    }

    /// <summary>The colour under light of another one; its alpha stays.</summary>
    public static SKColor Multiply(SKColor colour, SKColor light) =>
        new(
            (byte)(colour.Red * light.Red / 255),
            (byte)(colour.Green * light.Green / 255),
            (byte)(colour.Blue * light.Blue / 255),
            colour.Alpha
        );
}
