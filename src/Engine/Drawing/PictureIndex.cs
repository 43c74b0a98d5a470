namespace Quorvel.Engine;

using System.Globalization;

/// <summary>
/// The sizes of pictures in canvas units, with the borders of those that are made to be sliced: one line a picture.
/// </summary>
sealed class PictureIndex
{
    readonly Dictionary<string, (Vector2 Size, Edges Border)> pictures = [];

    public PictureIndex(Stream list)
    {
        using var reader = new StreamReader(list);
        while (reader.ReadLine() is { } line)
        {
            var parts = line.Split('\t');
            if (parts.Length < 3)
                throw new FormatException($"\"{line}\" tells no size");
            var border = parts.Length < 7 ? default : new Edges(Number(3), Number(4), Number(5), Number(6));
            pictures[parts[0]] = (new(Number(1), Number(2)), border);

            float Number(int column) => float.Parse(parts[column], CultureInfo.InvariantCulture);
        }
    }

    /// <summary>Size and border; nothing for a picture that is not listed.</summary>
    public (Vector2 Size, Edges Border) this[string path] => pictures.GetValueOrDefault(path);
}
