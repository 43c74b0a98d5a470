namespace Quorvel.Engine;

using System;
using System.Collections.Generic;
using System.Threading.Tasks;
using SkiaSharp;

/// <summary>Reads a plain page of help or law inside the window. Its element is filled by it.</summary>
public sealed class PageView : Component
{
    readonly Stack<string> way = new();
    readonly Element content = new("Page", Place.Top(0, 0)) { new ColumnLayout { Padding = 28, Spacing = 16, FitHeight = true, Stretch = true } };
    ScrollView scroll = null!;

    /// <summary>Fetches the text at an address.</summary>
    public required Func<string, Task<string>> Fetch { get; init; }

    public SKColor Ink { get; init; } = Colours.Parse("#2a0a66");

    public event Action? Loaded;

    /// <summary>Raised with what went wrong.</summary>
    public event Action<string>? Failed;

    public bool CanGoBack => way.Count > 1;

    /// <summary>Shows the page at an address; answers of an earlier call change nothing.</summary>
    public async void Load(string address)
    {
        way.Push(address);
        try
        {
            var page = await Fetch(address);
            if (!Exists || !way.TryPeek(out var wanted) || wanted != address) return;
            Show(page);
            Loaded?.Invoke();
        }
        catch (Exception fault)
        {
            if (Exists) Failed?.Invoke(fault.Message);
        }
    }

    public void GoBack()
    {
        if (!CanGoBack) return;
        way.Pop();
        Load(way.Pop());
    }

    /// <summary>Keeps this many pixels of the screen free on each side.</summary>
    public void SetMargins(int left, int top, int right, int bottom)
    {
        var scale = Stage.Scale;
        (Element.AnchorMin, Element.AnchorMax) = (default, System.Numerics.Vector2.One);
        Element.OffsetMin = new(left / scale, bottom / scale);
        Element.OffsetMax = new(-right / scale, -top / scale);
    }

    public void Show(string html)
    {
        foreach (var old in new List<Element>(content.Children)) old.Destroy();
        var page = new HtmlPage(html);
        foreach (var (kind, text) in page.Blocks)
        {
            var label = new Label
            {
                Text = kind == "li" ? "•  " + text : text,
                Size = kind switch { "h1" => 38, "h2" => 31, "h3" => 27, _ => 23 },
                Heavy = kind[0] == 'h',
                Colour = Ink,
                Rich = true,
                Align = default,
                Margin = kind == "li" ? new(18, 0, 0, 0) : default,
            };
            content.Add(new Element(kind, Place.Centre(0, 0)) { new FitContent { FitWidth = false }, label, new LinkArea(label, id => Follow(page.Links[int.Parse(id)])) });
        }
        scroll.StopMovement();
        content.Y = 0;
    }

    protected internal override void Created()
    {
        Element.Add(new Clip());
        Element.Add(scroll = new ScrollView { Content = content });
        Element.Add(content);
    }

    void Follow(string link)
    {
        if (way.TryPeek(out var here) && Uri.TryCreate(new Uri(here), link, out var full) && full.Host == new Uri(here).Host && full.Scheme is "http" or "https") Load(full.AbsoluteUri);
        else Links.Open(link);
    }

    sealed class LinkArea(Label label, Action<string> follow) : Component, IPointerClick
    {
        public void PointerClick(PointerEvent pointer)
        {
            if (label.LinkAt(pointer.Position) is { } id) follow(id);
        }
    }
}
