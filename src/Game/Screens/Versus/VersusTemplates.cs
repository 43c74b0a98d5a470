namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using System;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Controller.PuzzleStreak;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Domain.Interface;
using Quorvel.Pelliwick.Util;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;
using Quorvel.Pelliwick.Vfx.Multiplayer;
using SkiaSharp;

/// <summary>The screen of a match, from the lobby to the results.</summary>
static class VersusTemplates
{
    const float Width = 640, BarHeight = 130, BandTop = 240, BandHeight = 380, ResultsTop = 330, ResultsHeight = 362;

    static readonly Sprite[] Stars = ["particles/star", "particles/round-star", "particles/ring"];
    static readonly SKColor[] Party = [Colour.Yellow, Colour.Sky, Colour.Pink, Colours.Parse("#18d098"), Colour.Orange, Colour.Paper0];

    public static Element Build()
    {
        // The band and the two banners show the same sides.
        var (bandLeft, bandRight) = (VersusColours.LeftSide(0.4f, VersusColours.Seam), VersusColours.RightSide(0.6f));
        var (bannerLeft, bannerRight, barRight) = (VersusColours.LeftSide(0.5f), VersusColours.RightSide(0.5f), VersusColours.RightSide(0.5f));
        var (sheetLeft, sheetRight) = (new Picture { Effect = bannerLeft, Touchable = false }, new Picture { Effect = bannerRight, Touchable = false });
        var pattern = new ScreenPatternVfx
        {
            LeftMat = [bandLeft, bannerLeft], RightMat = [bandRight, bannerRight, barRight], TurnAnnounceLeft = sheetLeft.On("TurnAnnounceLeft", Place.Fill), TurnAnnounceRight = sheetRight.On("TurnAnnounceRight", Place.Fill),
        };
        var band = Band(bandLeft, bandRight);
        var (left, right) = (Player(VersusColours.One, isLeft: true), Player(VersusColours.Two, isLeft: false));
        var crown = Crown(left.Avatar.ThumbRect, right.Avatar.ThumbRect);
        var scores = new ScoreBoardController { PlayerScoreControllers = [left.Score, right.Score], CrownVfx = crown };
        var over = MatchOver(out var lights);
        var (back, settings) = (Kit.Knob("Back", Place.Corner(0, 1, 0, 0, 8, -8), "back"), Kit.Knob("Settings", Place.Corner(1, 1, 0, 0, -8, -8), "settings"));
        var transition = new MultiplayerTransitionVfx
        {
            PlayerLeft = left.Avatar, PlayerRight = right.Avatar, SearchPlayer = Seeker(), MatchOverVfx = over, BackButton = back, SettingsButton = settings, ScoreBoard = scores, CrownVfx = crown,
            BgGlow = new Box { Fill = Fill.Round("#ffffff", "#ffffff73", "#ffffff00").At(0, 0.55f, 1), Radius = 200, Touchable = false }.On("BgGlow", From(120, 230, 400, 400)),
            DrawPosition = new("DrawPosition", From(0, 300, Width, 176)), StarsParticle = Burst("Stars", From(0, 300, Width, 176), 46),
            VsRect = new Picture { Sprite = "versus/vs", Touchable = false }.On("Vs", From(222, 328, 196, 196)),
        };
        var backdrop = Backdrop();
        var text = new Label { Size = 42, Heavy = true, Balanced = true, Shade = (Colour.Night900, 0, 4) }.On("Text", From(30, 110, 580, 104));
        var hints = Guide();
        var friend = AddFriend();
        var disconnect = new Label { Size = 26, Heavy = true, Balanced = true, Colour = Colour.NightSoft }.On("TextDisconnect", From(40, 764, 560, 44));
        over.NetworkErrorCanvas.Element.Add(disconnect);
        var matchmaking = new MatchmakingController
        {
            Text = text, TransitionVfx = transition, HeaderBackgroundVfx = band, PlayerTurnVfx = Turn(sheetLeft, sheetRight, barRight), BackgroundRect = backdrop, ScreenPattern = pattern, AddFriendController = friend,
            TextDisconnect = disconnect, MultiplayerHints = hints,
        };
        var shade = new Box { Fill = Colour.Night900, Alpha = 0, Touchable = false };
        var tip = PowerupTemplates.HeaderTip();
        var interstitial = new InterstitialPlayingOverlayController { EmergencyCloseAdButton = new() };
        var match = new PuzzleMultiplayerMatchController
        {
            MatchmakingController = matchmaking, ScoreBoardController = scores, PuzzleMultiplayerContainer = new("PuzzleMultiplayerContainer", Place.Fill), RematchContainer = new("RematchContainer", From(0, 930, Width, 140)),
            EmojiTray = EmojiTray(), Player1EmojiBallon = Balloon("Player1EmojiBallon", 42), Player2EmojiBallon = Balloon("Player2EmojiBallon", 458), Timer = Timer(), PlayerProperties = [VersusColours.One, VersusColours.Two],
            CancelFindMatchBtn = Kit.PushButton("Cancel", From(220, 672, 200, 0)), KeyboardVfx = new(), InterstitialPlayingOverlay = interstitial, MenuTopPowerupShadow = shade, StreakController = new() { PuzzleStreakNag = PuzzleStreakNagController.Build(From(0, 760, 0, 0)) }, RevuBar = new() { RevuNag = LibraryTemplates.RevuNag(From(24, 812, 592, 84), out var toBookstore), LibraryButton = toBookstore }, HeaderTipController = tip,
        };
        var options = OptionsMenuTemplates.Menu();
        var canvas = new Element("VersusCanvas", Place.Fill)
        {
            new Picture { Sprite = "puzzle/board-background", Touchable = false }.On("Background", From(-106, 0, 852, 1136)), match.PuzzleMultiplayerContainer, backdrop, text, hints,
            band, new Element("Lights", From(0, ResultsTop, Width, ResultsHeight)) { new Clip(), lights }, band.HeaderMask, transition.BgGlow, transition.VsRect,
            new Element("Players", Place.Fill) { left.Avatar, right.Avatar, transition.SearchPlayer }, friend, crown, transition.DrawPosition, transition.StarsParticle,
            new Element("Effects", Place.Fill) { pattern, scores, transition, matchmaking, match.KeyboardVfx, match.StreakController, match.RevuBar, match },
            shade.On("MenuTopPowerupShadow", Place.Top(0, 138)), back, settings, tip, matchmaking.PlayerTurnVfx, match.CancelFindMatchBtn, match.EmojiTray, match.Player1EmojiBallon, match.Player2EmojiBallon, over, match.StreakController.PuzzleStreakNag, match.RevuBar.RevuNag, match.RematchContainer,
            new Element("InterstitialPlayingOverlay", Place.Fill) { new Box { Fill = Colour.Night900 }, interstitial.EmergencyCloseAdButton, interstitial }, options,
        };
        options.Element.Active = false;
        match.Timer.Element.Active = false;
        canvas.Add(match.Timer);
        return new("PuzzleMultiplayer", Place.Fill)
        {
            canvas, new PuzzleMultiplayerSceneController { SceneCanvas = canvas, PuzzleMatchController = match, OptionsMenuController = options, BackButton = back, SettingsButton = settings },
        };
    }

