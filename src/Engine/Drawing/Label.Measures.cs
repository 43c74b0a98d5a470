namespace Quorvel.Engine;

/// <summary>
/// Where a character stands, seen from the pivot of its element: where it starts, where the next one does, and the baseline; a
/// lower line has a smaller one.
/// </summary>
public readonly record struct CharacterPlace(float Left, float Right, float Baseline);

// A character has the same index here as in the text; tags have one each too, but no width.
public partial class Label
{
    /// <summary>The size that is shown, which <see cref="AutoSize"/> chose.</summary>
    public float ShownSize => Layout.Size;

    public IReadOnlyList<TextLine> Lines => Layout.Lines;

    /// <summary>Width and height of the written text.</summary>
    public Vector2 WrittenSize => new(Layout.Width, Layout.Height);

    /// <summary>The left end of the written text, seen from the pivot of the element.</summary>
    public float WrittenLeft
    {
        get
        {
            var left = float.PositiveInfinity;
            foreach (var line in Layout.Lines)
                left = Math.Min(left, line.Left);
            return left - Element.Pivot.X * laidOutFor.X;
        }
    }

    public CharacterPlace PlaceOf(int index)
    {
        var line = Layout.LineOf(index);
        var corner = Corner;
        return new(corner.X + layout!.LeftOf(index, line), corner.X + layout.LeftOf(index + 1, line), corner.Y - line.Baseline);
    }

    /// <summary>The lower left and upper right corner of a character's room on the screen, in pixels.</summary>
    public (Vector2 Low, Vector2 High) ScreenAreaOf(int index)
    {
        var place = PlaceOf(index);
        var size = Layout.Size * Shaped.StyleOf(index).Scale;
        var (a, b) = (
            OnScreen(place.Left, place.Baseline - Fonts.Main.Descent * size),
            OnScreen(place.Right, place.Baseline + Fonts.Main.Ascent * size)
        );
        return (Vector2.Min(a, b), Vector2.Max(a, b));

        Vector2 OnScreen(float x, float y) => Vector2.Transform(new(x, y), Element.World);
    }

    /// <summary>The character that begins nearest to a point of the screen; the length of the text behind its end.</summary>
    public int IndexAt(Vector2 point)
    {
        var (x, _, line) = Locate(point);
        for (var i = line.First; i <= line.Last; i++)
            if (x < (layout!.LeftOf(i, line) + layout.LeftOf(i + 1, line)) / 2)
                return i;
        return line.Last + 1;
    }

    /// <summary>The id of the link under a point of the screen, or null.</summary>
    public string? LinkAt(Vector2 point)
    {
        var (x, y, line) = Locate(point);
        if (y < line.Baseline - Fonts.Main.Ascent * layout!.Size || y > line.Baseline + Fonts.Main.Descent * layout.Size)
            return null;
        for (var i = line.First; i <= line.Last; i++)
            if (x >= layout.LeftOf(i, line) && x < layout.LeftOf(i + 1, line))
                return Shaped.StyleOf(i).Link;
        return null;
    }

    /// <summary>The upper left corner, seen from the pivot.</summary>
    Vector2 Corner => new(-Element.Pivot.X * laidOutFor.X, (1 - Element.Pivot.Y) * laidOutFor.Y);

    /// <summary>A point of the screen, from the upper left corner downwards, and the line nearest to it.</summary>
    (float X, float Y, TextLine Line) Locate(Vector2 point)
    {
        var lines = Layout.Lines;
        var local = Element.ToLocal(point) - Corner;
        var at = 0;
        while (at < lines.Count - 1 && -local.Y > lines[at].Baseline + Fonts.Main.Descent * layout!.Size)
            at++;
        return (local.X, -local.Y, lines[at]);
    }
}
