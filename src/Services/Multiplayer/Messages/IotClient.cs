/*
 * Holds one MQTT connection over a web socket and shares it among subscribers. The calls have an
 * order: Configure makes the client and its options, SetupClientId adds the name, and Connect
 * opens the connection. Events of the library go through OnMain to the main thread, where Received
 * hands a payload to the subscriptions stored under its topic and ConnectionClosed plans a new
 * attempt. The shared state is subscriptionsPerTopic: SubscribeAsync fills it once the broker
 * agrees, Unsubscribe takes entries out, and Resubscribe reads it to restore the topics after a
 * new connection.
 */
namespace Quorvel.Iot;

using System.Buffers;
using MQTTnet;
using MQTTnet.Exceptions;
using MQTTnet.Formatter;
using MQTTnet.Protocol;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Util.Http;

/// <summary>
/// Keeps the connection to the broker and remembers who listens to what: after every break it subscribes everything again.
/// Made and used on the main thread, where all payloads arrive.
/// </summary>
public sealed class IotClient : IIotClient, IDisposable
{
    static readonly TimeSpan CommunicationTimeout = TimeSpan.FromSeconds(16),
        KeepAlive = TimeSpan.FromSeconds(60);

    readonly Dictionary<string, List<IotSubscription>> subscriptionsPerTopic = [];
    /// <summary>
    /// Taken when the object is made, so the constructor must run where a synchronization context
    /// is current; OnMain posts to it.
    /// </summary>
    readonly SynchronizationContext main = SynchronizationContext.Current!;
    readonly string tag = $"[IotClient|{Guid.NewGuid().ToString()[..8]}]";
    /// <summary>
    /// Null before Configure and again after Dispose; IsConnected is then false.
    /// </summary>
    IMqttClient? mqttClient;
    MqttClientOptionsBuilder options = new();
    string clientId = "";
    bool connecting,
        disconnectRequested;
    Action? onConnected;

    /// <summary>How long after a break it connects again.</summary>
    public TimeSpan RetryConnectionTime { get; init; } = TimeSpan.FromSeconds(5);

    public bool IsConnected => mqttClient?.IsConnected == true;

    /// <param name="server">Has the broker behind the same port.</param>
    public void Configure(ServerAddress server)
    {
        mqttClient = new MqttClientFactory().CreateMqttClient();
        mqttClient.DisconnectedAsync += notice =>
            OnMain(() =>
            {
                if (notice.Exception is not null)
                    CrashReports.Breadcrumb($"{tag} disconnected from server with error: {notice.Exception}");
                ConnectionClosed();
            });
        mqttClient.ApplicationMessageReceivedAsync += message =>
        {
            var payload = message.ApplicationMessage.Payload;
            return OnMain(() => Received(message.ApplicationMessage.Topic, payload.ToArray()));
        };
        // The path is joined on without a slash, so the server's Url must begin with "http" and
        // end with "/". A clean session makes the broker forget the topics when the connection
        // ends, which is why Resubscribe is needed.
        options = new MqttClientOptionsBuilder()
            .WithWebSocketServer(socket =>
            {
                // Into "ws" or "wss".
                socket.WithUri($"ws{server.Url["http".Length..]}mqtt");
                // One without an address stands for none.
                if (server.IsHere)
                    socket.WithProxyOptions(new MqttClientWebSocketProxyOptions());
            })
            .WithTlsOptions(tls =>
                tls.WithCertificateValidationHandler(found => server.Trusts(found.Certificate, found.SslPolicyErrors))
            )
            .WithProtocolVersion(MqttProtocolVersion.V311)
            .WithTimeout(CommunicationTimeout)
            .WithKeepAlivePeriod(KeepAlive)
            .WithCleanSession();
    }

    public void SetupClientId(string clientId)
    {
        if (this.clientId.Length > 0)
            throw new InvalidOperationException("client id already set");
        this.clientId = clientId;
        // Configure must have run before this: it replaces the builder, and a name given to the
        // earlier one would be missing from the connection.
        options.WithClientId(clientId);
    }

