/*
 * Drives one side of a match over a text channel: Play asks for the puzzle, announces itself, then
 * alternates Watch and TakeTurn until the puzzle is complete or the other player is gone. Messages
 * are read only inside Pause, which hands them to Hear; Hear changes the match and the flags, and
 * the waiting steps test those flags. As nothing is read except while a step waits, one run of
 * Play changes the shared fields in a single flow and needs no lock. Ask repeats a question until
 * Hear has brought the answer, and Say wraps what goes out.
 */
namespace Quorvel.Pelliwick.Multiplayer;

using System.Diagnostics;
using System.Threading.Channels;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.PuzzleMultiplayer;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer.Message;
using Quorvel.Pelliwick.Service.ModelHelper;
using Quorvel.Qson.Interface;

/// <summary>Plays a match by itself. It is the guest: the other player brings the puzzle and has the first turn.</summary>
public sealed class Robot(Guid player, string matchFound, ChannelReader<string> heard, Func<string, Task> say)
{
    const int MostQuestions = 15;
    /// <summary>
    /// Seconds, before Pause multiplies them by Pace.
    /// </summary>
    const double BetweenQuestions = 2,
        BetweenTurns = 3,
        LongestSilence = 60;

    /// <summary>How well it knows the answers when no letter is given.</summary>
    const double Knowledge = 0.6;

    /// <summary>
    /// Parsed while the object is built, but needed only when Hear turns the first MatchContent
    /// into the match.
    /// </summary>
    readonly MatchFound found = Qson.ParseThenFromQson<MultiplayerMessagePayloadNewMatchResult>(matchFound)!.ToDomain();
    readonly Random random = new();
    PuzzleMultiplayerMatch? match;
    INewRound? newRound;
    bool roundEnded,
        turnEnded,
        complete,
        left;

    /// <summary>Below 1 it plays faster than people do, but is as patient.</summary>
    public double Pace { get; init; } = 1;

    /// <summary>
    /// Holds only after MatchContent was heard. Play returns on left before its own first use, as
    /// Ask can end without an answer.
    /// </summary>
    PuzzleMultiplayerMatch Match => match!;

    /// <summary>
    /// Either flag ends the turns, but only left also ends the final wait in Play, so the robot
    /// still reacts to messages after a finished puzzle.
    /// </summary>
    bool Over => complete || left;

    /// <summary>Ends when the other player has gone.</summary>
    public async Task Play()
    {
        await Ask(GameplayMessageType.WaitingForPuzzle, null, () => match is not null);
        await Pause(BetweenTurns);
        // The round that answers Entry serves only as a sign that the other player has begun; its
        // content is not applied, and TakeTurn clears it before it waits for the next one.
        await Ask(GameplayMessageType.Entry, new GameplayMessagePayloadEntry { PlayerId = player }, () => newRound is not null);
        if (left)
            return;
        Match.NewRound();
        while (!Over)
        {
            await Watch();
            if (!Over)
                await TakeTurn();
        }
        await Pause(LongestSilence, () => left);
    }

    async Task Watch()
    {
        // Waits the length of the round and a little more before asking, so that no question goes
        // out while the other player is still expected to play.
        await Pause(Match.CurrentRoundDuration().TotalSeconds + BetweenTurns, () => roundEnded || complete);
        if (!complete)
            await Ask(GameplayMessageType.WaitingForRoundEnd, null, () => roundEnded || complete);
        // Cleared once used, or the next Watch would end at once on the old signal.
        roundEnded = false;
    }

    async Task TakeTurn()
    {
        await Pause(BetweenTurns);
        var round = Match.NewRound();
        await Say(
            GameplayMessageType.NewRound,
            new GameplayMessagePayloadNewRound
            {
                RoundNumber = round.RoundNumber,
                Propagacoes = [.. round.Propagacoes.Select(static one => one.ToModel())],
                CifrasCorrects = [.. round.CifrasCorretas.Select(static one => one.ToModel())],
                PuzzleComplete = round.PuzzleComplete,
            }
        );
        Credit(round);
        // The clock starts before the pause that follows, so those seconds are part of the turn.
        var time = Stopwatch.StartNew();
        var duration = Match.CurrentRoundDuration() * Pace;
        await Pause(BetweenTurns);
        while (!Over && time.Elapsed < duration)
            await Answer(() => Over || time.Elapsed >= duration);
        if (Over)
            return;

        // Must be cleared before the end is announced: a round left from earlier would otherwise
        // pass for the reply. While turnEnded is set, Hear repeats the announcement to a player
        // who asks for it.
        newRound = null;
        turnEnded = true;
        await SayEndRound();
        Match.Puzzle.ApagarTodasPreenchidas();
        await Pause(LongestSilence, () => newRound is not null || complete);
        turnEnded = false;
        if (complete)
            return;
        // The wait ran out with neither a round nor a finished puzzle, so the other player counts
        // as gone.
        if (newRound is null)
        {
            left = true;
            return;
        }
        Match.BeginNewRound(newRound);
        Credit(newRound);
    }