    public static MatchCompleteController MatchComplete()
    {
        var complete = new MatchCompleteController { InitialContainer = new(), IniQuitBtn = Kit.PushButton("IniQuitBtn", Place.Corner(0.5f, 1, 200, 0, 0, -20)) };
        _ = new Element("MatchComplete", Place.Fill) { complete.InitialContainer, complete.IniQuitBtn, complete };
        return complete;
    }

    /// <summary>Measured from the upper left corner of a screen of 640, and in its middle on a wider one.</summary>
    static Place From(float left, float top, float width, float height) => Place.Corner(0.5f, 1, width, height, left + width / 2 - Width / 2, -top).About(0.5f, 0.5f);

    static Element Holder(string name, Place place) => new(name, place);

    static MultiplayerHeaderBackgroundVfx Band(Effect left, Effect right)
    {
        var (first, second) = (new Picture { Effect = left, Touchable = false }, new Picture { Effect = right, Touchable = false });
        var frame = new Box { Fill = Colour.Paper0, Touchable = false };
        var transformer = new Element("TransformerRect", From(0, BandTop, Width, BandHeight))
        {
            frame.On("Frame", Place.Inset(0, -8, 0, -8)), second.On("SecondPlayer", new(new(0.5f, 0), new(1, 1), new(1, 0.5f), default, new(VersusColours.Seam, 0))),
            first.On("FirstPlayer", new(new(0, 0), new(0.5f, 1), new(0, 0.5f), default, new(VersusColours.Seam, 0))),
        };
        var band = new MultiplayerHeaderBackgroundVfx
        {
            HeaderHolder = Holder("HeaderHolder", Place.Top(0, BarHeight).About(0.5f, 0.5f)), CenterHolder = Holder("CenterHolder", Place.Top(BandTop, BandHeight).About(0.5f, 0.5f)),
            HideHolder = Holder("HideHolder", Place.Top(-BarHeight - 60, BarHeight).About(0.5f, 0.5f)), ResultsHolder = Holder("ResultsHolder", Place.Top(ResultsTop, ResultsHeight).About(0.5f, 0.5f)),
            TransformerRect = transformer, FirstPlayer = first, SecondPlayer = second, SecondPlayerImage = second, CanvasGroup = new(), Frame = frame, HeaderMask = Mask(),
        };
        _ = new Element("HeaderBackground", Place.Fill) { band.CanvasGroup, band.HeaderHolder, band.CenterHolder, band.HideHolder, band.ResultsHolder, transformer, band };
        return band;
    }

