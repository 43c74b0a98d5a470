/*
 * Builds the social screen's element trees in code and gives their controls to the controllers
 * that drive them. A builder makes its controls first, passes them to a controller through its
 * properties, then adds that controller to the tree and returns it, so the tree is reached through
 * the controller's Element. Offer differs: it returns the card and hands out its text and button,
 * which Community passes on to its own controller. Search reuses PlayerRow for the player it
 * finds. Labels that depend on data stay empty here.
 */
namespace Quorvel.Pelliwick.Controller.Social;

using Quorvel.Pelliwick.Controller.Modal;

/// <summary>The cards and lists of the social screen.</summary>
static class SocialTemplates
{
    /// <summary>
    /// Corner rounds both looks of Offer. TitleHeight is the height of a section title, and
    /// FriendsStrip also derives the top of its list from it, so changing it moves the cards there
    /// as well.
    /// </summary>
    const float Corner = 36,
        TitleHeight = 56;

    /// <summary>Cards side by side; two and a half are seen.</summary>
    public static SocialMiniFriendsListController FriendsStrip()
    {
        // It reaches the edges of the screen.
        var beyond = SocialScene.Margin;
        // Both horizontal anchors and the pivot lie on the left edge, so the width does not follow
        // the scroll view, and a wider content grows to the right while the first card stays put.
        var content = new Element("Content", Place.Fill with { AnchorMax = new(0, 1), Pivot = new(0, 0.5f) });
        var scroll = new ScrollView
        {
            Content = content,
            Horizontal = true,
            Vertical = false,
        };
        var strip = new SocialMiniFriendsListController
        {
            MiniFriendsList = new()
            {
                Scroll = scroll,
                Spacing = 14,
                Margin = beyond,
            },
            MoreFriendsButton = Kit.PushButton("All", Place.Corner(1, 1, 210, 0, 0, 4)),
        };
        // The list starts 80 below the top (56 + 24), which leaves 270 of the 350 for cards that
        // are 262 high. A change to the card's height has to be matched here. The negative insets
        // widen the list on both sides by the same margin that MiniFriendsList receives.
        _ = new Element("MiniFriends", Place.Centre(600, 350))
        {
            Title("social_mini_friends_title").On("Title", Place.Top(0, TitleHeight + 10)),
            strip.MoreFriendsButton,
            new Element("List", Place.Inset(-beyond, TitleHeight + 24, -beyond, 0))
            {
                new TouchArea(),
                scroll,
                strip.MiniFriendsList,
                content,
            },
            strip,
        };
        return strip;
    }

    public static FriendCardController FriendCard()
    {
        // The picture hangs 20 below the top edge and is 104 high, so it ends at 124, ten above
        // the name, which starts at 134.
        var thumbnail = ProfileTemplates.Thumbnail("Thumbnail", Place.Corner(0.5f, 1, 0, 0, 0, -20), 104);
        var name = new Label
        {
            Size = 24,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Colour = Colour.Ink,
        }.On("Name", Place.Top(134, 32, 14));
        var button = Kit.PushButton("Button", Place.Corner(0.5f, 0, 180, 0, 0, 10));
        // The whole card is one button with a smaller one inside it, and the controller gets both.
        // PressCard hands out its face so that the gradient can be set afterwards.
        var area = Kit.PressCard("Friend", Place.Centre(234, 262), out var face, Colour.LipPaper, thumbnail, name, button);
        face.Fill = Fill.Down("#ffffff", "#f1eeff");
        var card = new FriendCardController
        {
            Thumbnail = thumbnail,
            UserNameText = name,
            DefaultButton = button,
            WholeAreaButton = area,
        };
        // Added to the pressable area itself, so the controller's Element is the card and not a
        // wrapper around it.
        area.Element.Add(card);
        return card;
    }

