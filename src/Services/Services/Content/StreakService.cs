/*
 * Keeps the player's daily streak on the device and in step with the server. Requests are built by
 * FormOf, answers are parsed by Read and stored by Save, and GetLocalDailyStreakInfo gives the
 * stored state to the checks for price and expiry. Days counted by CountWithoutServer wait in user
 * defaults as late days; FormOf sends them along, and Save empties the list once an answer has
 * been stored. Smaller flags in user defaults decide about the nag, the explanation and the
 * shorter timeout.
 */
namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.DailyStreak;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Qson;
using DailyStreakStatus = Quorvel.Pelliwick.Domain.DailyStreakStatus;

public sealed partial class StreakService : BaseService, IStreakService
{
    const string CONTROLLER = "Streak";
    const string GET = CONTROLLER + "/Get";
    const string PUZZLECOMPLETE = CONTROLLER + "/PuzzleComplete";
    const int SHORT_TIMEOUT_SECONDS = 5;
    const string LAST_DAY_DAILY_STREAK_API_FAILED = "8A833646-9844-41C0-B87D-92B826317D19";
    const string CAN_SEE_DAILY_STREAK_NAG = "6EAE1A71-3F68-40BE-B486-A85485A0CC59";
    /// <summary>
    /// Holds days as yyyy-MM-dd joined by single spaces. LateDays splits at the same space, so the
    /// day format must not contain one.
    /// </summary>
    const string LATE_DAYS = "daily_streak_late_days";
    const string HAS_SEEN_STREAK_INFO_IN_PUZZLE_COMPLETE = "34c3b45f-6088-4e88-ae57-08eb9e1248f9";

    /// <summary>Days with a solved puzzle of which the server does not know yet.</summary>
    static string[] LateDays => UserDefaultsService.GetString(LATE_DAYS).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// Creates and stores an empty status when there is none, so callers get an object in either
    /// case, and even a plain check can write to the database.
    /// </summary>
    public IDailyStreakStatus GetLocalDailyStreakInfo()
    {
        using var session = new Session();
        if (new DailyStreakRepository(session).Get() is { } stored)
            return stored;
        var status = new DailyStreakStatus();
        session.Save(status);
        return status;
    }

    public void RefreshDailyStreakInfo(bool shortTimeoutIfNeeded, Action<IDailyStreakStatus?, Response>? callback)
    {
        // Without a player nothing is sent, and the callback is not called either.
        if (PlayerService.GetPlayer() is not { } player)
            return;
        // The short timeout needs both the caller's wish and a failure noted today. A failure
        // noted yesterday no longer counts, so the first try of a new day gets the default
        // timeouts.
        var impatient = shortTimeoutIfNeeded && GetLastDayDailyStreakApiFailed() == DateTimeProvider.Today;
        // Shared by both handlers below. It stays null unless an answer was parsed, and that null
        // is how the callback learns that there is no fresh status.
        DailyStreakStatus? status = null;
        Fetch(
            GET,
            FormOf(player),
            response => Save(status = StreakHelper.ToDomain(Read<Model.DailyStreakStatus>(response))),
            (_, response) => callback?.Invoke(status, response!),
            impatient ? SHORT_TIMEOUT_SECONDS : DEFAULT_CONNECT_TIMEOUT_SECONDS,
            impatient ? SHORT_TIMEOUT_SECONDS : DEFAULT_TIMEOUT_SECONDS
        );
    }

