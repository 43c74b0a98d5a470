/*
 * Plays one music track at a time, plus single and looping effects, through the stage's voices. A
 * change of track loads the clip, fades the old one out, swaps the clip and fades the new one in.
 * The field change holds the pending load or fade-out so that a newer request can stop it, and
 * isFadingOut lets a fade-out and a fade-in end each other. Both switches start off, so nothing is
 * heard until Init or a setter turns them on.
 */
namespace Quorvel.Pelliwick.Controller;

public enum Musics
{
    NONE,
    HOME,
    GAMEPLAY_COOL,
    MAPS,
    SETTINGS,
    MP_WAIT,
    MP_PLAY,
}

/// <summary>Music that fades from screen to screen, and the effects; each with its own switch.</summary>
public sealed class SoundManager : Component
{
    const string NoMusic = "NoMusic";

    /// <summary>
    /// NONE has no entry, as SwitchMusic handles it before it looks here.
    /// </summary>
    static readonly Dictionary<Musics, string> Tracks = new()
    {
        [Musics.HOME] = ResourcesHash.Music.Home,
        [Musics.GAMEPLAY_COOL] = ResourcesHash.Music.GameplayCool,
        [Musics.MAPS] = ResourcesHash.Music.Maps,
        [Musics.SETTINGS] = ResourcesHash.Music.Settings,
        [Musics.MP_WAIT] = ResourcesHash.Music.MP_Wait,
        [Musics.MP_PLAY] = ResourcesHash.Music.MP_Gameplay,
    };

    static readonly Kept<SoundManager?> instance = new();

    /// <summary>
    /// Holds the clip's own name, not its path or its Musics value; SwitchToPreviousMusic turns it
    /// back.
    /// </summary>
    string previousMusicName = NoMusic;
    Routine? change;
    bool isFadingOut;

    /// <summary>
    /// A destroyed manager counts as null, so callers need only the null check.
    /// </summary>
    public static SoundManager? Instance => instance.Value is { Exists: true } ? instance.Value : null;

    public SoundClip DefaultClickSound { get; init; } = Effect("click");

    public SoundClip DefaultToggleSound { get; init; } = Effect("toggle");

    /// <summary>Whether effects are heard.</summary>
    public bool Sound { get; private set; }

    /// <summary>Whether music is heard.</summary>
    public bool Music { get; private set; }

    Voice MusicSource => Stage.Sound.Music;

    public static SoundClip Effect(string name) => new($"sounds/effects/{name}.ogg");

    /// <summary>Takes over the player's two switches.</summary>
    public void Init(bool sounds, bool music) => (Sound, Music) = (sounds, music);

    /// <param name="savePrevious">Remembers the present track for <see cref="SwitchToPreviousMusic"/>.</param>
    public void SwitchMusic(Musics newMusic, bool savePrevious)
    {
        if (savePrevious)
            previousMusicName = MusicSource.Clip?.Name ?? NoMusic;
        // Of several tracks that are asked for in a row the last one stays.
        change?.Stop();
        // Silence begins its fade at once, while a track is loaded first and the present one plays
        // on until then.
        if (newMusic == Musics.NONE)
            ChangeMusicSourceClip(null);
        else if (Tracks.TryGetValue(newMusic, out var path))
            change = Run(LoadThenChange(path));
    }

    public void SwitchMusic(SoundClip clip, bool savePrevious)
    {
        if (savePrevious)
            previousMusicName = MusicSource.Clip?.Name ?? NoMusic;
        change?.Stop();
        ChangeMusicSourceClip(clip);
    }

    /// <summary>
    /// Passes false so that the remembered name stays, and a second call leads to the same track. A
    /// name without a case here, such as that of a clip given directly, changes nothing.
    /// </summary>
    public void SwitchToPreviousMusic()
    {
        switch (previousMusicName)
        {
            case "home_ambient":
                SwitchMusic(Musics.HOME, false);
                break;
            case "track_gameplay_cool":
                SwitchMusic(Musics.GAMEPLAY_COOL, false);
                break;
            case "track_maps":
                SwitchMusic(Musics.MAPS, false);
                break;
            case "track_chillout":
                SwitchMusic(Musics.SETTINGS, false);
                break;
            case NoMusic:
                SwitchMusic(Musics.NONE, false);
                break;
        }
    }

