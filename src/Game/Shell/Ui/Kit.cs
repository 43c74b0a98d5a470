namespace Quorvel.Pelliwick.Controller.UI;

using SkiaSharp;

/// <summary>The controls of every screen, to be written into its outline.</summary>
public static partial class Kit
{
    /// <summary>A large sheet, to be put into the element that holds what lies on it.</summary>
    public static Paper Panel(Fill? fill = null) =>
        new()
        {
            Fill = fill ?? Colour.Paper0,
            Radius = 44,
            Shadows = [new(0, 10, 0, 0, Colour.LipPaper)],
        };

    /// <summary>A small sheet.</summary>
    public static Paper Card(Fill? fill = null) =>
        new()
        {
            Fill = fill ?? Colour.Paper0,
            Radius = 28,
            Shadows = [new(0, 7, 0, 0, Colour.LipPaper)],
        };

    /// <param name="align">0 is left, 0.5 the middle, 1 right.</param>
    public static Label Text(string text, float size, SKColor colour, bool heavy = false, float align = 0.5f) =>
        new()
        {
            Text = text,
            Size = size,
            Colour = colour,
            Heavy = heavy,
            Align = new(align, 0.5f),
        };

    /// <summary>A drawing of the icon set in one colour.</summary>
    public static Picture Icon(string icon, SKColor colour) =>
        new()
        {
            Sprite = "icons/" + icon,
            Colour = colour,
            KeepAspect = true,
            Touchable = false,
        };

    /// <summary>A bubble above the place at which its tip points.</summary>
    public static TooltipController Tooltip(string name, Place place)
    {
        const float TipHeight = 20,
            TipSide = 30;
        var text = new Label
        {
            Size = 23,
            Colour = Colour.Ink,
            Balanced = true,
            Margin = new(26, 16, 26, 18),
        };
        var bubble = new Element("Bubble", Place.Centre(0, 0, 0, TipHeight).About(0.5f, 0))
        {
            new Box
            {
                Fill = Colour.Paper0,
                Radius = 26,
                Shadows = [new(0, 6, 0, 0, Colour.LipPaper), new(0, 3, 0, 5, Colour.SeatNight)],
            },
            text,
            new FitContent { MaxWidth = 400 },
        };
        var tip = new Element("Tip", Place.Centre(60, 40, 0, TipHeight).About(0.5f, 1))
        {
            new Clip(),
            Corner(Colour.LipPaper, 8),
            Corner(Colour.Paper0, 1),
        };
        var tooltip = new TooltipController
        {
            BlockedTooltipText = text,
            Bubble = bubble,
            CanvasGroup = new() { Interactable = false, CatchesTouches = false },
        };
        _ = new Element(name, place) { tooltip.CanvasGroup, bubble, tip, tooltip };
        return tooltip;

        static Element Corner(SKColor colour, float down) =>
            new Element("Corner", Place.Corner(0.5f, 1, TipSide, TipSide, 0, -down).About(0.5f, 0.5f))
            {
                new Box { Fill = colour, Corners = new(0, 0, 9, 0) },
            }.Do(static corner => corner.Angle = -45);
    }
}
