/*
 * Builds the element tree of the world-complete dialog in code and returns its controller. The
 * parts are made first, then handed to the controller as properties, and finally placed under one
 * root together with the controller itself. The caller gets only the controller, not the root.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;

static class WorldCompleteTemplate
{
    public static ModalPackCompleteController Build()
    {
        // Picture and name label are created without content; only the title gets its text here.
        var picture = new Picture { Touchable = false }.On("WorldThumbImage", Place.Fill);
        var name = new Label
        {
            Size = 46,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Colour = Colour.Ink,
        }.On("WorldName", Place.Bottom(18, 60, 24));
        // The lavender box is listed before the picture and so lies beneath it.
        var holder = new Element("World", Place.Inset(20, 20, 20, 92))
        {
            new Clip { Radius = 32 },
            new Box { Fill = Colour.Lavender200 },
            picture,
        };
        var paper = new Element("Modal", Place.Centre(560, 440, 0, -40)) { Kit.Panel(), holder, name };
        var title = new Label
        {
            Text = Localizable.GetTranslation("modal_pack_complete_title"),
            Size = 42,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Shade = (Colours.Parse("#a81d6880"), 0, 3),
            Margin = new(24, 0, 24, 8),
        }.On("Title", Place.Centre(460, 96, 0, 200));
        // Has the same place as the title, so the two must be moved or resized together.
        var pill = new Box
        {
            Fill = Fill.Down("#ff8ac4", "#ef3f8f"),
            Radius = 40,
            Shadows =
            [
                Shadow.Inner(0, 4, 0, 0, "#ffffff80"),
                new(0, -8, 0, 0, Colour.LipPink, true),
                new(0, 0, 0, 6, Colour.Paper0),
            ],
        }.On("Header", Place.Centre(460, 96, 0, 200));
        // He has room to jump.
        var zubo = FigureTemplates.Zubo("Zubo", Place.Centre(160, 197, 0, 366));
        // Setting these properties does not put the parts on screen; a new part must also be added
        // to the tree below.
        var dialog = new ModalPackCompleteController
        {
            CanvasGroup = new(),
            WorldNameLabel = name,
            WorldThumbImage = picture,
            WorldHolder = holder,
            ModalBg = paper,
            HeaderBg = pill,
            ModalTitle = title,
            ZuboAnimation = zubo,
            CloseBtn = Kit.RoundButton("Close", Place.Centre(0, 0, 274, 194)),
            ContinueBtn = Kit.PushButton("Continue", Place.Centre(400, 0, 0, -340)),
            ShareBtn = Kit.PushButton("Share", Place.Centre(400, 0, 0, -460)),
        };
        // The four colours and the four stops from 0 to 1 go together by position, so add or
        // remove them in pairs.
        var light = new LightBeams(
            13,
            11.5f,
            System.Array.ConvertAll(["#ffe9ff", "#e08cffbf", "#a86bff6b", "#8a5cf600"], Colours.Parse),
            [0, 0.3f, 0.65f, 1]
        ).On("Light", Place.Centre(1200, 1200, 0, 190));
        // The order matters, as later entries lie above earlier ones: the pill must precede the
        // title, and the background must come before everything visible.
        _ = new Element("WorldComplete", Place.Fill)
        {
            dialog.CanvasGroup,
            new Box { Fill = Fill.Round("#5a2bd0", "#2b0a86", "#1d005e") },
            new TouchArea(),
            light,
            zubo,
            paper,
            pill,
            title,
            dialog.CloseBtn,
            dialog.ContinueBtn,
            dialog.ShareBtn,
            dialog,
        };
        return dialog;
    }
}
