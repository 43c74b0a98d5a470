namespace Quorvel.Pelliwick.Controller.Keyboard;

using System.Globalization;

/// <summary>The rows of a keyboard, from top to bottom.</summary>
public sealed class KeyboardTemplate
{
    readonly List<List<KeyType>> template = [];

    /// <param name="rows">One text a row: a number stands for so many letters, F and h for a gap and half a gap, &lt; and > for
    /// the ends of a row, B for the delete key.</param>
    public KeyboardTemplate(float keyCountPerRow, params string[] rows)
    {
        KeyCountPerRow = keyCountPerRow;
        foreach (var row in rows)
            template.Add([.. row.Split(' ').SelectMany(Read)]);
        Letters = template.Sum(static row => row.Count(static key => key == KeyType.LETTER));
    }

    /// <summary>How many keys are as wide as the keyboard.</summary>
    public float KeyCountPerRow { get; }

    public int Letters { get; }

    public IReadOnlyList<IReadOnlyList<KeyType>> Template => template;

    public KeyboardTemplate WithSpacebar()
    {
        template.Add([KeyType.SPACEBAR]);
        return this;
    }

    static IEnumerable<KeyType> Read(string mark) =>
        mark switch
        {
            "F" => [KeyType.FILLER],
            "h" => [KeyType.FILLER_HALF],
            "<" => [KeyType.EXTENSION_LEFT],
            ">" => [KeyType.EXTENSION_RIGHT],
            "B" => [KeyType.BACKSPACE],
            _ => Enumerable.Repeat(KeyType.LETTER, int.Parse(mark, CultureInfo.InvariantCulture)),
        };
}
