/*
 * Builds the element trees for the celebrations and hands each back as the component that plays
 * it. Each method makes the pictures, labels and particles, gives them to the effect through its
 * required properties, and then puts them all into one element. The order within an element
 * matters, since later children lie over earlier ones. PuzzleComplete takes its light from Lights,
 * and its measures are tuned to the moves in PuzzleCompleteVfx, so the two must change together.
 */
namespace Quorvel.Pelliwick.Vfx;

using Quorvel.Pelliwick.Vfx.Figures;
using SkiaSharp;

/// <summary>What celebrates and rewards, ready to be put into a dialog or over a cell.</summary>
public static class RewardTemplates
{
    /// <summary>
    /// Shared by the confetti and the stars of a right letter.
    /// </summary>
    static readonly SKColor[] Party =
    [
        Colour.Yellow,
        Colour.Sky,
        Colour.Pink,
        Colours.Parse("#18d098"),
        Colour.Orange,
        Colour.Paper0,
    ];

    /// <summary>Beams of light about the middle of the place, 960 wide.</summary>
    public static GradientLightsAnimation Lights(Place place)
    {
        var group = new Group();
        // Beams start every 360 / 13 = 27.7 degrees; at 11.5 degrees each they leave gaps of about
        // 16, and the narrow ones below leave about 25.
        var broad = new LightBeams(
            13,
            11.5f,
            Array.ConvertAll(["#ffe9ff", "#e08cffbf", "#a86bff6b", "#8a5cf600"], Colours.Parse),
            [0, 0.3f, 0.65f, 1]
        ).On("RotateLeftLight", Place.Centre(960, 960));
        var narrow = new LightBeams(
            13,
            2.9f,
            Array.ConvertAll(["#ffffffcc", "#d9b8ff66", "#d9b8ff00"], Colours.Parse),
            [0, 0.5f, 1]
        ).On("RotateRightLight", Place.Centre(960, 960));
        var lights = new GradientLightsAnimation
        {
            RotateLightCanvasGroup = group,
            RotateLeftLightRect = broad,
            RotateRightLightRect = narrow,
        };
        // The element needs no variable: it holds the component, and callers reach it through the
        // component's Element.
        _ = new Element("GradientLights", place)
        {
            group,
            broad,
            narrow,
            new Box
            {
                Fill = Fill.Round("#fffbe0", "#ffe56afa", "#ffa9c8b8", "#e07dff47", "#a86bff00").At(0, 0.42f, 0.62f, 0.82f, 1),
                Radius = 250,
                Touchable = false,
            }.On("Glow", Place.Centre(500, 500)),
            lights,
        };
        return lights;
    }

    /// <summary>Zubo behind the answer, 470 high, for the upper edge of a dialog.</summary>
    public static PuzzleCompleteVfx PuzzleComplete(out AnswerRow answer)
    {
        // Distances from the upper edge. The word's bar is 76 high about 432, so its top lies at
        // 432 - 38 = 394, just where the window with Zubo ends. Changing one calls for the other.
        const float Feet = 394,
            Word = 432;
        var lights = Lights(Place.Corner(0.5f, 1, 0, 0, 0, -250));
        // The height of 310 fits the moves of PuzzleCompleteVfx. His middle starts at 209 + 340 =
        // 549, so his head is at 394, just out of the window; it ends at 239, which puts his feet
        // at 394.
        var zubo = FigureTemplates.Zubo("ZuboContainer", Place.Centre(252, 310));
        var ribbon = new Picture
        {
            Sprite = "puzzle/ribbon",
            Kind = PictureKind.Sliced,
            Touchable = false,
        }.On("RedBar", Place.Centre(200, 112));
        // The row gets the ribbon too, although the ribbon hangs in an element of its own further
        // down, behind the word.
        answer = new AnswerRow { Ribbon = ribbon }.On("YellowBar", Place.Centre(0, 76));
        // Throws 46 pieces and 0.15 seconds later 24 more. The delay of 0.22 adds to the 0.6 at
        // which PuzzleCompleteVfx calls Play, so the first ones fly at about 0.82.
        var confetti = new Particles
        {
            Sprites = ["particles/paper", "particles/ribbon", "particles/star"],
            Duration = 0.6f,
            Delay = 0.22f,
            Bursts = [(0, 46), (0.15f, 24)],
            Outwards = true,
            Direction = (-10, 10),
            Shape = ParticleShape.Oval,
            ShapeScale = new(160, 120),
            Speed = (420, 1150),
            SpeedOverLife = [1, 0.25f, 0.06f, 0],
            Lifetime = (1.6f, 3.2f),
            Size = (14, 26),
            SizeOverLife = [1, 1, 1, 0],
            Turn = (0, 360),
            Spin = (-260, 260),
            Gravity = 75,
            Colours = Party,
        }.On("Confetti", Place.Corner(0.5f, 1, 0, 0, 0, -250));
        var effect = new PuzzleCompleteVfx
        {
            ZuboAnimation = zubo,
            GradientLights = lights,
            AnswerText = answer.Letters,
            ZuboContainer = zubo,
            YellowBar = answer,
            RedBar = ribbon,
            Confetti = confetti,
        };
        // The clip's margins let Zubo reach past the sides and the top of the window, but the 0 at
        // the bottom cuts him off at the word. The ribbon's place is 69 below the word's, so its
        // resting height of 60 leaves it 9 lower than the word.
        _ = new Element("PuzzleComplete", Place.Top(0, 480))
        {
            lights,
            confetti,
            // He comes up from behind the word.
            new Element("Window", Place.Top(0, Feet))
            {
                new Clip { Margin = new(200, 400, 200, 0) },
                new Element("Zubo", Place.Corner(0.5f, 1, 0, 0, 0, -209)) { zubo },
            },
            new Element("Ribbon", Place.Corner(0.5f, 1, 0, 0, 0, -Word - 69)) { ribbon },
            new Element("Word", Place.Corner(0.5f, 1, 0, 0, 0, -Word)) { answer },
            effect,
        };
        return effect;
    }

