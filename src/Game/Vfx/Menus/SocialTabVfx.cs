namespace Quorvel.Pelliwick.Vfx;

/// <summary>One of the tabs of the social screen.</summary>
public sealed class SocialTabVfx : Component
{
    const float Faint = 0.4f;

    public required Group CanvasGroup { get; init; }

    public required Button Button { get; init; }

    public required Label Text { get; init; }

    /// <summary>Lies behind the text of the chosen tab.</summary>
    public required Element Light { get; init; }

    public void Setup(Action buttonCallback, string tabName)
    {
        Button.OnClickCallback = buttonCallback;
        Text.Text = tabName;
    }

    public void SetActive(bool setActive)
    {
        Light.Active = setActive;
        (CanvasGroup.Alpha, Text.Colour) = setActive ? (1, Colour.Night600) : (Faint, Colour.Paper0);
    }
}
