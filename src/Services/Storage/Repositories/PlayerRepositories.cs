/*
 * Reads what is stored about the player, the device, progress, avatars, products and metrics.
 * Where one record is expected, First is used without a key; where the key is known, such as a
 * language or puzzle id, FindById is used. The methods that return lists read the whole collection
 * and fill the list before they return. Only GetPlayer checks the content of the single record it
 * found.
 */
namespace Quorvel.Pelliwick.DataMapper.Repository;

using Quorvel.Pelliwick.Domain;

/// <summary>
/// GetPlayer gives null both when no player is stored and when the stored one has an empty token,
/// so null does not prove that the collection is empty. Code that needs the record in either case
/// has to go through Collection.
/// </summary>
public sealed class PlayerRepository(Session session) : Repository<Player>(session)
{
    /// <summary>One whose token was lost is none: only a new login helps.</summary>
    public Player? GetPlayer() => Collection.First() is { } player && player.Token != Guid.Empty ? player : null;
}

public sealed class DeviceRepository(Session session) : Repository<Device>(session)
{
    /// <summary>
    /// Takes the first record without a key; whether more than one is stored shows only in FindAll.
    /// </summary>
    public Device? GetDevice() => Collection.First();

    public List<Device> FindAll() => [.. Collection.FindAll()];
}

public sealed class MyProfileRepository(Session session) : Repository<MyProfile>(session)
{
    /// <summary>
    /// MyProfile is a type of its own with its own table, so saving it does not change the
    /// PlayerProfile that is found by player id.
    /// </summary>
    public MyProfile? GetPrivateProfile() => Collection.First();
}

public sealed class PlayerProfileRepository(Session session) : Repository<PlayerProfile>(session)
{
    /// <summary>
    /// The player's id is the key, so a newly saved profile replaces the earlier one of the same
    /// player.
    /// </summary>
    public PlayerProfile? GetPlayerProfile(Guid playerId) => Collection.FindById(playerId);
}

public sealed class PlayerDnaRepository(Session session) : Repository<PlayerDna>(session)
{
    public PlayerDna? GetPlayerDna() => Collection.First();
}

public sealed class PlayerGrupoABRepository(Session session) : Repository<PlayerGrupoAB>(session)
{
    public PlayerGrupoAB? GetPlayerGrupoAB() => Collection.First();
}

public sealed class PlayerMetricsRepository(Session session) : Repository<PlayerMetrics>(session)
{
    public PlayerMetrics? Get(Guid id) => Collection.FindById(id);
}

public sealed class FacebookUserRepository(Session session) : Repository<FacebookUser>(session)
{
    public FacebookUser? Get() => Collection.First();
}

public sealed class PlayerAppleSigninInfoRepository(Session session) : Repository<PlayerAppleSigninInfo>(session)
{
    public PlayerAppleSigninInfo? Get() => Collection.First();
}

public sealed class HistoricoDeIdentificadoresRepository(Session session) : Repository<HistoricoDeIdentificadores>(session)
{
    public HistoricoDeIdentificadores? Find(int id) => Collection.FindById(id);
}

public sealed class HistoricoDeVersoesRepository(Session session) : Repository<HistoricoDeVersoes>(session)
{
    public HistoricoDeVersoes? Find(int id) => Collection.FindById(id);
}

public sealed class DailyStreakRepository(Session session) : Repository<DailyStreakStatus>(session)
{
    public DailyStreakStatus? Get() => Collection.First();
}

public sealed class ProgressoRepository(Session session) : Repository<Progresso>(session)
{
    /// <summary>
    /// The language's id is the key: there is one Progresso for each language, and null means that
    /// none is stored for this one.
    /// </summary>
    public Progresso? Find(Guid languageId) => Collection.FindById(languageId);

    public List<Progresso> GetProgressos() => [.. Collection.FindAll()];
}

public sealed class ProgressoJogadaGuiadaRepository(Session session) : Repository<ProgressoJogadaGuiada>(session)
{
    /// <summary>
    /// The record is expected under the fixed key 1; whoever creates it must set that key, or it
    /// will not be found here.
    /// </summary>
    public ProgressoJogadaGuiada? Get() => Collection.FindById(1);
}

public sealed class AvatarRepository(Session session) : Repository<Avatar>(session)
{
    public List<Avatar> GetPlayerAvatars() => [.. Collection.FindAll()];

    public Avatar? GetAvatar(Guid id) => Collection.FindById(id);

    /// <summary>
    /// Only the exact world counts: for world 5, avatars unlocked in world 4 are not in the list.
    /// </summary>
    public List<Avatar> AvatarsUnlockedInWorld(int world) =>
        [.. Collection.FindAll().Where(avatar => avatar.ProgressUnlockWorldNumber == world)];
}

public sealed class ProductRepository(Session session) : Repository<Product>(session)
{
    public List<Product> FindAll() => [.. Collection.FindAll()];
}

public sealed class WhatsNewRepository(Session session) : Repository<NewsItem>(session)
{
    public List<NewsItem> FindAll() => [.. Collection.FindAll()];

    public NewsItem? Get(Guid id) => Collection.FindById(id);
}

public sealed class PowerupUsadoPorPuzzleRepository(Session session) : Repository<PowerupUsadoPorPuzzle>(session)
{
    /// <summary>
    /// The key is the puzzle's id and not one of the record's own, so a puzzle has at most one such
    /// record.
    /// </summary>
    public PowerupUsadoPorPuzzle? Get(Guid puzzleId) => Collection.FindById(puzzleId);
}

public sealed class PuzzleMetricsRepository(Session session) : Repository<PuzzleMetrics>(session)
{
    public PuzzleMetrics? Get(Guid id) => Collection.FindById(id);
}

public sealed class DnaInfoRepository(Session session) : Repository<DnaInfo>(session)
{
    public List<DnaInfo> FindAll() => [.. Collection.FindAll()];

    /// <summary>
    /// Here too the key is the puzzle's id, so DnaInfo for the same puzzle is replaced when saved
    /// again.
    /// </summary>
    public DnaInfo? FindById(Guid puzzleId) => Collection.FindById(puzzleId);
}
