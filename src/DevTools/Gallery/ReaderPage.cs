/*
 * Tries out PageView on built-in HTML, without a network. Build wires the view to Fetch, prints
 * the address or the fault of the latest load at the bottom and opens the help page. Fetch answers
 * from the two constants by the end of the address and fails for anything else.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

/// <summary>The reader of plain pages.</summary>
static class ReaderPage
{
    /// <summary>
    /// Sample text that covers headings, both kinds of list, bold text, a line break, escaped
    /// characters and a title that should stay hidden. Its links lead to a heading on the same
    /// page, to Terms, to an outside site and to a page that Fetch refuses.
    /// </summary>
    const string Help = """
        <html><head><title>Not shown</title></head><body>
        <h1>How to play</h1>
        <p>Pick a row, read its clue and type the answer. The letters of solved rows <b>jump</b> to the others.</p>
        <ul>
            <li><a href="#helpers">The helpers</a></li>
            <li><a href="/terms">Terms of use</a></li>
            <li><a href="https://example.org/">The world outside</a>, in your browser</li>
            <li><a href="/lost">A page that is not there</a></li>
        </ul>
        <h2>The first minutes</h2>
        <ol>
            <li>Choose a world. Each has its own puzzles, and a story that goes on from stop to stop.</li>
            <li>Solve a row.</li>
            <li>Read the word that grows in the blue column.</li>
        </ol>
        <p>A row counts when 5 &lt; 7, or:<br>when all of its letters are right.</p>
        <h2 id="helpers">The helpers</h2>
        <ul><li>The bee brings one letter.</li><li>The cloud rains several.</li><li>The octopus mixes letters &amp; leaves the right ones.</li><li>The caterpillar tells a whole word.</li></ul>
        <h3>When they are gone</h3>
        <p>Treasure chests hold more of them. One waits at the end of each stop, and another one every day. Friends can send some, too.</p>
        <p>Helpers never leave on their own: what you have won today is still there next year.</p>
        </body></html>
        """;

    /// <summary>
    /// A bare fragment without html or body tags, unlike Help.
    /// </summary>
    const string Terms = "<h1>Terms of use</h1><p>Have fun, and be kind to the caterpillar.</p>";

    public static Element Build()
    {
        var page = new PageView { Fetch = Fetch }.On("Reader", Place.Inset(20, 0, 20, 20));
        page.Element.Add(new Box { Fill = "#ffffff", Radius = 32 });
        var told = Plain.Text("", 20, Place.Bottom(30, 40));
        // Both handlers are attached before Load is called, so the first result is not missed.
        page.Loaded += address => told.Text = address;
        page.Failed += fault => told.Text = fault;
        page.Load("https://pelliwick.example/help");
        return new("Around", Place.Fill)
        {
            new Element("Paper", Place.Inset(0, 0, 0, 90)) { page },
            told,
            Plain
                .Button("Page before", page.GoBack, 200)
                .Do(static button =>
                    (button.Element.AnchorMin, button.Element.AnchorMax, button.Element.AnchoredPosition) = (
                        new(1, 1),
                        new(1, 1),
                        new(-120, 45)
                    )
                ),
        };
    }

    /// <summary>
    /// Looks at the part from the last slash on, so the host plays no role and an address needs a
    /// slash. One that ends in "/lost" yields a failed task, not an exception at the call.
    /// </summary>
    static Task<string> Fetch(string address) =>
        address[address.LastIndexOf('/')..] switch
        {
            "/help" => Task.FromResult(Help),
            "/terms" => Task.FromResult(Terms),
            _ => Task.FromException<string>(new FileNotFoundException("There is no such page.")),
        };
}
