/*
 * Carries one calendar crossword, whose state changes after construction only through its
 * completion.
 */
namespace Quorvel.Pelliwick.Domain.TodaysCrossword;

using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;

public sealed class TodaysCrosswordFase : ITodaysCrosswordFase
{
    public TodaysCrosswordFase() { }

    public TodaysCrosswordFase(
        Guid puzzleId,
        int day,
        int indiceDaFase,
        CrosswordTamanho tamanho,
        CrosswordStatus status,
        int versao
    )
    {
        (PuzzleId, Day, IndiceDaFase) = (puzzleId, day, indiceDaFase);
        (Tamanho, Status, Versao) = (tamanho, status, versao);
    }

    public Guid PuzzleId { get; private set; }
    public int Day { get; private set; }
    /// <summary>
    /// Stays -1 when the parameterless constructor is used, because 0 could pass for a real index.
    /// </summary>
    public int IndiceDaFase { get; private set; } = -1;
    public CrosswordTamanho Tamanho { get; private set; }
    public CrosswordStatus Status { get; private set; }
    public int Versao { get; private set; }

    /// <summary>
    /// Changes this object in place, so each list that holds it sees the new status; it works from
    /// any status and can be repeated.
    /// </summary>
    public void CompletarFase() => Status = CrosswordStatus.Completo;
}
