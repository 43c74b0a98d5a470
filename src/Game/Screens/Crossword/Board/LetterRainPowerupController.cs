/*
 * Lets the player drop a cloud anywhere on the board. Hovering over a square gives all cells the
 * rain look, leaving restores them, and the drop tells the state manager whether the board was
 * hit.
 */
namespace Quorvel.Pelliwick.Controller.Crossword;

/// <summary>The cloud rains right letters all over the board.</summary>
public sealed class LetterRainPowerupController : BasePowerupController
{
    static readonly SoundClip FlightSfx = SoundManager.Effect("power_up_flies"),
        RainSfx = SoundManager.Effect("letter_rain");

    /// <summary>
    /// True while the board wears the rain look, so that it is painted once per visit and not at
    /// each move.
    /// </summary>
    bool hoveringBoard;

    public override string TooltipText => "letter_rain_tooltip";

    protected override void Hover(IReadOnlyList<Element> under)
    {
        // A blank square counts as the board too, since CellsOf keeps it.
        if (!CellsOf(under).Any())
            Leave();
        else if (!hoveringBoard)
        {
            hoveringBoard = true;
            Board.DestacarBoardParaChuva();
        }
    }

    protected override void Leave()
    {
        if (hoveringBoard)
            Board.Normalizar();
        hoveringBoard = false;
    }

    protected override void Drop()
    {
        // Read before Leave, which resets the flag. Zero does not name a cell here; it merely
        // differs from null, which stands for a drop beside the board.
        Vector2? place = hoveringBoard ? Vector2.Zero : null;
        Leave();
        StateManager.OnPowerupDrop(place);
    }

    protected override Tween FlyTo(Vector2 position)
    {
        SoundManager.Instance?.PlaySound(FlightSfx);
        return Element.WorldMoveTo(position, 0.5);
    }

    protected override void Acts() => SoundManager.Instance?.PlaySound(RainSfx);
}
