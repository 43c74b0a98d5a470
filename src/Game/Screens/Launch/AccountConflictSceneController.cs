/*
 * Settles a clash between two accounts in three steps, held in State. Init() fills both cells and
 * starts at INITIAL; a pick goes through OnClickSelectAccount() to CONFIRM, and the accept button
 * through OnClickConfirm() to COMPLETED. No login is touched until the player leaves:
 * RollBackConflict() undoes the new login, or ChangeAccountIfNeededAndRestart() moves over to the
 * other player. The close, cancel and back actions share OnBack(), whose effect depends on State.
 */
namespace Quorvel.Pelliwick.Controller.Launch;

using Quorvel.Pelliwick.Vfx;
using Preset = Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate.Preset;

/// <summary>
/// Lets the player choose between the account of this device and one found by a login. Every way out begins the game anew.
/// </summary>
public sealed class AccountConflictSceneController : SceneController<AccountConflictSceneData>
{
    /// <summary>Both accounts, the chosen one, and that it is done.</summary>
    public enum ModalState
    {
        INITIAL,
        CONFIRM,
        COMPLETED,
    }

    AccountConflictSceneData data = null!;

    public required RoundButtonTemplate CloseButton { get; init; }

    public required Element RegularContent { get; init; }

    public required Element CompleteContent { get; init; }

    public required DefaultButtonTemplate AcceptButton { get; init; }

    public required DefaultButtonTemplate CancelButton { get; init; }

    public required DefaultButtonTemplate CurrentAccountButton { get; init; }

    public required DefaultButtonTemplate PreviousAccountButton { get; init; }

    public required Label TitlesText { get; init; }

    public required AccountConflictCell CurrentAccount { get; init; }

    public required AccountConflictCell PreviousAccount { get; init; }

    public required AccountConflictCell SelectedAccount { get; init; }

    public required ZuboSpineAnimation Zubo { get; init; }

    /// <summary>
    /// Decides what OnBack() does, so it must change together with the elements on show.
    /// </summary>
    public ModalState State { get; private set; }

    /// <summary>
    /// False before a pick as well as for the found account. It is read in COMPLETED, which cannot
    /// be reached without a pick.
    /// </summary>
    public bool CurrentAccountSelected { get; private set; }

    protected override bool WelcomesPlayers => false;

    public override void Init(AccountConflictSceneData data)
    {
        this.data = data;
        CloseButton.Setup(OnBack);
        // The names cross here: OldConflict is the account of this device and fills the "current"
        // cell, while NewConflict, found by the login, fills the "previous" one. Swapped, each
        // progress would stand under the wrong heading.
        var (old, found) = (data.OldConflict, data.NewConflict);
        CurrentAccount.Setup(
            Localizable.GetTranslation("progress_change_conflict_current"),
            old.Progresso,
            old.Coins,
            old.LastAction
        );
        PreviousAccount.Setup(
            Localizable.GetTranslation("progress_change_conflict_saved"),
            found.Progresso,
            found.Coins,
            found.LastAction
        );
        TransitionSelectConfirm(false);
        AcceptButton.Setup(Preset.MainActionMedium, Localizable.GetTranslation("progress_change_confirm_ok"), OnClickConfirm);
        // Cancel is active in CONFIRM alone, so OnBack() leads from it to the choice and leaves
        // the login as it is.
        CancelButton.Setup(Preset.CancelMedium, Localizable.GetTranslation("progress_change_confirm_cancel"), OnBack);
        CurrentAccountButton.Setup(Preset.MainActionSmall, Localizable.GetTranslation("progress_change_conflict_button"), () =>
            OnClickSelectAccount(true)
        );
        PreviousAccountButton.Setup(Preset.MainActionSmall, Localizable.GetTranslation("progress_change_conflict_button"), () =>
            OnClickSelectAccount(false)
        );
        SetReady();
    }

    public override void OnBack()
    {
        switch (State)
        {
            case ModalState.INITIAL:
                RollBackConflict();
                break;
            case ModalState.CONFIRM:
                TransitionSelectConfirm(false);
                break;
            // The choice is confirmed by now, so going back does the same as the done button.
            case ModalState.COMPLETED:
                ChangeAccountIfNeededAndRestart();
                break;
        }
    }

    void OnClickSelectAccount(bool current)
    {
        // A cancel does not clear this; the next pick overwrites it.
        CurrentAccountSelected = current;
        SelectedAccount.Setup(current ? CurrentAccount : PreviousAccount);
        TransitionSelectConfirm(true);
    }

    void TransitionSelectConfirm(bool toConfirm)
    {
        State = toConfirm ? ModalState.CONFIRM : ModalState.INITIAL;
        // The two lines mirror each other: with toConfirm true, the chosen cell, accept and cancel
        // are active, and both account cells and the close button are not.
        SelectedAccount.Element.Active = AcceptButton.Element.Active = CancelButton.Element.Active = toConfirm;
        CloseButton.Element.Active = CurrentAccount.Element.Active = PreviousAccount.Element.Active = !toConfirm;
        if (toConfirm)
            UpdateTitlesText("progress_change_confirm_text", "progress_change_confirm_question");
        else
            UpdateTitlesText("progress_change_conflict_text", "progress_change_conflict_question");
    }

    void UpdateTitlesText(string upperKey, string bottomKey) =>
        TitlesText.Text =
            $"<color=#C6A4FF><size=66%>{Localizable.GetTranslation(upperKey)}</size></color>\n"
            + $"{Localizable.GetTranslation(bottomKey)}";

    void OnClickConfirm()
    {
        State = ModalState.COMPLETED;
        // The accept button is used again below, so it must not sit inside RegularContent, or it
        // would vanish with it.
        RegularContent.Active = CancelButton.Element.Active = false;
        CompleteContent.Active = true;
        Zubo.PlayPackComplete();
        // A second Setup() gives the same button its last task, to leave the screen.
        AcceptButton.Setup(
            Preset.MainActionMedium,
            Localizable.GetTranslation("progress_change_done_button"),
            ChangeAccountIfNeededAndRestart
        );
    }

    void ChangeAccountIfNeededAndRestart()
    {
        // RollBackConflict() restarts by itself, so nothing below may run after it.
        if (CurrentAccountSelected)
        {
            RollBackConflict();
            return;
        }
        // The other login belongs to the account that is left behind.
        if (data.LoginType == LoginType.FACEBOOK && SocialService.IsLoggedIn)
            SocialService.Logout();
        else if (data.LoginType == LoginType.GOOGLE && FacebookService.IsLoggedIn)
            FacebookService.Logout(null, restart: false);
        // The login that found the account stays. After a FACEBOOK conflict, for example,
        // SocialService is logged out if need be, Facebook is kept, and the restart waits for the
        // callback of LoginFlow().
        PlayerService.LoginFlow(data.FacebookAccessToken, data.OldPlayer, data.NewPlayer, static (_, _, _) =>
            GameManager.Instance.Restart()
        );
    }

    /// <summary>Takes back the login that found the other account.</summary>
    void RollBackConflict()
    {
        // Logs out of the service that raised the conflict; another LoginType goes straight to the
        // restart. Facebook gets restart: false because the line at the end restarts for all
        // cases.
        if (data.LoginType == LoginType.GOOGLE)
            SocialService.Logout();
        else if (data.LoginType == LoginType.FACEBOOK)
            FacebookService.Logout(null, restart: false);
        GameManager.Instance.Restart();
    }
}
