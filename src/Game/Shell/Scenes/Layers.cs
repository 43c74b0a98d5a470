namespace Quorvel.Pelliwick.Controller;

/// <summary>The layers of the window; later ones lie on top.</summary>
public sealed class Layers(Element root)
{
    /// <summary>Goes when another screen comes, as <see cref="Menus"/> do.</summary>
    public Element Scene { get; } = Add(root, "Scene");

    public Element Menus { get; } = Add(root, "Menus");

    public Element Collect { get; } = Add(root, "Collect");

    public Element Alerts { get; } = Add(root, "Alerts");

    public Element Notices { get; } = Add(root, "Notices");

    public Element Overlay { get; } = Add(root, "Overlay");

    public Element Preloader { get; } = Add(root, "Preloader");

    /// <summary>Hides what nobody can see below the loading cover, so that it need not be drawn.</summary>
    public void Cover(bool covered)
    {
        foreach (var layer in root.Children)
            layer.Visible = !covered || layer == Preloader;
    }

    static Element Add(Element root, string name)
    {
        var layer = new Element(name, Place.Fill);
        root.Add(layer);
        return layer;
    }
}
