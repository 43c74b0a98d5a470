/*
 * Loads a puzzle, sets up the board and keeps play time, banner and input in order around it. Init
 * leads through LoadBackground to one of three setups, for map, pack or secret message, and each
 * ends in Open, which starts play once the screen is ready. Loading answers through callbacks that
 * may come after the screen is gone, so they check Exists first. Until a setup has run the board
 * has no puzzle, and leaving, pausing and resuming then do nothing. StartSession and StopSession
 * enclose the time that counts as play.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain;
using Puzzle = Quorvel.Pelliwick.Domain.Puzzle;

/// <summary>
/// The screen on which a classic puzzle is played: it fetches the puzzle, and looks after all around the board.
/// </summary>
public sealed partial class PuzzleSceneController
    : SceneController<PuzzleSceneData>,
        IPuzzleScene,
        IPuzzleCompleteScreen,
        IOptionsMenuEventsHandler
{
    /// <summary>
    /// Emptied in order by UnblockInput.
    /// </summary>
    readonly Queue<Action> toDoWhenUnblocked = new();
    /// <summary>
    /// Created in Init, before any setup hands it to the board.
    /// </summary>
    PuzzleServices services = null!;

    /// <summary>The picture of the world behind the board, for languages that have the room.</summary>
    public required Picture BgGameplay { get; init; }

    public required PuzzleController PuzzleController { get; init; }

    public required MenuTopController MenuTopController { get; init; }

    public required OptionsMenuController OptionsMenu { get; init; }

    public required InputBlockerController InputBlocker { get; init; }

    public required ZuzozurOfferHolderController ZuzozurOfferHolder { get; init; }

    public required BannerContainerController BannerController { get; init; }

    public PuzzleSceneData SceneData { get; private set; } = null!;

    public bool IsInputBlocked => InputBlocker.IsInputBlocked;

    public required Element PuzzleAssistantHolder { get; init; }

    internal (PuzzleType Type, Guid Pack, int Place, int World, int Group, string Track) PuzzleParameters =>
        PuzzleController.PuzzleParameters;

    public override void Init(PuzzleSceneData data)
    {
        // Comes first, since the services, the background and the setups all read it.
        SceneData = data;
        services = new(this);
        SoundManager.Instance?.SwitchMusic(Musics.GAMEPLAY_COOL, savePrevious: true);
        DnaService.EnteredPuzzle(data.Puzzle.Id);
        AdService.ShouldShowReward(static show =>
        {
            if (show)
                AdService.Instance.Initialize();
        });
        OptionsMenu.Setup(OptionsMenuType.PUZZLE, ReportWord, ShowRestartModal);
        MenuTopController.ShowBackButton(true, false);
        // The setup waits for the background, or for the news that there is none. Without a
        // picture to fetch, it runs before Init returns.
        LoadBackground(() =>
        {
            // The world and the pack come from the constructor for their type. Any other type is
            // set up as a secret message.
            if (data.PuzzleType == PuzzleType.MAP)
                SetupMapPuzzle(data.Mundo!);
            else if (data.PuzzleType == PuzzleType.PACK)
                SetupPackPuzzle(data.Pack!);
            else
                SetupSecretMessagePuzzle();
        });
    }

    public override void SceneWillUnload()
    {
        // The screen can be left before the puzzle has arrived; then there is nothing to hand back
        // and no session to stop.
        if (PuzzleController.Puzzle is null)
            return;
        // The loaded puzzle may be another object than the one SceneData came with, so the board's
        // own is handed back.
        SceneData.UpdateDataPuzzle(PuzzleController.Puzzle);
        StopSession(puzzleFinished: false);
        BannerController.DismissBanner();
    }

    public override void OnPause()
    {
        if (PuzzleController.Puzzle is not { } puzzle)
            return;
        PuzzleController.OnPause();
        StopSession(puzzleFinished: false);
        DnaService.MinimizedFromPuzzleScene(puzzle.Id);
    }

    public override void OnResume()
    {
        if (PuzzleController.Puzzle is not { } puzzle)
            return;
        // Does nothing by itself when the screen isn't ready or the puzzle is already solved.
        StartSession();
        DnaService.ResumedToPuzzleScene();
        PuzzleMetricsService.WentToBackgroundAndBack(puzzle.Id);
    }

    /// <summary>
    /// Keeps the time of an ad out of the play session; PostShowAd starts it again.
    /// </summary>
    public override void PreShowAd() => StopSession(puzzleFinished: false);

    public override void PostShowAd() => StartSession();

    public Guid BlockInput() => InputBlocker.BlockInput();

    public void UnblockInput(Guid token)
    {
        // The queue stays as it is until the blocker reports success. Actions are taken one by
        // one, so one that is queued by another still runs in this loop.
        if (!InputBlocker.UnblockInput(token))
            return;
        while (toDoWhenUnblocked.TryDequeue(out var action))
            action();
    }

    /// <summary>
    /// Doesn't run the action at once, even when nothing is blocked: it waits for the next
    /// successful UnblockInput.
    /// </summary>
    public void DoActionWhenUnblocked(Action action) => toDoWhenUnblocked.Enqueue(action);

    public void UpdateMenuTop() => GameManager.Instance.UpdateTokenDisplays(PlayerService.GetPlayer()!.Coins);

    public void ShowOutOfCoins() => AlertModalManager.Instance.ShowModalOutOfCoinsOnlyShop();

    public void OnPuzzleAnswered() => DnaService.TrackAnswer(PuzzleController.Puzzle.Id);

    void SetupMapPuzzle(Mundo world)
    {
        var (group, place) = (SceneData.IndiceDoGrupo, SceneData.IndiceDaFase);
        MenuTopController.SetTitle(world.Nome ?? "");
        PuzzleService.UpdatePuzzle(SceneData.Puzzle, world, group, place, puzzle =>
        {
            if (!Exists)
                return;
            var progress = PlayerService.CarregarProgressoLocal(world.Language);
            // Noted before play, because winning saves the progress and the puzzle would then look
            // finished before. The victory code reads it to tell a replay from a first solution.
            SceneData.OpenedAsReplay = progress.FaseFinalizada(world.Numero, group, place);
            PuzzleController.SetupMapPuzzle(puzzle, world, group, place, this, services, SceneData.OpenedAsReplay);
            // Chosen after the board's setup, whose layout and position it reads, and before the
            // banner, which depends on whether a tour is coming. Replays and solved boards get
            // none.
            var tour = SceneData.OpenedAsReplay || puzzle.IsCorrect() ? null : ChooseTour(progress.NumeroDoPuzzle);
            if (AdService.Instance.CanShowPlacementPuzzleBanner(PuzzleType.MAP, tour is not null))
                BannerController.Initialize(PuzzleController.SetupScrollIsNeeded);
            Open(() =>
            {
                BannerController.DidAppear();
                // A replay shows the board and banner but no hint, tour or entry animation.
                if (SceneData.OpenedAsReplay)
                    return;
                ShowNextCifraArrow(progress.NumeroDoPuzzle);
                // A tour takes the place of Begin, so the entry animation and the offer are not
                // started here as well.
                if (tour is null)
                    Begin();
                else
                    tour();
            });
        });
    }

    void SetupPackPuzzle(Pack pack)
    {
        MenuTopController.SetTitle(pack.NomeCurto ?? "");
        PuzzleService.UpdatePackPuzzle(SceneData.Puzzle, pack, SceneData.IndiceDaFase, puzzle =>
        {
            if (!Exists)
                return;
            // A pack without stored progress gives null, which counts as not yet completed.
            SceneData.OpenedAsReplay = PacksService.GetPackProgressoLocal(pack.Id)?.CompletouFase(SceneData.IndiceDaFase) == true;
            PuzzleController.SetupPackPuzzle(puzzle, pack, SceneData.IndiceDaFase, this, services, SceneData.OpenedAsReplay);
            // Packs have no tours, so a new puzzle goes straight to Begin and a replay has nothing
            // to start.
            Open(SceneData.OpenedAsReplay ? null : Begin);
        });
    }

    void SetupSecretMessagePuzzle()
    {
        MenuTopController.SetTitle(Localizable.GetTranslation("secret_message_feature_title"));
        MenuTopController.ShowFeatureIcon(true);
        SceneData.OpenedAsReplay = false;
        PuzzleController.SetupSecretMessagePuzzle(SceneData.Puzzle, this, services);
        // Only the first tour can run here, and only if it can guide through this board; otherwise
        // the puzzle opens with nothing more to begin.
        Open(
            PlayerService.GetDevice().JogadaGuiadaCompleted || !JogadaGuiadaController.CanGuideThrough(PuzzleController)
                ? null
                : PrepareFirstTour()
        );
    }

    void Begin()
    {
        // True means the board was already full and has been dealt with, so neither the animation
        // nor the offer should start.
        if (PuzzleController.EndFullBoard())
            return;
        PuzzleController.PuzzleEntryAnimation();
        ZuzozurOfferHolder.Init(PuzzleController);
    }

    /// <param name="begin">Comes once the board can be seen.</param>
    void Open(Action? begin)
    {
        TellOpen(PuzzleController.Puzzle);
        // StartSession has to wait for this callback, since it does nothing until Ready is set.
        // Scrolling is settled before the tour or animation begins.
        SetReady(() =>
        {
            PuzzleController.SetupScrollIsNeeded();
            begin?.Invoke();
            PuzzleController.SetupIdlePowerupCorotines();
            StartSession();
        });
    }

    void TellOpen(Puzzle puzzle)
    {
        const int Week = 7;
        var spread = services.GetTestePropagacao();
        var (type, pack, place, world, group, track) = PuzzleParameters;
        AnalyticsService.GameplayOpen(
            type,
            puzzle.Id,
            pack,
            place,
            world,
            group,
            track,
            spread.Indice,
            puzzle.Height,
            puzzle.Width,
            spread.MlGroup,
            spread.MlUsed
        );
        if (UserDefaultsService.GetHasSentRetainedXDays(Week))
            return;
        // Counts whole days. After 6 days and 23 hours this is 6 and the question stays open; at 7
        // days and 5 hours it is 7 and is reported; at 9 it is too late, and only the mark is set
        // so that it isn't asked again.
        var days = (DateTimeProvider.Now - UserDefaultsService.GetFirstPlayedDate()).Days;
        if (days < Week)
            return;
        if (days == Week)
            AnalyticsService.RetainedXDays(Week);
        UserDefaultsService.SetHasSentRetainedXDays(true, Week);
    }

    void StartSession()
    {
        // A solved puzzle gathers no more play time.
        if (Ready && PuzzleController.Puzzle is { } puzzle && !puzzle.IsCorrect())
            PuzzleMetricsService.StartSession(puzzle.Id);
    }

    void StopSession(bool puzzleFinished)
    {
        // On victory the board is already correct, so puzzleFinished is needed to stop a session
        // that would otherwise be passed over.
        if (PuzzleController.Puzzle is { } puzzle && (puzzleFinished || !puzzle.IsCorrect()))
            PuzzleMetricsService.StopSession(puzzle.Id);
    }

    /// <summary>Goes on without a picture where there is none.</summary>
    void LoadBackground(Action then)
    {
        // Only a map puzzle in an Asian language gets a picture. Elsewhere the element is removed
        // and the setup follows at once.
        if (SceneData.Mundo is not { } world || !LanguageService.IsCurrentLanguageAsian())
        {
            BgGameplay.Destroy();
            then();
            return;
        }
        AssetBundleDownloadService.GetAssetBundleForWorld(world.Numero, (bundle, error, _) =>
        {
            if (!Exists)
                return;
            // A failed download or a missing sprite only costs the picture: either way the bundle
            // is unloaded and the setup goes on.
            if (error is null && bundle?.Bundle?.LoadSprite("gameplay_bg") is { } picture)
                BgGameplay.Sprite = picture;
            else
                BgGameplay.Destroy();
            bundle?.Unload();
            then();
        });
    }
}
