namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.UI.Debug;

/// <summary>A developers' screen with a button for each thing to try. The last one leads back.</summary>
public abstract class TestController<T> : SceneController<T>
    where T : GameManager.SceneData
{
    public required Element Controls { get; init; }

    protected BtnDebugContainerController Buttons { get; } = WidgetTemplates.Buttons("Buttons", Place.Centre(592, 0), columns: 2);

    protected virtual (string Title, Action Act)[] List() => [];

    public override void Init(T data)
    {
        Controls.Add(Buttons);
        foreach (var (title, act) in List())
            Buttons.CreateButton(title, act);
        Buttons.CreateButton("Back", OnBack);
        SetReady();
    }
}
