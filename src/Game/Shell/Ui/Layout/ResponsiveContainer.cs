namespace Quorvel.Pelliwick.Util.UI;

/// <summary>As wide as the screen of a phone, less its margins; on a wider screen a column in the middle.</summary>
public sealed class ResponsiveContainer : Component
{
    const float AspectRatio = 0.5633803f;

    public float OffsetLeft { get; init; }

    public float OffsetRight { get; init; }

    protected override void Created() =>
        (Element.AnchorMin, Element.AnchorMax, Element.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);

    protected override void Started()
    {
        var spare = Element.Width - Element.Height * AspectRatio;
        if (spare > 0)
        {
            Element.SizeDelta -= new Vector2(spare, 0);
            return;
        }
        Element.OffsetMin = Element.OffsetMin with { X = OffsetLeft };
        Element.OffsetMax = Element.OffsetMax with { X = -OffsetRight };
    }
}
