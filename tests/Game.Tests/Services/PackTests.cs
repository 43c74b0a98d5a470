/*
 * Checks PacksService: which collections and packs are fetched, how the answers are joined with
 * what the device already holds, and how solved or bought places reach the server. Every test
 * starts in English, because packs depend on the language. Load and the Ask calls play the game
 * until a callback comes, while WaitFor waits for a given number of requests to one path. Local
 * rows are saved first, and the stored result is compared afterwards to see which side won.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Qson;

public sealed class PackTests : ServiceTests
{
    static readonly Guid First = Guid.NewGuid(),
        Second = Guid.NewGuid(),
        Animals = Guid.NewGuid();

    public PackTests() => Speak("en");

    static string Collection(Guid id, int version, string packs = "") =>
        $$"""{"Id":"{{id}}","Language":"{{Language}}","Nome":"x","BadgeUrl":"","Versao":{{version}},"Packs":[{{packs}}]}""";

    static void Speak(string locale) =>
        BaseService.GetService<ILanguageService>().SetLanguage(BuiltInLanguages.AsPlayerLanguage(locale));

    (List<PackCollection> Collections, List<PackProgresso> Progress, bool Asked) Load()
    {
        (List<PackCollection>, List<PackProgresso>, bool)? loaded = null;
        PacksService.GetCollections((collections, progress, response) => loaded = (collections, progress, response is not null));
        Game.Player.PlayUntil(() => loaded is not null);
        return loaded!.Value;
    }

    [Fact]
    public void Only_languages_with_packs_ask_for_them()
    {
        // With no summaries stored yet an English player still has to fetch them, so the check
        // fails.
        Assert.False(PacksService.CheckPackCollectionsResumos());
        Answers["Pack/CollectionResumo"] =
            $$"""[{"Collections":[{"Id":"{{First}}","Versao":1}],"Config":{"CustoPuzzle":3,"Textos":[],"PuzzleParaLiberarPacks":5} }]""";
        Assert.True(Ask(PacksService.UpdateCollectionsResumo));
        Assert.True(PacksService.CheckPackCollectionsResumos() && PacksService.ShouldShowBlockedPacksArea());
        // Group 1 means the first five puzzles are solved, which reaches the 5 set in the config
        // and lifts the block.
        Save(new Progresso(Language) { GrupoDeFases = 1 });
        Assert.False(PacksService.ShouldShowBlockedPacksArea());
        PacksService.SendAnalyticsIfPacksTabWasJustUnlocked(5);
        Assert.Contains("firebase packs_unlocked", Events);

        Speak("pt");
        Assert.True(PacksService.CheckPackCollectionsResumos() && PacksService.ShouldShowBlockedPacksArea());
        Assert.True(Ask(PacksService.UpdateCollectionsResumo));
        // The single request is the English one. In Portuguese the update succeeds without asking
        // the server.
        Assert.Single(Game.Server.Requests);
    }

    /// <summary>
    /// From 0 upwards the stop is the number divided by 5, rounded down, plus 1: 4 gives 1, 5 gives
    /// 2 and 30 gives 7. A negative number means that packs are open from the start, at stop 0.
    /// </summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, 1)]
    [InlineData(4, 1)]
    [InlineData(5, 2)]
    [InlineData(30, 7)]
    public void Packs_open_at_a_stop(int lastPuzzleWithout, int stop)
    {
        Save(new PackConfig { PuzzleParaLiberarPacks = lastPuzzleWithout });
        Assert.Equal(stop, PacksService.GroupWherePacksAreUnlocked());
    }

    [Fact]
    public void Changed_collections_alone_are_fetched_and_what_is_solved_here_stays_solved()
    {
        Save(new PackCollection { Id = First, Versao = 2 });
        Save(new PackCollectionResumo { Id = First, Versao = 2 });
        // The stored collection has the version named in its summary, so nothing is requested.
        Assert.Equal((1, false), (Load().Collections.Count, Load().Asked));

        // A summary without a stored collection makes the service ask. The empty answer that
        // follows must leave the collection already held in place.
        Save(new PackCollectionResumo { Id = Second, Versao = 1 });
        Answers["Pack/GetCollections"] = """[{"Collections":[]}]""";
        Assert.Equal((1, true), (Load().Collections.Count, Load().Asked));

        Save(new PackProgresso { Pack = Animals, Fases = [4] });
        Answers["Pack/GetCollections"] =
            $$"""[{"Collections":[{{Collection(Second, 3)}}],"Progressos":[{"Pack":"{{Animals}}","Comprado":true,"Completo":false,"Fases":[1]}]}]""";
        var (collections, progress, _) = Load();
        // Solved places are joined, local ones first, so the 4 solved here outlives an answer that
        // knows only 1. Whether the pack was bought is taken from the server.
        Assert.Equal((2, "4 1", true), (collections.Count, string.Join(' ', progress[0].Fases), progress[0].Comprado));
        Assert.Equal($"lang={Language}&collectionIds[0]={Second}", Sent("Pack/GetCollections"));
        // The collection came as version 3 while its summary still says 1. A copy newer than the
        // summary is not fetched again.
        Assert.False(Load().Asked);
    }

    [Fact]
    public void A_pack_comes_with_its_puzzles_but_not_in_the_place_of_a_begun_one()
    {
        var (begun, blank) = (Guid.NewGuid(), Guid.NewGuid());
        var old = new Puzzle(JsonText.Read(PuzzleJson(begun, "old")).AsObject(), "en");
        // A filled-in letter is what makes this puzzle a begun one. Replacing it with the server's
        // copy would throw the player's work away.
        old.Cifras[0].Slots[0].LetraPreenchida = "Q";
        Save(old);
        Save(new Pack { Id = Animals, LastInteractionTime = 7 });
        // The answer is a list holding one encrypted string, so the inner JSON is built and
        // encrypted first and then written as a JSON text.
        Answers["Pack/Pack"] = JsonText.Write(
            new List<object?>
            {
                Crypto.Encrypt(
                    $$"""{"Pack":{"Id":"{{Animals}}","Nome":"Animals","NomeCurto":"","Novo":false,"BadgeUrl":"","IconeUrl":"","IconeGrandeUrl":"","Fases":[]},"Progresso":{"Pack":"{{Animals}}","Comprado":false,"Completo":false,"Fases":[]},"Puzzles":[{{PuzzleJson(begun, "new")}},{{PuzzleJson(blank, "new")}}]}"""
                ),
            }
        );
        Pack? loaded = null;
        PacksService.CarregarPack(Animals, (pack, _, _) => loaded = pack);
        Game.Player.PlayUntil(() => loaded is not null);
        // The name comes from the server, but the time of the last interaction is known only here
        // and has to survive the download.
        Assert.Equal(("Animals", 7), (Stored<Pack>()[0].Nome, Stored<Pack>()[0].LastInteractionTime));
        Assert.Equal(
            ("old", "new"),
            (PuzzleService.GetPuzzle(begun)!.Cifras[0].Dica, PuzzleService.GetPuzzle(blank)!.Cifras[0].Dica)
        );
    }

    [Fact]
    public void Solved_places_reach_the_server_sooner_or_later_and_wait_until_they_have()
    {
        Save(
            new Pack
            {
                Id = Animals,
                LastInteractionTime = 7,
                Fases = [new() { Indice = 0 }, new() { Indice = 1 }, new() { Indice = 2 }],
            }
        );
        Save(new PackCollection { PackResumos = [new() { Id = Animals }] });
        Assert.Single(PacksService.ListNowPlayingPacks());
        PacksService.CompletarPackFases(Animals, [2]);
        // The row is stored before any answer has come, so a place solved just before the game
        // ends is not forgotten.
        Assert.Single(Stored<ScheduledCompletarPackFase>());
        WaitFor("Pack/CompletarPackFases");
        PacksService.CompletarPackFases(Animals, [0]);
        WaitFor("Pack/CompletarPackFases", 2);
        // After two failed requests there is still one row for the pack, holding both places in
        // the order they were solved.
        Assert.Equal([2, 0], Assert.Single(Stored<ScheduledCompletarPackFase>()).Fases);

        // The game may end before the server has answered.
        PacksService.TrackearCompletarPackFasesAgendados();
        // Sending the queue does not empty it. The row leaves only after a good answer, which
        // first comes with the fourth request.
        Assert.Single(Stored<ScheduledCompletarPackFase>());
        WaitFor("Pack/CompletarPackFases", 3);

        Answers["Pack/CompletarPackFases"] = $$"""[{"Pack":"{{Animals}}","Comprado":false,"Completo":true,"Fases":[0,1,2]}]""";
        PacksService.CompletarPackFases(Animals, [1]);
        WaitFor("Pack/CompletarPackFases", 4);
        // The request repeats the places of the failed ones. comp is True because 2, 0 and 1
        // together are all three places of the pack.
        Assert.StartsWith($"pack={Animals}&fases[0]=2&fases[1]=0&fases[2]=1&comp=True&ts=", Sent("Pack/CompletarPackFases"));
        Assert.Empty(Stored<ScheduledCompletarPackFase>());
        Assert.True(PacksService.GetPackProgressoLocal(Animals)!.Completo);
        Assert.Empty(PacksService.ListNowPlayingPacks());
    }

    [Fact]
    public void Bought_places_open_and_are_paid_for()
    {
        Save(
            new Pack { Id = Animals, Fases = [new() { Indice = 0 }, new() { Indice = 1, Comprado = true }, new() { Indice = 2 }] }
        );
        // The server has no answer for this purchase yet, so it must be reported as failed.
        Assert.False(Ask(static callback => PacksService.BuyPuzzle(Animals, 2, ok => callback(ok, null))));
        Answers["Pack/BuyPuzzle"] = $$"""[{"FasesCompradas":[0,2]},{"PlayerRefresh":{{Wallet}} }]""";
        Assert.True(Ask(static callback => PacksService.BuyPuzzle(Animals, 2, ok => callback(ok, null))));
        // The server's list replaces the local marks instead of adding to them: place 1 was marked
        // as bought here, is missing from [0,2] and loses its mark.
        Assert.Equal([true, false, true], Stored<Pack>()[0].Fases.Select(static place => place.Comprado));
        Assert.Equal(40, PlayerService.GetPlayer()!.Coins);
    }

    /// <summary>
    /// The announcement has version 1. It is shown to a player who knows version 0, but not to one
    /// who already knows version 1, nor when it lists four packs.
    /// </summary>
    [Theory]
    [InlineData(0, 2, true)]
    [InlineData(1, 2, false)]
    [InlineData(0, 4, false)]
    public void New_packs_are_told_of_once_when_their_pictures_are_here(int known, int packs, bool shown)
    {
        Save(new ModalNovosPacks { Language = Language, Versao = known });
        // Holds the handler that was in place before, which still answers every path other than
        // the icons.
        var picture = Game.Server.Answer;
        Game.Server.Answer = (request, stream) =>
        {
            if (request.Path.StartsWith("/icon", StringComparison.Ordinal))
                Api.TestServer.Send(stream, Convert.FromBase64String(Dot), type: "image/png");
            else
                picture(request, stream);
        };
        Answers["Pack/ModalNovosPacks"] =
            $$"""[{"Versao":1,"Language":"{{Language}}","Packs":[{{string.Join(',', Enumerable.Range(0, packs).Select(pack => $$"""{"Nome":"x","Icone":"{{Game.Server.Url}}icon{{pack}}"}"""))}}]}]""";
        ImageDownloadService.Init();
        PacksService.CarregarModalNovosPacks();
        // The announcement has been requested, but its pictures cannot be here before the game has
        // run.
        Assert.False(PacksService.ShouldShowModalNovosPacks());
        Game.Player.Play(2);
        Assert.Equal(shown, PacksService.ShouldShowModalNovosPacks());
        // Showing it once is enough to keep it from being offered again.
        PacksService.ShowModalNovosPacks();
        Assert.False(PacksService.ShouldShowModalNovosPacks());
    }

    /// <summary>
    /// Sent as the picture for every icon request, so the downloads have a real image to work with.
    /// </summary>
    const string Dot = "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==";

    /// <summary>
    /// The clue ends up in the first entry's Dica, which is how a test tells the old copy of a
    /// puzzle from the new one.
    /// </summary>
    static string PuzzleJson(Guid id, string clue) => Samples.Puzzle(id, Language, clue);
}
