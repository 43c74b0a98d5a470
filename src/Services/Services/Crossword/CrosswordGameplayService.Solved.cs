/*
 * Handles what follows a move: an unfinished board is simply saved, while a solved one is deleted
 * and recorded in the month's progress, today's list and the month's calendar. SaveAndSyncPuzzle
 * leads through this, with NoteInCalendar doing the database work and reporting what was new. The
 * solve is then passed to the calendar service, which tells the server.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain.Crossword;
using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;
using Quorvel.Pelliwick.Domain.TodaysCrossword;
using Quorvel.Pelliwick.Service.Interface;

// A solved board goes; the calendar remembers it.
public sealed partial class CrosswordGameplayService
{
    void Save() => Database.Instance.Save((PuzzleCrossword)Board);

    void SaveAndSyncPuzzle()
    {
        if (!Board.IsComplete())
        {
            Save();
            return;
        }
        var (first, month) = (true, false);
        Database.Instance.Store.Together(() => (first, month) = NoteInCalendar());
        // A replay skips this, but is still reported and passed on below.
        if (first)
        {
            GetService<ILibraryService>().AtualizarRevuNoPuzzleComplete();
            if (month)
                AnalyticsService.TcMonthArchiveComplete(Board.Year, Board.Month);
        }
        // SessionStop saves only unfinished boards, so it doesn't bring back the board just
        // deleted.
        SessionStop();
        AnalyticsService.PuzzleComplete(Board);
        calendar.CompletarPuzzleCrossword(Board.Year, Board.Month, Board.Day, Board.Fase, Board.Language);
    }

    /// <returns>Whether the crossword was not known as solved, and whether a past month is complete with it.</returns>
    (bool First, bool WholeMonth) NoteInCalendar()
    {
        var (language, year, month, day, fase) = (Board.Language, Board.Year, Board.Month, Board.Day, Board.Fase);
        using var session = new Session();
        new PuzzleCrosswordRepository(session).Delete(Board.Id);

        var progress = new TodaysCrosswordYearMonthProgressRepository(session).GetByLanguageYearMonth(language, year, month)
            ?? new(language, year, month, []);
        // It can have been solved on another device, too.
        var first = !progress.CompletouFase(day, fase);
        progress.CompletarFase(new TodaysCrosswordFaseProgresso(day, fase));
        session.Save(progress);

        if (
            new TodaysCrosswordDailyPuzzlesRepository(session).Get(language) is { } today
            && (today.Year, today.Month) == (year, month)
            && Find(today.Fases) is { } card
        )
        {
            today.CompletarFase(card);
            session.Save(today);
        }

        // Without the stored month there is no list to check for completeness, so that part is
        // false.
        if (new TodaysCrosswordYearMonthRepository(session).GetByLanguageYearMonth(language, year, month) is not { } known)
            return (first, false);
        var entry = Find(known.Fases);
        // Must be read before CompletarFase below marks the entry. A crossword missing from the
        // progress but already Completo here is not a first solve.
        first &= entry is not { Status: CrosswordStatus.Completo };
        if (entry is not null)
        {
            entry.CompletarFase();
            session.Save(known);
        }
        var now = DateTimeProvider.Today;
        // With 30 of 30 solved in a past month this is true, with 29 it is false, and for the
        // current month it is false either way. The count is checked because All is true for an
        // empty list.
        return (
            first,
            (now.Year, now.Month) != (year, month)
                && known.Fases.Count > 0
                && known.Fases.All(static one => one.Status == CrosswordStatus.Completo)
        );

        ITodaysCrosswordFase? Find(IEnumerable<ITodaysCrosswordFase> entries) =>
            entries.FirstOrDefault(one => (one.Day, one.IndiceDaFase) == (day, fase));
    }
}
