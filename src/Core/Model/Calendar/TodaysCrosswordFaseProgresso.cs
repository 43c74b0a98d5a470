/*
 * Identifies a solved crossword by its day and index alone, with value equality so that Union and
 * Contains recognise equal entries held in different objects.
 */
namespace Quorvel.Pelliwick.Domain.TodaysCrossword;

using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;

public sealed class TodaysCrosswordFaseProgresso : ITodaysCrosswordFaseProgresso, IEquatable<TodaysCrosswordFaseProgresso>
{
    public TodaysCrosswordFaseProgresso() { }

    public TodaysCrosswordFaseProgresso(int day, int fase) => (Day, Fase) = (day, fase);

    public int Day { get; private set; }
    public int Fase { get; private set; } = -1;

    public bool Equals(TodaysCrosswordFaseProgresso? other) => other is not null && (Day, Fase) == (other.Day, other.Fase);

    public override bool Equals(object? other) => Equals(other as TodaysCrosswordFaseProgresso);

    /// <summary>
    /// Must use the same two fields as Equals, or Union would miss duplicates. Day 2 and Fase 1
    /// give 794 ^ 1 = 795.
    /// </summary>
    public override int GetHashCode() => unchecked(Day * 397) ^ Fase;

    /// <summary>
    /// Two arguments select the static object.Equals, which copes with null on either side.
    /// </summary>
    public static bool operator ==(TodaysCrosswordFaseProgresso? left, TodaysCrosswordFaseProgresso? right) =>
        Equals(left, right);

    public static bool operator !=(TodaysCrosswordFaseProgresso? left, TodaysCrosswordFaseProgresso? right) =>
        !Equals(left, right);
}
