/*
 * Makes each button from ButtonTemplate inside Container and returns it ready for use. RemoveAll
 * destroys whatever children the container has, not only buttons made here.
 */
namespace Quorvel.UI.Debug;

/// <summary>Fills a container with titled buttons.</summary>
public sealed class BtnDebugContainerController : Component
{
    public required Func<BtnDebugController> ButtonTemplate { get; init; }

    public required Element Container { get; init; }

    public BtnDebugController CreateButton(string title, Action onClick)
    {
        var button = Container.Make(ButtonTemplate);
        button.Setup(title, onClick);
        return button;
    }

    public void RemoveAll() => Container.DestroyChildren();
}
