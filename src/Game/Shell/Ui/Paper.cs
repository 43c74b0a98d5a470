namespace Quorvel.Pelliwick.Controller.UI;

using SkiaSharp;

/// <summary>What other things lie on. Buttons on it take their ring from here.</summary>
public sealed class Paper : Box
{
    public SKColor Seat { get; init; } = UI.Colour.SeatPaper;

    /// <summary>The colour of the ring around a button at this place.</summary>
    public static SKColor SeatOf(Element button) => button.GetAbove<Paper>()?.Seat ?? UI.Colour.SeatNight;
}
