/*
 * Answers three requests: a summary of all worlds, one world with its puzzles, and a single
 * puzzle. The puzzles come from Adventure; they and the world records are encrypted before they
 * leave, while the summary is not. Summary and whole worlds are kept as finished replies, a single
 * puzzle is encrypted at each request. World numbers count from 1, places within a world from 0.
 */
namespace Quorvel.Pelliwick.Server.Content;

using System.Collections.Concurrent;
using Quorvel.Pelliwick.Server.Scenery;
using Quorvel.Pelliwick.Server.Secrets;
using Quorvel.Pelliwick.Server.Web;

/// <summary>Hands out worlds and their puzzles.</summary>
sealed class WorldRoutes(Adventure adventure, Cipher cipher)
{
    /// <summary>
    /// Address and reply are swapped together as one object, so a request cannot see the address of
    /// one with the reply of another.
    /// </summary>
    sealed record Known(string Address, Reply Reply);

    /// <summary>
    /// Entries are never removed, so a world stays as it was first composed for as long as this
    /// object lives.
    /// </summary>
    readonly ConcurrentDictionary<(ContentLanguage Language, Track Track, int World), Reply> worlds = [];

    /// <summary>They name addresses below that of the server, and most games come to the same one.</summary>
    Known lastSummaries = new("", Reply.Empty);

    public void AddTo(Routes routes)
    {
        routes.PostReady("Puzzle/MundoResumo", call =>
        {
            // Works on a copy of the reference, since another request may replace the field
            // meanwhile. Two requests may both build a summary; the later write stays, and each
            // still returns the one for its own address.
            var last = lastSummaries;
            if (last.Address != call.Address)
                lastSummaries = last = new(call.Address, Reply.Of(Summaries(call)));
            return last.Reply;
        });
        routes.PostReady("Puzzle/GetMundo", call =>
        {
            var language = call.Language;
            // Requests that come at the same time may each build the world, but one reply is kept
            // and given to all of them.
            return worlds.GetOrAdd((language, call.Track, call.Number("mundo", 1, language.Worlds)), Whole);
        });
        routes.Post("Puzzle/Get", call =>
        {
            var language = call.Language;
            var world = call.Number("mundo", 1, language.Worlds);
            // Turns group and place within it into one index over the world, the reverse of the
            // chunks in World. With groups of 10, group 2 and place 3 would give 23.
            var place =
                (call.Number("grupo", 0, Composer.Groups - 1) * Composer.PlacesPerGroup)
                + call.Number("fase", 0, Composer.PlacesPerGroup - 1);
            // Uses the same rule for ratings as the whole world, so a puzzle is marked alike both
            // ways: in world 1 first at place 34, in later worlds at place 4.
            return cipher.Encrypt(
                adventure.Puzzles(language, call.Track, world)[place].ToJson(NeedsRating(world, place)).ToJsonString()
            );
        });
    }

    /// <summary>One puzzle in ten, and none of the first ones.</summary>
    static bool NeedsRating(int world, int place) => place % 10 == 4 && (world > 1 || place > 30);

    /// <summary>
    /// The reply is an array of two encrypted strings: the world's record, then its puzzles in
    /// order of place.
    /// </summary>
    Reply Whole((ContentLanguage Language, Track Track, int World) which)
    {
        var (language, track, world) = which;
        var puzzles = adventure.Puzzles(language, track, world);
        return Reply.Of(
            new JsonArray(
                cipher.Encrypt(World(language, world, puzzles).ToJsonString()),
                cipher.Encrypt(
                    new JsonArray([.. puzzles.Select((puzzle, place) => puzzle.ToJson(NeedsRating(world, place)))]).ToJsonString()
                )
            )
        );
    }

    /// <summary>
    /// Takes nothing but the address from the call, which is why the reply can be kept by address
    /// alone. Anything else that depended on the call would reach the wrong players.
    /// </summary>
    JsonObject Summaries(Call call)
    {
        var languages = ContentLanguage.All;
        return new JsonObject
        {
            ["MundosResumos"] = new JsonArray([
                .. languages.SelectMany(language =>
                    adventure.WorldNames(language).Select((name, place) => Summary(language, place + 1, name))
                ),
            ]),
            ["Countdowns"] = new JsonArray([
                .. languages.Select(language => new JsonObject
                {
                    ["Language"] = language.Id,
                    ["Seconds"] = 0,
                    ["NovosMundos"] = false,
                }),
            ]),
            ["MundosAssets"] = new JsonArray([
                .. Enumerable
                    .Range(1, languages.Max(language => language.Worlds))
                    .Select(world => new JsonObject
                    {
                        ["Numero"] = world,
                        ["Versao"] = WorldBundles.Version,
                        ["Url"] = $"{call.Address}{WorldBundles.Route(world)}",
                    }),
            ]),
        };
    }

    /// <summary>
    /// The id rests on locale and number, so a world can be renamed and keep it.
    /// </summary>
    static JsonObject Summary(ContentLanguage language, int world, string name) =>
        new()
        {
            ["Id"] = ContentId.Of(language.Locale, $"{world}"),
            ["Language"] = language.Id,
            ["Numero"] = world,
            ["Nome"] = name,
            ["Versao"] = ComposedPuzzle.Version,
        };

    JsonObject World(ContentLanguage language, int world, IReadOnlyList<ComposedPuzzle> puzzles)
    {
        // Starts from the same record as the summary, so that id, name and version agree in both.
        var record = Summary(language, world, adventure.WorldNames(language)[world - 1]);
        record["ShareUrl"] = "";
        record["ShareThumbUrl"] = "";
        record["ShareMessage"] = "";
        // Puzzles are cut into groups in their order, and the last group may be shorter. Numero
        // counts groups from 1, Indice from 0, and the index of places begins again in each group.
        record["GruposDeFases"] = new JsonArray([
            .. puzzles
                .Chunk(Composer.PlacesPerGroup)
                .Select(
                    (places, group) =>
                        new JsonObject
                        {
                            ["Numero"] = group + 1,
                            ["Indice"] = group,
                            ["Fases"] = new JsonArray([
                                .. places.Select(
                                    (puzzle, place) => new JsonObject { ["Puzzle"] = puzzle.Id, ["Indice"] = place }
                                ),
                            ]),
                        }
                ),
        ]);
        return record;
    }
}
