namespace Quorvel.Pelliwick.Domain.Interface.BookLibrary;

using Quorvel.DataMapper.Interface;

/// <summary>A shelf of the player's library.</summary>
public interface IPlayerBookCollection
{
    IReadOnlyList<IPlayerBook> PlayerBooks { get; }
    int BookLimit { get; }
    string Name { get; }
    bool Complete { get; }
    bool FirstOfTheme { get; }

    /// <summary>Whether a book came since the player last looked.</summary>
    bool HasNewBook { get; }

    IPlayerBookCollectionAccess CollectionAccess { get; }
}

/// <summary>When the player last looked at a shelf.</summary>
public interface IPlayerBookCollectionAccess : IRoot
{
    DateTime LastAccess { get; }

    void RegisterNewAccess();
}

/// <summary>Books under a name, whoever owns them.</summary>
public interface IPlayerBookShelf
{
    string ShelfName { get; }
    IReadOnlyList<IBook> Books { get; }
}
