namespace Quorvel.Pelliwick.Tests;

using Quorvel.Pelliwick.Tests.Storage;

/// <summary>Started by tests that need another process.</summary>
static class Program
{
    static void Main(string[] arguments) => KillTests.WriteUntilKilled(arguments[0]);
}
