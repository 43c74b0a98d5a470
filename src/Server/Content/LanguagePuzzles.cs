namespace Quorvel.Pelliwick.Server.Content;

using System.Collections.Concurrent;

/// <summary>The puzzles of a language: those of its packs, and then the adventure with all clues that no pack has.</summary>
public sealed class LanguagePuzzles
{
    readonly ConcurrentDictionary<Track, Lazy<Composer>> composers = [];
    readonly Dictionary<string, IReadOnlyList<ComposedPuzzle>> packs = [];

    public LanguagePuzzles(LanguageContent content)
    {
        Content = content;
        var inPacks = new HashSet<Guid>();
        foreach (var pack in Pack.All.Where(pack => pack.Language == content.Language))
        {
            packs[pack.Theme] = [.. new Composer(content.Only(pack.Theme), Track.Pack).World(1).Take(Pack.Size)];
            inPacks.UnionWith(packs[pack.Theme].SelectMany(puzzle => puzzle.Rows).Select(row => row.Id));
        }
        Adventure = inPacks.Count == 0 ? content : content.Without(inPacks);
    }

    /// <summary>Everything that is written for the language.</summary>
    public LanguageContent Content { get; }

    /// <summary>What is left for the adventure, the crosswords and the duels.</summary>
    public LanguageContent Adventure { get; }

    public Composer On(Track track) =>
        composers
            .GetOrAdd(track, track =>
                new(() => track == Track.Medium ? new(Adventure) : new(Adventure, track, lead: On(Track.Medium)))
            )
            .Value;

    /// <summary>A pack's puzzles.</summary>
    public IReadOnlyList<ComposedPuzzle> Themed(string theme) => packs[theme];
}
