/*
 * Clears what the former player left on this device and stores the new one. LoginFlow calls
 * SwitchAccount when the old and the new player differ. The database work is done in one Together,
 * then the saved keys are cleared, and last the services are called again for the new account.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Player = Quorvel.Pelliwick.Domain.Player;

// Another player on this device.
public abstract partial class PlayerService
{
    static void SwitchAccount(Player player)
    {
        Database.Instance.Store.Together(() =>
        {
            MapChestService.DeleteMapChest();
            DeleteAll<PackProgresso>();
            DeleteAll<PackCollection>();
            DeleteAll<Pack>();
            DeleteAll<Progresso>();
            DeleteWorlds();
            DeleteAll<Achievement>();
            DeleteAll<PlayerDna>();
            DeleteAll<ProgressoJogadaGuiada>();
            DeleteAll<PowerupsConfig>();
            DeleteAll<MyProfile>();
            DeleteQueues();
            new PuzzleCrosswordService().ResetCrosswords();
            ConfigService.ResetSettings();
            GrupoABService.DeletePlayerGroupAB();
            new LibraryService().ResetLibraryInformations();
            GetService<INotificationService>().DeleteLocalLibraryNotifications();
            // The difficulty sits on the device, which outlives the switch, so it has to be reset
            // by hand.
            ResetDificuldadeDoPuzzle();
            using var session = new Session();
            session.ReplaceAll([player]);
        });
        // These keys are not database records, so they are cleared only after the database work
        // has gone through.
        UserDefaultsService.DeleteAccountSpecificKeys();
        UserDefaultsService.ResetProfileSpecificKeys();
        AnalyticsService.PlayerSwitchedAccounts();
        // From here on the new player is stored, so what these services load is for the new
        // account and not the old one.
        SecretMessageService.GetConfig();
        ProductService.UpdateProducts(null);
        AchievementService.Update(null);
    }

    /// <summary>Sent later, all of this would reach the wallet of the new player.</summary>
    static void DeleteQueues()
    {
        // A new kind of record that waits to be sent for a player needs a line here as well.
        DeleteAll<ScheduledConsumable>();
        DeleteAll<ScheduledAchievementTrack>();
        DeleteAll<ScheduledClaimAdReward>();
        DeleteAll<OpenClaim>();
        DeleteAll<PreSorteio>();
        DeleteAll<ScheduledCompletarPackFase>();
        DeleteAll<ScheduledDnaInfoTrack>();
        DeleteAll<QuorlyticsEventBatch>();
    }
}
