/*
 * Works scroll views, lists, toggles, text fields and pages as a user would, through a Player that
 * shows elements, sends touches and keys and lets frames pass. View and ShowField build the scenes
 * that several tests share. Tests then check positions, texts and the order in which events were
 * told. Time moves through Step, Play and the frames of a drag, so motion has to be played out
 * before a resting position is checked.
 */
namespace Quorvel.Engine.Tests;

using System.Text.RegularExpressions;

public sealed class ControlTests : IDisposable
{
    readonly Player player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Builds a window of 300 x 400 around content of the given length, which is its width when
    /// horizontal. The content can travel by the length less the window: 2000 - 400 = 1600 down, or
    /// 1000 - 300 = 700 across.
    /// </summary>
    static ScrollView View(float contentHeight, bool horizontal = false)
    {
        var content = new Element(
            "content",
            horizontal ? Place.Left(0, contentHeight).About(0, 0.5f) : Place.Top(0, contentHeight)
        );
        var view = new ScrollView
        {
            Content = content,
            Horizontal = horizontal,
            Vertical = !horizontal,
        };
        // The element is discarded here because callers reach it through view.Element.
        _ = new Element("view", Place.Centre(300, 400)) { new Clip(), view, content };
        return view;
    }

    [Fact]
    public void Content_follows_the_pointer_runs_on_and_comes_back_from_beyond_its_end()
    {
        var view = View(2000);
        player.Show(view);
        // Position 1 is the top of the content, where Y is 0. Position 0 is its end, where Y is
        // 1600.
        Assert.Equal(1, view.VerticalPosition);

        player.Drag(new Vector2(320, 500), new Vector2(320, 660));
        var atRelease = view.Content.Y;
        // The pointer moved 160, and the range leaves room for a drag threshold and for motion at
        // release.
        Assert.InRange(atRelease, 130, 200);
        player.Play(3);
        Assert.True(view.Content.Y > atRelease + 20);
        // A view at rest must stop asking for updates, or the stage could never sleep.
        Assert.False(view.Updates);

        view.VerticalPosition = 0;
        Assert.Equal(1600, view.Content.Y);
        player.Stage.Pointers.Down(0, new(320, 500));
        player.Stage.Pointers.Move(0, new(320, 520));
        player.Stage.Pointers.Move(0, new(320, 700));
        // The pointer went 200 beyond the end, but the content may follow by 190 at most.
        // Released, it returns to 1600.
        Assert.InRange(view.Content.Y, 1601, 1790);
        player.Stage.Pointers.Up(0, new(320, 700));
        player.Play(3);
        Assert.Equal(0, view.VerticalPosition);
        Assert.Equal(1600, view.Content.Y, 1f);
    }

    [Fact]
    public void A_touch_stops_what_runs_on_also_when_a_button_takes_it()
    {
        var view = View(2000);
        // The button fills the content and so takes the touch itself; the view must stop all the
        // same.
        view.Content.Add(new Element("button", Place.Fill) { new Clickable() });
        player.Show(view);
        player.Drag(new Vector2(320, 500), new Vector2(320, 660), frames: 4);
        player.Step(5);
        var at = view.Content.Y;
        player.Step();
        // Proves that the content is still running before the touch; otherwise standing still
        // afterwards would show nothing.
        Assert.True(view.Content.Y > at);
        player.Stage.Pointers.Down(0, new(320, 500));
        // Read again after the touch, so that only movement from then on counts.
        at = view.Content.Y;
        player.Step(10);
        Assert.Equal(at, view.Content.Y);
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
        // The outer view has carried the inner one along, so its centre must be read anew.
        at = inner.Element.WorldCentre;
        player.Drag(at, at - new Vector2(100, 0));
        Assert.True(inner.Content.X < -50);

        // Lets both views come to rest, so that the difference below is due to the wheel alone.
        // The inner view can't use a vertical wheel and leaves it to the outer one.
        player.Play(3);
        var (across, down) = (inner.Content.X, outer.Content.Y);
        player.Stage.Pointers.Wheel(inner.Element.WorldCentre, new(0, 1));
        Assert.Equal((across, true), (inner.Content.X, outer.Content.Y < down));
    }