    static MultiplayerHeaderMaskVfx Mask()
    {
        var mask = new MultiplayerHeaderMaskVfx { PlayerLeft = Shade("PlayerLeft", 0.5f), PlayerRight = Shade("PlayerRight", 0), CanvasGroup = new() { CatchesTouches = false } };
        _ = new Element("HeaderMask", Place.Top(BandTop, BandHeight)) { mask.CanvasGroup, new Clip(), Rays("Rays", Place.Centre(760, 760, 0, 34)), mask.PlayerLeft, mask.PlayerRight, mask };
        return mask;

        // Over the half of the one who waits.
        static Element Shade(string name, float from) => new(name, new(new(from, 0), new(from + 0.5f, 1), new(0.5f), default, default)) { new Box { Fill = "#2b0a86a6", Touchable = false } };
    }

    static LightBeams Rays(string name, Place place) =>
        new LightBeams(18, 10, Array.ConvertAll(["#fff6b0", "#ffe566b0", "#ffb0e860", "#ffb0e800"], Colours.Parse), [0, 0.35f, 0.7f, 1]).On(name, place);

    static Particles Burst(string name, Place place, int count) => new Particles
    {
        Sprites = Stars, Duration = 0.1f, Bursts = [(0, count)], Outwards = true, Direction = (-20, 20), Shape = ParticleShape.Oval, ShapeScale = new(180, 120), Speed = (160, 620), SpeedOverLife = [1, 0.3f, 0.1f], Lifetime = (0.8f, 1.6f),
        Size = (12, 30), SizeOverLife = [0, 1, 0.8f, 0], Spin = (-240, 240), Gravity = 140, Colours = Party,
    }.On(name, place);

