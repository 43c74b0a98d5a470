/*
 * Walks through the guided tours on the puzzle board: typing the first word, bringing a letter,
 * the first use of each new creature, and the enlarged clue on a tablet. Each test calls Open,
 * which records the given number of puzzles as solved and loads the one after them, because that
 * number decides which tour starts. The tests then act on the returned PuzzleController through
 * the simulated player and finish by checking that the tour is recorded or its overlay gone. Open
 * also serves other test classes.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Controller.UI;

public sealed class PuzzleTourTests
{
    [Fact]
    public void A_new_player_types_a_word_and_brings_a_letter()
    {
        using var game = new RunningGame();
        var board = Open(game, 0);
        game.Player.Play(1);
        game.Player.Tap("ConfirmButton");
        game.Player.Play(0.5);
        var answer = board.CifraControllers[0].Cifra.RespostaNormalizada;
        // Each letter is preceded by a wrong key, which is Q unless the answer wants Q itself, and
        // then W. The word can only come out correct if the wrong keys leave nothing in the cells.
        foreach (var letter in answer)
        {
            // Only the right key is there.
            game.Player.Type(letter == 'Q' ? "W" : "Q");
            game.Player.Type(letter.ToString());
            game.Player.Step(2);
        }
        Assert.True(board.CifraControllers[0].Cifra.Correto);

        var (bug, cell) = (board.DurePowerupController.Element, board.CifraControllers[2].SlotsControllers[0]);
        // The tour moves the creature under PowerupPlace, and only from there can it be dragged.
        game.Player.PlayUntil(() => bug.Parent!.Name == "PowerupPlace");
        // The first drag ends on the second clue, while the tour wants the first cell of the
        // third. That cell must stay unvalidated until the second drag reaches it.
        game.Player.Drag(bug.WorldCentre, board.CifraControllers[1].SlotsControllers[0].Element.WorldCentre);
        game.Player.Play(1);
        Assert.False(cell.Slot.Validado);
        game.Player.Drag(bug.WorldCentre, cell.Element.WorldCentre);
        Assert.True(cell.Slot.Validado);

        game.Player.PlayUntil(() => game.Player.Stage.Root.Find("ConfirmButton") is { ActiveInTree: true });
        game.Player.Tap("ConfirmButton");
        game.Player.Play(0.5);
        Assert.True(PlayerService.GetDevice().JogadaGuiadaCompleted);
        // A tour that ends without giving the input back would leave the board dead, so the flags
        // are checked as well as the stored record.
        Assert.False(board.IsInputBlocked || board.JogadaGuiadaGameplayAcontecendo);
        Assert.Null(game.Player.Stage.Root.Find("OverlayJogadaGuiada"));
        Assert.Empty(game.Reports);
    }

    [Theory]
    [InlineData(9, PowerupType.LETTERS_RAIN)]
    [InlineData(14, PowerupType.ANAGRAM, PowerupType.LETTERS_RAIN)]
    [InlineData(19, PowerupType.REVEAL_WORD, PowerupType.LETTERS_RAIN, PowerupType.ANAGRAM)]
    public void The_first_use_of_a_new_creature_is_free(int solved, PowerupType type, params PowerupType[] known)
    {
        using var game = new RunningGame();
        // The creatures from earlier tours are marked as known, which leaves the one under test as
        // the new one.
        foreach (var power in known)
            PlayerService.SetCompletedJogadaGuiada(power);
        PlayerService.CompletarJogadaGuiadaPalavraMae();
        var board = Open(game, solved);
        // Taken before the tour, to be compared with the amount after it: a free use leaves the
        // two equal.
        var before = PlayerService.GetPlayer()!.GetPowerupAmount(type);
        // The last arm stands for REVEAL_WORD, the one type in the rows that has no arm of its
        // own.
        PowerUpController creature = type switch
        {
            PowerupType.LETTERS_RAIN => board.PowerupRainController,
            PowerupType.ANAGRAM => board.PowerupAnagramController,
            _ => board.PowerupAnswerController,
        };
        // The lock is still shown when the board has just opened, and the tour has yet to bring
        // the creature forward.
        Assert.True(creature.PowerupContainerController.Lock.ActiveInTree);
        game.Player.PlayUntil(() => creature.Element.Parent!.Name == "PowerupPlace");
        game.Player.Tap(creature);
        game.Player.Play(1);
        game.Player.Drag(creature.Element.WorldCentre, board.CifraControllers[1].SlotsControllers[0].Element.WorldCentre);
        game.Player.Play(5);
        // Among these creatures the anagram alone needs a further confirmation before its tour
        // ends.
        if (type == PowerupType.ANAGRAM)
            game.Player.Tap("ConfirmButton");
        game.Player.Play(0.5);
        Assert.True(PlayerService.CompletedJogadaGuiada(type));
        // In order: nothing was spent, no tour is left on the board, the input is free, and the
        // creature is back in its place.
        Assert.Equal(
            (before, null, false, true),
            (PlayerService.GetPlayer()!.GetPowerupAmount(type), board.PowerupTour, board.IsInputBlocked, creature.AtHome)
        );
        Assert.Null(game.Player.Stage.Root.Find("OverlayJogadaGuiada"));
    }

    [Fact]
    public void After_the_hidden_word_was_shown_the_first_clue_is_typed_from_its_first_cell()
    {
        using var game = new RunningGame();
        var board = Open(game, 10);
        game.Player.PlayUntil(() => game.Player.Stage.Root.Find("ConfirmButton") is { ActiveInTree: true });
        game.Player.Tap("ConfirmButton");
        game.Player.Play(1);
        var clue = board.CifraControllers[0].Cifra;
        // No cell is chosen first, so the word only fits if the selection already stands on the
        // first cell when the tour closes.
        foreach (var letter in clue.RespostaNormalizada)
        {
            game.Player.Type(letter.ToString());
            game.Player.Step(2);
        }
        Assert.True(clue.Correto);
    }

    [Fact]
    public void On_a_tablet_a_new_player_learns_to_read_a_clue_in_large_letters()
    {
        // The device is set up before the game is built, so that the board comes with its tablet
        // container, which is read below as present.
        Util.Device.Setup(tablet: true, 852, 1136);
        using var game = new RunningGame();
        var board = Open(game, 1);
        game.Player.Play(1);
        var (fingers, clue, zoom) = (
            game.Player.Stage.Pointers,
            board.CifraControllers[0].Question!,
            board.CifraHintContainerTablet!
        );
        // A short tap must not count as reading: the zoom stays closed and the tour stays open.
        game.Player.Tap(clue.Element.WorldCentre);
        game.Player.Play(1);
        Assert.False(zoom.Element.Active || PlayerService.GetDevice().JogadaGuiadaHintZoomCompleted);
        // The finger is held down for a second, which brings up the zoom with the text of the
        // clue. Lifting it hides the zoom and completes the tour.
        fingers.Down(0, clue.Element.WorldCentre);
        game.Player.Play(1);
        Assert.Equal((board.CifraControllers[0].Cifra.Dica, 1f), (zoom.ZoomCifraText.Text, zoom.Group.Alpha));
        fingers.Up(0, clue.Element.WorldCentre);
        game.Player.Play(0.5);
        Assert.False(zoom.Element.Active);
        Assert.Null(game.Player.Stage.Root.Find("OverlayJogadaGuiada"));
        Assert.True(PlayerService.GetDevice().JogadaGuiadaHintZoomCompleted);

        var next = board.CifraControllers[1];
        // With the tour over, holding another clue both enlarges it and selects it on the board.
        fingers.Down(0, next.Question!.Element.WorldCentre);
        game.Player.Play(1);
        Assert.Equal((next.Cifra.Dica, next.Cifra), (zoom.ZoomCifraText.Text, board.Puzzle.CifraSelecionada));
    }

    [Fact]
    public void The_back_key_closes_what_lies_in_front()
    {
        using var game = new RunningGame();
        Open(game, 51);
        var menu = ((PuzzleSceneController)SceneController.Current!).OptionsMenu;
        // Each press may close just the front layer, so the menu has to be open still after the
        // overlay, and again after the picker, and goes only with the third press.
        Assert.True(Back<OverlayJogadaGuiadaController>() && menu.Element.Active);
        game.Player.Tap(menu.ReportWordBtn!);
        Assert.True(Back<PickerController>() && menu.Element.Active);
        game.Player.Press(Key.Back);
        Assert.False(menu.Element.Active);
        Assert.StartsWith("Puzzle", RunningGame.Stack);

        // Waits for the layer to settle, presses back once, and tells whether the layer is gone.
        // Single also fails the test if there is no such layer or more than one.
        bool Back<T>()
            where T : Component
        {
            game.Player.Play(1);
            var front = game.Player.Stage.Root.GetBelow<T>().Single();
            game.Player.Press(Key.Back);
            game.Player.Play(1);
            return !front.Exists;
        }
    }

    /// <summary>Opens the puzzle after so many that are solved.</summary>
    internal static PuzzleController Open(RunningGame game, int solved)
    {
        const int PerGroup = 5;
        var world = PuzzleService.GetMundoLocal(1)!;
        // Progress is saved puzzle by puzzle from the very first, as a player would earn it. For
        // 14 solved the last one saved is group 2, place 3, and the puzzle opened is 14 / 5 = 2,
        // 14 % 5 = 4. The world must have that group.
        for (var place = 0; place < solved; place++)
            PlayerService.SalvarProgresso(world, place / PerGroup, place % PerGroup);
        var next = world.GruposDeFases[solved / PerGroup].Fases[solved % PerGroup];
        GameManager.Instance.LoadScene(
            new PuzzleSceneData(PuzzleService.GetPuzzle(next.Puzzle)!, world, solved / PerGroup, solved % PerGroup, 0)
        );
        game.Arrive("Puzzle");
        return ((PuzzleSceneController)SceneController.Current!).PuzzleController;
    }
}
