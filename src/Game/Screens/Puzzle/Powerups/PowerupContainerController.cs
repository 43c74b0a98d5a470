namespace Quorvel.Pelliwick.Controller.Puzzle;

using System.Globalization;

/// <summary>The frame in which a power-up stands, with how many the player owns, the price of one, or a lock.</summary>
public sealed class PowerupContainerController : Component
{
    bool blocked;

    public required Box Face { get; init; }

    /// <summary>The power-up lives in it.</summary>
    public required Element InnerContainer { get; init; }

    public required Element Token { get; init; }

    public required Label Cost { get; init; }

    public required Element Lock { get; init; }

    public required PowerupDisplayController Display { get; init; }

    public void SetCost(int cost) => Cost.Text = cost.ToString(CultureInfo.InvariantCulture);

    public void Show(bool blocked, int owned)
    {
        this.blocked = blocked;
        Lock.Active = blocked;
        Token.Active = Cost.Element.Active = !blocked && owned < 1;
        Display.Element.Active = !blocked && owned > 0;
        Display.SetValue(owned);
        SetHeld(false);
    }

    /// <summary>Sinks while its power-up is away.</summary>
    public void SetHeld(bool held) => PowerupTemplates.Paint(Face, blocked, held);
}
