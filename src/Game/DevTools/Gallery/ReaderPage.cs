/*
 * Builds a gallery element in which a PageView renders a fixed piece of HTML with headings, a
 * list, entities and a link. Fetch ignores the address it gets and answers with the sample at
 * once, so the Load button runs the reader without asking a server.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using System.Threading.Tasks;
using Quorvel.Engine;

/// <summary>The reader of plain pages.</summary>
static class ReaderPage
{
    const string Sample = """
        <html><head><title>Not shown</title></head><body>
        <h1>How to play</h1>
        <p>Pick a row, read its clue and type the answer. The letters of solved rows <b>jump</b> to the others.</p>
        <h2>Power-ups</h2>
        <ul><li>The bee brings one letter.</li><li>The cloud rains several.</li><li>The octopus mixes letters &amp; leaves the right ones.</li></ul>
        <p>5 &lt; 7, and this is <a href="https://example.org/help">a link to more help</a>.</p>
        </body></html>
        """;

    public static Element Build()
    {
        var page = new PageView { Fetch = static _ => Task.FromResult(Sample) }.On("Reader", Place.Inset(0, 16, 0, 0));
        page.Element.Add(new Box { Fill = "#ffffff", Radius = 32 });
        var around = new Element("Around", Place.Inset(20)) { page };
        around.Add(Plain.Button("Load", () => page.Load("https://example.org/")));
        // Both anchors meet in one point, half way across and at 0.06 of the height. Find depends
        // on the button's element being named after its text, "Load".
        around.Find("Load")!.AnchorMin = around.Find("Load")!.AnchorMax = new(0.5f, 0.06f);
        return around;
    }
}
