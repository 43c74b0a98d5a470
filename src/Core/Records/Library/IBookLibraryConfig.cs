namespace Quorvel.Pelliwick.Domain.Interface.BookLibrary;

using Quorvel.DataMapper.Interface;

public interface IBookLibraryConfig : IRoot
{
    bool Enabled { get; }

    /// <summary>The library opens after this puzzle of the adventure.</summary>
    int MinPuzzle { get; }

    int XpCollectionComplete { get; }

    /// <summary>Where each level begins.</summary>
    IReadOnlyList<int> MinXpForLevel { get; }

    IBookConfig BookConfig { get; }
    IBookstoreConfig BookstoreConfig { get; }
    IReadOnlyList<Guid> TutorialBooks { get; }
    IBarraRevuConfig BarraRevuConfig { get; }
}

public interface IBookConfig
{
    Dictionary<BookRarity, int> XpByBookRarity { get; }

    /// <summary>The book won by finishing each world.</summary>
    Dictionary<int, Guid> BooksByMap { get; }
}

public interface IBookstoreConfig
{
    Dictionary<BookRarity, int> BookPricePerRarity { get; }
    int AmountFreeRevu { get; }
    int MapBookPrice { get; }
}

/// <summary>The bar that fills with solved puzzles and pays the money of the library.</summary>
public interface IBarraRevuConfig
{
    /// <summary>Puzzles solved at which the bar grows longer.</summary>
    IReadOnlyList<int> Tiers { get; }

    /// <summary>Its length, before the first tier and from each on.</summary>
    IReadOnlyList<int> QtdePuzzlesAteCompletar { get; }

    int RevuPorBarra { get; }
}
