/*
 * Shows particle effects of two kinds: a sky and a ship's trail that loop from the start, and four
 * effects that wait for a tap. Build describes each emitter by its properties alone. Show gathers
 * the emitters of one effect on a Source element inside a button, whose click starts them. The
 * effects draw on the shared Party colours.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using SkiaSharp;

/// <summary>Particles: tap a name to play it, hold nothing back.</summary>
static class ParticlePage
{
    /// <summary>
    /// Other code picks from this by index: 0 is yellow, 1 blue, 4 pink and 5 orange. A changed
    /// order changes the colours of the sky, the trail, the star burst, the column and the
    /// fountain; the confetti takes the whole array.
    /// </summary>
    static readonly SKColor[] Party = Array.ConvertAll(
        ["#ffde00", "#38c6ff", "#18b07f", "#f4464f", "#ff5ca8", "#ff9a2e"],
        Colours.Parse
    );

    public static Element Build()
    {
        // Loops and plays at once, so it needs no button. With 9 new stars a second that live 3.5
        // seconds on average, about 31 are there at a time. The pairs here and below are a lowest
        // and a highest value.
        var sky = new Particles
        {
            Sprites = ["particles/star"],
            ShapeScale = new(640, 900),
            Rate = 9,
            Loops = true,
            Warm = true,
            PlaysAtOnce = true,
            Duration = 5,
            Lifetime = (2, 5),
            Size = (6, 18),
            SizeOverLife = [0, 1, 0.7f, 1, 0],
            Velocity = new(-12, 0),
            Colours = [SKColors.White, Party[0], Party[1]],
        };
        // The trail is a child of the ship, so its emitter travels along without a motion of its
        // own.
        var ship = new Element("Ship", Place.Centre(110, 110, -230, 330))
        {
            new Element("Trail", Place.Centre(0, 0, 0, -30))
            {
                new Particles
                {
                    // At 60 a second, living 0.75 seconds on average, some 45 particles make up
                    // the trail. StaysBehind matters here: particles that moved along with the
                    // ship would draw no trail. Their colour goes from yellow over orange to a
                    // clear pink, so they fade and do not pop.
                    Rate = 60,
                    Loops = true,
                    PlaysAtOnce = true,
                    StaysBehind = true,
                    ShapeScale = new(20, 10),
                    Lifetime = (0.5f, 1),
                    Size = (12, 30),
                    SizeOverLife = [1, 0],
                    ColourOverLife = [Party[0], Party[5], Party[4].WithAlpha(0)],
                    Gravity = 60,
                    Glows = true,
                },
            },
            new Picture { Sprite = "ship", KeepAspect = true },
        };
        // The last point is the place where the ship was put, so the path closes and each new
        // round begins without a jump. Linear easing keeps it from slowing down at that seam. A
        // new starting place needs the same change here.
        ship.MoveThrough([new(-40, 410), new(200, 300), new(60, 260), new(-230, 330)], 6).With(Ease.Linear).Forever();

        // The four tapped effects do not loop, so each tap gives a limited number: the confetti 70
        // + 40 = 110 in two bursts, the column 70 * 2 = 140 and the fountain 90 * 2.5 = 225. Those
        // that end on a clear colour or on size 0 fade or shrink away before their life is over.
        return new("Particles", Plain.Page)
        {
            sky.On("Sky", Place.Fill),
            ship,
            Show(
                "Confetti",
                -150,
                60,
                new Particles
                {
                    Sprites = ["particles/paper", "particles/ribbon"],
                    Bursts = [(0, 70), (0.15f, 40)],
                    Direction = (50, 130),
                    Speed = (350, 900),
                    SpeedOverLife = [1, 0.35f, 0.1f, 0],
                    Lifetime = (1.5f, 3),
                    Size = (12, 24),
                    Turn = (0, 360),
                    Spin = (-400, 400),
                    Gravity = 260,
                    Colours = Party,
                    ColourOverLife = [SKColors.White, SKColors.White, SKColors.White, SKColors.White.WithAlpha(0)],
                }
            ),
            Show(
                "Star burst",
                150,
                60,
                new Particles
                {
                    Sprites = ["particles/round-star"],
                    Bursts = [(0, 18)],
                    Outwards = true,
                    Direction = 0,
                    Shape = ParticleShape.Oval,
                    ShapeScale = new(30),
                    Speed = (180, 420),
                    SpeedOverLife = [1, 0.2f, 0],
                    Lifetime = (0.6f, 1),
                    Size = (18, 36),
                    SizeOverLife = [0.4f, 1, 0],
                    Spin = (-200, 200),
                    Colours = [Party[0], Party[5]],
                },
                new Particles
                {
                    Sprites = ["particles/ring"],
                    Bursts = [(0, 1)],
                    Lifetime = 0.45f,
                    Size = 240,
                    SizeOverLife = [0.1f, 0.8f, 1],
                    ColourOverLife = [SKColors.White, SKColors.White.WithAlpha(0)],
                }
            ),
            Show(
                "Column of light",
                -150,
                -200,
                new Particles
                {
                    ShapeScale = new(140, 20),
                    Duration = 2,
                    Rate = 70,
                    Direction = 90,
                    Speed = (60, 200),
                    Lifetime = (0.6f, 1.4f),
                    Size = (10, 26),
                    SizeOverLife = [0.2f, 1, 0],
                    Colours = [Party[0], Party[1]],
                    Glows = true,
                }
            ),
            Show(
                "Fountain",
                150,
                -200,
                new Particles
                {
                    Duration = 2.5f,
                    Rate = 90,
                    Direction = (80, 100),
                    Speed = (380, 520),
                    Gravity = 700,
                    Lifetime = (1, 1.3f),
                    Size = (8, 18),
                    Colours = [Party[1], SKColors.White],
                    ColourOverLife = [SKColors.White, SKColors.White, SKColors.White.WithAlpha(0)],
                }
            ),
        };
    }

    /// <summary>
    /// Takes one or more emitters, which share a single Source and so start from the same point, as
    /// the stars and the ring of the star burst do.
    /// </summary>
    static Element Show(string name, float x, float y, params Particles[] emitters)
    {
        var source = new Element("Source", Place.Centre(0, 0, 0, 30));
        foreach (var emitter in emitters)
            source.Add(emitter);
        // Looks the emitter up at the time of the tap. The result is not checked for null, so an
        // effect needs at least one emitter.
        var button = Plain.Button(name, () => source.Get<Particles>()!.Play());
        // The button goes 60 below the given y and the Source 30 above the button's centre. For
        // the confetti, with y 60, the button is at 0 and the particles start at 30.
        button.Element.AnchoredPosition = new(x, y - 60);
        button.Element.Add(source);
        return button.Element;
    }
}