    /// <summary>
    /// Types one answer letter by letter. It gives up as soon as late is true, even in the middle
    /// of a word; TakeTurn then clears what was typed.
    /// </summary>
    async Task Answer(Func<bool> late)
    {
        var open = Match.Puzzle.Cifras.Where(static clue => !clue.Validado).ToList();
        var clue = open[random.Next(open.Count)];
        // The share of letters already validated makes it quicker and surer. With 2 of 8 given the
        // share is 0.25: it thinks for 2 to 6.5 seconds and is right with a chance of 0.6 + 0.25 =
        // 0.85. From a share of 0.4 on it is always right.
        var given = (double)clue.Slots.Count(static slot => slot.Validado) / clue.Slots.Count;
        await Pause(2 + 6 * random.NextDouble() * (1 - given), late);
        var right = random.NextDouble() < Knowledge + given;
        var cells = clue.Slots.Where(static slot => !slot.Validado).ToList();
        // A guess that is wrong looks so from its first letter on.
        var guess = cells.ConvertAll(cell =>
            right
                ? cell.LetraCorreta
                : clue.Slots.RoundFrom(cell).First(slot => slot.LetraCorreta != cell.LetraCorreta).LetraCorreta
        );
        foreach (var (cell, letter) in cells.Zip(guess))
        {
            if (late())
                return;
            // The last letter gets no FillSlot message, because Finish sends the outcome and the
            // slot it was typed in.
            var last = cell == cells[^1];
            Match.Puzzle.Preencher(clue.Indice, cell.Indice, letter);
            if (last)
                await Finish(clue, cell.Indice, letter);
            else
            {
                await Say(
                    GameplayMessageType.FillSlot,
                    new GameplayMessagePayloadFillSlot
                    {
                        CifraIndex = clue.Indice,
                        SlotIndex = cell.Indice,
                        Letter = letter,
                        FilledLetters = Letters(clue),
                    }
                );
                await Pause(0.25 + 0.4 * random.NextDouble(), late);
            }
        }
        await Pause(1.5, late);
    }

    async Task Finish(ICifraMultiplayer clue, int cell, string letter)
    {
        // Read before the answer is validated, so that the message shows the letters as they stood
        // when the last one was typed.
        var letters = Letters(clue);
        if (Match.Puzzle.ValidarRespostaDaCifra(clue.Indice, cell) != EstadoDaResposta.Correta)
        {
            await Say(
                GameplayMessageType.CifraWrong,
                new GameplayMessagePayloadCifraWrong
                {
                    CifraIndex = clue.Indice,
                    SlotIndex = cell,
                    Letter = letter,
                    FilledLetters = letters,
                }
            );
            return;
        }
        // The credit comes before the summary is exported for PuzzleComplete. That message
        // replaces CifraCorrect, so the winning answer is announced once.
        Match.PlayerGotAnswer(clue.Indice);
        complete = Match.Puzzle.IsComplete();
        if (complete)
        {
            await Say(
                GameplayMessageType.PuzzleComplete,
                new GameplayMessagePayloadPuzzleComplete
                {
                    CifraIndex = clue.Indice,
                    SlotIndex = cell,
                    MatchResumo = Match.ExportMatchResumo().ToModel(),
                }
            );
            return;
        }
        // The letters given away are worked out here and sent along, so that the other side can
        // reveal the same ones, as Hear does with theirs.
        var correct = new CifraCorrect(clue.Indice, cell, Match.PropagarCifraCorreta(clue.Indice));
        await Say(GameplayMessageType.CifraCorrect, new GameplayMessagePayloadCifraCorrect { CifraCorrect = correct.ToModel() });
        if (random.Next(4) == 0)
            await Show(Emoji.SASSY);
    }

    void Credit(INewRound round)
    {
        foreach (var clue in round.CifrasCorretas)
            Match.PlayerGotAnswer(clue.CifraIndex);
        // Or-ed in, so that a round which does not say complete cannot undo a puzzle that is
        // already finished.
        complete |= round.PuzzleComplete;
    }

