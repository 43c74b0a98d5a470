/*
 * Builds and runs a small form that takes a code, sends it through RedeemCode and shows the
 * outcome beside the field. Build makes the controls and adds the form to the same element as a
 * component; Setup has to follow, since it hides both texts and gives the button its click
 * handler. A click checks the length, puts up an overlay and sends the code. The callback then
 * turns the result into one of two texts, a statistics event or an alert, and opens the collect
 * modal for new rewards.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using static Quorvel.Pelliwick.Service.RewardService;

/// <summary>Takes the codes that bring gifts.</summary>
public sealed class RedeemCodeController : Component
{
    const int CodeLength = 7;
    const string Owner = "RedeemCodeApi";

    public required Field CodeInputField { get; init; }

    /// <summary>What is wrong with the code.</summary>
    public required Label ErrorText { get; init; }

    /// <summary>What the code has brought.</summary>
    public required Label DescriptionText { get; init; }

    public required DefaultButtonTemplate BtnSearch { get; init; }

    /// <summary>Two lines, 118 high.</summary>
    public static RedeemCodeController Build(Place place)
    {
        var form = new RedeemCodeController
        {
            CodeInputField = Kit.TextField("Code", Place.Inset(0, 0, 190, 46), maxLength: CodeLength),
            BtnSearch = Kit.PushButton("Redeem", Place.Corner(1, 1, 172, 0)),
            ErrorText = Kit.Text("", 22, Colour.Wrong, align: 0).On("Error", Place.Bottom(0, 40)),
            DescriptionText = Kit.Text("", 22, Colour.Ink, align: 0).On("Description", Place.Bottom(0, 40)),
        };
        new Element("RedeemCode", place)
        {
            form.CodeInputField,
            form.BtnSearch,
            form.ErrorText,
            form.DescriptionText,
            form,
        }.Height = 118;
        return form;
    }

    public void Setup()
    {
        Show("", "");
        BtnSearch.Setup(DefaultButtonTemplate.Preset.MainActionSmall, Localizable.GetTranslation("text_redeem"), OnClickRedeem);
    }

    void OnClickRedeem()
    {
        Show("", "");
        // The invariant culture keeps the code independent of the device: under Turkish rules "i"
        // would become a dotted capital and no longer match.
        var code = CodeInputField.Text.ToUpperInvariant();
        // The field is limited to the same 7 characters, so this catches the short codes: 6
        // characters or an empty field end here and no request is sent.
        if (code.Length != CodeLength)
        {
            Show("settings_code_redeem_invalid", "");
            return;
        }
        OverlayController.Instance.Show(Owner);
        RedeemCode(code, (_, result, rewards, _, response) =>
        {
            // Comes before the Exists check, so that the overlay goes away even when the form was
            // closed during the request.
            OverlayController.Instance.Hide(Owner);
            if (!Exists)
                return;
            // At most one half of the pair is filled. Both empty stands for a result not listed
            // here and leads to the no-internet modal below. A partner code rewarded earlier
            // counts as a success and is tracked as added, but opens no collect modal.
            var (error, description) = result switch
            {
                RedeemResultType.SUCCESS_REWARDED => ("", "settings_code_redeem_success_rewarded"),
                RedeemResultType.SUCCESS_PARTNER_REWARDED => ("", "settings_code_redeem_success_partner_rewarded"),
                RedeemResultType.SUCCESS_PARTNER_PREVIOUSLY_REWARDED => ("", "settings_code_redeem_success_partner_no_reward"),
                RedeemResultType.FAILURE_CODE_INVALID => ("settings_code_redeem_invalid", ""),
                RedeemResultType.FAILURE_CODE_EXPIRED => ("settings_code_redeem_expired", ""),
                RedeemResultType.FAILURE_CODE_USED => ("settings_code_redeem_used", ""),
                _ => ("", ""),
            };
            Show(error, description);
            if (error != "")
                AnalyticsService.PartnerCodeFailed();
            else if (description != "")
                AnalyticsService.PartnerCodeAdded(code);
            else
                AlertModalManager.Instance.ShowNoInternetModal(
                    static () => { },
                    errorCode: response?.GetErrorCode(ErrorCode.SETTINGS_REDEEM_CODE) ?? ErrorCode.SETTINGS_REDEEM_CODE
                );
            // Only these two results bring something to collect; the code relies on rewards being
            // set for them.
            if (result is RedeemResultType.SUCCESS_REWARDED or RedeemResultType.SUCCESS_PARTNER_REWARDED)
                CollectModalManager.Instance.ShowWithRewards(
                    ClaimType.REDEEM_CODE,
                    rewards!,
                    GameManager.Instance.UpdateTokenDisplays
                );
        });
    }

    void Show(string error, string description)
    {
        // Both labels lie on the same strip at the bottom, so the one without a key is switched
        // off as well as emptied.
        foreach (var (label, key) in (ReadOnlySpan<(Label, string)>)[(ErrorText, error), (DescriptionText, description)])
        {
            label.Text = key == "" ? "" : Localizable.GetTranslation(key);
            label.Element.Active = key != "";
        }
    }
}
