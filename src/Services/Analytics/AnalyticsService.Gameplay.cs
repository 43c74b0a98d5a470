namespace Quorvel.Pelliwick.Service;

// The puzzle screen, from opening a puzzle to solving it.
public sealed partial class AnalyticsService
{
    public static void GameplayOpen(
        PuzzleType puzzleType,
        Guid puzzleId,
        Guid packId,
        int indiceDaFase,
        int numeroMundo,
        int indiceGrupo,
        string track,
        int algoritmoDePropagacao,
        int qtdCifras,
        int qtdSlotsPorCifra,
        string? mlTreatmentGroup,
        bool mlUsingOldAnswer
    ) =>
        TrackEvent(
            OfPuzzle("gameplay_open", puzzleType, packId, indiceDaFase, numeroMundo, indiceGrupo, track)
                .With("puzzle_id", puzzleId)
                .With("prop", algoritmoDePropagacao)
                .With("qtdCifras", qtdCifras)
                .With("qtdSlotsPorCifra", qtdSlotsPorCifra)
                .With("ml_treatment_group", mlTreatmentGroup)
                .With("ml_using_old_answer", mlUsingOldAnswer)
                .ToBackend()
        );

    public static void RetainedXDays(int days) =>
        TrackEvent(new AnalyticsEvent($"retained_{days}_days").ToAppsFlyer().ToBackend());

    public static void GameplayBack() => TrackEvent(new("gameplay_back"));

    public static void GameplayAchievements() => TrackEvent(new("gameplay_achievements"));

    public static void GameplayStore() => TrackEvent(new("gameplay_store"));

    public static void GameplayShowLetter(
        PuzzleType puzzleType,
        Guid packId,
        int indiceDaFase,
        int numeroMundo,
        int indiceGrupo,
        string track
    ) => TrackEvent(OfPuzzle("gameplay_show_letter", puzzleType, packId, indiceDaFase, numeroMundo, indiceGrupo, track));

    public static void GameplayShowLetterUsed(
        PuzzleType puzzleType,
        Guid packId,
        int indiceDaFase,
        int numeroMundo,
        int indiceGrupo,
        string track,
        string indice_slot,
        string language,
        string cifra_dica,
        string cifra_resposta,
        string cifra_resposta_normalizada,
        string cifra_id
    ) =>
        TrackEvent(
            OfPuzzle("gameplay_show_letter_used", puzzleType, packId, indiceDaFase, numeroMundo, indiceGrupo, track)
                .With("indice_slot", indice_slot)
                .With("language", language)
                .With("cifra_dica", cifra_dica)
                .With("cifra_resposta", cifra_resposta)
                .With("cifra_resposta_normalizada", cifra_resposta_normalizada)
                .With("cifra_id", cifra_id)
                .ToBackend()
        );

    public static void GameplayRestart(
        PuzzleType puzzleType,
        Guid packId,
        int indiceDaFase,
        int numeroMundo,
        int indiceGrupo,
        string track
    ) => TrackEvent(OfPuzzle("gameplay_restart", puzzleType, packId, indiceDaFase, numeroMundo, indiceGrupo, track));

    public static void CifraNext(
        PuzzleType puzzleType,
        Guid packId,
        int indiceDaFase,
        int numeroMundo,
        int indiceGrupo,
        string track,
        string cifra_id
    ) =>
        TrackEvent(
            OfPuzzle("cifra_next", puzzleType, packId, indiceDaFase, numeroMundo, indiceGrupo, track)
                .With("cifra_id", cifra_id)
                .ToBackend()
        );

    public static void CifraPrev(
        PuzzleType puzzleType,
        Guid packId,
        int indiceDaFase,
        int numeroMundo,
        int indiceGrupo,
        string track,
        string cifra_id
    ) =>
        TrackEvent(
            OfPuzzle("cifra_prev", puzzleType, packId, indiceDaFase, numeroMundo, indiceGrupo, track)
                .With("cifra_id", cifra_id)
                .ToBackend()
        );

    public static void CifraSelect(
        PuzzleType puzzleType,
        Guid packId,
        int indiceDaFase,
        int numeroMundo,
        int indiceGrupo,
        string track,
        string cifra_id
    ) =>
        TrackEvent(
            OfPuzzle("cifra_select", puzzleType, packId, indiceDaFase, numeroMundo, indiceGrupo, track)
                .With("cifra_id", cifra_id)
                .ToBackend()
        );

    public static void GameplayReportOption(int reasonIdx) =>
        TrackEvent(
            new AnalyticsEvent("gameplay_report_option").With("option_text", $"game_play_report_{reasonIdx + 1}").ToBackend()
        );

    public static void PuzzleComplete(
        PuzzleType puzzleType,
        Guid puzzleId,
        Guid packId,
        int indiceDaFase,
        int numeroMundo,
        int indiceGrupo,
        string track,
        TimeSpan puzzleDuration
    ) =>
        TrackEvent(
            OfPuzzle("puzzle_complete", puzzleType, packId, indiceDaFase, numeroMundo, indiceGrupo, track)
                .With("puzzle_id", puzzleId)
                .With("puzzle_duration", Math.Round(puzzleDuration.TotalSeconds))
                .With("online", Online)
                .ToBackend()
        );

    public static void Solve26Puzzles() => TrackEvent(new AnalyticsEvent("solve_26_puzzles").ToAppsFlyer());

    public static void Solve40Puzzles(PuzzleDifficulty puzzleDifficulty)
    {
        var difficulty = !LanguageService.HardModeAvailable()
            ? "_no_difficulty"
            : puzzleDifficulty switch
            {
                PuzzleDifficulty.HARD => "_hard",
                PuzzleDifficulty.REGULAR => "_easy",
                _ => "",
            };
        TrackEvent(new AnalyticsEvent("solve_40_puzzles" + difficulty).ToAppsFlyer().ToBackend());
    }

    public static void Silver7() => TrackEvent(new AnalyticsEvent("silver_7").ToAppsFlyer().ToBackend());

    public static void Silver30() => TrackEvent(new AnalyticsEvent("silver_30").ToAppsFlyer().ToBackend());

    static int Online => InternetService.Instance.HasInternet() ? 1 : 0;

    static AnalyticsEvent OfPuzzle(
        string name,
        PuzzleType puzzleType,
        Guid packId,
        int indiceDaFase,
        int numeroMundo,
        int indiceGrupo,
        string track
    ) => new(name, GetPuzzleParams(puzzleType, packId, indiceDaFase, numeroMundo, indiceGrupo, track));
}
