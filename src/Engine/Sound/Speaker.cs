/*
 * Plays sounds through SDL on a single thread of its own. The methods that the engine calls only
 * queue orders; Work opens the device, carries the orders out in sequence and calls Feed after
 * each one or when a wait runs out. Tracks, effects, streams and the buffer are used by that
 * thread alone, so they need no lock. An effect is decoded whole and kept, while the track of a
 * voice is decoded piece by piece as it is heard. Dispose closes the queue, which ends Work.
 */
namespace Quorvel.Engine;

using System.Collections.Concurrent;
using NVorbis;
using SDL;
using static SDL.SDL3;

/// <summary>Decodes sounds on a thread of its own and plays them on the sound device of the machine.</summary>
public sealed unsafe class Speaker : IDisposable
{
    /// <summary>
    /// FeedEvery is in milliseconds and Ahead in seconds: a wait of 0.1 seconds has to stay well
    /// below the half second in store, or tracks would run dry.
    /// </summary>
    const int MostEffects = 32,
        FeedEvery = 100;
    const double Ahead = 0.5;

    readonly BlockingCollection<Action> orders = [];
    readonly Dictionary<Voice, Track> tracks = [];
    /// <summary>
    /// Kept by path; null marks a clip that could not be opened, so that it is not tried again.
    /// </summary>
    readonly Dictionary<string, Effect?> effects = [];
    /// <summary>
    /// Streams of effects, oldest first, held as nint because a pointer type cannot be a type
    /// argument.
    /// </summary>
    readonly List<nint> playing = [];
    readonly float[] buffer = new float[16384];
    readonly Thread thread;
    SDL_AudioDeviceID device;

    /// <summary>Opens the device in the background; a window, if there is one, has to be open by then.</summary>
    public Speaker()
    {
        thread = new(Work) { Name = "sound", IsBackground = true };
        thread.Start();
    }

    public void Dispose()
    {
        // Orders already queued are still carried out, since Work runs until the queue is closed
        // and empty. Join waits half a second at most, and a background thread does not keep the
        // program alive.
        orders.CompleteAdding();
        thread.Join(500);
    }

    internal void PlayOnce(SoundClip clip, float volume) =>
        Order(() =>
        {
            if (!effects.TryGetValue(clip.Path, out var effect))
                effects[clip.Path] = effect = Decode(clip);
            if (effect is null)
                return;
            // At the limit the oldest effect is cut off to make room for the new one.
            if (playing.Count == MostEffects)
                Drop(0);
            var stream = OpenStream(effect.Channels, effect.Rate, volume);
            fixed (float* samples = effect.Samples)
                SDL_PutAudioStreamData(stream, (nint)samples, effect.Samples.Length * sizeof(float));
            // Tells SDL that nothing follows, so that it also converts the last samples, which it
            // could otherwise hold back.
            SDL_FlushAudioStream(stream);
            playing.Add((nint)stream);
        });

    internal void Start(Voice voice, SoundClip clip, double position)
    {
        // Read on the caller's thread, so the order uses the values of this moment and not those
        // at the time it runs.
        var (volume, loops) = (voice.Volume, voice.Loops);
        Order(() =>
        {
            // A voice has one track at most, so the old one goes first, and it stays gone even
            // when the new clip cannot be opened.
            Close(voice);
            if (clip.Open() is not { } reader)
                return;
            // A position at or beyond the end begins at the start instead.
            if (position > 0 && position < reader.TotalTime.TotalSeconds)
                reader.TimePosition = TimeSpan.FromSeconds(position);
            tracks[voice] = new(reader, loops, (nint)OpenStream(reader.Channels, reader.SampleRate, volume));
        });
    }

    internal void Stop(Voice voice) => Order(() => Close(voice));

    internal void SetVolume(Voice voice, float volume) =>
        Order(() =>
        {
            if (tracks.TryGetValue(voice, out var track))
                SDL_SetAudioStreamGain((SDL_AudioStream*)track.Stream, volume);
        });

    internal void Pause(bool paused) =>
        Order(() =>
        {
            if (paused)
                SDL_PauseAudioDevice(device);
            else
                SDL_ResumeAudioDevice(device);
        });

    void Order(Action order)
    {
        if (!orders.IsAddingCompleted)
            orders.Add(order);
    }

