/*
 * Builds the element tree of the consent screen and hands its parts to GdprSceneController. The
 * texts start empty, since the controller fills them in Init(). Parts are caught with out
 * variables while the tree grows, so the modal and the canvas must be built before the controller
 * that refers to them.
 */
namespace Quorvel.Pelliwick.Controller.Launch;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Vfx.Figures;

static class GdprScene
{
    public static Element Build()
    {
        var zubo = FigureTemplates.Zubo("Zubo", Place.Centre(234, 288, 0, 344));
        var modal = new Element("Modal", Place.Centre(576, 594, 0, -85))
        {
            new Group().As(out var group),
            Kit.Panel(),
            Kit.Text("", 42, Colour.Night600, heavy: true).On("Title", Place.Top(48, 50, 36)).As(out var title),
            Kit.Text("", 25, Colours.Parse("#4b3f86")).On("Text", Place.Top(110, 108, 50)).As(out var text),
            PageButton("Terms", 245, "copy", ButtonPaint.Sky, out var terms),
            PageButton("Privacy", 335, "lock", ButtonPaint.Green, out var privacy),
            Kit.PushButton("Accept", Place.Top(441, 0, 36)).As(out var accept),
        };
        // Both labels take server strings whose length is not known here, so they size themselves;
        // Balanced goes to the main text alone.
        title.AutoSize = text.AutoSize = text.Balanced = true;
        var canvas = new Element("Canvas", Place.Fill)
        {
            LoadingTemplates.Sky(),
            LoadingTemplates.Glow().Do(static glow => glow.Element.Y = 288),
            modal,
            zubo,
            new Label { Size = 21, Balanced = true }
                .On("Footer", Place.Centre(520, 60, 0, -450))
                .As(out var footer),
            Kit.Text("", 16, Colour.NightSoft).On("UserId", Place.Bottom(28, 22)).As(out var userId),
        };
        return new("Gdpr", Place.Fill)
        {
            canvas,
            new GdprSceneController
            {
                SceneCanvas = canvas,
                Zubo = zubo,
                Modal = group,
                AcceptBtn = accept,
                TextTitle = title,
                TextMain = text,
                TextFooter = footer,
                TextUserId = userId,
                BtnTerms = terms,
                BtnPrivacy = privacy,
            },
        };
    }

    /// <summary>
    /// Makes a row that opens a page, with a chip, a title and an arrow on its face.
    /// GdprSceneController.Prepare() writes the title into the first Label below the button's
    /// element, so no other Label may come before this one.
    /// </summary>
    static Button PageButton(string name, float top, string icon, ButtonPaint paint, out Button button)
    {
        var face = new Element("Face", Place.Fill)
        {
            new Box { Fill = Colour.Paper1, Radius = 24 },
            Kit.Chip("Chip", Place.Corner(0, 0.5f, 52, 52, 20), icon, paint),
            Kit.Text("", 26, Colour.Night600, align: 0)
                .On("Text", Place.Inset(88, 0, 56, 0))
                .Do(static label => label.AutoSize = true),
            Kit.Icon("next", Colour.Lavender500).On("Arrow", Place.Corner(1, 0.5f, 26, 26, -20)),
        };
        button = new Button { Content = face, Depth = 4 };
        // The element is not kept in a variable, as the button that is returned leads back to it
        // through its Element property.
        _ = new Element(name, Place.Top(top, 76, 36)) { face, button };
        return button;
    }
}
