/*
 * Builds a card with a moving chest and a button, and three mirrors that take that card as their
 * source. The source button and the mirrors add to one shared tap count and write to one label,
 * which tells who was tapped.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using SkiaSharp;

/// <summary>Something alive, shown again in other places; a tap on a mirror does not reach what it shows.</summary>
static class MirrorPage
{
    public static Element Build()
    {
        var taps = 0;
        var count = Plain.Text("Tap the source or a mirror", 24, Place.Top(310, 40));
        var card = new Element("Card", Place.Top(20, 260, margin: 190))
        {
            new Box
            {
                Fill = "#ffffff",
                Radius = 28,
                Shadows = [Shadow.Of(0, 7, 0, 0, "#bdb2ee")],
            },
            new Picture { Sprite = "chest-closed", KeepAspect = true }.On("Chest", Place.Inset(40, 20, 40, 90)),
            Plain
                .Button("The source", () => count.Text = $"The source, {++taps}", 200)
                .Do(static button => button.Element.AnchoredPosition = new(0, -80)),
        };
        // The chest never rests, so the mirrors have a change to show without a tap. The name must
        // match the one given above, as the result is not checked for null.
        card.Find("Chest")!.PunchScale(0.2f, 1.2).Forever();

        var page = new Element("Mirrors", Plain.Page) { card, count };
        for (var i = 0; i < 3; i++)
        {
            // Made inside the loop, so each click handler captures its own name; i itself is
            // shared by the whole loop.
            var name = $"Mirror {i + 1}";
            var mirror = new Mirror { Source = card, Childless = i == 2 };
            mirror.Clicked += () => count.Text = $"{name}, {++taps}";
            mirror
                .On(name, Place.Top(380 + i % 2 * 300, 260, margin: 190))
                .Holding(
                    new Label
                    {
                        Text = name,
                        Size = 22,
                        Colour = SKColors.White,
                    }.On("Name", Place.Bottom(-40, 36))
                );
            // Gives 0.8, 1 and 0.8. The middle mirror also stands 300 lower and is turned, while
            // the outer two share a row at -160 and 160.
            mirror.Element.Scale = new(0.8f + 0.2f * (i % 2));
            mirror.Element.X =
                i == 1 ? 0
                : i == 0 ? -160
                : 160;
            if (i == 1)
                mirror.Element.Angle = 8;
            page.Add(mirror);
        }
        return page;
    }
}
