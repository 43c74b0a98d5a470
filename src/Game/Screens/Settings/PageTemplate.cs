/*
 * Builds a full page for reading something from the server, with a title, a close button and room
 * for a foot. Build returns the element and passes out the page view and the close button; the
 * caller must set up the button and start the loading. Fetch is what the view uses to get each
 * address.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Service.Util.Http;

static class PageTemplate
{
    /// <summary>Something of the server's to read, over a menu or screen.</summary>
    /// <param name="foot">Stands below the page, if anything does.</param>
    public static Element Build(string name, string title, out PageView page, out RoundButtonTemplate close, Element? foot = null)
    {
        // The wider margin makes room for a foot: the help page's button ends at 24 + 90 = 114,
        // below the 124 kept free.
        var reader = new PageView { Fetch = Fetch }.On("Page", Place.Inset(20, 112, 20, foot is null ? 28 : 124));
        reader.Element.Add(new Box { Fill = Colour.Paper0, Radius = 36 });
        // Both handlers share this variable. A failure shows the message only while nothing has
        // loaded, so a page already there is not replaced by it.
        var empty = true;
        reader.Loaded += _ => empty = false;
        reader.Failed += _ =>
        {
            if (empty)
                reader.Show($"<p>{Localizable.GetTranslation("error_no_internet_velmo")}</p>");
        };
        var safe = new Element("SafeArea", Place.Inset(0, SafeAreaUtility.UnsafeAreaTop(), 0, SafeAreaUtility.UnsafeAreaBottom()))
        {
            new Label
            {
                Text = title,
                Size = 40,
                Heavy = true,
                AutoSize = true,
                Wrap = false,
                Shade = (Colours.Parse("#14003f80"), 0, 3),
            }.On("Title", Place.Top(0, 112, 110)),
            reader,
        };
        if (foot is not null)
            safe.Add(foot);
        // The button is added last, so it lies above the title and the page.
        safe.Add((close = Kit.RoundButton("Close", Place.Corner(1, 1, 0, 0, -20, -14))).Element);
        page = reader;
        return new(name, Place.Fill)
        {
            new Box { Fill = Fill.Down("#3b008a", "#1d005e") },
            safe,
        };
    }

    /// <exception cref="IOException">The page cannot be had.</exception>
    static async Task<string> Fetch(string address) =>
        await Web.Send(new(address)) is { Ok: true, Text: { } page }
            ? page
            : throw new IOException("There is no answer from " + address);
}
