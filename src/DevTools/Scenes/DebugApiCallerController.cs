/*
 * Compares ways of calling the server and of doing slow work, one button each, with the results
 * written into one log. The server is reached through Web directly, or through the HttpCaller and
 * ApiCaller of a TestRoad; requests for the world share the fields that ForWorld adds. The
 * threading buttons use Work and WorkAndReturn to set waiting that blocks the main thread beside
 * waiting that leaves it free.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using System.Threading;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Service.Util.Interface.Api;
using Quorvel.Pelliwick.Service.Util.Interface.Http;
using Quorvel.Qson;
using Quorvel.Qson.Interface;
using Quorvel.Service.Interface;
using Quorvel.UI.Debug;

public sealed class DebugApiCallerSceneData() : GameManager.SceneData("DebugApiCaller");

/// <summary>Asks the server over every road, and shows which work halts the picture.</summary>
public sealed class DebugApiCallerController : TestController<DebugApiCallerSceneData>
{
    const int World = 7,
        Nap = 2000;

    static readonly Guid English = BuiltInLanguages.AsPlayerLanguage("en").Id;
    static readonly Guid FirstPuzzle = new("22c5eb82-a713-44d5-8851-1c7bb118c878"),
        SecondPuzzle = new("1446f9b5-77d9-4209-a439-4afcebe95593");

    readonly LogDebugController log = WidgetTemplates.Log(Place.Bottom(20, 340, 24));
    TestRoad road = null!;

    static string Address => BaseService.SERVER + ApiEndpoint.PuzzleGetMundo.Url;

    static WebRequest Page => new(BaseService.SERVER + "faq") { Plain = true };

    /// <summary>
    /// Body is a function, so the fields are gathered and the token is read when the sender asks
    /// for the bytes, not when the request is made. Each use of the property builds a new request.
    /// </summary>
    static WebRequest WorldRequest =>
        new(Address)
        {
            Method = HttpCallerMethod.Post,
            ContentType = HttpCallerContentType.Form,
            Body = static () => Signed(new HttpDataForm()).DataAsBytes,
        };

    public override void Init(DebugApiCallerSceneData data)
    {
        SceneCanvas.Add(log);
        road = new(log.Log);
        // The buttons must exist before one of them can be looked up, so the base class runs
        // first. Find goes by the title given in List: whoever renames it there must rename it
        // here.
        base.Init(data);
        // It would halt the game for ever.
        Buttons.Container.Find("await task deadlock")!.Add(new Group { Alpha = 0.5f, Interactable = false });
    }

    /// <summary>
    /// Adds the fields to the request it is given and returns that same object. The type parameter
    /// keeps the concrete type, so that DataAsBytes can be read from a signed HttpDataForm.
    /// </summary>
    static T ForWorld<T>(T request)
        where T : IHttpData
    {
        request.AddField("lang", English).AddField("mundo", World).AddField("country", "US").AddField("dificuldadeDoPuzzle", 2);
        return request;
    }

    /// <summary>With what the game's own way to the server would add.</summary>
    static T Signed<T>(T request)
        where T : IHttpData
    {
        // Requires a logged-in player: with none, reading Token throws.
        request.AddField("token", PlayerService.GetPlayer()!.Token);
        ForWorld(request).AddField("androidLang", "en").AddField("deviceType", "Android").AddField("appVersion", "1.31.0");
        return request;
    }

    /// <summary>
    /// Blocks its thread for about 1.5 seconds, three sleeps of 500 ms, and returns 0 + 1 + 2 = 3.
    /// </summary>
    static int Work()
    {
        var sum = 0;
        for (var i = 0; i < 3; i++)
        {
            sum += i;
            Thread.Sleep(500);
        }
        return sum;
    }

    static int Fail() => throw new InvalidOperationException("A fault on another thread does not end the game.");

    /// <summary>Needs the main thread once more at its end.</summary>
    static async Task<int> WorkAndReturn() => await Background.Run(Work);

    static Dictionary<string, object?> Uses() =>
        PowerupService.CountByPuzzle([
            new(FirstPuzzle, PowerupType.REVEAL_LETTER, English),
            new(FirstPuzzle, PowerupType.ANAGRAM, English),
            new(SecondPuzzle, PowerupType.REVEAL_LETTER, English),
        ]);

    /// <summary>
    /// The two buttons that read Result from the main thread differ in one point.
    /// Background.Run(Work).Result freezes the picture for about 1.5 seconds and then logs 3,
    /// because Work does not need the main thread. WorkAndReturn().Result cannot finish: its await
    /// wants to resume on the main thread, which stands waiting for it.
    /// </summary>
    protected override (string Title, Action Act)[] List() =>
        [
            ("trava main thread", static () => Thread.Sleep(Nap)),
            ("outra thread", static () => new Thread(static () => Thread.Sleep(Nap)) { IsBackground = true }.Start()),
            ("non fatal", static () => Background.Run(Fail).Forget()),
            ("await task", static () => WorkAndReturn().Forget()),
            ("await task deadlock", () => log.Log($"{WorkAndReturn().Result}")),
            ("await task travando", () => log.Log($"{Background.Run(Work).Result}")),
            ("await task sem travar", () => WaitForWork().Forget()),
            ("ContinueWith", Continue),
            ("WebRequest", () => Run(Poll(Web.Send(Page)))),
            ("WebRequest callback", () => Web.Send(Page, Measure)),
            ("HttpClient", () => AskForWorld().Forget()),
            ("HttpClient callback", () => Web.Send(WorldRequest, Measure)),
            ("ForceBackgroundUpdate", GameManager.Instance.ForceBackgroundUpdate),
            ("HttpCaller get 204", () => road.HttpCaller.Get204((ok, code) => Tell($"204: {ok}", code), silent: true)),
            ("HttpCaller post json", () => road.HttpCaller.PostJson(Address, Signed(new HttpData()), Measure("json"))),
            ("HttpCaller post form", () => road.HttpCaller.PostForm(Address, Signed(new HttpDataForm()), Measure("form"))),
            ("ApiCaller call encrypted", () =>
                road.ApiCaller.Call<ApiResponseEncrypted>(
                    ApiEndpoint.PuzzleGetMundo,
                    ForWorld(new HttpDataForm()),
                    (answer, code) => Open(answer, code).Forget()
                )
            ),
            ("ApiCaller call with json", () =>
                road.ApiCaller.CallWithJson<ApiResponse2<Service.Model.PlayerRefresh>>(
                    ApiEndpoint.PowerupConsumeOffline,
                    new HttpData().AddField("lang", $"{English}").AddField("powerupsConsumidos", Uses()),
                    (answer, code) => Tell($"failed: {answer.Fail()}", code)
                )
            ),
        ];

    Action<string?, IServiceSupportCode> Measure(string what) =>
        (answer, code) => Tell($"{what}: {answer?.Length} characters", code);

    async Task Open(ApiResponseEncrypted? answer, IServiceSupportCode code)
    {
        // The lines below use answer without a null check, so Fail has to count a null answer as
        // failed.
        if (answer.Fail())
        {
            Tell("no world", code);
            return;
        }
        // Record 0 holds the world and record 1 its puzzles, each encrypted on its own. Decrypting
        // and parsing run in the background, and the log is written after both awaits.
        var world = await Background.Run(() => Qson.ParseThenFromQson<MundoModel>(Crypto.Decrypt(answer.Records![0])));
        var puzzles = await Background.Run(() =>
            JsonText.Read(Crypto.Decrypt(answer.Records![1])).AsRecords(static puzzle => puzzle, "Puzzles")
        );
        Tell($"{world?.Nome}, {puzzles.Count} puzzles", code);
    }

    /// <summary>
    /// Logs 3 twice, about 1.5 seconds apart; the picture keeps moving because await gives the main
    /// thread back.
    /// </summary>
    async Task WaitForWork()
    {
        log.Log($"{await WorkAndReturn()}");
        log.Log($"{await Background.Run(Work)}");
    }

    void Continue()
    {
        WorkAndReturn().ContinueWith(static _ => { }, TaskScheduler.Default);
        // The scheduler brings the continuation back to the caller's context to write the log;
        // work.Result does not block there, as the task has ended.
        // FromCurrentSynchronizationContext throws on a thread without a context, so Continue
        // belongs on the main thread.
        Background.Run(Work).ContinueWith(work => log.Log($"{work.Result}"), TaskScheduler.FromCurrentSynchronizationContext());
    }

    /// <summary>
    /// Looks every 0.1 seconds and reads Result only once the task has completed, so the read does
    /// not block.
    /// </summary>
    IEnumerator<Wait> Poll(Task<WebAnswer> answer)
    {
        while (!answer.IsCompleted)
            yield return Wait.Seconds(0.1);
        Measure(answer.Result);
    }

    async Task AskForWorld() => Measure(await Web.Send(WorldRequest));

    void Measure(WebAnswer answer) => log.Log($"{answer.Text?.Length} characters {answer.Error}");

    void Tell(string what, IServiceSupportCode code) => log.Log($"{what} ({code.Code()})");
}
