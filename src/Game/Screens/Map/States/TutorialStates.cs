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

/// <summary>Points at the player's own picture, until it is tapped.</summary>
public sealed class TutorialProfileState(MapStateContext context) : MapBaseState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        Context.SceneController.ShowProfileTutorial(
            WhileCurrent(() =>
            {
                PlayerService.SetCompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_OPEN_PROFILE);
                Manager.PopState();
            })
        );
    }
}

/// <summary>Points at the invitation to a duel, until it is tapped.</summary>
public sealed class TutorialMultiplayerNagState(MapStateContext context) : MapBaseState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        Context.SceneController.ShowNagMultiplayerTutorial(
            WhileCurrent(() =>
            {
                PlayerService.SetCompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_NAG_MULTIPLAYER);
                AnalyticsService.MpTutorialEnded();
                Manager.PopState();
            })
        );
    }
}
