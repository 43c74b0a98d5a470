namespace Quorvel.Pelliwick.Server.Content;

/// <summary>Finds the answers that a clue gives away: known words, also with an ending.</summary>
sealed class Mentions(ContentLanguage language, IEnumerable<string> words)
{
    readonly HashSet<string>.AlternateLookup<ReadOnlySpan<char>> known = new HashSet<string>(words).GetAlternateLookup<
        ReadOnlySpan<char>
    >();

    public string[] In(string clue)
    {
        var text = language.Fold(clue);
        var found = new HashSet<string>();
        for (var start = 0; start < text.Length; start++)
        {
            // Japanese is written without blanks: there a word can begin anywhere.
            if (start > 0 && language.Locale != "ja" && char.IsLetter(text[start - 1]))
                continue;

            for (var length = language.Answers.Least; length <= language.Answers.Most && start + length <= text.Length; length++)
                if (known.TryGetValue(text.AsSpan(start, length), out var word))
                    found.Add(word);
        }

        return [.. found.Order()];
    }
}
