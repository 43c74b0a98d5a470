/*
 * Builds the element trees of the loading cover and the waiting overlay in code and hands back
 * their controllers. Preloader() and Overlay() run when the Instance getters of
 * PreloaderController and OverlayController find no living instance, and both leave their root
 * inactive until Show. The parts are made first, because the controllers take them as required
 * properties, and are then hung under one root with the controller. The smaller methods build a
 * new piece at each call, so the two trees share no element.
 */
namespace Quorvel.Pelliwick.Controller.Loading;

using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;
using SkiaSharp;

static class LoadingTemplates
{
    /// <summary>
    /// TipTop and BarTop are distances from the top edge of the stage. The tip is 92 high and ends
    /// at 848, the bar begins at 884, so 36 units stay free between them.
    /// </summary>
    const float TipTop = 756,
        BarTop = 884,
        StarsHeight = 190;

    public static PreloaderController Preloader()
    {
        // Lies beside the holder, not in it, so what is kept stays in place while the screens
        // slide.
        var kept = new Element("KeepOnTransition", Place.Fill);
        var loading = Loading(out var loadingShip);
        var splash = new Element("SplashScreen", Place.Fill) { Sky(), RushingStars(), Logo() };
        var stars = Stars("particle_stars", Place.Default);
        // Sky, stars and glow move as one. The ship is a sibling, so that ShipSlideIn and
        // ShipSlideOut can move it the opposite way.
        var background = new Element("MapTransitionScreenBackground", Place.Fill)
        {
            Sky(),
            new Element("StarsHome", Place.Centre(0, 0, 0, StarsHeight)) { stars },
            Glow(),
        };
        // ShipSlideIn copies the tip's y to this ship. Anchored at 0.84 instead of the tip's 0.5,
        // the ship comes to rest 0.34 of the screen's height above the tip.
        var ship = Ship(Place.Centre(372, 414), travels: true, out var figure, out var trail);
        // Ship and tip are given the same height, each from its own anchor.
        ship.AnchorMin = ship.AnchorMax = new(0.5f, 0.84f);
        var transition = new Element("WorldTransitionScreen", Place.Fill) { background, ship };
        var tip = Tip();
        var bar = ProgressBar();
        var infos = Infos();
        // Later children are drawn over earlier ones: on a start the splash hides the loading
        // screen, and tip and bar lie above whichever screen is on.
        var holder = new Element("ScreenHolder", Place.Fill) { loading, splash, transition, tip, bar };
        var preloader = new PreloaderController
        {
            CanvasGroup = new() { Freezes = true },
            ScreenHolder = holder,
            LoadingScreen = loading,
            SplashScreen = splash,
            WorldTransitionScreen = transition,
            LoadingTextController = new() { LoadingText = tip },
            ProgressBar = bar,
            KeepOnTransitionContainer = kept,
            LoadingInfosController = infos,
            MapTransitionScreenBackground = background,
            ParticleStars = stars,
            MapTransitionScreenVfx = new() { ZuboShipRect = ship },
            Ship = ship,
            ShipFigure = figure,
            ShipTrail = trail,
            LoadingShip = loadingShip,
        };
        // Just a first parent: Show moves the infos to the screen in use, through
        // LoadingInfosController.Setup.
        loading.Add(infos);
        // The root needs no variable, since adding the controller makes it reachable as
        // preloader.Element.
        _ = new Element("Preloader", Place.Fill)
        {
            preloader.CanvasGroup,
            holder,
            kept,
            new TouchArea().On("Cover", Place.Fill),
            preloader,
            preloader.LoadingTextController,
            preloader.MapTransitionScreenVfx,
        };
        // IsOpen reads this flag, so a cover that was just built counts as closed until Show.
        preloader.Element.Active = false;
        return preloader;
    }

    public static OverlayController Overlay()
    {
        var infos = Infos();
        var overlay = new OverlayController { LoadingInfosController = infos };
        _ = new Element("Overlay", Place.Fill)
        {
            new Box { Fill = "#10102a99" },
            Spinner(Place.Centre(120, 120)),
            infos,
            overlay,
        };
        overlay.Element.Active = false;
        return overlay;
    }

