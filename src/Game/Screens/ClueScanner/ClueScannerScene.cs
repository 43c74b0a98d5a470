/*
 * Builds the clue scanner screen by hand as a tree of elements and returns its root, which holds
 * the canvas and the controller. The parts that the controller needs are made first as locals,
 * then placed in the canvas, and last handed over in the object initializer. Place in the tree
 * decides what covers what, so the order of the children matters. Both modals and the input
 * blocker start inactive, and the controller turns them on. Labels without a text here get theirs
 * from the controller.
 */
namespace Quorvel.Pelliwick.Controller.ClueScanner;

using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Vfx.Figures;

static class ClueScannerScene
{
    static readonly Fill Night = Fill.Down("#4a1db5", "#2b0a86");

    public static Element Build()
    {
        var (top, keyboard, rating) = (
            MenuTopTemplates.Bar(),
            KeyboardTemplates.Keyboard(),
            RateCifraTemplate.Build(complete: false)
        );
        var zubo = FigureTemplates.Zubo("Zubo", Place.At(10, 196, 172, 212));
        // The group sits on the keyboard's own element, so the controller can fade the whole
        // keyboard through it and switch the element off once it is transparent.
        var keys = new Group();
        keyboard.Element.Add(keys);
        var hint = new Label
        {
            Size = 34,
            Heavy = true,
            AutoSize = true,
            Balanced = true,
            Shade = (Colours.Parse("#0d3a8c"), 0, 2),
        }.On("Clue", Place.Inset(26, 14, 26, 14));
        var count = new Label
        {
            Size = 24,
            Heavy = true,
            Wrap = false,
        };
        // The row of the clue is created empty and filled anew for each clue. The lights have a
        // layer of their own, because they are placed over cells of that row by world position.
        var (clue, lights) = (new Element("Clue row", Place.Top(457, 76, 6)), new Element("Lights", Place.Fill));
        var (reveal, skip) = (
            Kit.PushButton("Reveal", Place.Top(578, 0, 190)),
            Kit.PushButton("Skip", Place.Corner(1, 1, 186, 0, -20, -578))
        );
        // Start and Finish have the same place in one modal, so just one of them may be active at
        // a time; ShowSingle sees to that.
        var (agree, back, start, finish) = (
            Kit.PushButton("Agree", Place.Bottom(150, 0, 36)),
            Kit.PushButton("Back", Place.Bottom(36, 0, 36)),
            Kit.PushButton("Start", Place.Bottom(40, 0, 36)),
            Kit.PushButton("Finish", Place.Bottom(40, 0, 36))
        );
        // Gets its callback only after the controller has been made, further down.
        var more = new Button();
        var terms = Modal(
            "Terms",
            590,
            out var termsGroup,
            Kit.Text(Localizable.GetTranslation("cscan_title"), 42, Colour.Night600, heavy: true)
                .On("Title", Place.Top(48, 50, 36)),
            new Label
            {
                Text = Localizable.GetTranslation("cscan_agreement_text"),
                Size = 26,
                Colour = Colour.Ink,
                AutoSize = true,
                Balanced = true,
            }.On("Text", Place.Top(112, 150, 50)),
            new Element("ReadMore", Place.Top(268, 44, 160))
            {
                Kit.Text(Localizable.GetTranslation("cscan_agreement_read_more"), 24, Colour.Blue, heavy: true),
                more,
            },
            agree,
            back
        );
        var text = new Label
        {
            Size = 40,
            Heavy = true,
            Rich = true,
            Colour = Colour.Ink,
            AutoSize = true,
            Balanced = true,
        }.On("Text", Place.Inset(48, 40, 48, 160));
        var single = Modal("Single", 480, out var singleGroup, text, start, finish);
        // The touch area catches touches while the element is active. The element's Active flag is
        // also the only record of whether input is blocked, which InputBlocked reads.
        var blocker = new Element("InputBlocker", Place.Fill) { new TouchArea() };
        blocker.Active = false;
        // Later children lie over earlier ones. The lights come after the content, so they shine
        // over the cells; the modals come after the top bar and cover it; the blocker must stay
        // last, or what follows it could still be touched.
        var canvas = new Element("Canvas", Place.Fill)
        {
            new Box { Fill = Night },
            new Element("Content", Place.Centre(Stage.CanvasWidth, Stage.CanvasHeight))
            {
                new Element("Counter", Place.At(264, 88, 112, 44))
                {
                    new Box { Fill = Colour.Night900, Radius = 22 },
                    count,
                },
                new Picture { Sprite = "scanner-ray", Touchable = false }.On("Ray", Place.At(104, 164, 76, 182)),
                zubo,
                new Element("Hologram", Place.At(178, 152, 440, 206))
                {
                    new Box
                    {
                        Fill = Fill.Down("#5fe0ff66", "#2a7cf04d"),
                        Radius = 34,
                        Shadows =
                        [
                            Shadow.Inner(0, 0, 0, 4, "#a8f0ff"),
                            Shadow.Inner(0, 0, 34, 0, "#7fe8ff90"),
                            Shadow.Of(0, 0, 34, 0, "#38c6ff80"),
                        ],
                    },
                    hint,
                },
                clue,
                reveal,
                skip,
            },
            keyboard,
            rating,
            lights,
            top,
            terms,
            single,
            blocker,
        };
        // These are the same objects that stand in the canvas. A part that is replaced in the tree
        // must be replaced here too, or the controller would change something that nobody sees.
        var controller = new ClueScannerSceneController
        {
            SceneCanvas = canvas,
            Top = top,
            Zubo = zubo,
            Keyboard = keyboard,
            KeyboardGroup = keys,
            CifraContainer = clue,
            SlotAnimationContainer = lights,
            RateCifra = rating,
            ModalTerms = termsGroup,
            ModalSingle = singleGroup,
            ModalSingleText = text,
            TextReviewCounter = count,
            TextCifraHint = hint,
            RevealBtn = reveal,
            SkipBtn = skip,
            AgreeBtn = agree,
            BackBtn = back,
            StartBtn = start,
            FinishBtn = finish,
            InputBlocker = blocker,
        };
        // Needs the finished controller, so it can't be set where the button is made.
        more.OnClickCallback = controller.OnClickReadMore;
        return new("ClueScanner", Place.Fill) { canvas, controller };
    }

    /// <summary>
    /// Makes a dimmed, full-size layer with a centred panel of the given height. The parts are
    /// added after the panel's background and so lie on top of it.
    /// </summary>
    static Element Modal(string name, float height, out Group group, params System.ReadOnlySpan<Element> parts)
    {
        // The group becomes a child of the modal's root, not of the panel, so group.Element is the
        // whole modal: the controller shows, hides and fades dimming and panel together.
        group = new();
        var panel = new Element("Panel", Place.Centre(576, height)) { Kit.Panel() };
        foreach (var part in parts)
            panel.Add(part);
        var modal = new Element(name, Place.Fill)
        {
            group,
            new Box { Fill = Colour.Dim },
            panel,
        };
        // Stays hidden until ShowTerms or ShowSingle activates it.
        modal.Active = false;
        return modal;
    }
}
