namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Http;

/// <summary>The player's account and this installation of the game.</summary>
public abstract partial class PlayerService : BaseService
{
    const string CONTROLLER = "Player";

    /// <summary>
    /// The player with the wallet as it will be once the server knows of every power-up that was used. It must not be stored:
    /// these would be charged a second time.
    /// </summary>
    public static Player? GetPlayer()
    {
        using var session = new Session();
        var player = new PlayerRepository(session).GetPlayer();
        if (player is null || new GlobalSettingsRepository(session).Get() is null)
            return player;
        var uses = new ScheduledConsumableRepository(session)
            .FindAll()
            .Concat(PowerupService.UsesOnTheirWay(player.Token))
            .ToList();
        if (uses.Count == 0)
            return player;
        var config = PowerupService.GetConfig();
        foreach (var use in uses)
            player.AjustarSaldo(config.GetConfig(use.PowerupType));
        return player;
    }

    public static bool CheckLocal() => GetPlayer() is not null;

    /// <summary>
    /// Whether it is still this player who plays. What is left to be told of another one must not wait in the queues.
    /// </summary>
    public static bool IsCurrent(Player player) => GetPlayer()?.Id == player.Id;

    public static Device GetDevice()
    {
        using var session = new Session();
        if (new DeviceRepository(session).GetDevice() is { } known)
            return known;
        var device = Guid.TryParse(UserDefaultsService.GetDeviceId(), out var id) ? new Device(id) : new();
        session.Save(device);
        return device;
    }

    /// <summary>The beginning of every request in the player's name.</summary>
    public static WebForm FormOf(Player player)
    {
        var form = new WebForm();
        form.AddField("token", player.Token);
        return form;
    }

    /// <summary>Changes the stored player, if there is one.</summary>
    static void ChangePlayer(Action<Player> change)
    {
        using var session = new Session();
        if (new PlayerRepository(session).GetPlayer() is not { } player)
            return;
        change(player);
        session.Save(player);
    }
}
