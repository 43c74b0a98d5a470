/*
 * Shows a number of coins in a label, alone or inside a button that passes the number on to it.
 */
namespace Quorvel.Pelliwick.Controller.UI;

using System.Globalization;

/// <summary>Shows the player's coins.</summary>
public sealed class TokenDisplayController : Component
{
    public required Label TokenDisplay { get; init; }

    /// <summary>
    /// The invariant culture gives bare digits for every player, so 1250 becomes "1250".
    /// </summary>
    public void UpdateDisplay(int tokenAmount) => TokenDisplay.Text = tokenAmount.ToString(CultureInfo.InvariantCulture);
}

/// <summary>The player's coins in a button.</summary>
public sealed class TokenTrayController : Component
{
    public required TokenDisplayController TokenDisplay { get; init; }

    public required Button Button { get; init; }

    public Element RectTransform => Element;

    public void Setup(Action? onClick)
    {
        // Null keeps the present handler. Otherwise the old ones are cleared first, so that
        // repeated calls do not make one tap run several.
        if (onClick is null)
            return;
        Button.ClearClicked();
        Button.Clicked += onClick;
    }

    public void UpdateDisplay(int tokenAmount) => TokenDisplay.UpdateDisplay(tokenAmount);
}
