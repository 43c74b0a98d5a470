namespace Quorvel.Engine;

/// <summary>A component that takes typed text while it has the focus.</summary>
public interface ITextTarget
{
    Element Element { get; }

    bool ActiveInTree { get; }

    void TextTyped(string text);

    void KeyTyped(Key key);

    void FocusChanged(bool focused);
}

/// <summary>Keys that do not type a letter.</summary>
public enum Key
{
    Back,
    Backspace,
    Delete,
    Enter,
    Tab,
    BackTab,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Copy,
    Paste,
    Cut,
    SelectAll,
    SelectLeft,
    SelectRight,
    SelectHome,
    SelectEnd,
    WordLeft,
    WordRight,
    WordBackspace,
    Undo,
}