    public void PuzzleComplete(
        Action<IDailyStreakStatus?, List<IConsumableReward>?, Response> callback,
        RecoveryOption recoveryOption
    )
    {
        if (PlayerService.GetPlayer() is not { } player)
            return;
        var form = FormOf(player);
        // Unknown means that no choice was made, so the field is left out instead of being sent
        // with a number.
        if (recoveryOption != RecoveryOption.Unknown)
            form.AddField("recoveryOption", (int)recoveryOption);
        // Both values are filled in the last step of the success handler, after rewards and status
        // have been processed. If an earlier step throws, they are still null and empty.
        DailyStreakStatus? status = null;
        List<IConsumableReward> rewards = [];
        // The key contains the day, so a call made tomorrow has a different key from one made
        // today.
        FetchOnce(
            $"streak {DateTimeProvider.Today:yyyy-MM-dd}",
            PUZZLECOMPLETE,
            form,
            response =>
            {
                var answer = Read<PuzzleCompleteStreakResponse>(response);
                var news = StreakHelper.ToDomain(answer.DailyStreakStatus!);
                // A missing chest or missing contents becomes an empty list here; the final
                // callback turns an empty list into null, so it sees either null or at least one
                // reward.
                var chest = answer.RewardChest?.ChestContents?.ConvertAll(ConsumableRewardHelper.ToDomain) ?? [];
                List<Domain.ConsumableReward> won = [.. chest.Cast<Domain.ConsumableReward>()];
                // Rewards are applied only if the answer also carries the player's refreshed
                // state. The analytics call below happens in both cases, even with an empty list.
                if (answer.RewardChest?.PlayerRefresh is { } wallet)
                    RewardService.ProcessRewards(PlayerRefreshHelper.ToDomain(wallet), won);
                Save(news);
                AnalyticsService.ReceivedReward(ClaimRewardType.STREAK, won);
                (status, rewards) = (news, chest);
            },
            (_, response) => callback(status, rewards.Count > 0 ? rewards : null, response!)
        );
    }