    static (MultiplayerAvatarDisplayVfx Avatar, PlayerScoreController Score) Player(PlayerProperties colours, bool isLeft)
    {
        const float Size = 176;
        var thumb = ProfileTemplates.Thumbnail("Thumb", Place.Default, Size);
        var name = new Label { Text = "· · ·", Size = 28, Heavy = true, Wrap = false };
        var tag = new Element("NameDisplay", Place.Default) { new Box { Fill = Colour.Night900, Radius = 26, Shadows = [new(0, 0, 0, 4, Colour.Paper0)], Touchable = false }, name, new FitContent { Min = new(168, 52), Padding = new(24, 0, 24, 4) } };
        var (score, playerName) = (Points(54), Text(20));
        var (resultScore, resultName) = (Points(72), Text(28));
        var results = new Group();
        var middle = isLeft ? 234 : 406;
        var scoreRect = new Element("Score", Place.Fill) { score.On("Points", Place.Top(0, 56)), playerName.On("Name", Place.Top(52, 28)) };
        var avatar = new MultiplayerAvatarDisplayVfx
        {
            Thumb = thumb, CanvasGroup = new() { CatchesTouches = false }, NameDisplayRect = tag, NameDisplayGroup = new(), NameDisplayText = name, ResultScoreGroup = results, ScoreRect = scoreRect, HiddenScoreX = isLeft ? -480 : 480,
            VictoryStreak = isLeft ? Streak() : null, NetworkErrorIcon = Kit.Mark("NetworkError", Place.Corner(1, 1, 0, 0), "no-signal", ButtonPaint.Red),
            OutsideNameDisplayRect = At("OutsideName", isLeft ? -200 : 840, 550, 52), IntroNameDisplayRect = At("IntroName", isLeft ? 128 : 512, 550, 52), CenterNameDisplayRect = At("CenterName", 320, 550, 52),
            OutsideThumbRect = At("OutsideThumb", isLeft ? -140 : 780, 398, Size), IntroThumbRect = At("IntroThumb", isLeft ? 128 : 512, 398, Size), TopThumbRect = At("TopThumb", isLeft ? 112 : 528, 76, 80),
            ResultThumbRect = At("ResultThumb", isLeft ? 150 : 490, 460, 152), HideThumbRect = At("HideThumb", isLeft ? 112 : 528, -90, 80),
        };
        thumb.Element.Add(avatar.NetworkErrorIcon);
        tag.Add(avatar.NameDisplayGroup);
        var scores = new PlayerScoreController { ScoreText = score, NameText = playerName, ResultsScoreText = resultScore, ResultsNameText = resultName };
        _ = new Element(isLeft ? "PlayerLeft" : "PlayerRight", Place.Fill)
        {
            avatar.CanvasGroup, avatar.OutsideNameDisplayRect, avatar.IntroNameDisplayRect, avatar.CenterNameDisplayRect, avatar.OutsideThumbRect, avatar.IntroThumbRect, avatar.TopThumbRect, avatar.ResultThumbRect, avatar.HideThumbRect,
            new Element("ScoreHolder", From(middle - 68, 34, 136, 84)) { scoreRect }, thumb, tag,
            results.On("ResultScore", From(isLeft ? 50 : 390, ResultsTop + 212, 200, 116)).Holding(resultScore.On("Points", Place.Top(0, 80)), resultName.On("Name", Place.Top(78, 36))), scores, avatar,
        };
        if (avatar.VictoryStreak is { } streak) avatar.Element.Add(streak);
        return (avatar, scores);

        Label Points(float size) => new() { Size = size, Heavy = true, Wrap = false, Shade = (colours.Lip, 0, size / 16) };

        Label Text(float size) => new() { Size = size, Heavy = true, AutoSize = true, Wrap = false, Shade = (colours.Lip, 0, 3) };

        static Element At(string name, float x, float y, float size) => Holder(name, From(x - size / 2, y - size / 2, size, size));
    }

    static PlayerStatDisplayController Streak()
    {
        var (label, count) = (new Label { Size = 30, Colour = Colour.Ink, AutoSize = true, Wrap = false, Align = new(1, 0.5f) }.On("Label", Place.Inset(112, 0, 110, 0)), new Label { Size = 60, Heavy = true, Colour = Colours.Parse("#ee6a00"), Wrap = false }.On("Count", Place.Right(20, 80)));
        var streak = new PlayerStatDisplayController { IdentifierText = label, CounterText = count };
        _ = new Element("VictoryStreak", From(134, 672, 372, 92))
        {
            new Box { Fill = Fill.Down("#ffffff", "#f1eeff"), Radius = 34, Shadows = [new(0, 8, 0, 0, Colour.LipPaper), new(0, 4, 0, 6, Colour.SeatNight)], Touchable = false }, new Picture { Sprite = "badges/streak", KeepAspect = true, Touchable = false }.On("Badge", Place.At(-6, -14, 116, 116)), label, count, streak,
        };
        return streak;
    }

