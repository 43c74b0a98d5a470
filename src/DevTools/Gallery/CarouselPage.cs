/*
 * Builds a page with two carousels in a column: one of three scenes with automatic turning on, and
 * one given a single picture. The carousels are placed first and filled later, in the AtStart
 * callback. The label between them follows the page callback of the first, and two buttons drive
 * that same carousel.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Controller.Carousel;

/// <summary>Pages to swipe: three that turn by themselves, and a single one.</summary>
static class CarouselPage
{
    public static Element Build()
    {
        var told = Plain.Text("Page 0");
        var many = CarouselTemplate.Build("Three", Place.Centre(528, 330));
        var one = CarouselTemplate.Build("One", Place.Centre(528, 250));
        return new("Carousels", Place.Fill)
        {
            new Element("Column", Place.Fill)
            {
                new ColumnLayout
                {
                    Spacing = 20,
                    Align = new(0.5f, 0),
                    Padding = new(0, 10, 0, 0),
                },
                many,
                told,
                new Element("Buttons", Place.Centre(440, 60))
                {
                    new GridLayout
                    {
                        // Two cells of 210 and the spacing of 20 fill the 440 of the surrounding
                        // element exactly.
                        Cell = new(210, 60),
                        Spacing = 20,
                        Columns = 2,
                    },
                    Plain.Button("Next", many.SelectNextTab, 210),
                    Plain.Button("By itself", many.ToggleAutoScroll, 210),
                },
                one,
            },
            new AtStart(() =>
            {
                List<Sprite> pictures = ["packs/islands", "packs/pizza", "packs/garden"];
                // This overload takes ready-made elements, so each picture is wrapped in a scene
                // with its own background. The callback's number goes straight into the label.
                many.Setup(
                    [
                        .. pictures.Select(static picture => new Element("Scene", Place.Inset(8, 0, 8, 0))
                        {
                            new Box { Fill = Fill.Round("#7d4df2", "#4319b4"), Radius = 30 },
                            new Picture { Sprite = picture, KeepAspect = true }.On("Picture", Place.Centre(220, 220)),
                        }),
                    ],
                    shouldHaveAutoScroll: true,
                    page => told.Text = $"Page {page}"
                );
                // The range takes a list with the first picture alone, and the carousel gets
                // sprites here instead of elements.
                one.Setup(pictures[..1]);
            }),
        };
    }
}
