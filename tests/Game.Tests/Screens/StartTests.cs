namespace Quorvel.Pelliwick.Tests.Screens;

using Quorvel.Pelliwick.Controller;

/// <summary>The game finds its way in, whatever the player's folder has lost.</summary>
public sealed class StartTests
{
    [Theory]
    [InlineData]
    [InlineData("saved-games/zubo")]
    public void Who_lost_the_key_to_the_account_is_let_in_again_with_all_that_was_solved(params string[] alsoLost)
    {
        using var game = new RunningGame();
        PlayerService.SalvarProgresso(PuzzleService.GetMundoLocal(1)!, 0, 0);
        var player = PlayerService.GetPlayer()!.Id;
        foreach (var file in alsoLost.Append("credentials.key"))
            game.Folder.Delete(file);
        GameManager.Instance.Restart();
        game.Arrive("Home");
        Assert.Equal((player, 1), (PlayerService.GetPlayer()!.Id, Newcomer.Progress.Fases.Count));
        Assert.NotEqual(default, PlayerService.GetPlayer()!.Token);
    }

    [Fact]
    public void Who_erases_everything_leaves_no_diary_and_is_asked_for_consent_once()
    {
        using var game = new RunningGame();
        SocialService.Logout();
        var erased = false;
        PlayerService.ErasePersonalData((ok, _) => erased = ok);
        game.Player.PlayUntil(() => erased);
        GameManager.Instance.Restart();
        game.Arrive("Gdpr");
        Assert.Null(game.Folder.Read(LocalBackend.FileName));
        game.Player.Play(2);
        game.Player.Tap("Accept");
        game.Arrive("Home");
    }
}
