namespace Quorvel.Engine.Tests;

using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using System.Text.RegularExpressions;
using Xunit;

public sealed class ControlTests : IDisposable
{
    readonly Player player = new();

    public void Dispose() => player.Dispose();

    static ScrollView View(float contentHeight, bool horizontal = false)
    {
        var content = new Element("content", horizontal ? Place.Left(0, contentHeight).About(0, 0.5f) : Place.Top(0, contentHeight));
        var view = new ScrollView { Content = content, Horizontal = horizontal, Vertical = !horizontal };
        _ = new Element("view", Place.Centre(300, 400)) { new Clip(), view, content };
        return view;
    }

    [Fact]
    public void Content_follows_the_pointer_runs_on_and_comes_back_from_beyond_its_end()
    {
        var view = View(2000);
        player.Show(view);
        Assert.Equal(1, view.VerticalPosition);

        player.Drag(new Vector2(320, 500), new Vector2(320, 660));
        var atRelease = view.Content.Y;
        Assert.InRange(atRelease, 130, 200);
        player.Play(3);
        Assert.True(view.Content.Y > atRelease + 20);
        Assert.False(view.Updates);

        view.VerticalPosition = 0;
        Assert.Equal(1600, view.Content.Y);
        player.Stage.Pointers.Down(0, new(320, 500));
        player.Stage.Pointers.Move(0, new(320, 520));
        player.Stage.Pointers.Move(0, new(320, 700));
        Assert.InRange(view.Content.Y, 1601, 1790);
        player.Stage.Pointers.Up(0, new(320, 700));
        player.Play(3);
        Assert.Equal(0, view.VerticalPosition);
        Assert.Equal(1600, view.Content.Y, 1f);
    }

    [Fact]
    public void A_drag_along_the_other_axis_goes_to_the_view_around()
    {
        var inner = View(1000, horizontal: true);
        var outer = View(600);
        outer.Content.Add(inner.Element);
        player.Show(outer);
        var at = inner.Element.WorldCentre;
        player.Drag(at, at + new Vector2(0, 100));
        Assert.True(outer.Content.Y > 50);
        Assert.Equal(0, inner.Content.X);
        at = inner.Element.WorldCentre;
        player.Drag(at, at - new Vector2(100, 0));
        Assert.True(inner.Content.X < -50);
    }

    sealed class Numbers(int count) : IListAdapter
    {
        public int Made;

        public int Count => count;

        public Element Create()
        {
            Made++;
            return new("row", Place.Centre(280, 50));
        }

        public void Bind(Element row, int index) => row.Name = $"{index}";
    }

    [Fact]
    public void A_list_of_a_thousand_makes_only_the_rows_in_view_and_each_shows_the_right_thing()
    {
        var numbers = new Numbers(1000);
        var view = View(0);
        view.Element.Add(new ListView { Scroll = view, Spacing = 10, Adapter = numbers });
        player.Show(view);
        Assert.Equal(1000 * 60 - 10, view.Content.Height);

        foreach (var position in new[] { 1f, 0.5f, 0.2f, 0f })
        {
            view.VerticalPosition = position;
            var inView = view.Content.Children.Where(static row => row.Active).ToList();
            foreach (var row in inView) Assert.Equal(int.Parse(row.Name) * 60 + 25, -row.Y);
            var top = view.Content.Y;
            var expected = Enumerable.Range(0, 1000).Where(i => i * 60 + 50 > top && i * 60 < top + 400).Select(static i => $"{i}");
            Assert.Superset(expected.ToHashSet(), inView.Select(static row => row.Name).ToHashSet());
        }
        Assert.InRange(numbers.Made, 7, 10);
    }

    [Fact]
    public void One_toggle_of_a_group_is_on_and_a_click_does_not_switch_it_off()
    {
        var group = new ToggleGroup();
        var told = new List<string>();
        var (a, b) = (new Toggle { Group = group }, new Toggle { Group = group });
        a.Changed += on => told.Add($"a {on}");
        b.Changed += on => told.Add($"b {on}");
        player.Show(new Element("scene", Place.Fill) { new Element("a", Place.Centre(50, 50)) { a }, new Element("b", Place.Centre(50, 50, 100)) { b } });
        player.Tap("a");
        player.Tap("a");
        player.Tap("b");
        Assert.Equal(["a True", "a False", "b True"], told);
    }

    [Fact]
    public void A_field_types_selects_cuts_and_pastes_within_its_limits()
    {
        var label = new Label().On("text", Place.Fill);
        var field = new Field { Label = label, MaxLength = 8, Allows = static character => character != '!' };
        var told = new List<string>();
        field.Submitted += told.Add;
        field.Left += () => told.Add("left");
        player.Show(new Element("field", Place.Centre(200, 50)) { label, field });

        player.Type("lost");
        Assert.Equal("", field.Text);
        player.Tap("field");
        player.Type("Zubo! 🔥2");
        Assert.Equal("Zubo 🔥2", field.Text);
        player.Type("more");
        Assert.Equal("Zubo 🔥2", field.Text);
        player.Press(Key.Left);
        player.Press(Key.Backspace);
        Assert.Equal("Zubo 2", field.Text);
        player.Press(Key.SelectAll);
        player.Press(Key.Cut);
        player.Type("a");
        player.Press(Key.Paste);
        Assert.Equal("aZubo 2", field.Text);
        player.Press(Key.Enter);
        player.Stage.Focus = null;
        Assert.Equal(["aZubo 2", "left"], told);
    }

    [Fact]
    public void A_page_shows_plain_html_and_follows_its_links()
    {
        var pages = new Dictionary<string, string>
        {
            ["http://here/a"] = "<head><title>x</title></head><h1>Title</h1><p>One &lt;b&gt; <a href='b'>next</a></p><script>bad()</script><ul><li>point</ul>",
            ["http://here/b"] = "<p>Second",
        };
        var page = new PageView { Fetch = address => System.Threading.Tasks.Task.FromResult(pages[address]) }.On("page", Place.Centre(400, 600));
        player.Show(page);
        page.Load("http://here/a");
        Assert.Equal(["Title", "One <b> next", "•  point"], Texts());

        var label = page.Element.GetBelow<Label>().ElementAt(1);
        var (left, right, baseline) = label.PlaceOf("One <?b> n".Length);
        player.Tap(label.Element.WorldPosition + new Vector2((left + right) / 2 - label.Element.Width / 2, label.Element.Height / 2 - baseline + 5));
        Assert.Equal(["Second"], Texts());
        page.GoBack();
        Assert.Equal("Title", Texts().First());

        string[] Texts() => [.. page.Element.GetBelow<Label>().Select(static label => Regex.Replace(label.Text, "</?(link|color)[^>]*>|\u200b", ""))];
    }
}
