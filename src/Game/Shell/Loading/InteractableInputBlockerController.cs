/*
 * Adds a button to the token-based blocker that ends the block for all holders at once. The
 * action, start and minimum time belong to the latest BlockInput, which replaces those before.
 */
namespace Quorvel.Pelliwick.Controller.Loading;

/// <summary>A blocker that a tap breaks, after a minimum time.</summary>
public sealed class InteractableInputBlockerController : InputBlockerController
{
    Action? onUnblockClick;
    DateTime creationTime;
    float minSecondsForInteraction;

    public required Clickable BtnUnblockInput { get; init; }

    public Guid BlockInput(Action? onUnBlockClick, float minSecondsForInteraction = 0)
    {
        var token = BlockInput();
        onUnblockClick = onUnBlockClick;
        // Cleared first, or a second block would make one tap run OnClick twice.
        BtnUnblockInput.ClearClicked();
        BtnUnblockInput.Clicked += OnClick;
        creationTime = DateTimeProvider.UtcNow;
        this.minSecondsForInteraction = minSecondsForInteraction;
        return token;
    }

    public override bool UnblockInput(Guid token)
    {
        if (!base.UnblockInput(token))
            return false;
        Forget();
        return true;
    }

    void OnClick()
    {
        if ((DateTimeProvider.UtcNow - creationTime).TotalSeconds < minSecondsForInteraction)
            return;
        // Drops every token, so a holder's later UnblockInput is reported and returns false.
        InputsBlocked.Clear();
        // Saved before Forget clears it, and run last so that it may block anew.
        var action = onUnblockClick;
        Forget();
        Element.Active = false;
        action?.Invoke();
    }

    void Forget()
    {
        BtnUnblockInput.ClearClicked();
        onUnblockClick = null;
    }
}
