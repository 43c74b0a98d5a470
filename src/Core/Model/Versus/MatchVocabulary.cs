/*
 * Fixes the numbers behind the modes, lobby types, cancel reasons, notifications and emoji of a
 * match; a default value reads as UNKNOWN, except for Emoji, where 0 is LAUGH.
 */
namespace Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

public enum MultiplayerGameMode
{
    UNKNOWN = 0,
    VERSUS = 1,
    COOPERATIVE = 2,
}

public enum MultiplayerLobbyType
{
    UNKNOWN = 0,

    /// <summary>Against anybody.</summary>
    PUBLIC = 1,

    /// <summary>Against a friend who was invited.</summary>
    PRIVATE = 2,
}

public enum MatchCanceledReason
{
    UNKNOWN = 0,
    TIMEOUT = 1,
    MATCH_NOT_FOUND = 2,
}

public enum PushNotificationType
{
    UNKNOWN = 0,
    INVITE = 1,
    INVITE_ACCEPTED = 2,
}

public enum Emoji
{
    LAUGH = 0,
    SASSY = 1,
    THUMBS = 2,
    SCARE = 3,
    ANGRY = 4,
}
