namespace Quorvel.Engine;

/// <summary>What the engine has to say; the program decides where it goes.</summary>
public static class Log
{
    /// <summary>Hears every line and, when something failed, the exception.</summary>
    public static event Action<string, Exception?>? Written;

    public static void Write(string text) => Written?.Invoke(text, null);

    /// <summary>Tells of an exception that was caught; the loop goes on.</summary>
    public static void Fault(string where, Exception fault)
    {
        if (Written is null)
            Console.Error.WriteLine($"{where}: {fault}");
        else
            Written.Invoke(where, fault);
    }
}
