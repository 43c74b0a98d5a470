/*
 * Puts the whole match screen together and holds the measures and helpers that the other templates
 * share. Build first makes the side effects, then the parts that use them, then the controllers
 * that refer to those parts, and finally the canvas that fixes which part covers which. Many
 * objects are handed to several controllers, so they are made once and passed on by reference.
 * Positions are given for a layout 640 wide; From turns a left edge into an offset from the
 * middle, so a width of 196 at 222 gives 222 + 98 - 320 = 0. MatchComplete is a separate tree that
 * Build does not use.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Controller.PuzzleStreak;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Multiplayer;
using SkiaSharp;

/// <summary>The screen of a match, from the lobby to the results.</summary>
static partial class VersusTemplates
{
    /// <summary>
    /// The band covers 240 to 620 in the lobby and 330 to 692 in the results. Changing Width shifts
    /// everything placed with From, while many positions in the templates are plain numbers that
    /// assume 640.
    /// </summary>
    const float Width = 640,
        BarHeight = 130,
        BandTop = 240,
        BandHeight = 380,
        ResultsTop = 330,
        ResultsHeight = 362;

    static readonly Sprite[] Stars = ["particles/star", "particles/round-star", "particles/ring"];
    static readonly SKColor[] Party =
    [
        Colour.Yellow,
        Colour.Sky,
        Colour.Pink,
        Colours.Parse("#18d098"),
        Colour.Orange,
        Colour.Paper0,
    ];

    /// <summary>
    /// Returns the root with the canvas and the scene controller side by side. The order of the
    /// steps follows who needs whom: effects before pictures, players before the crown, the crown
    /// before score board and transition.
    /// </summary>
    public static Element Build()
    {
        // The band and the two banners show the same sides.
        var (bandLeft, bandRight) = (VersusColours.LeftSide(0.4f, VersusColours.Seam), VersusColours.RightSide(0.6f));
        // The bar gets an effect of its own although its values equal the right banner's. All five
        // effects go into the lists of the pattern below, which is how it reaches each surface.
        var (bannerLeft, bannerRight, barRight) = (
            VersusColours.LeftSide(0.5f),
            VersusColours.RightSide(0.5f),
            VersusColours.RightSide(0.5f)
        );
        var (sheetLeft, sheetRight) = (
            new Picture { Effect = bannerLeft, Touchable = false },
            new Picture { Effect = bannerRight, Touchable = false }
        );
        // Left and right lists differ in length, since the bar exists for the opponent's side
        // alone. The sheets get their names and places here, before Turn adds them to the banner.
        var pattern = new ScreenPatternVfx
        {
            LeftMat = [bandLeft, bannerLeft],
            RightMat = [bandRight, bannerRight, barRight],
            TurnAnnounceLeft = sheetLeft.On("TurnAnnounceLeft", Place.Fill),
            TurnAnnounceRight = sheetRight.On("TurnAnnounceRight", Place.Fill),
        };
        var band = Band(bandLeft, bandRight);
        var (left, right) = (Player(VersusColours.One, isLeft: true), Player(VersusColours.Two, isLeft: false));
        var crown = Crown(left.Avatar.ThumbRect, right.Avatar.ThumbRect);
        // Left comes first, in the same order as PlayerProperties further down, so index 0 means
        // the player on this device in both.
        var scores = new ScoreBoardController { PlayerScoreControllers = [left.Score, right.Score], CrownVfx = crown };
        var over = MatchOver(out var lights);
        var (back, settings) = (
            Kit.Knob("Back", Place.Corner(0, 1, 0, 0, 8, -8), "back"),
            Kit.Knob("Settings", Place.Corner(1, 1, 0, 0, -8, -8), "settings")
        );
        // Shares its avatars, crown, score board and knobs with other controllers and with the
        // canvas. The opponent's search picture is made here and is reached later through
        // SearchPlayer.
        var transition = new MultiplayerTransitionVfx
        {
            PlayerLeft = left.Avatar,
            PlayerRight = right.Avatar,
            SearchPlayer = Seeker(),
            MatchOverVfx = over,
            BackButton = back,
            SettingsButton = settings,
            ScoreBoard = scores,
            CrownVfx = crown,
            BgGlow = new Box
            {
                Fill = Fill.Round("#ffffff", "#ffffff73", "#ffffff00").At(0, 0.55f, 1),
                Radius = 200,
                Touchable = false,
            }.On("BgGlow", From(120, 230, 400, 400)),
            DrawPosition = new("DrawPosition", From(0, 300, Width, 176)),
            StarsParticle = Burst("Stars", From(0, 300, Width, 176), 46),
            VsRect = new Picture { Sprite = "versus/vs", Touchable = false }.On("Vs", From(222, 328, 196, 196)),
        };
        var backdrop = Backdrop();
        var text = new Label
        {
            Size = 42,
            Heavy = true,
            Balanced = true,
            Shade = (Colour.Night900, 0, 4),
        }.On("Text", From(30, 110, 580, 104));
        var hints = Guide();
        var friend = AddFriend();
        var disconnect = new Label
        {
            Size = 26,
            Heavy = true,
            Balanced = true,
            Colour = Colour.NightSoft,
        }.On("TextDisconnect", From(40, 764, 560, 44));
        // The text belongs to the closing banner's error group and so appears and fades with it.
        // This works because MatchOver has already placed the group.
        over.NetworkErrorCanvas.Element.Add(disconnect);
        var matchmaking = new MatchmakingController
        {
            Text = text,
            TransitionVfx = transition,
            HeaderBackgroundVfx = band,
            PlayerTurnVfx = Turn(sheetLeft, sheetRight, barRight),
            BackgroundRect = backdrop,
            ScreenPattern = pattern,
            AddFriendController = friend,
            TextDisconnect = disconnect,
            MultiplayerHints = hints,
        };
        // Starts fully clear and lets touches through, so it has no effect until its alpha is
        // raised. It is placed over the top 138, the bar with its frame.
        var shade = new Box
        {
            Fill = Colour.Night900,
            Alpha = 0,
            Touchable = false,
        };
        var tip = PowerupTemplates.HeaderTip();
        var interstitial = InterstitialPlayingOverlayController.Build();
        // Initializer members are set in the order written, and RevuBar relies on that: RevuNag's
        // call fills toBookstore, which LibraryButton then takes. The two containers start empty.
        // The balloons at 42 and 458 belong to the left and right player.
        var match = new PuzzleMultiplayerMatchController
        {
            MatchmakingController = matchmaking,
            ScoreBoardController = scores,
            PuzzleMultiplayerContainer = new("PuzzleMultiplayerContainer", Place.Fill),
            RematchContainer = new("RematchContainer", From(0, 930, Width, 140)),
            EmojiTray = EmojiTray(),
            Player1EmojiBallon = Balloon("Player1EmojiBallon", 42),
            Player2EmojiBallon = Balloon("Player2EmojiBallon", 458),
            Timer = Timer(),
            PlayerProperties = [VersusColours.One, VersusColours.Two],
            CancelFindMatchBtn = Kit.PushButton("Cancel", From(220, 672, 200, 0)),
            KeyboardVfx = new(),
            InterstitialPlayingOverlay = interstitial,
            MenuTopPowerupShadow = shade,
            StreakController = new() { PuzzleStreakNag = PuzzleStreakNagController.Build(From(0, 760, 0, 0)) },
            RevuBar = new() { RevuNag = LibraryTemplates.RevuNag(812, out var toBookstore), LibraryButton = toBookstore },
            HeaderTipController = tip,
        };
        var options = OptionsMenuTemplates.Menu();
        // The order of the children is the order of drawing, from back to front. The backdrop and
        // lobby parts cover the board's container, the lights stay below the players and are
        // clipped to the results area, and the turn banner lies above the bar and its knobs. The
        // closing banner covers all of these, with nags, rematch, interstitial and options still
        // above it. Effects holds the controllers that have no element of their own.
        var canvas = new Element("VersusCanvas", Place.Fill)
        {
            new Picture { Sprite = "puzzle/board-background", Touchable = false }.On("Background", From(-106, 0, 852, 1136)),
            match.PuzzleMultiplayerContainer,
            backdrop,
            text,
            hints,
            band,
            new Element("Lights", From(0, ResultsTop, Width, ResultsHeight)) { new Clip(), lights },
            band.HeaderMask,
            transition.BgGlow,
            transition.VsRect,
            new Element("Players", Place.Fill) { left.Avatar, right.Avatar, transition.SearchPlayer },
            friend,
            crown,
            transition.DrawPosition,
            transition.StarsParticle,
            new Element("Effects", Place.Fill)
            {
                pattern,
                scores,
                transition,
                matchmaking,
                match.KeyboardVfx,
                match.StreakController,
                match.RevuBar,
                match,
            },
            shade.On("MenuTopPowerupShadow", Place.Top(0, 138)),
            back,
            settings,
            tip,
            matchmaking.PlayerTurnVfx,
            match.CancelFindMatchBtn,
            match.EmojiTray,
            match.Player1EmojiBallon,
            match.Player2EmojiBallon,
            over,
            match.StreakController.PuzzleStreakNag,
            match.RevuBar.RevuNag,
            match.RematchContainer,
            interstitial.Element,
            options,
        };
        // Menu and timer belong to the tree from the start but are switched off, so neither shows
        // until something activates it.
        options.Element.Active = false;
        match.Timer.Element.Active = false;
        canvas.Add(match.Timer);
        // The controller is a sibling of the canvas, not its child, so it stays in place when the
        // canvas is hidden. It gets the same two knobs as the transition.
        return new("PuzzleMultiplayer", Place.Fill)
        {
            canvas,
            new PuzzleMultiplayerSceneController
            {
                SceneCanvas = canvas,
                PuzzleMatchController = match,
                OptionsMenuController = options,
                BackButton = back,
                SettingsButton = settings,
            },
        };
    }

    public static MatchCompleteController MatchComplete()
    {
        // The container starts empty, and the quit button hangs 20 below the upper edge. The
        // caller gets the controller and through it the element.
        var complete = new MatchCompleteController
        {
            InitialContainer = new(),
            IniQuitBtn = Kit.PushButton("IniQuitBtn", Place.Corner(0.5f, 1, 200, 0, 0, -20)),
        };
        _ = new Element("MatchComplete", Place.Fill) { complete.InitialContainer, complete.IniQuitBtn, complete };
        return complete;
    }

    /// <summary>Measured from the upper left corner of a screen of 640, and in its middle on a wider one.</summary>
    static Place From(float left, float top, float width, float height) =>
        Place.Corner(0.5f, 1, width, height, left + width / 2 - Width / 2, -top).About(0.5f, 0.5f);

    /// <summary>
    /// Has no content: it is a target whose place other parts can read or move to.
    /// </summary>
    static Element Holder(string name, Place place) => new(name, place);

    /// <summary>
    /// Colours and stops pair up by index, so both lists need the same length. The last colour has
    /// an alpha of zero, which lets the beams fade out towards their ends.
    /// </summary>
    static LightBeams Rays(string name, Place place) =>
        new LightBeams(
            18,
            10,
            Array.ConvertAll(["#fff6b0", "#ffe566b0", "#ffb0e860", "#ffb0e800"], Colours.Parse),
            [0, 0.35f, 0.7f, 1]
        ).On(name, place);

    /// <summary>
    /// Releases its whole count at time zero as a single burst. Pieces live 0.8 to 1.6, slow down
    /// to a tenth of their speed, and end at size zero, so none vanishes abruptly. Callers differ
    /// in place and count, from 14 for the crown to 70 for the closing banner.
    /// </summary>
    static Particles Burst(string name, Place place, int count) =>
        new Particles
        {
            Sprites = Stars,
            Duration = 0.1f,
            Bursts = [(0, count)],
            Outwards = true,
            Direction = (-20, 20),
            Shape = ParticleShape.Oval,
            ShapeScale = new(180, 120),
            Speed = (160, 620),
            SpeedOverLife = [1, 0.3f, 0.1f],
            Lifetime = (0.8f, 1.6f),
            Size = (12, 30),
            SizeOverLife = [0, 1, 0.8f, 0],
            Spin = (-240, 240),
            Gravity = 140,
            Colours = Party,
        }.On(name, place);
}
