/*
 * Gives access to scheduled records and to PreSorteio, which is found by reward type. Several
 * kinds can be taken one at a time: FindFirst gives a record, and Delete removes it by its id. The
 * reader has to delete it before asking again, or the same record can come back. FindFirst asks
 * for no order, so nothing here promises that the earliest record comes first.
 */
namespace Quorvel.Pelliwick.DataMapper.Repository;

using Quorvel.Pelliwick.Domain;

public sealed class ScheduledAchievementTrackRepository(Session session) : Repository<ScheduledAchievementTrack>(session)
{
    public List<ScheduledAchievementTrack> FindAll() => [.. Collection.FindAll()];

    public ScheduledAchievementTrack? FindFirst() => Collection.First();

    public void Delete(Guid id) => Collection.Delete(id);
}

public sealed class ScheduledClaimAdRewardRepository(Session session) : Repository<ScheduledClaimAdReward>(session)
{
    public ScheduledClaimAdReward? FindFirst() => Collection.First();

    public void Delete(Guid id) => Collection.Delete(id);
}

/// <summary>
/// The pack's id is the key, so scheduling the same pack twice leaves one record, the later one.
/// There is no Delete here; removal goes through the session or Collection.
/// </summary>
public sealed class ScheduledCompletarPackFaseRepository(Session session) : Repository<ScheduledCompletarPackFase>(session)
{
    public ScheduledCompletarPackFase? FindById(Guid packId) => Collection.FindById(packId);

    public List<ScheduledCompletarPackFase> FindAll() => [.. Collection.FindAll()];
}

public sealed class ScheduledConsumableRepository(Session session) : Repository<ScheduledConsumable>(session)
{
    public List<ScheduledConsumable> FindAll() => [.. Collection.FindAll()];

    public ScheduledConsumable? FindById(Guid id) => Collection.FindById(id);

    public void Delete(Guid id) => Collection.Delete(id);
}

public sealed class ScheduledDnaInfoTrackRepository(Session session) : Repository<ScheduledDnaInfoTrack>(session)
{
    public List<ScheduledDnaInfoTrack> FindAll() => [.. Collection.FindAll()];

    public ScheduledDnaInfoTrack? FindFirst() => Collection.First();

    public void Delete(Guid id) => Collection.Delete(id);
}

public sealed class ScheduledRevuRepository(Session session) : Repository<ScheduledRevu>(session)
{
    public ScheduledRevu? Get() => Collection.First();
}

public sealed class PreSorteioRepository(Session session) : Repository<PreSorteio>(session)
{
    /// <summary>
    /// DocumentType.ToColumn turns an enum into its number, so renumbering the members of
    /// ClaimRewardType would change which stored records match.
    /// </summary>
    public PreSorteio? GetByType(ClaimRewardType type) => Collection.FindFirst((nameof(PreSorteio.Type), type));

    public void DeleteByType(ClaimRewardType type) => Collection.DeleteWhere((nameof(PreSorteio.Type), type));
}
