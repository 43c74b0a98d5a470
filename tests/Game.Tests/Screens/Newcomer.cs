/*
 * Plays the game through its real input, one move at a time, for tests that need puzzles solved.
 * `PlayTo` calls `Act` until the stored puzzle number has risen far enough; `Act` looks at what is
 * on top and makes one fitting move, so no script of screens is needed. Rewards, tours and dialogs
 * come before the scene beneath them, as they would catch its taps. Nothing is remembered between
 * moves: each one reads the stage and the stored progress again.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.DevTools.Benchmarks;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.State.Map;

/// <summary>Plays from the map on as somebody who knows all answers and wants to see the next puzzle.</summary>
sealed class Newcomer(RunningGame game)
{
    public static Progresso Progress => PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id);

    Element Root => game.Player.Stage.Root;

    /// <summary>Solves one puzzle after the other, and fails when it takes too long to come to the next one.</summary>
    public void PlayTo(int puzzle)
    {
        const int Patience = 400;
        // `puzzle` is the number to arrive at, not the last one to solve: `PlayTo(11)` ends when
        // ten are done, and returns at once if the player is already there.
        while (Progress.NumeroDoPuzzle is var now && now < puzzle)
        {
            for (var moves = 0; Progress.NumeroDoPuzzle == now; moves++)
            {
                // Each move is followed by 0.2 seconds of play, so 400 of them give a puzzle at
                // least 80 seconds before the test fails.
                Assert.True(moves < Patience, $"puzzle {now} is not solved; the player is at {SceneController.Current}");
                Act();
                game.Player.Play(0.2);
            }
        }
    }

    /// <summary>Types the next letter.</summary>
    public void Type(PuzzleController board)
    {
        // When there is no next letter nothing is typed, so calling this on a full board is
        // harmless.
        if (TypingBenchmark.NextLetter(board.Puzzle) is { } letter)
            game.Player.Type(letter);
    }

    void Act()
    {
        // While a scene loads or the cover is up, the move is skipped and only time passes.
        if (GameManager.Instance.SceneLoading || PreloaderController.Instance.IsOpen())
            return;
        if (CollectModalManager.Instance.CollectModal is { ActiveInTree: true } rewards)
        {
            TapButton(rewards);
            return;
        }
        // A tour counts only when its overlay is fully faded in; until then the branches below
        // decide.
        if (
            Root.GetBelow<OverlayJogadaGuiadaController>()
                .FirstOrDefault(static tour => tour.Overlay.ActiveInTree && tour.OverlayCanvasGroup.Alpha == 1) is
            { } tour
        )
            Follow(tour);
        else if (AlertModalManager.Instance.HasOpenedModals())
            Answer();
        else if (ModalMenuManager.Instance.ModalMenuTemplate is not null)
        {
            game.Player.Press(Key.Back);
            game.Player.Play(1);
        }
        else if (SceneController.Current is PuzzleSceneController puzzle)
        {
            if (puzzle.OptionsMenu.Element.Active)
                game.Player.Press(Key.Back);
            else if (!TapButton(Root.Find("PuzzleComplete")) && !puzzle.IsInputBlocked)
                Type(puzzle.PuzzleController);
        }
        else if (SceneController.Current is MapSceneController map)
            Act(map);
        else
            game.Open("Map");
    }

    void Act(MapSceneController map)
    {
        var state = map.StateManager.CurrentState();
        if (state is MapNavigationState)
            game.Player.Tap(map.LevelButtons[Progress.GrupoDeFases]);
        else if (state is WorldCompleteState)
            game.Player.Press(Key.Back);
        else if (!TapButton(map) && state is ModalFasesState)
        {
            // Takes the first cell whose place is not yet solved: with places 0 and 1 done it is
            // cell 2. `First` throws if the group has none left.
            var next = map.ModalFases.FaseCells.Where(static (_, place) => !Progress.Fases.Contains(place)).First().PlayButton;
            if (Reaches(next))
                game.Player.Tap(next);
        }
    }

    void Follow(OverlayJogadaGuiadaController tour)
    {
        if (TapButton(tour.Overlay))
            return;
        if (SceneController.Current is not PuzzleSceneController { PuzzleController: var board })
        {
            // Outside a puzzle, the tour is followed by tapping the topmost child of its overlay
            // that a pointer can reach.
            if (tour.Overlay.Children.LastOrDefault(Reaches) is { } lifted)
                game.Player.Tap(lifted);
        }
        else if (
            Root.GetBelow<PowerUpController>().FirstOrDefault(static powerup => powerup.Element.Parent!.Name == "PowerupPlace") is
            { } creature
        )
            game.Player.Drag(creature.Element.WorldCentre, board.CifraControllers[2].SlotsControllers[0].Element.WorldCentre);
        else
            Type(board);
    }

    /// <summary>Closes the dialog, or says what it wants to hear.</summary>
    void Answer()
    {
        // A choice is ticked before the button is pressed, in the same move. A dialog without a
        // usable button is closed with Back.
        if (Root.GetBelow<Toggle>().LastOrDefault(static choice => choice.ActiveInTree) is { } choice && Reaches(choice))
            game.Player.Tap(choice);
        if (!TapButton(Root.GetBelow<AlertModalController>().Last()))
            game.Player.Press(Key.Back);
    }

    bool TapButton(Element? below)
    {
        // The button must be shown, enabled, at full size and not covered by anything; otherwise
        // the caller learns that no tap was made and tries something else.
        if (
            below
                ?.GetBelow<DefaultButtonTemplate>()
                .FirstOrDefault(button =>
                    button is { ActiveInTree: true, BlocksRaycasts: true, Interactable: true, Element.Scale.X: 1 }
                    && Reaches(button)
                )
            is not { } button
        )
            return false;
        game.Player.Tap(button);
        return true;
    }

    bool Reaches(Element element) => game.Player.Stage.Pointers.Reaches(element);
}
