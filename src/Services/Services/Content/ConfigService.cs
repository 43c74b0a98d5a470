/*
 * Fetches the server's settings in one response, stores them and reads them back for the rest of
 * the game. UpdateGlobalSettings asks for them and Store splits the record into its parts and
 * writes them; CheckLocal tells whether a usable set is already there. CheckVersion is a separate
 * request that stores nothing and only calls AskForUpdate.
 */
namespace Quorvel.Pelliwick.Service;

using System.Text.Json;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Tutorial;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Http;

/// <summary>The settings by which the server tunes the game. They come together, and are stored together or not at all.</summary>
public abstract class ConfigService : BaseService
{
    const string CONTROLLER = "Config";
    const string ACTION_GLOBAL_SETTINGS = CONTROLLER;
    const string ACTION_CHECK_VERSION = CONTROLLER + "/CheckVersion";

    /// <summary>
    /// AskForUpdate hands out a reference to this value, so assigning to that property sets the
    /// handler here.
    /// </summary>
    static readonly Kept<Action<string>?> askForUpdate = new();

    /// <summary>Shows the player the server's words when this version of the game is too old.</summary>
    public static ref Action<string>? AskForUpdate => ref askForUpdate.Value;

    public static GlobalSettings? GetGlobalSettings()
    {
        using var session = new Session();
        return new GlobalSettingsRepository(session).Get();
    }

    public static AdConfig? GetAdConfig()
    {
        using var session = new Session();
        return new AdConfigRepository(session).Get();
    }

    public static DnaConfig? GetDnaConfig()
    {
        using var session = new Session();
        return new DnaConfigRepository(session).Get();
    }

    public static void UpdateGlobalSettings(Action<bool, Response?>? callback)
    {
        // Needs the player's token, so without a player it fails at once and sends nothing.
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback?.Invoke(false, null);
            return;
        }
        var form = new WebForm();
        form.AddField("deviceModel", DeviceInfo.GetDeviceModel());
        form.AddField("token", player.Token);
        form.AddField("lang", LanguageService.GetLanguage()!.Id);
        // The field is left out when no country is known, instead of being sent empty.
        if (CountryService.GetCountry() is { } country)
            form.AddField("countryCode", country.CountryCode);
        Fetch(ACTION_GLOBAL_SETTINGS, form, static response => Store(ParseRecord(response, 0)!), callback);
    }

    public static void CheckVersion() =>
        Fetch(
            ACTION_CHECK_VERSION,
            null,
            static response =>
            {
                var version = new CheckVersion(ParseRecord(response, 0)!);
                // Without a handler the demand to update passes unseen, so the handler has to be
                // set before the check. A missing message becomes an empty text.
                if (version.MustUpdate)
                    AskForUpdate?.Invoke(version.Message ?? "");
            },
            null
        );

    /// <summary>
    /// Deleting this one part is enough to make CheckLocal false, as it needs the global settings.
    /// </summary>
    public static void ResetSettings() => DeleteAll<GlobalSettings>();

    /// <summary>
    /// False as soon as one of the parts it looks at is missing. The last two go through CanBeRead,
    /// because reading them can fail on stored JSON.
    /// </summary>
    public static bool CheckLocal() =>
        // Older versions of the game did not store the question for the age.
        GetGlobalSettings() is { ProgressToShowModalIdade: not -1 }
        && GetAdConfig() is not null
        && GetDnaConfig() is not null
        && ModalConfigService.GetModalConfigs() is not null
        && TutorialConfigService.GetTutorialConfigs() is not null
        && CanBeRead(static session => new LiveOpsConfigRepository(session).Get())
        && CanBeRead(static session => new BookLibraryConfigRepository(session).Get());

    static void Store(Dictionary<string, object?> record)
    {
        // All parts are built before the first write, so a part that is missing or malformed
        // throws here and leaves the stored settings as they were.
        var global = new GlobalSettings(record["Global"].AsObject());
        var ad = new AdConfig(record["Ad"].AsObject());
        var dna = new DnaConfig(record["Dna"].AsObject());
        var profile = new PlayerProfileConfig(record["Profile"].AsObject());
        var modal = new ModalConfigs(record["Modal"].AsObject());
        var tutorial = new TutorialConfigs(record["Tutorial"].AsObject());
        var multiplayer = new MultiplayerConfig(record["Multiplayer"].AsObject());
        var liveOps = LiveOpsHelper.ToDomain(new LiveOpsConfigModel(record["LiveOps"].AsObject()));
        var library = BookLibraryConfigHelper.ToDomain(new BookLibraryConfigModel(record["BookLibraryConfig"].AsObject()));
        // The parts written by the other services belong to the same unit, so their calls have to
        // stay inside it. Each write replaces what was stored of its kind.
        Database.Instance.Store.Together(() =>
        {
            using var session = new Session();
            session.ReplaceAll([global]);
            session.ReplaceAll([ad]);
            session.ReplaceAll([dna]);
            session.ReplaceAll([profile]);
            session.ReplaceAll([modal]);
            session.ReplaceAll([tutorial]);
            MultiplayerService.UpdateConfig(multiplayer);
            LiveOpsService.UpdateConfig(liveOps);
            LibraryService.UpdateConfig(library);
        });
    }

    /// <summary>What an older version of the game stored may no longer be readable, and is then fetched anew.</summary>
    static bool CanBeRead(Func<Session, object?> read)
    {
        using var session = new Session();
        try
        {
            return read(session) is not null;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
