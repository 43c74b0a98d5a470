namespace Quorvel.Pelliwick.Controller.UI;

using Quorvel.Engine;
using SkiaSharp;

/// <summary>The controls of every screen, to be written into its outline.</summary>
public static partial class Kit
{
    /// <summary>A large sheet, to be put into the element that holds what lies on it.</summary>
    public static Paper Panel(Fill? fill = null) => new() { Fill = fill ?? Colour.Paper0, Radius = 44, Shadows = [new(0, 10, 0, 0, Colour.LipPaper)] };

    /// <summary>A small sheet.</summary>
    public static Paper Card(Fill? fill = null) => new() { Fill = fill ?? Colour.Paper0, Radius = 28, Shadows = [new(0, 7, 0, 0, Colour.LipPaper)] };

    /// <param name="align">0 is left, 0.5 the middle, 1 right.</param>
    public static Label Text(string text, float size, SKColor colour, bool heavy = false, float align = 0.5f) =>
        new() { Text = text, Size = size, Colour = colour, Heavy = heavy, Align = new(align, 0.5f) };
}