    /// <summary>Two circles, a triangle and dots that chase each other.</summary>
    public static Element Spinner(Place place)
    {
        var big = new Element("CircleBig", Place.Fill)
        {
            Ring(3),
            new Box { Fill = Colour.Yellow, Radius = 9 }.On("Moon", Place.Centre(18, 18, 0, 52)),
        };
        // In the overlay's spinner of 120 units the inset of 20 on each side leaves a ring 80
        // across.
        var small = Ring(5).On("CircleSmall", Place.Inset(20));
        var triangle = new Element("Triangle", Place.Centre(44, 44))
        {
            new Picture { Sprite = "icons/play", Colour = Colour.Yellow },
        };
        var dots = new Element[5];
        var images = new Graphic[dots.Length];
        var spinner = new Element("Spinner", place) { big, small, triangle };
        for (var i = 0; i < dots.Length; i++)
        {
            // Each dot sits 40 above the centre of an arm that fills the spinner, so turning the
            // arm carries the dot round a circle of radius 40. The arms start alike, one on top of
            // the other.
            images[i] = new Box { Fill = "#ffffff", Radius = 5 }.On("Dot", Place.Centre(10, 10, 0, 40));
            spinner.Add(dots[i] = new("DotArm", Place.Fill) { images[i] });
        }
        spinner.Add(
            new PreloaderSpinnerVfx
            {
                CircleBig = big,
                CircleSmall = small,
                Triangle = triangle,
                Dots = dots,
                DotsImages = images,
            }
        );
        return spinner;

        // The fill is transparent and an inner shadow of the given width draws the line, so a
        // thicker ring grows inwards and keeps its outer size.
        static Box Ring(float width) =>
            new()
            {
                Fill = SKColors.Transparent,
                Radius = 60,
                Shadows = [new(0, 0, 0, width, Colour.NightSoft, Inside: true)],
            };
    }

    /// <summary>
    /// Figure and trail are dropped because this ship does not change direction. The ship itself is
    /// handed out so that SlideIn can let it lag behind.
    /// </summary>
    static Element Loading(out Element ship) =>
        new("LoadingScreen", Place.Fill)
        {
            Sky(),
            RushingStars(),
            Glow(),
            Ship(Place.Centre(372, 414, 0, 147), travels: false, out _, out _).As(out ship),
        };

    /// <summary>
    /// Radius is half the side of 600, which makes the box a circle, and the last colour has alpha
    /// 00, so no edge shows at the rim.
    /// </summary>
    public static Box Glow() =>
        new Box
        {
            Fill = Fill.Round("#a583ff99", "#a583ff33", "#a583ff00"),
            Radius = 300,
            Touchable = false,
        }.On("Glow", Place.Centre(600, 600, 0, 138));

    /// <param name="trail">What the ship leaves behind, flying to the right.</param>
    static Element Ship(Place place, bool travels, out Figure figure, out Particles trail)
    {
        // Lean is applied to the common parent, so figure and exhaust tilt together. Jet is
        // negative: the exhaust starts 150 below the ship's middle.
        const float Lean = 13,
            AsideOfGlow = 12,
            Jet = -150;
        figure = new Figure(ShipFigure.Data);
        figure.Play(ShipFigure.Flight, loop: true);
        trail = new Particles
        {
            PlaysAtOnce = true,
            Loops = true,
            Rate = travels ? 40 : 22,
            StaysBehind = travels,
            Shape = ParticleShape.Oval,
            ShapeScale = new(22, 10),
            Lifetime = (0.75f, 0.95f),
            Size = (72, 84),
            SizeOverLife = [1, 0.8f, 0.45f, 0.1f],
            Velocity = new(-70, -260),
            Force = new(-420, 130),
            Colours = [Colours.Parse("#8fe6ff"), Colours.Parse("#5aa4ff")],
            ColourOverLife = [SKColors.White.WithAlpha(0.85f), SKColors.White.WithAlpha(0.6f), SKColors.White.WithAlpha(0.15f)],
        };
        // Shares one element with the trail, so ShipSlideOut switches off both when it makes
        // ShipTrail.Element inactive.
        var sparks = new Particles
        {
            Sprites = ["particles/star", "particles/round-star"],
            PlaysAtOnce = true,
            Loops = true,
            Rate = 9,
            StaysBehind = travels,
            ShapeScale = new(60, 20),
            Lifetime = (0.6f, 1.1f),
            Size = (9, 24),
            SizeOverLife = [0, 1, 0.8f, 0],
            Spin = (-120, 120),
            Velocity = new(-110, -190),
            Force = new(-200, 120),
            Colours = [Colour.Yellow, Colours.Parse("#fff3c4")],
        };
        return new("Ship", place)
        {
            new Element("ShipParts", Place.Fill with { Position = new(AsideOfGlow, 0) })
            {
                new Element("particle_nave_zubo", Place.Centre(0, 0, 0, Jet)) { trail, sparks },
                figure.On("Zubo", Place.Fill),
            }.Do(static parts => parts.Angle = -Lean),
        };
    }

