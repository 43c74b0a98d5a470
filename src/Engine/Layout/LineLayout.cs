/*
 * Lays children in one line, with the same code for rows and columns: Main is the axis along the
 * line, 0 for x and 1 for y, and 1 - Main the axis across it. Measure adds up the children's
 * wishes, while Arrange starts from such wishes, shares out spare room and places each child.
 */
namespace Quorvel.Engine;

/// <summary>Children side by side, from left to right.</summary>
public sealed class RowLayout : LineLayout
{
    protected override int Main => 0;
}

/// <summary>Children below each other, from top to bottom.</summary>
public sealed class ColumnLayout : LineLayout
{
    protected override int Main => 1;
}

/// <summary>Children in one line.</summary>
public abstract class LineLayout : LayoutGroup
{
    /// <summary>Gives every child the whole breadth of the line.</summary>
    public bool Stretch
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The last child comes first.</summary>
    public bool Reversed
    {
        get;
        set => Change(ref field, value);
    }

    protected abstract int Main { get; }

    public override Vector2 Measure(float width)
    {
        var sum = Vector2.Zero;
        var children = Placed();
        var inner = Main == 1 && Stretch ? width - Padding.Sum.X : float.PositiveInfinity;
        foreach (var child in children)
        {
            var wish = Wish(child, inner);
            sum[Main] += wish[Main];
            sum[1 - Main] = Math.Max(sum[1 - Main], wish[1 - Main]);
        }
        // Spacing lies only between children; without Max an empty line would ask for minus one
        // spacing.
        sum[Main] += Spacing * Math.Max(0, children.Count - 1);
        return sum + Padding.Sum;
    }

    protected internal override void Arrange()
    {
        var children = Placed();
        if (children.Count == 0)
            return;
        if (Reversed)
            children.Reverse();
        var main = Main;
        var room = Element.RawSize - Padding.Sum;
        var corner = new Vector2(Padding.Left, Padding.Top);
        var sizes = new Vector2[children.Count];
        var used = Spacing * (children.Count - 1);
        var shares = 0f;
        for (var i = 0; i < sizes.Length; i++)
        {
            sizes[i] = Wish(children[i], room.X);
            var flexible = children[i].Get<LayoutItem>()?.Flexible ?? default;
            if (Stretch || flexible[1 - main] > 0)
                sizes[i][1 - main] = room[1 - main];
            used += sizes[i][main];
            shares += flexible[main];
        }
        var spare = room[main] - used;
        if (spare > 0 && shares > 0)
        {
            // With room 310, spacing 10 and two children of 50, spare is 200; shares of 1 and 3
            // add 50 and 150, and the line is exactly full.
            for (var i = 0; i < sizes.Length; i++)
                sizes[i][main] += spare * (children[i].Get<LayoutItem>()?.Flexible[main] ?? 0) / shares;
            spare = 0;
        }
        // Spare is negative when the children need more than the room: at -40 and an Align of 0.5
        // the line starts 20 before the corner and overhangs both ends equally.
        var at = corner[main] + spare * Align[main];
        for (var i = 0; i < sizes.Length; i++)
        {
            var place = Vector2.Zero;
            place[main] = at;
            place[1 - main] = corner[1 - main] + (room[1 - main] - sizes[i][1 - main]) * Align[1 - main];
            children[i].PlaceByLayout(place, sizes[i]);
            at += sizes[i][main] + Spacing;
        }
    }
}
