/*
 * Shows pictures in rows: tinted and mirrored, filled, sliced, in motion, and without a usable
 * sprite. Shelf spreads any pictures evenly under a title, while Cell places the ones for slicing,
 * which need different widths. Build then reaches into the rows by child index to turn, scale and
 * move single pictures. The motions begin during Build and run forever.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using SkiaSharp;

/// <summary>The ways to show a picture.</summary>
static class PicturePage
{
    public static Element Build()
    {
        var plain = Shelf(
            "As drawn, tinted, faded, mirrored, upside down",
            20,
            new() { Sprite = "coin" },
            new() { Sprite = "icons/back", Colour = Colours.Parse("#ffde00") },
            new() { Sprite = "coin", Alpha = 0.4f },
            new() { Sprite = "zubo" },
            new() { Sprite = "zubo" }
        );
        // Child 0 is the title, so the pictures count from 1: 4 and 5 are the two Zubos, one
        // mirrored and one turned upside down. A picture put in before them shifts these numbers.
        plain.Children[4].Scale = new(-1, 1);
        plain.Children[5].Turn = new(180, 0, 0);

        // Makes one picture per value of the enum, so a new way to fill appears by itself, though
        // the title names a fixed number.
        var filled = Shelf("Filled in six ways", 180, Array.ConvertAll(Enum.GetValues<FillWay>(), static way => new Picture
            {
                Sprite = "chest-closed",
                Kind = PictureKind.Filled,
                FillWay = way,
            }));
        foreach (var picture in filled.GetBelow<Picture>())
        {
            // Starts a little above empty, then runs to full and back.
            picture.Fill = 0.05f;
            picture.FillTo(1, 3).Forever(LoopKind.BackAndForth);
        }

        // Cells are 130 wide with gaps of 16, which gives the lefts 0, 146, 292 and 438.
        var sliced = new Element("Sliced", Place.Top(340, 150, margin: 24))
        {
            Title("Stretched, keeping its aspect, sliced, sliced without its middle"),
            Cell(0, 130, new()),
            Cell(146, 130, new() { KeepAspect = true }),
            Cell(292, 130, new() { Kind = PictureKind.Sliced }),
            Cell(438, 130, new() { Kind = PictureKind.Sliced, Hollow = true }),
        };

        var moving = Shelf(
            "Growing, turning and drifting",
            500,
            new() { Sprite = "packs/pizza" },
            new() { Sprite = "packs/city" },
            new() { Sprite = "avatars/fox" },
            new() { Sprite = "rays" },
            new() { Sprite = "home/5-cloud-2", Drifts = true }
        );
        // The indices again skip the title: 1 is the pizza and 5 the cloud.
        moving.Children[1].ScaleTo(1.25f, 1).With(Ease.InOutSine).Forever(LoopKind.BackAndForth);
        // The width passes through 0 on its way to -1, so the flat picture seems to turn over.
        moving.Children[2].ScaleTo(new Vector2(-1, 1), 1.5).With(Ease.InOutSine).Forever(LoopKind.BackAndForth);
        moving.Children[3].TurnFullyTo(new(0, 0, 20), 1).With(Ease.InOutSine).Forever(LoopKind.BackAndForth);
        moving.Children[5].MoveBy(new(-30, 0), 6).With(Ease.InOutSine).Forever(LoopKind.BackAndForth);
        // A whole turn at even speed ends where it began, so the repeat shows no seam. The other
        // motions swing back instead.
        moving.Children[4].TurnFullyTo(new(0, 0, -360), 20).With(Ease.Linear).Forever();

        // The first has a colour and no sprite, the second a path that leads to no picture.
        var missing = Shelf(
            "No picture, and one that cannot be read",
            660,
            new() { Colour = Colours.Parse("#38c6ff") },
            new() { Sprite = "no/such/picture", Colour = Colours.Parse("#ff5ca8") }
        );
        return new("Pictures", Plain.Page) { plain, filled, sliced, moving, missing };
    }

    /// <summary>
    /// Splits 592 into equal steps and centres a picture of 88 in each. Five pictures give steps of
    /// 118.4 and lefts of 15.2, 133.6 and so on. Up to six fit; with seven the step is 84.6 and
    /// they overlap. At least one is expected.
    /// </summary>
    static Element Shelf(string title, float top, params Picture[] pictures)
    {
        var shelf = new Element(title, Place.Top(top, 140, margin: 24)) { Title(title) };
        var step = 592f / pictures.Length;
        for (var i = 0; i < pictures.Length; i++)
        {
            pictures[i].KeepAspect = true;
            shelf.Add(pictures[i].On("Picture", Place.At(i * step + (step - 88) / 2, 40, 88, 88)));
        }
        return shelf;
    }

    /// <summary>
    /// Sets the sprite itself, so the caller's picture only says how to draw it.
    /// </summary>
    static Element Cell(float left, float width, Picture picture)
    {
        picture.Sprite = "puzzle/cell-normal";
        return picture.On("Cell", Place.At(left, 44, width, 96));
    }

    static Label Title(string text) =>
        new Label
        {
            Text = text,
            Size = 20,
            Align = new(0, 0.5f),
            Colour = Colours.Parse("#c9c1f5"),
        }.On("Title", Place.Top(0, 30));
}
