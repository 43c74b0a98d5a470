/*
 * Builds the element tree of the launch screen and hands its parts to LaunchSceneController. The
 * percentage and the tip start hidden and the logo starts at alpha 0, because the controller
 * decides when each appears: the logo in Init(), the others in ShowLoadingBar() if something must
 * be loaded.
 */
namespace Quorvel.Pelliwick.Controller.Launch;

using Quorvel.Pelliwick.Controller.Loading;

/// <summary>Looks like the loading cover that follows it.</summary>
static class LaunchScene
{
    public static Element Build()
    {
        var percent = new Label
        {
            Size = 20,
            Heavy = true,
            Wrap = false,
            Outline = (Colour.Night800, 5),
        }
            .On("ProgressText", Place.Fill)
            .Hidden();
        // Built ahead of the canvas, as the percentage takes its height on the screen from the
        // bar's Y.
        var bar = LoadingTemplates.ProgressBar();
        var tip = LoadingTemplates.Tip().Hidden();
        var infos = LoadingTemplates.Infos();
        var canvas = new Element("Canvas", Place.Fill)
        {
            LoadingTemplates.Sky(),
            LoadingTemplates.RushingStars(),
            infos,
            LoadingTemplates.Logo().Do(static logo => logo.Alpha = 0).As(out var logo),
            tip,
            bar,
            new Element("Progress", Place.Centre(420, 32, 0, bar.Element.Y)) { percent },
        };
        // The text controller is added to the tip's own element, so making LoadingText.Element
        // active brings up the tip as well.
        return new("Launch", Place.Fill)
        {
            canvas,
            new LaunchSceneController
            {
                SceneCanvas = canvas,
                Logo = logo,
                ProgressBar = bar,
                ProgressText = percent,
                Infos = infos,
                LoadingText = new LoadingTextController { LoadingText = tip }.Do(text => tip.Element.Add(text)),
            },
        };
    }
}
