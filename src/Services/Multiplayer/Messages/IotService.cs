/*
 * Keeps one shared broker client and turns messages on the player's inbox topic into two
 * callbacks, one for invitations and one for friends coming online. Setup stores the callbacks and
 * starts the connection; once connected, SubscribeToInPlayer opens the inbox and OnMessageReceived
 * reads what arrives. MultiplayerService borrows the client, the topic names and the two parsers
 * for its own requests. After Restart, the next use of Instance creates a service that needs Setup
 * again.
 */
namespace Quorvel.Pelliwick.Service;

using System.Text;
using Quorvel.Iot;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Helper;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer.Message;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Qson.Interface;
using Quorvel.Service.Interface;

/// <summary>Owns the connection to the broker and listens to the player's inbox as long as the game runs.</summary>
public sealed class IotService : BaseService, IService, IDisposable
{
    internal const string Environment = "prd";

    static readonly Kept<IotService?> instance = new();

    readonly IotClient iotClient = new();
    IotSubscription? inbox;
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
        // Stored before Connect, so a message that arrives right after connecting already finds
        // its callback.
        this.onReceivedInviteToPlay = onReceivedInviteToPlay;
        this.onReceivedFriendLogin = onReceivedFriendLogin;
        iotClient.Configure(Web.Server);
        iotClient.SetupClientId($"zubo-{Environment}-{Guid.NewGuid()}");
        iotClient.Connect(SubscribeToInPlayer);
    }

    public void Dispose()
    {
        inbox = null;
        iotClient.Dispose();
        onReceivedInviteToPlay = null;
        onReceivedFriendLogin = null;
    }

    void SubscribeToInPlayer()
    {
        // With the inbox open a repeated call does nothing, so messages are not handled twice.
        // Without a player there is no token to build the topic from.
        if (inbox is not null || PlayerService.GetPlayer() is not { } player)
            return;
        iotClient.SubscribeAsync(TopicBuilder.TopicInPlayer(player.Token), (subscription, _) =>
        {
            // A null subscription leaves inbox null, so a later call can try again.
            inbox = subscription;
            subscription?.Subscribe(OnMessageReceived);
        });
    }

    void OnMessageReceived(byte[] payload)
    {
        try
        {
            var message = Read(payload);
            // Other types are passed over without a trace, such as MatchReady, which
            // MultiplayerService hears through its own subscription.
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

    /// <summary>
    /// A null parse result becomes a FormatException, the type that OnMessageReceived catches and
    /// logs.
    /// </summary>
    internal static MultiplayerMessage Read(byte[] payload) =>
        Qson.ParseThenFromQson<MultiplayerMessage>(Encoding.UTF8.GetString(payload))
        ?? throw new FormatException("an empty message");

    internal static T Payload<T>(MultiplayerMessage message) =>
        Qson.FromQson<T>(message.Payload!) ?? throw new FormatException("a message without its payload");
}
