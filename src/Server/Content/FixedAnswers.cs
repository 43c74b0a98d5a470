namespace Quorvel.Pelliwick.Server.Content;

using System.IO;
using System.Linq;
using System.Text.Json.Nodes;
using Quorvel.Pelliwick.Server.Web;

/// <summary>What every player is told alike, settings above all: <c>content/answers.json</c>, by route.</summary>
sealed class FixedAnswers
{
    readonly JsonObject records = JsonNode.Parse(File.ReadAllBytes(Path.Combine(LanguageContent.Folder, "answers.json")))!.AsObject();

    public void AddTo(Routes routes)
    {
        foreach (var (route, answer) in records)
            routes.Post(route, Reply.Of(answer!.DeepClone()));
    }

    /// <summary>A copy of the only record that a route answers.</summary>
    public JsonObject First(string route) => records[route]!.AsArray().Single()!.DeepClone().AsObject();
}
