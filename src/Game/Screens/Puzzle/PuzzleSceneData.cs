namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Domain;
using Puzzle = Quorvel.Pelliwick.Domain.Puzzle;

public sealed class PuzzleSceneData : GameManager.SceneData
{
    public PuzzleSceneData(Puzzle puzzle, Mundo mundo, int indiceDoGrupo, int indiceDaFase, float puzzleCompletionWhenOpened)
        : this(puzzle, PuzzleType.MAP)
    {
        Mundo = mundo;
        IndiceDoGrupo = indiceDoGrupo;
        IndiceDaFase = indiceDaFase;
        PuzzleCompletionWhenOpened = puzzleCompletionWhenOpened;
    }

    public PuzzleSceneData(IPuzzle puzzle, IMundo mundo, int indiceDoGrupo, int indiceDaFase, float puzzleCompletionWhenOpened)
        : this((Puzzle)puzzle, (Mundo)mundo, indiceDoGrupo, indiceDaFase, puzzleCompletionWhenOpened) { }

    public PuzzleSceneData(Puzzle puzzle, Pack pack, int indiceDaFase)
        : this(puzzle, PuzzleType.PACK)
    {
        Pack = pack;
        IndiceDaFase = indiceDaFase;
    }

    public PuzzleSceneData(Puzzle puzzle, PuzzleType puzzleType)
        : base("Puzzle")
    {
        Puzzle = puzzle;
        PuzzleType = puzzleType;
    }

    public Puzzle Puzzle { get; private set; }

    /// <summary>The world of a puzzle of the adventure.</summary>
    public Mundo? Mundo { get; }

    public int IndiceDoGrupo { get; }

    /// <summary>The place in its group or pack, from 0.</summary>
    public int IndiceDaFase { get; }

    public PuzzleType PuzzleType { get; }

    public Pack? Pack { get; }

    /// <summary>Solved since the screen was opened.</summary>
    public bool JustCompleted { get; set; }

    /// <summary>Solved before the screen was opened.</summary>
    public bool OpenedAsReplay { get; set; }

    /// <summary>How much was filled in when the map opened the puzzle; the map reads it again on return.</summary>
    public float PuzzleCompletionWhenOpened { get; }

    public void UpdateDataPuzzle(Puzzle puzzle) => Puzzle = puzzle;
}
