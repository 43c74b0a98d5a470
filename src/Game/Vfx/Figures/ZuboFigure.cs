/*
 * Builds nine motions for Zubo on the first read of Data and shares them afterwards. A motion
 * moves his parts and, with Look, may swap single parts to another picture and back to zubo before
 * it ends. Alive and Blink are small pieces that other motions take in through With, Blink at a
 * given time; Cheer works on the motion it is handed. These pieces have to fit the length of the
 * motion that uses them, so a changed length or time has to be followed through to them.
 */
namespace Quorvel.Pelliwick.Vfx.Figures;

/// <summary>Zubo, the guide, and how he moves.</summary>
static class ZuboFigure
{
    /// <summary>
    /// Pictures with other drawings of parts of the same names: Look with Happy on mouth shows the
    /// mouth from that picture. A picture that a motion names has to be in the list in Shared as
    /// well.
    /// </summary>
    const string Happy = "zubo-happy",
        Pointing = "zubo-pointing",
        Thinking = "zubo-thinking",
        Hologram = "zubo-hologram";

    /// <summary>
    /// Cheer and Aeroplane swap these seven parts together, so the whole expression changes at
    /// once. Project does without the list: it changes the mouth first and the eyes later, if at
    /// all.
    /// </summary>
    static readonly string[] Face = ["eye-left", "eye-right", "pupil-left", "pupil-right", "brow-left", "brow-right", "mouth"];

    /// <summary>
    /// The three holograms are one motion with different pictures. A face as the last argument also
    /// changes the eyes while the picture is up; null leaves them as they are and adds a blink.
    /// </summary>
    static readonly Lazy<FigureData> Shared = new(() =>
        new(
            "zubo",
            [Happy, Pointing, Thinking, Hologram],
            Breathe(),
            Guide(),
            PuzzleComplete(),
            WorldComplete(),
            PortalEntrance(),
            Project("01_holograma_lingua", "tongue", Happy),
            Project("01_holograma_uou", "wow", null),
            Project("01_holograma_ON_mundo_01", "world", null),
            Aeroplane()
        )
    );

    public static FigureData Data => Shared.Value;

    /// <summary>A calm breath, a blink, a flame that is never quite still.</summary>
    static Motion Breathe() =>
        new Motion("loop_respirar", 3.2f)
            .High("body", (0, 1), (1.5f, 1.035f), (3.2f, 1))
            .Up("head", (0, 0), (1.6f, 3.5f), (3.2f, 0))
            .Up("arm-left", (0, 0), (1.5f, 2), (3.2f, 0))
            .Up("arm-right", (0, 0), (1.5f, 2), (3.2f, 0))
            .Swing("arm-left", Channel.Turn, 2.5f, phase: 0.7f)
            .Swing("arm-right", Channel.Turn, -2.5f, phase: 0.7f)
            .Swing("ear-left", Channel.Turn, 2, phase: 0.6f)
            .Swing("ear-right", Channel.Turn, -2, phase: 0.6f)
            .With(Alive(3.2f))
            .With(Blink(), 2.3f);

