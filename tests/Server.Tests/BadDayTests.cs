/*
 * Kills a game server at random moments, damages its file of players and starts a second server on
 * its folder, and checks that rewards are paid once and players are still served. xUnit makes a
 * new instance for each test, so each has a folder of its own, which Dispose deletes. Requests go
 * through Post, which sends a form and reads the answer as JSON.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Diagnostics;
using Quorvel.Pelliwick.Server;
using Quorvel.Qson;

public sealed class BadDayTests : IDisposable
{
    const int Kills = 10;

    readonly string folder = Directory.CreateTempSubdirectory("server").FullName;
    readonly HttpClient web = new();

    public void Dispose()
    {
        web.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The same claim is sent again and again, as a game does that got no answer.</summary>
    [Fact]
    public async Task A_killed_server_has_paid_each_reward_once()
    {
        var random = new Random(5);
        // The claims of the round before a kill, with the coins held before the claim. Paid is
        // true only if the server confirmed it, so false also covers a claim whose answer was
        // lost.
        var waiting = new List<(Guid Token, string Reward, int Coins, bool Paid)>();
        for (var kill = 0; kill < Kills; kill++)
        {
            using var server = Process.Start(
                new ProcessStartInfo("dotnet", [typeof(Program).Assembly.Location, folder]) { RedirectStandardOutput = true }
            )!;
            // The line is the address itself. Reading it waits until the server has one to tell.
            var address = server.StandardOutput.ReadLine()!;

            foreach (var (token, reward, coins, paid) in waiting)
            {
                // The reward is worth one coin. With 10 coins before, a server killed after paying
                // refuses the repeated claim, one killed earlier pays it now, and both ways must
                // end at 11.
                var answer = await Post(address, "Achievement/ClaimReward", token, ("achievement", reward));
                Assert.False(paid && (bool)answer["Ok"]!, "A claim that was paid has been forgotten.");
                Assert.Equal(coins + 1, Coins(await Post(address, "Player/AppAberto", token)));
            }

            waiting.Clear();
            // The kill is set up only after the old claims are checked, so it falls into the loop
            // below. The seed fixes the delays, but not which request they hit.
            var end = Task.Delay(random.Next(5, 120)).ContinueWith(_ => server.Kill());
            try
            {
                // Only the kill ends this loop, through the HttpRequestException of a broken
                // connection.
                while (true)
                {
                    var token = Guid.NewGuid();
                    var coins = Coins(await Post(address, "Player/AppAberto", token));
                    var achievements = (
                        await Post(address, "Achievement/Track", token, ("identificadores[0]", "achievement.puzzle"))
                    )["Records"]
                        .AsList()!;
                    var reward = achievements[0].AsObject()["Id"].AsText();
                    // Noted before the claim is sent, so that a kill in between still leaves it to
                    // be checked. The answer then replaces the entry.
                    waiting.Add((token, reward, coins, false));
                    var paid = (bool)(await Post(address, "Achievement/ClaimReward", token, ("achievement", reward)))["Ok"]!;
                    waiting[^1] = (token, reward, coins, paid);
                }
            }
            catch (HttpRequestException) { }

            await end;
            await server.WaitForExitAsync();
        }
    }

    /// <param name="from">Where the damage begins; behind the first pages, only those notice who look for a player there.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(40_000)]
    public async Task Damaged_records_are_set_aside_and_a_second_server_keeps_its_hands_off(int from)
    {
        Guid[] tokens = [.. Enumerable.Range(0, 50).Select(_ => Guid.NewGuid())];
        await using (var before = await GameServer.Start(folder))
            foreach (var token in tokens)
                await Post(before.Address, "Profile/Me", token);
        var file = Path.Combine(folder, "server", "players.db");
        // OpenWrite keeps the content of the file, so only the 20,000 bytes from this position on
        // are overwritten. The server before has been disposed by now and no longer holds the
        // file.
        using (var records = File.OpenWrite(file))
        {
            records.Position = from;
            records.Write(new byte[20_000]);
        }

        await using var server = await GameServer.Start(folder);
        // Every player must be served again, including those whose records were hit.
        foreach (var token in tokens)
            Assert.True((bool)(await Post(server.Address, "Profile/Me", token))["Ok"]!);
        Assert.True(File.Exists(file + ".damaged"));

        // The folder belongs to the running server. The second one has to fail with a message that
        // names the folder, and the first must go on answering.
        Assert.Contains(folder, (await Assert.ThrowsAsync<IOException>(() => GameServer.Start(folder))).Message);
        Assert.True((bool)(await Post(server.Address, "Profile/Me", tokens[0]))["Ok"]!);
    }

    async Task<Dictionary<string, object?>> Post(
        string address,
        string route,
        Guid token,
        params (string Name, string Value)[] fields
    )
    {
        // The address ends in a slash, so the route is just appended. A broken connection throws
        // from here, which the loop of kills relies on.
        using var answer = await web.PostAsync(
            address + route,
            new FormUrlEncodedContent(
                fields.Append(("token", $"{token}")).Select(field => KeyValuePair.Create(field.Item1, field.Item2))
            )
        );
        return JsonText.Read(await answer.Content.ReadAsStringAsync()).AsObject();
    }

    static int Coins(Dictionary<string, object?> answer) => answer["Records"].AsList()![0].AsObject()["Coins"].AsInt();
}
