/*
 * Offers packs of puzzles, grouped into collections, and records which places of each pack a
 * player has solved. PacksFor chooses packs by the language of the call and the player's day, and
 * the lists of collections and news build on it. A single pack is looked up by Find, and its
 * puzzles come from the adventure and leave encrypted. Solved places come back through
 * CompletarPackFases with a hash, are merged into player.Packs, and are read from there by
 * Progress.
 */
namespace Quorvel.Pelliwick.Server.Players;

using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Secrets;
using Quorvel.Pelliwick.Server.Web;

/// <summary>Hands out packs of puzzles, and remembers what is solved of them.</summary>
sealed class Packs(PlayerStore players, Adventure adventure, Cipher cipher, SharedSecret secret)
{
    const int LastPuzzleWithoutPacks = 10;
    const int PictureSize = 256;
    /// <summary>
    /// The news shows at most this many packs, taken from the newest day alone.
    /// </summary>
    const int PacksInNews = 3;

    /// <summary>The endings of the pictures, for phones and tablets.</summary>
    static readonly string[] Sizes = ["@2x.png", "@2x~ipad.png"];

    public void AddTo(Routes routes)
    {
        // Sends only ids and versions, which lets a game see what has changed and ask for just
        // those collections through GetCollections.
        routes.Post("Pack/CollectionResumo", (call, player) => new JsonObject
            {
                ["Collections"] = new JsonArray([
                    .. Collections(call, player)
                        .Select(static collection => new JsonObject
                        {
                            ["Id"] = collection.Key,
                            ["Versao"] = VersionOf(collection),
                        }),
                ]),
                // Every puzzle is free, and costs nothing.
                ["Config"] = new JsonObject
                {
                    ["CustoPuzzle"] = 0,
                    ["Textos"] = new JsonArray(Pack.Banner(call.Language)),
                    ["PuzzleParaLiberarPacks"] = LastPuzzleWithoutPacks,
                },
            });
        routes.Post("Pack/ModalNovosPacks", call =>
        {
            // A player is not required here. When the token leads to nobody, player is null and
            // PacksFor lists every pack of the language.
            var player = players.IdOf(call.IdOrNone("token")) is { } id ? players.Get(id) : null;
            // Sorted by day so that the last pack belongs to the newest day. Packs of the same day
            // keep their order from Pack.All.
            var packs = PacksFor(call, player).OrderBy(static pack => pack.Day).ToList();
            // Without packs there is no last one to compare with, so the answer is null. With one
            // pack of day 1 and four of day 8, the version is 5 and the last three of day 8 are
            // named.
            return packs.Count == 0
                ? null
                : new JsonObject
                {
                    // Games tell of a higher version once.
                    ["Versao"] = packs.Count,
                    ["Language"] = call.Language.Id,
                    ["Packs"] = new JsonArray([
                        .. packs
                            .Where(pack => pack.Day == packs[^1].Day)
                            .TakeLast(PacksInNews)
                            .Select(pack => new JsonObject { ["Nome"] = pack.Title, ["Icone"] = PictureOf(call, pack) }),
                    ]),
                };
        });
        routes.Post("Pack/GetCollections", (call, player) =>
        {
            // An id that is no Guid becomes Guid.Empty instead of failing the request. Ids that
            // match no collection of this player are left out of the answer without an error.
            var asked = call.Texts("collectionIds")
                .Select(id => Guid.TryParse(id, out var known) ? known : Guid.Empty)
                .ToHashSet();
            // Kept as a list because it is gone through twice, for the collections and for the
            // progress in their packs.
            var collections = Collections(call, player).Where(collection => asked.Contains(collection.Key)).ToList();
            return new JsonObject
            {
                ["Collections"] = new JsonArray([.. collections.Select(collection => Record(call, collection))]),
                ["Progressos"] = new JsonArray([
                    .. collections.SelectMany(collection => collection).Select(pack => Progress(player, pack)),
                ]),
            };
        });
        routes.Post("Pack/Pack", (call, player) =>
        {
            var pack = Find(call);
            // Summary makes a new object each time, so the list of puzzles added here does not
            // show up in other answers.
            var record = Summary(call, pack);
            record["Fases"] = new JsonArray([
                .. Puzzles(pack)
                    .Select(
                        (puzzle, place) =>
                            new JsonObject
                            {
                                ["Puzzle"] = puzzle.Id,
                                ["Indice"] = place,
                                ["Free"] = true,
                                ["Comprada"] = false,
                            }
                    ),
            ]);
            // The puzzles stand in the same order as the entries of "Fases", so the one with
            // "Indice" 2 is the third here. The JSON is encrypted as a whole.
            return cipher.Encrypt(
                new JsonObject
                {
                    ["Pack"] = record,
                    ["Progresso"] = Progress(player, pack),
                    ["Puzzles"] = new JsonArray([.. Puzzles(pack).Select(puzzle => puzzle.ToJson())]),
                }.ToJsonString()
            );
        });
        // Takes the same places as "Indice" above, counted from 0.
        routes.Post("Puzzle/GetPackPuzzle", call =>
            cipher.Encrypt(Puzzles(Find(call))[call.Number("fase", 0, Pack.Size - 1)].ToJson().ToJsonString())
        );
        routes.Post("Pack/CompletarPackFases", (call, player) =>
        {
            var pack = Find(call);
            // Kept as an array because the places are needed twice: for the hash, in the order in
            // which they were sent, and for the solved ones.
            var places = call.Numbers("fases", 0, Pack.Size - 1).ToArray();
            // Checked before anything is stored. Places 0, 1 and 4 enter the text as ";0;1;4;",
            // followed by ts, and one more secret word follows when comp is set. The game has to
            // join the same parts in the same order.
            call.CheckHash(
                $"{secret.Word("pack.1", 1)}{call.Id("token")}{secret.Word("pack.2", 5)}{pack.Id}{secret.Word("pack.3", 5)}"
                    + $";{string.Join(';', places)};{call.Text("ts")}{(call.Flag("comp") ? secret.Word("pack.4", 8) : "")}"
            );
            // The entry for a pack is made with the first report about it.
            if (!player.Packs.TryGetValue(pack.Id, out var solved))
                player.Packs[pack.Id] = solved = [];
            // Places are only added. A report that arrives twice changes nothing, and one that
            // lacks earlier places does not take them away.
            solved.UnionWith(places);
            return Progress(player, pack);
        });
        routes.Post("Pack/BuyPuzzle", (call, player) =>
        {
            // Called for its check alone; which place was asked for makes no difference to the
            // answer.
            call.Number("indiceFase", 0, Pack.Size - 1);
            // Also only a check: a pack that does not exist is refused.
            _ = Find(call);
            // Reports every place of the pack as bought, from 0 to Pack.Size - 1, and takes no
            // price for it.
            return new JsonArray(
                new JsonObject { ["FasesCompradas"] = new JsonArray([.. Enumerable.Range(0, Pack.Size)]) },
                new JsonObject { ["PlayerRefresh"] = Wallet.Refresh(player) }
            );
        });
        // Distinct is needed because packs of one collection share its picture, and the same route
        // would be added again for each. The addresses in the answers lack the ending that these
        // routes have. Both endings lead to the same picture in the same size.
        foreach (var name in Pack.All.SelectMany(pack => (string[])[pack.Name, "collection-" + pack.Collection]).Distinct())
        foreach (var size in Sizes)
            routes.Get($"packs/{name}{size}", _ => Reply.Picture($"pictures/packs/{name}", PictureSize));
    }

