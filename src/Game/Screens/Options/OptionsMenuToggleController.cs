namespace Quorvel.Pelliwick.Controller.Modal;

/// <summary>A switch in the options menu.</summary>
public sealed class OptionsMenuToggleController : Component
{
    Action<bool>? onClickToggleCallback;

    public required Toggle Toggle { get; init; }

    public required Label Description { get; init; }

    /// <summary>Says on or off.</summary>
    public required Label Status { get; init; }

    public void Setup(string key, Action<bool> onClickToggleCallback)
    {
        Description.Text = Localizable.GetTranslation(key);
        this.onClickToggleCallback = onClickToggleCallback;
        Toggle.Changed += OnClickToggle;
    }

    /// <summary>Shows the value without telling anybody.</summary>
    public void UpdateToggle(bool value)
    {
        Toggle.SetSilently(value);
        ChangeToggleStatusVisually(value);
    }

    void ChangeToggleStatusVisually(bool value) =>
        (Status.Text, Status.Colour) = value
            ? (Localizable.GetTranslation("game_play_label_on"), Colour.Online)
            : (Localizable.GetTranslation("game_play_label_off"), Colour.Offline);

    // The click is heard when the sound is switched off, and not when it is switched on.
    void OnClickToggle(bool value)
    {
        ChangeToggleStatusVisually(value);
        SoundManager.Instance?.PlayClickSound();
        onClickToggleCallback?.Invoke(value);
    }
}
