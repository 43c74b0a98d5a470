namespace Quorvel.Pelliwick.View;

using Quorvel.Pelliwick.Util.UI;

/// <summary>A card of news that grows with the width of its list.</summary>
public sealed class WhatsNewCardView : Component
{
    /// <summary>Carries a <see cref="UIScaler"/>.</summary>
    public required Element Container { get; init; }

    protected override void Started() => Run(Fit());

    IEnumerator<Wait> Fit()
    {
        var list = Element.Parent!;
        yield return Wait.FrameEnd;
        Get<LayoutItem>()!.Min = new Vector2(0, Container.Height * list.Width / Container.Width);
        Container.Get<UIScaler>()!.Fit();
    }
}
