/*
 * Pins the words and ciphers that a known secret yields, and checks that many loads at once agree
 * on one secret file. SharedSecret.Current is shared by the whole process, so a test object
 * remembers it when created and puts it back in Dispose, which also deletes the temporary folder.
 */
namespace Quorvel.Pelliwick.Tests.Api;

using System.Security.Cryptography;
using Quorvel.Pelliwick.Service.Util.Api;

public sealed class CryptoTests : IDisposable
{
    readonly SharedSecret before = SharedSecret.Current;
    readonly UserFolder folder = new(Path.Combine(Path.GetTempPath(), Path.GetRandomFileName()));

    public void Dispose()
    {
        SharedSecret.Current = before;
        Directory.Delete(folder.Path, true);
    }

    /// <summary>The server has the same test: what one writes, the other must read.</summary>
    [Fact]
    public void Words_and_ciphers_are_those_of_the_server()
    {
        SharedSecret.Current = new([.. Enumerable.Range(0, 32).Select(static number => (byte)number)]);
        Assert.Equal("bjyqcaadorep", SharedSecret.Current.Word("cipher.key", 12));
        const string Text = """{"Nome":"Ålesund 섬"}""",
            Cipher = "W+LOFzyaRs9AXo1LcGt5d33Ul1QBn4TYDcsJXcg+Rww=";
        Assert.Equal((Cipher, Text), (Crypto.Encrypt(Text), Crypto.Decrypt(Cipher)));
        // Even an empty text fills one padded block of 16 bytes, which makes 24 characters of
        // Base64.
        Assert.Equal(("", 24), (Crypto.Decrypt(Crypto.Encrypt("")), Crypto.Encrypt("").Length));
        Assert.Throws<FormatException>(() => Crypto.Decrypt("no cipher!"));
        // Forty characters are still valid Base64, but they decode to 30 bytes, which is no whole
        // number of 16-byte blocks.
        Assert.Throws<CryptographicException>(() => Crypto.Decrypt(Cipher[..40]));
    }

    [Fact]
    public void Whoever_comes_first_makes_the_secret_and_all_have_the_same()
    {
        var file = Path.Combine(folder.Path, "shared-secret");
        // An unusable file already lies there, so the sixteen loads race to replace it.
        File.WriteAllText(file, "damaged");
        var words = new string[16];
        Parallel.For(0, words.Length, i => words[i] = SharedSecret.Load(folder).Word("reward.1", 9));
        Assert.Single(words.Distinct());
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        Assert.Equal(65, new FileInfo(file).Length);
    }
}
