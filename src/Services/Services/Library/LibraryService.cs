/*
 * Decides whether the player may see and use the book library, reads its books and themes from the
 * local database and merges what the server sends into them. UpdatePlayerBookLibrary fetches the
 * player's library, converts it and passes it to UpdateLocalLibraryInformations, which saves the
 * catalogue and then lets Keep merge the library with the stored one. CheckLocalLibrary tells
 * whether such an update is still needed. Ask is the general way to send a form and take over the
 * first record of the answer. Settings have to exist before anything that reads Config runs;
 * GetConfig is the way to ask without risk of an exception.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.BookLibrary;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Qson;
using Quorvel.Service.Interface;
using Answer = Quorvel.Pelliwick.Service.Model.BookLibrary;
using Player = Quorvel.Pelliwick.Domain.Player;

/// <summary>
/// The player's books, the shop that sells them, and Revu, the money of both. It keeps nothing but the settings in memory.
/// </summary>
public sealed partial class LibraryService : BaseService, ILibraryService, IService
{
    const string SeenScrollHint = "8523DE17-BCA3-4ADB-9A51-D588A5695203";

    static readonly Kept<IBookLibraryConfig?> configCache = new();

    /// <summary>
    /// Gives the slot itself and not a copy, so an assignment to this property changes what the
    /// next reader gets.
    /// </summary>
    static ref IBookLibraryConfig? ConfigCache => ref configCache.Value;

    static IBookLibraryConfig Config => GetConfig() ?? throw new InvalidOperationException("the library has no settings yet");

    public bool SeenLibraryJogadaGuiada
    {
        get => PlayerService.CompletedJogadaGuiada(JogadaGuiadaType.PLAYER_LIBRARY);
        set
        {
            // Only true has an effect: once the guided move is completed, setting false does not
            // undo it.
            if (value)
                PlayerService.SetCompletedJogadaGuiada(JogadaGuiadaType.PLAYER_LIBRARY);
        }
    }

    public bool SeenTutorialScrollBookshelfDetails
    {
        get => UserDefaultsService.GetBool(SeenScrollHint);
        set => UserDefaultsService.Save(SeenScrollHint, value);
    }

    /// <summary>
    /// Reads the database only while nothing is cached. A null result is not remembered as an
    /// answer, so settings that are stored later are found by the next call.
    /// </summary>
    public static IBookLibraryConfig? GetConfig()
    {
        if (ConfigCache is not null)
            return ConfigCache;
        using var session = new Session();
        return ConfigCache = new BookLibraryConfigRepository(session).Get();
    }

    public static void UpdateConfig(BookLibraryConfig colecionalConfig)
    {
        // The database is written first. If that throws, the cache still holds the settings that
        // were valid before.
        Database.Instance.ReplaceAll([colecionalConfig]);
        ConfigCache = colecionalConfig;
    }

    public static string GetBookCoverImageKey(IBook book) => book.Id.ToString();

    public static string GetBookCoverUrl(IBook book) =>
        $"{SERVER}{ApiEndpoint.LibraryEndpoint}/GetBookCover?id={GetBookCoverImageKey(book)}";

    /// <summary>
    /// Missing settings count as a disabled library. They are looked up last, so a player ruled out
    /// by language or test group causes no read of them.
    /// </summary>
    public bool CanSeeFeature() =>
        !LanguageService.IsCurrentLanguageAsian() && GrupoABService.CanSeeCollectables() && GetConfig() is { Enabled: true };

    /// <summary>
    /// The puzzle with the number MinPuzzle has to be finished, not just reached. With MinPuzzle
    /// 20, a player at puzzle 15 gets 20 - 15 + 1 = 6, at puzzle 20 still 1, and at puzzle 21 gets
    /// 0, which unlocks. Further on the result is negative, so compare with "less than 1" and not
    /// with zero.
    /// </summary>
    public int ProgressUntilLibraryIsUnlocked() =>
        Config.MinPuzzle - PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id).NumeroDoPuzzle + 1;

    /// <summary>
    /// CanSeeFeature has to stand first: it is false without settings, and the progress calculation
    /// would throw without them.
    /// </summary>
    public bool CanUseFeature() => CanSeeFeature() && ProgressUntilLibraryIsUnlocked() < 1;

    public bool ShouldShowLibraryFeatures() => CanUseFeature() && SeenLibraryJogadaGuiada;

    public IPlayerBookLibrary? GetPlayerBookLibrary() => StoredLibrary();

    public void UpdatePlayerBookLibrary(Action<bool, Response?>? callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback?.Invoke(false, null);
            return;
        }
        Fetch(
            ApiEndpoint.UpdatePlayerBookLibrary.Url,
            PlayerService.FormOf(player),
            response =>
            {
                // The loosely typed record is written out as text again so that the parser can
                // turn it into the typed answer.
                var answer = Qson.Interface.Qson.ParseThenFromQson<Answer.UpdatePlayerBookLibrary>(
                    JsonText.Write(response.Records![0])
                )!;
                // The three conversions run before the store is touched, so an answer that cannot
                // be converted leaves the local data as it was.
                UpdateLocalLibraryInformations(
                    answer.Books!.ConvertAll(BookLibraryHelper.ToDomain),
                    answer.BookThemes!.ConvertAll(BookLibraryHelper.ToDomain),
                    BookLibraryHelper.ToDomain(answer.PlayerBookLibrary!)
                );
            },
            callback
        );
    }

    public void UpdateLocalLibraryInformations(
        List<IBook> books,
        List<IBookTheme> bookThemes,
        IPlayerBookLibrary playerBookLibrary
    ) =>
        Database.Instance.Store.Together(() =>
        {
            // The catalogue goes first because Keep looks up books won on the map in the stored
            // catalogue, and may need one that has just arrived.
            SaveCatalogue(books, bookThemes);
            Keep(playerBookLibrary);
        });

    /// <summary>Forgets what belongs to the player who leaves; the books that there are stay known.</summary>
    public void ResetLibraryInformations() =>
        Database.Instance.Store.Together(static () =>
        {
            DeleteAll<PlayerBookLibrary>();
            DeleteAll<ScheduledRevu>();
            DeleteAll<Bookstore>();
            DeleteAll<PlayerBookCollectionAccess>();
            UserDefaultsService.DeleteKey(WorldOfBookToShow);
        });

    /// <summary>Whether there is all that the library needs, or no library to see.</summary>
    public bool CheckLocalLibrary() => !CanSeeFeature() || StoredLibrary() is { } library && HasNecessaryContentLocally(library);

    /// <summary>
    /// Ids without a stored book are left out, so the result can be shorter than the request. Match
    /// by id, not by position.
    /// </summary>
    public List<IBook> GetBooks(IReadOnlyList<Guid> bookIdList, bool preserveOrder = false)
    {
        using var session = new Session();
        List<IBook> books = [.. new BookRepository(session).GetBooks(bookIdList)];
        // Join follows the order of its first sequence, here the ids. For the ids B, A, C with
        // only A and B stored, the result is B, A. An id that occurs twice gives its book twice.
        return preserveOrder
            ? [.. bookIdList.Join(books, static id => id, static book => book.Id, static (_, book) => book)]
            : books;
    }

    /// <summary>
    /// Without an argument the stored library is used; if there is none either, the list is empty.
    /// </summary>
    public List<IBook> GetLibraryBooks(IPlayerBookLibrary? library = null) =>
        GetBooks([.. Books(library ?? StoredLibrary()).Select(static book => book.Id)], preserveOrder: true);

    public IBookTheme? GetBookTheme(Guid bookThemeId)
    {
        using var session = new Session();
        return new BookThemeRepository(session).GetBookTheme(bookThemeId);
    }

    static PlayerBookLibrary? StoredLibrary()
    {
        using var session = new Session();
        return new PlayerBookLibraryRepository(session).GetMyLibrary();
    }

    /// <summary>
    /// Flattens the themes into one sequence of books. A missing library gives an empty sequence,
    /// so callers need no check for null.
    /// </summary>
    static IEnumerable<IPlayerBook> Books(IPlayerBookLibrary? library) =>
        library?.PlayerBookThemes.SelectMany(static theme => theme.PlayerBooks) ?? [];

    bool HasNecessaryContentLocally(PlayerBookLibrary library)
    {
        using var session = new Session();
        Guid[] books = [.. Books(library).Select(static book => book.Id)];
        // One missing book is enough to fail: 12 owned and 11 found gives false. The themes are
        // looked up only when the books are complete.
        return GetBooks(books).Count == books.Length
            && library.PlayerBookThemes.All(theme => new BookThemeRepository(session).GetBookTheme(theme.Id) is not null);
    }

    static void SaveCatalogue(IEnumerable<IBook> books, IEnumerable<IBookTheme> themes)
    {
        using var session = new Session();
        // The casts lead back to the stored classes, so an element of another class that
        // implements the interface throws here.
        session.SaveAll(books.Cast<Book>());
        session.SaveAll(themes.Cast<BookTheme>());
    }

    /// <summary>
    /// Puts the server's copy of the library in the place of the stored one. Of this, it keeps what the server may not know yet:
    /// solved puzzles, the Revu that they brought, and the books won on the map.
    /// </summary>
    void Keep(IPlayerBookLibrary news)
    {
        using var session = new Session();
        if (StoredLibrary() is { } stored)
        {
            news.SincronizarPuzzlesJogados(stored);
            var mapBooks = Config.BookConfig.BooksByMap.Values;
            // Remembers when each map book was acquired, so that the server's copy gets the old
            // date and not the time of this merge.
            var won = Books(stored)
                .Where(book => mapBooks.Contains(book.Id))
                .ToDictionary(static book => book.Id, static book => book.DateAcquired);
            // The catalogue supplies the theme that each won book belongs to. XP is given only if
            // AcquireBook returns true, so a book it turns down brings none.
            foreach (var book in GetBooks([.. won.Keys]))
                if (news.AcquireBook(book.BookThemeId, book.Id, won[book.Id]))
                    GiveXp(news, book);
        }
        // Applies even if no library was stored. The record is left in place, so its amount is
        // added to each new copy from the server for as long as it exists.
        if (new ScheduledRevuRepository(session).Get() is { } earned)
            news.IncrementRevu(earned.RevuResgatadosOffline);
        // Comes last, because the stored library is the source of the merge until here.
        session.ReplaceAll([(PlayerBookLibrary)news]);
    }

    /// <summary>
    /// Takes over the record of a good answer, then calls back: without one, with a text that tells support what went wrong.
    /// </summary>
    static void Ask<T>(ApiEndpoint endpoint, WebForm form, Player? player, Action<T> take, Action<bool, string?> callback) =>
        Post<T>(endpoint, form, (answer, supportCode) =>
        {
            supportCode?.SetApiEndpoint(endpoint);
            // The checks stop at the first that fails, so take runs only for a good answer that
            // still concerns the current player. If another player has come in while the request
            // was under way, nothing is taken over and the callback gets false. A null player
            // skips that check.
            var taken =
                !answer.Fail()
                && (player is null || PlayerService.IsCurrent(player))
                && ServiceResponseHelper.TryTake(nameof(LibraryService), () => take(answer.Records![0]), endpoint.Url);
            // Success carries no text. Otherwise the support code is used, or the endpoint's own
            // code if there is none.
            callback(taken, taken ? null : supportCode?.Code() ?? Error(endpoint));
        });

    static string Error(ApiEndpoint endpoint) => $"{endpoint.Code}";
}
