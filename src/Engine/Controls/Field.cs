/*
 * Edits a single line of text while the stage's focus is on it. Typed characters, keys and the
 * Text property all end in Replace, the only place that writes the text; it filters and shortens
 * what comes in, moves the caret and then raises Changed. Caret and selection are the two indices
 * position and anchor, and after each change to them Show redraws the label, scrolls it and
 * restarts the blinking. Steps go by whole text elements, so that a character made of several
 * chars is not split.
 */
namespace Quorvel.Engine;

using System.Globalization;

/// <summary>One line of text that can be typed, with caret, selection and clipboard.</summary>
public sealed class Field : Component, ITextTarget, IPointerDown, IKeyStop, IBeginDrag, IDrag
{
    const double Blink = 0.5,
        DoubleClick = 0.4;
    const float CaretWidth = 3;

    /// <summary>
    /// The selection's pivot is at its left edge, so Show can place it at the first selected
    /// character and just set its width.
    /// </summary>
    readonly Element caret = new("Caret", Place.Centre(CaretWidth, 0)),
        marked = new("Selection", Place.Centre(0, 0).About(0, 0.5f));
    string text = "";
    /// <summary>
    /// The caret stands at position; anchor is the end of the selection that stays put. They are
    /// equal when nothing is selected, and either may be the smaller one.
    /// </summary>
    int position,
        anchor;
    /// <summary>
    /// How far the text is moved to the left, from 0 up to the part that does not fit.
    /// </summary>
    float scrolled;
    Routine? blinking;
    string undone = "";
    /// <summary>
    /// Real time of the last press, for telling double clicks.
    /// </summary>
    double clicked;

    /// <summary>Shows the text; its element is as wide as what can be seen of it.</summary>
    public required Label Label { get; init; }

    /// <summary>Shown while nothing is typed.</summary>
    public Label? Placeholder { get; init; }

    /// <summary>Of the text, as <see cref="string.Length"/> counts.</summary>
    public int MaxLength { get; set; } = int.MaxValue;

    /// <summary>Lets only some characters in.</summary>
    public Func<char, bool> Allows { get; set; } = static _ => true;

    /// <summary>
    /// Asked only when the field is pressed; Focus() called from code does not look at it.
    /// </summary>
    public bool Interactable { get; set; } = true;

    public event Action<string>? Changed;

    /// <summary>Raised by Enter, which also ends the typing.</summary>
    public event Action<string>? Submitted;

    public event Action? Selected;

    public event Action? Deselected;

    public string Text
    {
        get => text;
        // Goes the same way as typing: Allows and MaxLength apply, the caret lands at the end, and
        // Changed is raised if the text differs. Null counts as empty.
        set => Replace(0, text.Length, value ?? "");
    }

    public bool Focused => Element.Stage is { } stage && stage.Focus == this;

    public void Focus() => Stage.Focus = this;

    protected internal override void Created()
    {
        (Label.Wrap, Label.Rich) = (false, false);
        marked.Add(new Box { Fill = "#38c6ff66", Touchable = false });
        caret.Add(
            new Box
            {
                Fill = Label.Colour.WithAlpha(255),
                Radius = CaretWidth / 2,
                Touchable = false,
            }
        );
        Label.Element.Add(marked);
        Label.Element.Add(caret);
        // Anything set before this point was not drawn, since Show does nothing until the
        // component is created.
        Show();
    }

    protected internal override void Disabled()
    {
        // A field that is switched off must not go on receiving keys.
        if (Focused)
            Stage.Focus = null;
    }

    /// <summary>
    /// Gaining the focus selects the whole text, so that typing replaces it. Losing it puts both
    /// indices to 0, which also scrolls back to the start. Deselected is not raised for a field
    /// that no longer exists.
    /// </summary>
    void ITextTarget.FocusChanged(bool focused)
    {
        (anchor, position) = (0, focused ? text.Length : 0);
        Show();
        if (focused)
            Selected?.Invoke();
        else if (Exists)
            Deselected?.Invoke();
    }

    void ITextTarget.TextTyped(string typed) => Insert(typed);

