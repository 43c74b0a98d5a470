/*
 * Lays out the whole crossword screen as one tree and hands its parts to
 * PuzzleCrosswordSceneController. The container for the board stays empty here; the controller
 * fills it in BuildMatch once a puzzle is there. The controller sits next to the canvas and not in
 * it.
 */
namespace Quorvel.Pelliwick.Controller.Crossword;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Puzzle;

static class PuzzleCrosswordScene
{
    /// <summary>
    /// The offers start 12 below the top bar, and the shade covers just the bar.
    /// </summary>
    const float TopMenu = 72;

    public static Element Build()
    {
        var (top, options, tip) = (MenuTopTemplates.Bar(), OptionsMenuTemplates.Menu(), PowerupTemplates.HeaderTip());
        var shade = new Box
        {
            Fill = Colour.Night900,
            Alpha = 0,
            Touchable = false,
        };
        var (board, modals) = (new Element("PuzzleCrosswordContainer", Place.Fill), new Element("Modals", Place.Fill));
        var offers = new ZuzozurOfferHolderController().On("ZuzozurOfferHolder", Place.Inset(0, TopMenu + 12, 0, 0));
        var advertisement = InterstitialPlayingOverlayController.Build();
        // Later children lie above earlier ones. The shade therefore darkens the top bar and the
        // offers but not the tip, which must stay readable while a power-up is carried; dialogs,
        // options and advertisement cover all of these.
        var canvas = new Element("CrosswordCanvas", Place.Fill)
        {
            new Picture { Sprite = "puzzle/board-background", Touchable = false }.On(
                "Background",
                Place.Corner(0.5f, 0, 852, 1136)
            ),
            board,
            top,
            offers,
            shade.On("MenuTopPowerupShadow", Place.Top(0, TopMenu)),
            tip,
            modals,
            options,
            advertisement,
        };
        return new("PuzzleCrossword", Place.Fill)
        {
            canvas,
            new PuzzleCrosswordSceneController
            {
                SceneCanvas = canvas,
                PuzzleCrosswordContainer = board,
                Modals = modals,
                MenuTop = top,
                OptionsMenuController = options,
                MenuTopPowerupShadow = shade,
                HeaderTipController = tip,
                InterstitialPlayingOverlay = advertisement,
                ZuzozurOfferHolder = offers,
            },
        };
    }
}
