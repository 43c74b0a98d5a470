namespace Quorvel.Engine;

/// <summary>What the engine has to say; the program decides where it goes.</summary>
public static class Log
{
    /// <summary>Hears every line of every stage and, when something failed, the exception.</summary>
    public static event Action<string, Exception?>? Written;

    public static void Write(string text) => Tell(text, null);

    /// <summary>Tells of an exception that was caught; the loop goes on.</summary>
    public static void Fault(string where, Exception fault)
    {
        if (!Tell(where, fault))
            Console.Error.WriteLine($"{where}: {fault}");
    }

    static bool Tell(string text, Exception? fault)
    {
        Written?.Invoke(text, fault);
        return Stage.Current?.Tell(text, fault) == true || Written is not null;
    }
}