    static MultiplayerCrownVfx Crown(Element left, Element right)
    {
        var crown = new Picture { Sprite = "versus/crown", KeepAspect = true, Touchable = false }.On("Crown", Place.Centre(54, 54));
        var vfx = new MultiplayerCrownVfx
        {
            Crown = crown, StarParticle = Burst("CrownStars", Place.Centre(60, 60), 14), PlayerLeft = Seat(left, 35, -15), PlayerRight = Seat(right, -35, 15),
            MiddleJump = Holder("MiddleJump", From(293, -10, 54, 54)), TiePlayer = Holder("TiePlayer", From(266, 250, 108, 108)),
        };
        _ = new Element("CrownVfx", Place.Fill) { vfx.MiddleJump, vfx.TiePlayer, vfx.StarParticle, crown, vfx };
        return vfx;

        static Element Seat(Element picture, float right, float angle)
        {
            var seat = new Element("CrownSeat", Place.Centre(119, 119, right, 114)) { Angle = angle };
            picture.Add(seat);
            return seat;
        }
    }

    static MultiplayerSearchPlayerVfx Seeker()
    {
        const float Size = 176;
        var picture = new Picture { Sprite = "avatars/fox", KeepAspect = true, Touchable = false }.On("ProfileImage", Place.Centre(Size * 0.76f, Size * 0.76f));
        var (seeker, mask) = (new Picture { Sprite = "versus/seeker", Touchable = false }.On("Seeker", Place.Inset(-7)), new Element("Mask", Place.Fill) { new Clip { Radius = Size / 2 }, new Box { Fill = Fill.Down("#fff3df", "#ffd3a0"), Touchable = false }, picture });
        var search = new MultiplayerSearchPlayerVfx { Seeker = seeker, ProfileImage = picture, Mask = mask };
        _ = new Element("SearchPlayer", From(424, 310, Size, Size)) { new Element("Window", Place.Fill) { new Clip { Radius = Size / 2 }, seeker, mask }, search };
        return search;
    }

    static Element Backdrop()
    {
        const float Tile = 200;
        var backdrop = new Element("BackgroundRect", Place.Fill) { new Clip(), new Box { Fill = Fill.Down("#4a1cc0", "#2b0a86", "#1d005e").At(0, 0.46f, 1) } };
        for (var x = -1; x <= 4; x++)
            for (var y = 0; y < 6; y++) backdrop.Add(new Picture { Sprite = "versus/pattern-back", Alpha = 0.09f, Touchable = false }.On("Pattern", From(20 + (x - 0.5f) * Tile, y * Tile - 24, Tile, Tile)));
        return backdrop;
    }

    static AutoRelayTextController Guide()
    {
        var text = new Label { Size = 26, Colour = Colour.Ink, Balanced = true, AutoSize = true, Margin = new(28, 20, 28, 26), Align = new(0, 0.5f) };
        var hints = new AutoRelayTextController { LoadingText = text };
        _ = new Element("MultiplayerHints", Place.Fill)
        {
            new Picture { Sprite = "zubo-pointing", KeepAspect = true, Touchable = false }.On("Guide", Place.Corner(0.5f, 0, 244, 300, -184, 22)),
            new Element("Bubble", Place.Corner(0.5f, 0, 364, 170, 114, 128))
            {
                new Element("Tip", Place.Corner(0, 1, 36, 36, 4, -80).About(0.5f, 0.5f)) { new Box { Fill = "#faf9ff", Touchable = false } }.Do(static tip => tip.Angle = 45),
                new Box { Fill = Fill.Down("#ffffff", "#f1eeff"), Radius = 36, Shadows = [new(0, 8, 0, 0, Colour.LipPaper)], Touchable = false }, text.On("Text", Place.Fill),
            },
            hints,
        };
        return hints;
    }

