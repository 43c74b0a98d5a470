namespace Quorvel.Engine;

using System;
using System.Collections.Concurrent;
using System.IO;
using System.Threading;
using System.Threading.Tasks;
using SkiaSharp;

/// <summary>Decodes the pictures of a movie in the background, a few ahead of those shown.</summary>
sealed class Reel : IDisposable
{
    const int Ahead = 3; // beside the first

    readonly ConcurrentQueue<(SKImage Picture, double Start)> ready = new();
    readonly SemaphoreSlim room = new(Ahead);
    readonly CancellationTokenSource closed = new();
    double end;

    /// <param name="opened">Called in the background when the first picture is there.</param>
    public Reel(string path, Action opened) => Background.Run(() =>
    {
        try
        {
            var stream = Assets.Open(path);
            var codec = SKCodec.Create(stream) ?? throw new InvalidDataException("it is no picture");
            var bitmap = new SKBitmap(codec.Info.WithColorType(SKColorType.Rgba8888).WithAlphaType(SKAlphaType.Premul));
            var pictures = codec.FrameInfo;
            if (!Decode(codec, bitmap, pictures, 0)) throw new InvalidDataException("its first picture is damaged");
            opened();
            Task.Run(() => DecodeRest(stream, codec, bitmap, pictures));
            return true;
        }
        catch (Exception fault)
        {
            Log.Write($"The movie \"{path}\" cannot be played: {fault.Message}");
            return false;
        }
    });

    /// <summary>Seconds; endless until the last picture has been decoded.</summary>
    public double Length { get; private set; } = double.PositiveInfinity;

    public void Dispose()
    {
        closed.Cancel();
        Clear();
    }

    /// <summary>The next picture, when its time has come; the caller disposes of it.</summary>
    public SKImage? Next(double now)
    {
        if (!ready.TryPeek(out var next) || next.Start > now) return null;
        ready.TryDequeue(out _);
        room.Release();
        return next.Picture;
    }

    async Task DecodeRest(Stream stream, SKCodec codec, SKBitmap bitmap, SKCodecFrameInfo[] pictures)
    {
        using (stream)
        using (codec)
        using (bitmap)
        {
            for (var i = 1; i < pictures.Length && !closed.IsCancellationRequested; i++)
            {
                await room.WaitAsync();
                if (!Decode(codec, bitmap, pictures, i)) break;
            }
        }
        Length = end;
        if (closed.IsCancellationRequested) Clear();
    }

    /// <summary>Paints the picture over the one before it, which is still in the bitmap.</summary>
    bool Decode(SKCodec codec, SKBitmap bitmap, SKCodecFrameInfo[] pictures, int index)
    {
        if (codec.GetPixels(bitmap.Info, bitmap.GetPixels(), new SKCodecOptions(index, index - 1)) != SKCodecResult.Success) return false;
        ready.Enqueue((SKImage.FromPixelCopy(bitmap.PeekPixels()), end));
        end += pictures[index].Duration / 1000.0;
        return true;
    }

    void Clear()
    {
        while (ready.TryDequeue(out var left))
        {
            left.Picture.Dispose();
            room.Release();
        }
    }
}
