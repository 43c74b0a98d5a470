namespace Quorvel.Pelliwick.Tests;

using Quorvel.Pelliwick.Server;

/// <summary>Started by tests that need another process: a server that runs until it is killed.</summary>
static class Program
{
    static async Task Main(string[] arguments)
    {
        var server = await GameServer.Start(arguments[0]);
        Console.WriteLine(server.Address);
        await Task.Delay(Timeout.Infinite);
    }
}
