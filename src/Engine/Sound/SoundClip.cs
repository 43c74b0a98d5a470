namespace Quorvel.Engine;

using NVorbis;

/// <summary>A sound among the assets, an Ogg Vorbis file; it is read when it is first needed.</summary>
public sealed class SoundClip(string path)
{
    readonly Lazy<double> length = new(() => Measure(path));

    /// <summary>Below the folder "assets".</summary>
    public string Path { get; } = path;

    /// <summary>The name of the file without folder and ending.</summary>
    public string Name { get; } = System.IO.Path.GetFileNameWithoutExtension(path);

    /// <summary>Seconds; 0 when the file is missing or damaged.</summary>
    public double Length => length.Value;

    /// <summary>Looks at the file away from the main thread; null when it is missing or no sound.</summary>
    public static async Task<SoundClip?> Load(string path)
    {
        var clip = new SoundClip(path);
        return await Background.Run(() => clip.Length) > 0 ? clip : null;
    }

    static double Measure(string path)
    {
        using var reader = Open(path);
        return reader?.TotalTime.TotalSeconds ?? 0;
    }

    /// <summary>A decoder at the start of the sound, or null, which the log tells of.</summary>
    internal VorbisReader? Open() => Open(Path);

    static VorbisReader? Open(string path)
    {
        try
        {
            return new(Assets.Open(path), true);
        }
        catch (Exception fault)
        {
            Log.Write($"The sound \"{path}\" cannot be played: {fault.Message}");
            return null;
        }
    }
}
