namespace Quorvel.Pelliwick.View.BookLibrary;

using System.Globalization;

/// <summary>The level of the library, and how far the next one is.</summary>
public sealed class LevelBarView : Component
{
    public required Label Level { get; init; }

    public required ProgressBar ProgressBar { get; init; }

    public void Setup(int level, float progress)
    {
        Level.Text = level.ToString(CultureInfo.InvariantCulture);
        ProgressBar.Value = progress;
    }
}
