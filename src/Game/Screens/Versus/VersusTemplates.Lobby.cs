/*
 * Builds what frames a match: the two-coloured band with its shade, the patterned backdrop, the
 * hints with their guide, and the closing banner. Apart from Backdrop, which returns a bare
 * Element, the larger methods make their leaves first, hand them to an effect or controller
 * object, and then gather everything in a named Element. That Element needs no variable, because
 * the returned object is attached to it and Build places the tree by adding the object.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;
using Quorvel.Pelliwick.Vfx.Multiplayer;

// What lies before and after the board.
static partial class VersusTemplates
{
    /// <summary>
    /// Both effects come from Build, which also lists them in its ScreenPatternVfx. Making new ones
    /// here would cut the band off from that pattern.
    /// </summary>
    static MultiplayerHeaderBackgroundVfx Band(Effect left, Effect right)
    {
        var (first, second) = (
            new Picture { Effect = left, Touchable = false },
            new Picture { Effect = right, Touchable = false }
        );
        var frame = new Box { Fill = Colour.Paper0, Touchable = false };
        // Listed from back to front: frame, right half, left half. Each half spans 320 of the 640
        // and gains Seam, 60, towards the middle, since its pivot is its outer edge. Both are thus
        // 380 wide and overlap from 260 to 380, where the left one lies on top.
        var transformer = new Element("TransformerRect", From(0, BandTop, Width, BandHeight))
        {
            frame.On("Frame", Place.Inset(0, -8, 0, -8)),
            second.On("SecondPlayer", new(new(0.5f, 0), new(1, 1), new(1, 0.5f), default, new(VersusColours.Seam, 0))),
            first.On("FirstPlayer", new(new(0, 0), new(0.5f, 1), new(0, 0.5f), default, new(VersusColours.Seam, 0))),
        };
        // The holders are empty rectangles that mark places: the bar at 0, the middle at 240, the
        // results at 330, and the hidden place at -190, whose lower edge is still 60 above the
        // screen. One picture serves as both SecondPlayer and SecondPlayerImage. The mask is made
        // here but not added below; Build puts it above the lights.
        var band = new MultiplayerHeaderBackgroundVfx
        {
            HeaderHolder = Holder("HeaderHolder", Place.Top(0, BarHeight).About(0.5f, 0.5f)),
            CenterHolder = Holder("CenterHolder", Place.Top(BandTop, BandHeight).About(0.5f, 0.5f)),
            HideHolder = Holder("HideHolder", Place.Top(-BarHeight - 60, BarHeight).About(0.5f, 0.5f)),
            ResultsHolder = Holder("ResultsHolder", Place.Top(ResultsTop, ResultsHeight).About(0.5f, 0.5f)),
            TransformerRect = transformer,
            FirstPlayer = first,
            SecondPlayer = second,
            SecondPlayerImage = second,
            CanvasGroup = new(),
            Frame = frame,
            HeaderMask = Mask(),
        };
        _ = new Element("HeaderBackground", Place.Fill)
        {
            band.CanvasGroup,
            band.HeaderHolder,
            band.CenterHolder,
            band.HideHolder,
            band.ResultsHolder,
            transformer,
            band,
        };
        return band;
    }

    static MultiplayerHeaderMaskVfx Mask()
    {
        // Names and places are crossed: PlayerLeft starts at 0.5 and so covers the right half,
        // PlayerRight starts at 0 and covers the left.
        var mask = new MultiplayerHeaderMaskVfx
        {
            PlayerLeft = Shade("PlayerLeft", 0.5f),
            PlayerRight = Shade("PlayerRight", 0),
            CanvasGroup = new() { CatchesTouches = false },
        };
        // The rays are 760 high in a band of 380, so the clip is needed to keep them inside it.
        _ = new Element("HeaderMask", Place.Top(BandTop, BandHeight))
        {
            mask.CanvasGroup,
            new Clip(),
            Rays("Rays", Place.Centre(760, 760, 0, 34)),
            mask.PlayerLeft,
            mask.PlayerRight,
            mask,
        };
        return mask;

        // Over the half of the one who waits.
        static Element Shade(string name, float from) =>
            new(name, new(new(from, 0), new(from + 0.5f, 1), new(0.5f), default, default))
            {
                new Box { Fill = "#2b0a86a6", Touchable = false },
            };
    }

    static Element Backdrop()
    {
        const float Tile = 200;
        var backdrop = new Element("BackgroundRect", Place.Fill)
        {
            new Clip(),
            new Box { Fill = Fill.Down("#4a1cc0", "#2b0a86", "#1d005e").At(0, 0.46f, 1) },
        };
        // Six columns run from -280 to 920, which is 280 beyond either side of the 640 layout, so
        // that wider screens get the pattern too. Six rows run from -24 to 1176. The clip above
        // cuts off what hangs over.
        for (var x = -1; x <= 4; x++)
        for (var y = 0; y < 6; y++)
            backdrop.Add(
                new Picture
                {
                    Sprite = "versus/pattern-back",
                    Alpha = 0.09f,
                    Touchable = false,
                }.On("Pattern", From(20 + (x - 0.5f) * Tile, y * Tile - 24, Tile, Tile))
            );
        return backdrop;
    }

    static AutoRelayTextController Guide()
    {
        var text = new Label
        {
            Size = 26,
            Colour = Colour.Ink,
            Balanced = true,
            AutoSize = true,
            Margin = new(28, 20, 28, 26),
            Align = new(0, 0.5f),
        };
        var hints = new AutoRelayTextController { LoadingText = text };
        // The tip is a square turned by 45 degrees. It comes before the bubble's box, so the box
        // hides its inner part and a pointed tail is left.
        _ = new Element("MultiplayerHints", Place.Fill)
        {
            new Picture
            {
                Sprite = "zubo-pointing",
                KeepAspect = true,
                Touchable = false,
            }.On("Guide", Place.Corner(0.5f, 0, 244, 300, -184, 22)),
            new Element("Bubble", Place.Corner(0.5f, 0, 364, 170, 114, 128))
            {
                new Element("Tip", Place.Corner(0, 1, 36, 36, -14, -62).About(0.5f, 0.5f))
                {
                    new Box { Fill = "#faf9ff", Touchable = false },
                }.Do(static tip => tip.Angle = 45),
                new Box
                {
                    Fill = Fill.Down("#ffffff", "#f1eeff"),
                    Radius = 36,
                    Shadows = [new(0, 8, 0, 0, Colour.LipPaper)],
                    Touchable = false,
                },
                text.On("Text", Place.Fill),
            },
            hints,
        };
        return hints;
    }

    /// <summary>
    /// The lights are handed back on their own because Build puts them in a clipped strip beneath
    /// the players, while the rest of this banner lies above them.
    /// </summary>
    static MultiplayerMatchOverVfx MatchOver(out GradientLightsAnimation lights)
    {
        lights = RewardTemplates.Lights(Place.Default);
        var words = new Label
        {
            Size = 100,
            Heavy = true,
            AutoSize = true,
            Balanced = true,
            Colour = Colours.Parse("#ffe633"),
            Outline = (Colour.Night900, 16),
            Shade = (Colour.Night900, 0, 6),
            Margin = new(24, 0, 24, 0),
        };
        var over = new MultiplayerMatchOverVfx
        {
            CanvasGroup = new(),
            ZuboAnimation = FigureTemplates.Zubo("Zubo", Place.Corner(0.5f, 0, 315, 388)),
            MatchOverLabel = new("MatchOverLabel", Place.Across(170)) { words },
            MatchText = words,
            Glow = new Box
            {
                Fill = Fill.Round("#fff6b0b0", "#ffde0000"),
                Radius = 380,
                Touchable = false,
            },
            StarParticle = Burst("Stars", Place.Centre(Width, 300), 70),
            Overlay = new Box { Fill = Colour.Night900 },
            Dure = new Figure(PowerupFigures.Of(PowerupType.REVEAL_LETTER)) { Touchable = false }.On(
                "Dure",
                From(230, 380, 180, 180)
            ),
            GradientLights = lights,
            NetworkErrorCanvas = new() { CatchesTouches = false },
        };
        // Calling On gives NetworkErrorCanvas its Element, which Build needs afterwards to add the
        // disconnect text to it.
        _ = new Element("MatchOver", Place.Fill)
        {
            over.CanvasGroup,
            over.Overlay.On("Overlay", Place.Fill),
            over.Glow.On("Glow", Place.Centre(760, 760)),
            over.ZuboAnimation,
            over.Dure,
            over.MatchOverLabel,
            over.StarParticle,
            over.NetworkErrorCanvas.On("NetworkErrorCanvas", Place.Fill),
            over,
        };
        return over;
    }
}
