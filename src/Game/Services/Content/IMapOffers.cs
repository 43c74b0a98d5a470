namespace Quorvel.Pelliwick.Service.Interface;

/// <summary>What the dialogs of the map ask of features that the game can be without.</summary>
public interface IMapOffers
{
    bool CanOfferClueScanner(int puzzleCompleted) => false;

    /// <summary>The player could write secret messages, and does not know it yet.</summary>
    bool CanOfferSecretMessage => false;
}
