/*
 * Checks how ApiCaller builds its requests and shares out the answers, using a local TestServer
 * whose Answer each test sets. ToldApplication writes down what the application is told, while the
 * callback gets the rest. Replies meant for the main thread arrive while the stage is played, so
 * the tests wait through stage.Answer or PlayUntil and not by blocking. The constructor sets the
 * language but no token, so Call needs SetupToken first while CallSemToken does not.
 */
namespace Quorvel.Pelliwick.Tests.Legacy;

using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Tests.Api;
using Quorvel.Qson;
using Quorvel.Service.Interface;
using Quorvel.Service.Util;
using Quorvel.Thread;

public sealed class ApiCallerTests : IDisposable
{
    readonly ThreadStage stage = new();
    readonly TestServer server = new();
    readonly ToldApplication application = new();
    readonly ApiCaller caller;

    public ApiCallerTests()
    {
        // The version given here and the language set below come back in the body of each request
        // that the tests compare.
        caller = new(new HttpCallerLibrary(server.Url), server.Url, "1.50.0", application);
        caller.SetupLanguage("pt");
    }

    public void Dispose()
    {
        stage.Dispose();
        server.Dispose();
    }

    [Fact]
    public void A_request_carries_token_language_version_and_kind_of_device()
    {
        // This one has no language, so even a call without token is refused. The next check has a
        // language but no token. Both throw before anything is sent, which the single request
        // counted later confirms.
        var mute = new ApiCaller(caller.HttpCaller, server.Url, "1.50.0", application);
        Assert.Throws<InvalidOperationException>(() =>
            mute.CallSemToken<ApiResponse2>(ApiEndpoint.CountryList, null, static (_, _) => { })
        );
        Assert.Throws<InvalidOperationException>(() =>
            caller.Call<ApiResponse2>(ApiEndpoint.CountryList, null, static (_, _) => { })
        );
        var token = Guid.NewGuid();
        caller.SetupToken(token);
        server.Answer = static (_, stream) => TestServer.Send(stream, """{"Ok":true,"Msg":"Hello!","Records":[7]}""");
        // The thread is asked for inside the callback, since outside it the answer would say
        // nothing about where the callback ran.
        var answer = stage.Answer<(int Record, string Code, bool Main)>(callback =>
            caller.Call<ApiResponse2<int>>(ApiEndpoint.CountryList, new HttpData().AddField("a", 1), (reply, code) =>
                callback((reply!.Records![0], code.Code(), ThreadPool.IsMainThread()))
            )
        );
        Assert.Equal((7, "009005-03-1-200-1-0", true), answer);
        // A message reaches the application even when the answer is Ok, and the callback still
        // gets the records.
        Assert.Equal(["Hello!"], application.Told);
        var request = Assert.Single(server.Requests);
        // The whole body is compared as text, so the order of the fields counts too: the caller's
        // own field comes first, and its number 1 is sent as the text "1".
        Assert.Equal(
            ("/country/list", $$"""{"a":"1","token":"{{token}}","lang":"pt","appVersion":"1.50.0","deviceType":"1"}"""),
            (request.Path, request.Body)
        );
    }

    /// <summary>
    /// Only a refusal with Status 2, 3 or 5 goes to the application, and then the callback stays
    /// silent. Status 1, or Status 2 with Ok true, goes to the callback. Text that is not JSON, or
    /// no text, calls it with a null reply.
    /// </summary>
    [Theory]
    [InlineData("""{"Ok":false,"Status":2}""", "invalid player")]
    [InlineData("""{"Ok":false,"Status":3,"Msg":"Back at noon"}""", "Back at noon", "maintenance")]
    [InlineData("""{"Ok":false,"Status":5}""", "update")]
    [InlineData("""{"Ok":false,"Status":1}""", "answer 1 009005-03-1-200-1-0")]
    [InlineData("""{"Ok":true,"Status":2}""", "answer 2 009005-03-1-200-1-0")]
    [InlineData("<html>Log in to the hotel</html>", "no answer 009005-03-1-200-0-0")]
    [InlineData(null, "no answer 009005-04-0-999-0-0")]
    public void A_refusal_is_told_to_the_application_and_all_else_to_the_caller(string? text, params string[] told)
    {
        // With null the handler returns without sending anything.
        server.Answer = (_, stream) =>
        {
            if (text is not null)
                TestServer.Send(stream, text);
        };
        // The callback writes into the same list as the application, so one comparison shows who
        // was told, in which order, and that nobody else was.
        caller.CallSemToken<ApiResponse2>(ApiEndpoint.CountryList, null, (reply, code) =>
            application.Told.Add($"{(reply is null ? "no answer" : $"answer {(int)reply.Status}")} {code.Code()}")
        );
        stage.Player.PlayUntil(() => application.Told.Count >= told.Length);
        // Plays on a little after the expected entries are there, so that one too many would still
        // be caught.
        stage.Player.Step(5);
        Assert.Equal(told, application.Told);
    }

    [Fact]
    public void Who_asks_on_another_thread_is_answered_there()
    {
        var onMain = new List<bool>();
        // LongRunning asks for a thread of its own. Wait only lasts until the request has been
        // handed over; the answer comes later.
        Task.Factory.StartNew(
                () =>
                    caller.CallSemToken<ApiResponse2>(ApiEndpoint.CountryList, null, (_, _) =>
                        onMain.Add(ThreadPool.IsMainThread())
                    ),
                TaskCreationOptions.LongRunning
            )
            .Wait();
        stage.Player.PlayUntil(() => onMain.Count > 0);
        Assert.False(onMain.Single());
    }

    /// <summary>
    /// Keeps messages and events in one list, in order of arrival. The members no test expects
    /// throw, so that a call to them is not taken for a quiet success.
    /// </summary>
    sealed class ToldApplication : IApplication
    {
        public List<string> Told { get; } = [];

        public void OnMessageReceived(string message) => Told.Add(message);

        public void OnNeedToUpdateApp() => Told.Add("update");

        public void InvalidPlayer() => Told.Add("invalid player");

        public void AppInMaintenance() => Told.Add("maintenance");

        public void ResetApp() => throw new NotSupportedException();

        public void OpenUrl(string url) => throw new NotSupportedException();

        public ISkipPauseKey SkipPause(string callerName, string filePath, int lineNumber) => throw new NotSupportedException();

        public void SkipPauseOnce(string callerName, string filePath, int lineNumber) => throw new NotSupportedException();
    }
}
