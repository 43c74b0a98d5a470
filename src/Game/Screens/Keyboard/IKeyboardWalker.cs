namespace Quorvel.Pelliwick.Controller.Keyboard;

/// <summary>A board over which the keys walk that type no letter.</summary>
public interface IKeyboardWalker
{
    /// <summary>The right letter of the cell in which the next one goes; null where there is none.</summary>
    string? DueLetter { get; }

    /// <summary>One cell to the right or down, or back with -1.</summary>
    void Walk(int right, int down);

    /// <summary>To the next clue, or the one before.</summary>
    void WalkToClue(bool back);

    /// <summary>The space bar turns to the word that crosses in this cell, where there is one.</summary>
    void Turn() { }
}
