/*
 * Looks up the avatar for the player's group, unlocks it and shows it, then swaps to
 * DecideJogadaGuiadaState; with nothing to give, it swaps at once.
 */
namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.State.Interface;

/// <summary>Gives the player the picture that waits at the group just reached.</summary>
public sealed class UnlockAvatarState(MapStateContext context) : MapBaseState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        var group = Context.PlayerProgress.GrupoDeFases;
        // The world check comes first because AvatarByGroup holds groups of the world on show
        // only.
        if (
            Context.CurrentWorldNumber != Context.PlayerProgress.Mundo
            || !Context.AvatarByGroup.Remove(group, out var avatar)
            || !PlayerProfileService.ShouldUnlockAvatar(avatar)
        )
        {
            End();
            return;
        }
        // Unlocked before the dialog opens, so the gift does not depend on its being closed.
        PlayerProfileService.UnlockProgressAvatar(avatar);
        Context.SceneController.ShowUnlockAvatarModal(group, avatar, WhileCurrent(End));
    }

    void End() => Manager.SwapState(new DecideJogadaGuiadaState(Context));
}
