namespace Quorvel.Pelliwick.Controller.Test;

using System.Text;
using Quorvel.Engine;
using Quorvel.Iot;
using Quorvel.Pelliwick.Service;
using Quorvel.UI.Debug;

public sealed class DebugIotSceneData() : GameManager.SceneData("DebugIot");

/// <summary>Connects to the broker, and shows what comes into the player's inbox.</summary>
public sealed class DebugIotSceneController : SceneController<DebugIotSceneData>
{
    readonly LogDebugController log = WidgetTemplates.Log(Place.Bottom(20, 340, 24));

    public required Element Controls { get; init; }

    static IIotClient Client => IotService.Instance.IotClient;

    static string Inbox => IotService.Instance.TopicBuilder.TopicInPlayer(PlayerService.GetPlayer()!.Token);

    public override void Init(DebugIotSceneData data)
    {
        SceneCanvas.Add(log);
        var buttons = WidgetTemplates.Buttons("Buttons", Place.Centre(286, 0));
        Controls.Add(buttons);
        buttons.CreateButton("setup iot", GameManager.Instance.SetupIot);
        buttons.CreateButton("disconnect", static () => Client.DisconnectAsync());
        buttons.CreateButton("is connected", () => log.Log($"{((IotClient)Client).IsConnected}"));
        buttons.CreateButton("subscribe", () => Client.SubscribeAsync(Inbox, (subscription, answer) =>
        {
            log.Log(subscription is null ? "refused: " + answer : "subscribed");
            subscription?.Subscribe(message => log.Log(Encoding.UTF8.GetString(message)));
        }));
        buttons.CreateButton("Back", OnBack);
        SetReady();
    }
}
