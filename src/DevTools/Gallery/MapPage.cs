/*
 * Builds a page with one wide strip of land that carries the sky, five stops, the pin and the
 * clouds, under a fixed menu and tab bar. Build makes the tree and ties the parts together by
 * closures. Dragging the scroll hides or shows the bars, and the first button runs Reveal, which
 * moves on the shared section counter and then the clouds, pin and land. Set-up of the menu and
 * clouds waits for AtStart, which also sets the pin moving.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Util.UI.Scroll;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Map;
using Quorvel.Pelliwick.View.Map;

/// <summary>A piece of a map: drag it and the bars make room; the clouds roll back stop by stop.</summary>
static class MapPage
{
    const int Sections = 5;
    static readonly Vector2 Size = new(2560, 1046);

    public static Element Build()
    {
        // Counts from 1, not 0, and is shared by the start action and Reveal through capture, so
        // both speak of the same part.
        var section = 1;
        var land = new Element("Land", Place.Corner(0, 0.5f, Size.X, Size.Y));
        // The pictures are 852 wide but start every 640, so neighbours overlap by 212, and the
        // last ends at 2772, past the 2560 of the land.
        for (var i = 0; i < 4; i++)
            land.Add(new Picture { Sprite = "home/1-sky" }.On("Sky", Place.Corner(0, 0, 852, Size.Y, 640 * i)));
        var pinContent = new Element("PinContent", Place.Corner(0.5f, 0, 92, 116))
        {
            new Picture { Sprite = "map/pin-player" },
            new Picture { Sprite = "avatars/fox", KeepAspect = true }.On("Face", Place.At(22, 20, 48, 48)),
        };
        var pin = new MapPinVfx { PinContentRect = pinContent };
        for (var i = 0; i < Sections; i++)
            land.Add(Stop(i));
        var pinRect = new Element("Pin", Place.Corner(0, 0, 0, 0, 256, 520)) { pinContent, pin };
        land.Add(pinRect);

        var clouds = MapTemplates.Clouds();
        land.Add(clouds);

        var menu = TopMenuPage.Menu(out _);
        var bar = new Element("NavigationBar", Place.Bottom(0, 100)) { Kit.TabBar() };
        var ui = new Group();
        var scroll = new MapScrollRect
        {
            Content = land,
            Horizontal = true,
            Vertical = false,
        };
        var hiding = new MapScrollVfx
        {
            UiContainer = ui,
            MenuTopRect = menu,
            NavBarRect = bar,
        };
        scroll.Setup(dragged =>
        {
            if (dragged)
                hiding.Hide();
            else
                hiding.Show();
        });
        return new("Map", Place.Fill)
        {
            new Element("View", Place.Fill) { new Clip(), scroll, land },
            new Element("Ui", Place.Fill)
            {
                ui,
                menu,
                bar,
                hiding,
                new Element("Acts", Place.Bottom(120, 60, 24))
                {
                    new GridLayout
                    {
                        Cell = new(184, 60),
                        Spacing = 20,
                        Columns = 3,
                        Align = new(0.5f, 0),
                    },
                    Plain.Button("Next part", Reveal, 184),
                    Plain.Button("Pin moves", pin.LoopAnimatePinUpdown, 184),
                    Plain.Button("Pin rests", pin.Stop, 184),
                },
            },
            new AtStart(() =>
            {
                menu.Setup();
                clouds.Setup(Size, section, Sections);
                pin.LoopAnimatePinUpdown();
            }),
        };

        void Reveal()
        {
            // Goes 2, 3, 4, 5 and then back to 1, because 5 % 5 + 1 is 1.
            section = section % Sections + 1;
            // Each part is 2560 / 5 = 512 wide. For section 3 the way is 1024, so the pin goes to
            // x 1280.
            var way = Size.X / Sections * (section - 1);
            clouds.RevealMap(section, () => pinRect.MoveXTo(256 + way, 0.8).With(Ease.InOutQuad));
            // The land moves left by the same way, but at most by its width beyond the canvas, so
            // its right end does not come inside the screen.
            land.MoveXTo(-MathF.Min(way, Size.X - Stage.CanvasWidth), 1).With(Ease.InOutQuad);
        }
    }

    /// <summary>
    /// Takes a number from 0 and shows it from 1. Stops stand 512 apart; 200 plus half the width of
    /// 112 gives 256, the x where the pin starts, so a change here needs one there and in Reveal.
    /// </summary>
    static Element Stop(int number) =>
        new($"Stop {number + 1}", Place.Corner(0, 0, 112, 118, 200 + Size.X / Sections * number, 400))
        {
            new Picture { Sprite = "map/stop-current", KeepAspect = true },
            Kit.Text($"{number + 1}", 50, Colour.Night600, heavy: true).On("Text", Place.Inset(0, 0, 0, 8)),
        };
}
