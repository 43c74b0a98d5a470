/*
 * Writes content files into a new temporary folder and reads them back with LanguageContent.Read,
 * so that a test can state its content as plain strings; disposing deletes the folder.
 */
namespace Quorvel.Pelliwick.Tests.Content;

using Quorvel.Pelliwick.Server.Content;

/// <summary>A folder of content files for one test.</summary>
sealed class ContentFolder : IDisposable
{
    readonly string path = Directory.CreateTempSubdirectory("content").FullName;

    public ContentFolder(string locale, string clues, string mainWords, string worlds)
    {
        Directory.CreateDirectory(Path.Combine(path, locale));
        // Gives world 1 the theme sea and world 2 the theme city, whatever the locale.
        File.WriteAllText(Path.Combine(path, "worlds.tsv"), "1\tsea\tworld-sea\n2\tcity\tworld-city\n");
        File.WriteAllText(Path.Combine(path, locale, "clues.tsv"), clues);
        File.WriteAllText(Path.Combine(path, locale, "themes.tsv"), mainWords);
        File.WriteAllText(Path.Combine(path, locale, "worlds.tsv"), worlds);
        // Must come last, when all four files are there to be read.
        Content = LanguageContent.Read(path, ContentLanguage.Of(locale));
    }

    public LanguageContent Content { get; }

    public void Dispose() => Directory.Delete(path, recursive: true);
}
