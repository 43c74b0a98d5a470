namespace Quorvel.Pelliwick.Domain.Interface;

using System.ComponentModel;

/// <summary>Why a player is reported; the texts belong to the server's routes.</summary>
public enum ReportReason
{
    [Description("Unknown")]
    UNKNOWN = 0,

    [Description("UserName")]
    OFFENSIVE_NAME = 1,

    [Description("InappropriateLanguage")]
    INAPPROPRIATE_LANGUAGE = 2,

    [Description("Harassment")]
    HARASSMENT = 3,

    [Description("Cheating")]
    CHEATING = 4,

    [Description("Other")]
    OTHER = 5,
}
