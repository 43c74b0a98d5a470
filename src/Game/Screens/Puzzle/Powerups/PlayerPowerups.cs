/*
 * Answers a board's questions about power-ups from the static player, settings and power-up
 * services, and passes the board's reports on to analytics and metrics. It keeps no state of its
 * own, so each answer is read afresh. Consume takes the use itself, while CountUse and the Track
 * methods record what happened. The player and the current language must already be loaded,
 * because their lookups are dereferenced without a null check.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using System.Globalization;
using Quorvel.Pelliwick.Domain;

/// <summary>The player's own power-ups.</summary>
public sealed class PlayerPowerups : IPowerupServices
{
    /// <summary>From this puzzle on nobody is invited to try them, where there is only one and where there are four.</summary>
    const int KnowsTheOne = 10,
        KnowsTheFour = 3;

    public PowerupsConfig GetConfig() => PowerupService.GetConfig();

    public int GetPowerupAmount(PowerupType type) => PlayerService.GetPlayer()!.GetPowerupAmount(type);

    public bool CanUsePowerup(PowerupConfig config) => PlayerService.GetPlayer()!.CanUsePowerup(config);

    /// <summary>
    /// Reads the completed-tour flag that CompleteTour sets, so finishing the tour is what unlocks
    /// the type.
    /// </summary>
    public bool IsBlocked(PowerupType type) => !PlayerService.CompletedJogadaGuiada(type);

    public int PuzzlesLeftToUnlock(PowerupConfig config) =>
        config.PuzzlesLeftToUnlock(
            NumeroDoPuzzle,
            UserDefaultsService.GetMultiPowerupEnableProgress(),
            PowerupService.GetUnlockOffset()
        );

    /// <summary>
    /// With no recorded use, puzzle 5 gives true where several power-ups can be seen (5 &gt;= 3)
    /// and false where only one can (5 &gt;= 10).
    /// </summary>
    public bool KnowsPowerups() =>
        UserDefaultsService.GetPowerUpUsed()
        || NumeroDoPuzzle >= (PowerupService.CanSeeMultiPowerup() ? KnowsTheFour : KnowsTheOne);

    /// <summary>
    /// The use is scheduled first, as an argument, and its result is handed to the outer call. The
    /// reply is discarded, so answered cannot tell success from failure.
    /// </summary>
    public void Consume(Puzzle puzzle, PowerupType type, Action answered) =>
        PowerupService.Consume(puzzle.Id, PowerupService.AgendarConsumoDePowerup(puzzle.Id, type, puzzle.Language), _ =>
            answered()
        );

    public void CountUse(PuzzleController board, PowerupConfig config)
    {
        var (puzzle, type) = (board.Puzzle.Id, config.PowerupType);
        DnaService.TrackPowerUpUsed(puzzle, config.Preco);
        PuzzleMetricsService.UsedPowerup(puzzle, config.Preco, type == PowerupType.REVEAL_LETTER);
        PlayerMetricsService.UsedPowerup();
        // Guided play reaches the metrics above but stops here, so it neither sets the flag that
        // KnowsPowerups reads nor calls UsarPowerup.
        if (board.JogadaGuiadaGameplayAcontecendo)
            return;
        // Using another type leaves KnowsPowerups to depend on the puzzle number.
        if (type == PowerupType.REVEAL_LETTER)
            UserDefaultsService.SetPowerUpUsed();
        PowerupService.UsarPowerup(puzzle, type);
    }

    public void TrackUse(PuzzleController board, PowerupConfig config, Cifra? cifra, int revealed)
    {
        // This type comes from the puzzle's parameters; the power-up's own type is sent separately
        // from config.
        var (type, pack, phase, world, group, track) = board.PuzzleParameters;
        AnalyticsService.PowerupUtilizado(
            config.PowerupType,
            config.Preco,
            type,
            pack,
            phase,
            world,
            group,
            track,
            cifra?.Id ?? Guid.Empty,
            revealed
        );
    }

    public void TrackRevealedLetter(PuzzleController board, Slot slot)
    {
        var (type, pack, phase, world, group, track) = board.PuzzleParameters;
        var cifra = slot.Cifra;
        AnalyticsService.GameplayShowLetterUsed(
            type,
            pack,
            phase,
            world,
            group,
            track,
            slot.Indice.ToString(CultureInfo.InvariantCulture),
            board.Locale,
            cifra.Dica,
            cifra.Resposta,
            cifra.RespostaNormalizada,
            cifra.Id.ToString()
        );
        if (board.IsFirstPuzzle)
            AnalyticsService.FrFirstPuzzlePowerUpUsed();
    }

    public void TrackPress(PuzzleController board, PowerupType type)
    {
        // PowerUpController reports presses of its power-ups whatever their type; only the letter
        // reveal has an event here.
        if (type != PowerupType.REVEAL_LETTER)
            return;
        var (kind, pack, phase, world, group, track) = board.PuzzleParameters;
        AnalyticsService.GameplayShowLetter(kind, pack, phase, world, group, track);
    }

    public void TrackBlocked(PowerupType type) => AnalyticsService.PowerupBlocked(type);

    public void TrackNoTokens(PowerupType type) => AnalyticsService.PowerupUseNoTokens(type);

    public void TrackMissedClick(PuzzleController board, PowerupType type)
    {
        if (type != PowerupType.REVEAL_LETTER || !UserDefaultsService.IsFirstRun())
            return;
        // Guided play is tested first, so a missed tap in a guided first puzzle sends one event,
        // not two.
        if (board.JogadaGuiadaGameplayAcontecendo)
            AnalyticsService.FrGuideTourPowerupClickFail();
        else if (board.IsFirstPuzzle)
            AnalyticsService.FrFirstPuzzlePowerupClickFail();
    }

    public void CompleteTour(PowerupType type) => PlayerService.SetCompletedJogadaGuiada(type);

    /// <summary>
    /// Progress is kept per language, so switching language can change the answers of KnowsPowerups
    /// and PuzzlesLeftToUnlock.
    /// </summary>
    static int NumeroDoPuzzle => PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id).NumeroDoPuzzle;
}
