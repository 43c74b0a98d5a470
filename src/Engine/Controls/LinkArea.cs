namespace Quorvel.Engine;

/// <summary>Tells which link of the label on its element was touched.</summary>
public sealed class LinkArea : Component, IPointerClick
{
    /// <summary>Raised with the id of the link.</summary>
    public event Action<string>? Touched;

    void IPointerClick.PointerClick(PointerEvent pointer)
    {
        if (Element.Interactable && Get<Label>()?.LinkAt(pointer.Position) is { } link)
            Touched?.Invoke(link);
    }
}
