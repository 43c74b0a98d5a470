/*
 * Gives buttons to set up, drop and check the connection to the message broker, and to listen to
 * the player's inbox. The base controller is expected to take its buttons from List, and results
 * and incoming messages go to the log. The connection has to be set up before the other buttons
 * have a client to work with.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using System;
using System.Text;
using Quorvel.Engine;
using Quorvel.Iot;
using Quorvel.Pelliwick.Service;
using Quorvel.UI.Debug;

public sealed class DebugIotSceneData() : GameManager.SceneData("DebugIot");

/// <summary>Connects to the broker, and shows what comes into the player's inbox.</summary>
public sealed class DebugIotSceneController : TestController<DebugIotSceneData>
{
    readonly LogDebugController log = WidgetTemplates.Log(Place.Bottom(20, 340, 24));

    /// <summary>
    /// Read anew on every use, so the buttons work with the client that IotService holds at that
    /// moment.
    /// </summary>
    static IIotClient Client => IotService.Instance.IotClient;

    static string Inbox => IotService.Instance.TopicBuilder.TopicInPlayer(PlayerService.GetPlayer()!.Token);

    public override void Init(DebugIotSceneData data)
    {
        // The log is on the canvas before the base Init runs.
        SceneCanvas.Add(log);
        base.Init(data);
    }

    protected override (string Title, Action Act)[] List() =>
    [
        ("setup iot", GameManager.Instance.SetupIot),
        ("disconnect", static () => Client.DisconnectAsync()),
        ("is connected", () => log.Log($"{((IotClient)Client).IsConnected}")),
        ("subscribe", () => Client.SubscribeAsync(Inbox, (subscription, answer) =>
        {
            // A missing subscription means the broker refused, and the answer then says why.
            // Otherwise each message is logged as UTF-8 text.
            log.Log(subscription is null ? "refused: " + answer : "subscribed");
            subscription?.Subscribe(message => log.Log(Encoding.UTF8.GetString(message)));
        })),
    ];
}