    static MultiplayerAddFriendController AddFriend()
    {
        var button = Kit.RoundButton("AddButton", Place.Default, RoundButtonTemplate.Preset.AddFriend);
        var controller = new MultiplayerAddFriendController { AddFriendBtn = button, AddFriendVfx = new() { Checkmark = Kit.Mark("Checkmark", Place.Default, "tick", ButtonPaint.Green), AddButton = button } };
        controller.AddFriendVfx.Setup();
        _ = new Element("AddFriend", From(522, ResultsTop + 140, 76, 84)) { controller.AddFriendVfx.Checkmark, button, controller.AddFriendVfx, controller };
        return controller;
    }

    static MultiplayerPlayerTurnVfx Turn(Picture left, Picture right, Effect bar)
    {
        const float Lean = 2.3f;
        var thumb = ProfileTemplates.Thumbnail("Profile", Place.Centre(0, 0, 0, 108), 168);
        var profile = new Group { CatchesTouches = false };
        thumb.Element.Add(profile);
        var rays = Rays("Rays", Place.Centre(760, 760));
        var text = new Label { Size = 76, Heavy = true, AutoSize = true, Wrap = false, Outline = (Colour.Night900, 16), Shade = (Colour.Night900, 0, 6), Margin = new(20, 0, 20, 0) }.On("Text", Place.Fill);
        var background = new Element("Background", Place.Across(206)) { new Box { Fill = Colour.Paper0, Touchable = false }.On("Edge", Place.Inset(-40, -9, -40, -9)), new Element("Sheet", Place.Inset(-40, 0, -40, 0)) { left, right } };
        background.Angle = Lean;
        var words = new Element("Words", Place.Across(96, 0, -34)) { text };
        words.Angle = Lean;
        var raysGroup = new Group();
        var turn = new MultiplayerPlayerTurnVfx
        {
            Veil = new Box { Fill = "#14003fad", Touchable = false }, Background = background, ProfileThumbnail = thumb, ProfileCanvas = profile, RaysRect = rays, RaysGroup = raysGroup, Text = text,
            CenterRect = Holder("CenterRect", Place.Across(232)), BottomRect = Holder("BottomRect", Place.Bottom(-260, 232).About(0.5f, 0.5f)), TopRect = Holder("TopRect", Place.Top(-420, 232).About(0.5f, 0.5f)),
            ExplosionParticle = Burst("Explosion", Place.Centre(Width, 200, 0, 80), 60), NetworkErrorVfx = NetworkError(), Impostor = new("Impostor", Place.Bottom(0, 188)),
            TransformRect = new("TurnBanner", Place.Across(232)) { new Element("RaysHolder", Place.Centre(0, 0, 0, 108)) { raysGroup, rays }, background },
        };
        turn.TransformRect.Add([turn.ExplosionParticle, thumb, words]);
        turn.Impostor.Add(new Element("Window", Place.Inset(0, 0, 0, -30))
        {
            new Clip { Radius = 28 }, new Picture { Effect = bar, Touchable = false }.On("Face", Place.Fill), new Element("Line", Place.Top(0, 4)) { new Box { Fill = Colour.Paper0, Touchable = false } },
            new Label { Text = Localizable.GetTranslation("mp_opponent_turn"), Size = 28, Heavy = true, Shade = (VersusColours.Two.Lip, 0, 2) }.On("Text", Place.Top(4, 38)),
        });
        _ = new Element("PlayerTurn", Place.Fill) { turn.Veil.On("Veil", Place.Inset(0, 138, 0, 0)), turn.CenterRect, turn.BottomRect, turn.TopRect, turn.Impostor, turn.NetworkErrorVfx, turn.TransformRect, turn };
        return turn;
    }

