namespace Quorvel.Pelliwick.Server;

/// <summary>Files that only their owner reads, and that are there whole or not at all, also after a power cut.</summary>
static class WholeFile
{
    public static void Write(string file, ReadOnlySpan<byte> content)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var draft = new FileStream(file + ".new", options))
        {
            draft.Write(content);
            draft.Flush(flushToDisk: true);
        }

        File.Move(file + ".new", file, overwrite: true);
    }
}