    /// <summary>From the day after the first solved puzzle on, for good.</summary>
    public bool ShouldSeeDailyStreakNag()
    {
        // A stored true is final: later calls end here and don't load the progress again.
        if (UserDefaultsService.GetBool(CAN_SEE_DAILY_STREAK_NAG))
            return true;
        var metrics = PlayerMetricsService.GetPlayerMetricsAndFixFirstPuzzleCompleteDateIfNeeded(
            PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id)
        );
        // Missing metrics fall back to DateTime.MinValue, which the next line reads as no puzzle
        // solved yet.
        var first = metrics?.FirstPuzzleCompletedDate.Date ?? DateTime.MinValue;
        // With the first puzzle solved on Monday this is false all Monday and true from Tuesday
        // on. A stored false is worked out again at the next call.
        var should = first != DateTime.MinValue && first != DateTimeProvider.Today;
        UserDefaultsService.Save(CAN_SEE_DAILY_STREAK_NAG, should);
        return should;
    }

    /// <summary>
    /// Without a player the coins are null, and comparing null with the price gives false. Having
    /// exactly the price is enough.
    /// </summary>
    public bool CanPayForRecovery() =>
        GetLocalDailyStreakInfo() is var status
        && status.NeedsToBeRecovered()
        && PlayerService.GetPlayer()?.Coins >= status.RecoveryPrice;

    public TimeSpan TimeUntilStreakExpires() => GetLocalDailyStreakInfo().TimeUntilStreakExpires();

    /// <summary>
    /// The moment is stored in UTC and turned into a local date here, to be compared with Today. At
    /// UTC+2 a failure at 23:00 UTC belongs to the next local day.
    /// </summary>
    public DateTime GetLastDayDailyStreakApiFailed() =>
        UserDefaultsService.GetDateTime(LAST_DAY_DAILY_STREAK_API_FAILED).ToLocalTime().Date;

    public void SetLastDayDailyStreakApiFailed() =>
        UserDefaultsService.Save(LAST_DAY_DAILY_STREAK_API_FAILED, DateTimeProvider.UtcNow);

    /// <summary>True until the explanation has been shown, whatever the name says.</summary>
    public bool HasSeenStreakInfoInPuzzleComplete() => !UserDefaultsService.GetBool(HAS_SEEN_STREAK_INFO_IN_PUZZLE_COMPLETE);

    /// <summary>
    /// After this, HasSeenStreakInfoInPuzzleComplete returns false, because it negates the stored
    /// flag.
    /// </summary>
    public void PlayerSawStreakInfoInPuzzleComplete() => UserDefaultsService.Save(HAS_SEEN_STREAK_INFO_IN_PUZZLE_COMPLETE, true);

    /// <summary>
    /// Looks for the first unfinished puzzle in the player's current group. On false the out values
    /// are null and -1; on true they are all set together.
    /// </summary>
    public bool ShouldRedirectToAdventurePuzzleAfterTutorial(
        out IPuzzle? puzzle,
        out IMundo? mundo,
        out IProgresso? lastProgress,
        out int indiceFase
    )
    {
        (puzzle, mundo, lastProgress, indiceFase) = (null, null, null, -1);
        var languages = GetService<ILanguageService>();
        var progress = PlayerService.CarregarProgressoLocal(languages.GetPlayerLanguage().Id);
        // With 12 worlds, a progress at world 13 ends here, while world 12 goes on if it can be
        // loaded.
        if (progress.Mundo > languages.GetNumberOfWorlds() || PuzzleService.GetMundoLocal(progress.Mundo) is not { } world)
            return false;
        // Puzzles are loaded one by one in the order of Indice until one has a progress below 1. A
        // puzzle that can't be found compares as false and is skipped: with 1, missing and 0.4 the
        // third is taken.
        var next = world
            .GruposDeFases[progress.GrupoDeFases]
            .Fases.OrderBy(static place => place.Indice)
            .Select(static place => (Place: place, Puzzle: PuzzleService.GetPuzzle(place.Puzzle)))
            .FirstOrDefault(static one => one.Puzzle?.Progress < 1);
        if (next.Puzzle is null)
            return false;
        (puzzle, mundo, lastProgress, indiceFase) = (next.Puzzle, world, progress, next.Place.Indice);
        return true;
    }

    /// <summary>The server did not answer. The game counts by itself until it does.</summary>
    void CountWithoutServer()
    {
        var (today, status) = (DateTimeProvider.Today, GetLocalDailyStreakInfo());
        // The invariant culture keeps the text the same on devices whose culture uses another
        // calendar; FormOf sends it unchanged.
        var day = today.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        // A day that is already listed has been counted, so a second puzzle on the same day
        // changes nothing.
        if (LateDays is var known && known.Contains(day))
            return;
        UserDefaultsService.Save(LATE_DAYS, string.Join(' ', [.. known, day]));
        // The day is listed above in any case, but the streak moves only on a new day: 4 becomes
        // 5, or 1 if it had expired. This saves directly, since Save would empty the list just
        // extended.
        if (DateTimeProvider.IsNewDaySince(status.LastRegisteredDate))
            Database.Instance.Save(
                new DailyStreakStatus(
                    status.IsExpired() ? 1 : status.StreakNumber + 1,
                    today,
                    today.AddDays(2),
                    today.AddDays(3),
                    status.RecoveryPrice
                )
            );
    }

    /// <summary>Whoever has answered has heard of the late days.</summary>
    static void Save(DailyStreakStatus status)
    {
        // The status is stored first. If that throws, the late days are kept and go out again with
        // the next request.
        Database.Instance.Save(status);
        if (LateDays.Length > 0)
            UserDefaultsService.Save(LATE_DAYS, "");
    }

    static WebForm FormOf(Domain.Player player)
    {
        var form = PlayerService.FormOf(player);
        form.AddClock();
        // Two late days become the fields days[0] and days[1], in the order in which they were
        // added.
        foreach (var (index, day) in LateDays.Index())
            form.AddField($"days[{index}]", day);
        return form;
    }

    /// <summary>
    /// Reads only the first record, by writing it as JSON text and parsing that as T. An answer
    /// without records throws here.
    /// </summary>
    static T Read<T>(Response response) => Qson.Interface.Qson.ParseThenFromQson<T>(JsonText.Write(response.Records![0]))!;
}
