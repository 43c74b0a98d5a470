/*
 * Mirrors the JSON of the live events settings before LiveOpsHelper turns it into the domain
 * classes. The top constructor splits the object into its sections, and each section's model reads
 * its own keys. The events tab and daily streak are required, while the birthday campaign and
 * daily crossword may be absent.
 */
namespace Quorvel.Pelliwick.Service.Model;

using Quorvel.Service.Model.Interface;

public sealed class LiveOpsConfigModel : IModel
{
    public LiveOpsConfigModel() { }

    public LiveOpsConfigModel(Dictionary<string, object?> json)
    {
        EventsTab = new(json["EventsTab"].AsObject());
        DailyStreak = new(json["DailyStreak"].AsObject());
        // When the key is absent, the default model stays and the campaign is off. A key that is
        // present with a null value still counts as found and goes on to AsObject.
        if (json.TryGetValue("BirthdayCampaign", out var birthday))
            BirthdayCampaign = new(birthday.AsObject("BirthdayCampaign"));
        if (json.TryGetValue("TodayCrossword", out var crossword))
            TodayCrossword = new(crossword.AsObject("TodayCrossword"));
    }

    public EventsTabConfigModel EventsTab { get; set; } = new();
    public DailyStreakConfigModel DailyStreak { get; set; } = new();
    public BirthdayCampaignConfigModel BirthdayCampaign { get; set; } = new();
    public TodayCrosswordConfigModel TodayCrossword { get; set; } = new();
}

public sealed class EventsTabConfigModel : IModel
{
    public EventsTabConfigModel() { }

    public EventsTabConfigModel(Dictionary<string, object?> json)
    {
        Enabled = json["Enabled"].AsBoolean();
        MinPuzzleNotification = json["MinPuzzleNotification"].AsInt();
    }

    public bool Enabled { get; set; }
    /// <summary>
    /// Applies only without JSON, since the JSON constructor requires the key and overwrites this.
    /// </summary>
    public int MinPuzzleNotification { get; set; } = int.MaxValue;
}

public sealed class DailyStreakConfigModel : IModel
{
    public DailyStreakConfigModel() { }

    public DailyStreakConfigModel(Dictionary<string, object?> json) => Enabled = json["Enabled"].AsBoolean();

    public bool Enabled { get; set; }
}

public sealed class BirthdayCampaignConfigModel
{
    public BirthdayCampaignConfigModel() { }

    public BirthdayCampaignConfigModel(Dictionary<string, object?> json) => Enabled = json["Enabled"].AsBoolean();

    public bool Enabled { get; set; }
}