    /// <summary>Livelier: he looks at what is to be done, back at the player, and nods.</summary>
    static Motion Guide() =>
        new Motion("jogada_guiada", 4.8f)
            .High("body", (0, 1), (0.8f, 1.03f), (1.6f, 1), (2.4f, 1.03f), (3.2f, 1), (4, 1.03f), (4.8f, 1))
            .Up("head", (0, 0), (0.9f, 4), (1.7f, 0), (2.5f, 4), (3.3f, 0), (4.1f, 4), (4.8f, 0))
            .Turn("head", (0, 0), (0.5f, 0), (1, -5), (2.2f, -5), (2.8f, 4), (3.9f, 4), (4.5f, 0), (4.8f, 0))
            .Right("pupil-left", (0, 0), (0.45f, 0), (0.6f, 4), (2.2f, 4), (2.35f, -2), (3.9f, -2), (4.05f, 0))
            .Right("pupil-right", (0, 0), (0.45f, 0), (0.6f, 4), (2.2f, 4), (2.35f, -2), (3.9f, -2), (4.05f, 0))
            .Turn(
                "arm-right",
                (0, 0),
                (0.7f, -6),
                (1.2f, 34),
                (1.5f, 26),
                (1.8f, 32),
                (2.2f, 28),
                (2.8f, -3),
                (3.3f, 0),
                (4.8f, 0)
            )
            .Swing("arm-left", Channel.Turn, 3, 3, 0.6f)
            .Swing("ear-left", Channel.Turn, 3, 3, 0.5f)
            .Swing("ear-right", Channel.Turn, -3, 3, 0.5f)
            .Turn("brow-left", (0.5f, 0), (0.8f, -5), (2.2f, -5), (2.6f, 0))
            .Up("brow-right", (0.5f, 0), (0.8f, 4), (2.2f, 4), (2.6f, 0))
            .With(Alive(4.8f))
            .With(Blink(), 2.25f)
            .With(Blink(), 4.2f);

    /// <summary>He crouches out of sight, leaps up with both arms in the air, lands softly and settles.</summary>
    static Motion PuzzleComplete()
    {
        // He starts 330 below his place, waits there until 0.12 and shoots past it to 62. The
        // first landing at 0.88 is followed by the flattest squash, 0.86 at 0.94, and the small
        // hop of 20 ends at 1.32. Ears and antenna swing on until 1.9 and 2, after the body has
        // come to rest at 1.7.
        var motion = new Motion("modal_puzzle_complete", 2.4f)
            .Up("root", (0, -330), (0.12f, -330), (0.5f, 62), (0.62f, 62), (0.88f, 0), (1.12f, 20), (1.32f, 0))
            .Squash(
                "root",
                (0, 0.9f),
                (0.16f, 1.18f),
                (0.42f, 1.08f),
                (0.56f, 0.97f),
                (0.84f, 1.06f),
                (0.94f, 0.86f),
                (1.12f, 1.05f),
                (1.34f, 0.95f),
                (1.52f, 1.02f),
                (1.7f, 1)
            )
            .Fade("root", (0, 1))
            .Turn("head", (0.3f, 0), (0.6f, 6), (0.95f, -5), (1.4f, 4), (1.9f, 0))
            .Turn("leg-left", (0.2f, 0), (0.45f, -22), (0.85f, 0))
            .Turn("leg-right", (0.2f, 0), (0.45f, 22), (0.85f, 0))
            .Turn("ear-left", (0.1f, 0), (0.35f, 22), (0.7f, -16), (0.95f, 18), (1.25f, -8), (1.6f, 4), (1.9f, 0))
            .Turn("ear-right", (0.1f, 0), (0.35f, -22), (0.7f, 16), (0.95f, -18), (1.25f, 8), (1.6f, -4), (1.9f, 0))
            .Turn("antenna", (0.1f, 0), (0.4f, 16), (0.75f, -14), (1, 18), (1.35f, -9), (1.7f, 4), (2, 0))
            .High("flame", (0.2f, 1), (0.5f, 1.5f), (0.95f, 0.8f), (1.3f, 1.2f), (1.7f, 1));
        Cheer(motion, 0.3f, 1.85f);
        return motion;
    }

