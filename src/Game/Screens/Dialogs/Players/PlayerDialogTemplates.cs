/*
 * Builds the element trees of the dialogs about another player: the profile, the invitation and
 * the report. Each method first makes the parts and keeps them in locals, then places them in the
 * tree and hands the same instances to a controller added beside them. Fixed texts are translated
 * here, while names, counts and states start empty and are filled when the controllers are set up.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Modal.Content;
using Quorvel.Pelliwick.Controller.Modal.Content.Multiplayer;
using Quorvel.Pelliwick.View;

/// <summary>What the dialogs about other players hold.</summary>
static class PlayerDialogTemplates
{
    public static Element Profile()
    {
        // The picture takes the top 283 and the link the bottom 56. The areas between them begin
        // at 283 + 20 = 303.
        const float PictureHeight = 283,
            LinkHeight = 56,
            RowHeight = 84;
        var thumbnail = ProfileTemplates.Thumbnail("Thumbnail", Place.Corner(0.5f, 1, 0, 0, 0, -24), 124);
        var world = ProfileTemplates.World();
        var name = new Label
        {
            Size = 34,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Shade = (Colours.Parse("#14003f99"), 0, 3),
        }.On("Name", Place.Top(168, 46, 30));
        var (dot, state) = (Kit.OnlineDot(false), Kit.Text("", 24, Colour.Paper0));
        // The order of the children is the order of the layers: the ground, the world, a shade
        // that thickens downwards from 130, and then thumbnail, name and state, which stay
        // readable on it.
        var player = new Element("Player", Place.Top(0, PictureHeight))
        {
            new Clip { Radius = ProfilePlayerStatsController.Corner },
            new Box { Fill = Fill.Down("#4a1fb8", "#7b45e0"), Radius = ProfilePlayerStatsController.Corner },
            world,
            new Box { Fill = Fill.Down("#1d005e00", "#1d005ecc", "#1d005ee6"), Touchable = false }.On(
                "Shade",
                Place.Inset(0, 130, 0, 0)
            ),
            thumbnail,
            name,
            new Element("State", Place.Top(216, 34))
            {
                new RowLayout { Align = new(0.5f), Spacing = 14 },
                dot.On("Dot", Place.Centre(20, 20)),
                new Element("Text", Place.Centre(0, 34)) { state, new FitContent() },
            },
        };

        // Each call returns the row and, through out, its count label, which the statistics
        // controller fills later.
        var (library, streak) = (
            Stat("library", "modal_player_profile_library_level", out var level),
            Stat("streak", "modal_friends_profile_best_win_streak", out var wins)
        );
        // Its corners are left to ProfilePlayerStatsController.Setup, which rounds the lower pair
        // when the library row stands above it and all four when it stands alone.
        var streakGround = new Box { Fill = Colour.Paper1 }.On("Ground", Place.Fill);
        streak.Add(streakGround);
        // Added after the badge and the texts, the ground would cover them if it were not moved to
        // the back.
        streakGround.Element.ToBack();
        // Only the upper corners are rounded, since the streak row continues the card below. Both
        // grounds take the radius from the same constant, so the two halves match.
        var libraryGround = new Box
        {
            Fill = Colour.Lavender200,
            Corners = new(ProfilePlayerStatsController.Corner, ProfilePlayerStatsController.Corner, 0, 0),
        }.On("Ground", Place.Fill);
        library.Add(libraryGround);
        libraryGround.Element.ToBack();
        var stats = new ProfilePlayerStatsController
        {
            LibraryLevel = library,
            LibraryLevelCount = level,
            VictoryStreakCount = wins,
            VictoryStreakBackground = streakGround,
        };
        // The height of 0 is only a start, as FitHeight takes it from the rows. Because stats is
        // added here, this is the element that ModalFriendsProfileContentController switches off
        // for a blocked player.
        var statsArea = new Element("Stats", Place.Across(0))
        {
            new ColumnLayout { Stretch = true, FitHeight = true },
            library,
            streak,
            stats,
        };

        var (friend, play) = (Kit.PushButton("Friend", Place.Centre(340, 0)), Kit.PushButton("Play", Place.Centre(340, 0)));
        var fromNetwork = Kit.Text(Localizable.GetTranslation("modal_friends_profile_social_friend"), 26, Colour.InkSoft)
            .On("SocialFriend", Place.Fill);
        // Both share one place; ShowFriendship in the controller turns on one and turns off the
        // other.
        var friendArea = new Element("FriendArea", Place.Fill) { fromNetwork, friend };
        var playArea = new Element("PlayArea", Place.Fill) { play };
        var statsContainer = new Element("StatsArea", Place.Fill) { statsArea };

        // Has no text yet, since whether it offers to block or to unblock is known only in
        // ShowBlocked.
        var linkText = new Label
        {
            Size = 24,
            Colour = Colour.InkSoft,
            Wrap = false,
            AutoSize = true,
        }.On("Text", Place.Fill);
        var link = new Button { Content = linkText.Element };
        // The view must stand before the controller in this list, because As hands out the
        // variable that the controller's ModalView takes.
        return new("OtherPlayer", Place.Fill)
        {
            player,
            new Element("Areas", Place.Inset(0, PictureHeight + 20, 0, LinkHeight)) { statsContainer, friendArea, playArea },
            new Element("Block", Place.Bottom(0, LinkHeight, 60)) { new TouchArea(), linkText, link },
            new ModalFriendsProfileContentView
            {
                PlayerStatsContainer = statsContainer,
                PlayerStatsAreaContainer = statsArea,
                FriendAreaContainer = friendArea,
                PlayButtonAreaContainer = playArea,
            }.As(out var view),
            new ModalFriendsProfileContentController
            {
                ProfileThumbnail = thumbnail,
                ProfileBackground = world,
                UserNameText = name,
                OnlineIndicatorText = state,
                OnlineIndicatorImage = dot,
                ProfilePlayerStatsController = stats,
                FriendAreaContainer = friendArea,
                FriendButton = friend,
                PlayButton = play,
                FacebookFriendTextContainer = fromNetwork.Element,
                SecondaryAction = link,
                SecondaryActionText = linkText,
                ModalView = view,
            },
        };

        // The badge name serves twice, as the name of the row and as the end of the sprite's path:
        // "library" gives "badges/library".
        static Element Stat(string badge, string text, out Label count)
        {
            count = Kit.Text("", 38, Colour.Ink, heavy: true, align: 1).On("Count", Place.Right(28, 110));
            // The insets keep the title clear of its neighbours: the badge ends at 20 + 60 = 80,
            // before 100, and the count takes 28 + 110 = 138 from the right, within 142.
            var title = Kit.Text(Localizable.GetTranslation(text), 26, Colour.Ink, align: 0)
                .On("Title", Place.Inset(100, 0, 142, 0));
            title.AutoSize = true;
            return new(badge, Place.Centre(0, RowHeight))
            {
                new Picture { Sprite = "badges/" + badge, KeepAspect = true }.On("Badge", Place.Corner(0, 0.5f, 60, 60, 20)),
                title,
                count,
            };
        }
    }

    public static Element Notify()
    {
        var thumbnail = ProfileTemplates.Thumbnail("Thumbnail", Place.Corner(0.5f, 1, 0, 0, 0, -36), 150);
        var name = Kit.Text("", 34, Colour.Ink, heavy: true).On("Name", Place.Top(212, 46, 30));
        name.AutoSize = true;
        // Fits between its neighbours: the name ends at 212 + 46 = 258, 8 above the text, and the
        // buttons reach up to 20 + 90 = 110, 20 below it.
        var text = new Label
        {
            Text = Localizable.GetTranslation("modal_notify_friend_text"),
            Size = 27,
            AutoSize = true,
            Balanced = true,
            Colour = Colour.Ink,
        }.On("Text", Place.Inset(36, 266, 36, 130));
        var (accept, dismiss) = (Kit.PushButton("Accept", Place.Centre(230, 0)), Kit.PushButton("Dismiss", Place.Centre(230, 0)));
        // The row follows the order of its children, so dismiss stands before accept.
        return new("NotifyPlayer", Place.Fill)
        {
            thumbnail,
            name,
            text,
            new Element("Buttons", Place.Bottom(20, 90))
            {
                new RowLayout { Align = new(0.5f), Spacing = 24 },
                dismiss,
                accept,
            },
            new ModalNotifyFriendContentController
            {
                Thumbnail = thumbnail,
                UserName = name,
                AcceptButton = accept,
                DismissButton = dismiss,
            },
        };
    }

    public static Element Report()
    {
        // In the order in which they are offered.
        ReportReason[] reasons =
        [
            ReportReason.INAPPROPRIATE_LANGUAGE,
            ReportReason.HARASSMENT,
            ReportReason.OFFENSIVE_NAME,
            ReportReason.CHEATING,
            ReportReason.OTHER,
        ];
        // Lets the dialog open with nothing chosen, the state in which ModalReportPlayer disables
        // its button.
        var group = new ToggleGroup { MayBeEmpty = true };
        var list = new Element("Reasons", Place.Fill)
        {
            new ColumnLayout
            {
                Stretch = true,
                Spacing = 14,
                Align = new(0.5f),
            },
        };
        var choices = new List<(Toggle, ReportReason)>();
        for (var i = 0; i < reasons.Length; i++)
        {
            // The text is found by position, counted from 1: the first entry,
            // INAPPROPRIATE_LANGUAGE, takes the key ending in _1 and OTHER the one ending in _5.
            // Whoever reorders the array must reorder the translations too.
            var reason = $"multiplayer_report_player_reason_{i + 1}";
            var toggle = Kit.Choice(reason, group, Localizable.GetTranslation(reason));
            list.Add(toggle.Element);
            // The value is stored with its toggle, so the controller never has to work back from a
            // position to a reason.
            choices.Add((toggle, reasons[i]));
        }
        // Whoever opens the dialog still has to call Init with the player and the button.
        list.Add(new ModalReportPlayer { Reasons = choices });
        return list;
    }
}
