namespace Quorvel.Pelliwick.State.Map.JogadaGuiada;

using Quorvel.Pelliwick.State.Interface;

/// <summary>A hand shows where the first puzzles are. It stays until the player has opened them.</summary>
public sealed class TutorialClickPinState(MapStateContext context) : MapBaseState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        Context.SceneController.ShowTutorialClickingHand(Context.PlayerProgress.GrupoDeFases);
        Manager.PopState();
    }
}
