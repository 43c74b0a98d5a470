/*
 * Tests the library's money, bookstore and prize books through LibraryService against the game
 * server that LibraryGame starts. The small helpers turn callbacks into return values by playing
 * frames until an answer is there, so the tests read as a sequence of steps. Connection and clock
 * are changed midway to cover solving offline, the daily gift and the next day's shop.
 */
namespace Quorvel.Pelliwick.Tests.Library;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;

public sealed class BookstoreTests : LibraryGame
{
    /// <summary>
    /// Marks the guided tour as already seen, so that the tests start with the ordinary library.
    /// </summary>
    public BookstoreTests() => Library.SeenLibraryJogadaGuiada = true;

    bool Synchronise()
    {
        bool? told = null;
        Library.SincronizarRevu(callback: (ok, _) => told = ok);
        Game.Player.PlayUntil(() => told is not null);
        return told!.Value;
    }

    IBookstore Store()
    {
        (bool Ok, IBookstore? Store)? answer = null;
        Library.GetBookStore((ok, _, store) => answer = (ok, store));
        Game.Player.PlayUntil(() => answer is not null);
        Assert.True(answer!.Value.Ok);
        return answer.Value.Store!;
    }

    (bool Ok, bool Duplicate) Buy(Guid book)
    {
        (bool, bool)? answer = null;
        Library.BuyBook(book, (ok, duplicate, _, _) => answer = (ok, duplicate));
        Game.Player.PlayUntil(() => answer is not null);
        return answer!.Value;
    }

    bool CollectGift()
    {
        bool? answer = null;
        Library.RedeemFreeRevu((ok, _) => answer = ok);
        Game.Player.PlayUntil(() => answer is not null);
        return answer!.Value;
    }

    [Fact]
    public void Solved_puzzles_pay_once_each_also_those_solved_without_a_connection()
    {
        var start = Revu;
        var paid = new List<int>();
        for (var solved = 1; solved <= 70; solved++)
        {
            // Offline from puzzle 15 to 54. The synchronisations at 15 and 18 still succeed, since
            // the pay for puzzle 10 was settled at 12 and nothing is waiting. From 21 they fail,
            // because the pay for puzzle 20 cannot be delivered, until the connection is back at
            // 55.
            if (solved is 15 or 55)
                GoOnline(solved == 55);
            var before = Revu;
            Library.AtualizarRevuNoPuzzleComplete();
            if (Revu > before)
                paid.Add(solved);
            // Sometimes the next puzzle is solved before the server has answered.
            if (solved % 3 == 0)
                Assert.Equal(solved is < 20 or >= 55, Synchronise());
        }
        // Six payments of 50 make the 300 checked below.
        Assert.Equal([5, 10, 20, 30, 50, 70], paid);
        Assert.True(Synchronise());
        Assert.Equal(start + 300, Revu);
        // Nothing may stay scheduled after a successful synchronisation, or it would be sent
        // again.
        Assert.Empty(Database.Instance.GetCollection<ScheduledRevu>().FindAll());
        // Fetches the library anew, so the next line compares the server's totals and not just the
        // local count.
        Assert.True(Ask(Library.UpdatePlayerBookLibrary));
        Assert.Equal((start + 300, 70), (Revu, Library.GetPlayerBookLibrary()!.PuzzlesJogadosTotal));
    }

    [Fact]
    public void Revu_whose_receipt_was_lost_are_not_paid_again()
    {
        var start = Revu;
        for (var solved = 1; solved <= 5; solved++)
            Library.AtualizarRevuNoPuzzleComplete();
        Assert.True(Synchronise());
        // Puts a settled payment back in the queue, as if the server had paid but its answer never
        // arrived. The second synchronisation must succeed without raising the balance.
        Database.Instance.Save(new ScheduledRevu(50));
        Assert.True(Synchronise());
        Assert.Equal(start + 50, Revu);
    }

    [Fact]
    public void A_gift_a_day_buys_a_first_book_and_the_library_grows()
    {
        var store = Store();
        Assert.InRange(store.Books.Count, 3, 9);
        // The themes sent along are exactly those the books on offer use, without repeats.
        Assert.Equal(
            store.Books.Select(static book => book.BookThemeId).Distinct().Order(),
            store.BookThemes.Select(static theme => theme.Id).Order()
        );
        var book = store.Books[0];
        // Refused while the player has no Revu; the tutorial book on the next line is not for sale
        // either.
        Assert.Equal((false, false), Buy(book.Id));
        Assert.Equal((false, false), Buy(Library.GetTutorialBooks()[0].Id));
        Assert.Equal([true, false], [CollectGift(), CollectGift()]);
        Assert.Equal(100, Revu);
        // The first purchase spends the 100 of the gift. Repeating it reports success with the
        // duplicate flag and charges nothing, so the balance below is 0.
        Assert.Equal((true, false), Buy(book.Id));
        Assert.Equal((true, true), Buy(book.Id));
        Assert.Equal(
            (0, 30, 2, 3),
            (Revu, Library.GetPlayerBookLibrary()!.Xp, Library.GetPlayerBookLibrary()!.Level, Library.GetLibraryBooks().Count)
        );
        Assert.Contains(book.Id, Store().OwnedBooks);
        Assert.False(Library.ShouldShowBookstoreNotification());

        // One minute past the next midnight, when a new gift and a new set of books are due. This
        // gift is 60, where the first was 100.
        Game.Clock.Now = DateTimeProvider.Today.AddDays(1).AddMinutes(1);
        Assert.True(Library.ShouldShowBookstoreNotification() && Library.CanCollectFreeRevu());
        var next = Store();
        Assert.Empty(next.Books.Select(static book => book.Id).Intersect(store.Books.Select(static book => book.Id)));
        Assert.Equal((true, 60), (CollectGift(), Revu));
    }

    [Fact]
    public void The_book_of_a_world_and_its_cover_are_there_before_it_is_won()
    {
        // The download must finish while there is a connection; everything after GoOnline(false)
        // has to work from what is stored.
        Library.DownloadCurrentMapBookIfNeeded();
        var book = LibraryService.GetConfig()!.BookConfig.BooksByMap[1];
        Game.Player.PlayUntil(() => ImageDownloadService.KeyInCache($"{book}"));
        GoOnline(false);
        Database.Instance.Save(new Progresso(LanguageService.GetLanguage()!.Id) { Mundo = 2 });
        Assert.True(Library.WinBookOnWorldComplete(1));
        Sprite? cover = null;
        // No frame is played before the assertion, so a cached cover must be delivered during the
        // call itself.
        ImageDownloadService.LoadImage($"{book}", null, (sprite, _) => cover = sprite);
        Assert.Equal(480, cover!.Size.X);
    }
}
