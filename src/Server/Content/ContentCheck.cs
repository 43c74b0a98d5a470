/*
 * Gathers everything wrong with one language's content into a single list of places and messages.
 * The problems already noted while reading come first, then those of the clues, the main words,
 * the list of worlds and the composing of puzzles. Clues and main words share one test of spelling
 * and length, which leans on the language's folding, and clues are also searched for their own
 * answer. The last step runs a real composer over the content, so it finds shortages that no
 * single line shows. Nothing is kept between calls.
 */
namespace Quorvel.Pelliwick.Server.Content;

/// <summary>
/// Reads a language's files as a sceptic: what a player would stumble over, and what could not be made into puzzles.
/// </summary>
public static class ContentCheck
{
    /// <summary>
    /// Inclusive: a clue of 59 characters passes, one of 60 is reported.
    /// </summary>
    const int LongestClue = 59;

    /// <summary>
    /// The spread fills the whole list before returning, so the composing at the end runs even if a
    /// caller reads only the first problem.
    /// </summary>
    public static IEnumerable<ContentProblem> Problems(LanguageContent content) =>
        [.. content.Unread, .. Clues(content), .. MainWords(content), .. Worlds(content), .. Composing(content)];

    static IEnumerable<ContentProblem> Clues(LanguageContent content)
    {
        var language = content.Language;
        // A clue may have the theme "any" besides the listed ones; a main word may not.
        var themes = content.Themes.Append("any").ToHashSet();
        // Folded clue text to the place where it first stood.
        var places = new Dictionary<string, string>();
        foreach (var clue in content.Clues)
        {
            foreach (var problem in Word(clue.Answer, language.Answers, language))
                yield return new(clue.Place, problem);
            if (clue.Text != clue.Text.Trim() || clue.Text.Contains("  ") || clue.Text.Length == 0)
                yield return new(clue.Place, $"{clue.Answer}: the clue is empty or has blanks too many");
            if (clue.Text.AsSpan().ContainsAny('\'', '"'))
                yield return new(clue.Place, $"{clue.Answer}: the clue has marks of a typewriter; printed ones are ’ “ ”");
            if (clue.Text.Length > LongestClue)
                yield return new(
                    clue.Place,
                    $"{clue.Answer}: the clue has {clue.Text.Length} characters, {LongestClue} is the most"
                );
            if (GivenAway(clue, language) is { } word)
                yield return new(clue.Place, $"{clue.Answer}: \"{word}\" in the clue gives the answer away");
            if (!themes.Contains(clue.Theme))
                yield return new(clue.Place, $"{clue.Answer}: there is no theme \"{clue.Theme}\"");
            if (clue.Difficulty is < 1 or > 3)
                yield return new(clue.Place, $"{clue.Answer}: the difficulty is 1, 2 or 3");
            // Folding makes clues equal that differ only in capitals or in accents the keyboard
            // lacks. TryAdd keeps the first place, so a third copy points to the first, not the
            // second. Clues to different answers are compared too.
            if (!places.TryAdd(language.Fold(clue.Text), clue.Place))
                yield return new(clue.Place, $"{clue.Answer}: the same clue stands at {places[language.Fold(clue.Text)]}");
        }
    }

    static IEnumerable<ContentProblem> MainWords(LanguageContent content)
    {
        var themes = content.Themes.ToHashSet();
        // Keyed by theme and word together, so one word may serve in two themes.
        var seen = new HashSet<(string, string)>();
        foreach (var word in content.MainWords)
        {
            foreach (var problem in Word(word.Word, content.Language.MainWords, content.Language))
                yield return new(word.Place, problem);
            if (!themes.Contains(word.Theme))
                yield return new(word.Place, $"{word.Word}: there is no theme \"{word.Theme}\"");
            if (!seen.Add((word.Theme, word.Word)))
                yield return new(word.Place, $"{word.Word} stands twice in its theme");
        }
    }

    static IEnumerable<ContentProblem> Worlds(LanguageContent content)
    {
        var file = $"content/{content.Language.Locale}/worlds.tsv";
        // Compares count and order at once: 1, 3, 2 fails just as a missing world does, and gives
        // one problem for the whole file.
        if (!content.Worlds.Select(world => world.Number).SequenceEqual(Enumerable.Range(1, content.Language.Worlds)))
            yield return new(file, $"the worlds are to be 1 to {content.Language.Worlds}, in order");
        // One problem for each repeated name, placed at its last use, however many worlds share
        // it.
        foreach (var same in content.Worlds.GroupBy(world => world.Name).Where(same => same.Count() > 1))
            yield return new(same.Last().Place, $"\"{same.Key}\" is the name of another world, too");
    }

    static IEnumerable<ContentProblem> Composing(LanguageContent content)
    {
        // Composing is tried only when there are worlds and at least as many themes.
        if (content.Worlds.Count == 0 || content.Worlds.Count > content.Themes.Count)
            yield break;

        var composer = new Composer(content);
        // Words of a forbidden length are passed over here, because the check of main words has
        // reported them already.
        foreach (
            var word in content.MainWords.Where(word =>
                content.Language.MainWords.Has(word.Word.Length) && !composer.CanCompose(word.Word)
            )
        )
            yield return new(word.Place, $"{word.Word} cannot be composed: too few answers of one length have its letters");
        for (var number = 1; number <= content.Worlds.Count; number++)
        {
            var puzzles = composer.World(number).Count;
            // A full world has every place of every group filled; fewer puzzles mean it ran short.
            if (puzzles < Composer.Groups * Composer.PlacesPerGroup)
                yield return new(
                    content.Worlds[number - 1].Place,
                    $"world {number} runs out of main words after {puzzles} puzzles"
                );
        }
    }

    static IEnumerable<string> Word(string word, ContentLanguage.Lengths lengths, ContentLanguage language)
    {
        if (!word.All(language.IsLetter) || word != language.Fold(word))
            yield return $"{word} has letters that the keyboard lacks; it would be typed {language.Fold(word)}";
        if (!lengths.Has(word.Length))
            yield return $"{word} has {word.Length} letters, {lengths} are allowed";
    }

    /// <summary>The word of a clue that holds the answer or shares its stem.</summary>
    static string? GivenAway(Clue clue, ContentLanguage language)
    {
        var text = language.Fold(clue.Text);
        // Korean and Japanese are searched as plain text, without splitting into words, so the
        // answer is found inside a longer run of letters.
        if (language.Locale is "ko" or "ja")
            return text.Contains(clue.Answer, StringComparison.Ordinal) ? clue.Answer : null;

        // Whatever is not a letter becomes a blank, so punctuation cannot hide a word. With the
        // answer RUN, "Running!" leaves RUNNING, which shares all three letters and is returned in
        // its folded form.
        var words = new string([.. text.Select(letter => char.IsLetter(letter) ? letter : ' ')]).Split(
            ' ',
            StringSplitOptions.RemoveEmptyEntries
        );
        return words.FirstOrDefault(word => language.SameStem(word, clue.Answer));
    }
}
