namespace Quorvel.Engine;

using System.Collections.Concurrent;

/// <summary>Scenes and templates by the path under which code asks for them.</summary>
public static class Templates
{
    static readonly ConcurrentDictionary<string, Func<Element>> Makers = [];

    public static IEnumerable<string> Paths => Makers.Keys;

    public static void Add(string path, Func<Element> make)
    {
        if (!Makers.TryAdd(path, make))
            throw new ArgumentException($"There are two templates \"{path}\".");
    }

    /// <summary>Puts something else under a path of this stage, as a test does that has no need of the real thing.</summary>
    public static void Replace(string path, Func<Element> make) => Stage.Current.Templates[path] = make;

    public static bool Has(string path) => Find(path) is not null;

    /// <summary>Makes a new copy; it comes to life when it is added to a living element.</summary>
    public static Element Make(string path) =>
        (Find(path) ?? throw new KeyNotFoundException($"There is no scene or template \"{path}\"."))();

    /// <summary>Makes a new copy in a later frame, as code expects that waits for a file.</summary>
    public static async Task<Element> Load(string path)
    {
        await Task.Yield();
        return Make(path);
    }

    static Func<Element>? Find(string path) => Stage.Current?.Templates.GetValueOrDefault(path) ?? Makers.GetValueOrDefault(path);
}
