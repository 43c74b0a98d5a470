namespace Quorvel.Pelliwick.Util;

/// <summary>The texts of the game lie in <c>assets/texts</c>, a file for each language.</summary>
public static class TextFiles
{
    public static void Install() =>
        Localizable.ReadResource = static name =>
            Assets.Find(name.Replace("Localizable/", "texts/") + ".txt") is { } file ? File.ReadAllText(file) : null;
}
