namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Service.Model;
using static Quorvel.Pelliwick.Controller.Loading.PreloaderController;
using static Quorvel.Pelliwick.Controller.PuzzlePack.ModalInviteToFeatureController;

/// <summary>The screen of the map, as its states know it: they say what happens, it shows that.</summary>
public interface IMapScene
{
    /// <summary>False once the player has left; what is answered after that changes nothing.</summary>
    bool Exists { get; }

    // The map itself.
    void SetupScene();
    void BuildMapFromJson(MapJson mapJson, AssetBundleCache bundleCache);
    void MakeButtonForGroup(GrupoDeFases grupo, Vector2 buttonPosition, bool isUnlocked, bool shouldShowMapChest, bool hasAvatar);
    void MakeTextures(AssetBundleCache bundleCache, MapJson mapJson);
    void MakeBorder(int currentWorld, bool lastMap);
    void ShowGroupProgress(int grupoDeFases, float progresso);

    /// <param name="playerGroup">-1 where the player is in another world.</param>
    /// <param name="playerFriendsByGroup">Has an entry for each group with a pin.</param>
    void LoadComplete(
        int playerGroup,
        int cloudCoverGroup,
        bool cloudCompletelyCoverMap,
        Dictionary<int, List<PlayerProfile>> playerFriendsByGroup,
        int focusedGroup,
        string nome,
        Action loadCompleteCallback
    );
    void ClearMap();

    // What moves on it.
    void MakePlayerPins(Dictionary<int, List<PlayerProfile>> playerFriendsByGroup, int playerGroup);
    void MovePin(int endGroup, Action animationCompleteCallback);
    void RetreatClouds(int maxGroup, Action callback);
    void ShowLockedGroupTooltip(int indice, Vector2 labelPosition);

    // What invites the player to other parts of the game.
    void SetupNags(Progresso progress);
    void ShowNags();
    void ShowTutorialClickingHand(int grupoDeFases);
    void ShowProfileTutorial(Action onJogadaGuiadaCompleta);
    void ShowNagMultiplayerTutorial(Action onJogadaGuiadaCompleta);

    // The dialog of a group.
    void ShowModalFases(
        int mundoNumero,
        GrupoDeFases grupo,
        bool hasChest,
        IReadOnlyCollection<int> completePuzzlesInGroup,
        bool shouldAnimate,
        int lastPlayedPuzzleIndex,
        float puzzleCompletionWhenOpened
    );
    void AnimateFaseComplete(int completeFaseIndex, bool groupComplete, Action<bool> animationCompleteCallback);
    void KillProgressTweens();

    // Other dialogs; each tells when the player is done with it.

    /// <summary>A dialog lies over the screen.</summary>
    bool HasOpenedModals { get; }

    void ShowCollectModal(Action? onNothingToShow);

    /// <returns>Whether there is one.</returns>
    bool ShowDailyChest();
    void ShowFacebookLoginSpecials(int numeroMundo, Action onDismiss);
    void ShowModalSecretMessageTutorial(Action onDismiss);

    /// <param name="onError">It could not be shown. The player leaves the map through it otherwise.</param>
    void ShowModalWelcomeBookLibrary(Action onError);

    /// <inheritdoc cref="ShowModalWelcomeBookLibrary"/>
    void ShowModalWelcomeTodaysCrossword(Action onError);
    void ShowModalWhatsNew(bool autoOpened, INewsItem? selectedNews, Action onDismiss);
    void ShowModalPuzzleFeedback(Action onModalDismiss);
    void ShowRateMyApp(Action onModalDismiss);
    void ShowModalAge(Action onModalDismiss);
    void ShowModalDaily();
    void ShowModalAnniversary(Action onDismiss);
    void ShowModalMultiplayer();
    void ShowModalInviteToFeature(ModalInviteType modalInviteType, Action onModalDismiss);
    void ShowModalWorldComplete(Mundo world, Sprite? worldCompleteArtworkShare, Action onClickGoToNextWorld);
    void ShowBookRewardModal(IBook book, IPlayerBookLibrary playerBookLibrary, Action loadNextLevel);
    void ShowUnlockAvatarModal(int group, Avatar avatar, Action collectedCallback);

    // Around the map.
    void ShowOverlay(string owner);
    void HideOverlay(string owner);
    void ShowOptionsMenu();
    void OnClickShop();
    void OnClickEvents();

    /// <param name="then">Runs once nothing of the map can be seen.</param>
    void ShowPreloader(LoadMode mode, Action then);

    void SetPreloaderProgress(float progress);

    /// <param name="onRetry">Null where trying again does not help.</param>
    void ShowLoadFailure(string errorCode, Action onLeave, Action? onRetry);

    /// <summary>Keeps touches off, until a tap that comes late enough.</summary>
    Guid BlockInput(Action onTap, float minSeconds);
    void UnblockInput(Guid token);
    void GoTo(GameManager.SceneData data);
    void Leave(MapSceneData result);
}
