/*
 * Builds the element trees of the power-ups and of what is shown with them: frames, ring, dome,
 * header tip, particles and the unlock show. Each power-up factory gives a controller its own
 * parts from Frame, Creature and Dust, and Framed then hangs them into the frame's InnerContainer.
 * Controllers hold references to the same objects that stand in the tree, so a part has to be both
 * assigned and added. The two Paint methods restyle a frame's face or a creature that already
 * exists.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;

/// <summary>The power-ups with their frames, and what belongs to them above the board.</summary>
public static class PowerupTemplates
{
    /// <summary>
    /// HeaderTip uses it both as the height and as the distance above the top edge, so the tip is
    /// just out of sight at any value.
    /// </summary>
    public const float TipHeight = 92;

    /// <summary>
    /// Drops the colours and keeps the silhouette: all four channels become 0.22 times the alpha,
    /// so an opaque pixel turns into 0.22 everywhere and a clear one stays clear.
    /// </summary>
    static readonly Kept<Effect> faintShape = new(static () =>
        new("half4 main(half4 colour) { return half4(0.22 * colour.a); }")
    );

    static readonly Sprite[] Stars = ["particles/star", "particles/round-star"];

    /// <param name="ring">Lies over the rows.</param>
    public static PowerupDureController RevealLetter(TooltipController tooltip, Element ring)
    {
        // The invitation is used twice below: the controller gets it to show and hide it, and
        // Framed gets its element so that it hangs beside the creature. It is not the tooltip
        // passed in, which serves as BlockedTooltip.
        var invitation = Kit.Tooltip("Invitation", Place.Corner(0.5f, 1, 0, 0, 0, 4));
        invitation.BlockedTooltipText.Text = Localizable.GetTranslation("reveal_letter_tutorial_text");
        return Framed(
            new PowerupDureController
            {
                PowerupContainerController = Frame(),
                Skull = Creature(PowerupType.REVEAL_LETTER),
                IdleSprite = "reveal-letter",
                Touches = new(),
                DragParticles = Dust(),
                BlockedTooltip = tooltip,
                RingVfx = ring,
                PowerUpTooltip = invitation,
            },
            invitation.Element
        );
    }

    public static PowerupRainController LetterRain(TooltipController tooltip) =>
        Framed(
            new PowerupRainController
            {
                PowerupContainerController = Frame(),
                Skull = Creature(PowerupType.LETTERS_RAIN),
                IdleSprite = "letter-rain",
                Touches = new(),
                DragParticles = Dust(),
                BlockedTooltip = tooltip,
            }
        );

    /// <summary>
    /// The dome has to exist before the power-up, which takes it as a required part; Dome builds
    /// one.
    /// </summary>
    public static PowerupAnagramController Anagram(TooltipController tooltip, AnagramDome dome) =>
        Framed(
            new PowerupAnagramController
            {
                PowerupContainerController = Frame(),
                Skull = Creature(PowerupType.ANAGRAM),
                IdleSprite = "anagram",
                Touches = new(),
                DragParticles = Dust(),
                BlockedTooltip = tooltip,
                Dome = dome,
            }
        );

    public static PowerupAnswerController RevealWord(TooltipController tooltip) =>
        Framed(
            new PowerupAnswerController
            {
                PowerupContainerController = Frame(),
                Skull = Creature(PowerupType.REVEAL_WORD),
                IdleSprite = "reveal-word",
                Touches = new(),
                DragParticles = Dust(),
                BlockedTooltip = tooltip,
            }
        );

    /// <summary>
    /// Starts inactive; PowerupDureController.SetRingVfxActive turns it on, moves its scale and
    /// turns it off again.
    /// </summary>
    public static Element Ring() =>
        new Element("Ring", Place.Centre(92, 100))
        {
            new Picture { Sprite = "puzzle/cell-ring", Touchable = false },
        }.Do(static ring => ring.Active = false);

    /// <param name="target">Where the letters fly to.</param>
    public static AnagramDome Dome(Element target)
    {
        // One figure serves as the dome's Skull and as a child of the element, so what the dome
        // does to Skull is what one sees.
        var letters = Creature(PowerupType.ANAGRAM);
        var dome = new AnagramDome { Skull = letters, TargetTransform = target };
        _ = new Element("AnagramDome", Place.Centre(150, 150)) { letters, dome };
        return dome.Hidden();
    }

    /// <summary>Hangs above the screen until it slides in.</summary>
    public static HeaderTipController HeaderTip()
    {
        var text = Kit.Text("", 28, Colour.Yellow, heavy: true).On("Text", Place.Inset(132, 6, 24, 14));
        text.AutoSize = true;
        var tip = new HeaderTipController
        {
            Text = text,
            Image = new Picture { KeepAspect = true, Touchable = false }.On("Image", Place.At(36, 4, 80, 80)),
        };
        // The element itself is not kept, because the tip added to it leads back to it through its
        // own Element.
        _ = new Element("HeaderTip", Place.Top(-TipHeight, TipHeight))
        {
            new Box
            {
                Fill = Colour.Night800,
                Corners = new(0, 0, 28, 28),
                Shadows = [Shadow.Inner(0, -4, 0, 0, "#6a3fe0")],
                Touchable = false,
            },
            tip.Image,
            text,
            tip,
        };
        return tip;
    }

    /// <summary>Sparkles where a letter was brought.</summary>
    public static Particles Revealed() =>
        new Particles
        {
            Sprites = Stars,
            Duration = 0.15f,
            Bursts = [(0, 14)],
            Outwards = true,
            Shape = ParticleShape.Oval,
            ShapeScale = new(50, 56),
            Speed = (70, 190),
            SpeedOverLife = [1, 0.25f],
            Lifetime = (0.4f, 0.8f),
            Size = (10, 20),
            SizeOverLife = [0, 1, 0.8f, 0],
            Spin = (-200, 200),
            Colours = [Colour.Yellow, Colour.Orange, Colour.Paper0],
            DestroysWhenDone = true,
            PlaysAtOnce = true,
        }.On("Revealed", Place.Centre(SlotController.DEFAULT_WIDTH, SlotController.DEFAULT_HEIGHT));

    /// <summary>Covers the screen while a new power-up is shown.</summary>
    public static PowerUpUnlockAnimation Unlock()
    {
        // A single burst of 40 stars. Unlike those of Revealed they set neither PlaysAtOnce nor
        // DestroysWhenDone, so the show decides when they go off.
        var stars = new Particles
        {
            Sprites = Stars,
            Duration = 0.1f,
            Bursts = [(0, 40)],
            Speed = (300, 900),
            SpeedOverLife = [1, 0.3f, 0.1f],
            Lifetime = (0.6f, 1.2f),
            Size = (18, 44),
            SizeOverLife = [0.4f, 1, 0],
            Spin = (-200, 200),
            Colours = [Colour.Yellow, Colour.Orange, Colour.Paper0],
        }.On("Stars");
        // A stream instead of a burst: 60 a second for 0.7 seconds gives about 42 sparks.
        var sparks = new Particles
        {
            Duration = 0.7f,
            Rate = 60,
            Outwards = true,
            Shape = ParticleShape.Oval,
            ShapeScale = new(120, 120),
            Speed = (60, 200),
            Lifetime = (0.3f, 0.6f),
            Size = (6, 14),
            SizeOverLife = [1, 0],
        }.On("Glow");
        var show = new PowerUpUnlockAnimation
        {
            Overlay = new() { Fill = Colour.Night900 },
            Lights = RewardTemplates.Lights(Place.Centre(0, 0)),
            PowerUpHolder = new("PowerUpHolder", Place.Centre(0, 0)),
            CharacterText = Line("power_up_unlocked_line_1", 42, 250),
            UnlockedText = Line("power_up_unlocked_line_2", 58, 190),
            ExplosionParticles = new ParticleSystemGroup { Particles = [stars] }
                .On("Explosion", Place.Centre(0, 0))
                .Holding(stars),
            GlowParticle = sparks,
        };
        // The dark overlay comes first so that the rest lies over it. Middle is raised by 60, and
        // its children count from there: a line with 250 stands 310 above the centre of the
        // screen.
        _ = new Element("PowerUpUnlock", Place.Fill)
        {
            show.Overlay.On("Dark", Place.Fill),
            new Element("Middle", Place.Centre(0, 0, 0, 60))
            {
                show.Lights,
                show.ExplosionParticles,
                sparks,
                show.PowerUpHolder,
                show.CharacterText,
                show.UnlockedText,
            },
            show,
        };
        return show.Hidden();

        // The key both finds the translation and names the element. Wrapping is off, so a
        // translation has to fit on one line.
        static Label Line(string key, float size, float up) =>
            new Label
            {
                Text = Localizable.GetTranslation(key),
                Size = size,
                Heavy = true,
                Wrap = false,
                Shade = (Colours.Parse("#14003f99"), 0, 4),
            }.On(key, Place.Centre(600, 70, 0, up));
    }

    /// <param name="held">Its power-up is away.</param>
    public static void Paint(Box face, bool blocked, bool held)
    {
        // Held is asked first, so a frame whose power-up is away looks pressed whether or not it
        // is blocked.
        face.Fill =
            held ? "#36139a"
            : blocked ? Fill.Down("#36139a", "#2b0a86")
            : Fill.Down("#6a3fe0", "#4c20bd");
        face.Shadows = [held ? Shadow.Inner(0, 4, 0, 0, "#16004a") : Shadow.Inner(0, 2, 0, 0, "#ffffff38")];
        // Both edges move by the same 6, so the face sinks onto its lip without changing height.
        // In a frame 92 high it spans 6 to 76 from below at rest, and 0 to 70 when held. The
        // resting values repeat the inset given to the face in Frame, so change them together.
        face.Element.OffsetMin = new(0, held ? 0 : 6);
        face.Element.OffsetMax = new(0, held ? -22 : -16);
    }

    /// <summary>
    /// Null takes the effect off again, which brings back the creature's own colours.
    /// </summary>
    public static void Paint(Figure creature, bool blocked) => creature.Effect = blocked ? faintShape.Value : null;

    /// <summary>
    /// Makes a new figure on each call, since the anagram needs one in its frame and another in the
    /// dome.
    /// </summary>
    public static Figure Creature(PowerupType type) => new(PowerupFigures.Of(type)) { Mixes = PowerupFigures.Mixes };

    /// <summary>
    /// With 22 a second that live 0.4 to 0.8 seconds, about 13 specks are in the air at once. They
    /// stay behind where they arose, which makes the trail.
    /// </summary>
    public static Particles Dust() =>
        new Particles
        {
            Sprites = Stars,
            Duration = 60,
            Rate = 22,
            StaysBehind = true,
            Shape = ParticleShape.Oval,
            ShapeScale = new(70, 40),
            Speed = (0, 30),
            Lifetime = (0.4f, 0.8f),
            Size = (8, 17),
            SizeOverLife = [0, 1, 0],
            Spin = (-180, 180),
            Gravity = 90,
            Colours = [Colour.Yellow, Colour.Paper0, Colour.Sky],
        }.On("DragParticles", Place.Fill);

    /// <summary>Where a power-up lives, 140 × 92.</summary>
    public static PowerupContainerController Frame()
    {
        var face = new Box { Radius = 22 };
        // Its 84 × 84 is also the size of the creature that Framed centres in it.
        var home = new Element("InnerContainer", Place.At(8, 0, 84, 84));
        var amount = new Label
        {
            Size = 20,
            Heavy = true,
            Colour = Colour.Night600,
            Wrap = false,
        };
        var display = new PowerupDisplayController { Label = amount };
        // The badge is at least 32 wide and grows with its text by 7 on either side. The display
        // has to be a child of this element, because SetValue shifts its own Element: x is -10 up
        // to two characters, as here, and -6 from three on.
        var badge = new Element("Amount", Place.Corner(1, 1, 32, 32, -10, -35))
        {
            new Box
            {
                Fill = Colour.Paper0,
                Radius = 16,
                Touchable = false,
            },
            amount,
            new FitContent { Min = new(32), Padding = new(7, 0, 7, 0) },
            display,
        };
        // Coin, price, badge and lock share one corner, and PowerupContainerController.Show picks
        // among them. Unblocked with 0 owned it shows coin and price, unblocked with 3 the badge,
        // and blocked the lock alone, whatever is owned.
        var token = new Picture { Sprite = "coin", Touchable = false }
            .On("Token", Place.Corner(1, 1, 28, 28, -13, -26))
            .Element;
        var cost = new Label
        {
            Size = 20,
            Heavy = true,
            Wrap = false,
        }.On("Cost", Place.Corner(1, 1, 38, 22, -8, -54));
        var closed = Kit.Icon("lock", Colour.Paper0).On("Lock", Place.Corner(1, 1, 34, 34, -10, -34)).Element;
        var frame = new PowerupContainerController
        {
            Face = face,
            InnerContainer = home,
            Token = token,
            Cost = cost,
            Lock = closed,
            Display = display,
        };
        // Listed from back to front: the lip lies under the face and sticks out 6 below it, which
        // gives the frame its thickness until the face sinks.
        _ = new Element("Powerup", Place.Centre(140, 92))
        {
            new Element("Lip", Place.Inset(0, 16, 0, 0))
            {
                new Box { Fill = "#16004a", Radius = 22 },
            },
            face.On("Face", Place.Inset(0, 16, 0, 6)),
            home,
            badge,
            token,
            cost,
            closed,
            frame,
        };
        return frame;
    }

    /// <summary>
    /// Puts the creature's element together and hangs it into the power-up's own frame; more holds
    /// further children, such as the invitation. The grip starts at -8 because the home starts at
    /// 8, so it begins at the frame's left edge and covers the resting face, 140 × 70. T keeps the
    /// concrete type, so the factories need no cast.
    /// </summary>
    static T Framed<T>(T powerup, params ReadOnlySpan<Element> more)
        where T : PowerUpController
    {
        var creature = new Element(powerup.Type.ToString(), Place.Centre(84, 84)) { powerup.Touches, powerup.Skull };
        creature.Add(powerup.DragParticles.Element);
        // One may take it by any part of its frame.
        creature.Add(new TouchArea().On("Grip", Place.At(-8, 16, 140, 70)).Element);
        foreach (var element in more)
            creature.Add(element);
        creature.Add(powerup);
        powerup.PowerupContainerController.InnerContainer.Add(creature);
        return powerup;
    }
}
