/*
 * Builds the two players and what belongs to them: avatar, name, scores, streak, crown, the search
 * for an opponent and the button to add a friend. Player is called once per side and mirrors its
 * positions about 320, so a left x and its right partner add up to 640. Avatars and tags begin
 * without a place of their own, and empty holders mark the stations between lobby, bar and
 * results. Crown has to come after Player, because it hangs its seats in the finished thumbnails.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Vfx.Multiplayer;

// The two players, from their first meeting to the crown.
static partial class VersusTemplates
{
    /// <summary>
    /// Returns two objects that stand in the same element: the avatar for the transition and the
    /// score controller for the score board. Of the colours, this method uses the lip, as the shade
    /// under scores and names.
    /// </summary>
    static (MultiplayerAvatarDisplayVfx Avatar, PlayerScoreController Score) Player(PlayerProperties colours, bool isLeft)
    {
        const float Size = 176;
        var thumb = ProfileTemplates.Thumbnail("Thumb", Place.Default, Size);
        var name = new Label
        {
            Text = "· · ·",
            Size = 26,
            Heavy = true,
            Wrap = false,
        };
        // The tag grows with the name but never gets smaller than 168 by 52, so the dots shown at
        // first already have a full-sized tag.
        var tag = new Element("NameDisplay", Place.Default)
        {
            new Box
            {
                Fill = Colour.Night900,
                Radius = 26,
                Shadows = [new(0, 0, 0, 4, Colour.Paper0)],
                Touchable = false,
            },
            name,
            new FitContent { Min = new(168, 52), Padding = new(18, 0, 18, 4) },
        };
        var (score, playerName) = (Points(54), Text(20));
        var (resultScore, resultName) = (Points(72), Text(28));
        var results = new Group();
        var middle = isLeft ? 234 : 406;
        var scoreRect = new Element("Score", Place.Fill)
        {
            score.On("Points", Place.Top(0, 56)),
            playerName.On("Name", Place.Top(52, 28)),
        };
        // Each At holder marks the centre of a station. The big avatar, 176 wide, waits at -140 or
        // 780, fully outside the 640 layout, and meets the other at 128 and 512. In the bar it is
        // 80 wide, in the results 152, and the hidden place ends 50 above the screen. Only the
        // left player has a streak; the right one gets null.
        var avatar = new MultiplayerAvatarDisplayVfx
        {
            Thumb = thumb,
            CanvasGroup = new() { CatchesTouches = false },
            NameDisplayRect = tag,
            NameDisplayGroup = new(),
            NameDisplayText = name,
            ResultScoreGroup = results,
            ScoreRect = scoreRect,
            HiddenScoreX = isLeft ? -480 : 480,
            VictoryStreak = isLeft ? Streak() : null,
            NetworkErrorIcon = Kit.Mark("NetworkError", Place.Corner(1, 1, 0, 0), "no-signal", ButtonPaint.Red),
            OutsideNameDisplayRect = At("OutsideName", isLeft ? -200 : 840, 550, 52),
            IntroNameDisplayRect = At("IntroName", isLeft ? 128 : 512, 550, 52),
            CenterNameDisplayRect = At("CenterName", 320, 550, 52),
            OutsideThumbRect = At("OutsideThumb", isLeft ? -140 : 780, 398, Size),
            IntroThumbRect = At("IntroThumb", isLeft ? 128 : 512, 398, Size),
            TopThumbRect = At("TopThumb", isLeft ? 112 : 528, 76, 80),
            ResultThumbRect = At("ResultThumb", isLeft ? 150 : 490, 460, 152),
            HideThumbRect = At("HideThumb", isLeft ? 112 : 528, -90, 80),
        };
        // The warning icon is made inside the initializer above, so it can join the thumbnail only
        // now. As its child it moves and scales with the avatar.
        thumb.Element.Add(avatar.NetworkErrorIcon);
        tag.Add(avatar.NameDisplayGroup);
        var scores = new PlayerScoreController
        {
            ScoreText = score,
            NameText = playerName,
            ResultsScoreText = resultScore,
            ResultsNameText = resultName,
        };
        // ResultScore is 200 wide from 50 or 390, so its centre is 150 or 490, the same as the
        // result avatar's. It starts at 542, 6 below that avatar's lower edge at 536.
        _ = new Element(isLeft ? "PlayerLeft" : "PlayerRight", Place.Fill)
        {
            avatar.CanvasGroup,
            avatar.OutsideNameDisplayRect,
            avatar.IntroNameDisplayRect,
            avatar.CenterNameDisplayRect,
            avatar.OutsideThumbRect,
            avatar.IntroThumbRect,
            avatar.TopThumbRect,
            avatar.ResultThumbRect,
            avatar.HideThumbRect,
            new Element("ScoreHolder", From(middle - 68, 34, 136, 84)) { scoreRect },
            thumb,
            tag,
            results
                .On("ResultScore", From(isLeft ? 50 : 390, ResultsTop + 212, 200, 116))
                .Holding(resultScore.On("Points", Place.Top(0, 80)), resultName.On("Name", Place.Top(78, 36))),
            scores,
            avatar,
        };
        // Added last so that it lies over the other parts. On the right side there is nothing to
        // add.
        if (avatar.VictoryStreak is { } streak)
            avatar.Element.Add(streak);
        return (avatar, scores);

        // The shade grows with the text: 4.5 for the result score of 72, about 3.4 for the 54 in
        // the bar.
        Label Points(float size) =>
            new()
            {
                Size = size,
                Heavy = true,
                Wrap = false,
                Shade = (colours.Lip, 0, size / 16),
            };

        Label Text(float size) =>
            new()
            {
                Size = size,
                Heavy = true,
                AutoSize = true,
                Wrap = false,
                Shade = (colours.Lip, 0, 3),
            };

        // Turns a centre into the left and top edges that From expects: x 128 with size 176 starts
        // at 40.
        static Element At(string name, float x, float y, float size) =>
            Holder(name, From(x - size / 2, y - size / 2, size, size));
    }

    static PlayerStatDisplayController Streak()
    {
        // The label fills what the others leave free: the badge ends at 110 from the left and the
        // count begins 100 from the right, so insets of 112 and 110 keep it clear of both. It
        // shrinks to fit.
        var (label, count) = (
            new Label
            {
                Size = 30,
                Colour = Colour.Ink,
                AutoSize = true,
                Wrap = false,
                Align = new(1, 0.5f),
            }.On("Label", Place.Inset(112, 0, 110, 0)),
            new Label
            {
                Size = 60,
                Heavy = true,
                Colour = Colours.Parse("#ee6a00"),
                Wrap = false,
            }.On("Count", Place.Right(20, 80))
        );
        var streak = new PlayerStatDisplayController { IdentifierText = label, CounterText = count };
        _ = new Element("VictoryStreak", From(134, 672, 372, 92))
        {
            new Box
            {
                Fill = Fill.Down("#ffffff", "#f1eeff"),
                Radius = 34,
                Shadows = [new(0, 8, 0, 0, Colour.LipPaper), new(0, 4, 0, 6, Colour.SeatNight)],
                Touchable = false,
            },
            new Picture
            {
                Sprite = "badges/streak",
                KeepAspect = true,
                Touchable = false,
            }.On("Badge", Place.At(-6, -14, 116, 116)),
            label,
            count,
            streak,
        };
        return streak;
    }

    static MultiplayerCrownVfx Crown(Element left, Element right)
    {
        var crown = new Picture
        {
            Sprite = "versus/crown",
            KeepAspect = true,
            Touchable = false,
        }.On("Crown", Place.Centre(54, 54));
        var vfx = new MultiplayerCrownVfx
        {
            Crown = crown,
            StarParticle = Burst("CrownStars", Place.Centre(60, 60), 14),
            PlayerLeft = Seat(left, 35, -15),
            PlayerRight = Seat(right, -35, 15),
            MiddleJump = Holder("MiddleJump", From(293, -10, 54, 54)),
            TiePlayer = Holder("TiePlayer", From(266, 250, 108, 108)),
        };
        // The crown comes after the particles, so the stars burst from behind it.
        _ = new Element("CrownVfx", Place.Fill) { vfx.MiddleJump, vfx.TiePlayer, vfx.StarParticle, crown, vfx };
        return vfx;

        // The seat becomes a child of the avatar's picture and follows it wherever it goes, so the
        // crown's target needs no update. The offsets and angles of the two seats mirror each
        // other.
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
        var picture = new Picture
        {
            Sprite = "avatars/fox",
            KeepAspect = true,
            Touchable = false,
        }.On("ProfileImage", Place.Centre(Size * 0.76f, Size * 0.76f));
        // The seeker sticks out by 7 on each side and is cut to the round window. The mask has a
        // clip of its own, so its picture stays round even when the mask moves inside that window.
        var (seeker, mask) = (
            new Picture { Sprite = "versus/seeker", Touchable = false }.On("Seeker", Place.Inset(-7)),
            new Element("Mask", Place.Fill)
            {
                new Clip { Radius = Size / 2 },
                new Box { Fill = Fill.Down("#fff3df", "#ffd3a0"), Touchable = false },
                picture,
            }
        );
        var search = new MultiplayerSearchPlayerVfx
        {
            Seeker = seeker,
            ProfileImage = picture,
            Mask = mask,
        };
        // The centre is 512, 398, the intro station of the right player, and the size is the same
        // 176. A change to either in Player has to be made here too.
        _ = new Element("SearchPlayer", From(424, 310, Size, Size))
        {
            new Element("Window", Place.Fill)
            {
                new Clip { Radius = Size / 2 },
                seeker,
                mask,
            },
            search,
        };
        return search;
    }

    static MultiplayerAddFriendController AddFriend()
    {
        var button = Kit.RoundButton("AddButton", Place.Default, RoundButtonTemplate.Preset.AddFriend);
        var controller = new MultiplayerAddFriendController
        {
            AddFriendBtn = button,
            AddFriendVfx = new()
            {
                Checkmark = Kit.Mark("Checkmark", Place.Default, "tick", ButtonPaint.Green),
                AddButton = button,
            },
        };
        // Runs once Checkmark and AddButton are set by the initializer, and before the effect
        // joins the element below.
        controller.AddFriendVfx.Setup();
        // Covers 522 to 598 and starts at 470, so it overlaps the lower right corner of the
        // opponent's result avatar, which ends at 566 and 536.
        _ = new Element("AddFriend", From(522, ResultsTop + 140, 76, 84))
        {
            controller.AddFriendVfx.Checkmark,
            button,
            controller.AddFriendVfx,
            controller,
        };
        return controller;
    }
}
