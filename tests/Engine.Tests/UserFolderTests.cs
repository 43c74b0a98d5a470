/*
 * Checks on a real temporary directory that UserFolder replaces a file wholly or not at all, and
 * keeps what it holds from other users of the machine.
 */
namespace Quorvel.Engine.Tests;

public sealed class UserFolderTests : IDisposable
{
    readonly UserFolder folder = new(Path.Combine(Path.GetTempPath(), Path.GetRandomFileName()));

    public void Dispose() => Directory.Delete(folder.Path, true);

    [Fact]
    public void A_full_disk_leaves_the_file_as_it_was()
    {
        folder.Write("save", "old"u8);
        if (OperatingSystem.IsLinux())
        {
            // Writes to /dev/full fail for lack of space. The link catches the write because the
            // new content goes to save.new before it takes the place of save.
            File.CreateSymbolicLink(Path.Combine(folder.Path, "save.new"), "/dev/full");
            Assert.Throws<IOException>(() => folder.Write("save", "fresh"u8));
            Assert.Equal("old"u8, folder.Read("save")!);
        }
        folder.Write("save", "fresh"u8);
        Assert.Equal("fresh"u8, folder.Read("save")!);
        Assert.Equal("save", Path.GetFileName(Assert.Single(Directory.GetFiles(folder.Path))));
    }

    [Fact]
    public void Only_the_owner_can_read_what_lies_there()
    {
        if (OperatingSystem.IsWindows())
            return;
        folder.Write("pictures/one", "1"u8);
        const UnixFileMode Others = (UnixFileMode)0b000_111_111;
        // GetUnixFileMode throws for a missing file, so FileFor must already have made game.db.
        foreach (var path in new[] { folder.Path, folder.FileFor("game.db"), Path.Combine(folder.Path, "pictures/one") })
            Assert.Equal(UnixFileMode.None, File.GetUnixFileMode(path) & Others);
    }
}
