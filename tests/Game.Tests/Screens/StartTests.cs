/*
 * Starts or restarts a running game under bad conditions, such as deleted files, erased personal
 * data or a full disk, and checks which scene it reaches and what survives. Each test drives the
 * game through RunningGame and its Player, and reads the outcome from the services, the game's
 * folder or a copy of the database.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;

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
        // The first case passes an empty array, so only the key is deleted. The second also loses
        // the saved games.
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
        // This is read before Accept is tapped, while the game still waits for consent.
        Assert.Null(game.Folder.Read(LocalBackend.FileName));
        game.Player.Play(2);
        game.Player.Tap("Accept");
        game.Arrive("Home");
    }

    [Fact]
    public void A_full_disk_is_told_of_and_holds_nobody_up()
    {
        // Only the administrator may make disks.
        if (!OperatingSystem.IsLinux() || Environment.UserName != "root")
            return;
        // The disk comes first so that the game's folder is created on it. Disposal runs in
        // reverse, so the game is closed before the unmount.
        using var disk = new SmallDisk();
        using var game = new RunningGame("Map");
        disk.Fill();
        game.Open("Puzzle");
        game.Player.PlayUntil(AlertModalManager.Instance.HasOpenedModals);
        game.Player.Play(1);
        game.Player.Press(Key.Back);
        new Newcomer(game).PlayTo(2);
        // Room must be made before the store is asked to write again. The files are then copied
        // and opened under another name, so that the check reads what reached the disk and not
        // what the running game holds in memory.
        disk.MakeRoom();
        Database.Instance.Store.ReturnToDisk();
        foreach (var file in Directory.GetFiles(game.Folder.Path, "pelliwick.db*"))
            File.Copy(file, file.Replace("pelliwick", "copy"));
        using var copy = new DocumentStore(Path.Combine(game.Folder.Path, "copy.db"));
        Assert.Equal(2, copy.GetCollection<Progresso>().First()!.NumeroDoPuzzle);
    }
}
