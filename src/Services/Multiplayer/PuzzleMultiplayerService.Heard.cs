/*
 * Turns payloads from the match topic into calls on stateManager. Heard is the handler that
 * Subscribe attaches; it parses the outer message, checks the sender, chooses a case by type and
 * has Read parse the payload inside. The guards after when use the Fits overloads to hold every
 * clue and cell index against the current match before the state manager gets it. A message whose
 * guard fails matches no other case and ends there.
 */
namespace Quorvel.Pelliwick.Service;

using System.Text;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer.Message;
using Quorvel.Qson.Interface;
using Emoji = Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer.Emoji;

// What the opponent says. Anybody else is not listened to, and what does not fit the board is dropped.
public sealed partial class PuzzleMultiplayerService
{
    /// <summary>
    /// Empty until Build has set match, so before that no clue index fits and moves are dropped.
    /// </summary>
    IReadOnlyList<ICifraMultiplayer> Clues => match?.Puzzle.Cifras ?? [];

    void Heard(byte[] payload)
    {
        var message = Qson.ParseThenFromQson<GameplayMessage>(Encoding.UTF8.GetString(payload));
        // Both players publish on the same topic, so this player's own messages can come back and
        // are skipped by sender. A sender who is not among the match's players is skipped too.
        if (message is null || message.Sender == clientId || matchFound.PlayersInfos.All(player => player.Id != message.Sender))
            return;
        switch ((GameplayMessageType)message.MessageType)
        {
            // The pattern "is var" matches whatever it is given and just names the converted
            // payload; the condition after it does the checking. Here the player named inside must
            // also be the sender.
            case GameplayMessageType.Entry
                when Read<GameplayMessagePayloadEntry>().ToDomain() is var entry && entry.PlayerId == message.Sender:
                stateManager.OnReceivedPlayerEntry(entry);
                break;
            case GameplayMessageType.NewRound
                when Read<GameplayMessagePayloadNewRound>().ToDomain() is var round
                    && Fits(round.Propagacoes)
                    && round.CifrasCorretas.All(Fits):
                stateManager.OnReceivedNewRound(round);
                break;
            case GameplayMessageType.FillSlot
                when Read<GameplayMessagePayloadFillSlot>().ToDomain() is var filled
                    && Fits(filled.CifraIndex, filled.SlotIndex, filled.FilledLetters):
                stateManager.OnReceivedSlotFilled(filled);
                break;
            case GameplayMessageType.EndRound
                when Read<GameplayMessagePayloadEndRound>().MatchResumo.ToDomain() is var end && Fits(end):
                stateManager.OnReceivedEndRound(end);
                break;
            case GameplayMessageType.CifraWrong
                when Read<GameplayMessagePayloadCifraWrong>().ToDomain() is var wrong
                    && Fits(wrong.CifraIndex, wrong.SlotIndex, wrong.FilledLetters):
                stateManager.OnReceivedCifraWrong(wrong);
                break;
            case GameplayMessageType.CifraCorrect
                when Read<GameplayMessagePayloadCifraCorrect>().CifraCorrect.ToDomain() is var correct && Fits(correct):
                stateManager.OnReceivedCifraCorrect(correct);
                break;
            case GameplayMessageType.PuzzleComplete
                when Read<GameplayMessagePayloadPuzzleComplete>().ToDomain() is var last
                    && Fits(last.CifraIndex, last.SlotIndex)
                    && Fits(last.MatchResumo):
                stateManager.OnReceivedPuzzleComplete(last);
                break;
            case GameplayMessageType.EraseSlot
                when Read<GameplayMessagePayloadEraseSlot>().ToDomain() is var erased
                    && Fits(erased.CifraIndex, erased.SlotIndex):
                stateManager.OnReceivedSlotErased(erased);
                break;
            // Taken by the player who is not master, and once: Build sets match, so a second
            // MatchContent fails the guard and cannot replace a board in play.
            case GameplayMessageType.MatchContent
                when !Master && match is null && Read<GameplayMessagePayloadMatchContent>().Match is { } content:
                stateManager.OnReceivedMatchContent(Build(content));
                break;
            // The cast accepts any number, so IsDefined is what turns away an index without an
            // emoji.
            case GameplayMessageType.Emoji
                when (Emoji)Read<GameplayMessagePayloadEmoji>().EmojiIndex is var emoji && Enum.IsDefined(emoji):
                stateManager.OnReceivedEmoji(emoji);
                break;
            case GameplayMessageType.Rematch:
                stateManager.OnReceivedRematch(Read<MultiplayerMessagePayloadRematch>().Response);
                break;
            case GameplayMessageType.OpponentLeft:
                stateManager.OnReceivedOpponentLeft();
                break;
            case GameplayMessageType.WaitingForPuzzle:
                stateManager.OnReceivedWaitingForPuzzle();
                break;
            case GameplayMessageType.WaitingForRoundEnd:
                stateManager.OnReceivedWaitingForRoundEnd();
                break;
            case GameplayMessageType.ConnectionLost:
                stateManager.OnReceivedConnectionLost();
                break;
        }

        // Parses the inner text, which Send wrote as a string inside the outer message. It runs
        // after the type has matched, so a payload is not read as the wrong type.
        T Read<T>() => Qson.ParseThenFromQson<T>(message.Message) ?? throw new FormatException("a message without its payload");
    }

    /// <summary>
    /// Both the cell and the number of letters must stay within the clue's slots. With 5 slots,
    /// cell 4 gives 5 and fits, and cell 5 gives 6 and does not; cell 2 with 6 letters gives the
    /// larger of 3 and 6, and fails too.
    /// </summary>
    bool Fits(int clue, int cell, IReadOnlyList<string?>? letters = null) =>
        clue >= 0 && clue < Clues.Count && cell >= 0 && Math.Max(cell + 1, letters?.Count ?? 0) <= Clues[clue].Slots.Count;

    /// <summary>
    /// The destination must be on the board. An origin of -1 means there is no origin clue, so its
    /// slot is not checked; any other origin must be on the board as well.
    /// </summary>
    bool Fits(IReadOnlyList<IPropagacao> letters) =>
        letters.All(letter =>
            Fits(letter.CifraDestino, letter.SlotDestino)
            && (letter.CifraOrigem == -1 || Fits(letter.CifraOrigem, letter.SlotOrigem))
        );

    /// <summary>
    /// Stricter than the list alone: letters spread by a correct answer must come from a clue, so
    /// an origin of -1 is refused here although a new round's own list may have it.
    /// </summary>
    bool Fits(ICifraCorrect answer) =>
        Fits(answer.CifraIndex, answer.SlotIndex)
        && answer.Propagacoes.All(static letter => letter.CifraOrigem >= 0)
        && Fits(answer.Propagacoes);

    /// <summary>
    /// The summary must be of this match. Each answer is a clue index, tested with cell 0, so the
    /// clue must exist and have at least one slot; a player without answers passes.
    /// </summary>
    bool Fits(IPuzzleMultiplayerMatchResumo resumo) =>
        resumo.Id == matchFound.Id && resumo.Players.SelectMany(static player => player.Answers).All(answer => Fits(answer, 0));
}
