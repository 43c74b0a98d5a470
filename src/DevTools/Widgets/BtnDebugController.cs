/*
 * Joins a clickable and its label under one title. Setup adds its action to earlier ones, so
 * calling it twice makes a click run both.
 */
namespace Quorvel.UI.Debug;

/// <summary>A titled button of a developers' screen.</summary>
public sealed class BtnDebugController : Component
{
    public required Clickable BtnDebug { get; init; }

    public required Label Label { get; init; }

    public string Title
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    public void Setup(string title, Action onClick)
    {
        BtnDebug.Clicked += onClick;
        Element.Name = Title = title;
    }
}
