/*
 * Builds the element tree of the home screen and hands its moving parts to a HomeSceneController.
 * Build lists the scenery from back to front, catches the pieces that are animated later through
 * As(out ...), and passes them to the controller at the end of the tree. The helpers turn picture
 * coordinates into places and assemble the figures and the play button. The bug starts hidden and
 * the sunlight transparent, since the controller brings both in later.
 */
namespace Quorvel.Pelliwick.Controller.Home;

using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;

static class HomeScene
{
    /// <summary>The scenery is so wide that a tablet sees all of it, and a phone the middle.</summary>
    const float Width = 852;

    public static Element Build()
    {
        var canvas = new Element("HomeCanvas", Place.Fill)
        {
            Layer("1-sky", 0, 0),
            Layer("2-stars", 0, 0),
            Layer("3-planet", 494, 236, 320),
            Layer("3-moon", 130, 318, 120),
            Layer("4-sun", 234, 286, 760),
            Sunlight().As(out var light),
            Layer("5-cloud-3", 146, 470, 150).As(out var small),
            Layer("5-cloud-2", 356, 606, 190).As(out var middle),
            Layer("6-hills-far", 0, 534),
            Layer("5-cloud-sea", 0, 640),
            Layer("5-cloud-1", 22, 588, 270).As(out var large),
            Layer("7-meadow", 0, 540),
            Creature("Caterpillar", PowerupType.REVEAL_WORD, Place.Centre(78, 78, 86, -214)).As(out var caterpillar),
            Ship().As(out var zubo),
            Creature("Bug", PowerupType.REVEAL_LETTER, Place.Centre(70, 70, -226, -96)).Hidden().As(out var bug),
            Layer("8-front", 0, 830),
            Logo().As(out var logo),
            new Element("Buttons", Place.Bottom(44 + SafeAreaUtility.UnsafeAreaBottom(), 248))
            {
                // Play hangs from the top edge of the holder and sign-in stands on its bottom
                // edge. When sign-in is not shown, HomeSceneController lowers play by half of the
                // sign-in height, so a change of these places affects that step too.
                PlayButton(Place.Corner(0.5f, 1, 400, 132)).As(out var play),
                Kit.SignInButton("SignIn", Place.Corner(0.5f, 0, 340, 0)).As(out var signIn),
            }.As(out var buttons),
        };
        return new("Home", Place.Fill)
        {
            canvas,
            new HomeSceneController
            {
                SceneCanvas = canvas,
                BtnPlay = play,
                BtnFacebookLogin = signIn,
                ButtonsHolder = buttons,
                Logo = logo,
                ZuboAnimation = zubo,
                Bug = bug,
                Caterpillar = caterpillar,
                Light = light,
                Clouds = [(large, 560), (middle, -420), (small, 380)],
            },
        };
    }

    /// <summary>
    /// Takes left and top from the upper left corner of the scenery, while Place.Centre wants the
    /// offset between the two centres, with y pointing up. The moon, 120 wide at left 130, gets x =
    /// 130 + 60 - 426 = -236; a layer of full width gets 0 + 426 - 426 = 0.
    /// </summary>
    static Picture Layer(string picture, float left, float top, float width = Width)
    {
        Sprite sprite = "home/" + picture;
        // The height follows from the proportions of the sprite, so a caller gives a width alone
        // and the picture is not distorted.
        var height = width * sprite.Size.Y / sprite.Size.X;
        // Drifts depends on the picture's name: whatever starts with "5-cloud" gets it, which
        // includes 5-cloud-sea although that layer is not among the controller's Clouds.
        return new Picture
        {
            Sprite = sprite,
            Touchable = false,
            Drifts = picture.StartsWith("5-cloud", System.StringComparison.Ordinal),
        }.On(picture, Place.Centre(width, height, left + width / 2 - Width / 2, Stage.CanvasHeight / 2 - top - height / 2));
    }