    /// <summary>In the middle of the bar above the board.</summary>
    static MultiplayerNetworkErrorVfx NetworkError()
    {
        var error = new MultiplayerNetworkErrorVfx
        {
            NetworkErrorCanvas = new() { CatchesTouches = false }, LeftBlink = Spark(), RightBlink = Spark(), NetworkGlows = new(), AvatarGlows = new(),
        };
        _ = new Element("NetworkError", From(0, 0, Width, BarHeight))
        {
            error.NetworkErrorCanvas,
            new Element("Sign", Place.Centre(72, 72)) { new Box { Fill = Colour.Night900, Radius = 36, Shadows = [new(0, 0, 0, 4, Colour.Paper0)], Touchable = false }, Kit.Icon("no-signal", Colour.Paper0).On("Icon", Place.Centre(44, 44)) },
            error.NetworkGlows.On("NetworkGlows", Place.Centre(72, 72)).Holding(Kit.Icon("no-signal", Colour.Coral).On("Icon", Place.Centre(44, 44))),
            error.AvatarGlows.On("AvatarGlows", Place.Fill).Holding(Ring(112), Ring(528)), new Element("Left", Place.Centre(0, 0, -58)) { error.LeftBlink }, new Element("Right", Place.Centre(0, 0, 58)) { error.RightBlink }, error,
        };
        return error;

        static Box Spark() => new Box { Fill = Colour.Yellow, Radius = 5, Touchable = false }.On("Blink", Place.Centre(10, 10));

        static Element Ring(float x) => new("Ring", From(x - 40, 36, 80, 80)) { new Box { Fill = SKColors.Transparent, Radius = 40, Shadows = [new(0, 0, 0, 7, Colour.Coral)], Touchable = false } };
    }

    static EmojiTrayController EmojiTray()
    {
        const float Icon = 92;
        var (open, close) = (Round("OpenButton", new Picture { Sprite = "versus/emoji-laugh", Touchable = false }.On("Face", Place.Centre(64, 64, 0, 4))), Round("CloseButton", Kit.Icon("close", Colour.Paper0).On("Icon", Place.Centre(44, 44))));
        var faces = new Element("Faces", Place.Fill);
        var icons = Array.ConvertAll(["laugh", "sassy", "thumbs", "scare", "angry"], face =>
        {
            var button = new Clickable();
            faces.Add(new Element(face, Place.Corner(0, 0.5f, Icon, Icon, 16 + faces.Children.Count * 100).About(0.5f, 0.5f)) { new Picture { Sprite = "versus/emoji-" + face }, button });
            return button;
        });
        var strip = new Element("OpenedContainer", Place.Fill) { new Box { Fill = Fill.Down("#4a1cc0", "#1d005e"), Radius = 52, Shadows = [new(0, -6, 0, 0, Colour.Night900, true), new(0, 0, 0, 5, Colour.Paper0)] } };
        var tray = new EmojiTrayController { OpenButton = open, CloseButton = close, OpenedContainer = strip, Icons = icons };
        // The button stands in the free corner of the keyboard.
        var right = Device.IsTablet;
        _ = new Element("EmojiTray", right ? Place.Corner(1, 1, Width, 104, -10, -1014) : From(0, 1014, Width, 104))
        {
            new Element("Strip", right ? Place.Inset(12, 0, 106, 0) : Place.Inset(106, 0, 12, 0)) { strip, faces }, new Element("Button", Place.Corner(right ? 1 : 0, 0.5f, 76, 84, right ? -16 : 16)) { open, close }, tray,
        };
        return tray;

        static Button Round(string name, Element content)
        {
            var shape = ButtonShape.Round;
            var (normal, sunk) = (shape.Normal(ButtonPaint.Purple).Box().On("Normal", Place.Fill), shape.Pressed(ButtonPaint.Purple).Box().On("Pressed", Place.Fill).Hidden());
            var face = new Element("Content", Place.Inset(0, 0, 0, shape.Lip).About(0.5f, 1)) { content };
            var button = new Button { Normal = normal, Sunk = sunk, Content = face, Depth = shape.Sink };
            _ = new Element(name, Place.Centre(2 * shape.Radius, shape.Height)) { normal, sunk, face, button };
            return button;
        }
    }

