/*
 * Builds what surrounds the board during play: the banner that announces a turn, the network
 * warning, the emoji tray with its balloons, and the timer. Build calls these methods once per
 * part, and Balloon twice, and passes the results to the match and matchmaking controllers. Turn
 * takes pictures and an effect that Build shares with its ScreenPatternVfx, and makes the network
 * warning itself. Several positions repeat those of the small avatars in Player, centred at 112
 * and 528, and have to move together with them.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Vfx.Multiplayer;
using SkiaSharp;

// What lies around the board.
static partial class VersusTemplates
{
    /// <summary>
    /// The two pictures already stand in Build's pattern as TurnAnnounceLeft and TurnAnnounceRight.
    /// Here they get their parent, one over the other in the same sheet.
    /// </summary>
    static MultiplayerPlayerTurnVfx Turn(Picture left, Picture right, Effect bar)
    {
        const float Lean = 2.3f;
        var thumb = ProfileTemplates.Thumbnail("Profile", Place.Centre(0, 0, 0, 108), 168);
        var profile = new Group { CatchesTouches = false };
        // A group inside the thumbnail's own element, so the avatar can be faded apart from the
        // rest of the banner.
        thumb.Element.Add(profile);
        var rays = Rays("Rays", Place.Centre(760, 760));
        var text = new Label
        {
            Size = 76,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Outline = (Colour.Night900, 16),
            Shade = (Colour.Night900, 0, 6),
            Margin = new(20, 0, 20, 0),
        }.On("Text", Place.Fill);
        var background = new Element("Background", Place.Across(206))
        {
            new Box { Fill = Colour.Paper0, Touchable = false }.On("Edge", Place.Inset(-40, -9, -40, -9)),
            new Element("Sheet", Place.Inset(-40, 0, -40, 0)) { left, right },
        };
        // Background and words get the same angle, so the text runs parallel to the banner's
        // edges. The avatar is added outside both and stays upright.
        background.Angle = Lean;
        var words = new Element("Words", Place.Across(96, 0, -34)) { text };
        words.Angle = Lean;
        var raysGroup = new Group();
        // The three Rect holders are empty and as high as the banner, 232. CenterRect matches the
        // banner's own place, BottomRect has its upper edge 28 below the screen, and TopRect has
        // its lower edge 188 above it. RaysHolder shares the avatar's offset of 108, which centres
        // the rays behind the picture.
        var turn = new MultiplayerPlayerTurnVfx
        {
            Veil = new Box { Fill = "#14003fad", Touchable = false },
            Background = background,
            ProfileThumbnail = thumb,
            ProfileCanvas = profile,
            RaysRect = rays,
            RaysGroup = raysGroup,
            Text = text,
            CenterRect = Holder("CenterRect", Place.Across(232)),
            BottomRect = Holder("BottomRect", Place.Bottom(-260, 232).About(0.5f, 0.5f)),
            TopRect = Holder("TopRect", Place.Top(-420, 232).About(0.5f, 0.5f)),
            ExplosionParticle = Burst("Explosion", Place.Centre(Width, 200, 0, 80), 60),
            NetworkErrorVfx = NetworkError(),
            Impostor = new("Impostor", Place.Bottom(0, 188)),
            TransformRect = new("TurnBanner", Place.Across(232))
            {
                new Element("RaysHolder", Place.Centre(0, 0, 0, 108)) { raysGroup, rays },
                background,
            },
        };
        // Added afterwards because the particles exist only once the initializer has run. The
        // order matters: all three must lie over the background, and the words over the avatar.
        turn.TransformRect.Add([turn.ExplosionParticle, thumb, words]);
        // The window reaches 30 below the impostor, which sits on the bottom of the screen. The
        // clip's radius is 28, so the lower round corners fall off the screen and just the upper
        // two show.
        turn.Impostor.Add(
            new Element("Window", Place.Inset(0, 0, 0, -30))
            {
                new Clip { Radius = 28 },
                new Picture { Effect = bar, Touchable = false }.On("Face", Place.Fill),
                new Element("Line", Place.Top(0, 4))
                {
                    new Box { Fill = Colour.Paper0, Touchable = false },
                },
                new Label
                {
                    Text = Localizable.GetTranslation("mp_opponent_turn"),
                    Size = 28,
                    Heavy = true,
                    Shade = (VersusColours.Two.Lip, 0, 2),
                }.On("Text", Place.Top(4, 38)),
            }
        );
        // The veil starts at 138, which is BarHeight, 130, plus the 8 by which the band's frame
        // sticks out, so the bar with the scores stays bright. The banner is listed after the veil
        // and the impostor and covers both.
        _ = new Element("PlayerTurn", Place.Fill)
        {
            turn.Veil.On("Veil", Place.Inset(0, 138, 0, 0)),
            turn.CenterRect,
            turn.BottomRect,
            turn.TopRect,
            turn.Impostor,
            turn.NetworkErrorVfx,
            turn.TransformRect,
            turn,
        };
        return turn;
    }

    /// <summary>In the middle of the bar above the board.</summary>
    static MultiplayerNetworkErrorVfx NetworkError()
    {
        var error = new MultiplayerNetworkErrorVfx
        {
            NetworkErrorCanvas = new() { CatchesTouches = false },
            LeftBlink = Spark(),
            RightBlink = Spark(),
            NetworkGlows = new(),
            AvatarGlows = new(),
        };
        // The plain sign lies under a coral copy of the same icon at the same spot. The copy and
        // the rings are in separate groups, so each can glow without the other.
        _ = new Element("NetworkError", From(0, 0, Width, BarHeight))
        {
            error.NetworkErrorCanvas,
            new Element("Sign", Place.Centre(72, 72))
            {
                new Box
                {
                    Fill = Colour.Night900,
                    Radius = 36,
                    Shadows = [new(0, 0, 0, 4, Colour.Paper0)],
                    Touchable = false,
                },
                Kit.Icon("no-signal", Colour.Paper0).On("Icon", Place.Centre(44, 44)),
            },
            error
                .NetworkGlows.On("NetworkGlows", Place.Centre(72, 72))
                .Holding(Kit.Icon("no-signal", Colour.Coral).On("Icon", Place.Centre(44, 44))),
            error.AvatarGlows.On("AvatarGlows", Place.Fill).Holding(Ring(112), Ring(528)),
            new Element("Left", Place.Centre(0, 0, -58)) { error.LeftBlink },
            new Element("Right", Place.Centre(0, 0, 58)) { error.RightBlink },
            error,
        };
        return error;

        // Measures 10 by 10 with radius 5, hence a dot. Its parents are points without size, 58 to
        // the left and right of the sign.
        static Box Spark() =>
            new Box
            {
                Fill = Colour.Yellow,
                Radius = 5,
                Touchable = false,
            }.On("Blink", Place.Centre(10, 10));

        // Takes the centre, not the left edge: Ring(112) spans 72 to 152. With top 36 and size 80
        // its middle is at 76, just where Player puts the small avatar.
        static Element Ring(float x) =>
            new("Ring", From(x - 40, 36, 80, 80))
            {
                new Box
                {
                    // The fill is clear, so what shows is the unblurred shadow, a rim 7 wide
                    // around the avatar.
                    Fill = SKColors.Transparent,
                    Radius = 40,
                    Shadows = [new(0, 0, 0, 7, Colour.Coral)],
                    Touchable = false,
                },
            };
    }

    public static EmojiTrayController EmojiTray()
    {
        const float Icon = 92;
        var (open, close) = (
            Round(
                "OpenButton",
                new Picture { Sprite = "versus/emoji-laugh", Touchable = false }.On("Face", Place.Centre(64, 64, 0, 4))
            ),
            Round("CloseButton", Kit.Icon("close", Colour.Paper0).On("Icon", Place.Centre(44, 44)))
        );
        var faces = new Element("Faces", Place.Fill);
        // ConvertAll goes through the names in order, so Icons has the same order as the faces
        // from left to right. The name also picks the sprite, as in versus/emoji-laugh.
        var icons = Array.ConvertAll(["laugh", "sassy", "thumbs", "scare", "angry"], face =>
        {
            var button = new Clickable();
            // The count is read before the new face joins, so it equals the face's index: the
            // first starts at 16, the second at 116, the fifth at 416. With 92 per face the row
            // ends at 508, inside a strip 522 wide.
            faces.Add(
                new Element(face, Place.Corner(0, 0.5f, Icon, Icon, 16 + faces.Children.Count * 100).About(0.5f, 0.5f))
                {
                    new Picture { Sprite = "versus/emoji-" + face },
                    button,
                }
            );
            return button;
        });
        var strip = new Element("OpenedContainer", Place.Fill)
        {
            new Box
            {
                Fill = Fill.Down("#4a1cc0", "#1d005e"),
                Radius = 52,
                Shadows = [new(0, -6, 0, 0, Colour.Night900, true), new(0, 0, 0, 5, Colour.Paper0)],
            },
        };
        var tray = new EmojiTrayController
        {
            OpenButton = open,
            CloseButton = close,
            OpenedContainer = strip,
            Icons = icons,
        };
        // The button stands in the free corner of the keyboard.
        var right = Device.IsTablet;
        // On a tablet the tray hangs from the right edge and its button stands on the right;
        // elsewhere both are mirrored. The 106 left free in the strip holds the button, which
        // takes 16 to 92. The faces are a sibling of the strip's background, not a child, and the
        // two buttons share one spot.
        _ = new Element("EmojiTray", right ? Place.Corner(1, 1, Width, 104, -10, -1014) : From(0, 1014, Width, 104))
        {
            new Element("Strip", right ? Place.Inset(12, 0, 106, 0) : Place.Inset(106, 0, 12, 0)) { strip, faces },
            new Element("Button", Place.Corner(right ? 1 : 0, 0.5f, 76, 84, right ? -16 : 16)) { open, close },
            tray,
        };
        return tray;

        static Button Round(string name, Element content)
        {
            var shape = ButtonShape.Round;
            // Both looks of the button are made at once and lie on each other, the pressed one
            // hidden at first. The Button object gets both, together with the content.
            var (normal, sunk) = (
                shape.Normal(ButtonPaint.Purple).Box().On("Normal", Place.Fill),
                shape.Pressed(ButtonPaint.Purple).Box().On("Pressed", Place.Fill).Hidden()
            );
            // The inset keeps the content centred on the face of the button, above its lip.
            var face = new Element("Content", Place.Inset(0, 0, 0, shape.Lip).About(0.5f, 1)) { content };
            var button = new Button
            {
                Normal = normal,
                Sunk = sunk,
                Content = face,
                Depth = shape.Sink,
            };
            _ = new Element(name, Place.Centre(2 * shape.Radius, shape.Height)) { normal, sunk, face, button };
            return button;
        }
    }

    static EmojiBalloonController Balloon(string name, float left)
    {
        var face = new Picture { Touchable = false }.On("Face", Place.Centre(120, 120, 0, 4));
        var balloon = new EmojiBalloonController { Face = face };
        // Left is the outer edge, so 42 and 458 give centres of 112 and 528, below the small
        // avatars. The second About moves the pivot to the middle of the upper edge, the side that
        // faces the avatar. The tip is 34 high and raised by 17, so its centre lies on that edge
        // and half of it sticks out.
        _ = new Element(name, From(left, 142, 140, 136).About(0.5f, 1))
        {
            new Element("Tip", Place.Corner(0.5f, 1, 34, 34, 0, 17).About(0.5f, 0.5f))
            {
                new Box
                {
                    Fill = Colour.Paper0,
                    Corners = new(9, 0, 0, 0),
                    Touchable = false,
                },
            }.Do(static tip => tip.Angle = 45),
            new Box
            {
                Fill = Fill.Down("#ffffff", "#f1eeff"),
                Radius = 46,
                Shadows = [new(0, 8, 0, 0, Colour.LipPaper), new(0, 4, 0, 6, Colour.SeatNight)],
                Touchable = false,
            },
            face,
            balloon,
        };
        return balloon;
    }

    static MatchTimerController Timer()
    {
        var bar = new Box
        {
            Fill = Colour.Mint,
            Radius = 5,
            Shadows = [Shadow.Inner(0, 3, 0, 0, "#ffffff66")],
            Touchable = false,
        };
        var alert = new MultiplayerTimeAlertVfx { CanvasGroup = new() { CatchesTouches = false } };
        // Six larger than the timer on each side, with a radius of 11 to match the track's 5 plus
        // 6. It is listed before the track below, so that the glow lies behind it.
        _ = new Element("TimeAlert", Place.Inset(-6))
        {
            alert.CanvasGroup,
            new Box
            {
                Fill = "#f4464f55",
                Radius = 11,
                Shadows = [Shadow.Of(0, 0, 14, 4, "#f4464f")],
                Touchable = false,
            },
            alert,
        };
        // TimerImage is the coloured bar, not the dark track, so the controller changes the bar
        // while the track keeps its full length.
        var timer = new MatchTimerController { TimerImage = bar, TimeAlertVfx = alert };
        // The place is relative to whatever parent the timer has. The 48 on the left makes room
        // for the stopwatch, which reaches 38 out of the timer on that side.
        _ = new Element("Timer", Place.Inset(48, 0, 16, 0))
        {
            alert,
            new Box
            {
                Fill = Colour.Night900,
                Radius = 5,
                Shadows = [new(0, 0, 0, 4, Colour.Night900), Shadow.Of(0, 0, 0, 6, "#ffffff2b")],
                Touchable = false,
            },
            new Element("Window", Place.Fill) { bar.On("Bar", Place.Fill) },
            new Picture
            {
                Sprite = "versus/stopwatch",
                KeepAspect = true,
                Touchable = false,
            }.On("Stopwatch", Place.Corner(0, 0.5f, 44, 52, -38)),
            timer,
        };
        return timer;
    }
}
