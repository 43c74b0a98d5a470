namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Vfx.Shaders;
using SkiaSharp;

/// <summary>
/// The player on this device is always blue and left, with a round pattern; the opponent orange and right, with a pointed one.
/// </summary>
static class VersusColours
{
    /// <summary>How far the two halves of the band reach into each other.</summary>
    public const float Seam = 60;

    public static readonly PlayerProperties One = new(
        Colours.Parse("#3d92ff"),
        SKColors.White,
        Fill.Down("#3f97ff", "#1a5cd4"),
        Colours.Parse("#0f3f9c"),
        static () => SlotTemplates.Sparkles(Colours.Parse("#3f97ff"), Colours.Parse("#5fe0ff"), Colours.Parse("#1a5cd4"))
    );

    public static readonly PlayerProperties Two = new(
        Colours.Parse("#ffae38"),
        Colours.Parse("#571700"),
        Fill.Down("#ffa838", "#f9721a"),
        Colours.Parse("#b84a06"),
        static () => SlotTemplates.Sparkles(Colours.Parse("#ffe23d"), Colours.Parse("#ffa838"), Colours.Parse("#f9721a"))
    );

    public static Effect LeftSide(float glowAt, float seam = 0) =>
        SideShader.Make(
            "versus/pattern-left",
            Colours.Parse("#3f97ff"),
            Colours.Parse("#1a5cd4"),
            Colours.Parse("#5fe0ff"),
            glowAt,
            seam
        );

    public static Effect RightSide(float glowAt) =>
        SideShader.Make(
            "versus/pattern-right",
            Colours.Parse("#ffa838"),
            Colours.Parse("#f9721a"),
            Colours.Parse("#ffe23d"),
            glowAt
        );
}
