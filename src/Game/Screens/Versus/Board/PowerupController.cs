namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using System;
using System.Linq;
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain.Interface;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.State.Interface;
using Quorvel.Pelliwick.Vfx;

/// <summary>The letter bug of a match, which the player carries to a cell. Whether it can be used the match decides.</summary>
public sealed class PowerupController : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    const float YPosOffset = 30, Lift = 45;
    const double ReturnTime = 0.1;

    static readonly SoundClip ClickSfx = SoundManager.Effect("power_up_picked"), MovementSfx = SoundManager.Effect("tab_tick"), UseSfx = SoundManager.Effect("reveal_letter"), BackToSlotSfx = SoundManager.Effect("power_up_lands");
    static readonly Sprite SlotHover = "puzzle/cell-hover-letter";

    (SlotMultiplayerController Cell, Sprite? Sprite)? hovered;
    Tween? motion;
    Action? lands;
    bool dragging;

    /// <summary>The creature.</summary>
    public required Figure Skull { get; init; }

    public required PowerupContainerController PowerupContainer { get; init; }

    /// <summary>Stars that fall from it while it is carried.</summary>
    public required Particles Particles { get; init; }

    /// <summary>Lies around the cell below it.</summary>
    public required Element Ring { get; init; }

    public Sprite IdleSprite { get; init; } = "reveal-letter";

    public IPowerupConfig PowerupConfig { get; private set; } = null!;

    /// <summary>The match lets it be carried.</summary>
    public bool DragEnabled { get; set; }

    IGameplayStateManager StateManager { get; set; } = null!;

    public void Setup(IGameplayStateManager stateManager, IPowerupConfig powerupConfig)
    {
        (StateManager, PowerupConfig) = (stateManager, powerupConfig);
        PowerupContainer.SetCost(powerupConfig.Preco);
        UpdateAmount();
    }

    public void UpdateAmount() => PowerupContainer.Show(blocked: false, PlayerService.GetPlayer()?.GetPowerupAmount(PowerupConfig.PowerupType) ?? 0);

    /// <summary>Flies back to its place.</summary>
    public void AnimarVoltarParaOrigem(bool animateIdle)
    {
        (DragEnabled, dragging) = (false, false);
        LeaveCell();
        Particles.Stop();
        VfxUtils.KillTween(motion);
        Skull.Touchable = true;
        if (Element.AnchoredPosition != Vector2.Zero) SoundManager.Instance?.PlaySound(BackToSlotSfx);
        motion = new Sequence().Append(Element.MoveTo(Vector2.Zero, ReturnTime)).Join(Element.ScaleTo(1, ReturnTime));
        if (animateIdle) Skull.Play("idle");
    }

    /// <summary>Sets the letter down.</summary>
    /// <param name="position">The middle of the cell on the screen.</param>
    /// <param name="eventCallback">The letter lies in the cell.</param>
    public void AnimateUseAction(Vector2 position, Action eventCallback, Action onComplete)
    {
        VfxUtils.KillTween(motion);
        Element.WorldPosition = position;
        motion = Element.WorldMoveTo(position + new Vector2(0, Lift * Stage.Scale), 0.15);
        Particles.Stop();
        lands = eventCallback;
        Skull.Play("action").Completed += () =>
        {
            AnimarVoltarParaOrigem(animateIdle: true);
            onComplete();
        };
    }

    public void PointerDown(PointerEvent pointer)
    {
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
        Skull.Touchable = false;
        Particles.Play();
    }

    public void Drag(PointerEvent pointer)
    {
        if (!dragging) return;
        Element.WorldPosition = pointer.Position + new Vector2(0, YPosOffset * Stage.Scale);
        Hover(Stage.Pointers.Under(pointer.Position).Select(static element => element.Get<SlotMultiplayerController>()).FirstOrDefault(static cell => cell is not null));
    }

    public void EndDrag(PointerEvent pointer)
    {
        if (!dragging) return;
        dragging = false;
        var target = hovered?.Cell;
        LeaveCell();
        if (target is not null) SoundManager.Instance?.PlaySound(UseSfx);
        StateManager.OnPowerupDrop(target?.Element.GetAbove<CifraMultiplayerController>()!.Cifra.Indice ?? -1, target?.Slot.Indice ?? -1);
    }

    /// <summary>A tap puts it back.</summary>
    public void PointerUp(PointerEvent pointer)
    {
        if (!DragEnabled || dragging) return;
        StateManager.OnPowerupDrop(-1, -1);
        AnimarVoltarParaOrigem(animateIdle: true);
    }

    protected override void Created()
    {
        Updates = false;
        Skull.Told += _ => lands?.Invoke();
    }

    protected override void Destroyed() => VfxUtils.KillTween(motion);

    void Hover(SlotMultiplayerController? cell)
    {
        if (cell == hovered?.Cell) return;
        LeaveCell();
        if (cell is null) return;
        hovered = (cell, cell.Sprite);
        cell.Sprite = SlotHover;
        Ring.WorldPosition = cell.Element.WorldCentre;
        Ring.Active = !cell.Slot.Validado;
        SoundManager.Instance?.PlaySound(MovementSfx);
    }

    void LeaveCell()
    {
        if (hovered is { } left) left.Cell.Sprite = left.Sprite;
        hovered = null;
        Ring.Active = false;
    }
}