    /// <summary>Three hops, the middle one with a somersault's worth of spin, then a bow to the player.</summary>
    static Motion WorldComplete()
    {
        // Width and height have their own keys because the spin lives in the width alone: it runs
        // from 1 at 1.26 through 0 to -1 at 1.5 and back to 1 at 1.74, which turns the flat figure
        // round near the top of the middle hop at 1.45. The landings at 0.8, 1.9 and 2.6 are each
        // answered 0.04 later by a low height, 0.82, 0.76 and 0.87, with the deepest after the
        // highest hop.
        var motion = new Motion("modal_world_complete2", 3.4f)
            .Up(
                "root",
                (0, 0),
                (0.2f, 0),
                (0.5f, 70),
                (0.8f, 0),
                (1, 0),
                (1.45f, 130),
                (1.9f, 0),
                (2.1f, 0),
                (2.35f, 45),
                (2.6f, 0)
            )
            .Wide(
                "root",
                (0, 1),
                (0.2f, 1.14f),
                (0.34f, 0.92f),
                (0.5f, 1),
                (0.84f, 1.16f),
                (1, 1.1f),
                (1.12f, 0.9f),
                (1.26f, 1),
                (1.5f, -1),
                (1.74f, 1),
                (1.94f, 1.22f),
                (2.12f, 1.06f),
                (2.35f, 0.97f),
                (2.64f, 1.12f),
                (2.85f, 0.98f),
                (3, 1)
            )
            .High(
                "root",
                (0, 1),
                (0.2f, 0.84f),
                (0.34f, 1.1f),
                (0.5f, 1),
                (0.84f, 0.82f),
                (1, 0.86f),
                (1.14f, 1.14f),
                (1.45f, 1),
                (1.84f, 1.06f),
                (1.94f, 0.76f),
                (2.12f, 0.93f),
                (2.35f, 1.04f),
                (2.64f, 0.87f),
                (2.85f, 1.03f),
                (3, 1)
            )
            .Turn("antenna", (0.2f, 0), (0.45f, -14), (0.85f, 16), (1.2f, -18), (1.95f, 20), (2.3f, -12), (2.7f, 8), (3.1f, 0))
            .Turn("ear-left", (0.2f, 0), (0.4f, 20), (0.85f, -12), (1.2f, 24), (1.95f, -18), (2.3f, 12), (2.7f, -6), (3.1f, 0))
            .Turn("ear-right", (0.2f, 0), (0.4f, -20), (0.85f, 12), (1.2f, -24), (1.95f, 18), (2.3f, -12), (2.7f, 6), (3.1f, 0))
            .High("flame", (0.2f, 1), (1.45f, 1.7f), (1.95f, 0.8f), (2.4f, 1.25f), (3, 1))
            .Turn("head", (2.55f, 0), (2.75f, -7), (3.05f, 2), (3.4f, 0));
        // Starting at 0.2 puts the first arm key of Cheer, 0.2 earlier, exactly at 0; an earlier
        // start would place it before the motion. The laugh ends at 2.75, when the head is turned
        // furthest in its bow.
        Cheer(motion, 0.2f, 2.75f);
        return motion;
    }

    /// <summary>He spins out of a point, overshoots, shakes his head clear, looks about and waves.</summary>
    static Motion PortalEntrance() =>
        new Motion("modal_entrada_portal", 3.2f)
            .Wide(
                "root",
                (0, 0.02f),
                (0.14f, 0.3f),
                (0.26f, -0.55f),
                (0.4f, 0.9f),
                (0.52f, -0.95f),
                (0.68f, 1.14f),
                (0.84f, 0.93f),
                (1, 1.03f),
                (1.14f, 1)
            )
            .High("root", (0, 0.02f), (0.55f, 1.16f), (0.72f, 0.88f), (0.9f, 1.05f), (1.08f, 1))
            .Turn("root", (0, 24), (0.3f, -16), (0.6f, 9), (0.85f, -4), (1.1f, 0))
            .Up("root", (0, 150), (0.45f, 74), (0.7f, 0), (0.82f, 14), (0.96f, 0))
            .Turn("head", (1, 0), (1.12f, 8), (1.24f, -8), (1.36f, 6), (1.48f, -4), (1.62f, 0), (2, -4), (2.8f, -4), (3.2f, 0))
            .Turn("ear-left", (0.5f, 0), (0.7f, 24), (0.95f, -14), (1.15f, 16), (1.4f, -12), (1.7f, 0))
            .Turn("ear-right", (0.5f, 0), (0.7f, -24), (0.95f, 14), (1.15f, -16), (1.4f, 12), (1.7f, 0))
            .Turn("antenna", (0.5f, 0), (0.75f, 20), (1.05f, -16), (1.3f, 12), (1.55f, -8), (1.9f, 0))
            .Look("arm-right", (0, "zubo"), (1.8f, Happy), (2.95f, "zubo"))
            .Turn(
                "arm-right",
                (1.6f, 0),
                (1.78f, -8),
                (2, 16),
                (2.18f, -8),
                (2.36f, 16),
                (2.54f, -8),
                (2.72f, 12),
                (2.94f, 0),
                (3.2f, 0)
            )
            .Look("mouth", (0, "zubo"), (1.8f, Happy), (2.95f, "zubo"))
            .With(Alive(3.2f))
            .With(Blink(), 1.05f)
            .With(Blink(), 1.3f);

