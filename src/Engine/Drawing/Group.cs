namespace Quorvel.Engine;

using System;

/// <summary>Fades its element with all below it, and can keep pointers away from them.</summary>
public sealed class Group : Component
{
    public float Alpha
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field == value) return;
            field = value;
            Redraw();
        }
    } = 1;

    /// <summary>Fades all below as one thing, so that nothing shows through another; that takes a layer of its own.</summary>
    public bool Whole { get; set { field = value; Redraw(); } }

    /// <summary>False greys nothing but lets no control below answer.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>False lets pointers fall through to what lies behind.</summary>
    public bool CatchesTouches { get; set; } = true;

    /// <summary>True leaves the groups above out of account.</summary>
    public bool IgnoresParents { get; set { field = value; Redraw(); } }
}
