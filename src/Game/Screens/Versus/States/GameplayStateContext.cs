namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>What the phases of a match share.</summary>
public sealed class GameplayStateContext(
    PuzzleMultiplayerMatchController? matchController = null,
    MatchmakingController? matchmakingController = null,
    IPuzzleMultiplayerService? service = null,
    IPuzzleMultiplayerMatch? puzzleMatch = null
)
{
    public PuzzleMultiplayerMatchController MatchController { get; } = matchController!;

    public MatchmakingController MatchmakingController { get; } = matchmakingController!;

    /// <summary>Null until an opponent is found.</summary>
    public IPuzzleMultiplayerService Service { get; } = service!;

    /// <summary>Null until the puzzle has come.</summary>
    public IPuzzleMultiplayerMatch PuzzleMatch { get; } = puzzleMatch!;

    public bool OpponentLeft { get; private set; }

    public bool ConnectionLost { get; private set; }

    public bool PlayingSolo { get; private set; }

    /// <summary>The screen is being left: whatever still comes is too late.</summary>
    public bool Left { get; set; }

    /// <summary>The open question whether to leave, or null.</summary>
    public AlertModalController? ModalLeaveMatch { get; private set; }

    public IStreakService? StreakService { get; private set; }

    public void SetOpponentLeft() => OpponentLeft = true;

    public void SetConnectionLost() => ConnectionLost = true;

    public void SetPlayingSolo() => PlayingSolo = true;

    public void SetModalLeaveMatch(AlertModalController modal) => ModalLeaveMatch = modal;

    public void RemoveModalLeaveMatch() => ModalLeaveMatch = null;

    /// <summary>Once a match: who was left alone and finishes the puzzle sees what the day brought then.</summary>
    public void StartStreakFlow()
    {
        if (StreakService is not null)
            return;
        StreakService = new StreakService();
        StreakService.StartPuzzleCompleteFlow();
    }

    /// <summary>A new beginning on the same screen.</summary>
    public GameplayStateContext Renew(IPuzzleMultiplayerService? newService = null, IPuzzleMultiplayerMatch? match = null) =>
        new(MatchController, MatchmakingController, newService, match);
}
