namespace Quorvel.Engine;

using System.Collections.Concurrent;

/// <summary>Decodes the pictures of a movie in the background, a few ahead of those shown.</summary>
sealed class Reel : IDisposable
{
    const int Ahead = 4;

    readonly string path;
    readonly ConcurrentQueue<(SKImage Picture, double Start)> ready = new();

    // The owner is one, work in the background another; the last one cleans up.
    int users = 1;
    volatile bool working;
    Stream? stream;
    SKCodec? codec;
    SKBitmap? bitmap;
    SKCodecFrameInfo[] pictures = [];
    int decoded;
    double end;

    /// <param name="opened">Called in the background when the first picture is there.</param>
    public Reel(string path, Action opened)
    {
        this.path = path;
        Work(() =>
        {
            stream = Assets.Open(path);
            codec = SKCodec.Create(stream) ?? throw new InvalidDataException("it is no picture");
            bitmap = new(codec.Info.WithColorType(SKColorType.Rgba8888).WithAlphaType(SKAlphaType.Premul));
            pictures = codec.FrameInfo;
            Decode();
            opened();
        });
    }

    /// <summary>Seconds; endless until the last picture has been decoded.</summary>
    public double Length { get; private set; } = double.PositiveInfinity;

    public void Dispose() => Leave();

    /// <summary>The next picture, when its time has come; the caller disposes of it.</summary>
    public SKImage? Next(double now)
    {
        if (!working && decoded < pictures.Length && ready.Count < Ahead)
            Work(DecodeAhead);
        if (!ready.TryPeek(out var next) || next.Start > now)
            return null;
        ready.TryDequeue(out _);
        return next.Picture;
    }

    void Work(Action work)
    {
        working = true;
        Interlocked.Increment(ref users);
        Background.Run(() =>
        {
            try
            {
                work();
            }
            catch (Exception fault)
            {
                Log.Write($"The movie \"{path}\" cannot be played: {fault.Message}");
                if (decoded > 0)
                    Length = end;
                decoded = pictures.Length;
            }
            working = false;
            Leave();
            return true;
        });
    }

    void DecodeAhead()
    {
        while (decoded < pictures.Length && ready.Count < Ahead)
            Decode();
    }

    /// <summary>Paints the picture over the one before it, which is still in the bitmap.</summary>
    void Decode()
    {
        var result = codec!.GetPixels(bitmap!.Info, bitmap.GetPixels(), new SKCodecOptions(decoded, decoded - 1));
        if (result != SKCodecResult.Success)
            throw new InvalidDataException($"picture {decoded + 1} is damaged");
        ready.Enqueue((SKImage.FromPixelCopy(bitmap.PeekPixels()), end));
        end += pictures[decoded].Duration / 1000.0;
        if (++decoded == pictures.Length)
            Length = end;
    }

    void Leave()
    {
        if (Interlocked.Decrement(ref users) > 0)
            return;
        while (ready.TryDequeue(out var left))
            left.Picture.Dispose();
        bitmap?.Dispose();
        codec?.Dispose();
        stream?.Dispose();
    }
}
