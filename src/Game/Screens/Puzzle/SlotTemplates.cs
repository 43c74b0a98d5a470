/*
 * Assembles the cells of the board and the effects shown over them from pictures, labels and
 * particles. Most methods follow one pattern: create the parts, hand them to a controller, put
 * both into a new element and return the controller, through which the element is reached. Cell
 * scales its content to the requested width itself, while overlays, flights and explosions come in
 * the basic size and are scaled by whoever places them. The particles mostly wait for their
 * controller to play them; those of Column start by themselves.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using SkiaSharp;

/// <summary>Cells, and what flies and sparkles over them. All are drawn for a cell of 68 × 76 and scaled to theirs.</summary>
public static class SlotTemplates
{
    /// <summary>
    /// Taken from SlotController, so that its ScaledX and ScaledY agree with the size the parts are
    /// drawn for.
    /// </summary>
    static readonly Vector2 Size = new(SlotController.DEFAULT_WIDTH, SlotController.DEFAULT_HEIGHT);
    static readonly Sprite[] Stars = ["particles/star", "particles/round-star"];
    static readonly SKColor[] Party =
    [
        Colour.Yellow,
        Colour.Sky,
        Colour.Pink,
        Colours.Parse("#18d098"),
        Colour.Orange,
        Colour.Paper0,
    ];

    /// <summary>
    /// Only the width is chosen; the height follows in proportion. The returned cell is blank and
    /// unlinked until its Setup is called.
    /// </summary>
    public static SlotController Cell(float width, bool asian)
    {
        var letter = CellLetter(asian);
        var image = new Picture { Sprite = "puzzle/cell-normal" };
        // Centred under the letter: 22 + 24 + 22 = 68.
        var cursor = new Element("Cursor", Place.At(22, 57, 24, 4))
        {
            new Box
            {
                Fill = "#c98500",
                Radius = 2,
                Touchable = false,
            },
        };
        // The pivot is the middle of the lower edge, so a face that is squashed on landing stays
        // on the ground instead of shrinking towards its middle.
        var face = new Element("Face", Place.Fill.About(0.5f, 0)) { image, letter, cursor };
        // A sibling of the face and not its child: hops and shakes do not carry the sparkles
        // along.
        var sparkles = Sparkles(Colour.Yellow, Colour.Orange).Hidden();
        var cell = new SlotController
        {
            Image = image,
            Letter = letter,
            Cursor = cursor,
            Face = face,
            ParticlePropagado = sparkles,
        };
        var button = new Clickable();
        button.PressChanged += cell.Press;
        // The controller is looked up at each tap, because it is set only later by Setup; until
        // then a tap does nothing.
        button.Clicked += () => cell.PuzzleController?.OnSlotClick(cell);
        // A width of 51 gives 0.75 and a height of 57.
        var scale = width / Size.X;
        // The outer element has the real size, which the row's layout works with, while the inner
        // one keeps 68 × 76 and is scaled. The button lies outside the scaled part, so its touch
        // area has the real size and stays still while the face gives way.
        _ = new Element("Slot", Place.Centre(width, Size.Y * scale))
        {
            new Element("Scaled", Sized) { face, sparkles }.Do(scaled => scaled.Scale = new(scale)),
            button,
            cell,
        };
        return cell;
    }

    /// <summary>A copy of a cell that lights up over it.</summary>
    public static SlotAnimationController Overlay()
    {
        var letter = CellLetter(asian: false);
        letter.Colour = Colour.LetterRight;
        // Reaches 18 beyond the cell on each side: (104 - 68) / 2 and (112 - 76) / 2.
        var halo = new Picture
        {
            Sprite = "puzzle/cell-halo",
            Touchable = false,
            Alpha = 0,
        }.On("Halo", Place.Centre(104, 112));
        var burst = new Picture
        {
            Sprite = "puzzle/cell-burst",
            Touchable = false,
            Alpha = 0,
        }.On("Burst", Place.Centre(120, 120));
        // Alpha 0 keeps the overlay unseen until one of the StartAnimar methods fades it in or
        // sets it visible.
        var (group, image) = (new Group { Alpha = 0 }, new Picture { Sprite = "puzzle/cell-glow", Touchable = false });
        // The group sits beside image and letter in this element, so that the controller can fade
        // both with one alpha.
        var tile = new Element("Tile", Place.Fill) { group, image, letter };
        // Played only by StartAnimarCorretoBurst; the wave and the final sweep do without them.
        var sparks = new Particles
        {
            Sprites = Stars,
            Duration = 0.1f,
            Bursts = [(0, 10)],
            Outwards = true,
            Direction = (-20, 20),
            Shape = ParticleShape.Oval,
            ShapeScale = new(50, 56),
            Speed = (90, 220),
            SpeedOverLife = [1, 0.3f, 0.1f],
            Lifetime = (0.4f, 0.8f),
            Size = (10, 20),
            SizeOverLife = [0, 1, 0.8f, 0],
            Spin = (-200, 200),
            Gravity = 160,
            Colours = Party,
        }.On("Sparks", Place.Fill);
        var overlay = new SlotAnimationController
        {
            Tile = group,
            Image = image,
            Letter = letter,
            Halo = halo,
            Burst = burst,
            Sparks = sparks,
        };
        _ = new Element("SlotAnimation", Sized) { halo, tile, burst, sparks, overlay };
        return overlay;
    }

    /// <summary>A letter on its way to another cell.</summary>
    public static SlotPropagacaoController Flight()
    {
        var letter = CellLetter(asian: false);
        letter.Colour = Colour.LetterRight;
        // The pivot is the middle of the right edge. At angle 0, a flight to the right, the
        // picture therefore stretches to the left, behind the letter, and it turns about the
        // letter in other directions.
        var trail = new Picture
        {
            Sprite = "puzzle/letter-trail",
            Touchable = false,
            Alpha = 0,
        }.On("Trail", Place.Centre(78, 60).About(1, 0.5f));
        var group = new Group();
        var tile = new Element("Tile", Place.Fill)
        {
            group,
            new Picture { Sprite = "puzzle/cell-normal", Touchable = false },
            letter,
        };
        // Ten seconds far outlast the jump of 0.65, so the dust ends by the controller's Stop on
        // landing and not by itself.
        var dust = new Particles
        {
            Sprites = Stars,
            Duration = 10,
            Rate = 26,
            StaysBehind = true,
            Shape = ParticleShape.Oval,
            ShapeScale = new(36, 36),
            Speed = (0, 24),
            Lifetime = (0.3f, 0.6f),
            Size = (8, 16),
            SizeOverLife = [1, 0],
            Spin = (-180, 180),
            Colours = [Colour.Yellow, Colours.Parse("#fff6b0")],
        }.On("Dust", Place.Fill);
        var flight = new SlotPropagacaoController
        {
            Letter = letter,
            Tile = tile,
            Group = group,
            Trail = trail,
            TrailParticles = dust,
        };
        _ = new Element("SlotPropagacao", Sized) { dust, trail, tile, flight };
        return flight;
    }

    /// <summary>Stars burst out of a cell of the main answer.</summary>
    public static SlotExplosionController Explosion()
    {
        // Grows from 0.3 * 90 = 27 to 1.9 * 90 = 171 across while it fades.
        var flash = new Picture { Sprite = "particles/ring", Touchable = false }.On("Ring", Place.Centre(90, 90));
        var stars = new Particles
        {
            Sprites = Stars,
            Duration = 0.1f,
            Bursts = [(0, 26)],
            Outwards = true,
            Direction = (-25, 25),
            Shape = ParticleShape.Oval,
            ShapeScale = new(30, 30),
            Speed = (160, 520),
            SpeedOverLife = [1, 0.35f, 0.1f],
            Lifetime = (0.6f, 1.1f),
            Size = (14, 34),
            SizeOverLife = [0, 1, 0.8f, 0],
            Spin = (-260, 260),
            Gravity = 320,
            Colours = Party,
        }.On("StarBurst", Place.Fill);
        // Gone after at most 0.1 + 0.5 = 0.6 seconds, before the stars with their 1.2. The
        // controller waits for the stars alone, so sparks that live longer than those would be cut
        // off.
        var sparks = new Particles
        {
            Duration = 0.1f,
            Bursts = [(0, 22)],
            Outwards = true,
            Shape = ParticleShape.Oval,
            ShapeScale = new(20, 20),
            Speed = (240, 620),
            SpeedOverLife = [1, 0.2f, 0],
            Lifetime = (0.25f, 0.5f),
            Size = (6, 14),
            SizeOverLife = [1, 0],
        }.On("WhiteSparks", Place.Fill);
        var explosion = new SlotExplosionController
        {
            StarBurstEmitter = stars,
            WhiteSparksEmitter = sparks,
            Ring = flash,
        };
        _ = new Element("SlotExplosion", Sized) { flash, stars, sparks, explosion };
        return explosion;
    }

    /// <summary>A letter of the main answer, which pops out of the board.</summary>
    public static Element MainLetter(string letter, float scale, bool asian = false)
    {
        // The letter is final here; no controller is attached, and so the bare element is
        // returned.
        var text = CellLetter(asian);
        (text.Text, text.Colour) = (letter, Colour.LetterRight);
        var tile = new Element("MainLetter", Sized)
        {
            new Picture { Sprite = "puzzle/cell-selected", Touchable = false },
            text,
        };
        // Starts at four fifths of the wanted size and grows at once, without a further call: for
        // a scale of 0.5 from 0.4 to 0.5. The scale must be set before the tween starts from it.
        tile.Scale = new(0.8f * scale);
        tile.ScaleTo(scale, 0.35).With(Ease.OutBackBy(4));
        return tile;
    }

    /// <summary>Stars around the main answer once all its letters have met.</summary>
    public static Particles WordBurst() =>
        new Particles
        {
            Sprites = Stars,
            Duration = 0.1f,
            Bursts = [(0, 40)],
            Outwards = true,
            Shape = ParticleShape.Box,
            ShapeScale = new(360, 60),
            Speed = (160, 520),
            SpeedOverLife = [1, 0.35f, 0.1f],
            Lifetime = (0.6f, 1.1f),
            Size = (14, 34),
            SizeOverLife = [0, 1, 0.8f, 0],
            Spin = (-260, 260),
            Gravity = 320,
            Colours = Party,
        }.On("WordBurst", Place.Fill);

    /// <summary>Stars that rise around cells which stand one above the other.</summary>
    public static Element Column(float width, float height)
    {
        // The rate grows with the height, so that tall columns are as dense as short ones: five
        // cells of 76 give 0.16 * 380, about 61 stars a second. The shape is half as wide again as
        // the cells, so a width of 68 leaves 17 on each side where stars show beside them.
        var stars = new Particles
        {
            Sprites = Stars,
            PlaysAtOnce = true,
            Duration = 2.6f,
            Rate = 0.16f * height,
            Shape = ParticleShape.Box,
            ShapeScale = new(1.5f * width, height),
            Speed = (20, 70),
            Direction = (70, 110),
            Lifetime = (0.5f, 1),
            Size = (8, 20),
            SizeOverLife = [0, 1, 0.8f, 0],
            Spin = (-160, 160),
            Colours = [Colour.Yellow, Colours.Parse("#fff6b0"), Colour.Paper0],
        };
        return new("Column", Place.Centre(width, height)) { stars };
    }

    static Place Sized => Place.Centre(Size.X, Size.Y);

    /// <summary>
    /// Empty at first; the text comes from the controller or the caller. The lower inset lifts the
    /// letter a little, and more so for the larger asian size.
    /// </summary>
    static Label CellLetter(bool asian) =>
        Kit.Text("", asian ? 42 : 36, Colour.LetterOpen, heavy: true).On("Letter", Place.Inset(0, 0, 0, asian ? 8 : 5));

    /// <summary>Around a letter that was given.</summary>
    public static SlotParticlePropagadoController Sparkles(params SKColor[] colours)
    {
        // A full run makes about 2.2 * 10 = 22 stars. PlayParticles waits 10 + 1.1 = 11.1 seconds
        // before it hides or destroys the element, so a change of duration or lifetime here moves
        // that moment too.
        var particles = new Particles
        {
            Sprites = Stars,
            Duration = 10,
            Rate = 2.2f,
            Shape = ParticleShape.Box,
            ShapeScale = new(58, 62),
            Speed = (4, 14),
            Direction = (60, 120),
            Lifetime = (0.7f, 1.1f),
            Size = (7, 13),
            SizeOverLife = [0, 1, 0.9f, 0],
            Spin = (-60, 60),
            Colours = colours,
        };
        var sparkles = new SlotParticlePropagadoController { Particles = particles };
        _ = new Element("ParticlePropagado", Place.Fill) { particles, sparkles };
        return sparkles;
    }
}
