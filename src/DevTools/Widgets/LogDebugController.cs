/*
 * Keeps up to 50 lines and writes them all into the label again with each message; the 51st pushes
 * out the first.
 */
namespace Quorvel.UI.Debug;

/// <summary>Shows the last lines that it was told.</summary>
public sealed class LogDebugController : Component
{
    const int MostLines = 50;

    public required Label Text { get; init; }

    public required ScrollView ScrollView { get; init; }

    public List<string> LogsList { get; private set; } = [];

    public void Log(string message)
    {
        if (LogsList.Count >= MostLines)
            LogsList.RemoveAt(0);
        LogsList.Add(message);
        Text.Text = string.Join('\n', LogsList) + "\n";
        ScrollView.VerticalPosition = 0;
    }

    /// <summary>
    /// Starts a new list, so whoever holds the old one keeps its lines.
    /// </summary>
    public void Clear()
    {
        Text.Text = "";
        LogsList = [];
    }
}
