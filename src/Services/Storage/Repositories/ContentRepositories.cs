/*
 * Reads and deletes content records such as Mundo, Puzzle and Pack, along with server strings and
 * pack progress. FindById serves the records whose key is known, and pairs of property name and
 * value serve the other lookups. What such pairs cannot express, like a search in nested lists or
 * a sort, is done in memory over the whole collection. MundoRepository and PuzzleRepository ask
 * for an index in their constructors, before any query can run.
 */
namespace Quorvel.Pelliwick.DataMapper.Repository;

using Quorvel.Pelliwick.Domain;

public sealed class MundoRepository : Repository<Mundo>
{
    /// <summary>
    /// Numero is the property that both lookups with a language start from, hence the index on it.
    /// </summary>
    public MundoRepository(Session session)
        : base(session) => Collection.EnsureIndex(nameof(Mundo.Numero));

    public Mundo? GetMundoByNumeroAndLanguage(int numero, Guid language) =>
        Collection.FindFirst((nameof(Mundo.Numero), numero), (nameof(Mundo.Language), language));

    /// <summary>
    /// Both values must match, so a Mundo with the same Numero in another language stays.
    /// </summary>
    public void DeleteMundoByNumeroAndLanguage(int numero, Guid language) =>
        Collection.DeleteWhere((nameof(Mundo.Numero), numero), (nameof(Mundo.Language), language));

    public IEnumerable<Mundo> FindAll() => Collection.FindAll();

    /// <summary>
    /// The puzzle ids lie two lists deep, in the Fases of each of the GruposDeFases, so whole
    /// records are read; the search ends at the first match.
    /// </summary>
    public bool ExistsMundoWithPuzzleId(Guid puzzle) =>
        FindAll().Any(mundo => mundo.GruposDeFases.Exists(grupo => grupo.Fases.Exists(fase => fase.Puzzle == puzzle)));
}

public sealed class MundoResumoRepository(Session session) : Repository<MundoResumo>(session)
{
    public MundoResumo? GetMundoResumoByNumeroAndLanguage(int numero, Guid language) =>
        Collection.FindFirst((nameof(MundoResumo.Numero), numero), (nameof(MundoResumo.Language), language));

    public void DeleteMundoResumoByLanguage(Guid language) => Collection.DeleteWhere((nameof(MundoResumo.Language), language));

    public IEnumerable<MundoResumo> FindAll() => Collection.FindAll();
}

public sealed class MundoAssetRepository(Session session) : Repository<MundoAsset>(session)
{
    /// <summary>
    /// The number is itself the key, so there is at most one MundoAsset for each number, whatever
    /// the language.
    /// </summary>
    public MundoAsset? GetMundoAsset(int numeroDoMundo) => Collection.FindById(numeroDoMundo);

    public IEnumerable<MundoAsset> FindAll() => Collection.FindAll();
}

public sealed class MundoCountdownRepository(Session session) : Repository<MundoCountdown>(session)
{
    /// <summary>
    /// The language is the key, so saving another countdown for it replaces the one before.
    /// </summary>
    public MundoCountdown? GetMundoCountdown(Guid language) => Collection.FindById(language);
}

public sealed class PuzzleRepository : Repository<Puzzle>
{
    /// <summary>
    /// The index is on the property that both bucket queries below filter by.
    /// </summary>
    public PuzzleRepository(Session session)
        : base(session) => Collection.EnsureIndex(nameof(Puzzle.RandomBucket));

    public Puzzle? GetPuzzle(Guid id) => Collection.FindById(id);

    public IEnumerable<Guid> FindAllIds() => Collection.FindIds();

    public void Delete(Guid id) => Collection.Delete(id);

    /// <summary>
    /// True for an empty collection too, so it does not show that there are puzzles at all.
    /// </summary>
    public bool AllPuzzlesHaveRandomBucket() => !GetPuzzlesWithoutRandomBuckets().Any();

    /// <summary>
    /// Those stored before there were buckets; each has drawn one while it was read, which lasts once it is saved.
    /// </summary>
    public IEnumerable<Puzzle> GetPuzzlesWithoutRandomBuckets() => Collection.Find((nameof(Puzzle.RandomBucket), null));

    /// <summary>
    /// The bounds may come in either order: 30 and 10 ask for the same range as 10 and 30.
    /// </summary>
    public IEnumerable<Guid> GetPuzzlesIdsBetweenBuckets(int startBucket, int endBucket) =>
        Collection.FindIds(nameof(Puzzle.RandomBucket), Math.Min(startBucket, endBucket), Math.Max(startBucket, endBucket));
}

public sealed class ServerStringRepository(Session session) : Repository<ServerString>(session)
{
    public int Count => Collection.Count;

    public ServerString? GetServerString(string key) => Collection.FindById(key);
}

public sealed class PackRepository(Session session) : Repository<Pack>(session)
{
    public Pack? GetPack(Guid id) => Collection.FindById(id);

    /// <summary>
    /// The list is filled before it is returned, so it can still be used after the session is
    /// disposed.
    /// </summary>
    public List<Pack> FindAll() => [.. Collection.FindAll()];

    /// <summary>
    /// Packs with a time of 0 or less are left out, so fewer than howMany may come back. Sorting
    /// comes before Take: times 5, 0, 9 and 7 with howMany 2 give the packs with 9 and 7, in that
    /// order.
    /// </summary>
    public List<Pack> GetLastInteractedPacks(int howMany) =>
        [
            .. Collection
                .FindAll()
                .Where(static pack => pack.LastInteractionTime > 0)
                .OrderByDescending(static pack => pack.LastInteractionTime)
                .Take(howMany),
        ];
}

public sealed class PackCollectionRepository(Session session) : Repository<PackCollection>(session)
{
    public IEnumerable<PackCollection> FindAll() => Collection.FindAll();

    public void DeleteCollectionsWithLanguage(Guid languageId) =>
        Collection.DeleteWhere((nameof(PackCollection.Language), languageId));
}

public sealed class PackCollectionResumoRepository(Session session) : Repository<PackCollectionResumo>(session)
{
    public IEnumerable<PackCollectionResumo> FindAll() => Collection.FindAll();
}

public sealed class PackProgressoRepository(Session session) : Repository<PackProgresso>(session)
{
    public PackProgresso? GetPackProgresso(Guid id) => Collection.FindById(id);

    public List<PackProgresso> FindAll() => [.. Collection.FindAll()];
}

public sealed class ModalNovosPacksRepository(Session session) : Repository<ModalNovosPacks>(session)
{
    public ModalNovosPacks? GetByLanguage(Guid language) => Collection.FindFirst((nameof(ModalNovosPacks.Language), language));
}
