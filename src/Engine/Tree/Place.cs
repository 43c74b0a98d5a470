namespace Quorvel.Engine;

/// <summary>Where a new element lies in its parent.</summary>
public readonly record struct Place(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Position, Vector2 SizeDelta)
{
    static readonly Vector2 Middle = new(0.5f);

    /// <summary>In the middle, without a size.</summary>
    public static readonly Place Default = Centre(0, 0);

    /// <summary>As large as the parent.</summary>
    public static readonly Place Fill = new(Vector2.Zero, Vector2.One, Middle, Vector2.Zero, Vector2.Zero);

    /// <summary>As large as the parent less these margins.</summary>
    public static Place Inset(float left, float top, float right, float bottom) =>
        new(Vector2.Zero, Vector2.One, Middle, new((left - right) / 2, (bottom - top) / 2), new(-left - right, -top - bottom));

    public static Place Inset(float margin) => Inset(margin, margin, margin, margin);

    /// <summary>In the middle of the parent, moved by x to the right and y upwards.</summary>
    public static Place Centre(float width, float height, float x = 0, float y = 0) =>
        new(Middle, Middle, Middle, new(x, y), new(width, height));

    /// <summary>From the parent's upper left corner, downwards, as pictures are measured.</summary>
    public static Place At(float left, float top, float width, float height) =>
        new(Vector2.UnitY, Vector2.UnitY, Middle, new(left + width / 2, -top - height / 2), new(width, height));

    /// <summary>A strip across the parent, this far below its top.</summary>
    public static Place Top(float distance, float height, float margin = 0) =>
        new(Vector2.UnitY, Vector2.One, new(0.5f, 1), new(0, -distance), new(-2 * margin, height));

    /// <summary>A strip across the parent, this far above its bottom.</summary>
    public static Place Bottom(float distance, float height, float margin = 0) =>
        new(Vector2.Zero, Vector2.UnitX, new(0.5f, 0), new(0, distance), new(-2 * margin, height));

    /// <summary>A strip across the middle of the parent.</summary>
    public static Place Across(float height, float margin = 0, float y = 0) =>
        new(new(0, 0.5f), new(1, 0.5f), Middle, new(0, y), new(-2 * margin, height));

    /// <summary>A strip from top to bottom at the left edge.</summary>
    public static Place Left(float distance, float width) =>
        new(Vector2.Zero, Vector2.UnitY, new(0, 0.5f), new(distance, 0), new(width, 0));

    /// <summary>A strip from top to bottom at the right edge.</summary>
    public static Place Right(float distance, float width) =>
        new(Vector2.UnitX, Vector2.One, new(1, 0.5f), new(-distance, 0), new(width, 0));

    /// <summary>At a corner or edge of the parent: x and y are fractions, the element lies inside with its same corner.</summary>
    public static Place Corner(float x, float y, float width, float height, float right = 0, float up = 0) =>
        new(new(x, y), new(x, y), new(x, y), new(right, up), new(width, height));

    /// <summary>The same place about another pivot; the rectangle stays where it is.</summary>
    public Place About(float x, float y) =>
        this with
        {
            Pivot = new(x, y),
            Position = Position + (new Vector2(x, y) - Pivot) * SizeDelta,
        };

    internal void ApplyTo(Element element)
    {
        element.AnchorMin = AnchorMin;
        element.AnchorMax = AnchorMax;
        element.Pivot = Pivot;
        element.AnchoredPosition = Position;
        element.SizeDelta = SizeDelta;
    }
}
