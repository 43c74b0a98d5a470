/*
 * Collects small reward effects on one page, most of them set off by a tap. Helper methods build
 * the letter, the explosion, the achievement and the balloon, each with its own trigger or a
 * component that Build can call. The buttons at the bottom drive the lights, the balloon and the
 * pack screen, which need a trigger from outside. When the page starts, the lights are prepared
 * and shown.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Vfx;
using SkiaSharp;

/// <summary>Small answers to what a player did: tap a thing to see its effect.</summary>
static class RewardPage
{
    public static Element Build()
    {
        var page = new Element("Rewards", Plain.Page);
        var lights = RewardTemplates.Lights(Place.Centre(0, 0, 0, 260));
        lights.Element.Scale = new(0.5f);
        var (letter, price) = (
            Tile(-220, 0),
            Kit.PushButton("Pay", Place.Centre(220, 0, 0, 0), DefaultButtonTemplate.Preset.CoinSmall, "80")
        );
        var explosion = Explosion();
        var claimed = Claimed();
        var balloon = Balloon();
        var goOn = Kit.PushButton(
            "Continue",
            Place.Bottom(150, 0, 120),
            DefaultButtonTemplate.Preset.MainActionMedium,
            "Continue"
        );
        // The button is made first because the template takes it in; its click then hides the
        // whole pack screen, and "Pack complete" plays it again.
        var pack = RewardTemplates.PackComplete("packs/beach", "Beach complete!", goOn);
        goOn.Button.OnClickCallback = () => pack.Element.Active = false;
        // Makes a fresh coin effect on the page with each tap, so quick taps don't share one
        // animation. The 80 matches the price on the button.
        price.Button.OnClickCallback = () =>
        {
            var paid = page.Make(RewardTemplates.PaidCoins);
            paid.Element.AnchoredPosition = new(0, 40);
            paid.PlayPayCoinsAnimation(80, 1);
            SoundManager.Instance?.PlaySound(SoundManager.Effect("coins_spent"));
        };
        page.Add([lights, letter, price, explosion, claimed, balloon]);
        page.Add(
            new Element("Acts", Place.Bottom(30, 60, 24))
            {
                new GridLayout
                {
                    Cell = new(184, 60),
                    Spacing = 20,
                    Columns = 3,
                },
                Plain.Button(
                    "Lights",
                    () =>
                    {
                        // One button serves both ways: it asks the lights for their state instead
                        // of keeping a flag that could drift from it.
                        if (lights.Showing)
                            lights.Hide();
                        else
                            lights.Show();
                    },
                    184
                ),
                Plain.Button("Balloon", balloon.ShowBalao, 184),
                Plain.Button("Pack complete", pack.AnimatePackComplete, 184),
            }
        );
        // Added after the other elements and the row of buttons, as the pack is a screen of its
        // own and not one of the things to tap.
        page.Add(pack);
        page.Add(
            new AtStart(() =>
            {
                // Preparation comes before the first Show; later taps on the button call Show
                // without it.
                lights.PrepareAnimation();
                lights.Show();
            })
        );
        return page;
    }

    static Element Tile(float x, float y)
    {
        var button = new Clickable();
        var tile = new Element("Letter", Place.Centre(68, 76, x, y))
        {
            new Picture { Sprite = "puzzle/cell-normal" },
            Kit.Text("Z", 36, Colour.LetterRight, heavy: true).On("Text", Place.Fill),
            button,
        };
        // Each tap makes a new effect on the tile, and the button runs the animation it returns.
        button.Clicked += () => button.Run(tile.Make(RewardTemplates.RightLetter).AnimarLetraCorreta());
        return tile;
    }

    /// <summary>
    /// One tap plays two particle systems through a single group: a ring that widens while it turns
    /// transparent, and stars that slow down and shrink to nothing.
    /// </summary>
    static Element Explosion()
    {
        var button = new Clickable();
        var group = new ParticleSystemGroup
        {
            Particles =
            [
                new Particles
                {
                    Sprites = ["particles/ring"],
                    Duration = 0.1f,
                    Bursts = [(0, 1)],
                    Lifetime = 0.45f,
                    Size = 320,
                    SizeOverLife = [0.1f, 0.8f, 1],
                    ColourOverLife = [SKColors.White, SKColors.White.WithAlpha(0)],
                }.On("Ring"),
                new Particles
                {
                    Sprites = ["particles/star", "particles/round-star"],
                    Duration = 0.1f,
                    Bursts = [(0, 24)],
                    Speed = (200, 560),
                    SpeedOverLife = [1, 0.3f, 0.1f],
                    Lifetime = (0.5f, 1),
                    Size = (16, 36),
                    SizeOverLife = [0.4f, 1, 0],
                    Spin = (-200, 200),
                    Colours = [Colour.Yellow, Colour.Orange, Colour.Paper0],
                }.On("Stars"),
            ],
        };
        button.Clicked += group.Play;
        var creature = new Element("Explosion", Place.Centre(110, 110, 220, 0))
        {
            new Picture { Sprite = "anagram" },
            button,
            group,
        };
        // The group knows the particles through its list, but they must also become children of
        // the element to be part of the scene.
        foreach (var particles in group.Particles)
            creature.Add(particles);
        return creature;
    }

    /// <summary>An achievement that can be claimed again and again.</summary>
    static Element Claimed()
    {
        // Starts fully transparent, so the bubble stays unseen until the effect shows it. The same
        // Group is handed to the effect below.
        var bubble = new Group { Alpha = 0 }.On("Bubble", Place.Centre(120, 52));
        bubble.Element.Add(
            new Box
            {
                Fill = ButtonPaint.Pink.Face,
                Radius = 26,
                Shadows = [new(0, 5, 0, 0, Colour.LipPink), Shadow.Of(0, 0, 0, 4, "#ffffff")],
                Touchable = false,
            }
        );
        bubble.Element.Add(Kit.Text("+50", 28, Colour.Paper0, heavy: true));
        var effect = new AchievementItemVfx { ClaimedBubbleCanvasGroup = bubble };
        var button = new Clickable();
        button.Clicked += effect.ShowClaimedBubble;
        return new("Achievement", Place.Centre(88, 88, -180, -190))
        {
            new Picture { Sprite = "badges/words" },
            button,
            effect,
            new Element("Top", Place.Centre(0, 0, 0, 30)) { bubble },
        };
    }

    /// <summary>
    /// Returns the component and not its element, because Build needs ShowBalao for the button. The
    /// new element can be discarded: the balloon is attached to it, and the page adds it through
    /// the balloon.
    /// </summary>
    static JogadaGuiadaReportWordVfx Balloon()
    {
        // Used twice: as a part of the element and as the CanvasGroup of the effect, which
        // therefore acts on this very card.
        var group = new Group();
        var balloon = new JogadaGuiadaReportWordVfx { CanvasGroup = group };
        _ = new Element("Balloon", Place.Centre(330, 110, 110, -190))
        {
            group,
            Kit.Card(),
            new Label
            {
                Text = "Is a clue wrong? Hold it for a moment to tell us.",
                Size = 23,
                Colour = Colour.Ink,
                Balanced = true,
                Margin = 16,
            }.On("Text", Place.Fill),
            balloon,
        };
        return balloon;
    }
}
