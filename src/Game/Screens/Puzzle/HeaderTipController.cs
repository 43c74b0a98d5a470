/*
 * Holds a tip's text and picture and changes both in one call, so that they stay matched.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>A tip above the board.</summary>
public sealed class HeaderTipController : Component
{
    public required Label Text { get; init; }

    public required Picture Image { get; init; }

    public void ChangeContent(string text, Sprite sprite) => (Text.Text, Image.Sprite) = (text, sprite);
}
