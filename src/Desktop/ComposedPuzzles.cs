/*
 * Composes a language's puzzles at the first question about it and answers later ones from memory.
 */
namespace Quorvel.Pelliwick.Desktop;

using System.Collections.Concurrent;
using Quorvel.Pelliwick.DevTools.Gallery;
using Quorvel.Pelliwick.Server.Content;

/// <summary>The puzzles of the server, straight from its composer.</summary>
sealed class ComposedPuzzles : IPuzzleSource
{
    readonly ConcurrentDictionary<string, LanguagePuzzles> languages = [];

    public string WorldName(string locale, int world) => Of(locale).Content.Worlds.First(one => one.Number == world).Name;

    /// <summary>
    /// Counts from zero within the medium track; a number beyond the world's last puzzle gives
    /// null.
    /// </summary>
    public string? Puzzle(string locale, int world, int number) =>
        Of(locale).On(Track.Medium).World(world).ElementAtOrDefault(number)?.ToJson().ToJsonString();

    /// <summary>
    /// Threads that ask at once may both compose, but they all get the one that was kept.
    /// </summary>
    LanguagePuzzles Of(string locale) =>
        languages.GetOrAdd(locale, static locale => new(LanguageContent.Read(ContentLanguage.Of(locale))));
}
