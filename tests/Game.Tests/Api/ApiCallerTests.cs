/*
 * Checks what ApiCaller sends, and what its caller and its listener hear for good, odd and broken
 * answers. A test sets server.Answer to decide what a local server writes back, makes a call and
 * steps the player until the callback has run. The test class is itself the listener and notes
 * what it is told in heard, while the callback gets the answer and a support code. A language is
 * set before any request is sent, and a token only where Call or CallWithJson is used.
 */
namespace Quorvel.Pelliwick.Tests.Api;

using System.Text;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Service.Util.Interface.Api;
using Quorvel.Qson;

public sealed class ApiCallerTests : IDisposable, IApiResponseStatusListener
{
    const string Good = """{"Ok":true,"Status":0,"Message":null,"Msg":"hello","Records":[7]}""";

    static readonly Guid Token = Guid.Parse("6f9619ff-8b86-d011-b42d-00cf4fc964ff");

    readonly Player player = new();
    readonly TestServer server = new();
    readonly List<string> heard = [];
    readonly ApiCaller caller;

    public ApiCallerTests()
    {
        caller = NewCaller(server.Url);
        caller.SetupLanguage("pt");
    }

    public void Dispose()
    {
        player.Dispose();
        server.Dispose();
    }

    /// <summary>
    /// The same address serves the usual way and the fallback, so both end at one server and a test
    /// tells them apart by the support code. The version and device given here come back in the
    /// expected bodies.
    /// </summary>
    ApiCaller NewCaller(string url) => new(new HttpCallerLibrary(url), new HttpCallerEngine(url), this, url, "1.50.0", "Android");

    /// <summary>What came back: the message and the support code, or null when nothing did.</summary>
    (string? Msg, string Code)? Ask(ApiCaller asked)
    {
        (string? Msg, string Code)? answer = null;
        // This way of calling needs no token, so Ask works on a caller that was only given a
        // language.
        asked.CallSemToken<ApiResponse2<int>>(ApiEndpoint.LanguageList, null, (found, code) =>
            answer = (found?.Msg, code.Code())
        );
        // Five frames are the limit. If the callback has not run by then, the result is null,
        // which is how a test sees that the caller was left without an answer.
        for (var frame = 0; frame < 5; frame++)
            player.Step();
        return answer;
    }

    [Fact]
    public void A_request_carries_the_callers_fields_then_the_common_ones()
    {
        server.Answer = static (_, stream) => TestServer.Send(stream, Good);
        // Without a token the call throws before anything is sent. Assert.Single below relies on
        // that, as it finds just the later request.
        Assert.Throws<InvalidOperationException>(() =>
            caller.Call<ApiResponse2<int>>(ApiEndpoint.LanguageList, null, static (_, _) => { })
        );
        caller.SetupToken(Token);
        ApiResponse2<int>? answer = null;
        caller.Call<ApiResponse2<int>>(ApiEndpoint.LanguageList, new HttpDataForm().AddField("a b", "ü&"), (found, _) =>
            answer = found
        );
        player.PlayUntil(() => answer is not null);
        Assert.Equal([7], answer!.Records!);
        var request = Assert.Single(server.Requests);
        // The form writes a space as +, ü as its two UTF-8 bytes and & as %26, so a value cannot
        // be taken for a new field.
        Assert.Equal(
            ("/language/list", $"a+b=%C3%BC%26&token={Token}&androidLang=pt&deviceType=Android&appVersion=1.50.0"),
            (request.Path, request.Body)
        );
        Assert.Contains("Content-Type: application/x-www-form-urlencoded", request.Headers);

        // Must be emptied, or PlayUntil would stop at once on the first answer.
        answer = null;
        caller.CallWithJson<ApiResponse2<int>>(ApiEndpoint.LanguageList, null, (found, _) => answer = found);
        player.PlayUntil(() => answer is not null);
        Assert.Equal(
            $$"""{"token":"{{Token}}","androidLang":"pt","deviceType":"Android","appVersion":"1.50.0"}""",
            server.Requests.Last().Body
        );
    }

