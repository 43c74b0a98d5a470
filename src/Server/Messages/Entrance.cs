namespace Quorvel.Pelliwick.Server.Messages;

using System.Buffers;
using System.Net;
using System.Net.WebSockets;
using System.Security.Cryptography.X509Certificates;
using MQTTnet.Adapter;
using MQTTnet.Channel;
using MQTTnet.Diagnostics.Logger;
using MQTTnet.Exceptions;
using MQTTnet.Formatter;
using MQTTnet.Implementations;
using MQTTnet.Server;

/// <summary>By which games come to the broker: through the port of the web server.</summary>
sealed class Entrance : IMqttServerAdapter
{
    /// <summary>Many times what the players of a match tell each other.</summary>
    const int LongestMessage = 1 << 16;

    const int UsualBuffer = 4096;

    public Func<IMqttChannelAdapter, Task>? ClientHandler { get; set; }

    /// <summary>Ends with the connection.</summary>
    public async Task Welcome(WebSocket socket)
    {
        if (ClientHandler is not { } broker)
            return;
        using var game = new MqttChannelAdapter(
            new Channel(new(socket, null, false, null)),
            new(new MqttBufferWriter(UsualBuffer, LongestMessage)),
            MqttNetNullLogger.Instance
        );
        await broker(game);
    }

    public Task StartAsync(MqttServerOptions options, IMqttNetLogger logger) => Task.CompletedTask;

    public Task StopAsync() => Task.CompletedTask;

    public void Dispose() { }

    /// <summary>Passes everything on, but no message that is too long.</summary>
    sealed class Channel(MqttWebSocketChannel socket) : IMqttChannel
    {
        public X509Certificate2? ClientCertificate => null;
        public EndPoint? RemoteEndPoint => null;
        public EndPoint? LocalEndPoint => null;
        public bool IsSecureConnection => false;

        public Task<int> ReadAsync(byte[] buffer, int offset, int count, CancellationToken cancellationToken) =>
            // The reader has made room for the whole message when it asks for the first piece.
            buffer.Length <= LongestMessage
                ? socket.ReadAsync(buffer, offset, count, cancellationToken)
                : throw new MqttProtocolViolationException("The message is too long.");

        public Task WriteAsync(ReadOnlySequence<byte> buffer, bool isEndOfPacket, CancellationToken cancellationToken) =>
            socket.WriteAsync(buffer, isEndOfPacket, cancellationToken);

        public Task ConnectAsync(CancellationToken cancellationToken) => socket.ConnectAsync(cancellationToken);

        public Task DisconnectAsync(CancellationToken cancellationToken) => socket.DisconnectAsync(cancellationToken);

        public void Dispose() => socket.Dispose();
    }
}
