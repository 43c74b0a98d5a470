/*
 * Holds the rules of the book library as the game reads them through interfaces: when it opens,
 * what experience books give, what they cost and how the bar pays. BookLibraryConfig is the root
 * and holds one part each for books, store and bar. BookLibraryConfigHelper builds the whole tree
 * from the server's model. Rarity tables are stored with integer keys and turned into tables keyed
 * by BookRarity when read.
 */
namespace Quorvel.Pelliwick.Domain.BookLibrary;

using System.Text.Json.Serialization;
using Quorvel.DataMapper.Interface;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;

public sealed class BookLibraryConfig : IBookLibraryConfig
{
    public BookLibraryConfig() { }

    /// <summary>
    /// Keeps the lists and parts it is given without copying them, so a later change to the
    /// caller's lists shows here too.
    /// </summary>
    public BookLibraryConfig(
        bool enabled,
        int minPuzzle,
        int xpCollectionComplete,
        List<int> minXpForLevel,
        IBookConfig bookConfig,
        IBookstoreConfig bookstoreConfig,
        List<Guid> tutorialBooks,
        IBarraRevuConfig barraRevuConfig
    )
    {
        (Enabled, MinPuzzle, XpCollectionComplete, MinXpForLevel) = (enabled, minPuzzle, xpCollectionComplete, minXpForLevel);
        (BookConfig, BookstoreConfig, TutorialBooks, BarraRevuConfig) = (
            bookConfig,
            bookstoreConfig,
            tutorialBooks,
            barraRevuConfig
        );
    }

    /// <summary>
    /// Comes from OnlyRecord rather than a new Guid, so separately built configs start with the
    /// same Id.
    /// </summary>
    public Guid Id { get; private set; } = OnlyRecord.Id;
    public bool Enabled { get; private set; }
    public int MinPuzzle { get; private set; }
    public int XpCollectionComplete { get; private set; }
    public IReadOnlyList<int> MinXpForLevel { get; private set; } = [];
    /// <summary>
    /// The default parts keep these members from being null in an object made without arguments;
    /// their tables are empty and their amounts zero.
    /// </summary>
    public IBookConfig BookConfig { get; private set; } = new BookConfig();
    public IBookstoreConfig BookstoreConfig { get; private set; } = new BookstoreConfig();
    public IReadOnlyList<Guid> TutorialBooks { get; private set; } = [];
    public IBarraRevuConfig BarraRevuConfig { get; private set; } = new BarraRevuConfig();
}

public sealed class BookConfig : IBookConfig
{
    public BookConfig() { }

    public BookConfig(Dictionary<int, int> xpByBookRarity, Dictionary<int, Guid> booksByMap) =>
        (_xpByBookRarity, BooksByMap) = (xpByBookRarity, booksByMap);

    [JsonInclude]
    Dictionary<int, int> _xpByBookRarity { get; set; } = [];

    /// <summary>
    /// Builds a new dictionary on each read, so changes to the result do not reach the config, and
    /// a loop does better to read it once. Key 2 becomes BookRarity.Rare.
    /// </summary>
    public Dictionary<BookRarity, int> XpByBookRarity => _xpByBookRarity.ToDictionary(xp => (BookRarity)xp.Key, xp => xp.Value);
    public Dictionary<int, Guid> BooksByMap { get; private set; } = [];
}

public sealed class BookstoreConfig : IBookstoreConfig
{
    public BookstoreConfig() { }

    public BookstoreConfig(Dictionary<int, int> bookPricePerRarity, int amountFreeRevu, int mapBookPrice) =>
        (_bookPricePerRarity, AmountFreeRevu, MapBookPrice) = (bookPricePerRarity, amountFreeRevu, mapBookPrice);

    [JsonInclude]
    Dictionary<int, int> _bookPricePerRarity { get; set; } = [];

    /// <summary>
    /// Converts like XpByBookRarity: an entry of 50 under key 3 reads as 50 for Epic. A rarity
    /// without an entry is absent from the result, not zero.
    /// </summary>
    public Dictionary<BookRarity, int> BookPricePerRarity =>
        _bookPricePerRarity.ToDictionary(price => (BookRarity)price.Key, price => price.Value);
    public int AmountFreeRevu { get; private set; }
    public int MapBookPrice { get; private set; }
}

public sealed class BarraRevuConfig : IBarraRevuConfig, IValueObject
{
    public BarraRevuConfig() { }

    public BarraRevuConfig(List<int> tiers, List<int> qtdePuzzlesAteCompletar, int revuPorBarra) =>
        (Tiers, QtdePuzzlesAteCompletar, RevuPorBarra) = (tiers, qtdePuzzlesAteCompletar, revuPorBarra);

    public IReadOnlyList<int> Tiers { get; private set; } = [];
    /// <summary>
    /// Has one entry more than Tiers, since the first length applies before the first tier: tiers
    /// at 10 and 20 go with three lengths. The constructor does not compare the counts.
    /// </summary>
    public IReadOnlyList<int> QtdePuzzlesAteCompletar { get; private set; } = [];
    public int RevuPorBarra { get; private set; }
}
