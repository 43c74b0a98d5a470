/*
 * Decides whether an item of the news leads anywhere, and takes the player there. IsPossible is
 * asked first, to show or hide the button, and Follow runs on the click. Targets that the
 * navigation bar can reach go through Go, which uses the bar if there is one and loads a scene if
 * not; the others open a dialog, a link, a scene of their own or the invitation.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content.WhatsNew;

using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.Events;
using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.Controller.PuzzlePack;
using Quorvel.Pelliwick.Controller.SecretMessage;
using Quorvel.Pelliwick.Controller.Shop;
using Quorvel.Pelliwick.Controller.Social;

/// <summary>Leads to what an item of the news is about.</summary>
static class NewsAction
{
    /// <summary>
    /// Names the hold on the overlay during the invitation, so that Hide releases what Show set up.
    /// </summary>
    const string Owner = "WhatsNewActionShare";

    /// <summary>
    /// An action not named here counts as possible, so a new one also needs a case in Follow, or
    /// its button would lead nowhere.
    /// </summary>
    public static bool IsPossible(INewsItem news) =>
        news.NewsAction switch
        {
            NewsActionType.NONE => false,
            NewsActionType.EXTERNAL_LINK => !string.IsNullOrEmpty(news.ExternalLinkUrl),
            NewsActionType.MoreGames => new MoreGamesService().CanSeeMoreGames(),
            _ => true,
        };

    /// <summary>
    /// NONE has no case and does nothing.
    /// </summary>
    public static void Follow(INewsItem news)
    {
        switch (news.NewsAction)
        {
            case NewsActionType.STORE:
                Go(static bar => bar.GoToShop(), static () => new ShopSceneData());
                break;
            // Has to stand before the plain case for EVENTS, since the first match wins. A player
            // who can't see the events tab is led to the packs.
            case NewsActionType.EVENTS when LiveOpsService.CanSeeEventsTab():
                Go(static bar => bar.GoToEvents(), static () => new EventsSceneData());
                break;
            case NewsActionType.EVENTS:
                Go(static bar => bar.GoToPacks(), static () => new PuzzlePackCollectionSceneData());
                break;
            case NewsActionType.SOCIAL:
                Go(static bar => bar.GoToSocial(true), static () => new SocialSceneData(true));
                break;
            case NewsActionType.FRIENDS:
                Go(static bar => bar.GoToSocial(false), static () => new SocialSceneData(false));
                break;
            case NewsActionType.Library:
                Go(static bar => bar.GoToLibrary(false), static () => new BookLibrarySceneData(false));
                break;
            case NewsActionType.BookStore:
                Go(static bar => bar.GoToLibrary(true), static () => new BookLibrarySceneData(true));
                break;
            case NewsActionType.SECRET_MESSAGE:
                GameManager.Instance.LoadScene(new SecretMessageSceneData());
                break;
            case NewsActionType.PROFILE:
                // Without a bar there is no way to the shop from the profile, so null is passed.
                ModalMenuManager.Instance.LoadProfile(Bar is { } bar ? bar.GoToShop : null, false);
                break;
            case NewsActionType.SETTINGS:
                ModalMenuManager.Instance.LoadSettings(false);
                break;
            case NewsActionType.EXTERNAL_LINK:
                // Relies on IsPossible, which turns down a null or empty address.
                Links.Open(news.ExternalLinkUrl!);
                break;
            case NewsActionType.MoreGames:
                MoreGamesController.Setup();
                break;
            case NewsActionType.Share:
                OverlayController.Instance.Show(Owner);
                // Any outcome lifts the overlay, as the callback's argument is ignored.
                ShareService.AppInvite(static _ => OverlayController.Instance.Hide(Owner));
                break;
        }
    }

    /// <summary>
    /// Looked up anew at each use, as the bar belongs to the current scene and may be missing; null
    /// then.
    /// </summary>
    static NavigationBarController? Bar => GameManager.Instance.FindByTag<NavigationBarController>("NavigationBar");

    /// <param name="data">For screens without a bar.</param>
    static void Go(Action<NavigationBarController> byBar, Func<GameManager.SceneData> data)
    {
        // The bar is looked up once and used if found. Otherwise the scene stack is cleared, and
        // Home and Map are put before the target so that there is something to go back to. The
        // scene data is a function because it is needed only in that case.
        if (Bar is { } bar)
            byBar(bar);
        else
            GameManager.Instance.ClearStackAndLoadScene(data(), preStack: [new HomeSceneData(), new MapSceneData()]);
    }
}
