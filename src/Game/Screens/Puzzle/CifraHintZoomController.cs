/*
 * Shows the clue of a held row in large letters and fades it in and out. Make builds it hidden,
 * Show fills and places it before fading in, and Hide switches it off once it has faded out. Both
 * share one tween, so a new fade replaces the one before.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Util.UI;
using Quorvel.Pelliwick.Vfx;

/// <summary>A clue in large letters, above the row on which a finger rests.</summary>
public sealed class CifraHintZoomController : Component
{
    const float Distance = 12;
    const double FadeTime = 0.2;

    Tween? fade;

    public required Group Group { get; init; }

    public required Label ZoomCifraText { get; init; }

    public static CifraHintZoomController Make()
    {
        var text = new Label
        {
            Size = 46,
            AutoSize = true,
            LineSpacing = -12,
            Colour = Colour.Yellow,
            Margin = new(36, 16, 36, 16),
        };
        var zoom = new CifraHintZoomController
        {
            Group = new() { Alpha = 0, CatchesTouches = false },
            ZoomCifraText = text,
        };
        // The pivot is at the bottom edge, so the position set in Show is where the box starts and
        // it grows upwards from there.
        _ = new Element("CifraHintZoom", Place.Centre(740, 168) with { Pivot = new(0.5f, 0) })
        {
            zoom.Group,
            new Box
            {
                Fill = Colour.Blue,
                Radius = 36,
                Shadows =
                [
                    Shadow.Inner(0, 2, 0, 0, "#ffffff2e"),
                    new(0, 8, 0, 0, Colour.LipBlue),
                    new(0, 0, 0, 5, Colour.Paper0),
                ],
            },
            new Element("Text", Place.Fill) { text, new Brelvanas() },
            zoom,
        };
        return zoom.Hidden();
    }

    public void Show(string clue, Element row)
    {
        ZoomCifraText.Text = clue;
        Element.Active = true;
        // Taking the row's world position first turns it into the parent's coordinates, from which
        // the next step reads Y.
        Element.WorldPosition = row.WorldCentre;
        // Sits 12 above the row but stays within the parent's top edge. With a row at 100 that is
        // 80 high, the box of 168 goes to 152 in a parent of 1000. With the row at 300 it would be
        // 352, and the limit of 320 holds it back.
        Element.AnchoredPosition = new(
            0,
            MathF.Min(Element.Y + row.Height / 2 + Distance, Element.Parent!.Height / 2 - Element.Height - Distance)
        );
        Fade(1);
    }

    public void Hide()
    {
        // A hidden box is left alone, so Hide can be called without a Show before it.
        if (Element.Active)
            Fade(0).Completed = () => Element.Active = false;
    }

    Tween Fade(float alpha)
    {
        // Stops the running fade first, so that two don't pull the alpha in different directions.
        VfxUtils.KillTween(fade);
        return fade = Group.FadeTo(alpha, FadeTime);
    }
}
