namespace Quorvel.Pelliwick.Server.Content;

/// <summary>
/// Makes the puzzles of a language out of its clues and main words, always the same ones. A world follows from the
/// worlds before it, so that clues come round evenly and none comes back too soon.
/// </summary>
public sealed class Composer
{
    public const int Groups = 20;
    public const int PlacesPerGroup = 5;

    /// <summary>A group is one stop on the map. An answer rests for this many stops.</summary>
    public const int RestingStops = 5;

    readonly ContentLanguage language;
    readonly Track track;
    readonly Composer? lead;
    readonly int worlds;
    readonly IReadOnlyList<string> themes;
    readonly Dictionary<string, Word> words;
    readonly Dictionary<string, Word[]> wordsByTheme;
    readonly List<Entry> entries = [];
    readonly Dictionary<(int Length, int Cell, char Letter), List<Entry>> entriesByCell = [];
    readonly Dictionary<(int Length, char Letter), List<Entry>> entriesByLetter = [];
    readonly List<IReadOnlyList<ComposedPuzzle>> composed = [];
    readonly Lock composing = new();

    /// <param name="lead">
    /// Decides the main words: a track takes over those of another one, so that what is solved keeps its name.
    /// </param>
    public Composer(LanguageContent content, Track? track = null, Composer? lead = null)
    {
        language = content.Language;
        this.track = track ?? Track.Medium;
        this.lead = lead;
        worlds = content.Worlds.Count;
        themes = content.Themes;

        var answers = content.Clues.Select(clue => clue.Answer).Distinct().ToDictionary(text => text, text => new Answer(text));
        var mentions = new Mentions(language, [.. answers.Keys, .. content.MainWords.Select(word => word.Word)]);
        foreach (var clue in content.Clues.Where(clue => language.Rows.Has(clue.Answer.Length)))
            Index(new Entry(clue, answers[clue.Answer], mentions.In(clue.Text), clue.IdIn(language)));

        words = content
            .MainWords.Select(word => word.Word)
            .Distinct()
            .Where(word => language.MainWords.Has(word.Length))
            .ToDictionary(text => text, text => new Word(text, FitOf(text)));
        wordsByTheme = content
            .MainWords.Where(word => CanCompose(word.Word))
            .GroupBy(word => word.Theme)
            .ToDictionary(theme => theme.Key, theme => theme.Select(word => words[word.Word]).Distinct().ToArray());
    }

    /// <summary>Whether the clues can spell a main word. No world has one that they cannot.</summary>
    public bool CanCompose(string mainWord) => words.TryGetValue(mainWord, out var word) && word.Fits is not Fit.None;

