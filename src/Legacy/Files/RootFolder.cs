namespace Quorvel.Service.Util;

static class RootFolder
{
    /// <summary>The full path of something in this folder.</summary>
    /// <param name="path">Relative to the folder, or a path that begins with it.</param>
    /// <exception cref="InvalidOperationException">It lies elsewhere.</exception>
    public static string Find(string root, string path)
    {
        if (!path.StartsWith(root, StringComparison.Ordinal) && path.StartsWith('/') | path.StartsWith('\\'))
            throw new InvalidOperationException("path starts with / or \\");
        var found = Path.GetFullPath(path, root);
        return
            found == root
            || found.StartsWith(Path.TrimEndingDirectorySeparator(root) + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? found
            : throw new InvalidOperationException($"\"{path}\" leads out of {root}");
    }

    public static string Normalize(string path) => Path.TrimEndingDirectorySeparator(Path.GetFullPath(path));
}
