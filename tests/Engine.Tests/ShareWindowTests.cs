/*
 * Leaves a share window in four ways, by its three buttons and by the veil around it, and collects
 * what Closed reports each time.
 */
namespace Quorvel.Engine.Tests;

public sealed class ShareWindowTests : IDisposable
{
    readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void It_hands_the_text_on_and_reports_once()
    {
        var told = new List<string>();
        foreach (var button in new[] { "Copy", "Mail", "Close", "Veil" })
        {
            var window = new ShareWindow("Hello", "Come and play!");
            window.Closed += shared => told.Add($"{button} {shared}");
            player.Show(window);
            // The panel covers the middle of the veil.
            if (button == "Veil")
                player.Tap(new Vector2(320, 1100));
            else
                player.Tap(button);
            // The window gets a second to go away before it is looked for.
            player.Play(1);
            Assert.False(window.Exists);
        }
        // Exactly four entries show that no window reported twice, and only Copy and Mail count as
        // shared.
        Assert.Equal(["Copy True", "Mail True", "Close False", "Veil False"], told);
        Assert.Equal("Come and play!", Clipboard.Text);
        // Without a receiver the address begins with its fields; the title has become the subject.
        Assert.Equal("mailto:?subject=Hello&body=Come%20and%20play%21", Links.Last);
    }
}
