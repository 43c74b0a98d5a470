/*
 * Builds the chest's pictures and eleven motions on the first read of Data and hands out that same
 * object afterwards. A builder makes a motion with its own keys, pairs of time and value, and
 * passes it to Shine for the lights and the glow; the motions with an open chest also go through
 * OpenUp. Both helpers change the motion they are given. Poses have to meet from one motion to the
 * next: the last throw ends with no treasure and rays at 0.35, where the empty float begins.
 */
namespace Quorvel.Pelliwick.Vfx.Figures;

/// <summary>The treasure chest: five lights charge it, it leaps, opens and throws out what it holds.</summary>
public static class ChestFigure
{
    public const string Premium = "premium";

    public const string Leaps = "06_jump_chest_completed",
        Floats = "07_chest_float_idle",
        Opens = "08a_prizes_coming_out_abrir",
        Throws = "08b_prizes_coming_out_middle",
        ThrowsLast = "08c_prizes_coming_out_final",
        FloatsEmpty = "09_empty_float_idle";

    /// <summary>Told by <see cref="Opens"/> when the first prize leaves.</summary>
    public const string Kicked = "kick";

    /// <summary>
    /// The motions name these plain pictures, and the premium skin swaps Closed and Open for their
    /// premium versions; Glow has no counterpart, so both skins share it.
    /// </summary>
    const string Closed = "chest-closed",
        Open = "chest-open",
        Glow = "chest-glow";
    const int Lights = 5;

    static readonly Lazy<FigureData> Shared = new(() =>
        new FigureData(
            Closed,
            [Open, Glow, "chest-premium-closed", "chest-premium-open"],
            [
                .. Enumerable.Range(1, Lights).Select(Charge),
                Leap(),
                Float(Floats, open: false),
                Opening(),
                Throw(Throws, last: false),
                Throw(ThrowsLast, last: true),
                Float(FloatsEmpty, open: true),
            ]
        ).WithSkin(Premium, (Closed, "chest-premium-closed"), (Open, "chest-premium-open"))
    );

    public static FigureData Data => Shared.Value;

    /// <summary>Held at its start it shows the lights that burn already; played, the next one catches fire.</summary>
    static Motion Charge(int light)
    {
        // Runs for lights 1 to 5, which gives the names 01_puzzle_charge to 05_puzzle_charge. The
        // lid jumps higher with each light: 5 + light is 6 for the first and 10 for the fifth.
        var motion = new Motion($"0{light}_puzzle_charge", 1.2f)
            .Squash("root", (0, 1), (0.12f, 0.94f), (0.26f, 1.07f), (0.42f, 0.97f), (0.58f, 1.02f), (0.75f, 1))
            .Turn("root", (0.15f, 0), (0.24f, 2.5f), (0.36f, -2.5f), (0.48f, 1.6f), (0.6f, -1), (0.75f, 0))
            .Up("lid", (0.12f, 0), (0.26f, 5 + light), (0.4f, 0), (0.52f, 2), (0.64f, 0))
            .High("lock", (0.1f, 1), (0.24f, 1.12f), (0.42f, 0.97f), (0.6f, 1))
            .Wide("lock", (0.1f, 1), (0.24f, 1.12f), (0.42f, 0.97f), (0.6f, 1));
        Shine(motion, light - 1, light);
        // Shine has just lit this light too, from time 0. Zero width and height until 0.08 keep it
        // out of sight while the motion is held at its start; then it flares to 1.9 and settles at
        // 1.
        var spark = $"light-{light}";
        return motion
            .Wide(spark, (0, 0), (0.08f, 0), (0.26f, 1.9f), (0.5f, 0.9f), (0.7f, 1))
            .High(spark, (0, 0), (0.08f, 0), (0.26f, 1.9f), (0.5f, 0.9f), (0.7f, 1));
    }

    /// <summary>Full: it ducks, leaps for joy, lands and hops once more.</summary>
    static Motion Leap()
    {
        var motion = new Motion(Leaps, 1.9f)
            .Up("root", (0, 0), (0.22f, 0), (0.52f, 74), (0.82f, 0), (0.98f, 0), (1.16f, 20), (1.34f, 0))
            .Squash(
                "root",
                (0, 1),
                (0.2f, 0.82f),
                (0.34f, 1.12f),
                (0.52f, 1),
                (0.78f, 1.07f),
                (0.88f, 0.82f),
                (1.04f, 1.06f),
                (1.16f, 1),
                (1.38f, 0.93f),
                (1.54f, 1.02f),
                (1.7f, 1)
            )
            .Turn("root", (0.22f, 0), (0.5f, -7), (0.82f, 3), (1.1f, -2), (1.4f, 0))
            .Up("lid", (0.2f, 0), (0.5f, 12), (0.84f, 0), (0.94f, 9), (1.08f, 0), (1.2f, 4), (1.36f, 0));
        Shine(motion, Lights, Lights);
        return motion;
    }

