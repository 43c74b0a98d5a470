namespace Quorvel.Pelliwick.Service;

using System.Text;
using Quorvel.Iot;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Helper;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer.Message;
using Quorvel.Qson.Interface;
using Quorvel.Service.Interface;

/// <summary>Owns the connection to the broker and listens to the player's inbox as long as the game runs.</summary>
public sealed class IotService : BaseService, IService, IDisposable
{
    internal const string Environment = "prd";

    static readonly Kept<IotService?> instance = new();

    readonly IotClient iotClient = new();
    IotSubscription? inbox;
    bool configured;
    Action<IPlayInvitation>? onReceivedInviteToPlay;
    Action<IFriendIsOnline>? onReceivedFriendLogin;

    public static IotService Instance => instance.Value ??= new();

    public IIotClient IotClient => iotClient;

    public TopicBuilder TopicBuilder { get; } = new(Environment);

    /// <summary>Ends the connection; the next one to ask for the service gets a new one.</summary>
    public static void Restart()
    {
        instance.Value?.Dispose();
        instance.Value = null;
    }

    public void Setup(Action<IPlayInvitation> onReceivedInviteToPlay, Action<IFriendIsOnline> onReceivedFriendLogin)
    {
        this.onReceivedInviteToPlay = onReceivedInviteToPlay;
        this.onReceivedFriendLogin = onReceivedFriendLogin;
        FindBroker(Connect);
    }

    /// <summary>Catches up on the connection when the server could not be reached before.</summary>
    public void EnsureSetup()
    {
        if (onReceivedInviteToPlay is not null && !configured)
            FindBroker(Connect);
    }

    /// <summary>Asks the server on which port its broker listens, and by what both know each other.</summary>
    public static void FindBroker(Action<string, int, IotClient.CertificateSetup> found) =>
        Fetch(
            "Server/Keys",
            null,
            response =>
            {
                var keys = ParseRecord(response, 0)!;
                found(
                    new Uri(SERVER).Host,
                    keys["BrokerPort"].AsInt(),
                    new(
                        Convert.FromBase64String(keys["GameCertificate"].AsText()),
                        Convert.FromBase64String(keys["BrokerAuthority"].AsText())
                    )
                );
            },
            null
        );

    public void Dispose()
    {
        inbox = null;
        iotClient.Dispose();
        onReceivedInviteToPlay = null;
        onReceivedFriendLogin = null;
    }

    void Connect(string host, int port, IotClient.CertificateSetup certificate)
    {
        if (instance.Value != this || configured)
            return;
        configured = true;
        iotClient.Configure(host, port, certificate);
        iotClient.SetupClientId($"zubo-{Environment}-{Guid.NewGuid()}");
        iotClient.Connect(SubscribeToInPlayer);
    }

    void SubscribeToInPlayer()
    {
        if (inbox is not null || PlayerService.GetPlayer() is not { } player)
            return;
        iotClient.SubscribeAsync(TopicBuilder.TopicInPlayer(player.Token), (subscription, _) =>
        {
            inbox = subscription;
            subscription?.Subscribe(OnMessageReceived);
        });
    }

    void OnMessageReceived(byte[] payload)
    {
        try
        {
            var message = Read(payload);
            if (message.Type == (int)MultiplayerMessageType.FriendIsOnline)
                onReceivedFriendLogin?.Invoke(Payload<MultiplayerMessagePayloadFriendIsOnline>(message).ToDomain());
            if (message.Type == (int)MultiplayerMessageType.MultiplayerInvite)
                onReceivedInviteToPlay?.Invoke(Payload<MultiplayerMessagePayloadInvite>(message).ToDomain());
        }
        catch (FormatException fault)
        {
            CrashReports.Breadcrumb("[IotService] unreadable message: " + fault.Message);
        }
    }

    internal static MultiplayerMessage Read(byte[] payload) =>
        Qson.ParseThenFromQson<MultiplayerMessage>(Encoding.UTF8.GetString(payload))
        ?? throw new FormatException("an empty message");

    internal static T Payload<T>(MultiplayerMessage message) =>
        Qson.FromQson<T>(message.Payload!) ?? throw new FormatException("a message without its payload");
}
