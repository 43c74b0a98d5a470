namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>Lets the player try a new power-up.</summary>
public interface IPowerupTour
{
    void DidUsePowerup();

    /// <summary>The keyboard shows only the letters of the answer.</summary>
    void DidUseAnagramPowerup();
}
