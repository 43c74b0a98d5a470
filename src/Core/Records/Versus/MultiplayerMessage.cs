namespace Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer.Message;

using Quorvel.Qson.Interface;
using Quorvel.Service.Model.Interface;

/// <summary>What the server tells one player.</summary>
public sealed class MultiplayerMessage : IModel
{
    public int Type { get; set; }

    /// <summary>For whoever reads along.</summary>
    public string MessageTypeName { get; set; } = "";

    /// <summary>
    /// Can be null, so check it before reading a payload from it.
    /// </summary>
    public IQsonValue? Payload { get; set; }
}

/// <summary>
/// The numbers have gaps and do not follow from the order, so state the value of a new kind
/// outright.
/// </summary>
public enum MultiplayerMessageType
{
    Unknown = 0,
    MatchReady = 10,
    MatchMakingTimeout = 20,
    MultiplayerInvite = 30,
    MultiplayerInviteDeclined = 31,
    FriendIsOnline = 40,
}

/// <summary>
/// Marks the payloads of both envelopes, the gameplay ones included; it asks for no members of its
/// own.
/// </summary>
public interface IMessagePayload : IModel;

public sealed class MultiplayerMessagePayloadNewMatchResult : IMessagePayload
{
    public Guid Id { get; set; }
    public Guid RequestId { get; set; }
    public Guid Language { get; set; }
    public Guid Master { get; set; }
    public List<PlayerInfos> PlayersInfos { get; set; } = [];
    public int GameMode { get; set; }
    public int LobbyType { get; set; }
}

public sealed class MultiplayerMessagePayloadMatchMakingRequestTimeout : IMessagePayload
{
    /// <summary>
    /// The only thing it carries, so the request it ends can be told by this id alone.
    /// </summary>
    public Guid RequestId { get; set; }
}

public sealed class MultiplayerMessagePayloadInvite : IMessagePayload
{
    public Guid Player { get; set; }
    public Guid Language { get; set; }
    public Guid RequestId { get; set; }
    public int GameMode { get; set; }
    /// <summary>
    /// Empty when not set, whereas PlayerInfos.AppVersion is null then.
    /// </summary>
    public string AppVersion { get; set; } = "";
}

public sealed class MultiplayerMessagePayloadInviteDeclined : IMessagePayload
{
    public Guid RequestId { get; set; }
}

public sealed class MultiplayerMessagePayloadFriendIsOnline : IMessagePayload
{
    public Guid Player { get; set; }
    public string Username { get; set; } = "";
}
