/*
 * Keeps the news feed on the device and decides which items the player sees. UpdateNewsFeed
 * replaces the stored items with the server's answer; the other methods read them back through
 * GetNews. CanShowNews is the common filter for the list, the unread count and marking as read, so
 * these agree with each other.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using NewsItem = Quorvel.Pelliwick.Domain.NewsItem;

public sealed class WhatsNewService : BaseService, IWhatsNewService
{
    const string WHATS_NEW_CONTROLLER = "news";
    const string BACKGROUND_CONTROLLER = WHATS_NEW_CONTROLLER + "/bg";
    const string FEATURE_IMAGE_CACHE_KEY = "56C32A81-5F0A-47B8-BF9A-CFC8F65DDB33";

    static Guid Language => LanguageService.GetLanguage()!.Id;

    public void UpdateNewsFeed()
    {
        if (PlayerService.GetPlayer() is not { } player)
            return;
        // Taken before the request, so the answer is stored under the language it was asked for
        // even if the player switches meanwhile.
        var language = Language;
        var form = PlayerService.FormOf(player);
        form.AddField("lang", language);
        // The ids of read items go to the server only if there is at least one.
        if (GetNews().Where(static item => item.IsRead).Select(static item => item.Id).ToList() is { Count: > 0 } read)
            form.AddField("newsLidas", read);
        Post<NewsFeed>(ApiEndpoint.News_Feed, form, (answer, _) =>
        {
            // The player may have changed while the request ran; the answer is then dropped and
            // the stored items stay.
            if (answer.Fail() || !PlayerService.IsCurrent(player))
                return;
            ServiceResponseHelper.TryTake(nameof(WhatsNewService), () =>
                Database.Instance.ReplaceAll(answer.Records![0].News.ConvertAll(item => WhatsNewHelper.ToDomain(item, language)))
            );
        });
    }

    public bool CanSeeNews() => GetAvailableNews().Count > 0;

    public List<INewsItem> GetAvailableNews() => [.. GetNews().Where(CanShowNews)];

    public int CountUnreadNews() => GetAvailableNews().Count(static item => item.IsNew);

    public bool HasUnreadNews() => CountUnreadNews() > 0;

    public void ReadAllNews()
    {
        using var session = new Session();
        // Only items that pass CanShowNews are marked. One hidden by its language or feature stays
        // new until it can be shown.
        foreach (var item in GetAvailableNews().Where(static item => item.IsNew))
        {
            (item.IsRead, item.IsNew) = (true, false);
            session.Save((NewsItem)item);
        }
    }

    public string? FeatureImageKey(INewsItem newsItem) =>
        newsItem.NewsCategory == NewsCategory.UNKNOWN ? null : $"{FEATURE_IMAGE_CACHE_KEY}-{(int)newsItem.NewsCategory}";

    public string? FeatureImageUrl(INewsItem newsItem) =>
        newsItem.NewsCategory == NewsCategory.UNKNOWN
            ? null
            : $"{SERVER}{BACKGROUND_CONTROLLER}?category={(int)newsItem.NewsCategory}&deviceType="
                + $"{DeviceInfo.GetDeviceType()}&appVersion={AppVersion}";

    /// <summary>
    /// The given item may be a different object from the stored one, so both are claimed. The
    /// stored one is left alone if it is gone or its reward was already collected.
    /// </summary>
    public void SetClaimedPromoCode(INewsItem newsItem)
    {
        newsItem.ClaimPromoCode();
        if (GetNews().Find(item => item.Id == newsItem.Id) is not { RewardCollected: false } stored)
            return;
        stored.ClaimPromoCode();
        Database.Instance.Save(stored);
    }

    /// <summary>
    /// An item that expires at exactly this moment still passes. Features without a case of their
    /// own need no further check.
    /// </summary>
    public static bool CanShowNews(INewsItem news) =>
        news.Language == Language
        && !(news.ExpirationDate < DateTimeProvider.UtcNow)
        && news.NewsFeature switch
        {
            NewsFeature.PACKS => LanguageService.PacksPagosDisponiveisComGrupoAB(),
            NewsFeature.SECRET_MESSAGE => SecretMessageService.CanOfferSecretMessage(),
            NewsFeature.MULTIPLAYER => MultiplayerService.CanSeeMultiplayerFeatures(),
            NewsFeature.AnivQuorvel => AniversarioQuorvelService.CanSeeFeature(),
            NewsFeature.Library => GetService<ILibraryService>().ShouldShowLibraryFeatures(),
            _ => true,
        };

    static List<NewsItem> GetNews()
    {
        using var session = new Session();
        return new WhatsNewRepository(session).FindAll();
    }
}
