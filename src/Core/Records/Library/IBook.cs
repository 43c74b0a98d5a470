namespace Quorvel.Pelliwick.Domain.Interface.BookLibrary;

using Quorvel.DataMapper.Interface;

/// <summary>A book that can be collected.</summary>
public interface IBook : IRoot
{
    BookRarity Rarity { get; }
    Guid BookThemeId { get; }
    BookSpine Spine { get; }

    /// <summary>Its name in the statistics.</summary>
    string PrivateName { get; }

    string Name(string languageCode);
}

/// <summary>What the books of a shelf have in common.</summary>
public interface IBookTheme : IRoot
{
    string PrivateName { get; }

    string Name(string languageLocale);
}

/// <summary>The books that the store offers until midnight.</summary>
public interface IBookstore : IRoot
{
    IReadOnlyList<IBook> Books { get; }

    /// <summary>Those already bought from this offer.</summary>
    IReadOnlyList<Guid> OwnedBooks { get; }

    IReadOnlyList<IBookTheme> BookThemes { get; }
    TimeSpan TimeRemaining { get; }
    DateTime LastFreeRevuRedeemedDate { get; }

    bool IsExpired();
    bool CanRedeemFreeRevu();
    void RedeemedFreeRevu();
    void BoughtBook(Guid bookId);
}
