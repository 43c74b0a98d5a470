/*
 * Builds the element tree of the puzzle scene: a canvas with the game, its overlays and its
 * dialogs, and beside it the PuzzleSceneController. The parts are made first and held in locals,
 * because the same instances go both into the tree and into the controller's properties. No puzzle
 * is loaded here.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Controller.Modal;

static class PuzzleScene
{
    const float OffersBelow = 84;

    public static Element Build()
    {
        var world = new Picture { Touchable = false }.On("BgGameplay", Place.Fill);
        var (board, top, options) = (PuzzleTemplates.Board(), MenuTopTemplates.Bar(), OptionsMenuTemplates.Menu());
        // Starts hidden, so that the board can be touched until input is blocked.
        var blocker = new InputBlockerController().On("InputBlocker", Place.Fill).Hidden();
        blocker.Element.Add(new TouchArea());
        var assistants = new Element("PuzzleAssistantHolder", Place.Fill);
        var dialogs = new Element("Modals", Place.Fill);
        var advertisement = InterstitialPlayingOverlayController.Build();
        var offers = new ZuzozurOfferHolderController().On("ZuzozurOfferHolder", Place.Inset(0, OffersBelow, 0, 0));
        // Board, top bar and offers share one container, which the banner is given as a whole.
        var game = new Element("GameContainer", Place.Fill) { board, top, offers };
        var banner = new BannerContainerController { GameContainer = game };
        // Children that come later lie over earlier ones, so the blocker covers game and banner
        // but leaves dialogs and options within reach.
        var canvas = new Element("PuzzleCanvas", Place.Fill)
        {
            new Picture { Sprite = "puzzle/board-background" },
            world,
            game,
            banner,
            assistants,
            blocker,
            dialogs,
            options,
            advertisement,
        };
        return new("Puzzle", Place.Fill)
        {
            canvas,
            new PuzzleSceneController
            {
                SceneCanvas = canvas,
                BgGameplay = world,
                PuzzleController = board,
                MenuTopController = top,
                ZuzozurOfferHolder = offers,
                BannerController = banner,
                OptionsMenu = options,
                InputBlocker = blocker,
                PuzzleAssistantHolder = assistants,
                ModalsContainer = dialogs,
                InterstitialPlayingOverlay = advertisement,
            },
        };
    }
}
