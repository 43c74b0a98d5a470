namespace Quorvel.Pelliwick.State.Map;

using System;
using System.Numerics;
using Quorvel.Pelliwick.Domain;

/// <summary>Hands what the player does to the state on top.</summary>
public sealed class MapStateManager(MapBaseState baseState) : BaseStateManager<MapBaseState, MapStateContext>(baseState)
{
    public void GoToShop() => CurrentState()!.GoToShop();

    public void OnClickOptionsMenu() => CurrentState()!.OnClickOpenOptionsMenu();

    public void OnBack() => CurrentState()!.OnBack();

    public void OnClickPlay(Guid puzzleGUID, int puzzleIndex, float progress) => CurrentState()!.OnClickPlay(puzzleGUID, puzzleIndex, progress);

    public void OnModalFasesClose() => CurrentState()!.OnModalFasesClose();

    public void OnClickGroupButton(GrupoDeFases grupo, bool isUnlocked, Vector2 labelPosition) => CurrentState()!.OnClickGroupButton(grupo, isUnlocked, labelPosition);

    public void OnClickGoToNextMap() => CurrentState()!.OnClickGoToNextMap();

    public void OnClickGoToPrevMap() => CurrentState()!.OnClickGoToPrevMap();

    public void OnAlertModalClosed() => CurrentState()!.OnAlertModalClosed();

    public void OnCollectModalClosed() => CurrentState()!.OnCollectModalClosed();

    public void OnFacebookLogin() => CurrentState()!.OnFacebookLogin();
}
