/*
 * Switches the language and then clears what the services keep in the old one. Begin runs straight
 * through, and its order matters in two places: the language comes first, and the reminders come
 * before the server strings are deleted.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Service.Interface;

/// <summary>Makes another language the player's, and forgets what there was in the old one alone.</summary>
static class LanguageChange
{
    public static void Begin(ILanguage lang)
    {
        var game = GameManager.Instance;
        // What is requested again further down should already find the new language.
        game.GetService<ILanguageService>().SetLanguage(lang);
        game.GetService<ICountryService>().RequireUpdateCountries(true);
        // Their texts go in a moment.
        var reminders = game.GetService<INotificationService>();
        // The old reminders go before new ones are planned, so that none stays behind in the
        // former language.
        reminders.DeleteLocalNotifications();
        reminders.UpdateLocalLibraryNotifications();
        ProductService.DeleteAllProducts();
        AchievementService.DeleteAllAchievements();
        ServerStringService.DeleteAllServerStrings();
        PacksService.DeleteAllPackCollectionRelatedContent();
        PacksService.CarregarModalNovosPacks();
        ClueScannerService.DeleteAllClueScanners();
        PowerupService.DeleteConfig();
        AlgoritmoDePropagacaoService.DeleteAlgoritmoDePropagacao();
        MapChestService.DeleteMapChest();
        SecretMessageService.GetConfig();
        ShareService.ClearAppInvite();
        ConfigService.ResetSettings();
        UserDefaultsService.ResetProfileSpecificKeys();
    }
}
