namespace Quorvel.Engine;

/// <summary>The copies of one thing, by size and whatever else tells them apart.</summary>
sealed class PixelCopies<TLook>(PixelStore store)
    where TLook : struct, IEquatable<TLook>
{
    readonly List<(TLook Look, PixelCopy Copy)> copies = [];

    public int Count => copies.Count;

    /// <summary>The last drawing of the screen that one of them was part of.</summary>
    public int LastUsed
    {
        get
        {
            var last = -1;
            foreach (var (_, copy) in copies)
                last = Math.Max(last, copy.Used);
            return last;
        }
    }

    public PixelCopy? Find(in TLook look)
    {
        foreach (var (known, copy) in copies)
            if (known.Equals(look))
                return copy;
        return null;
    }

    /// <summary>The first copy that fits the question.</summary>
    public PixelCopy? Find<T>(T asked, Func<TLook, T, bool> fits)
    {
        foreach (var (look, copy) in copies)
            if (fits(look, asked))
                return copy;
        return null;
    }

    public PixelCopy Add(in TLook look, PixelCopy copy)
    {
        copy.Used = store.Drawing;
        copies.Add((look, copy));
        return copy;
    }

    /// <summary>Frees those that were not drawn for long, but the newest only when told to.</summary>
    public void Tidy(bool alsoNewest)
    {
        var newest = alsoNewest ? -1 : LastUsed;
        for (var i = copies.Count - 1; i >= 0; i--)
        {
            var copy = copies[i].Copy;
            if (copy.Used == newest || store.Drawing - copy.Used < PixelStore.Patience)
                continue;
            copy.Free();
            copies.RemoveAt(i);
        }
    }

    public void Free()
    {
        foreach (var (_, copy) in copies)
            copy.Free();
        copies.Clear();
    }
}