    /// <summary>
    /// Each row holds the text sent, the Msg expected and the code. An answer that can be read ends
    /// in 1-0 even when Ok is false, while a web page, cut off JSON, a wrong type or no text gives
    /// no Msg and 0-0. Status 2 reaches the caller here because Ok is true; with Ok false it goes
    /// to the listener alone.
    /// </summary>
    public static TheoryData<string, string?, string> Answers =>
        new()
        {
            { Good, "hello", "009002-03-1-200-1-0" },
            { """{"Ok":false,"Status":1,"Msg":"no"}""", "no", "009002-03-1-200-1-0" },
            { """{"Ok":true,"Status":2,"Msg":"odd"}""", "odd", "009002-03-1-200-1-0" },
            { "<html>Log in to the hotel</html>", null, "009002-03-1-200-0-0" },
            { """{"Ok":true,"Records":[{"a":""", null, "009002-03-1-200-0-0" },
            { """{"Ok":"maybe"}""", null, "009002-03-1-200-0-0" },
            { "", null, "009002-03-1-200-0-0" },
        };

    [Theory, MemberData(nameof(Answers))]
    public void Whatever_the_answer_says_the_caller_hears_of_it_with_a_code(string text, string? msg, string code)
    {
        server.Answer = (_, stream) => TestServer.Send(stream, text);
        Assert.Equal((msg, code), Ask(caller));
        Assert.Empty(heard);
    }

    public static TheoryData<string, Action<Stream>> BrokenConnections =>
        new()
        {
            { "closed at once", static _ => { } },
            { "cut in the head", static stream => stream.Write("HTTP/1.1 200 OK\r\nConte"u8) },
            { "cut in the body", static stream => stream.Write("HTTP/1.1 200 OK\r\nContent-Length: 900\r\n\r\n{\"Ok\":true"u8) },
            { "no HTTP", static stream => stream.Write("220 mail.example.org ready\r\n"u8) },
            {
                "endless",
                static stream =>
                {
                    // No length is given, so the body lasts as long as the connection. The loop
                    // ends only when Write throws because the other side has hung up.
                    stream.Write("HTTP/1.1 200 OK\r\n\r\n"u8);
                    for (var piece = new byte[1 << 20]; ; )
                        stream.Write(piece);
                }
            },
            {
                "a bomb",
                static stream =>
                {
                    stream.Write("HTTP/1.1 200 OK\r\nContent-Encoding: gzip\r\n\r\n"u8);
                    Bomb(stream);
                }
            },
        };

    [Theory, MemberData(nameof(BrokenConnections))]
    public void A_broken_connection_counts_as_no_internet(string how, Action<Stream> answer)
    {
        server.Answer = (_, stream) => answer(stream);
        // The name of the case stands on both sides so that a failure shows which one it was. Ask
        // is called twice, which is why "no internet" is heard twice.
        Assert.Equal((how, null, "009002-04-0-999-0-0"), (how, Ask(caller)?.Msg, Ask(caller)?.Code));
        Assert.Equal(["no internet", "no internet"], heard);
    }

    [Fact]
    public void Without_a_server_there_is_an_answer_too()
    {
        // Made while the server still runs, so the address was a real one and only the connection
        // fails. Dispose closes the server again after the test, so TestServer has to bear a
        // second call.
        var lost = NewCaller(server.Url);
        lost.SetupLanguage("pt");
        server.Dispose();
        Assert.Equal((null, "009002-04-0-999-0-0"), Ask(lost));
        lost.SwitchToFallBack();
        Assert.Equal((null, "009002-00-0-000-0-0"), Ask(lost));
        // This text is no address at all, and it gets a code of its own with 99 where a lost
        // connection has 04.
        var nowhere = NewCaller("no address/");
        nowhere.SetupLanguage("pt");
        Assert.Equal((null, "009002-99-0-999-0-0"), Ask(nowhere));
    }

