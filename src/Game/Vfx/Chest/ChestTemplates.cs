/*
 * Builds in code the element trees for a chest, its prizes and the ball that flies to it. Furnish
 * lays the fixed parts into the caller's element and passes on Prize as a factory, so a prize is
 * made when that factory is called. Prize and EnergyBall each build a root element and return the
 * controller added to it, through whose Element the rest is reached. They set up looks and
 * starting states; the controllers play the movements later.
 */
namespace Quorvel.Pelliwick.Controller.Chest;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;
using SkiaSharp;

public static class ChestTemplates
{
    /// <summary>
    /// Shared by a prize's trail and explosion and by the burst at the puzzle; the burst at the
    /// chest has colours of its own.
    /// </summary>
    static readonly SKColor[] Gold = [Colour.Yellow, Colours.Parse("#fff6b0"), Colour.Orange];

    /// <summary>Where a chest stands when it opens, as a fraction of the height of its element.</summary>
    public const float OpenHeight = 0.3f;

    /// <summary>The parts of a chest, laid out in the element that will carry its controller; the prizes rest above it.</summary>
    /// <param name="height">Where the chest stands at first.</param>
    public static ChestParts Furnish(Element element, ICollectTray tray, float height = OpenHeight)
    {
        // Only the skull heeds the height argument. With 0.5 it starts halfway up, while the beams
        // and the prizes keep to 0.3, so it has to come to OpenHeight before they match it.
        var skull = new Figure(ChestFigure.Data) { Touchable = false }.On("Skull", At(height, 340));
        var beams = new Picture
        {
            Sprite = "chest-beams",
            Touchable = false,
            Alpha = 0,
        }.On("Beams", At(OpenHeight, 0).About(0.5f, 0) with { SizeDelta = new(640, 700), Position = new(0, 20) });
        // Prizes come out of its mouth.
        var rewards = new Element("Rewards", new(new(0, OpenHeight), new(1, OpenHeight), new(0.5f), new(0, 50), Vector2.Zero));
        // Handed to the controller here and put under the controller's element below, once On has
        // given it one.
        var skip = new Button { PlaySound = false };
        // The markers have no size and serve as heights only. In an element 1000 high the open
        // chest stands at 300 and a prize leaps to 600; from there the middle place is 60 higher,
        // the side places 35 lower and the top place 185 higher.
        var parts = new ChestParts
        {
            Skull = skull,
            Beams = beams,
            ChestRewardTemplate = Prize,
            RewardsContainer = rewards,
            CollectTray = tray,
            OutPosition = new("OutPosition", At(0.6f)),
            IdleCenterPosition = new("IdleCenterPosition", At(0.66f)),
            IdleSidesPosition = new("IdleSidesPosition", At(0.565f)),
            IdleTopPosition = new("IdleTopPosition", At(0.785f)),
            SkipAnim = new SkipChestAnimationController { SkipButton = skip }.On("SkipAnim", Place.Fill),
        };
        parts.SkipAnim.Element.Add(skip);
        // The order matters: the beams come before the skull so that they lie behind it, and the
        // skip layer comes last so that it covers the rest.
        element.Add([
            beams,
            skull,
            rewards,
            parts.OutPosition,
            parts.IdleCenterPosition,
            parts.IdleSidesPosition,
            parts.IdleTopPosition,
            parts.SkipAnim,
        ]);
        return parts;

        // Equal lower and upper anchors pin the place to one point, in the middle across and at
        // the given fraction of the height, so it keeps its size when the parent is resized.
        static Place At(float height, float size = 0) =>
            Place.Centre(size, size) with
            {
                AnchorMin = new(0.5f, height),
                AnchorMax = new(0.5f, height),
            };
    }

