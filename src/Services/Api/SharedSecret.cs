namespace Quorvel.Pelliwick.Service.Util.Api;

using System.Security.Cryptography;
using System.Text;
using System.Threading;

/// <summary>What the game and its server know and nobody else. Every word that both must know is drawn from it by name.</summary>
public sealed class SharedSecret(byte[] secret)
{
    const string FileName = "shared-secret";
    const int Length = 32;

    static readonly Kept<SharedSecret> current = new();

    /// <summary>The secret shared with the server in use.</summary>
    public static ref SharedSecret Current => ref current.Value;

    /// <summary>
    /// Reads the file in the player's data folder. The game or the server makes it, whoever comes first, also in place of a
    /// damaged one.
    /// </summary>
    public static SharedSecret Load(UserFolder folder) => Read(folder) ?? Make(folder);

    /// <summary>A word of up to 64 lower-case letters, always the same for the same name.</summary>
    public string Word(string name, int length) =>
        string.Create(length, HMACSHA512.HashData(secret, Encoding.UTF8.GetBytes(name)), static (word, hash) =>
        {
            for (var i = 0; i < word.Length; i++)
                word[i] = (char)('a' + hash[i] % 26);
        });

    static SharedSecret? Read(UserFolder folder)
    {
        try
        {
            return
                folder.Read(FileName) is { } text
                && Convert.FromHexString(Encoding.ASCII.GetString(text).Trim()) is { Length: Length } secret
                ? new(secret)
                : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    /// <summary>One maker at a time: whoever waited finds what the other made.</summary>
    static SharedSecret Make(UserFolder folder)
    {
        while (true)
        {
            using var alone = Lock(Path.Combine(folder.Path, FileName + ".lock"));
            if (alone is null)
                continue;
            if (Read(folder) is { } made)
                return made;
            folder.Write(
                FileName,
                Encoding.ASCII.GetBytes(Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(Length)) + "\n")
            );
        }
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
