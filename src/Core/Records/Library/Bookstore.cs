/*
 * Keeps one day's offer of books, the ids bought from it and the time of the last free revu. The
 * constructor fills the lists and sets the end of the offer; IsExpired and TimeRemaining then
 * measure it against DateTimeProvider. BoughtBook and RedeemedFreeRevu only record the event, and
 * charge or credit nothing here.
 */
namespace Quorvel.Pelliwick.Domain.BookLibrary;

using System.Text.Json.Serialization;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;

public sealed class Bookstore : IBookstore
{
    public Bookstore() { }

    public Bookstore(List<IBook> books, List<IBookTheme> bookThemes, DateTime lastFreeRevuRedeemedDate)
    {
        (_books, _bookThemes, LastFreeRevuRedeemedDate) = (books, bookThemes, lastFreeRevuRedeemedDate);
        SetupExpirationDate();
    }

    public Guid Id { get; private set; } = OnlyRecord.Id;

    [JsonInclude]
    List<IBook> _books { get; set; } = [];

    [JsonInclude]
    List<Guid> _ownedBooks { get; set; } = [];

    [JsonInclude]
    List<IBookTheme> _bookThemes { get; set; } = [];

    public IReadOnlyList<IBook> Books => _books.AsReadOnly();
    public IReadOnlyList<Guid> OwnedBooks => _ownedBooks.AsReadOnly();
    public IReadOnlyList<IBookTheme> BookThemes => _bookThemes.AsReadOnly();

    /// <summary>The local midnight at which the offer ends.</summary>
    public DateTime ExpirationDate { get; private set; }

    public DateTime LastFreeRevuRedeemedDate { get; private set; }
    /// <summary>
    /// Turns negative once the end has passed.
    /// </summary>
    public TimeSpan TimeRemaining => ExpirationDate - DateTimeProvider.Now;

    /// <summary>
    /// Set at 15:00, the offer has nine hours left.
    /// </summary>
    public void SetupExpirationDate() => ExpirationDate = DateTimeProvider.Today.AddDays(1);

    /// <summary>
    /// The second test catches a clock that was turned back: the end is set at most one midnight
    /// ahead, so an end beyond tomorrow's midnight means that today is now an earlier day.
    /// </summary>
    public bool IsExpired() => ExpirationDate < DateTimeProvider.Now || ExpirationDate > DateTimeProvider.Today.AddDays(1);

    public bool CanRedeemFreeRevu() => DateTimeProvider.IsNewDaySince(LastFreeRevuRedeemedDate);

    public void RedeemedFreeRevu() => LastFreeRevuRedeemedDate = DateTimeProvider.Now;

    public void BoughtBook(Guid bookId) => _ownedBooks.Add(bookId);
}
