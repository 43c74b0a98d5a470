/*
 * Picks the logo picture by the player's locale code on each read of Data, with a default picture
 * for codes that have no entry. A picture's figure is built when first needed and then kept; it
 * has a hop that runs letter by letter and a burn that moves two flames.
 */
namespace Quorvel.Pelliwick.Vfx.Figures;

/// <summary>The name of the game, with candles among its letters.</summary>
static class LogoFigure
{
    /// <summary>A wave runs through the letters.</summary>
    public const string Hop = "hop";

    public const string Burn = "burn";

    /// <summary>
    /// The letter counts have to match the parts letter-1 and up in each picture.
    /// </summary>
    static readonly IReadOnlyDictionary<string, Lazy<FigureData>> Shared = new Dictionary<string, Lazy<FigureData>>
    {
        ["ko"] = new(static () => Of("logo-ko", letters: 3)),
        ["ru"] = new(static () => Of("logo-ru", letters: 8)),
        [""] = new(static () => Of("logo", letters: 9)),
    };

    /// <summary>As the player reads it.</summary>
    public static FigureData Data => Shared[Shared.ContainsKey(PlayerLocale.Code) ? PlayerLocale.Code : ""].Value;

    static FigureData Of(string picture, int letters)
    {
        const float Between = 0.08f,
            Leap = 0.6f;
        // The last letter starts at (letters - 1) * 0.08 and needs 0.6, so nine letters take 1.24
        // and three take 0.76.
        var hop = new Motion(Hop, (letters - 1) * Between + Leap);
        for (var i = 0; i < letters; i++)
        {
            var (letter, at) = ($"letter-{i + 1}", i * Between);
            hop.Up(letter, (at, 0), (at + 0.1f, 0), (at + 0.26f, 11), (at + 0.42f, 0))
                .Squash(letter, (at, 1), (at + 0.1f, 0.88f), (at + 0.26f, 1.07f), (at + 0.42f, 0.94f), (at + Leap, 1));
        }
        return new(picture, null, hop, new Motion(Burn, 3).With(Flicker("flame-1", 0)).With(Flicker("flame-2", 0.3f)));
    }

    /// <summary>
    /// The swing counts are whole numbers, so the burn can repeat without a jump; phase keeps the
    /// two flames out of step.
    /// </summary>
    static Motion Flicker(string flame, float phase) =>
        new Motion(flame, 3)
            .Swing(flame, Channel.Turn, 5, 2, phase)
            .Swing(flame, Channel.Turn, 2, 7, phase)
            .Swing(flame, Channel.High, 0.06f, 5, phase)
            .Swing(flame, Channel.Wide, 0.04f, 8, phase);
}
