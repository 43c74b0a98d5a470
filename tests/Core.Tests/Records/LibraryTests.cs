/*
 * Checks the player's book library: acquiring books, rising in level, the daily change of the
 * store and the mark for new books on a shelf. Tests that depend on the time set the shared clock
 * through SetClock before they use the store or register an access.
 */
namespace Quorvel.Pelliwick.Tests.Records;

using Quorvel.Pelliwick.Domain.BookLibrary;

public sealed class LibraryTests
{
    static readonly Guid Space = Guid.NewGuid(),
        Sea = Guid.NewGuid(),
        Comets = Guid.NewGuid();

    [Fact]
    public void A_book_is_acquired_once()
    {
        var library = new PlayerBookLibrary();
        Assert.True(library.AcquireBook(Sea, Guid.NewGuid()));
        Assert.True(library.AcquireBook(Space, Comets));
        Assert.False(library.AcquireBook(Space, Comets));
        // Themes keep the order in which their first book came, and the refused repeat leaves one
        // book in Space.
        Assert.Equal([Sea, Space], [library.PlayerBookThemes[0].Id, library.PlayerBookThemes[1].Id]);
        Assert.Single(library.PlayerBookThemes[1].PlayerBooks);
    }

    [Theory]
    [InlineData(99, 1)]
    [InlineData(100, 2)]
    [InlineData(299, 2)]
    [InlineData(300, 3)]
    public void The_level_rises_when_its_threshold_is_reached(int xp, int level)
    {
        var library = new PlayerBookLibrary();
        // The level is the number of thresholds reached: 99 passes only 0, while 100 passes two.
        library.IncrementXp(xp, [0, 100, 300]);
        Assert.Equal(level, library.Level);
    }

    [Fact]
    public void The_store_changes_and_gives_again_at_local_midnight()
    {
        var evening = new DateTime(2026, 3, 10, 23, 59, 0, DateTimeKind.Local);
        SetClock(evening);
        // The earliest possible date stands well before today, so the gift is open at the start.
        var store = new Bookstore([], [], DateTime.MinValue);
        Assert.True(store.CanRedeemFreeRevu());
        store.RedeemedFreeRevu();
        Assert.False(store.CanRedeemFreeRevu());
        Assert.False(store.IsExpired());

        // Two minutes after 23:59 is 00:01 of the next local day, though far less than 24 hours
        // have gone by.
        SetClock(evening.AddMinutes(2));
        Assert.True(store.CanRedeemFreeRevu());
        Assert.True(store.IsExpired());
    }

    [Fact]
    public void Only_a_single_book_is_new_on_a_shelf_never_seen()
    {
        var day = new DateTime(2026, 3, 10, 12, 0, 0, DateTimeKind.Utc);
        PlayerBook first = new(Comets, day),
            second = new(Guid.NewGuid(), day.AddDays(1));
        Assert.True(Shelf(1, first).HasNewBook);
        Assert.False(Shelf(1, first, second).HasNewBook);

        // The access has to be later than the date of the book, so the clock is set an hour after
        // it.
        SetClock(day.AddHours(1));
        var shelf = Shelf(1, first);
        shelf.CollectionAccess.RegisterNewAccess();
        Assert.False(shelf.HasNewBook);
        Assert.Equal(["Space", "Space 2"], [shelf.Name, Shelf(2).Name]);
    }

    [Fact]
    public void A_shelf_compares_all_its_dates_in_one_time()
    {
        var day = new DateTime(2026, 3, 10, 12, 0, 0, DateTimeKind.Utc);
        Assert.Equal(day, new PlayerBook(Comets, day.ToLocalTime()).DateAcquired);
        // A date without a kind is taken as UTC and keeps its hours, while a local one is
        // converted.
        Assert.Equal(day, new PlayerBook(Comets, DateTime.SpecifyKind(day, DateTimeKind.Unspecified)).DateAcquired);
    }

    static PlayerBookCollection Shelf(int index, params PlayerBook[] books) =>
        new("Space", index, Space, books, 10, new PlayerBookCollectionAccess(Space, index, books));

    /// <summary>
    /// The handler is static and stays in place after the test, until the next call replaces it.
    /// </summary>
    static void SetClock(DateTime time) => DateTimeProvider.UtcNowHandler = () => time.ToUniversalTime();
}
