namespace Quorvel.Pelliwick.Controller.BookLibrary;

using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Vfx.BookLibrary;
using Quorvel.Pelliwick.View.BookLibrary;

/// <summary>The place of one book on an open shelf; a tap lets it bounce.</summary>
public sealed class CollectableBookshelfController : Component
{
    public required Element Glow { get; init; }

    public required Label BookName { get; init; }

    public required BookView BookView { get; init; }

    public required CollectableBookshelfVfx Vfx { get; init; }

    public required Button VfxButton { get; init; }

    /// <param name="book">Null leaves the place free.</param>
    public void Setup(IBook? book, float size)
    {
        Element.Width = size;
        BookName.Text = book?.Name(LanguageService.GetLanguageCache()!.Locale) ?? "";
        Glow.Active = book is not null;
        Vfx.Setup(book is not null);
        VfxButton.OnClickCallback = Vfx.AnimateBook;
        if (book is not null)
            BookView.LoadCover(book);
    }
}