    /// <summary>His glove opens, a beam goes up, and in it stands a picture that amuses him.</summary>
    static Motion Project(string name, string picture, string? face)
    {
        // The hologram's keys count from On and Off, but the keys of arm, pupils, brows and mouth
        // below have fixed times that fit these values, such as the arm's 0.75 and 3.3. Moving On
        // or Off means moving those too.
        const float On = 0.75f,
            Off = 3.3f,
            Length = 4.2f;
        // The glove is swapped in the middle of quick swings of the arm: at 0.4 beside the key at
        // 0.41, and at 3.75 beside the one at 3.72. Alive cuts its swing counts to whole numbers,
        // so for a length of 4.2 the flame flickers 10 times and turns 5 times, and the antenna
        // sways twice.
        var motion = new Motion(name, Length)
            .High("body", (0, 1), (0.35f, 0.97f), (0.7f, 1.03f), (1.1f, 1), (3.4f, 1), (3.7f, 0.98f), (Length, 1))
            .Turn("head", (0, 0), (0.35f, 3), (0.8f, -7), (3.2f, -7), (3.8f, 0))
            .Look("arm-right", (0, "zubo"), (0.4f, Happy), (3.75f, "zubo"))
            .Turn(
                "arm-right",
                (0, 0),
                (0.3f, -10),
                (0.41f, -26),
                (0.75f, 8),
                (0.95f, 0),
                (3.3f, 0),
                (3.72f, -30),
                (3.9f, 6),
                (Length, 0)
            )
            .Right("pupil-left", (0.3f, 0), (0.55f, 6), (3.2f, 6), (3.5f, 0))
            .Right("pupil-right", (0.3f, 0), (0.55f, 6), (3.2f, 6), (3.5f, 0))
            .Up("pupil-left", (0.3f, 0), (0.55f, 4), (3.2f, 4), (3.5f, 0))
            .Up("pupil-right", (0.3f, 0), (0.55f, 4), (3.2f, 4), (3.5f, 0))
            .Up("brow-left", (0.4f, 0), (0.9f, 5), (3.1f, 5), (3.5f, 0))
            .Up("brow-right", (0.4f, 0), (0.9f, 5), (3.1f, 5), (3.5f, 0))
            .Look("mouth", (0, "zubo"), (1, Happy), (3.35f, "zubo"))
            .Swing("ear-left", Channel.Turn, 3, 3)
            .Swing("ear-right", Channel.Turn, -3, 3)
            .With(Alive(Length));
        // Beam, disc and picture come from the hologram drawing between 0.75 and 3.6. Both changes
        // are out of sight, because the parts are scaled to 0 at those moments: they grow after On
        // and are back at 0 by 3.55.
        foreach (var part in (string[])["beam", "disc", picture])
            motion.Look(part, (0, "zubo"), (On, Hologram), (Off + 0.3f, "zubo"));
        // The parts come up one after another, the beam from 0.75, the disc from 0.85 and the
        // picture from 0.95, and leave in reverse: the picture is gone at 3.48, the disc at 3.5
        // and the beam at 3.55.
        motion
            .High("beam", (On, 0), (On + 0.25f, 1.1f), (On + 0.4f, 1), (Off - 0.05f, 1), (Off + 0.25f, 0))
            .Swing("beam", Channel.Alpha, 0.12f, 21)
            .Turn("disc", (On, 0), (Off + 0.3f, 200))
            .Wide("disc", (On + 0.1f, 0), (On + 0.4f, 1.15f), (On + 0.55f, 1), (Off, 1), (Off + 0.2f, 0))
            .High("disc", (On + 0.1f, 0), (On + 0.4f, 1.15f), (On + 0.55f, 1), (Off, 1), (Off + 0.2f, 0))
            .Wide(
                picture,
                (On + 0.2f, 0),
                (On + 0.5f, 1.25f),
                (On + 0.68f, 0.95f),
                (On + 0.8f, 1),
                (Off - 0.1f, 1),
                (Off, 1.12f),
                (Off + 0.18f, 0)
            )
            .High(
                picture,
                (On + 0.2f, 0),
                (On + 0.5f, 1.25f),
                (On + 0.68f, 0.95f),
                (On + 0.8f, 1),
                (Off - 0.1f, 1),
                (Off, 1.12f),
                (Off + 0.18f, 0)
            )
            .Swing(picture, Channel.Up, 4, 3)
            .Turn(picture, (On + 0.7f, 0), (1.9f, 9), (2.3f, -9), (2.7f, 7), (3.1f, 0));
        // Without a face the eyes stay his own and blink once, at 2.6. With one they are replaced
        // from 1.7 to 2.9, a span in which that blink would fall, so it is left out.
        if (face is null)
            return motion.With(Blink(), 2.6f);
        foreach (var part in (string[])["eye-left", "eye-right", "pupil-left", "pupil-right"])
            motion.Look(part, (0, "zubo"), (1.7f, face), (2.9f, "zubo"));
        return motion;
    }

