/*
 * Taps through the gallery's widget page as a player would and reads the results from its log.
 * Each test shows a fresh page, so line numbers start at 1.
 */
namespace Quorvel.Pelliwick.Tests.DevTools;

using Quorvel.Pelliwick.DevTools.Gallery;
using Quorvel.UI.Debug;

public sealed class WidgetTests : IDisposable
{
    readonly Player player = new();

    public WidgetTests()
    {
        player.Show(Templates.Make("Gallery/Widgets"));
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void The_log_keeps_its_last_fifty_lines()
    {
        player.Tap("Log a line");
        player.Tap("Log 60 lines");
        var log = player.Find("Log").Get<LogDebugController>()!;
        Assert.Equal(string.Concat(Enumerable.Range(12, 50).Select(static i => $"Line {i}\n")), log.Text.Text);
        Assert.Equal(0, log.ScrollView.VerticalPosition, 0.01);
        player.Tap("Clear");
        player.Tap("Log a line");
        Assert.Equal("Line 62\n", log.Text.Text);
    }

    [Fact]
    public void A_choice_tells_what_was_chosen()
    {
        player.Tap("Chosen");
        Assert.Equal(["1", "2", "3", "4", "5"], player.Find("Options").Children.Select(static option => option.Name));
        player.Tap("3");
        // Choosing writes to the log and also closes the list, which leaves no options.
        Assert.Equal(
            ("World 3\n", 0),
            (player.Find("Log").Get<LogDebugController>()!.Text.Text, player.Find("Options").Children.Count)
        );
    }
}
