/*
 * Keeps the number of crosswords in a month without the crosswords themselves, so the count can be
 * known on its own.
 */
namespace Quorvel.Pelliwick.Domain.TodaysCrossword;

using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;

public sealed class TodaysCrosswordYearMonthResumo : ITodaysCrosswordYearMonthResumo
{
    public TodaysCrosswordYearMonthResumo() { }

    public TodaysCrosswordYearMonthResumo(Guid language, int year, int month, int quantidadeDeFases) =>
        (Language, Year, Month, QuantidadeDeFases) = (language, year, month, quantidadeDeFases);

    public Guid Id { get; private set; } = Guid.NewGuid();
    public Guid Language { get; private set; }
    public int Year { get; private set; }
    public int Month { get; private set; }
    public int QuantidadeDeFases { get; private set; }
    /// <summary>
    /// Set when the object is constructed, in UTC; no method here renews it, so a newer count needs
    /// a new object.
    /// </summary>
    public DateTime DateUpdate { get; private set; } = DateTimeProvider.UtcNow;
}
