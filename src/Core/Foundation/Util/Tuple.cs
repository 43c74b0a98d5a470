/*
 * Holds a pair with settable items that compares by reference, plus a factory that infers both
 * types.
 */
namespace Quorvel.Pelliwick.Util;

/// <summary>Two things that can be changed.</summary>
public sealed class Tuple<T1, T2>(T1 item1, T2 item2)
{
    public T1 Item1 { get; set; } = item1;

    public T2 Item2 { get; set; } = item2;
}

public static class Tuple
{
    public static Tuple<T1, T2> New<T1, T2>(T1 item1, T2 item2) => new(item1, item2);
}
