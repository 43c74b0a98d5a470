namespace Quorvel.Pelliwick.Tests.Screens;

using System.Diagnostics;

/// <summary>A disk of 32 MB that can be filled.</summary>
sealed class SmallDisk : IDisposable
{
    public SmallDisk() => Do("mount", "-t", "tmpfs", "-o", "size=32m", "tmpfs", Folder);

    public string Folder { get; } = Directory.CreateTempSubdirectory("disk").FullName;

    string Ballast => Path.Combine(Folder, "ballast");

    public void Fill()
    {
        using var file = File.Create(Ballast);
        try
        {
            while (true)
                file.Write(new byte[4096]);
        }
        catch (IOException) { }
    }

    public void MakeRoom() => File.Delete(Ballast);

    public void Dispose()
    {
        Do("umount", Folder);
        Directory.Delete(Folder);
    }

    static void Do(string program, params string[] words)
    {
        using var process = Process.Start(program, words);
        process.WaitForExit();
        Assert.Equal(0, process.ExitCode);
    }
}
