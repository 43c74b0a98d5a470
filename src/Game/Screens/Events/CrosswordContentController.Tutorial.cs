/*
 * Runs the guided tour of today's crosswords over the current scene. ShouldShowTutorial has to be
 * asked first, because the tour takes the first card without checking that there is one. Whichever
 * way the player leaves the tour, End marks it as seen, takes it down and reports completion.
 */
namespace Quorvel.Pelliwick.Controller.Events.Crossword;

using Quorvel.Pelliwick.Controller.JogadaGuiada;

// Points at the first crossword, once.
public sealed partial class CrosswordContentController
{
    public bool ShouldShowTutorial() => ActiveInTree && cards.Count > 0 && !liveOps.SeenTutorialEventsTodaysCrossword;

    public void ShowTutorial(Action onComplete) => Run(Tutorial(onComplete));

    IEnumerator<Wait> Tutorial(Action onComplete)
    {
        const float HandBelow = 20,
            BalloonGap = 30;
        // Two frames pass before any position is read for the hand and the balloon.
        yield return Wait.FrameEnd;
        yield return Wait.FrameEnd;
        var canvas = SceneController.Current!.SceneCanvas;
        var (tour, first) = (canvas.Make(TourTemplates.Overlay), cards[0]);
        Element play = first.CardButton;
        // The offset is multiplied by the button's world scale: at a scale of 0.5 the hand sits 10
        // world units below the centre.
        tour.ShowBasicJogadaGuiada(
            play.WorldCentre - new Vector2(0, HandBelow) * play.WorldScale,
            Localizable.GetTranslation("todays_crossword_tutorial")
        );
        tour.HighlightObject(first);
        tour.HighlightObject(NewCrosswordsCard, cloneBlocksRaycast: true);
        tour.SetupObjectClick(InformationButton, () => End(Explain));
        tour.SetupObjectClick(play, () => End(first.ClickOnCard), instantiate: false);
        tour.SetupClickOnBackground(() => End(null));
        tour.ZuboHand.ToFront();
        // The pivot at the bottom centre makes the balloon grow upwards, from 30 scaled units
        // above the title's top edge.
        tour.SetupBalaoPosition(
            new(
                canvas.WorldCentre.X,
                SessionTitle.WorldCentre.Y + (SessionTitle.Height / 2 + BalloonGap) * SessionTitle.WorldScale.Y
            ),
            new(0.5f, 0)
        );

        void End(Action? then)
        {
            liveOps.SeenTutorialEventsTodaysCrossword = true;
            tour.HideAndDestroy(then);
            onComplete();
        }
    }
}
