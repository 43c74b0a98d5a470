/*
 * Shows the coin picture with three puzzle packs above it and a button for getting more coins.
 * Build takes the basic picture from ModalOutOfTokensContentController and adds the packs to it.
 * The button has neither text nor action until Setup is called, and a click does not close the
 * dialog here: that is up to the callback.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content;

/// <summary>The coins are spent, and puzzles wait that cost some.</summary>
public sealed class ModalOutOfTokensForPuzzlesController : Component
{
    public required DefaultButtonTemplate BuyTokensButton { get; init; }

    public static Element Build()
    {
        // Used for the picture and for the text, so that the words start below the picture; both
        // must get the same value.
        const float PictureHeight = 540;
        var button = Kit.PushButton("Shop", Place.Corner(0.5f, 0, 320, 72, 0, 70));
        var text = DialogContents.Text("modal_no_powerups_text", PictureHeight);
        // The button reaches up to 70 + 72 = 142, so 150 leaves a gap of 8 above it.
        text.Margin = new(0, 0, 0, 150);
        return new("OutOfCoins", Place.Fill)
        {
            ModalOutOfTokensContentController
                .Picture(PictureHeight)
                .Do(static picture =>
                {
                    // Each entry holds sprite, shift to the side, height above the edge, width and
                    // angle. "pizza" becomes packs/pizza, 150 square, 150 left of the middle, 300
                    // up and turned by 10; "dinos" mirrors it on the right.
                    foreach (
                        var (pack, right, up, width, angle) in (ReadOnlySpan<(string, float, float, float, float)>)
                            [("pizza", -150, 300, 150, 10), ("beach", 0, 350, 170, 0), ("dinos", 150, 300, 150, -10)]
                    )
                        picture.Add(
                            new Picture { Sprite = "packs/" + pack, KeepAspect = true }
                                .On(pack, Place.Corner(0.5f, 0, width, width, right, up))
                                .Do(one => one.Element.Angle = angle)
                        );
                }),
            text,
            button,
            new ModalOutOfTokensForPuzzlesController { BuyTokensButton = button },
        };
    }

    public void Setup(Action? onClickBuyTokens) =>
        BuyTokensButton.Setup(
            DefaultButtonTemplate.Preset.MainActionSmall,
            Localizable.GetTranslation("free_tokens_placement_get_more"),
            () =>
            {
                AnalyticsService.ModalOutOfTokensClick("tokens");
                onClickBuyTokens?.Invoke();
            }
        );
}
