/*
 * Serves the crosswords of the day, the archive by month, the content of single puzzles and the
 * player's progress. A crossword is named by language, day and number; Key turns these into the
 * text that the player's sets of opened and solved ones hold, and Turn into the number from which
 * its words are composed. Content composes a crossword at the first request and keeps it in memory
 * for later ones. Days from the game pass through Day, which refuses those that have begun nowhere
 * yet.
 */
namespace Quorvel.Pelliwick.Server.Players;

using System.Collections.Concurrent;
using System.Globalization;
using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Secrets;
using Quorvel.Pelliwick.Server.Web;

/// <summary>Two crosswords for each day, and an archive with those of a year.</summary>
sealed class Crosswords(Adventure adventure, FixedAnswers answers, Cipher cipher, SharedSecret secret)
{
    /// <summary>
    /// Counts the current month too, so the archive reaches back eleven months before it.
    /// </summary>
    const int MonthsInArchive = 12;
    const int Version = 1;

    /// <summary>Buying with coins; the other ways cost nothing.</summary>
    const int WithCoins = 2;

    /// <summary>
    /// The sides of the day's crosswords. The place in this list is the crossword's number, the one after it the number of its
    /// size.
    /// </summary>
    static readonly int[] Sides = [7, 9];

    /// <summary>
    /// The value is Lazy because GetOrAdd may call its factory twice when requests race: a spare
    /// Lazy is cheap and is dropped, while Compose runs just for the one that is kept.
    /// </summary>
    readonly ConcurrentDictionary<(ContentLanguage, DateOnly, int), Lazy<JsonObject>> contents = [];

    /// <summary>
    /// The numbers go to the game as Status, so they must not change.
    /// </summary>
    enum State
    {
        Locked = 1,
        Open = 2,
        Solved = 3,
    }

    public void AddTo(Routes routes)
    {
        // Starts composing today's crosswords in the background and answers without waiting. A
        // request for the content then finds them in the cache, or waits for the same Lazy instead
        // of composing again.
        routes.Post("Crossword/TodaysCrossword", (call, player) =>
        {
            var (language, today) = (call.Language, player.Calendar.Today);
            // The player is about to open one.
            foreach (var number in Numbers(language))
                Task.Run(() => Content(language, today, number));
            return new JsonObject
            {
                ["Year"] = today.Year,
                ["Month"] = today.Month,
                ["TodaysPuzzles"] = new JsonArray([
                    .. Numbers(language).Select(number => Entry(player, language, today, number, State.Open)),
                ]),
                ["CrosswordProgressos"] = Solved(player, language, today.Year, today.Month),
                ["TimeUntilExpiration"] = player.Calendar.UntilTomorrow.ToString("c", CultureInfo.InvariantCulture),
            };
        });
        routes.Post("Crossword/Archive", (call, player) =>
        {
            var (language, today) = (call.Language, player.Calendar.Today);
            // The first day of the current month, from which the others are counted back. The
            // current month offers the days before today: on the 15th, with two crosswords a day,
            // 14 * 2 = 28. A past month of 30 days offers 60.
            var month = new DateOnly(today.Year, today.Month, 1);
            // On the first of a month there is nothing to look back on, unless the player has solved one by then.
            return new JsonObject
            {
                ["TodayCrosswordYearMonth"] = new JsonArray([
                    .. Enumerable
                        .Range(0, MonthsInArchive)
                        .Select(back => month.AddMonths(-back))
                        .Where(first => first < today || Solved(player, language, first.Year, first.Month).Count > 0)
                        .Select(first => new JsonObject
                        {
                            ["Language"] = language.Id,
                            ["Year"] = first.Year,
                            ["Month"] = first.Month,
                            ["QuantidadeDeFases"] =
                                Numbers(language).Count()
                                * (first == month ? today.Day - 1 : DateTime.DaysInMonth(first.Year, first.Month)),
                        }),
                ]),
            };
        });
        routes.Post("Crossword/GetMonth", (call, player) =>
        {
            var (language, first) = (call.Language, Month(call));
            // The month may run one day past the player's today: from 10:00 on by call.Now, Latest
            // is already the next day. Untouched crosswords are Locked here, while TodaysCrossword
            // shows them as Open.
            var days = Enumerable
                .Range(0, DateTime.DaysInMonth(first.Year, first.Month))
                .Select(first.AddDays)
                .TakeWhile(day => day <= Latest(call));
            return new JsonObject
            {
                ["CrosswordFases"] = new JsonArray([
                    .. days.SelectMany(day =>
                        Numbers(language).Select(number => Entry(player, language, day, number, State.Locked))
                    ),
                ]),
                ["CrosswordProgressos"] = Solved(player, language, first.Year, first.Month),
            };
        });
        routes.Post("Crossword/BuyPuzzle", (call, player) =>
        {
            var (language, day, number) = Which(call);
            // Add gives false for a crossword that is open already, so asking again costs nothing
            // and the way of buying is not even read.
            if (player.OpenedCrosswords.Add(Key(language, day, number)) && call.Number("buyOption", 1, 3) == WithCoins)
            {
                var price = answers.First("Config")["LiveOps"]!["TodayCrossword"]!["UnlockPuzzleCost"]!.GetValue<int>();
                // Checked before coins are taken, so that the balance cannot fall below zero.
                if (player.Coins < price)
                    throw new Refusal(AnswerStatus.Error, "There are not enough coins.");
                player.Coins -= price;
            }
            // Built after the purchase, so the refreshed wallet shows the new balance and the
            // entry no longer counts as untouched.
            return cipher.Encrypt(
                new JsonObject
                {
                    ["PlayerRefresh"] = Wallet.Refresh(player),
                    ["CrosswordFase"] = Entry(player, language, day, number, State.Open),
                    ["CrosswordPuzzle"] = Content(language, day, number),
                }.ToJsonString()
            );
        });
        routes.Post("Crossword/getPuzzle", call =>
        {
            var (language, day, number) = Which(call);
            return cipher.Encrypt(new JsonObject { ["CrosswordPuzzle"] = Content(language, day, number) }.ToJsonString());
        });
        routes.Post("Crossword/CompletarCrosswordFase", (call, player) =>
        {
            var (language, first) = (call.Language, Month(call));
            // Each pair is a day and a crossword's number: "14-1" is the large one of the 14th.
            // They are read into an array because the hash needs them as they were sent, before
            // they are taken apart.
            string[] pairs = [.. call.Texts("diaFases")];
            // The game must join the same pieces in the same order, down to the leading space, or
            // the hashes differ.
            call.CheckHash(
                $" {call.Id("token")}{secret.Word("crossword.1", 4)}{first.Year}{secret.Word("crossword.2", 5)}"
                    + $"{string.Join(';', pairs)}{secret.Word("crossword.3", 7)}{first.Month}{call.Text("ts")}"
            );
            foreach (var pair in pairs)
            {
                // What is no number becomes -1, which is neither a crossword nor a day, so the
                // checks below refuse it without a case of its own.
                int[] parts = [.. pair.Split('-').Select(part => int.TryParse(part, out var value) ? value : -1)];
                // Demands exactly two parts. A language without letters has no crosswords, so
                // there every pair is refused.
                if (parts is not [var day, var number] || !Numbers(language).Contains(number))
                    throw Refusal.Wrong("diaFases");
                // Day also refuses a date that does not exist, such as the 31st of April.
                // Reporting the same crossword twice leaves a single entry.
                player.SolvedCrosswords.Add(Key(language, Day(call, first.Year, first.Month, day, "diaFases"), number));
            }
            return new JsonObject
            {
                ["Year"] = first.Year,
                ["Month"] = first.Month,
                ["CrosswordProgressos"] = Solved(player, language, first.Year, first.Month),
            };
        });
    }

