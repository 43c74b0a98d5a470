/*
 * Turns a player's message into a puzzle that others can fetch by its id. Send cleans the text,
 * has the adventure spell it, hands the record to Visit.KeepPuzzle and answers with the id;
 * GetPuzzle finds the record again and encrypts the whole answer. The daily limit rests on
 * Messages and MessageDay, which belong together: Remaining ignores the count once the day is
 * over.
 */
namespace Quorvel.Pelliwick.Server.Players;

using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Secrets;
using Quorvel.Pelliwick.Server.Web;

/// <summary>Hides what one player writes to another in a puzzle.</summary>
sealed class SecretMessages(PlayerStore players, Adventure adventure, Cipher cipher)
{
    const int MessagesADay = 5;
    /// <summary>
    /// Shortest and Longest count letters alone, without the spaces between words.
    /// </summary>
    const int Shortest = 6;
    const int Longest = 24;
    const int MostWords = 6;
    const int FirstTold = 52;

    /// <summary>
    /// Sent as GenerationStatus by number, so the order matters: Created is 1, Generated 3, Error
    /// 4.
    /// </summary>
    enum Status
    {
        Unknown,
        Created,
        Generating,
        Generated,
        Error,
    }

    public void AddTo(Routes routes)
    {
        routes.Post("SecretMessage/Config", (_, player) => Answer(player));
        routes.Post("SecretMessage/Send", (call, player) =>
        {
            var language = call.Language;
            var words = language.Fold(call.Text("resposta")).Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var letters = string.Concat(words);
            // Three words of two letters pass with six letters, while a single word of five is too
            // short. Empty text has 0 letters and fails here as well.
            if (letters.Length is < Shortest or > Longest || words.Length > MostWords || !letters.All(language.IsLetter))
                throw Refusal.Wrong("resposta");
            // A repeated claim gets the id of the first puzzle and uses up no further message.
            var hidden = player.Visit.Once(call.Claim, () =>
            {
                if (Remaining(player) == 0)
                    throw new Refusal(AnswerStatus.Error, "That was the last message for today.");
                var id = Guid.NewGuid();
                // Leaves before the count goes up, so a text that cannot be spelt costs nothing.
                // The null is recorded, though, and the same claim gets the same error again.
                if (adventure.Spell(language, letters, id.GetHashCode()) is not { } puzzle)
                    return null;
                var record = puzzle.ToJson();
                record["Id"] = id;
                record["Resposta"] = string.Join(' ', words);
                player.Visit.KeepPuzzle(id, record.ToJsonString());
                // Must come before MessageDay is set, because Remaining looks at the old day. With
                // 3 messages from yesterday it gives 5 - 5 + 1 = 1; with the day set first it
                // would give 4. After 2 messages today it gives 5 - 3 + 1 = 3.
                player.Messages = MessagesADay - Remaining(player) + 1;
                player.MessageDay = player.Calendar.Now;
                return id;
            });
            // Nothing was kept in the case of an error, so the id told then is a fresh one that
            // leads to no puzzle.
            return hidden is null
                ? Answer(player, Guid.NewGuid(), Status.Error)
                : Answer(player, hidden.GetValue<Guid>(), Status.Created);
        });
        routes.Post("SecretMessage/GetPuzzle", (call, player) =>
        {
            var id = call.IdOrNone("secretMessagePuzzleId");
            var record = players.FindPuzzle(id);
            // An id without a record is no refusal: the game gets an ordinary answer with the
            // status Error and a null puzzle.
            var answer = Answer(player, id, record is null ? Status.Error : Status.Generated);
            answer["Puzzle"] = record is null ? null : JsonNode.Parse(record);
            return cipher.Encrypt(answer.ToJsonString());
        });
    }

    static int Remaining(Player player) =>
        player.Calendar.IsNewDaySince(player.MessageDay) ? MessagesADay : MessagesADay - player.Messages;

    static JsonObject Answer(Player player) =>
        new()
        {
            ["Config"] = new JsonObject
            {
                ["Enabled"] = true,
                ["DailyLimit"] = MessagesADay,
                ["Remaining"] = Remaining(player),
                ["PuzzleNumberModalSecretMessageTutorial"] = new JsonArray(FirstTold),
            },
        };

    /// <summary>
    /// Builds on the plain answer, so what remains for the day is told as it stands after the
    /// message was counted.
    /// </summary>
    static JsonObject Answer(Player player, Guid id, Status status)
    {
        var answer = Answer(player);
        answer["SecretMessage"] = new JsonObject { ["SecretMessagePuzzleId"] = id, ["GenerationStatus"] = (int)status };
        return answer;
    }
}
