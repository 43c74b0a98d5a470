namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>The screen of a puzzle, as the party at its end knows it.</summary>
public interface IPuzzleCompleteScreen
{
    /// <summary>There is no way back until everything was told.</summary>
    bool IsInPuzzleCompleteAnimationState { get; }

    Guid PuzzleId { get; }

    /// <summary>-1 and -1 for a puzzle that lies elsewhere.</summary>
    (int World, int Group) PlaceOnMap { get; }

    /// <summary>Null where there is nothing to share.</summary>
    Uri? ShareAddress { get; }

    void OnContinueClick();

    void OnViewPuzzleClick();

    void RateCifra(ICifra cifra, bool fun);
}
