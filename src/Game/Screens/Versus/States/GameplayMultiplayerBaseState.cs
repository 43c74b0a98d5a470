/*
 * Gives the phases of a match their shortcuts into the shared context, default handlers for input
 * and messages, timers and the way out. A phase overrides just the handlers it cares about.
 * Callbacks wrapped in IfStillHere do nothing once the phase is no longer current or the screen is
 * being left, and Cleanup stops the waits that After and Every began. By default leaving runs from
 * OnConfirmExit through Leave to InterstitialState, and from there through Resume to ExitScene.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer.Message;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.State.Interface;

/// <summary>A phase of a match. Most of what it does not wait for it drops.</summary>
public partial class GameplayMultiplayerBaseState(GameplayStateContext context)
    : BaseState<GameplayMultiplayerBaseState, GameplayStateContext>(context)
{
    /// <summary>Seconds after which nobody answers any more.</summary>
    protected const double TIMEOUT_WAIT = 30;

    /// <summary>
    /// Holds finished waits too, until EndWaits clears it.
    /// </summary>
    readonly List<Routine> waits = [];

    protected override string Name => "GAMEPLAYMULTIPLAYERSTATE";

    /// <summary>
    /// The cast ties these phases to GameplayStateManager; under another manager the first use
    /// throws.
    /// </summary>
    protected new GameplayStateManager Manager => (GameplayStateManager)base.Manager;

    protected PuzzleMultiplayerMatchController Screen => Context.MatchController;

    protected MatchmakingController Overlays => Context.MatchmakingController;

    protected IPuzzleMultiplayerMatch Match => Context.PuzzleMatch;

    /// <summary>
    /// Throws while the context has no match, so phases before the puzzle has come must not use it.
    /// </summary>
    protected IPuzzleMultiplayer Puzzle => Context.PuzzleMatch.Puzzle;

    protected PuzzleMultiplayerController Board => Screen.PuzzleMultiplayerController;

    public override IStateExitValue Cleanup()
    {
        EndWaits();
        return base.Cleanup();
    }

    /// <summary>After the closing advertisement the screen is left.</summary>
    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        // Other phases that end on top of this one only bring it back; the advertisement alone
        // means that the player is going.
        if (exitValue.SourceState == typeof(InterstitialState))
            ExitScene();
    }

    public virtual void OnKeyboardKeyPressed(string key) { }

    public virtual void OnClickSlot(int cifraIndex, int slotIndex) { }

    public virtual void OnClickCifra(int cifraIndex) { }

    public virtual void OnClickNextCifra() { }

    public virtual void OnClickPreviousCifra() { }

    public void OnClickEmoji(Emoji emoji) => Context.Service.SendEmoji(emoji);

    public virtual void OnRoundTimeEnded() { }

    public virtual void OnBackRequest() { }

    public virtual void OnConfirmExit() => Leave();

    public virtual void OnReceivedPlayerEntry(IPlayerEntry playerEntry) { }

    public virtual void OnReceivedNewRound(INewRound newRound) { }

    /// <summary>One that comes again after the next round has begun here would put old scores over new ones.</summary>
    public virtual void OnReceivedEndRound(IPuzzleMultiplayerMatchResumo matchResumo)
    {
        // Match can be null despite its type, since the context is also made without a puzzle, and
        // then there is nothing to refresh.
        if (Match is null || Match.PlayersTurn())
            return;
        Match.Refresh(matchResumo);
        Screen.SyncAfterEndRound();
    }

    public virtual void OnReceivedSlotFilled(ISlotFilled slotFilled) { }

    public virtual void OnReceivedSlotErased(ISlotErased slotErased) { }

    public virtual void OnReceivedCifraWrong(ICifraWrong cifraWrong) { }

    public virtual void OnReceivedCifraCorrect(ICifraCorrect cifraCorrect) { }

    public virtual void OnReceivedPuzzleComplete(IPuzzleCompleted puzzleCompleted) { }

    public virtual void OnPowerupPointerDown(PowerupController powerup) { }

    /// <param name="cifraIndex">-1 when it was let go elsewhere.</param>
    public virtual void OnPowerupDrop(int cifraIndex, int slotIndex) { }

    public virtual void OnReceivedMatchContent(IPuzzleMultiplayerMatch puzzleMatch) { }

    public void OnReceivedEmoji(Emoji emoji) => Screen.ShowReceivedEmoji(emoji);

    public virtual void OnReceivedRematch(bool response) { }

    /// <summary>
    /// Only notes it in the context, where a later phase can read it. A phase that has to react at
    /// once overrides this.
    /// </summary>
    public virtual void OnReceivedOpponentLeft() => Context.SetOpponentLeft();

    public virtual void OnReceivedWaitingForPuzzle() { }

    public virtual void OnReceivedWaitingForRoundEnd() { }

    public virtual void OnReceivedConnectionLost() => Context.SetConnectionLost();

    /// <summary>Tells the opponent and shows the closing advertisement.</summary>
    protected void Leave()
    {
        // Sent while the service is still subscribed; CleanupBeforeExit ends that after the
        // advertisement.
        Context.Service.SendLeaveMessage();
        // Pushed, not swapped: this phase has to stay beneath, because its Resume is what leaves
        // the scene.
        Manager.PushState(new InterstitialState(Context));
    }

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
        // Set first, so that callbacks set off by the next two steps already find the phase gone.
        Context.Left = true;
        // There is no service when the screen is left from the lobby.
        Context.Service?.Unsubscribe();
        AlertModalManager.Instance.RemoveAll();
    }

    /// <summary>An answer that comes when the match has moved on must not move it again.</summary>
    protected Action IfStillHere(Action act) =>
        () =>
        {
            // Tested when the callback runs, not when it is wrapped, so one wrapper holds good for
            // an answer that comes much later.
            if (StillHere)
                act();
        };

    /// <inheritdoc cref="IfStillHere(Action)"/>
    protected Action<T> IfStillHere<T>(Action<T> act) =>
        value =>
        {
            if (StillHere)
                act(value);
        };

    /// <summary>Acts once, unless the phase has ended by then.</summary>
    protected void After(double seconds, Action act) => waits.Add(Screen.RunDelayed(seconds, IfStillHere(act)));

    /// <summary>Acts again and again until the phase ends.</summary>
    protected void Every(double seconds, Action act)
    {
        // Kept in the list like a single wait, since the loop below has no end of its own and only
        // EndWaits stops it.
        waits.Add(Screen.Run(Steps()));

        IEnumerator<Wait> Steps()
        {
            while (true)
            {
                // Waits before it acts, so the first act comes one interval late. EnterMatchState
                // therefore sends its entry once itself, and with an interval of 2 the repeats
                // follow after about 2, 4 and 6 seconds.
                yield return Wait.Seconds(seconds);
                // While another phase lies on top the act is skipped but the loop runs on, so it
                // takes effect again once this phase is back.
                IfStillHere(act)();
            }
        }
    }

    protected void EndWaits()
    {
        foreach (var wait in waits)
            wait.Stop();
        // Lets EndWaits run twice without harm, as when a phase ends its waits early and Cleanup
        // follows.
        waits.Clear();
    }

    /// <summary>
    /// A phase covered by a pushed one is not current either: its callbacks are dropped, not put
    /// off until it returns.
    /// </summary>
    bool StillHere => !Context.Left && Manager.CurrentState() == this;
}
