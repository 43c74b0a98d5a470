/*
 * Builds the element trees for a player's picture and for the scene shown when a picture is
 * unlocked. Thumbnail makes the parts, hands them to a ProfileThumbnailTemplate, hangs them in one
 * element and then gives it a first type, and callers change its look through that component
 * afterwards. PictureUnlocked reuses Thumbnail at a larger size, puts a glow behind it and adds
 * lights, text, star bursts and two buttons. Both return the component rather than the element,
 * which stays reachable through it.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Util.UI;
using Quorvel.Pelliwick.Vfx;

/// <summary>Players, as others see them.</summary>
public static class ProfileTemplates
{
    /// <summary>
    /// The sign offset of 14 and the ring width of 6 are written for this size, and Thumbnail
    /// scales them for others.
    /// </summary>
    const float UsualSize = 112;

    /// <param name="size">Of the picture, without its frame.</param>
    public static ProfileThumbnailTemplate Thumbnail(string name, Place place, float size = UsualSize)
    {
        // At size 230 this is about 2.05, so the signs sit 28.75 in from the corner instead of 14,
        // and the ring is about 12.3 wide instead of 6.
        var part = size / UsualSize;
        // On the frame, to the lower right.
        var corner = Place.Corner(1, 0, 0, 0, -14 * part, 14 * part).About(0.5f, 0.5f);
        // The picture fills 76% of the size, about 85 of the usual 112, which leaves the coloured
        // ground visible around it.
        var picture = new Picture { KeepAspect = true, Touchable = false }.On(
            "Picture",
            Place.Centre(size * 0.76f, size * 0.76f)
        );
        // The loader hangs on the picture's own element, so it belongs to the same node as the
        // sprite that it stands in for.
        var lazy = new LazyCacheImage();
        picture.Element.Add(lazy);
        var ground = new Box { Fill = Fill.Down("#8fe0ff", "#38c6ff"), Radius = size / 2 };
        var dot = Kit.OnlineDot(true).On("Online", Place.Corner(1, 0, 22, 22, -2, 4));
        var news = Kit.Badge("Notification", Place.Corner(1, 1, 0, 0, -10, -6).About(0.5f, 0.5f)).Element;
        var thumbnail = new ProfileThumbnailTemplate
        {
            CanvasGroup = new(),
            ButtonComponent = new(),
            UserImage = picture,
            LazyImage = lazy,
            Ring = ground,
            RingWidth = 6 * part,
            Notification = news,
            OnlineStatus = dot,
            CheckIcon = Sign("tick", ButtonPaint.Green),
            EditIcon = Sign("edit", ButtonPaint.Pink),
            LockIcon = Sign("lock", ButtonPaint.Purple),
            FacebookTag = Sign("plus", ButtonPaint.Blue),
            CoinIcon = new Picture { Sprite = "coin", Touchable = false }
                .On("Coin", corner)
                .Element.Do(static coin => coin.Size = new(46)),
            NewTag = Kit.Tag(
                "New",
                Place.Corner(0.5f, 0, 0, 0, 0, -6).About(0.5f, 0.5f),
                Localizable.GetTranslation("label_pack_new")
            ).Element,
        };
        // The window clips the picture to a circle, as its radius is half the size. The signs,
        // tag, dot and badge are siblings of the window and not its children, so that the clip
        // doesn't cut them where they reach over the edge.
        var element = new Element(name, place)
        {
            thumbnail.CanvasGroup,
            ground,
            new Element("Window", Place.Fill)
            {
                new Clip { Radius = size / 2 },
                picture,
            },
            dot,
            thumbnail.CheckIcon,
            thumbnail.EditIcon,
            thumbnail.LockIcon,
            thumbnail.CoinIcon,
            thumbnail.FacebookTag,
            thumbnail.NewTag,
            news,
            thumbnail.ButtonComponent,
            thumbnail,
        };
        // Replaces whatever size the place brought, which is why PictureUnlocked can pass a place
        // of zero by zero and still get 230.
        element.Size = new(size);
        // Both stay hidden until SetOnlineStatus or ToggleNotificationStatus shows them, as
        // SetType doesn't touch either.
        news.Active = dot.Element.Active = false;
        // Has to follow the building of the element, since SetType scales it. It also hides the
        // signs that don't fit the type and gives the ring its first frame.
        thumbnail.SetType(ProfileThumbnailTemplate.ThumbnailType.Default);
        return thumbnail;

        // The signs can share one corner because SetType shows at most one of them at a time.
        Element Sign(string icon, ButtonPaint paint) => Kit.Mark(icon, corner, icon, paint);
    }

    /// <summary>
    /// The world that a player has reached, behind a profile. It goes beyond its room above and below, so that it is as wide.
    /// </summary>
    public static Picture World() => new Picture { KeepAspect = true, Alpha = 0 }.On("World", Place.Inset(0, -90, 0, -90));

    /// <summary>Covers the screen once it is shown.</summary>
    public static ProfilePictureUnlockedAnimation PictureUnlocked()
    {
        const float Size = 230;
        var picture = Thumbnail("Avatar", Place.Centre(0, 0), Size);
        var glow = new Box
        {
            Fill = Fill.Round("#fffbe0", "#fff6b0c0", "#ffde0000"),
            Radius = Size,
            Touchable = false,
        }.On("Glow", Place.Centre(2 * Size, 2 * Size));
        // Added as a child so that it moves and scales with the picture, then sent to the back, or
        // it would lie over the face. It is 460 wide with a radius of 230, which makes it a full
        // circle.
        picture.Element.Add(glow);
        glow.Element.ToBack();
        var animation = new ProfilePictureUnlockedAnimation
        {
            Overlay = new() { Fill = Colour.Night900 },
            Lights = RewardTemplates.Lights(Place.Centre(0, 0)),
            PictureGlow = glow,
            ProfileTemplate = picture,
            ProfileText = Line("avatar_unlocked_animation_line_1", 42, 250),
            UnlockedText = Line("avatar_unlocked_animation_line_2", 58, 190),
            ExplosionParticles = Stars("Explosion", Place.Centre(0, 0), 40, 900),
            StoreParticles = Stars("Store", Place.Corner(0.5f, 1, 0, 0, 0, 60), 16, 300),
            EquipButton = Kit.PushButton("Equip", Place.Centre(380, 0, 0, -260)),
            LaterButton = Kit.PushButton("Later", Place.Centre(380, 0, 0, -380)),
        };
        // The tree needs no variable, since the animation is a part of it and leads back to it.
        // The buttons and the store stars stand outside the middle group, so its shift of 60
        // doesn't move them.
        _ = new Element("PictureUnlocked", Place.Fill)
        {
            animation.Overlay.On("Dark", Place.Fill),
            new Element("Middle", Place.Centre(0, 0, 0, 60))
            {
                animation.Lights,
                animation.ExplosionParticles,
                picture,
                animation.ProfileText,
                animation.UnlockedText,
            },
            animation.EquipButton,
            animation.LaterButton,
            animation.StoreParticles,
            animation,
        };
        return animation.Hidden();

        // The key serves both as the text to look up and as the name of the element. The height
        // counts from the middle group, so 250 ends up 310 above the centre of the screen.
        static Label Line(string key, float size, float up) =>
            new Label
            {
                Text = Localizable.GetTranslation(key),
                Size = size,
                Heavy = true,
                Wrap = false,
                Shade = (Colours.Parse("#14003f99"), 0, 4),
            }.On(key, Place.Centre(600, 70, 0, up));

        // The count leaves in a single burst at time 0. Speeds spread from a third of the given
        // one up to all of it, so 900 gives 300 to 900.
        static ParticleSystemGroup Stars(string name, Place place, int count, float speed)
        {
            var stars = new Particles
            {
                Sprites = ["particles/star", "particles/round-star"],
                Duration = 0.1f,
                Bursts = [(0, count)],
                Speed = (speed / 3, speed),
                SpeedOverLife = [1, 0.3f, 0.1f],
                Lifetime = (0.6f, 1.2f),
                Size = (18, 44),
                SizeOverLife = [0.4f, 1, 0],
                Spin = (-200, 200),
                Colours = [Colour.Yellow, Colour.Orange, Colour.Paper0],
            }.On("Stars");
            // The group needs the stars twice: in its list, to know them, and under its element,
            // to have them in the tree.
            return new ParticleSystemGroup { Particles = [stars] }
                .On(name, place)
                .Holding(stars);
        }
    }
}
