/*
 * Gets solved crosswords to the server, even if the first try fails. CompletarPuzzleCrossword
 * stores the solve in the queue and then sends its month; TrackearFasesCrosswordAgendadas sends
 * the months still waiting. Each request carries the month's whole progress, not just the queued
 * part. Its answer is joined to the local progress, and only then are the sent entries taken from
 * the queue.
 */
namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain.TodaysCrossword;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using Answer = Quorvel.Pelliwick.Service.Model.TodaysCrossword;

// Solved crosswords wait in a queue, by month, until the server knows of them.
public sealed partial class PuzzleCrosswordService
{
    public void CompletarPuzzleCrossword(int year, int month, int day, int fase, Guid language)
    {
        var solved = new TodaysCrosswordFaseProgresso(day, fase);
        // There is one queue entry for a language and month, and further solves are added to it.
        // It is saved before anything is sent, so a failed request loses nothing.
        var waiting = WaitingOf(language, year, month) ?? new(language, year, month, []);
        waiting.AdicionarFases([solved]);
        Database.Instance.Save(waiting);
        SincronizarPuzzlesCompletosDoMes(year, month, language);
    }

    public void TrackearFasesCrosswordAgendadas()
    {
        if (!InternetService.Instance.HasInternet())
            return;
        var language = Language;
        using var session = new Session();
        // Only months of the current language are sent. ToList ends the query before requests
        // start that change the same queue.
        foreach (var waiting in new ScheduledTodaysCrosswordYearMonthRepository(session).GetByLanguage(language).ToList())
            SincronizarPuzzlesCompletosDoMes(waiting.Year, waiting.Month, language);
    }

    static void SincronizarPuzzlesCompletosDoMes(int year, int month, Guid language)
    {
        // Needs the month's progress to be stored already, as NoteInCalendar does before it calls
        // this service. Without it nothing is sent and the queue stays.
        if (PlayerService.GetPlayer() is not { } player || ProgressOf(language, year, month) is not { } progress)
            return;
        // The same text goes into the hash and into the field ts, so it is made only once.
        var moment = DateTimeProvider.UtcNow.ToString("o", CultureInfo.InvariantCulture);
        // Day 14 with fase 2 becomes 14-2. The same strings are used for the fields and for the
        // hash.
        string[] pairs =
        [
            .. progress.Fases.Select(static solved => string.Create(CultureInfo.InvariantCulture, $"{solved.Day}-{solved.Fase}")),
        ];
        var secret = SharedSecret.Current;
        var form = PlayerService.FormOf(player);
        for (var i = 0; i < pairs.Length; i++)
            form.AddField($"diaFases[{i}]", pairs[i]);
        form.AddField("lang", language);
        form.AddField("country", CountryService.GetCountry()!.CountryCode);
        // The order of the parts, the leading space and the semicolons between pairs, as in
        // 14-2;15-1, all shape the hash. Changing any of them gives a different value for the same
        // data.
        form.AddField(
            "hsh",
            MD5Helper.CalculateMD5Hash(
                string.Create(
                    CultureInfo.InvariantCulture,
                    $" {player.Token}{secret.Word("crossword.1", 4)}{year}{secret.Word("crossword.2", 5)}"
                        + $"{string.Join(';', pairs)}{secret.Word("crossword.3", 7)}{month}{moment}"
                )
            )
        );
        form.AddField("ts", moment);
        form.AddField("year", year);
        form.AddField("month", month);
        Fetch(
            ApiEndpoint.CrosswordCompletarCrosswordFase.Url,
            form,
            response =>
            {
                var known = (TodaysCrosswordYearMonthProgresso)
                    PuzzleCrosswordHelper.ToDomain(First<Answer.TodaysCrosswordYearMonthProgresso>(response), language);
                // The progress is joined before the queue is cleared, so a failure while joining
                // leaves the entries waiting.
                Database.Instance.Store.Together(() =>
                {
                    SincronizarCrosswordProgressoMes(known);
                    RemoverAgendamentoCrosswordCompleto(progress);
                });
            },
            null
        );
    }

    /// <summary>Takes from the queue what was sent. What was solved meanwhile stays in it.</summary>
    static void RemoverAgendamentoCrosswordCompleto(TodaysCrosswordYearMonthProgresso sent)
    {
        if (WaitingOf(sent.Language, sent.Year, sent.Month) is not { } waiting)
            return;
        // The entry is deleted and, if needed, made anew with the rest. With 14-1, 14-2 and 15-1
        // waiting and the first two sent, only 15-1 is queued again.
        Database.Instance.Delete<ScheduledTodaysCrosswordYearMonthProgress>(waiting.Id);
        if (waiting.Fases.Except(sent.Fases).ToList() is { Count: > 0 } left)
            Database.Instance.Save(
                new ScheduledTodaysCrosswordYearMonthProgress(waiting.Language, waiting.Year, waiting.Month, left)
            );
    }

    /// <summary>Joins what the server knows to what is known here.</summary>
    static void SincronizarCrosswordProgressoMes(TodaysCrosswordYearMonthProgresso received)
    {
        var known = ProgressOf(received.Language, received.Year, received.Month);
        // Local progress takes in the received one and is saved; without any, the received one is
        // stored as it came.
        known?.SincronizarComBackend(received);
        Database.Instance.Save(known ?? received);
    }

    static ScheduledTodaysCrosswordYearMonthProgress? WaitingOf(Guid language, int year, int month)
    {
        using var session = new Session();
        return new ScheduledTodaysCrosswordYearMonthRepository(session).GetByLanguageYearMonth(language, year, month);
    }
}
