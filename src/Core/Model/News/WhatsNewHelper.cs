/*
 * Builds a domain news item, taking the language from the caller because the model has none. The
 * expiry goes through TimeUtil.ServerDateInUtc, or stays null, while the creation date is passed
 * on unconverted.
 */
namespace Quorvel.Pelliwick.Service.DomainHelper;

using Quorvel.Pelliwick.Domain;

public static class WhatsNewHelper
{
    public static NewsItem ToDomain(Model.NewsItem model, Guid language) =>
        new(
            model.Id,
            language,
            model.Date,
            model.ExpirationDate is { } end ? TimeUtil.ServerDateInUtc(end) : null,
            model.Action,
            model.ExternalLinkUrl,
            model.PrivateName,
            model.IsNew,
            model.Category,
            model.Title,
            model.Body,
            model.RequiredFeature,
            model.PromoCode,
            model.RewardCollected
        );
}
