/*
 * Puts together the element tree of the map screen and the controllers that run it. Build makes
 * the parts as locals, because most are needed twice: once as a child in the tree and once as a
 * reference in a controller. The scrolling content, the bars and the dialogs go into one canvas,
 * and MapSceneController, beside that canvas, receives the parts it works with. Nothing is loaded
 * here; the layers stay empty until that controller fills them.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.Util.UI.Scroll;
using Quorvel.Pelliwick.View.Map;

static class MapScene
{
    public static Element Build()
    {
        var (textures, dots, borders, buttons, pins, tour) = (
            Layer("Textures"),
            Layer("Dots"),
            Layer("Borders"),
            Layer("Buttons"),
            Layer("Pins"),
            Layer("Tour")
        );
        var (clouds, wayBack) = (MapTemplates.Clouds(), Layer("WayBack"));
        // The size is zero until BuildMapFromJson sets it from the map's data. The list runs from
        // back to front: pins over buttons, clouds over both, and the guiding hand's layer above
        // all of them.
        var map = new Element("MapContent", Place.Corner(0, 0, 0, 0))
        {
            textures,
            dots,
            borders,
            buttons,
            pins,
            clouds,
            wayBack,
            tour,
        };
        var scroll = new MapScrollRect
        {
            Content = map,
            Horizontal = true,
            Vertical = false,
        };
        var bars = MenuBars.Of(NavigationBarController.NavigationBarButton.Map);
        var (ui, nags) = (new Group(), MapNagTemplate.Build());
        var (locked, pinDetails) = (LockedGroup(), MapParts.PinDetails(map));
        var group = ModalFasesTemplates.Dialog();
        // There are two blockers: this one swallows touches through a bare touch area, while the
        // breakable one below has a clickable that its controller knows as BtnUnblockInput.
        var (blocker, tapped) = (new InputBlockerController().On("InputBlocker", Place.Fill).Hidden(), new Clickable());
        var breakable = new InteractableInputBlockerController { BtnUnblockInput = tapped }
            .On("InteractableInputBlocker", Place.Fill)
            .Hidden();
        breakable.Element.Add(tapped);
        blocker.Element.Add(new TouchArea());
        // Must get the same clouds that lie in the map, or it would drive a view nobody sees.
        var cloudControl = new MapCloudController { MapCloudView = clouds };
        // The effects component is made inside the controller's initializer and so has no local;
        // the canvas below adds it through the MapScrollVfx property.
        var scrollControl = new MapScrollController
        {
            MapScroll = scroll,
            Nags = nags,
            MapScrollVfx = new()
            {
                UiContainer = ui,
                MenuTopRect = bars.Top.RectTransform,
                NavBarRect = bars.Navigation,
            },
        };
        var (avatar, dialogs) = (ProfileTemplates.PictureUnlocked(), new Element("Modais", Place.Fill));
        // Later children lie in front. Both blockers come after bars and dialogs so that they
        // cover those too.
        var canvas = new Element("MapCanvas", Place.Fill)
        {
            new Element("Scroll", Place.Fill) { scroll, map },
            new Element("Interface", Place.Fill) { ui, nags },
            bars,
            locked,
            pinDetails,
            group,
            dialogs,
            avatar,
            blocker,
            breakable,
            cloudControl,
            scrollControl,
            scrollControl.MapScrollVfx,
        };
        return new("Map", Place.Fill)
        {
            canvas,
            new MapSceneController
            {
                SceneCanvas = canvas,
                Bars = bars,
                ModalFases = group,
                Nags = nags,
                ModalPinDetails = pinDetails,
                Modais = dialogs,
                ModalUnlockAvatar = avatar,
                PinoTravadoController = locked,
                InteractableInputBlocker = breakable,
                InputBlocker = blocker,
                MapScroll = scroll,
                MapScrollController = scrollControl,
                MapCloudController = cloudControl,
                MapContentHolder = map,
                TextureHolder = textures,
                DotsHolder = dots,
                ButtonHolder = buttons,
                BorderHolder = borders,
                WayBackHolder = wayBack,
                PinHolder = pins,
                JogadaGuiadaHolder = tour,
            },
        };
    }

    /// <summary>Whatever lies in it is placed from the lower left corner of the map.</summary>
    static Element Layer(string name) => new(name, Place.Fill.About(0, 0));

    /// <summary>
    /// Builds the tooltip of a locked group, which starts hidden.
    /// </summary>
    static PinoTravadoController LockedGroup()
    {
        // Room under the paper for the tip: the bubble is 84 + 18 = 102 high, and the text keeps
        // 14 + 18 = 32 from its lower edge.
        const float Tip = 18;
        var text = Kit.Text("", 24, Colour.Ink, heavy: true)
            .Do(static text => text.AutoSize = true)
            .On("Text", Place.Inset(24, 12, 24, 14 + Tip));
        var paper = new Element("Paper", Place.Right(0, 300))
        {
            new Box
            {
                Fill = Colour.Paper0,
                Radius = 26,
                Shadows = [new(0, 0, 0, 5, Colour.SeatNight)],
            }.On("Face", Place.Inset(0, 0, 0, Tip)),
            text,
        };
        // The pivot is the lower right corner, so the bubble extends up and to the left from its
        // place.
        var bubble = new Element("Balao", Place.Corner(0, 0, 300, 84 + Tip).About(1, 0)) { paper };
        var tooltip = new PinoTravadoController
        {
            Balao = bubble,
            BalaoText = text,
            Paper = paper,
        };
        _ = new Element("PinoTravado", Place.Fill) { bubble, tooltip };
        return tooltip.Hidden();
    }
}
