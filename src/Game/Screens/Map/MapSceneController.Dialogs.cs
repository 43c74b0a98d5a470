namespace Quorvel.Pelliwick.Controller.Map;

using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Controller.Modal.Feature;
using Quorvel.Pelliwick.Controller.PuzzlePack;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Util;
using static Quorvel.Pelliwick.Controller.PuzzlePack.ModalInviteToFeatureController;

// What comes up over the map.
public sealed partial class MapSceneController
{
    /// <summary>Holds what is made for one occasion.</summary>
    public required Element Modais { get; init; }

    public required ProfilePictureUnlockedAnimation ModalUnlockAvatar { get; init; }

    bool IMapScene.HasOpenedModals => AlertModalManager.Instance.HasOpenedModals() || CollectModalManager.Instance.CollectModal is not null;

    public override void OnAlertModalClosed() => StateManager.OnAlertModalClosed();

    public override void OnCollectModalClosed() => StateManager.OnCollectModalClosed();

    public void ShowModalWorldComplete(Mundo world, Sprite? worldCompleteArtworkShare, Action onClickGoToNextWorld)
    {
        var dialog = Modais.Make(WorldCompleteTemplate.Build);
        dialog.Init(worldCompleteArtworkShare, Share, () =>
        {
            dialog.Destroy();
            onClickGoToNextWorld();
        });
        dialog.Show((world.Nome ?? "").ReplaceLineEndings(" "));

        void Share() => FacebookService.ShowLinkShare(new($"{BaseService.SERVER}Share/Mundo/{world.Language}/{world.Numero}"), "", "", null, null);
    }

    public void ShowBookRewardModal(IBook book, IPlayerBookLibrary playerBookLibrary, Action loadNextLevel)
    {
        Bars.Navigation.UpdateNotifications();
        var dialog = Modais.Make(static () => Templates.Make(ResourcesHash.Template.ModalBookUnlocked)).Get<BookUnlockedController>()!;
        dialog.Setup(book, playerBookLibrary, showLibraryTutorialText: false, hideGoToLibraryButton: true, startWithTutorial: false, loadNextLevel);
    }

    public void ShowUnlockAvatarModal(int group, Avatar avatar, Action collectedCallback)
    {
        ModalUnlockAvatar.Setup(avatar, () => MapPins.GetValueOrDefault(group)?.RefreshPinImage(PlayerProfileService.GetMyLocalProfile()), collectedCallback, Bars.Top.GetProfileThumbnailRectTransform());
        ModalUnlockAvatar.Show();
        LevelButtons[group].SetAvatarFlagState(false);
    }

    void IMapScene.ShowFacebookLoginSpecials(int numeroMundo, Action onDismiss) => AlertModalManager.Instance.ShowFacebookLoginSpecials(numeroMundo, onDismiss);

    void IMapScene.ShowModalSecretMessageTutorial(Action onDismiss) => AlertModalManager.Instance.ShowModalSecretMessageTutorial("map_tab", onClosePressed: onDismiss);

    void IMapScene.ShowModalWhatsNew(bool autoOpened, INewsItem? selectedNews, Action onDismiss) => AlertModalManager.Instance.ShowModalWhatsNew(autoOpened, selectedNews, onDismiss);

    void IMapScene.ShowModalWelcomeBookLibrary(Action onError) => ShowModalLiveOps(WelcomeModalType.BOOKLIBRARY, OnClickLibrary, onError);

    void IMapScene.ShowModalWelcomeTodaysCrossword(Action onError) => ShowModalLiveOps(WelcomeModalType.TODAYSCROSSWORD, OnClickEvents, onError);

    void ShowModalLiveOps(WelcomeModalType type, Action onClose, Action onError)
    {
        var dialog = SceneCanvas.Make(ModalWelcomeLiveOpsController.Build);
        dialog.Setup(type, onClose, onError);
        dialog.Show();
    }

    public void ShowModalInviteToFeature(ModalInviteType modalInviteType, Action onModalDismiss) =>
        Modais.Make(() => Templates.Make(ModalInviteByModalType(modalInviteType))).GetBelow<ModalInviteToFeatureController>().First().Show(modalInviteType, null, onModalDismiss);

    public void ShowTutorialClickingHand(int grupoDeFases)
    {
        var button = LevelButtons[grupoDeFases].Element;
        var hand = JogadaGuiadaHolder.Make(TourTemplates.Hand);
        hand.LocalPosition = button.LocalPosition - new Vector2(0, button.Height / 4);
        _ = new Sequence { Target = hand }.Append(hand.ScaleTo(0.85f, 0.4).With(Ease.InOutSine)).Forever(LoopKind.BackAndForth);
    }

    void IMapScene.SetupNags(Progresso progress) { }

    void IMapScene.ShowNags() { }

    void IMapScene.ShowError(string errorCode, Action onDismiss) => AlertModalManager.Instance.ShowError(onDismiss, errorCode);

    void IMapScene.ShowOverlay(string owner) => OverlayController.Instance.Show(owner);

    void IMapScene.HideOverlay(string owner) => OverlayController.Instance.Hide(owner);

    void IMapScene.ShowModalFases(int mundoNumero, GrupoDeFases grupo, bool hasChest, IReadOnlyCollection<int> completePuzzlesInGroup, bool shouldAnimate, int lastPlayedPuzzleIndex, float puzzleCompletionWhenOpened) =>
        ModalFases.Show(mundoNumero, grupo, hasChest, completePuzzlesInGroup, shouldAnimate, lastPlayedPuzzleIndex, puzzleCompletionWhenOpened);

    void IMapScene.AnimateFaseComplete(int completeFaseIndex, bool groupComplete, Action<bool> animationCompleteCallback) => ModalFases.AnimateFaseComplete(completeFaseIndex, groupComplete, animationCompleteCallback);

    void IMapScene.KillProgressTweens() => ModalFases.KillProgressTweens();
}