    /// <summary>
    /// Takes one message and changes the state that the waiting step looks at. A message whose case
    /// has a guard that fails is dropped without an answer.
    /// </summary>
    async Task Hear(string text)
    {
        var message = Qson.ParseThenFromQson<GameplayMessage>(text)!;
        // Without this its own words, should they come back, would count as those of the other
        // player.
        if (message.Sender == player)
            return;
        switch ((GameplayMessageType)message.MessageType)
        {
            case GameplayMessageType.MatchContent:
                // Ask may have sent the question several times, so several answers can come; only
                // the first builds the match, and later ones cannot wipe out progress.
                match ??= Read<GameplayMessagePayloadMatchContent>()
                    .Match.ToDomain(
                        found,
                        [.. found.PlayersInfos.Select(static infos => new PuzzleMultiplayerMatchPlayer(infos))],
                        player,
                        new PlayerPuzzleConfig()
                    );
                break;
            case GameplayMessageType.NewRound:
                newRound = Read<GameplayMessagePayloadNewRound>().ToDomain();
                break;
            case GameplayMessageType.CifraCorrect:
                var correct = Read<GameplayMessagePayloadCifraCorrect>().CifraCorrect.ToDomain();
                Match.PlayerGotAnswer(correct.CifraIndex);
                Match.Puzzle.RevelarCifra(correct.CifraIndex, correct.SlotIndex);
                Match.RevelarPropagacoes(correct.Propagacoes);
                break;
            case GameplayMessageType.PuzzleComplete:
                complete = true;
                await Show(Emoji.THUMBS);
                break;
            // The guard keeps a repeated EndRound that comes during the robot's own turn from
            // overwriting the match.
            case GameplayMessageType.EndRound when !Match.PlayersTurn():
                Match.Refresh(Read<GameplayMessagePayloadEndRound>().MatchResumo.ToDomain());
                roundEnded = true;
                break;
            case GameplayMessageType.WaitingForRoundEnd when turnEnded:
                await SayEndRound();
                break;
            // Answers about half of the emojis. The cast relies on the values of Emoji running
            // from 0 without gaps.
            case GameplayMessageType.Emoji when random.Next(2) == 0:
                await Show((Emoji)random.Next(Enum.GetValues<Emoji>().Length));
                break;
            case GameplayMessageType.OpponentLeft:
                left = true;
                break;
        }

        T Read<T>() => Qson.ParseThenFromQson<T>(message.Message)!;
    }

    async Task Ask(GameplayMessageType question, IMessagePayload? payload, Func<bool> answered)
    {
        for (var times = 0; !answered() && !left; times++)
        {
            // After 15 unanswered questions, about 30 seconds, left is set; the question goes out
            // once more, but Pause then returns at once and the loop ends.
            left = times == MostQuestions;
            await Say(question, payload);
            // Pause multiplies by Pace, so the division cancels it: at a Pace of 0.5, 2 / 0.5 = 4
            // and 4 * 0.5 = 2 real seconds.
            await Pause(BetweenQuestions / Pace, answered);
        }
    }

    /// <summary>Listens for a while.</summary>
    async Task Pause(double seconds, Func<bool>? until = null)
    {
        // The condition is tested before each read, so a wait that is already fulfilled takes no
        // message. When time runs out the read is cancelled, and what comes later stays in the
        // channel for the next Pause. A closed channel means that the other player is gone.
        using var time = new CancellationTokenSource(TimeSpan.FromSeconds(seconds * Pace));
        try
        {
            while (!left && until?.Invoke() != true)
                await Hear(await heard.ReadAsync(time.Token));
        }
        catch (OperationCanceledException) { }
        catch (ChannelClosedException)
        {
            left = true;
        }
    }

    Task SayEndRound() =>
        Say(
            GameplayMessageType.EndRound,
            new GameplayMessagePayloadEndRound { MatchResumo = Match.ExportMatchResumo().ToModel() }
        );

    Task Show(Emoji emoji) => Say(GameplayMessageType.Emoji, new GameplayMessagePayloadEmoji { EmojiIndex = (int)emoji });

    /// <summary>
    /// The payload is made into text first and put inside the message as a string, which Hear
    /// undoes in two steps. A missing payload becomes an empty one, so Message always holds
    /// something to parse.
    /// </summary>
    Task Say(GameplayMessageType type, IMessagePayload? payload) =>
        say(
            Qson.FromObjectThenUnparse(
                new GameplayMessage
                {
                    Sender = player,
                    MessageType = (int)type,
                    Message = Qson.FromObjectThenUnparse(payload ?? new GameplayMessagePayloadEmpty(), false),
                },
                false
            )
        );

    /// <summary>
    /// One entry for each slot, so positions match the slots; null stands for a validated slot as
    /// well as for an empty one.
    /// </summary>
    static List<string?> Letters(ICifraMultiplayer clue) =>
        [.. clue.Slots.Select(static slot => slot.Validado ? null : slot.LetraPreenchida)];
}
