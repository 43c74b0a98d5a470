/*
 * Shows by colour whether its page is the present one. Select and DeSelect both go through Show,
 * which keeps Selected and the colour in step.
 */
namespace Quorvel.Pelliwick.Controller.Carousel;

using SkiaSharp;

/// <summary>The dot of one page.</summary>
public sealed class CarouselItemIndexIdentifierController : Component
{
    public required Graphic ItemImage { get; init; }

    public required Clickable Button { get; init; }

    public SKColor SelectedColor { get; init; } = Colour.Paper0;

    public SKColor DeselectedColor { get; init; } = new(112, 112, 222);

    public bool Selected { get; private set; }

    public void Select() => Show(true);

    public void DeSelect() => Show(false);

    public void SetOnClickAction(Action onClickAction)
    {
        // Earlier actions are dropped first, so that a click runs only the one given last.
        Button.ClearClicked();
        Button.Clicked += onClickAction;
    }

    void Show(bool selected)
    {
        Selected = selected;
        ItemImage.Colour = selected ? SelectedColor : DeselectedColor;
    }
}
