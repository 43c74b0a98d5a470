/*
 * Models a book and the theme that groups books, both with their names by language. The book
 * stores its rarity and spine as integers in private properties that are marked for the JSON
 * serializer, and computes the enums from them on each read.
 */
namespace Quorvel.Pelliwick.Domain.BookLibrary;

using System.Text.Json.Serialization;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;

public sealed class Book : IBook
{
    public Book() { }

    public Book(
        Guid id,
        Dictionary<string, string> names,
        string privateName,
        Guid bookThemeId,
        BookRarity rarity,
        BookSpine spine
    ) => (Id, Names, PrivateName, BookThemeId, _rarity, _spine) = (id, names, privateName, bookThemeId, (int)rarity, (int)spine);

    public Guid Id { get; private set; }
    public Dictionary<string, string> Names { get; private set; } = [];
    public string PrivateName { get; private set; } = "";
    public Guid BookThemeId { get; private set; }

    /// <summary>
    /// The attribute is needed because System.Text.Json passes over private properties by default;
    /// without it a loaded book would fall back to 0, which is Undefined.
    /// </summary>
    [JsonInclude]
    int _rarity { get; set; }

    [JsonInclude]
    int _spine { get; set; }

    public BookRarity Rarity => (BookRarity)_rarity;
    public BookSpine Spine => (BookSpine)_spine;

    /// <summary>
    /// Throws KeyNotFoundException for a language that Names does not hold.
    /// </summary>
    public string Name(string languageCode) => Names[languageCode];
}

public sealed class BookTheme : IBookTheme
{
    public BookTheme() { }

    public BookTheme(Guid id, Dictionary<string, string> names, string privateName) =>
        (Id, Names, PrivateName) = (id, names, privateName);

    public Guid Id { get; private set; }
    public Dictionary<string, string> Names { get; private set; } = [];
    public string PrivateName { get; private set; } = "";

    public string Name(string languageLocale) => Names[languageLocale];
}
