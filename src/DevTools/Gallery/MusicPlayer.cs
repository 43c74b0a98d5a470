/*
 * Drives the stage's shared music and loop channels and writes the state of the music into the
 * given label. The player keeps no state of its own: each method reads the channel afresh. A
 * routine begun in Started refreshes the label, and disabling the component stops both channels.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

/// <summary>The controls of a small music player.</summary>
sealed class MusicPlayer : Component
{
    public required Label Title { get; init; }

    Sound Sound => Stage.Sound;

    public void Switch(SoundClip clip)
    {
        Sound.Music.Clip = clip;
        Sound.Music.Volume = 1;
        Sound.Music.Play();
    }

    public void SwitchLoop(SoundClip clip)
    {
        // Must be read before the clip is set, or the comparison would always hold. The same loop
        // plays on without a restart.
        var goesOn = Sound.Loop.Playing && Sound.Loop.Clip == clip;
        Sound.Loop.Clip = clip;
        if (!goesOn)
            Sound.Loop.Play();
    }

    public void Pause()
    {
        if (Sound.Music.Playing)
            Sound.Music.Pause();
        else
            Sound.Music.Play();
    }

    public void Fade() => Run(FadeSlowly(Sound.Music.Volume > 0 ? -1 : 1));

    public void Skip() => Sound.Music.Position += 10;

    public void Stop()
    {
        Sound.Music.Stop();
        Sound.Loop.Stop();
    }

    protected override void Started() => Run(Tell());

    protected override void Disabled() => Stop();

    IEnumerator<Wait> FadeSlowly(float speed)
    {
        // Takes a step before it tests, because a fade starts at 0 or 1, where the test would end
        // it at once.
        do
        {
            Sound.Music.Volume += speed * Stage.Time.Delta;
            yield return Wait.Frame;
        } while (Sound.Music.Volume is > 0 and < 1);
    }

    IEnumerator<Wait> Tell()
    {
        while (true)
        {
            var music = Sound.Music;
            var told = music.Clip is { } clip
                ? $"{clip.Name}  {music.Position:0} / {clip.Length:0} s  {music.Volume:0 %}"
                : "No music";
            if (Title.Text != told)
                Title.Text = told;
            // Four times a second, in real time.
            yield return Wait.RealSeconds(0.25);
        }
    }
}
