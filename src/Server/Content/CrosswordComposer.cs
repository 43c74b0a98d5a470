namespace Quorvel.Pelliwick.Server.Content;

/// <summary>
/// Makes a crossword for each day out of the clues of a language, always the same one. Words lie in every second row and every
/// second column, so that they meet and never touch otherwise.
/// </summary>
public sealed class CrosswordComposer
{
    const int Drafts = 400,
        StepsPerDraft = 600;

    /// <summary>An answer can come back in every second crossword.</summary>
    const int RestingTurns = 2;

    const int ShortestAnswer = 3;
    const float LeastFilled = 0.5f;

    readonly ContentLanguage language;
    readonly Dictionary<int, string[]>[] answers;
    readonly ILookup<string, Clue> clues;

    public CrosswordComposer(LanguageContent content)
    {
        language = content.Language;
        clues = content.Clues.ToLookup(clue => clue.Answer);
        var all = clues
            .Select(clue => clue.Key)
            .Where(answer => answer.All(language.IsLetter))
            .Order(StringComparer.Ordinal)
            .ToArray();
        answers =
        [
            .. Enumerable
                .Range(0, RestingTurns)
                .Select(turn =>
                    all.Where((_, i) => i % RestingTurns == turn)
                        .GroupBy(answer => answer.Length)
                        .ToDictionary(length => length.Key, length => length.ToArray())
                ),
        ];
    }

    /// <param name="size">The length of its sides, an odd number.</param>
    /// <param name="turn">Tells it from all others; neighbours share no answer.</param>
    /// <exception cref="InvalidOperationException">The language has too few short words.</exception>
    public IReadOnlyList<CrosswordWord> Compose(int size, int turn)
    {
        var chance = new Dice(turn);
        var answers = this.answers[turn % RestingTurns];
        var best = Array.Empty<Slot>();
        for (var draft = 0; draft < Drafts; draft++)
        {
            var slots = Draft(size, answers, chance);
            if (Cells(slots) <= Cells(best) || !HangTogether(slots) || !Fill(slots, size, answers, chance))
                continue;
            best = slots;
            if (Cells(best) >= LeastFilled * size * size)
                break;
        }
        if (best.Length == 0)
            throw new InvalidOperationException($"There is no crossword in \"{language.Locale}\".");
        return
        [
            .. best.OrderBy(slot => slot.Down)
                .ThenBy(slot => slot.Y)
                .ThenBy(slot => slot.X)
                .Select(slot =>
                {
                    var own = clues[slot.Answer!].ToArray();
                    return new CrosswordWord(own[chance.Roll(own.Length)], slot.X, slot.Y, slot.Down);
                }),
        ];
    }

    /// <summary>A word or two in every second row and column, with a gap where a letter would belong to one word alone.</summary>
    static Slot[] Draft(int size, Dictionary<int, string[]> answers, Dice chance)
    {
        var slots = new List<Slot>();
        for (var line = 0; line < size; line += 2)
        {
            AddLine(down: false);
            AddLine(down: true);

            void AddLine(bool down)
            {
                var from = 2 * chance.Roll(2);
                while (size - from >= ShortestAnswer)
                {
                    var room = size - from;
                    int[] lengths =
                    [
                        .. Enumerable
                            .Range(ShortestAnswer, room - ShortestAnswer + 1)
                            .Where(length => length % 2 == 1 && answers.ContainsKey(length)),
                    ];
                    if (lengths.Length == 0)
                        return;
                    var length = lengths[chance.Roll(lengths.Length)];
                    slots.Add(down ? new(line, from, length, true) : new(from, line, length, false));
                    from += length + 1;
                }
            }
        }
        return [.. slots];
    }

    static int Cells(Slot[] slots) => slots.SelectMany(static slot => slot.Cells).Distinct().Count();

    /// <summary>Whether one can get from any word to any other one, and none stands alone.</summary>
    static bool HangTogether(Slot[] slots)
    {
        var reached = new HashSet<Slot> { slots[0] };
        var waiting = new Queue<Slot>(reached);
        while (waiting.TryDequeue(out var slot))
            foreach (var other in slots)
                if (other.Down != slot.Down && other.Cells.Intersect(slot.Cells).Any() && reached.Add(other))
                    waiting.Enqueue(other);
        return reached.Count == slots.Length;
    }

    bool Fill(Slot[] slots, int size, Dictionary<int, string[]> answers, Dice chance)
    {
        var letters = new char[size, size];
        var steps = StepsPerDraft;
        return Next();

        bool Next()
        {
            // The slot with the fewest words left comes first.
            Slot? narrowest = null;
            List<string> words = [];
            foreach (var slot in slots)
            {
                if (slot.Answer is not null)
                    continue;
                var fitting = answers[slot.Length].Where(answer => Fits(slot, answer)).ToList();
                if (narrowest is not null && fitting.Count >= words.Count)
                    continue;
                (narrowest, words) = (slot, fitting);
            }
            if (narrowest is null)
                return true;
            while (words.Count > 0 && --steps > 0)
            {
                var pick = chance.Roll(words.Count);
                var before = narrowest.Cells.Select(cell => letters[cell.X, cell.Y]).ToArray();
                narrowest.Answer = words[pick];
                Write(narrowest, words[pick]);
                if (Next())
                    return true;
                narrowest.Answer = null;
                Write(narrowest, before);
                words[pick] = words[^1];
                words.RemoveAt(words.Count - 1);
            }
            return false;
        }

        bool Fits(Slot slot, string answer)
        {
            for (var i = 0; i < answer.Length; i++)
            {
                var (x, y) = slot.Cell(i);
                if (letters[x, y] != default && letters[x, y] != answer[i])
                    return false;
            }
            return !Array.Exists(slots, other => other.Answer is { } used && language.SameStem(used, answer));
        }

        void Write(Slot slot, ReadOnlySpan<char> text)
        {
            for (var i = 0; i < text.Length; i++)
            {
                var (x, y) = slot.Cell(i);
                letters[x, y] = text[i];
            }
        }
    }

    /// <summary>A place for a word.</summary>
    sealed class Slot(int x, int y, int length, bool down)
    {
        public int X => x;
        public int Y => y;
        public int Length => length;
        public bool Down => down;
        public string? Answer { get; set; }

        public IEnumerable<(int X, int Y)> Cells => Enumerable.Range(0, length).Select(Cell);

        public (int X, int Y) Cell(int index) => down ? (x, y + index) : (x + index, y);
    }

    /// <summary>Falls the same way on every machine and in every version of the platform.</summary>
    sealed class Dice
    {
        uint state;

        public Dice(int seed)
        {
            state = ((uint)seed * 0x85EBCA6B) | 1;
            // Neighbouring seeds begin alike.
            for (var i = 0; i < 8; i++)
                Roll(2);
        }

        /// <summary>From 0 up to, but not including, the number of sides.</summary>
        public int Roll(int sides)
        {
            state ^= state << 13;
            state ^= state >> 17;
            state ^= state << 5;
            return (int)(state % (uint)sides);
        }
    }
}

/// <summary>A word of a crossword; its first letter lies at these coordinates, counted from the upper left.</summary>
public sealed record CrosswordWord(Clue Clue, int X, int Y, bool Down);
