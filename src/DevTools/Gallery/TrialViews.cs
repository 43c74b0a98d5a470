/*
 * Draws the trial game's screens and the buttons that try out its transitions. Meadow and Sea each
 * choose their scenery and pass it to Screen, which stacks the layers and adds title, top bar and
 * buttons. Layer turns positions measured from the top left into offsets from the centre. The
 * buttons call the GameManager to change scene, Travel to run the loading cover by hand, or Open
 * to put up a panel or dialog.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Vfx.Figures;
using static Quorvel.Pelliwick.Controller.Loading.PreloaderController;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>What the trial screens show.</summary>
static class TrialViews
{
    /// <summary>
    /// Gives a window made by Open its priority and ties its life to being shown.
    /// </summary>
    sealed class Panel(ContextPriority priority) : BackableBehaviour
    {
        public override ContextPriority Priority => priority;

        /// <summary>
        /// Hiding is final: after the base class has done its part, the whole window goes, with its
        /// dim background and paper. Open builds a new one each time.
        /// </summary>
        public override void Hide()
        {
            base.Hide();
            Element.Destroy();
        }
    }

    public static Element Launch() => new("Canvas", Place.Fill) { LoadingTemplates.Sky(), LoadingTemplates.Logo() };

    /// <summary>
    /// The layers are listed from back to front, so the ship flies before the hills and meadow but
    /// behind the front layer.
    /// </summary>
    public static Element Meadow()
    {
        var ship = new Figure(ShipFigure.Data);
        ship.Play(ShipFigure.Flight, loop: true);
        return Screen(
            "Meadow",
            "To the cloud sea",
            static () => new TrialScenes.SeaData(),
            Layer("1-sky", 0, 0),
            Layer("2-stars", 0, 0),
            Layer("3-planet", 494, 236, 320),
            Layer("3-moon", 130, 318, 120),
            Layer("4-sun", 234, 286, 760),
            Layer("5-cloud-3", 146, 470, 150),
            Layer("5-cloud-2", 356, 606, 190),
            Layer("6-hills-far", 0, 534),
            Layer("5-cloud-sea", 0, 640),
            Layer("5-cloud-1", 22, 588, 270),
            Layer("7-meadow", 0, 540),
            ship.On("Ship", Place.Centre(324, 360, 0, 150)),
            Layer("8-front", 0, 830)
        );
    }

    /// <summary>
    /// The cloud sea is drawn three times at different sizes and heights, so Zubo floats between
    /// its layers.
    /// </summary>
    public static Element Sea()
    {
        var zubo = new Figure(ZuboFigure.Data);
        zubo.Play("loop_respirar", loop: true);
        return Screen(
            "Cloud sea",
            "To the meadow",
            static () => new TrialScenes.MeadowData(),
            Layer("1-sky", 0, 0),
            Layer("2-stars", 0, 0),
            Layer("3-moon", 500, 190, 220),
            Layer("5-cloud-3", 560, 420, 150),
            Layer("5-cloud-2", 140, 300, 190),
            Layer("5-cloud-sea", 0, 560),
            zubo.On("Zubo", Place.Centre(300, 370, 0, 40)),
            Layer("5-cloud-1", 276, 640, 300),
            Layer("5-cloud-sea", -120, 720, 1020),
            Layer("5-cloud-sea", -20, 870, 960)
        );
    }

    /// <summary>Part of the scenery, of which a tablet sees all and a phone the middle.</summary>
    static Element Layer(string picture, float left, float top, float width = 852)
    {
        Sprite sprite = "home/" + picture;
        // Keeps the proportions of the picture: one of 400 by 200 at a width of 320 becomes 160
        // high.
        var height = width * sprite.Size.Y / sprite.Size.X;
        // Left and top give the corner on a canvas 852 wide, while Place.Centre wants the distance
        // between the middles. The meadow's moon, at left 130 and 120 wide, gets 130 + 60 - 426 =
        // -236. A full layer at left 0 gets 0. Top is subtracted, because offsets count upwards.
        return new Picture { Sprite = sprite, Touchable = false }.On(
            picture,
            Place.Centre(width, height, left + width / 2 - 426, Stage.CanvasHeight / 2 - top - height / 2)
        );
    }

    /// <summary>
    /// Takes a function for the other scene, so that every journey gets new scene data. The scenery
    /// is added in the order given, and title, bar and buttons follow it.
    /// </summary>
    static Element Screen(string name, string way, Func<GameManager.SceneData> other, params ReadOnlySpan<Element> scenery)
    {
        var back = Kit.RoundButton("Back", Place.Corner(0, 1, 0, 0, 16, -16), RoundButtonTemplate.Preset.Back);
        // Looks up the GameManager at the click, not while the screen is being built.
        back.Button.OnClickCallback = static () => GameManager.Instance.Back();
        // Kept in a variable because the "Keep the bar" button hands this very element to
        // LoadScene as the one to keep during the transition.
        var bar = new Element("MenuTop", Place.Top(0, 110))
        {
            back,
            Kit.TokenTray("Coins", Place.Corner(1, 1, 160, 44, -20, -32)),
        };
        var canvas = new Element("Canvas", Place.Fill);
        foreach (var layer in scenery)
            canvas.Add(layer);
        var title = Kit.Text(name, 64, Colour.Paper0, heavy: true).On("Title", Place.Top(120, 100));
        title.Shade = (Colour.Night600, 0, 6);
        canvas.Add(title);
        canvas.Add(bar);
        canvas.Add(
            new Element("Buttons", Place.Bottom(30, 0, 20))
            {
                new ColumnLayout
                {
                    Spacing = 14,
                    Align = new(0.5f, 0),
                    FitHeight = true,
                },
                Button(way, Preset.SpecialActionMedium, 400, game => game.LoadScene(other())),
                Row(
                    Button("Keep the bar", Preset.MainActionSmall, 190, game => game.LoadScene(other(), keepOnTransition: bar)),
                    Button("Panel", Preset.FacebookOnlySmall, 190, static game =>
                        Open(game.Layers.Menus, ContextPriority.INTERNAL, "A panel")
                    ),
                    Button("Dialog", Preset.FacebookOnlySmall, 190, static game =>
                        Open(game.Layers.Alerts, ContextPriority.MODAL, "A dialog")
                    )
                ),
                Row(
                    Button("Last world", Preset.DismissalSmall, 190, static _ => Travel(LoadMode.PREV_WORLD)),
                    Button("Next world", Preset.DismissalSmall, 190, static _ => Travel(LoadMode.NEXT_WORLD)),
                    Button("Wait", Preset.SecondaryActionSmall, 190, static _ =>
                    {
                        // Covers the screen and orders the cover's removal in the same press, two
                        // seconds later.
                        OverlayController.Instance.Show();
                        OverlayController.Instance.HideDelayed(2);
                    })
                ),
                Button("Restart", Preset.CancelSmall, 190, static game => game.Restart()),
            }
        );
        return canvas;
    }

    /// <summary>
    /// Takes the button templates and adds their elements. Three buttons of 190 and two gaps of 12
    /// make 594, which fits the 600 of the row.
    /// </summary>
    static Element Row(params DefaultButtonTemplate[] buttons)
    {
        var row = new Element("Row", Place.Centre(600, 80)) { new RowLayout { Spacing = 12 } };
        row.Add(buttons.Select(static button => button.Element));
        return row;
    }

    /// <summary>
    /// Fetches the GameManager at the press and hands it to the action, so the actions can be
    /// static unless they need the bar or the other scene.
    /// </summary>
    static DefaultButtonTemplate Button(string text, Preset preset, float width, Action<GameManager> act)
    {
        var button = Kit.PushButton(text, Place.Centre(width, 0), preset);
        button.Setup(preset, text, () => act(GameManager.Instance));
        return button;
    }

    /// <summary>Flies to another world, which takes two seconds to load.</summary>
    static void Travel(LoadMode way) => PreloaderController.Instance.Show(way, static () =>
        {
            // Progress shows 0.2 at once, and 1 after a second.
            PreloaderController.Instance.SetProgress(0.2f);
            PreloaderController.Instance.RunDelayed(1, static () => PreloaderController.Instance.SetProgress(1));
            // Both delays count from the same moment, so the cover goes one second after the
            // progress is full.
            PreloaderController.Instance.RunDelayed(2, static () => PreloaderController.Instance.Hide(null));
        });

    /// <summary>
    /// The layer and the priority are the caller's choice: "Panel" uses Menus with INTERNAL,
    /// "Dialog" uses Alerts with MODAL.
    /// </summary>
    static void Open(Element layer, ContextPriority priority, string name)
    {
        var panel = new Panel(priority);
        var paper = new Element("Paper", Place.Centre(500, 330))
        {
            Kit.Panel(),
            Kit.Text(name, 44, Colour.Ink, heavy: true).On("Title", Place.Top(40, 60)),
            Kit.Text("Escape closes it", 26, Colour.InkSoft).On("Text", Place.Top(110, 50)),
        };
        var ok = Kit.PushButton("OK", Place.Bottom(56, 0, 130));
        // OK calls the panel's own Hide, so it destroys the window too.
        ok.Setup(Preset.MainActionMedium, "OK", panel.Hide);
        paper.Add(ok);
        layer.Add(
            new Element(name, Place.Fill)
            {
                new Box { Fill = Colour.Dim },
                paper,
                panel,
            }
        );
        // Comes after the window has joined its layer, because the panel needs its element by
        // then.
        panel.Show();
        // Starts at four fifths of the size and grows to full in 0.35 seconds; OutBack overshoots
        // a little before it settles.
        paper.Scale = new(0.8f);
        paper.ScaleTo(1, 0.35).With(Ease.OutBack);
    }
}
