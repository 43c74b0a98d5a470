/*
 * Keeps a small state machine in the user defaults, so that it outlives a restart of the game.
 * MinimizedFromPuzzleScene stores the time and the puzzle. ResumedToPuzzleScene then starts the
 * answer clock at once, while AppBoot waits in Restarted until EnteredPuzzle opens the same
 * puzzle. TrackAnswer adds to the puzzle's DnaInfo, which TrackPuzzleFinished later sends. A step
 * out of order or too late puts the state back to Idle.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;

// Guesses who looks answers up: the player leaves a puzzle, is back soon, and soon knows the next answer.
public abstract partial class DnaService
{
    /// <summary>
    /// The numbers are stored between runs, so renumbering them would give a saved state another
    /// meaning.
    /// </summary>
    const int Idle = 0,
        Away = 1,
        Back = 2,
        Restarted = 3;

    static readonly Kept<TimeSpan> timeInBackground = new();

    public static ref TimeSpan TimeInBackground => ref timeInBackground.Value;

    public static DateTime ZuzozurTimer
    {
        get => UserDefaultsService.GetZuzozurTimer() is > 0 and var ticks ? new(ticks) : DateTime.MinValue;
        set => UserDefaultsService.SetZuzozurTimer(value.Ticks);
    }

    public static int CurrentGoogleState
    {
        get => UserDefaultsService.GetZuzozurState();
        set => UserDefaultsService.SetZuzozurState(value);
    }

    public static string PuzzleIdBeforeMinimize
    {
        get => UserDefaultsService.GetLastPuzzleBeforeMinimize();
        set => UserDefaultsService.SetLastPuzzleBeforeMinimize(value);
    }

    /// <summary>
    /// Counts from the leaving while the state is Away, and from the return while it is Back,
    /// because Watch restarts the timer.
    /// </summary>
    static TimeSpan SinceTimer => DateTimeProvider.UtcNow - ZuzozurTimer;

    public static void MinimizedFromPuzzleScene(Guid puzzleId)
    {
        (ZuzozurTimer, CurrentGoogleState, PuzzleIdBeforeMinimize) = (DateTimeProvider.UtcNow, Away, puzzleId.ToString());
        // The game may be closed while nobody looks at it.
        UserDefaultsService.Flush();
    }

    public static void ResumedToPuzzleScene()
    {
        if (ReturnedInTime())
            Watch();
        else
            ResetZuzozurState();
    }

    public static void AppBoot()
    {
        if (ReturnedInTime())
            CurrentGoogleState = Restarted;
        else
            ResetZuzozurState();
    }

    public static void EnteredPuzzle(Guid puzzleId)
    {
        if (CurrentGoogleState == Restarted && puzzleId != Guid.Empty && puzzleId.ToString() == PuzzleIdBeforeMinimize)
            Watch();
        else
            ResetZuzozurState();
    }

    public static void TrackAnswer(Guid puzzleId)
    {
        if (CurrentGoogleState == Back && SinceTimer < GetMaxAnswerSeconds())
        {
            AnalyticsService.ZuzozurBehavior(TimeInBackground, PlayerService.GetPlayer()?.Coins ?? 0);
            Change(puzzleId, static info => info.IncrementZuzozurCount());
        }
        // A late answer resets too, so one return is counted once at most.
        ResetZuzozurState();
    }

    public static void TrackPowerUpUsed(Guid puzzleId, int price)
    {
        Change(puzzleId, info => info.IncrementTokensSpentCount(price));
        // Ends the watch, so that an answer after a power-up is not counted as looked up.
        ResetZuzozurState();
    }

    public static void ResetZuzozurState() =>
        (ZuzozurTimer, CurrentGoogleState, PuzzleIdBeforeMinimize) = (DateTime.MinValue, Idle, "");

    public static TimeSpan GetMaxBackgroundSeconds() => TimeSpan.FromSeconds(Limits().TempoMaximoNoBackground);

    public static TimeSpan GetMaxAnswerSeconds() => TimeSpan.FromSeconds(Limits().TempoMaximoParaAcertarCifra);

    static void Watch() => (ZuzozurTimer, CurrentGoogleState) = (DateTimeProvider.UtcNow, Back);

    static bool ReturnedInTime()
    {
        // Past this test both halves were false, so away has its value. With a limit of 30
        // seconds, an absence of 29 passes and one of 30 does not.
        if (CurrentGoogleState != Away || SinceTimer is var away && away >= GetMaxBackgroundSeconds())
            return false;
        TimeInBackground = away;
        return true;
    }

    static void Change(Guid puzzleId, Action<DnaInfo> change)
    {
        var info = Find(puzzleId) ?? new(puzzleId);
        change(info);
        Database.Instance.Save(info);
    }

    /// <summary>
    /// Read from the database at each call; without a stored record the defaults of DnaConfig
    /// apply.
    /// </summary>
    static DnaConfig Limits()
    {
        using var session = new Session();
        return new DnaConfigRepository(session).Get() ?? new();
    }
}
