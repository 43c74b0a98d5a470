/*
 * Plays versus matches through the real network code: a GameServer runs inside the test, the
 * client logs in over HTTP and then talks to the broker through IotService. The constructor brings
 * up server, player and connection in that order, since each needs the one before. Host takes the
 * part of the screen that owns the match: PuzzleMultiplayerService calls it back for messages
 * received, and it answers through the same service. Tests watch Host's properties and the game's
 * breadcrumbs, and Wait steps the game until they show what is expected.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using System.Diagnostics;
using System.Text;
using System.Threading;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer.Message;
using Quorvel.Pelliwick.Domain.PuzzleMultiplayer;
using Quorvel.Pelliwick.Multiplayer;
using Quorvel.Pelliwick.Server;
using Quorvel.Pelliwick.Server.Versus;
using Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer.Message;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.State.Interface.Multiplayer;
using Quorvel.Qson.Interface;
using Player = Quorvel.Pelliwick.Domain.Player;

/// <summary>A player and the house, over the real server and its broker, as they meet from two computers.</summary>
public sealed class VersusTests : IDisposable
{
    readonly TestGame game = new();
    /// <summary>
    /// Not readonly, because one test stops the server and puts another in its place.
    /// </summary>
    GameServer server;

    public VersusTests()
    {
        // Port 0 lets the system pick a free one, so the client has to take its address from the
        // running server.
        server = StartServer(port: 0);
        BaseService.Start(game, server.PublicAddress!, game.Folder);
        Player? player = null;
        var form = new WebForm();
        form.AddField("deviceId", $"{Guid.NewGuid()}");
        BaseService.Post("Player/login", form, response => player = new(BaseService.ParseRecord(response, 0)!));
        game.Player.PlayUntil(() => player is not null);
        // The player made by the login is stored before the connection is set up, as the services
        // look the player up in the database.
        Database.Instance.Save(player!);
        // IotService hangs on a static Instance that outlives a single test, hence a restart both
        // here and in Dispose.
        IotService.Restart();
        IotService.Instance.Setup(static _ => { }, static _ => { });
    }

    /// <summary>
    /// The client goes before the server it talks to, and the game last, because the server works
    /// in the game's folder and by its clock.
    /// </summary>
    public void Dispose()
    {
        IotService.Restart();
        server.DisposeAsync().AsTask().Wait();
        game.Dispose();
    }

    [Fact]
    public void A_lonely_player_finds_an_opponent_and_plays_a_match_to_its_end()
    {
        // The search for an opponent begins only once the broker connection stands.
        Wait(() => game.Breadcrumbs.Exists(static crumb => crumb.Contains("connection success", StringComparison.Ordinal)));
        IMatchFound? found = null;
        var service = new MultiplayerService();
        service.FindNewMatch(
            match => found = match,
            () => Assert.Fail("nobody came"),
            error => Assert.Fail(error.SupportCode.Code()),
            () => Assert.Fail("too old")
        );
        Wait(() => found is not null);
        // The player is the master of the match and so has to supply the puzzle and open the first
        // round, which is what Host does.
        Assert.Equal(PlayerService.GetPlayer()!.Id, found!.Master);

        var host = new Host(found);
        // Host sets Stats as its very last step, so this waits for the whole match.
        Wait(() => host.Stats is not null);
        Assert.True(host.Stats!.Valid);
        Assert.True(host.Heard > 0);
        Assert.Equal(host.Match.Winner() == host.Match.LocalPlayerId ? 1 : 0, host.Stats.CurrentAllTimeWinStreak);
        // Answers of both players together: a clue that was lost or credited twice on the way
        // would change the sum.
        Assert.Equal(7, host.Match.Players.Sum(static player => player.Answers.Count));
    }

    [Fact]
    public void Who_began_without_the_server_connects_once_it_is_there()
    {
        // Kept because the client goes on calling the same address; the second server must listen
        // on the same port.
        var port = new Uri(server.Address).Port;
        server.DisposeAsync().AsTask().Wait();
        IotService.Restart();
        // The constructor's connection may already have left a success there, which would satisfy
        // the last wait at once.
        game.Breadcrumbs.Clear();
        IotService.Instance.Setup(static _ => { }, static _ => { });
        Wait(() => game.Breadcrumbs.Exists(static crumb => crumb.Contains("connection failed", StringComparison.Ordinal)));
        server = StartServer(port);
        // Setup is not called again, so this success can only come from the client trying anew by
        // itself.
        Wait(() => game.Breadcrumbs.Exists(static crumb => crumb.Contains("connection success", StringComparison.Ordinal)));
    }

    [Fact]
    public void Only_the_opponent_is_heard_and_only_about_this_board()
    {
        Wait(() => game.Breadcrumbs.Exists(static crumb => crumb.Contains("connection success", StringComparison.Ordinal)));
        // The opponent is just an id here. The test speaks for it by publishing to the board
        // itself.
        var (player, opponent, id) = (PlayerService.GetPlayer()!, Guid.NewGuid(), Guid.NewGuid());
        // The token gives access to the account and must not reach the breadcrumbs.
        Assert.DoesNotContain(game.Breadcrumbs, crumb => crumb.Contains($"{player.Token}", StringComparison.Ordinal));
        var host = new Host(
            new MatchFound(
                id,
                Guid.Empty,
                LanguageService.GetLanguage()!.Id,
                player.Id,
                [new PlayerInfos(player.Id, "1.50"), new PlayerInfos(opponent, "1.50")],
                MultiplayerGameMode.VERSUS,
                MultiplayerLobbyType.PUBLIC
            )
        );
        // A message published before the board is subscribed to could be lost, and without its
        // puzzle the host could not judge an index.
        Wait(() =>
            host.Match is not null && game.Breadcrumbs.Exists(static crumb => crumb.Contains("/o/b/", StringComparison.Ordinal))
        );

        var board = IotService.Instance.TopicBuilder.TopicOutBoard(id);
        // Valid JSON that yields no message object; it must be passed over without a fault.
        IotService.Instance.IotClient.PublishAsync(board, "null"u8.ToArray());
        // In order: a stranger's leave, which would fail the test in Host if heard; a slot of clue
        // 99, which the board does not have; a proper slot; a round that spreads a letter to slot
        // 99; and an emoji. Only the third and the last may get through.
        foreach (
            var (sender, type, payload) in ((Guid, GameplayMessageType, string)[])
                [
                    (Guid.NewGuid(), GameplayMessageType.OpponentLeft, ""),
                    (opponent, GameplayMessageType.FillSlot, """{"CifraIndex":99,"SlotIndex":0,"Letter":"A"}"""),
                    (opponent, GameplayMessageType.FillSlot, """{"CifraIndex":0,"SlotIndex":1,"Letter":"A"}"""),
                    (
                        opponent,
                        GameplayMessageType.NewRound,
                        """{"RoundNumber":1,"Propagacoes":[{"CifraOrigem":-1,"SlotOrigem":-1,"CifraDestino":0,"SlotDestino":99,"Letra":"A"}],"CifrasCorrects":[]}"""
                    ),
                    (opponent, GameplayMessageType.Emoji, """{"EmojiIndex":3}"""),
                ]
        )
            IotService.Instance.IotClient.PublishAsync(
                board,
                Encoding.UTF8.GetBytes(
                    Qson.FromObjectThenUnparse(
                        new GameplayMessage
                        {
                            Sender = sender,
                            MessageType = (int)type,
                            Message = payload,
                        },
                        false
                    )
                )
            );
        // The emoji was sent last, so its arrival means that the messages before it have been
        // dealt with: one letter heard, and the round still 0 because the bad one was refused.
        Wait(() => host.Emoji is not null);
        Assert.Equal((Emoji.SCARE, 1, 0), (host.Emoji, host.Heard, host.Match!.RoundNumber));
        Assert.Empty(game.Player.TakeFaults());
    }

    /// <summary>
    /// Uses the game's folder and clock, so a server started later in the same test finds what the
    /// former one left there. It blocks until the server is up.
    /// </summary>
    GameServer StartServer(int port) =>
        GameServer
            .Start(game.Folder.Path, port, opponent: new House(0.01), clock: game.Clock, reach: new(Everybody: true))
            .Result;

    /// <summary>Others do not live in the game's time.</summary>
    void Wait(Func<bool> condition)
    {
        // Measures real time, as server and broker run on threads of their own and a jump of the
        // game's clock would not hurry them. The condition is tested before each step, and after
        // 30 seconds the test fails instead of hanging.
        for (var time = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            Assert.True(time.Elapsed < TimeSpan.FromSeconds(30));
            game.Player.Step();
        }
    }

    /// <summary>Answers one clue in each of its rounds.</summary>
    sealed class Host : IMultiplayerGameplayStateManager
    {
        readonly PuzzleMultiplayerService service;

        /// <summary>
        /// Subscribes before fetching the puzzle, so messages can come in while Match is still
        /// null.
        /// </summary>
        public Host(IMatchFound found)
        {
            service = new(found, this);
            service.Subscribe();
            service.GetPuzzle(match => Match = match!);
        }

        /// <summary>
        /// Null until GetPuzzle has answered, despite its type; callers wait for it or check.
        /// </summary>
        public IPuzzleMultiplayerMatch Match { get; private set; } = null!;

        public IPlayerStats? Stats { get; private set; }

        public Emoji? Emoji { get; private set; }

        /// <summary>Letters that the other has typed.</summary>
        public int Heard { get; private set; }

        public void OnReceivedWaitingForPuzzle()
        {
            // A request that comes too early is dropped, since there is nothing to send yet.
            if (Match is not null)
                service.SendMatchContent(Match);
        }

        public void OnReceivedPlayerEntry(IPlayerEntry playerEntry)
        {
            // An entry may be announced more than once; only the one that finds the match at round
            // 0 opens it, or a running round would be started over.
            if (Match.RoundNumber > 0)
                return;
            service.SendBeginNewRound(Match.NewRound());
            TakeTurn();
        }

        /// <summary>
        /// Repeats the opponent's answer on this board. The letters that follow from it are taken
        /// from the message and not worked out again, so both boards stay alike.
        /// </summary>
        public void OnReceivedCifraCorrect(ICifraCorrect cifraCorrect)
        {
            Match.PlayerGotAnswer(cifraCorrect.CifraIndex);
            Match.Puzzle.RevelarCifra(cifraCorrect.CifraIndex, cifraCorrect.SlotIndex);
            Match.RevelarPropagacoes(cifraCorrect.Propagacoes);
        }

        public void OnReceivedPuzzleComplete(IPuzzleCompleted puzzleCompleted)
        {
            // The last clue is credited before the match is closed, because the winner and the
            // statistics depend on it.
            Match.PlayerGotAnswer(puzzleCompleted.CifraIndex);
            End();
        }

        public void OnReceivedEndRound(IPuzzleMultiplayerMatchResumo matchResumo)
        {
            // An end that arrives during the player's own turn does not concern the opponent's
            // round, and acting on it would open a round too many.
            if (Match.PlayersTurn())
                return;
            Match.Refresh(matchResumo);
            service.SendBeginNewRound(Match.NewRound());
            TakeTurn();
        }

        public void OnReceivedNewRound(INewRound newRound) => Match.BeginNewRound(newRound);

        public void OnReceivedSlotFilled(ISlotFilled slotFilled) => Heard++;

        public void OnReceivedWaitingForRoundEnd()
        {
            // The other side still waits although TakeTurn has already sent an end, so it is sent
            // again while the turn has not passed on.
            if (Match.PlayersTurn())
                service.SendEndRound(Match);
        }

        public void OnReceivedCifraWrong(ICifraWrong cifraWrong) { }

        public void OnReceivedSlotErased(ISlotErased slotErased) { }

        public void OnReceivedMatchContent(IPuzzleMultiplayerMatch match) => Assert.Fail("the guest brings no puzzle");

        public void OnReceivedEmoji(Emoji emoji) => Emoji = emoji;

        public void OnReceivedRematch(bool response) { }

        public void OnReceivedOpponentLeft() => Assert.Fail("the house left");

        public void OnReceivedConnectionLost() { }

        public void OnRoundTimeEnded() { }

        /// <summary>
        /// Reveals and credits the first open clue, then chooses the message: a solved puzzle is
        /// announced by itself and closes the match, while otherwise the answer goes out with its
        /// spread letters, followed by the end of the round. The check for completion comes after
        /// revealing, so First finds an open clue on the next turn.
        /// </summary>
        void TakeTurn()
        {
            var clue = Match.Puzzle.Cifras.First(static clue => !clue.Validado);
            Match.Puzzle.RevelarCifra(clue.Indice, 0);
            Match.PlayerGotAnswer(clue.Indice);
            if (Match.Puzzle.IsComplete())
            {
                service.SendPuzzleComplete(Match, clue.Indice, 0);
                End();
                return;
            }
            service.SendCifraCorrect(clue.Indice, 0, Match.PropagarCifraCorreta(clue.Indice));
            service.SendEndRound(Match);
        }

        /// <summary>
        /// The leave message goes out only when the statistics are back, and Stats is set after it,
        /// as a waiting test may tear everything down as soon as it sees them.
        /// </summary>
        void End() => service.MatchEnded(Match, stats =>
            {
                service.SendLeaveMessage();
                Stats = stats;
            });
    }
}
