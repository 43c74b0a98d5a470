/*
 * Holds the parts of one shelf and switches them between paired looks. The setters do not depend
 * on one another, so a caller runs each one that applies, in any order. None of them remembers a
 * state of its own: what was set last is found only in the elements. A layout pass does no more
 * than fit the scaler.
 */
namespace Quorvel.Pelliwick.View.BookLibrary;

using Quorvel.Pelliwick.Util.UI;
using SkiaSharp;

/// <summary>A shelf in the library, or one that is still closed.</summary>
public sealed class BookshelfView : GridLayoutElement
{
    public const float TitleTop = 7;

    /// <summary>
    /// Both offsets are kept positive and negated on use, so the title's Y goes from -7 to -28 when
    /// the mark appears.
    /// </summary>
    const float BelowMark = 28;

    public required Element AvailableBookShelf { get; init; }

    public required Element UnavailableBookShelf { get; init; }

    public required Label HeaderText { get; init; }

    public required SKColor TextColor { get; init; }

    public required Element BackGlow { get; init; }

    public required Element NewBookNotification { get; init; }

    public required UIScaler UiScaler { get; init; }

    public void SetAvailable(bool available) =>
        (AvailableBookShelf.Active, UnavailableBookShelf.Active) = (available, !available);

    public void SetTitle(string title) => HeaderText.Text = title;

    /// <summary>A full shelf glows.</summary>
    public void ActivateGlow(bool active) => (HeaderText.Colour, BackGlow.Active) = (active ? TextColor : SKColors.White, active);

    /// <summary>The title makes room for the mark.</summary>
    public void SetHasNewBook(bool hasNewBook) =>
        (NewBookNotification.Active, HeaderText.Element.Y) = (hasNewBook, -(hasNewBook ? BelowMark : TitleTop));

    public override IEnumerator<Wait> UpdateLayout()
    {
        UiScaler.Fit();
        // Nothing is waited for, so the fit is done the first time the iterator is advanced.
        yield break;
    }
}