    /// <summary>Somewhere it is tomorrow already.</summary>
    static DateOnly Latest(Call call) => DateOnly.FromDateTime(call.Now.AddHours(14));

    /// <summary>Syllables hardly ever cross.</summary>
    static IEnumerable<int> Numbers(ContentLanguage language) =>
        language.Letters.Length == 0 ? [] : Enumerable.Range(0, Sides.Length);

    /// <summary>
    /// The first day stands for the month, so a month is accepted as soon as it has begun
    /// somewhere.
    /// </summary>
    static DateOnly Month(Call call) => Day(call, call.Number("year"), call.Number("month"), 1, "month");

    /// <summary>
    /// Parsing turns an impossible date into a refusal, where the constructor of DateOnly would
    /// throw an error of its own. The year is padded to four digits to fit yyyy; month and day stay
    /// as they are, which M and d accept.
    /// </summary>
    static DateOnly Day(Call call, int year, int month, int day, string field) =>
        DateOnly.TryParseExact(
            $"{year:0000}-{month}-{day}",
            "yyyy-M-d",
            CultureInfo.InvariantCulture,
            DateTimeStyles.None,
            out var date
        )
        && date <= Latest(call)
            ? date
            : throw Refusal.Wrong(field);

    static (ContentLanguage Language, DateOnly Day, int Number) Which(Call call)
    {
        // The limit lies a month beyond the archive, so that its oldest month is allowed in full.
        // With Latest on 31 May, the archive begins on 1 June of the year before, and the limit is
        // 30 April of that year. It also keeps requests from filling the cache with ever older
        // days.
        var (language, day) = (call.Language, Day(call, call.Number("year"), call.Number("month"), call.Number("day"), "day"));
        return day >= Latest(call).AddMonths(-MonthsInArchive - 1)
            ? (language, day, call.Number("fase", 0, Numbers(language).Count() - 1))
            : throw Refusal.Wrong("day");
    }

