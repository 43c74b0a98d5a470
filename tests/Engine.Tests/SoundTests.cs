/*
 * Checks sound in two ways. Without a speaker, voices only follow the simulated time of the
 * player, and the test reads their positions. With a speaker, Record lets SDL write to a file
 * while real time passes, and the tests look at how loud each tenth of a second was. Faults are
 * counted through the lines that the stage logs.
 */
namespace Quorvel.Engine.Tests;

using System.Runtime.InteropServices;
using SDL;

public sealed class SoundTests : IDisposable
{
    readonly Player player = new();
    readonly List<string> log = [];

    public SoundTests() => player.Stage.Logged += (text, _) => log.Add(text);

    Sound Sound => player.Stage.Sound;

    public void Dispose() => player.Dispose();

    [Fact]
    public void Without_a_speaker_everything_runs_its_course_in_silence()
    {
        var alert = new SoundClip("sounds/effects/time_alert.ogg");
        Assert.Equal(2, alert.Length, 0.01);
        var once = new Voice(Sound) { Clip = alert };
        Sound.Loop.Clip = alert;
        once.Play();
        Sound.Loop.Play();
        player.Play(1.5);
        Assert.Equal(1.5, once.Position, 0.05);

        once.Pause();
        player.Play(1);
        Assert.False(once.Playing);
        Assert.Equal(1.5, once.Position, 0.05);
        // The loop ran for 2.5 seconds on a clip of 2, so it has wrapped round to 0.5.
        Assert.Equal(0.5, Sound.Loop.Position, 0.05);

        once.Play();
        player.Stage.SetPaused(true);
        player.Play(1);
        // Only half a second was left and a whole one went by, so a paused stage must hold the
        // voice without ending it.
        Assert.True(once.Playing);
        player.Stage.SetPaused(false);
        // Slightly more than the half second that is left.
        player.Play(0.6);
        Assert.False(once.Playing);
        Assert.True(Sound.Loop.Playing);
        Sound.Loop.Stop();
        Assert.Equal((false, 0), (Sound.Loop.Playing, Sound.Loop.Position));
        // Both starts and the resumed Play are noted, but not the wrap of the loop.
        Assert.Equal(["time_alert", "time_alert", "time_alert"], Sound.Played);
    }

    [Fact]
    public void Music_and_effects_reach_the_loudspeaker_and_fades_are_heard()
    {
        // The sleeps are real because the speaker plays by the clock of the machine, not by
        // stepped frames. They leave room for music, then silence, then effects, in that order.
        var heard = Record("disk", speaker =>
        {
            Sound.Speaker = speaker;
            Sound.Play(new("damaged.ogg"));
            Sound.Play(new("missing.ogg"));
            Sound.Music.Clip = new("sounds/music/track_maps.ogg");
            Sound.Music.Position = 20;
            Sound.Music.Play();
            Thread.Sleep(600);
            Sound.Music.Volume = 0;
            Thread.Sleep(400);
            for (var i = 0; i < 3; i++)
                Sound.Play(new("sounds/effects/win.ogg"));
            Thread.Sleep(600);
        });
        var music = heard.FindIndex(static level => level > 0.02);
        // The search goes on from the first loud part, so the silence before the music cannot be
        // taken for the fade.
        var silence = heard.FindIndex(music, static level => level < 0.0001);
        var effects = heard.FindIndex(silence, static level => level > 0.02);
        Assert.True(0 <= music && music < silence && silence < effects, string.Join(" ", heard));
        // The damaged and the missing file give one line each, and neither keeps the music from
        // playing.
        Assert.Equal(2, log.Count);
        Assert.All(log, static line => Assert.Contains("cannot be played", line));
    }

    [Fact]
    public void An_effect_that_a_minimised_game_plays_is_not_heard_when_it_comes_back()
    {
        var heard = Record("disk", speaker =>
        {
            Sound.Speaker = speaker;
            player.Stage.SetPaused(true);
            Sound.Play(new("sounds/effects/win.ogg"));
            Thread.Sleep(300);
            player.Stage.SetPaused(false);
            Thread.Sleep(600);
        });
        // Half a second and more is heard after the return, so an effect that was merely held back
        // would show up here.
        Assert.All(heard, static level => Assert.True(level < 0.0001));
    }

    [Fact]
    public void Without_a_device_there_is_one_line_in_the_log()
    {
        Record("none", speaker =>
        {
            Sound.Speaker = speaker;
            Sound.Play(new("sounds/effects/win.ogg"));
            Sound.Loop.Clip = new("sounds/effects/time_alert.ogg");
            // A second sound, and a looping one, must not add a second line about the missing
            // device.
            Sound.Loop.Play();
        });
        Assert.StartsWith("There is no sound", Assert.Single(log));
    }

    /// <summary>Plays into a file instead of a device, and returns how loud each tenth of a second was.</summary>
    static List<double> Record(string driver, Action<Speaker> play)
    {
        var file = Path.GetTempFileName();
        try
        {
            // SDL reads the driver and the file name when audio is opened, so both hints have to
            // be set before the speaker is made.
            SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, driver);
            SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file);
            // The speaker must be closed before the file is read, or its last samples could be
            // missing.
            using (var speaker = new Speaker())
                play(speaker);
            var samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(file)).ToArray();
            // A tenth is 8820 samples, all channels together. Dividing by 32768.0 before Abs
            // brings them to -1 to 1 and avoids the overflow that Abs has on the lowest short.
            return [.. samples.Chunk(8820).Select(static part => part.Average(static sample => Math.Abs(sample / 32768.0)))];
        }
        finally
        {
            File.Delete(file);
        }
    }
}
