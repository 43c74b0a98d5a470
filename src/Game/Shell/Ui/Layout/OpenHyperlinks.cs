namespace Quorvel.Pelliwick.Util.UI;

/// <summary>Opens the links in the text of its element.</summary>
public sealed class OpenHyperlinks : Component, IPointerClick
{
    void IPointerClick.PointerClick(PointerEvent pointer)
    {
        if (Get<Label>()?.LinkAt(pointer.Position) is { } link)
            Links.Open(link);
    }
}
