/*
 * Opens a new ShareWindow with a sample text at each press of the button.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

static class SharePage
{
    public static Element Build()
    {
        var answer = Plain.Text("");
        var page = new Element("Share", Place.Fill) { new Element("Answer", Place.Top(100, 60)) { answer } };
        page.Add(Plain.Button("Share a text", () =>
            {
                var window = new ShareWindow(
                    "Solve this!",
                    "Zubo has hidden a message in a crossword for you.\nhttps://example.org/zubo"
                );
                // The flag from Closed tells whether the text was shared, and the page prints the
                // outcome.
                window.Closed += shared => answer.Text = shared ? "Handed on" : "Closed";
                page.Add(window);
            }));
        return page;
    }
}