    /// <summary>Arms out, he banks left and right like an aeroplane, hums and comes in to land.</summary>
    static Motion Aeroplane()
    {
        // The slide sideways trails the bank by 0.2: he is tilted furthest at 0.9 and furthest out
        // at 1.1, then at 1.75 and 1.95, then at 2.6 and 2.8. He touches down at 3.95, is flattest
        // at 4.02 and hops 9 high at 4.12. The length 4.6 is written a second time in the call of
        // Alive below, and the two have to stay equal.
        var motion = new Motion("brincando_de_aviao_MOLE", 4.6f)
            .Up(
                "root",
                (0, 0),
                (0.35f, 0),
                (0.8f, 46),
                (1.5f, 34),
                (2.2f, 52),
                (2.9f, 36),
                (3.5f, 44),
                (3.95f, 0),
                (4.12f, 9),
                (4.28f, 0)
            )
            .Turn("root", (0.35f, 0), (0.9f, 13), (1.75f, -15), (2.6f, 15), (3.35f, -8), (3.85f, 0))
            .Right("root", (0.35f, 0), (1.1f, -26), (1.95f, 28), (2.8f, -24), (3.6f, 0))
            .Squash(
                "root",
                (0, 1),
                (0.32f, 0.86f),
                (0.6f, 1.08f),
                (0.85f, 1),
                (3.9f, 1.05f),
                (4.02f, 0.84f),
                (4.2f, 1.04f),
                (4.4f, 1)
            )
            .Look("arm-left", (0, "zubo"), (0.5f, Happy), (3.8f, "zubo"))
            .Look("arm-right", (0, "zubo"), (0.5f, Happy), (3.8f, "zubo"))
            .Turn("arm-left", (0, 0), (0.35f, 14), (0.52f, 34), (0.9f, 24), (3.6f, 24), (3.82f, 6), (4.1f, -10), (4.4f, 0))
            .Turn("arm-right", (0, 0), (0.35f, -14), (0.52f, -34), (0.9f, -24), (3.6f, -24), (3.82f, -6), (4.1f, 10), (4.4f, 0))
            .Turn("leg-left", (0.4f, 0), (0.9f, -20), (1.8f, 12), (2.7f, -18), (3.5f, 6), (3.9f, 0))
            .Turn("leg-right", (0.4f, 0), (0.9f, -8), (1.8f, 22), (2.7f, -8), (3.5f, 6), (3.9f, 0))
            .Turn("head", (0.4f, 0), (1, -8), (1.85f, 9), (2.7f, -9), (3.4f, 4), (3.9f, 0))
            .Turn("ear-left", (0.4f, 0), (0.8f, 18), (1.6f, 8), (2.4f, 20), (3.2f, 8), (4, -14), (4.3f, 0))
            .Turn("ear-right", (0.4f, 0), (0.8f, -18), (1.6f, -8), (2.4f, -20), (3.2f, -8), (4, 14), (4.3f, 0))
            .Turn("antenna", (0.4f, 0), (1.1f, -16), (2, 18), (2.9f, -16), (3.7f, 8), (4.1f, -10), (4.5f, 0))
            .With(Alive(4.6f));
        // The laugh lies inside the time of the spread arms, which are swapped from 0.5 to 3.8.
        foreach (var part in Face)
            motion.Look(part, (0, "zubo"), (0.9f, Happy), (3.7f, "zubo"));
        return motion;
    }

