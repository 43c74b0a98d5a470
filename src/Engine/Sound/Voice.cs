namespace Quorvel.Engine;

/// <summary>Plays one sound at a time, which can be paused, moved and faded.</summary>
public sealed class Voice(Sound sound)
{
    double position,
        since;
    bool playing;

    /// <summary>Starts again when it has reached its end.</summary>
    public bool Loops { get; init; }

    /// <summary>What it plays; another one begins silent and at the start.</summary>
    public SoundClip? Clip
    {
        get;
        set
        {
            Stop();
            field = value;
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field == value)
                return;
            field = value;
            sound.Speaker?.SetVolume(this, value);
        }
    } = 1;

    /// <summary>Whether it sounds now; false when paused, stopped or at its end.</summary>
    public bool Playing => playing && (Loops || Elapsed < Clip!.Length);

    /// <summary>Seconds since the start of the sound.</summary>
    public double Position
    {
        get
        {
            if (!playing)
                return position;
            var length = Clip!.Length;
            return length == 0 ? 0
                : Loops ? Elapsed % length
                : Math.Min(Elapsed, length);
        }
        set
        {
            var wasPlaying = Playing;
            playing = false;
            position = value;
            if (wasPlaying)
                Play();
        }
    }

    double Elapsed => position + sound.Clock - since;

    /// <summary>Starts, or goes on where it was paused.</summary>
    public void Play()
    {
        if (Clip is null || Playing)
            return;
        if (playing)
            position = 0;
        (playing, since) = (true, sound.Clock);
        sound.Tell(Clip);
        sound.Speaker?.Start(this, Clip, position);
    }

    public void Pause()
    {
        (position, playing) = (Position, false);
        sound.Speaker?.Stop(this);
    }

    public void Stop()
    {
        if (playing)
            sound.Speaker?.Stop(this);
        (position, playing) = (0, false);
    }
}
