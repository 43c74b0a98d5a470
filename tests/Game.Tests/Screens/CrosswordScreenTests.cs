namespace Quorvel.Pelliwick.Tests.Screens;

using System.Linq;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain.Interface;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.State.Crossword;
using Xunit;

public sealed class CrosswordScreenTests
{
    [Fact]
    public void A_first_crossword_is_explained_solved_and_celebrated()
    {
        using var game = new RunningGame("PuzzleCrossword");
        var screen = Screen;
        game.Player.Play(1);
        var (first, cell) = (screen.PuzzleCrosswordController.Puzzle.CifraSelecionada!, screen.PuzzleCrosswordController.Puzzle.CifraSelecionada!.SlotSelecionadoCoordinates!.Value);
        game.Player.Tap(screen.PuzzleCrosswordController.GetCifraController(first.CifraTransform).SlotsControllers[cell].Element.WorldCentre);
        game.Player.Play(1);
        Assert.NotSame(first, screen.PuzzleCrosswordController.Puzzle.CifraSelecionada);
        game.Player.Tap(screen.PuzzleCrosswordController.CifraHintButton.Element.WorldCentre);
        game.Player.PlayUntil(() => State is TypingOnCifraCrosswordState);
        Assert.Same(first, screen.PuzzleCrosswordController.Puzzle.CifraSelecionada);
        Assert.True(PlayerService.CompletedJogadaGuiada(JogadaGuiadaType.JOGADA_GUIADA_CROSSWORD));

        Solve(game);
        game.Player.PlayUntil(() => game.Player.Stage.Root.Find("Continue") is { ActiveInTree: true, Scale.X: > 0.9f });
        game.Player.Play(2);
        game.Player.Tap("Continue");
        game.Arrive("Map");
        var puzzle = screen.PuzzleCrosswordController.Puzzle;
        using var session = new Session();
        Assert.True(new TodaysCrosswordYearMonthProgressRepository(session).GetByLanguageYearMonth(puzzle.Language, puzzle.Year, puzzle.Month)!.CompletouFase(puzzle.Day, puzzle.Fase));
        Assert.Empty(game.Reports);
    }

    static PuzzleCrosswordSceneController Screen => (PuzzleCrosswordSceneController)SceneController.Current!;

    static CrosswordGameplayBaseState State => Screen.StateManager.CurrentState()!;

    /// <summary>Types what is missing, word after word.</summary>
    static void Solve(RunningGame game)
    {
        var puzzle = Screen.PuzzleCrosswordController.Puzzle;
        while (!puzzle.IsComplete())
        {
            game.Player.PlayUntil(() => State is TypingOnCifraCrosswordState && !puzzle.CifraSelecionada!.Valid);
            game.Player.Type(puzzle.CifraSelecionada!.SlotSelecionado!.LetraCorreta);
            game.Player.Step(2);
        }
    }
}
