namespace Quorvel.Engine;

/// <summary>The files that come with the program; they are only read.</summary>
public static class Assets
{
    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "assets");

    /// <summary>Where the file lies on the disk, by its path below the folder "assets", or null when there is none.</summary>
    public static string? Find(string path)
    {
        if (Path.IsPathRooted(path) || path.Split('/', '\\').Contains(".."))
            throw new ArgumentException($"\"{path}\" leads out of the assets");
        var file = Path.Combine(Folder, path);
        return File.Exists(file) ? file : null;
    }

    public static Stream Open(string path) =>
        File.OpenRead(Find(path) ?? throw new FileNotFoundException($"no asset \"{path}\"", path));
}
