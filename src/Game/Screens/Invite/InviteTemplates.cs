/*
 * Registers a builder for each invitation template and lays out the dialog that they share. The
 * variants differ in the picture, the icon and the paint of the mark. Build makes a
 * ModalInviteToFeatureController with its labels and buttons first, then places those same objects
 * in the tree, so that the controller can fill them in its Show.
 */
namespace Quorvel.Pelliwick.Controller.PuzzlePack;

using Quorvel.Pelliwick.Vfx;
using static Quorvel.Pelliwick.Controller.ResourcesHash;

/// <summary>The invitations, which differ by their picture.</summary>
static class InviteTemplates
{
    public static void Register()
    {
        // Serves the informative invitation; ModalInviteByModalType maps EASYPACKS to it as well.
        Templates.Add(Template.ModalInviteToFeatureGeneric, static () => Build("zubo-pointing", "settings", ButtonPaint.Purple));
        Templates.Add(Template.ModalInviteToFeatureEasier, static () => Build("zubo", "heart", ButtonPaint.Pink));
        Templates.Add(Template.ModalInviteToFeatureHarder, static () => Build("zubo-happy", "flame", ButtonPaint.Orange));
        Templates.Add(Template.ModalInviteToFeatureClueScanner, static () => Build("zubo-thinking", "search", ButtonPaint.Sky));
    }

    static Element Build(string zubo, string icon, ButtonPaint paint)
    {
        // The labels start empty because Show writes the translated texts. Their length varies by
        // language, hence the automatic size and the balanced lines.
        var (title, text) = (Kit.Text("", 40, Colour.Ink, heavy: true), Kit.Text("", 28, Colour.Ink));
        title.AutoSize = text.AutoSize = title.Balanced = text.Balanced = true;
        // The title ends 30 + 80 = 110 below the top of the text area, exactly where the content
        // begins, so the two insets have to change together.
        var dialog = new ModalInviteToFeatureController
        {
            CanvasGroup = new(),
            TitleText = title.On("TitleText", Place.Top(30, 80, 40)),
            ContentText = text.On("ContentText", Place.Inset(40, 110, 40, 14)),
            GotoBtn = Kit.PushButton("GotoBtn", Place.Bottom(144, 0, 60)),
            NotNowBtn = Kit.PushButton("NotNowBtn", Place.Bottom(28, 0, 60)),
            CloseBtn = Kit.RoundButton("CloseBtn", Place.Corner(1, 1, 0, 0, -20, -20)),
        };
        var mark = Kit.Chip("Mark", Place.Corner(0.5f, 0.5f, 0, 0, 156, -92), icon, paint);
        mark.Scale = new(1.7f);
        // The group belongs to the root, so a fade of its alpha covers the backdrop as well as the
        // panel.
        return new("ModalInviteToFeature", Place.Fill)
        {
            dialog.CanvasGroup,
            new TouchArea(),
            new Box
            {
                Fill = Fill.Round("#5a2bd0", "#2b0a86", "#14003f").At(0, 0.46f, 0.8f) with
                {
                    Centre = new(0.5f, 0.32f),
                    ToCorner = true,
                },
            },
            new Element("SafeArea", Place.Inset(0, SafeAreaUtility.UnsafeAreaTop(), 0, SafeAreaUtility.UnsafeAreaBottom()))
            {
                // The picture area ends 566 above the bottom, while the panel reaches up to 40 +
                // 546 = 586. They overlap by 20, and the panel, which comes later, lies on top.
                new Element("ImageArea", Place.Inset(0, 60, 0, 566))
                {
                    RewardTemplates.Lights(Place.Centre(0, 0)).Do(static lights => lights.Element.Scale = new(0.8f)),
                    new Picture
                    {
                        Sprite = zubo,
                        KeepAspect = true,
                        Touchable = false,
                    }.On("Zubo", Place.Inset(80, 30, 80, 30)),
                    mark,
                },
                new Element("Panel", Place.Bottom(40, 546, 32))
                {
                    Kit.Panel(),
                    new Element("TextsArea", Place.Fill with { AnchorMin = new(0, 0.455f), AnchorMax = new(1, 0.99f) })
                    {
                        // The texts begin at 45.5% of the panel's height, about 248 of 546, which
                        // leaves the part below to the two buttons.
                        dialog.TitleText,
                        dialog.ContentText,
                    },
                    dialog.GotoBtn,
                    dialog.NotNowBtn,
                },
                dialog.CloseBtn,
            },
            dialog,
        };
    }
}
