namespace Quorvel.Engine;

using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;

/// <summary>One line of text that can be typed, with caret, selection and clipboard.</summary>
public sealed class Field : Component, ITextTarget, IPointerDown, IDrag, IPointerClick
{
    const double Blink = 0.5;

    readonly Element caret = new("Caret", Place.Corner(0, 0.5f, 3, 0).About(0.5f, 0.5f)), marked = new("Selection", Place.Corner(0, 0.5f, 0, 0));
    string text = "";
    int position, anchor;
    Routine? blinking;

    /// <summary>Shows the text; its element is cut off where the field ends.</summary>
    public required Label Label { get; init; }

    /// <summary>Shown while nothing is typed.</summary>
    public Label? Placeholder { get; init; }

    public int MaxLength { get; set; } = int.MaxValue;

    /// <summary>Lets only some characters in.</summary>
    public Func<char, bool> Allows { get; set; } = static character => !char.IsControl(character);

    public bool Interactable { get; set; } = true;

    public event Action<string>? Changed;

    /// <summary>Raised by Enter.</summary>
    public event Action<string>? Submitted;

    public event Action? Selected;

    /// <summary>Raised when the field has lost the focus.</summary>
    public event Action? Left;

    public string Text
    {
        get => text;
        set
        {
            value = new([.. value.Where(Allows).Take(MaxLength)]);
            if (value == text) return;
            text = value;
            position = anchor = Math.Min(position, text.Length);
            Show();
            Changed?.Invoke(text);
        }
    }

    public bool Focused => Stage.Focus == this;

    public void Focus() => Stage.Focus = this;

    protected internal override void Created()
    {
        (Label.Wrap, Label.Rich, Label.Align) = (false, false, Label.Align with { X = 0 });
        marked.Add(new Box { Fill = "#38c6ff66", Touchable = false });
        caret.Add(new Box { Fill = Label.Colour, Touchable = false });
        Label.Element.Add(marked);
        Label.Element.Add(caret);
        marked.Active = caret.Active = false;
        Show();
    }

    protected internal override void Disabled()
    {
        if (Focused) Stage.Focus = null;
    }

    void ITextTarget.FocusChanged(bool focused)
    {
        blinking?.Stop();
        if (focused)
        {
            (anchor, position) = (0, text.Length);
            Selected?.Invoke();
            blinking = Run(BlinkCaret());
        }
        else
        {
            anchor = position;
            if (Exists) Left?.Invoke();
        }
        Show();
    }

    void ITextTarget.TextTyped(string typed) => Insert(typed);

    void ITextTarget.KeyTyped(Key key)
    {
        switch (key)
        {
            case Key.Backspace when anchor == position && position > 0: Replace(position - Step(position, -1), position, ""); break;
            case Key.Delete when anchor == position && position < text.Length: Replace(position, position + Step(position, 1), ""); break;
            case Key.Backspace or Key.Delete: Insert(""); break;
            case Key.Left: MoveTo(anchor != position ? Math.Min(anchor, position) : position - Step(position, -1)); break;
            case Key.Right: MoveTo(anchor != position ? Math.Max(anchor, position) : position + Step(position, 1)); break;
            case Key.Home or Key.Up: MoveTo(0); break;
            case Key.End or Key.Down: MoveTo(text.Length); break;
            case Key.SelectAll: (anchor, position) = (0, text.Length); Show(); break;
            case Key.Copy: Copy(); break;
            case Key.Cut: Copy(); Insert(""); break;
            case Key.Paste: Insert(Clipboard.Text); break;
            case Key.Enter: Submitted?.Invoke(text); break;
        }
    }

    void IPointerDown.PointerDown(PointerEvent pointer)
    {
        if (!Interactable) return;
        var already = Focused;
        Focus();
        if (already) MoveTo(Label.IndexAt(pointer.Position));
    }

    void IPointerClick.PointerClick(PointerEvent pointer) { }

    void IDrag.Drag(PointerEvent pointer)
    {
        if (!Focused) return;
        position = Label.IndexAt(pointer.Position);
        Show();
    }

    void Insert(string typed) => Replace(Math.Min(anchor, position), Math.Max(anchor, position), typed);

    void Replace(int from, int to, string typed)
    {
        var room = MaxLength - (text.Length - (to - from));
        typed = new([.. typed.Where(Allows).Take(Math.Max(0, room))]);
        if (typed.Length == 0 && from == to) return;
        text = text[..from] + typed + text[to..];
        position = anchor = from + typed.Length;
        Show();
        Changed?.Invoke(text);
    }

    void MoveTo(int index)
    {
        position = anchor = Math.Clamp(index, 0, text.Length);
        Show();
    }

    /// <summary>How many units the character on that side takes.</summary>
    int Step(int index, int way)
    {
        var next = way < 0 ? index - 1 : index;
        if (next < 0 || next >= text.Length) return 0;
        return char.IsSurrogate(text[next]) ? 2 : 1;
    }

    void Copy()
    {
        var (from, to) = (Math.Min(anchor, position), Math.Max(anchor, position));
        if (from < to) Clipboard.Text = text[from..to];
    }

    void Show()
    {
        if ((Life & Life.Created) == 0) return;
        Label.Text = text;
        if (Placeholder is not null) Placeholder.Element.Active = text.Length == 0;
        var focused = Focused;
        caret.Active = focused;
        marked.Active = focused && anchor != position;
        if (!focused) return;
        // The margin moves the text, so that the caret stays in sight.
        var room = Label.Element.Width;
        var left = CaretAt(position) - Label.Margin.Left;
        var shift = Math.Clamp(Label.Margin.Left, 4 - left, Math.Max(4 - left, room - 6 - left));
        if (Label.WrittenSize.X < room - 6) shift = 0;
        Label.Margin = new(shift, 0, -shift, 0);
        caret.X = CaretAt(position);
        caret.Height = Label.ShownSize * 1.2f;
        var (low, high) = (CaretAt(Math.Min(anchor, position)), CaretAt(Math.Max(anchor, position)));
        marked.X = low;
        marked.Size = new(high - low, caret.Height);
    }

    float CaretAt(int index) => text.Length == 0 ? Label.Margin.Left : index < text.Length ? Label.PlaceOf(index).Left : Label.PlaceOf(text.Length - 1).Right;

    IEnumerator<Wait> BlinkCaret()
    {
        while (true)
        {
            yield return Wait.Seconds(Blink);
            caret.Active = !caret.Active;
        }
    }
}
