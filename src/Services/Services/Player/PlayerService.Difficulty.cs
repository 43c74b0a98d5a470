/*
 * Keeps the puzzle difficulty on the saved device and sends changes through
 * UpdateDificuldadeDoPuzzle, whether they come from a server answer, from feedback or from a
 * player who spends many tokens. The two automatic moves to NEW_VERYEASY, after a puzzle and after
 * feedback, share MayBeHelped, which reads a flag that the update itself sets. GetPuzzleSettings
 * and SetAppsFlyerCampaign end in the same update, and the latter refreshes the player's groups
 * first because the update asks about them. ResetDificuldadeDoPuzzle is the one path here that
 * goes round it.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;

// How hard the puzzles are. The server begins, the player can choose, and who has a hard time at first is helped once.
public abstract partial class PlayerService
{
    /// <summary>
    /// Key of a flag that is set on entering NEW_VERYEASY by any route through
    /// UpdateDificuldadeDoPuzzle. Nothing here clears it, so a player who later returns to NEW_EASY
    /// is not moved again.
    /// </summary>
    const string USER_ENTERED_TRACK_VERY_EASY = "450DFF53-D6EF-4CFD-8B6D-6C8F9BAE3B22";
    const int LastPuzzleWithHelp = 20,
        PuzzlesRemembered = 5;

    static bool MayBeHelped =>
        GetDevice().PuzzleDifficulty == PuzzleDifficulty.NEW_EASY && !UserDefaultsService.GetBool(USER_ENTERED_TRACK_VERY_EASY);

    /// <summary>
    /// Judges by the stored progress and metrics, so what the finished puzzle adds counts only if
    /// it was saved before this call.
    /// </summary>
    public static void DidCompletePuzzle()
    {
        if (!ShouldChangeToVeryEasyDificultyIfUserIsStruggling())
            return;
        // Comes before the update because it reports the difficulty being left; afterwards the
        // device would already hold NEW_VERYEASY.
        AnalyticsService.HeavyTokenUserTriggerVeryEasy(GetDevice().PuzzleDifficulty);
        UpdateDificuldadeDoPuzzle(PuzzleDifficulty.NEW_VERYEASY);
    }

    public static bool ShouldChangeToVeryEasyDificultyIfUserIsStruggling() =>
        MayBeHelped
        && CarregarProgressoLocal(LanguageService.GetLanguage()!.Id).NumeroDoPuzzle <= LastPuzzleWithHelp
        && HasUsedManyTokensInTheLastPuzzles(4, 7);

    /// <summary>Whether each of the last puzzles cost this many coins.</summary>
    public static bool HasUsedManyTokensInTheLastPuzzles(int amountOfPuzzlesToCheck, int tokensThreshold)
    {
        // The metrics hold five puzzles, so a larger request could never be met; it throws instead
        // of quietly giving false.
        if (amountOfPuzzlesToCheck > PuzzlesRemembered)
            throw new IndexOutOfRangeException("This function currently only supports values from 0 to 5");
        // Missing metrics or too few entries give false. With 4 and 7, the list 2, 9, 7, 8, 7
        // gives true, as its last four all reach 7, while 9, 9, 6, 9, 9 gives false because of the
        // 6.
        return PlayerMetricsService.GetPlayerMetrics()?.TokensUsedLast5Puzzles is { } used
            && used.Count >= amountOfPuzzlesToCheck
            && used.TakeLast(amountOfPuzzlesToCheck).All(tokens => tokens >= tokensThreshold);
    }

    public static void UpdateDificuldadeDoPuzzle(PuzzleDifficulty puzzleDifficulty)
    {
        var device = GetDevice();
        // An unchanged value is neither saved nor reported, so a server answer that repeats the
        // current difficulty has no effect.
        if (device.PuzzleDifficulty == puzzleDifficulty)
            return;
        // Has to run before the assignment below, while the device still holds the old difficulty
        // that the event needs.
        if (GrupoABService.CanSeeMultiDifficultyTracks())
            AnalyticsService.SendDifficultyTrackChangedEvents(puzzleDifficulty, device.PuzzleDifficulty);
        device.PuzzleDifficulty = puzzleDifficulty;
        Database.Instance.Save(device);
        if (puzzleDifficulty == PuzzleDifficulty.NEW_VERYEASY)
            UserDefaultsService.Save(USER_ENTERED_TRACK_VERY_EASY, true);
        AnalyticsService.UpdateDificuldadeDoPuzzle();
    }

    /// <summary>
    /// Passes the value to end with, how to read it and how to set it. No difficulty events are
    /// sent from here and the NEW_VERYEASY flag stays as it is.
    /// </summary>
    public static void ResetDificuldadeDoPuzzle() =>
        ChangeDevice(
            PuzzleDifficulty.UNKNOWN,
            static device => device.PuzzleDifficulty,
            static device => device.PuzzleDifficulty = PuzzleDifficulty.UNKNOWN
        );

    public static bool CheckDificuldadeDoPuzzle() => GetDevice().PuzzleDifficulty != PuzzleDifficulty.UNKNOWN;

    /// <summary>
    /// Which value counts depends on what the player can see: NEW_HARD with several tracks, HARD
    /// with only the toggle. With neither, this and IsCurrentDifficultyEasiest are both false.
    /// </summary>
    public static bool IsCurrentDifficultyHardest() =>
        GrupoABService.CanSeeMultiDifficultyTracks()
            ? GetDevice().PuzzleDifficulty == PuzzleDifficulty.NEW_HARD
            : GrupoABService.CanSeeHardModeToggle() && GetDevice().PuzzleDifficulty == PuzzleDifficulty.HARD;

    public static bool IsCurrentDifficultyEasiest() =>
        GrupoABService.CanSeeMultiDifficultyTracks()
            ? GetDevice().PuzzleDifficulty is PuzzleDifficulty.NEW_VERYEASY or PuzzleDifficulty.NEW_EASY
            : GrupoABService.CanSeeHardModeToggle() && GetDevice().PuzzleDifficulty == PuzzleDifficulty.REGULAR;

    public static void GetPuzzleSettings(Action<bool, Response?> callback)
    {
        if (GetPlayer() is not { } player)
        {
            callback(false, null);
            return;
        }
        AnalyticsService.LateAppsFlyerCampaign = true;
        var campaign = GetDevice().AttributionCampaign;
        // A known campaign goes by the other request, whose answer also brings groups; only a
        // blank one is asked about here. Either way the callback is handed on and the difficulty
        // is updated.
        if (!string.IsNullOrWhiteSpace(campaign))
        {
            SetAppsFlyerCampaign(callback);
            return;
        }
        var form = FormOf(player);
        form.AddField("afCampaign", campaign);
        Fetch(
            CONTROLLER + "/GetPuzzleSettings",
            form,
            static response => UpdateDificuldadeDoPuzzle((PuzzleDifficulty)ParseRecord(response, 0)!["Dificuldade"].AsInt()),
            callback
        );
    }

    /// <summary>
    /// Tells the server which advertisement brought the player, on which the player's groups and puzzles depend.
    /// </summary>
    public static void SetAppsFlyerCampaign(Action<bool, Response?>? callback)
    {
        if (GetPlayer() is not { } player)
        {
            callback?.Invoke(false, null);
            return;
        }
        var form = FormOf(player);
        form.AddField("afCampaign", GetDevice().AttributionCampaign);
        if (CountryService.GetCountry() is { } country)
            form.AddField("countryCode", country.CountryCode);
        Fetch(
            CONTROLLER + "/SetAppsflyerCampaign",
            form,
            static response =>
            {
                var record = ParseRecord(response, 0)!;
                var difficulty = (PuzzleDifficulty)record["Dificuldade"].AsInt();
                var tell = record["MandarEvento"].AsBoolean();
                // The groups go first: UpdateDificuldadeDoPuzzle asks GrupoABService whether the
                // tracks are visible, and would otherwise decide by the groups from before this
                // answer.
                GrupoABService.RefreshPlayerGrupoAB(new PlayerGrupoAB(record["GrupoAB"].AsObject()));
                UpdateDificuldadeDoPuzzle(difficulty);
                if (tell)
                    AnalyticsService.Campaign(difficulty);
            },
            callback
        );
    }

    public static void ResponderModalFeedback(FeedbackAnswer resposta)
    {
        if (GetPlayer() is not { } player)
            return;
        var form = FormOf(player);
        form.AddField("resposta", (int)resposta);
        PlayerMetricsService.FeedBackAnswered(resposta);
        // Feedback needs neither the puzzle limit nor the token check of DidCompletePuzzle, only
        // NEW_EASY and an unset flag. The change is made at once and does not wait for the server,
        // whose answer is ignored.
        if (resposta == FeedbackAnswer.EASIER && MayBeHelped)
            UpdateDificuldadeDoPuzzle(PuzzleDifficulty.NEW_VERYEASY);
        Post(CONTROLLER + "/ResponderModalFeedback", form, static _ => { });
    }
}
