namespace Quorvel.Pelliwick.Server.Content;

/// <summary>The puzzles of all languages, read and composed when they are first asked for.</summary>
sealed class Adventure
{
    readonly Dictionary<ContentLanguage, Lazy<LanguagePuzzles>> puzzles = ContentLanguage.All.ToDictionary(
        language => language,
        language => new Lazy<LanguagePuzzles>(() => new(LanguageContent.Read(language)))
    );

    readonly Dictionary<ContentLanguage, string[]> worldNames = ContentLanguage.All.ToDictionary(
        static language => language,
        static language => Table.Read($"{language.Locale}/worlds.tsv").Select(static line => line[1]).ToArray()
    );

    readonly Dictionary<ContentLanguage, Lazy<CrosswordComposer>> crosswords;

    public Adventure() =>
        crosswords = puzzles.ToDictionary(
            language => language.Key,
            language => new Lazy<CrosswordComposer>(() => new(language.Value.Value.Adventure))
        );

    /// <summary>Gets ready in the background for a player who is about to begin in this language.</summary>
    public void Prepare(ContentLanguage language) => Task.Run(() => Puzzles(language, Track.Medium, 1));

    /// <summary>How the worlds are called, in their order.</summary>
    public IReadOnlyList<string> WorldNames(ContentLanguage language) => worldNames[language];

    public IReadOnlyList<Clue> Clues(ContentLanguage language) => puzzles[language].Value.Adventure.Clues;

    public ComposedPuzzle? Spell(ContentLanguage language, string letters, int salt) =>
        puzzles[language].Value.On(Track.Medium).Spell(letters, salt);

    /// <summary>Puzzles on one theme, beside the worlds.</summary>
    public IReadOnlyList<ComposedPuzzle> Themed(ContentLanguage language, string theme) => puzzles[language].Value.Themed(theme);

    public IReadOnlyList<ComposedPuzzle> Puzzles(ContentLanguage language, Track track, int world) =>
        puzzles[language].Value.On(track).World(world);

    public IReadOnlyList<CrosswordWord> Crossword(ContentLanguage language, int size, int turn) =>
        crosswords[language].Value.Compose(size, turn);
}
