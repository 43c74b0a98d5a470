namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>What a board asks of the screen around it.</summary>
public interface IPuzzleScene
{
    /// <summary>Touches and keys are dropped.</summary>
    bool IsInputBlocked { get; }

    /// <summary>Drops touches and keys until the token comes back.</summary>
    Guid BlockInput();

    void UnblockInput(Guid token);

    /// <summary>Acts as soon as nobody blocks input any more.</summary>
    void DoActionWhenUnblocked(Action action);

    /// <summary>Lies over the whole screen and carries what the player holds.</summary>
    Element PuzzleAssistantHolder { get; }

    /// <summary>The player has fewer coins.</summary>
    void UpdateMenuTop();

    /// <summary>Tells that there are too few coins, and where to get some.</summary>
    void ShowOutOfCoins();

    /// <summary>An answer is right.</summary>
    void OnPuzzleAnswered();

    /// <summary>The board has celebrated its end.</summary>
    void ShowModalPuzzleComplete();

    /// <summary>Asks whether a solved board is to be cleared.</summary>
    void ShowRestartModal();

    /// <summary>Leaves a solved board.</summary>
    void OnContinueClick();
}
