namespace Quorvel.Engine;

public enum AspectMode
{
    /// <summary>The width gives the height.</summary>
    WidthControlsHeight,

    /// <summary>The height gives the width.</summary>
    HeightControlsWidth,

    /// <summary>As large as fits into the parent.</summary>
    Inside,

    /// <summary>Just large enough to cover the parent.</summary>
    Cover,
}

/// <summary>Keeps the ratio of width to height.</summary>
public sealed class AspectFit : Component
{
    public float Ratio
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = 1;

    public AspectMode Mode
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    protected internal override void Enabled() => Refresh();

    /// <summary>Sizes the element; part of the layout.</summary>
    internal void Apply()
    {
        if (!Active || Element.Parent is not { } parent || Ratio <= 0)
            return;
        switch (Mode)
        {
            case AspectMode.WidthControlsHeight:
                Element.Height = Element.Width / Ratio;
                break;
            case AspectMode.HeightControlsWidth:
                Element.Width = Element.Height * Ratio;
                break;
            default:
                var room = parent.Size;
                var byWidth = room.X / Ratio > room.Y == (Mode == AspectMode.Cover);
                (Element.AnchorMin, Element.AnchorMax, Element.AnchoredPosition) = (Vector2.Zero, Vector2.One, Vector2.Zero);
                Element.Size = byWidth ? new(room.X, room.X / Ratio) : new(room.Y * Ratio, room.Y);
                break;
        }
    }

    void Refresh() => Element?.Stage?.Layout.Mark(Element);
}
