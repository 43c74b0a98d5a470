/*
 * Runs one found match from this player's side: gets the puzzle, trades moves with the opponent
 * over the match topic and reports the end to the server. The board comes either from GetPuzzle or
 * from the opponent's MatchContent message, and both ways end in Build, which sets match. Outgoing
 * moves pass through Send, and incoming ones reach Heard once Subscribe has opened the topic.
 * Unsubscribe clears iotClient, after which Send does nothing and Subscribe returns at once, so a
 * new match needs a new instance.
 */
namespace Quorvel.Pelliwick.Service;

using System.Text;
using Quorvel.Iot;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.PuzzleMultiplayer;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer;
using Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer.Message;
using Quorvel.Pelliwick.Service.ModelHelper;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Pelliwick.State.Interface.Multiplayer;
using Quorvel.Qson;
using Quorvel.Qson.Interface;
using Quorvel.Service.Interface;
using Emoji = Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer.Emoji;

public sealed partial class PuzzleMultiplayerService(IMatchFound matchFound, IMultiplayerGameplayStateManager stateManager)
    : BaseService,
        IPuzzleMultiplayerService,
        IService
{
    const string Controller = "Multiplayer";

    /// <summary>
    /// The player's own id, not the id of the broker connection. It marks outgoing messages as the
    /// sender and is compared with the winner. A player must exist when the service is created.
    /// </summary>
    readonly Guid clientId = PlayerService.GetPlayer()!.Id;
    readonly string topicOutBoard = IotService.Instance.TopicBuilder.TopicOutBoard(matchFound.Id);
    /// <summary>
    /// Null means that the player has left; Subscribe, its callback and Send all go by this.
    /// </summary>
    IIotClient? iotClient = IotService.Instance.IotClient;
    IotSubscription? board;

    /// <summary>As the server gave it; the other player gets the same.</summary>
    Model.PuzzleMultiplayer.PuzzleMultiplayerMatch? matchModel;

    /// <summary>
    /// Null until Build has run; Heard relies on this to refuse moves before there is a board and a
    /// second board afterwards.
    /// </summary>
    IPuzzleMultiplayerMatch? match;

    public bool Master { get; } = matchFound.Master == PlayerService.GetPlayer()!.Id;

    public void Subscribe()
    {
        // Held in a local because Unsubscribe may clear the field before the broker answers, and
        // the callback still needs the client to close the late subscription.
        if (iotClient is not { } client)
            return;
        client.SubscribeAsync(topicOutBoard, (subscription, _) =>
        {
            if (subscription is null)
                return;
            board = subscription;
            board.Subscribe(Heard);
            // The player has left before the broker answered.
            if (iotClient is null)
                client.Unsubscribe(board.Id);
        });
    }

    public void Unsubscribe()
    {
        // Must come before the fields are cleared, as it needs both of them. If the broker has not
        // answered yet, board is still null and the callback in Subscribe closes the subscription
        // instead.
        if (board is not null)
            iotClient?.Unsubscribe(board.Id);
        iotClient = null;
        board = null;
    }

    public void SendEntryMatch() => Send(GameplayMessageType.Entry, new GameplayMessagePayloadEntry { PlayerId = clientId });

    /// <summary>
    /// The opponent's Heard checks both indexes against its own board and drops the message when
    /// they do not fit; the same holds for the other moves.
    /// </summary>
    public void SendApagar(int cifraIndex, int slotIndex) =>
        Send(
            GameplayMessageType.EraseSlot,
            new GameplayMessagePayloadEraseSlot { CifraIndex = cifraIndex, SlotIndex = slotIndex }
        );

    /// <summary>
    /// An origin of -1 is accepted by the receiver in Propagacoes, but not in the letters inside
    /// CifrasCorrects.
    /// </summary>
    public void SendBeginNewRound(INewRound newRound) =>
        Send(
            GameplayMessageType.NewRound,
            new GameplayMessagePayloadNewRound
            {
                RoundNumber = newRound.RoundNumber,
                Propagacoes = [.. newRound.Propagacoes.Select(static one => one.ToModel())],
                CifrasCorrects = [.. newRound.CifrasCorretas.Select(static one => one.ToModel())],
                PuzzleComplete = newRound.PuzzleComplete,
            }
        );

    /// <summary>
    /// Each letter needs an origin clue of 0 or more, or the receiver drops the whole message.
    /// </summary>
    public void SendCifraCorrect(int cifraIndex, int slotIndex, IReadOnlyList<IPropagacao> propagacoes) =>
        Send(
            GameplayMessageType.CifraCorrect,
            new GameplayMessagePayloadCifraCorrect
            {
                CifraCorrect = new()
                {
                    CifraIndex = cifraIndex,
                    SlotIndex = slotIndex,
                    Propagacoes = [.. propagacoes.Select(static one => one.ToModel())],
                },
            }
        );

    /// <summary>
    /// The list filledLetters may not be longer than the clue's slots, or the receiver drops the
    /// message; SendPreencher has the same limit.
    /// </summary>
    public void SendCifraWrong(int cifraIndex, int slotIndex, string letter, List<string?> filledLetters) =>
        Send(
            GameplayMessageType.CifraWrong,
            new GameplayMessagePayloadCifraWrong
            {
                CifraIndex = cifraIndex,
                SlotIndex = slotIndex,
                Letter = letter,
                FilledLetters = filledLetters,
            }
        );

    /// <summary>
    /// Sends the model that GetPuzzle kept, so GetPuzzle must have filled it first. The receiver
    /// builds its own match from it, and accepts it if it is not master and has no match yet.
    /// </summary>
    public void SendMatchContent(IPuzzleMultiplayerMatch match) =>
        Send(GameplayMessageType.MatchContent, new GameplayMessagePayloadMatchContent { Match = matchModel! });

    public void SendPreencher(int cifraIndex, int slotIndex, string letter, List<string?> filledLetters) =>
        Send(
            GameplayMessageType.FillSlot,
            new GameplayMessagePayloadFillSlot
            {
                CifraIndex = cifraIndex,
                SlotIndex = slotIndex,
                Letter = letter,
                FilledLetters = filledLetters,
            }
        );

    public void SendEmoji(Emoji emoji)
    {
        Send(GameplayMessageType.Emoji, new GameplayMessagePayloadEmoji { EmojiIndex = (int)emoji });
        AnalyticsService.MpUsedEmoji((int)emoji);
    }

    public void SendRematchRequest(bool response) =>
        Send(GameplayMessageType.Rematch, new MultiplayerMessagePayloadRematch { Response = response });

    public void SendLeaveMessage() => Send(GameplayMessageType.OpponentLeft);

    public void SendWaitingForPuzzle() => Send(GameplayMessageType.WaitingForPuzzle);

    public void SendWaitingForRoundEnd() => Send(GameplayMessageType.WaitingForRoundEnd);

    public void SendConnectionLost() => Send(GameplayMessageType.ConnectionLost);

    /// <summary>
    /// Carries the answers of the whole match and not just the round's; the receiver compares the
    /// summary's id with its own match.
    /// </summary>
    public void SendEndRound(IPuzzleMultiplayerMatch match) =>
        Send(
            GameplayMessageType.EndRound,
            new GameplayMessagePayloadEndRound { MatchResumo = match.ExportMatchResumo().ToModel() }
        );

    public void SendPuzzleComplete(IPuzzleMultiplayerMatch match, int cifraIndex, int slotIndex) =>
        Send(
            GameplayMessageType.PuzzleComplete,
            new GameplayMessagePayloadPuzzleComplete
            {
                CifraIndex = cifraIndex,
                SlotIndex = slotIndex,
                MatchResumo = match.ExportMatchResumo().ToModel(),
            }
        );

    public void GetPuzzle(Action<IPuzzleMultiplayerMatch?> onDoneSetup)
    {
        var player = PlayerService.GetPlayer()!;
        var secret = SharedSecret.Current;
        // New for each request. The same value goes into the hash and into the form, so the two
        // must not be generated separately.
        var sd = Guid.NewGuid();
        var form = PlayerService.FormOf(player);
        form.AddField(
            "hsh",
            MD5Helper.CalculateMD5Hash($"{secret.Word("versus.1", 9)}{player.Token}{sd} {secret.Word("versus.2", 13)}")
        );
        form.AddField("sd", sd);
        // Takes the second entry of the list, so the match must have been found with at least two
        // players.
        form.AddField("player", matchFound.PlayersInfos[1].Id);
        form.AddField("lang", matchFound.LanguageId);
        form.AddField("gameMode", (int)matchFound.MultiplayerGameMode);
        form.AddField("lobbyType", (int)matchFound.MultiplayerLobbyType);
        form.AddField("country", CountryService.GetCountry()!.CountryCode);
        Fetch(
            Controller + "/NewPuzzle",
            form,
            response =>
            {
                // The first record is encrypted text, so it is decrypted before it can be parsed.
                // The model is kept beside the built match because SendMatchContent passes on the
                // model.
                matchModel = Qson.ParseThenFromQson<Model.PuzzleMultiplayer.PuzzleMultiplayerMatch>(
                    Crypto.Decrypt(response.Records![0].AsText())
                );
                Build(matchModel!);
            },
            (_, _) => onDoneSetup(match)
        );
    }

    public void MatchEnded(IPuzzleMultiplayerMatch match, Action<IPlayerStats>? callback)
    {
        PlayerMetricsService.CompletedMultiplayerPuzzle();
        new LibraryService().AtualizarRevuNoPuzzleComplete();
        // An empty Guid from Winner means a draw, as ReportEnd reads it.
        ReportEnd(match.Winner(), callback);
    }

    /// <summary>
    /// Reports this player as the winner, and leaves out the metrics and library updates that
    /// MatchEnded makes.
    /// </summary>
    public void MatchCanceled(Action<IPlayerStats>? callback) => ReportEnd(clientId, callback);

    public void Rematch()
    {
        var form = FormOfMatch();
        form.AddField("countryCode", CountryService.GetCountry()!.CountryCode);
        Post(Controller + "/Rematch", form, static _ => { });
    }

    void ReportEnd(Guid winner, Action<IPlayerStats>? callback)
    {
        // Worked out on the device first, so the callback has a result even if the server's
        // figures never replace it. An empty winner gives Draw, this player's id gives Winner and
        // any other id gives Loser.
        var stats = new PlayerStats(
            winner == Guid.Empty ? MatchResult.Draw
            : winner == clientId ? MatchResult.Winner
            : MatchResult.Loser
        );
        Fetch(
            Controller + "/MatchEnded",
            FormOfMatch(winner),
            response =>
            {
                // The record is already parsed, so it is written back to text for Qson to read it
                // as a typed response.
                var end = Qson.ParseThenFromQson<PuzzleMultiplayerEndResponse>(JsonText.Write(response.Records![0]))!;
                // Replaces the local result, so the callback below gets the server's result and
                // win streaks.
                stats = new(
                    end.VersusAllTimeWinStreak,
                    end.VersusCurrentAllTimeWinStreak,
                    end.VersusWeekWinStreak,
                    end.VersusCurrentWeekWinStreak,
                    (MatchResult)end.Result
                );
                AchievementService.RefreshAchievementsMultiplayer(end.Achievements);
                // Win streaks in the profile follow public matches; a match from another lobby
                // type leaves them as they are.
                if (matchFound.MultiplayerLobbyType == MultiplayerLobbyType.PUBLIC)
                    PlayerProfileService.RefreshPlayerWinStreaks(stats);
            },
            (_, _) => callback?.Invoke(stats)
        );
    }

    Util.Http.WebForm FormOfMatch(Guid? winner = null)
    {
        var form = PlayerService.FormOf(PlayerService.GetPlayer()!);
        // Tests for null and not for an empty Guid: a draw still sends the winner field, while
        // Rematch passes nothing and leaves it out.
        if (winner is { } id)
            form.AddField("winner", id);
        form.AddField("players", matchFound.PlayersInfos.Select(static infos => infos.Id));
        form.AddField("match", matchFound.Id);
        form.AddField("gameMode", (int)matchFound.MultiplayerGameMode);
        form.AddField("lobbyType", (int)matchFound.MultiplayerLobbyType);
        form.AddField("lang", matchFound.LanguageId);
        return form;
    }

    /// <summary>
    /// Sets match as well as returning it, and GetPuzzle depends on that, since it ignores the
    /// return value. The player objects are made afresh from matchFound for each build.
    /// </summary>
    IPuzzleMultiplayerMatch Build(Model.PuzzleMultiplayer.PuzzleMultiplayerMatch model)
    {
        var device = PlayerService.GetDevice();
        return match = model.ToDomain(
            matchFound,
            [.. matchFound.PlayersInfos.Select(static infos => new PuzzleMultiplayerMatchPlayer(infos))],
            clientId,
            new PlayerPuzzleConfig(device.SelectFirstSlot, device.EraseWrongWord, device.SkipFilledSlots, false)
        );
    }

    /// <summary>
    /// Packs twice: the payload becomes text inside a GameplayMessage, which becomes UTF-8 text
    /// itself, and Heard unpacks in the reverse order. A type without a payload gets an empty one,
    /// so Message is still filled. After Unsubscribe the client is null and the message is dropped
    /// without an error.
    /// </summary>
    void Send(GameplayMessageType type, IMessagePayload? payload = null) =>
        iotClient?.PublishAsync(
            topicOutBoard,
            Encoding.UTF8.GetBytes(
                Qson.FromObjectThenUnparse(
                    new GameplayMessage
                    {
                        Sender = clientId,
                        MessageType = (int)type,
                        Message = Qson.FromObjectThenUnparse(payload ?? new GameplayMessagePayloadEmpty(), false),
                    },
                    false
                )
            )
        );
}
