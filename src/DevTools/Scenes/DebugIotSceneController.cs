/*
 * Runs a second IoT client from buttons and logs its connection state and messages. The usual
 * order is setup iot, connect, subscribe; setup can be pressed again and swaps in a new client.
 * The client field is the shared state: the buttons and the running check read it at the time of
 * use, so they follow the swap. Destroyed disposes the client that is current then.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using System.Text;
using Quorvel.Iot;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.UI.Debug;

public sealed class DebugIotSceneData() : GameManager.SceneData("DebugIot");

/// <summary>Connects to the broker beside the game's own connection, and shows what comes into the player's inbox.</summary>
public sealed class DebugIotSceneController : TestController<DebugIotSceneData>
{
    const double BetweenChecks = 30;

    readonly LogDebugController log = WidgetTemplates.Log(Place.Bottom(20, 340, 24));
    IotClient client = new();
    Routine? checking;

    static string TestChannel => IotService.Instance.TopicBuilder.TopicInPlayer(PlayerService.GetPlayer()!.Token);

    public override void Init(DebugIotSceneData data)
    {
        SceneCanvas.Add(log);
        base.Init(data);
    }

    protected override void Destroyed() => client.Dispose();

    protected override (string Title, Action Act)[] List() =>
        [
            ("setup iot", SetupIot),
            ("connect", () => client.Connect(() => log.Log("connected"))),
            ("disconnect", () => client.DisconnectAsync()),
            ("is connected", ToggleChecking),
            ("subscribe", Subscribe),
        ];

    void SetupIot()
    {
        // The old client is disposed before its reference is lost; the new GUID below gives each
        // setup its own client id.
        client.Dispose();
        client = new();
        client.Configure(Web.Server);
        client.SetupClientId($"hom-{Guid.NewGuid()}");
        log.Log($"set up for {Web.Server.Url}");
    }

    /// <summary>
    /// The field checking doubles as the switch: null means no check runs, so it must be cleared
    /// after Stop for the next press to start one. Check itself loops without end.
    /// </summary>
    void ToggleChecking()
    {
        if (checking is null)
            checking = Run(Check());
        else
        {
            checking.Stop();
            checking = null;
        }
    }

    IEnumerator<Wait> Check()
    {
        while (true)
        {
            log.Log($"connected: {client.IsConnected}");
            yield return Wait.Seconds(BetweenChecks);
        }
    }

    void Subscribe() => client.SubscribeAsync(TestChannel, (subscription, answer) =>
        {
            // A null subscription means refusal, with the details in answer; otherwise each
            // message is shown as UTF-8 text.
            log.Log(subscription is null ? "refused: " + answer : "subscribed");
            subscription?.Subscribe(message => log.Log(Encoding.UTF8.GetString(message)));
        });
}
