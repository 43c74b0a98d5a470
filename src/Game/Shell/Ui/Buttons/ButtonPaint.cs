/*
 * Gathers the five colours that a button is painted with, and the ready palettes. ButtonShape
 * combines them with its measures: Light and Dark make the face at rest, Dark alone the pressed
 * one.
 */
namespace Quorvel.Pelliwick.Controller.UI;

using SkiaSharp;

/// <summary>The colours of a button.</summary>
/// <param name="Ink">Text and icon.</param>
/// <param name="Edge">The line below text and icon.</param>
public sealed record ButtonPaint(SKColor Light, SKColor Dark, SKColor Lip, SKColor Ink, SKColor Edge)
{
    /// <summary>
    /// Sky, Orange and Off have no ButtonColor, so GetDefaultButton doesn't hand them out. Yellow
    /// is written out in full because its light face needs dark ink and a light edge, the reverse
    /// of what OnDark gives.
    /// </summary>
    public static readonly ButtonPaint Green = OnDark("#25c48f", "#109a6c", Colour.LipMint),
        Red = OnDark("#ff6f75", "#e8333f", Colour.LipCoral),
        Blue = OnDark("#4880ee", "#2450b0", Colour.LipBlue),
        Purple = OnDark("#8a5cf6", "#5a2bd0", Colour.LipViolet),
        Pink = OnDark("#ff7fbd", "#ef3f8f", Colour.LipPink),
        Yellow =
            new(
                Colours.Parse("#fff06a"),
                Colours.Parse("#ffcf00"),
                Colour.LipYellow,
                Colour.Night600,
                Colours.Parse("#ffffff80")
            ),
        Sky = OnDark("#5fd0ff", "#1ea6ee", Colour.LipSky),
        Orange = OnDark("#ffb84f", "#f8860f", Colour.LipOrange),
        Off = OnDark("#c9c3e8", "#a79fd2", Colours.Parse("#7b73ab"));

    public Fill Face => new([Light, Dark]);

    /// <summary>
    /// The edge colour, moved 0 across and 2 down.
    /// </summary>
    public (SKColor, float, float) Shade => (Edge, 0, 2);

    static ButtonPaint OnDark(string light, string dark, SKColor lip) =>
        new(Colours.Parse(light), Colours.Parse(dark), lip, SKColors.White, Colours.Parse("#00000038"));
}
