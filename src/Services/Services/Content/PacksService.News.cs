/*
 * Fetches the news of new packs for the player's language, keeps it and tells when it can be
 * shown. CarregarModalNovosPacks stores news marked as new and asks for its icons.
 * ShouldShowModalNovosPacks says yes once these are in the cache, and ShowModalNovosPacks then
 * takes the mark away and notes the version as told.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Http;
using Device = Quorvel.Pelliwick.Util.Device;

// The news of new packs, shown once, when all its icons are here.
public abstract partial class PacksService
{
    public static void CarregarModalNovosPacks()
    {
        if (LanguageService.GetLanguage() is not { } language)
            return;
        var form = PlayerService.GetPlayer() is { } player ? PlayerService.FormOf(player) : new();
        form.AddField("lang", language.Id);
        Fetch(
            ACTION_GET_MODAL_NOVOS_PACKS,
            form,
            static response =>
            {
                if (response.Records is not { Count: > 0 })
                    return;
                var news = new ModalNovosPacks(ParseRecord(response, 0)!);
                using var session = new Session();
                // DeleteAllPackCollectionRelatedContent removes the stored news but not this
                // number, so news already told does not come back as new after that.
                if (UserDefaultsService.GetInt(AnnouncedIn(news.Language), 0) >= news.Versao)
                    return;
                // News that is stored but not yet shown has no number noted above. With version 3
                // stored, an answer with 3 or 2 ends here and 4 goes on.
                if (
                    new ModalNovosPacksRepository(session).GetByLanguage(news.Language) is { } stored
                    && stored.Versao >= news.Versao
                )
                    return;
                news.Alterar(nova: true);
                session.Save(news);
                CarregarIconesModalNovosPacks(news);
            },
            null
        );
    }

    public static void CarregarIconesModalNovosPacks(ModalNovosPacks modal)
    {
        foreach (var pack in modal.Packs)
            ImageDownloadService.LoadImage(pack.Icone, pack.Icone + (Device.IsTablet ? "@2x~ipad.png" : "@2x.png"), null);
    }

    public static bool ShouldShowModalNovosPacks()
    {
        // News with fewer than two or more than three packs is not shown, however new it is.
        if (
            !LanguageService.PacksPagosDisponiveisComGrupoAB()
            || GetModalNovosPacksInfo() is not { Nova: true, Packs.Count: 2 or 3 } news
        )
            return false;
        if (news.Packs.All(static pack => ImageDownloadService.KeyInCache(pack.Icone!)))
            return true;
        // Asks for the icons again, so a download that failed before gets another chance and a
        // later call can say yes.
        CarregarIconesModalNovosPacks(news);
        return false;
    }

    public static ModalNovosPacks? GetModalNovosPacksInfo()
    {
        if (LanguageService.GetLanguage() is not { } language)
            return null;
        using var session = new Session();
        return new ModalNovosPacksRepository(session).GetByLanguage(language.Id);
    }

    public static void ShowModalNovosPacks()
    {
        if (GetModalNovosPacksInfo() is not { } news)
            return;
        // The mark stops this stored copy from being shown again; the number saved below stops the
        // same version from being stored as new.
        news.Alterar(nova: false);
        Database.Instance.Save(news);
        UserDefaultsService.Save(AnnouncedIn(news.Language), news.Versao);
    }

    /// <summary>The news of one language takes the place of another's, so what was told is noted for each.</summary>
    static string AnnouncedIn(Guid language) => $"packs_announced_{language}";
}
