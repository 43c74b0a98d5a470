namespace Quorvel.Pelliwick.Server.Content;

/// <summary>The worlds of all languages, read and composed when they are first asked for.</summary>
sealed class Adventure
{
    readonly Dictionary<ContentLanguage, Lazy<LanguageContent>> contents = ContentLanguage.All.ToDictionary(
        language => language,
        language => new Lazy<LanguageContent>(() => LanguageContent.Read(language))
    );

    readonly Dictionary<ContentLanguage, Lazy<Composer>> composers;
    readonly Dictionary<ContentLanguage, Lazy<CrosswordComposer>> crosswords;

    public Adventure()
    {
        composers = contents.ToDictionary(content => content.Key, content => new Lazy<Composer>(() => new(content.Value.Value)));
        crosswords = contents.ToDictionary(
            content => content.Key,
            content => new Lazy<CrosswordComposer>(() => new(content.Value.Value))
        );
    }

    /// <summary>Gets ready in the background for a player who is about to begin in this language.</summary>
    public void Prepare(ContentLanguage language) =>
        Task.Run(() =>
        {
            Puzzles(language, 1);
            foreach (var other in ContentLanguage.All)
                Worlds(other);
        });

    public IReadOnlyList<World> Worlds(ContentLanguage language) => contents[language].Value.Worlds;

    public IReadOnlyList<Clue> Clues(ContentLanguage language) => contents[language].Value.Clues;

    public ComposedPuzzle? Spell(ContentLanguage language, string letters, int salt) =>
        composers[language].Value.Spell(letters, salt);

    /// <summary>Puzzles on one theme, beside the worlds.</summary>
    public IReadOnlyList<ComposedPuzzle> Themed(ContentLanguage language, string theme)
    {
        var content = contents[language].Value;
        return new Composer(
            new()
            {
                Language = language,
                Clues = content.Clues,
                MainWords = [.. content.MainWords.Where(word => word.Theme == theme)],
                Worlds = [content.Worlds[0]],
                Themes = [theme],
                Unread = [],
            }
        ).World(1);
    }

    public IReadOnlyList<ComposedPuzzle> Puzzles(ContentLanguage language, int world) => composers[language].Value.World(world);

    public IReadOnlyList<CrosswordWord> Crossword(ContentLanguage language, int size, int turn) =>
        crosswords[language].Value.Compose(size, turn);
}
