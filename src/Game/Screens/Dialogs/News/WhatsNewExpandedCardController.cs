/*
 * Shows one item of the news in full and handles its buttons. Setup comes first and stores the
 * service and the way to close the dialog; UpdateContent may then be called for each item that is
 * opened, and decides which buttons fit it. An item either leads somewhere, through NewsAction, or
 * hands out a gift by redeeming its code, never both. A redeemed gift opens the reward dialog, and
 * once that is collected the button goes away.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content.WhatsNew;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Util.UI;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>One item of the news in full, with a button that leads there or hands out its gift.</summary>
public sealed class WhatsNewExpandedCardController : Component
{
    const string Owner = "RedeemCodeApi";

    /// <summary>
    /// Null until Setup; UpdateContent already needs it to load a picture.
    /// </summary>
    IWhatsNewService service = null!;
    Action closeModal = null!;
    /// <summary>
    /// The item on show, null until the first UpdateContent. The click handlers count on it being
    /// set.
    /// </summary>
    INewsItem? news;

    public required LazyCacheImage FeatureImage { get; init; }

    public required Label Title { get; init; }

    public required Label Text { get; init; }

    public required RoundButtonTemplate BackButton { get; init; }

    public required DefaultButtonTemplate TakeMeThereButton { get; init; }

    public required DefaultButtonTemplate MoreNewsButton { get; init; }

    public required DefaultButtonTemplate CollectRewardButton { get; init; }

    public static WhatsNewExpandedCardController Build()
    {
        const float PictureHeight = 320;
        var image = WhatsNewCardController.Image(Place.Centre(290, 290));
        var back = Kit.RoundButton("Back", Place.Corner(0, 1, 0, 0, 12, -12), RoundButtonTemplate.Preset.Back, small: true);
        var (title, text) = (Kit.Text("", 36, Colour.Night600, heavy: true).On("Title"), Kit.Text("", 27, Colour.Ink).On("Text"));
        foreach (var label in (ReadOnlySpan<Label>)[title, text])
        {
            label.Balanced = true;
            // Fits only the height to the text; the width comes from the column.
            label.Element.Add(new FitContent { FitWidth = false });
        }
        // Made before its element, because the rows below are built from its buttons.
        var card = new WhatsNewExpandedCardController
        {
            FeatureImage = image,
            Title = title,
            Text = text,
            BackButton = back,
            TakeMeThereButton = PushButton("TakeMeThere"),
            CollectRewardButton = PushButton("CollectReward"),
            MoreNewsButton = PushButton("MoreNews"),
        };
        _ = new Element("ExpandedCard", Place.Top(0, 0))
        {
            new ColumnLayout
            {
                Stretch = true,
                FitHeight = true,
                Spacing = 24,
            },
            new Element("Top", Place.Top(0, PictureHeight)) { DialogPicture.Build(PictureHeight, image), back },
            title,
            text,
            Row(card.TakeMeThereButton),
            Row(card.CollectRewardButton),
            Row(card.MoreNewsButton),
            card,
        };
        return card;

        static DefaultButtonTemplate PushButton(string name) =>
            Kit.PushButton(name, Place.Centre(360, 72), Preset.MainActionSmall);

        // The row gives each button a place of its own in the column, and Show switches this row.
        static Element Row(DefaultButtonTemplate button) => new(button.Element.Name + "Row", Place.Centre(0, 76)) { button };
    }

    /// <param name="onBack">Returns to the list.</param>
    public void Setup(IWhatsNewService service, Action onBack, Action closeModal, bool showMoreNewsButton)
    {
        (this.service, this.closeModal) = (service, closeModal);
        // The back button and the button for more news do the same: both return to the list.
        BackButton.Setup(RoundButtonTemplate.Preset.Back, onBack);
        MoreNewsButton.Setup(Preset.DismissalSmall, Localizable.GetTranslation("more_news_button"), onBack);
        Show(MoreNewsButton, showMoreNewsButton);
        TakeMeThereButton.Setup(Preset.MainActionSmall, Localizable.GetTranslation("take_me_there_button"), OnClickTakeMeThere);
    }

    public void UpdateContent(INewsItem item)
    {
        // Pictures belong to a category, so the next item of the same category keeps the one
        // already loaded. The comparison has to come before news is replaced, or the item would be
        // compared with itself.
        if (item.NewsCategory != news?.NewsCategory)
            WhatsNewCardController.ShowPicture(FeatureImage, item, service);
        news = item;
        (Title.Text, Text.Text) = (item.Title ?? "", item.Body ?? "");
        var leadsSomewhere = NewsAction.IsPossible(item);
        Show(TakeMeThereButton, leadsSomewhere);
        // An item that leads somewhere shows no gift button, even if it has a code that could be
        // claimed.
        Show(CollectRewardButton, !leadsSomewhere && item.CanClaimPromoCode());
        CollectRewardButton.Setup(
            Preset.SpecialActionSmall,
            Localizable.GetTranslation(item.NewsFeature == NewsFeature.AnivQuorvel ? "aniv_btn_collect" : "collect"),
            OnClickClaimPromoCode
        );
    }

    void OnClickTakeMeThere()
    {
        AnalyticsService.ModalWhatsNewAppearedClicked(news!.PrivateName);
        // Closed before the action is followed, since that may load another scene or open another
        // dialog.
        closeModal();
        NewsAction.Follow(news);
    }

    void OnClickClaimPromoCode()
    {
        // Kept for the callbacks, so that the answer is booked on the item that was clicked even
        // if news has changed by then.
        var item = news!;
        var birthday = item.NewsFeature == NewsFeature.AnivQuorvel;
        AnalyticsService.ModalWhatsNewAppearedClicked(item.PrivateName);
        // Stays up while the code is being redeemed and is lifted first thing in the callback,
        // whatever the answer.
        OverlayController.Instance.Show(Owner);
        RewardService.RedeemCode(item.PromoCode!, (success, result, rewards, book, response) =>
        {
            OverlayController.Instance.Hide(Owner);
            // A failed call and an unknown result are treated alike. The error code is taken from
            // the response; if there is no response, or no code in it, SETTINGS_REDEEM_CODE is
            // shown.
            if (!success || result == RewardService.RedeemResultType.UNKNOWN)
                AlertModalManager.Instance.ShowNoInternetModal(
                    static () => { },
                    errorCode: response?.GetErrorCode(ErrorCode.SETTINGS_REDEEM_CODE) ?? ErrorCode.SETTINGS_REDEEM_CODE
                );
            else if (
                result
                is RewardService.RedeemResultType.SUCCESS_REWARDED
                    or RewardService.RedeemResultType.SUCCESS_PARTNER_REWARDED
            )
            {
                ModalShowRewardsController.Show(
                    birthday ? ClaimType.RedeemCodeAniv : ClaimType.REDEEM_CODE,
                    rewards,
                    book,
                    Collected
                );
                // Booked as soon as the reward is granted, without waiting for the player to
                // collect it in the dialog opened above.
                service.SetClaimedPromoCode(item);
            }
        });

        void Collected()
        {
            // The token displays lie outside this card, so they are brought up to date even if the
            // card is gone by now; what follows touches the card itself.
            GameManager.Instance.UpdateTokenDisplays();
            if (!Exists)
                return;
            Show(CollectRewardButton, false);
            // An ordinary gift leaves the news open, while the anniversary gift closes the dialog
            // as well.
            if (!birthday)
                return;
            AnalyticsService.QuorvelAniversaryRewardColected();
            closeModal();
        }
    }

    /// <summary>
    /// Switches the row around the button, so that no empty row is left in the column. The button
    /// must already sit in its row, as it does after Build.
    /// </summary>
    static void Show(DefaultButtonTemplate button, bool visible) => button.Element.Parent!.Active = visible;
}
