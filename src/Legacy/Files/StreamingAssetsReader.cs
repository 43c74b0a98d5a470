/*
 * Reads files below the streaming assets folder. Text and bytes are read on the pool and answered
 * through a callback, while a bundle is read on the caller's own thread and returned. A failed
 * read is logged and gives null.
 */
namespace Quorvel.Service.Util;

using System.Text;
using Quorvel.Logging;
using Quorvel.Pelliwick.Service;
using Quorvel.Service.Util.Interface;
using Quorvel.Thread;

public sealed class StreamingAssetsReader(string streamingAssetsPath) : IStreamingAssetsReader
{
    static readonly UTF8Encoding Strict = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    public string StreamingAssetsPath { get; } = RootFolder.Normalize(streamingAssetsPath);

    public void LoadText(string path, Action<string?> callback) => Load(path, callback, static file =>
        {
            // Invalid UTF-8 throws, so Read answers null rather than damaged text. GetString keeps
            // a byte order mark, hence the cut in the next step.
            var text = Strict.GetString(File.ReadAllBytes(file));
            return text.StartsWith('\uFEFF') ? text[1..] : text;
        });

    public void LoadBytes(string path, Action<byte[]?> callback) => Load(path, callback, File.ReadAllBytes);

    public AssetBundle? LoadAssetBundle(string path) =>
        Read(CombinePath(path), static file => new AssetBundle(File.ReadAllBytes(file)));

    public string CombinePath(string path) => RootFolder.Find(StreamingAssetsPath, path);

    void Load<T>(string path, Action<T?> callback, Func<string, T> read)
        where T : class
    {
        // Resolved before the pool takes over, so a path outside the folder throws to the caller.
        var file = CombinePath(path);
        var answer = ThreadPool.SafeCallback(callback);
        ThreadPool.Run(() => answer.Call(Read(file, read)));
    }

    T? Read<T>(string file, Func<string, T> read)
        where T : class
    {
        try
        {
            return read(file);
        }
        catch (Exception fault)
        {
            this.E(fault);
            return null;
        }
    }
}
