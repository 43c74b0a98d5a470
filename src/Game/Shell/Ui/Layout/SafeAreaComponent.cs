namespace Quorvel.Pelliwick.Util.UI;

/// <summary>Keeps its element off the strips that notches and system bars take.</summary>
public sealed class SafeAreaComponent : Component
{
    public enum VerticalOptions
    {
        Top,
        Bottom,
        Both,
    }

    public VerticalOptions VerticalAlign { get; init; } = VerticalOptions.Both;

    /// <summary>The part of a strip that is kept free.</summary>
    public float Influence { get; init; } = 1;

    /// <summary>Makes the element higher by the strip, and does not push it away.</summary>
    public bool KeepSize { get; init; }

    protected override void Started()
    {
        var (top, bottom) = (SafeAreaUtility.UnsafeAreaTop(), SafeAreaUtility.UnsafeAreaBottom());
        if (KeepSize)
        {
            if (VerticalAlign != VerticalOptions.Both)
                Element.SizeDelta += new Vector2(0, VerticalAlign == VerticalOptions.Top ? top : bottom);
            return;
        }
        Element.OffsetMax = VerticalAlign == VerticalOptions.Bottom ? default : Element.OffsetMax with { Y = -top * Influence };
        Element.OffsetMin = VerticalAlign == VerticalOptions.Top ? default : Element.OffsetMin with { Y = bottom * Influence };
    }
}
