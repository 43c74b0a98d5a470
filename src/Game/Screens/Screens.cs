/*
 * Fills the Templates registry with a builder for each path, so that screens, modals and menus can
 * be opened by path. The Add calls here pass delegates, so none of those screens is built while
 * registering. Full screens go by plain strings; the modals, the tour overlay and the menus go by
 * constants of ResourcesHash.Template. InviteTemplates adds its own entries in the same pass.
 */
namespace Quorvel.Pelliwick.Controller;

using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.ClueScanner;
using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.Controller.CrosswordArchive;
using Quorvel.Pelliwick.Controller.Events;
using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Controller.Launch;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.Controller.PuzzlePack;
using Quorvel.Pelliwick.Controller.SecretMessage;
using Quorvel.Pelliwick.Controller.Shop;
using Quorvel.Pelliwick.Controller.Social;

/// <summary>Every screen and menu under the path by which it is opened.</summary>
public static class Screens
{
    /// <summary>
    /// Has to run before the first of these paths is opened. A path written as a plain string must
    /// match what its callers ask for, and the compiler does not check that.
    /// </summary>
    public static void Register()
    {
        Templates.Add("Launch", LaunchScene.Build);
        Templates.Add("Gdpr", GdprScene.Build);
        Templates.Add("MotionComics", MotionComicsScene.Build);
        Templates.Add("AccountConflict", AccountConflictScene.Build);
        Templates.Add("SecretMessage", SecretMessageScene.Build);
        Templates.Add("ClueScanner", ClueScannerScene.Build);
        Templates.Add("BookLibrary", BookLibraryScene.Build);
        Templates.Add("Home", HomeScene.Build);
        Templates.Add("Map", MapScene.Build);
        Templates.Add("Puzzle", PuzzleScene.Build);
        Templates.Add("PuzzleMultiplayer", VersusTemplates.Build);
        Templates.Add("PuzzlePack", PackTemplates.PackScene);
        Templates.Add("PuzzlePackCollection", PackTemplates.CollectionScene);
        Templates.Add("Events", EventsScene.Build);
        Templates.Add("PuzzleCrossword", PuzzleCrosswordScene.Build);
        Templates.Add("CrosswordArchive", CrosswordArchiveScene.Build);
        Templates.Add("Shop", ShopTemplates.Scene);
        // The shop has two entries, a scene and a modal, each with its own builder, so a change to
        // one does not reach the other by way of this list.
        Templates.Add(ResourcesHash.Template.ModalShop, ShopTemplates.Modal);
        Templates.Add("Social", SocialScene.Build);
        InviteTemplates.Register();
        Templates.Add(ResourcesHash.Template.ModalBookUnlocked, static () => LibraryTemplates.BookUnlocked());
        Templates.Add(ResourcesHash.Template.OverlayJogadaGuiada, static () => TourTemplates.Overlay());
        Templates.Add(ResourcesHash.Template.MenuSettings, SettingsMenuTemplates.Build);
        Templates.Add(ResourcesHash.Template.MenuProfile, ProfileMenuTemplates.Build);
        Templates.Add(ResourcesHash.Template.MenuProfileUpdate, ProfileMenuTemplates.Editor);
        Templates.Add(ResourcesHash.Template.MenuManageData, ManageDataModalController.Build);
    }
}
