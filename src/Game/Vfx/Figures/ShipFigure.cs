namespace Quorvel.Pelliwick.Vfx.Figures;

using System;
using Quorvel.Engine;

/// <summary>Zubo in his ship, on the way to somewhere.</summary>
static class ShipFigure
{
    public const string Flight = "flight";

    /// <summary>The flight of a ship that is shown in a mirror: the letter on its hull stays readable.</summary>
    public const string MirroredFlight = "flight-mirrored";

    static readonly Lazy<FigureData> Shared = new(() => new("ship", null, Fly(Flight), Fly(MirroredFlight).Wide("badge", (0, -1))));

    public static FigureData Data => Shared.Value;

    static Motion Fly(string name)
    {
        const float Length = 4;
        var flight = new Motion(name, Length)
            .Swing("root", Channel.Turn, 2.2f, 2)
            .Swing("root", Channel.Up, 5, 2, 0.2f)
            .Swing("jet", Channel.High, 0.14f, 29)
            .Swing("jet", Channel.Wide, 0.08f, 23)
            .Swing("fin-left", Channel.Turn, 3, 4)
            .Swing("fin-right", Channel.Turn, -3, 4)
            .Swing("head", Channel.Turn, 3, 2, 0.6f)
            .Swing("head", Channel.Up, 2, 4)
            .Swing("ear-left", Channel.Turn, 7, 6)
            .Swing("ear-right", Channel.Turn, -7, 6)
            .Swing("antenna", Channel.Turn, 8, 4, 0.3f)
            .Swing("flame", Channel.High, 0.08f, 13)
            .Right("pupil-left", (0.8f, 0), (0.95f, 4), (2, 4), (2.15f, 0))
            .Right("pupil-right", (0.8f, 0), (0.95f, 4), (2, 4), (2.15f, 0));
        foreach (var eye in (string[])["eye-left", "eye-right"])
            flight.High(eye, (2.05f, 1), (2.12f, 0.08f), (2.16f, 0.08f), (2.26f, 1), (3.6f, 1), (3.67f, 0.08f), (3.71f, 0.08f), (3.81f, 1));
        return flight;
    }
}
