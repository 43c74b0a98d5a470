namespace Quorvel.Engine;

/// <summary>The text that was copied; while a window is open, the system's own.</summary>
public static class Clipboard
{
    static string kept = "";

    public static string Text
    {
        get => Window.Current is null ? kept : Window.ReadClipboard();
        set
        {
            kept = value;
            if (Window.Current is not null)
                Window.WriteClipboard(value);
        }
    }
}
