/*
 * Builds the ship's six motions on the first read of Data: three versions of one calm flight and
 * three tricks. Fly makes the flight under the name it is given. The tricks have fixed names,
 * which Tricks repeats as text, so a renamed trick has to change in both places.
 */
namespace Quorvel.Pelliwick.Vfx.Figures;

/// <summary>Zubo in his ship, on the way to somewhere.</summary>
static class ShipFigure
{
    public const string Flight = "flight";

    /// <summary>The flight of a ship that is shown in a mirror: the letter on its hull stays readable.</summary>
    public const string MirroredFlight = "flight-mirrored";

    /// <summary>What Zubo shows off with on the home screen, between two stretches of calm flight.</summary>
    public static readonly string[] Tricks = ["looping", "peek", "flutter"];

    /// <summary>
    /// The mirrored flight gives the badge a width of -1, which undoes the mirror's flip: -1 times
    /// -1 is 1. The flight is also listed as loop_respirar, the name of Zubo's breathing motion in
    /// ZuboFigure, so both figures can be asked for it.
    /// </summary>
    static readonly Lazy<FigureData> Shared = new(() =>
        new(
            "ship",
            null,
            Fly(Flight),
            Fly("loop_respirar"),
            Fly(MirroredFlight).Wide("badge", (0, -1)),
            Looping(),
            Peek(),
            Flutter()
        )
    );

    public static FigureData Data => Shared.Value;

    static Motion Fly(string name)
    {
        const float Length = 4;
        // The swing counts are whole, so the flight meets its own start after 4. The jet's 29 and
        // 23 share no factor, which keeps its height and width from falling into a common beat.
        // Fins and ears get opposite signs left and right and move as mirror images.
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
        // Two blinks, at 2.05 and 3.6. The first covers the pupils' way back, which runs from 2 to
        // 2.15. The eyes close to 0.08 of their height, not to 0.
        foreach (var eye in (string[])["eye-left", "eye-right"])
            flight.High(
                eye,
                (2.05f, 1),
                (2.12f, 0.08f),
                (2.16f, 0.08f),
                (2.26f, 1),
                (3.6f, 1),
                (3.67f, 0.08f),
                (3.71f, 0.08f),
                (3.81f, 1)
            );
        return flight;
    }

    /// <summary>Once all the way round.</summary>
    static Motion Looping() =>
        new Motion("looping", 2)
            .Turn("root", (0, 0), (0.3f, -14), (1.25f, 372), (1.6f, 356), (1.9f, 360))
            .Up("root", (0, 0), (0.3f, -14), (0.8f, 40), (1.3f, 6), (1.6f, -6), (2, 0))
            .Turn("ear-left", (0.3f, 0), (0.8f, 26), (1.5f, -10), (1.9f, 0))
            .Turn("ear-right", (0.3f, 0), (0.8f, -26), (1.5f, 10), (1.9f, 0))
            .High("jet", (0, 1), (0.4f, 1.5f), (1.2f, 1.4f), (1.6f, 1));

    /// <summary>He ducks, and comes up again.</summary>
    static Motion Peek() =>
        new Motion("peek", 2.4f)
            .Up("head", (0, 0), (0.25f, -58), (0.9f, -58), (1.1f, -30), (1.5f, -30), (1.7f, 16), (1.9f, -4), (2.1f, 0))
            .Right("pupil-left", (1.1f, 0), (1.2f, -5), (1.35f, 5), (1.5f, 0))
            .Right("pupil-right", (1.1f, 0), (1.2f, -5), (1.35f, 5), (1.5f, 0))
            .Turn("root", (1.5f, 0), (1.75f, 5), (2, -3), (2.3f, 0));

    /// <summary>Fins and ears beat as if the ship were a bird.</summary>
    static Motion Flutter() =>
        new Motion("flutter", 2)
            .Swing("fin-left", Channel.Turn, 16, 8)
            .Swing("fin-right", Channel.Turn, -16, 8)
            .Swing("ear-left", Channel.Turn, 14, 8)
            .Swing("ear-right", Channel.Turn, -14, 8)
            .Up("root", (0, 0), (0.5f, 34), (1, 26), (1.5f, 36), (2, 0));
}
