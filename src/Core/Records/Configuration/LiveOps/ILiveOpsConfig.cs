namespace Quorvel.Pelliwick.Domain.Interface;

using Quorvel.Pelliwick.Domain.Interface.Crossword;

public interface ILiveOpsConfig
{
    IEventsTabConfig EventsTabConfig { get; }
    IDailyStreakConfig DailyStreakConfig { get; }
    IBirthdayCampaignConfig BirthdayCampaignConfig { get; }
    ITodayCrosswordConfig TodayCrosswordConfig { get; }
}

public interface IEventsTabConfig
{
    bool Enabled { get; }

    /// <summary>Puzzles solved after which the tab calls for attention.</summary>
    int MinPuzzleNotification { get; }
}

public interface IDailyStreakConfig
{
    bool Enabled { get; }
}

public interface IBirthdayCampaignConfig
{
    bool Enabled { get; }
}

/// <summary>The daily crossword; its maps are by the number of the grid's size.</summary>
public interface ITodayCrosswordConfig
{
    bool Enabled { get; }

    /// <summary>Coins for a crossword of a past day.</summary>
    int UnlockPuzzleCost { get; }

    /// <summary>The first puzzle of the adventure with a daily crossword.</summary>
    int MinPuzzleTodayCrossword { get; }

    Dictionary<int, IPowerupCrosswordRevealLetterConfig> RevealLetterConfigs { get; }
    Dictionary<int, IPowerupCrosswordLetterRainConfig> LetterRainConfigs { get; }
    Dictionary<int, IPropagador> PropagacaoConfigs { get; }
}
