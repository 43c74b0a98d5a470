/*
 * Shapes the server's answers about the library: its current state, a new store offer, a purchase,
 * redeemed revu and the book of a world. Three of them bring a PlayerBookLibrary along with the
 * result.
 */
namespace Quorvel.Pelliwick.Service.Model.BookLibrary;

using Quorvel.Service.Model.Interface;

public sealed class UpdatePlayerBookLibrary : IModel
{
    public PlayerBookLibrary? PlayerBookLibrary { get; set; } = new();

    /// <summary>All that the library names.</summary>
    public List<Book>? Books { get; set; } = [];

    public List<BookTheme>? BookThemes { get; set; } = [];
}

/// <summary>
/// The lists start as null, unlike those of UpdatePlayerBookLibrary, and BookLibraryHelper needs
/// both filled before it can build a Bookstore.
/// </summary>
public sealed class NewStore : IModel
{
    public List<Book>? Books { get; set; }
    public List<BookTheme>? Themes { get; set; }
}

public sealed class BuyBookResult : IModel
{
    public Book? NewBook { get; set; }

    /// <summary>The player had it already.</summary>
    public bool LivroDuplicado { get; set; }

    public PlayerBookLibrary? PlayerBookLibrary { get; set; }
}

public sealed class RedeemRevu : IModel
{
    public PlayerBookLibrary? PlayerBookLibrary { get; set; }
}

/// <summary>The book of a world, and its theme.</summary>
public sealed class MapBook : IModel
{
    public Book? Book { get; set; }
    public BookTheme? BookTheme { get; set; }
}
