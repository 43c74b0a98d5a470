namespace Quorvel.Pelliwick.Domain.Interface.Crossword;

using System.Numerics;

/// <summary>A cell of the grid; the clues that cross in it share it.</summary>
public interface ISlotCrossword : ILetterCell
{
    int X { get; }
    int Y { get; }

    /// <summary>Locked with its right letter.</summary>
    bool Valid { get; }

    bool ILetterCell.Validado => Valid;

    Vector2 Coordinates { get; }

    /// <summary>True when there was a letter to erase.</summary>
    bool Apagar();

    void Preencher(string letra);
    bool Empty();
    void Revelar();
    bool Correto();
}
