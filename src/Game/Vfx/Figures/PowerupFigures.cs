/*
 * Keeps one figure per powerup type, built on the first call of Of for that type. A figure joins
 * the four motions of Common with a flight and an action of its own; the anagram also gets a whirl
 * of its letters. Height and Large tie the motions together: GoingUp ends at them, Flying holds
 * them, and Acting starts from them and drops to the ground in 0.2. Actions announce the moment of
 * their effect with Tell, so the signal and the keys around it have to move together.
 */
namespace Quorvel.Pelliwick.Vfx.Figures;

/// <summary>The four creatures that help with a puzzle.</summary>
static class PowerupFigures
{
    /// <summary>A small sign of life.</summary>
    public const string Stir = "idle_blink";

    /// <summary>
    /// Act names both the action motion and the signal that Tell sends during it, or during the
    /// whirl. The signal comes well before the end: at 0.58 of 1.15 in BringLetter, 0.48 of 1.3 in
    /// Rain, 0.46 of 0.95 in Throw and 0.36 of 1.95 in Write, where the creeping goes on after it.
    /// </summary>
    const string Alive = "idle",
        Rise = "going_up",
        Fly = "flying",
        Act = "action",
        Rest = "rest";

    /// <summary>How high one hovers above the finger that holds it, and how much larger it is then.</summary>
    const float Height = 56,
        Large = 1.2f;

    /// <summary>
    /// Keyed by the motion that is left and the motion that is entered, so a pair counts in one
    /// direction: (Fly, Act) has an entry and (Act, Fly) has none.
    /// </summary>
    public static readonly IReadOnlyDictionary<(string, string), float> Mixes = new Dictionary<(string, string), float>
    {
        // Fly and Rise leave the creature 56 up and at 1.2 times its size, while Alive and Rest
        // have it on the ground at normal size; unmixed, that change would be a jump. Act to Rest
        // takes 0.15, the full length of Rest.
        [(Fly, Act)] = 0.12f,
        [(Rise, Act)] = 0.12f,
        [(Fly, Alive)] = 0.12f,
        [(Act, Rest)] = 0.15f,
        [(Rise, Alive)] = 0.12f,
        [(Fly, Rest)] = 0.12f,
    };

    /// <summary>
    /// The idle movement is passed as a function, because Common needs it under two names. The
    /// flight is Flying with the creature's own movement added.
    /// </summary>
    static readonly IReadOnlyDictionary<PowerupType, Lazy<FigureData>> Shared = new Dictionary<PowerupType, Lazy<FigureData>>
    {
        [PowerupType.REVEAL_LETTER] = new(static () =>
            new("reveal-letter", null, [.. Common(Flutter), Beat(Flying()), BringLetter()])
        ),
        [PowerupType.LETTERS_RAIN] = new(static () => new("letter-rain", null, [.. Common(Drizzle), Drip(Flying()), Rain()])),
        [PowerupType.ANAGRAM] = new(static () => new("anagram", null, [.. Common(Juggle), Wave(Flying()), Throw(), Whirl()])),
        [PowerupType.REVEAL_WORD] = new(static () => new("reveal-word", null, [.. Common(Creep), Wriggle(Flying()), Write()])),
    };

    /// <summary>
    /// A type without an entry above throws KeyNotFoundException, so a new powerup needs its figure
    /// there first.
    /// </summary>
    public static FigureData Of(PowerupType type) => Shared[type].Value;

    /// <summary>The lantern bug beats its wings and lifts its letter a little.</summary>
    static Motion Flutter(string name) =>
        new Motion(name, 1.6f)
            .Swing("wing-left", Channel.Turn, 18, 14)
            .Swing("wing-right", Channel.Turn, -18, 14)
            .Up("root", (0, 0), (0.15f, -2), (0.5f, 12), (0.8f, 8), (1.1f, 11), (1.4f, 0), (1.6f, 0))
            .Squash("root", (0, 1), (0.14f, 0.94f), (0.4f, 1.04f), (1.2f, 1), (1.42f, 0.94f), (1.6f, 1))
            .Turn("letter", (0.2f, 0), (0.5f, 7), (0.85f, -6), (1.2f, 4), (1.6f, 0))
            .Turn("antennas", (0.1f, 0), (0.4f, -8), (0.8f, 8), (1.2f, -4), (1.6f, 0));