    public void SetMusic(bool music)
    {
        // Must be set before ResumeMusic, which plays only while the switch is on.
        Music = music;
        if (music)
            ResumeMusic();
        else
            MusicSource.Pause();
    }

    public void SetSound(bool sound)
    {
        Sound = sound;
        if (!sound)
            StopSoundLoop();
    }

    public void PauseMusic() => MusicSource.Pause();

    public void ResumeMusic() => PlayMusic();

    public void PlayMusic()
    {
        if (Music)
            MusicSource.Play();
    }

    public void StopMusic() => MusicSource.Stop();

    public void DoFadeOut() => Run(FadeOutMusic(null));

    /// <summary>Lowers the music by the length of each frame; a fade-in ends it early, and it still calls back.</summary>
    public IEnumerator<Wait> FadeOutMusic(Action? callback)
    {
        isFadingOut = true;
        // A frame of 0.02 lowers the volume by that much, so full volume takes about 50 frames to
        // reach 0. FadeInMusic clears the flag and so ends the loop.
        while (MusicSource.Volume > 0 && isFadingOut)
        {
            MusicSource.Volume = Math.Max(0, MusicSource.Volume - Stage.Time.Delta);
            yield return Wait.Frame;
        }
        callback?.Invoke();
    }

    public void PlaySound(SoundClip clip)
    {
        if (Sound)
            Stage.Sound.Play(clip);
    }

    public void PlayClickSound() => PlaySound(DefaultClickSound);

    public void PlayToggleSound() => PlaySound(DefaultToggleSound);

    public void PlaySoundLoop(SoundClip clip)
    {
        // With effects off the loop is not remembered; turning them on later does not start it.
        if (!Sound)
            return;
        Stage.Sound.Loop.Clip = clip;
        Stage.Sound.Loop.Play();
    }

    public void StopSoundLoop() => Stage.Sound.Loop.Stop();

    /// <summary>
    /// Needs at least one clip, as there is nothing to pick from an empty list.
    /// </summary>
    public void RandomizeSfx(params SoundClip[] clips) => PlaySound(clips[GameRandom.Current.Next(clips.Length)]);

    protected override void Created() => instance.Value = this;

    protected override void Disabled()
    {
        StopMusic();
        StopSoundLoop();
    }

    IEnumerator<Wait> LoadThenChange(string path)
    {
        var loading = SoundClip.Load(path.ToLowerInvariant() + ".ogg");
        yield return Wait.For(loading);
        // A failed load gives null, which fades the old track into silence instead of throwing.
        ChangeMusicSourceClip(loading.IsCompletedSuccessfully ? loading.Result : null);
    }

    void ChangeMusicSourceClip(SoundClip? newClip)
    {
        // The fade-out is kept in change, so a newer request that stops it also keeps its swap
        // from happening. Music that is paused or stopped has nothing to fade and is swapped at
        // once.
        if (MusicSource.Playing)
            change = Run(FadeOutMusic(Change));
        else
            Change();

        void Change()
        {
            MusicSource.Clip = newClip;
            if (newClip is null)
                return;
            // Starts at a random point: a draw of 0.25 in a clip of length 120 begins at 30.
            MusicSource.Position = GameRandom.Current.NextDouble() * newClip.Length;
            // With music off this does nothing, but the clip is in place for when it is turned on.
            PlayMusic();
            Run(FadeInMusic());
        }
    }

    IEnumerator<Wait> FadeInMusic()
    {
        // Ends a fade-out still under way, which would otherwise pull the volume down against this
        // loop.
        isFadingOut = false;
        while (MusicSource.Volume < 1 && !isFadingOut)
        {
            MusicSource.Volume = Math.Min(1, MusicSource.Volume + Stage.Time.Delta);
            yield return Wait.Frame;
        }
    }
}
