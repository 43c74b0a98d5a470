/*
 * Builds what points a player to something: the tour's full overlay and a small piece of advice,
 * which share one hand. Overlay puts each part both into the tree and into the controller, which
 * later moves, fills and shows them. The cover starts inactive and appears once the controller
 * begins a step.
 */
namespace Quorvel.Pelliwick.Controller.JogadaGuiada;

using Quorvel.Pelliwick.Vfx.Figures;

/// <summary>What explains a screen to a new player.</summary>
public static class TourTemplates
{
    public static OverlayJogadaGuiadaController Overlay()
    {
        var text = new Label
        {
            Size = 31,
            Heavy = true,
            Balanced = true,
            Colour = Colour.Ink,
            Margin = new(34, 26, 34, 32),
        };
        // As large as the text, in the middle of its room.
        var paper = new Element("Paper")
        {
            new Box
            {
                Fill = Colour.Paper0,
                Radius = 36,
                Shadows = [new(0, 8, 0, 0, Colour.LipPaper)],
                Touchable = false,
            },
            text,
            new FitContent { MaxWidth = 600 },
        };
        // The label sits on the paper itself, so when the controller changes the pivot of the
        // text's element, it moves the whole paper within this balloon.
        var balloon = new Element("BalaoJogadaGuiada", Place.Fill) { paper };
        var button = Kit.PushButton("ConfirmButton", Place.Across(0));
        var buttonPlace = new Element("BtnContainer", Place.Fill) { button };
        var zubo = FigureTemplates.Zubo("Zubo", Place.Corner(0.5f, 0, 252, 310));
        var zuboPlace = new Element("ZuboContainer", Place.Fill) { zubo };
        var (group, hand) = (new Group(), Hand());
        // The order of the children is the order of drawing: the cover lies below the figure, the
        // balloon and the button, and the hand above them all.
        var overlay = new OverlayJogadaGuiadaController
        {
            Overlay = new("Overlay", Place.Fill)
            {
                group,
                new Box { Fill = "#10062ed0" },
                zuboPlace,
                balloon,
                buttonPlace,
                hand,
            },
            OverlayCanvasGroup = group,
            ZuboHand = hand,
            BalaoJogadaGuiada = balloon,
            BalaoJogadaGuiadaText = text,
            BtnContainer = buttonPlace,
            ConfirmButton = button,
            ZuboAnimation = zubo,
            ZuboContainer = zuboPlace,
        };
        overlay.Overlay.Active = false;
        // The controller sits beside the cover, not on it, because a step moves the cover under
        // another parent.
        _ = new Element("OverlayJogadaGuiada", Place.Fill) { overlay.Overlay, overlay };
        return overlay;
    }

    /// <summary>A small hand that points down to its place, with words beside it.</summary>
    public static Element Advice(string text)
    {
        // Half a turn makes the finger point down. The fingertip stays in place, as the hand turns
        // and shrinks around it.
        var hand = Hand();
        (hand.Scale, hand.Angle) = (new(0.55f), 180);
        // The bubble's pivot is the middle of its right edge, 44 left of the fingertip and 72
        // above it, so longer text grows to the left, away from the hand.
        return new("Advice")
        {
            new Element("Bubble", Place.Centre(0, 0, -44, 72).About(1, 0.5f))
            {
                new Box
                {
                    Fill = Colour.Paper0,
                    Radius = 22,
                    Shadows = [new(0, 5, 0, 0, Colour.LipPaper)],
                    Touchable = false,
                },
                new Label
                {
                    Text = Localizable.GetTranslation(text),
                    Size = 23,
                    Heavy = true,
                    Balanced = true,
                    Colour = Colour.Ink,
                    Margin = new(20, 12, 20, 14),
                },
                new FitContent { MaxWidth = 300 },
            },
            hand,
        };
    }

    /// <summary>A hand whose fingertip is its place. Upright it points up.</summary>
    public static Element Hand()
    {
        const float Lean = 27.5f;
        // The fingertip lies 32 from the left and 14 from the top of a picture of 150 by 196. As a
        // pivot counts from the bottom, that gives about (0.21, 0.93).
        var fingertip = new Vector2(32 / 150f, 1 - 14 / 196f);
        var picture = new Picture { Sprite = "hand", Touchable = false }.On(
            "Hand",
            Place.Centre(150, 196) with
            {
                Pivot = fingertip,
            }
        );
        // Takes out the lean within the picture, so the outer element points straight up at angle
        // 0. The controller's default of 27.5 cancels this turn.
        picture.Element.Angle = -Lean;
        return new("ZuboHand") { picture };
    }
}