    /// <summary>The cloud shakes itself and its letters bob below it, one after the other.</summary>
    static Motion Drizzle(string name) =>
        new Motion(name, 1.6f)
            .Squash("cloud", (0, 1), (0.2f, 0.88f), (0.42f, 1.1f), (0.66f, 0.96f), (0.9f, 1.02f), (1.1f, 1))
            .Up("cloud", (0, 0), (0.2f, -3), (0.45f, 6), (0.9f, 0))
            .Up("drop-1", (0.25f, 0), (0.45f, 8), (0.65f, -6), (0.9f, 2), (1.1f, 0))
            .Up("drop-2", (0.4f, 0), (0.6f, 8), (0.8f, -6), (1.05f, 2), (1.25f, 0))
            .Up("drop-3", (0.55f, 0), (0.75f, 8), (0.95f, -6), (1.2f, 2), (1.4f, 0))
            .Turn("drop-1", (0.25f, 0), (0.5f, -10), (0.8f, 6), (1.1f, 0))
            .Turn("drop-3", (0.55f, 0), (0.8f, 10), (1.1f, -6), (1.4f, 0));

    /// <summary>The octopus tosses its three letters.</summary>
    static Motion Juggle(string name) =>
        new Motion(name, 1.6f)
            .Up("tile-1", (0, 0), (0.2f, -5), (0.45f, 12), (0.75f, 0), (0.9f, 2), (1, 0))
            .Up("tile-2", (0.2f, 0), (0.4f, -4), (0.65f, 9), (0.95f, 0), (1.1f, 2), (1.2f, 0))
            .Up("tile-3", (0.4f, 0), (0.6f, -5), (0.85f, 12), (1.15f, 0), (1.3f, 2), (1.4f, 0))
            .Turn("tile-1", (0.2f, 0), (0.48f, 14), (0.8f, 0))
            .Turn("tile-3", (0.6f, 0), (0.88f, -14), (1.2f, 0))
            .Turn("arm-left", (0, 0), (0.2f, 10), (0.42f, -16), (0.75f, 0))
            .Turn("arm-right", (0.4f, 0), (0.6f, -10), (0.82f, 16), (1.15f, 0))
            .Squash("head", (0, 1), (0.2f, 0.93f), (0.45f, 1.05f), (0.7f, 0.98f), (0.9f, 1.03f), (1.2f, 1))
            .Turn("head", (0.2f, 0), (0.5f, 5), (0.9f, -5), (1.3f, 0));

    /// <summary>A wave runs through the caterpillar, and it looks up.</summary>
    static Motion Creep(string name) =>
        new Motion(name, 1.6f)
            .Up("segment-3", (0, 0), (0.2f, 7), (0.42f, 0))
            .Up("segment-2", (0.18f, 0), (0.38f, 8), (0.6f, 0))
            .Up("segment-1", (0.36f, 0), (0.56f, 8), (0.78f, 0))
            .Up("head", (0.5f, 0), (0.74f, 9), (1, 0), (1.12f, 2), (1.25f, 0))
            .Turn("head", (0.5f, 0), (0.78f, 9), (1.1f, -6), (1.45f, 0))
            .Right("root", (0, 0), (0.4f, 3), (0.9f, -3), (1.3f, 0));

    /// <summary>
    /// Calls stir twice, since a motion carries one name: Stir and Alive are the same movement in
    /// two separate motions. Rest has no keys and just lasts 0.15.
    /// </summary>
    static Motion[] Common(Func<string, Motion> stir) => [stir(Stir), stir(Alive), GoingUp(), new(Rest, 0.15f)];

    /// <summary>It crouches, leaps up into the hand and grows.</summary>
    static Motion GoingUp() =>
        new Motion(Rise, 0.32f)
            .Up("root", (0, 0), (0.07f, -4), (0.26f, Height + 8), (0.32f, Height))
            .Squash("root", (0, 1), (0.07f, 0.86f), (0.2f, 1.12f), (0.32f, 1))
            .Wide("root", (0.05f, 1), (0.32f, Large))
            .High("root", (0.05f, 1), (0.32f, Large));

