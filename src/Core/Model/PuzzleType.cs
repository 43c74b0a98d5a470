/*
 * Lists the kinds of puzzle, each with a Description text that can differ from its name, as
 * "mp_versus" does.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

using System.ComponentModel;

public enum PuzzleType
{
    [Description("undefined")]
    UNDEFINED,

    [Description("map")]
    MAP,

    [Description("pack")]
    PACK,

    [Description("secret_message")]
    SECRET_MESSAGE,

    [Description("mp_versus")]
    MULTIPLAYER_VERSUS,

    [Description("crossword")]
    CROSSWORD,
}
