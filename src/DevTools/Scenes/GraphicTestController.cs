namespace Quorvel.Pelliwick.Controller.Test;

public sealed class GraphicTestSceneData() : GameManager.SceneData("GraphicTest");

/// <summary>Lays sheets of the size of the screen on top of each other, to see how many can be drawn in time.</summary>
public sealed class GraphicTestController : TestController<GraphicTestSceneData>
{
    const int CopiesAtOnce = 10;

    readonly Element sheets = new("Sheets", Place.Fill);

    public override void Init(GraphicTestSceneData data)
    {
        SceneCanvas.Add(sheets);
        sheets.ToBack();
        base.Init(data);
    }

    protected override (string Title, Action Act)[] List() => [("copy", Copy)];

    void Copy()
    {
        for (var i = 0; i < CopiesAtOnce; i++)
            sheets.Add(new Box { Fill = Fill.Down("#38c6ff0c", "#ff5ca80c"), Touchable = false }.On("Sheet", Place.Fill));
    }
}
