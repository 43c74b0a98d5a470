namespace Quorvel.Pelliwick.Server.Content;

/// <summary>A content file with one entry a line and tabs between the fields; lines that begin with # are remarks.</summary>
static class Table
{
    public static IEnumerable<string[]> Read(string name) =>
        File.ReadLines(Path.Combine(LanguageContent.Folder, name))
            .Where(line => line.Length > 0 && line[0] != '#')
            .Select(line => line.Split('\t'));
}
