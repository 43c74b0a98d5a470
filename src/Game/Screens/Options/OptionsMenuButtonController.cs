/*
 * Fills one row of the options menu with a translated text, an action and a badge, which can be
 * switched later without another Setup.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

/// <summary>Something to do in the options menu.</summary>
public sealed class OptionsMenuButtonController : Component
{
    public required Button Button { get; init; }

    public required Label Description { get; init; }

    public required Element Notification { get; init; }

    public void Setup(string key, Action? onClickCallback, bool hasNotification = false)
    {
        Description.Text = Localizable.GetTranslation(key);
        // Replaces any earlier action; null leaves the row without one.
        Button.OnClickCallback = onClickCallback;
        UpdateNotification(hasNotification);
    }

    public void UpdateNotification(bool active) => Notification.Active = active;
}
