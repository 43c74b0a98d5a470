namespace Quorvel.Pelliwick.Domain;

/// <summary>Tells a slip from a wrong answer, on either board.</summary>
static class TypoRule
{
    const int ShortestAnswer = 4;
    const int MostWrongLetters = 2;

    /// <summary>The open cells of a wrong answer; null when it is too short or too wrong for a slip.</summary>
    public static (List<T> Right, List<T> Wrong)? Find<T>(
        IReadOnlyCollection<T> slots,
        Func<T, bool> isLocked,
        Func<T, bool> isCorrect
    )
    {
        if (slots.Count < ShortestAnswer)
            return null;
        List<T> right = [],
            wrong = [];
        foreach (var slot in slots)
            if (!isLocked(slot))
                (isCorrect(slot) ? right : wrong).Add(slot);
        return wrong.Count <= MostWrongLetters && right.Count > 0 ? (right, wrong) : null;
    }
}
