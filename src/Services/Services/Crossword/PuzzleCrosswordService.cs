/*
 * Keeps the daily crossword and its archive in the local database and asks the server for what is
 * missing there. A public method that asks ends at once with nulls or false when there is no
 * player, and GetTodaysPuzzles and GetYearMonth first try what is stored. Otherwise a form goes
 * out through Fetch, a first handler writes the answer to the database, and a last one calls the
 * caller back. The archive methods read the database again in that last step, so a failed request
 * still yields what was stored earlier.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;
using Quorvel.Pelliwick.Domain.TodaysCrossword;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Qson;
using Answer = Quorvel.Pelliwick.Service.Model.TodaysCrossword;
using Player = Quorvel.Pelliwick.Domain.Player;

/// <summary>
/// The calendar of the daily crossword: today's, and those of past months. All that it knows is in the database.
/// </summary>
public sealed partial class PuzzleCrosswordService : BaseService, IPuzzleCrosswordService
{
    /// <summary>
    /// The values are the keys under which the two flags lie on the device, so changing one makes
    /// its hint appear again for players who have seen it.
    /// </summary>
    const string SeenArchiveTutorial = "80BC792C-CD6F-4DBB-9DD7-6AE9F140EC28",
        SeenExplanation = "60FE4C59-3A0E-409B-ACD5-41DF0CDF2025";

    static Guid Language => LanguageService.GetLanguage()!.Id;

    /// <summary>
    /// Calls back at once from the stored puzzles when they are of today, and after the request
    /// otherwise. The result is null when there is no player or when no answer could be turned into
    /// puzzles.
    /// </summary>
    public void GetTodaysPuzzles(Action<ITodaysCrosswordDailyPuzzles?> callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(null);
            return;
        }
        // A stored day without a single fase counts as unknown and is asked for again.
        if (GetLocalTodaysPuzzles() is { Fases.Count: > 0 } known)
        {
            callback(known);
            return;
        }
        // Read once before the request, so that a change of language while it runs does not file
        // the answer under the wrong one.
        var language = Language;
        ITodaysCrosswordDailyPuzzles? today = null;
        Fetch(
            ApiEndpoint.CrosswordTodaysPuzzles.Url,
            FormOf(player, withTime: true),
            response =>
            {
                today = PuzzleCrosswordHelper.ToDomain(First<Answer.TodaysCrosswordDailyPuzzles>(response), language);
                Database.Instance.Save((TodaysCrosswordDailyPuzzles)today);
            },
            (_, _) => callback(today)
        );
    }

    /// <summary>Today's crosswords as far as they are on this device.</summary>
    public ITodaysCrosswordDailyPuzzles? GetLocalTodaysPuzzles()
    {
        if (!PlayerService.CheckLocal())
            return null;
        using var session = new Session();
        // Puzzles of an earlier day stay stored but are treated as absent, which makes
        // GetTodaysPuzzles fetch new ones.
        return new TodaysCrosswordDailyPuzzlesRepository(session).Get(Language) is { } known && known.AreOfToday() ? known : null;
    }

    /// <summary>
    /// Asks the server on every call, since the summaries it brings decide in IsFresh whether a
    /// stored month may still be used.
    /// </summary>
    public void UpdateArchiveResumo(
        Action<List<ITodaysCrosswordYearMonthResumo>?, List<ITodaysCrosswordYearMonthProgresso>?> callback
    )
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(null, null);
            return;
        }
        var language = Language;
        Fetch(
            ApiEndpoint.CrosswordArchive.Url,
            FormOf(player, withTime: true),
            static response =>
                Database.Instance.ReplaceAll(
                    First<Answer.TodayCrosswordYearMonthResumoList>(response)
                        .TodayCrosswordYearMonth!.ConvertAll(static month =>
                            (TodaysCrosswordYearMonthResumo)PuzzleCrosswordHelper.ToDomain(month)
                        )
                ),
            (_, _) =>
            {
                // Runs whether or not the request worked: after a failure the lists are simply the
                // older stored ones.
                using var session = new Session();
                // Newest month first. Tuples compare the year before the month, so January of one
                // year comes ahead of December of the year before.
                callback(
                    [
                        .. new TodaysCrosswordYearMonthResumoRepository(session)
                            .GetByLanguage(language)
                            .OrderByDescending(static month => (month.Year, month.Month)),
                    ],
                    [.. new TodaysCrosswordYearMonthProgressRepository(session).GetByLanguage(language)]
                );
            }
        );
    }

    /// <summary>
    /// Gives the month together with the player's progress in it. Either can be null when nothing
    /// is stored for it, for example after a first request that failed.
    /// </summary>
    public void GetYearMonth(
        int year,
        int month,
        Action<ITodaysCrosswordYearMonth?, ITodaysCrosswordYearMonthProgresso?> callback
    )
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(null, null);
            return;
        }
        var language = Language;
        if (IsFresh(language, year, month))
        {
            Answer();
            return;
        }
        var form = FormOf(player);
        form.AddField("year", year);
        form.AddField("month", month);
        Fetch(
            ApiEndpoint.CrosswordGetYearMonth.Url,
            form,
            response =>
            {
                var answer = First<Answer.TodayCrosswordYearMonth>(response);
                // Both lists are converted before anything is written, so an answer that cannot be
                // converted leaves the database as it was.
                var fases = answer.CrosswordFases!.ConvertAll(PuzzleCrosswordHelper.ToDomain);
                var solved = answer.CrosswordProgressos!.ConvertAll(PuzzleCrosswordHelper.ToDomain);
                Database.Instance.Store.Together(() =>
                {
                    SincronizarCrosswordProgressoMes(new(language, year, month, solved));
                    // A month that is stored already takes over the new fases and is saved again;
                    // only an unknown one is created.
                    var known = MonthOf(language, year, month);
                    known?.UpdateFases(fases);
                    Database.Instance.Save(known ?? new(language, year, month, fases));
                });
            },
            (_, _) => Answer()
        );

        // Reads both parts afresh from the database, so a stored month and a fetched one reach the
        // caller the same way.
        void Answer() => callback(MonthOf(language, year, month), ProgressOf(language, year, month));
    }

    public bool CanBuyPuzzle() => PlayerService.GetPlayer() is { } player && player.CanSpendCoins(UnlockPuzzleCost);

    /// <summary>In coins.</summary>
    public static int UnlockPuzzleCost
    {
        // Read from the stored configuration on each access. It is 0 when there is no
        // configuration or it has no crossword part, and then CanBuyPuzzle asks only for a player
        // who can spend 0 coins.
        get
        {
            using var session = new Session();
            return new LiveOpsConfigRepository(session).Get()?.TodayCrossword?.UnlockPuzzleCost ?? 0;
        }
    }

    /// <summary>
    /// The callback tells only whether the purchase worked; the puzzle itself is to be read from
    /// the database afterwards.
    /// </summary>
    public void BuyArchivePuzzle(int year, int month, int day, int fase, TodayCrosswordBuyOption buyOption, Action<bool> callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(false);
            return;
        }
        var language = Language;
        var form = FormOf(player, withTime: true);
        // The fields are all whole numbers, and the buy option travels as the number of its enum
        // value, so renumbering that enum changes what the server receives.
        foreach (
            var (name, value) in (ReadOnlySpan<(string, int)>)
                [("year", year), ("month", month), ("day", day), ("fase", fase), ("buyOption", (int)buyOption)]
        )
            form.AddField(name, value);
        Fetch(
            ApiEndpoint.CrosswordBuyPuzzle.Url,
            form,
            response =>
            {
                // This record is encrypted text and has to be decrypted before parsing, which is
                // why First is not used here.
                var bought = Qson.Interface.Qson.ParseThenFromQson<Answer.TodaysCrosswordBuyResult>(
                    Crypto.Decrypt(response.Records![0].AsText())
                )!;
                var content = bought.CrosswordPuzzle is { } puzzle ? PuzzleCrosswordHelper.ToDomain(puzzle) : null;
                // The player is refreshed even when the answer holds no puzzle or fase, because
                // those two are optional and the refresh is not.
                PlayerService.RefreshPlayer(PlayerRefreshHelper.ToDomain(bought.PlayerRefresh!));
                // The entry can only be put into a month that is stored. Otherwise it is skipped,
                // and GetYearMonth fetches the whole month later, as IsFresh is false for an
                // unknown one.
                if (bought.CrosswordFase is { } entry && MonthOf(language, year, month) is { } known)
                {
                    known.UpdateFase(PuzzleCrosswordHelper.ToDomain(entry));
                    Database.Instance.Save(known);
                }
                if (content is not null)
                    Database.Instance.Save(content);
            },
            (ok, _) => callback(ok)
        );
    }

    /// <summary>
    /// Turns false once TutorialArchiveSeen has saved the flag.
    /// </summary>
    public bool ShouldShowTutorialArchive() => !UserDefaultsService.GetBool(SeenArchiveTutorial);

    public void TutorialArchiveSeen() => UserDefaultsService.Save(SeenArchiveTutorial, true);

    public bool ShouldShowTodaysCrosswordExplanation() => !UserDefaultsService.GetBool(SeenExplanation);

    public void SeenTodaysCrosswordExplanation() => UserDefaultsService.Save(SeenExplanation, true);

    /// <summary>The crosswords themselves stay: they are the same for every player.</summary>
    public void ResetCrosswords() =>
        Database.Instance.Store.Together(static () =>
        {
            DeleteAll<Domain.Crossword.PuzzleCrossword>();
            DeleteAll<TodaysCrosswordDailyPuzzles>();
            DeleteAll<TodaysCrosswordYearMonth>();
            DeleteAll<TodaysCrosswordYearMonthProgresso>();
            DeleteAll<TodaysCrosswordYearMonthResumo>();
            DeleteAll<ScheduledTodaysCrosswordYearMonthProgress>();
        });

    /// <summary>Fetched on the day of the last summary, and as long as that announces.</summary>
    static bool IsFresh(Guid language, int year, int month)
    {
        using var session = new Session();
        // Without a stored summary or month the answer is false, which leads to a request. Days
        // are compared in local time. If the summary announces 30 fases and 29 are stored, the
        // month is fetched again; 30 or more will do.
        return new TodaysCrosswordYearMonthResumoRepository(session).GetByLanguageYearMonth(language, year, month) is { } summary
            && MonthOf(language, year, month) is { } known
            && known.DateUpdate.ToLocalTime().Date == summary.DateUpdate.ToLocalTime().Date
            && known.Fases.Count >= summary.QuantidadeDeFases;
    }

    /// <summary>
    /// Null when the month was never stored for this language. It opens a session of its own, so
    /// callers need none.
    /// </summary>
    static TodaysCrosswordYearMonth? MonthOf(Guid language, int year, int month)
    {
        using var session = new Session();
        return new TodaysCrosswordYearMonthRepository(session).GetByLanguageYearMonth(language, year, month);
    }

    static TodaysCrosswordYearMonthProgresso? ProgressOf(Guid language, int year, int month)
    {
        using var session = new Session();
        return new TodaysCrosswordYearMonthProgressRepository(session).GetByLanguageYearMonth(language, year, month);
    }

    /// <summary>
    /// Language and country must be known by now, as neither is checked for null. The clock is
    /// added only on request; GetYearMonth does without it.
    /// </summary>
    static WebForm FormOf(Player player, bool withTime = false)
    {
        var form = PlayerService.FormOf(player);
        form.AddField("lang", Language);
        form.AddField("country", CountryService.GetCountry()!.CountryCode);
        if (withTime)
            form.AddClock();
        return form;
    }

    /// <summary>
    /// Reads the first record alone and ignores others. The answer must have at least one, since an
    /// empty list makes the index throw, and the record must match T.
    /// </summary>
    static T First<T>(Response response)
        where T : class => Qson.Interface.Qson.ParseThenFromQson<T>(JsonText.Write(response.Records![0]))!;
}
