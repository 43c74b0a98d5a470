/*
 * Holds the colours and fills that the library's templates share, and builds the parts used in
 * several places: the building, a book's cover and the level bar. Each method makes a new tree at
 * the given place and returns the view on it, through which the caller fills in what is still
 * empty.
 */
namespace Quorvel.Pelliwick.Controller.BookLibrary;

using Quorvel.Pelliwick.Util.UI;
using Quorvel.Pelliwick.View.BookLibrary;

/// <summary>The things of which the library consists.</summary>
public static partial class LibraryTemplates
{
    static readonly SkiaSharp.SKColor LipWood = Colours.Parse("#8a4630");

    /// <summary>
    /// Initializers of static fields in other parts of this class must not read these, as C# sets
    /// no order between the parts.
    /// </summary>
    static readonly Fill Niche = Fill.Down("#2a0b80", "#3b16a0"),
        Room = Fill.Down("#4a1fb8", "#23087a"),
        Wood = Fill.Down("#ffcf98", "#d98a55");

    /// <summary>How far up in its picture the building stands.</summary>
    const float Ground = 0.1f;

    /// <summary>Where each part of the building stands, from back to front.</summary>
    static readonly (string Name, Place Place)[] Parts =
    [
        ("antenna", Place.At(112, 117, 137, 364)),
        ("observatory", Place.At(201, 35, 238, 438)),
        ("storage", Place.At(5, 330, 116, 204)),
        ("battery", Place.At(514, 385, 126, 146)),
        ("generator", Place.At(411, 334, 136, 167)),
        ("laboratory", Place.At(103, 337, 120, 164)),
        ("base", Place.At(199, 166, 242, 324)),
        ("entrance", Place.At(216, 343, 208, 174)),
    ];

    /// <summary>The building on its planet, 640 × 560, scaled into the place.</summary>
    public static PlayerLibraryImageView Building(Place place)
    {
        var parts = new Dictionary<string, LibraryEvolutionImageView>();
        var scaler = new UIScaler();
        var picture = new Element("Picture", Place.Centre(640, 560)) { scaler };
        // Scaling turns about a point in the middle and 56 above the lower edge (0.1 × 560), so
        // the building grows up from its ground and does not sink into it.
        var growth = new Element("Growth", Place.Fill.About(0.5f, Ground));
        picture.Add(growth);
        foreach (var (name, where) in Parts)
        {
            // Juts out by 40 on each side of the part, so that the light shows around it.
            var glow = new Picture { Sprite = "library/glow", Touchable = false }.On("Glow", Place.Inset(-40));
            var part = parts[name] = new()
            {
                Normal = new() { Touchable = false },
                Glow = glow,
            };
            // The name is also the key in the dictionary, so it must occur only once in Parts.
            growth.Add(new Element(name, where) { part.Normal, glow, part });
        }
        var building = new PlayerLibraryImageView
        {
            UiScaler = scaler,
            Growth = growth,
            Parts = parts,
        };
        _ = new Element("LibraryImage", place) { picture, building };
        return building;
    }

    /// <summary>A book's cover; an empty one until it is loaded.</summary>
    public static BookView Cover(Place place)
    {
        var cover = new BookView
        {
            Image = new()
            {
                Sprite = "library/covers/empty",
                KeepAspect = true,
                Touchable = false,
            },
        };
        _ = new Element("Cover", place) { cover.Image, cover };
        return cover;
    }

    /// <summary>
    /// Kit makes the bar and gives back its two moving parts; the view joins them and sits on the
    /// bar itself.
    /// </summary>
    public static LevelBarView Level(Place place)
    {
        var bar = Kit.LevelBar("LevelBar", place, out var progress, out var level);
        var view = new LevelBarView { Level = level, ProgressBar = progress };
        bar.Add(view);
        return view;
    }
}
