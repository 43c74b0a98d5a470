/*
 * Offers a player ten clues a day to judge and passes the verdicts on to Events. No choice of
 * clues is stored: Get draws it anew from a seed made of the player's id and date, so it holds for
 * the day while the list of clues stays the same. Accepting sets a flag on the player, which Rules
 * reports as AA; the rating and reporting routes end in Note.
 */
namespace Quorvel.Pelliwick.Server.Players;

using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Secrets;
using Quorvel.Pelliwick.Server.Web;

/// <summary>Shows players some clues a day, and writes down what they say about clues: for those who write them.</summary>
sealed class ClueReviews(Adventure adventure, Cipher cipher, Events events)
{
    const int CluesADay = 10;

    public void AddTo(Routes routes)
    {
        routes.Post("ClueScanner/Config", (_, player) => Rules(player));
        routes.Post("ClueScanner/Get", (call, player) =>
        {
            // The same ones all day, whoever asks again.
            var chance = new Random(player.Id.GetHashCode() ^ DateOnly.FromDateTime(player.Now).DayNumber);
            // Shuffle reorders in place, so it gets an array of its own. Shuffling before
            // DistinctBy also lets chance decide which of several clues with the same answer is
            // shown.
            var clues = adventure.Clues(call.Language).ToArray();
            chance.Shuffle(clues);
            var answer = Rules(player);
            answer["Cs"] = new JsonArray([
                .. clues
                    .DistinctBy(clue => clue.Answer)
                    .Take(CluesADay)
                    .Select(clue => new JsonObject
                    {
                        ["Cifra"] = ContentId.Of(call.Language.Locale, clue.Answer, clue.Text),
                        ["Dica"] = clue.Text,
                        ["Resposta"] = clue.Answer,
                        ["RespostaNormalizada"] = clue.Answer,
                        ["IndiceDaRespostaPrincipal"] = 0,
                        ["NeedsRating"] = true,
                    }),
            ]);
            return cipher.Encrypt(answer.ToJsonString());
        });
        routes.Post("ClueScanner/Accept", (_, player) =>
        {
            player.ReviewsClues = true;
            return null;
        });
        routes.Post("ClueScanner/RateCifra", call => Note(call, call.Flag("skipped") ? "skipped" : Opinion(call)));
        routes.Post("ClueScanner/ReportCifra", call => Note(call, $"wrong {call.Number("category", 1, 9)}"));
        routes.Post("Puzzle/RateCifra", call => Note(call, Opinion(call)));
    }

    static JsonObject Rules(Player player) =>
        new()
        {
            ["En"] = true,
            ["PD"] = 75,
            ["QtdDFE"] = 3,
            ["QtdDSRPE"] = 7,
            ["AA"] = player.ReviewsClues,
            ["PPMM"] = new JsonArray(150),
        };

    static string Opinion(Call call) => call.Flag("fun") ? "fun" : "boring";

    /// <summary>
    /// The id and text come from the game, which got both with the clue; the line holds them but
    /// not the player.
    /// </summary>
    JsonNode? Note(Call call, string opinion)
    {
        events.Write("clue", opinion, $"{call.Id("cifra")}", call.Text("dica"));
        return null;
    }
}
