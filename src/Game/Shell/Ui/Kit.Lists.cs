/*
 * Builds the plain parts of lists and tab bars: striped rows, icon chips, and the ground and the
 * light of a tab bar. Nothing here reacts to input or keeps state; colours are fixed when a part
 * is made.
 */
namespace Quorvel.Pelliwick.Controller.UI;

public static partial class Kit
{
    /// <summary>A row of a list on paper, 88 high; every second one is darker.</summary>
    public static Element Row(string name, int number, params ReadOnlySpan<Element> parts)
    {
        // Even numbers get Paper0 and odd ones Paper1, so 0, 1, 2 alternate. A row that later
        // moves to another number keeps its colour.
        var row = new Element(name, Place.Centre(0, 88))
        {
            new Box { Fill = number % 2 == 0 ? Colour.Paper0 : Colour.Paper1, Touchable = false },
        };
        // The parts go in after the ground, in the order given, so that they lie on it.
        foreach (var part in parts)
            row.Add(part);
        return row;
    }

    /// <summary>A coloured drawing before a setting, 52 wide.</summary>
    public static Element Chip(string name, Place place, string icon, ButtonPaint paint)
    {
        var chip = new Element(name, place)
        {
            new Box
            {
                Fill = paint.Face,
                Radius = 18,
                Shadows = [new(0, -5, 0, 0, paint.Lip, true), Shadow.Inner(0, 2, 0, 0, "#ffffff66")],
                Touchable = false,
            },
            Icon(icon, paint.Ink).On("Icon", Place.Centre(32, 32, 0, 2)),
        };
        // Makes the chip square, 52 each way, whatever size the place carries.
        chip.Size = new(52);
        return chip;
    }

    /// <summary>The ground of a tab bar, 100 high.</summary>
    public static Box TabBar() =>
        new()
        {
            Fill = new([Colour.Night700, Colour.Night800]),
            Corners = new(28, 28, 0, 0),
            Shadows = [Shadow.Inner(0, 3, 0, 0, "#6a3fe0"), Shadow.Of(0, -6, 20, 0, "#14003f60")],
        };

    /// <summary>Lies behind the chosen tab.</summary>
    public static Box TabLight() =>
        new()
        {
            Fill = Fill.Down("#fff06a", "#ffd400").At(0, 0.94f),
            Radius = 28,
            Shadows = [new(0, -7, 0, 0, Colour.LipYellow, true), Shadow.Inner(0, 3, 0, 0, "#fffbd0")],
        };
}