    /// <summary>
    /// Feeds the list and leaves traces for the test: Made counts the rows created, and Bind writes
    /// the index into the row's name, so a reused row shows which item it stands for now.
    /// </summary>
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
        view.Element.Add(
            new ListView
            {
                Scroll = view,
                Spacing = 10,
                Adapter = numbers,
            }
        );
        player.Show(view);
        // A row takes 50 and a gap of 10, with no gap after the last: 59,990. The view began with
        // content of height 0, so the list must have set this itself.
        Assert.Equal(1000 * 60 - 10, view.Content.Height);

        // Jumps far ahead so that rows are rebound and not just shifted. The last value, 59,590,
        // is the very end: 59,990 - 400.
        foreach (var top in new[] { 0f, 30_000, 45_500, 59_590 })
        {
            view.Content.Y = top;
            player.Step();
            var inView = view.Content.Children.Where(static row => row.Active).ToList();
            foreach (var row in inView)
                Assert.Equal(int.Parse(row.Name) * 60 + 25, -row.Y);
            // A row is in view when its lower edge is below the window's top and its upper edge
            // above the window's bottom. At top 0 these are rows 0 to 6. The list may keep more
            // rows active, but not fewer.
            var expected = Enumerable
                .Range(0, 1000)
                .Where(i => i * 60 + 50 > top && i * 60 < top + 400)
                .Select(static i => $"{i}");
            Assert.Superset(expected.ToHashSet(), inView.Select(static row => row.Name).ToHashSet());
        }
        // Seven rows are needed at the start, and the jumps may add three at most, so rows must be
        // reused.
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
        player.Show(
            new Element("scene", Place.Fill)
            {
                new Element("a", Place.Centre(50, 50)) { a },
                new Element("b", Place.Centre(50, 50, 100)) { b },
            }
        );
        player.Tap("a");
        // The second tap on the toggle that is on tells nothing. A tap on the other first switches
        // this one off and then reports the new one.
        player.Tap("a");
        player.Tap("b");
        Assert.Equal(["a True", "a False", "b True"], told);
    }

    /// <summary>
    /// Shows a field that refuses exclamation marks, in a scene that can be touched outside the
    /// field. A field takes keys only while it has the focus, so tests tap it first.
    /// </summary>
    Field ShowField(int maxLength = int.MaxValue)
    {
        var label = new Label { Align = new(0, 0.5f) }.On("text", Place.Fill);
        var field = new Field
        {
            Label = label,
            MaxLength = maxLength,
            Allows = static character => character != '!',
        };
        player.Show(
            new Element("scene", Place.Fill)
            {
                new TouchArea(),
                new Element("field", Place.Centre(200, 50)) { label, field },
            }
        );
        return field;
    }

    [Fact]
    public void A_field_types_selects_cuts_and_pastes_within_its_limits()
    {
        var field = ShowField(8);
        player.Type("lost");
        Assert.Equal("", field.Text);
        player.Tap("field");
        // The exclamation mark and the line break are dropped. The limit of 8 counts UTF-16 units:
        // five characters and one flame make 7, a second flame would make 9. It is left out whole,
        // and so is the 2 after it, though that alone would fit.
        player.Type("Zubo! \n🔥🔥2");
        Assert.Equal("Zubo 🔥", field.Text);
        player.Type("more");
        Assert.Equal("Zubo 🔥m", field.Text);
        player.Press(Key.Left);
        // Backspace removes both units of the flame, not half of it. The caret is then before the
        // m, so two steps of selection to the left take the o and the space.
        player.Press(Key.Backspace);
        Assert.Equal("Zubo m", field.Text);
        player.Press(Key.SelectLeft);
        player.Press(Key.SelectLeft);
        player.Press(Key.Cut);
        Assert.Equal("Zubm", field.Text);
        player.Press(Key.End);
        player.Press(Key.Paste);
        Assert.Equal("Zubmo ", field.Text);
        player.Press(Key.SelectAll);
        player.Type("a");
        Assert.Equal("a", field.Text);
    }

    [Fact]
    public void A_field_selects_by_the_pointer_and_scrolls_to_its_caret()
    {
        var field = ShowField();
        player.Tap("field");
        player.Type("a text that is much wider than its field");
        var label = field.Label;
        var last = label.ScreenAreaOf(label.Text.Length - 1);
        // The field reaches from x = 220 to 420. The last character lies within it although the
        // text is wider, so the text has scrolled.
        Assert.InRange(last.High.X, 320, 420);
        var (from, to) = (label.Text.IndexOf("its", StringComparison.Ordinal), label.Text.LastIndexOf(' '));
        player.Drag(Start(from), Start(to));
        player.Type("a");
        Assert.Equal("a text that is much wider than a field", field.Text);

        // One unit right of the character's left edge puts the caret before that character, so the
        // drag selects exactly the word its.
        Vector2 Start(int index) => label.ScreenAreaOf(index).Low + new Vector2(1, 15);
    }

    [Fact]
    public void Typing_ends_by_enter_and_by_a_touch_elsewhere()
    {
        var field = ShowField();
        var told = new List<string>();
        field.Selected += () => told.Add("selected");
        field.Deselected += () => told.Add("deselected");
        field.Submitted += text =>
        {
            told.Add(text);
            // Taking the focus again inside the handler must work: deselected is told before the
            // text is submitted, so the new focus isn't undone. What is typed next replaces the x,
            // as the second text is yz and not xyz.
            if (text == "x")
                field.Focus();
        };
        player.Tap("field");
        player.Type("x");
        player.Press(Key.Enter);
        player.Type("yz");
        player.Press(Key.Enter);
        player.Type("lost");
        player.Tap("field");
        player.Tap(new Vector2(10, 10));
        Assert.Equal(["selected", "deselected", "x", "selected", "deselected", "yz", "selected", "deselected"], told);
        player.Picture().Dispose();
        // With the field left and the picture drawn, nothing such as a caret needs another frame.
        Assert.True(double.IsInfinity(player.Stage.SecondsToSleep()));
    }

    [Fact]
    public void A_page_shows_plain_html_and_follows_its_links()
    {
        // The markup is untidy on purpose: unclosed paragraphs and list items, a bracket within an
        // attribute, unquoted and single-quoted values, and a script holding a tag. Title, comment
        // and script must not show.
        var pages = new Dictionary<string, string>
        {
            ["http://here/a"] = """
                <!doctype html><head><meta></head><title>x</title><!-- <p>no</p> --><h1>Title</h1><p title="a > b">One &lt;b&gt;&nbsp;<a class=x href='b?c=1&amp;d=2'>next</a>
                <script>if (1 < 2) bad("<p>")</script><ol><li><p>first</p><li>second<ul><li>inner</ul></ol><img src=a.png>Last <b>line</b><br>
                """,
            ["http://here/b?c=1&d=2"] = "<p>Second",
        };
        var page = new PageView
        {
            Fetch = address =>
                pages.TryGetValue(address, out var html) ? Task.FromResult(html) : Task.FromException<string>(new("lost")),
        }.On("page", Place.Centre(400, 600));
        var told = new List<string>();
        page.Loaded += told.Add;
        page.Failed += told.Add;
        player.Show(page);
        page.Load("http://here/a");
        // Labels come in the order of the elements, so an item's text precedes its number or
        // bullet.
        Assert.Equal(["Title", "One <b>\u00a0next", "first", "1.", "second", "2.", "inner", "•", "Last line"], Texts());

        Touch("next");
        Assert.Equal(["Second"], Texts());
        page.Load("http://here/lost");
        Assert.Equal(["Second"], Texts());
        // The failed address left the second page standing and did not enter the history, so one
        // step back reaches the first page.
        page.GoBack();
        Assert.Equal("Title", Texts().First());
        Assert.False(page.CanGoBack);
        Assert.Equal(["http://here/a", "http://here/b?c=1&d=2", "lost", "http://here/a"], told);

        void Touch(string link)
        {
            var label = page.Element.GetBelow<Label>().Single(label => label.Text.Contains(link));
            // Aims at the middle of the link's second character, to be clear of the link's edge.
            var (low, high) = label.ScreenAreaOf(label.Text.IndexOf(link, StringComparison.Ordinal) + 1);
            player.Tap((low + high) / 2);
        }

        // Strips the label's own markup and the word joiners. The escaped b tag of the page
        // survives since a joiner keeps it from matching, and Replace doesn't look again at the
        // text it has produced.
        string[] Texts() =>
            [
                .. page
                    .Element.GetBelow<Label>()
                    .Select(static label => Regex.Replace(label.Text, "</?(link|color|b)[^>]*>|\u2060", "")),
            ];
    }
}
