/*
 * Plays the end of a match in two steps that share one tween. MatchOver dims the board, brings up
 * the words and the figure, and hands over to its callback; ShowResults clears these away, moves
 * the words up and later changes them into the name of the outcome. ShowLights and
 * ShowTieAnimation stand apart from that tween and are called once the outcome is to be
 * celebrated.
 */
namespace Quorvel.Pelliwick.Vfx.Multiplayer;

using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.Vfx.Figures;

/// <summary>Calls the end of the match, and then its winner.</summary>
public sealed class MultiplayerMatchOverVfx : Component
{
    const float Below = -400,
        Up = -80;

    Tween? tween;

    public required Group CanvasGroup { get; init; }

    public required ZuboSpineAnimation ZuboAnimation { get; init; }

    /// <summary>Holds the great words.</summary>
    public required Element MatchOverLabel { get; init; }

    public required Label MatchText { get; init; }

    public required Graphic Glow { get; init; }

    public required Particles StarParticle { get; init; }

    public required Graphic Overlay { get; init; }

    /// <summary>The letter bug, which flies up where nobody has won.</summary>
    public required Figure Dure { get; init; }

    public required GradientLightsAnimation GradientLights { get; init; }

    /// <summary>Tells who lost the connection.</summary>
    public required Group NetworkErrorCanvas { get; init; }

    Element Zubo => ZuboAnimation.Element;

    public void MatchOver(Action onComplete)
    {
        // An earlier animation is brought to its end, not left halfway, before the starting values
        // are set.
        tween?.Kill(complete: true);
        (Overlay.Alpha, Glow.Alpha, CanvasGroup.Alpha, CanvasGroup.CatchesTouches) = (0, 0, 1, true);
        Zubo.Active = true;
        ZuboAnimation.PlayPuzzleComplete();
        Zubo.Y = Below;
        // The words start with no width and half their height, and spring open to full size.
        MatchOverLabel.Scale = new(0, 0.5f);
        MatchText.Text = Localizable.GetTranslation("mp_match_over");
        // The last fade ends at 0.9 and the wait adds two seconds, so touches are caught for about
        // 2.9 seconds. They are let through again before the callback runs.
        tween = new Sequence()
            .Insert(0, Overlay.FadeTo(0.75f, 0.3))
            .Insert(0, MatchOverLabel.ScaleTo(1, 0.5).With(Ease.OutBack))
            .Insert(0.3, Zubo.MoveYTo(Up, 0.5))
            .Insert(0.6, Glow.FadeTo(1, 0.3))
            .CallAt(0.8, StarParticle.Play)
            .Wait(2)
            .Then(() =>
            {
                CanvasGroup.CatchesTouches = false;
                onComplete();
            });
    }

    /// <param name="showPlayersAnimation">Runs when the words have moved up.</param>
    public void ShowResults(
        ScoreBoardController.Winner winner,
        string opponentName,
        int totalScore,
        Action showPlayersAnimation,
        Action onComplete,
        bool networkError
    )
    {
        tween?.Kill(complete: true);
        // The seconds before the outcome is named. A sum of zero leaves no points to wait for, so
        // the words begin to fade at 0.5 instead of 3.
        var counted = totalScore == 0 ? 0.5 : 3;
        // The old words fade for 0.5 and are exchanged 0.1 after that, while they can't be seen.
        // With points on the board they fade at 3, change at 3.6 and are back at 4.1.
        var results = new Sequence()
            .Insert(0, Glow.FadeTo(0, 0.3))
            .Insert(0, Overlay.FadeTo(0, 0.5))
            .Insert(0, MatchOverLabel.MoveYTo(330, 0.5))
            .Insert(0, Zubo.MoveYTo(Below, 0.5))
            .CallAt(0.5, () =>
            {
                // The figure has sunk out of the way by now, since its move also takes 0.5.
                Zubo.Active = false;
                showPlayersAnimation();
            })
            .Insert(counted, MatchText.FadeTo(0, 0.5))
            .CallAt(counted + 0.6, () => MatchText.Text = TextForMatchWinner(winner, opponentName))
            .Insert(counted + 0.6, MatchText.FadeTo(1, 0.5));
        // Appended, not inserted, so the notice comes after the outcome has faded in and delays
        // onComplete by 0.2.
        if (networkError)
            results.Append(NetworkErrorCanvas.FadeTo(1, 0.2));
        tween = results.Then(onComplete);
    }

    /// <summary>
    /// Left is the player on this device. Every value other than Left and Right reads as a draw,
    /// and only the opponent's text takes a name.
    /// </summary>
    public static string TextForMatchWinner(ScoreBoardController.Winner winner, string opponentName) =>
        winner switch
        {
            ScoreBoardController.Winner.Left => Localizable.GetTranslation("mp_you_won"),
            ScoreBoardController.Winner.Right => string.Format(
                PlayerLocale.Culture,
                Localizable.GetTranslation("mp_opponent_won"),
                opponentName
            ),
            _ => Localizable.GetTranslation("mp_draw"),
        };

    public void ShowTieAnimation()
    {
        ShowLights(Dure.Element);
        Dure.Element.Active = true;
        Dure.Element.Scale = new(0);
        Dure.Play(PowerupFigures.Stir, loop: true);
        Dure.Element.ScaleTo(1, 0.5).With(Ease.OutBack);
    }

    /// <summary>
    /// The lights are moved before they are shown; the caller chooses the element they shine
    /// behind, such as the winner's picture or the tie figure.
    /// </summary>
    public void ShowLights(Element behind)
    {
        GradientLights.Element.WorldPosition = behind.WorldCentre;
        GradientLights.Show();
    }

    protected override void Created()
    {
        Updates = false;
        (CanvasGroup.Alpha, CanvasGroup.CatchesTouches, NetworkErrorCanvas.Alpha) = (0, false, 0);
        Zubo.Active = Dure.Element.Active = false;
        GradientLights.PrepareAnimation();
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);
}
