/*
 * Checks how the SoundManager fades from track to track, goes back to an earlier one and obeys the
 * switches for music and effects. It sits on an element in a bare player, and the tests read the
 * stage's music voice, its loop and the list of played effects. Fades run in played time: Switch
 * plays three seconds after a change, enough for a fade out and a fade in. Tests that break into a
 * fade call SwitchMusic directly and choose the time themselves.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

public sealed class SoundManagerTests : IDisposable
{
    readonly Player player = new();
    readonly SoundManager sounds = new();

    public SoundManagerTests()
    {
        player.Show(sounds.On("Sounds"));
        sounds.Init(sounds: true, music: true);
    }

    Voice Music => player.Stage.Sound.Music;

    (string? Track, bool Playing) Heard => (Music.Clip?.Name, Music.Playing);

    public void Dispose() => player.Dispose();

    [Fact]
    public void A_track_fades_out_before_the_next_one_fades_in()
    {
        Switch(Musics.HOME);
        // The first one is there at once.
        Assert.Equal((("home_ambient", true), 1f), (Heard, Music.Volume));
        sounds.SwitchMusic(Musics.MAPS, savePrevious: true);
        // Each fade takes about a second: 0.5 s after the change the old track is half down, at
        // 1.5 s the new one is half up, and at 2.5 s it is at full volume.
        player.Play(0.5);
        Assert.Equal("home_ambient", Music.Clip!.Name);
        Assert.InRange(Music.Volume, 0.4f, 0.6f);
        player.Play(1);
        Assert.Equal(("track_maps", true), Heard);
        Assert.InRange(Music.Volume, 0.3f, 0.7f);
        player.Play(1);
        Assert.Equal(1, Music.Volume);

        sounds.SwitchToPreviousMusic();
        player.Play(3);
        Assert.Equal(("home_ambient", true), Heard);
    }

    [Fact]
    public void Only_some_tracks_come_back()
    {
        Switch(Musics.MP_PLAY);
        Switch(Musics.SETTINGS);
        sounds.SwitchToPreviousMusic();
        player.Play(3);
        Assert.Equal("track_chillout", Music.Clip!.Name);

        // Silence counts as something to go back to: after NONE and HOME the way back ends without
        // a clip.
        Switch(Musics.NONE);
        Assert.Equal((null, false), Heard);
        Switch(Musics.HOME);
        sounds.SwitchToPreviousMusic();
        player.Play(3);
        Assert.Equal((null, false), Heard);
    }

    [Fact]
    public void Of_several_tracks_the_last_one_stays()
    {
        // No time is played between the calls, so three of the changes are overtaken before their
        // fades can run.
        foreach (var track in (Musics[])[Musics.HOME, Musics.MAPS, Musics.SETTINGS, Musics.GAMEPLAY_COOL])
            sounds.SwitchMusic(track, savePrevious: true);
        player.Play(3);
        Assert.Equal(("track_gameplay_cool", true), Heard);
    }

    [Fact]
    public void The_music_of_a_menu_goes_with_it_however_soon_that_is_closed()
    {
        Switch(Musics.MAPS);
        // From 0.1 to about 2.4 s the closing falls into the fade out of the old track, into the
        // fade in of the new one, and after both.
        for (var open = 0.1; open < 2.5; open += 0.1)
        {
            sounds.SwitchMusic(Musics.SETTINGS, savePrevious: true);
            player.Play(open);
            // The fade out is already running when the switch back comes, so the switch has to
            // take over from it.
            sounds.DoFadeOut();
            sounds.SwitchToPreviousMusic();
            player.Play(4);
            // The moment stands on both sides so that a failure names it.
            Assert.Equal((open, ("track_maps", true)), (open, Heard));
        }
    }

    [Fact]
    public void A_fade_in_ends_a_fade_out_and_both_call_back()
    {
        Switch(Musics.HOME);
        var ended = 0;
        // Two fade outs run at once. Neither may swallow the callback of the other, so the count
        // has to reach 2.
        sounds.Run(sounds.FadeOutMusic(() => ended++));
        sounds.Run(sounds.FadeOutMusic(() => ended++));
        player.Play(0.55);
        Assert.Equal((2, 0f), (ended, Music.Volume));
        Switch(Musics.MAPS);
        Assert.Equal(1, Music.Volume);
    }

    [Fact]
    public void Music_waits_while_it_is_switched_off()
    {
        Switch(Musics.HOME);
        sounds.SetMusic(false);
        Assert.False(Music.Playing);
        // A change while music is off still sets the clip, silently. ResumeMusic cannot get round
        // the switch; SetMusic(true) starts the track chosen in the meantime.
        Switch(Musics.MAPS);
        Assert.Equal(("track_maps", false), Heard);
        sounds.ResumeMusic();
        Assert.False(Music.Playing);
        sounds.SetMusic(true);
        Assert.True(Music.Playing);
    }

    [Fact]
    public void Effects_obey_their_switch()
    {
        var (loop, click) = (SoundManager.Effect("time_alert"), new Clickable());
        player.Show(
            new Element("Button")
            {
                click,
                new ButtonClickSound { CustomSound = SoundManager.Effect("arrow") },
            }
        );
        sounds.PlaySoundLoop(loop);
        sounds.PlayClickSound();
        // The button plays its CustomSound, "arrow", in place of the common "click", which comes
        // from the call before.
        click.Click();
        Assert.Equal(["time_alert", "click", "arrow"], player.Stage.Sound.Played);
        // Switching off also stops the running loop. The two calls after it must add nothing, so
        // the count stays at 3.
        sounds.SetSound(false);
        Assert.False(player.Stage.Sound.Loop.Playing);
        sounds.PlayToggleSound();
        sounds.PlaySoundLoop(loop);
        Assert.Equal(3, player.Stage.Sound.Played.Count);
    }

    [Fact]
    public void Each_of_several_effects_has_its_turn()
    {
        SoundClip[] keys =
        [
            SoundManager.Effect("key_press_1"),
            SoundManager.Effect("key_press_2"),
            SoundManager.Effect("key_press_3"),
        ];
        // If the picks are even, a given key is missing after 60 of them with a chance of
        // (2/3)^60, about 3 in 100 billion.
        for (var i = 0; i < 60; i++)
            sounds.RandomizeSfx(keys);
        Assert.Equal(3, player.Stage.Sound.Played.Distinct().Count());
    }

    void Switch(Musics track)
    {
        sounds.SwitchMusic(track, savePrevious: true);
        player.Play(3);
    }
}
