namespace Quorvel.Pelliwick.Controller.MenuTop;

using System;

/// <summary>Whether a film can be watched for free coins now.</summary>
public interface IFreeCoinsOffer
{
    /// <summary>Hears whether there is a film.</summary>
    event Action<bool> AvailabilityChanged;

    /// <summary>The shop button may promise free coins on this screen.</summary>
    /// <param name="duringPuzzle">Asked on the screen of a puzzle, where other rules hold.</param>
    bool CanShowBadge(bool duringPuzzle);
}
