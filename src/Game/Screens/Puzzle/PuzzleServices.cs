/*
 * Connects the board to the services that store progress, statistics and analytics. The board gets
 * this object at setup and calls it through IPuzzleServices; what belongs to the visit, such as
 * replay or puzzle type, is read from the scene at each call. Vitoria is the main path: it records
 * the win, lets CompleteMapPuzzle move the map forward, then tells the scene and prepares its
 * closing dialog.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>Notes what happens on the board of the puzzle screen in the player's records.</summary>
sealed class PuzzleServices(PuzzleSceneController scene) : IPuzzleServices
{
    public ILanguage GetPlayerLanguage() => LanguageService.GetLanguage()!;

    public Device GetDevice() => PlayerService.GetDevice();

    /// <summary>
    /// Gives an empty result when there is none, so callers needn't check for null.
    /// </summary>
    public TestePropagacao GetTestePropagacao() => AlgoritmoDePropagacaoService.GetTestePropagacao() ?? new();

    public bool KoreanShouldPropagateConsonantOnly() => GrupoABService.KoreanShouldPropagateConsonantOnly();

    public bool HasTypoValidation() => GrupoABService.HasTypoValidation();

    public IPowerupServices Powerups { get; } = new PlayerPowerups();

    public void Save(Puzzle puzzle)
    {
        // Progress on a secret message isn't stored, and this also holds for the save after a
        // victory.
        if (scene.SceneData.PuzzleType != PuzzleType.SECRET_MESSAGE)
            PuzzleService.Save(puzzle);
    }

    public void Vitoria(PuzzleController board)
    {
        var (puzzle, data) = (board.Puzzle, scene.SceneData);
        data.JustCompleted = true;
        // Read before anything is saved, so that CompleteMapPuzzle can still see whether this
        // puzzle had been finished earlier.
        var before = PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id);
        PlayerMetricsService.PuzzleComplete(puzzle.Id, before);
        PuzzleService.CompletePuzzle();
        AlgoritmoDePropagacaoService.AtualizarAlgoritmoDePropagacao(puzzle.Id, board.PuzzleType);
        var tokens = PuzzleMetricsService.GetPuzzleMetrics(puzzle.Id).TokensSpentOnThisAttempt;
        // Map and pack keep separate progress. A secret message matches neither and moves nothing
        // forward.
        if (board.PuzzleType == PuzzleType.MAP)
            CompleteMapPuzzle(board, before, tokens, data.OpenedAsReplay);
        else if (board.PuzzleType == PuzzleType.PACK)
            PacksService.CompletarPackFases(board.Pack!.Id, [board.IndiceDaFase]);
        Save(puzzle);
        AchievementService.FinishPuzzle(puzzle, static _ => { });
        if (!data.OpenedAsReplay)
            BaseService.GetService<ILibraryService>().AtualizarRevuNoPuzzleComplete();
        CrashReports.Breadcrumb($"[PUZZLE] Finish Puzzle: {puzzle.Id}");
        CrashReports.Breadcrumb($"[PUZZLE]  - Spent tokens: {tokens}");
        scene.OnPuzzleFinished();
        PowerupService.ResetarPowerupUsadoPorPuzzle(puzzle.Id);
        if (board.PuzzleType == PuzzleType.SECRET_MESSAGE)
            AnalyticsService.EncodedMessagePuzzleComplete();
        var (type, pack, place, world, group, track) = scene.PuzzleParameters;
        // The summary of the closed metrics feeds the dialog, so the statistics are completed
        // before it is prepared.
        scene.PrepareModalPuzzleCompleteInfo(
            PuzzleMetricsService.PuzzleComplete(puzzle.Id, type, pack, place, world, group, track)
        );
    }

    public void TrackClue(ClueStep step, PuzzleController board, Guid from)
    {
        var (type, pack, place, world, group, track) = scene.PuzzleParameters;
        // The three events take the same arguments, so only the method is chosen here; a step
        // other than Next or Prev counts as a direct selection.
        Action<PuzzleType, Guid, int, int, int, string, string> tell = step switch
        {
            ClueStep.Next => AnalyticsService.CifraNext,
            ClueStep.Prev => AnalyticsService.CifraPrev,
            _ => AnalyticsService.CifraSelect,
        };
        tell(type, pack, place, world, group, track, from.ToString());
    }

    public void TrackAnagramSuccess() => AnalyticsService.PowerupAnagramSuccess();

    public void TrackFirstPuzzle(int correctWords) => AnalyticsService.FrFirstPuzzleXWords(correctWords);

    static void CompleteMapPuzzle(PuzzleController board, Progresso before, int tokens, bool replay)
    {
        var (world, group, place) = (board.Mundo!, board.IndiceDoGrupo, board.IndiceDaFase);
        // Milestones count only for a first solution, and by the puzzle number as it was before
        // this win.
        if (!before.FaseFinalizada(world.Numero, group, place))
        {
            if (before.NumeroDoPuzzle == 26)
                AnalyticsService.Solve26Puzzles();
            else if (before.NumeroDoPuzzle == 40)
                AnalyticsService.Solve40Puzzles(PlayerService.GetDevice().PuzzleDifficulty);
            PacksService.SendAnalyticsIfPacksTabWasJustUnlocked(before.NumeroDoPuzzle);
        }
        AdService.Instance.EndGoingToPuzzlePlcmtQueueCycle(world.Numero, group, place);
        // Has to come before the progress is read again below, or the checks there would miss this
        // win.
        PlayerService.SalvarProgresso(world, group, place);
        if (!replay)
            MapChestService.PuzzleComplete(world, group);
        UserDefaultsService.SetPowerUpsUsedInLastPuzzle(tokens);

        var now = PlayerService.CarregarProgressoLocal(world.Language);
        var (worlds, locale) = (LanguageService.GetNumberOfWorlds(), LanguageService.GetLanguage()!.Locale);
        // True once progress has passed the last world, and once for each number of worlds. With
        // 10 worlds, progress in world 11 and 8 stored, it reports and stores 10; the next win
        // finds 10 and stays silent.
        if (worlds < now.Mundo && UserDefaultsService.GetFreeContentComplete(locale) < worlds)
        {
            AnalyticsService.FreeContentComplete(worlds, locale);
            UserDefaultsService.SetFreeContentComplete(worlds, locale);
        }
        // A stored -1 turns this off. Otherwise the badge changes once progress is beyond the
        // first showing plus the configured number: shown at 20 with 5 configured, it changes at
        // 26. Without a configuration the number is 0, so it changes at 21.
        if (
            !UserDefaultsService.GetSeesMapBadgeAsPlay()
            && UserDefaultsService.GetProgressWhenBadgeWasFirstShown() is not -1 and var first
            && first + (ConfigService.GetAdConfig()?.FreeTokens.NumeroDePuzzlesChangeBadgeMapa ?? 0) < now.NumeroDoPuzzle
        )
            UserDefaultsService.SetSeesMapBadgeAsPlay();
    }
}
