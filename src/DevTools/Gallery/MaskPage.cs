/*
 * Shows the same moving scene through clips of different shapes. Window hangs a fresh Scene and a
 * title below the clip it is given, and Build places the windows and sets one of them turning with
 * a second clip inside it. The motions start while the tree is built and run forever.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

/// <summary>Cuts: straight, round and by the shape of a picture, with something that moves below them.</summary>
static class MaskPage
{
    public static Element Build()
    {
        var page = new Element("Masks", Plain.Page)
        {
            Window("Straight", 32, 20, new()),
            Window("Round corners", 332, 20, new() { Radius = 44 }),
            Window("A circle", 32, 340, new() { Radius = 138 }),
            Window("A picture", 332, 340, new() { Mask = "avatars/cat" }),
        };
        var outer = Window("One in another, turned", 32, 660, new() { Radius = 40 });
        outer.Element.Add(
            new Element("Inner", Place.Centre(130, 130))
            {
                new Clip { Radius = 65 },
                new Picture { Sprite = "packs/pets" },
            }
        );
        outer.Element.TurnFullyTo(new(0, 0, 12), 2).With(Ease.InOutSine).Forever(LoopKind.BackAndForth);
        page.Add(outer);
        // The margin of 50 on each side widens the cut from 176 to 276, the size of the other
        // windows.
        page.Add(Window("Wider than its element", 382, 710, new() { Margin = new(50, 50, 50, 50), Radius = 20 }, 176));
        return page;
    }

    /// <summary>
    /// The title sits 8 above the lower edge of the cut, or 60 for a picture mask. The margin is
    /// taken off, so the wide window gets 8 - 50 = -42, measured from its element.
    /// </summary>
    static Clip Window(string title, float left, float top, Clip clip, float size = 276) =>
        clip.On(title, Place.At(left, top, size, size))
            .Holding(
                Scene(),
                Plain.Text(title, 20, Place.Bottom((clip.Mask is null ? 8 : 60) - clip.Margin.Bottom, 30, margin: -50))
            );

    static Element Scene()
    {
        // Starts at x -150 and swings to 150. The sky of 426 by 568 is larger than a window, so
        // the clip has something to cut.
        var zubo = new Picture { Sprite = "zubo" }.On("Zubo", Place.Centre(130, 160, -150, -20));
        zubo.Element.MoveXTo(150, 3).With(Ease.InOutSine).Forever(LoopKind.BackAndForth);
        return new("Scene", Place.Centre(426, 568))
        {
            new Picture { Sprite = "night-sky" },
            zubo,
        };
    }
}
