namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.View;
using Button = Quorvel.Pelliwick.Controller.UI.Button;

/// <param name="Text">What the bubble says.</param>
public sealed record NagParts(BaseNagVfx Vfx, NagView View, Group Group, Button Button, Label Text);

/// <summary>A bubble at the side of the map that invites the player to something else.</summary>
public class BaseNagController : Component
{
    Action<BaseNagController>? callback;

    public required NagParts Parts { get; init; }

    /// <summary>Runs when a tapped bubble has answered, once; to be set by whoever hears of the tap.</summary>
    public Action? OnAnimationComplete { get; set; }

    public virtual void Setup(Action<BaseNagController> callback)
    {
        this.callback = callback;
        Parts.View.Setup(Device.IsTablet);
        Parts.Button.OnClickCallback = OnClickNag;
    }

    public virtual void EnterAnimation()
    {
        Element.Active = Parts.Button.Interactable = true;
        Parts.Group.CatchesTouches = false;
        Parts.Vfx.Show(() => Parts.Group.CatchesTouches = true);
    }

    public virtual void HideAnimation()
    {
        Parts.Group.CatchesTouches = false;
        Parts.Vfx.Hide(() => Element.Active = false);
    }

    protected override void Created() => Parts.Vfx.Prepare();

    protected virtual void OnClickNag() => callback?.Invoke(this);
}

/// <summary>A nag that leaps before it leads on, also when it has to go meanwhile. Until it comes again it takes no further tap.</summary>
public class LivelyNagController : BaseNagController
{
    public override void HideAnimation()
    {
        base.HideAnimation();
        LeadOn();
    }

    protected override void OnClickNag()
    {
        base.OnClickNag();
        Parts.Button.Interactable = false;
        Parts.Vfx.Action(LeadOn);
    }

    void LeadOn()
    {
        var then = OnAnimationComplete;
        OnAnimationComplete = null;
        then?.Invoke();
    }
}
