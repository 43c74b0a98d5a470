namespace Quorvel.Pelliwick.Controller.Modal;

/// <summary>A setting that is on or off.</summary>
public sealed class SettingsMenuItemToggleController : Component
{
    public required Toggle ToggleComponent { get; init; }

    public required Label LabelText { get; init; }

    /// <param name="onClick">Hears of the player's changes alone.</param>
    public void Setup(string descriptionCode, Action<bool> onClick, bool isOn)
    {
        LabelText.Text = Localizable.GetTranslation(descriptionCode);
        ToggleComponent.SetSilently(isOn);
        ToggleComponent.Changed += onClick;
    }
}
