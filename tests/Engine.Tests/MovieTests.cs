/*
 * Plays a short clip in the middle of the screen and tells its progress by the colour of one pixel
 * and by two counters for the Ready and Finished events. The constructor hooks up the events and
 * shows the element, so that the tests only drive the movie and the clock.
 */
namespace Quorvel.Engine.Tests;

using SkiaSharp;

public sealed class MovieTests : IDisposable
{
    readonly Player player = new();
    readonly Movie movie = new();
    int ready,
        finished;

    public MovieTests()
    {
        movie.Ready += () => ready++;
        movie.Finished += () => finished++;
        player.Show(new Element("screen", Place.Centre(300, 300)) { movie });
    }

    public void Dispose() => player.Dispose();

    SKColor Shown => player.ColourAt(new(320, 568));

    [Fact]
    public void It_opens_without_playing_plays_with_sound_halts_and_finishes()
    {
        movie.Open("blink.webp");
        // Opening is not done within the call; Ready comes in one of the next two frames.
        player.Step(2);
        Assert.Equal(1, ready);
        player.Play(1);
        // A second has passed, but without Play the first picture, red, stays.
        Assert.Equal(SKColors.Red, Shown);

        movie.Play();
        player.Play(0.3);
        Assert.Equal(SKColors.Lime, Shown);
        Assert.Contains("blink", player.Stage.Sound.Played);
        movie.Halt();
        player.Play(1);
        Assert.Equal((SKColors.Lime, 0), (Shown, finished));

        // Play after Halt goes on from lime to the end instead of beginning again with red.
        movie.Play();
        player.PlayUntil(() => finished == 1, 1);
        Assert.Equal(SKColors.Blue, Shown);
        movie.Close();
        Assert.Equal(SKColors.Black, Shown);
    }

    [Theory, InlineData("damaged.ogg"), InlineData("missing.webp")]
    public void One_that_never_gets_ready_can_be_played_and_closed_all_the_same(string path)
    {
        movie.Open(path);
        movie.Play();
        player.Play(1);
        movie.Halt();
        movie.Close();
        movie.Open("blink.webp");
        // The good file is closed off before a frame has passed, so even this one must not raise
        // Ready.
        movie.Element.Destroy();
        player.Play(1);
        Assert.Equal((0, 0), (ready, finished));
    }
}
