namespace Quorvel.Engine;

using System;
using System.Collections.Concurrent;
using System.Threading;
using System.Threading.Tasks;
using SkiaSharp;

/// <summary>Decodes the pictures of a movie in the background, a few ahead of those shown.</summary>
sealed class Reel : IDisposable
{
    const int Ahead = 3;

    readonly ConcurrentQueue<(SKImage Picture, double Start)> ready = new();
    readonly SemaphoreSlim room = new(Ahead);
    readonly CancellationTokenSource closed = new();

    /// <param name="opened">Called in the background when the first picture is there.</param>
    public Reel(string path, Action opened) => Task.Run(async () =>
    {
        try
        {
            await Decode(path, opened);
        }
        catch (Exception fault) when (fault is not OperationCanceledException)
        {
            Log.Write($"The movie \"{path}\" cannot be played: {fault.Message}");
        }
        finally
        {
            if (closed.IsCancellationRequested) Clear();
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

    async Task Decode(string path, Action opened)
    {
        using var stream = Assets.Open(path);
        using var codec = SKCodec.Create(stream) ?? throw new FormatException("it is no picture");
        using var bitmap = new SKBitmap(codec.Info.WithColorType(SKColorType.Rgba8888).WithAlphaType(SKAlphaType.Premul));
        var pictures = codec.FrameInfo;
        var start = 0.0;
        for (var i = 0; i < pictures.Length; i++)
        {
            await room.WaitAsync(closed.Token);
            // Each picture is painted over the one before it, which is still in the bitmap.
            if (codec.GetPixels(bitmap.Info, bitmap.GetPixels(), new SKCodecOptions(i, i - 1)) != SKCodecResult.Success) break;
            ready.Enqueue((SKImage.FromPixelCopy(bitmap.PeekPixels()), start));
            start += pictures[i].Duration / 1000.0;
            if (i == 0) opened();
        }
        Length = start;
    }

    void Clear()
    {
        while (ready.TryDequeue(out var left)) left.Picture.Dispose();
    }
}
