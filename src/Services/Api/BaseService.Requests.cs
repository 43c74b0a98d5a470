/*
 * Sends the game's POST requests to its server and turns the answers into results for the caller.
 * The public entry points add the common fields, build a WebRequest and end in the generic
 * Exchange, which sends it, reads the answer in the background, looks at its status and hands over
 * either a result or what is known of the failure. Fetch and its kin wrap the callback so that
 * data is stored only for the player who asked. Two flags are shared by all requests: UseFallback
 * shapes those built after it is set, and ServerIsFull is written anew by each exchange.
 */
namespace Quorvel.Pelliwick.Service;

using System.Text;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Qson;
using Quorvel.Service.Interface;
using Quorvel.Service.Model;
using Log = Quorvel.Logging.Log;

public abstract partial class BaseService
{
    public const int DEFAULT_CONNECT_TIMEOUT_SECONDS = WebRequest.ConnectSeconds;
    public const int DEFAULT_TIMEOUT_SECONDS = WebRequest.Seconds;

    /// <summary>Names a request that the server called bad in the crash reports.</summary>
    public const string BadRequest = "base_service_bad_request";
    /// <summary>
    /// Reported in place of BadRequest when the refused request was itself sent the fallback way.
    /// </summary>
    public const string BadRequestFallback = "base_service_fallback_bad_request";

    /// <summary>
    /// Read only while a request is built, so one already under way keeps the settings it started
    /// with.
    /// </summary>
    static readonly Kept<bool> useFallback = new();

    /// <summary>Set by the first request that the server called bad, for as long as the program runs.</summary>
    public static ref bool UseFallback => ref useFallback.Value;

    /// <summary>
    /// Overwritten by each exchange, so a later answer of another kind, or none at all, sets it
    /// back to false.
    /// </summary>
    static readonly Kept<bool> serverIsFull = new();

    /// <summary>The last answer was that there is no room for more players just now.</summary>
    public static bool ServerIsFull => serverIsFull.Value;

    public static string AppVersion { get; } = typeof(BaseService).Assembly.GetName().Version!.ToString(3);

    public static void Post(
        string url,
        WebForm? postData,
        Action<Response> callback,
        int connectTimeoutSeconds = DEFAULT_CONNECT_TIMEOUT_SECONDS,
        int timeoutSeconds = DEFAULT_TIMEOUT_SECONDS
    ) => Exchange(Request(url, postData, connectTimeoutSeconds, timeoutSeconds), callback);

    /// <summary>
    /// The timeout given here is the one for connecting; the whole request gets
    /// DEFAULT_TIMEOUT_SECONDS unless the fallback is on. The common fields go into the caller's
    /// own dictionary.
    /// </summary>
    public static void PostJson(
        string url,
        Dictionary<string, object?>? jsonData,
        Action<Response> callback,
        int timeoutInSeconds = DEFAULT_CONNECT_TIMEOUT_SECONDS
    )
    {
        jsonData ??= [];
        // Add throws on a name that is already there, so a dictionary can be sent only once and
        // must not bring fields of these names itself.
        foreach (var (name, value) in CommonFields())
            jsonData.Add(name, value);
        Exchange(
            Request(
                url,
                HttpCallerContentType.Json,
                () => Encoding.UTF8.GetBytes(JsonText.Write(jsonData)),
                timeoutInSeconds,
                DEFAULT_TIMEOUT_SECONDS
            ),
            callback
        );
    }

    /// <summary>
    /// Takes over what a good answer brings, then always calls back: with true when that went well. An answer that cannot be read
    /// counts as a failed one, and so does one for a player who has left meanwhile.
    /// </summary>
    protected static void Fetch(
        string url,
        WebForm? postData,
        Action<Response> take,
        Action<bool, Response?>? callback,
        int connectTimeoutSeconds = DEFAULT_CONNECT_TIMEOUT_SECONDS,
        int timeoutSeconds = DEFAULT_TIMEOUT_SECONDS
    ) => Post(url, postData, Taking(url, take, callback), connectTimeoutSeconds, timeoutSeconds);

