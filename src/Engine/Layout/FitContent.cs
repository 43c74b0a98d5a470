namespace Quorvel.Engine;

/// <summary>Makes the element as large as the text or picture that it carries.</summary>
public sealed class FitContent : LayoutGroup
{
    public FitContent() => (FitWidth, FitHeight) = (true, true);

    /// <summary>The least size of the element.</summary>
    public Vector2 Min
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The width at which a text breaks its lines.</summary>
    public float MaxWidth
    {
        get;
        set => Change(ref field, value);
    } = float.PositiveInfinity;

    public override Vector2 Measure(float width)
    {
        var size = Vector2.Zero;
        foreach (var graphic in Element.Graphics)
            if (graphic is IMeasured measured)
                size = Vector2.Max(size, measured.NaturalSize(MathF.Min(width, MaxWidth) - Padding.Sum.X));
        return Vector2.Max(size + Padding.Sum, Min);
    }

    protected internal override void Arrange() { }
}

/// <summary>Something that has a size of its own.</summary>
public interface IMeasured
{
    /// <summary>The size it would like when this much width is there.</summary>
    Vector2 NaturalSize(float width);
}
