/*
 * Opens the dialogs, tutorials and nags over the map and reports back when they are done. Most
 * methods serve IMapScene and pass the call on to a shared manager or to a part of this scene.
 * Dialogs for one occasion are made in Modais, while the group dialog and the avatar animation
 * belong to the scene and are used again. What happens next is left to the callback or to
 * StateManager, so each way out of a dialog must reach one of them.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Controller.Modal.Content;
using Quorvel.Pelliwick.Controller.Modal.Feature;
using Quorvel.Pelliwick.Controller.PuzzlePack;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Vfx;
using static Quorvel.Pelliwick.Controller.PuzzlePack.ModalInviteToFeatureController;
using Device = Quorvel.Pelliwick.Util.Device;

// What comes up over the map.
public sealed partial class MapSceneController
{
    /// <summary>Holds what is made for one occasion.</summary>
    public required Element Modais { get; init; }

    public required ProfilePictureUnlockedAnimation ModalUnlockAvatar { get; init; }

    bool IMapScene.HasOpenedModals => GameManager.Instance.HasDialog;

    bool IMapScene.ShowDailyChest() => CollectModalManager.Instance.ShowDailyReward();

    /// <summary>
    /// The closing of shared dialogs is passed on, because StateManager decides what comes next on
    /// the map.
    /// </summary>
    public override void OnAlertModalClosed() => StateManager.OnAlertModalClosed();

    public override void OnCollectModalClosed() => StateManager.OnCollectModalClosed();

    public void ShowModalWorldComplete(Mundo world, Sprite? worldCompleteArtworkShare, Action onClickGoToNextWorld)
    {
        var dialog = Modais.Make(WorldCompleteTemplate.Build);
        dialog.Init(worldCompleteArtworkShare, Share, () =>
        {
            // Destroyed first, so that the dialog is gone before the next world starts to load.
            dialog.Destroy();
            onClickGoToNextWorld();
        });
        // World names may hold line breaks for other places; here each becomes a space, and a
        // missing name becomes an empty title.
        dialog.Show((world.Nome ?? "").ReplaceLineEndings(" "));

        void Share() =>
            FacebookService.ShowLinkShare(
                new(BaseService.LinkTo($"Share/Mundo/{world.Language}/{world.Numero}")),
                "",
                "",
                null,
                null
            );
    }

    public void ShowBookRewardModal(IBook book, IPlayerBookLibrary playerBookLibrary, Action loadNextLevel)
    {
        // The book brings a change to the badges of the navigation bar, so they are refreshed
        // before the dialog covers them.
        Bars.Navigation.UpdateNotifications();
        var dialog = Modais
            .Make(static () => Templates.Make(ResourcesHash.Template.ModalBookUnlocked))
            .Get<BookUnlockedController>()!;
        dialog.Setup(
            book,
            playerBookLibrary,
            showLibraryTutorialText: false,
            hideGoToLibraryButton: true,
            startWithTutorial: false,
            loadNextLevel
        );
    }

    public void ShowUnlockAvatarModal(int group, Avatar avatar, Action collectedCallback)
    {
        // The player's pin is refreshed through the first callback, so that it takes on the new
        // picture. The thumbnail's place in the top bar is handed over as well, for the animation.
        ModalUnlockAvatar.Setup(avatar, RefreshPlayerPin, collectedCallback, Bars.Top.GetProfileThumbnailRectTransform());
        ModalUnlockAvatar.Show();
        // The flag goes as soon as the dialog is shown, without waiting for collectedCallback.
        LevelButtons[group].SetAvatarFlagState(false);
    }

    void IMapScene.ShowFacebookLoginSpecials(int numeroMundo, Action onDismiss) =>
        AlertModalManager.Instance.ShowFacebookLoginSpecials(numeroMundo, onDismiss);

    void IMapScene.ShowModalSecretMessageTutorial(Action onDismiss) =>
        AlertModalManager.Instance.ShowModalSecretMessageTutorial("map_tab", onClosePressed: onDismiss);

    void IMapScene.ShowModalWhatsNew(bool autoOpened, INewsItem? selectedNews, Action onDismiss) =>
        AlertModalManager.Instance.ShowModalWhatsNew(autoOpened, selectedNews, onDismiss);

    /// <summary>
    /// The way on from this welcome is the library tab, as if its button had been tapped; onError
    /// is the other way out.
    /// </summary>
    void IMapScene.ShowModalWelcomeBookLibrary(Action onError) =>
        ShowModalLiveOps(WelcomeModalType.BOOKLIBRARY, OnClickLibrary, onError);

    void IMapScene.ShowModalWelcomeTodaysCrossword(Action onError) =>
        ShowModalLiveOps(WelcomeModalType.TODAYSCROSSWORD, OnClickEvents, onError);

    /// <summary>
    /// Made directly in the canvas and not in Modais, so it comes after all the canvas's children
    /// and lies above them, the blockers included.
    /// </summary>
    void ShowModalLiveOps(WelcomeModalType type, Action onClose, Action onError)
    {
        var dialog = SceneCanvas.Make(ModalWelcomeLiveOpsController.Build);
        dialog.Setup(type, onClose, onError);
        dialog.Show();
    }

    /// <summary>
    /// The template is chosen by the type and must contain a ModalInviteToFeatureController
    /// somewhere below its root, as First throws if there is none.
    /// </summary>
    public void ShowModalInviteToFeature(ModalInviteType modalInviteType, Action onModalDismiss) =>
        Modais
            .Make(() => Templates.Make(ModalInviteByModalType(modalInviteType)))
            .GetBelow<ModalInviteToFeatureController>()
            .First()
            .Show(modalInviteType, null, onModalDismiss);

    public void ShowTutorialClickingHand(int grupoDeFases)
    {
        var button = LevelButtons[grupoDeFases].Element;
        var hand = JogadaGuiadaHolder.Make(TourTemplates.Hand);
        // Button and hand lie in different layers, but both layers count from the lower left
        // corner of the map, so the position can be taken over. A button 108 high puts the hand 27
        // lower.
        hand.LocalPosition = button.LocalPosition - new Vector2(0, button.Height / 4);
        // Shrinks to 0.85 and back without end; ClearMap removes the hand with its layer.
        _ = new Sequence { Target = hand }
            .Append(hand.ScaleTo(0.85f, 0.4).With(Ease.InOutSine))
            .Forever(LoopKind.BackAndForth);
    }

    public void ShowProfileTutorial(Action onJogadaGuiadaCompleta)
    {
        const float Below = 34;
        // The bars may have slid away while scrolling, and the tutorial points at the thumbnail in
        // the top bar.
        MapScrollController.BringBack();
        var (profile, tour) = (Bars.Top.ProfileThumbnail, Modais.Make(TourTemplates.Overlay));
        // The distance is multiplied by the world scale because WorldCentre is in world units: at
        // a scale of 0.5 the 34 become 17.
        tour.ShowBasicJogadaGuiada(
            profile.Element.WorldCentre - new Vector2(0, Below) * profile.Element.WorldScale,
            Localizable.GetTranslation("jogada_guiada_open_profile"),
            Modais
        );
        tour.SetupBalaoAnchors(new(0.05f, 0.66f), new(0.95f, 0.76f));
        // The overlay hides first; only then does the profile open and the tutorial count as
        // complete.
        tour.SetupObjectClick(
            profile,
            () =>
                tour.HideAndDestroy(() =>
                {
                    ModalMenuManager.Instance.LoadProfile(OnClickShop, false);
                    onJogadaGuiadaCompleta();
                }),
            instantiate: false
        );
    }

    public void ShowNagMultiplayerTutorial(Action onJogadaGuiadaCompleta)
    {
        AnalyticsService.MpTutorialStarted();
        // Blocks taps while the nag slides in, as a tap then could get ahead of the tutorial. The
        // token must be given back, or the map stays blocked.
        var token = InputBlocker.BlockInput();
        MapScrollController.BringBack();
        // The bubble is on its way still.
        this.RunDelayed(BaseNagVfx.SlideTime, () =>
        {
            InputBlocker.UnblockInput(token);
            // Measured only now, after the slide, because the hand and the click target need the
            // nag's final place.
            var (nag, tour) = (Nags.MultiplayerNag.Parts.Button.Element, Modais.Make(TourTemplates.Overlay));
            tour.ShowBasicJogadaGuiada(
                nag.WorldCentre - new Vector2(0, nag.Height * 0.15f) * nag.WorldScale,
                Localizable.GetTranslation("jogada_guiada_nag_multiplayer"),
                Modais,
                handRotation: -15
            );
            // The speech bubble covers 0.45 of the width on tablets and 0.6 elsewhere.
            var (left, right) = Device.IsTablet ? (0.35f, 0.8f) : (0.1f, 0.7f);
            tour.SetupBalaoAnchors(new(left, 0.67f), new(right, 0.8f));
            tour.SetupObjectClick(nag, () => tour.HideAndDestroy(onJogadaGuiadaCompleta));
        });
    }

    void IMapScene.SetupNags(Progresso progress)
    {
        // Setup gives the nags their progress and their listener, so it must come before the first
        // Show. ShowNags relies on this having run.
        Nags.Setup(progress, StateManager);
        Nags.Show();
    }

    void IMapScene.ShowNags() => Nags.Show();

    void IMapScene.ShowModalPuzzleFeedback(Action onModalDismiss) =>
        ModalPuzzleFeedbackController.Show(answer =>
        {
            // Without hard mode no answer leads to an invitation. Otherwise an answer counts only
            // if there is something to offer: HARDER from a player already at the hardest level
            // falls through to UNKNOWN.
            var invitation = !LanguageService.HardModeAvailable()
                ? ModalInviteType.UNKNOWN
                : answer switch
                {
                    FeedbackAnswer.OK when ModalConfigService.ShouldShowModalInviteInformative() => ModalInviteType.INFORMATIVE,
                    FeedbackAnswer.HARDER when !PlayerService.IsCurrentDifficultyHardest() => ModalInviteType.HARDERMODE,
                    FeedbackAnswer.EASIER when !PlayerService.IsCurrentDifficultyEasiest() => ModalInviteType.EASIERMODE,
                    _ => ModalInviteType.UNKNOWN,
                };
            // UNKNOWN stands for no invitation. The callback must then run here, or the map would
            // wait for a dialog that never opens; otherwise the invitation takes it over.
            if (invitation is ModalInviteType.UNKNOWN)
                onModalDismiss();
            else
                ShowModalInviteToFeature(invitation, onModalDismiss);
        });

    void IMapScene.ShowRateMyApp(Action onModalDismiss) => RateMyAppController.Start(onModalDismiss);

    void IMapScene.ShowModalAge(Action onModalDismiss) => ModalAgeController.Show(onModalDismiss);

    void IMapScene.ShowModalDaily()
    {
        ModalComeBackForDailyRewardController.Present();
        AnalyticsService.ModalComebackDrAppearedFromNag();
    }

    void IMapScene.ShowModalAnniversary(Action onDismiss) => AlertModalManager.Instance.ShowModalAnniversary(onDismiss);

    void IMapScene.ShowModalMultiplayer() => AlertModalManager.Instance.ShowModalMultiplayer();

    void IMapScene.ShowOverlay(string owner) => OverlayController.Instance.Show(owner);

    void IMapScene.HideOverlay(string owner) => OverlayController.Instance.Hide(owner);

    /// <summary>
    /// Goes to the one group dialog that MapScene built. AnimateFaseComplete and KillProgressTweens
    /// act on that same instance, so they concern the group shown last.
    /// </summary>
    void IMapScene.ShowModalFases(
        int mundoNumero,
        GrupoDeFases grupo,
        bool hasChest,
        IReadOnlyCollection<int> completePuzzlesInGroup,
        bool shouldAnimate,
        int lastPlayedPuzzleIndex,
        float puzzleCompletionWhenOpened
    ) =>
        ModalFases.Show(
            mundoNumero,
            grupo,
            hasChest,
            completePuzzlesInGroup,
            shouldAnimate,
            lastPlayedPuzzleIndex,
            puzzleCompletionWhenOpened
        );

    void IMapScene.AnimateFaseComplete(int completeFaseIndex, bool groupComplete, Action<bool> animationCompleteCallback) =>
        ModalFases.AnimateFaseComplete(completeFaseIndex, groupComplete, animationCompleteCallback);

    void IMapScene.KillProgressTweens() => ModalFases.KillProgressTweens();
}
