namespace Quorvel.Pelliwick.Util;

using System.IO;
using Quorvel.Engine;

/// <summary>The texts of the game lie in <c>assets/texts</c>, a file for each language.</summary>
public static class TextFiles
{
    public static void Install() => Localizable.ReadResource = static name =>
        Assets.Find(name.Replace("Localizable/", "texts/") + ".txt") is { } file ? File.ReadAllText(file) : null;
}
