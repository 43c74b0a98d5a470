namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

public sealed class TestEmojiTraySceneData() : GameManager.SceneData("TestEmojiTray");

/// <summary>The faces that can be sent during a match.</summary>
public sealed class TestEmojiTrayScene : TestController<TestEmojiTraySceneData>
{
    public override void Init(TestEmojiTraySceneData data)
    {
        SceneCanvas.Make(VersusTemplates.EmojiTray);
        base.Init(data);
    }
}
