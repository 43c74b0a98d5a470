namespace Quorvel.Pelliwick.Domain;

/// <summary>Chooses the cells that a letter rain reveals, on either board.</summary>
sealed class LetterRain<T>(Func<T, bool> isOpen, Func<T, bool> isFirstLetter, Func<T, bool> endsAWord)
{
    readonly List<T> first = [],
        others = [],
        ending = [];

    public required int Letters { get; init; }
    public required int FirstLetters { get; init; }

    /// <summary>Once so many letters have fallen, none falls that would end a word.</summary>
    public required int LettersToEndAWord { get; init; }

    /// <summary>Reveal each cell before asking for the next: the choice looks at the board as it is by then.</summary>
    public IEnumerable<T> Fall(IEnumerable<T> slots)
    {
        foreach (var slot in slots.Where(isOpen))
            (
                endsAWord(slot) ? ending
                : isFirstLetter(slot) ? first
                : others
            ).Add(slot);
        first.Shuffle();
        others.Shuffle();
        ending.Shuffle();
        for (var fallen = 0; fallen < Letters && TryChoose(fallen, out var slot); fallen++)
            yield return slot;
    }

    bool TryChoose(int fallen, out T slot)
    {
        if (fallen < FirstLetters && TryTake(first, out slot))
            return true;
        while (TryTake(others, out slot))
        {
            if (!endsAWord(slot))
                return true;
            ending.Add(slot);
        }
        return fallen < LettersToEndAWord && TryTake(ending, out slot);
    }

    bool TryTake(List<T> slots, out T slot)
    {
        while (slots.Count > 0)
        {
            slot = slots[^1];
            slots.RemoveAt(slots.Count - 1);
            if (isOpen(slot))
                return true;
        }
        slot = default!;
        return false;
    }
}
