/*
 * Plays a whole duel between two games in one process, with the host on the test's thread and the
 * guest on another. The two meet through the match itself and a few fields of Guest: the host
 * waits for Answered, then switches Connected off and on, and the guest reports back in
 * IsConnected. Wait steps one game until a condition holds, so each side has to keep waiting or
 * playing for its own game to go on. The helpers are shared and rely on finding the game of the
 * thread that calls them.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using System.Diagnostics;
using System.Threading;
using Quorvel.Iot;
using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Multiplayer;

/// <summary>Two friends at their own screens, each game in a home and on a thread of its own.</summary>
public sealed class DuelTests
{
    [Fact]
    public void Who_accepts_an_invitation_plays_to_the_end_though_the_connection_breaks()
    {
        using var host = new RunningGame();
        // Declared after the host and so disposed before it, which matters because the guest's
        // game is built upon the host's.
        using var guest = new Guest(host, PlayerService.GetPlayer()!.Id);
        PlayerService.SetCompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_VERSUS_MODE);
        Wait(host, () => guest.Id != Guid.Empty && ((IotClient)IotService.Instance.IotClient).IsConnected, guest.End);
        GameManager.Instance.LoadScene(new PuzzleMultiplayerSceneData(guest.Id));
        Wait(host, Now<TypingOnCifraState>, guest.End);
        Answer(host, 0);
        Wait(host, () => guest.Answered == 1, guest.End);

        // The end of the turn does not reach the guest, who asks for it once the connection is back.
        guest.Connected = false;
        Wait(host, () => !guest.IsConnected, guest.End);
        Screen.StateManager.OnRoundTimeEnded();
        host.Player.Play(1);
        guest.Connected = true;
        Wait(host, Now<RematchState>, guest.End);
        // Won and Result are set at the very end of the guest's play, so they may be read only
        // once the task is done.
        guest.End.Wait();

        // The host solved one clue before the break, and the guest the other six.
        Assert.Equal((1, 6), (Match.LocalPlayer!.Answers.Count, guest.Won));
        // Turned round on purpose: if the host has won, the guest must have seen itself as the
        // loser.
        Assert.Equal(guest.Result, Match.Winner() == Match.LocalPlayerId ? MatchResult.Loser : MatchResult.Winner);
    }

    static PuzzleMultiplayerMatchController Screen =>
        ((PuzzleMultiplayerSceneController)SceneController.Current!).PuzzleMatchController;

    static IPuzzleMultiplayerMatch Match => Screen.Match;

    static bool Now<T>() =>
        SceneController.Current is PuzzleMultiplayerSceneController && Screen.StateManager.CurrentState() is T;

    static void Answer(RunningGame game, int clue)
    {
        foreach (var cell in Screen.PuzzleMultiplayerController.CifrasControllers[clue].SlotsControllers)
            game.Player.Type(cell.Slot.LetraCorreta);
    }

    /// <param name="other">The opponent's play, without which there is nothing to wait for.</param>
    static void Wait(RunningGame game, Func<bool> condition, Task? other = null)
    {
        // Sleeps a little between steps, because the other game and the connection need real time.
        // The limit of 60 seconds is real time as well.
        for (var time = Stopwatch.StartNew(); !condition(); Thread.Sleep(3))
        {
            Assert.True(
                time.Elapsed < TimeSpan.FromSeconds(60),
                SceneController.Current is PuzzleMultiplayerSceneController ? $"{Screen.StateManager.CurrentState()}" : ""
            );
            // Throws the guest's own exception here, instead of letting the host run into the time
            // limit.
            if (other is { IsFaulted: true })
                other.Wait();
            game.Player.Step();
        }
    }

    sealed class Guest : IDisposable
    {
        /// <summary>
        /// Written on one thread and polled on the other, hence volatile.
        /// </summary>
        public volatile bool Connected = true,
            IsConnected = true;
        public volatile int Answered;

        public Guest(RunningGame host, Guid inviter) =>
            End = Task.Factory.StartNew(() => Play(host, inviter), TaskCreationOptions.LongRunning);

        public Task End { get; }

        public Guid Id { get; private set; }

        public int Won { get; private set; }

        public MatchResult Result { get; private set; }

        /// <summary>
        /// WhenAny finishes without throwing even if the guest has failed, so disposing does not
        /// hide the failure of the test itself.
        /// </summary>
        public void Dispose() => Task.WhenAny(End).Wait();

        void Play(RunningGame host, Guid inviter)
        {
            AtHome.Begin();
            using var game = new RunningGame(host: host);
            PlayerService.SetCompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_VERSUS_MODE);
            var road = (IotClient)IotService.Instance.IotClient;
            Wait(game, () => road.IsConnected);
            // Set only after the connection stands, as the host sends its invitation as soon as it
            // sees an id.
            Id = PlayerService.GetPlayer()!.Id;

            Wait(game, () => NagMultiplayerInvite.AcceptInvitationIfExists(inviter));
            Wait(game, Now<SpectateState>);
            Wait(game, static () => Match.Players.Sum(static player => player.Answers.Count) == 1);
            Answered = 1;

            Wait(game, () => !Connected);
            road.DisconnectAsync();
            Wait(game, () => !road.IsConnected);
            IsConnected = false;
            Screen.StateManager.OnRoundTimeEnded();
            Wait(game, () => Connected);
            road.Connect(null);
            Wait(game, Now<TypingOnCifraState>);
            while (!Match.Puzzle.IsComplete())
            {
                var clue = Match.Puzzle.CifraSelecionada!;
                // Goes on with the selected clue, or with the next one if that is already solved.
                Answer(game, clue.Validado ? Match.Puzzle.ProximaCifra() : clue.Indice);
                game.Player.Play(0.3);
            }
            Wait(game, Now<RematchState>);
            Won = Match.LocalPlayer!.Answers.Count;
            Result = Match.Winner() == Match.LocalPlayerId ? MatchResult.Winner : MatchResult.Loser;
        }
    }
}
