namespace Quorvel.Pelliwick.Service.DomainHelper;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.LiveOps;
using Quorvel.Pelliwick.Service.Model;

public static class LiveOpsHelper
{
    public static LiveOpsConfig ToDomain(LiveOpsConfigModel model) =>
        new(
            OnlyRecord.Id,
            ToDomain(model.EventsTab),
            ToDomain(model.DailyStreak),
            ToDomain(model.BirthdayCampaign),
            ToDomain(model.TodayCrossword)
        );

    public static EventsTabConfig ToDomain(EventsTabConfigModel model) => new(model.Enabled, model.MinPuzzleNotification);

    public static DailyStreakConfig ToDomain(DailyStreakConfigModel model) => new(model.Enabled);

    public static BirthdayCampaignConfig ToDomain(BirthdayCampaignConfigModel model) => new(model.Enabled);

    public static TodayCrosswordConfig ToDomain(TodayCrosswordConfigModel model) =>
        new(
            model.Enabled,
            model.UnlockPuzzleCost,
            model.MinPuzzleTodayCrossword,
            BySize(model.PowerUpConfigs, config => config.Tamanho, config => ToDomain(config.RvlLtr)),
            BySize(model.PowerUpConfigs, config => config.Tamanho, config => ToDomain(config.LtrRn)),
            BySize(model.PropagacaoConfigs, config => config.Tamanho, ToDomain)
        );

    /// <summary>
    /// Returns the interface because BySize infers its map's value type from it, and a Dictionary
    /// of the class would not convert to one of the interface.
    /// </summary>
    public static IPowerupCrosswordRevealLetterConfig ToDomain(PowerupCrosswordConfigModel model) =>
        new PowerupCrosswordRevealLetterConfig(model.Prc);

    /// <summary>
    /// The letter rain model derives from the other power-up model, so the static type of the
    /// argument decides the overload; through a base-typed variable, only Prc would be carried
    /// over.
    /// </summary>
    public static IPowerupCrosswordLetterRainConfig ToDomain(PowerupCrosswordLetterRainConfigModel model) =>
        new PowerupCrosswordLetterRainConfig(model.Prc, model.PCT, model.QLRI, model.QLRM, model.QMDLRPRUC, model.ARPL);

    /// <summary>
    /// Dividing by 100f turns per cent into fractions, so 25 becomes 0.25; an integer 100 would cut
    /// it to 0.
    /// </summary>
    public static IPropagador ToDomain(PropagacaoCrosswordModel model) =>
        new PropagadorPorNumeroDeTilesResolvidos(
            model.QtdParaPropagar,
            model.TiersThresholds.ConvertAll(percent => percent / 100f)
        );

    /// <summary>
    /// Requires unique sizes: for 5, 7, 5 the third entry makes TryAdd return false and the whole
    /// conversion throws. An empty list gives an empty map.
    /// </summary>
    static Dictionary<int, T> BySize<TModel, T>(List<TModel> configs, Func<TModel, int> size, Func<TModel, T> convert)
    {
        var bySize = new Dictionary<int, T>();
        foreach (var config in configs)
        {
            if (!bySize.TryAdd(size(config), convert(config)))
                throw new ArgumentException($"Tamanho {size(config)} is there twice");
        }
        return bySize;
    }
}