    /// <summary>Those that have come to the player; all of them to somebody unknown.</summary>
    static IEnumerable<Pack> PacksFor(Call call, Player? player) =>
        Pack.All.Where(pack => pack.Language == call.Language && (player is null || pack.Day <= player.DayNumber));

    /// <summary>
    /// Groups follow the order in which their first pack appears, and none is empty, so taking the
    /// first pack of a group cannot fail.
    /// </summary>
    static IEnumerable<IGrouping<Guid, Pack>> Collections(Call call, Player player) =>
        PacksFor(call, player).GroupBy(static pack => pack.CollectionId);

    /// <summary>Games fetch a collection again when it has another version.</summary>
    static int VersionOf(IGrouping<Guid, Pack> collection) => collection.Count();

    static Pack Find(Call call) => Pack.All.FirstOrDefault(pack => pack.Id == call.Id("pack")) ?? throw Refusal.Wrong("pack");

    static JsonObject Record(Call call, IGrouping<Guid, Pack> collection) =>
        new()
        {
            ["Id"] = collection.Key,
            ["Language"] = call.Language.Id,
            ["Nome"] = collection.First().CollectionTitle,
            ["BadgeUrl"] = $"{call.Address}packs/collection-{collection.First().Collection}",
            ["Versao"] = VersionOf(collection),
            ["Packs"] = new JsonArray([
                .. collection.Select(pack =>
                {
                    // Lists carry just the number of puzzles, while the answer for a single pack
                    // names each of them.
                    var summary = Summary(call, pack);
                    summary["FasesCount"] = Pack.Size;
                    return summary;
                }),
            ]),
        };

    static JsonObject Summary(Call call, Pack pack)
    {
        var picture = PictureOf(call, pack);
        return new()
        {
            ["Id"] = pack.Id,
            ["Nome"] = pack.Title,
            ["NomeCurto"] = pack.Title,
            ["Novo"] = false,
            ["BadgeUrl"] = picture,
            ["IconeUrl"] = picture,
            ["IconeGrandeUrl"] = picture,
        };
    }

    static string PictureOf(Call call, Pack pack) => $"{call.Address}packs/{pack.Name}";

    static JsonObject Progress(Player player, Pack pack)
    {
        // A pack never reported gets an empty set, which is not stored. Comparing the count is
        // enough for "Completo", since a set holds no place twice and CompletarPackFases asks for
        // places within the pack.
        var solved = player.Packs.GetValueOrDefault(pack.Id) ?? [];
        return new()
        {
            ["Pack"] = pack.Id,
            ["Comprado"] = true,
            ["Completo"] = solved.Count == Pack.Size,
            ["Fases"] = new JsonArray([.. solved]),
        };
    }

    /// <summary>
    /// Solved places are stored as positions in this list, not as puzzle ids. If its order changed,
    /// marks already stored would point to other puzzles. It also has to hold at least Pack.Size
    /// puzzles, because GetPackPuzzle picks from it by place.
    /// </summary>
    IReadOnlyList<ComposedPuzzle> Puzzles(Pack pack) => adventure.Themed(pack.Language, pack.Theme);
}
