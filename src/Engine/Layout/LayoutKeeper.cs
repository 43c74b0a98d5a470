/*
 * Collects elements whose layout is out of date and settles them in rounds. Mark adds to a set;
 * each round empties it, sizes groups from the deepest up and then places children from the top
 * down. Marks made during a round wait for the next one, and what is left after twelve rounds is
 * dropped.
 */
namespace Quorvel.Engine;

/// <summary>Knows which layout groups have to place their children anew, and does it when somebody asks for a size.</summary>
sealed class LayoutKeeper(Stage stage)
{
    const int MostRounds = 12;

    readonly HashSet<Element> marked = [];
    readonly List<(int Depth, Element Element)> round = [];
    bool settling;

    public bool Dirty => marked.Count > 0 && !settling;

    public void Mark(Element element)
    {
        if (marked.Add(element))
            element.Redraw();
    }

    public void Settle()
    {
        if (settling)
            return;
        settling = true;
        try
        {
            for (var i = 0; i < MostRounds && marked.Count > 0; i++)
                Round();
            marked.Clear();
        }
        finally
        {
            settling = false;
        }
    }

    void Round()
    {
        round.Clear();
        foreach (var element in marked)
            if (element.Stage == stage && (element.LayoutGroup is not null || element.AspectFit is not null))
                round.Add((Depth(element), element));
        // Emptied before Fit and Arrange run, so that the marks they cause survive for the next
        // round.
        marked.Clear();
        // A parent measures its children in Fit, so they have to be sized first; the second loop
        // walks the list backwards because Arrange may resize them.
        round.Sort(static (a, b) => b.Depth.CompareTo(a.Depth));
        foreach (var (_, element) in round)
            if (element.LayoutGroup is { Active: true } group)
                Element.Guard(group, static one => ((LayoutGroup)one).Fit());
        for (var i = round.Count - 1; i >= 0; i--)
        {
            var element = round[i].Element;
            element.AspectFit?.Apply();
            if (element.LayoutGroup is { Active: true } group)
                Element.Guard(group, static one => ((LayoutGroup)one).Arrange());
        }
    }

    static int Depth(Element element)
    {
        var depth = 0;
        for (var at = element.Parent; at is not null; at = at.Parent)
            depth++;
        return depth;
    }
}
