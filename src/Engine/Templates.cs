namespace Quorvel.Engine;

/// <summary>Scenes and templates by the path under which code asks for them.</summary>
public static class Templates
{
    static readonly Dictionary<string, Func<Element>> Makers = [];

    public static IEnumerable<string> Paths => Makers.Keys;

    public static void Add(string path, Func<Element> make) => Makers.Add(path, make);

    /// <summary>Puts something else under a path, as a test does that has no need of the real thing.</summary>
    /// <returns>Undoes it.</returns>
    public static Action Replace(string path, Func<Element> make)
    {
        var before = Makers.GetValueOrDefault(path);
        Makers[path] = make;
        return () =>
        {
            if (before is null)
                Makers.Remove(path);
            else
                Makers[path] = before;
        };
    }

    public static bool Has(string path) => Makers.ContainsKey(path);

    /// <summary>Makes a new copy; it comes to life when it is added to a living element.</summary>
    public static Element Make(string path) =>
        Makers.TryGetValue(path, out var make)
            ? make()
            : throw new KeyNotFoundException($"There is no scene or template \"{path}\".");

    /// <summary>Makes a new copy in a later frame, as code expects that waits for a file.</summary>
    public static async Task<Element> Load(string path)
    {
        await Task.Yield();
        return Make(path);
    }
}
