/*
 * Decides how the back of a book looks from its rarity and a colour number. GetBookSide picks the
 * pictures and the colour list of the rarity, and GetBookColor picks the colour from that list.
 * BookSideView draws the result, using Default unless it is given other properties, and switches
 * off each layer whose sprite is null.
 */
namespace Quorvel.Pelliwick.View.BookLibrary;

using System.Globalization;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using SkiaSharp;
using Log = Quorvel.Logging.Log;

/// <summary>The pictures of a book's back, which lie on each other; those above the background may be missing.</summary>
public sealed record BookSprite(Sprite BackgroundSprite, Sprite? TopSprite, Sprite? MiddleSprite, Sprite? BottomSprite);

/// <summary>The back of one book: its pictures, and the colour of its cloth.</summary>
public sealed record BookSide(BookSprite Sprite, SKColor Color);

/// <summary>How the backs of the books look, by their rarity.</summary>
public sealed class BookSideProperties
{
    /// <summary>
    /// Built once and shared, so the picture service must be able to answer when this class is
    /// first used.
    /// </summary>
    public static BookSideProperties Default { get; } =
        new()
        {
            CommonSprite = Drawn("common"),
            CommonColor = Colours("#f8646c", "#ff9f2e", "#2fc48c", "#3bb0f5", "#9470f0"),
            RareSprite = Drawn("rare"),
            RareColor = Colours("#e83f92", "#ee6a2a", "#0fa39a", "#2f6fe8", "#6a3fe0"),
            EpicSprite = Drawn("epic"),
            EpicColor = Colours("#a31a4e", "#98400f", "#0b7060", "#1f3fae", "#4a16a8"),
        };

    public required BookSprite CommonSprite { get; init; }

    /// <summary>
    /// A colour number is a position in this list, so a new order would recolour books; new colours
    /// belong at the end.
    /// </summary>
    public required IReadOnlyList<SKColor> CommonColor { get; init; }

    public required BookSprite RareSprite { get; init; }

    public required IReadOnlyList<SKColor> RareColor { get; init; }

    public required BookSprite EpicSprite { get; init; }

    public required IReadOnlyList<SKColor> EpicColor { get; init; }

    public static BookSide GetBookColor(BookSprite bookSprite, IReadOnlyList<SKColor> sideColors, int color)
    {
        // With five colours, 0 to 4 are taken as they are, while -1 or 5 is logged and gets the
        // first colour.
        if (color >= 0 && color < sideColors.Count)
            return new(bookSprite, sideColors[color]);
        Log.I(nameof(BookSideProperties), string.Create(CultureInfo.InvariantCulture, $"Nao existe esta cor {color}"));
        // Each list needs at least one colour, as an empty one throws here.
        return new(bookSprite, sideColors[0]);
    }

    /// <summary>
    /// An undefined rarity looks like a common one. Unlike an unknown colour, an unknown rarity has
    /// no fallback and throws.
    /// </summary>
    public BookSide GetBookSide(BookRarity rarity, int color) =>
        rarity switch
        {
            BookRarity.Undefined or BookRarity.Common => GetBookColor(CommonSprite, CommonColor, color),
            BookRarity.Rare => GetBookColor(RareSprite, RareColor, color),
            BookRarity.Epic => GetBookColor(EpicSprite, EpicColor, color),
            _ => throw new ArgumentOutOfRangeException(nameof(rarity), "Nao foi possivel"),
        };

    static BookSprite Drawn(string rarity) =>
        new(Layer(rarity, "background"), Layer(rarity, "top"), Layer(rarity, "middle"), Layer(rarity, "bottom"));

    /// <summary>
    /// The rarity and the layer form the key: rare and top give library/spines/layers/rare-top. A
    /// new rarity needs its pictures under such names.
    /// </summary>
    static Sprite Layer(string rarity, string name) => Pictures.Get($"library/spines/layers/{rarity}-{name}");

    static SKColor[] Colours(params string[] colours) => Array.ConvertAll(colours, Engine.Colours.Parse);
}