    /// <summary>Stars that rush by from the right.</summary>
    public static Element RushingStars() =>
        Stars("Stars", Place.Corner(1, 0.5f, 0, 0, 0, StarsHeight)).Do(static stars => stars.Angle = 90);

    /// <summary>Stars that rush upwards, until they are turned.</summary>
    static Element Stars(string name, Place place) =>
        new(name, place)
        {
            new Particles
            {
                // At 340 to 700 units a second for 2.6 seconds a streak travels 884 to 1820 units,
                // and 5.5 new ones a second keep about 14 in flight.
                Sprites = ["particles/streak"],
                PlaysAtOnce = true,
                Loops = true,
                Warm = true,
                Duration = 3,
                Rate = 5.5f,
                ShapeScale = new(700, 0),
                Direction = 90,
                Speed = (340, 700),
                Lifetime = 2.6f,
                Size = (3, 6),
                Colours = [SKColors.White.WithAlpha(0.45f), SKColors.White.WithAlpha(0.6f)],
            },
        };

    public static Picture Logo() => new Picture { Sprite = "logo", KeepAspect = true }.On("Logo", Place.Centre(480, 400, 0, 90));

    public static Picture Sky() => Sky("night-sky");

    /// <summary>Without moon and planet, for what has much to say.</summary>
    public static Picture QuietSky() => Sky("crossword/sky");

    /// <summary>A tablet sees all of it, a phone the middle.</summary>
    static Picture Sky(Sprite sprite) =>
        new Picture { Sprite = sprite, Touchable = false }.On("Sky", Place.Centre(852, Stage.CanvasHeight));

    /// <summary>
    /// The y is the middle of the stage minus the middle of the tip, which lies 756 + 46 = 802
    /// below the top edge. The 46 is half the height of 92 and must change with it.
    /// </summary>
    public static Label Tip() =>
        new Label
        {
            Size = 29,
            Heavy = true,
            Balanced = true,
            Colour = SKColors.White,
            Shade = (Colours.Parse("#14003f80"), 0, 3),
        }.On("LoadingText", Place.Centre(520, 92, 0, Stage.CanvasHeight / 2 - TipTop - 46));

    /// <summary>
    /// Placed like the tip: 884 + 16 puts the middle of the bar 900 below the top edge, with 16 as
    /// half its height.
    /// </summary>
    public static PreloaderProgressBarVfx ProgressBar()
    {
        var frame = new Element("Frame", Place.Fill) { Kit.BarFrame() };
        var fill = new Element("Fill", Place.Left(0, 0).About(0, 0.5f)) { Kit.BarFill() };
        var group = new Group();
        // A radius of half the bar's height gives round ends to what is clipped.
        frame.Add(new Clip { Radius = 16 });
        frame.Add(fill);
        return new PreloaderProgressBarVfx
        {
            Rect = frame,
            ProgressBar = fill,
            CanvasGroup = group,
        }
            .On("ProgressBar", Place.Centre(420, 32, 0, Stage.CanvasHeight / 2 - BarTop - 16))
            .Do(bar =>
            {
                bar.Element.Add(group);
                bar.Element.Add(frame);
                // Hidden until SetProgress or ShowProgressBar asks for it, so a load that reports
                // no progress shows no bar.
                bar.Element.Active = false;
            });
    }

    public static LoadingInfosController Infos()
    {
        // Rich has to be on, because Setup puts a size tag before the player's id: 83% of 18 is
        // about 15. The label stays empty until Setup fills it.
        var text = new Label
        {
            Size = 18,
            Rich = true,
            Colour = Colours.Parse("#ffffffbf"),
            Align = new(0.5f, 1),
        };
        return new LoadingInfosController { Infos = text }
            .On("Infos", Place.Bottom(100, 200))
            .Do(infos => infos.Element.Add(text));
    }
}
