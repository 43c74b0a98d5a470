namespace Quorvel.Pelliwick.Controller.Crossword;

using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.State.Interface;
using Quorvel.Pelliwick.Vfx;

/// <summary>A power-up that the player carries onto the crossword. Whether it can be used the states decide.</summary>
public abstract class BasePowerupController : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    const double ReturnTime = 0.1;

    static readonly SoundClip ClickSfx = SoundManager.Effect("power_up_picked"), BackToSlotSfx = SoundManager.Effect("power_up_lands");

    Tween? motion;
    Action? acts;
    bool dragging;

    /// <summary>The creature.</summary>
    public required Figure Skull { get; init; }

    public required PowerupContainerController PowerupContainer { get; init; }

    /// <summary>Stars that fall from it while it is carried.</summary>
    public required Particles Particles { get; init; }

    public required Sprite IdleSprite { get; init; }

    /// <summary>The key of the text that tells where to drop it.</summary>
    public abstract string TooltipText { get; }

    public IPowerupCrossword Powerup { get; private set; } = null!;

    /// <summary>The state lets it be carried.</summary>
    public bool DragEnabled { get; set; }

    /// <summary>The player has not met it yet in the adventure.</summary>
    public bool Blocked { get; private set; }

    protected PuzzleCrosswordController Board { get; private set; } = null!;

    ICrosswordGameplayStateManager StateManager { get; set; } = null!;

    public void Setup(ICrosswordGameplayStateManager stateManager, IPowerupCrossword powerup, PuzzleCrosswordController board)
    {
        (StateManager, Powerup, Board) = (stateManager, powerup, board);
        Blocked = !PlayerService.CompletedJogadaGuiada(powerup.Config.PowerupType);
        PowerupContainer.SetCost(powerup.Config.Preco);
        UpdateAmount();
    }

    public void UpdateAmount()
    {
        PowerupContainer.Show(Blocked, PlayerService.GetPlayer()?.GetPowerupAmount(Powerup.Config.PowerupType) ?? 0);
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
        if (Element.AnchoredPosition != Vector2.Zero) SoundManager.Instance?.PlaySound(BackToSlotSfx);
        motion = Element.MoveTo(Vector2.Zero, ReturnTime);
        if (animateIdle) Skull.Play("idle");
    }

    /// <param name="position">Where on the screen it does its work.</param>
    /// <param name="eventCallback">The moment at which it does it.</param>
    public void AnimateUseAction(Vector2 position, bool paysWithCoins, Action eventCallback, Action onComplete)
    {
        VfxUtils.KillTween(motion);
        Particles.Stop();
        motion = FlyTo(position).Then(() =>
        {
            if (paysWithCoins) Element.Make(RewardTemplates.PaidCoins).PlayPayCoinsAnimation(Powerup.Config.Preco, 1);
            acts = eventCallback;
            Skull.Play("action").Completed += () =>
            {
                AnimarVoltarParaOrigem(animateIdle: true);
                onComplete();
            };
        });
    }

    public void PointerDown(PointerEvent pointer)
    {
        if (Blocked) return;
        StateManager.OnPowerupPointerDown(this);
        if (DragEnabled)
        {
            SoundManager.Instance?.PlaySound(ClickSfx);
            Skull.Play("going_up");
            Skull.Queue("flying", loop: true);
        }
        else Skull.Play("idle");
    }

    public void BeginDrag(PointerEvent pointer)
    {
        if (!DragEnabled) return;
        dragging = true;
        PowerupContainer.Element.ToFront();
        Skull.Touchable = false;
        Particles.Play();
    }

    public void Drag(PointerEvent pointer)
    {
        if (!dragging) return;
        Element.WorldPosition = pointer.Position;
        Hover(Stage.Pointers.Under(pointer.Position).Select(static element => element.Get<SlotCrosswordController>()).OfType<SlotCrosswordController>());
    }

    public void EndDrag(PointerEvent pointer)
    {
        if (!dragging) return;
        dragging = false;
        StateManager.OnPowerupDrop(Leave());
    }

    /// <summary>A tap puts it back.</summary>
    public void PointerUp(PointerEvent pointer)
    {
        if (DragEnabled && !dragging) StateManager.OnPowerupDrop(null);
    }

    /// <summary>Shows on what it would work.</summary>
    protected abstract void Hover(IEnumerable<SlotCrosswordController> cells);

    /// <summary>Shows that no more.</summary>
    /// <returns>The cell on which it would have worked.</returns>
    protected abstract Vector2? Leave();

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
