/*
 * Keeps a player's progress (experience, level and counters) together with the books acquired,
 * grouped by theme. A PlayerBookLibrary holds the themes, a PlayerBookTheme its books, and a
 * PlayerBook an id with the date of acquisition. AcquireBook goes down this chain, and the theme
 * decides whether the book is new. Setters are private, so callers change the state through the
 * methods.
 */
namespace Quorvel.Pelliwick.Domain.BookLibrary;

using System.Text.Json.Serialization;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;

public sealed class PlayerBookLibrary : IPlayerBookLibrary
{
    public PlayerBookLibrary() { }

    public PlayerBookLibrary(int xp, int level, List<IPlayerBookTheme> themes, int revu, int puzzlesJogadosTotal)
    {
        ArgumentNullException.ThrowIfNull(themes);
        (Xp, Level, _playerBookThemes, Revu, PuzzlesJogadosTotal) = (xp, level, themes, revu, puzzlesJogadosTotal);
    }

    public Guid Id { get; private set; } = OnlyRecord.Id;
    public int Xp { get; private set; }
    public int Level { get; private set; } = 1;

    /// <summary>
    /// The property is private, so System.Text.Json needs the attribute to include it.
    /// </summary>
    [JsonInclude]
    List<IPlayerBookTheme> _playerBookThemes { get; set; } = [];

    public IReadOnlyList<IPlayerBookTheme> PlayerBookThemes => _playerBookThemes.AsReadOnly();
    public int Revu { get; private set; }
    public int PuzzlesJogadosTotal { get; private set; }

    /// <summary>How many levels, from the first on, the experience reaches.</summary>
    public static int LevelForXp(int xp, IReadOnlyList<int> minXpForLevel) =>
        minXpForLevel.TakeWhile(least => least <= xp).Count();

    public void IncrementRevu(int revu) => Revu += revu;

    public void IncrementPuzzlesJogados() => PuzzlesJogadosTotal++;

    /// <summary>
    /// Takes the larger total, so a repeated call changes nothing: 12 here and 9 there stays 12.
    /// </summary>
    public void SincronizarPuzzlesJogados(IPlayerBookLibrary prevLibrary) =>
        PuzzlesJogadosTotal = Math.Max(PuzzlesJogadosTotal, prevLibrary.PuzzlesJogadosTotal);

    public bool AcquireBook(Guid bookThemeId, Guid bookId, DateTime? dateAcquired = null)
    {
        var theme = _playerBookThemes.Find(own => own.Id == bookThemeId);
        // The first book of a theme creates the theme too; its list is empty then, so the call
        // below returns true.
        if (theme is null)
            _playerBookThemes.Add(theme = new PlayerBookTheme(bookThemeId, []));
        return theme.AcquireBook(bookId, dateAcquired);
    }

    public void IncrementXp(int xp, IReadOnlyList<int> minXpForLevel)
    {
        Xp += xp;
        // Counted anew from the total: thresholds 0, 100, 250 and a total of 120 give level 2.
        // Counting stops at the first threshold above the total, so the list must ascend.
        Level = LevelForXp(Xp, minXpForLevel);
    }
}

public sealed class PlayerBookTheme : IPlayerBookTheme
{
    public PlayerBookTheme() { }

    public PlayerBookTheme(Guid id, List<IPlayerBook> playerBooks)
    {
        ArgumentNullException.ThrowIfNull(playerBooks);
        (Id, _playerBooks) = (id, playerBooks);
    }

    public Guid Id { get; private set; }

    [JsonInclude]
    List<IPlayerBook> _playerBooks { get; set; } = [];

    public IReadOnlyList<IPlayerBook> PlayerBooks => _playerBooks.AsReadOnly();

    public bool AcquireBook(Guid bookId, DateTime? dateAcquired = null)
    {
        // A book already owned keeps its first date, and false tells that nothing was added.
        if (_playerBooks.Exists(own => own.Id == bookId))
            return false;
        _playerBooks.Add(new PlayerBook(bookId, dateAcquired ?? DateTimeProvider.UtcNow));
        return true;
    }
}

public sealed class PlayerBook : IPlayerBook
{
    public PlayerBook() { }

    public PlayerBook(Guid id, DateTime dateAcquired) => (Id, DateAcquired) = (id, TimeUtil.ServerDateInUtc(dateAcquired));

    public Guid Id { get; private set; }
    public DateTime DateAcquired { get; private set; }
}