    [Fact]
    public void A_server_that_says_nothing_is_given_up()
    {
        // Stays silent for 3 s, far beyond the 0.2 s timeout. Result blocks this thread with no
        // frames played, so giving up must not depend on the player.
        server.Answer = static (_, _) => System.Threading.Thread.Sleep(3000);
        var answer = Web.Send(new(server.Url) { Timeout = 0.2 }).Result;
        Assert.Equal((RequestState.TimedOut, false), (answer.State, answer.Arrived));
    }

    [Fact]
    public void A_bad_request_leads_to_the_fallback_for_good()
    {
        server.Answer = static (_, stream) => TestServer.Send(stream, Good, status: 400);
        // The caller still gets the body of a 400, and the listener hears of it too. The switch
        // shows in the next call, whose code has 00 in place of 03 though the server is well
        // again.
        Assert.Equal(("hello", "009002-03-1-400-1-0"), Ask(caller));
        Assert.Equal(["bad request"], heard);
        server.Answer = static (_, stream) => TestServer.Send(stream, Good);
        Assert.Equal(("hello", "009002-00-1-200-1-0"), Ask(caller));
        Assert.Same(caller.HttpCallerFallback, caller.CurrentHttpCaller);
        Assert.Equal(server.Requests.First().Body, server.Requests.Last().Body);
    }

    [Fact]
    public void An_unknown_player_is_told_to_the_listener_alone()
    {
        server.Answer = static (_, stream) => TestServer.Send(stream, """{"Ok":false,"Status":2}""");
        // Null means that the callback never ran, not that it ran with an empty answer.
        Assert.Null(Ask(caller));
        Assert.Equal(["unknown player"], heard);
    }

    [Fact]
    public void Lists_and_maps_have_brackets_in_a_form()
    {
        // Each level of nesting adds a bracket with an index or key. The empty list leaves no
        // field behind, and an enum is written as its number, so Friday is 5.
        var data = new HttpDataForm()
            .AddField(
                "fases",
                new List<object?>
                {
                    7,
                    new Dictionary<string, object?> { ["a"] = 1, ["b"] = true },
                }
            )
            .AddField("none", new List<int>())
            .AddField("map", new Dictionary<string, string> { ["k"] = "v" })
            .AddField("day", DayOfWeek.Friday)
            .AddField("at", new DateTimeOffset(2024, 1, 2, 3, 4, 5, TimeSpan.Zero))
            .AddField("took", TimeSpan.FromSeconds(90));
        Assert.Equal(
            "fases[0]=7&fases[1][a]=1&fases[1][b]=True&map[k]=v&day=5&at=2024-01-02T03:04:05.0000000+00:00&took=00:01:30",
            Uri.UnescapeDataString(Encoding.ASCII.GetString(data.DataAsBytes))
        );
        // As JSON the whole number turns into the text "5", while the enum stays a bare number.
        Assert.Equal(
            """{"whole":"5","day":5}""",
            Encoding.UTF8.GetString(new HttpData().AddField("whole", 5).AddField("day", DayOfWeek.Friday).DataAsBytes)
        );
    }

    void IApiResponseStatusListener.OnMessageReceived(string msg) => heard.Add(msg);

    void IApiResponseStatusListener.OnAuthenticationError() => heard.Add("unknown player");

    void IApiResponseStatusListener.OnMaintenance() => heard.Add("maintenance");

    void IApiResponseStatusListener.OnMustUpdate() => heard.Add("must update");

    void IApiResponseStatusListener.OnRequestFailedBeacauseNoInternet() => heard.Add("no internet");

    void IApiResponseStatusListener.OnBadRequest() => heard.Add("bad request");

    static void Bomb(Stream stream)
    {
        using var zip = new System.IO.Compression.GZipStream(stream, System.IO.Compression.CompressionLevel.Fastest);
        var piece = new byte[1 << 20];
        // About 1 GB of zeros once unpacked but little on the wire, so a limit on the bytes
        // received would not stop it.
        for (var i = 0; i < 1000; i++)
            zip.Write(piece);
    }
}
