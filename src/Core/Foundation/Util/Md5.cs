namespace Quorvel.Util.Hash;

using System.Security.Cryptography;
using System.Text;

/// <summary>The check sum that the server expects beside some fields. It guards against damage, not against people.</summary>
public static class Md5
{
    public static string ComputeHash(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
}