    /// <summary>The same for what pays, sells or counts: after a lost answer the player asks again, and it is done once.</summary>
    /// <param name="deed">What is wanted, so that the second try is known as such.</param>
    protected static void FetchOnce(
        string deed,
        string url,
        WebForm form,
        Action<Response> take,
        Action<bool, Response?>? callback
    )
    {
        // IdOf returns the stored id while the deed is open, so a repeated call sends the same
        // claim as the first.
        form.AddField(Claims.Field, Claims.IdOf(deed));
        Fetch(
            url,
            form,
            response =>
            {
                // The claim is settled only after take has come through. If take throws, or the
                // answer is not good, the id stays open and the next try is known as the same
                // deed.
                take(response);
                Claims.Settle(deed);
            },
            callback
        );
    }

    protected static void FetchWithJson(
        string url,
        Dictionary<string, object?> jsonData,
        Action<Response> take,
        Action<bool, Response?>? callback
    ) => PostJson(url, jsonData, Taking(url, take, callback));

    static Action<Response> Taking(string url, Action<Response> take, Action<bool, Response?>? callback)
    {
        // Read when the request is made, not when the answer comes; only so can the two players be
        // compared later.
        var asking = StoredPlayer();
        return response =>
        {
            // The checks run from left to right: take is not run for a bad answer or for another
            // player's, and either way the callback gets false together with the response.
            var taken =
                response.Ok && !HasLeft(asking) && ServiceResponseHelper.TryTake(nameof(BaseService), () => take(response), url);
            callback?.Invoke(taken, response);
        };
    }

    static Guid? StoredPlayer()
    {
        // A new session for each call, so that a change of player since the last look is seen.
        using var session = new Session();
        return new PlayerRepository(session).GetPlayer()?.Id;
    }

    /// <summary>
    /// A request made without a stored player never counts as left behind. One made by a player who
    /// has since been wiped does, because null differs from the id.
    /// </summary>
    static bool HasLeft(Guid? player) => player is not null && player != StoredPlayer();

    /// <summary>The answer's records are mapped to a type; the support code comes only when there is no answer.</summary>
    public static void Post<T>(
        IApiEndpoint apiEndpoint,
        WebForm? postData,
        Action<ApiResponse2<T>?, IServiceSupportCode?> callback,
        int connectTimeoutSeconds = DEFAULT_CONNECT_TIMEOUT_SECONDS
    )
    {
        // With badWhenRead false, a status 400 whose body could still be read goes to the callback
        // as a normal result and is not reported.
        Exchange(
                Request(apiEndpoint.Url, postData, connectTimeoutSeconds, DEFAULT_TIMEOUT_SECONDS),
                Read,
                static answer => (int)answer.Status,
                Deliver,
                badWhenRead: false
            )
            .Forget();

        // A parse that yields null is turned into an exception, so that it takes the same way as
        // damaged text and reaches the support code.
        static ApiResponse2<T> Read(WebAnswer answer) =>
            Qson.Interface.Qson.ParseThenFromQson<ApiResponse2<T>>(answer.Text) ?? throw new FormatException("an empty answer");

        void Deliver(ApiResponse2<T>? read, WebAnswer answer, int state, Exception? unreadable)
        {
            // Exactly one of the two arguments is set. The exception is null when nothing arrived
            // or the answer was refused, as nothing was read then.
            if (read is not null)
                callback(read, null);
            else
                callback(
                    null,
                    new ServiceSupportCode(state, answer.Error, InternetService.Instance.HasInternet(), answer.Status)
                    {
                        JsonDeserializationException = unreadable,
                    }
                );
        }
    }

    /// <summary>
    /// Serves the callers that want a plain Response. They get one in any case that is delivered:
    /// without a readable answer it is built from the state, the error and the connection, while
    /// the exception itself goes only to the log.
    /// </summary>
    static void Exchange(WebRequest request, Action<Response> callback)
    {
        Exchange(request, Read, static response => (int)response.Status, Deliver, badWhenRead: true).Forget();

        Response Read(WebAnswer answer) => new(JsonText.Read(answer.Text).AsDictionary()!, State(request, answer), answer.Status);

        void Deliver(Response? read, WebAnswer answer, int state, Exception? unreadable) =>
            callback(read ?? new Response(state, answer.Error, InternetService.Instance.HasInternet(), answer.Status));
    }

