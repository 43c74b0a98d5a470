namespace Quorvel.Pelliwick.Controller.Keyboard;

/// <summary>What stands in one place of a row.</summary>
public enum KeyType
{
    LETTER,

    /// <summary>A gap as wide as a key.</summary>
    FILLER,

    FILLER_HALF,

    /// <summary>The free end of a row, which acts as the letter beside it.</summary>
    EXTENSION_LEFT,
    EXTENSION_RIGHT,

    BACKSPACE,
    SPACEBAR,
}