    /// <summary>Covers the screen; it is shown by <see cref="PuzzlePackCompleteVfx.AnimatePackComplete"/>.</summary>
    public static PuzzlePackCompleteVfx PackComplete(Sprite pack, string text, DefaultButtonTemplate goOn)
    {
        var dark = new Box { Fill = Colour.Night900 }.On("ModalBG", Place.Fill);
        var light = new LightBeams(
            14,
            12.5f,
            Array.ConvertAll(["#fff6b0", "#ffde00a0", "#ff9a2e00"], Colours.Parse),
            [0, 0.45f, 1]
        ).On("SpinningLight", Place.Centre(760, 760, 0, 60));
        var label = new Label
        {
            Text = text,
            Size = 52,
            Heavy = true,
            AutoSize = true,
            Balanced = true,
            Shade = (Colour.Night800, 0, 4),
        }.On("CompleteLabel", Place.Top(150, 130, 40).About(0.5f, 0.5f));
        var tick = new Picture { Sprite = "map/badge-tick" }.On("BigTick", Place.Centre(108, 113, 96, -96));
        // The tick is a child of the icon and so grows with it; it shows only once its own width
        // opens as well.
        var icon = new Element("PackIcon", Place.Centre(300, 308, 0, 60))
        {
            new Picture { Sprite = pack, KeepAspect = true },
            tick,
        };
        var effect = new PuzzlePackCompleteVfx
        {
            CompleteLabel = label,
            PackIconTrans = icon,
            SpinningTransImage = light,
            BigTickTrans = tick,
            ContinueButtonTrans = goOn,
            ModalBGImage = dark,
        };
        // The dark box comes first to lie behind everything, and the caller's button is taken into
        // this tree, where the effect can scale it.
        _ = new Element("PackComplete", Place.Fill) { dark, light, label, icon, goOn, effect };
        return effect.Hidden();
    }

    /// <summary>To be made over a price, for <see cref="PayCoinsAnimation.PlayPayCoinsAnimation"/>.</summary>
    public static PayCoinsAnimation PaidCoins()
    {
        var coin = new Picture { Sprite = "coin", Touchable = false }.On("MoedaGasta", Place.Centre(58, 58, -28));
        var cost = new Label
        {
            Size = 40,
            Heavy = true,
            Wrap = false,
            Outline = (Colour.Night800, 9),
        };
        // Fade, leap and turn act on this group, while the label inside only receives the text.
        // The group has no size, which the label bears because it does not wrap.
        var amount = new Group().On("QuantidadeGasta", Place.Centre(0, 0, 34));
        amount.Element.Add(cost);
        var paid = new PayCoinsAnimation
        {
            MoedaGasta = coin,
            QuantidadeGastaCanvas = amount,
            CostText = cost,
        };
        _ = new Element("PayCoins") { coin, amount, paid };
        return paid;
    }

    /// <summary>Confirms a right letter; for a cell of 68 × 76.</summary>
    public static ParticleLetraCorretaVfx RightLetter()
    {
        // The nine stars all start at once and live 0.6 seconds at most. The duration must stay
        // above that, as AnimarLetraCorreta destroys the effect after 0.65.
        var stars = new Particles
        {
            Sprites = ["particles/star", "particles/round-star"],
            Duration = 0.65f,
            Bursts = [(0, 9)],
            Outwards = true,
            Shape = ParticleShape.Oval,
            ShapeScale = new(60, 66),
            Speed = (60, 130),
            SpeedOverLife = [1, 0.2f],
            Lifetime = (0.35f, 0.6f),
            Size = (9, 17),
            SizeOverLife = [0, 1, 0.8f, 0],
            Spin = (-200, 200),
            Colours = Party,
        };
        var burst = new ParticleLetraCorretaVfx { ParticleSystem = stars };
        _ = new Element("RightLetter", Place.Centre(68, 76)) { stars, burst };
        return burst;
    }
}
