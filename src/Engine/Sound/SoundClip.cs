namespace Quorvel.Engine;

using NVorbis;

/// <summary>A sound among the assets, an Ogg Vorbis file; it is read when it is first needed.</summary>
public sealed class SoundClip(string path)
{
    double? length;

    /// <summary>Below the folder "assets".</summary>
    public string Path { get; } = path;

    /// <summary>The name of the file without folder and ending.</summary>
    public string Name { get; } = System.IO.Path.GetFileNameWithoutExtension(path);

    /// <summary>Seconds; 0 when the file is missing or damaged.</summary>
    public double Length => length ??= Measure();

    /// <summary>Looks at the file away from the main thread; null when it is missing or no sound.</summary>
    public static async Task<SoundClip?> Load(string path)
    {
        var clip = new SoundClip(path);
        return await Background.Run(() => clip.Length) > 0 ? clip : null;
    }

    double Measure()
    {
        using var reader = Open();
        return reader?.TotalTime.TotalSeconds ?? 0;
    }

    /// <summary>A decoder at the start of the sound, or null, which the log tells of.</summary>
    internal VorbisReader? Open()
    {
        try
        {
            return new(Assets.Open(Path), true);
        }
        catch (Exception fault)
        {
            Log.Write($"The sound \"{Path}\" cannot be played: {fault.Message}");
            return null;
        }
    }
}
