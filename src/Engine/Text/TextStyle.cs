namespace Quorvel.Engine;

using System.Globalization;

/// <summary>How a stretch of text differs from the rest of its label.</summary>
sealed record TextStyle
{
    public static readonly TextStyle Plain = new();

    /// <summary>Its size, as a part of the label's.</summary>
    public float Scale { get; private init; } = 1;

    public SKColor? Colour { get; private init; }

    public bool Heavy { get; private init; }

    public string? Link { get; private init; }

    /// <summary>Gives every character the same room.</summary>
    public bool FixedAdvance { get; private init; }

    /// <summary>The fixed room in canvas units, and as a part of the size.</summary>
    public float Units { get; private init; }

    public float Ems { get; private init; }

    /// <summary>The style within one more tag, or null when that is none.</summary>
    public TextStyle? Within(string name, string value) =>
        name switch
        {
            "b" when value == "" => this with { Heavy = true },
            "color"
                when value.Length is 7 or 9
                    && value[0] == '#'
                    && uint.TryParse(value.AsSpan(1), NumberStyles.HexNumber, null, out _) => this with
            {
                Colour = Colours.Parse(value),
            },
            "size" when Number(value, "%", out var percent) => this with { Scale = percent / 100 },
            "mspace" when Number(value, "em", out var ems) => this with { FixedAdvance = true, Units = 0, Ems = ems },
            "mspace" when Number(value, "", out var units) => this with { FixedAdvance = true, Units = units, Ems = 0 },
            "link" when value != "" => this with { Link = value },
            _ => null,
        };

    static bool Number(string text, string unit, out float number)
    {
        number = 0;
        return text.EndsWith(unit, StringComparison.OrdinalIgnoreCase)
            && float.TryParse(
                text.AsSpan(0, text.Length - unit.Length),
                NumberStyles.Float,
                CultureInfo.InvariantCulture,
                out number
            )
            && number is > 0 and < 10000;
    }
}
