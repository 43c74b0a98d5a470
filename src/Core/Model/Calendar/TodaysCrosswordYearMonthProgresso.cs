/*
 * Records which crosswords of a month are solved, each one once by day and index. Local
 * completions and the server's progress meet in the same list, and entries are only ever added.
 */
namespace Quorvel.Pelliwick.Domain.TodaysCrossword;

using System.Text.Json.Serialization;
using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;

public sealed class TodaysCrosswordYearMonthProgresso : ITodaysCrosswordYearMonthProgresso
{
    public TodaysCrosswordYearMonthProgresso() { }

    public TodaysCrosswordYearMonthProgresso(Guid language, int year, int month, List<ITodaysCrosswordFaseProgresso> fases) =>
        (Language, Year, Month, _fases) = (language, year, month, fases);

    public Guid Id { get; private set; } = Guid.NewGuid();
    public Guid Language { get; private set; }
    public int Year { get; private set; }
    public int Month { get; private set; }

    [JsonInclude]
    List<ITodaysCrosswordFaseProgresso> _fases { get; set; } = [];

    public IReadOnlyList<ITodaysCrosswordFaseProgresso> Fases => _fases.AsReadOnly();

    /// <summary>
    /// Local entries come first and survive even if the server lacks them: (3, 0), (3, 1) joined
    /// with (3, 1), (4, 0) gives three entries.
    /// </summary>
    public void SincronizarComBackend(ITodaysCrosswordYearMonthProgresso progressoDoBackend) =>
        _fases = [.. _fases.Union(progressoDoBackend.Fases)];

    public void CompletarFase(ITodaysCrosswordFaseProgresso fase)
    {
        // Contains compares by value, so completing the same crossword again changes nothing.
        if (!_fases.Contains(fase))
            _fases.Add(fase);
    }

    public bool CompletouFase(int day, int indiceDaFase) => _fases.Exists(fase => (fase.Day, fase.Fase) == (day, indiceDaFase));
}
