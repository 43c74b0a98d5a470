/*
 * Assembles the Zubo animation and its view inside a new named element and returns the animation;
 * with atHome set it also gets a button.
 */
namespace Quorvel.Pelliwick.Vfx.Figures;

public static class FigureTemplates
{
    /// <summary>Zubo, who plays what a screen asks of him.</summary>
    /// <param name="atHome">Answers taps.</param>
    public static ZuboSpineAnimation Zubo(string name, Place place, bool atHome = false)
    {
        var button = atHome ? new Clickable() : null;
        var zubo = new ZuboSpineAnimation
        {
            HomeAnimation = atHome,
            SkeletonView = new(ZuboFigure.Data) { Touchable = false },
            Button = button,
        };
        _ = new Element(name, place) { zubo.SkeletonView, zubo };
        // The button goes in last, after the view and the animation.
        if (button is not null)
            zubo.Element.Add(button);
        return zubo;
    }
}
