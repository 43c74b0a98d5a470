/*
 * Builds the feed of news for a player and serves the pictures that go with it. The items are read
 * from the table once, when this object is made. For each request Item.For gives an item its id
 * and dates for that player, or null, which leaves it out. What the game reports as read is stored
 * before the answer is built, because IsNew depends on it. Title and body are looked up by the
 * item's name in the language of the call.
 */
namespace Quorvel.Pelliwick.Server.Players;

using System.Globalization;
using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Web;

/// <summary>Tells players what is new: <c>content/news.tsv</c>, with the words in the server's texts.</summary>
sealed class News(Texts texts)
{
    const int PictureSize = 512;

    /// <summary>The picture behind the news, by category.</summary>
    static readonly string[] Pictures =
    [
        "ship",
        "ship",
        "zubo-thinking",
        "zubo-pointing",
        "chest-open",
        "zubo-happy",
        "chest-premium-open",
    ];

    /// <param name="Date">A day, a number of days after a player has joined, or a day of each year without its year.</param>
    /// <param name="Code">Brings a gift; empty when there is none.</param>
    sealed record Item(string Name, string Date, int Category, int Action, int Feature, string Code)
    {
        /// <summary>
        /// Limits only the news that return each year; the other two kinds have no end.
        /// </summary>
        const int DaysOfParty = 7;

        /// <summary>When it comes to a player, and how long it stays; nothing while it is not due.</summary>
        public (Guid Id, DateTime From, DateTime? Until)? For(Player player)
        {
            // The table must give each item a date, since its first character chooses the kind.
            if (Date[0] == '+')
            {
                // Parsing accepts the plus sign, so "+3" means three days after joining, at the
                // same time of day.
                var day = player.Joined.AddDays(int.Parse(Date, CultureInfo.InvariantCulture));
                return day <= player.Now ? (ContentId.Of("news", Name), day, null) : null;
            }
            // A date with its year, as in yyyy-MM-dd, has ten characters and so is longer than the
            // five of MM-dd. It ends here, and only days without a year go on.
            if (Date.Length > "MM-dd".Length)
                return (ContentId.Of("news", Name), DateTime.Parse(Date, CultureInfo.InvariantCulture), null);
            // The year comes from the player's clock and becomes part of the id, so having read
            // the news one year does not mark it as read the next.
            var from = DateTime.Parse($"{player.Now.Year}-{Date}", CultureInfo.InvariantCulture);
            var until = from.AddDays(DaysOfParty);
            // The first day counts and the end does not: "10-05" is shown from the 5th through the
            // 11th, and is gone when the 12th begins.
            return from <= player.Now && player.Now < until ? (ContentId.Of("news", Name, $"{from.Year}"), from, until) : null;
        }
    }

    /// <summary>
    /// The columns are name, date, category, action, feature and code. Only the code may be
    /// missing, and becomes empty. A number that cannot be parsed throws while this object is being
    /// made, not during a request.
    /// </summary>
    readonly Item[] items =
    [
        .. Table
            .Read("news.tsv")
            .Select(line => new Item(
                line[0],
                line[1],
                int.Parse(line[2], CultureInfo.InvariantCulture),
                int.Parse(line[3], CultureInfo.InvariantCulture),
                int.Parse(line[4], CultureInfo.InvariantCulture),
                line.ElementAtOrDefault(5) ?? ""
            )),
    ];

    public void AddTo(Routes routes)
    {
        routes.Post("News/feed", (call, player) =>
        {
            // For runs once per item here, so the id and dates used below all come from the same
            // look at the clock.
            var due = items
                .Select(item => (item, due: item.For(player)))
                .Where(one => one.due is not null)
                .Select(one => (one.item, one.due!.Value.Id, one.due.Value.From, one.due.Value.Until))
                .ToList();
            // Only ids of news now due are remembered, so NewsRead does not fill up with whatever
            // a game sends. Text that is no Guid becomes Guid.Empty, and drops out with the others
            // that match nothing.
            player.NewsRead.UnionWith(
                due.Select(one => one.Id)
                    .Intersect(call.Texts("newsLidas").Select(id => Guid.TryParse(id, out var read) ? read : Guid.Empty))
            );
            var language = call.Language;
            // News dated at or before the moment of joining is never marked as new, so a new
            // player is not met by a pile of old items. An item with an empty or unknown code
            // finds no gift, and its reward counts as not collected.
            return new JsonObject
            {
                ["News"] = new JsonArray([
                    .. due.Select(one => new JsonObject
                    {
                        ["Id"] = one.Id,
                        ["Date"] = one.From.ToString("s", CultureInfo.InvariantCulture),
                        ["ExpirationDate"] = one.Until?.ToString("s", CultureInfo.InvariantCulture),
                        ["Action"] = one.item.Action,
                        ["ExternalLinkUrl"] = "",
                        ["PrivateName"] = one.item.Name,
                        ["IsNew"] = one.From > player.Joined && !player.NewsRead.Contains(one.Id),
                        ["Category"] = one.item.Category,
                        ["Title"] = texts[language, $"news_{one.item.Name}_title"],
                        ["Body"] = texts[language, $"news_{one.item.Name}_text"],
                        ["RequiredFeature"] = one.item.Feature,
                        ["PromoCode"] = one.item.Code,
                        ["RewardCollected"] = GiftCode.All.GetValueOrDefault(one.item.Code)?.IsUsed(player, one.item.Code)
                            ?? false,
                    }),
                ]),
            };
        });
        // A category beyond the list gets the last picture and a negative one the first, so the
        // table may use a new category before it has a picture of its own.
        routes.Get("news/bg", call => Picture(Pictures[Math.Clamp(call.Number("category"), 0, Pictures.Length - 1)]));
        routes.Get("EventsTab/WelcomeImage", _ => Picture("packs/gifts"));
        routes.Get("EventsTab/CrosswordWelcomeImage", _ => Picture("size-medium"));
        routes.Get("EventsTab/BookLibraryWelcomeImage", _ => Picture("bookstore"));
    }

    static Reply Picture(string name) => Reply.Picture("pictures/" + name, PictureSize);
}
