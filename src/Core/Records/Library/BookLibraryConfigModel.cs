/*
 * Reads the server's library settings from parsed JSON into models whose rarities and worlds are
 * still plain integers. The root constructor reads its own values and hands each nested object to
 * the constructor of its part. BookLibraryConfigHelper then converts the tree for the domain. The
 * JSON constructors need all their keys, so one missing entry anywhere makes the whole read throw.
 */
namespace Quorvel.Pelliwick.Service.Model;

public sealed class BookLibraryConfigModel
{
    /// <summary>
    /// Gives a library that is off, with empty lists and default parts instead of nulls.
    /// </summary>
    public BookLibraryConfigModel() { }

    public BookLibraryConfigModel(Dictionary<string, object?> json)
    {
        Enabled = json["Enabled"].AsBoolean();
        MinPuzzle = json["MinPuzzle"].AsInt();
        XpCollectionComplete = json["XpCollectionComplete"].AsInt();
        MinXpForLevel = json["MinXpForLevel"].AsInts();
        BookConfig = new(json["BookConfig"].AsObject());
        BookstoreConfig = new(json["BookstoreConfig"].AsObject());
        TutorialBooks = json["TutorialBooks"].AsGuids();
        BarraRevuConfig = new(json["BarraRevuConfig"].AsObject());
    }

    public bool Enabled { get; set; }
    public int MinPuzzle { get; set; }
    public int XpCollectionComplete { get; set; }
    public List<int> MinXpForLevel { get; set; } = [];
    public BookConfigModel BookConfig { get; set; } = new();
    public BookstoreConfigModel BookstoreConfig { get; set; } = new();
    public List<Guid> TutorialBooks { get; set; } = [];
    public BarraRevuConfig BarraRevuConfig { get; set; } = new();
}

public sealed class BookConfigModel
{
    public BookConfigModel() { }

    public BookConfigModel(Dictionary<string, object?> json)
    {
        // The keys are the numbers of BookRarity, so key 1 holds the experience for a Common book;
        // the cast to the enum waits until the domain class.
        XpByBookRarity = json["XpByBookRarity"].AsIntsByNumber();
        BooksByMap = json["BooksByMap"].AsGuidsByNumber();
    }

    public Dictionary<int, int> XpByBookRarity { get; set; } = [];
    public Dictionary<int, Guid> BooksByMap { get; set; } = [];
}

public sealed class BookstoreConfigModel
{
    public BookstoreConfigModel() { }

    public BookstoreConfigModel(Dictionary<string, object?> json)
    {
        // Keyed by rarity number as well: the entry under 3 ends up as the price of an Epic book.
        BookPricePerRarity = json["BookPricePerRarity"].AsIntsByNumber();
        AmountFreeRevu = json["AmountFreeRevu"].AsInt();
        MapBookPrice = json["MapBookPrice"].AsInt();
    }

    public Dictionary<int, int> BookPricePerRarity { get; set; } = [];
    public int AmountFreeRevu { get; set; }
    public int MapBookPrice { get; set; }
}

/// <summary>
/// Shares its name with the domain class, so code that uses both namespaces needs an alias, as
/// BookLibraryConfigHelper has.
/// </summary>
public sealed class BarraRevuConfig
{
    public BarraRevuConfig() { }

    public BarraRevuConfig(Dictionary<string, object?> json)
    {
        Tiers = json["Tiers"].AsInts();
        QtdePuzzlesAteCompletar = json["QtdePuzzlesAteCompletar"].AsInts();
        RevuPorBarra = json["RevuPorBarra"].AsInt();
    }

    public List<int> Tiers { get; set; } = [];
    public List<int> QtdePuzzlesAteCompletar { get; set; } = [];
    public int RevuPorBarra { get; set; }
}
