namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Vfx;

/// <summary>A menu that fills the screen and has music of its own. It is gone once it has moved away.</summary>
public abstract class FullScreenMenu : BackableBehaviour
{
    bool closing;

    /// <summary>Swallows touches while something moves.</summary>
    public required InputBlockerController InputBlocker { get; init; }

    public override ContextPriority Priority => ContextPriority.MODAL;

    /// <summary>What brings the menu, changes it or takes it away.</summary>
    protected Tween? Moving { get; set; }

    public override void Hide()
    {
        InputBlocker.BlockInput();
        Unload(true);
    }

    /// <param name="reactivateScene">The screen below goes on.</param>
    public void Unload(bool reactivateScene)
    {
        if (closing)
            return;
        closing = true;
        base.Hide();
        SoundManager.Instance?.DoFadeOut();
        SoundManager.Instance?.SwitchToPreviousMusic();
        if (reactivateScene)
            ReactivateScene();
        VfxUtils.KillTween(Moving);
        Moving = Leave().Then(Element.Destroy);
    }

    protected virtual void ReactivateScene() => SceneController.Current?.OnModalMenuClosed();

    protected abstract Tween Leave();

    protected override void Destroyed() => VfxUtils.KillTween(Moving);
}
