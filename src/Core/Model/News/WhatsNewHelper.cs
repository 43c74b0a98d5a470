namespace Quorvel.Pelliwick.Service.DomainHelper;

using System;
using Quorvel.Pelliwick.Domain;

public static class WhatsNewHelper
{
    public static NewsItem ToDomain(Model.NewsItem model, Guid language) => new(
        model.Id, language, model.Date, model.ExpirationDate, model.Action, model.ExternalLinkUrl, model.PrivateName,
        model.IsNew, model.Category, model.Title, model.Body, model.RequiredFeature, model.PromoCode, model.RewardCollected);
}
