/*
 * Builds the bar that shows the Revu after a puzzle, together with the animation of a Revu flying
 * to the library. The panel holds two faces on the same spot, the progress and the bookstore
 * invitation, and RevuNagVfx gets the groups of both to change between them. Collect builds the
 * flight separately, and RevuNag hangs it beside the sliding strip. Nothing is animated here: the
 * effects receive the pieces and do that later.
 */
namespace Quorvel.Pelliwick.Controller.BookLibrary;

using Quorvel.Pelliwick.Vfx.BookLibrary;

public static partial class LibraryTemplates
{
    /// <summary>The Revu bar that comes after a puzzle, 592 × 84, in the middle of a strip that slides across the screen.</summary>
    /// <param name="top">How far it lies below the upper edge.</param>
    /// <param name="toBookstore">Belongs to the invitation that a full bar can turn into.</param>
    public static RevuNagVfx RevuNag(float top, out Button toBookstore)
    {
        // The bar shows the picture from 0.21 to 0.79 of its width, so the picture has to be 318 /
        // 0.58, about 548 wide. Centred, it sticks out by about 115 on either side, which the
        // window clips. An empty bar is therefore a fill of 0.21 and a full one 0.79, not 0 and 1.
        const float BarWidth = 318,
            Shown = 0.79f - 0.21f;
        var icon = new Picture
        {
            Sprite = "revu",
            KeepAspect = true,
            Touchable = false,
        }.On("RevuIcon", Place.At(14, 6, 72, 72));
        // Its first and last fifth lie outside the bar.
        var filling = new Picture
        {
            Sprite = "library/revu-bar",
            Kind = PictureKind.Filled,
            Touchable = false,
        }.On("RevuBarProgress", Place.Centre(BarWidth / Shown, 32));
        // Starts 12 to the right of the bar, which ends at 100 + 318 = 418.
        var amount = new Label
        {
            Size = 32,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Colour = Colours.Parse("#ff9fce"),
        }.On("RevuAmount", Place.At(430, 20, 130, 44));
        var revuFace = new Group().On("Revu", Place.Fill);
        revuFace.Element.Add([
            icon,
            new Element("Bar", Place.At(100, 26, BarWidth, 32))
            {
                Kit.BarFrame(),
                new Element("Window", Place.Fill)
                {
                    new Clip { Radius = 16 },
                    filling,
                },
            },
            amount,
        ]);

        var button = Kit.PushButton(
            "LibraryButton",
            Place.Corner(1, 0.5f, 190, 0, -18),
            DefaultButtonTemplate.Preset.MainActionTiny,
            Localizable.GetTranslation("lets_go")
        );
        // Only handed out, without a click action, so the caller has to attach one.
        toBookstore = button.Button;
        // Starts unseen and lets touches through. Otherwise its button could be pressed while the
        // progress face is showing, so whoever fades it in must also turn the touches on.
        var storeFace = new Group { Alpha = 0, CatchesTouches = false }.On("Bookstore", Place.Fill);
        storeFace.Element.Add([
            new Picture
            {
                Sprite = "library/bookstore",
                KeepAspect = true,
                Touchable = false,
            }.On("Picture", Place.At(12, -6, 92, 92)),
            new Label
            {
                Text = Localizable.GetTranslation("bookstore_title"),
                Size = 28,
                Heavy = true,
                AutoSize = true,
                Align = new(0, 0.5f),
            }.On("Title", Place.Inset(118, 8, 222, 8)),
            button,
        ]);

        // Spans the whole strip, with the panel in its middle, and is what RevuNagVfx gets as Rect
        // to move both faces together.
        var rect = new Element("Nag", Place.Fill)
        {
            new Element("Panel", Place.Centre(592, 84))
            {
                new Box
                {
                    Fill = "#14003f80",
                    Radius = 28,
                    Shadows = [Shadow.Inner(0, 0, 0, 2, "#ffffff1f")],
                },
                revuFace,
                storeFace,
            },
        };
        var nag = new RevuNagVfx
        {
            RevuBarProgress = filling,
            RevuAmount = amount,
            RevuCanvasGroup = revuFace,
            BookstoreCanvasGroup = storeFace,
            RevuIcon = icon,
            Rect = rect,
            RevuCollectVfx = Collect(),
        };
        // The flight is a sibling of the strip, not a child, so moving rect does not carry the
        // library and the flying Revu along.
        _ = new Element("RevuNag", Place.Top(top, 84)) { rect, nag.RevuCollectVfx, nag };
        return nag;
    }

    /// <summary>A Revu that flies to the library, which rises for it in the middle above the bar.</summary>
    static RevuCollectVfx Collect()
    {
        // The negative inset lets the glow reach 40 beyond the Revu on each side.
        var glow = new Picture { Sprite = "library/glow", Touchable = false }.On("Glow", Place.Inset(-40));
        var revu = new Picture
        {
            Sprite = "revu",
            KeepAspect = true,
            Touchable = false,
        }.On("RevuIcon", Place.Fill);
        // StaysBehind leaves the stars where they were born while RevuRect moves on, which is what
        // draws the trail. At 40 a second for 1.1 seconds, about 44 are thrown.
        var trail = new Particles
        {
            Sprites = ["particles/star"],
            Duration = 1.1f,
            Rate = 40,
            StaysBehind = true,
            Speed = (10, 40),
            Lifetime = (0.3f, 0.6f),
            Size = (8, 18),
            SizeOverLife = [1, 0],
            Colours = [Colour.Pink, Colour.Paper0],
        }.On("ParticleTrail");
        // Throws 20 stars at once, which grow from nothing before they shrink, so they seem to
        // spring out of the library icon.
        var burst = new Particles
        {
            Sprites = ["particles/star", "particles/round-star"],
            Duration = 0.2f,
            Bursts = [(0, 20)],
            Outwards = true,
            Shape = ParticleShape.Oval,
            ShapeScale = new(50, 50),
            Speed = (80, 240),
            SpeedOverLife = [1, 0.2f],
            Lifetime = (0.4f, 0.8f),
            Size = (10, 22),
            SizeOverLife = [0, 1, 0.8f, 0],
            Spin = (-200, 200),
            Colours = [Colour.Pink, Colour.Yellow, Colour.Paper0],
        }.On("ParticleExplosion");
        var library = new Picture { Sprite = "badges/library", Touchable = false }.On("LibraryIcon", Place.Centre(110, 110));
        // Glow, trail and Revu share one rect so that they fly as one, with the Revu in front.
        // RevuIcon and Glow are passed separately too, so each can also be animated by itself.
        var vfx = new RevuCollectVfx
        {
            RevuRect = new("RevuRect") { glow, trail, revu },
            RevuIcon = revu,
            Glow = glow,
            ParticleTrail = trail,
            ParticleExplosion = burst,
            LibraryIcon = library,
        };
        // The goal is a point 80 above the upper edge of the strip. The icon of 110 centred on it
        // spans 25 to 135 above that edge and so clears the bar, and the burst starts from the
        // icon's middle.
        _ = new Element("RevuCollect", Place.Fill)
        {
            new Element("Goal", Place.Corner(0.5f, 1, 0, 0, 0, 80)) { library, burst },
            vfx.RevuRect,
            vfx,
        };
        return vfx;
    }
}