    /// <summary>
    /// Looks like "en-US 2024-05-14 1". The player's sets hold this text, Solved takes it apart
    /// again and IdOf derives the puzzle's id from it, so another format would lose progress and
    /// change ids.
    /// </summary>
    static string Key(ContentLanguage language, DateOnly day, int number) =>
        string.Create(CultureInfo.InvariantCulture, $"{language.Locale} {day:yyyy-MM-dd} {number}");

    static Guid IdOf(ContentLanguage language, DateOnly day, int number) => ContentId.Of("crossword", Key(language, day, number));

    static JsonArray Solved(Player player, ContentLanguage language, int year, int month)
    {
        // Ends with the dash after the month, so that what follows in a key is just day and
        // number: of "en-US 2024-05-14 1" there remains "14 1". It must match the format that Key
        // writes.
        var start = string.Create(CultureInfo.InvariantCulture, $"{language.Locale} {year:0000}-{month:00}-");
        return new([
            .. player
                .SolvedCrosswords.Where(key => key.StartsWith(start, StringComparison.Ordinal))
                .Select(key =>
                {
                    var parts = key[start.Length..].Split(' ');
                    return new JsonObject
                    {
                        ["Day"] = int.Parse(parts[0], CultureInfo.InvariantCulture),
                        ["Fase"] = int.Parse(parts[1], CultureInfo.InvariantCulture),
                    };
                }),
        ]);
    }

    /// <param name="untouched">How it stands while the player has done nothing about it.</param>
    static JsonObject Entry(Player player, ContentLanguage language, DateOnly day, int number, State untouched)
    {
        // Solved is asked before Open, because a crossword that was bought and then solved is in
        // both sets.
        var key = Key(language, day, number);
        return new()
        {
            ["PuzzleId"] = IdOf(language, day, number),
            ["Year"] = day.Year,
            ["Month"] = day.Month,
            ["Day"] = day.Day,
            ["Fase"] = number,
            ["Tamanho"] = number + 1,
            ["Status"] = (int)(
                player.SolvedCrosswords.Contains(key) ? State.Solved
                : player.OpenedCrosswords.Contains(key) ? State.Open
                : untouched
            ),
            ["Versao"] = Version,
        };
    }

    /// <summary>
    /// Gives out a copy because a JSON node can have only one parent: the kept one would belong to
    /// the first answer, and putting it into a second would throw.
    /// </summary>
    JsonNode Content(ContentLanguage language, DateOnly day, int number) =>
        contents.GetOrAdd((language, day, number), _ => new(() => Compose(language, day, number))).Value.DeepClone();

    /// <summary>
    /// The number is an index into Sides, so it must come from Numbers or have passed through
    /// Which. Clue ids are made of the same parts as in ClueReviews, so a clue has one id whether
    /// it is met here or there.
    /// </summary>
    JsonObject Compose(ContentLanguage language, DateOnly day, int number) =>
        new()
        {
            ["Id"] = IdOf(language, day, number),
            ["Language"] = language.Id,
            ["Year"] = day.Year,
            ["Month"] = day.Month,
            ["Day"] = day.Day,
            ["Fase"] = number,
            ["Dimensao"] = new JsonObject
            {
                ["Width"] = Sides[number],
                ["Height"] = Sides[number],
                ["Tamanho"] = number + 1,
            },
            ["Track"] = "",
            ["Versao"] = Version,
            ["Cifras"] = new JsonArray([
                .. adventure
                    .Crossword(language, Sides[number], Turn(day, number))
                    .Select(word => new JsonObject
                    {
                        ["Id"] = ContentId.Of(language.Locale, word.Clue.Answer, word.Clue.Text),
                        ["Dica"] = word.Clue.Text,
                        ["Resposta"] = word.Clue.Answer,
                        ["RespostaNormalizada"] = word.Clue.Answer,
                        ["Position"] = new JsonObject
                        {
                            ["X"] = word.X,
                            ["Y"] = word.Y,
                            ["Direction"] = word.Down ? 1 : 0,
                        },
                        ["NeedsRating"] = NeedsRating(day, number),
                    }),
            ]),
        };

    /// <summary>One crossword in five, now a small one and now a large one.</summary>
    static bool NeedsRating(DateOnly day, int number) => Turn(day, number) % 5 == 0;

    /// <summary>
    /// Numbers all crosswords in one row: day number 10 gives 20 and 21, day 11 gives 22 and 23. Of
    /// these NeedsRating picks 20, a small one, and next 25, the large one of day 12. Another size
    /// in Sides would shift the row, and with it the words of days long past.
    /// </summary>
    static int Turn(DateOnly day, int number) => (day.DayNumber * Sides.Length) + number;
}
