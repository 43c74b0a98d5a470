namespace Quorvel.Pelliwick.Controller.Puzzle;

using System.Globalization;

/// <summary>The badge with how many power-ups of a kind there are.</summary>
public sealed class PowerupDisplayController : Component
{
    const int MostShown = 999;

    public required Label Label { get; init; }

    public void SetValue(int value)
    {
        Label.Text = value > MostShown ? $"{MostShown}+" : value.ToString(CultureInfo.InvariantCulture);
        (Label.Size, Element.X) = Label.Text.Length > 2 ? (18, -6) : (20, -10);
    }
}
