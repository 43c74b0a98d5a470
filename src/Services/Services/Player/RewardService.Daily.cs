namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;

// When the daily reward is offered.
public abstract partial class RewardService
{
    const string USER_SAW_DAILY_PREVIOUSLY = "743F6BF5-73C9-4C5E-8576-AF68C8CB7844";

    public static bool ShouldAutomaticallyShowCollectModal() =>
        !ShouldDelayCollectBasedOnProgress(null)
        && PlayerService.GetPlayer() is { } player
        && player.NextRewardDate <= DateTimeProvider.Now;

    /// <summary>A new player gets the first one after some puzzles, or on coming back another day.</summary>
    public static bool ShouldDelayCollectBasedOnProgress(Progresso? progresso)
    {
        if (UserDefaultsService.GetBool(USER_SAW_DAILY_PREVIOUSLY))
            return false;
        progresso ??= PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id);
        if (progresso.NumeroDoPuzzle > (ConfigService.GetGlobalSettings()?.ProgressToShowFirstDailyReward ?? 0))
            return false;
        var left = GetService<INotificationService>().GetLastScheduledNotifications();
        return left == DateTime.MinValue || DateTimeProvider.UtcNow - left <= TimedRewardInterval();
    }

    /// <summary>The time from one daily reward to the next.</summary>
    public static TimeSpan TimedRewardInterval() =>
        GrupoABService.Get().TimedReward switch
        {
            3 => TimeSpan.FromHours(4),
            2 => TimeSpan.FromHours(1),
            _ => TimeSpan.FromDays(1),
        };

    public static void SetUserSawDailyPreviously() => UserDefaultsService.Save(USER_SAW_DAILY_PREVIOUSLY, true);
}
