namespace Quorvel.Pelliwick.Service.Interface;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Service.Model;

/// <summary>The book library. Where a library, store or configuration can be left out, the stored one is meant.</summary>
public interface ILibraryService
{
    bool SeenLibraryJogadaGuiada { get; set; }
    bool SeenTutorialScrollBookshelfDetails { get; set; }

    bool CanSeeFeature();
    void GetBookStore(Action<bool, string?, IBookstore?> callback, bool forceSync = false);
    bool CanCollectFreeRevu(IBookstore? bookstore = null);

    /// <summary>Calls back with success, whether the player had the book already, the error, and the store.</summary>
    void BuyBook(Guid bookId, Action<bool, bool, string?, IBookstore?> callback);

    void RedeemFreeRevu(Action<bool, string?> callback);
    IPlayerBookLibrary? GetPlayerBookLibrary();
    IPlayerBookLibrary GetTutorialBookLibrary();

    /// <summary>Counts a solved puzzle, and pays when the bar is full.</summary>
    void AtualizarRevuNoPuzzleComplete();

    /// <summary>Tells the server of the Revu earned here.</summary>
    void SincronizarRevu(
        IScheduledRevu? scheduledRevu = null,
        IPlayerBookLibrary? playerBookLibrary = null,
        Action<bool, string?>? callback = null
    );

    /// <summary>Shows Revu that the server has given already.</summary>
    void UpdateSaldoRevu(int revu);

    /// <summary>Puts the book of a world that was finished just now into the library. The map shows it later.</summary>
    bool WinBookOnWorldComplete(int worldNumber);

    /// <summary>The player has won a world's book and has not seen it yet.</summary>
    bool HasBookToShow { get; }

    /// <summary>Null when it is not known here and cannot be fetched.</summary>
    void GetBookToShow(Action<IBook?> callback);

    void BookWasShown();

    /// <summary>The caller saves the library.</summary>
    bool AddBookToLibrary(IPlayerBookLibrary playerBookLibrary, IBook book);

    bool CanUseFeature();

    /// <summary>How many puzzles are left to solve; none when it is not above zero.</summary>
    int ProgressUntilLibraryIsUnlocked();

    (int LevelsGained, float Progress) GetBookLibraryProgressGained(
        int xpGained,
        IPlayerBookLibrary? playerBookLibrary = null,
        IBookLibraryConfig? bookLibraryConfig = null
    );

    float GetBookLibraryProgressInsideLevel(int playerXp, int playerLevel, IBookLibraryConfig? bookLibraryConfig = null);

    /// <param name="mundo">-1 is the world in which the player is.</param>
    void DownloadCurrentMapBookIfNeeded(int mundo = -1);

    /// <summary>Calls back with success, whether the world has a book to win, and the book.</summary>
    void GetMapBook(int mundo, Action<bool, bool, IBook?>? callback, bool skipCheck = false);

    List<IPlayerBookCollection> GetCollections(IPlayerBookLibrary? library = null);
    IPlayerBookCollection? GetCollectionThatContainsBook(IBook book, IPlayerBookLibrary? library = null);
    List<IBook> GetTutorialBooks();
    List<IBook> GetLibraryBooks(IPlayerBookLibrary? library = null);
    IBookstore GetTutorialBookstore();
    IBookTheme? GetBookTheme(Guid bookThemeId);
    bool ShouldShowBookstoreNotification();
    bool ShouldShowBookshelfNotification();

    /// <summary>How many puzzles fill the bar after so many solved ones, and how full it is.</summary>
    (int PuzzlesPerBar, float Progress) CalculateRevuProgress(int puzzlesCompleted);

    bool ShouldShowLibraryNagOnPuzzle(
        IPlayerBookLibrary? playerBookLibrary,
        PuzzleType puzzleType,
        int mundoNumero,
        int grupoIndice
    );
    List<IBook> GetBooks(IReadOnlyList<Guid> bookIdList, bool preserveOrder = false);
    TimeSpan TimeForNextBookstore(IBookstore? bookstore = null);
    bool ShouldShowLibraryFeatures();
    void RegisterAllCollectionsAccessed(List<IPlayerBookCollection> collections);
    void UpdatePlayerBookLibrary(Action<bool, Response?>? callback);
    int GetBookPrice(IBook book, IBookLibraryConfig? bookLibraryConfig = null);
    void UpdateLocalLibraryInformations(List<IBook> books, List<IBookTheme> bookThemes, IPlayerBookLibrary playerBookLibrary);
}