    /// <summary>
    /// Centred on the 4-sun layer, whose x is 234 + 380 - 426 = 188, so the two have to be moved
    /// together. Alpha stays 0 until the controller's cloud sequence fades it in.
    /// </summary>
    static Box Sunlight() =>
        new Box
        {
            Fill = Fill.Round("#fff7c8aa", "#fff3b455", "#fff3b400"),
            Radius = 230,
            Alpha = 0,
            Touchable = false,
        }.On("Sunlight", Place.Centre(460, 460, 188, -50));

    static Figure Creature(string name, PowerupType type, Place place) =>
        new Figure(PowerupFigures.Of(type)) { Touchable = false }.On(name, place);

    static Figure Logo()
    {
        const float Part = 6 / 7f,
            Foot = 256;
        var size = LogoFigure.Data.Size * Part;
        // Adding size.Y to the offset cancels the height of the figure, so Foot and the unsafe
        // area decide how far the lower edge hangs below the top of the screen.
        return new Figure(LogoFigure.Data) { Touchable = false }.On(
            "Logo",
            Place.Corner(0.5f, 1, size.X, size.Y, 0, size.Y - Foot - SafeAreaUtility.UnsafeAreaTop())
        );
    }

    /// <summary>Zubo hovers over the meadow, and shows off when he is tapped.</summary>
    static ZuboSpineAnimation Ship()
    {
        // One Clickable serves twice: as a child of the element it receives the taps, and as
        // Button it reports them to the ship. The skeleton is not touchable, so it does not take
        // them away.
        var button = new Clickable();
        var ship = new ZuboSpineAnimation
        {
            HomeAnimation = true,
            SkeletonView = new(ShipFigure.Data) { Touchable = false },
            Button = button,
            IdleBreakdownAnimations = [.. ShipFigure.Tricks],
        };
        // The element needs no variable, because ship is one of its children and Build places it
        // in the canvas through ship.
        _ = new Element(
            "Ship",
            Place.At(158, 372, 324, 360) with
            {
                AnchorMin = new(0.5f, 1),
                AnchorMax = new(0.5f, 1),
                Position = new(0, -552),
            }
        )
        {
            ship.SkeletonView,
            button,
            ship,
        };
        return ship;
    }

    static BtnPlayController PlayButton(Place place)
    {
        // The first 132 is also the height of the place that Build passes in, so the two have to
        // change together.
        var shape = new ButtonShape(132, 14, 5, 52, 76, Glint.Of(54, 20, 17, 6), Glint.Of(82, 20, 6, 6));
        // Both faces fill the same place. The pressed one starts hidden, and Button receives them
        // as Normal and Sunk.
        var (normal, pressed) = (
            shape.Normal(ButtonPaint.Yellow).Box().On("Normal", Place.Fill),
            shape.Pressed(ButtonPaint.Yellow).Box().On("Pressed", Place.Fill).Hidden()
        );
        var icon = Kit.Icon("play", Colour.Night600).On("Icon", Place.Centre(shape.Icon, shape.Icon));
        var text = new Label
        {
            Text = Localizable.GetTranslation("home_play_button"),
            Size = 60,
            Heavy = true,
            Colour = Colour.Night600,
            Wrap = false,
            Shade = ButtonPaint.Yellow.Shade,
        };
        // The bottom inset keeps the content clear of the lip, so that it is centred on the face
        // of the button and not on its whole height.
        var content = new Element("Content", Place.Inset(0, 0, 0, shape.Lip).About(0.5f, 1))
        {
            new Element("Line", Place.Centre(0, 90))
            {
                new RowLayout
                {
                    Spacing = 6,
                    Align = new(0.5f),
                    FitWidth = true,
                },
                icon,
                new Element("Text", Place.Default) { text, new FitContent() },
            },
        };
        var play = new BtnPlayController
        {
            Button = new()
            {
                Normal = normal,
                Sunk = pressed,
                Content = content,
                Depth = shape.Sink,
                Urgency = 3,
            },
            Icon = icon,
            Text = text,
        };
        // The negative inset lets the seat reach beyond the button all round, and it comes first
        // so that it lies behind the faces.
        _ = new Element("Play", place)
        {
            shape.Seat(Colour.SeatNight).Box().On("Seat", Place.Inset(-ButtonShape.SeatWidth)),
            normal,
            pressed,
            content,
            play.Button,
            play,
        };
        return play;
    }
}
