/*
 * Fetches the player's experiment groups, stores them, and answers from the stored record which
 * features to show. Update needs a player and a country, and its answer goes to
 * RefreshPlayerGrupoAB, which reports new groups, saves them, and stamps the time and the app
 * version. CacheExpired and CheckPlayerAB read those stamps to tell whether the groups are still
 * good. The checks further down ask the database each time, so a refresh takes effect at the next
 * question.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;

/// <summary>The player's groups in the server's experiments, and what they let the player see.</summary>
public abstract class GrupoABService : BaseService
{
    const string Controller = "GrupoAB";
    const string ActionGet = Controller + "/Get";
    const int ReupdateDelaySeconds = 3600;

    /// <summary>
    /// Pairs the way to read a group with the event that reports it. An experiment without a row
    /// here can still steer a feature, but RefreshPlayerGrupoAB does not report it.
    /// </summary>
    static readonly (Func<PlayerGrupoAB, int> Group, Action<int> Tell)[] Tests =
    [
        (static groups => groups.GrupoABPack, AnalyticsService.BetaGroupPack),
        (static groups => groups.DDRwd, AnalyticsService.GroupABDoubleDailyReward),
        (static groups => groups.HardModeToggle, AnalyticsService.GroupABHardModeToggle),
        (static groups => groups.ConteudoStoryMode, AnalyticsService.GroupABConteudoStoryMode),
        (static groups => groups.PlacementPuzzleComplete, AnalyticsService.GroupABPlacementPuzzleComplete),
        (static groups => groups.KoreanPropagation, AnalyticsService.GroupABKoreanPropagation),
        (static groups => groups.KoreanSubset, AnalyticsService.GroupABKoreanSubset),
        (static groups => groups.FixTokensGastos, AnalyticsService.GroupABFixTokensGastos),
        (static groups => groups.JapanesePowerup, AnalyticsService.GroupABJapanesePowerup),
        (static groups => groups.MultiDifficultyTracks, AnalyticsService.GroupABMultiDifficultyTracks),
        (static groups => groups.AbaPacks, AnalyticsService.GroupABAbaPacks),
        (static groups => groups.LockPuzzlePacks, AnalyticsService.GroupABLockPuzzlePacks),
        (static groups => groups.PlacementGoingToPuzzle, AnalyticsService.GroupABPlacementGoingToPuzzle),
        (static groups => groups.TimedReward, AnalyticsService.GroupABTimedReward),
        (static groups => groups.RewardedDesdeInicio, AnalyticsService.GroupABRewardedDesdeInicio),
        (static groups => groups.Multiplayer, AnalyticsService.GroupABMultiplayer),
        (static groups => groups.DiscountBadges, AnalyticsService.GroupABDiscountBadges),
        (static groups => groups.SecondToLastPropagationByChance, AnalyticsService.GroupABSecondToLastPropagationByChance),
        (static groups => groups.ProductBadges, AnalyticsService.GroupABProductBadges),
        (static groups => groups.YouWonPlacementByChance, AnalyticsService.GroupABYouWonPlacementByChance),
        (static groups => groups.TodayCrossword, AnalyticsService.GroupABTodayCrossword),
        (static groups => groups.VerificarTypo, AnalyticsService.GroupABVerificarTypo),
        (static groups => groups.NuvemMapa, AnalyticsService.GroupABNuvemMapa),
        (static groups => groups.Colecionaveis, AnalyticsService.GroupABColecionaveis),
        (static groups => groups.SkipChestAnimation, AnalyticsService.GroupABSkipChestAnimation),
    ];

    public static void Update(Action<bool, Response?>? callback)
    {
        AnalyticsService.LateAppsFlyerCampaign = true;
        // With a campaign known, SetAppsFlyerCampaign takes over together with the callback, and
        // no groups are requested here.
        if (!string.IsNullOrWhiteSpace(PlayerService.GetDevice().AttributionCampaign))
        {
            PlayerService.SetAppsFlyerCampaign(callback);
            return;
        }
        // The request carries both the player and the country, so without either one the callback
        // hears of failure at once.
        if (PlayerService.GetPlayer() is not { } player || CountryService.GetCountry() is not { } country)
        {
            callback?.Invoke(false, null);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField("countryCode", country.CountryCode);
        Fetch(ActionGet, form, static response => RefreshPlayerGrupoAB(new(ParseRecord(response, 0)!)), callback);
    }

    public static void UpdateHourly()
    {
        if (CacheExpired())
            Update(null);
    }

    /// <summary>
    /// An age of exactly 3600 seconds has expired, one of 3599 has not.
    /// </summary>
    public static bool CacheExpired() => UserDefaultsService.GetTimeSinceLastGroupABUpdate(int.MaxValue) >= ReupdateDelaySeconds;

    public static PlayerGrupoAB? GetNullable()
    {
        using var session = new Session();
        return new PlayerGrupoABRepository(session).GetPlayerGrupoAB();
    }

    /// <summary>
    /// Without a stored record the checks see the defaults of a new PlayerGrupoAB. Those that must
    /// tell a missing record from a default one use GetNullable.
    /// </summary>
    public static PlayerGrupoAB Get() => GetNullable() ?? new();

    public static void RefreshPlayerGrupoAB(PlayerGrupoAB newGrupoAb)
    {
        // Read before the save below, since the events depend on what was stored until now.
        var old = GetNullable();
        // Reports a group that is not 0 and differs from the stored one. From 1 to 2 tells 2; from
        // 2 to 2, or from 2 to 0, tells nothing. Without an old record, each group other than 0 is
        // told.
        foreach (var (group, tell) in Tests)
            if (group(newGrupoAb) is not 0 and var now && (old is null || group(old) != now))
                tell(now);
        Database.Instance.Save(newGrupoAb);
        UserDefaultsService.SetLastGroupABUpdateTime(TimeUtil.GetTimeSinceEpoch());
        // Lets CheckPlayerAB fail after the app is updated, until the groups are fetched again by
        // the new version.
        UserDefaultsService.SetLastUpdateVersionForGroupAB(DeviceInfo.GetVersionCode());
    }

    /// <summary>
    /// A stored record whose pack group is -1 counts as none, and so does one that another app
    /// version fetched.
    /// </summary>
    public static bool CheckPlayerAB() =>
        GetNullable() is { GrupoABPack: not -1 }
        && UserDefaultsService.GetLastUpdateVersionForGroupAB() == DeviceInfo.GetVersionCode();

    public static void DeletePlayerGroupAB() => DeleteAll<PlayerGrupoAB>();

    /// <summary>
    /// Groups 0 and 1 see it, group 3 once the profile has VeRwd set, and others, such as 2, do
    /// not. Both records must be stored, or the answer is no.
    /// </summary>
    public static bool CanSeeDoubleDailyReward() =>
        GetNullable() is { } groups && DnaService.Get() is { } dna && (groups.DDRwd is 0 or 1 || groups.DDRwd == 3 && dna.VeRwd);

    /// <summary>
    /// Without a stored record the answer is no, whatever the default of the group is.
    /// </summary>
    public static bool CanSeeHardModeToggle() => GetNullable() is { HardModeToggle: 0 or 1 };

    /// <summary>
    /// Written as "not 2", the feature is there for groups 0 and 1 and is taken from group 2. The
    /// checks written as "is 2" work the other way: the feature is missing until the server puts
    /// the player in that group.
    /// </summary>
    public static bool CanSeePacks() => Get().AbaPacks != 2;

    public static bool CanSeeInterstitial() => true;

    public static bool CanSeePlacementPuzzleComplete() => Get().PlacementPuzzleComplete is 0 or 1;

    public static bool KoreanShouldPropagateConsonantOnly() => Get().KoreanPropagation != 2;

    /// <summary>How many keys the Korean keyboard has.</summary>
    public static int KoreanSubsetSize() => Get().KoreanSubset == 2 ? 6 : 12;

    public static bool ShouldApplyFixTokensGastos() => Get().FixTokensGastos == 2;

    /// <summary>
    /// Also picks the list of countries that LanguageService.HardModeAvailable reads, and opens the
    /// difficulty dialogs of ModalConfigService.
    /// </summary>
    public static bool CanSeeMultiDifficultyTracks() => Get().MultiDifficultyTracks == 2;

    public static bool SeeLockOnPuzzlePack() => Get().LockPuzzlePacks != 2;

    public static bool CanSeePlacementGoingToPuzzle() => Get().PlacementGoingToPuzzle == 2;

    /// <summary>
    /// Looks at the group alone; LanguageService has a check of the same name that looks at the
    /// language alone.
    /// </summary>
    public static bool CanSeeMultiplayerFeatures() => Get().Multiplayer == 2;

    /// <summary>
    /// This badge and the next are groups 2 and 3 of one experiment, so a stored record can turn on
    /// one of them at most.
    /// </summary>
    public static bool SeeExtraTokensBadge() => Get().DiscountBadges == 2;

    public static bool SeeDiscountBadge() => Get().DiscountBadges == 3;

    public static bool IsSecondToLastPropagationByChance() => Get().SecondToLastPropagationByChance == 2;

    public static bool SeeMostPopularLabel() => Get().ProductBadges == 2;

    public static bool ShouldCalculateChanceForPlacementYouWon() => Get().YouWonPlacementByChance == 2;

    /// <summary>
    /// Group 2 loses more than the crossword: LanguageService.CanSeeEventsTab also asks this for
    /// languages without paid packs.
    /// </summary>
    public static bool SeeTodayCrossword() => Get().TodayCrossword != 2;

    public static bool HasTypoValidation() => Get().VerificarTypo == 2;

    public static bool SeeNuvemMapa() => Get().NuvemMapa == 2;

    public static bool CanSeeCollectables() => Get().Colecionaveis == 2;

    public static bool CanSkipChestAnimations() => Get().SkipChestAnimation == 2;
}
