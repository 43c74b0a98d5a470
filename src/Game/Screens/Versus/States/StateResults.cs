namespace Quorvel.Pelliwick.State.Multiplayer;

// What a phase tells the one below it. RoundEnded: the time ran out meanwhile, and the turn has to end.

/// <param name="CifraIndex">The clue that the player has chosen meanwhile, or -1.</param>
public sealed record CifraCorrectStateResult(bool RoundEnded, int CifraIndex, int SlotIndex);

public sealed record CifraWrongStateResult(int CifraIndex, bool RoundEnded);

public sealed record TypingOnCifraStateResult(bool RoundEnded);

public sealed record DraggingPowerupStateResult(bool RoundEnded);

public sealed record UsePowerupStateStateResult(bool RoundEnded);
