/*
 * Reveals a book in a dialog, with one tween for the dialog and its backdrop and another for the
 * book and its texts. SetSharedText has to come first, because the other steps use the three texts
 * it stores. Prepare then sets the hidden start state, Show fades the dialog in and ShowBook grows
 * the book; HideBook and Hide take them away again.
 */
namespace Quorvel.Pelliwick.Vfx.BookLibrary;

/// <summary>Reveals a new book in its dialog.</summary>
public sealed class BookUnlockedVfx : Component
{
    /// <summary>
    /// The book grows from this size to 1, and shrinks back to it in HideBook.
    /// </summary>
    const float StartSize = 0.8f;
    const double FadeDuration = 0.5,
        TransitionFadeDuration = 0.3;

    /// <summary>
    /// Kept apart so that a new book animation does not cut off a dialog fade that still runs.
    /// </summary>
    Tween? overlayTween,
        bookTween;

    public required Element Book { get; init; }

    public required Group BookCanvasGroup { get; init; }

    /// <summary>Fades the dialog.</summary>
    public required Group CanvasGroup { get; init; }

    /// <summary>Darkens what lies behind the dialog.</summary>
    public required Graphic Overlay { get; init; }

    public Element TopText { get; private set; } = null!;

    public Element BottomText { get; private set; } = null!;

    public Label DescriptionText { get; private set; } = null!;

    public void SetSharedText(Element topText, Element bottomText, Label description) =>
        (TopText, BottomText, DescriptionText) = (topText, bottomText, description);

    /// <summary>
    /// Works at once, without a tween. The book has its own group, so it stays unseen after Show
    /// until ShowBook raises that alpha.
    /// </summary>
    public void Prepare()
    {
        Overlay.Alpha = CanvasGroup.Alpha = BookCanvasGroup.Alpha = DescriptionText.Alpha = 0;
        Book.Scale = new(StartSize);
        TopText.Scale = BottomText.Scale = Vector2.Zero;
    }

    public void Show() =>
        overlayTween = new Sequence { Target = this }
            .Append(Overlay.FadeTo(1, FadeDuration))
            .Join(CanvasGroup.FadeTo(1, FadeDuration));

    public void Hide(Action? callback) => overlayTween = CanvasGroup.FadeTo(0, FadeDuration).Then(() => callback?.Invoke());

    /// <param name="showLights">Shows the lines of text too.</param>
    public void ShowBook(bool showLights, Action? callback)
    {
        VfxUtils.KillTween(bookTween);
        var sequence = new Sequence { Target = this }
            .Insert(0, Book.ScaleTo(1, 1).With(Ease.OutQuad))
            .Insert(0, BookCanvasGroup.FadeTo(1, FadeDuration));
        // Without lights the texts keep the zero scale and alpha from Prepare. With them the
        // bottom text ends last, at 0.4 + 0.7 = 1.1 seconds, so the callback comes a little later
        // than the book's own 1 second.
        if (showLights)
            sequence
                .Insert(0.2, TopText.ScaleTo(1, 0.7).With(Ease.OutBack))
                .Insert(0.4, BottomText.ScaleTo(1, 0.7).With(Ease.OutBack))
                .Insert(0.4, DescriptionText.FadeTo(1, 0.5));
        bookTween = sequence.Call(() => callback?.Invoke());
    }

    public void HideBook(Action? callback)
    {
        VfxUtils.KillTween(bookTween);
        // The fades start together with the shrinking and end at 0.25 + 0.3 = 0.55 seconds, but
        // the callback waits for the scale, until 1.25.
        bookTween = new Sequence { Target = this }
            .Wait(0.25)
            .Append(Book.ScaleTo(StartSize, 1).With(Ease.OutBack))
            .Join(BookCanvasGroup.FadeTo(0, TransitionFadeDuration))
            .Join(TopText.ScaleTo(0, TransitionFadeDuration))
            .Join(BottomText.ScaleTo(0, TransitionFadeDuration))
            .Join(DescriptionText.FadeTo(0, TransitionFadeDuration))
            .Then(() => callback?.Invoke());
    }

    protected override void Destroyed()
    {
        VfxUtils.KillTween(overlayTween);
        VfxUtils.KillTween(bookTween);
    }
}
