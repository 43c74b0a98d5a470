namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.State.Interface;

/// <summary>The dialog of a group is open.</summary>
/// <param name="backFromPuzzle">It was opened when the player came back from a puzzle of the group.</param>
public sealed class ModalFasesState(bool backFromPuzzle, int grupo, MapStateContext context) : MapBaseState(context)
{
    protected override string Name => "ModalFaseState";

    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        Context.OpenModalFases(backFromPuzzle, grupo);
    }

    public override void OnModalFasesClose()
    {
        Context.ModalFasesOpen = false;
        Manager.PopState();
    }

    public override void OnBack() => OnModalFasesClose();

    public override void OnClickPlay(Guid puzzleGUID, int puzzleIndex, float progress) =>
        Manager.PushState(new GoingToPuzzleAdState(puzzleGUID, grupo, puzzleIndex, progress, Context));
}
