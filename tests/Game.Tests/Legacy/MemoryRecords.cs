/*
 * Keeps domain records in memory for the service tests. One object plays session factory,
 * repositories and domain factories, all over a single dictionary keyed by id. A record made by a
 * factory is not stored yet: it gets there through Keep, or through Save followed by Complete on a
 * session. Members that the tests do not need throw NotSupportedException.
 */
namespace Quorvel.Pelliwick.Tests.Legacy;

using Quorvel.DataMapper.Interface;
using Quorvel.Domain.Interface;
using Quorvel.Domain.Interface.Repository;

/// <summary>Records that last as long as the test; what is saved counts from the end of its unit of work.</summary>
sealed class MemoryRecords
    : ISessionFactory,
        IRepositoryFactory,
        IDomainFactory,
        IVersionFactory,
        ILanguageFactory,
        ICountryFactory,
        IPlayerLocaleFactory,
        IVersionRepository,
        ILanguageRepository,
        ICountryRepository,
        IPlayerLocaleRepository
{
    /// <summary>
    /// All kinds of record share this dictionary and are told apart by their interface, so an id
    /// must be unique across kinds.
    /// </summary>
    readonly Dictionary<Guid, IRoot> stored = [];

    public ISession NewSession() => new Session(this);

    /// <summary>
    /// Ignores the session, so reads see only what is stored and not what a session still holds
    /// back. The cast by way of object is needed for a free T, and fails for a repository this
    /// class does not implement.
    /// </summary>
    public T Get<T>(ISession session)
        where T : IDomainRepository => (T)(object)this;

    /// <summary>
    /// The list is new but the records in it are the stored ones, so a change to one is seen
    /// everywhere without saving.
    /// </summary>
    public List<T> All<T>() => [.. stored.Values.OfType<T>()];

    /// <summary>
    /// A record with the same id is replaced.
    /// </summary>
    public T Keep<T>(T record)
        where T : IRoot => (T)(stored[record.Id] = record);

    IVersionFactory IDomainFactory.Version
    {
        get => this;
        set => throw new NotSupportedException();
    }
    ILanguageFactory IDomainFactory.Language
    {
        get => this;
        set => throw new NotSupportedException();
    }
    ICountryFactory IDomainFactory.Country
    {
        get => this;
        set => throw new NotSupportedException();
    }
    IPlayerLocaleFactory IDomainFactory.PlayerLocale
    {
        get => this;
        set => throw new NotSupportedException();
    }

    IVersion IVersionFactory.Create(string currentApplicationVersion) =>
        new Version { CurrentApplicationVersion = currentApplicationVersion };

    ILanguage ILanguageFactory.Create(Guid id, string codigo, string name, bool defaultLanguage) =>
        new Language(id, codigo, name, defaultLanguage);

    ICountry ICountryFactory.Create(string codigo, string name, bool defaultCountry) => new Country(codigo, name, defaultCountry);

    IPlayerLocale IPlayerLocaleFactory.Create(Guid language) => new PlayerLocale { Language = language };

    /// <summary>
    /// Null when there is none yet; two stored versions would throw.
    /// </summary>
    IVersion? IVersionRepository.Get() => All<IVersion>().SingleOrDefault();

    List<ILanguage> ILanguageRepository.ListAll() => All<ILanguage>();

    bool ILanguageRepository.Empty() => All<ILanguage>().Count == 0;

    /// <summary>
    /// Null both for an unknown id and for the id of another kind of record.
    /// </summary>
    ICountry? ICountryRepository.GetById(Guid id) => stored.GetValueOrDefault(id) as ICountry;

    IPlayerLocale? IPlayerLocaleRepository.GetPlayerLocale() => All<IPlayerLocale>().SingleOrDefault();

    void IRepositoryFactory.RegisterRepository(Type interfaceType, Type concreteType) => throw new NotSupportedException();

    sealed class Session(MemoryRecords records) : ISession
    {
        /// <summary>
        /// Saved records wait here until Complete stores them in order. A session that is dropped
        /// before that leaves nothing behind.
        /// </summary>
        readonly List<IRoot> saved = [];

        public void Save(IRoot obj) => saved.Add(obj);

        public void Complete() => saved.ForEach(record => records.Keep(record));

        public void Remove(IRoot obj) => throw new NotSupportedException();

        public IRepository<T> GetRepository<T>()
            where T : IRoot => throw new NotSupportedException();
    }

    sealed record Language(Guid Id, string Codigo, string Name, bool DefaultLanguage) : ILanguage;

    sealed record Country(string Codigo, string Name, bool DefaultCountry) : ICountry
    {
        /// <summary>
        /// The id follows from the code, so the same country has the same id however often it is
        /// created. The code is padded with spaces to the 16 bytes a Guid needs: "us" becomes 75 73
        /// and fourteen times 20 in hex. A longer code would make the constructor throw.
        /// </summary>
        public Guid Id { get; } = new(Codigo.PadRight(16).Select(static letter => (byte)letter).ToArray());
    }

    sealed class PlayerLocale : IPlayerLocale
    {
        public Guid Id { get; } = Guid.NewGuid();
        public Guid Language { get; set; }
        public Guid Country { get; private set; }
        public bool RefreshCountry { get; private set; }

        public void SetRefreshCountry(bool refresh) => RefreshCountry = refresh;

        public void SetCountry(Guid country) => Country = country;

        public void SetLanguage(Guid language) => Language = language;
    }

    sealed class Version : IVersion
    {
        public Guid Id { get; } = Guid.NewGuid();
        public string CurrentApplicationVersion { get; set; } = "";
        public string LastBooted { get; private set; } = "";
        /// <summary>
        /// Becomes true when UpdateLastBootedVersion copies the current version, and false again
        /// when another current version is set.
        /// </summary>
        public bool CanBePlayedOffline => CurrentApplicationVersion == LastBooted;
        /// <summary>
        /// Stays false after a change of version, because the last booted one is still remembered.
        /// </summary>
        public bool FirstBoot => LastBooted.Length == 0;

        public void UpdateLastBootedVersion() => LastBooted = CurrentApplicationVersion;

        public void SetCurrentApplicationVersion(string currentApplicationVersion) =>
            CurrentApplicationVersion = currentApplicationVersion;
    }
}
