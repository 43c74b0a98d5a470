/*
 * Models one cell: its right letter, the letter the player put there and whether it is locked.
 * Preencher and Apagar change the cell while it is open; Revelar writes the right letter and locks
 * it for good, as nothing here unlocks it.
 */
namespace Quorvel.Pelliwick.Domain.Crossword;

using System.Globalization;
using System.Numerics;
using Quorvel.DataMapper.Interface;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

public sealed class SlotCrossword : ISlotCrossword, IValueObject
{
    public SlotCrossword() { }

    public SlotCrossword(int x, int y, string letraCorreta, CultureInfo culture)
    {
        if (string.IsNullOrWhiteSpace(letraCorreta))
            throw new ArgumentNullException(nameof(letraCorreta));
        (X, Y, Culture) = (x, y, culture);
        // The culture matters: in Turkish a lower-case i becomes a dotted İ.
        LetraCorreta = letraCorreta.ToUpper(culture);
    }

    public int X { get; private set; }
    public int Y { get; private set; }
    public string LetraCorreta { get; private set; } = "";
    public string LetraPreenchida { get; private set; } = "";
    public bool Valid { get; private set; }
    public CultureInfo Culture { get; private set; } = CultureInfo.InvariantCulture;
    public Vector2 Coordinates => new(X, Y);

    public void Preencher(string letra)
    {
        if (!Valid)
            LetraPreenchida = letra;
    }

    /// <summary>
    /// True only if a visible letter was removed. A lone space is cleared but yields false, and a
    /// locked cell is left untouched.
    /// </summary>
    public bool Apagar()
    {
        if (Valid)
            return false;
        var erased = !string.IsNullOrWhiteSpace(LetraPreenchida);
        LetraPreenchida = "";
        return erased;
    }

    public bool Empty() => string.IsNullOrEmpty(LetraPreenchida);

    /// <summary>
    /// Ignores case under the cell's culture. It only compares; a right letter does not lock the
    /// cell.
    /// </summary>
    public bool Correto() => LetraPreenchida.ToUpper(Culture) == LetraCorreta.ToUpper(Culture);

    public void Revelar()
    {
        LetraPreenchida = LetraCorreta;
        Valid = true;
    }
}
