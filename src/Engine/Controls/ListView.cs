namespace Quorvel.Engine;

/// <summary>What a <see cref="ListView"/> shows.</summary>
public interface IListAdapter
{
    int Count { get; }

    /// <summary>Makes an empty row; it will show many things in its life.</summary>
    Element Create();

    /// <summary>Lets the row show thing number <paramref name="index"/>.</summary>
    void Bind(Element row, int index);

    /// <summary>Shows what has changed about the same thing.</summary>
    void Refresh(Element row, int index) => Bind(row, index);
}

/// <summary>A long list that keeps only the rows in view, all of one size, in the content of a scroll view.</summary>
public sealed class ListView : Component
{
    readonly Dictionary<int, Element> shown = [];
    readonly Stack<Element> spare = new();
    readonly List<int> leaving = [];
    float rowLength;

    public required ScrollView Scroll { get; init; }

    public IListAdapter? Adapter
    {
        get;
        set
        {
            field = value;
            DataChanged();
        }
    }

    public float Spacing { get; init; }

    /// <summary>Room before the first and behind the last row.</summary>
    public float Margin { get; init; }

    int Axis => Scroll.Vertical ? 1 : 0;

    /// <summary>Shows everything anew; call it when things were added, removed or moved.</summary>
    public void DataChanged()
    {
        if ((Life & Life.Created) == 0)
            return;
        foreach (var row in shown.Values)
            PutAway(row);
        shown.Clear();
        var count = Adapter?.Count ?? 0;
        if (count > 0 && rowLength == 0)
        {
            var row = Make();
            rowLength = row.Size[Axis];
            PutAway(row);
        }
        var size = Scroll.Content.Size;
        size[Axis] = 2 * Margin + count * rowLength + Math.Max(0, count - 1) * Spacing;
        Scroll.Content.Size = size;
        ShowVisible();
    }

    /// <summary>Refreshes the rows in view.</summary>
    public void Refresh()
    {
        foreach (var (index, row) in shown)
            Adapter!.Refresh(row, index);
    }

    /// <summary>Moves the list so that this row comes first, as far as there are rows behind it.</summary>
    public void ScrollTo(int index)
    {
        var hidden = Scroll.Content.Size[Axis] - Scroll.Element.Size[Axis];
        if (hidden <= 0)
            return;
        var part = Math.Clamp((Margin + index * (rowLength + Spacing)) / hidden, 0, 1);
        Scroll.StopMovement();
        if (Axis == 1)
            Scroll.VerticalPosition = 1 - part;
        else
            Scroll.HorizontalPosition = part;
        ShowVisible();
    }

    protected internal override void Created() => Scroll.Changed += ShowVisible;

    protected internal override void Started() => DataChanged();

    protected internal override void Resized() => ShowVisible();

    protected internal override void Destroyed() => Scroll.Changed -= ShowVisible;

    void ShowVisible()
    {
        if (Adapter is null || rowLength <= 0)
            return;
        var step = rowLength + Spacing;
        var view = Scroll.Element;
        var content = Scroll.Content;
        // Distance from the beginning of the content to the beginning of the view.
        var way = view.ToLocal(content.WorldPosition);
        var begin =
            Axis == 1
                ? way.Y + (1 - content.Pivot.Y) * content.Height - (1 - view.Pivot.Y) * view.Height
                : -view.Pivot.X * view.Width - (way.X - content.Pivot.X * content.Width);
        var first = Math.Max(0, (int)MathF.Floor((begin - Margin + Spacing) / step));
        var last = Math.Min(Adapter.Count - 1, (int)MathF.Floor((begin - Margin + view.Size[Axis]) / step));

        foreach (var index in shown.Keys)
            if (index < first || index > last)
                leaving.Add(index);
        foreach (var index in leaving)
        {
            PutAway(shown[index]);
            shown.Remove(index);
        }
        leaving.Clear();
        for (var index = first; index <= last; index++)
        {
            if (shown.ContainsKey(index))
                continue;
            var row = spare.Count > 0 ? spare.Pop() : Make();
            row.Active = true;
            shown.Add(index, row);
            Put(row, Margin + index * step);
            Adapter.Bind(row, index);
        }
    }

    Element Make()
    {
        var row = Adapter!.Create();
        Scroll.Content.Add(row);
        return row;
    }

    void Put(Element row, float at)
    {
        var size = row.Size;
        var anchor = Axis == 1 ? new Vector2(0.5f, 1) : new Vector2(0, 0.5f);
        (row.AnchorMin, row.AnchorMax) = (anchor, anchor);
        row.Size = size;
        row.AnchoredPosition = Axis == 1 ? new(0, -at - (1 - row.Pivot.Y) * size.Y) : new(at + row.Pivot.X * size.X, 0);
    }

    void PutAway(Element row)
    {
        row.Active = false;
        spare.Push(row);
    }
}
