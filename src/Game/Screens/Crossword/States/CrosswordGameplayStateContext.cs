namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>What the states of a crossword share.</summary>
public sealed class CrosswordGameplayStateContext(
    PuzzleCrosswordSceneController? sceneController = null,
    ICrosswordGameplayService? service = null
)
{
    public PuzzleCrosswordSceneController SceneController { get; } = sceneController!;

    /// <summary>Null until the crossword was found.</summary>
    public ICrosswordGameplayService? Service { get; } = service;

    public IPuzzleCrossword Puzzle => Service!.Puzzle!;

    public IStreakService StreakService { get; private set; } = null!;

    /// <summary>The coins that a video would earn after the puzzle; 0 when none is offered.</summary>
    public int AdRewardForPuzzleComplete { get; private set; }

    /// <summary>The screen is being left: whatever still comes is too late.</summary>
    public bool Left { get; set; }

    public void StartPreSorteioYouWonFlow() =>
        AdRewardForPuzzleComplete = AdService.Instance.CanShowPlacementPuzzleComplete(
            Puzzle.CoinsSpent,
            AdPlacement.PuzzleCompleteCrossword
        );

    public void StartStreakFlow()
    {
        StreakService = new StreakService();
        StreakService.StartPuzzleCompleteFlow();
    }
}
