namespace Quorvel.Pelliwick.Controller.Puzzle;

using System.Collections.Generic;
using System.Linq;
using Quorvel.Pelliwick.Domain;

/// <summary>Lets players write whole words on a real keyboard, though the cursor skips the letters that were given.</summary>
sealed class WholeWords(Puzzle puzzle)
{
    (Slot Cursor, bool Solved) place;
    int written;
    string? twin;
    Cifra? writtenWhole;

    /// <summary>Whether the letter repeats a given one that the cursor has skipped.</summary>
    public bool IsWritten(string letter)
    {
        if (!puzzle.SkipFilledSlots || puzzle.RespostaPrincipalSelecionada || puzzle.CifraSelecionada is not { SlotSelecionado: { } cursor } clue) return false;
        if (place != (cursor, clue.Correto)) (place, written) = ((cursor, clue.Correto), 0);
        var repeats = Skipped(clue).ElementAtOrDefault(written)?.LetraCorreta == letter;
        var repeatsTwin = letter == twin;
        twin = null;
        if (!place.Solved && cursor.LetraCorreta == letter && !(repeats && writtenWhole == clue))
        {
            // One of two equal letters was given: nobody can tell yet which of them is meant. If it was that one, the other follows.
            if (repeats) twin = letter;
            return false;
        }
        if (!repeats && !repeatsTwin) return false;
        writtenWhole = clue;
        if (repeats) written++;
        return true;
    }

    /// <summary>The given letters before the cursor; in a solved clue those behind the letter that ended it.</summary>
    IEnumerable<Slot> Skipped(Cifra clue) => place.Solved
        ? clue.Slots.Skip(place.Cursor.Indice + 1)
        : clue.Slots.Take(place.Cursor.Indice).Reverse().TakeWhile(static slot => slot.Validado).Reverse();
}
