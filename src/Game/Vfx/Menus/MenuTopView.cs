/*
 * Fits the top bar to the device: a phone keeps the layout it was built with, a tablet gets its
 * own anchors and height, and both grow by part of the unsafe area at the top. Setup does this;
 * the other public methods switch the reward badges and the feature icon afterwards.
 */
namespace Quorvel.Pelliwick.View;

/// <summary>The bar at the top of most screens, laid out for a phone or tablet.</summary>
public sealed class MenuTopView : Component
{
    const float TabletHeight = 88,
        UnsafePart = 0.75f,
        FeatureIconRoom = 54;

    public Element Rect => Element;

    public required Element Content { get; init; }

    // The bands behind the bar of a tablet.
    public required Element RedRect { get; init; }

    public required Element YellowRect { get; init; }

    public required Element FeatureIcon { get; init; }

    public required Element CoinsRect { get; init; }

    public required Label TitleText { get; init; }

    public required Button BackButton { get; init; }

    public required Button SettingsButton { get; init; }

    public required Element BadgeFree { get; init; }

    public required Element BadgeVideo { get; init; }

    public void Setup()
    {
        if (Device.IsTablet)
            SetupTablet();
        // Comes after the tablet layout, which assigns the height and would wipe out the addition:
        // with 40 unsafe, a tablet gets 88 + 30 = 118. A phone has no such assignment, so a second
        // call would add the part again.
        Rect.Height += UnsafePart * SafeAreaUtility.UnsafeAreaTop();
    }

    public void SelectRewardBadge(bool isBadgeVideo) => (BadgeVideo.Active, BadgeFree.Active) = (isBadgeVideo, !isBadgeVideo);

    /// <summary>On a phone it stands before the title.</summary>
    public void ShowFeatureIcon(bool visible)
    {
        FeatureIcon.Active = visible;
        // A tablet centres its title between anchors of its own, so there the icon takes no room
        // from it.
        if (!Device.IsTablet)
            TitleText.Element.OffsetMin = TitleText.Element.OffsetMin with { X = visible ? FeatureIconRoom : 0 };
    }

    void SetupTablet()
    {
        (Content.SizeDelta, Content.AnchoredPosition) = (new(0, TabletHeight), Vector2.Zero);
        Rect.Height = TabletHeight;
        Span(RedRect, 0.1f, 0.9f);
        Span(YellowRect, 0.31f, 0.69f);
        Span(TitleText, 0.37f, 0.63f);
        (TitleText.Size, TitleText.Align) = (24, new(0.5f));
        (CoinsRect.AnchorMin, CoinsRect.AnchorMax) = (new(0.711f, 0.325f), new(0.87f, 0.945f));
        (FeatureIcon.AnchorMin, FeatureIcon.AnchorMax) = (new(0.3f, 0), new(0.7f, 0.5f));
        FeatureIcon.OffsetMin = FeatureIcon.OffsetMin with { Y = -20 };
        BackButton.Element.AnchoredPosition = new(8, -74);
        SettingsButton.Element.AnchoredPosition = new(-8, -74);
    }

    /// <summary>
    /// Changes the anchors across only; those up and down stay as they were built.
    /// </summary>
    static void Span(Element element, float left, float right) =>
        (element.AnchorMin, element.AnchorMax) = (element.AnchorMin with { X = left }, element.AnchorMax with { X = right });
}
