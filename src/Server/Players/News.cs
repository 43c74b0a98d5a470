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

    sealed record Item(string Name, DateTime Date, int Category, int Action, int Feature)
    {
        public Guid Id { get; } = ContentId.Of("news", Name);
    }

    readonly Item[] items =
    [
        .. Table
            .Read("news.tsv")
            .Select(line => new Item(
                line[0],
                DateTime.Parse(line[1], CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind),
                int.Parse(line[2], CultureInfo.InvariantCulture),
                int.Parse(line[3], CultureInfo.InvariantCulture),
                int.Parse(line[4], CultureInfo.InvariantCulture)
            )),
    ];

    public void AddTo(Routes routes)
    {
        routes.Post("News/feed", (call, player) =>
        {
            player.NewsRead.UnionWith(
                items
                    .Select(item => item.Id)
                    .Intersect(call.Texts("newsLidas").Select(id => Guid.TryParse(id, out var read) ? read : Guid.Empty))
            );
            var language = call.Language;
            return new JsonObject
            {
                ["News"] = new JsonArray([
                    .. items.Select(item => new JsonObject
                    {
                        ["Id"] = item.Id,
                        ["Date"] = item.Date.ToString("s", CultureInfo.InvariantCulture),
                        ["ExpirationDate"] = null,
                        ["Action"] = item.Action,
                        ["ExternalLinkUrl"] = "",
                        ["PrivateName"] = item.Name,
                        ["IsNew"] = item.Date > player.Joined && !player.NewsRead.Contains(item.Id),
                        ["Category"] = item.Category,
                        ["Title"] = texts[language, $"news_{item.Name}_title"],
                        ["Body"] = texts[language, $"news_{item.Name}_text"],
                        ["RequiredFeature"] = item.Feature,
                        ["PromoCode"] = "",
                        ["RewardCollected"] = false,
                    }),
                ]),
            };
        });
        routes.Get("news/bg", call => Picture(Pictures[Math.Clamp(call.Number("category"), 0, Pictures.Length - 1)]));
        routes.Get("EventsTab/WelcomeImage", _ => Picture("packs/gifts"));
        routes.Get("EventsTab/CrosswordWelcomeImage", _ => Picture("size-medium"));
        routes.Get("EventsTab/BookLibraryWelcomeImage", _ => Picture("bookstore"));
    }

    static Reply Picture(string name) => Reply.Picture("pictures/" + name, PictureSize);
}