    /// <summary>It trembles, draws itself together and bursts open, and kicks out the first prize.</summary>
    static Motion Opening()
    {
        // Keys written as Burst or Kick plus an offset move with these beats, but the trembling
        // before them has fixed times. The keys stay in time order only while Burst is above 0.32,
        // since the lid has keys at 0.26 and at Burst - 0.06, and while Kick is more than 0.52
        // after Burst.
        const float Burst = 0.4f,
            Kick = 1.1f;
        var motion = new Motion(Opens, 2.4f)
            .Tell(Kick, Kicked)
            .Turn("root", (0, 0), (0.05f, 2), (0.11f, -2.8f), (0.17f, 3.2f), (0.23f, -2.6f), (0.3f, 0))
            .Squash(
                "root",
                (0, 1),
                (0.2f, 0.96f),
                (Burst - 0.08f, 0.78f),
                (Burst + 0.04f, 1.17f),
                (Burst + 0.2f, 0.9f),
                (Burst + 0.36f, 1.04f),
                (Burst + 0.5f, 1),
                (Kick - 0.02f, 0.86f),
                (Kick + 0.13f, 1.12f),
                (Kick + 0.3f, 0.95f),
                (Kick + 0.46f, 1.02f),
                (Kick + 0.6f, 1)
            )
            .Up(
                "root",
                (Burst - 0.08f, 0),
                (Burst + 0.08f, 30),
                (Burst + 0.24f, 0),
                (Kick, 0),
                (Kick + 0.15f, 14),
                (Kick + 0.3f, 0)
            )
            .Up("lid", (0.04f, 0), (0.09f, 5), (0.14f, 1), (0.2f, 7), (0.26f, 2), (Burst - 0.06f, 0));
        Shine(motion, Lights, Lights);
        OpenUp(motion, Burst);
        // The lid is pressed to half height exactly at Burst, when OpenUp changes its picture, and
        // springs up from there; the rays grow and the treasure rises from the same moment.
        return motion
            .High("lid", (Burst - 0.02f, 1), (Burst, 0.5f), (Burst + 0.13f, 1.16f), (Burst + 0.3f, 0.94f), (Burst + 0.45f, 1))
            .High("rays", (Burst, 0), (Burst + 0.22f, 1.3f), (Burst + 0.5f, 1), (Kick, 1), (Kick + 0.2f, 1.3f), (Kick + 0.6f, 1))
            .Swing("rays", Channel.Alpha, 0.12f, 8)
            .Up(
                "treasure",
                (Burst, -30),
                (Burst + 0.2f, 12),
                (Burst + 0.38f, -2),
                (Burst + 0.5f, 0),
                (Kick, 0),
                (Kick + 0.16f, 12),
                (Kick + 0.34f, 0)
            )
            .Wide("halo", (Burst, 1), (Burst + 0.14f, 1.5f), (Burst + 0.6f, 1))
            .High("halo", (Burst, 1), (Burst + 0.14f, 1.5f), (Burst + 0.6f, 1));
    }

    /// <summary>The kick of a prize that leaves; with the last one the chest is empty.</summary>
    static Motion Throw(string name, bool last)
    {
        var motion = new Motion(name, 1.8f)
            .Squash("root", (0, 1), (0.1f, 0.84f), (0.24f, 1.13f), (0.4f, 0.94f), (0.56f, 1.03f), (0.72f, 1))
            .Up("root", (0.12f, 0), (0.26f, 16), (0.42f, 0))
            .High("lid", (0.1f, 1), (0.24f, 1.1f), (0.42f, 0.95f), (0.6f, 1))
            .High("rays", (0.08f, 1), (0.26f, 1.35f), (0.7f, last ? 0.8f : 1))
            .Swing("rays", Channel.Alpha, 0.12f, 6);
        Shine(motion, Lights, Lights);
        OpenUp(motion, 0);
        // With the last prize the treasure sinks and is gone by 0.55; otherwise it bounces back to
        // 0, so the same throw can be played again for the next prize.
        return last
            ? motion
                .Up("treasure", (0.12f, 0), (0.26f, 14), (0.6f, -44))
                .Fade("treasure", (0.35f, 1), (0.55f, 0))
                .Fade("rays", (0.3f, 1), (1.2f, 0.35f))
            : motion.Up("treasure", (0.12f, 0), (0.26f, 12), (0.42f, -3), (0.56f, 0));
    }

    /// <summary>It floats, full and closed or light and empty.</summary>
    static Motion Float(string name, bool open)
    {
        // Height is 0 at both ends, so the float can repeat without a jump.
        var motion = new Motion(name, 3).Up("root", (0, 0), (1.5f, 16), (3, 0)).Swing("root", Channel.Turn, 1.6f, phase: 0.25f);
        Shine(motion, Lights, Lights);
        if (!open)
            return motion.Up("lid", (0, 0), (1.7f, 2.5f), (3, 0));
        OpenUp(motion, 0);
        return motion
            .High("lid", (0, 1), (0.4f, 0.97f), (1.9f, 1.04f), (3, 1))
            .Fade("treasure", (0, 0))
            .Fade("rays", (0, 0.35f))
            .Swing("rays", Channel.Alpha, 0.1f, 2);
    }

    /// <summary>Shows this many lights from the start, and one level of glow or two.</summary>
    static void Shine(Motion motion, int from, int to)
    {
        for (var i = 1; i <= to; i++)
            motion.Look($"light-{i}", (0, Glow));
        // The glow moves from the old level to the new one by way of a peak. Going from 2 lights
        // to 3 it is 0.4 at 0.1, 0.85 at 0.3 and 0.6 at 0.8; with equal counts the 0.25 is left
        // out and it stays level.
        foreach (var part in (string[])["halo", "gap"])
            motion
                .Look(part, (0, Glow))
                .Fade(part, (0.1f, Level(from)), (0.3f, Level(to) + (from == to ? 0 : 0.25f)), (0.8f, Level(to)));

        // Without the cast the integer division would give 0 for fewer than five lights.
        static float Level(int lights) => lights / (float)Lights;
    }

    static void OpenUp(Motion motion, float at)
    {
        // These parts change picture at one time, so no closed part is left on an open chest.
        foreach (var part in (string[])["root", "lid", "lock", "rays", "treasure"])
            motion.Look(part, (0, Closed), (at, Open));
        motion.Fade("gap", (at, 1), (at + 0.02f, 0));
    }
}
