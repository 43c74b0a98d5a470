namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Domain.Interface.BookLibrary;

// The book library.
public sealed partial class AnalyticsService
{
    public static void CollectiblesTabOpen() =>
        TrackEvent(new AnalyticsEvent("collectibles_tab_open").ToFirebase(false).ToBackend());

    public static void CollectiblesShopOpen() => TrackEvent(new AnalyticsEvent("collectibles_shop_open").ToBackend());

    public static void CollectiblesShopFreeOfferCollected() =>
        TrackEvent(new AnalyticsEvent("collectibles_shop_free_offer_collected").ToBackend());

    public static void CollectiblesShopBuy(IBook book, IBookTheme bookTheme, int revu) =>
        TrackEvent(
            new AnalyticsEvent("collectibles_shop_buy")
                .With("livro", book.PrivateName)
                .With("tema", bookTheme.PrivateName)
                .With("raridade", book.Rarity.ToDescriptionString())
                .With("revu", revu)
                .ToBackend()
        );

    public static void CollectiblesLibraryLevelUp(int level) =>
        TrackEvent(new AnalyticsEvent("collectibles_library_level_up").With("nivel", level).ToBackend());

    public static void CollectiblesShelfOpen(IBookTheme bookTheme) =>
        TrackEvent(new AnalyticsEvent("collectibles_shelf_open").With("tema", bookTheme.PrivateName).ToBackend());

    public static void CollectiblesShelfCompleted(IBookTheme bookTheme) =>
        TrackEvent(new AnalyticsEvent("collectibles_shelf_completed").With("tema", bookTheme.PrivateName).ToBackend());

    public static void CollectiblesGiftCollected() => TrackEvent(new AnalyticsEvent("collectibles_gift_collected").ToBackend());

    public static void CollectiblesGetBookOffer() => TrackEvent(new AnalyticsEvent("collectibles_get_book_offer").ToBackend());

    public static void CollectiblesGetBookOfferClicked() =>
        TrackEvent(new AnalyticsEvent("collectibles_get_book_offer_clicked").ToBackend());
}
