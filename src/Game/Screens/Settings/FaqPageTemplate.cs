namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Util;

public static class FaqPageTemplate
{
    /// <summary>To be put over a menu or screen.</summary>
    public static FaqPageController Build()
    {
        var title = new Label { Text = Localizable.GetTranslation("settings_faq"), Size = 40, Heavy = true, Shade = (Colours.Parse("#14003f80"), 0, 3) }.On("Title", Place.Top(0, 112));
        var reader = new PageView { Fetch = FaqPageController.Fetch }.On("Page", Place.Inset(20, 112, 20, 124));
        reader.Element.Add(new Box { Fill = Colour.Paper0, Radius = 36 });
        var page = new FaqPageController { FaqWebView = reader, CloseButton = Kit.RoundButton("Close", Place.Corner(1, 1, 0, 0, -20, -14)), ContactArea = Kit.PushButton("Contact", Place.Bottom(24, 0, 90)) };
        _ = new Element("Faq", Place.Fill)
        {
            new Box { Fill = Fill.Down("#3b008a", "#1d005e") }, new Element("SafeArea", Place.Inset(0, SafeAreaUtility.UnsafeAreaTop(), 0, SafeAreaUtility.UnsafeAreaBottom())) { title, reader, page.ContactArea, page.CloseButton }, page,
        };
        return page;
    }
}
