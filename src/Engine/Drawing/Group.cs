namespace Quorvel.Engine;

/// <summary>Fades its element with all below it, and can keep pointers away from them.</summary>
public sealed class Group : Component
{
    public float Alpha
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field == value)
                return;
            field = value;
            Redraw();
        }
    } = 1;

    /// <summary>
    /// Lets all below fade as one picture, which stands still meanwhile: nothing shows through another, and it takes no time to
    /// draw.
    /// </summary>
    public bool Freezes
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>False greys nothing but lets no control below answer.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>False lets pointers fall through to what lies behind.</summary>
    public bool CatchesTouches { get; set; } = true;

    /// <summary>True leaves the groups above out of account.</summary>
    public bool IgnoresParents
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    internal PixelCopy? Frozen { get; set; }

    protected internal override void Disabled() => Thaw();

    internal void Thaw()
    {
        Frozen?.Free();
        Frozen = null;
    }
}
