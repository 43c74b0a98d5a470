namespace Quorvel.Engine;

public sealed partial class Element
{
    Vector2 anchorMin = new(0.5f),
        anchorMax = new(0.5f),
        pivot = new(0.5f),
        anchored,
        sizeDelta,
        scale = Vector2.One;
    Vector3 rotation;
    Matrix3x2 world;
    Vector2 size;
    bool worldKnown,
        sizeKnown;

    /// <summary>
    /// Whether it was drawn, and where it then stood when it was first moved: from there it goes by whole pixels.
    /// </summary>
    internal bool Drawn;
    internal Vector2? Stand;

    /// <summary>Lower left anchor, as a fraction of the parent's rectangle.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(ref anchorMin, value);
    }

    /// <summary>Upper right anchor, as a fraction of the parent's rectangle.</summary>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(ref anchorMax, value);
    }

    /// <summary>
    /// The point of the rectangle, as a fraction, that is placed and turned about. Moving it keeps <see
    /// cref="AnchoredPosition"/>.
    /// </summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>Where the pivot lies, seen from the anchors; y grows upwards.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            Settle();
            return anchored;
        }
        set
        {
            if (Drawn && Stand is null)
                Stand = RawWorld.Translation;
            Set(ref anchored, value);
        }
    }

    /// <summary>How much larger the rectangle is than the space between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get
        {
            Settle();
            return sizeDelta;
        }
        set => Set(ref sizeDelta, value);
    }

    public Vector2 Scale
    {
        get => scale;
        set => Set(ref scale, value);
    }

    /// <summary>Degrees about the three axes; z turns counter-clockwise.</summary>
    public Vector3 Turn
    {
        get => rotation;
        set
        {
            if (rotation == value)
                return;
            rotation = value;
            MoveChanged();
        }
    }

    /// <summary>The turn in the plane of the screen, in degrees counter-clockwise.</summary>
    public float Angle
    {
        get => rotation.Z;
        set => Turn = rotation with { Z = value };
    }

    /// <summary>The lower left corner, seen from the lower left anchor. Setting it keeps the upper right corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - SizeDelta * pivot;
        set
        {
            var moved = value - OffsetMin;
            SizeDelta -= moved;
            AnchoredPosition += moved * (Vector2.One - pivot);
        }
    }

    /// <summary>The upper right corner, seen from the upper right anchor. Setting it keeps the lower left corner.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + SizeDelta * (Vector2.One - pivot);
        set
        {
            var moved = value - OffsetMax;
            SizeDelta += moved;
            AnchoredPosition += moved * pivot;
        }
    }

    /// <summary>Width and height in canvas units, after layout. Setting it keeps the anchors and the pivot's place.</summary>
    public Vector2 Size
    {
        get
        {
            Settle();
            return RawSize;
        }
        set => SizeDelta = value - (anchorMax - anchorMin) * (Parent?.Size ?? Vector2.Zero);
    }

    public float Width
    {
        get => Size.X;
        set => Size = Size with { X = value };
    }

    public float Height
    {
        get => Size.Y;
        set => Size = Size with { Y = value };
    }

    /// <summary>Where the pivot lies, seen from the parent's pivot.</summary>
    public Vector2 LocalPosition
    {
        get
        {
            Settle();
            return RawLocalPosition;
        }
        set => AnchoredPosition = value - AnchorReference;
    }

    public float X
    {
        get => AnchoredPosition.X;
        set => AnchoredPosition = AnchoredPosition with { X = value };
    }

    public float Y
    {
        get => AnchoredPosition.Y;
        set => AnchoredPosition = AnchoredPosition with { Y = value };
    }

    /// <summary>Where the pivot lies on the screen, in pixels from the lower left.</summary>
    public Vector2 WorldPosition
    {
        get => World.Translation;
        set
        {
            if (Parent is null)
            {
                AnchoredPosition = value;
                return;
            }
            if (Matrix3x2.Invert(Parent.World, out var back))
                LocalPosition = Vector2.Transform(value, back);
        }
    }

    /// <summary>The product of the scales from the root down to here.</summary>
    public Vector2 WorldScale
    {
        get => Parent is null ? scale : scale * Parent.WorldScale;
        set
        {
            var above = Parent?.WorldScale ?? Vector2.One;
            Scale = new(above.X == 0 ? 0 : value.X / above.X, above.Y == 0 ? 0 : value.Y / above.Y);
        }
    }

    /// <summary>The sum of the turns from the root down to here.</summary>
    public Vector3 WorldRotation
    {
        get => Parent is null ? rotation : rotation + Parent.WorldRotation;
        set => Turn = value - (Parent?.WorldRotation ?? Vector3.Zero);
    }

    /// <summary>From this element's units, seen from its pivot, to pixels of the screen.</summary>
    public Matrix3x2 World
    {
        get
        {
            Settle();
            return RawWorld;
        }
    }

    /// <summary>The four corners on the screen: lower left, upper left, upper right, lower right.</summary>
    public void WorldCorners(Span<Vector2> corners)
    {
        var matrix = World;
        var low = -pivot * RawSize;
        var high = low + RawSize;
        corners[0] = Vector2.Transform(low, matrix);
        corners[1] = Vector2.Transform(new(low.X, high.Y), matrix);
        corners[2] = Vector2.Transform(high, matrix);
        corners[3] = Vector2.Transform(new(high.X, low.Y), matrix);
    }

    /// <summary>The middle of the rectangle on the screen.</summary>
    public Vector2 WorldCentre => Vector2.Transform((new Vector2(0.5f) - pivot) * Size, World);

    /// <summary>A point of the screen in this element's units, seen from its pivot.</summary>
    public Vector2 ToLocal(Vector2 point) =>
        Matrix3x2.Invert(World, out var back) ? Vector2.Transform(point, back) : new(float.NaN);

    internal Vector2 RawSize
    {
        get
        {
            if (!sizeKnown)
            {
                size =
                    anchorMin == anchorMax || Parent is null ? sizeDelta : (anchorMax - anchorMin) * Parent.RawSize + sizeDelta;
                sizeKnown = true;
            }
            return size;
        }
    }

    internal Matrix3x2 RawWorld
    {
        get
        {
            if (!worldKnown)
            {
                world = Parent is null ? Local(anchored) : Local(RawLocalPosition) * Parent.RawWorld;
                worldKnown = true;
            }
            return world;
        }
    }

    Vector2 AnchorReference =>
        Parent is null ? Vector2.Zero : (anchorMin + (anchorMax - anchorMin) * pivot - Parent.pivot) * Parent.RawSize;

    Vector2 RawLocalPosition => AnchorReference + anchored;

    Matrix3x2 Local(Vector2 at)
    {
        if (rotation == Vector3.Zero)
            return new(scale.X, 0, 0, scale.Y, at.X, at.Y);
        var turn = rotation * (MathF.PI / 180);
        var (sinX, cosX) = MathF.SinCos(turn.X);
        var (sinY, cosY) = MathF.SinCos(turn.Y);
        var (sinZ, cosZ) = MathF.SinCos(turn.Z);
        // The turn about y, then x, then z, seen straight from the front.
        return new(
            scale.X * (cosY * cosZ - sinY * sinX * sinZ),
            scale.X * (cosY * sinZ + sinY * sinX * cosZ),
            scale.Y * (-cosX * sinZ),
            scale.Y * (cosX * cosZ),
            at.X,
            at.Y
        );
    }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        if (float.IsNaN(value.X) || float.IsNaN(value.Y))
            throw new ArgumentException($"{Path}: a place that is not a number");
        field = value;
        PlaceChanged();
        Parent?.ChildChanged();
    }

    /// <summary>Places the element without telling the layout group that does so.</summary>
    internal void PlaceByLayout(Vector2 corner, Vector2 newSize)
    {
        var parentSize = Parent!.RawSize;
        var delta = newSize - (anchorMax - anchorMin) * parentSize;
        // corner: distance of the upper left corner from the parent's upper left corner, downwards.
        var low = new Vector2(corner.X, parentSize.Y - corner.Y - newSize.Y);
        var at = low + pivot * newSize - (anchorMin + (anchorMax - anchorMin) * pivot) * parentSize;
        if (delta == sizeDelta && at == anchored)
            return;
        sizeDelta = delta;
        anchored = at;
        PlaceChanged();
    }

    internal void PlaceChanged()
    {
        ForgetPlace();
        Redraw();
    }

    void MoveChanged()
    {
        ForgetWorld();
        Redraw();
    }

    /// <summary>Asks for a new drawing of the screen, unless the element is hidden.</summary>
    internal void Redraw()
    {
        if (ActiveInTree)
            Stage!.Redraw();
    }

    /// <summary>On a screen of another size everything is drawn as if for the first time.</summary>
    internal void ForgetDrawing()
    {
        (Drawn, Stand) = (false, null);
        Group?.Thaw();
        foreach (var child in children)
            child.ForgetDrawing();
    }

    void ForgetPlace()
    {
        var before = size;
        var known = sizeKnown;
        sizeKnown = false;
        ForgetWorld();
        if (known && RawSize == before)
            return;
        if (LayoutGroup is not null || AspectFit is not null)
            Stage?.Layout.Mark(this);
        Stage?.SizesChanged();
        foreach (var child in children)
            child.ForgetPlace();
    }

    void ForgetWorld()
    {
        if (!worldKnown)
            return;
        worldKnown = false;
        foreach (var child in children)
            child.ForgetWorld();
    }

    /// <summary>What the element shows has another natural size now, or its children changed.</summary>
    public void LayoutChanged()
    {
        if (Stage is null)
            return;
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at.LayoutGroup is not null)
                Stage.Layout.Mark(at);
            else if (at != this)
                break;
        }
    }

    void ChildChanged()
    {
        if (LayoutGroup is not null)
            LayoutChanged();
    }

    void Settle()
    {
        if (Stage is { Layout.Dirty: true })
            Stage.Layout.Settle();
    }
}
