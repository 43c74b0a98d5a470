namespace Quorvel.Pelliwick.View.BookLibrary;

using Quorvel.Pelliwick.Domain.Interface.BookLibrary;

/// <summary>The cover of a book.</summary>
public sealed class BookView : Component
{
    public required Picture Image { get; init; }

    public void SetSprite(Sprite sprite) => Image.Sprite = sprite;

    /// <param name="loaded">Hears whether the cover came; never called when the view is gone by then.</param>
    public void LoadCover(IBook book, Action<bool>? loaded = null) =>
        ImageDownloadService.LoadImage(
            LibraryService.GetBookCoverImageKey(book),
            LibraryService.GetBookCoverUrl(book),
            (sprite, error) =>
            {
                if (!Exists)
                    return;
                var came = sprite is not null && string.IsNullOrWhiteSpace(error);
                if (came)
                    SetSprite(sprite!);
                loaded?.Invoke(came);
            }
        );
}
