namespace Quorvel.Pelliwick.Controller.Puzzle;

using System.Collections.Generic;
using System.Linq;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Util;

/// <summary>Lets players write whole words, though the cursor skips the letters that were given.</summary>
/// <remarks>Nobody can tell who writes whole words and who only what is missing. So a letter that is right at the cursor always goes there, and one that is not may repeat what stands on the board.</remarks>
sealed class WholeWords(Puzzle puzzle)
{
    /// <summary>An answer, and the cell that follows what was written of it.</summary>
    (List<Slot> Cells, int Next) answer = ([], 0), solved = ([], 0);

    /// <summary>The player is writing a solved answer to its end.</summary>
    bool ends;

    /// <summary>The cell whose letter is only repeated; none when the letter is to be filled in.</summary>
    public Slot? Repeated(string letter)
    {
        if (!puzzle.SkipFilledSlots || Cursor() is not { } cursor) return null;
        var cells = puzzle.RespostaPrincipalSelecionada ? puzzle.SlotsDaRespostaPrincipal : cursor.Cifra.Slots;
        var place = cells.IndexOf(cursor);
        if (cells != answer.Cells)
        {
            if (solved.Next == solved.Cells.Count && answer.Cells.TrueForAll(static slot => slot.Validado)) solved = answer;
            answer = (cells, place + 1);
        }
        if (answer.Next > place || cells[answer.Next..place].Exists(static slot => slot.IsEmpty()))
            answer.Next = place - cells[..place].AsEnumerable().Reverse().TakeWhile(static slot => slot.Validado).Count();

        var right = cursor.LetraCorreta == letter;
        if (solved.Cells.ElementAtOrDefault(solved.Next) is { } end && end.LetraCorreta == letter)
        {
            solved.Next++;
            ends |= !right;
            return ends ? end : null;
        }
        (solved, ends) = (([], 0), false);
        if (answer.Next < place && cells[answer.Next] is var given && given.LetraPreenchida == letter)
        {
            answer.Next++;
            return right ? null : given;
        }
        answer.Next = place + 1;
        return null;
    }

    /// <summary>Where the letter would go: behind a solved clue begins the next one.</summary>
    Slot? Cursor()
    {
        if (puzzle.RespostaPrincipalSelecionada || puzzle.CifraSelecionada is not { Correto: true } clue) return puzzle.CifraSelecionada?.SlotSelecionado;
        var next = puzzle.Cifras.RoundFrom(clue).FirstOrDefault(static other => !other.Correto);
        return next?.Slots[next.PrimeiroSlotVazio()];
    }
}
