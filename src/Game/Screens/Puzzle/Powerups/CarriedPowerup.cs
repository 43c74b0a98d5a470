namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Vfx;

/// <summary>
/// A power-up on a board that has states: the player carries it there, and the states decide whether it may leave its place and
/// what it does.
/// </summary>
public abstract class CarriedPowerup : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    const double ReturnTime = 0.1;

    static readonly SoundClip ClickSfx = SoundManager.Effect("power_up_picked"),
        BackToSlotSfx = SoundManager.Effect("power_up_lands");

    Tween? motion;
    Action? acts;
    bool dragging;

    /// <summary>The creature.</summary>
    public required Figure Skull { get; init; }

    public required PowerupContainerController PowerupContainer { get; init; }

    /// <summary>Stars that fall from it while it is carried.</summary>
    public required Particles Particles { get; init; }

    public required Sprite IdleSprite { get; init; }

    public IPowerupConfig PowerupConfig { get; private set; } = null!;

    /// <summary>The state lets it be carried.</summary>
    public bool DragEnabled { get; set; }

    /// <summary>The player has not met it yet in the adventure.</summary>
    public bool Blocked { get; private set; }

    public void UpdateAmount()
    {
        PowerupContainer.Show(Blocked, PlayerService.GetPlayer()?.GetPowerupAmount(PowerupConfig.PowerupType) ?? 0);
        PowerupTemplates.Paint(Skull, Blocked);
    }

    /// <summary>Flies back to its place.</summary>
    public void AnimarVoltarParaOrigem(bool animateIdle)
    {
        (DragEnabled, dragging) = (false, false);
        Leave();
        Particles.Stop();
        VfxUtils.KillTween(motion);
        Skull.Touchable = true;
        if (Element.AnchoredPosition != Vector2.Zero)
            SoundManager.Instance?.PlaySound(BackToSlotSfx);
        motion = Element.MoveTo(Vector2.Zero, ReturnTime);
        if (animateIdle)
            Skull.Play("idle");
    }

    /// <param name="position">Where on the screen it does its work.</param>
    /// <param name="paysWithCoins">Shows the coins leaving.</param>
    /// <param name="eventCallback">The moment at which it does it.</param>
    public void AnimateUseAction(Vector2 position, bool paysWithCoins, Action eventCallback, Action onComplete)
    {
        VfxUtils.KillTween(motion);
        Particles.Stop();
        motion = FlyTo(position)
            .Then(() =>
            {
                if (paysWithCoins)
                    Element.Make(RewardTemplates.PaidCoins).PlayPayCoinsAnimation(PowerupConfig.Preco, 1);
                acts = eventCallback;
                Skull.Play("action").Completed += () =>
                {
                    AnimarVoltarParaOrigem(animateIdle: true);
                    onComplete();
                };
            });
    }

    void IPointerDown.PointerDown(PointerEvent pointer)
    {
        if (Blocked)
            return;
        Press();
        if (DragEnabled)
        {
            SoundManager.Instance?.PlaySound(ClickSfx);
            Skull.Play("going_up");
            Skull.Queue("flying", loop: true);
        }
        else
            Skull.Play("idle");
    }

    void IBeginDrag.BeginDrag(PointerEvent pointer)
    {
        if (!DragEnabled)
            return;
        dragging = true;
        PowerupContainer.Element.ToFront();
        Skull.Touchable = false;
        Particles.Play();
    }

    void IDrag.Drag(PointerEvent pointer)
    {
        if (!dragging)
            return;
        Element.WorldPosition = pointer.Position + new Vector2(0, AboveFinger * Stage.Scale);
        Hover(Stage.Pointers.Under(pointer.Position));
    }

    void IEndDrag.EndDrag(PointerEvent pointer)
    {
        if (!dragging)
            return;
        dragging = false;
        // The system took it out of the player's hand: it falls on nothing.
        if (pointer.Cancelled)
            Hover([]);
        Drop();
    }

    /// <summary>A tap puts it back.</summary>
    void IPointerUp.PointerUp(PointerEvent pointer)
    {
        if (DragEnabled && !dragging)
            Drop();
    }

    /// <summary>How far above the finger it flies.</summary>
    protected virtual float AboveFinger => 0;

    protected void Setup(IPowerupConfig config, bool blocked)
    {
        (PowerupConfig, Blocked) = (config, blocked);
        PowerupContainer.SetCost(config.Preco);
        UpdateAmount();
    }

    /// <summary>Asks the state whether it may be carried.</summary>
    protected abstract void Press();

    /// <summary>Shows on what it would work.</summary>
    protected abstract void Hover(IReadOnlyList<Element> under);

    /// <summary>Shows that no more.</summary>
    protected abstract void Leave();

    /// <summary>Tells the state on what it was let go.</summary>
    protected abstract void Drop();

    protected abstract Tween FlyTo(Vector2 position);

    protected virtual void Acts() { }

    protected override void Created()
    {
        Updates = false;
        Skull.Told += _ =>
        {
            Acts();
            acts?.Invoke();
        };
    }

    protected override void Destroyed() => VfxUtils.KillTween(motion);
}
