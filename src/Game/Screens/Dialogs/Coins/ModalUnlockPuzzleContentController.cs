/*
 * Shows a price and a button, and plays the payment before it reports the unlock. Setup stores the
 * cost and both callbacks and must come before a click. A click leads either to onNoTokens or,
 * after the coin animation, to onClickUnlock. This class checks the balance and animates; the
 * unlocking itself is left to the callback.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content;

using System.Globalization;
using Quorvel.Pelliwick.Vfx;

/// <summary>Tells what a puzzle costs, and shows how it is paid.</summary>
public sealed class ModalUnlockPuzzleContentController : Component
{
    Action? onClickUnlock,
        onNoTokens;
    int cost;

    public required Label PuzzleCost { get; init; }

    public required DefaultButtonTemplate BuyPuzzleButton { get; init; }

    /// <summary>The coins are on their way.</summary>
    public bool IsAnimating { get; private set; }

    public static Element Build()
    {
        var cost = new Label
        {
            Size = 64,
            Heavy = true,
            Wrap = false,
            Colour = Colour.Night600,
        };
        var button = Kit.PushButton("Unlock", Place.Corner(0.5f, 0, 400, 96, 0, 8));
        return new("UnlockPuzzle", Place.Fill)
        {
            DialogPicture.Build(
                360,
                new Picture { Sprite = "rays" }.On("Rays", Place.Centre(520, 520)),
                new Picture { Sprite = "packs/gifts", KeepAspect = true }.On("Gift", Place.Centre(270, 270, 0, 10))
            ),
            new Element("Price", Place.Corner(0.5f, 0, 300, 84, 0, 130))
            {
                new RowLayout { Spacing = 12, Align = new(0.5f) },
                new Picture { Sprite = "coin" }.On("Coin", Place.Centre(76, 76)),
                new Element("Cost") { cost, new FitContent() },
            },
            button,
            new ModalUnlockPuzzleContentController { PuzzleCost = cost, BuyPuzzleButton = button },
        };
    }

    public void Setup(int puzzleCost, Action? onClickUnlock, Action? onNoTokens)
    {
        (cost, this.onClickUnlock, this.onNoTokens) = (puzzleCost, onClickUnlock, onNoTokens);
        PuzzleCost.Text = cost.ToString(CultureInfo.InvariantCulture);
        BuyPuzzleButton.Setup(
            DefaultButtonTemplate.Preset.MainActionMedium,
            Localizable.GetTranslation("modal_unlock_pack_puzzle_unlock_button"),
            OnClickBuy
        );
    }

    void OnClickBuy()
    {
        // A second tap during the animation would start another payment and call onClickUnlock
        // twice.
        if (IsAnimating)
            return;
        // Without a player the left side is null, which is not true, so that case goes to
        // onNoTokens as well. The flag is still false then, and the player may try again.
        if (PlayerService.GetPlayer()?.CanSpendCoins(cost) != true)
        {
            onNoTokens?.Invoke();
            return;
        }
        IsAnimating = true;
        var paid = PuzzleCost.Element.Make(RewardTemplates.PaidCoins);
        // The animation returns the delay to wait, so the unlock follows its length. The flag
        // falls before the callback, which may therefore set up or click anew.
        this.RunDelayed(paid.PlayPayCoinsAnimation(cost, 1), () =>
        {
            IsAnimating = false;
            onClickUnlock?.Invoke();
        });
    }
}
