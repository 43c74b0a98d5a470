namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>Lets players write whole words, though the cursor skips the letters that were given.</summary>
/// <remarks>Nobody can tell who writes whole words and who only what is missing. So a letter that is right at the cursor always
/// goes there, and one that is not may repeat what stands on the board.</remarks>
/// <param name="cursor">Where the next letter would go; null where nothing is skipped.</param>
sealed class WholeWords(Func<(IReadOnlyList<ILetterCell> Cells, int Place)?> cursor)
{
    /// <summary>An answer, and the cell that follows what was written of it.</summary>
    (IReadOnlyList<ILetterCell> Cells, int Next) answer = ([], 0),
        solved = ([], 0);

    /// <summary>The player has written something of the answer. Letters from elsewhere can solve one that nobody has begun.</summary>
    bool begun;

    /// <summary>The player is writing a solved answer to its end.</summary>
    bool ends;

    /// <summary>The cell whose letter is only repeated; none when the letter is to be filled in.</summary>
    public ILetterCell? Repeated(string letter)
    {
        if (cursor() is not var (cells, place))
            return null;
        if (cells != answer.Cells)
        {
            if (solved.Next == solved.Cells.Count && answer.Cells.All(static slot => slot.Validado))
                solved = begun ? answer : ([], 0);
            (answer, begun) = ((cells, place + 1), false);
        }
        if (answer.Next > place || cells.Take(answer.Next..place).Any(static slot => slot.LetraPreenchida.Length == 0))
            answer.Next = place - cells.Take(place).Reverse().TakeWhile(static slot => slot.Validado).Count();

        var right = cells[place].LetraCorreta == letter;
        if (solved.Cells.ElementAtOrDefault(solved.Next) is { } end && end.LetraCorreta == letter)
        {
            // Where it is right here as well, the next answer still begins with the next letter.
            solved.Next++;
            ends |= !right;
            return ends ? end : null;
        }
        (solved, ends, begun) = (([], 0), false, true);
        if (answer.Next < place && cells[answer.Next] is var given && given.LetraPreenchida == letter)
        {
            answer.Next++;
            return right ? null : given;
        }
        answer.Next = place + 1;
        return null;
    }
}
