namespace Quorvel.Pelliwick.View.BookLibrary;

using Quorvel.Pelliwick.Util.UI;

/// <summary>The library as a building, which gains parts with its level.</summary>
public sealed class PlayerLibraryImageView : Component
{
    /// <summary>From which level each part is there, and has its better drawings.</summary>
    static readonly IReadOnlyDictionary<string, int[]> Levels = new Dictionary<string, int[]>
    {
        ["antenna"] = [8, 15, 19],
        ["observatory"] = [3, 9, 11],
        ["storage"] = [7, 12, 18],
        ["battery"] = [6, 16, 20],
        ["generator"] = [5, 14],
        ["laboratory"] = [2, 17],
        ["base"] = [1, 13],
        ["entrance"] = [1, 4, 10],
    };

    /// <summary>On the first levels, while there are few parts, the building itself grows.</summary>
    static readonly float[] Sizes = [0.72f, 0.86f, 1];

    public required UIScaler UiScaler { get; init; }

    /// <summary>Holds the parts.</summary>
    public required Element Growth { get; init; }

    /// <summary>By their names.</summary>
    public required IReadOnlyDictionary<string, LibraryEvolutionImageView> Parts { get; init; }

    /// <summary>The light of each part, and whether the part is there.</summary>
    public IReadOnlyList<(Picture Glow, bool Active)> GlowImages { get; private set; } = [];

    public static int Drawing(string part, int level) => Levels[part].Count(from => from <= level);

    public void Setup(int libraryLevel, bool setGlow)
    {
        UiScaler.Fit();
        Growth.Scale = new(Sizes[Math.Clamp(libraryLevel, 1, Sizes.Length) - 1]);
        foreach (var (name, part) in Parts)
        {
            var drawing = Drawing(name, libraryLevel);
            part.SetActive(drawing > 0, setGlow);
            if (drawing > 0)
                part.SetSprite($"library/building/{name}-{drawing}");
        }
        GlowImages = [.. Parts.Values.Select(static part => (part.Glow, part.Element.Active))];
    }
}
