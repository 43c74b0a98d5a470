namespace Quorvel.Pelliwick.Controller;

/// <summary>Hears what the player says of a clue.</summary>
public interface IRateCifraControllerListener
{
    void OnClickRate(ICifra cifra, bool fun);

    /// <summary>
    /// The player wants to report the clue; once that is done, the panel is told by <see
    /// cref="RateCifraController.CifraReported"/>.
    /// </summary>
    void OnClickReport();

    /// <summary>The panel has gone.</summary>
    void OnRateAnimationCompleted();

    void OnAppearAnimationCompleted();

    bool ShouldShowThanksAfterReview();
}
