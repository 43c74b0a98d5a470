/*
 * Forwards input from the map to whichever state is on top when the call arrives, so the same tap
 * can have different results. Closing the group dialog, for example, pops ModalFasesState, but
 * makes ProgressAnimationState go on to the pin. No input is queued or kept here.
 */
namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Domain;

/// <summary>Hands what the player does to the state on top.</summary>
public sealed class MapStateManager(MapBaseState baseState)
    : BaseStateManager<MapBaseState, MapStateContext>(baseState),
        IMapNagHandler
{
    /// <summary>
    /// Like the other handlers, this needs a state on the stack: the result of CurrentState is used
    /// without a null check.
    /// </summary>
    public void GoToShop() => CurrentState()!.GoToShop();

    public void OnClickOptionsMenu() => CurrentState()!.OnClickOpenOptionsMenu();

    public void OnBack() => CurrentState()!.OnBack();

    /// <summary>
    /// The group is not passed on; ModalFasesState adds its own, and ProgressAnimationState takes
    /// CurrentGroupIndice.
    /// </summary>
    public void OnClickPlay(Guid puzzleGUID, int puzzleIndex, float progress) =>
        CurrentState()!.OnClickPlay(puzzleGUID, puzzleIndex, progress);

    public void OnModalFasesClose() => CurrentState()!.OnModalFasesClose();

    public void OnClickGroupButton(GrupoDeFases grupo, bool isUnlocked, Vector2 labelPosition) =>
        CurrentState()!.OnClickGroupButton(grupo, isUnlocked, labelPosition);

    public void OnClickGoToNextMap() => CurrentState()!.OnClickGoToNextMap();

    public void OnClickGoToPrevMap() => CurrentState()!.OnClickGoToPrevMap();

    public void OnAlertModalClosed() => CurrentState()!.OnAlertModalClosed();

    public void OnCollectModalClosed() => CurrentState()!.OnCollectModalClosed();

    public void OnFacebookLogin() => CurrentState()!.OnFacebookLogin();

    public void OnClickClueScannerNag(BaseNagController nag) => CurrentState()!.OnClickClueScannerNag(nag);

    public void OnClickSecretMessageNag(BaseNagController nag) => CurrentState()!.OnClickSecretMessageNag(nag);

    public void OnClickCollectNag(BaseNagController nag) => CurrentState()!.OnClickCollectNag(nag);

    public void OnClickAnniversaryNag(BaseNagController nag) => CurrentState()!.OnClickAnniversaryNag(nag);

    public void OnClickCrosswordsNag(BaseNagController nag) => CurrentState()!.OnClickCrosswordsNag(nag);

    public void OnClickMultiplayerNag(BaseNagController nag) => CurrentState()!.OnClickMultiplayerNag(nag);
}
