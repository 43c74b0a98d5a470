namespace Quorvel.Pelliwick.Server.Web;

using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Http;

/// <summary>
/// How much the server takes on. What it cannot hold it refuses at once, and nobody takes the room of all others: each address
/// has its share.
/// </summary>
sealed class Limits(bool canBeFull)
{
    /// <summary>What a school may need that plays through one address.</summary>
    const int Connections = 200,
        Requests = 2000,
        RequestsASecond = 200,
        NewPlayers = 200;

    static readonly TimeSpan BetweenNewPlayers = TimeSpan.FromSeconds(10);

    /// <summary>Who is new waits outside first, so that those who play can go on.</summary>
    static readonly TimeSpan LongestWaitForNew = TimeSpan.FromMilliseconds(500),
        LongestWait = TimeSpan.FromSeconds(2);

    readonly Pulse pulse = new();
    readonly PartitionedRateLimiter<IPAddress> connections = Share(static address =>
            RateLimitPartition.GetConcurrencyLimiter(address, static _ => new() { PermitLimit = Connections })
        ),
        requests = Share(static address => Bucket(address, Requests, RequestsASecond, TimeSpan.FromSeconds(1))),
        newPlayers = Share(static address => Bucket(address, NewPlayers, 1, BetweenNewPlayers));

    /// <summary>To be given back at the end of the connection; null when there is none left.</summary>
    public IDisposable? Connect(IPAddress address) =>
        connections.AttemptAcquire(House(address)) is { IsAcquired: true } place ? place : null;

    /// <exception cref="Refusal">The server has no time for this request.</exception>
    public void CheckRequest(HttpRequest request)
    {
        if (!requests.AttemptAcquire(House(request)).IsAcquired)
            throw new Refusal(AnswerStatus.Maintenance, "Too many requests come from your address. Try again soon.");
        CheckRoom(LongestWait);
    }

    /// <exception cref="Refusal">The server has no room for another player.</exception>
    public void CheckNewPlayer(HttpRequest request)
    {
        CheckRoom(LongestWaitForNew);
        if (!newPlayers.AttemptAcquire(House(request)).IsAcquired)
            throw new Refusal(AnswerStatus.Maintenance, "Too many new players come from your address. Try again soon.");
    }

    void CheckRoom(TimeSpan longestWait)
    {
        if (canBeFull && pulse.Wait > longestWait)
            throw new Refusal(AnswerStatus.Maintenance, "The server is full. Try again soon.");
    }

    /// <summary>Whose request it is, also when another web server on this computer passes it on.</summary>
    static IPAddress House(HttpRequest request)
    {
        var address = request.HttpContext.Connection.RemoteIpAddress!;
        var told = IPAddress.IsLoopback(address) ? request.Headers["X-Forwarded-For"].LastOrDefault() : null;
        return House(IPAddress.TryParse(told?.Split(',')[^1].Trim(), out var origin) ? origin : address);
    }

    /// <summary>Of the long addresses, each house has as many as it likes; the first half is the same for all of them.</summary>
    static IPAddress House(IPAddress address) =>
        address.IsIPv4MappedToIPv6 ? address.MapToIPv4()
        : address.AddressFamily == AddressFamily.InterNetworkV6 && !IPAddress.IsLoopback(address)
            ? new([.. address.GetAddressBytes().AsSpan(0, 8), .. new byte[8]])
        : address;

    static PartitionedRateLimiter<IPAddress> Share(Func<IPAddress, RateLimitPartition<IPAddress>> share) =>
        PartitionedRateLimiter.Create<IPAddress, IPAddress>(address =>
            // This computer does itself no harm.
            IPAddress.IsLoopback(address)
                ? RateLimitPartition.GetNoLimiter(address)
                : share(address)
        );

    static RateLimitPartition<IPAddress> Bucket(IPAddress address, int most, int more, TimeSpan every) =>
        RateLimitPartition.GetTokenBucketLimiter(address, _ => new()
            {
                TokenLimit = most,
                TokensPerPeriod = more,
                ReplenishmentPeriod = every,
            });
}