    public static ProfileListController PlayerList(string name)
    {
        // The rows have a column of their own, apart from the title, and the controller gets it as
        // the parent for what it lists. The title starts empty because its text comes with the
        // controller's Setup.
        var (rows, title) = (
            new Element("Rows", Place.Centre(0, 0))
            {
                new ColumnLayout { Stretch = true, FitHeight = true },
            },
            Title("")
        );
        var list = new ProfileListController { ListParent = rows, Title = title };
        _ = new Element(name, Place.Centre(0, 0))
        {
            new ColumnLayout
            {
                // Both columns fit their height, so the list is as high as the title (56), the gap
                // (8) and its rows together. TabFriendController relies on that height when it
                // scrolls.
                Stretch = true,
                FitHeight = true,
                Spacing = 8,
            },
            title.On("Title", Place.Centre(0, TitleHeight)),
            rows,
            list,
        };
        return list;
    }

    public static ProfileListItemController PlayerRow()
    {
        // The picture ends at 102 (26 + 76) and the name starts at 126. On the right the button
        // takes 194 (170 + 24) and the name stops at 212, so a long name shrinks instead of
        // running under either of them.
        var thumbnail = ProfileTemplates.Thumbnail("Thumbnail", Place.Corner(0, 0.5f, 0, 0, 26), 76);
        var name = new Label
        {
            Size = 26,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Colour = Colour.Ink,
            Align = new(0, 0.5f),
        }.On("Name", Place.Inset(126, 0, 212, 0));
        var row = new ProfileListItemController
        {
            Thumbnail = thumbnail,
            UserNameText = name,
            DefaultButton = Kit.PushButton("Button", Place.Corner(1, 0.5f, 170, 0, -24)),
            Background = new Paper(),
        };
        // Later children lie above earlier ones, so the background has to come first.
        _ = new Element("Player", Place.Centre(0, 112)) { row.Background, thumbnail, name, row.DefaultButton, row };
        return row;
    }

    public static FriendSearchController Search()
    {
        var own = new Label
        {
            Size = 26,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Colour = Colour.Ink,
            Align = new(0, 0.5f),
        }.On("OwnCode", Place.Inset(28, 0, 110, 0));
        // Both knobs have the same place because each goes into a different line of the card: copy
        // beside the player's own code, search beside the input field.
        var (copy, search) = (
            Kit.Knob("Copy", Place.Corner(1, 0.5f, 0, 0, -28), "copy"),
            Kit.Knob("Search", Place.Corner(1, 0.5f, 0, 0, -28), "search")
        );
        var field = Kit.TextField("Code", Place.Inset(28, 0, 96, 0), Localizable.GetTranslation("search_player_placeholder"));
        // The result is an ordinary player row that stays in the tree and is filled by the
        // controller. It lies within the search card, so its background gets a fill of its own.
        var found = PlayerRow();
        found.Background.Fill = Colour.Paper1;
        var controller = new FriendSearchController
        {
            CodeInput = field,
            CopyButton = copy,
            SearchButton = search,
            Tooltip = Kit.Tooltip("Copied", Place.Corner(1, 1, 0, 0, -54, 6)),
            PlayerFound = found,
            OwnCodeText = own,
        };
        // The element Note has no content and only keeps 34 units free between the input line and
        // the found player.
        _ = new Element("Search", Place.Centre(0, 0))
        {
            new ColumnLayout
            {
                Stretch = true,
                FitHeight = true,
                Spacing = 8,
            },
            Title("search_player_title").On("Title", Place.Centre(0, TitleHeight)),
            new Element("Card", Place.Centre(0, 0))
            {
                new ColumnLayout
                {
                    Stretch = true,
                    FitHeight = true,
                    Padding = new(0, 14, 0, 20),
                },
                Kit.Card(),
                new Element("Own", Place.Centre(0, 76)) { own, copy, controller.Tooltip },
                new Element("Other", Place.Centre(0, 72)) { field, search },
                new Element("Note", Place.Centre(0, 34)),
                found,
            },
            controller,
        };
        return controller;
    }

