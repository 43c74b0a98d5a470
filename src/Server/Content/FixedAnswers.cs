namespace Quorvel.Pelliwick.Server.Content;

using System.Text.RegularExpressions;
using Quorvel.Pelliwick.Server.Web;

/// <summary>
/// What every player is told alike, settings above all: <c>content/answers.json</c>, by route. A book has its name there, such as
/// <c>book:sea-crab</c>, and its id in the answer.
/// </summary>
sealed partial class FixedAnswers
{
    readonly JsonObject records = JsonNode
        .Parse(
            BookName()
                .Replace(File.ReadAllText(Path.Combine(LanguageContent.Folder, "answers.json")), name =>
                    $"{Book.IdOf(name.Groups[1].Value)}"
                )
        )!
        .AsObject();

    public void AddTo(Routes routes)
    {
        foreach (var (route, answer) in records)
        {
            var always = Reply.Of(answer!.DeepClone());
            routes.PostReady(route, _ => always);
        }
    }

    /// <summary>A copy of the only record that a route answers.</summary>
    public JsonObject First(string route) => records[route]!.AsArray().Single()!.DeepClone().AsObject();

    [GeneratedRegex("book:([a-z-]+)")]
    private static partial Regex BookName();
}
