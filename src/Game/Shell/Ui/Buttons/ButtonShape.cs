namespace Quorvel.Pelliwick.Controller.UI;

using SkiaSharp;

/// <summary>The measures of a button: a face with a light upper edge, on a lip into which it sinks.</summary>
/// <param name="Height">Of face and lip.</param>
/// <param name="Sink">How far the face goes down when it is pressed.</param>
public sealed record ButtonShape(float Height, float Lip, float Sink, float Radius, float Icon, params Glint[] Glints)
{
    /// <summary>How far the seat reaches out on each side.</summary>
    public const float SeatWidth = 5;

    public static readonly ButtonShape Medium = new(96, 10, 7, 36, 44, Glint.Of(40, 14, 13, 4.5f), Glint.Of(62, 14, 4.5f, 4.5f)),
        Small = new(72, 8, 6, 27, 36, Glint.Of(31, 11, 10, 3.5f), Glint.Of(48, 11, 3.5f, 3.5f)),
        Tiny = new(54, 6, 4, 20, 28, Glint.Of(23, 9, 7, 2.5f)),
        Round = new(84, 8, 6, 38, 44, Glint.Of(30, 11, 10, 4)),
        RoundSmall = new(56, 4, 3, 26, 30, Glint.Of(21, 7, 7, 2.5f)),
        Plus = new(38, 3, 2, 18, 22);

    public BoxStyle Normal(ButtonPaint paint) =>
        new(
            paint.Face.At(0, 1 - Lip / Height),
            Radius,
            [Line(-Lip, paint.Lip), Line(3, Colours.Parse("#ffffff73")), Line(-Lip - 3, Colours.Parse("#ffffff1f"))],
            Glints
        );

    public BoxStyle Pressed(ButtonPaint paint) =>
        new(paint.Dark, Radius, [Line(Sink - Lip, paint.Lip), Line(Sink, paint.Lip), Line(Sink + 4, Colours.Parse("#00000024"))]);

    public BoxStyle Seat(SKColor colour) => new(colour, Radius + SeatWidth, []);

    static Shadow Line(float down, SKColor colour) => new(0, down, 0, 0, colour, Inside: true);
}
