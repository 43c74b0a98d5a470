/*
 * Draws a puzzle for two at random from the adventure's clues and wraps it, with the rules for
 * rounds, points and gifts, in one JSON object. New first settles on an answer length, then picks
 * rows of that length; Gifts shapes the two settings that share a form. Nothing is kept between
 * calls, so each one draws afresh.
 */
namespace Quorvel.Pelliwick.Server.Versus;

using Quorvel.Pelliwick.Server.Content;

/// <summary>Boards for two: rows of one length, and the rules by which they are played.</summary>
sealed class MatchPuzzles(Adventure adventure)
{
    const int Rows = 7;

    /// <summary>A length with fewer clues would bring the same ones too often.</summary>
    const int Enough = 5 * Rows;

    public JsonObject New(ContentLanguage language)
    {
        // With seven rows, a length needs 35 clues: 34 answers of eight letters are left out, 35
        // are let in.
        var clues = adventure
            .Clues(language)
            .GroupBy(clue => clue.Answer.Length)
            .Where(length => length.Key is >= 7 and <= 9 && length.Count() >= Enough)
            .ToArray();
        // Where no length qualifies, the one with the most clues serves, whatever it is. The
        // language must have at least one clue.
        if (clues.Length == 0)
            clues = [adventure.Clues(language).GroupBy(clue => clue.Answer.Length).MaxBy(length => length.Count())!];
        // Each length is equally likely, however many clues it has. Shuffling comes before
        // DistinctBy, so chance decides which clue stands for an answer that has several. Too few
        // different answers give fewer rows.
        var rows = Random.Shared.GetItems(clues, 1)[0].Shuffle().DistinctBy(clue => clue.Answer).Take(Rows).ToArray();
        return new()
        {
            ["Puzzle"] = new JsonObject
            {
                ["Id"] = Guid.NewGuid(),
                ["Language"] = language.Id,
                ["Versao"] = ComposedPuzzle.Version,
                ["Track"] = "",
                ["Cifras"] = new JsonArray([
                    .. rows.Select(clue => new JsonObject
                    {
                        ["Cifra"] = clue.IdIn(language),
                        ["Dica"] = clue.Text,
                        ["Resposta"] = clue.Answer,
                        ["RespostaNormalizada"] = clue.Answer,
                        ["IndiceDaRespostaPrincipal"] = -1,
                    }),
                ]),
            },
            ["Config"] = new JsonObject
            {
                ["RoundsWithoutAnswerToPropagate"] = 2,
                ["RoundDuration"] = "00:00:45",
                ["RoundDurationConfig"] = new JsonObject
                {
                    ["RoundDurations"] = new JsonArray("00:00:45", "00:00:35", "00:00:25"),
                    ["TiersThresholds"] = new JsonArray(0.4, 0.7, 1.1),
                },
                ["PointsPerAnswer"] = 4,
                ["PointsPerTile"] = 1,
                ["MaxPowerupUses"] = 3,
                ["PropagadorDaCifra"] = Gifts([1, 2, 3], [16, 32]),
                ["PropagadorPorInatividade"] = Gifts([1, 2], [24]),
            },
        };
    }

    static JsonObject Gifts(int[] letters, int[] thresholds) =>
        new() { ["QtdParaPropagar"] = new JsonArray([.. letters]), ["TiersThresholds"] = new JsonArray([.. thresholds]) };
}
