/*
 * Keeps the books and the Revu of a player, and answers the game's requests about them. Record
 * builds the library that most answers carry; it reads through Shown, which first adds the books
 * that are due, so even asking for a library can change it. GetNewStore draws an offer and stores
 * it, and Buy later sells only from the stored offers. Revu come from a daily gift and from
 * counted puzzles, and the library remembers the last gift and the last count so that neither is
 * paid twice.
 */
namespace Quorvel.Pelliwick.Server.Players;

using System.Globalization;
using System.Text.Json;
using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Secrets;
using Quorvel.Pelliwick.Server.Web;

/// <summary>The library of books: what a player has, the store with other books every day, and Revu to pay them.</summary>
sealed class Library
{
    const int BooksPerShelf = 8;
    const int BooksInStore = 5;
    /// <summary>
    /// Also limits the loop in ResgatarRevu, which takes one step for each puzzle.
    /// </summary>
    const int MostPuzzles = 1_000_000;
    const int CoverSize = 480;

    readonly LibraryRules rules;
    readonly SharedSecret secret;

    public Library(FixedAnswers answers, SharedSecret secret)
    {
        rules = answers.First("Config")["BookLibraryConfig"].Deserialize(LibraryRulesJson.Default.LibraryRules)!;
        this.secret = secret;
    }

    public void AddTo(Routes routes)
    {
        routes.Post("Library/GetPlayerBookLibrary", (_, player) =>
        {
            // ToList runs Shown once for both lists of records below; as an iterator it would
            // otherwise do its work again for each.
            var books = Shown(player).Select(own => own.Book).ToList();
            return new JsonObject
            {
                ["PlayerBookLibrary"] = Record(player),
                ["Books"] = Book.Records(books),
                ["BookThemes"] = Book.ThemeRecords(books),
            };
        });
        routes.Post("Library/GetNewStore", (_, player) =>
        {
            // Each call draws anew and moves the former offer to OfferBefore. After two calls,
            // what was offered before them can no longer be bought, unless it was drawn again.
            var books = Offer(player);
            return new JsonObject { ["Books"] = Book.Records(books), ["Themes"] = Book.ThemeRecords(books) };
        });
        routes.Post("Library/BuyBook", Buy);
        routes.Post("Library/GetFreeRevu", (_, player) =>
        {
            // Who asks again that day did not hear the answer, or plays on another device.
            if (player.Calendar.IsNewDaySince(player.Library.LastGift))
            {
                // Moving the date is what keeps a second request on the same day from being paid;
                // it still gets the current library as its answer.
                player.Library.LastGift = player.Calendar.Now;
                player.Library.Revu += rules.BookstoreConfig.AmountFreeRevu;
            }
            return Answer(player);
        });
        routes.Post("Library/ResgatarRevu", (call, player) =>
        {
            // This is a total, not an increase. With 10 puzzles stored, a report of 12 tests the
            // 11th and the 12th and stores 12; a further report of 12 or less pays nothing.
            var puzzles = call.Number("puzzlesJogadosTotal", 0, MostPuzzles);
            // Checked before anything is paid. The parts have to stand in the order in which the
            // game hashes them. The sum in qtdeRevu counts only for the hash; what is paid comes
            // from the rules.
            call.CheckHash(
                $"{secret.Word("revu.1", 4)}{call.Text("appVersion")}{secret.Word("revu.2", 8)}{call.Id("token")}"
                    + $"{secret.Word("revu.3", 10)}{call.Text("qtdeRevu")}{puzzles}"
            );

            // The puzzles tell how often the bar was full. So what arrives twice is paid once, whatever sum comes with it.
            for (; player.Library.Puzzles < puzzles; player.Library.Puzzles++)
                if (rules.BarraRevuConfig.IsFull(player.Library.Puzzles + 1))
                    player.Library.Revu += rules.BarraRevuConfig.RevuPorBarra;
            return Answer(player);
        });
        // A map without a book and a book that cannot be found are refused alike, as a wrong map.
        routes.Post("Library/GetMapBook", call =>
            rules.BookConfig.BooksByMap.TryGetValue(call.Number("map"), out var id) && Book.Find(id) is { } book
                ? new JsonObject { ["Book"] = book.Record(), ["BookTheme"] = book.ThemeRecord() }
                : throw Refusal.Wrong("map")
        );
        routes.Get("Library/GetBookCover", call =>
            Book.Find(call.Id("id")) is { } book ? Reply.Picture($"covers/{book.Name}", CoverSize) : Reply.Missing
        );
    }

    /// <summary>Gives the books of the worlds that the player has finished.</summary>
    public void Award(Player player)
    {
        // The world must lie behind the player: the book of world 3 comes once the furthest world
        // is 4. TryAdd keeps the date of a book already owned, so this may run as often as needed.
        foreach (var (world, book) in rules.BookConfig.BooksByMap)
            if (player.Furthest.World > world)
                player.Library.Books.TryAdd(book, player.Now);
    }

    /// <summary>
    /// Goes through Record, so asking for the level also adds books that are due.
    /// </summary>
    public int LevelOf(Player player) => Record(player)["Level"]!.GetValue<int>();

