/*
 * Makes the launch go straight to a screen given by name. To checks the name, accepts the privacy
 * terms locally and leaves a function with the launch scene, so it has to be called before that
 * scene picks its successor.
 */
namespace Quorvel.Pelliwick.DevTools;

using System;
using System.Linq;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.Launch;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Controller.Social;
using Quorvel.Pelliwick.Service;

/// <summary>Opens any screen right after the launch, for whoever works on it.</summary>
public static class Shortcut
{
    /// <exception cref="FormatException">There is no such screen.</exception>
    public static void To(string scene)
    {
        if (!Templates.Has(scene)) throw new FormatException($"There is no screen \"{scene}\".");
        GdprService.AcceptLocally();
        // Data runs only when the launch asks for it, because it reads worlds and puzzles from the
        // services.
        LaunchSceneController.Shortcut = () => Data(scene);
    }

    static GameManager.SceneData Data(string scene)
    {
        var world = PuzzleService.GetMundoLocal(1)!;
        // Screens that need arguments are listed by hand. Any other is found by type name, so
        // "DebugIot" gives DebugIotSceneData; exactly one such type must exist, with a constructor
        // that takes nothing.
        return scene switch
        {
            "BookLibrary" => new BookLibrarySceneData(false),
            "Social" => new SocialSceneData(true),
            "MotionComics" => new MotionComicsSceneData(world),
            "Puzzle" => new PuzzleSceneData(PuzzleService.GetPuzzle(world.GruposDeFases[0].Fases[0].Puzzle)!, world, 0, 0, 0),
            _ => (GameManager.SceneData)Activator.CreateInstance(typeof(GameManager).Assembly.GetTypes().Single(type => type.Name == scene + "SceneData"))!,
        };
    }
}
