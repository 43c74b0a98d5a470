/*
 * Shows an anniversary picture with up to two cards that lead to other games. Build makes a card
 * for each entry of Advertised, and Init, called afterwards, asks the service which of those games
 * are known, fills their cards and switches the others off. If none is left, the title turns into
 * a thank-you and the picture grows into the free space.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content;

/// <summary>A cake, and two other games of the house.</summary>
public sealed class ModalAnniversaryContentController : Component
{
    const float TextMargin = 10;

    /// <summary>
    /// Its order binds the cards to the games: Build makes the cards by it and Init pairs them by
    /// index.
    /// </summary>
    static readonly QuorvelGame[] Advertised = [QuorvelGame.PIZZA_SUMS, QuorvelGame.FURRY_PAIRS];

    /// <summary>Larger while no games are shown.</summary>
    public required Element Picture { get; init; }

    /// <summary>Leads to the games, or thanks the player where there are none.</summary>
    public required Label OtherGames { get; init; }

    public required MoreGamesCard[] Games { get; init; }

    public static Element Build()
    {
        const float PictureHeight = 430,
            CardHeight = 124,
            Rays = 1400;
        var title = new Label
        {
            Size = 30,
            Heavy = true,
            AutoSize = true,
            Balanced = true,
            Colour = Colour.Night600,
        }.On("OtherGames", Place.Top(PictureHeight + TextMargin, 84, 16));
        // The cards start at 430 + 104 = 534 and 534 + 140 = 674 from the top, each 124 high with
        // a gap of 16.
        MoreGamesCard[] games =
        [
            .. Advertised.Select(
                static (game, i) =>
                    Kit.MoreGamesCard($"{game}", Place.Top(PictureHeight + 104 + i * (CardHeight + 16), CardHeight, 14))
            ),
        ];
        var picture = DialogPicture.Build(
            PictureHeight,
            new Picture { Sprite = "rays" }.On("Rays", Place.Centre(Rays, Rays)),
            new Picture { Sprite = "zubo-happy", KeepAspect = true }.On("Zubo", Place.Corner(0.5f, 0, 280, 345, -90, 24)),
            new Picture { Sprite = "packs/gifts", KeepAspect = true }.On("Gifts", Place.Corner(0.5f, 0, 200, 200, 130, 30))
        );
        var content = new Element("Anniversary", Place.Fill)
        {
            picture,
            title,
            new ModalAnniversaryContentController
            {
                Picture = picture,
                OtherGames = title,
                Games = games,
            },
        };
        foreach (var game in games)
            content.Add(game);
        return content;
    }

    public void Init()
    {
        var known = new MoreGamesService().GetMoreGames();
        var shown = 0;
        foreach (var (card, type) in Games.Zip(Advertised))
        {
            var game = known.Find(one => one.MoreGamesType == type);
            // A game the service doesn't list loses its card and isn't counted in shown.
            card.Element.Active = game is not null;
            if (game is null)
                continue;
            shown++;
            card.Setup(type, game.Title, () =>
            {
                Links.Open(game.AnniversaryLinkUrl);
                AnalyticsService.ModalAnniversaryMoreGamesClicked(type.ToDescriptionString());
            });
        }
        if (shown > 0)
        {
            // The count, here 1 or 2, goes along to the translation.
            OtherGames.Text = Localizable.GetTranslation("modal_aniv_other_games", shown);
            return;
        }
        OtherGames.Text = Localizable.GetTranslation("modal_aniv_thanks");
        // Leaves room for the title and a margin above and below it: a height of 800 with a title
        // of 84 gives a picture of 800 - 84 - 20 = 696.
        Picture.Height = Element.Height - OtherGames.Element.Height - 2 * TextMargin;
        // Y is negative downwards, so the title starts one margin below the picture; in the same
        // example at -706, ending 10 above the lower edge.
        OtherGames.Element.Y = -Picture.Height - TextMargin;
    }
}
