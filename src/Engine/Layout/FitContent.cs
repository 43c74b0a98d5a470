namespace Quorvel.Engine;

using System.Numerics;

/// <summary>Makes the element as large as the text or picture that it carries.</summary>
public sealed class FitContent : LayoutGroup
{
    public FitContent() => (FitWidth, FitHeight) = (true, true);

    public override Vector2 Measure(float width)
    {
        var size = Vector2.Zero;
        foreach (var graphic in Element.Graphics)
            if (graphic is IMeasured measured) size = Vector2.Max(size, measured.NaturalSize(width - Padding.Sum.X));
        return size + Padding.Sum;
    }

    protected internal override void Arrange() { }
}

/// <summary>Something that has a size of its own.</summary>
public interface IMeasured
{
    /// <summary>The size it would like when this much width is there.</summary>
    Vector2 NaturalSize(float width);
}