    void ITextTarget.KeyTyped(Key key)
    {
        var (first, last) = (Math.Min(anchor, position), Math.Max(anchor, position));
        switch (key)
        {
            case Key.Backspace:
                // Without a selection the text element before the caret goes. At the start Before
                // returns 0, so nothing is removed.
                Replace(first < last ? first : Before(first), last, "");
                break;
            case Key.Delete:
                Replace(first, first < last ? last : Behind(last), "");
                break;
            case Key.Left:
                // With a selection, the arrow only folds it to its near edge and goes no further.
                MoveTo(first < last ? first : Before(first));
                break;
            case Key.Right:
                MoveTo(first < last ? last : Behind(last));
                break;
            case Key.Home or Key.Up:
                MoveTo(0);
                break;
            case Key.End or Key.Down:
                MoveTo(text.Length);
                break;
            case Key.WordLeft:
                MoveTo(WordBefore(position));
                break;
            case Key.WordRight:
                MoveTo(WordBehind(position));
                break;
            case Key.WordBackspace:
                Replace(first < last ? first : WordBefore(first), last, "");
                break;
            case Key.Undo:
                // Replace remembers the text it takes out here, so a second Undo brings it back:
                // with "ab" now and "a" before, the two presses give "a" and then "ab".
                Replace(0, text.Length, undone);
                break;
            case Key.SelectLeft:
                Select(anchor, Before(position));
                break;
            case Key.SelectRight:
                Select(anchor, Behind(position));
                break;
            case Key.SelectHome:
                Select(anchor, 0);
                break;
            case Key.SelectEnd:
                Select(anchor, text.Length);
                break;
            case Key.SelectAll:
                Select(0, text.Length);
                break;
            case Key.Copy when first < last:
                Clipboard.Text = text[first..last];
                break;
            case Key.Cut when first < last:
                Clipboard.Text = text[first..last];
                Insert("");
                break;
            case Key.Paste:
                Insert(Clipboard.Text);
                break;
            case Key.Enter:
                // The focus goes first, so a handler of Submitted can focus this or another field
                // without losing it again.
                Stage.Focus = null;
                Submitted?.Invoke(text);
                break;
        }
    }

    void IPointerDown.PointerDown(PointerEvent pointer)
    {
        if (!Interactable || !Element.Interactable)
            return;
        // Only a press on a field that already has the focus can select a word; the press that
        // gives the focus selects everything.
        var twice = Stage.Time.Real - clicked < DoubleClick;
        clicked = Stage.Time.Real;
        var at = Label.IndexAt(pointer.Position);
        // Behind(at) steps into the word first, because WordBefore would otherwise leave a word
        // pressed at its start. In "one two", index 4 gives 4 to 7, "two"; without the step it
        // would begin at 0.
        if (!Focused)
            Focus();
        else if (twice)
            Select(WordBefore(Behind(at)), WordBehind(at));
        else
            MoveTo(at);
    }

    // Keeps the click from what lies behind.
    void IPointerClick.PointerClick(PointerEvent pointer) { }

