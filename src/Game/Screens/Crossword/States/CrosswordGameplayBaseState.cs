/*
 * Holds what the crossword states have in common: access to screen, board, service and puzzle, the
 * way out, and the playing of verdicts. Input handlers are mostly empty here, so a state reacts
 * only to the input it overrides. Leaving takes two steps: OnBackRequest pushes an advertisement
 * state, and when that one pops, Resume calls ExitScene. Callbacks that outlive their state go
 * through IfStillHere, which relies on Context.Left and on the manager's current state.
 */
namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.State.Interface;

/// <summary>A state in which a crossword is. Most of what it does not wait for it drops.</summary>
public class CrosswordGameplayBaseState(CrosswordGameplayStateContext context)
    : BaseState<CrosswordGameplayBaseState, CrosswordGameplayStateContext>(context)
{
    protected override string Name => "GAMEPLAYCROSSWORDSTATE";

    /// <summary>
    /// Hides the inherited property to give the concrete type; the cast fails under any other kind
    /// of manager.
    /// </summary>
    protected new CrosswordGameplayStateManager Manager => (CrosswordGameplayStateManager)base.Manager;

    protected PuzzleCrosswordSceneController Screen => Context.SceneController;

    protected PuzzleCrosswordController Board => Screen.PuzzleCrosswordController;

    /// <summary>
    /// Usable only with a context that was given a service, as GetPuzzleCrosswordState does once
    /// the fetch succeeds. Puzzle below has the same need.
    /// </summary>
    protected ICrosswordGameplayService Service => Context.Service!;

    protected IPuzzleCrossword Puzzle => Context.Puzzle;

    /// <summary>After the closing advertisement the screen is left.</summary>
    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        if (exitValue.SourceState == typeof(InterstitialCrosswordState))
            ExitScene();
    }

    public virtual void OnKeyboardKeyPressed(string key) { }

    public virtual void OnClickSlot(Vector2 cell) { }

    public virtual void OnClickCifra(ICifraCrosswordTransform cifra) { }

    public virtual void OnClickNextCifra() { }

    public virtual void OnClickPreviousCifra() { }

    public virtual void OnPowerupPointerDown(BasePowerupController powerup) { }

    public virtual void OnPowerupDrop(Vector2? cell) { }

    public virtual void OnBackRequest()
    {
        // The session ends at the request itself, before the advertisement starts.
        Service.SessionStop();
        // Pushed rather than swapped, so that this state is still there to be resumed and to leave
        // the screen.
        Manager.PushState(new InterstitialCrosswordState(Context));
    }

    public virtual void OnClickOpenOptionsMenu() { }

    /// <summary>
    /// Unlike Service, the null-tolerant call lets a modal close, or the app pause and resume,
    /// before a crossword is there.
    /// </summary>
    public void OnCloseModalMenu() => Context.Service?.UpdatePlayerPuzzleConfig();

    public virtual void OnClickRestartPuzzle() { }

    public virtual void OnClickReportWord() { }

    public void OnAppPaused() => Context.Service?.SessionStop();

    public void OnApplicationResume() => Context.Service?.SessionStart();

    protected void ExitScene()
    {
        CrashReports.Breadcrumb(
            $"[SCENE] Calling OnBack() from Scene with controller named: {SceneController.Current?.GetType().Name}"
        );
        CleanupBeforeExit();
        GameManager.Instance.ExitScene();
    }

    protected void CleanupBeforeExit()
    {
        // Set before the modals go, so that a guarded callback set off by their removal finds the
        // screen already left.
        Context.Left = true;
        AlertModalManager.Instance.RemoveAll();
    }

    /// <summary>What ends after the player has gone on must not change the state again.</summary>
    protected Action IfStillHere(Action act) =>
        () =>
        {
            // Tested when the callback runs, not when it is made. A state that is covered by
            // another or replaced fails the second test, and its act is dropped, not put off.
            if (!Context.Left && Manager.CurrentState() == this)
                act();
        };

    /// <summary>The clue that runs through a cell, if possible in the direction in which the player types.</summary>
    protected ICifraCrossword? CifraAt(Vector2 cell) =>
        Puzzle
            .Cifras.Where(clue => clue.ContainsSlot(cell))
            .MinBy(clue => clue.CifraTransform.Direction != Puzzle.CurrentDirection);

    /// <summary>Plays what a letter did to a clue beside the one that the player is at.</summary>
    protected void ShowVerdict(
        IValidarCifraResult? result,
        Vector2 cell,
        IReadOnlyList<IPropagacao> propagacoes,
        Action? onComplete = null
    )
    {
        // A letter that settled no crossing clue has no result; onComplete is not called then, so
        // nobody may wait for it here.
        if (result is null)
            return;
        var clue = result.CifraValidada.CifraTransform;
        // An outcome other than these three plays nothing and leaves onComplete uncalled as well.
        switch (result.EstadoDaResposta)
        {
            case EstadoDaResposta.Correta:
                Screen.AnimarRespostaDaCifraCorretaEPropagar(clue, cell, propagacoes, onComplete);
                break;
            case EstadoDaResposta.Incorreta:
                Board.AnimarRespostaDaCifraErrada(clue, cell, onComplete);
                break;
            case EstadoDaResposta.Typo:
                Board.AnimarRespostaDaCifraComTypo(clue, result.TypoResult!, onComplete);
                break;
        }
    }

    /// <summary>The state that plays what came of a whole answer; null while letters are missing.</summary>
    protected CrosswordGameplayBaseState? Judge(ICifraCrosswordTransform cifra, Vector2 cell, IPreenchimentoResult result) =>
        result.ValidarCifraPreenchidaResult?.EstadoDaResposta switch
        {
            EstadoDaResposta.Correta => new CifraCorrectCrosswordState(Context, cifra, cell, result),
            EstadoDaResposta.Incorreta => new CifraWrongCrosswordState(Context, cifra, cell, result),
            EstadoDaResposta.Typo => new CifraTypoCrosswordState(Context, cifra, cell, result),
            _ => null,
        };
}
