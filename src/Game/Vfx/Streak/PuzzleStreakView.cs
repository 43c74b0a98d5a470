namespace Quorvel.Pelliwick.View;

using Quorvel.Pelliwick.Util.UI;
using SkiaSharp;

/// <summary>The block that shows the daily streak. Its parts lie below each other, and make room for each other.</summary>
public sealed class PuzzleStreakView : Component
{
    readonly List<Element> rects = [];

    public required Element ComeBackTomorrowContainer { get; init; }

    public required Element StreakBarContainer { get; init; }

    public required Element FinishPuzzleContainer { get; init; }

    public required PuzzleStreakBarView StreakBarView { get; init; }

    /// <summary>How many days are left to the next prize.</summary>
    public required Label PuzzleToGoText { get; init; }

    public required UIScaler TextUiScaler { get; init; }

    public required SKColor StreakLostColor { get; init; }

    public required SKColor ContinueStreakColor { get; init; }

    public int InnerPadding { get; init; }

    public int BottomPadding { get; init; }

    /// <summary>The button for a reminder takes half of the last part.</summary>
    public bool NotifyButtonActive { get; set; }

    public void ShowComeBackTomorrow(bool isActive)
    {
        // Who is done for today need not be asked for a puzzle.
        (ComeBackTomorrowContainer.Active, FinishPuzzleContainer.Active) = (isActive, !isActive);
        OrganizeElements();
    }

    public void SetPuzzleToGoText(string text, bool isStreakLost) =>
        (PuzzleToGoText.Text, PuzzleToGoText.Colour) = (text, isStreakLost ? StreakLostColor : ContinueStreakColor);

    /// <summary>Makes the part with the bar as high as that.</summary>
    public void AdjustStreakBarContainer()
    {
        StreakBarContainer.Height = StreakBarView.Element.Height;
        OrganizeElements();
    }

    protected override void Started()
    {
        rects.Clear();
        rects.AddRange(Element.Children);
        OrganizeElements();
        Run(FixUI());
    }

    protected override void Destroyed() => rects.Clear();

    void OrganizeElements()
    {
        var total = 0f;
        foreach (var rect in rects)
        {
            rect.Y = -total;
            if (rect.ActiveInTree)
                total += rect.Height + InnerPadding;
        }
        Get<LayoutItem>()!.Min = new Vector2(0, total + BottomPadding);
    }

    IEnumerator<Wait> FixUI()
    {
        yield return Wait.FrameEnd;
        TextUiScaler.Fit();
        if (NotifyButtonActive)
            yield break;
        FinishPuzzleContainer.Height /= 2;
        OrganizeElements();
    }
}