    /// <param name="onConnected">Called after this and every later connection.</param>
    public void Connect(Action? onConnected)
    {
        this.onConnected = onConnected;
        if (mqttClient is null)
            throw new InvalidOperationException("mqttClient not configured");
        if (clientId.Length == 0)
            throw new InvalidOperationException("_clientId not configured");
        Connect().Forget();
    }

    /// <summary>Connects again after a while, unless the game has ended the connection itself.</summary>
    public void ConnectionClosed()
    {
        if (!disconnectRequested)
            ScheduleConnection(RetryConnectionTime).Forget();
    }

    public void DisconnectAsync()
    {
        // Set before the connection ends, because ConnectionClosed reads it when the notice of the
        // break arrives and would otherwise plan a new connection.
        disconnectRequested = true;
        if (IsConnected)
            Ignoring(() => mqttClient!.DisconnectAsync()).Forget();
    }

    public void SubscribeAsync(
        string topic,
        Action<IotSubscription?, string> onSubscribe,
        CancellationToken cancellationToken = default
    )
    {
        if (string.IsNullOrWhiteSpace(topic))
            throw new InvalidOperationException("invalid topic");
        // The last part of a topic can be the player's token.
        CrashReports.Breadcrumb($"{tag} subscribing to {topic[..(topic.LastIndexOf('/') + 1)]}..., isConnected: {IsConnected}");
        Subscribe().Forget();

        async Task Subscribe()
        {
            MqttClientSubscribeResultCode? answer = null;
            try
            {
                answer = await AskFor(topic, cancellationToken);
            }
            catch (MqttCommunicationException)
            {
                // The answer stays null, so the caller gets no subscription and has to ask again;
                // a new connection restores only topics that were remembered.
                ScheduleConnection(TimeSpan.Zero).Forget();
            }
            catch (Exception fault)
            {
                CrashReports.Breadcrumb($"{tag} could not subscribe: {fault.Message}");
            }
            // Looked at after the wait, as the token may be cancelled or the client disposed
            // meanwhile. Codes up to GrantedQoS2 mean yes: GrantedQoS1 gives a subscription and
            // the text "GrantedQoS1", while a higher code gives null and its own name.
            if (cancellationToken.IsCancellationRequested || answer is null || mqttClient is null)
                onSubscribe(null, "");
            else
                onSubscribe(answer > MqttClientSubscribeResultCode.GrantedQoS2 ? null : Remember(topic), $"{answer}");
        }
    }

    public void Unsubscribe(Guid subscriptionId)
    {
        // Entries are stored by topic, so finding an id means going through them all. An id that
        // was already taken out throws.
        var subscription = subscriptionsPerTopic
            .Values.SelectMany(static all => all)
            .FirstOrDefault(one => one.Id == subscriptionId)
            ?? throw new InvalidOperationException(tag + " subscriptionid not found");
        var listeners = subscriptionsPerTopic[subscription.Topic];
        listeners.Remove(subscription);
        if (listeners.Count > 0)
            return;
        // With two listeners on a topic, the first to leave only shortens the list; the second
        // gets here. The entry goes before the broker is told, so a new connection won't ask for
        // the topic again.
        subscriptionsPerTopic.Remove(subscription.Topic);
        Ignoring(() => mqttClient!.UnsubscribeAsync(subscription.Topic)).Forget();
    }

    /// <summary>
    /// At least once means that a message can reach the other side twice, so receivers must bear
    /// repeats.
    /// </summary>
    public void PublishAsync(string topic, byte[] message) =>
        Ignoring(() =>
                mqttClient!.PublishAsync(
                    new MqttApplicationMessageBuilder()
                        .WithTopic(topic)
                        .WithPayload(message)
                        .WithQualityOfServiceLevel(MqttQualityOfServiceLevel.AtLeastOnce)
                        .Build()
                )
            )
            .Forget();

