/*
 * Keeps one record of the map's chests on the device and matches it with the server's.
 * UpdateMapChest merges the server's settings into it, PuzzleComplete unlocks a chest as progress
 * grows, and OpenChest claims the reward before marking the chest open. Each step loads the
 * record, changes it and has to save it again through SaveMapChest.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using ConsumableReward = Quorvel.Pelliwick.Domain.ConsumableReward;

/// <summary>The chests that stand on the map every few groups, and open once the group is done.</summary>
public abstract class MapChestService : BaseService
{
    const string CONTROLLER = "MapChest";
    const string ACTION_MAP_CHEST_UPDATE = CONTROLLER + "/Update";

    static Progresso Progress => PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id);

    public static void UpdateMapChest(Action<bool, Response?>? callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback?.Invoke(false, null);
            return;
        }
        // Taken once for the request and for the progress used in the answer, so that a change of
        // language in between cannot mix the two.
        var language = LanguageService.GetLanguage()!.Id;
        var form = PlayerService.FormOf(player);
        form.AddField("lang", language);
        Fetch(
            ACTION_MAP_CHEST_UPDATE,
            form,
            response =>
            {
                var news = new MapChest(ParseRecord(response, 0)!);
                // The local record is kept and brought up to date, because it holds what the
                // player has unlocked and opened. On the first fetch the server's record takes its
                // place.
                var chest = GetLocal() ?? news;
                chest.SincronizarComBackend(news, PlayerService.CarregarProgressoLocal(language));
                SaveMapChest(chest);
            },
            callback
        );
    }

    public static bool CheckLocalMapChestConfigs() => GetLocal() is not null;

    public static MapChest? GetLocal()
    {
        using var session = new Session();
        return new MapChestRepository(session).Get();
    }

    public static bool CanSeeMapChestFeature() => GetLocal() is { Enabled: true };

    /// <summary>Unlocks the group's chest when the player, whose progress is noted by now, is past that group.</summary>
    public static void PuzzleComplete(Mundo mundo, int indiceDoGrupo)
    {
        // Saves when UnlockChest returns true; otherwise the stored record stays untouched.
        if (GetLocal() is { Enabled: true } chest && chest.UnlockChest(mundo.Numero, indiceDoGrupo, Progress))
            SaveMapChest(chest);
    }

    /// <summary>
    /// Asks ahead with the progress that the caller hands in, and stores nothing.
    /// </summary>
    public static bool WillCollectMapChestOnMap(int mundoNumero, int grupoIndice, Progresso progresso) =>
        GetLocal() is { Enabled: true } chest && chest.WillUnlockChest(mundoNumero, grupoIndice, progresso);

    public static bool ShouldShowMapChestForGroup(int mundoNumero, int group) =>
        GetLocal() is { Enabled: true } chest && chest.ContainsChest(mundoNumero, group, Progress);

    /// <summary>Where every group has a chest, no pin points at them.</summary>
    public static bool ShouldShowMapChestPin(int mundoNumero, int group) =>
        GetLocal() is { RateOfAppearance: > 1 } && ShouldShowMapChestForGroup(mundoNumero, group);

    public static void OpenChest(int mundoNumero, int grupoIndice, Action<List<ConsumableReward>?, Response?> callback)
    {
        if (GetLocal() is not { } closed)
        {
            callback(null, null);
            return;
        }
        RewardService.ClaimMapChest(mundoNumero, grupoIndice, closed, (rewards, response) =>
        {
            // The record is loaded again, since it may have changed while the claim was under way;
            // saving the earlier copy would undo that. A refused claim leaves the chest as it was.
            if (response is { Ok: true } && GetLocal() is { } chest)
            {
                chest.OpenChest(mundoNumero, grupoIndice);
                SaveMapChest(chest);
            }
            callback(rewards, response);
        });
    }

    public static void SaveMapChest(MapChest chest) => Database.Instance.Save(chest);

    public static void DeleteMapChest() => DeleteAll<MapChest>();
}
