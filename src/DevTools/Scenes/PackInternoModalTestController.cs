/*
 * Makes the pack scene from its template on the canvas of the test scene and starts its controller
 * with newly made default data.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Pelliwick.Controller.PuzzlePack;

public sealed class PackInternoModalTestSceneData() : GameManager.SceneData("PackInternoModalTest");

/// <summary>The screen of a pack, opened without saying which.</summary>
public sealed class PackInternoModalTestController : TestController<PackInternoModalTestSceneData>
{
    public override void Init(PackInternoModalTestSceneData data)
    {
        base.Init(data);
        // Single insists on exactly one PuzzlePackSceneController below the made element and
        // throws otherwise.
        SceneCanvas.Make(PackTemplates.PackScene).GetBelow<PuzzlePackSceneController>().Single().Init(new());
    }
}
