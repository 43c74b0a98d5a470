namespace Quorvel.Pelliwick.Server.Content;

using System.Text.RegularExpressions;
using Quorvel.Pelliwick.Server.Players;
using Quorvel.Pelliwick.Server.Web;

/// <summary>
/// What every player is told alike, settings above all: <c>content/answers.json</c>, by route. Books and languages have their names
/// there, such as <c>book:sea-crab</c> and <c>language:en</c>, and their ids in the answer.
/// </summary>
sealed partial class FixedAnswers
{
    readonly JsonObject records = JsonNode
        .Parse(
            Named()
                .Replace(File.ReadAllText(Path.Combine(LanguageContent.Folder, "answers.json")), static thing =>
                    $"{(thing.Groups[1].Value == "book" ? Book.IdOf(thing.Groups[2].Value) : ContentLanguage.Of(thing.Groups[2].Value).Id)}"
                )
        )!
        .AsObject();

    public void AddTo(Routes routes)
    {
        foreach (var (route, answer) in records)
        {
            if (route is Wallet.LettersRoute or Letters.Record)
                continue;
            var always = Reply.Of(answer!.DeepClone());
            routes.PostReady(route, _ => always);
        }
    }

    /// <summary>A copy of the only record that a route answers.</summary>
    public JsonObject First(string route) => records[route]!.AsArray().Single()!.DeepClone().AsObject();

    [GeneratedRegex("(book|language):([a-z-]+)")]
    private static partial Regex Named();
}
