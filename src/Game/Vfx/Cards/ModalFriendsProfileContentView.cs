/*
 * Divides the height by moving the anchors of four elements, as fractions from 0 at the bottom to
 * 1 at the top.
 */
namespace Quorvel.Pelliwick.View;

/// <summary>Shares the height of a friend's profile between numbers, friendship and invitation.</summary>
public sealed class ModalFriendsProfileContentView : Component
{
    public required Element PlayerStatsContainer { get; init; }

    public required Element PlayerStatsAreaContainer { get; init; }

    public required Element FriendAreaContainer { get; init; }

    public required Element PlayButtonAreaContainer { get; init; }

    public void Setup(bool showAllPlayerStats)
    {
        // With all numbers shown, the stats take 0.5 to 1, the friendship 0.25 to 0.5 and the
        // button 0 to 0.25; otherwise each gets about a third.
        var (upper, lower, stats) = showAllPlayerStats ? (0.5f, 0.25f, 1f) : (0.66f, 0.33f, 0.5f);
        Span(PlayerStatsContainer, upper, 1);
        Span(FriendAreaContainer, lower, upper);
        Span(PlayButtonAreaContainer, 0, lower);
        // Equal anchors do not stretch the area. With the pivot at the same height it hangs from
        // the top at 1 and sits centred at 0.5.
        Span(PlayerStatsAreaContainer, stats, stats);
        PlayerStatsAreaContainer.Pivot = PlayerStatsAreaContainer.Pivot with { Y = stats };
    }

    static void Span(Element element, float bottom, float top) =>
        (element.AnchorMin, element.AnchorMax) = (element.AnchorMin with { Y = bottom }, element.AnchorMax with { Y = top });
}
