namespace Quorvel.Pelliwick.Controller.Map;

/// <summary>A picture of the scenery, which can go its own way while the map scrolls.</summary>
public class ParallaxImage : Component
{
    Vector2 startPosition,
        endPosition;

    /// <summary>In canvas units, as it is seen.</summary>
    public Vector2 ImageSize { get; private set; }

    public bool IsParallax { get; private set; }

    public void Init(Vector2 startPosition)
    {
        getImageProperties();
        this.startPosition = startPosition;
        IsParallax = false;
    }

    /// <param name="endPosition">Where its right edge is when the screen leaves it behind.</param>
    public void Init(Vector2 startPosition, Vector2 endPosition)
    {
        Init(startPosition);
        this.endPosition = endPosition;
        IsParallax = true;
        Element.LocalPosition = startPosition;
    }

    /// <param name="posX">Where the screen begins on the map.</param>
    public void UpdatePosition(float posX, float screenWidth)
    {
        var (start, end) = (startPosition.X, endPosition.X);
        if (!IsParallax || start > posX + screenWidth || posX > end)
            return;
        var x = start + (posX + screenWidth - start) / MathF.Abs(end - start + screenWidth) * (end - start - ImageSize.X);
        Element.LocalPosition = Element.LocalPosition with { X = x };
    }

    /// <summary>Where the next piece goes that continues it, seen from its own corner.</summary>
    public Vector2 GetNextChildStartPosition() =>
        new(Element.GetBelow<Picture>().Sum(static picture => picture.Sprite?.Size.X ?? 0), 0);

    /// <summary>Looks again how large the picture is.</summary>
    public void getImageProperties() => ImageSize = (Get<Picture>()?.Sprite?.Size ?? Vector2.Zero) * Shrinking;

    /// <summary>How much smaller than on the map the pictures of small devices are.</summary>
    internal static float Shrinking => Device.ShouldUseLowQualityMaps() ? 2 : 1;

    protected override void Created() => getImageProperties();
}
