namespace Quorvel.Engine;

using System.Globalization;

/// <summary>Where a window stands and how large it is, to be opened there again.</summary>
public readonly record struct WindowPlace(int Left, int Top, int Width, int Height, bool Maximised)
{
    /// <summary>Null for anything that is no such text.</summary>
    public static WindowPlace? Read(string text)
    {
        var numbers = text.Split(' ');
        var read = new int[5];
        for (var i = 0; i < read.Length; i++)
            if (
                !int.TryParse(
                    numbers.ElementAtOrDefault(i),
                    NumberStyles.AllowLeadingSign,
                    CultureInfo.InvariantCulture,
                    out read[i]
                )
            )
                return null;
        return new(read[0], read[1], read[2], read[3], read[4] != 0);
    }

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{Left} {Top} {Width} {Height} {(Maximised ? 1 : 0)}");
}
