/*
 * Keeps the pack collections up to date and tells from which puzzle on packs are open. Updating
 * takes two steps: UpdateCollectionsResumo stores light summaries with versions and the settings,
 * then GetCollections fetches the full collections whose version lags behind. The settings must
 * have been stored once before the unlock methods are asked. What is read comes from the local
 * store, also right after a fetch.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;

/// <summary>Puzzles on a theme, in packs, and these in collections. Only some languages have them.</summary>
public abstract partial class PacksService : BaseService
{
    const string PACK_CONTROLLER = "Pack";
    const string ACTION_GET_PACK_COLLECTION_RESUMO = PACK_CONTROLLER + "/CollectionResumo";
    const string ACTION_GET_PACK_COLLECTIONS = PACK_CONTROLLER + "/GetCollections";
    const string ACTION_GET_PACK = PACK_CONTROLLER + "/Pack";
    const string ACTION_COMPLETAR_PACK_FASES = PACK_CONTROLLER + "/CompletarPackFases";
    const string ACTION_GET_MODAL_NOVOS_PACKS = PACK_CONTROLLER + "/ModalNovosPacks";
    const string ACTION_BUY_PUZZLE = PACK_CONTROLLER + "/BuyPuzzle";
    /// <summary>
    /// Used to round up to whole groups: if packs open at puzzle 20, (20 + 4) / 5 gives group 4,
    /// and at puzzle 21, 25 / 5 gives group 5.
    /// </summary>
    const int PuzzlesPerGroup = 5;

    public static PackConfig? GetPackConfig()
    {
        using var session = new Session();
        return new PackConfigRepository(session).GetPackConfig();
    }

    /// <summary>
    /// The setting counts the puzzles to be solved first, so 20 means that puzzle 21 opens the
    /// packs. Throws if no settings were stored yet.
    /// </summary>
    public static int PuzzleWherePacksAreUnlocked() =>
        (GetPackConfig() ?? throw new InvalidOperationException("the packs have no settings yet")).PuzzleParaLiberarPacks + 1;

    /// <summary>Counted from 1; 0 when no puzzle has to be solved first.</summary>
    public static int GroupWherePacksAreUnlocked() =>
        Math.Max(0, (PuzzleWherePacksAreUnlocked() + PuzzlesPerGroup - 1) / PuzzlesPerGroup);

    /// <summary>
    /// The language is checked first, so one without packs does not need the settings, whose
    /// absence would throw. With a setting of 20, the area is blocked while the puzzle number is 20
    /// or less.
    /// </summary>
    public static bool ShouldShowBlockedPacksArea() =>
        !LanguageService.PacksPagosDisponiveis()
        || PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id).NumeroDoPuzzle < PuzzleWherePacksAreUnlocked();

    /// <param name="lastProgress">The number of the puzzle that has just been solved.</param>
    public static void SendAnalyticsIfPacksTabWasJustUnlocked(int lastProgress)
    {
        // Equality, not a lower bound, ties the event to one puzzle: with a setting of 20 it is
        // sent when 20 has been solved, and not again at 21.
        if (LanguageService.PacksPagosDisponiveis() && PuzzleWherePacksAreUnlocked() == lastProgress + 1)
            AnalyticsService.UnlockedPacksTab();
    }

    public static bool PlayerHasEnteredPackCollectionScreen() => UserDefaultsService.HasPlayerEnteredPackCollectionScreen();

    public static void UpdateCollectionsResumo(Action<bool, Response?>? callback)
    {
        // With no player or no packs in this language nothing is fetched, and the callback gets
        // the state of the local player data instead.
        if (PlayerService.GetPlayer() is not { } player || !LanguageService.PacksPagosDisponiveis())
        {
            callback?.Invoke(PlayerService.CheckLocal(), null);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField("lang", LanguageService.GetLanguage()!.Id);
        Fetch(
            ACTION_GET_PACK_COLLECTION_RESUMO,
            form,
            static response =>
            {
                var record = ParseRecord(response, 0)!;
                var summaries = record["Collections"].AsRecords(static summary => new PackCollectionResumo(summary));
                var config = new PackConfig(record["Config"].AsObject());
                // Summaries and settings come from one answer and are replaced together. Old
                // summaries go away, so a collection that the server no longer lists is not asked
                // for again.
                Database.Instance.Store.Together(() =>
                {
                    using var session = new Session();
                    session.ReplaceAll(summaries);
                    session.ReplaceAll([config]);
                });
            },
            callback
        );
    }

    public static bool CheckPackCollectionsResumos()
    {
        using var session = new Session();
        // A language without packs has nothing to wait for and counts as complete.
        return !LanguageService.PacksPagosDisponiveis() || new PackCollectionResumoRepository(session).FindAll().Any();
    }

    /// <summary>
    /// Gives all collections and how far the player is in their packs, after those that have changed were fetched. There is no
    /// answer when nothing was asked.
    /// </summary>
    public static void GetCollections(Action<List<PackCollection>, List<PackProgresso>, Response?> callback)
    {
        // Depends on the summaries stored by UpdateCollectionsResumo; without them nothing seems
        // changed and the stored collections are given as they are.
        var changed = ChangedCollections();
        if (changed.Count == 0 || !InternetService.Instance.HasInternet() || PlayerService.GetPlayer() is not { } player)
        {
            Finish(null);
            return;
        }
        AnalyticsService.CrashlyticsLog("[PacksService] Will try to update collections: " + string.Join(" ; ", changed));
        var form = PlayerService.FormOf(player);
        form.AddField("lang", LanguageService.GetLanguage()!.Id);
        form.AddField("collectionIds", changed);
        Fetch(
            ACTION_GET_PACK_COLLECTIONS,
            form,
            response =>
            {
                var record = ParseRecord(response, 0)!;
                var collections = record["Collections"].AsRecords(static collection => new PackCollection(collection));
                // The same records are read a second time as summaries, so that both stored
                // versions agree and ChangedCollections does not pick the collection again.
                var summaries = record["Collections"].AsRecords(static collection => new PackCollectionResumo(collection));
                var progress = record.GetValueOrDefault("Progressos") is { } sent
                    ? sent.AsRecords(static one => new PackProgresso(one))
                    : [];
                // Leaves before the deletion below, which would otherwise remove each requested
                // collection with nothing to put in its place.
                if (collections.Count == 0)
                {
                    AnalyticsService.CrashlyticsCrash(
                        new InvalidOperationException("[PacksService] Pack/GetCollections returned 0 collections to update.")
                    );
                    return;
                }
                Database.Instance.Store.Together(() =>
                {
                    using var session = new Session();
                    // A requested collection that the answer leaves out is gone after this. Its
                    // summary must go too, or ChangedCollections would find it without a
                    // collection and ask for it at each call.
                    foreach (var id in changed)
                    {
                        session.Delete<PackCollection>(id);
                        session.Delete<PackCollectionResumo>(id);
                    }
                    session.SaveAll(collections);
                    session.SaveAll(summaries);
                    foreach (var one in progress)
                        SincronizarPackProgresso(session, one);
                });
            },
            (_, response) => Finish(response)
        );

        // Reads everything anew in its own session, so the callback sees what was just written, or
        // the old state after a failed request.
        void Finish(Response? response)
        {
            using var session = new Session();
            callback(
                [.. new PackCollectionRepository(session).FindAll()],
                new PackProgressoRepository(session).FindAll(),
                response
            );
        }
    }

    /// <summary>
    /// Packs already opened, their progress and the settings are not touched here.
    /// </summary>
    public static void DeleteAllPackCollectionRelatedContent()
    {
        DeleteAll<ModalNovosPacks>();
        DeleteAll<PackCollection>();
        DeleteAll<PackCollectionResumo>();
    }

    /// <summary>
    /// A collection counts as changed if it is not stored or its version is lower than the
    /// summary's: stored 2 against 3 is fetched, 3 against 3 is not.
    /// </summary>
    static List<Guid> ChangedCollections()
    {
        using var session = new Session();
        var versions = new PackCollectionRepository(session)
            .FindAll()
            .ToDictionary(static collection => collection.Id, static collection => collection.Versao);
        return
        [
            .. new PackCollectionResumoRepository(session)
                .FindAll()
                .Where(summary => !versions.TryGetValue(summary.Id, out var version) || version < summary.Versao)
                .Select(static summary => summary.Id),
        ];
    }
}