    /// <summary>
    /// Takes over from GoingUp, which overshoots to Height + 8 = 64 and settles at 56. The flight
    /// drifts from 56 to 62 and back, so it can repeat; the single keys at 0 hold the larger size
    /// for its whole length.
    /// </summary>
    static Motion Flying() =>
        new Motion(Fly, 1.2f)
            .Up("root", (0, Height), (0.6f, Height + 6), (1.2f, Height))
            .Wide("root", (0, Large))
            .High("root", (0, Large));

    /// <summary>Down from the hand to the place where it acts.</summary>
    static Motion Acting(float length) =>
        new Motion(Act, length).Up("root", (0, Height), (0.2f, 0)).Wide("root", (0, Large)).High("root", (0, Large));

    /// <summary>
    /// The wings get opposite signs, so they beat as mirror images, twelve times in the 1.2 of
    /// Flying.
    /// </summary>
    static Motion Beat(Motion motion) =>
        motion
            .Swing("wing-left", Channel.Turn, 20, 12)
            .Swing("wing-right", Channel.Turn, -20, 12)
            .Swing("letter", Channel.Turn, 5)
            .Swing("antennas", Channel.Turn, 5, 2);

    /// <summary>
    /// The drops bob a third of a swing apart, at phases 0, 0.33 and 0.66, so one follows the
    /// other. The squash keys end at 1.2, the length of Flying.
    /// </summary>
    static Motion Drip(Motion motion) =>
        motion
            .Squash("cloud", (0, 1), (0.3f, 1.04f), (0.9f, 0.97f), (1.2f, 1))
            .Swing("drop-1", Channel.Up, 4, 2)
            .Swing("drop-2", Channel.Up, 4, 2, 0.33f)
            .Swing("drop-3", Channel.Up, 4, 2, 0.66f);

    static Motion Wave(Motion motion) =>
        motion
            .Swing("arm-left", Channel.Turn, 10, 2)
            .Swing("arm-right", Channel.Turn, -10, 2)
            .Swing("leg-1", Channel.Turn, 8, 2, 0.2f)
            .Swing("leg-2", Channel.Turn, -8, 2, 0.2f)
            .Swing("leg-3", Channel.Turn, 8, 2, 0.5f)
            .Swing("leg-4", Channel.Turn, -8, 2, 0.5f)
            .Swing("tile-1", Channel.Up, 5, 2)
            .Swing("tile-2", Channel.Up, 5, 2, 0.33f)
            .Swing("tile-3", Channel.Up, 5, 2, 0.66f);

    /// <summary>
    /// Phases grow by 0.2 from segment-3 to the head, which makes the lift travel along the body.
    /// The flight uses the default of 2 waves in 1.2; Write asks for 7 in 1.95, about 0.28 per wave
    /// instead of 0.6, which gives the quicker creeping.
    /// </summary>
    static Motion Wriggle(Motion motion, int times = 2) =>
        motion
            .Swing("segment-3", Channel.Up, 5, times)
            .Swing("segment-2", Channel.Up, 5, times, 0.2f)
            .Swing("segment-1", Channel.Up, 5, times, 0.4f)
            .Swing("head", Channel.Up, 3, times, 0.6f)
            .Swing("head", Channel.Turn, 4, times, 0.5f);

    /// <summary>The bug aims, lets its letter fall into the cell below, and is delighted.</summary>
    static Motion BringLetter() =>
        Acting(1.15f)
            .Up("letter", (0.25f, 0), (0.4f, 9), (0.58f, -44))
            .Fade("letter", (0.56f, 1), (0.62f, 0))
            .Tell(0.58f, Act)
            .Squash("root", (0.3f, 1), (0.42f, 1.06f), (0.6f, 0.9f), (0.74f, 1.08f), (0.9f, 0.98f), (1, 1))
            .Swing("wing-left", Channel.Turn, 20, 12)
            .Swing("wing-right", Channel.Turn, -20, 12)
            .Turn("antennas", (0.5f, 0), (0.68f, -12), (0.86f, 10), (1.05f, 0));

