namespace Quorvel.Pelliwick.Desktop;

using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;
using System.Threading;

/// <summary>One game plays with a folder's data. Whoever starts another one calls it to the front, and hands it the link.</summary>
sealed class Doorbell : IDisposable
{
    const byte Heard = 1;

    readonly CancellationTokenSource ended = new();
    readonly Task listening;

    /// <param name="folder">No other game may play there by now.</param>
    /// <param name="rung">Called on another thread, with the link if there is one.</param>
    public Doorbell(string folder, Action<Uri?> rung) => listening = Task.Run(() => Listen(NameOf(folder), rung));

    public void Dispose()
    {
        ended.Cancel();
        listening.Wait();
        ended.Dispose();
    }

    /// <summary>True when a game that plays there has taken the link.</summary>
    public static bool Ring(string folder, Uri? link)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", NameOf(folder), PipeDirection.InOut, PipeOptions.CurrentUserOnly);
            pipe.Connect(0);
            pipe.Write(Encoding.UTF8.GetBytes(link?.AbsoluteUri + "\n"));
            return pipe.ReadByte() == Heard;
        }
        catch (Exception fault) when (fault is TimeoutException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    async Task Listen(string name, Action<Uri?> rung)
    {
        try
        {
            using var pipe = new NamedPipeServerStream(
                name,
                PipeDirection.InOut,
                1,
                PipeTransmissionMode.Byte,
                PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly
            );
            while (true)
            {
                await pipe.WaitForConnectionAsync(ended.Token);
                await Answer(pipe, rung);
                pipe.Disconnect();
            }
        }
        catch (OperationCanceledException) { }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Write($"Links that are opened while the game runs will not reach it: {fault.Message}");
        }
    }

    async Task Answer(NamedPipeServerStream pipe, Action<Uri?> rung)
    {
        try
        {
            using var words = new StreamReader(pipe, leaveOpen: true);
            var link = await words.ReadLineAsync(ended.Token);
            rung(Uri.TryCreate(link, UriKind.Absolute, out var address) ? address : null);
            pipe.WriteByte(Heard);
        }
        catch (IOException)
        {
            // Whoever rang has gone.
        }
    }

    static string NameOf(string folder) =>
        "pelliwick-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))).AsSpan(0, 16));
}
