/*
 * Builds the element tree of the film scene: a black backdrop, the film over it, and a skip button
 * inside the safe area. The movie, button and canvas placed in the tree are the very objects
 * handed to the controller, so what it plays, halts or hides is what the player sees.
 */
namespace Quorvel.Pelliwick.Controller.Launch;

using Quorvel.Pelliwick.Util.UI;
using SkiaSharp;

static class MotionComicsScene
{
    public static Element Build()
    {
        var movie = new Movie();
        var skip = Kit.PushButton(
            "Skip",
            Place.Corner(1, 0, 200, 0, -24, 24),
            DefaultButtonTemplate.Preset.SkipSmallPink,
            Localizable.GetTranslation("skip")
        );
        var canvas = new Element("Canvas", Place.Fill)
        {
            new Box { Fill = SKColors.Black },
            movie.On("Video", Place.Fill),
            new Element("SafeArea", Place.Fill)
            {
                new SafeAreaComponent { VerticalAlign = SafeAreaComponent.VerticalOptions.Bottom },
                skip,
            },
        };
        return new("MotionComics", Place.Fill)
        {
            canvas,
            new MotionComicsSceneController
            {
                SceneCanvas = canvas,
                Player = movie,
                SkipButton = skip,
            },
        };
    }
}
