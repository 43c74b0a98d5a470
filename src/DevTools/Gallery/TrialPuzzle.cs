/*
 * Lets a puzzle board run without the real game around it, by playing both its scene and its
 * services. Events such as solving, restarting and leaving go to callbacks that the creator must
 * supply, while saving and tracking do nothing. Input blocking is left to the given controller,
 * and actions that wait for its release are queued here.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain;

/// <summary>Stands in for the screen around a board and for the player's records; it keeps nothing.</summary>
sealed class TrialPuzzle(ILanguage language, InputBlockerController blocker) : IPuzzleScene, IPuzzleServices
{
    /// <summary>
    /// Filled by DoActionWhenUnblocked and emptied by UnblockInput, first in, first out.
    /// </summary>
    readonly Queue<Action> toDoWhenUnblocked = new();
    readonly Device device = new();

    public required Action Solved { get; init; }

    public required Action Restarted { get; init; }

    public required Action Left { get; init; }

    public required Action OutOfCoins { get; init; }

    public bool IsInputBlocked => blocker.IsInputBlocked;

    public Guid BlockInput() => blocker.BlockInput();

    /// <summary>
    /// Takes the token that BlockInput returned. While the controller answers false, the waiting
    /// actions stay queued. An action leaves the queue before it runs, and one that it adds
    /// meanwhile still runs in the same loop.
    /// </summary>
    public void UnblockInput(Guid token)
    {
        if (!blocker.UnblockInput(token))
            return;
        while (toDoWhenUnblocked.TryDequeue(out var action))
            action();
    }

    public void DoActionWhenUnblocked(Action action) => toDoWhenUnblocked.Enqueue(action);

    public required Element PuzzleAssistantHolder { get; init; }

    public void UpdateMenuTop() { }

    public void ShowOutOfCoins() => OutOfCoins();

    public void OnPuzzleAnswered() { }

    public void ShowModalPuzzleComplete() => Solved();

    public void ShowRestartModal() => Restarted();

    public void OnContinueClick() => Left();

    public ILanguage GetPlayerLanguage() => language;

    public Device GetDevice() => device;

    /// <summary>
    /// A fresh object for every call, unlike the device, which stays the same for the life of this
    /// object.
    /// </summary>
    public TestePropagacao GetTestePropagacao() => new();

    public bool KoreanShouldPropagateConsonantOnly() => false;

    public bool HasTypoValidation() => true;

    public IPowerupServices Powerups { get; } = new TrialPowerups();

    public void Save(Puzzle puzzle) { }

    public void Vitoria(PuzzleController board) { }

    public void TrackClue(ClueStep step, PuzzleController board, Guid from) { }

    public void TrackAnagramSuccess() { }

    public void TrackFirstPuzzle(int correctWords) { }
}