    /// <summary>
    /// The puzzles of a world, group by group. There are fewer than a full world only when the main words run out.
    /// </summary>
    public IReadOnlyList<ComposedPuzzle> World(int number)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(number, 1);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(number, worlds);
        lock (composing)
        {
            while (composed.Count < number)
                composed.Add(lead is null ? ComposeWorld(composed.Count + 1) : FollowWorld(composed.Count + 1, lead));
            return composed[number - 1];
        }
    }

    /// <summary>A puzzle around any text, such as a message; null when the clues cannot spell it.</summary>
    /// <param name="salt">Another one brings other clues.</param>
    public ComposedPuzzle? Spell(string letters, int salt)
    {
        lock (composing)
        {
            Weigh(new(Stop: (worlds + 1) * Groups, Theme: "", Level: 1, salt));
            return (Rows(letters, 1, Fit.Column) ?? Rows(letters, 1, Fit.Path)) is { } rows
                ? Puzzle($"{salt}", letters, rows)
                : null;
        }
    }

    void Index(Entry entry)
    {
        entries.Add(entry);
        var text = entry.Answer.Text;
        for (var cell = 0; cell < text.Length; cell++)
        {
            Add(entriesByCell, (text.Length, cell, text[cell]));
            if (text.IndexOf(text[cell]) == cell)
                Add(entriesByLetter, (text.Length, text[cell]));
        }

        void Add<TKey>(Dictionary<TKey, List<Entry>> index, TKey key)
            where TKey : notnull
        {
            if (!index.TryGetValue(key, out var same))
                index[key] = same = [];
            same.Add(entry);
        }
    }

    Fit FitOf(string word) =>
        Rows(word, wider: 1, Fit.Column) is not null ? Fit.Column
        : Rows(word, wider: 1, Fit.Path) is not null ? Fit.Path
        : Fit.None;

    List<ComposedPuzzle> ComposeWorld(int number)
    {
        const int size = Groups * PlacesPerGroup;
        var theme = themes[number - 1];
        var spare = new Queue<Word>(WordsOfLaterWorlds(number));
        var waiting = wordsByTheme
            .GetValueOrDefault(theme, [])
            .OrderBy(word => word.LastWorld)
            .ThenBy(word => Chance(word.Text, number))
            .Take(size)
            .ToList();
        while (waiting.Count < size && spare.TryDequeue(out var word))
            if (!waiting.Contains(word))
                waiting.Add(word);
        waiting = [.. waiting.OrderBy(word => word.Text.Length + (1.5f * Chance(word.Text, -number)))];
        var places = Enumerable.Range(0, size).OrderBy(place => BoardSize(number, place)).ToList();

        var puzzles = new List<ComposedPuzzle>(size);
        while (puzzles.Count < Math.Min(size, track.Most) && Next() is { } puzzle)
            puzzles.Add(puzzle);
        return puzzles;

        ComposedPuzzle? Next()
        {
            var place = puzzles.Count;
            var moment = MomentOf(number, place);
            Weigh(moment);

            // The first word of the file opens the game.
            if (
                place == 0
                && number == 1
                && wordsByTheme.TryGetValue(theme, out var words)
                && Compose(words[0], words[0].Fits) is { } first
            )
                return first;

            // The smallest board that is left gets the shortest word that is left, and so on.
            var rank = places.IndexOf(place);
            places.RemoveAt(rank);
            Word[] nearest = [.. waiting.Index().OrderBy(word => Math.Abs(word.Index - rank)).Select(word => word.Item)];
            foreach (var word in nearest)
                if (Compose(word, word.Fits) is { } puzzle)
                    return puzzle;
            while (spare.TryDequeue(out var word))
                if (Compose(word, word.Fits) is { } puzzle)
                    return puzzle;
            foreach (var word in nearest)
                if (Compose(word, Fit.Path) is { } puzzle)
                    return puzzle;
            return null;

            ComposedPuzzle? Compose(Word word, Fit fit)
            {
                if (word.LastWorld == number || RowsAt(number, place, word.Text, fit) is not { } rows)
                    return null;

                waiting.Remove(word);
                word.LastWorld = number;
                return Use(number, place, word.Text, rows);
            }
        }
    }

    /// <summary>The same main words as the lead has, with clues of this track.</summary>
    List<ComposedPuzzle> FollowWorld(int number, Composer lead) =>
        [
            .. lead.World(number)
                .Select(
                    (puzzle, place) =>
                    {
                        Weigh(MomentOf(number, place));
                        var word = puzzle.MainWord;
                        return (RowsAt(number, place, word, Fit.Column) ?? RowsAt(number, place, word, Fit.Path)) is { } rows
                            ? Use(number, place, word, rows)
                            : puzzle;
                    }
                ),
        ];

    Moment MomentOf(int number, int place)
    {
        var stop = StopOf(number, place);
        return new(stop, themes[number - 1], track.LevelAt(stop), (number * Groups * PlacesPerGroup) + place);
    }

    static int StopOf(int number, int place) => ((number - 1) * Groups) + (place / PlacesPerGroup);

    void Weigh(Moment moment)
    {
        foreach (var entry in entries)
            entry.Cost = Cost(entry, moment);
    }

    (Entry Entry, int Cell)[]? RowsAt(int number, int place, string word, Fit fit) =>
        Rows(
            word,
            track.Wider + (track.Variety * Variety(number, place) * ((2.5f * Chance("wide", (number * 1000) + place)) - 0.5f)),
            fit,
            opensGame: number == 1 && place == 0
        );

    ComposedPuzzle Use(int number, int place, string word, (Entry Entry, int Cell)[] rows)
    {
        foreach (var (entry, _) in rows)
            entry.LastStop = entry.Answer.LastStop = StopOf(number, place);
        return Puzzle($"{number} {place}", word, rows);
    }

    /// <summary>Boards grow along a world and along each stop, with a big one at its end and a surprise now and then.</summary>
    static float BoardSize(int number, int place)
    {
        const float Surprises = 0.1f;
        var (group, inGroup) = Math.DivRem(place, PlacesPerGroup);
        var within =
            inGroup == PlacesPerGroup - 1 ? 0.6f
            : Chance("surprise", (number * 1000) + place) < Surprises ? 0.5f
            : 0.07f * inGroup;
        return ((float)group / Groups) + (Variety(number, place) * within);
    }

    /// <summary>From 0 to 1: the first stops of the game are all small.</summary>
    static float Variety(int number, int place) => Math.Min(StopOf(number, place) / 4f, 1);

    ComposedPuzzle Puzzle(string place, string mainWord, (Entry Entry, int Cell)[] rows) =>
        new(
            language,
            place,
            mainWord,
            [.. rows.Select(row => new ComposedRow(row.Entry.Id, row.Entry.Clue.Text, row.Entry.Answer.Text, row.Cell))]
        );

    // One word of each theme in turn, so that no later world finds its theme used up by the one before.
    IEnumerable<Word> WordsOfLaterWorlds(int number)
    {
        var later = themes
            .Skip(number)
            .Concat(themes.Take(number))
            .Distinct()
            .Where(theme => theme != themes[number - 1])
            .Select(theme =>
                wordsByTheme
                    .GetValueOrDefault(theme, [])
                    .OrderBy(word => word.LastWorld)
                    .ThenBy(word => Chance(word.Text, number))
                    .ToArray()
            )
            .ToArray();
        for (var turn = 0; later.Any(words => turn < words.Length); turn++)
            foreach (var words in later)
                if (turn < words.Length)
                    yield return words[turn];
    }

    (Entry Entry, int Cell)[]? Rows(string word, float wider, Fit fit, bool opensGame = false)
    {
        const float Dear = 10;
        (Entry, int)[]? best = null;
        var lowest = float.MaxValue;
        var rows = new (Entry Entry, int Cell)[word.Length];
        foreach (var length in language.Rows.All.OrderBy(Misfit))
        {
            for (var cell = 0; cell < (fit is Fit.Column ? length : 1); cell++)
            {
                var cost = Misfit(length);
                for (var row = 0; row < word.Length && cost < lowest; row++)
                    cost += Choose(row, length, cell);
                if (cost >= lowest)
                    continue;

                lowest = cost;
                best = [.. rows];
            }
        }

        return best;

        float Misfit(int length) => 0.6f * word.Length * Math.Abs(length - word.Length - wider);

        float Choose(int row, int length, int cell)
        {
            var candidates =
                fit is Fit.Column
                    ? entriesByCell.GetValueOrDefault((length, cell, word[row]))
                    : entriesByLetter.GetValueOrDefault((length, word[row]));
            var least = float.MaxValue;
            foreach (var entry in candidates ?? [])
            {
                // The tour of the first puzzle solves the first row and shows how a letter hops into the second.
                var cost =
                    opensGame && row == 1 && !language.ShareLetters(entry.Answer.Text, rows[0].Entry.Answer.Text)
                        ? entry.Cost + Dear
                        : entry.Cost;
                if (cost >= least || Clashes(entry, row))
                    continue;

                least = cost;
                rows[row] = (entry, fit is Fit.Column ? cell : entry.Answer.Text.IndexOf(word[row]));
            }

            return least;
        }

        bool Clashes(Entry entry, int row)
        {
            if (language.SameStem(entry.Answer.Text, word, least: 3) || entry.Mentions.Contains(word))
                return true;

            // The tour brings a letter to the third row, which is to have got none before.
            if (opensGame && row == 2 && language.ShareLetters(entry.Answer.Text, rows[0].Entry.Answer.Text))
                return true;

            for (var above = 0; above < row; above++)
            {
                var other = rows[above].Entry;
                if (
                    language.SameStem(other.Answer.Text, entry.Answer.Text, least: 3)
                    || other.Mentions.Contains(entry.Answer.Text)
                    || entry.Mentions.Contains(other.Answer.Text)
                )
                    return true;
            }

            return false;
        }
    }

    float Cost(Entry entry, Moment moment)
    {
        var rested = moment.Stop - entry.Answer.LastStop;
        if (rested < RestingStops)
            return float.MaxValue;

        return (40f / rested)
            + (20f / (moment.Stop - entry.LastStop))
            + (1.5f * Math.Abs(entry.Clue.Difficulty - moment.Level))
            + (entry.Clue.Theme == moment.Theme ? 0 : track.Digression)
            + Chance(entry.Seed, moment.Salt);
    }

    static float Chance(string text, int salt)
    {
        var seed = 17u;
        foreach (var letter in text)
            seed = (seed * 31) + letter;
        return Chance(seed, salt);
    }

    // From 0 up to 1, and the same on every machine and in every version of the platform.
    static float Chance(uint seed, int salt)
    {
        var mixed = (seed ^ ((uint)salt * 0x9E3779B9u)) * 0x85EBCA6Bu;
        mixed = (mixed ^ (mixed >> 13)) * 0xC2B2AE35u;
        return ((mixed ^ (mixed >> 16)) >> 8) / (float)(1 << 24);
    }

    /// <summary>How the clues can spell a main word: straight down one column, at any place of each row, or not at all.</summary>
    enum Fit
    {
        None,
        Column,
        Path,
    }

    readonly record struct Moment(int Stop, string Theme, float Level, int Salt);

    const int Never = -1000;

    sealed class Word(string text, Fit fits)
    {
        public string Text => text;
        public Fit Fits => fits;
        public int LastWorld { get; set; }
    }

    sealed class Answer(string text)
    {
        public string Text => text;
        public int LastStop { get; set; } = Never;
    }

    sealed class Entry(Clue clue, Answer answer, string[] mentions, Guid id)
    {
        public Clue Clue => clue;
        public Answer Answer => answer;
        public string[] Mentions => mentions;
        public Guid Id => id;

        // A clue that is worded anew stays where it was.
        public uint Seed { get; } = BitConverter.ToUInt32(ContentId.Of(clue.Answer).ToByteArray());

        public int LastStop { get; set; } = Never;

        /// <summary>How little the clue suits the place that is being filled.</summary>
        public float Cost { get; set; }
    }
}
