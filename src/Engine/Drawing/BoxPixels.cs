namespace Quorvel.Engine;

/// <summary>The pixels of boxes that look the same, on one stage.</summary>
sealed class BoxPixels(BoxLook look, PixelStore store) : IPixels
{
    readonly PixelCopies<BoxSize> copies = new(store);

    public bool Held => store.Drawing - copies.LastUsed < PixelStore.Patience;

    public PixelCopy At(in BoxSize size) => copies.Find(size) ?? copies.Add(size, look.Make(size));

    public bool Tidy()
    {
        copies.Tidy(alsoNewest: true);
        return copies.Count > 0;
    }

    public void Free() => copies.Free();
}
