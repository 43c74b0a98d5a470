namespace Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer.Message;

using Quorvel.Service.Model.Interface;

/// <summary>What the players of a match tell each other.</summary>
public sealed class GameplayMessage : IModel
{
    public Guid Sender { get; set; }
    /// <summary>
    /// A plain int, so it can also carry a number that GameplayMessageType does not name.
    /// </summary>
    public int MessageType { get; set; }

    /// <summary>The payload, as JSON text.</summary>
    public string? Message { get; set; }
}

/// <summary>
/// Messages carry these as numbers, so both sides must agree on them: give a new kind a new number
/// and leave the others alone.
/// </summary>
public enum GameplayMessageType
{
    Unknown = 0,
    Entry = 1,
    NewRound = 2,
    FillSlot = 3,
    EndRound = 4,
    CifraWrong = 5,
    CifraCorrect = 6,
    PuzzleComplete = 7,
    EraseSlot = 8,
    MatchContent = 9,
    Emoji = 10,
    Rematch = 11,
    OpponentLeft = 12,
    WaitingForPuzzle = 13,
    WaitingForRoundEnd = 14,
    ConnectionLost = 15,
}

public sealed class GameplayMessagePayloadEntry : IMessagePayload
{
    public Guid PlayerId { get; set; }
}

public sealed class GameplayMessagePayloadNewRound : IMessagePayload
{
    public int RoundNumber { get; set; }
    /// <summary>
    /// Separate from the propagações inside each entry of CifrasCorrects; a reader who wants them
    /// all must go through both.
    /// </summary>
    public List<Propagacao> Propagacoes { get; set; } = [];
    public List<CifraCorrect> CifrasCorrects { get; set; } = [];
    public bool PuzzleComplete { get; set; }
}

public sealed class GameplayMessagePayloadFillSlot : IMessagePayload
{
    public int CifraIndex { get; set; }
    public int SlotIndex { get; set; }
    public string Letter { get; set; } = "";
    /// <summary>
    /// Empty unless set, but null is allowed, and so are null entries.
    /// </summary>
    public List<string?>? FilledLetters { get; set; } = [];
}

public sealed class GameplayMessagePayloadEndRound : IMessagePayload
{
    public PuzzleMultiplayerMatchResumo MatchResumo { get; set; } = new();
}

public sealed class GameplayMessagePayloadCifraWrong : IMessagePayload
{
    public int CifraIndex { get; set; }
    public int SlotIndex { get; set; }
    public string Letter { get; set; } = "";
    public List<string?>? FilledLetters { get; set; } = [];
}

public sealed class GameplayMessagePayloadCifraCorrect : IMessagePayload
{
    public CifraCorrect CifraCorrect { get; set; } = new();
}

public sealed class GameplayMessagePayloadPuzzleComplete : IMessagePayload
{
    public int CifraIndex { get; set; }
    public int SlotIndex { get; set; }
    /// <summary>
    /// Starts as an empty summary, so converting a payload whose summary was not set does not fail
    /// on null.
    /// </summary>
    public PuzzleMultiplayerMatchResumo MatchResumo { get; set; } = new();
}

public sealed class GameplayMessagePayloadEraseSlot : IMessagePayload
{
    public int CifraIndex { get; set; }
    public int SlotIndex { get; set; }
}

public sealed class GameplayMessagePayloadMatchContent : IMessagePayload
{
    /// <summary>
    /// The puzzle together with its rules; the ids, players and mode come from the match found
    /// before.
    /// </summary>
    public PuzzleMultiplayerMatch Match { get; set; } = new();
}

public sealed class GameplayMessagePayloadEmoji : IMessagePayload
{
    public int EmojiIndex { get; set; }
}

/// <summary>
/// Despite its prefix, its kind is listed in GameplayMessageType, as Rematch, and not in
/// MultiplayerMessageType.
/// </summary>
public sealed class MultiplayerMessagePayloadRematch : IMessagePayload
{
    public bool Response { get; set; }
}

/// <summary>A bare notice.</summary>
public sealed class GameplayMessagePayloadEmpty : IMessagePayload;
