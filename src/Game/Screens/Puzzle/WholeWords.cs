namespace Quorvel.Pelliwick.Controller.Puzzle;

using System.Collections.Generic;
using System.Linq;
using Quorvel.Pelliwick.Domain;

/// <summary>Lets players write whole words on a real keyboard, though the cursor skips the letters that were given.</summary>
sealed class WholeWords(Puzzle puzzle)
{
    (Slot Cursor, bool Solved) place;
    int written;
    Cifra? writtenWhole;

    /// <summary>Where the last letter went. It may be locked by now, since it ended the main answer, but was not given.</summary>
    Slot? typed;

    /// <summary>The letters that follow if the last one was meant for an equal one that was given, and not for the cursor's cell.</summary>
    Queue<string> rest = [];

    /// <summary>Whether the letter repeats a given one that the cursor has skipped.</summary>
    public bool IsWritten(string letter)
    {
        if (!puzzle.SkipFilledSlots || puzzle.RespostaPrincipalSelecionada || puzzle.CifraSelecionada is not { SlotSelecionado: { } cursor } clue) return false;
        if (place != (cursor, clue.Correto)) (place, written) = ((cursor, clue.Correto), 0);
        var given = Skipped(clue).ElementAtOrDefault(written);
        var repeats = given?.LetraCorreta == letter;
        var follows = rest.TryDequeue(out var next) && next == letter;
        if (!follows) rest.Clear();
        if (!place.Solved && cursor.LetraCorreta == letter && !(repeats && writtenWhole == clue))
        {
            // Nobody can tell yet which of two equal letters is meant.
            rest = repeats ? new(clue.Slots.Skip(given!.Indice + 1).Take(cursor.Indice - given.Indice).Select(static slot => slot.LetraCorreta)) : [];
            typed = cursor;
            return false;
        }
        if (!repeats && !follows)
        {
            typed = cursor;
            return false;
        }
        writtenWhole = clue;
        if (repeats) written++;
        return true;
    }

    /// <summary>The given letters before the cursor; in a solved clue those behind the letter that ended it.</summary>
    IEnumerable<Slot> Skipped(Cifra clue) => place.Solved
        ? clue.Slots.Skip(place.Cursor.Indice + 1)
        : clue.Slots.Take(place.Cursor.Indice).Reverse().TakeWhile(slot => slot.Validado && slot != typed).Reverse();
}
