namespace Quorvel.Engine;

/// <summary>The text that was copied; while a window is open, the system's own.</summary>
public static class Clipboard
{
    static string kept = "";

    internal static ISystemClipboard? System { get; set; }

    public static string Text
    {
        get => System?.Read() ?? kept;
        set
        {
            kept = value;
            System?.Write(value);
        }
    }
}

interface ISystemClipboard
{
    string Read();

    void Write(string text);
}
