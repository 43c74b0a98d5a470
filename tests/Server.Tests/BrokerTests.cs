namespace Quorvel.Pelliwick.Tests;

using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Security.Authentication;
using System.Security.Cryptography.X509Certificates;
using System.Text.Json.Nodes;
using System.Threading;
using System.Threading.Tasks;
using MQTTnet;
using MQTTnet.Exceptions;
using MQTTnet.Formatter;
using MQTTnet.Protocol;
using Quorvel.Pelliwick.Util;
using Xunit;

public sealed class BrokerTests(RunningServer server) : IClassFixture<RunningServer>
{
    [Fact]
    public async Task A_game_sees_its_own_inbox_and_the_boards_it_knows()
    {
        var (me, other, match) = (await server.LogIn(), await server.LogIn(), Guid.NewGuid());
        using var game = await Connect();
        foreach (var topic in new[] { "#", "zubo/prd/i/p/+", "zubo/#", $"zubo/prd/i/p/{Guid.NewGuid()}", "zubo/prd/i/p/", "$SYS/broker" })
            Assert.Equal(MqttClientSubscribeResultCode.UnspecifiedError, await game.Subscribe(topic));
        Assert.Equal(MqttClientSubscribeResultCode.GrantedQoS1, await game.Subscribe($"zubo/prd/i/p/{me}"));
        Assert.Equal(MqttClientSubscribeResultCode.UnspecifiedError, await game.Subscribe($"zubo/prd/i/p/{other}"));
        Assert.Equal(MqttClientSubscribeResultCode.GrantedQoS1, await game.Subscribe($"zubo/prd/o/b/{match}"));

        using var opponent = await Connect();
        await opponent.Send($"zubo/prd/i/p/{me}", "forged");
        await opponent.Send($"zubo/prd/o/b/{match}", "a letter");
        Assert.Equal("a letter", await game.Next());

        await server.Broker.Tell((await server.Ask("Profile/Me", ("token", other)))["Id"].AsGuid(), new() { ["Type"] = 1 });
        await server.Broker.Tell((await server.Ask("Profile/Me", ("token", me)))["Id"].AsGuid(), new() { ["Type"] = 40 });
        Assert.Equal("""{"Type":40}""", await game.Next());
    }

    [Fact]
    public async Task Nobody_gets_in_without_the_certificate()
    {
        await Assert.ThrowsAnyAsync<MqttCommunicationException>(async () => await Connect(withCertificate: false));
        await server.Restart();
        using var game = await Connect();
    }

    async Task<Game> Connect(bool withCertificate = true)
    {
        var keys = await server.Ask("Server/Keys");
        var authority = X509CertificateLoader.LoadCertificate(Convert.FromBase64String(keys["BrokerAuthority"].AsText()));
        var certificate = X509CertificateLoader.LoadPkcs12(Convert.FromBase64String(keys["GameCertificate"].AsText()), null);
        var game = new Game();
        await game.Client.ConnectAsync(new MqttClientOptionsBuilder()
            .WithTcpServer("127.0.0.1", keys["BrokerPort"].AsInt())
            .WithProtocolVersion(MqttProtocolVersion.V311)
            .WithTlsOptions(tls => tls
                .WithSslProtocols(SslProtocols.Tls12)
                .WithTrustChain([authority])
                .WithRevocationMode(X509RevocationMode.NoCheck)
                .WithClientCertificates(withCertificate ? new X509Certificate2Collection(certificate) : []))
            .Build());
        return game;
    }

    sealed class Game : IDisposable
    {
        readonly BlockingCollection<string> messages = [];

        public Game() => Client.ApplicationMessageReceivedAsync += message =>
        {
            messages.Add(message.ApplicationMessage.ConvertPayloadToString());
            return Task.CompletedTask;
        };

        public IMqttClient Client { get; } = new MqttClientFactory().CreateMqttClient();

        public async Task<MqttClientSubscribeResultCode> Subscribe(string topic)
        {
            var answer = await Client.SubscribeAsync(topic, MqttQualityOfServiceLevel.AtLeastOnce);
            return Assert.Single(answer.Items).ResultCode;
        }

        public Task Send(string topic, string text) => Client.PublishStringAsync(topic, text, MqttQualityOfServiceLevel.AtLeastOnce);

        public Task<string> Next() => Task.Run(() => messages.TryTake(out var message, TimeSpan.FromSeconds(10)) ? message : throw new TimeoutException());

        public void Dispose() => Client.Dispose();
    }
}
