/*
 * Drives the crossword screen of a running game the way a player would, by taps, drags and typed
 * letters, and checks the puzzle, the state machine and what was stored. A test starts a
 * RunningGame, lets game time pass with Play, Step or PlayUntil, and looks again. Open passes over
 * the guided play and gives the board, while Solve types letters until the puzzle is complete.
 * Screen and State go through SceneController.Current, so they hold only while the crossword is
 * the current scene.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using System.Numerics;
using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.State.Crossword;
using Device = Quorvel.Pelliwick.Util.Device;

public sealed class CrosswordScreenTests
{
    [Fact]
    public void A_first_crossword_is_explained_solved_and_celebrated()
    {
        using var game = new RunningGame("PuzzleCrossword");
        // Kept in a local because the puzzle is needed again after the return to the map, when
        // Screen would cast another scene's controller.
        var screen = Screen;
        game.Player.Play(1);
        // Both are taken before the tap, since tapping the cell that is already selected moves the
        // selection to another clue.
        var (first, cell) = (
            screen.PuzzleCrosswordController.Puzzle.CifraSelecionada!,
            screen.PuzzleCrosswordController.Puzzle.CifraSelecionada!.SlotSelecionadoCoordinates!.Value
        );
        game.Player.Tap(
            screen.PuzzleCrosswordController.GetCifraController(first.CifraTransform).SlotsControllers[cell].Element.WorldCentre
        );
        game.Player.Play(1);
        Assert.NotSame(first, screen.PuzzleCrosswordController.Puzzle.CifraSelecionada);
        // After this tap the letters have to land in the first clue again, or its Valid below
        // would stay false.
        game.Player.Tap(screen.PuzzleCrosswordController.CifraHintButton.Element.WorldCentre);
        // The first word can be typed at once.
        foreach (var slot in first.Slots)
            game.Player.Type(slot.LetraCorreta);
        Assert.True(first.Valid);
        game.Player.PlayUntil(() => State is TypingOnCifraCrosswordState);
        Assert.True(PlayerService.CompletedJogadaGuiada(JogadaGuiadaType.JOGADA_GUIADA_CROSSWORD));

        Solve(game);
        // Being active is not enough: the button must also have grown beyond 0.9 of its size, so
        // at a scale of 0.5 the wait goes on.
        game.Player.PlayUntil(() => game.Player.Stage.Root.Find("Continue") is { ActiveInTree: true, Scale.X: > 0.9f });
        game.Player.Play(2);
        game.Player.Tap("Continue");
        game.Arrive("Map");
        var puzzle = screen.PuzzleCrosswordController.Puzzle;
        using var session = new Session();
        // Read through a session of its own, so that the progress has to be in the database and
        // not just in the objects of the screen.
        Assert.True(
            new TodaysCrosswordYearMonthProgressRepository(session)
                .GetByLanguageYearMonth(puzzle.Language, puzzle.Year, puzzle.Month)!
                .CompletouFase(puzzle.Day, puzzle.Fase)
        );
        Assert.Empty(game.Reports);
    }

    [Fact]
    public void On_a_tablet_a_clue_is_chosen_from_the_lists()
    {
        // Has to come before the game starts, so that the screen is built for a tablet. The lists
        // in board.Tabs are used below without a check for null.
        Device.Setup(tablet: true, 852, 1136);
        using var game = new RunningGame("PuzzleCrossword");
        game.Player.Play(1);
        var (board, puzzle) = (Screen.PuzzleCrosswordController, Screen.PuzzleCrosswordController.Puzzle);
        game.Player.Tap(
            board
                .GetCifraController(puzzle.CifraSelecionada!.CifraTransform)
                .SlotsControllers[puzzle.CifraSelecionada.SlotSelecionadoCoordinates!.Value]
                .Element.WorldCentre
        );
        game.Player.Play(1);
        // The tap on the selected cell has turned to the clue that crosses it, which the next
        // check expects in the list of down clues.
        var item = board.Tabs!.SelectedItem!;
        Assert.Same(item, board.Tabs.DownTabView.SelectedTabItem);
        game.Player.Tap(item.Element.WorldCentre);
        game.Player.PlayUntil(static () => State is TypingOnCifraCrosswordState);

        // Counting starts at 0, so this is the second row, and it must stand for the second across
        // clue. Choosing it also has to clear the selection in the down list.
        game.Player.Tap(board.Tabs.AcrossTabView.Container.Children[1]);
        Assert.Same(puzzle.CifrasAcross.ElementAt(1), puzzle.CifraSelecionada);
        Assert.Null(board.Tabs.DownTabView.SelectedTabItem);
        Assert.Empty(game.Reports);
    }

    [Fact]
    public void Creatures_help_whoever_can_pay()
    {
        using var game = new RunningGame("Home");
        var board = Open(game);
        var (bug, cloud, puzzle) = (board.PowerupRevealLetter, board.PowerupLetterRain, board.Puzzle);
        var owned = Owned(PowerupType.REVEAL_LETTER);

        // Beside the grid nothing happens, and the player has not met the cloud yet.
        game.Player.Drag(bug.Element.WorldCentre, board.CifraHintButton.Element.WorldCentre);
        game.Player.Drag(cloud.Element.WorldCentre, board.GridRect.WorldCentre);
        game.Player.Play(1);
        // An unchanged count and a progress of 0 together show that neither drag was paid for or
        // filled in a letter.
        Assert.Equal((owned, 0f), (Owned(PowerupType.REVEAL_LETTER), puzzle.Progress));

        // The last cell of the last clue is far from where typing begins, so a letter there can
        // only come from the creature.
        var slot = puzzle.Cifras[^1].Slots[^1];
        Drop();
        game.Player.PlayUntil(static () => State is TypingOnCifraCrosswordState);
        Assert.True(slot.Valid);
        Assert.Equal(owned - 1, Owned(PowerupType.REVEAL_LETTER));
        game.Player.Play(0.5);
        // Half a second after its work the creature has to be back at its resting place, from
        // where the next drag starts.
        Assert.Equal(Vector2.Zero, bug.Element.AnchoredPosition);

        // Coins and creatures both go to 0, so that the drop can be covered neither from the stock
        // nor by buying.
        var player = PlayerService.GetPlayer()!;
        (player.Coins, player.Powerups[(int)PowerupType.REVEAL_LETTER]) = (0, 0);
        // Saved so that the zeros are in the database as well, and not just in this object.
        Database.Instance.Save(player);
        slot = puzzle.Cifras[0].Slots[0];
        Drop();
        game.Player.Play(1);
        Assert.False(slot.Valid);
        Assert.True(AlertModalManager.Instance.HasOpenedModals());
        Assert.Empty(game.Reports);

        // Reads slot at the moment of the call, so giving slot another value aims the next drop
        // elsewhere. A cell is reached through the controller of a clue, and where two clues
        // cross, the first one that contains it will do.
        void Drop() =>
            game.Player.Drag(
                bug.Element.WorldCentre,
                board
                    .GetCifraController(puzzle.Cifras.First(clue => clue.Slots.Contains(slot)).CifraTransform)
                    .SlotsControllers[slot.Coordinates]
                    .Element.WorldCentre
            );

        static int Owned(PowerupType type) => PlayerService.GetPlayer()!.GetPowerupAmount(type);
    }

    [Fact]
    public void The_cloud_ends_a_crossword_and_a_solved_one_can_begin_anew()
    {
        using var game = new RunningGame("Home");
        // Without this the cloud does nothing when dragged, as the test of the creatures shows.
        PlayerService.SetCompletedJogadaGuiada(PowerupType.LETTERS_RAIN);
        var board = Open(game);
        var puzzle = board.Puzzle;
        // Each pass lets the cloud rain once. How many it takes depends on the puzzle, so the loop
        // asks the puzzle and does not count.
        while (!puzzle.IsComplete())
        {
            game.Player.Drag(board.PowerupLetterRain.Element.WorldCentre, board.GridRect.WorldCentre);
            // Waits for the end of the drag and of the rain, since the next drag must not begin
            // while either is going on.
            game.Player.PlayUntil(static () =>
                State is not (DraggingPowerupCrosswordState or UsePowerupCrosswordLetterRainState)
            );
            var player = PlayerService.GetPlayer()!;
            // Set to 50, not raised by 50, so each further pass begins with the same purse.
            player.Coins = 50;
            Database.Instance.Save(player);
        }
        game.Player.PlayUntil(static () => State is PuzzleCompleteCrosswordState);
        game.Player.PlayUntil(() => game.Player.Stage.Root.Find("View") is { ActiveInTree: true, Scale.X: > 0.9f });
        game.Player.Play(1);
        game.Player.Tap("View");
        game.Player.Play(0.5);
        game.Player.Tap("RestartButton");
        game.Player.Play(0.5);
        game.Player.Tap("Button1");
        game.Player.Play(0.5);
        // Goes through Screen again instead of the puzzle held above, because that one is complete
        // and the replay has to begin at a progress of 0.
        Assert.Equal(
            (true, 0f),
            (Screen.PuzzleCrosswordController.Puzzle.OpenedAsReplay, Screen.PuzzleCrosswordController.Puzzle.Progress)
        );
        Assert.IsType<TypingOnCifraCrosswordState>(State);
        Assert.Empty(game.Reports);
    }

    [Fact]
    public void Letters_wait_for_the_player_and_wrong_answers_go()
    {
        using var game = new RunningGame("Home");
        var puzzle = Open(game).Puzzle;
        var (clue, other) = (puzzle.CifraSelecionada!, puzzle.Cifras[1]);
        // One X for each cell, so a clue of five letters gets five. The answer is judged with the
        // last of them, which is why the state is checked straight after the loop.
        foreach (var _ in clue.Slots)
        {
            game.Player.Type("X");
            game.Player.Step(2);
        }
        Assert.IsType<CifraWrongCrosswordState>(State);
        game.Player.PlayUntil(static () => State is TypingOnCifraCrosswordState);
        // The same clue stays selected and no cell of the whole puzzle keeps a letter.
        Assert.Equal((clue, 0), (puzzle.CifraSelecionada, puzzle.Slots.Count(static slot => !slot.Empty())));

        foreach (var slot in clue.Slots)
        {
            game.Player.Type(slot.LetraCorreta);
            game.Player.Step(2);
        }
        // One can go on while the answer still shines, and leave as well.
        Screen.StateManager.OnClickCifra(other.CifraTransform);
        // No time passes between the click and this check, so the click must be taken at once,
        // even in the state that follows a right answer.
        Assert.Equal(other, puzzle.CifraSelecionada);
        // Leaves a single wrong letter in an unfinished clue, which has to be stored like the
        // right ones.
        game.Player.Type("X");
        game.Player.Step(2);
        GameManager.Instance.Back();
        game.Arrive("Map");
        game.Player.Play(3);

        var again = Open(game).Puzzle;
        // Compares the puzzle that was left with the one loaded anew, cell by cell in the same
        // order, the lone X included.
        Assert.Equal(
            puzzle.Slots.Select(static slot => slot.LetraPreenchida),
            again.Slots.Select(static slot => slot.LetraPreenchida)
        );
        // Counts on the clue that was selected at the start being the first in the list.
        Assert.True(again.Cifras[0].Valid);
        Assert.Empty(game.Reports);
    }

    [Fact]
    public void Whole_words_may_be_written_over_letters_that_cross_them()
    {
        using var game = new RunningGame("Home");
        var (puzzle, wrong) = (Open(game).Puzzle, 0);
        // Clue after clue, without a pause.
        while (!puzzle.IsComplete() && wrong == 0)
            Write(
                puzzle.GetCifraFromTransform(
                    puzzle.CifraSelecionada!.Valid ? puzzle.ProximaCifra() : puzzle.CifraSelecionada.CifraTransform
                )!
            );
        // The loop also ends at the first wrong answer, so 0 here means that the puzzle was
        // completed without one.
        Assert.Equal(0, wrong);

        // Types the whole answer, also over cells that a crossing clue has filled. The state is
        // looked at after every letter, so one wrong word can count more than once.
        void Write(ICifraCrossword clue)
        {
            foreach (var slot in clue.Slots)
            {
                game.Player.Type(slot.LetraCorreta);
                game.Player.Step(2);
                if (State is CifraWrongCrosswordState or CifraTypoCrosswordState)
                    wrong++;
            }
        }
    }

    [Fact]
    public void A_clue_is_rated_after_the_last_letter()
    {
        using var game = new RunningGame("Home");
        var puzzle = Open(game).Puzzle;
        // The calendar knows the crossword, so that this copy is played.
        var known = false;
        new PuzzleCrosswordService().GetYearMonth(puzzle.Year, puzzle.Month, (_, _) => known = true);
        game.Player.PlayUntil(() => known);
        // The stored crossword has to go first, so that the copy saved next under the same id is
        // the one that opens.
        Database.Instance.Delete<PuzzleCrossword>(puzzle.Id);
        // Takes over the id, the date and the clues, and marks for rating only the clue at index
        // 1. The dialog is later recognised by the text of that clue.
        Database.Instance.Save(
            new PuzzleCrosswordContent(
                puzzle.Id,
                puzzle.Year,
                puzzle.Month,
                puzzle.Day,
                puzzle.Fase,
                puzzle.Width,
                puzzle.Height,
                puzzle.Tamanho,
                [
                    .. puzzle.Cifras.Select(
                        (clue, i) =>
                            new CifraCrosswordContent(
                                clue.Id,
                                clue.Dica,
                                clue.Resposta,
                                clue.RespostaNormalizada,
                                clue.CifraTransform,
                                needsRating: i == 1
                            )
                    ),
                ],
                puzzle.Language,
                puzzle.Versao,
                ""
            )
        );
        // Loads the scene a second time to get the copy. From here on puzzle is the earlier object
        // and serves just for its clue text, while Solve fetches the current one.
        Open(game);
        Solve(game);
        game.Player.PlayUntil(static () => State is PuzzleCompleteCrosswordState);
        // Single also fails if there is more than one rating dialog on the stage.
        var rate = game.Player.Stage.Root.GetBelow<RateCifraController>().Single();
        game.Player.PlayUntil(() => rate.CifraDica.Text.Contains(puzzle.Cifras[1].Dica, StringComparison.Ordinal));
        game.Player.Play(3);
        game.Player.Tap(rate.YeaBtn);
        game.Player.PlayUntil(() => game.Player.Stage.Root.Find("View") is { ActiveInTree: true, Scale.X: > 0.9f });
        game.Player.Play(1);
        Assert.Empty(game.Reports);
    }

    [Fact]
    public void Going_back_closes_the_list_of_clues_first()
    {
        using var game = new RunningGame("Home");
        Open(game);
        Screen.StateManager.OnClickReportWord();
        game.Player.Play(0.5);
        ContextManager.Back();
        game.Player.Play(0.5);
        // The first step back may take away the list and nothing else: the crossword must still be
        // ready for typing. Only the second step leaves for the map.
        Assert.Null(game.Player.Stage.Root.Find("Picker"));
        Assert.IsType<TypingOnCifraCrosswordState>(State);
        ContextManager.Back();
        game.Arrive("Map");
    }

    [Fact]
    public void A_crossword_that_cannot_be_had_lets_the_player_go_back()
    {
        using var game = new RunningGame("Map");
        // No crossword can be had for this day, so loading must end in a dialog and not in an
        // empty board.
        GameManager.Instance.LoadScene(new PuzzleCrosswordSceneData(2001, 1, 1, fase: 7));
        game.Player.PlayUntil(AlertModalManager.Instance.HasOpenedModals);
        game.Player.Play(1);
        game.Player.Tap("Button1");
        // The first button tries again, and as nothing has changed the dialog has to come back.
        // The second button gives up and returns to the map.
        game.Player.PlayUntil(AlertModalManager.Instance.HasOpenedModals);
        game.Player.Play(1);
        game.Player.Tap("Button2");
        game.Arrive("Map");
        Assert.Empty(game.Reports);
    }

    /// <summary>
    /// Needs a running game, as it changes that game's player. Marking the guided play as done lets
    /// typing begin without it. A second call loads the scene again, so a board from an earlier
    /// call is then out of date.
    /// </summary>
    static PuzzleCrosswordController Open(RunningGame game)
    {
        PlayerService.SetCompletedJogadaGuiada(JogadaGuiadaType.JOGADA_GUIADA_CROSSWORD);
        game.Open("PuzzleCrossword");
        return Screen.PuzzleCrosswordController;
    }

    /// <summary>
    /// Throws when another scene is current, for instance after the return to the map.
    /// </summary>
    static PuzzleCrosswordSceneController Screen => (PuzzleCrosswordSceneController)SceneController.Current!;

    static CrosswordGameplayBaseState State => Screen.StateManager.CurrentState()!;

    /// <summary>Types what is missing, word after word.</summary>
    static void Solve(RunningGame game)
    {
        var puzzle = Screen.PuzzleCrosswordController.Puzzle;
        while (!puzzle.IsComplete())
        {
            // The typing state alone is not enough: while a clue just solved is still selected,
            // the next letter would go into it. So this also waits until the selection has moved
            // to an unsolved clue.
            game.Player.PlayUntil(() => State is TypingOnCifraCrosswordState && !puzzle.CifraSelecionada!.Valid);
            // Asks for the selected cell anew each time, so cells that the game passes over
            // because they are filled need no care here.
            game.Player.Type(puzzle.CifraSelecionada!.SlotSelecionado!.LetraCorreta);
            game.Player.Step(2);
        }
    }
}
