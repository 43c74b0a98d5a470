namespace Quorvel.Pelliwick.Domain.BookLibrary;

using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json.Serialization;
using Quorvel.DataMapper.Interface;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;

public sealed class BookLibraryConfig : IBookLibraryConfig
{
    public BookLibraryConfig() { }

    public BookLibraryConfig(
        bool enabled, int minPuzzle, int xpCollectionComplete, List<int> minXpForLevel,
        IBookConfig bookConfig, IBookstoreConfig bookstoreConfig, List<Guid> tutorialBooks, IBarraRevuConfig barraRevuConfig)
    {
        (Enabled, MinPuzzle, XpCollectionComplete, _minXpForLevel) = (enabled, minPuzzle, xpCollectionComplete, minXpForLevel);
        (BookConfig, BookstoreConfig, _tutorialBooks, BarraRevuConfig) = (bookConfig, bookstoreConfig, tutorialBooks, barraRevuConfig);
    }

    public Guid Id { get; private set; } = new("00000000-0000-0000-0000-000000000001");
    public bool Enabled { get; private set; }
    public int MinPuzzle { get; private set; }
    public int XpCollectionComplete { get; private set; }

    [JsonInclude]
    List<int> _minXpForLevel { get; set; } = [];

    public IReadOnlyList<int> MinXpForLevel => _minXpForLevel.AsReadOnly();
    public IBookConfig BookConfig { get; private set; } = new BookConfig();
    public IBookstoreConfig BookstoreConfig { get; private set; } = new BookstoreConfig();

    [JsonInclude]
    List<Guid> _tutorialBooks { get; set; } = [];

    public IReadOnlyList<Guid> TutorialBooks => _tutorialBooks.AsReadOnly();
    public IBarraRevuConfig BarraRevuConfig { get; private set; } = new BarraRevuConfig();
}

public sealed class BookConfig : IBookConfig
{
    public BookConfig() { }

    public BookConfig(Dictionary<int, int> xpByBookRarity, Dictionary<int, Guid> booksByMap) =>
        (_xpByBookRarity, _booksByMap) = (xpByBookRarity, booksByMap);

    [JsonInclude]
    Dictionary<int, int> _xpByBookRarity { get; set; } = [];

    [JsonInclude]
    Dictionary<int, Guid> _booksByMap { get; set; } = [];

    public Dictionary<BookRarity, int> XpByBookRarity => _xpByBookRarity.ToDictionary(xp => (BookRarity)xp.Key, xp => xp.Value);
    public Dictionary<int, Guid> BooksByMap => _booksByMap;
}

public sealed class BookstoreConfig : IBookstoreConfig
{
    public BookstoreConfig() { }

    public BookstoreConfig(Dictionary<int, int> bookPricePerRarity, int amountFreeRevu, int mapBookPrice) =>
        (_bookPricePerRarity, AmountFreeRevu, MapBookPrice) = (bookPricePerRarity, amountFreeRevu, mapBookPrice);

    [JsonInclude]
    Dictionary<int, int> _bookPricePerRarity { get; set; } = [];

    public Dictionary<BookRarity, int> BookPricePerRarity => _bookPricePerRarity.ToDictionary(price => (BookRarity)price.Key, price => price.Value);
    public int AmountFreeRevu { get; private set; }
    public int MapBookPrice { get; private set; }
}

public sealed class BarraRevuConfig : IBarraRevuConfig, IValueObject
{
    public BarraRevuConfig() { }

    public BarraRevuConfig(List<int> tiers, List<int> qtdePuzzlesAteCompletar, int revuPorBarra) =>
        (_tiers, _qtdePuzzlesAteCompletar, RevuPorBarra) = (tiers, qtdePuzzlesAteCompletar, revuPorBarra);

    [JsonInclude]
    List<int> _tiers { get; set; } = [];

    [JsonInclude]
    List<int> _qtdePuzzlesAteCompletar { get; set; } = [];

    public IReadOnlyList<int> Tiers => _tiers.AsReadOnly();
    public IReadOnlyList<int> QtdePuzzlesAteCompletar => _qtdePuzzlesAteCompletar.AsReadOnly();
    public int RevuPorBarra { get; private set; }
}
