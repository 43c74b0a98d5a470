namespace Quorvel.Pelliwick.Controller.Crossword;

using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Quorvel.Engine;

/// <summary>The letter bug leaves the right letter in one cell.</summary>
public sealed class DurePowerupController : BasePowerupController
{
    const float Lift = 45;

    static readonly SoundClip MovementSfx = SoundManager.Effect("tab_tick"), UseSfx = SoundManager.Effect("reveal_letter");
    static readonly Sprite SlotHover = "crossword/cell-letter";

    (SlotCrosswordController Cell, Sprite? Sprite)? hovered;

    /// <summary>Lies around the cell below it.</summary>
    public required Element Ring { get; init; }

    public override string TooltipText => "reveal_letter_tooltip";

    protected override void Hover(IEnumerable<SlotCrosswordController> cells)
    {
        var cell = cells.FirstOrDefault(static cell => cell.Slot is not null);
        if (cell == hovered?.Cell) return;
        Leave();
        if (cell is null) return;
        hovered = (cell, cell.Sprite);
        cell.Sprite = SlotHover;
        (Ring.WorldPosition, Ring.Scale, Ring.Active) = (cell.Element.WorldCentre, cell.Scaled, !cell.Slot!.Valid);
        SoundManager.Instance?.PlaySound(MovementSfx);
    }

    protected override Vector2? Leave()
    {
        var left = hovered;
        hovered = null;
        Ring.Active = false;
        if (left is not var (cell, sprite)) return null;
        cell.Sprite = sprite;
        return cell.Slot!.Coordinates;
    }

    protected override Tween FlyTo(Vector2 position)
    {
        SoundManager.Instance?.PlaySound(UseSfx);
        return Element.WorldMoveTo(position + new Vector2(0, Lift * Stage.Scale), 0.15);
    }
}
