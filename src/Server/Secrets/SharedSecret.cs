namespace Quorvel.Pelliwick.Server.Secrets;

using System.Security.Cryptography;
using System.Text;

/// <summary>What the server and the game know and nobody else. Every word that both must know is drawn from it by name.</summary>
sealed class SharedSecret(byte[] secret)
{
    const string FileName = "shared-secret";
    const int Length = 32;

    /// <summary>
    /// Reads the file in the player's data folder. The server or the game makes it, whoever comes first, also in place of a
    /// damaged one.
    /// </summary>
    public static SharedSecret Load(string folder)
    {
        var file = Path.Combine(folder, FileName);
        while (true)
        {
            if (Read(file) is { } secret)
                return secret;
            Make(file);
        }
    }

    public override string ToString() => Convert.ToHexStringLower(secret);

    /// <summary>A word of up to 64 lower-case letters, always the same for the same name.</summary>
    public string Word(string name, int length) =>
        string.Create(length, HMACSHA512.HashData(secret, Encoding.UTF8.GetBytes(name)), static (word, hash) =>
        {
            for (var i = 0; i < word.Length; i++)
                word[i] = (char)('a' + (hash[i] % 26));
        });

    static SharedSecret? Read(string file)
    {
        try
        {
            return File.Exists(file) && Convert.FromHexString(File.ReadAllText(file).Trim()) is { Length: Length } secret
                ? new(secret)
                : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    // One maker at a time: whoever waited finds what the other made.
    static void Make(string file)
    {
        using var alone = Lock(file + ".lock");
        if (alone is null || Read(file) is not null)
            return;

        WholeFile.Write(file, Encoding.ASCII.GetBytes(Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(Length)) + "\n"));
    }

    /// <summary>Null after a short wait when another one holds it.</summary>
    static FileStream? Lock(string file)
    {
        try
        {
            return new(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException) when (File.Exists(file))
        {
            Thread.Sleep(5);
            return null;
        }
    }
}
