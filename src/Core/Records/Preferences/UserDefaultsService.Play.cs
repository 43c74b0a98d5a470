/*
 * Stores signs of how the player is doing: low or empty coin balance, power-ups used, difficulty
 * chosen, and the state and timer of the zuzozur feature. The values are judged by callers;
 * nothing here looks at the wallet or the puzzle itself. Most setters go through Save, while the
 * last three write to the store directly and leave the flush to a later call.
 */
namespace Quorvel.Pelliwick.Service;

// Coins, power-ups, difficulty, and players who look answers up elsewhere.
public static partial class UserDefaultsService
{
    const string TokensBelow10 = "tokens_below_10";
    const string ZeroTokens = "zero_tokens";
    const string PowerUpUsed = "powerup_used";
    const string PowerUpsInLastPuzzle = "tokens_used__last_puzzle";
    const string PowerUpsInPenultimatePuzzle = "tokens_used__penultimate_puzzle";
    const string MultiPowerupEnableProgress = "multi_powerup_enable_progress";
    const string MultiPowerupFirstUnlockAtPuzzle = "multi_powerup_first_unlock_at_puzzle";
    const string UserSetHardMode = "user_set_hard_mode";
    const string ZuzozurState = "zuzozur_state";
    const string ZuzozurTimer = "zuzozur_timer";
    const string LastPuzzleBeforeMinimize = "last_puzzle_before_minimize";

    public static bool GetTokensBelow10() => GetBool(TokensBelow10);

    /// <summary>
    /// A stored flag, not a calculation: whoever changes the coin balance must also set it to false
    /// again, or it keeps its old answer.
    /// </summary>
    public static void SetTokensBelow10(bool value) => Save(TokensBelow10, value ? 1 : 0);

    public static bool GetZeroTokens() => GetBool(ZeroTokens);

    public static void SetZeroTokens(bool value) => Save(ZeroTokens, value ? 1 : 0);

    public static bool GetPowerUpUsed() => GetBool(PowerUpUsed);

    public static void SetPowerUpUsed() => Save(PowerUpUsed, 1);

    public static void SetPowerUpsUsedInLastPuzzle(int powerupsUsed)
    {
        // The old value has to move down before the next line replaces it. With 3 stored for the
        // last puzzle, a call with 2 leaves 3 for the penultimate and 2 for the last. Call once
        // per finished puzzle, since a second call pushes the older count out.
        Save(PowerUpsInPenultimatePuzzle, GetInt(PowerUpsInLastPuzzle, 0));
        Save(PowerUpsInLastPuzzle, powerupsUsed);
    }

    /// <summary>
    /// Both puzzles must reach the limit: counts of 3 and 2 pass a limit of 2 but not of 3. A
    /// missing count is 0, so a positive limit cannot be met before two puzzles are recorded.
    /// </summary>
    public static bool HasUsedAtLeastPowerupsOnLast2Games(int limit) =>
        GetInt(PowerUpsInLastPuzzle, 0) >= limit && GetInt(PowerUpsInPenultimatePuzzle, 0) >= limit;

    public static int GetMultiPowerupEnableProgress() => GetInt(MultiPowerupEnableProgress, 0);

    public static void SetMultiPowerupEnableProgress(int progress) => Save(MultiPowerupEnableProgress, progress);

    public static int GetMultiPowerupFirstUnlockAtPuzzle() => GetInt(MultiPowerupFirstUnlockAtPuzzle, 0);

    public static void SetMultiPowerupFirstUnlockAtPuzzle(int puzzle) => Save(MultiPowerupFirstUnlockAtPuzzle, puzzle);

    /// <summary>
    /// Tells whether the choice was ever made, not which difficulty is active now; no method here
    /// takes it back.
    /// </summary>
    public static bool GetUserSetHardMode() => HasKey(UserSetHardMode);

    public static void SetUserSetHardMode() => Save(UserSetHardMode, 1);

    public static int GetZuzozurState() => GetInt(ZuzozurState, 0);

    /// <summary>This and the next two reach the disk with the next value that does.</summary>
    public static void SetZuzozurState(int state) => Store.SetInt(ZuzozurState, state);

    /// <summary>
    /// Gives -1 when no timer was stored, so 0 remains usable as a value.
    /// </summary>
    public static long GetZuzozurTimer() => GetLong(ZuzozurTimer, -1);

    public static void SetZuzozurTimer(long timer) => SetLong(ZuzozurTimer, timer);

    public static string GetLastPuzzleBeforeMinimize() => GetString(LastPuzzleBeforeMinimize);

    public static void SetLastPuzzleBeforeMinimize(string puzzle) => Store.SetString(LastPuzzleBeforeMinimize, puzzle);
}