    static EmojiBalloonController Balloon(string name, float left)
    {
        var face = new Picture { Touchable = false }.On("Face", Place.Centre(120, 120, 0, 4));
        var balloon = new EmojiBalloonController { Face = face };
        _ = new Element(name, From(left, 142, 140, 136).About(0.5f, 1))
        {
            new Element("Tip", Place.Corner(0.5f, 1, 34, 34, 0, 0).About(0.5f, 0.5f)) { new Box { Fill = Colour.Paper0, Corners = new(9, 0, 0, 0), Touchable = false } }.Do(static tip => tip.Angle = 45),
            new Box { Fill = Fill.Down("#ffffff", "#f1eeff"), Radius = 46, Shadows = [new(0, 8, 0, 0, Colour.LipPaper), new(0, 4, 0, 6, Colour.SeatNight)], Touchable = false }, face, balloon,
        };
        return balloon;
    }

    static MatchTimerController Timer()
    {
        var bar = new Box { Fill = Colour.Mint, Radius = 5, Shadows = [Shadow.Inner(0, 3, 0, 0, "#ffffff66")], Touchable = false };
        var alert = new MultiplayerTimeAlertVfx { CanvasGroup = new() { CatchesTouches = false } };
        _ = new Element("TimeAlert", Place.Inset(-6)) { alert.CanvasGroup, new Box { Fill = "#f4464f55", Radius = 11, Shadows = [Shadow.Of(0, 0, 14, 4, "#f4464f")], Touchable = false }, alert };
        var timer = new MatchTimerController { TimerImage = bar, TimeAlertVfx = alert };
        _ = new Element("Timer", Place.Inset(48, 0, 16, 0))
        {
            alert, new Box { Fill = Colour.Night900, Radius = 5, Shadows = [new(0, 0, 0, 4, Colour.Night900), Shadow.Of(0, 0, 0, 6, "#ffffff2b")], Touchable = false }, new Element("Window", Place.Fill) { bar.On("Bar", Place.Fill) },
            new Picture { Sprite = "versus/stopwatch", KeepAspect = true, Touchable = false }.On("Stopwatch", Place.Corner(0, 0.5f, 44, 52, -38)), timer,
        };
        return timer;
    }

    static MultiplayerMatchOverVfx MatchOver(out GradientLightsAnimation lights)
    {
        lights = RewardTemplates.Lights(Place.Default);
        var words = new Label { Size = 100, Heavy = true, AutoSize = true, Balanced = true, Colour = Colours.Parse("#ffe633"), Outline = (Colour.Night900, 16), Shade = (Colour.Night900, 0, 6), Margin = new(24, 0, 24, 0) };
        var over = new MultiplayerMatchOverVfx
        {
            CanvasGroup = new(), ZuboAnimation = FigureTemplates.Zubo("Zubo", Place.Corner(0.5f, 0, 315, 388)), MatchOverLabel = new("MatchOverLabel", Place.Across(170)) { words }, MatchText = words,
            Glow = new Box { Fill = Fill.Round("#fff6b0b0", "#ffde0000"), Radius = 380, Touchable = false }, StarParticle = Burst("Stars", Place.Centre(Width, 300), 70), Overlay = new Box { Fill = Colour.Night900 },
            Dure = new Figure(PowerupFigures.Of(PowerupType.REVEAL_LETTER)) { Touchable = false }.On("Dure", From(230, 380, 180, 180)), GradientLights = lights, NetworkErrorCanvas = new() { CatchesTouches = false },
        };
        _ = new Element("MatchOver", Place.Fill)
        {
            over.CanvasGroup, over.Overlay.On("Overlay", Place.Fill), over.Glow.On("Glow", Place.Centre(760, 760)), over.ZuboAnimation, over.Dure, over.MatchOverLabel, over.StarParticle, over.NetworkErrorCanvas.On("NetworkErrorCanvas", Place.Fill), over,
        };
        return over;
    }
}
