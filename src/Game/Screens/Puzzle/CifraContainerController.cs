/*
 * Takes the letter rain over the whole set of rows and passes it to the puzzle controller, both
 * when it is dropped and while it hovers, so that no single row has to be hit.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>All rows: where letters can rain.</summary>
public sealed class CifraContainerController : Component, IPowerupLetterRainDropListener, IPointerEnter, IPointerExit
{
    public PuzzleController PuzzleController { get; set; } = null!;

    public void OnPowerupDrop(PowerupRainController powerupRainController) =>
        PuzzleController.OnPowerupLetterRainDrop(powerupRainController);

    void IPointerEnter.PointerEnter(PointerEvent pointer) => Hover(pointer, true);

    void IPointerExit.PointerExit(PointerEvent pointer) => Hover(pointer, false);

    void Hover(PointerEvent pointer, bool enter)
    {
        // Other powerups and plain pointers are ignored here, since they aren't meant for the rows
        // as a whole.
        if (PuzzleController.PowerupOf(pointer) is PowerupRainController)
            PuzzleController.RainHover(enter);
    }
}
