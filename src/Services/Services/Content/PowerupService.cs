namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;

/// <summary>What power-ups cost, from which puzzle on there are any, and the way of each use to the server.</summary>
public abstract partial class PowerupService : BaseService
{
    const string CONTROLLER = "Powerup";
    const string ACTION_CONFIG = CONTROLLER + "/Config";
    const string ACTION_CONSUME = CONTROLLER + "/Consume";
    const string ACTION_CONSUME_OFFLINE = CONTROLLER + "/ConsumeOffline";

    static readonly PowerupType[] MultiPowerups = [PowerupType.LETTERS_RAIN, PowerupType.ANAGRAM, PowerupType.REVEAL_WORD];

    public static void UpdateConfig(Action<bool, Response?>? callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback?.Invoke(false, null);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField("lang", LanguageService.GetLanguage()!.Id);
        Fetch(
            ACTION_CONFIG,
            form,
            static response =>
            {
                using var session = new Session();
                session.ReplaceAll([new PowerupsConfig(ParseRecord(response, 0)!)]);
            },
            callback
        );
    }

    public static PowerupsConfig GetConfig() => FindConfig() ?? new();

    public static bool CheckLocal() => FindConfig() is not null;

    public static void DeleteConfig() => DeleteAll<PowerupsConfig>();

    public static void UsarPowerup(Guid puzzleId, PowerupType type)
    {
        var used = GetPowerupUsadoPorPuzzle(puzzleId);
        used.UsePowerup(type);
        Database.Instance.Save(used);
    }

    public static PowerupUsadoPorPuzzle GetPowerupUsadoPorPuzzle(Guid puzzledId)
    {
        using var session = new Session();
        return new PowerupUsadoPorPuzzleRepository(session).Get(puzzledId) ?? new(puzzledId);
    }

    public static void ResetarPowerupUsadoPorPuzzle(Guid puzzledId) => Database.Instance.Delete<PowerupUsadoPorPuzzle>(puzzledId);

    /// <summary>
    /// The puzzle that brings the first of the three power-ups that come later. It stays what it was when somebody first asked.
    /// </summary>
    public static int GetUnlockOffset()
    {
        if (UserDefaultsService.GetMultiPowerupFirstUnlockAtPuzzle() is not 0 and var known)
            return known;
        var config = GetConfig();
        var first = MultiPowerups.Min(type => config.GetConfig(type).DisponivelAPartirDoPuzzle);
        UserDefaultsService.SetMultiPowerupFirstUnlockAtPuzzle(first);
        return first;
    }

    /// <summary>
    /// Whether the player is already past the puzzle that brings the first of them. From then on all three come as if the next
    /// puzzle were that one.
    /// </summary>
    public static bool CheckIfJogadaGuiadaAtrasadaPrimeiroPowerup(
        PowerupType type,
        int firstPowerupUnlocksAtProgress,
        int currentProgress
    )
    {
        if (UserDefaultsService.GetMultiPowerupEnableProgress() != 0 || !MultiPowerups.Contains(type))
            return false;
        var from = GetConfig().GetConfig(type).DisponivelAPartirDoPuzzle;
        if (from != firstPowerupUnlocksAtProgress || from >= currentProgress)
            return false;
        UserDefaultsService.SetMultiPowerupEnableProgress(currentProgress + 1);
        return true;
    }

    public static bool CanSeeMultiPowerup() => LanguageService.GetLanguage()!.Locale.ToLowerInvariant() is not ("ko" or "ja");

    static PowerupsConfig? FindConfig()
    {
        using var session = new Session();
        return new PowerupsConfigRepository(session).Get();
    }
}
