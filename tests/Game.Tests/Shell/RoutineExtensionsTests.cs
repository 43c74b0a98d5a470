/*
 * Checks that a delayed call runs once its time is over, but not after Stop or after the element
 * of its owner was destroyed.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

public sealed class RoutineExtensionsTests
{
    sealed class Owner : Component;

    [Fact]
    public void A_delayed_call_comes_once_unless_it_is_stopped_or_its_owner_is_gone()
    {
        using var player = new Player();
        var (stays, leaves) = (new Owner(), new Owner());
        player.Show(new Element("stays") { stays });
        var leaving = player.Show(new Element("leaves") { leaves });
        var calls = "";
        stays.RunDelayed(1, () => calls += "a");
        stays.RunDelayed(1, () => calls += "b").Stop();
        leaves.RunDelayed(1, () => calls += "c");

        // At 0.9 s none of the one-second delays is over, so the element goes before c is due.
        player.Play(0.9);
        Assert.Equal("", calls);
        leaving.Destroy();
        player.Play(2);
        Assert.Equal("a", calls);
    }
}