    /// <summary>
    /// A drag that goes more up or down than sideways is handed to the scroll view around the
    /// field, so that a list can be scrolled from here. Otherwise the selection starts where the
    /// pointer was pressed, not where it is by now.
    /// </summary>
    void IBeginDrag.BeginDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        if (way.Y > way.X && Element.Parent?.GetAbove<ScrollView>() is { } around)
        {
            pointer.Dragged = around.Element;
            around.BeginDrag(pointer);
        }
        else if (Focused)
            MoveTo(Label.IndexAt(pointer.PressPosition));
    }

    void IDrag.Drag(PointerEvent pointer)
    {
        if (Focused)
            Select(anchor, Label.IndexAt(pointer.Position));
    }

    void Insert(string typed) => Replace(Math.Min(anchor, position), Math.Max(anchor, position), typed);

    void Replace(int from, int to, string typed)
    {
        // The replaced part makes room: with MaxLength 10 and 3 of 8 characters selected, 10 - (8
        // - 3) = 5 may come in. If MaxLength was set below the present length, the room can be
        // negative; then nothing comes in, but deleting still works.
        typed = Admit(typed, MaxLength - (text.Length - (to - from)));
        var before = text;
        // One step back: to what stood there before something was taken out or put in whole.
        if (to > from || typed.Length > 1)
            undone = text;
        text = text[..from] + typed + text[to..];
        // Comes before Changed, so handlers find the caret and the label up to date.
        MoveTo(from + typed.Length);
        if (text != before)
            Changed?.Invoke(text);
    }

    /// <summary>What of the typed text may come in; a character of several parts comes whole or not at all.</summary>
    string Admit(string typed, int room)
    {
        // Control characters are dropped, line breaks among them, which keeps pasted text on one
        // line.
        typed = new([.. typed.Where(character => !char.IsControl(character) && Allows(character))]);
        if (typed.Length <= room)
            return typed;
        var end = 0;
        // With room for 3, "ab" and an emoji of two chars give "ab", since 2 + 2 is too many. The
        // loop ends before the end of the text because the whole did not fit.
        while (end + LengthAt(typed, end) <= room)
            end += LengthAt(typed, end);
        return typed[..end];
    }

    /// <summary>
    /// Walks from the start, as text elements can only be measured forwards. In "ab", 2 gives 1;
    /// index 0 gives 0.
    /// </summary>
    int Before(int index)
    {
        var at = 0;
        while (at + LengthAt(text, at) < index)
            at += LengthAt(text, at);
        return at;
    }

    /// <summary>
    /// Passes the spaces first and then the word: in "one two", 7 gives 4 and 4 gives 0. Only the
    /// plain space parts words.
    /// </summary>
    int WordBefore(int index)
    {
        while (index > 0 && text[index - 1] == ' ')
            index--;
        while (index > 0 && text[index - 1] != ' ')
            index--;
        return index;
    }

    /// <summary>
    /// Passes the rest of the word and then the spaces, so it lands on the next word: in "one two",
    /// 0 gives 4.
    /// </summary>
    int WordBehind(int index)
    {
        while (index < text.Length && text[index] != ' ')
            index++;
        while (index < text.Length && text[index] == ' ')
            index++;
        return index;
    }

    /// <summary>
    /// At the end of the text the length is 0, so the index stays there.
    /// </summary>
    int Behind(int index) => index + LengthAt(text, index);

    static int LengthAt(string text, int index) => StringInfo.GetNextTextElementLength(text, index);

    void MoveTo(int index) => Select(index, index);

    void Select(int from, int to)
    {
        (anchor, position) = (from, to);
        Show();
    }

    void Show()
    {
        if ((Life & Life.Created) == 0)
            return;
        Label.Text = text;
        if (Placeholder is not null)
            Placeholder.Element.Active = text.Length == 0;
        // Must follow the new text, whose width it measures, and precede PlaceOf below, because it
        // moves the characters.
        Scroll();
        // Each change stops the old routine and starts a new one, so the caret stays lit while
        // someone types and only one routine blinks.
        blinking?.Stop();
        caret.Active = Focused;
        marked.Active = Focused && anchor != position;
        if (!Focused)
            return;
        blinking = Run(BlinkCaret());
        var (low, high) = (Label.PlaceOf(Math.Min(anchor, position)), Label.PlaceOf(Math.Max(anchor, position)));
        var height = Label.ShownSize * 1.2f;
        var middle = low.Baseline + Label.ShownSize * 0.34f;
        caret.Size = new(CaretWidth, height);
        // The caret belongs at position, which is the right end only if the selection was drawn to
        // the right.
        caret.LocalPosition = new(anchor < position ? high.Left : low.Left, middle);
        marked.Size = new(high.Left - low.Left, height);
        marked.LocalPosition = new(low.Left, middle);
    }

    /// <summary>Moves a text that is wider than its room so that the caret can be seen.</summary>
    void Scroll()
    {
        // What does not fit, with the caret counted in: a text 397 wide in a room of 300 gives 397
        // + 3 - 300 = 100.
        var hidden = Label.WrittenSize.X + CaretWidth - Label.Element.Width;
        if (hidden <= 0)
            scrolled = 0;
        else
        {
            var caretAt = Label.PlaceOf(position).Left - Label.PlaceOf(0).Left;
            // Moves only as far as the caret needs. In that example a caret at 397 forces 100 and
            // one at 0 forces 0, while at 200 any value from 0 to 100 may stay.
            scrolled = Math.Clamp(scrolled, Math.Max(0, caretAt + CaretWidth - Label.Element.Width), Math.Min(hidden, caretAt));
        }
        // An aligned text that is too wide sticks out on the left by its share of the excess; this
        // is taken back before scrolling. Centred, the example gives 97 * 0.5 - 100 = -51.5.
        var shift = hidden <= 0 ? 0 : (hidden - CaretWidth) * Label.Align.X - scrolled;
        // Opposite margins on both sides move the text without changing the width it has.
        Label.Margin = new(shift, 0, -shift, 0);
    }

    IEnumerator<Wait> BlinkCaret()
    {
        // Ends only when Show stops the routine. Waiting comes first, so the caret is seen for the
        // first half second.
        while (true)
        {
            yield return Wait.Seconds(Blink);
            caret.Active = !caret.Active;
        }
    }
}
