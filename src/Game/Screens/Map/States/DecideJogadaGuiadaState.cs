/*
 * Pushes the first tutorial that is due, or swaps to MapNavigationState when there is none. Once a
 * tutorial pops, Resume goes on to the map without looking for another.
 * TutorialMultiplayerNagState is the exception: ModalMultiplayerState is pushed after it.
 */
namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.State.Interface;
using Quorvel.Pelliwick.State.Map.JogadaGuiada;

/// <summary>Explains something on the map, if it is time for that.</summary>
public sealed class DecideJogadaGuiadaState(MapStateContext context) : MapBaseState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        if (FindTutorial() is { } tutorial)
            Manager.PushState(tutorial);
        else
            GoOn();
    }

    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        if (exitValue.SourceState == typeof(TutorialMultiplayerNagState))
            Manager.PushState(new ModalMultiplayerState(Context));
        else
            GoOn();
    }

    void GoOn() => Manager.SwapState(new MapNavigationState(Context));

    /// <summary>
    /// The order is the priority. An open group dialog rules out every tutorial, and the pin is
    /// explained in world 1 while the player's progress is still there too.
    /// </summary>
    MapBaseState? FindTutorial() =>
        Context.ModalFasesOpen ? null
        : PlayerService.GetDevice().MostrarJogadaGuiadaMapa && Context is { CurrentWorldNumber: 1, PlayerProgress.Mundo: 1 }
            ? new TutorialClickPinState(Context)
        : Context.MultiplayerService.ShouldShowProfileOpenTutorial() ? new TutorialProfileState(Context)
        : Context.MultiplayerService.ShouldShowTutorialMultiplayerNag() ? new TutorialMultiplayerNagState(Context)
        : null;
}
