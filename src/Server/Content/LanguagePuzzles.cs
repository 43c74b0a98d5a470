namespace Quorvel.Pelliwick.Server.Content;

using System.Collections.Concurrent;

/// <summary>The puzzles of a language: those of its packs, and then the adventure with all clues that no pack has.</summary>
public sealed class LanguagePuzzles
{
    readonly ConcurrentDictionary<Track, Lazy<Composer>> composers = [];
    readonly Lazy<Dictionary<string, IReadOnlyList<ComposedPuzzle>>> packs;
    readonly Lazy<LanguageContent> adventure;

    public LanguagePuzzles(LanguageContent content)
    {
        Content = content;
        packs = new(() =>
            Pack
                .All.Where(pack => pack.Language == content.Language)
                .Select(static pack => pack.Theme)
                .ToDictionary(
                    static theme => theme,
                    IReadOnlyList<ComposedPuzzle> (theme) =>
                        [.. new Composer(content.Only(theme), Track.Pack).World(1).Take(Pack.Size)]
                )
        );
        adventure = new(() =>
            content.Without(
                packs
                    .Value.Values.SelectMany(static pack => pack)
                    .SelectMany(puzzle => puzzle.Rows)
                    .Select(row => row.Id)
                    .ToHashSet()
            )
        );
    }

    /// <summary>Everything that is written for the language.</summary>
    public LanguageContent Content { get; }

    /// <summary>What is left for the adventure, the crosswords and the duels.</summary>
    public LanguageContent Adventure => adventure.Value;

    public Composer On(Track track) =>
        composers
            .GetOrAdd(track, track =>
                new(() => track == Track.Medium ? new(Adventure) : new(Adventure, track, lead: On(Track.Medium)))
            )
            .Value;

    /// <summary>A pack's puzzles.</summary>
    public IReadOnlyList<ComposedPuzzle> Themed(string theme) => packs.Value[theme];
}
