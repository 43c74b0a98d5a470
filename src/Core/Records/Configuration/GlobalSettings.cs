namespace Quorvel.Pelliwick.Domain;

public sealed class GlobalSettings
{
    public GlobalSettings() { }

    public GlobalSettings(Dictionary<string, object?> json)
    {
        FacebookAppInviteCoinsReward = json["FacebookAppInviteCoinsReward"].AsInt();
        MapPackNagShowDelayInHours = json["MapPackNagShowDelayInHours"].AsInt();
        if (json.TryGetValue("InternetCheckUrl", out var url))
            InternetCheckUrl = url.AsString("InternetCheckUrl");
        ProgressToShowModalIdade = json.GetValueOrDefault("ProgressToShowModalIdade", ProgressToShowModalIdade).AsInt();
        StoryModePuzzlePrice = json.GetValueOrDefault("StoryModePuzzlePrice", StoryModePuzzlePrice).AsInt();
        ProgressToShowFirstDailyReward = json.GetValueOrDefault("ProgressToShowFirstDailyReward", ProgressToShowFirstDailyReward)
            .AsInt();
        MoreGamesNagRequiredDaysPastInstall = json.GetValueOrDefault(
                "MoreGamesNagRequiredDaysPastInstall",
                MoreGamesNagRequiredDaysPastInstall
            )
            .AsInt();
        MoreGamesNagRequiredDaysPastShow = json.GetValueOrDefault(
                "MoreGamesNagRequiredDaysPastShow",
                MoreGamesNagRequiredDaysPastShow
            )
            .AsInt();
        HardModeEnabledCountries = json["HardModeEnabledCountries"]
            .AsRecords(language => new HardModeEnabledCountriesConfig(language));
        MultiDifficultyModeEnabledCountries = json["MultiDifficultyModeEnabledCountries"]
            .AsRecords(language => new HardModeEnabledCountriesConfig(language));
    }

    public int Id { get; set; } = 1;
    public int FacebookAppInviteCoinsReward { get; set; }
    public int MapPackNagShowDelayInHours { get; set; }

    /// <summary>Empty for the built-in one.</summary>
    public string? InternetCheckUrl { get; set; } = "";

    /// <summary>Puzzles solved before the question for the age; -1 when the server has not told.</summary>
    public int ProgressToShowModalIdade { get; set; } = -1;

    public int StoryModePuzzlePrice { get; set; }
    public int ProgressToShowFirstDailyReward { get; set; }

    /// <summary>The first day of the reminder of other games, and for how many days more it may come.</summary>
    public int MoreGamesNagRequiredDaysPastInstall { get; set; } = int.MaxValue;

    public int MoreGamesNagRequiredDaysPastShow { get; set; } = int.MaxValue;
    public List<HardModeEnabledCountriesConfig> HardModeEnabledCountries { get; set; } = [];
    public List<HardModeEnabledCountriesConfig> MultiDifficultyModeEnabledCountries { get; set; } = [];

    /// <summary>
    /// The countries in which speakers of a language are offered a mode; all but the disabled ones when none is enabled.
    /// </summary>
    public sealed class HardModeEnabledCountriesConfig
    {
        public HardModeEnabledCountriesConfig() { }

        public HardModeEnabledCountriesConfig(Dictionary<string, object?> json)
        {
            Language = json["Language"].AsGuid();
            Enabled = json["CountriesEnabled"].AsStrings();
            Disabled = json["CountriesDisabled"].AsStrings();
        }

        public Guid Language { get; set; }
        public List<string> Enabled { get; set; } = [];
        public List<string> Disabled { get; set; } = [];
    }
}
