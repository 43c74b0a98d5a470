/*
 * Shows pages of pictures with a text below that follows the page. Build makes the parts; Setup
 * translates the texts, fills the carousel and puts up the first text without a fade. Later page
 * changes come back from the carousel, fade the text and are passed on to the caller. Texts and
 * pictures are taken from the same items in the same order, so one page number fits both.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content;

using Quorvel.Pelliwick.Controller.Carousel;
using Quorvel.Pelliwick.Vfx;

/// <summary>Pages with pictures, and below them the text of the page.</summary>
public sealed class ModalCarouselTemplateContentController : Component
{
    const double FadeDuration = 0.1;

    string[] texts = [];
    /// <summary>
    /// Kept so that it can be stopped before the next change and when the component is destroyed.
    /// </summary>
    Tween? fade;

    public required Label ItemText { get; init; }

    public required CarouselController Carousel { get; init; }

    public static Element Build()
    {
        // Picture and dots end at 390 + 40 = 430, and the text starts at 436.
        const float DotsHeight = 40,
            Bottom = TutorialPages.PictureHeight + DotsHeight;
        var text = new Label
        {
            Size = 29,
            AutoSize = true,
            Balanced = true,
            Colour = Colour.Ink,
        }.On("Text", Place.Inset(16, Bottom + 6, 16, 0));
        var carousel = CarouselTemplate.Build("Carousel", Place.Top(0, Bottom), onPaper: true);
        return new("Tutorial", Place.Fill)
        {
            carousel,
            text,
            new ModalCarouselTemplateContentController { ItemText = text, Carousel = carousel },
        };
    }

    /// <param name="onItemChange">Hears the number of each page that is shown.</param>
    public void Setup(Action<int> onItemChange, CarouselContent carouselItems)
    {
        texts = [.. carouselItems.Items.Select(static item => Localizable.GetTranslation(item.LocalizableKey))];
        Carousel.Setup([.. carouselItems.Items.Select(static item => item.Image())], onItemSelectedChange: page =>
        {
            AnimateTextChange(page);
            onItemChange(page);
        });
        ChangeText(0);
    }

    public void SelectNextItem() => Carousel.SelectNextTab();

    protected override void Destroyed() => VfxUtils.KillTween(fade);

    void ChangeText(int index) => ItemText.Text = texts[index];

    void AnimateTextChange(int index)
    {
        // A quick second page change stops the first fade wherever it is. The new one still runs
        // down to 0, swaps the text there after 0.1 seconds and ends at 1, so no half-faded text
        // remains.
        VfxUtils.KillTween(fade);
        fade = new Sequence()
            .Append(ItemText.FadeTo(0, FadeDuration))
            .Call(() => ChangeText(index))
            .Append(ItemText.FadeTo(1, FadeDuration));
    }
}
