namespace Quorvel.Pelliwick.Server.Content;

using System.Security.Cryptography;
using System.Text;

/// <summary>A puzzle: rows of equal length, one cell of each belonging to the main word that is read downwards.</summary>
public sealed class ComposedPuzzle
{
    // A changed puzzle has another id, by which the game notices; the version stays.
    internal const int Version = 1;

    readonly ContentLanguage language;

    public ComposedPuzzle(ContentLanguage language, string place, string mainWord, IReadOnlyList<ComposedRow> rows)
    {
        this.language = language;
        MainWord = mainWord;
        Rows = rows;
        Id = ContentId.Of([language.Locale, place, mainWord, .. rows.Select(row => $"{row.Id} {row.MainCell}")]);
    }

    /// <summary>Another one as soon as anything of the puzzle changes.</summary>
    public Guid Id { get; }

    public string MainWord { get; }
    public IReadOnlyList<ComposedRow> Rows { get; }

    /// <summary>The record that the game reads.</summary>
    /// <param name="needsRating">Whoever solves it is asked what they think of one of its clues.</param>
    public JsonObject ToJson(bool needsRating = false) =>
        new()
        {
            ["Id"] = Id,
            ["Language"] = language.Id,
            ["Resposta"] = MainWord,
            ["RespostaNormalizada"] = MainWord,
            ["Versao"] = Version,
            ["Track"] = "",
            ["Cifras"] = new JsonArray([
                .. Rows.Select(row => new JsonObject
                {
                    ["Cifra"] = row.Id,
                    ["Dica"] = row.Clue,
                    ["Resposta"] = row.Answer,
                    ["RespostaNormalizada"] = row.Answer,
                    ["IndiceDaRespostaPrincipal"] = row.MainCell,
                    ["NeedsRating"] = needsRating,
                }),
            ]),
        };
}

public sealed record ComposedRow(Guid Id, string Clue, string Answer, int MainCell);

static class ContentId
{
    public static Guid Of(params string[] parts) =>
        new(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', parts))).AsSpan(0, 16));
}
