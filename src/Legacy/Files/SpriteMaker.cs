/*
 * Decodes bytes into a sprite, starting on the main thread, and answers through the callback.
 * Missing bytes and content that is no picture give null.
 */
namespace Quorvel.Service.Util;

using Quorvel.Logging;
using Quorvel.Service.Util.Interface;
using Quorvel.Thread;

public sealed class SpriteMaker : ISpriteMaker
{
    public void Make(byte[]? bytes, Action<Sprite?> callback)
    {
        var answer = ThreadPool.SafeCallback(callback);
        ThreadPool.RunOnMainThread(() => Answer().Forget());

        async Task Answer() => answer.Call(await Decode(bytes));
    }

    async Task<Sprite?> Decode(byte[]? bytes)
    {
        if (bytes is null || Pictures.FromBytes(nameof(SpriteMaker), bytes) is not { } sprite)
            return null;
        // Readable is asked after this wait, since the answer depends on the preparation being
        // done.
        await sprite.Prepare();
        if (sprite.Readable)
            return sprite;
        this.E(new FormatException("The picture cannot be read."));
        return null;
    }
}
