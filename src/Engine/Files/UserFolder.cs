namespace Quorvel.Engine;

/// <summary>The folder that keeps what belongs to the player, for the player's eyes only.</summary>
public sealed class UserFolder
{
    const UnixFileMode OwnerFile = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    public UserFolder(string path)
    {
        Path = System.IO.Path.GetFullPath(path);
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(Path);
        else
            Directory.CreateDirectory(Path, OwnerFile | UnixFileMode.UserExecute);
    }

    public string Path { get; }

    /// <summary>Where the system keeps the data of a program of this name.</summary>
    public static string PathFor(string program) =>
        System.IO.Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.DoNotVerify
            ),
            program
        );

    /// <summary>
    /// The path of a file that another library opens; it is made empty where there is none, so that nobody else can read it.
    /// </summary>
    public string FileFor(string name)
    {
        var file = At(name);
        if (!File.Exists(file))
            Make(file).Dispose();
        return file;
    }

    /// <summary>The content of the file, or null when there is none.</summary>
    public byte[]? Read(string name)
    {
        var file = At(name);
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    }

    /// <summary>Replaces the file whole; when that fails it stays as it was.</summary>
    /// <param name="settle">Waits until the disk has it, so that it outlives a power cut.</param>
    public void Write(string name, ReadOnlySpan<byte> content, bool settle = true)
    {
        var file = At(name);
        var fresh = file + ".new";
        try
        {
            using (var stream = Make(fresh))
            {
                stream.Write(content);
                stream.Flush(settle);
            }
            File.Move(fresh, file, true);
        }
        catch
        {
            File.Delete(fresh);
            throw;
        }
    }

    public void Delete(string name) => File.Delete(At(name));

    string At(string name) => System.IO.Path.Combine(Path, name);

    static FileStream Make(string file)
    {
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(file)!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = OwnerFile;
        return new(file, options);
    }
}
