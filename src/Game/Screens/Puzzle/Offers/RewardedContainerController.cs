/*
 * Builds and fills the content of a coin offer: a coin on turning rays, the amount, and a button
 * for the video. Build lays out the elements and returns the component that holds them; Display
 * must follow, since the button has no action until then. What a press does is left to the caller.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using System.Globalization;

/// <summary>Some coins, and the button that plays a video for them.</summary>
public sealed class RewardedContainerController : Component
{
    /// <summary>
    /// ZuzozurOfferController derives the size of its panel from these.
    /// </summary>
    public const float Width = 250,
        Height = 84;

    public required Element BackgroundCircle { get; init; }

    public required Element TokensDisplay { get; init; }

    public required Label Amount { get; init; }

    public required DefaultButtonTemplate RewardButton { get; init; }

    public static RewardedContainerController Build(Place place)
    {
        var rays = new Picture
        {
            Sprite = "rays",
            Touchable = false,
            Alpha = 0.5f,
        }.On("BackgroundCircle", Place.Centre(110, 110));
        var amount = Kit.Text("", 32, Colour.Paper0, heavy: true, align: 0).On("Amount", Place.Inset(70, 0, 0, 0));
        var coins = new Element("TokensDisplay", Place.Left(10, 130))
        {
            new Element("Coin", Place.Corner(0, 0.5f, 62, 62))
            {
                rays,
                new Picture { Sprite = "coin", Touchable = false },
            },
            amount,
        };
        var watch = Kit.PushButton("Watch", Place.Corner(1, 0.5f, 100, 0, -10));
        var offer = new RewardedContainerController
        {
            BackgroundCircle = rays,
            TokensDisplay = coins,
            Amount = amount,
            RewardButton = watch,
        };
        // Adding the component to the element is what gives it the Element that Display activates.
        _ = new Element("RewardedContainer", place) { coins, watch, offer };
        return offer;
    }

    public void Display(int prizeAmount, Action onClickViewAd)
    {
        RewardButton.Setup(DefaultButtonTemplate.Preset.RewardedVideoSmallYellow, "", onClickViewAd);
        Element.Active = true;
        // With an amount of zero the coin and number vanish and the button stands alone, so "+0"
        // is never seen.
        TokensDisplay.Active = prizeAmount > 0;
        Amount.Text = string.Create(CultureInfo.InvariantCulture, $"+{prizeAmount}");
        // One full turn in 4 seconds; linear easing lets the endless repeats join without a
        // visible stop.
        BackgroundCircle.TurnBy(new(0, 0, -360), 4).With(Ease.Linear).Forever();
    }
}
