/*
 * Makes one pressable card for the list of news, with a picture, a title and a tag for unread
 * items. Build only lays out the parts; Setup fills them from an item, and ReadNews takes the tag
 * away later. Image and ShowPicture are static because the expanded card uses them too, so both
 * show an item's picture in the same way.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content.WhatsNew;

using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Util.UI;

/// <summary>One item in the list of news.</summary>
public sealed class WhatsNewCardController : Component
{
    public required Button Button { get; init; }

    public required Label Text { get; init; }

    public required LazyCacheImage FeatureImage { get; init; }

    /// <summary>Marks what the player has not read.</summary>
    public required Element Tag { get; init; }

    public static WhatsNewCardController Build()
    {
        const float Height = 168,
            PictureWidth = 156;
        // Starts at 156 + 24 = 180 from the left, clear of the picture's panel.
        var text = Kit.Text("", 30, Colour.Night600, heavy: true, align: 0)
            .Do(static text => text.AutoSize = true)
            .On("Title", Place.Inset(PictureWidth + 24, 16, 24, 16));
        var image = Image(Place.Centre(130, 130));
        var button = Kit.PressCard(
            "Card",
            Place.Centre(0, Height),
            out var face,
            Colour.LipPaper,
            new Element("Picture", Place.Left(0, PictureWidth))
            {
                new Box
                {
                    // Only the two corners on the card's outer edge are round; the inner side
                    // meets the card's face straight.
                    Fill = Fill.Round("#7d4df2", "#4319b4"),
                    Corners = new(28, 0, 0, 28),
                    Touchable = false,
                },
                image,
            },
            text
        );
        face.Fill = Colour.Paper1;
        // The tag's element is kept, not its component, since it is only ever switched on and off.
        var tag = Kit.Tag("Tag", Place.Corner(1, 1, 0, 0, -14, 8), Localizable.GetTranslation("label_pack_new")).Element;
        button.Element.Add(tag);
        var card = new WhatsNewCardController
        {
            Button = button,
            Text = text,
            FeatureImage = image,
            Tag = tag,
        };
        // The component joins the button's own element, so the card's Element is the whole card.
        button.Element.Add(card);
        return card;
    }

    /// <summary>Shows the picture of an item; it is that of its category.</summary>
    public static LazyCacheImage Image(Place place)
    {
        var image = new LazyCacheImage();
        new Picture
        {
            KeepAspect = true,
            Touchable = false,
            Sprite = "ship",
        }
            .On("FeatureImage", place)
            .Element.Add(image);
        // The loader is returned, not the picture; it sits on the picture's element.
        return image;
    }

    /// <summary>
    /// A missing key or address is passed as an empty text. If loading fails, the ship set in Image
    /// stays in view, since disableImageOnFail is false.
    /// </summary>
    public static void ShowPicture(LazyCacheImage image, INewsItem news, IWhatsNewService service) =>
        image.Prepare(
            service.FeatureImageKey(news) ?? "",
            service.FeatureImageUrl(news) ?? "",
            null,
            null,
            doAnimate: true,
            enableImageOnLoad: true,
            disableImageOnFail: false
        );

    /// <summary>
    /// IsNew is read just once here, so the tag stays when the item is marked as read afterwards;
    /// it takes ReadNews to remove it.
    /// </summary>
    public void Setup(Action onClick, INewsItem news, IWhatsNewService service)
    {
        Button.OnClickCallback = onClick;
        ShowPicture(FeatureImage, news, service);
        (Text.Text, Tag.Active) = (news.Title ?? "", news.IsNew);
    }

    /// <summary>
    /// Changes only what is seen; the service is told separately by the list's controller.
    /// </summary>
    public void ReadNews() => Tag.Active = false;
}
