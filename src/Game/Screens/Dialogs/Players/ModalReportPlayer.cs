/*
 * Lets the player choose a reason and sends the report. Init has to run first: it stores the
 * player's id and the button, listens to the toggles and works out the starting state.
 * OnClickReport then sends the Reason held at that moment.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content.Multiplayer;

using Quorvel.Pelliwick.Domain;

/// <summary>Asks what somebody has done, and reports it.</summary>
public sealed class ModalReportPlayer : ModalContentController
{
    Guid reportedPlayerId;
    DefaultButtonTemplate reportButton = null!;

    public required IReadOnlyList<(Toggle Toggle, ReportReason Reason)> Reasons { get; init; }

    public ReportReason Reason { get; private set; }

    public void Init(PlayerProfile reportedPlayer, DefaultButtonTemplate reportButton)
    {
        (reportedPlayerId, this.reportButton) = (reportedPlayer.Id, reportButton);
        foreach (var (toggle, _) in Reasons)
            toggle.Changed += _ => OnOptionSelected();
        OnOptionSelected();
    }

    public void OnClickReport(Action? reportCallback) => PlayerProfileService.ReportUser(reportedPlayerId, Reason, reported =>
        {
            if (!reported)
            {
                AlertModalManager.Instance.ShowNoInternetModal(static () => { });
                return;
            }
            // Runs even if the dialog has gone, unlike the closing after it.
            reportCallback?.Invoke();
            if (Exists)
                CloseModal!();
        });

    void OnOptionSelected()
    {
        // With no toggle on, FirstOrDefault gives a default pair whose Reason is the enum's zero
        // value. The button stays disabled only if UNKNOWN is that value.
        Reason = Reasons.FirstOrDefault(static reason => reason.Toggle.On).Reason;
        reportButton.Interactable = Reason != ReportReason.UNKNOWN;
    }
}
