/*
 * Opens a picker over the scene's canvas with 255 options, "item - 0" to "item - 254", and logs
 * whatever is chosen. The inherited Init runs first and adds the Back button.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Logging;

public sealed class PickerTestSceneData() : GameManager.SceneData("PickerTest");

/// <summary>A wheel with very many options.</summary>
public sealed class PickerTestController : TestController<PickerTestSceneData>
{
    public override void Init(PickerTestSceneData data)
    {
        base.Init(data);
        SceneCanvas
            .Make(PickerTemplate.Build)
            .Setup("Title", [.. Enumerable.Range(0, 255).Select(static number => $"item - {number}")], "selected", chosen =>
                this.I($"{chosen}")
            );
    }
}
