namespace Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer.Message;

/// <summary>The opponent typed a letter.</summary>
public interface ISlotFilled
{
    int CifraIndex { get; }
    int SlotIndex { get; }
    string Letter { get; }

    /// <summary>The clue's letters after it, null where a cell is locked; not every game sends them.</summary>
    IReadOnlyList<string?>? FilledLetters { get; }
}

public interface ISlotErased
{
    int CifraIndex { get; }
    int SlotIndex { get; }
}

/// <summary>The opponent's letter completed a wrong answer.</summary>
public interface ICifraWrong
{
    int CifraIndex { get; }
    int SlotIndex { get; }
    string Letter { get; }

    /// <summary>The clue's letters before they were taken out.</summary>
    IReadOnlyList<string?>? FilledLetters { get; }
}

/// <summary>The opponent's answer was the last one.</summary>
public interface IPuzzleCompleted
{
    int CifraIndex { get; set; }
    int SlotIndex { get; set; }
    IPuzzleMultiplayerMatchResumo MatchResumo { get; set; }
}
