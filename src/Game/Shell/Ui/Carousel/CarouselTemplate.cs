/*
 * Builds the elements of a carousel and wires them into a CarouselController, still without pages.
 * Those come when the caller runs Setup, which also makes a dot for each page through Dot when
 * there are several.
 */
namespace Quorvel.Pelliwick.Controller.Carousel;

/// <summary>Pages with their dots below.</summary>
public static class CarouselTemplate
{
    const float DotsHeight = 40,
        DotSize = 16;

    /// <param name="onPaper">Makes the dots dark.</param>
    public static CarouselController Build(string name, Place place, bool onPaper = false)
    {
        var content = new Element("Content", Place.Fill);
        // Shares content with the controller, which reads the drag from its X. Without inertia the
        // content rests where the finger leaves it, and the controller picks the page to slide to.
        var scroll = new ScrollView
        {
            Content = content,
            Horizontal = true,
            Vertical = false,
            Inertia = false,
            Endless = true,
        };
        var dots = new Element("Dots", Place.Bottom(0, DotsHeight)) { new RowLayout { Align = new(0.5f) } };
        var carousel = new CarouselController
        {
            ScrollRect = scroll,
            ContentContainer = content,
            ItemsIndexIdentifierContainer = dots,
            ItemsIndexIdentifier = () => Dot(onPaper),
        };
        _ = new Element(name, place)
        {
            new Element("Pages", Place.Inset(0, 0, 0, DotsHeight)) { new Clip(), scroll, content },
            dots,
            carousel,
        };
        return carousel;
    }

    static CarouselItemIndexIdentifierController Dot(bool onPaper)
    {
        var image = new Box { Fill = "#ffffff", Radius = DotSize / 2 };
        var dot = onPaper
            ? new CarouselItemIndexIdentifierController
            {
                ItemImage = image,
                Button = new(),
                SelectedColor = Colour.Night400,
                DeselectedColor = Colour.Lavender200,
            }
            : new() { ItemImage = image, Button = new() };
        // The clickable element is 32 × 40 around a dot of 16, so it is easier to hit.
        _ = new Element("Dot", Place.Centre(2 * DotSize, DotsHeight))
        {
            image.On("Image", Place.Centre(DotSize, DotSize)),
            dot.Button,
            dot,
        };
        return dot;
    }
}
