/*
 * Checks that a video offered at the start of a puzzle pays its coins once and that the offer
 * stays away on the next visit. The test first stores an ad configuration and a player dna that
 * allow the offer, then starts the ad service and opens the first puzzle. It watches the video,
 * collects, compares the purse with the configured reward, and comes back to the same puzzle by
 * way of Home.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using System.Numerics;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.DataMapper;

public sealed class PuzzleOfferTests
{
    [Fact]
    public void Coins_are_paid_once_for_a_video_and_not_offered_again()
    {
        using var game = new RunningGame();
        PlayerService.CompletarJogadaGuiada();
        var config = ConfigService.GetAdConfig()!;
        (config.PuzzleStart.Active, config.PuzzleStart.Cpv, config.PuzzleStart.Dnt) = (true, 100, 10);
        (config.PuzzleStart.TdeMin, config.PuzzleStart.TdeMax) = (0, 0);
        var dna = DnaService.Get()!;
        dna.VeRwd = true;
        using (var session = new Session())
            session.ReplaceAll([config]);
        // Both records are stored before Initialize runs, so whatever the ad service reads from
        // the database is already changed.
        Database.Instance.Save(dna);
        AdService.Instance.Initialize();
        game.Player.Play(2);
        var scene = Open(game);
        var coins = PlayerService.GetPlayer()!.Coins;
        game.Player.Play(1);
        game.Player.Tap("ZuzozurOffer/RewardedContainer/Watch");
        game.Player.Play(8);
        // The video can be closed once it is over.
        game.Player.Tap(new Vector2(580, 1080));
        // Being visible is not enough: the button must have reached full size and take taps, or
        // the tap below would be lost.
        game.Player.PlayUntil(() =>
            game.Player.Stage.Root.Find("SafeArea/Collect") is { ActiveInTree: true, Scale.X: 1 } button
            && button.Get<DefaultButtonTemplate>()!.BlocksRaycasts
        );
        game.Player.Tap("SafeArea/Collect");
        game.Player.PlayUntil(() => !scene.ZuzozurOfferHolder.Exists);
        Assert.Equal(coins + config.PuzzleStart.Rwd, PlayerService.GetPlayer()!.Coins);

        game.Open("Home");
        scene = Open(game);
        game.Player.Play(1);
        Assert.False(scene.ZuzozurOfferHolder.Exists);
    }

    static PuzzleSceneController Open(RunningGame game)
    {
        var world = PuzzleService.GetMundoLocal(1)!;
        GameManager.Instance.LoadScene(
            new PuzzleSceneData(PuzzleService.GetPuzzle(world.GruposDeFases[0].Fases[0].Puzzle)!, world, 0, 0, 0)
        );
        game.Arrive("Puzzle");
        return (PuzzleSceneController)SceneController.Current!;
    }
}
