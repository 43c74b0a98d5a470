/*
 * Opens and closes a strip of emojis with two timed sequences, and reports the chosen one through
 * Callback. Open and Close each kill the other's sequence before they start their own; a second
 * call during the same motion finishes it at once. Choosing an icon closes the tray and locks it
 * for three seconds.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>Five faces to send to the opponent. After one of them it rests for a moment.</summary>
public sealed class EmojiTrayController : Component
{
    const double LockTime = 3,
        IconStep = 0.05,
        Quick = 0.1,
        Slow = 0.2;

    static readonly SoundClip OpenTraySfx = SoundManager.Effect("tray_opens"),
        CloseTraySfx = SoundManager.Effect("tray_closes"),
        SelectEmojiSfx = SoundManager.Effect("click_2");
    /// <summary>
    /// No width but full height. It serves both as a scale and as an anchor, so buttons, icons and
    /// strip fold up sideways.
    /// </summary>
    static readonly Vector2 Flat = new(0, 1);

    Sequence? openSequence,
        closeSequence;
    /// <summary>
    /// The first two are not opposites: while a sequence runs both are false, because each turns
    /// true when its own sequence ends.
    /// </summary>
    bool isOpened,
        isClosed = true,
        isLocked;

    public required Button OpenButton { get; init; }

    public required Button CloseButton { get; init; }

    /// <summary>The strip with the faces.</summary>
    public required Element OpenedContainer { get; init; }

    /// <summary>In the order of <see cref="Emoji"/>.</summary>
    public required IReadOnlyList<Clickable> Icons { get; init; }

    /// <summary>Hears which one was chosen.</summary>
    public Action<Emoji>? Callback { get; set; }

    /// <summary>
    /// Hides the inherited member. When Exists is false, reading gives false and writing does
    /// nothing, so callers need no check of their own.
    /// </summary>
    public new bool Active
    {
        get => Exists && Element.Active;
        set
        {
            if (Exists)
                Element.Active = value;
        }
    }

    public void Open(bool forceOpen)
    {
        // A forced call passes both checks, so it opens the tray even during the lock.
        if (!forceOpen && (isOpened || isLocked))
            return;
        isClosed = false;
        closeSequence?.Kill();
        if (openSequence is { Playing: true })
        {
            openSequence.Kill(complete: true);
            return;
        }
        openSequence = new Sequence()
            .Insert(0, OpenButton.Element.ScaleTo(0.5f, Slow).With(Ease.InOutBounce))
            .Insert(0.1, OpenButton.Element.ScaleTo(Flat, Quick))
            .CallAt(0.2, () => (OpenButton.Element.Active, CloseButton.Element.Active) = (false, true))
            .Insert(0.2, CloseButton.Element.ScaleTo(1, Quick))
            .CallAt(0.4, () => OpenedContainer.Active = true)
            .Insert(0.4, OpenedContainer.AnchorMaxTo(Vector2.One, Slow));
        // The icons pop up one after another: with five, the first starts at 0.5 and the last at
        // 0.7 seconds.
        for (var i = 0; i < Icons.Count; i++)
            openSequence.Insert(0.5 + IconStep * i, Icons[i].Element.ScaleTo(1, Quick));
        openSequence.Then(() => isOpened = true);
    }

    public void Close()
    {
        if (isClosed)
            return;
        openSequence?.Kill();
        isOpened = false;
        if (closeSequence is { Playing: true })
        {
            closeSequence.Kill(complete: true);
            return;
        }
        closeSequence = new Sequence()
            .Insert(0.1, CloseButton.Element.ScaleTo(Flat, Quick))
            .Insert(0.2, OpenedContainer.AnchorMaxTo(Flat, Slow))
            .CallAt(0.3, () => (OpenButton.Element.Active, CloseButton.Element.Active) = (true, false))
            .Insert(0.3, OpenButton.Element.ScaleTo(1, Quick))
            .CallAt(0.4, () => OpenedContainer.Active = false);
        // Runs backwards: with five icons the last folds at 0.05 and the first at 0.25, done by
        // 0.35, before the strip is switched off at 0.4.
        for (var i = 0; i < Icons.Count; i++)
            closeSequence.Insert(IconStep * (Icons.Count - i), Icons[i].Element.ScaleTo(Flat, Quick));
        closeSequence.Then(() => isClosed = true);
    }

    public void OnIconClick(int selectedIcon)
    {
        // Locked before the callback runs, so an unforced Open is refused from here on.
        isLocked = true;
        Callback?.Invoke((Emoji)selectedIcon);
        Close();
        this.RunDelayed(LockTime, () => isLocked = false);
        SoundManager.Instance?.PlaySound(SelectEmojiSfx);
    }

    protected override void Created()
    {
        Updates = false;
        OpenedContainer.AnchorMax = Flat;
        OpenedContainer.Active = CloseButton.Element.Active = false;
        CloseButton.Element.Scale = Flat;
        for (var i = 0; i < Icons.Count; i++)
        {
            // Each handler needs its own copy; a captured i would have moved on to Icons.Count by
            // the time of a click.
            var index = i;
            Icons[i].Element.Scale = Flat;
            Icons[i].Clicked += () => OnIconClick(index);
        }
        OpenButton.OnClickCallback = () =>
        {
            if (!isLocked)
                SoundManager.Instance?.PlaySound(OpenTraySfx);
            Open(forceOpen: false);
        };
        CloseButton.OnClickCallback = () =>
        {
            Close();
            SoundManager.Instance?.PlaySound(CloseTraySfx);
        };
    }

    /// <summary>The lock ends with the tray.</summary>
    protected override void Disabled() => isLocked = false;
}
