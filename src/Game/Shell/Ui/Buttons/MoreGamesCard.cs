/*
 * Gives a ready-built card the name, click and look of one game. Setup asks GetMoreGames for a
 * paint and an icon, then puts the paint's face on the background and its lip on the box below.
 */
namespace Quorvel.Pelliwick.Controller.UI;

/// <summary>Leads to another game of the house.</summary>
public sealed class MoreGamesCard : Component
{
    public required Box Background { get; init; }

    /// <summary>Shows below the background.</summary>
    public required Box Lip { get; init; }

    public required Picture Icon { get; init; }

    public required Label Text { get; init; }

    public required Button Button { get; init; }

    public void Setup(QuorvelGame type, string name, Action onClick)
    {
        // Looked up first, so that an unknown game throws before the card has changed.
        var look = MoreGamesProperties.GetMoreGames(type);
        Button.OnClickCallback = onClick;
        Text.Text = name;
        (Background.Fill, Lip.Fill, Icon.Sprite) = (look.Background.Face, look.Background.Lip, look.Icon);
    }
}

/// <summary>How the cards of the other games look.</summary>
public static class MoreGamesProperties
{
    /// <summary>
    /// A game needs its own arm here before a card can show it; others end in the
    /// ArgumentException.
    /// </summary>
    public static MoreGamesParam GetMoreGames(QuorvelGame type) =>
        type switch
        {
            QuorvelGame.LETTER_LAGOON => new(ButtonPaint.Red, "packs/islands"),
            QuorvelGame.FURRY_PAIRS => new(ButtonPaint.Purple, "packs/pets"),
            QuorvelGame.NUMBER_GARDEN => new(ButtonPaint.Blue, "packs/garden"),
            QuorvelGame.PIZZA_SUMS => new(ButtonPaint.Green, "packs/pizza"),
            _ => throw new ArgumentException("Nao existe este tipo de card"),
        };
}

public sealed record MoreGamesParam(ButtonPaint Background, Sprite Icon);