    /// <param name="badWhenRead">Whether status 400 counts as a bad request also when the answer could be read.</param>
    static async Task Exchange<T>(
        WebRequest request,
        Func<WebAnswer, T> read,
        Func<T, int> status,
        Action<T?, WebAnswer, int, Exception?> deliver,
        bool badWhenRead
    )
        where T : class
    {
        // Must be read before the first await, as the player can change while the answer is on its
        // way.
        var asking = StoredPlayer();
        var answer = await Web.Send(request);
        // On the fallback road a status of 400 or more counts as no answer and its body is not
        // read. On the normal road the body is read whatever the status, so a 500 with readable
        // records still gives a result.
        var refused = request.Plain && answer is { Arrived: true, Status: >= 400 };
        if (!answer.Arrived || refused)
            InternetService.Instance.StartCheckInternetRoutine();
        T? result = null;
        Exception? unreadable = null;
        if (answer.Arrived && !refused)
        {
            // A fault in reading must not end the exchange: it is logged and kept, result stays
            // null, and the caller still hears of it through deliver.
            try
            {
                result = await Background.Run(() => read(answer));
            }
            catch (Exception fault)
            {
                unreadable = fault;
                Log.E(nameof(BaseService), fault);
            }
        }
        // Only an answer that could be read proves that the connection works again; mere arrival
        // is not enough.
        if (result is not null)
            InternetService.Instance.EndOutage();
        // The status comes from the answer as read, so a lost or unreadable answer sets the flag
        // to false.
        serverIsFull.Value = result is not null && status(result) == (int)ResponseStatus.Maintenance;
        if (result is not null && status(result) == (int)ResponseStatus.AuthenticationError)
        {
            // Several answers can say so; the next player must not suffer for a late one.
            if (!HasLeft(asking))
                DeleteThis(true);
            // The exchange ends here without deliver, so the caller's callback is not run, whether
            // or not the player was wiped.
            return;
        }
        // Done before deliver, so that a callback which asks again at once already builds its
        // request for the fallback. A refused fallback request has no result and is therefore
        // reported whatever badWhenRead says.
        if (answer.Status == 400 && (badWhenRead || result is null))
            ReportBadRequest(request, answer);
        deliver(result, answer, State(request, answer), unreadable);
    }

    static void ReportBadRequest(WebRequest request, WebAnswer answer)
    {
        // Goes by how this request was sent, not by UseFallback, which another answer may have
        // switched on meanwhile.
        var (tag, name) = request.Plain
            ? ("[BaseService|Response|Fallback]", BadRequestFallback)
            : ("[BaseService|Response]", BadRequest);
        CrashReports.Breadcrumb(tag + " bad request error.");
        CrashReports.Breadcrumb($"{tag} url: {request.Url}");
        CrashReports.Breadcrumb("method: " + request.Method);
        CrashReports.Breadcrumb("headers: Content-Type: " + request.ContentType);
        // Body is called a second time here to build the same bytes again, so it must stay
        // callable after sending. Request and answer both pass through Secrets.Mask before they
        // are written down.
        CrashReports.Breadcrumb("requestData: " + Secrets.Mask(Encoding.UTF8.GetString(request.Body!()!)));
        CrashReports.Breadcrumb("response: " + Secrets.Mask(answer.Text!));
        CrashReports.NonFatal(name, name);
        CrashReports.Breadcrumb("back from crash " + name);
        UseFallback = true;
    }

    // The fallback road knows no states.
    static int State(WebRequest request, WebAnswer answer) => request.Plain ? 0 : (int)answer.State;

    static WebRequest Request(string url, WebForm? form, int connectTimeout, int timeout)
    {
        // The fields are added to the form that was passed in, so the caller's object changes. Its
        // bytes are taken only when Body is called, after all fields are in.
        form ??= new();
        foreach (var (name, value) in CommonFields())
            form.AddField(name, value);
        return Request(url, HttpCallerContentType.Form, () => form.Data, connectTimeout, timeout);
    }

    /// <summary>
    /// SERVER ends with a slash, so the url is given without one in front. In fallback the whole
    /// request gets no more time than connecting: 10 and 30 seconds become 10 and 10.
    /// </summary>
    static WebRequest Request(string url, HttpCallerContentType type, Func<byte[]> body, int connectTimeout, int timeout) =>
        new(SERVER + url)
        {
            Method = HttpCallerMethod.Post,
            ContentType = type,
            Body = body,
            ConnectTimeout = connectTimeout,
            Timeout = UseFallback ? connectTimeout : timeout,
            Plain = UseFallback,
        };

    /// <summary>
    /// Built anew for each request, so a change of language shows from the next one on.
    /// </summary>
    static (string Name, string Value)[] CommonFields() =>
        [
            ("androidLang", GetService<ILanguageService>().GetPlayerLanguage().Locale),
            ("deviceType", "Android"),
            ("appVersion", AppVersion),
        ];
}
