/*
 * Builds a scrolling column of game cards, one paper card and the sign-in buttons, with a label at
 * its end. The game cards and sign-in buttons write into that label when they are activated; the
 * paper card gets no callback here. The column grows with its content, and the ScrollView moves it
 * inside the clip.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

/// <summary>Cards that can be pressed, and the buttons to sign in with.</summary>
static class CardPage
{
    public static Element Build()
    {
        var told = Plain.Text("");
        var list = new Element("Cards", Place.Top(20, 0, margin: 60))
        {
            new ColumnLayout
            {
                Spacing = 22,
                FitHeight = true,
                Stretch = true,
            },
        };
        // The loop variables are new in each round, so a card's callback keeps its own game.
        foreach (
            var (game, name) in (System.ReadOnlySpan<(QuorvelGame, string)>)
                [
                    (QuorvelGame.LETTER_LAGOON, "Letter Lagoon"),
                    (QuorvelGame.FURRY_PAIRS, "Furry Pairs"),
                    (QuorvelGame.NUMBER_GARDEN, "Number Garden"),
                    (QuorvelGame.PIZZA_SUMS, "Pizza Sums"),
                ]
        )
        {
            var card = Kit.MoreGamesCard(name, Place.Centre(500, 124));
            // The label shows the enum's description, not the name printed on the card, so the two
            // can be compared.
            card.Setup(game, name, () => told.Text = game.ToDescriptionString());
            list.Add(card);
        }
        list.Add(
            Kit.PressCard(
                "Paper",
                Place.Centre(500, 90),
                out _,
                Colour.LipPaper,
                Kit.Text("A card of paper", 26, Colour.Ink).On("Text", Place.Fill)
            )
        );
        foreach (var type in System.Enum.GetValues<SignInButton.Type>())
        {
            var button = Kit.SignInButton($"{type}", Place.Centre(500, 0));
            button.Setup(type, $"Sign in: {type}", () => told.Text = $"{type}");
            list.Add(button);
        }
        list.Add(told);
        return new("View", Plain.Page)
        {
            new Clip(),
            new ScrollView { Content = list },
            list,
        };
    }
}
