/*
 * Lists what the game needs before it can begin, each entry pairing a test with a fix.
 * SetupConnect() builds the list once per launch and runs the tests to see whether anything is
 * missing. Connect() then walks it from the top, stops at the first test that fails and runs its
 * fix, whose callback leads through CheckIfNowOk() back to the same entry. A fix must therefore
 * call back, or leave for another scene, or the launch stands still.
 */
namespace Quorvel.Pelliwick.Controller.Launch;

using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;

// What must be there, in this order: later ones need the earlier ones.
public sealed partial class LaunchSceneController
{
    /// <summary>
    /// True means that the modal is not needed: the result is the reverse of what the name
    /// suggests, as a check must return true when all is well.
    /// </summary>
    static bool CheckShouldShowModalGdpr() => !GdprService.ShouldShowGdpr();

    static bool CheckAnalyticsServiceInit() => AnalyticsService.Initialized;

    /// <summary>
    /// Works at once, so the callback runs before this method returns and Connect() is entered
    /// again from within its own call.
    /// </summary>
    static void AnalyticsServiceInit(Action<bool, Response?> callback)
    {
        AnalyticsService.Initialize();
        AnalyticsService.AppBoot();
        AnalyticsService.FrOpenApp();
        // With a null response, LaunchCheckable falls back to LAUNCH_ANALYTICS_INIT as the code.
        // That code is seen if Initialized stays false however often this reports success.
        callback(true, null);
    }

