/*
 * Carries books, themes and the player's holdings as the server sends them, with rarity and spine
 * as raw integers. BookLibraryHelper turns them into the domain classes of the same names. The
 * player's entries refer to books and themes by Guid only.
 */
namespace Quorvel.Pelliwick.Service.Model.BookLibrary;

using Quorvel.Service.Model.Interface;

public sealed class Book : IModel
{
    public Guid Id { get; set; }

    /// <summary>By the short code of the language.</summary>
    public Dictionary<string, string>? Name { get; set; } = [];

    public string? PrivateName { get; set; } = "";
    public int Rarity { get; set; }
    public Guid BookThemeId { get; set; }
    /// <summary>
    /// May include the hundreds of the rarity; BookLibraryHelper keeps the remainder by 100, so 102
    /// becomes Type2.
    /// </summary>
    public int Spine { get; set; }
}

public sealed class BookTheme : IModel
{
    public Guid Id { get; set; }
    public Dictionary<string, string>? Name { get; set; } = [];
    public string? PrivateName { get; set; } = "";
}

public sealed class PlayerBook : IModel
{
    public Guid Book { get; set; }
    public DateTime DateAcquired { get; set; }
}

public sealed class PlayerBookTheme : IModel
{
    public Guid BookTheme { get; set; }
    public List<PlayerBook>? PlayerBooks { get; set; } = [];
}

public sealed class PlayerBookLibrary : IModel
{
    public int Xp { get; set; }
    public int Level { get; set; }
    public List<PlayerBookTheme>? PlayerBookThemes { get; set; } = [];
    public int Revu { get; set; }
    public int PuzzlesJogadosTotal { get; set; }
}
