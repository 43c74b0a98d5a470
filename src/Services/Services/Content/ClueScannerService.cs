/*
 * Fetches clues for review once a day, sends the player's opinions to the server and decides
 * whether the review is offered. One stored ClueScanner holds both the settings and the day's
 * clues, and RefreshClueScanner merges what the server sends into it. The dates of last use and of
 * hiding live in the user defaults; CanSeeClueScanner reads them and also moves them on. Callers
 * report a visit with EnteredClueScanner and a shown invitation with RegisterModalShown, or the
 * counting goes wrong.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Http;

/// <summary>Players look through new clues and say what they think of them. Who never does is left alone for some days.</summary>
public abstract class ClueScannerService : BaseService
{
    const string CONTROLLER = "ClueScanner";
    const string ACTION_CONFIG = CONTROLLER + "/Config";
    const string ACTION_GET = CONTROLLER + "/Get";
    const string ACTION_RATE_CIFRA = CONTROLLER + "/RateCifra";
    const string ACTION_REPORT_CIFRA = CONTROLLER + "/ReportCifra";
    const string ACTION_ACCEPT = CONTROLLER + "/Accept";
    const string ACTION_MORE = CONTROLLER + "/More";

    public static void GetConfig()
    {
        // The lowest date marks a record that has settings but no clues of today, so
        // GetCifrasToReview still fetches them. If today's are already stored, RefreshClueScanner
        // puts them and their date back.
        if (Form() is { } form)
            Fetch(
                ACTION_CONFIG,
                form,
                static response => RefreshClueScanner(new(ParseRecord(response, 0)!, DateTime.MinValue, Locale)),
                null
            );
    }

    /// <summary>Gives the clues of today, with an answer when they had to be fetched; none when that failed.</summary>
    public static void GetCifrasToReview(Action<ClueScanner?, Response?> callback)
    {
        var stored = GetClueScanner();
        if (IsOfToday(stored))
        {
            callback(stored, null);
            return;
        }
        if (Form() is not { } form)
        {
            callback(null, null);
            return;
        }
        // Set while the response is being stored and read by the callback afterwards; it stays
        // null when storing never happened.
        ClueScanner? fresh = null;
        Fetch(
            ACTION_GET,
            form,
            response => fresh = RefreshClueScanner(new(DeserializeRecord(response, 0)!, DateTimeProvider.UtcNow, Locale)),
            (_, response) => callback(fresh, response)
        );
    }

    /// <summary>
    /// Sends one opinion and ignores the reply. Nothing is saved here, so progress has to be stored
    /// through Save.
    /// </summary>
    public static void RateCifra(Guid cifra, string dica, bool fun, bool revealed, bool skipped)
    {
        if (FormOf(cifra, dica) is not { } form)
            return;
        form.AddField("fun", fun.ToString());
        form.AddField("revealed", revealed.ToString());
        form.AddField("skipped", skipped.ToString());
        Post(ACTION_RATE_CIFRA, form, static _ => { });
    }

    public static void ReportCifra(Guid cifra, string dica, ClueScannerReportCategory category, bool revealed)
    {
        if (FormOf(cifra, dica) is not { } form)
            return;
        form.AddField("category", (int)category);
        form.AddField("revealed", revealed.ToString());
        Post(ACTION_REPORT_CIFRA, form, static _ => { });
    }

    public static void Accept(Action<bool, Response?> callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(false, null);
            return;
        }
        Fetch(
            ACTION_ACCEPT,
            PlayerService.FormOf(player),
            static _ =>
            {
                // Read only when the server has agreed, so that reviews saved while the request
                // was under way are not overwritten.
                var stored = GetClueScanner();
                stored.Accept();
                Save(stored);
            },
            callback
        );
    }

    public static string GetReadMoreUrl() => LinkTo($"{ACTION_MORE}?lang={Locale}");

    /// <summary>The review, while it is offered. Asking also counts the days.</summary>
    public static ClueScanner? CanSeeClueScanner()
    {
        var scanner = GetClueScanner();
        if (
            !scanner.Enabled
            || scanner.Complete
            || PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id).NumeroDoPuzzle < scanner.PuzzleDesbloqueio
        )
            return null;
        // Within the hidden period nothing is offered: with 3 days set, exactly 3.0 days is still
        // hidden and 3.1 is not. Afterwards both dates are cleared, since the old date of last use
        // would hide the review again at once.
        if (DaysSince(UserDefaultsService.GetClueScannerLastDateHidden()) is { } hidden)
        {
            if (hidden <= scanner.QtdDiasFicaEscondido)
                return null;
            UserDefaultsService.SetClueScannerLastDateHidden(DateTime.MinValue);
            UserDefaultsService.SetClueScannerLastDateUsed(DateTime.MinValue);
        }
        // No date of use means that the count has not begun; it starts now and the review is
        // offered. From then on only EnteredClueScanner sets it back.
        if (DaysSince(UserDefaultsService.GetClueScannerLastDateUsed()) is not { } unused)
            EnteredClueScanner();
        else if (unused >= scanner.QtdDiasSemReviewParaEsconder)
        {
            // Read before it is incremented, so 0 means that the player ignored the first offer
            // and more means a later one.
            if (UserDefaultsService.GetClueScannerTimesBlocked() > 0)
                AnalyticsService.CsAppearedRetryFailed();
            else
                AnalyticsService.CsAppearedDidNotEngage();
            UserDefaultsService.SetClueScannerLastDateHidden(DateTimeProvider.UtcNow);
            UserDefaultsService.IncrementClueScannerTimesBlocked();
            return null;
        }
        return scanner;
    }

    /// <summary>
    /// Asks CanSeeClueScanner first, with its effects on the dates. With an unlock at puzzle 10 and
    /// a list of 20 and 30, a player first seen at 12 is invited there, and again at 20 and at 30,
    /// once each.
    /// </summary>
    public static bool ShouldShowModalInvite(int puzzle) =>
        CanSeeClueScanner() is { } scanner
        && (
            puzzle >= scanner.PuzzleDesbloqueio && !UserDefaultsService.GetClueScannerSeenModalOnce()
            || scanner.PuzzlesParaMostrarModal.Contains(puzzle) && !UserDefaultsService.GetClueScannerSeenModalInPuzzle(puzzle)
        );

    /// <summary>
    /// Sets both marks, so that one showing on a listed puzzle does not count as unseen under the
    /// other condition.
    /// </summary>
    public static void RegisterModalShown(int puzzle)
    {
        UserDefaultsService.SetClueScannerSeenModalOnce();
        UserDefaultsService.SetClueScannerSeenModalInPuzzle(puzzle);
    }

    public static void EnteredClueScanner() => UserDefaultsService.SetClueScannerLastDateUsed(DateTimeProvider.UtcNow);

    public static void Save(ClueScanner clueScanner) => Database.Instance.ReplaceAll([clueScanner]);

    public static void DeleteAllClueScanners() => DeleteAll<ClueScanner>();

    static string Locale => LanguageService.GetLanguage()!.Locale;

    /// <summary>
    /// Gives a new, empty scanner when none is stored, so callers need no null check.
    /// </summary>
    static ClueScanner GetClueScanner()
    {
        using var session = new Session();
        return new ClueScannerRepository(session).Get() ?? new();
    }

    /// <summary>The clues of today stay, with all that is done of them.</summary>
    static ClueScanner RefreshClueScanner(ClueScanner news)
    {
        // The settings come from the server and the four values of the day from the store. The
        // incoming object itself is changed, saved and returned.
        var stored = GetClueScanner();
        if (IsOfToday(stored))
            (news.Date, news.ReviewsDone, news.Complete, news.Cifras) = (
                stored.Date,
                stored.ReviewsDone,
                stored.Complete,
                stored.Cifras
            );
        Save(news);
        return news;
    }

    /// <summary>
    /// Days change at midnight UTC, not at the player's: clues fetched at 23:50 UTC are old ten
    /// minutes later.
    /// </summary>
    static bool IsOfToday(ClueScanner scanner) => scanner.Date.ToUniversalTime().Date == DateTimeProvider.UtcNow.Date;

    /// <summary>
    /// Fractions count, so 36 hours are 1.5 days. The default date stands for never and gives null.
    /// </summary>
    static double? DaysSince(DateTime date) =>
        date == default ? null : (DateTimeProvider.UtcNow - date.ToUniversalTime()).TotalDays;

    /// <summary>
    /// Null without a stored player, on which the callers send nothing.
    /// </summary>
    static WebForm? Form()
    {
        if (PlayerService.GetPlayer() is not { } player)
            return null;
        var form = PlayerService.FormOf(player);
        form.AddField("lang", LanguageService.GetLanguage()!.Id);
        form.AddField("country", CountryService.GetCountry()?.CountryCode);
        return form;
    }

    static WebForm? FormOf(Guid clue, string text)
    {
        if (PlayerService.GetPlayer() is not { } player)
            return null;
        var form = PlayerService.FormOf(player);
        form.AddField("country", CountryService.GetCountry()?.CountryCode);
        form.AddField("cifra", clue);
        form.AddField("dica", text);
        return form;
    }
}
