/*
 * Tells whether the birthday campaign is on and finds its present among the available news,
 * looking it up anew at each call; a missing item counts as not claimed.
 */
namespace Quorvel.Pelliwick.Service;

/// <summary>The birthday of the house: a present that waits in the news.</summary>
public static class AniversarioQuorvelService
{
    public static bool CanSeeFeature() => LiveOpsService.GetConfig() is { BirthdayCampaign.Enabled: true };

    public static bool CanSeeNag() => CanSeeFeature() && HasAniversarioNewsItem();

    public static bool HasAniversarioNewsItem() => GetAniversarioNewsItem() is not null;

    public static INewsItem? GetAniversarioNewsItem() =>
        new WhatsNewService().GetAvailableNews().FirstOrDefault(static item => item.NewsFeature == NewsFeature.AnivQuorvel);

    public static bool Claimed() => GetAniversarioNewsItem() is { RewardCollected: true };
}
