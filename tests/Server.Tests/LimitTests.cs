/*
 * Floods the server with requests from chosen addresses and looks for answers with the status
 * Maintenance. Flood sends them in groups of 50 at once, each with a new token, so that only the
 * address links them. The tests share one server, so each uses addresses of its own.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Text;
using Quorvel.Service.Model;

public sealed class LimitTests(RunningServer server) : IClassFixture<RunningServer>
{
    /// <summary>Its neighbours play on.</summary>
    [Fact]
    public async Task An_address_that_asks_without_a_pause_is_told_to_wait()
    {
        // Floods of 500 go on until one holds a refusal; the assertion gives up after the 51st
        // without any.
        for (var rounds = 0; !(await Flood("9.9.9.9", 500)).Contains(ResponseStatus.Maintenance); rounds++)
            Assert.True(rounds < 50);
        Assert.Equal([ResponseStatus.Ok], await Flood("2001:db8:1::1", 1));
    }

    [Fact]
    public async Task An_address_brings_no_end_of_new_players()
    {
        // With 20 to 30 of 230 refused, about 200 new players get in.
        var players = await Flood("8.8.8.8", 230, "Profile/Me");
        Assert.InRange(players.Count(static status => status == ResponseStatus.Maintenance), 20, 30);

        // A house has as many of the long addresses as it likes.
        var house = (await Flood("2001:db8:2:3::1", 150, "Profile/Me")).Concat(await Flood("2001:db8:2:3::2", 80, "Profile/Me"));
        // Both addresses share their first 64 bits and must be counted together: 150 and 80 make
        // the same 230.
        Assert.InRange(house.Count(static status => status == ResponseStatus.Maintenance), 20, 30);
    }

    /// <summary>What another web server on this computer passes on.</summary>
    async Task<ResponseStatus[]> Flood(string address, int requests, string route = "language/list")
    {
        var answers = new List<ResponseStatus>();
        foreach (var some in Enumerable.Range(0, requests).Chunk(50))
            answers.AddRange(await Task.WhenAll(some.Select(async _ => (await Ask()).Status)));
        return [.. answers];

        async Task<Service.Model.Response> Ask()
        {
            var content = new StringContent($"token={Guid.NewGuid()}", Encoding.ASCII, "application/x-www-form-urlencoded");
            // The first entry is the same for all requests, so the server must tell senders apart
            // by the last one.
            content.Headers.Add("X-Forwarded-For", $"1.1.1.1, {address}");
            return await server.Post(route, content);
        }
    }
}
