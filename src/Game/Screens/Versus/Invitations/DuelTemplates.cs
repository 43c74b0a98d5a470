/*
 * Builds the element trees of the versus card, the game mode dialog and the invitation banner.
 * Parts that a controller must reach are made first, because the same instance goes into the tree
 * and into the controller's required properties. Texts of buttons, clicks and player data are
 * missing here; the controllers fill them in when they are set up. GameMode reuses VersusCard and
 * moves it into place.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Content;
using Quorvel.Pelliwick.Controller.Multiplayer;
using Quorvel.Pelliwick.Util.UI;

/// <summary>The ways into a duel.</summary>
static class DuelTemplates
{
    /// <summary>The player on one side, and somebody unknown on the other.</summary>
    public static MultiplayerModeCardController VersusCard()
    {
        var player = new LazyCacheImage();
        var play = Kit.PushButton("Play", Place.Corner(0.5f, 0, 290, 0, 0, 24));
        var card = new MultiplayerModeCardController { BtnPlayVersus = play, Player = player };
        // The root needs no variable: the card is a component on it, so card.Element leads back to
        // it, as GameMode does.
        _ = new Element("VersusCard", Place.Centre(600, 278))
        {
            new Picture { Sprite = "versus/card" }.On("Ground", Place.Fill),
            Face("Player", 62, null, "#eaf6ff", "#a9d6ff", "#0f3f9c", out var picture),
            Face("Opponent", 406, "versus/seeker", "#fff3df", "#ffd3a0", "#b84a06", out _),
            new Picture { Sprite = "versus/vs", KeepAspect = true }.On("Versus", Place.At(222, 10, 156, 156)),
            play,
            card,
        };
        // The player's picture starts without a sprite. The loader is put on its element here and
        // gets the avatar later, in the card's Init.
        picture.Add(player);
        return card;

        // Both faces are 132 wide and mirror each other on the 600 wide card: the left one spans
        // 62 to 194, the right one 406 to 538, with 62 left over at either edge. The picture comes
        // out separately so that the caller can add to it.
        static Element Face(string name, float left, Sprite? picture, string upper, string lower, string lip, out Element image)
        {
            const float Size = 132;
            image = new Picture { Sprite = picture, KeepAspect = true }.On("Picture", Place.Inset(11));
            return new(name, Place.At(left, 26, Size, Size))
            {
                new Box
                {
                    Fill = Fill.Down(upper, lower),
                    Radius = Size / 2,
                    Shadows = [new(0, 0, 0, 7, Colour.Paper0), new(0, 7, 0, 7, Colours.Parse(lip))],
                },
                image,
            };
        }
    }

    public static Element GameMode()
    {
        // Hangs the card from the top middle of the dialog instead of its centre, and shrinks it
        // to 0.88, so 600 becomes 528 wide.
        var (card, friends) = (VersusCard(), Kit.PushButton("PlayWithFriends", Place.Corner(0.5f, 0, 400, 0, 0, 50)));
        (card.Element.AnchorMin, card.Element.AnchorMax, card.Element.Y, card.Element.Scale) = (
            new(0.5f, 1),
            new(0.5f, 1),
            -150,
            new(0.88f)
        );
        var text = new Label
        {
            Text = Localizable.GetTranslation("versus_mode_card_text"),
            Size = 28,
            AutoSize = true,
            Balanced = true,
            Colour = Colour.Ink,
        }.On("Text", Place.Inset(30, 300, 30, 160));
        return new("GameMode", Place.Fill)
        {
            card,
            text,
            friends,
            new ModalMultiplayerGameModeContentController { MultiplayerModeCard = card, BtnPlayWithFriends = friends },
        };
    }

    public static NagMultiplayerInvite Invitation()
    {
        const float Height = 248;
        var thumbnail = ProfileTemplates.Thumbnail("Thumbnail", Place.At(30, 46, 0, 0).About(0, 1), 140);
        // The left inset of 232 is the side picture's 216 plus a gap of 16. Of the banner's 248 in
        // height the text gets 26 to 118, and the buttons below it 142 to 214, so a change to one
        // inset must mind the other.
        var text = new Label
        {
            Size = 31,
            Heavy = true,
            AutoSize = true,
            Balanced = true,
            Colour = Colour.Ink,
        }.On("Text", Place.Inset(232, 26, 16, 130));
        var versus = new Picture { Sprite = "versus/vs", KeepAspect = true }.On("Versus", Place.At(128, 130, 106, 106));
        var (accept, reject) = (Kit.PushButton("Accept", Place.Centre(174, 0)), Kit.PushButton("Reject", Place.Centre(174, 0)));
        var banner = new Element("Banner", Place.Top(0, Height))
        {
            new Paper
            {
                Fill = Fill.Down("#ffffff", "#f1eeff"),
                Corners = new(0, 0, 44, 44),
                Shadows = [new(0, 9, 0, 0, Colour.LipPaper), new(0, 9, 0, 7, Colours.Parse("#14003f66"))],
            },
            new Picture { Sprite = "versus/invitation" }.On("Side", Place.At(0, 0, 216, Height)),
            thumbnail,
            versus,
            text,
            new Element("Buttons", Place.Inset(232, 142, 16, 34))
            {
                new RowLayout { Align = new(0.5f), Spacing = 16 },
                reject,
                accept,
            },
        };
        var nag = new NagMultiplayerInvite
        {
            ProfileThumbnail = thumbnail,
            VersusImage = versus.Element,
            Text = text,
            AcceptBtn = accept,
            RejectBtn = reject,
            AnimRect = banner,
        };
        // The outer element stays below the unsafe area while the controller slides the banner
        // inside it. The controller sits on the outer one, so destroying its element takes the
        // banner along.
        _ = new Element("MultiplayerInvite", Place.Top(SafeAreaUtility.UnsafeAreaTop(), Height)) { banner, nag };
        return nag;
    }
}
