/*
 * Passes each published payload to the handlers added through Subscribe, in the order they were
 * added; after Dispose, Publish reaches none of them.
 */
namespace Quorvel.Iot;

/// <summary>One listener's share of a topic.</summary>
public sealed class IotSubscription(string topic) : IDisposable
{
    Action<byte[]>? handlers;

    public Guid Id { get; } = Guid.NewGuid();

    public string Topic { get; } = topic;

    public void Subscribe(Action<byte[]> handler) => handlers += handler;

    public void Publish(byte[] payload) => handlers?.Invoke(payload);

    public void Dispose() => handlers = null;
}
