/*
 * Carries the date and number of the chosen puzzle to the scene, where Init passes them to the
 * loading state; without arguments all are 0.
 */
namespace Quorvel.Pelliwick.Controller.Crossword;

public sealed class PuzzleCrosswordSceneData(int year, int month, int day, int fase) : GameManager.SceneData("PuzzleCrossword")
{
    public PuzzleCrosswordSceneData()
        : this(0, 0, 0, 0) { }

    public int Year { get; set; } = year;
    public int Month { get; set; } = month;
    public int Day { get; set; } = day;

    /// <summary>Which of that day's puzzles.</summary>
    public int Fase { get; set; } = fase;
}
