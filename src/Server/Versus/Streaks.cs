namespace Quorvel.Pelliwick.Server.Versus;

using System.Globalization;

/// <summary>How often in a row a player has won.</summary>
sealed class Streaks
{
    public int Best { get; set; }
    public int Current { get; set; }
    public int WeekBest { get; set; }
    public int WeekCurrent { get; set; }

    /// <summary>The year and week for which the week's figures stand.</summary>
    public int Week { get; set; }

    /// <summary>A draw ends no streak and adds nothing to it.</summary>
    public void Count(bool won, bool draw, DateTime now)
    {
        var week = (ISOWeek.GetYear(now) * 100) + ISOWeek.GetWeekOfYear(now);
        if (week != Week)
            (Week, WeekBest, WeekCurrent) = (week, 0, 0);
        if (draw)
            return;

        Current = won ? Current + 1 : 0;
        WeekCurrent = won ? WeekCurrent + 1 : 0;
        Best = int.Max(Best, Current);
        WeekBest = int.Max(WeekBest, WeekCurrent);
    }
}
