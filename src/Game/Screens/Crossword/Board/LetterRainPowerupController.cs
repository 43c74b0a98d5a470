namespace Quorvel.Pelliwick.Controller.Crossword;

using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Quorvel.Engine;

/// <summary>The cloud rains right letters all over the board.</summary>
public sealed class LetterRainPowerupController : BasePowerupController
{
    static readonly SoundClip FlightSfx = SoundManager.Effect("power_up_flies"), RainSfx = SoundManager.Effect("letter_rain");

    bool hoveringBoard;

    public override string TooltipText => "letter_rain_tooltip";

    protected override void Hover(IEnumerable<SlotCrosswordController> cells)
    {
        if (cells.Any() == hoveringBoard) return;
        hoveringBoard = !hoveringBoard;
        if (hoveringBoard) Board.DestacarBoardParaChuva();
        else Board.Normalizar();
    }

    protected override Vector2? Leave()
    {
        if (!hoveringBoard) return null;
        hoveringBoard = false;
        Board.Normalizar();
        return Vector2.Zero;
    }

    protected override Tween FlyTo(Vector2 position)
    {
        SoundManager.Instance?.PlaySound(FlightSfx);
        return Element.WorldMoveTo(position, 0.5);
    }

    protected override void Acts() => SoundManager.Instance?.PlaySound(RainSfx);
}
