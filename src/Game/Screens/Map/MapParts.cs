/*
 * Builds the element trees of what stands on a map: the group buttons, the pins, the border at its
 * end and the bubble over a pin. Each builder first makes the pieces its controller component
 * needs, hands them over through the required properties, and then hangs pieces and component
 * under one root element. What comes back is the component and not the root, so callers place the
 * thing through the component's Element. Children are listed from back to front, so their order
 * decides what covers what.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Vfx;
using SkiaSharp;

/// <summary>What stands on a map.</summary>
static class MapParts
{
    /// <summary>
    /// One array shared by all the Sparkle emitters, so a change to its contents would show in each
    /// of them.
    /// </summary>
    static readonly SKColor[] Gold = [Colour.Yellow, Colours.Parse("#fff6b0"), Colour.Paper0];

    /// <summary>The button of a group; its place is the middle of its face.</summary>
    public static LevelButton Stop(bool hasChest)
    {
        var label = new Label
        {
            Size = 44,
            Heavy = true,
            Wrap = false,
            Shade = (Colour.LipViolet, 0, 3),
        }.On("Label", Place.Centre(100, 62));
        // The face is 124 high but the root below only 108, so the picture is 16 taller than the
        // element by which the button is placed and measured.
        var face = new Picture { Sprite = "map/stop-done" }.On("ButtonImage", Place.At(0, 0, 112, 124));
        // Starts with no width, 4 in from the left. The bar around it is ProgressWidth + 8 wide,
        // so a fill grown to the full ProgressWidth leaves 4 free at either side.
        var fill = new Element("Fill", Place.Corner(0, 0.5f, 0, LevelButton.ProgressHeight, 4))
        {
            new Box
            {
                Fill = Fill.Down("#9dffe0", "#1fd29a"),
                Radius = LevelButton.ProgressHeight / 2,
                Touchable = false,
            },
        };
        var progress = new Element("GroupProgress", Place.Fill)
        {
            new Box
            {
                Fill = Fill.Down("#fff06a", "#ffcf00"),
                Radius = 65,
                Shadows = [new(0, 9, 0, 0, Colour.LipYellow), Shadow.Of(0, 0, 26, 6, "#fff3a0b0")],
                Touchable = false,
            }.On("Ring", Place.Centre(130, 130)),
            new Element("Bar", Place.Corner(0.5f, 0, LevelButton.ProgressWidth + 8, LevelButton.ProgressHeight + 8, 0, -44))
            {
                new Box
                {
                    Fill = Colour.Night800,
                    Radius = 8,
                    Shadows = [new(0, 0, 0, 3, Colour.Paper0), new(0, 3, 0, 3, Colour.LipPaper)],
                    Touchable = false,
                },
                fill,
            },
        };
        // Ring and bar stay out of sight until MapSceneController.ShowGroupProgress sets a value
        // and calls ShowProgressBar.
        progress.Active = false;
        // Only an empty holder. BackLight and Sparkle are handed to the button as functions and
        // not called here, so building a button creates no particles.
        var particles = new Element("Particles", Place.Centre(0, 0));
        var flag = Kit.Mark("AvatarFlag", Place.Corner(1, 1, 0, 0, 8, 4), "gift", ButtonPaint.Pink);
        var stop = new LevelButton
        {
            GrupoLabel = label,
            ButtonImage = face,
            ButtonUpSprite = "map/stop-done",
            ButtonDownSprite = "map/stop-pressed",
            ButtonLockedSprite = "map/stop-locked",
            GroupProgressHolder = progress,
            GroupProgressImage = fill,
            ParticleHolder = particles,
            ParticlesBackLightTemplate = BackLight,
            ParticlesBackTemplate = Sparkle,
            AvatarFlag = flag,
            PinOffset = new(0, -58),
        };
        // The pivot is the middle, so the tablet scale shrinks the button around its place, and
        // the right edge lies half a width further on: 112 * (1 - 0.5) = 56. GetMaxXPinos relies
        // on this.
        var button = new Element("Stop", Place.Corner(0, 0, 112, 108).About(0.5f, 0.5f))
        {
            progress,
            particles,
            face,
            label,
            stop,
        };
        // The chest exists only if it was asked for at build time, and no property of the button
        // refers to it. Taking it away later therefore means building the button anew, as
        // RemoveButtonChest does.
        if (hasChest)
            button.Add(
                new Picture
                {
                    Sprite = "chest-closed",
                    KeepAspect = true,
                    Touchable = false,
                }.On("Chest", Place.Centre(70, 70, 55, -43))
            );
        // Added after the chest so that the flag lies over it.
        button.Add(flag);
        return stop;
    }

    /// <summary>A pin; its place is its point.</summary>
    public static MapPin Pin()
    {
        // Has no fill yet; MapPin chooses one when it dresses the pin.
        var backdrop = new Box { Radius = 30, Touchable = false };
        var face = new Picture { KeepAspect = true, Touchable = false }.On("UserImage", Place.Centre(50, 50));
        var body = new Picture { Sprite = "map/pin-player" };
        // Only this part is given to MapPinVfx to move. The additional pins hang in a holder
        // beside it and so are not carried along.
        var content = new Element("Content", Place.Fill)
        {
            body,
            new Element("Face", Place.Corner(0.5f, 1, 60, 60, 0, -14))
            {
                backdrop,
                new Clip { Radius = 30 },
                face,
            },
        };
        var others = new Element("AdditionalPins", Place.Fill);
        var pin = new MapPin
        {
            PinImage = body,
            UserImage = face,
            UserBackdrop = backdrop,
            AdditionalPinHolder = others,
            MapPinVfx = new() { PinContentRect = content },
        };
        // The pivot at the middle of the lower edge makes the pin's position its point. The holder
        // of the additional pins comes first so that they lie behind the body.
        _ = new Element("Pin", Place.Corner(0, 0, 92, 116).About(0.5f, 0)) { others, content, pin.MapPinVfx, pin };
        return pin;
    }

    /// <summary>The right end of a map.</summary>
    /// <param name="gate">How far from the edge the gate stands in the scenery.</param>
    public static MapBorder Border(float gate)
    {
        // Anchored to the right edge and moved inwards by the gate: with 119 the button's place is
        // 119 left of the edge and 630 up.
        var go = Kit.RoundButton(
            "ChangeWorld",
            Place.Corner(1, 0, 0, 0, -gate, 630).About(0.5f, 0.5f),
            RoundButtonTemplate.Preset.Play,
            small: true
        );
        var text = new Label
        {
            Size = 24,
            Colour = Colour.Paper0,
            Heavy = true,
            Balanced = true,
            Rich = true,
        }.On("ComingSoonText", Place.Inset(16, 12, 16, 16));
        var update = Kit.PushButton("UpdateBtn", Place.Corner(0.5f, 0, 200, 0, 0, -34)).Hidden();
        var border = new MapBorder
        {
            ChangeWorldButton = go,
            ChangeLevelTrans = new("ChangeLevel", Place.Fill) { go },
            ComingSoonText = text,
            UpdateBtn = update,
            ComingSoonTrans = new("ComingSoon", Place.Corner(1, 0, 260, 130, -136, 760))
            {
                new Box
                {
                    Fill = new([Colours.Parse("#7548ec"), Colour.Night400]),
                    Radius = 28,
                    Shadows = [new(0, 6, 0, 0, Colour.LipViolet), Shadow.Inner(0, 3, 0, 0, "#ffffff50")],
                },
                text,
                update,
            },
        };
        // A new border shows the gate and not the notice; MakeBorder calls MakeComingSoon when
        // there is no further map.
        border.ComingSoonTrans.Active = false;
        // The strip has no width, so the offsets of its children count from the map's edge itself.
        // MakeBorder moves the anchors to the left edge for the way back.
        _ = new Element("Border", Place.Right(0, 0)) { border.ChangeLevelTrans, border.ComingSoonTrans, border };
        return border;
    }

    /// <summary>The bubble over a pin; its place is the tip.</summary>
    public static ModalMapPinDetails PinDetails(Element map)
    {
        // Tip is the room kept under the paper for the triangle: the bubble is 150 + 20 = 170
        // high, and the paper's lower inset of 20 leaves it 150.
        const float Tip = 20,
            TipSide = 30,
            Height = 150;
        var people = new Element("FriendHolder", Place.Left(0, 0));
        var (mask, scroll) = (
            new Clip(),
            new ScrollView
            {
                Content = people,
                Horizontal = true,
                Vertical = false,
            }
        );
        // The vertical offset comes to 20 + 2 - 30 / 2 = 7. The triangle is listed before the
        // paper, which hides its upper part.
        var triangle = new Element(
            "ModalTriangle",
            Place.Corner(0.5f, 0, TipSide, TipSide, 0, Tip + 2 - TipSide / 2).About(0.5f, 0.5f)
        )
        {
            new Box
            {
                Fill = Colour.Paper0,
                Corners = new(0, 0, 9, 0),
                Touchable = false,
            },
        };
        // An eighth of a turn stands the square on its corner, and the part below the paper then
        // looks like a triangle.
        triangle.Angle = -45;
        // The width starts at 0. The pivot at the middle of the lower edge makes the position of
        // the bubble that of its tip.
        var bubble = new Element("Popup", Place.Corner(0, 0, 0, Height + Tip).About(0.5f, 0))
        {
            triangle,
            new Element("Paper", Place.Inset(0, 0, 0, Tip))
            {
                new Box
                {
                    Fill = Colour.Paper0,
                    Radius = 32,
                    Shadows = [new(0, 0, 0, 5, Colour.SeatNight)],
                },
                new Element("Window", Place.Inset(30, 12, 30, 12)) { mask, scroll, people },
            },
        };
        // People are made on demand from Person, passed here as a function; the holder starts
        // empty.
        var details = new ModalMapPinDetails
        {
            PopupObj = bubble,
            FriendHolder = people,
            ModalMask = mask,
            ModalScroll = scroll,
            ModalTriangle = triangle,
            MapContentHolder = map,
            FriendTemplate = Person,
        };
        _ = new Element("MapPinDetails", Place.Fill) { bubble, details };
        return details.Hidden();
    }

    static MapPinDetailsItem Person()
    {
        // The fox is what shows until MapPinDetailsItem.Init receives a picture, and it stays if
        // none comes.
        var avatar = Kit.Avatar("Avatar", Place.Corner(0.5f, 1, 0, 0, 0, -8), "avatars/fox", 76);
        var name = Kit.Text("", 20, Colour.Ink, heavy: true)
            .Do(static name => (name.AutoSize, name.Wrap) = (true, false))
            .On("Name", Place.Bottom(0, 30, 4));
        var content = new Element("Content", Place.Fill) { avatar, name };
        // The picture is looked up by the name Picture in what Kit.Avatar builds. Should that name
        // change there, this fails only at run time.
        var person = new MapPinDetailsItem
        {
            Button = new() { Content = content, Depth = 2 },
            UserImage = avatar.Find("Picture")!.Get<Picture>()!,
            FriendName = name,
        };
        _ = new Element("Person", Place.Left(0, 126)) { content, person.Button, person };
        return person;
    }

    /// <summary>
    /// With no speed the glows stay where they appear. About 3 * 1.6 = 4.8 are alive at once, and
    /// each fades in and out, so their overlap gives a steady light.
    /// </summary>
    static Particles BackLight() =>
        new Particles
        {
            Sprites = ["particles/round-star"],
            Loops = true,
            Rate = 3,
            Speed = 0,
            Lifetime = 1.6f,
            Size = (150, 190),
            SizeOverLife = [0.6f, 1],
            Spin = (-30, 30),
            Colours = [Colours.Parse("#ffe98a60")],
            ColourOverLife = [SKColors.Transparent, SKColors.White, SKColors.Transparent],
            Warm = true,
        }.On("ParticlesBackLight");

    /// <summary>
    /// Lives last 1.05 on average, so about 8 * 1.05 = 8.4 stars are alive at once. Each grows from
    /// nothing and shrinks back, so none pops in or out.
    /// </summary>
    static Particles Sparkle() =>
        new Particles
        {
            Sprites = ["particles/star"],
            Loops = true,
            Rate = 8,
            Shape = ParticleShape.Oval,
            ShapeScale = new(80, 74),
            Outwards = true,
            Speed = (10, 36),
            Lifetime = (0.7f, 1.4f),
            Size = (10, 22),
            SizeOverLife = [0, 1, 0],
            Spin = (-90, 90),
            Colours = Gold,
            Warm = true,
        }.On("ParticlesBack");
}
