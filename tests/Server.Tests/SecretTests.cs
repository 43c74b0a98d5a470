namespace Quorvel.Pelliwick.Tests;

using Quorvel.Pelliwick.Server.Secrets;

public sealed class SecretTests
{
    /// <summary>The game has the same test: what one writes, the other must read.</summary>
    [Fact]
    public void Words_and_ciphers_are_those_of_the_game()
    {
        var secret = new SharedSecret([.. Enumerable.Range(0, 32).Select(number => (byte)number)]);
        Assert.Equal("bjyqcaadorep", secret.Word("cipher.key", 12));
        Assert.Equal("W+LOFzyaRs9AXo1LcGt5d33Ul1QBn4TYDcsJXcg+Rww=", new Cipher(secret).Encrypt("""{"Nome":"Ålesund 섬"}"""));
    }

    [Fact]
    public void All_who_start_at_once_have_the_same_secret_and_nobody_else_reads_it()
    {
        var folder = Directory.CreateTempSubdirectory("secret");
        var file = Path.Combine(folder.FullName, "shared-secret");
        File.WriteAllText(file, "damaged");
        var secrets = new string[16];
        Parallel.For(0, secrets.Length, i => secrets[i] = SharedSecret.Load(folder.FullName).Word("reward.1", 9));
        Assert.Single(secrets.Distinct());

        Assert.Equal(65, new FileInfo(file).Length);
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task A_first_start_on_a_full_disk_fails_at_once_and_the_next_one_makes_up_for_it()
    {
        if (!OperatingSystem.IsLinux())
            return;

        var folder = Directory.CreateTempSubdirectory("secret");
        var draft = Path.Combine(folder.FullName, "shared-secret.new");
        File.CreateSymbolicLink(draft, "/dev/full");
        await Assert.ThrowsAnyAsync<IOException>(() =>
            Task.Run(() => SharedSecret.Load(folder.FullName)).WaitAsync(TimeSpan.FromSeconds(10))
        );
        File.Delete(draft);
        SharedSecret.Load(folder.FullName);

        File.WriteAllBytes(Path.Combine(folder.FullName, "authority.cer"), []);
        Assert.True(new Certificates(folder.FullName).Game.HasPrivateKey);
        folder.Delete(recursive: true);
    }
}
