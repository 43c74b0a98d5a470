/*
 * Offers a button for each way of calling the server and writes the outcome to a log on the
 * screen. Init gives the player's token to the API caller, makes the buttons from List and reports
 * the scene ready. Requests get their common fields from ForWorld, and those sent directly through
 * the HTTP library also get the token from Signed. Two further buttons run the same slow work on
 * the calling thread and in the background, to compare how the picture behaves.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using System;
using System.Collections.Generic;
using System.Threading;
using System.Threading.Tasks;
using Quorvel.Engine;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Service.Util.Interface.Api;
using Quorvel.Pelliwick.Service.Util.Interface.Http;
using Quorvel.Qson.Interface;
using Quorvel.Service.Interface;
using Quorvel.UI.Debug;

public sealed class DebugApiCallerSceneData() : GameManager.SceneData("DebugApiCaller");

/// <summary>Asks the server over every road, and shows which work halts the picture.</summary>
public sealed class DebugApiCallerController : SceneController<DebugApiCallerSceneData>
{
    const int World = 7;

    readonly LogDebugController log = WidgetTemplates.Log(Place.Bottom(20, 340, 24));
    /// <summary>
    /// Goes past IApiCaller, so what that adds to a request is missing here. The address given is
    /// the one that Get204 needs no further argument for.
    /// </summary>
    readonly HttpCallerLibrary road = new(BaseService.SERVER + "generate_204");

    public required Element Controls { get; init; }

    static string Address => BaseService.SERVER + ApiEndpoint.PuzzleGetMundo.Url;

    public override void Init(DebugApiCallerSceneData data)
    {
        SceneCanvas.Add(log);
        // A stored player is required. Calls through IApiCaller rely on this token, as ForWorld
        // adds none to their fields.
        GetService<IApiCaller>().SetupToken(PlayerService.GetPlayer()!.Token);
        var buttons = WidgetTemplates.Buttons("Buttons", Place.Centre(286, 0));
        Controls.Add(buttons);
        foreach (var (title, act) in List()) buttons.CreateButton(title, act);
        SetReady();
    }

    /// <summary>
    /// Changes the request in place and hands the same object back as T, so the caller keeps its
    /// own type, be it json or form.
    /// </summary>
    static T ForWorld<T>(T request) where T : IHttpData
    {
        request.AddField("lang", LanguageService.GetLanguage()!.Id).AddField("mundo", World).AddField("country", "US").AddField("dificuldadeDoPuzzle", 2);
        return request;
    }

    /// <summary>
    /// For the calls through road, which carry the token as a field of the request.
    /// </summary>
    static T Signed<T>(T request) where T : IHttpData
    {
        ForWorld(request).AddField("token", PlayerService.GetPlayer()!.Token);
        return request;
    }

    /// <summary>
    /// Blocks whichever thread calls it for 1.5 seconds. Called directly from a button it halts the
    /// picture; through Background.Run it does not.
    /// </summary>
    static int Work()
    {
        Thread.Sleep(1500);
        return 3;
    }

    (string Title, Action Act)[] List() =>
    [
        ("HttpCaller get 204", () => road.Get204((ok, code) => Tell($"204: {ok}", code), silent: true)),
        ("HttpCaller post json", () => road.PostJson(Address, Signed(new HttpData()), Measure("json"))),
        ("HttpCaller post form", () => road.PostForm(Address, Signed(new HttpDataForm()), Measure("form"))),
        ("ApiCaller call encrypted", () => GetService<IApiCaller>().Call<ApiResponseEncrypted>(ApiEndpoint.PuzzleGetMundo, ForWorld(new HttpDataForm()), (answer, code) => Open(answer, code).Forget())),
        ("ApiCaller call with json", () => GetService<IApiCaller>().CallWithJson<ApiResponse2<PlayerRefresh>>(ApiEndpoint.PowerupConsumeOffline,
            new HttpData().AddField("lang", $"{LanguageService.GetLanguage()!.Id}").AddField("powerupsConsumidos", new Dictionary<string, string>()), (answer, code) => Tell($"failed: {answer.Fail()}", code))),
        ("trava main thread", () => log.Log($"{Work()}")),
        ("await task sem travar", () => Wait().Forget()),
        ("Back", OnBack),
    ];

    /// <summary>
    /// Makes the callback for one request, with its label bound in. Without an answer the number is
    /// left blank and the code alone tells what happened.
    /// </summary>
    Action<string?, IServiceSupportCode> Measure(string what) => (answer, code) => Tell($"{what}: {answer?.Length} characters", code);

    /// <summary>
    /// A failed answer is dealt with first, since the rest needs a first record. Decrypting and
    /// parsing a whole world is slow enough to be done in the background, and only the world's name
    /// is logged; an empty text stands for a missing one.
    /// </summary>
    async Task Open(ApiResponseEncrypted? answer, IServiceSupportCode code)
    {
        if (answer.Fail()) Tell("no world", code);
        else Tell((await Background.Run(() => Qson.ParseThenFromQson<MundoModel>(Crypto.Decrypt(answer.Records![0]))))?.Nome ?? "", code);
    }

    /// <summary>
    /// The counterpart of the blocking button: the 3 is logged after the same 1.5 seconds, while
    /// the caller goes on.
    /// </summary>
    async Task Wait() => log.Log($"{await Background.Run(Work)}");

    void Tell(string what, IServiceSupportCode code) => log.Log($"{what} ({code.Code()})");
}
