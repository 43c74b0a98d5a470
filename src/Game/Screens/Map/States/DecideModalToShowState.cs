/*
 * Looks for a dialog that is due and pushes it on top of itself. With or without one, the next
 * step is ProgressAnimationState: at once if nothing was found, or from Resume after the dialog
 * has popped.
 */
namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.State.Interface;
using Quorvel.Pelliwick.State.Map.FeatureModal;

/// <summary>Shows one dialog at most to a player who arrives: the first that is due.</summary>
public sealed class DecideModalToShowState(MapStateContext context) : MapBaseState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        if (FindModal(Context.PlayerProgress.QuantidadeDePuzzlesCompletos) is { } modal)
            Manager.PushState(modal);
        else
            GoOn();
    }

    /// <summary>
    /// FindModal is not asked again here; a second dialog that is due waits until this state is
    /// entered anew.
    /// </summary>
    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        GoOn();
    }

    void GoOn() => Manager.SwapState(new ProgressAnimationState(Context));

    /// <summary>
    /// The order is the priority: the first condition that holds wins, and those below it are not
    /// evaluated. A book is passed over while the shown world differs from the reached one, for
    /// example 3 shown and 4 reached, and the search goes on with the other dialogs.
    /// </summary>
    MapBaseState? FindModal(int solved) =>
        // Right after the last puzzle of a world the world is celebrated first.
        Context.LibraryService.HasBookToShow
        && Context.SceneData.LastProgress!.Mundo == Context.PlayerProgress.Mundo
            ? new BookToShowState(Context)
        : ModalConfigService.ShouldShowModalFacebookLoginSpecial(solved) ? new ModalFacebookLoginSpecialState(Context)
        : ModalConfigService.ShouldShowModalFeedback(solved) ? new ModalPuzzleFeedbackState(Context)
        : ModalConfigService.ShouldShowModalInviteEasyModeWhenUserIsStruggling(solved)
            ? new ModalInviteEasyModeWhenUserIsStrugglingState(Context)
        : ModalConfigService.ShouldShowModalRateMyApp(solved) ? new ModalRateMyAppState(Context)
        : ModalConfigService.ShouldShowModalClueScanner(solved) ? new ModalClueScannerState(Context)
        : ModalConfigService.ShouldShowModalAge(Context.LastPlayedPuzzleResult is not null, solved) ? new ModalAgeState(Context)
        : ModalConfigService.ShouldShowModalSecretMessageTutorial(solved) ? new ModalSecretMessageState(Context)
        : Context.LiveOpsService.ShouldShowModalWelcomeBookLibrary(solved) ? new ModalWelcomeBookLibraryState(Context)
        : Context.LiveOpsService.ShouldShowModalWelcomeTodaysCrossword(solved) ? new ModalWelcomeTodayCrosswordState(Context)
        : new WhatsNewService().HasUnreadNews() ? new ModalWhatsNewState(autoOpened: true, null, Context)
        : null;
}
