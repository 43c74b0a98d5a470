namespace Quorvel.Engine;

/// <summary>The files that come with the program; they are only read.</summary>
public static class Assets
{
    // What the build made lies beside the program; in the source tree the rest lies farther up.
    static readonly string[] Folders = [.. FoldersFrom(AppContext.BaseDirectory).Take(2)];

    /// <summary>Where the file lies on the disk, by its path below the folder "assets", or null when there is none.</summary>
    public static string? Find(string path)
    {
        if (Path.IsPathRooted(path) || path.Split('/', '\\').Contains(".."))
            throw new ArgumentException($"\"{path}\" leads out of the assets");
        foreach (var folder in Folders)
        {
            var file = Path.Combine(folder, path);
            if (File.Exists(file))
                return file;
        }
        return null;
    }

    public static Stream Open(string path) =>
        File.OpenRead(Find(path) ?? throw new FileNotFoundException($"no asset \"{path}\"", path));

    static IEnumerable<string> FoldersFrom(string start)
    {
        for (var at = Path.TrimEndingDirectorySeparator(start); at is not null; at = Path.GetDirectoryName(at))
        {
            var folder = Path.Combine(at, "assets");
            if (Directory.Exists(folder))
                yield return folder;
        }
    }
}
