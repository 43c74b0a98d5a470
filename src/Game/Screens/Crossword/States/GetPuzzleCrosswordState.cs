/*
 * Fetches the crossword of a date and fase and chooses the state that play begins in. On success
 * Play builds the board and swaps in a state with a new context that carries the service. On
 * failure a modal offers to leave or to try again, and a new try is a new state of this type with
 * the same values.
 */
namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.State.Interface;

/// <summary>The crossword is fetched. There is no way back meanwhile.</summary>
/// <param name="onComplete">The board can be seen.</param>
public sealed class GetPuzzleCrosswordState(
    CrosswordGameplayStateContext context,
    int year,
    int month,
    int day,
    int fase,
    Action? onComplete
) : CrosswordGameplayBaseState(context)
{
    public override void Initialize(IStateManager<CrosswordGameplayBaseState, CrosswordGameplayStateContext> manager)
    {
        base.Initialize(manager);
        var service = new CrosswordGameplayService();
        service.UpdateCrosswordPuzzle(day, month, year, fase, (ok, errorCode) =>
        {
            // The answer may come after the screen is gone, and there is then nothing left to
            // build or to tell.
            if (!Screen.Exists)
                return;
            if (ok)
                Play(new(Screen, service));
            else
                AlertModalManager.Instance.ShowNoInternetModalCustomText(
                    ExitScene,
                    TryAgain,
                    Localizable.GetTranslation("crossword_gameplay_request_error"),
                    errorCode!
                );
        });
    }

    public override void OnBackRequest() { }

    /// <summary>
    /// Hands onComplete on to the next try, since a failed one has not called it.
    /// </summary>
    void TryAgain() =>
        PreloaderController.Instance.Show(
            PreloaderController.LoadMode.LOAD,
            () => Manager.SwapState(new GetPuzzleCrosswordState(Context, year, month, day, fase, onComplete)),
            stopMusic: false
        );

    void Play(CrosswordGameplayStateContext playing)
    {
        // Comes first, because the states swapped in below draw on the board as they start.
        Screen.BuildMatch(playing.Service!);
        AnalyticsService.GameplayOpen(playing.Puzzle);
        playing.Service!.SessionStart();
        var complete = playing.Puzzle.IsComplete();
        // A solved puzzle skips the guided tour even for a new player, as the tour needs a clue
        // still to be solved.
        if (complete || PlayerService.CompletedJogadaGuiada(JogadaGuiadaType.JOGADA_GUIADA_CROSSWORD))
        {
            if (!complete)
                Screen.ZuzozurOfferHolder.Init(playing.Puzzle);
            // Takes the new context, not this state's own, since typing reads the puzzle through
            // its service.
            Manager.SwapState(new TypingOnCifraCrosswordState(playing));
        }
        else
            Manager.SwapState(new JogadaGuiadaSelectSlotCrosswordState(playing));
        onComplete?.Invoke();
    }
}
