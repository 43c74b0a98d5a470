/*
 * Stores the settings of this device and the history of the players and app versions seen on it.
 * The setters go through ChangeDevice, which reads the device, compares the value and saves it if
 * it differs. The two histories are records of their own, created when first needed.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;

// What is set for this device, and who played on it.
public abstract partial class PlayerService
{
    public static void UpdateSoundsEfx(bool sounds) =>
        ChangeDevice(sounds, static device => device.Sounds, device => device.Sounds = sounds);

    public static void UpdateMusic(bool music) =>
        ChangeDevice(music, static device => device.Music, device => device.Music = music);

    public static void UpdateSkipFilledSlot(bool skipFilledSlot) =>
        ChangeDevice(skipFilledSlot, static device => device.SkipFilledSlots, device => device.SkipFilledSlots = skipFilledSlot);

    public static void UpdateEraseWrongWord(bool eraseWrongWord) =>
        ChangeDevice(eraseWrongWord, static device => device.EraseWrongWord, device => device.EraseWrongWord = eraseWrongWord);

    public static void UpdateSelectFirstSlot(bool selectFirstSlot) =>
        ChangeDevice(
            selectFirstSlot,
            static device => device.SelectFirstSlot,
            device => device.SelectFirstSlot = selectFirstSlot
        );

    /// <summary>Nothing shakes on a desktop, but the choice is kept.</summary>
    public static void UpdateHapticFeedback(bool hapticFeedback) =>
        ChangeDevice(hapticFeedback, static device => device.HapticFeedBack, device => device.HapticFeedBack = hapticFeedback);

    /// <summary>
    /// Analytics hears of a layout when it has changed, not when the same one is chosen again. The
    /// comparison with "fr" ignores case, but ChangeDevice does not: going from "fr" to "FR" is
    /// stored and reported as AZERTY once more.
    /// </summary>
    public static void UpdatePreferedKeyboardLayout(string preferedKeyboardLayout)
    {
        if (
            !ChangeDevice(
                preferedKeyboardLayout,
                static device => device.PreferedKeyboardLayout,
                device => device.PreferedKeyboardLayout = preferedKeyboardLayout
            )
        )
            return;
        if (preferedKeyboardLayout.Equals("fr", StringComparison.OrdinalIgnoreCase))
            AnalyticsService.KeyboardAzerty();
        else
            AnalyticsService.KeyboardQwerty();
    }

    public static void UpdatePushId(string pushId) =>
        ChangeDevice(pushId, static device => device.PushId, device => device.PushId = pushId);

    public static void UpdateFirebasePushId(string pushId) =>
        ChangeDevice(pushId, static device => device.BackendPushId, device => device.BackendPushId = pushId);

    public static void UpdateAppsflyerId(string appsflyerId) =>
        ChangeDevice(appsflyerId, static device => device.AttributionId, device => device.AttributionId = appsflyerId);

    public static void UpdateAppsflyerCampaign(string? campaign)
    {
        // A missing or blank campaign is ignored, so it cannot wipe out one that was stored
        // earlier.
        if (!string.IsNullOrWhiteSpace(campaign))
            ChangeDevice(campaign, static device => device.AttributionCampaign, device => device.AttributionCampaign = campaign);
    }

    public static void AdicionarPlayerIdNoHistorico(Guid playerId)
    {
        // Unlike the version history, this one is saved on every call, without a look at whether
        // the id is already there.
        var history = GetHistoricoDeIdentificadores();
        history.AdicionarIdentificador(playerId);
        Database.Instance.Save(history);
    }

    public static HistoricoDeIdentificadores GetHistoricoDeIdentificadores()
    {
        using var session = new Session();
        // The history is looked up under key 1. When nothing is found, the new object exists in
        // memory until a caller saves it.
        return new HistoricoDeIdentificadoresRepository(session).Find(1) ?? new();
    }

    public static void AdicionarVersaoNoHistorico()
    {
        var history = GetHistoricoDeVersoes();
        // A version already in the list ends the call, so starting the same version again writes
        // nothing.
        if (history.Versoes.Contains(AppVersion))
            return;
        history.AdicionarVersao(AppVersion);
        Database.Instance.Save(history);
    }

    public static HistoricoDeVersoes GetHistoricoDeVersoes()
    {
        using var session = new Session();
        return new HistoricoDeVersoesRepository(session).Find(1) ?? new();
    }

    /// <summary>Stores the device only when the value is another one; true then.</summary>
    static bool ChangeDevice<T>(T value, Func<Device, T> read, Action<Device> write)
    {
        var device = GetDevice();
        // Equals copes with null on either side, so a text that was never set can be compared.
        // Texts are compared with case.
        if (Equals(read(device), value))
            return false;
        // The device is read anew in this call and saved whole, so the other settings keep their
        // stored values.
        write(device);
        Database.Instance.Save(device);
        return true;
    }
}
