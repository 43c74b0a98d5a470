namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

/// <summary>The points for an answer rise from its row.</summary>
public sealed class FeedbackPointsController : Component
{
    const float Rise = 30;

    public required Box Background { get; init; }

    public required Label Text { get; init; }

    public required Group CanvasGroup { get; init; }

    public void Setup(int points, PlayerProperties player)
    {
        Background.Fill = player.FeedbackBackgroundColor;
        Text.Text = points.ToString("#,###", PlayerLocale.Culture);
        CanvasGroup.Alpha = 0;
        // The first row has little room above it.
        Element.Y -= Rise;
        new Sequence()
            .Insert(0, CanvasGroup.FadeTo(1, 0.3))
            .Insert(0.1, Element.MoveBy(new(0, Rise), 1.2))
            .Insert(0.6, CanvasGroup.FadeTo(0, 0.6))
            .Then(Destroy);
    }
}
