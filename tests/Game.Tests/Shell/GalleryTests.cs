/*
 * Builds the templates whose path starts with "Gallery" at a phone's and a tablet's size, plays
 * each for half a second and draws it, so an exception on the way fails the test.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using Quorvel.Pelliwick.DevTools.Gallery;

public sealed class GalleryTests
{
    [Theory]
    [InlineData(640, 1136)]
    [InlineData(852, 1136)]
    public void Every_page_opens_and_plays(int width, int height)
    {
        Device.Setup(width > 700, width, height);
        var pages = new List<string>(Templates.Paths.Where(static path => path.StartsWith("Gallery")));
        // With no paths found, the loop would pass without testing anything.
        Assert.NotEmpty(pages);
        foreach (var page in pages)
        {
            using var player = new Player(width, height);
            player.Show(Templates.Make(page));
            player.Play(0.5);
            player.Picture().Dispose();
        }
    }
}