    public void Dispose()
    {
        // Comes first, so that a notice of the break that arrives later does not plan a new
        // connection.
        disconnectRequested = true;
        try
        {
            mqttClient?.Dispose();
        }
        catch (ObjectDisposedException)
        {
            // It was giving up a connection by itself at this moment.
        }
        mqttClient = null;
        foreach (var subscription in subscriptionsPerTopic.Values.SelectMany(static all => all))
            subscription.Dispose();
        subscriptionsPerTopic.Clear();
        onConnected = null;
    }

    async Task Connect()
    {
        // Lets one attempt run at a time. The local copy keeps the client for the work in the
        // background even if Dispose clears the field.
        if (connecting || mqttClient is not { } client)
            return;
        connecting = true;
        disconnectRequested = false;
        var outcome = "exception";
        try
        {
            outcome = (await Background.Run(() => client.ConnectAsync(options.Build()))).ResultCode.ToString();
        }
        catch (Exception fault)
        {
            CrashReports.Breadcrumb(
                $"{tag} Caught an exception trying to connect using MQTTClient! Type: {fault.GetType()}\nMessage: {fault.Message}"
            );
            if (fault is OperationCanceledException or MqttCommunicationTimedOutException)
                ScheduleConnection(TimeSpan.Zero).Forget();
        }
        connecting = false;
        if (!IsConnected)
        {
            CrashReports.Breadcrumb($"{tag} connection failed: {outcome}");
            return;
        }
        CrashReports.Breadcrumb($"{tag} connection success");
        // Not awaited, so onConnected can run before the broker has confirmed the old topics.
        Resubscribe().Forget();
        onConnected?.Invoke();
    }

    async Task ScheduleConnection(TimeSpan delay)
    {
        await Task.Delay(delay);
        // Another call may have connected during the delay.
        if (!IsConnected)
            await Connect();
    }

    async Task Resubscribe()
    {
        // Goes through a copy, since topics can be added or removed while it waits for the broker.
        // Each has its own try, so one failure does not hold up the rest.
        foreach (var topic in subscriptionsPerTopic.Keys.ToList())
        {
            try
            {
                await AskFor(topic, default);
            }
            catch (Exception fault)
            {
                CrashReports.Breadcrumb(
                    $"{tag} Caught an exception trying to Resubscribe using MQTTClient! Type: {fault.GetType()}"
                        + $"\nMessage: {fault.Message}"
                );
            }
        }
    }

    /// <summary>
    /// Null means that there is no client or that the broker's answer does not mention the topic.
    /// </summary>
    async Task<MqttClientSubscribeResultCode?> AskFor(string topic, CancellationToken cancellationToken)
    {
        if (mqttClient is not { } client)
            return null;
        var result = await Background.Run(() =>
            client.SubscribeAsync(topic, MqttQualityOfServiceLevel.AtLeastOnce, cancellationToken)
        );
        return result.Items.FirstOrDefault(item => item.TopicFilter.Topic == topic)?.ResultCode;
    }

    IotSubscription Remember(string topic)
    {
        var subscription = new IotSubscription(topic);
        if (!subscriptionsPerTopic.TryGetValue(topic, out var listeners))
            subscriptionsPerTopic[topic] = listeners = [];
        listeners.Add(subscription);
        return subscription;
    }

    void Received(string topic, byte[] payload)
    {
        // Finds listeners by the exact text of the topic. They all get the same array, so none may
        // change it.
        if (!subscriptionsPerTopic.TryGetValue(topic, out var listeners))
            return;
        // A listener may leave while it is told.
        foreach (var listener in listeners.ToList())
            listener.Publish(payload);
    }

    Task OnMain(Action work)
    {
        main.Post(_ => work(), null);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Takes a function instead of a started task, so that a fault while starting, such as a client
    /// that is null after Dispose, is caught too. Faults of other kinds still get through.
    /// </summary>
    static async Task Ignoring(Func<Task> work)
    {
        try
        {
            await work();
        }
        catch (Exception fault)
            when (fault
                    is MqttCommunicationException
                        or MqttClientDisconnectedException
                        or MqttClientNotConnectedException
                        or OperationCanceledException
                        or ObjectDisposedException
                        or NullReferenceException
            ) { }
    }
}
