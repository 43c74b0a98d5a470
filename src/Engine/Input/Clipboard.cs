namespace Quorvel.Engine;

/// <summary>The text that was copied; while a window is open, the system's own.</summary>
public static class Clipboard
{
    public static string Text
    {
        get => Window.Current is null ? Stage.Current.Copied : Window.ReadClipboard();
        set
        {
            Stage.Current.Copied = value;
            if (Window.Current is not null)
                Window.WriteClipboard(value);
        }
    }
}
