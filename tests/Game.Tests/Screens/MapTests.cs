namespace Quorvel.Pelliwick.Tests.Screens;

using System;
using System.Linq;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.State.Map;
using Xunit;

public sealed class MapTests : IDisposable
{
    readonly RunningGame game = new("Map");

    static MapSceneController Map => (MapSceneController)SceneController.Current!;

    static MapBaseState State => Map.StateManager.CurrentState()!;

    static Progresso Progress => PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id);

    [Fact]
    public void The_fifth_puzzle_fills_its_bar_and_leads_the_player_on()
    {
        var world = PuzzleService.GetMundoLocal(1)!;
        foreach (var place in Enumerable.Range(0, 4)) PlayerService.SalvarProgresso(world, 0, place);
        game.Open("Map");
        Rest();
        game.Player.Tap(Map.LevelButtons[0]);
        game.Player.Play(3);
        Assert.Equal(["1. ", "2. ", "3. ", "4. ", "Puz"], Map.ModalFases.FaseCells.Select(static cell => cell.Label.Text[..3]));

        game.Player.Tap(Map.ModalFases.FaseCells[4].PlayButton);
        game.Arrive("Puzzle");
        Solve();
        game.Player.PlayUntil(static () => SceneController.Current!.SceneCanvas.Find("PuzzleComplete/Continue") is { ActiveInTree: true, Scale.X: 1 });
        game.Player.Tap("PuzzleComplete/Continue");
        game.Arrive("Map");
        Assert.Equal((1, 0), (Progress.GrupoDeFases, Progress.Fases.Count));
        Assert.True(Map.ModalFases.Open);
        Assert.False(Map.LevelButtons[1].IsUnlocked);
        Rest();
        Assert.False(Map.ModalFases.Open);
        Assert.True(Map.LevelButtons[1].IsUnlocked);
        Assert.Equal([1], Map.MapPins.Where(static pin => pin.Value is { Exists: true, IsPlayer: true }).Select(static pin => pin.Key));
        Assert.Empty(game.Reports);
    }

    public void Dispose() => game.Dispose();

    /// <summary>Plays until the map has told everything and waits for the player.</summary>
    void Rest() => game.Player.PlayUntil(static () => State is MapNavigationState);

    /// <summary>Types what is missing, as a player who knows all answers would.</summary>
    void Solve()
    {
        var board = ((PuzzleSceneController)SceneController.Current!).PuzzleController;
        game.Player.PlayUntil(() =>
        {
            var puzzle = board.Puzzle;
            var clue = puzzle.CifraSelecionada is { Correto: false } selected ? selected : puzzle.Cifras.Find(static cifra => !cifra.Correto);
            var letter = clue?.Slots.Find(slot => !slot.Validado && (clue != puzzle.CifraSelecionada || slot == clue.SlotSelecionado));
            if (letter is not null) game.Player.Type(letter.LetraCorreta);
            game.Player.Step(5);
            return puzzle.IsCorrect();
        });
    }
}
