/*
 * Gives each kind of configuration or single record a repository of its own, over the collection
 * that Repository<T> gets from the session. Nearly all expect one record and return what First
 * gives, without a key or filter. TestePropagacaoRepository asks for a fixed key instead. The
 * methods only read, and their results may be null, so callers must cope with a record that is not
 * there yet.
 */
namespace Quorvel.Pelliwick.DataMapper.Repository;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.BookLibrary;
using Quorvel.Pelliwick.Domain.LiveOps;
using Quorvel.Pelliwick.Domain.Tutorial;

public sealed class AdConfigRepository(Session session) : Repository<AdConfig>(session)
{
    /// <summary>
    /// No key is asked for, so a new configuration has to replace the old record; a second one
    /// under another key would leave it to the collection which of them is returned.
    /// </summary>
    public AdConfig? Get() => Collection.First();
}

public sealed class AvatarConfigRepository(Session session) : Repository<AvatarConfig>(session)
{
    public AvatarConfig? GetAvatarConfig() => Collection.First();
}

public sealed class BookLibraryConfigRepository(Session session) : Repository<BookLibraryConfig>(session)
{
    public BookLibraryConfig? Get() => Collection.First();
}

public sealed class ClueScannerRepository(Session session) : Repository<ClueScanner>(session)
{
    public ClueScanner? Get() => Collection.First();
}

public sealed class DnaConfigRepository(Session session) : Repository<DnaConfig>(session)
{
    public DnaConfig? Get() => Collection.First();
}

public sealed class GdprConsentRepository(Session session) : Repository<GdprConsent>(session)
{
    /// <summary>
    /// Null tells only that no record is stored, not that consent was refused.
    /// </summary>
    public GdprConsent? Get() => Collection.First();
}

public sealed class GlobalSettingsRepository(Session session) : Repository<GlobalSettings>(session)
{
    public GlobalSettings? Get() => Collection.First();
}

public sealed class LiveOpsConfigRepository(Session session) : Repository<LiveOpsConfig>(session)
{
    public LiveOpsConfig? Get() => Collection.First();
}

public sealed class MapChestRepository(Session session) : Repository<MapChest>(session)
{
    public MapChest? Get() => Collection.First();
}

/// <summary>
/// DocumentType names a table after the record type, here ModalConfigs and not ModalConfig.
/// Renaming that class would point to a new table, while renaming the repository changes nothing in
/// the store.
/// </summary>
public sealed class ModalConfigRepository(Session session) : Repository<ModalConfigs>(session)
{
    public ModalConfigs? Get() => Collection.First();
}

public sealed class MultiplayerConfigRepository(Session session) : Repository<MultiplayerConfig>(session)
{
    public MultiplayerConfig? Get() => Collection.First();
}

public sealed class PackConfigRepository(Session session) : Repository<PackConfig>(session)
{
    public PackConfig? GetPackConfig() => Collection.First();
}

public sealed class PlayerProfileConfigRepository(Session session) : Repository<PlayerProfileConfig>(session)
{
    public PlayerProfileConfig? GetPlayerProfileConfig() => Collection.First();
}

public sealed class PowerupsConfigRepository(Session session) : Repository<PowerupsConfig>(session)
{
    public PowerupsConfig? Get() => Collection.First();
}

public sealed class SecretMessageRepository(Session session) : Repository<SecretMessageConfig>(session)
{
    public SecretMessageConfig? Get() => Collection.First();
}

public sealed class TestePropagacaoRepository(Session session) : Repository<TestePropagacao>(session)
{
    /// <summary>
    /// Asks for the record under IdValue, so one saved with another key is not found, even if it is
    /// the only one.
    /// </summary>
    public TestePropagacao? Get() => Collection.FindById(TestePropagacao.IdValue);
}

public sealed class TutorialConfigRepository(Session session) : Repository<TutorialConfigs>(session)
{
    public TutorialConfigs? Get() => Collection.First();
}