    /// <summary>Gives a book besides the usual ways, and tells of it as games expect.</summary>
    public JsonObject Give(Player player, Guid id)
    {
        // The id must belong to a known book. One the player already has keeps its date, but is
        // still told of as a reward.
        var book = Book.Find(id)!;
        player.Library.Books.TryAdd(id, player.Now);
        return new()
        {
            ["RewardedBooks"] = new JsonArray(new JsonObject { ["Book"] = book.Record(), ["Theme"] = book.ThemeRecord() }),
            ["PlayerBookLibrary"] = Record(player),
        };
    }

    JsonObject Buy(Call call, Player player)
    {
        var (id, library) = (call.Id("book"), player.Library);
        // The store is checked outside the claim below, so a repeated request has to pass here
        // again.
        if (Book.Find(id) is not { } book || !library.Offer.Concat(library.OfferBefore).Contains(id))
            throw new Refusal(AnswerStatus.Error, "The store does not have this book.");

        // Gives true for a book already owned, which costs nothing, and false for a sale. Price
        // and Revu are checked before anything changes, so a refusal leaves both Revu and books as
        // they were. Having exactly the price is enough.
        var duplicate = player.Visit.Once(call.Claim, () =>
        {
            if (library.Books.ContainsKey(id))
                return true;
            var price = rules.BookstoreConfig.BookPricePerRarity[book.Rarity];
            if (library.Revu < price)
                throw new Refusal(AnswerStatus.Error, "There are not enough Revu.");
            library.Revu -= price;
            library.Books.Add(id, player.Now);
            return false;
        });
        var answer = Answer(player);
        answer["NewBook"] = book.Record();
        answer["LivroDuplicado"] = duplicate;
        return answer;
    }

    /// <summary>
    /// Books that the player lacks, if possible others than before, the cheapest first. Those of worlds are won, not sold.
    /// </summary>
    List<Book> Offer(Player player)
    {
        var library = player.Library;
        // ToArray makes a copy, so the shuffle does not disturb the order of Book.All.
        var books = Book.All.Where(book => !rules.BookConfig.BooksByMap.ContainsValue(book.Id)).ToArray();
        Random.Shared.Shuffle(books);
        // Sorting is stable and false comes before true, so the shuffled order decides only among
        // equals. A player who lacks three books, two of them in the last offer, gets the third,
        // then those two, then two owned ones to fill up. The final sort goes by rarity, not by
        // price. ToList has to finish before Offer is replaced, because the query reads the old
        // one.
        var offer = books
            .OrderBy(book => library.Books.ContainsKey(book.Id))
            .ThenBy(book => library.Offer.Contains(book.Id))
            .Take(BooksInStore)
            .OrderBy(book => book.Rarity)
            .ToList();
        (library.OfferBefore, library.Offer) = (library.Offer, offer.ConvertAll(book => book.Id));
        return offer;
    }

    JsonObject Answer(Player player) => new() { ["PlayerBookLibrary"] = Record(player) };

    JsonObject Record(Player player)
    {
        var themes = Shown(player).GroupBy(own => own.Book.ThemeId).ToList();
        // Experience is counted afresh from the books shown, so a book held back does not count
        // yet. The division drops the rest: nine books of one theme bring one bonus for a full
        // shelf, sixteen bring two.
        var xp = themes.Sum(theme =>
            theme.Sum(own => rules.BookConfig.XpByBookRarity[own.Book.Rarity])
            + (theme.Count() / BooksPerShelf * rules.XpCollectionComplete)
        );
        return new JsonObject
        {
            ["Xp"] = xp,
            ["Level"] = rules.LevelFor(xp),
            ["Revu"] = player.Library.Revu,
            ["PuzzlesJogadosTotal"] = player.Library.Puzzles,
            ["PlayerBookThemes"] = new JsonArray([
                .. themes.Select(theme => new JsonObject
                {
                    ["BookTheme"] = theme.Key,
                    ["PlayerBooks"] = new JsonArray([
                        .. theme.Select(own => new JsonObject
                        {
                            ["Book"] = own.Book.Id,
                            ["DateAcquired"] = own.Since.ToString("yyyy-MM-ddTHH:mm:ss.fff", CultureInfo.InvariantCulture),
                        }),
                    ]),
                }),
            ]),
        };
    }

    /// <summary>
    /// Every library begins with the books of the guided visit. The book of a world is not told of before the next world has
    /// begun: until then the game hands it over with a celebration.
    /// </summary>
    IEnumerable<(Book Book, DateTime Since)> Shown(Player player)
    {
        foreach (var book in rules.TutorialBooks)
            player.Library.Books.TryAdd(book, player.Now);
        // Has to come before the loop over Books, both to list what was just won and because a
        // dictionary must not grow while it is being read.
        Award(player);
        var begun = player.Furthest.PuzzlesDone;
        // The book under key 1 stays hidden while the puzzles done are at most Groups times
        // PlacesPerGroup; one more puzzle shows it. The player owns it meanwhile, it is only left
        // out of the list.
        var waiting = rules
            .BookConfig.BooksByMap.Where(book => begun <= book.Key * Composer.Groups * Composer.PlacesPerGroup)
            .Select(book => book.Value)
            .ToHashSet();
        // An id for which no book is found is skipped, but stays in the library.
        foreach (var (id, since) in player.Library.Books)
            if (!waiting.Contains(id) && Book.Find(id) is { } book)
                yield return (book, since);
    }
}
