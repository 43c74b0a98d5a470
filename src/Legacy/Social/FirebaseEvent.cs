namespace Quorvel.Service.Util;

/// <summary>Something to be counted, and its circumstances.</summary>
public sealed class FirebaseEvent(string name, IEnumerable<KeyValuePair<string, string>> parameters)
{
    public FirebaseEvent()
        : this("", []) { }

    public string Name { get; } = name;

    public Dictionary<string, string> Parameters { get; } = new(parameters);
}