    /// <summary>Raised arms and a laughing face between two times.</summary>
    static void Cheer(Motion motion, float from, float to)
    {
        foreach (var part in (string[])[.. Face, "arm-left", "arm-right"])
            motion.Look(part, (0, "zubo"), (from, Happy), (to, "zubo"));
        // The keys around the middle stay in time order while to is more than 0.6 after from; the
        // two calls leave 1.55 and 2.55. The arms start 0.2 before the laugh and finish 0.3 after
        // it, so from has to be at least 0.2 and to at most the motion's length less 0.3.
        var middle = (from + to) / 2;
        // The right arm has the left arm's keys with opposite signs; a change to one belongs in
        // both.
        motion
            .Turn(
                "arm-left",
                (from - 0.2f, 0),
                (from, 16),
                (from + 0.2f, -14),
                (middle, 10),
                (middle + 0.25f, -12),
                (to - 0.05f, 20),
                (to, 8),
                (to + 0.3f, 0)
            )
            .Turn(
                "arm-right",
                (from - 0.2f, 0),
                (from, -16),
                (from + 0.2f, 14),
                (middle, -10),
                (middle + 0.25f, 12),
                (to - 0.05f, -20),
                (to, -8),
                (to + 0.3f, 0)
            );
    }

    /// <summary>The flame flickers and the antenna sways.</summary>
    static Motion Alive(float length) =>
        new Motion("", length)
            .Swing("flame", Channel.High, 0.06f, (int)(length * 2.5f))
            .Swing("flame", Channel.Turn, 4, (int)(length * 1.3f))
            .Swing("antenna", Channel.Turn, 2.5f, Math.Max(1, (int)(length / 1.6f)), 0.3f);

    /// <summary>
    /// Closes both eyes to 0.08 of their height, holds them for 0.03 and opens them. It begins and
    /// ends at 1, so With can set it into a motion without a jump, as long as 0.2 is left before
    /// the end. Two in a row make a double blink: PortalEntrance starts them at 1.05 and 1.3, and
    /// the first is over at 1.25.
    /// </summary>
    static Motion Blink()
    {
        var blink = new Motion("", 0.2f);
        foreach (var eye in (string[])["eye-left", "eye-right"])
            blink.High(eye, (0, 1), (0.07f, 0.08f), (0.1f, 0.08f), (0.2f, 1));
        return blink;
    }
}
