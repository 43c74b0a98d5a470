namespace Quorvel.Iot;

/// <summary>The game's connection to the broker.</summary>
public interface IIotClient
{
    /// <summary>Sends a message; it is lost while there is no connection.</summary>
    void PublishAsync(string topic, byte[] message);

    /// <param name="onSubscribe">Gets nothing when the broker refused or the token was cancelled; the text is the broker's
    /// answer.</param>
    void SubscribeAsync(
        string topic,
        Action<IotSubscription?, string> onSubscribe,
        CancellationToken cancellationToken = default
    );

    void Unsubscribe(Guid subscriptionId);

    /// <summary>Ends the connection until the next call to connect.</summary>
    void DisconnectAsync();
}
