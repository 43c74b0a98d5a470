namespace Quorvel.Pelliwick.Server.Content;

using System;
using System.Collections.Generic;
using System.Linq;
using System.Security.Cryptography;
using System.Text;

/// <summary>A puzzle: rows of equal length, one cell of each belonging to the main word that is read downwards.</summary>
public sealed class ComposedPuzzle
{
    public ComposedPuzzle(ContentLanguage language, string place, string mainWord, IReadOnlyList<ComposedRow> rows)
    {
        MainWord = mainWord;
        Rows = rows;
        Id = ContentId.Of([language.Locale, place, mainWord, .. rows.Select(row => $"{row.Id} {row.MainCell}")]);
    }

    /// <summary>Another one as soon as anything of the puzzle changes.</summary>
    public Guid Id { get; }

    public string MainWord { get; }
    public IReadOnlyList<ComposedRow> Rows { get; }
}

public sealed record ComposedRow(Guid Id, string Clue, string Answer, int MainCell);

static class ContentId
{
    public static Guid Of(params string[] parts) =>
        new(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', parts))).AsSpan(0, 16));
}
