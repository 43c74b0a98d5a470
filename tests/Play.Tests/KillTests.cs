/*
 * Passes 20 to KillBenchmark.Run and fails only if that throws.
 */
namespace Quorvel.Pelliwick.Tests;

using Quorvel.Pelliwick.Desktop;

public sealed class KillTests
{
    [Fact]
    public void A_killed_game_starts_again_with_all_that_was_done_and_paid_once() => KillBenchmark.Run(20);
}
