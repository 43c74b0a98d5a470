/*
 * Shows the state of one power-up in its frame. UpdateAmount takes the whole state at once and
 * repaints everything from it, so it can be called after any change; Blocked keeps the last lock
 * state for readers.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using System.Globalization;
using Quorvel.Engine;
using Quorvel.Pelliwick.Domain.Interface;
using Quorvel.Pelliwick.Vfx.Figures;

/// <summary>The frame in which a power-up stands, with how many the player owns, the price of one, or a lock.</summary>
public sealed class PowerupContainerController : Component
{
    const int MostShown = 999;

    public required PowerupType Type { get; init; }

    public required Box Face { get; init; }

    /// <summary>The creature.</summary>
    public required Figure Skull { get; init; }

    public required Element Price { get; init; }

    public required Label Cost { get; init; }

    public required Element Lock { get; init; }

    public required Label Amount { get; init; }

    public bool Blocked { get; private set; }

    public void UpdateAmount((int Owned, int Price, bool Blocked) state)
    {
        Blocked = state.Blocked;
        PuzzleTemplates.PaintPowerup(this, Blocked);
        Lock.Active = Blocked;
        // Exactly one of lock, price and amount is visible: a blocked one shows the lock whatever
        // is owned, 0 owned shows the price, 3 owned shows the amount.
        Price.Active = !Blocked && state.Owned < 1;
        Amount.Element.Active = !Blocked && state.Owned > 0;
        Cost.Text = state.Price.ToString(CultureInfo.InvariantCulture);
        // 999 is written out and 1000 becomes "999+". Texts longer than two characters, so from
        // 100 on, get the smaller size.
        Amount.Text = state.Owned > MostShown ? $"{MostShown}+" : state.Owned.ToString(CultureInfo.InvariantCulture);
        (Amount.Size, Amount.Element.X) = Amount.Text.Length > 2 ? (18, -6) : (20, -10);
    }

    /// <summary>Stirs for a moment.</summary>
    public void AnimateIdle() => Skull.Play(PowerupFigures.Stir);
}
