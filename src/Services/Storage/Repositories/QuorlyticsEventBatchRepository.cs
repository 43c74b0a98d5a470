/*
 * Gives the oldest or newest event batches by DateCreated, and counts batches and events.
 */
namespace Quorvel.Pelliwick.DataMapper.Repository;

using Quorvel.Pelliwick.Service.Model;

public sealed class QuorlyticsEventBatchRepository(Session session) : Repository<QuorlyticsEventBatch>(session)
{
    public QuorlyticsEventBatch? GetFirst() => GetOldest(1).FirstOrDefault();

    /// <summary>
    /// The sort runs when the result is enumerated, and again each time; fewer than amount come
    /// back when fewer are stored.
    /// </summary>
    public IEnumerable<QuorlyticsEventBatch> GetOldest(int amount) =>
        Collection.FindAll().OrderBy(static batch => batch.DateCreated).Take(amount);

    public QuorlyticsEventBatch? GetLast() =>
        Collection.FindAll().OrderByDescending(static batch => batch.DateCreated).FirstOrDefault();

    public int CountBatches() => Collection.Count;

    /// <summary>
    /// Batches with 3, 0 and 4 events give 7, where CountBatches gives 3.
    /// </summary>
    public int CountEvents() => Collection.FindAll().Sum(static batch => batch.Events.Count);
}
