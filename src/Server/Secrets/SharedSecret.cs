namespace Quorvel.Pelliwick.Server.Secrets;

using System.Security.Cryptography;
using System.Text;

/// <summary>What the server and the game know and nobody else. Every word that both must know is drawn from it by name.</summary>
sealed class SharedSecret(byte[] secret)
{
    const string FileName = "shared-secret";
    const int Length = 32;

    /// <summary>Reads the file in the player's data folder, which the server or the game makes, whoever comes first.</summary>
    public static SharedSecret Load(string folder)
    {
        var file = Path.Combine(folder, FileName);
        while (!File.Exists(file))
            Make(file);
        try
        {
            if (Convert.FromHexString(File.ReadAllText(file).Trim()) is { Length: Length } secret)
                return new(secret);
        }
        catch (FormatException) { }

        throw new FormatException($"The file {file} is damaged. Delete it; the server makes a new one.");
    }

    public override string ToString() => Convert.ToHexStringLower(secret);

    /// <summary>A word of up to 64 lower-case letters, always the same for the same name.</summary>
    public string Word(string name, int length) =>
        string.Create(length, HMACSHA512.HashData(secret, Encoding.UTF8.GetBytes(name)), static (word, hash) =>
        {
            for (var i = 0; i < word.Length; i++)
                word[i] = (char)('a' + (hash[i] % 26));
        });

    // One maker at a time: whoever waited finds what the other made.
    static void Make(string file)
    {
        using var alone = Lock(file + ".lock");
        if (alone is null || File.Exists(file))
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
