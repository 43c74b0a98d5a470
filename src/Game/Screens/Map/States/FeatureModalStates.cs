/*
 * Gives the arrival dialogs one common course. ModalState.Initialize calls Show with a dismiss
 * action that pops the state, and the derived states choose which dialog the scene opens. Some
 * also record that it was shown, together with the number of solved puzzles. After the pop, the
 * state below goes on in its Resume.
 */
namespace Quorvel.Pelliwick.State.Map.FeatureModal;

using Quorvel.Pelliwick.State.Interface;
using static Quorvel.Pelliwick.Controller.PuzzlePack.ModalInviteToFeatureController;
using static Quorvel.Pelliwick.Service.UserDefaultsService;

/// <summary>A dialog for a player who has just arrived. It goes back to the state below once it is dismissed.</summary>
public abstract class ModalState(MapStateContext context) : MapBaseState(context)
{
    /// <summary>
    /// The same count that DecideModalToShowState passes to its checks.
    /// </summary>
    protected int Solved => Context.PlayerProgress.QuantidadeDePuzzlesCompletos;

    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        // The base call has to come first, since it makes the state current; a dismiss before that
        // would be ignored. WhileCurrent also makes a second or late dismiss harmless after the
        // pop.
        Show(WhileCurrent(Manager.PopState));
    }

    /// <summary>
    /// An override must see that dismiss is called in the end. Otherwise the state stays on top and
    /// the one below is not resumed.
    /// </summary>
    protected abstract void Show(Action dismiss);
}

public sealed class ModalFacebookLoginSpecialState(MapStateContext context) : ModalState(context)
{
    protected override void Show(Action dismiss)
    {
        RememberModalWasShown(MapModals.FACEBOOKSPECIALS, Solved);
        Context.SceneController.ShowFacebookLoginSpecials(Context.CurrentWorldNumber, dismiss);
    }
}

public sealed class ModalPuzzleFeedbackState(MapStateContext context) : ModalState(context)
{
    protected override void Show(Action dismiss)
    {
        Context.SceneController.ShowModalPuzzleFeedback(dismiss);
        RememberModalWasShown(MapModals.PUZZLEFEEDBACK, Solved);
    }
}

/// <summary>The last puzzles were dear: there are easier ones.</summary>
public sealed class ModalInviteEasyModeWhenUserIsStrugglingState(MapStateContext context) : ModalState(context)
{
    protected override void Show(Action dismiss)
    {
        // A missing player is reported with 0 coins.
        AnalyticsService.HeavyTokenUser(PlayerService.GetPlayer()?.Coins ?? 0);
        Context.SceneController.ShowModalInviteToFeature(ModalInviteType.EASIERMODE, dismiss);
    }
}

public sealed class ModalRateMyAppState(MapStateContext context) : ModalState(context)
{
    protected override void Show(Action dismiss)
    {
        RememberModalWasShown(MapModals.RATEMYAPP, Solved);
        Context.SceneController.ShowRateMyApp(dismiss);
    }
}

/// <summary>
/// Nothing is recorded here; the state just opens the dialog.
/// </summary>
public sealed class ModalAgeState(MapStateContext context) : ModalState(context)
{
    protected override void Show(Action dismiss) => Context.SceneController.ShowModalAge(dismiss);
}

public sealed class ModalClueScannerState(MapStateContext context) : ModalState(context)
{
    protected override void Show(Action dismiss)
    {
        Context.SceneController.ShowModalInviteToFeature(ModalInviteType.CLUESCANNER, dismiss);
        // This dialog is recorded through ClueScannerService and not through
        // RememberModalWasShown.
        ClueScannerService.RegisterModalShown(Solved);
    }
}

public sealed class ModalSecretMessageState(MapStateContext context) : ModalState(context)
{
    protected override void Show(Action dismiss) => Context.SceneController.ShowModalSecretMessageTutorial(dismiss);
}

public sealed class ModalWelcomeBookLibraryState(MapStateContext context) : ModalState(context)
{
    protected override void Show(Action dismiss) => Context.SceneController.ShowModalWelcomeBookLibrary(dismiss);
}

public sealed class ModalWelcomeTodayCrosswordState(MapStateContext context) : ModalState(context)
{
    protected override void Show(Action dismiss) => Context.SceneController.ShowModalWelcomeTodaysCrossword(dismiss);
}

/// <param name="autoOpened">The player did not ask for it.</param>
/// <param name="selectedNews">Opened at once, if any.</param>
public sealed class ModalWhatsNewState(bool autoOpened, INewsItem? selectedNews, MapStateContext context) : ModalState(context)
{
    /// <summary>
    /// DecideModalToShowState passes true and null: opened unasked, with no item chosen.
    /// </summary>
    protected override void Show(Action dismiss) => Context.SceneController.ShowModalWhatsNew(autoOpened, selectedNews, dismiss);
}
