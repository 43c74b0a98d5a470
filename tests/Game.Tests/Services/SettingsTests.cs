/*
 * Checks how settings steer what a player gets: test groups, server texts, hard mode, and the
 * prompts for easier puzzles and for a rating. A test that needs the server puts raw JSON into
 * Answers under the path of the request, runs the update through Ask, and then reads the static
 * services, the Events list or the body returned by Sent. The other tests Save their settings
 * straight away and only ask the services. Steps inside a test build on each other, since the
 * services keep what an earlier step gave them.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;

public sealed class SettingsTests : ServiceTests
{
    [Fact]
    public void New_groups_are_told_and_a_campaign_brings_them_with_the_difficulty()
    {
        // The raw codes are not what the services hand out: VerificarTypo 2 is reported as "yes",
        // and KoreanSubset 2 becomes a subset size of 6.
        Answers["GrupoAB/Get"] = """[{"GrupoABPack":4,"VerificarTypo":2,"KoreanSubset":2}]""";
        Assert.False(GrupoABService.CheckPlayerAB() || GrupoABService.CanSeeHardModeToggle());
        Assert.True(Ask(GrupoABService.Update));
        Assert.True(
            GrupoABService.CheckPlayerAB() && GrupoABService.HasTypoValidation() && GrupoABService.CanSeeHardModeToggle()
        );
        Assert.Equal(6, GrupoABService.KoreanSubsetSize());
        Assert.Equal(
            ["betagroup_pack_4", "testeab_ko_subset_6", "testeab_verificar_typo_yes"],
            Events.Where(static ev => ev.StartsWith("firebase", StringComparison.Ordinal)).Select(static ev => ev.Split(' ')[1])
        );

        // Emptied so that the list below holds only what the campaign causes.
        Events.Clear();
        // The campaign is only noted here. The following Update then asks
        // Player/SetAppsflyerCampaign, whose answer carries the groups inside it.
        PlayerService.UpdateAppsflyerCampaign("summer");
        Answers["Player/SetAppsflyerCampaign"] =
            """[{"Dificuldade":2,"MandarEvento":true,"GrupoAB":{"GrupoABPack":4,"VerificarTypo":1}}]""";
        Assert.True(Ask(GrupoABService.Update));
        // Only what changed is told: VerificarTypo went from 2 to 1, while pack 4 is the same as
        // before and brings no second event.
        Assert.Equal(
            [
                "firebase testeab_verificar_typo_no",
                "batches testeab_verificar_typo_no",
                "firebase campaign_easy",
                "batches campaign_easy",
            ],
            Events
        );
        Assert.Equal(
            ("afCampaign=summer&countryCode=BR", PuzzleDifficulty.REGULAR),
            (Sent("Player/SetAppsflyerCampaign"), PlayerService.GetDevice().PuzzleDifficulty)
        );

        // The update has just filled the cache; an hour later by the game's clock it counts as
        // expired.
        Assert.False(GrupoABService.CacheExpired());
        Game.Clock.Now += TimeSpan.FromHours(1);
        Assert.True(GrupoABService.CacheExpired());
    }

    [Fact]
    public void Whoever_waits_for_settings_is_told_when_there_is_no_player_or_no_sense_in_the_answer()
    {
        // The answer is well-formed JSON with an empty Global, so this refusal comes from its
        // content and not from a failed request or parse.
        Answers["Config"] = """[{"Global":{}}]""";
        Assert.False(Ask(ConfigService.UpdateGlobalSettings));
        // From here on there is no player to ask for, and the updates must still report false
        // instead of leaving their caller waiting.
        Database.Instance.DeleteAll<Player>();
        Assert.False(Ask(ConfigService.UpdateGlobalSettings));
        Assert.False(Ask(GrupoABService.Update));
        Assert.False(Ask(DnaService.Update));
        Assert.False(Ask(PowerupService.UpdateConfig));
        Assert.False(Ask(AlgoritmoDePropagacaoService.GetAlgoritmoDePropagacao));
        Assert.False(Ask(PlayerService.GetPuzzleSettings));
    }

    [Fact]
    public void Texts_of_the_server_come_in_the_players_language()
    {
        // The gap at tip_2 is deliberate: a prefix list counts up from 0 and stops at the first
        // missing number, so tip_3 is found by its own name but not in the list. A text without
        // the player's language, like "en", comes back as its name in brackets, and so does a
        // prefix with no texts.
        Answers["Texto/List"] =
            """[{"Identificador":"tip_0","Valor":{"pt":"um","en":"one"}},{"Identificador":"tip_1","Valor":{"pt":"dois"}},{"Identificador":"tip_3","Valor":{"pt":"três"}},{"Identificador":"en","Valor":{"en":"x"}}]""";
        Assert.False(ServerStringService.CheckServerStrings());
        Assert.True(Ask(ServerStringService.UpdateServerStrings));
        Assert.True(ServerStringService.CheckServerStrings());
        Assert.Equal(["um", "dois"], ServerStringService.GetStringListForPrefix("tip_"));
        Assert.Equal(
            ("três", "[en]", "[none]"),
            (
                ServerStringService.GetString("tip_3"),
                ServerStringService.GetString("en"),
                ServerStringService.GetStringListForPrefix("none").Single()
            )
        );

        // A record without Valor makes the update fail, and a failed update must leave the texts
        // already stored untouched.
        Answers["Texto/List"] = """[{"Identificador":"tip_0"}]""";
        Assert.False(Ask(ServerStringService.UpdateServerStrings));
        Assert.Equal("um", ServerStringService.GetString("tip_0"));
    }

    /// <summary>
    /// The player's country is BR. An enabled list without countries lets everybody in, one that
    /// names only PT shuts BR out, and the disabled list wins when BR stands in both.
    /// </summary>
    [Theory]
    [InlineData("BR", "", true)]
    [InlineData("", "", true)]
    [InlineData("", "BR", false)]
    [InlineData("PT", "", false)]
    [InlineData("BR", "BR", false)]
    public void The_hard_mode_comes_by_country(string enabled, string disabled, bool available)
    {
        // Before settings are stored the mode is unavailable, so a true below can only come from
        // the lists.
        Assert.False(LanguageService.HardModeAvailable());
        Save(new PlayerGrupoAB());
        Save(
            new GlobalSettings
            {
                HardModeEnabledCountries =
                [
                    new()
                    {
                        Language = Language,
                        Enabled = [.. enabled.Split(' ', StringSplitOptions.RemoveEmptyEntries)],
                        Disabled = [disabled],
                    },
                ],
            }
        );
        Assert.Equal(available, LanguageService.HardModeAvailable());
    }

    /// <summary>
    /// The 9s lie above the 8 in the config, the 5 and the 0s below it. Two 9s must be neighbours:
    /// 9, 9, 0 still counts, while 9, 0, 9 does not.
    /// </summary>
    [Theory]
    [InlineData(new[] { 5, 0, 9, 9 }, true)]
    [InlineData(new[] { 9, 9, 0 }, true)]
    [InlineData(new[] { 9, 0, 9 }, false)]
    [InlineData(new[] { 0, 9 }, false)]
    [InlineData(new[] { 9 }, false)]
    public void Easier_puzzles_are_offered_after_two_dear_ones(int[] spent, bool offered)
    {
        Save(new PlayerGrupoAB { MultiDifficultyTracks = 2 });
        Save(new ModalConfigs { ModalConfigInviteEasyModeWhenUserIsStruggling = new([4], 8, true) });
        var metrics = PlayerMetricsService.GetPlayerMetrics()!;
        metrics.TokensUsedLast5Puzzles = [.. spent];
        PlayerMetricsService.Save(metrics);
        Assert.Equal(offered, ModalConfigService.ShouldShowModalInviteEasyModeWhenUserIsStruggling(4));
        // Following the invitation ends it, also for the rows in which it was just offered.
        ModalConfigService.ModalInviteEasyModeClickedOnGoToSettings();
        Assert.False(ModalConfigService.ShouldShowModalInviteEasyModeWhenUserIsStruggling(4));
    }

    [Fact]
    public void The_question_for_a_rating_comes_at_two_puzzles_once_each()
    {
        Save(new ModalConfigs { ModalConfigRateMyApp = new(25, 125, true) });
        // Sweeps the puzzle counts 1 to 200 anew at each call. Asking alone uses nothing up: 125
        // was already asked about in the first sweep and still comes in the second.
        int[] Shown() => [.. Enumerable.Range(1, 200).Where(ModalConfigService.ShouldShowModalRateMyApp)];
        Assert.Equal([25, 125], Shown());
        // Putting the question off drops the first place, 25, and leaves 125 open until that one
        // is remembered as shown.
        UserDefaultsService.SetRatePromptRemindLater();
        Assert.Equal([125], Shown());
        UserDefaultsService.RememberModalWasShown(UserDefaultsService.MapModals.RATEMYAPP, 125);
        Assert.Empty(Shown());
    }
}
