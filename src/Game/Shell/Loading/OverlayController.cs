namespace Quorvel.Pelliwick.Controller.Loading;

/// <summary>
/// Covers everything while a dialog or screen waits for an answer. One call of <see cref="Hide()"/> ends it, however many showed
/// it.
/// </summary>
public sealed class OverlayController : BackableBehaviour
{
    static readonly Kept<OverlayController?> instance = new();

    public static OverlayController Instance =>
        instance.Value is { Exists: true } known
            ? known
            : instance.Value = GameManager.Instance.Layers.Overlay.Make(LoadingTemplates.Overlay);

    public required LoadingInfosController LoadingInfosController { get; init; }

    public override ContextPriority Priority => ContextPriority.PRELOADER;

    public bool IsOpen() => Element.Active;

    public override void OnBack() { }

    public override void Show() => Show("UNKNOWN");

    public override void Hide() => Hide("UNKNOWN");

    /// <param name="owner">Who shows it, for the reader of the code.</param>
    public void Show(string owner)
    {
        base.Show();
        Element.Active = true;
        LoadingInfosController.Setup(Element);
    }

    public void Hide(string owner)
    {
        base.Hide();
        Element.Active = false;
    }

    public void HideDelayed(float time, string owner = "UNKNOWN")
    {
        Run(Later());

        IEnumerator<Wait> Later()
        {
            yield return Wait.Seconds(time);
            Hide(owner);
        }
    }
}
