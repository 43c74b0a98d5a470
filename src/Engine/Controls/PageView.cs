/*
 * Builds a column of labels from HTML, one part for each block, and scrolls it inside a clipped
 * view. Load fetches a page and passes it to Show, which puts a visit on the stack and lets Open
 * rebuild the column. GoBack drops the top visit and opens the one below from its kept HTML,
 * without fetching. A touched link comes back through Follow, which scrolls to a part, loads
 * another page or calls the browser. Load, Show and GoBack all raise one counter, so a reply that
 * arrives after any of them is dropped.
 */
namespace Quorvel.Engine;

using System.Globalization;

/// <summary>
/// Shows plain HTML pages inside the window, such as help and terms. Links to the same server are followed here, others go to the
/// browser.
/// </summary>
public sealed class PageView : Component
{
    const float Indent = 30;

    sealed record Visit(Uri? Address, string Html)
    {
        public float Scrolled { get; set; }
    }

    /// <summary>
    /// The top is the page on view, so Follow and GoBack rely on it being pushed or popped before
    /// Open runs.
    /// </summary>
    readonly Stack<Visit> visits = [];
    readonly Element content = new("Page", Place.Top(0, 0))
    {
        new ColumnLayout
        {
            Padding = new(28, 18, 28, 28),
            Spacing = 9,
            FitHeight = true,
            Stretch = true,
        },
    };
    /// <summary>
    /// Parts of the open page by their ids, the targets of fragments. When an id occurs twice, the
    /// first part keeps it.
    /// </summary>
    readonly Dictionary<string, Element> named = [];
    int asked;

    public PageView() => Scroll = new() { Content = content };

    /// <summary>Fetches the text at an address.</summary>
    public required Func<string, Task<string>> Fetch { get; init; }

    public SKColor Ink { get; init; } = Colours.Parse("#2a0a66");

    public float TextSize { get; init; } = 23;

    /// <summary>Raised with the address of every page that is shown.</summary>
    public event Action<string>? Loaded;

    /// <summary>Raised with what went wrong; the page before stays.</summary>
    public event Action<string>? Failed;

    public ScrollView Scroll { get; }

    public bool CanGoBack => visits.Count > 1;

    /// <summary>Shows the page at an address once it is there, unless another one was asked for by then.</summary>
    public void Load(string address) => LoadNow(address).Forget();

    async Task LoadNow(string address)
    {
        // With two loads under way the turns are 1 and 2; if the first reply comes last, 1 no
        // longer equals 2 and it is ignored, its failure too.
        var turn = ++asked;
        string html;
        try
        {
            html = await Fetch(address);
        }
        catch (Exception fault)
        {
            if (Exists && turn == asked)
                Failed?.Invoke(fault.Message);
            return;
        }
        if (Exists && turn == asked)
            Show(html, address);
    }

    /// <summary>Shows a page; its links start from the address.</summary>
    public void Show(string html, string address = "")
    {
        asked++;
        // Must run before Open, which moves the content; GoBack later returns to this place.
        if (visits.TryPeek(out var left))
            left.Scrolled = content.Y;
        visits.Push(new(Uri.TryCreate(address, UriKind.Absolute, out var full) ? full : null, html));
        Open(visits.Peek());
        // Only after Open, because that fills the names looked up here.
        if (full is not null)
            GoTo(full.Fragment);
    }

    public void GoBack()
    {
        if (!CanGoBack)
            return;
        asked++;
        visits.Pop();
        Open(visits.Peek());
    }

    protected internal override void Created()
    {
        Element.Add(new Clip());
        Element.Add(Scroll);
        Element.Add(content);
    }

    void Open(Visit visit)
    {
        content.DestroyChildren();
        named.Clear();
        var page = new HtmlPage(visit.Html);
        foreach (var block in page.Blocks)
        {
            var part = Make(block, page.Links);
            foreach (var id in block.Ids)
                named.TryAdd(id, part);
            content.Add(part);
        }
        Scroll.StopMovement();
        // Zero for a new visit, the kept place for one returned to.
        content.Y = visit.Scrolled;
        // Also raised on going back, and in Show before the fragment is scrolled to; a page
        // without an absolute address gives an empty text.
        Loaded?.Invoke(visit.Address?.AbsoluteUri ?? "");
    }

    Element Make(HtmlBlock block, List<string> links)
    {
        // At depth 2 the text begins at 60 and its marker at 34, in the step before it.
        var indent = block.Depth * Indent;
        var size =
            TextSize
            * block.Heading switch
            {
                0 => 1,
                1 => 1.65f,
                2 => 1.35f,
                _ => 1.15f,
            };
        var text = new Label
        {
            Text = block.Text,
            Rich = true,
            Size = size,
            Heavy = block.Heading > 0,
            Colour = Ink,
            Align = default,
            Margin = new(indent, 0, 0, 0),
        };
        var part = new Element("Part", Place.Default)
        {
            new FitContent { FitWidth = false },
            text,
        };
        if (block.Marker != "")
            part.Add(
                new Label
                {
                    Text = block.Marker,
                    Size = size,
                    Colour = Ink,
                    Align = default,
                    Wrap = false,
                    Margin = new(indent - Indent + 4, 0, 0, 0),
                }
            );
        // The id inside the link tag is an index into the list of links of this same page.
        if (block.Text.Contains("<link="))
            part.With(new LinkArea()).Touched += link => Follow(links[int.Parse(link, CultureInfo.InvariantCulture)]);
        return part;
    }

    void Follow(string link)
    {
        // From "/help/a.html", "b.html" becomes "/help/b.html" on the same server and is loaded
        // here. Scheme and port count as part of the server.
        var here = visits.Peek().Address;
        if (link.StartsWith('#'))
            GoTo(link);
        else if (
            here is not null
            && Uri.TryCreate(here, link, out var full)
            && full.GetLeftPart(UriPartial.Authority) == here.GetLeftPart(UriPartial.Authority)
        )
            Load(full.AbsoluteUri);
        else
            Links.Open(link);
    }

    void GoTo(string fragment)
    {
        // An empty fragment or a lone "#" leaves the page where it is.
        if (fragment.Length < 2 || !named.TryGetValue(Uri.UnescapeDataString(fragment[1..]), out var part))
            return;
        Scroll.StopMovement();
        // Leaves 16 units above the part: a centre at -500 with height 40 gives 464. Content
        // shorter than the view stays at 0.
        content.Y = Math.Clamp(-part.LocalPosition.Y - part.Height / 2 - 16, 0, Math.Max(0, content.Height - Element.Height));
    }
}
