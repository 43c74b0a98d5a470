/*
 * Runs the one-time explanations of the events screen: the crossword tutorial, the welcome dialog,
 * the packs tour and the dialog about new packs. OnReady picks the first step, and the steps pass
 * a callback along, so whatever follows waits for the player to finish. Finishing the packs tour
 * is recorded in PlayerService, while a started tutorial also marks the welcome as seen in
 * LiveOpsService.
 */
namespace Quorvel.Pelliwick.Controller.Events;

using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Feature;

// What is explained once.
public sealed partial class EventsSceneController
{
    /// <summary>
    /// Space between the target's edge and the balloon, in the target's own units, before its world
    /// scale is applied.
    /// </summary>
    const float BalloonGap = 30;

    readonly LiveOpsService events = new();

    void StartTodaysCrosswordTutorial(Action onComplete)
    {
        Scroll.Centre(TodaysCrossword);
        TodaysCrossword.ShowTutorial(onComplete);
        // Marked as soon as the tutorial starts, not when it ends, so leaving halfway does not
        // bring the welcome next time.
        ForgoWelcome();
    }

    void ShowModalWelcomeEventsTab()
    {
        var welcome = SceneCanvas.Make(ModalWelcomeLiveOpsController.Build);
        welcome.Setup(WelcomeModalType.EVENTS, () => StartTutorialsIfNecessary(Bars.Navigation.UpdateNotifications));
        welcome.Show();
        PacksService.ShowModalNovosPacks();
    }

    /// <summary>
    /// Calls onComplete on both paths, at once or after the dialog, so the caller can rely on it to
    /// go on.
    /// </summary>
    void ShowModalNewPacksIfNecessary(Action onComplete)
    {
        if (PacksService.ShouldShowModalNovosPacks() && !PacksService.ShouldShowBlockedPacksArea())
            AlertModalManager.Instance.ShowModalNewPacks(OnClickPacksButton, onComplete);
        else
            onComplete();
    }

    /// <summary>
    /// With nothing to explain, onComplete runs at once and the welcome stays due.
    /// </summary>
    void StartTutorialsIfNecessary(Action onComplete)
    {
        if (!PackCard.ShouldShowTutorial())
        {
            onComplete();
            return;
        }
        StartGenericTutorial(PackCard, JogadaGuiadaType.TUTORIAL_EVENTS_PACKS, "events_pack_card_tutorial", onComplete);
        ForgoWelcome();
    }

    void StartGenericTutorial(Element target, JogadaGuiadaType type, string text, Action onComplete)
    {
        // Has to come before the balloon is placed, because scrolling changes the WorldCentre that
        // is read below.
        Scroll.Centre(target);
        var tour = SceneCanvas.Make(TourTemplates.Overlay);
        // From the target's centre by half its height plus the gap. A card 172 high gives 86 + 30
        // = 116, times its scale. The X is then replaced by the canvas centre.
        var above = target.WorldCentre + new System.Numerics.Vector2(0, (target.Height / 2 + BalloonGap) * target.WorldScale.Y);
        tour.Setup(
            SceneCanvas,
            target,
            default,
            above with
            {
                X = SceneCanvas.WorldCentre.X,
            },
            Localizable.GetTranslation(text),
            null,
            new(0.5f, 0),
            instantiateCopy: true,
            OverlayJogadaGuiadaController.FinalHandRotation,
            blockClickOnObject: true,
            hideHand: true,
            showButton: true,
            new(0.3f, 0.15f),
            new(0.7f, 0.15f),
            Localizable.GetTranslation("jogada_guiada_add_friend_dismiss"),
            () =>
            {
                // Recorded before going on, so that a following check of ShouldShowTutorial
                // already finds it done.
                PlayerService.SetCompletedJogadaGuiada(type);
                onComplete();
            }
        );
        tour.SetButtonBellowObject();
    }

    /// <summary>Who has been shown around needs no welcome any more.</summary>
    void ForgoWelcome()
    {
        if (!events.SeenModalWelcomeEvents)
            events.SeenModalWelcomeEvents = true;
    }
}