    void Work()
    {
        if (!OpenDevice())
        {
            Log.Write($"There is no sound: {SDL_GetError()}.");
            // Without a device the orders are still taken out and thrown away, so the queue does
            // not grow until Dispose closes it.
            foreach (var _ in orders.GetConsumingEnumerable()) { }
            return;
        }
        while (!orders.IsCompleted)
        {
            try
            {
                // While something plays, the wait ends after FeedEvery so that Feed gets its turn;
                // otherwise the thread sleeps until an order comes or the queue is closed.
                if (orders.TryTake(out var order, tracks.Count + playing.Count > 0 ? FeedEvery : Timeout.Infinite))
                    order();
                Feed();
            }
            catch (Exception fault)
            {
                Log.Fault("sound", fault);
            }
        }
        SDL_CloseAudioDevice(device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    bool OpenDevice()
    {
        // Without a sound card ALSA can only fill the console with complaints.
        if (OperatingSystem.IsLinux() && !Directory.Exists("/dev/snd"))
            SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "pipewire,pulseaudio"u8, SDL_HintPriority.SDL_HINT_DEFAULT);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return false;
        device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        return device != 0;
    }

    SDL_AudioStream* OpenStream(int channels, int rate, float volume)
    {
        var format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = channels,
            freq = rate,
        };
        var stream = SDL_CreateAudioStream(&format, null);
        SDL_SetAudioStreamGain(stream, volume);
        SDL_BindAudioStream(device, stream);
        return stream;
    }

    void Feed()
    {
        // Backwards, since Drop closes the gap and moves later entries down.
        for (var i = playing.Count - 1; i >= 0; i--)
            if (SDL_GetAudioStreamAvailable((SDL_AudioStream*)playing[i]) == 0)
                Drop(i);
        // Close removes the entry during the loop, which Dictionary allows; adding one here would
        // throw.
        foreach (var (voice, track) in tracks)
        {
            try
            {
                if (Feed(track))
                    continue;
            }
            catch (Exception fault)
            {
                Log.Write($"A sound breaks off: {fault.Message}");
            }
            Close(voice);
        }
    }

    /// <summary>Keeps the track a little ahead of what is heard; false when it has been heard to its end.</summary>
    bool Feed(Track track)
    {
        var stream = (SDL_AudioStream*)track.Stream;
        // In bytes: 44100 samples a second, 2 channels and 4 bytes each make 176400 for half a
        // second.
        var enough = track.Reader.SampleRate * track.Reader.Channels * sizeof(float) * Ahead;
        // A loop goes back to the start only if it has moved on from there, so a clip without
        // samples ends instead of circling here forever.
        while (!track.Ended && SDL_GetAudioStreamQueued(stream) < enough)
        {
            // Rounded down to whole frames, so that channels never shift: with 6 channels 16380 of
            // the 16384 places are used.
            var read = track.Reader.ReadSamples(buffer, 0, buffer.Length / track.Reader.Channels * track.Reader.Channels);
            if (read > 0)
                fixed (float* samples = buffer)
                    SDL_PutAudioStreamData(stream, (nint)samples, read * sizeof(float));
            else if (track.Loops && track.Reader.SamplePosition > 0)
                track.Reader.SamplePosition = 0;
            else
            {
                SDL_FlushAudioStream(stream);
                track.Ended = true;
            }
        }
        return !track.Ended || SDL_GetAudioStreamAvailable(stream) > 0;
    }

    void Close(Voice voice)
    {
        if (!tracks.Remove(voice, out var track))
            return;
        SDL_DestroyAudioStream((SDL_AudioStream*)track.Stream);
        track.Reader.Dispose();
    }

    void Drop(int index)
    {
        SDL_DestroyAudioStream((SDL_AudioStream*)playing[index]);
        playing.RemoveAt(index);
    }

    static Effect? Decode(SoundClip clip)
    {
        using var reader = clip.Open();
        if (reader is null)
            return null;
        var samples = new float[reader.TotalSamples * reader.Channels];
        var filled = 0;
        // One read may bring less than asked, so it goes on until the array is full or nothing
        // more comes; places left over stay silent.
        while (filled < samples.Length && reader.ReadSamples(samples, filled, samples.Length - filled) is > 0 and var read)
            filled += read;
        return new(samples, reader.Channels, reader.SampleRate);
    }

    sealed record Effect(float[] Samples, int Channels, int Rate);

    sealed class Track(VorbisReader reader, bool loops, nint stream)
    {
        public readonly VorbisReader Reader = reader;
        public readonly bool Loops = loops;
        public readonly nint Stream = stream;
        public bool Ended;
    }
}
