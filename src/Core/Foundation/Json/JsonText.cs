namespace Quorvel.Qson;

/// <summary>
/// JSON text to a tree of <c>Dictionary&lt;string, object?&gt;</c>, <c>List&lt;object?&gt;</c>, text, long, double, bool and
/// null, and back.
/// </summary>
public static class JsonText
{
    /// <summary>The first value of the text; null when it holds none that can be read.</summary>
    public static object? Read(string? text) => new JsonTextReader(text).Read();

    /// <summary>The tree as JSON without blanks; everything outside printable ASCII is escaped.</summary>
    public static string Write(object? value) => new JsonTextWriter().Write(value);
}
