namespace Quorvel.Pelliwick.Domain.LiveOps;

using Quorvel.DataMapper.Interface;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

/// <summary>What the server switches on for a time, and the terms of the daily crossword.</summary>
public sealed class LiveOpsConfig : ILiveOpsConfig, IRoot
{
    public LiveOpsConfig() { }

    /// <summary>
    /// Rejects a null part at once with the name of the parameter, so that readers of the interface
    /// properties need not check for null after construction.
    /// </summary>
    public LiveOpsConfig(
        Guid id,
        EventsTabConfig eventsTab,
        DailyStreakConfig dailyStreak,
        BirthdayCampaignConfig birthdayCampaign,
        TodayCrosswordConfig todayCrossword
    )
    {
        Id = id;
        EventsTab = eventsTab ?? throw new ArgumentNullException(nameof(eventsTab));
        DailyStreak = dailyStreak ?? throw new ArgumentNullException(nameof(dailyStreak));
        BirthdayCampaign = birthdayCampaign ?? throw new ArgumentNullException(nameof(birthdayCampaign));
        TodayCrossword = todayCrossword ?? throw new ArgumentNullException(nameof(todayCrossword));
    }

    /// <summary>
    /// An instance made without an id gets a fresh one each time, so two default instances differ;
    /// LiveOpsHelper passes a fixed OnlyRecord.Id instead.
    /// </summary>
    public Guid Id { get; set; } = Guid.NewGuid();
    public EventsTabConfig EventsTab { get; set; } = new();
    public DailyStreakConfig DailyStreak { get; set; } = new();
    public BirthdayCampaignConfig BirthdayCampaign { get; set; } = new();
    public TodayCrosswordConfig TodayCrossword { get; set; } = new();

    /// <summary>
    /// These views return the same objects as the settable properties and are evaluated on each
    /// call, so replacing EventsTab is seen here immediately.
    /// </summary>
    public IEventsTabConfig EventsTabConfig => EventsTab;
    public IDailyStreakConfig DailyStreakConfig => DailyStreak;
    public IBirthdayCampaignConfig BirthdayCampaignConfig => BirthdayCampaign;
    public ITodayCrosswordConfig TodayCrosswordConfig => TodayCrossword;
}

public sealed class EventsTabConfig : IEventsTabConfig, IValueObject
{
    public EventsTabConfig() { }

    public EventsTabConfig(bool enabled, int minPuzzleNotification) =>
        (Enabled, MinPuzzleNotification) = (enabled, minPuzzleNotification);

    public bool Enabled { get; set; }
    /// <summary>
    /// With this default the count of solved puzzles does not get far enough to call for attention,
    /// until a real number is set.
    /// </summary>
    public int MinPuzzleNotification { get; set; } = int.MaxValue;
}

public sealed class DailyStreakConfig : IDailyStreakConfig, IValueObject
{
    public DailyStreakConfig() { }

    public DailyStreakConfig(bool enabled) => Enabled = enabled;

    public bool Enabled { get; set; }
}

public sealed class BirthdayCampaignConfig : IBirthdayCampaignConfig, IValueObject
{
    public BirthdayCampaignConfig() { }

    public BirthdayCampaignConfig(bool enabled) => Enabled = enabled;

    public bool Enabled { get; set; }
}

public sealed class TodayCrosswordConfig : ITodayCrosswordConfig, IValueObject
{
    public TodayCrosswordConfig() { }

    /// <summary>
    /// Keeps the given dictionaries themselves and does not copy them, so a later change by the
    /// caller shows here too.
    /// </summary>
    public TodayCrosswordConfig(
        bool enabled,
        int unlockPuzzleCost,
        int minPuzzleTodayCrossword,
        Dictionary<int, IPowerupCrosswordRevealLetterConfig> revealLetterConfigs,
        Dictionary<int, IPowerupCrosswordLetterRainConfig> letterRainConfigs,
        Dictionary<int, IPropagador> propagacaoConfigs
    )
    {
        (Enabled, UnlockPuzzleCost, MinPuzzleTodayCrossword) = (enabled, unlockPuzzleCost, minPuzzleTodayCrossword);
        (RevealLetterConfigs, LetterRainConfigs, PropagacaoConfigs) = (revealLetterConfigs, letterRainConfigs, propagacaoConfigs);
    }

    public bool Enabled { get; set; }
    public int UnlockPuzzleCost { get; set; }
    public int MinPuzzleTodayCrossword { get; set; }
    /// <summary>
    /// The key is the grid's size, as in the two maps below, so a size without an entry needs
    /// TryGetValue.
    /// </summary>
    public Dictionary<int, IPowerupCrosswordRevealLetterConfig> RevealLetterConfigs { get; set; } = [];
    public Dictionary<int, IPowerupCrosswordLetterRainConfig> LetterRainConfigs { get; set; } = [];
    public Dictionary<int, IPropagador> PropagacaoConfigs { get; set; } = [];
}
