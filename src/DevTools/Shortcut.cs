/*
 * Leads from a scene's name straight to that screen. To checks the name and leaves a callback with
 * the launch controller; when this is called, it sets up the IoT service and calls Open. Open
 * turns the name into scene data, either by a case of its own or by searching for the type, and
 * the private overload loads it with home and map below.
 */
namespace Quorvel.Pelliwick.DevTools;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.Launch;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Controller.PuzzlePack;
using Quorvel.Pelliwick.Controller.Social;
using Quorvel.Pelliwick.DevTools.Gallery;
using Quorvel.Pelliwick.Domain;

/// <summary>Opens any screen right after the launch, for whoever works on it.</summary>
public static class Shortcut
{
    /// <exception cref="FormatException">There is no such screen.</exception>
    public static void To(string scene)
    {
        // Checked before anything else, so that a mistyped name fails at once and leaves consent
        // and launch untouched.
        if (!Templates.Has(scene))
            throw new FormatException($"There is no screen \"{scene}\".");
        GdprService.AcceptLocally();
        // Only stored here. Open reads worlds and players, which have to be loaded first.
        LaunchSceneController.Shortcut = () =>
        {
            GameManager.Instance.SetupIot();
            Open(scene);
        };
    }

    /// <summary>Opens a screen as a player would find it who comes from the map. The launch must be over.</summary>
    public static void Open(string scene)
    {
        var world = PuzzleService.GetMundoLocal(1)!;
        switch (scene)
        {
            case "AccountConflict":
                // Both sides of the conflict are the same player; only the progress differs: 12
                // with the player's own coins as of now, against 340 with 900 coins from nine days
                // earlier.
                var (player, now) = (PlayerService.GetPlayer()!, DateTimeProvider.Now);
                Open(
                    new AccountConflictSceneData(
                        player,
                        player,
                        new()
                        {
                            Progresso = 12,
                            Coins = player.Coins,
                            LastAction = now,
                        },
                        new()
                        {
                            Progresso = 340,
                            Coins = 900,
                            LastAction = now.AddDays(-9),
                        },
                        "",
                        LoginType.DEFAULT
                    )
                );
                break;
            // Has its own case because its data type is called AlertModalTemplateTestSceneData,
            // which the search below would not find.
            case "AlertModalTemplate":
                Open(new AlertModalTemplateTestSceneData());
                break;
            case "BookLibrary":
                Open(new BookLibrarySceneData(false));
                break;
            case "Social":
                Open(new SocialSceneData(true));
                break;
            case "MotionComics":
                Open(new MotionComicsSceneData(world));
                break;
            case "Puzzle":
                // Takes the first puzzle of the first group in world 1, so that group must not be
                // empty.
                Open(new PuzzleSceneData(PuzzleService.GetPuzzle(world.GruposDeFases[0].Fases[0].Puzzle)!, world, 0, 0, 0));
                break;
            case "PuzzleCrossword":
                var today = DateTimeProvider.Today;
                Open(new PuzzleCrosswordSceneData(today.Year, today.Month, today.Day, 0));
                break;
            case "PuzzlePack":
                // The screen opens from the callback, once the collections are there. The first
                // collection must hold at least one pack.
                PacksService.GetCollections(
                    static (collections, _, _) => Open(new PuzzlePackSceneData(collections[0].PackResumos[0].Id))
                );
                break;
            default:
                // Looks in the game's assembly and in that of these tools, since scene data lives
                // in both.
                Type[] types = [.. typeof(GameManager).Assembly.GetTypes(), .. typeof(Shortcut).Assembly.GetTypes()];
                // "PickerTest" leads to PickerTestSceneData. Single throws if no type or more than
                // one has that name.
                var data = types.Single(type => type.Name == scene + "SceneData");
                // Works only for data with a constructor without parameters; a scene whose data
                // needs arguments needs a case above.
                Open((GameManager.SceneData)Activator.CreateInstance(data)!);
                break;
        }
    }

    static void Open(GameManager.SceneData data)
    {
        // The screens that Back leads through, lowest first. TakeWhile stops at the opened screen
        // itself, so it is not stacked twice: the map gets only home below it, and home gets
        // nothing.
        GameManager.SceneData[] below = [new HomeSceneData(), new MapSceneData()];
        GameManager.Instance.ClearStackAndLoadScene(
            data,
            preStack: below.TakeWhile(screen => screen.SceneName != data.SceneName)
        );
    }
}
