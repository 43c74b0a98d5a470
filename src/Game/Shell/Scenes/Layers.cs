namespace Quorvel.Pelliwick.Controller;

using Quorvel.Engine;

/// <summary>The layers of the window; later ones lie on top.</summary>
public sealed class Layers(Element root)
{
    public Element Scene { get; } = Add(root, "Scene");

    public Element Menus { get; } = Add(root, "Menus");

    public Element Collect { get; } = Add(root, "Collect");

    public Element Alerts { get; } = Add(root, "Alerts");

    public Element Notices { get; } = Add(root, "Notices");

    public Element Overlay { get; } = Add(root, "Overlay");

    public Element Preloader { get; } = Add(root, "Preloader");

    static Element Add(Element root, string name)
    {
        var layer = new Element(name, Place.Fill);
        root.Add(layer);
        return layer;
    }
}
