namespace Quorvel.Pelliwick.Util;

using System.Runtime.CompilerServices;

/// <summary>
/// What a running game remembers. Whatever a game starts finds the same home, on whichever thread; a program that begins none has
/// one for everything.
/// </summary>
public sealed class Home
{
    static readonly Home Shared = new();
    static readonly AsyncLocal<Home?> Own = new();
    static int places;

    object?[] things = [];

    internal static Home Current => Own.Value ?? Shared;

    /// <summary>Whatever is called or started from here on remembers nothing of what was before.</summary>
    public static void Begin() => Own.Value = new();

    internal static int NewPlace() => Interlocked.Increment(ref places) - 1;

    internal object? this[int place] => place < things.Length ? things[place] : null;

    /// <summary>Lets a thing move in, unless another thread was faster.</summary>
    internal object Add(int place, Func<object> make)
    {
        lock (this)
        {
            if (this[place] is { } known)
                return known;
            var thing = make();
            if (place >= things.Length)
                Array.Resize(ref things, places);
            Volatile.Write(ref things[place], thing);
            return thing;
        }
    }
}

/// <summary>Stands where a static field would, and holds a value for each game.</summary>
/// <param name="first">Makes the value with which a game begins.</param>
public sealed class Kept<T>(Func<T>? first = null)
{
    readonly int place = Home.NewPlace();

    public ref T Value
    {
        get
        {
            var home = Home.Current;
            // Nothing else ever stands at this place.
            return ref Unsafe
                .As<Thing>(home[place] ?? home.Add(place, () => new Thing(first is null ? default! : first())))
                .Value;
        }
    }

    sealed class Thing(T value)
    {
        public T Value = value;
    }
}
