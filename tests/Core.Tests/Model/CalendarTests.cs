namespace Quorvel.Pelliwick.Tests.Model;

using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;
using Quorvel.Pelliwick.Domain.TodaysCrossword;

public sealed class CalendarTests
{
    static TodaysCrosswordFase Crossword(int day, int index, CrosswordStatus status = CrosswordStatus.Comprado) =>
        new(Guid.NewGuid(), day, index, CrosswordTamanho.Small, status, 1);

    static string Show(System.Collections.Generic.IEnumerable<ITodaysCrosswordFaseProgresso> solved) =>
        string.Join(' ', solved.Select(fase => $"{fase.Day}-{fase.Fase}"));

    [Fact]
    public void What_is_solved_here_and_elsewhere_comes_together_once()
    {
        var month = new TodaysCrosswordYearMonthProgresso(Guid.Empty, 2026, 3, [new TodaysCrosswordFaseProgresso(1, 0)]);
        month.CompletarFase(new TodaysCrosswordFaseProgresso(2, 0));
        month.CompletarFase(new TodaysCrosswordFaseProgresso(2, 0));
        month.SincronizarComBackend(
            new TodaysCrosswordYearMonthProgresso(
                Guid.Empty,
                2026,
                3,
                [new TodaysCrosswordFaseProgresso(2, 0), new TodaysCrosswordFaseProgresso(5, 1)]
            )
        );
        Assert.Equal("1-0 2-0 5-1", Show(month.Fases));
        Assert.True(month.CompletouFase(5, 1));
        Assert.False(month.CompletouFase(1, 5));

        var waiting = new ScheduledTodaysCrosswordYearMonthProgress(
            Guid.Empty,
            2026,
            3,
            [new TodaysCrosswordFaseProgresso(5, 1)]
        );
        waiting.AdicionarFases(month.Fases);
        Assert.Equal("5-1 1-0 2-0", Show(waiting.Fases));
    }

    [Fact]
    public void A_crossword_keeps_its_place_in_the_month()
    {
        var month = new TodaysCrosswordYearMonth(
            Guid.Empty,
            2026,
            3,
            [Crossword(1, 0), Crossword(1, 1, CrosswordStatus.Bloqueado), Crossword(2, 0)]
        );
        month.UpdateFase(Crossword(1, 1));
        month.UpdateFase(Crossword(3, 0));
        Assert.Equal(["1-0", "1-1", "2-0", "3-0"], month.Fases.Select(fase => $"{fase.Day}-{fase.IndiceDaFase}"));
        Assert.All(month.Fases, fase => Assert.Equal(CrosswordStatus.Comprado, fase.Status));
    }

    [Fact]
    public void Only_a_crossword_of_today_can_be_solved_today()
    {
        var today = new TodaysCrosswordDailyPuzzles(Guid.NewGuid(), 2026, 3, [Crossword(1, 0)], TimeSpan.Zero);
        today.CompletarFase(Crossword(1, 0));
        Assert.Equal(CrosswordStatus.Comprado, today.Fases[0].Status);
        today.CompletarFase(today.Fases[0]);
        Assert.Equal(CrosswordStatus.Completo, today.Fases[0].Status);
    }
}
