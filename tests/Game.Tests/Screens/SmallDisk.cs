/*
 * Mounts a small tmpfs over a new folder and points TMPDIR at it until Dispose, so a test must
 * create the disk before whatever should live on it and dispose of it afterwards.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using System.Diagnostics;

/// <summary>A disk of 32 MB that can be filled. While it is there, new folders for temporary files lie on it.</summary>
sealed class SmallDisk : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("disk").FullName;
    readonly string? before = Environment.GetEnvironmentVariable("TMPDIR");

    public SmallDisk()
    {
        Do("mount", "-t", "tmpfs", "-o", "size=32m", "tmpfs", folder);
        Environment.SetEnvironmentVariable("TMPDIR", folder);
    }

    string Ballast => Path.Combine(folder, "ballast");

    public void Fill()
    {
        using var file = File.Create(Ballast);
        try
        {
            // The loop ends when a write fails with an IOException, as it does on a full disk.
            while (true)
                file.Write(new byte[4096]);
        }
        catch (IOException) { }
    }

    public void MakeRoom() => File.Delete(Ballast);

    public void Dispose()
    {
        // The unmount must come before the delete, because a folder in use as a mount point cannot
        // be removed.
        Environment.SetEnvironmentVariable("TMPDIR", before);
        Do("umount", folder);
        Directory.Delete(folder);
    }

    static void Do(string program, params string[] words)
    {
        using var process = Process.Start(program, words);
        process.WaitForExit();
        Assert.Equal(0, process.ExitCode);
    }
}
