/*
 * Checks BaseService, the static way to the server, inside a whole test game: what a post carries,
 * how records are read, and what happens on an unknown player, a bad request or a broken answer. A
 * test sets game.Server.Answer, posts, and plays the game until the callback has run. Effects
 * beyond the answer are read from the game, such as the actions asked of the device and the
 * breadcrumbs of a report. BaseService keeps its state between tests, so Dispose has to put it
 * back.
 */
namespace Quorvel.Pelliwick.Tests.Api;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Qson;

public sealed class BaseServiceTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose()
    {
        // The flag is static and a 400 turns it on, so without this a later test would start on
        // the fallback and see other codes.
        BaseService.UseFallback = false;
        game.Dispose();
    }

    Response Post(WebForm? form = null)
    {
        Response? response = null;
        BaseService.Post("Config", form, found => response = found);
        game.Player.PlayUntil(() => response is not null);
        return response!;
    }

    /// <summary>
    /// Builds a whole answer with every field present. records is put in as raw JSON, so a text
    /// inside it needs its own quotes.
    /// </summary>
    static string Answer(string records = "[]", int status = 0, bool ok = true) =>
        $$"""{"Ok":{{(ok ? "true" : "false")}},"Status":{{status}},"Message":null,"Msg":null,"Records":{{records}}}""";

    [Fact]
    public void A_form_gets_the_common_fields_and_its_records_come_back()
    {
        game.Server.Answer = static (_, stream) => TestServer.Send(stream, Answer("""[{"Id":7},null]"""));
        var response = Post();
        Assert.Equal(7, BaseService.ParseRecord(response, 0)!["Id"].AsInt());
        // A null record keeps its place and is read as null, while an index past the end throws.
        Assert.Null(BaseService.ParseRecords(response)[1]);
        Assert.Throws<ArgumentOutOfRangeException>(() => BaseService.ParseRecord(response, 2));
        Assert.Equal(
            ("/Config", $"androidLang=pt&deviceType=Android&appVersion={BaseService.AppVersion}"),
            (game.Server.Requests.Single().Path, game.Server.Requests.Single().Body)
        );

        // Emptied so that PlayUntil waits for the second answer.
        response = null!;
        BaseService.PostJson("Powerup/Consume", new() { ["token"] = Guid.Empty, ["n"] = 1 }, found => response = found);
        game.Player.PlayUntil(() => response is not null);
        // The caller's fields come first in their own order, and n stays a number.
        Assert.StartsWith($$"""{"token":"{{Guid.Empty}}","n":1,"androidLang":"pt",""", game.Server.Requests.Last().Body);
    }

    [Fact]
    public void An_enciphered_world_is_opened_and_a_damaged_one_refused()
    {
        var closed = Crypto.Encrypt("""{"Nome":"Ålesund 섬"}""");
        // The first record is whole. The others are cut at the end, cut at the start, never
        // enciphered and empty, and the loop from 1 expects each of them to throw.
        string[] records = [closed, closed[..^4], closed[4..], "no cipher", ""];
        game.Server.Answer = (_, stream) => TestServer.Send(stream, Answer(JsonText.Write(records.ToList<object?>())));
        var response = Post();
        Assert.Equal("Ålesund 섬", BaseService.DeserializeRecord(response, 0)!["Nome"]);
        for (var damaged = 1; damaged < records.Length; damaged++)
            Assert.ThrowsAny<Exception>(() => BaseService.DeserializeRecord(response, damaged));
    }

    [Fact]
    public void An_unknown_player_is_wiped_from_the_device_and_the_game_restarts()
    {
        // A player and a setting are stored first, so that the wiping at the end has something to
        // remove.
        game.Store.Save(typeof(Player), new Player { Token = Guid.NewGuid(), Coins = 5 });
        UserDefaultsService.Save("volume", 3);
        game.Server.Answer = static (_, stream) => TestServer.Send(stream, Answer(status: 2));
        // Three requests get the same answer, yet the device is asked to sign out, forget consent
        // and restart once each. The extra second played below gives any repeat the time to show.
        for (var i = 0; i < 3; i++)
            BaseService.Post("Config", null, static _ => Assert.Fail("nobody is called back"));
        game.Player.PlayUntil(() => game.Asked.Count > 0);
        game.Player.Play(1);
        Assert.Equal(["sign out", "forget consent", "restart"], game.Asked);
        Assert.Null(Database.Instance.GetCollection<Player>().First());
        Assert.Equal(0, UserDefaultsService.GetInt("volume", 0));
    }

    [Fact]
    public void A_bad_request_is_reported_without_tokens_and_leads_to_the_fallback()
    {
        game.Server.Answer = static (_, stream) =>
            TestServer.Send(stream, Answer("""[{"Token":"secret1","Coins":3}]"""), status: 400);
        var form = new WebForm();
        form.AddField("fbAccessToken", "secret2");
        form.AddField("recoveryGuid", "secret3");
        form.AddField("lang", "pt");
        // The tuple is worked out from left to right, so UseFallback is read after the post that
        // turns it on.
        Assert.Equal(("7003-03-0-400-1-1", true), (Post(form).GetErrorCode("7003"), BaseService.UseFallback));
        var report = string.Join('\n', game.Breadcrumbs);
        // Both the form's fields and the answer's records go into the report. Values under
        // fbAccessToken, recoveryGuid and Token are left out, while harmless ones such as lang and
        // Coins stay.
        Assert.DoesNotContain("secret", report);
        Assert.Contains("lang=pt", report);
        Assert.Contains("\"Coins\":3", report);

        game.Server.Answer = static (_, stream) => TestServer.Send(stream, Answer(), status: 500);
        // With status 500 even a well formed body does not count, and the game is then taken to be
        // offline. The 00 here and in the next code shows that the fallback is still in use.
        Assert.Equal("7003-00-0-500-0-0", Post().GetErrorCode("7003"));
        Assert.False(InternetService.Instance.HasInternet());
        game.Server.Answer = static (_, stream) => TestServer.Send(stream, Answer());
        Assert.Equal("7003-00-0-200-1-1", Post().GetErrorCode("7003"));
    }

    /// <summary>
    /// The second text lacks only Message and Msg compared with what Answer() builds, and that is
    /// enough for it to count as failed. With null the server writes nothing, which gives the code
    /// of a lost connection.
    /// </summary>
    [Theory]
    [InlineData("<html>", "7003-03-1-200-0-0")]
    [InlineData("""{"Ok":true,"Status":0,"Records":[]}""", "7003-03-1-200-0-0")]
    [InlineData(null, "7003-04-0-999-0-0")]
    public void Without_a_whole_answer_the_caller_gets_a_failed_one(string? text, string code)
    {
        game.Server.Answer = (_, stream) =>
        {
            if (text is not null)
                TestServer.Send(stream, text);
        };
        Assert.Equal(code, Post().GetErrorCode("7003"));
    }

    [Fact]
    public void Typed_records_come_without_a_code_and_a_failure_with_one()
    {
        var heard = new List<string>();
        game.Server.Answer = static (_, stream) => TestServer.Send(stream, Answer("""[{"Code":"NL","Name":"NETHERLANDS"}]"""));
        Ask();
        game.Server.Answer = static (_, stream) => TestServer.Send(stream, "nothing");
        Ask();
        Assert.Equal(["NETHERLANDS", "000000-03-1-200-0-0"], heard);

        void Ask()
        {
            var count = heard.Count;
            // Writes the name if an answer came and the code if not. A success has no code, so
            // code may be used only where answer is null.
            BaseService.Post<CountryModel>(ApiEndpoint.CountryList, null, (answer, code) =>
                heard.Add(answer?.Records![0].Name ?? code!.Code())
            );
            // Waits for one entry more than before the call, so the second Ask is not satisfied by
            // the first one's entry.
            game.Player.PlayUntil(() => heard.Count > count);
        }
    }
}