    /// <summary>
    /// To add a check, place it after those it relies on, and make sure that its test turns true
    /// once its fix has succeeded. If it does not, the fix runs again, and the fourth success in a
    /// row is treated as a failure. The code given here is handed on even with a success, since
    /// that case has to show one too.
    /// </summary>
    LaunchCheckable[] MakeChecks()
    {
        // These two come through their interfaces. Their callbacks carry an ICallbackResponse with
        // a support code of its own, so their entries below name no ErrorCode.
        var languages = GetService<ILanguageService>();
        var countries = GetService<ICountryService>();
        // GdprService.Get stands before ShouldShowGdpr so that the question is asked of fetched
        // data. The ShouldShowGdpr entry ignores its callback, because it leaves for the consent
        // scene, which goes on by a restart. Its argument is named FixFunc to select the record's
        // main constructor; a lambda that ignores its parameter would fit the ICallbackResponse
        // one as well. CheckLastVersion stands last, so its fix runs after the other checks have
        // passed in their turn.
        return
        [
            new(
                "UserDefaultsService.CheckValues",
                UserDefaultsService.CheckValues,
                UserDefaultsService.FixValues,
                ErrorCode.LAUNCH_USERDEFAULTSSERVICE_FIX_VALUES
            ),
            new("LanguageService.CheckLocal", languages.CheckLocal, languages.UpdateLanguages),
            new(
                "StringService.CheckServerStrings",
                ServerStringService.CheckServerStrings,
                ServerStringService.FixServerStrings,
                ErrorCode.LAUNCH_SERVERSTRINGSERVICE_FIXSERVERSTRINGS
            ),
            new("CountryService.CheckLocal", countries.CheckLocal, done => countries.UpdateCountries(done, forceUpdate: true)),
            new("GdprService.Get", GdprService.CheckGdpr, GdprService.Update, ErrorCode.LAUNCH_GDPRSERVICE_UPDATE),
            new("GdprService.ShouldShowGdpr", CheckShouldShowModalGdpr, FixFunc: static _ => GoToGdprScene()),
            new("AnalyticsService.Init", CheckAnalyticsServiceInit, AnalyticsServiceInit, ErrorCode.LAUNCH_ANALYTICS_INIT),
            new(
                "PlayerService.CheckLocal",
                PlayerService.CheckLocal,
                LogIn,
                ErrorCode.LAUNCH_PLAYERSERVICE_FIXLOCALWITHFIRSTLOGIN
            ),
            new(
                "GdprService.Accept",
                GdprService.CheckSentConsentToBackend,
                GdprService.Accept,
                ErrorCode.LAUNCH_GDPRSERVICE_ACCEPT
            ),
            new(
                "AnalyticsService.WaitForAppsFlyerCampaign",
                AnalyticsService.CheckAppsFlyerCampaign,
                AnalyticsService.FixAppsFlyerCampaign,
                ErrorCode.LAUNCH_APPSFLYER_CAMPAIGN
            ),
            new(
                "GrupoABService.CheckPlayerAB",
                GrupoABService.CheckPlayerAB,
                GrupoABService.Update,
                ErrorCode.LAUNCH_GRUPOABSERVICE_UPDATE
            ),
            new(
                "ConfigService.CheckLocal",
                ConfigService.CheckLocal,
                ConfigService.UpdateGlobalSettings,
                ErrorCode.LAUNCH_CONFIGSERVICE_UPDATEGLOBALSETTINGS
            ),
            new(
                "AlgoritmoDePropagacaoService.CheckAlgoritmoDePropagacao",
                AlgoritmoDePropagacaoService.CheckAlgoritmoDePropagacao,
                AlgoritmoDePropagacaoService.GetAlgoritmoDePropagacao,
                ErrorCode.LAUNCH_ALGORITMO_DE_PROPAGACAO
            ),
            new(
                "PowerupService.CheckLocal",
                PowerupService.CheckLocal,
                PowerupService.UpdateConfig,
                ErrorCode.LAUNCH_POWERUPSERVICE_UPDATE
            ),
            new(
                "PuzzleService.CheckMundosResumos",
                PuzzleService.CheckMundosResumos,
                PuzzleService.UpdateMundosResumo,
                ErrorCode.LAUNCH_PUZZLESERVICE_UPDATEMUNDOSRESUMO
            ),
            new(
                "PlayerService.CheckDificuldadeDoPuzzle",
                PlayerService.CheckDificuldadeDoPuzzle,
                PlayerService.GetPuzzleSettings,
                ErrorCode.LAUNCH_PLAYERSERVICE_GET_PUZZLE_SETTINGS
            ),
            new(
                "PuzzleService.CheckPrimeiroMundo",
                PuzzleService.CheckPrimeiroMundo,
                PuzzleService.FixGetPrimeiroMundo,
                ErrorCode.LAUNCH_PUZZLESERVICE_FIXGETPRIMEIROMUNDO
            ),
            new(
                "PackService.CheckPackCollectionsResumos",
                PacksService.CheckPackCollectionsResumos,
                PacksService.UpdateCollectionsResumo,
                ErrorCode.LAUNCH_PACKSERVICE_UPDATECOLLECTIONSRESUMO
            ),
            new("DnaService.CheckLocal", DnaService.CheckLocal, DnaService.Update, ErrorCode.LAUNCH_DNASERVICE_UPDATE),
            new(
                "AchievementService.CheckLocal",
                AchievementService.CheckLocal,
                AchievementService.Update,
                ErrorCode.LAUNCH_ACHIEVEMENTSERVICE_UPDATE
            ),
            new(
                "ProductService.CheckLocal",
                ProductService.CheckLocal,
                ProductService.UpdateProducts,
                ErrorCode.LAUNCH_PRODUCTSERVICE_UPDATEPRODUCTS
            ),
            new(
                "MapChestService.CheckLocal",
                MapChestService.CheckLocalMapChestConfigs,
                MapChestService.UpdateMapChest,
                ErrorCode.LAUNCH_MAPCHEST_UPDATE
            ),
            new(
                "PlayerProfileService.GetAvatarConfig",
                PlayerProfileService.CheckAvatars,
                PlayerProfileService.UpdateAvatarConfig,
                ErrorCode.LAUNCH_GETAVATARS_UPDATE
            ),
            new(
                "PlayerProfileService.CheckMyLocalProfile",
                PlayerProfileService.CheckMyLocalProfile,
                PlayerProfileService.CreateMyProfile,
                ErrorCode.LAUNCH_CREATEMYPROFILE
            ),
            new(
                "LibraryService.CheckLocalLibrary",
                new LibraryService().CheckLocalLibrary,
                new LibraryService().UpdatePlayerBookLibrary,
                ErrorCode.LAUNCH_GET_TUTORIAL_BOOKS
            ),
            new(
                "UserDefaultsService.CheckLastVersion",
                UserDefaultsService.CheckLastVersion,
                UserDefaultsService.FixLastVersion,
                ErrorCode.LAUNCH_USERDEFAULTSSERVICE_UPDATEVERSION
            ),
        ];
    }
}
