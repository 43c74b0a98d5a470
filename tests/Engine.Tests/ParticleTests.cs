/*
 * Checks the timing, movement and memory use of particle effects. Most tests use large red
 * squares: they let simulated time pass and then look whether a point, given from the middle of
 * the screen, is red. The last one drives the stage directly and measures what a frame allocates.
 */
namespace Quorvel.Engine.Tests;

using SkiaSharp;

public sealed class ParticleTests : IDisposable
{
    readonly Player player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// One burst of one particle at time 0, without speed, so it stays where it is born. It is not
    /// told to play at once, so a test has to call Play.
    /// </summary>
    static Particles Still() =>
        new()
        {
            Bursts = [(0, 1)],
            Duration = 0.2f,
            Size = 60,
            Lifetime = 1,
            Colours = [SKColors.Red],
        };

    bool IsRed(float right, float up) => player.ColourAt(new(320 + right, 568 + up)).Red > 128;

    [Fact]
    public void They_play_to_their_end_with_those_below_and_can_take_the_element_with_them()
    {
        var (upper, lower) = (Still(), Still());
        (upper.DestroysWhenDone, lower.Lifetime) = (true, 0.5f);
        var element = player.Show(
            new Element("upper", Place.Centre(0, 0))
            {
                upper,
                new Element("lower", Place.Centre(0, 0, 100)) { lower },
            }
        );
        player.Play(0.5);
        Assert.False(upper.IsPlaying || lower.IsPlaying || IsRed(0, 0));
        // Starting the upper effect also starts the one below it, which sits 100 to the right.
        upper.Play();
        player.Play(0.3);
        // At 0.3 the duration of 0.2 is over, but both still count as playing because their
        // particles live.
        Assert.True(upper.IsPlaying && lower.IsPlaying && IsRed(0, 0) && IsRed(100, 0));
        player.Play(0.4);
        // At 0.7 the lower particle, which lives 0.5, is gone and the upper one, which lives 1, is
        // not; the element must wait for it.
        Assert.True(upper.IsPlaying && !lower.IsPlaying && element.Exists);
        player.Play(0.4);
        Assert.False(element.Exists);
    }

    [Fact]
    public void Stopping_lets_the_living_finish_and_switching_on_begins_anew()
    {
        var rain = new Particles
        {
            Rate = 20,
            Loops = true,
            PlaysAtOnce = true,
            Size = 60,
            Lifetime = 0.5f,
            Colours = [SKColors.Red],
        };
        var element = player.Show(new Element("rain", Place.Centre(0, 0)) { rain });
        player.Play(3);
        Assert.True(IsRed(0, 0));
        rain.Stop();
        // No more are born after Stop, but those of the last 0.2 seconds still live; after 0.6
        // seconds the lifetime of 0.5 is over for all.
        player.Play(0.3);
        Assert.True(rain.IsPlaying && IsRed(0, 0));
        player.Play(0.3);
        Assert.False(rain.IsPlaying || IsRed(0, 0));
        // Switching off and on makes PlaysAtOnce count again, although the effect had been
        // stopped.
        element.Active = false;
        element.Active = true;
        player.Play(0.1);
        Assert.True(rain.IsPlaying);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void They_fly_by_their_forces_and_stay_behind_when_told_to(bool staysBehind)
    {
        var flying = Still();
        (flying.StaysBehind, flying.Velocity, flying.Force) = (staysBehind, new(100, 0), new(0, 400));
        var element = player.Show(new Element("source", Place.Centre(0, 0)) { flying });
        element.Scale = new(2);
        flying.Play();
        // The particle has to be born before the source moves, or both cases would start from the
        // new place.
        player.Step();
        // Carried along, the particle ends at -200 + 2 * 50 = -100 across and 2 * 50 = 100 up.
        // Left behind, it heeds neither this move nor the scale in its flight.
        element.X = -200;
        player.Play(0.5);
        // Half a second: 50 to the right and 50 up, in the units of where they fly.
        Assert.True(staysBehind ? IsRed(50, 50) : IsRed(-100, 100));
        Assert.False(staysBehind ? IsRed(-100, 100) : IsRed(50, 50));
    }

    [Fact]
    public void A_frame_allocates_nothing()
    {
        player.Show(
            new Element("many", Place.Centre(200, 200))
            {
                new Particles
                {
                    Rate = 200,
                    Loops = true,
                    PlaysAtOnce = true,
                    Speed = (20, 200),
                    Spin = 90,
                    SizeOverLife = [0, 1, 0],
                    Colours = [SKColors.Red, SKColors.Blue],
                    ColourOverLife = [SKColors.White, SKColors.Yellow],
                },
            }
        );
        using var bitmap = new SKBitmap(640, 1136);
        using var canvas = new SKCanvas(bitmap);
        // The smallest value counts, so a stray allocation in one frame does not fail the test,
        // while one that comes with every frame does.
        long least = long.MaxValue;
        for (var i = 0; i < 600; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            player.Stage.Frame(1 / 60.0);
            player.Stage.Draw(canvas, new(0, 0, 640, 1136));
            // The first five seconds are left out, to let code be compiled and buffers reach their
            // full size.
            if (i > 300)
                least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.Equal(0, least);
    }
}
