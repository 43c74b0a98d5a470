/*
 * Gives three pictures the same two motions, a sway and a leap, both moving the whole picture
 * through its root. Each figure is built when its property is first read and is shared from then
 * on.
 */
namespace Quorvel.Pelliwick.Vfx.Figures;

/// <summary>Things that sway in their bubbles, and leap when they are tapped.</summary>
static class NagFigures
{
    public const string Sway = "sway",
        Leap = "leap";

    static readonly Lazy<FigureData> Letter = new(static () => Of("map/secret-message")),
        Duel = new(static () => Of("versus/vs")),
        Grid = new(static () => Of("crossword/size-small"));

    public static FigureData SecretMessage => Letter.Value;

    public static FigureData Versus => Duel.Value;

    public static FigureData Crossword => Grid.Value;

    /// <summary>
    /// The sway is over by 0.95 and rests until 3, so a repeat has a pause; both motions end
    /// upright at normal size.
    /// </summary>
    static FigureData Of(string picture) =>
        new(
            picture,
            null,
            new Motion(Sway, 3)
                .Turn("root", (0, 0), (0.2f, 5), (0.45f, -5), (0.7f, 3), (0.95f, 0), (3, 0))
                .Squash("root", (0, 1), (0.2f, 1.05f), (0.5f, 1), (3, 1)),
            new Motion(Leap, 0.9f)
                .Up("root", (0, 0), (0.15f, 0), (0.4f, 26), (0.62f, 0), (0.9f, 0))
                .Squash("root", (0, 1), (0.15f, 0.8f), (0.32f, 1.12f), (0.62f, 0.86f), (0.75f, 1.04f), (0.9f, 1))
                .Turn("root", (0.15f, 0), (0.4f, -10), (0.62f, 0))
        );
}
