/*
 * Brings a picture from the cache by key, else from the streaming assets if the address begins
 * with their path, else over HTTP. SpriteMaker decodes it in each case, and the caller gets null
 * where no picture comes of it. The search starts on the pool, so Fetch returns before the answer
 * is there.
 */
namespace Quorvel.Service.Util;

using Quorvel.Pelliwick.Service.Util.Interface.Http;
using Quorvel.Service.Util.Interface;
using Quorvel.Thread;

public sealed class ImageFetcher(
    IHttpCaller httpCaller,
    StreamingAssetsReader streamingAssetsReader,
    SpriteMaker spriteMaker,
    FileCache fileCache
) : IImageFetcher
{
    public void Fetch(string url, string key, Action<Sprite?> callback)
    {
        var answer = ThreadPool.SafeCallback(callback);
        ThreadPool.Run(() =>
        {
            if (fileCache.Exists(key))
                spriteMaker.Make(fileCache.Get(key), answer.Call);
            else if (url.StartsWith(streamingAssetsReader.StreamingAssetsPath, StringComparison.Ordinal))
                streamingAssetsReader.LoadBytes(url, Take);
            else
                httpCaller.GetBytes(url, (bytes, _) => Take(bytes));
        });

        // A server that fails sends bytes too: only what is a picture is kept.
        void Take(byte[]? bytes) => spriteMaker.Make(bytes, sprite =>
            {
                try
                {
                    if (sprite is not null)
                        fileCache.Set(key, bytes!);
                }
                finally
                {
                    // Stands in finally so that the caller gets the sprite even when writing to
                    // the cache throws.
                    answer.Call(sprite);
                }
            });
    }
}
