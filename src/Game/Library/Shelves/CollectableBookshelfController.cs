/*
 * Fills one place on a shelf from a book or from nothing, and wires its tap. Setup can run again
 * on the same place, because it overwrites what an earlier run left. With a book, the tap runs the
 * bounce first and then opens a dialog, whose own BookView loads the same cover.
 */
namespace Quorvel.Pelliwick.Controller.BookLibrary;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Vfx.BookLibrary;
using Quorvel.Pelliwick.View.BookLibrary;

/// <summary>The place of one book on an open shelf; a tap lets it bounce, and shows a book from near.</summary>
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
        // Without a book the ?. skips its arguments as well, so the language cache is not touched.
        BookName.Text = book?.Name(LanguageService.GetLanguageCache()!.Locale) ?? "";
        Glow.Active = book is not null;
        Vfx.Setup(book is not null);
        // Plain assignment drops the handlers of an earlier Setup; with += here, a reused place
        // would still open the dialog of its former book.
        VfxButton.OnClickCallback = Vfx.AnimateBook;
        if (book is null)
            return;
        BookView.LoadCover(book);
        VfxButton.OnClickCallback += () => ShowFromNear(book);
    }

    void ShowFromNear(IBook book)
    {
        var dialogs = AlertModalManager.Instance;
        var modal = dialogs.BuildContent(
            "Book",
            BookName.Text,
            LibraryTemplates.Portrait,
            AlertModalController.ModalSize.TALL,
            AlertModalController.ModalBackground.TRANSLUCENT
        );
        // Single throws unless the portrait template holds exactly one BookView, so change the two
        // together.
        modal.Content!.GetBelow<BookView>().Single().LoadCover(book);
        modal.AddAction(Localizable.GetTranslation("cool"), AlertModalController.DefaultButton, null);
        dialogs.Present(modal);
    }
}
