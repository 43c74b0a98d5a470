/*
 * Builds the JSON that a server would send for profiles, achievements, puzzles and clues. Each
 * sample is a text template with plain defaults; profiles and achievements then pass through With,
 * which lays the test's changes over them. OwnProfile extends the text of Profile, and Puzzle puts
 * together one or two rows from Clue. Its rows must not exceed 2, because the main word is cut
 * from AB.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Text.Json.Nodes;
using Quorvel.Pelliwick.Domain;

/// <summary>What the server tells of things, complete and plain. A test changes what it is about: <c>Profile(id, ("Username", "Ben"))</c>.</summary>
static class Samples
{
    /// <summary>How everybody sees a player.</summary>
    public static string Profile(Guid id, params ReadOnlySpan<(string Key, JsonNode? Value)> changes) =>
        With(
            $$"""
            {"Id":"{{id}}","Code":"ABCDEFG","Username":"Ana","Avatar":"{{Guid.Empty}}","Online":false,"UseFacebookAvatar":false,
             "FacebookId":"","FacebookName":"","Progresso":{"Mundo":1,"GrupoDeFases":0,"Fases":0},"VersusAllTimeBestWinStreak":0,"Level":1}
            """,
            changes
        );

    /// <summary>How the server tells players of themselves.</summary>
    public static string OwnProfile(params ReadOnlySpan<(string Key, JsonNode? Value)> changes) =>
        With(
            $$"""
            {{Profile(Guid.NewGuid())[..^1]}},"Anonymous":false,"ShowOnlineStatus":true,"VersusCurrentWinStreak":0,
             "VersusWeekBestWinStreak":0,"PurchasedAvatars":[]}
            """,
            changes
        );

    /// <summary>
    /// Progress and goal are both 1 and nothing is claimed, so by default it is reached and its
    /// reward still waits.
    /// </summary>
    public static string Achievement(string identifier, params ReadOnlySpan<(string Key, JsonNode? Value)> changes) =>
        With(
            $$"""
            {"Id":"{{Guid.NewGuid()}}","Identificador":"{{identifier}}","Nome":"{{identifier}}","Descricao":"","Progresso":1,"Meta":1,
             "Claimed":false,"DisplayBeforeEarned":true,"ShowNotification":false,"Claimable":true,"CoinsReward":5}
            """,
            changes
        );

    /// <summary>A puzzle around the word A or AB, with this clue in its first row.</summary>
    public static string Puzzle(Guid id, Guid language, string clue = "a", int rows = 1, int version = 1) =>
        $$"""
            {"Id":"{{id}}","Language":"{{language}}","Resposta":"{{"AB"[..rows]}}","RespostaNormalizada":"{{"AB"[..rows]}}",
             "Versao":{{version}},"Track":"12","Cifras":[{{Clue(clue)}}{{(rows > 1 ? "," + Clue("b", "YB", 1) : "")}}]}
            """;

    /// <summary>
    /// The defaults fit the first row of Puzzle, where the A of AX is cell 0; the second row passes
    /// YB and 1 for its B. The flag is spelled out because C# would print True, which is not JSON.
    /// </summary>
    public static string Clue(string clue = "a", string answer = "AX", int mainCell = 0, bool needsRating = false) =>
        $$"""
            {"Cifra":"{{Guid.NewGuid()}}","Dica":"{{clue}}","Resposta":"{{answer}}","RespostaNormalizada":"{{answer}}",
             "IndiceDaRespostaPrincipal":{{mainCell}},"NeedsRating":{{(needsRating ? "true" : "false")}}}
            """;

    /// <summary>
    /// Parses the sample, so a broken template fails here and not in the code under test.
    /// </summary>
    static string With(string sample, ReadOnlySpan<(string Key, JsonNode? Value)> changes)
    {
        var record = JsonNode.Parse(sample)!.AsObject();
        // A known key is replaced, a new one is added, and null is written as a JSON null. A node
        // that already belongs to another document is refused with an exception.
        foreach (var (key, value) in changes)
            record[key] = value;
        // The text ends with the closing brace, which OwnProfile cuts off to add its own fields.
        return record.ToJsonString();
    }
}
