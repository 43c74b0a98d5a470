/*
 * Passes each event of the crossword screen on to the current state and decides nothing itself.
 * What an event does thus depends on which overrides that state has; the empty handlers of the
 * base state swallow the rest.
 */
namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Hands everything that happens on the screen of a crossword to the state it is in.</summary>
public sealed class CrosswordGameplayStateManager()
    : BaseStateManager<CrosswordGameplayBaseState, CrosswordGameplayStateContext>(new(new())),
        ICrosswordGameplayStateManager
{
    /// <summary>
    /// Looked up anew for each event, so one that follows a change of state reaches the new state.
    /// There must be a current state, or the call fails.
    /// </summary>
    CrosswordGameplayBaseState Now => CurrentState()!;

    public void OnClickCifra(ICifraCrosswordTransform cifra) => Now.OnClickCifra(cifra);

    public void OnClickSlot(Vector2 cell) => Now.OnClickSlot(cell);

    public void OnClickNextCifra() => Now.OnClickNextCifra();

    public void OnClickPreviousCifra() => Now.OnClickPreviousCifra();

    public void OnKeyboardKeyPressed(string key) => Now.OnKeyboardKeyPressed(key);

    public void OnPowerupPointerDown(BasePowerupController powerup) => Now.OnPowerupPointerDown(powerup);

    public void OnPowerupDrop(Vector2? cell) => Now.OnPowerupDrop(cell);

    public void OnBackRequested() => Now.OnBackRequest();

    public void OnClickOpenOptionsMenu() => Now.OnClickOpenOptionsMenu();

    public void OnCloseModalMenu() => Now.OnCloseModalMenu();

    public void OnClickRestartPuzzle() => Now.OnClickRestartPuzzle();

    public void OnClickReportWord() => Now.OnClickReportWord();

    /// <summary>
    /// Pause and resume are not virtual in the states, so they act alike in all of them.
    /// </summary>
    public void OnAppPaused() => Now.OnAppPaused();

    public void OnApplicationResume() => Now.OnApplicationResume();
}