    /// <summary>The cloud draws breath and shakes out its letters.</summary>
    static Motion Rain() =>
        Acting(1.3f)
            .Squash("cloud", (0.1f, 1), (0.34f, 1.2f), (0.48f, 0.8f), (0.66f, 1.1f), (0.84f, 0.95f), (1.05f, 1))
            .Right("cloud", (0.4f, 0), (0.5f, -7), (0.6f, 7), (0.7f, -6), (0.8f, 5), (0.9f, 0))
            .Up("drop-1", (0.3f, 0), (0.4f, 8), (0.6f, -60))
            .Up("drop-2", (0.34f, 0), (0.44f, 8), (0.64f, -60))
            .Up("drop-3", (0.38f, 0), (0.48f, 8), (0.68f, -60))
            .Fade("drop-1", (0.48f, 1), (0.6f, 0))
            .Fade("drop-2", (0.52f, 1), (0.64f, 0))
            .Fade("drop-3", (0.56f, 1), (0.68f, 0))
            .Tell(0.48f, Act);

    /// <summary>The octopus winds up and throws its letters.</summary>
    static Motion Throw() =>
        Acting(0.95f)
            .Turn("arm-left", (0.1f, 0), (0.34f, 34), (0.48f, -40), (0.8f, 0))
            .Turn("arm-right", (0.1f, 0), (0.34f, -34), (0.48f, 40), (0.8f, 0))
            .Squash("head", (0.1f, 1), (0.34f, 0.86f), (0.5f, 1.16f), (0.68f, 0.95f), (0.85f, 1))
            .Up("tile-1", (0.34f, 0), (0.46f, 40))
            .Up("tile-2", (0.34f, 0), (0.46f, 40))
            .Up("tile-3", (0.34f, 0), (0.46f, 40))
            .Fade("tile-1", (0.4f, 1), (0.46f, 0))
            .Fade("tile-2", (0.4f, 1), (0.46f, 0))
            .Fade("tile-3", (0.4f, 1), (0.46f, 0))
            .Tell(0.46f, Act);

    /// <summary>The letters alone, on their way to the keyboard; there they burst.</summary>
    static Motion Whirl()
    {
        // The signal at 0.87 falls where the tiles finish their spin and begin to fade; the rest
        // of the motion is the burst.
        var motion = new Motion("domo_circular", 1.15f).Tell(0.87f, Act);
        // Hides the octopus from time 0. A part added to its picture has to be listed here, or it
        // would be seen beside the letters.
        foreach (var part in new[] { "root", "leg-1", "leg-2", "leg-3", "leg-4", "arm-left", "arm-right", "head" })
            motion.Fade(part, (0, 0));
        for (var tile = 0; tile < 3; tile++)
        {
            var part = $"tile-{tile + 1}";
            // The same swing sideways and upwards, a quarter phase apart, makes a circle that is
            // run three times. Dividing by 3f spreads the tiles evenly, at phases 0, 0.33 and 0.67
            // sideways; integer division would give them all phase 0 and lay them on top of each
            // other. A turn of 720 is twice round, so a tile is upright when it bursts.
            motion
                .Swing(part, Channel.Right, 30, 3, tile / 3f)
                .Swing(part, Channel.Up, 30, 3, tile / 3f + 0.25f)
                .Turn(part, (0, 0), (0.87f, 720))
                .Wide(part, (0.8f, 1), (1.1f, 1.8f))
                .High(part, (0.8f, 1), (1.1f, 1.8f))
                .Fade(part, (0.87f, 1), (1.1f, 0));
        }
        return motion;
    }

    /// <summary>The caterpillar gathers itself in front of the row and creeps along it.</summary>
    static Motion Write() =>
        Wriggle(Acting(1.95f), 7)
            .Squash("root", (0.1f, 1), (0.3f, 0.88f), (0.42f, 1.06f), (0.6f, 1), (1.7f, 1), (1.8f, 1.1f), (1.95f, 1))
            .Tell(0.36f, Act);
}
