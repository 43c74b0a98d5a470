/*
 * Builds bubbles of invitation, with a still picture or a playing figure, ready to be placed on a
 * screen. Both public methods have Face draw the bubble and Dock join it to its component, and
 * hand out the button, to which the caller gives its action. The caller must also run Prepare
 * before Show, for it moves the bubble out of sight and notes where Hide has to send it.
 */
namespace Quorvel.Pelliwick.Vfx;

using Quorvel.Pelliwick.View;
using SkiaSharp;

/// <summary>Bubbles that come in from the sides of a screen.</summary>
public static class NagTemplates
{
    /// <summary>A bubble docked to a side, 112 × 116.</summary>
    /// <param name="place">Its corner lies on the side of the screen.</param>
    public static BaseNagVfx Bubble(string name, Place place, bool isLeft, Sprite picture, string text, out Button button)
    {
        var bubble = Face(
            isLeft,
            new Picture
            {
                Sprite = picture,
                KeepAspect = true,
                Touchable = false,
            }.On("Picture", Place.Corner(0.5f, 1, 86, 86, 0, 10)),
            text,
            out button
        );
        return Dock(
            name,
            place,
            new BaseNagVfx
            {
                Rect = new("Way", Place.Fill),
                NagRect = bubble,
                IsLeft = isLeft,
            }
        );
    }

    /// <summary>The same with a figure that plays.</summary>
    public static NagSpineVfx LivelyBubble(
        string name,
        Place place,
        bool isLeft,
        FigureData figure,
        string showAnimation,
        string actionAnimation,
        string text,
        out Button button
    )
    {
        // Used twice: Face lays it into the bubble, and the component plays it.
        var skeleton = new Figure(figure) { Touchable = false }.On("Skeleton", Place.Corner(0.5f, 1, 92, 92, 0, 14));
        var bubble = Face(isLeft, skeleton, text, out button);
        return Dock(
            name,
            place,
            new NagSpineVfx
            {
                Rect = new("Way", Place.Fill),
                NagRect = bubble,
                IsLeft = isLeft,
                Skeleton = skeleton,
                ShowAnimation = showAnimation,
                ActionAnimation = actionAnimation,
                LoopIdleAnimation = true,
            }
        );
    }

    static T Dock<T>(string name, Place place, T nag)
        where T : BaseNagVfx
    {
        // Adding the component ties it to this element, and the next line relies on that to reach
        // it through nag.Element. The way fills the element, so its width of 112 is how far the
        // bubble slides.
        _ = new Element(name, place) { nag.Rect, nag.NagRect, nag };
        nag.Element.Size = new(112, 116);
        return nag;
    }

    static Element Face(bool isLeft, Element picture, string text, out Button button)
    {
        const float Lip = 6,
            Round = 30,
            BeyondEdge = 40;
        // Only the two corners towards the middle of the screen are round; those at the edge stay
        // square.
        var corners = isLeft ? new System.Numerics.Vector4(0, Round, Round, 0) : new(Round, 0, 0, Round);
        // It goes on beyond the edge, for the moment in which it comes too far.
        var (left, right) = isLeft ? (-BeyondEdge, 0f) : (0f, -BeyondEdge);
        var face = new Box
        {
            Fill = new([Colours.Parse("#7548ec"), Colour.Night400]),
            Corners = corners,
            Shadows = [Shadow.Inner(0, 3, 0, 0, "#ffffff50")],
        }.On("Face", Place.Inset(left, 0, right, 0));
        var label = new Label
        {
            Text = text,
            Size = 20,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
        }.On("Text", Place.Bottom(7, 24, 6));
        // Ends 6 above the bottom, where the lip behind it stays in view. The face comes first, so
        // that picture and text lie on it.
        var content = new Element("Content", Place.Inset(0, 0, 0, Lip).About(0.5f, 1)) { face, picture, label };
        // One less than the lip: content that sinks by 5 when pressed still leaves 1 of it
        // showing.
        button = new Button { Content = content, Depth = Lip - 1 };
        return new("Bubble", Place.Fill)
        {
            new Box { Fill = Colour.LipViolet, Corners = corners }.On("Lip", Place.Inset(left, 0, right, 0)),
            content,
            button,
        };
    }
}