    public static CommunityCards Community()
    {
        var invite = Offer("Invite", Colour.Paper0, "social/invite", out var inviteText, out var inviteButton);
        var login = Offer("Connect", Colour.Paper0, "social/connect", out var loginText, out var loginButton);
        // The loop below fills this before CommunityCards takes it. Each name serves both as the
        // key and as the name of the knob's element, and the order of the loop is the order in the
        // row.
        var pages = new Dictionary<string, Button>();
        var row = new Element("Pages", Place.Centre(0, 76))
        {
            new RowLayout { Align = new(0.5f), Spacing = 22 },
            new Element("Follow", Place.Centre(0, 40)) { Title("social_follow_us"), new FitContent() },
        };
        foreach (var (page, icon) in ((string, string)[])[("Facebook", "thumbs-up"), ("Instagram", "heart"), ("Twitter", "mail")])
            row.Add(pages[page] = Kit.Knob(page, Place.Default, icon));
        // The login offer is passed as a whole card besides its text and button, while of the
        // invitation the controller gets only the text and button.
        var cards = new CommunityCards
        {
            InviteText = inviteText,
            InviteButton = inviteButton,
            FacebookLoginCard = login,
            FacebookLoginText = loginText,
            FacebookButton = loginButton,
            SocialMedia = new() { Pages = pages },
        };
        // SocialMedia is created within the initializer above, so it can join the row only now. It
        // sits on the same element as the knobs it serves.
        row.Add(cards.SocialMedia);
        // The tab of this screen stands higher than the bar below.
        _ = new Element("Community", Place.Centre(0, 0))
        {
            new ColumnLayout
            {
                Stretch = true,
                FitHeight = true,
                Spacing = 28,
                Padding = new(0, 0, 0, 28),
            },
            login,
            invite,
            row,
            cards,
        };
        return cards;
    }

    /// <summary>A picture, what there is to win, and the button for it.</summary>
    /// <param name="title">The key of a title above the text.</param>
    public static Element Offer(
        string name,
        Fill fill,
        string picture,
        out Label text,
        out DefaultButtonTemplate button,
        string? title = null
    )
    {
        // The title decides the whole look, not just whether a heading appears. Without one, the
        // card is paper with dark text and a button 204 wide; with one, it is a box with light
        // text, a larger picture and a button 158 wide.
        var onPaper = title is null;
        // The side insets follow from the picture and the button. On paper the left is 12 + 118 +
        // 10 = 140 and the right 18 + 204 + 10 = 232, so a wider button needs a larger inset here.
        text = new Label
        {
            Size = 22,
            AutoSize = true,
            Balanced = true,
            Colour = onPaper ? Colour.Ink : Colour.Paper0,
            Align = new(0, 0.5f),
        }.On("Text", onPaper ? Place.Inset(140, 10, 232, 18) : Place.Inset(158, 76, 196, 24));
        button = Kit.PushButton("Button", Place.Corner(1, 0.5f, onPaper ? 204 : 158, 0, -18, 4));
        var card = new Element(name, Place.Centre(0, 160))
        {
            onPaper
                ? new Paper
                {
                    Fill = fill,
                    Radius = Corner,
                    Shadows = [new(0, 8, 0, 0, Colour.LipPaper)],
                }
                : new Box
                {
                    Fill = fill,
                    Radius = Corner,
                    Shadows = [Shadow.Inner(0, 4, 0, 0, "#ffffff60"), new(0, 8, 0, 0, Colour.Night900)],
                },
            new Picture { Sprite = picture, KeepAspect = true }.On(
                "Picture",
                onPaper ? Place.Corner(0, 0.5f, 118, 106, 12) : Place.Corner(0, 0.5f, 128, 112, 14)
            ),
            text,
            button,
        };
        // In a card 160 high, insets of 36 and 84 leave the heading a band from 36 to 76, which is
        // just where the text below it begins.
        if (title is not null)
            card.Add(
                new Label
                {
                    Text = Localizable.GetTranslation(title),
                    Size = 28,
                    Heavy = true,
                    AutoSize = true,
                    Wrap = false,
                    Align = new(0, 0.5f),
                    Shade = (Colours.Parse("#7a1f8c60"), 0, 2),
                }.On("Title", Place.Inset(158, 36, 196, 84))
            );
        return card;
    }

    /// <summary>
    /// An empty key gives an empty label without asking for a translation, for titles that a
    /// controller sets later.
    /// </summary>
    static Label Title(string key) =>
        new()
        {
            Text = key == "" ? "" : Localizable.GetTranslation(key),
            Size = 30,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Align = new(0, 0.5f),
        };
}