    /// <summary>
    /// Builds one prize that has no parent yet. Put the controller's element into a container
    /// before calling Init, which moves RefRect to that parent.
    /// </summary>
    public static MapChestRewardController Prize()
    {
        // Has no sprite until Init chooses one for the kind of reward.
        var picture = new Picture { KeepAspect = true, Touchable = false }.On("PrizeImage", Place.Centre(100, 100));
        var amount = new Label
        {
            Size = 34,
            Heavy = true,
            Wrap = false,
            Outline = (Colour.Night800, 9),
        }.On("AmountHolder", Place.Centre(0, 0, 0, -58));
        // Holds halo and picture together so that one scale moves both. The amount stays outside,
        // because PocketAnimation shrinks it to nothing while the picture only goes down to 0.7.
        var image = new Element("Prize", Place.Fill)
        {
            new Box
            {
                Fill = Fill.Round("#fff7c8", "#ffe06699", "#ffe06600").At(0, 0.45f, 1),
                Radius = 68,
                Touchable = false,
            }.On("Halo", Place.Centre(136, 136)),
            picture,
        };
        // Waits for PocketAnimation, which plays it at the start of the flight and stops it on
        // landing.
        var trail = new Particles
        {
            Sprites = ["particles/star"],
            Duration = 1,
            Rate = 46,
            StaysBehind = true,
            Shape = ParticleShape.Oval,
            ShapeScale = new(60),
            Speed = (0, 30),
            Lifetime = (0.3f, 0.6f),
            Size = (10, 22),
            SizeOverLife = [1, 0],
            Spin = (-180, 180),
            Colours = Gold,
        }.On("StarTrail");
        // A single burst of 14 stars, played on landing. The lists over life are factors: a star
        // of size 20 starts at 6, swells to 20 and dwindles to nothing.
        var explosion = new Particles
        {
            Sprites = ["particles/star", "particles/round-star"],
            Duration = 0.1f,
            Bursts = [(0, 14)],
            StaysBehind = true,
            Outwards = true,
            Direction = (-20, 20),
            Shape = ParticleShape.Oval,
            ShapeScale = new(26),
            Speed = (120, 300),
            SpeedOverLife = [1, 0.3f, 0.1f],
            Lifetime = (0.35f, 0.7f),
            Size = (12, 24),
            SizeOverLife = [0.3f, 1, 0],
            Spin = (-200, 200),
            Colours = Gold,
        }.On("StarExplosion");
        var slot = new Element("RefRect");
        var prize = new MapChestRewardController
        {
            RefRect = slot,
            Prize = image,
            PrizeImage = picture,
            AmountHolder = amount,
            StarExplosionParticles = explosion,
            StarTrailParticles = trail,
        };
        // The variable is not needed, since the controller added here leads back to this element.
        // The trail is added before the picture and the explosion after it, which keeps one
        // beneath and the other above.
        _ = new Element("Reward", Place.Fill with { AnchorMin = new(0, 0.5f), AnchorMax = new(1, 0.5f) })
        {
            slot,
            trail,
            image,
            amount,
            explosion,
            prize,
        };
        return prize;
    }

    /// <summary>What flies from a solved puzzle to the chest.</summary>
    public static FillChestAnimation EnergyBall()
    {
        // The radius is half the width, which makes a circle. The fill is white because
        // FillChestAnimation sets the colour through Glow.Colour on each run.
        var glow = new Box
        {
            Fill = Fill.Round("#ffffff", "#ffffff99", "#ffffff00").At(0, 0.4f, 1),
            Radius = 80,
            Touchable = false,
        }.On("Glow", Place.Centre(160, 160));
        var ring = new Picture { Sprite = "particles/ring", Touchable = false }.On("Ring", Place.Centre(104, 104));
        // Its trail plays and loops by itself, unlike the bursts, so nothing has to start it; the
        // group's alpha and the ball's scale decide whether it is seen.
        var ball = new Element("EnergyBall")
        {
            new Particles
            {
                Sprites = ["particles/star"],
                PlaysAtOnce = true,
                Loops = true,
                Rate = 50,
                StaysBehind = true,
                Shape = ParticleShape.Oval,
                ShapeScale = new(34),
                Speed = (0, 40),
                Lifetime = (0.25f, 0.6f),
                Size = (10, 24),
                SizeOverLife = [1, 0],
                Spin = (-180, 180),
                Colours = [Colour.Sky, Colour.Paper0, Colours.Parse("#a8f0ff")],
            }.On("Trail"),
            glow,
            ring,
            new Box
            {
                Fill = Fill.Round("#ffffff", "#d8f8ff", "#7fe0ff").At(0, 0.55f, 1),
                Radius = 24,
                Touchable = false,
            }.On("Core", Place.Centre(48, 48)),
        };
        // PlayFull grows the ball from nothing and shrinks it back on arrival, so a finished run
        // leaves it as it was here.
        ball.Scale = Vector2.Zero;
        var (filled, charged) = (
            Burst("FillParticles", 16, Gold),
            Burst("ChestParticles", 26, [Colour.Sky, Colour.Paper0, Colour.Yellow])
        );
        var group = new Group();
        var fill = new FillChestAnimation
        {
            EnergyBallRect = ball,
            EnergyCanvas = group,
            Glow = glow,
            Ring = ring,
            ChestParticle = charged,
            FillParticle = filled,
        };
        // The group sits in Energy with the ball alone. The bursts must stay outside: PlayOnlyFill
        // keeps the group at alpha 0 yet shows the gold burst, and the chest burst starts just as
        // the group fades out.
        _ = new Element("FillChestAnimation", Place.Fill)
        {
            new Element("Energy", Place.Fill) { group, ball },
            filled,
            charged,
            fill,
        };
        // Starts out hidden; Prepare switches the element on when a run begins.
        return fill.Hidden();

        static Particles Burst(string name, int count, SKColor[] colours) =>
            new Particles
            {
                Sprites = ["particles/star", "particles/round-star"],
                Duration = 0.1f,
                Bursts = [(0, count)],
                Outwards = true,
                Direction = (-20, 20),
                Shape = ParticleShape.Oval,
                ShapeScale = new(40, 24),
                Speed = (120, 380),
                SpeedOverLife = [1, 0.3f, 0.1f],
                Lifetime = (0.4f, 0.8f),
                Size = (12, 28),
                SizeOverLife = [0.3f, 1, 0.7f, 0],
                Spin = (-220, 220),
                Gravity = 200,
                Colours = colours,
            }.On(name);
    }
}
