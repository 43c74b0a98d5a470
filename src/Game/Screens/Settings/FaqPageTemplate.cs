/*
 * Puts a contact button and a FaqPageController on the general page of PageTemplate. The help text
 * is not fetched here: the caller places the page's element and then calls LoadFaq.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

public static class FaqPageTemplate
{
    /// <summary>To be put over a menu or screen.</summary>
    public static FaqPageController Build()
    {
        var contact = Kit.PushButton("Contact", Place.Bottom(24, 0, 90));
        var screen = PageTemplate.Build(
            "Faq",
            Localizable.GetTranslation("settings_faq"),
            out var reader,
            out var close,
            contact.Element
        );
        var page = new FaqPageController
        {
            FaqWebView = reader,
            CloseButton = close,
            ContactArea = contact,
        };
        screen.Add(page);
        return page;
    }
}
