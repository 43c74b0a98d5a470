/*
 * Plays multiplayer matches through the real screen, with House as the opponent and a client
 * connection that must be up before the scene is loaded. Begin brings a test to the player's first
 * turn, after which the test types, taps and drags, or calls the state manager directly to end a
 * round or report that the opponent left. Wait joins two clocks: it steps the game while real time
 * passes for the other side. The static helpers look up the current scene anew at each use, so
 * they work only while the multiplayer scene is showing.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using System.Diagnostics;
using System.Threading;
using Quorvel.Iot;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Multiplayer;
using Quorvel.Pelliwick.Server.Versus;
using Quorvel.Pelliwick.State.Multiplayer;
using Device = Quorvel.Pelliwick.Util.Device;

/// <summary>Matches on the screen, against the house and over the real server.</summary>
public sealed class VersusScreenTests : IDisposable
{
    /// <summary>
    /// Null until Begin has run, so each test calls Begin first and Dispose can rely on it.
    /// </summary>
    RunningGame game = null!;

    void Begin(bool tablet = false)
    {
        // The device's shape is set before the game is built, so that the screens are laid out for
        // it: 852 by 1136 for a tablet, 640 by 1136 otherwise.
        Device.Setup(tablet, tablet ? 852 : 640, 1136);
        game = new(opponent: new House());
        Wait(static () => ((IotClient)IotService.Instance.IotClient).IsConnected);
        GameManager.Instance.LoadScene(new PuzzleMultiplayerSceneData());
        Wait(static () => SceneController.Current is PuzzleMultiplayerSceneController { Ready: true });
        Wait(Now<TypingOnCifraState>);
    }

    static PuzzleMultiplayerMatchController Screen =>
        ((PuzzleMultiplayerSceneController)SceneController.Current!).PuzzleMatchController;

    static IPuzzleMultiplayerMatch Match => Screen.Match;

    static PuzzleMultiplayerController Board => Screen.PuzzleMultiplayerController;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_match_is_played_to_its_end()
    {
        Begin();
        Answer(Board.CifrasControllers[0]);
        Assert.Equal([0], Match.LocalPlayer!.Answers);
        Wait(Now<TypingOnCifraState>);
        // Ending the round by hand spares the test the real round time. The first call passes the
        // turn to the opponent and the second brings it back, which makes this round 3.
        Screen.StateManager.OnRoundTimeEnded();

        Wait(Now<SpectateState>);
        Screen.StateManager.OnRoundTimeEnded();
        Wait(Now<TypingOnCifraState>);
        Assert.Equal(3, Match.RoundNumber);
        while (!Match.Puzzle.IsComplete())
        {
            // The next word follows at once.
            var clue = Match.Puzzle.CifraSelecionada!;
            // The selected clue may already be solved, and then ProximaCifra gives the index of
            // the row to answer next.
            Answer(Board.CifrasControllers[clue.Validado ? Match.Puzzle.ProximaCifra() : clue.Indice]);
            game.Player.Play(0.3);
        }

        Wait(Now<RematchState>);
        // The words are counted over all players, since the opponent may have solved some of them.
        // The sum of 7 shows that no word was credited twice.
        Assert.Equal(7, Match.Players.Sum(static player => player.Answers.Count));
        Assert.Equal(
            $"{Match.LocalPlayer.Score}",
            game.Player.Find("Players").Find("PlayerLeft")!.Find("ResultScore")!.Find("Points")!.Get<Label>()!.Text
        );
        game.Player.Play(1);
        game.Player.Tap("IniQuitBtn");
        game.Arrive("Home");
    }

    [Fact]
    public void Help_is_carried_to_a_cell_and_who_is_left_alone_can_finish_the_puzzle()
    {
        Begin();
        var cell = Board.CellAt(1, 2);
        // The drop starts UsePowerupState. When typing resumes, the cell is validated, shows its
        // correct letter, and its row 1 has become the selected one.
        game.Player.DragOnto(Board.PowerupRevealLetter, cell);
        Assert.Equal(nameof(UsePowerupState), Screen.StateManager.CurrentState()!.GetType().Name);
        Wait(Now<TypingOnCifraState>);
        Assert.Equal(
            (true, cell.Slot.LetraCorreta, 1),
            (cell.Slot.Validado, cell.Text.Text, Match.Puzzle.CifraSelecionada!.Indice)
        );

        // Both events are raised by hand. The departure is followed by the end of the round, and
        // then a dialog opens in which Button2 goes on with the puzzle alone.
        Screen.StateManager.OnReceivedOpponentLeft();
        Screen.StateManager.OnRoundTimeEnded();
        Wait(AlertModalManager.Instance.HasOpenedModals);
        game.Player.Play(0.5);
        game.Player.Tap("Button2");
        Wait(Now<TypingOnCifraState>);
        // Alone there is no hurry.
        game.Player.Play(70);
        Assert.True(Now<TypingOnCifraState>());

        Answer(Board.CifrasControllers[0]);
        Screen.OnBackRequest();
        game.Player.Play(0.5);
        game.Player.Tap("Button1");
        // The answer still shines: its end must not disturb that of the match.
        Wait(Now<RematchState>);
    }

    [Fact]
    public void Who_finishes_alone_sees_the_days_in_a_row_advance()
    {
        Begin();
        var metrics = PlayerMetricsService.GetPlayerMetrics()!;
        // With a first solved puzzle dated yesterday, today's finish continues the row of days,
        // which is what brings up DailyStreakState. The date must be saved before the puzzle is
        // completed.
        metrics.SetFirstPuzzleCompletedDate(DateTimeProvider.Now.AddDays(-1));
        Database.Instance.Save(metrics);
        Screen.StateManager.OnReceivedOpponentLeft();
        Screen.StateManager.OnRoundTimeEnded();
        Wait(AlertModalManager.Instance.HasOpenedModals);
        game.Player.Play(0.5);
        game.Player.Tap("Button2");
        Wait(Now<TypingOnCifraState>);
        while (!Match.Puzzle.IsComplete())
        {
            Answer(Board.CifrasControllers[Match.Puzzle.Cifras.First(static clue => !clue.Validado).Indice]);
            game.Player.Play(0.3);
        }
        Wait(Now<DailyStreakState>);
        game.Player.Play(1);
        // Another second of play shows that the state stays and does not give way by itself.
        Assert.True(Now<DailyStreakState>());
    }

    [Fact]
    public void On_a_tablet_the_clue_beside_a_row_is_tapped_to_answer_it()
    {
        Begin(tablet: true);
        game.Player.Tap(Board.CifrasControllers[2].Question!.Element);
        game.Player.Step();
        Assert.Equal(2, Match.Puzzle.CifraSelecionada!.Indice);
        // Exactly one question may be lit, so the light has to belong to the tapped row alone.
        Assert.Equal(
            [2],
            Board.CifrasControllers.Where(static row => row.Question!.Light.Alpha > 0).Select(static row => row.Cifra.Indice)
        );
        // A finger held down for a second enlarges the clue, while a short tap selects the row.
        // Lifting the finger hides the enlarged clue again.
        game.Player.Stage.Pointers.Down(0, Board.CifrasControllers[1].Question!.Element.WorldCentre);
        game.Player.Play(1);
        Assert.Equal(Match.Puzzle.Cifras[1].Dica, game.Player.Find("CifraHintZoom").GetBelow<Label>().Single().Text);
        game.Player.Stage.Pointers.Up(0, default);
        game.Player.Play(1);
        Assert.False(game.Player.Stage.Root.Find("CifraHintZoom")!.Active);
        Answer(Board.CifrasControllers[2]);
        Assert.Equal([2], Match.LocalPlayer!.Answers);
    }

    static bool Now<T>() => Screen.StateManager.CurrentState() is T;

    /// <summary>Writes the whole word, whatever stands there already.</summary>
    void Answer(CifraMultiplayerController row)
    {
        // Typing the correct letter of each slot in order solves the row. The row must already be
        // the selected one, or become so by the first letter.
        foreach (var cell in row.SlotsControllers)
            game.Player.Type(cell.Slot.LetraCorreta);
    }

    /// <summary>The opponent does not live in the game's time.</summary>
    void Wait(Func<bool> condition)
    {
        // Each turn sleeps 3 ms of real time and then advances the game by one step, so both sides
        // make progress. After 60 real seconds the test fails and names the state in which the
        // match was stuck.
        for (var time = Stopwatch.StartNew(); !condition(); Thread.Sleep(3))
        {
            Assert.True(
                time.Elapsed < TimeSpan.FromSeconds(60),
                SceneController.Current is PuzzleMultiplayerSceneController ? $"{Screen.StateManager.CurrentState()}" : ""
            );
            game.Player.Step();
        }
    }
}
