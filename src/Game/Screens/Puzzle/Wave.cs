namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>Goes along a row of cells from one of them outwards, to both sides at once.</summary>
public static class Wave
{
    public static IEnumerable<Wait> From(int start, int cells, double step, Action<int> act)
    {
        act(start);
        yield return Wait.Seconds(step);
        foreach (var wait in Around(start, cells, step, act))
            yield return wait;
    }

    /// <summary>Leaves out the cell in the middle.</summary>
    public static IEnumerable<Wait> Around(int middle, int cells, double step, Action<int> act)
    {
        for (int next = middle + 1, previous = middle - 1; next < cells || previous >= 0; next++, previous--)
        {
            if (next < cells)
                act(next);
            if (previous >= 0)
                act(previous);
            if (next + 1 < cells || previous > 0)
                yield return Wait.Seconds(step);
        }
    }
}
