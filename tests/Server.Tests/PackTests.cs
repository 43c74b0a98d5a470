/*
 * Follows the packs the way a game loads them: the summary of collections, the collections by id,
 * then each pack with its puzzles and its picture. What an earlier answer promises is compared
 * with what the later one brings. A second test does the same for the announcement of new packs.
 * Spanish serves in both as the language without packs.
 */
namespace Quorvel.Pelliwick.Tests;

public sealed class PackTests(RunningServer server) : IClassFixture<RunningServer>
{
    const string German = "c75e5d51-7dd9-327f-16f9-d1f1d022695e",
        Spanish = "586ff3df-8088-2405-8f8b-9bbd6068f175";

    [Theory]
    [InlineData(RunningServer.English)]
    [InlineData(German)]
    public async Task Every_pack_has_its_puzzles_and_a_picture(string language)
    {
        var token = await server.LogIn();
        var collections = (await server.Ask("Pack/CollectionResumo", ("token", token), ("lang", language)))["Collections"]
            .AsRecords(summary => new PackCollectionResumo(summary));
        Assert.NotEmpty(collections);
        // The ids go out as numbered fields, collectionIds[0], collectionIds[1] and so on, which
        // the server has to gather into one list.
        var asked = await server.Ask(
            "Pack/GetCollections",
            [
                ("token", token),
                ("lang", language),
                .. collections.Select((collection, i) => ($"collectionIds[{i}]", (object)collection.Id)),
            ]
        );
        var packs = asked["Collections"]
            .AsRecords(collection => new PackCollection(collection))
            .SelectMany(collection => collection.PackResumos)
            .ToList();
        // There must be one progress for each pack, even though this player has not played any.
        Assert.Equal(packs.Count, asked["Progressos"].AsRecords(progress => new PackProgresso(progress)).Count);
        foreach (var pack in packs)
        {
            var record = await server.Open("Pack/Pack", ("token", token), ("pack", pack.Id), ("country", "US"));
            var places = new Pack(record["Pack"].AsObject()).Fases;
            var puzzles = record["Puzzles"].AsRecords(puzzle => new Puzzle(puzzle, "en"));
            // The puzzles must come in the same order as the places that name them.
            Assert.Equal(places.Select(place => place.Puzzle), puzzles.Select(puzzle => puzzle.Id));
            // The count in the summary must match both the places and the different answers, so a
            // solution used twice in a pack fails: ten places with one repeat would give (10, 9).
            Assert.Equal(
                (pack.FasesCount, pack.FasesCount),
                (places.Count, puzzles.Select(puzzle => puzzle.Resposta).Distinct().Count())
            );
            // The icon is a full address without an ending; the path is cut out of it without its
            // leading slash. The picture is WebP although the name ends in png.
            using var picture = await server.Get(new Uri(pack.IconeUrl + "@2x.png").AbsolutePath[1..]);
            Assert.Equal("image/webp", picture.Content.Headers.ContentType!.MediaType);
        }

        // A language without packs gets an empty list, not a null or an error.
        Assert.Empty((await server.Ask("Pack/CollectionResumo", ("token", token), ("lang", Spanish)))["Collections"].AsList()!);
        Assert.Empty(server.Log);
    }

    [Fact]
    public async Task New_packs_are_announced_with_pictures_where_there_are_any()
    {
        var news = new ModalNovosPacks(await server.Ask("Pack/ModalNovosPacks", ("lang", German)));
        Assert.Equal(Guid.Parse(German), news.Language);
        Assert.Equal(3, news.Packs.Count);
        // The server's own address is cut off by its length, so each icon must be present and
        // begin with it.
        foreach (var pack in news.Packs)
            Assert.True((await server.Get(pack.Icone![server.Address.Length..] + "@2x.png")).IsSuccessStatusCode, pack.Nome);
        // Here nothing to announce means no record at all, unlike the summary, which sends a
        // record with an empty list.
        Assert.Empty((await server.Post("Pack/ModalNovosPacks", ("lang", Spanish))).Records!);
    }
}
