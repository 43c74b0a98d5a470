namespace Quorvel.Pelliwick.Domain.Interface.BookLibrary;

using Quorvel.DataMapper.Interface;

public interface IPlayerBook : IAggregate
{
    DateTime DateAcquired { get; }
}

/// <summary>The player's books of one theme.</summary>
public interface IPlayerBookTheme : IAggregate
{
    IReadOnlyList<IPlayerBook> PlayerBooks { get; }

    /// <summary>False when the player has the book already.</summary>
    /// <param name="dateAcquired">In UTC; now, where none is given.</param>
    bool AcquireBook(Guid bookId, DateTime? dateAcquired = null);
}

public interface IPlayerBookLibrary : IRoot
{
    int Xp { get; }
    int Level { get; }
    IReadOnlyList<IPlayerBookTheme> PlayerBookThemes { get; }

    /// <summary>The money of the library.</summary>
    int Revu { get; }

    int PuzzlesJogadosTotal { get; }

    void IncrementRevu(int revu);
    void IncrementPuzzlesJogados();

    /// <summary>Keeps the larger count of solved puzzles.</summary>
    void SincronizarPuzzlesJogados(IPlayerBookLibrary prevLibrary);

    /// <summary>False when the player has the book already.</summary>
    bool AcquireBook(Guid bookThemeId, Guid bookId, DateTime? dateAcquired = null);

    void IncrementXp(int xp, IReadOnlyList<int> minXpForLevel);
}
