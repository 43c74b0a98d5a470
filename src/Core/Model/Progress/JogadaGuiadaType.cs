/*
 * Numbers the guided plays. ProgressoJogadaGuiada stores these numbers and merges them with lists
 * from outside, so existing values must not change and a new member needs an unused one.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

/// <summary>The guided plays and tutorials; each is shown once.</summary>
public enum JogadaGuiadaType
{
    UNKNOWN = 0,
    REVEAL_LETTER = 1,
    REVEAL_WORD = 2,
    LETTERS_RAIN = 3,
    ANAGRAM = 4,
    TUTORIAL_SOCIAL_AREA = 5,
    TUTORIAL_VERSUS_MODE = 6,
    MODAL_PLAY_VERSUS_MODE = 7,
    TUTORIAL_OPEN_PROFILE = 8,
    TUTORIAL_EDIT_PROFILE = 9,
    TUTORIAL_NAG_MULTIPLAYER = 10,
    WELCOME_EVENTS = 11,
    TUTORIAL_EVENTS_PACKS = 12,
    JOGADA_GUIADA_CROSSWORD = 13,
    TUTORIAL_EVENTS_TODAYS_CROSSWORD = 14,
    WELCOME_TODAYS_CROSSWORD = 15,
    PLAYER_LIBRARY = 16,
    WELCOME_BOOK_LIBRARY = 17,
}
