/*
 * Hashes text with Md5; GerarId appends the type's full name, so that the id depends on both.
 */
namespace Quorvel.Pelliwick.Util;

using Quorvel.Util.Hash;

public static class MD5Helper
{
    public static string CalculateMD5Hash(string text) => Md5.ComputeHash(text);

    public static string GerarId(string text, Type type) => CalculateMD5Hash(text + type.FullName);
}
