/*
 * Shows one card with a title, a reward and an action, and optionally a second side with more
 * text. Setup must come first; ShowCheck then turns the card into a finished one. The info button
 * flips InfoMode and plays one sequence, forwards to the back and backwards to the front. That
 * sequence is built on the first tap, kept for later ones and killed with the card.
 */
namespace Quorvel.Pelliwick.Controller.Shop;

using Quorvel.Pelliwick.Vfx;

/// <summary>A way to earn coins. Some cards turn over and tell more.</summary>
public sealed class ShopFacebookItemController : Component
{
    /// <summary>
    /// Flat is both the scale and the alpha of a side that is turned away; the other two are how
    /// far the title and the info text travel.
    /// </summary>
    const float Flat = 0.1f,
        TitleWay = 58,
        TextWay = 22;

    public required Group RegularContent { get; init; }

    public required Group InfoContent { get; init; }

    public required Label TitleText { get; init; }

    /// <summary>Holds the title and the coin beside it.</summary>
    public required Group TitleBg { get; init; }

    public required Picture TokenImg { get; init; }

    public required DefaultButtonTemplate ActionButton { get; init; }

    public required Element ActionHolder { get; init; }

    public required Element Checkmark { get; init; }

    public required Button InfoSwapButton { get; init; }

    public required Picture InfoSwapImage { get; init; }

    public required Picture InfoCloseImage { get; init; }

    public required Label InfoText { get; init; }

    /// <summary>
    /// Null until the info button is first tapped.
    /// </summary>
    public Sequence? SwapSequence { get; private set; }

    /// <summary>
    /// The side the card is turning to or resting on. It changes before the sequence plays, because
    /// the sequence's first step reads it.
    /// </summary>
    public bool InfoMode { get; private set; }

    /// <param name="textInfo">What the other side tells; a card without it has none.</param>
    public void Setup(string itemDescription, string buttonText, Action callback, string textInfo = "")
    {
        ActionButton.Setup(ActionButton.ButtonPreset, buttonText, callback);
        TitleText.Text = itemDescription;
        InfoText.Text = textInfo;
        InfoSwapButton.Element.Active = textInfo != "";
        InfoSwapButton.OnClickCallback = OnInfoButtonClick;
        // The holder then spans 0.85 - 0.15 = 0.7 of the card's width, and the button inside
        // narrows with it.
        if (Device.IsTablet && Device.IsWide)
            (ActionHolder.AnchorMin, ActionHolder.AnchorMax) = (
                ActionHolder.AnchorMin with
                {
                    X = 0.15f,
                },
                ActionHolder.AnchorMax with
                {
                    X = 0.85f,
                }
            );
        InfoCloseImage.Alpha = 0;
        InfoContent.Element.Active = false;
    }

    /// <summary>There is nothing left to do.</summary>
    public void ShowCheck()
    {
        ActionHolder.Active = TokenImg.Element.Active = false;
        // The title takes over the button's text, so Setup must have set that before.
        TitleText.Text = ActionButton.Text.Text;
        Checkmark.Active = true;
    }

    protected override void Destroyed() => VfxUtils.KillTween(SwapSequence);

    void OnInfoButtonClick()
    {
        // A tap during the turn is dropped; otherwise InfoMode would flip while the sequence went
        // on to the other side.
        if (SwapSequence is { Playing: true })
            return;
        InfoMode = !InfoMode;
        // InfoMode starts out false, so the first tap always turns to the back, which is the
        // direction the sequence is built in.
        if (SwapSequence is null)
            StartSequence();
        else if (InfoMode)
            SwapSequence.Restart();
        else
            SwapSequence.PlayBackwards();
    }

    void StartSequence()
    {
        var (front, back, title, text) = (RegularContent.Element, InfoContent.Element, TitleBg.Element, InfoText.Element);
        // The tweens below name only where they end, so the back's starting values are set first.
        // The text's resting place is read before the text is shifted, or it would return to the
        // wrong height.
        InfoContent.Alpha = Flat;
        back.Scale = new(1, Flat);
        var rest = text.Y;
        text.Y -= TextWay;
        InfoText.Alpha = 0;
        var turn = new Vector3(0, 0, -360);
        // The front flattens from 0.1 to 0.4 s and the back opens from 0.2 to 0.5 s, so they
        // overlap; the text arrives last, at 0.42 + 0.3 = 0.72 s. Played backwards, the step at 0
        // comes last and finds InfoMode false, which hides the back.
        SwapSequence = new Sequence { Target = this, Kept = true }
            .CallAt(0, () => back.Active = InfoMode)
            .Insert(0, RegularContent.FadeTo(Flat, 0.3))
            .Insert(0.1, front.ScaleYTo(Flat, 0.3))
            .Insert(0, TitleBg.FadeTo(0, 0.2))
            .Insert(0, title.MoveYTo(title.Y - TitleWay, 0.3).With(Ease.InOutSine))
            .Insert(0, InfoSwapImage.FadeTo(0, 0.18))
            .Insert(0, InfoSwapImage.Element.TurnFullyTo(turn, 0.3))
            .Insert(0.2, back.ScaleYTo(1, 0.3))
            .Insert(0.2, InfoContent.FadeTo(1, 0.15))
            .Insert(0.2, InfoCloseImage.FadeTo(1, 0.3))
            .Insert(0.2, InfoCloseImage.Element.TurnFullyTo(turn, 0.3))
            .Insert(0.42, text.MoveYTo(rest, 0.3).With(Ease.InOutSine))
            .Insert(0.42, InfoText.FadeTo(1, 0.3));
    }
}
