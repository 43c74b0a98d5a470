/*
 * Tests the shared secret, from which both server and game derive their words for keys and hashes.
 * The first test pins derived values for a known secret; the next two load one from a folder where
 * the file is damaged, wanted by many threads at once or impossible to write. The last starts a
 * whole server and shows that a token made from a word of the secret is refused.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Security.Cryptography;
using System.Text;
using Quorvel.Pelliwick.Server;
using Quorvel.Pelliwick.Server.Secrets;
using Quorvel.Pelliwick.Server.Versus;

public sealed class SecretTests
{
    /// <summary>The game has the same test: what one writes, the other must read.</summary>
    [Fact]
    public void Words_and_ciphers_are_those_of_the_game()
    {
        // The bytes 0 to 31 make the results repeatable. The enciphered text has letters of two
        // and three bytes in UTF-8, so a change of encoding would show as well.
        var secret = new SharedSecret([.. Enumerable.Range(0, 32).Select(number => (byte)number)]);
        Assert.Equal("bjyqcaadorep", secret.Word("cipher.key", 12));
        Assert.Equal("W+EFSuimFm9WBz7JhFy7p83Vo0KUy4ZZTndRMzk+Khw=", new Cipher(secret).Encrypt("""{"Nome":"Ålesund 섬"}"""));
    }

    [Fact]
    public void All_who_start_at_once_have_the_same_secret_and_nobody_else_reads_it()
    {
        var folder = Directory.CreateTempSubdirectory("secret");
        var file = Path.Combine(folder.FullName, "shared-secret");
        // With a damaged file in place, the sixteen loaders below must replace it and still agree
        // on one secret.
        File.WriteAllText(file, "damaged");
        var secrets = new string[16];
        Parallel.For(0, secrets.Length, i => secrets[i] = SharedSecret.Load(folder.FullName).Word("reward.1", 9));
        Assert.Single(secrets.Distinct());

        // "damaged" is 7 bytes long, so this length shows that the file was written anew.
        Assert.Equal(65, new FileInfo(file).Length);
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task A_first_start_on_a_full_disk_fails_at_once_and_the_next_one_makes_up_for_it()
    {
        // On other systems the test passes without checking anything, as /dev/full is a Linux
        // device.
        if (!OperatingSystem.IsLinux())
            return;

        var folder = Directory.CreateTempSubdirectory("secret");
        var draft = Path.Combine(folder.FullName, "shared-secret.new");
        // Each write to /dev/full fails as on a full disk, and the link sends the draft of the
        // secret there.
        File.CreateSymbolicLink(draft, "/dev/full");
        // A Load that tried for ever would end in a TimeoutException, which is no IOException, so
        // the test fails instead of hanging.
        await Assert.ThrowsAnyAsync<IOException>(() =>
            Task.Run(() => SharedSecret.Load(folder.FullName)).WaitAsync(TimeSpan.FromSeconds(10))
        );
        File.Delete(draft);
        SharedSecret.Load(folder.FullName);
        folder.Delete(recursive: true);
    }

    /// <summary>Every game that joins the server is told it.</summary>
    [Fact]
    public async Task The_shared_secret_opens_no_account()
    {
        var folder = Directory.CreateTempSubdirectory("secret");
        var word = SharedSecret.Load(folder.FullName).Word("house.0", 32);
        // A Guid takes exactly 16 bytes, so only the first half of the hash is used.
        var token = new Guid(SHA256.HashData(Encoding.ASCII.GetBytes(word)).AsSpan(0, 16));
        using var web = new HttpClient();
        // The second round starts on the data that the first one left, so the token must be
        // refused after a restart too.
        for (var start = 0; start < 2; start++)
        {
            await using var server = await GameServer.Start(folder.FullName, opponent: new Nobody());
            using var answer = await web.PostAsync(
                server.Address + "Profile/Me",
                new FormUrlEncodedContent([new("token", $"{token}")])
            );
            Assert.Contains("\"Ok\":false", await answer.Content.ReadAsStringAsync());
        }
        folder.Delete(recursive: true);
    }

    /// <summary>
    /// Ends its part at once without a move, so no opponent acts during the test.
    /// </summary>
    sealed class Nobody : IHouseOpponent
    {
        public TimeSpan Patience => TimeSpan.Zero;

        public Task Play(Guid player, string matchFound, IMatchBoard board) => Task.CompletedTask;
    }
}
