/*
 * Covers three things that players read: secret messages turned into puzzles, the daily batch of
 * clues and the news feed. Each test asks the routes as a game does and checks the records, mostly
 * through the game's own types. Two of them restart the server halfway, so what they expect
 * afterwards must have outlived the process state. The local functions Send, Batch and News repeat
 * a request with the same player.
 */
namespace Quorvel.Pelliwick.Tests;

using Quorvel.Service.Model;

public sealed class MessageTests(RunningServer server) : IClassFixture<RunningServer>
{
    [Fact]
    public async Task A_message_is_hidden_in_a_puzzle_for_whoever_has_its_id()
    {
        // The reader is another player than the writer, so the puzzle must be found by its id
        // alone.
        var (writer, reader) = (await server.LogIn(), await server.LogIn());
        var sent = await server.Ask(
            "SecretMessage/Send",
            ("token", writer),
            ("lang", RunningServer.English),
            ("resposta", "  Quiz me by the  old oak")
        );
        var id = sent["SecretMessage"].AsObject()["SecretMessagePuzzleId"].AsGuid();
        // The first message has used one of five, which leaves the four that the loop below sends.
        Assert.Equal(4, new SecretMessageConfig(sent["Config"].AsObject()).RemainingPuzzles);

        // After this the puzzle can only come from what the server has stored.
        await server.Restart();
        var puzzle = new Puzzle(
            (
                await server.Open(
                    "SecretMessage/GetPuzzle",
                    ("token", reader),
                    ("secretMessagePuzzleId", id),
                    ("lang", RunningServer.English)
                )
            )["Puzzle"]
                .AsObject(),
            "en"
        );
        // The text comes back trimmed, in capitals and with single spaces. Each clue has a cell
        // marked as RespostaPrincipal, and the letters at those cells, read in the order of the
        // clues, spell the message without spaces: 17 clues for 17 letters.
        Assert.Equal(
            ("QUIZ ME BY THE OLD OAK", "QUIZMEBYTHEOLDOAK"),
            (
                puzzle.Resposta,
                string.Concat(
                    puzzle.Cifras.Select(clue => clue.RespostaNormalizada![clue.Slots.FindIndex(cell => cell.RespostaPrincipal)])
                )
            )
        );
        // An id that is not even a Guid gets an answer without a puzzle, not an error.
        Assert.Null(
            (
                await server.Open(
                    "SecretMessage/GetPuzzle",
                    ("token", reader),
                    ("secretMessagePuzzleId", "x' OR 1"),
                    ("lang", RunningServer.English)
                )
            )["Puzzle"]
        );

        // Runs for 3, 2, 1 and 0, so four more messages pass, the same text each time; the sixth
        // in all is refused.
        for (var left = 3; left >= 0; left--)
            Assert.True((await Send("The same again")).Ok);
        Assert.False((await Send("One too many")).Ok);
        // The reader sends these, having sent nothing so far, so the refusal comes from the text
        // and not from a used-up allowance.
        foreach (
            var text in (string[])["<b>bold letters</b>", "Smile with me 😀", "short", "far too many letters for one puzzle"]
        )
            Assert.Equal(
                ResponseStatus.InputError,
                (
                    await server.Post(
                        "SecretMessage/Send",
                        ("token", reader),
                        ("lang", RunningServer.English),
                        ("resposta", text)
                    )
                ).Status
            );

        Task<Service.Model.Response> Send(string text) =>
            server.Post("SecretMessage/Send", ("token", writer), ("lang", RunningServer.English), ("resposta", text));
    }

    [Fact]
    public async Task Players_look_through_the_same_clues_all_day()
    {
        var token = await server.LogIn();
        var first = await Batch();
        // A new player gets ten clues before having accepted the agreement.
        Assert.Equal((true, false, 10), (first.Enabled, first.AgreementAccepted, first.Cifras.Count));
        Assert.True((await server.Post("ClueScanner/Accept", ("token", token))).Ok);
        Assert.True(
            (
                await server.Post(
                    "ClueScanner/RateCifra",
                    ("token", token),
                    ("cifra", first.Cifras[0].Id),
                    ("dica", "x"),
                    ("fun", "True"),
                    ("revealed", "False"),
                    ("skipped", "False")
                )
            ).Ok
        );
        var again = await Batch();
        Assert.True(again.AgreementAccepted);
        // Neither the acceptance nor the rating of the first clue may change the batch or its
        // order.
        Assert.Equal(first.Cifras.Select(clue => clue.Id), again.Cifras.Select(clue => clue.Id));

        async Task<ClueScanner> Batch() =>
            new(await server.Open("ClueScanner/Get", ("token", token), ("lang", RunningServer.English)), server.Clock.Now, "en");
    }

    [Fact]
    public async Task News_since_a_player_joined_are_new_until_they_were_read()
    {
        var token = await server.LogIn();
        var news = await News();
        // To someone who has just joined nothing is new. At least two items are needed because the
        // second is marked as read below.
        Assert.True(
            news.Count > 1 && news.TrueForAll(static item => !item["IsNew"].AsBoolean() && item["Title"].AsString() != "")
        );
        // The joining date is moved back during the restart, so that the same news now count as
        // published since then.
        await server.Restart(players =>
            players.Serve(Guid.Parse($"{token}"), static player => player.Joined = new(2026, 11, 30))
        );
        Assert.DoesNotContain(await News(), static item => !item["IsNew"].AsBoolean());
        // Only the second item is reported as read, so the first stays new; this needs the feed to
        // keep its order between requests.
        Assert.Equal(
            [true, false],
            (await News(("newsLidas[0]", news[1]["Id"]!))).Take(2).Select(static item => item["IsNew"].AsBoolean())
        );
        using var picture = await server.Get("news/bg?category=2&deviceType=Android");
        Assert.Equal("image/webp", picture.Content.Headers.ContentType!.MediaType);

        // The extra fields are added to the token and language, so a call without any only reads
        // the feed.
        async Task<List<Dictionary<string, object?>>> News(params (string, object)[] read) =>
            (await server.Ask("News/feed", [("token", token), ("lang", RunningServer.English), .. read]))["News"]
                .AsList()!
                .ConvertAll(static item => item.AsObject());
    }
}
