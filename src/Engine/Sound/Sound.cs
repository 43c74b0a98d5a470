namespace Quorvel.Engine;

/// <summary>
/// What is heard: effects that overlap, one piece of music and one effect that goes on. Without a speaker all of it is silent but
/// runs its course.
/// </summary>
public sealed class Sound
{
    const int Remembered = 100;

    readonly Stage stage;
    readonly Queue<string> played = new();
    double missed;
    double? pausedAt;

    internal Sound(Stage stage)
    {
        this.stage = stage;
        Music = new(this) { Loops = true };
        Loop = new(this) { Loops = true };
        stage.PauseChanged += Pause;
    }

    public Voice Music { get; }

    public Voice Loop { get; }

    /// <summary>The names of the last sounds that were started, oldest first.</summary>
    public IReadOnlyCollection<string> Played => played;

    /// <summary>Brings the sounds to the loudspeakers of the machine, or null.</summary>
    public Speaker? Speaker { get; set; }

    internal double Clock => (pausedAt ?? stage.Time.Real) - missed;

    /// <summary>
    /// Plays an effect once, beside whatever plays already. It is not heard while the game is paused, nor while a show runs out.
    /// </summary>
    public void Play(SoundClip clip, float volume = 1)
    {
        Tell(clip);
        if (pausedAt is null && !stage.Shows.RunOut)
            Speaker?.PlayOnce(clip, volume);
    }

    internal void Tell(SoundClip clip)
    {
        if (played.Count == Remembered)
            played.Dequeue();
        played.Enqueue(clip.Name);
    }

    void Pause(bool paused)
    {
        if (paused)
            pausedAt ??= stage.Time.Real;
        else if (pausedAt is { } then)
        {
            missed += stage.Time.Real - then;
            pausedAt = null;
        }
        Speaker?.Pause(paused);
    }
}
