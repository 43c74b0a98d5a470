/*
 * Drives the keyboard through the player and checks which button is framed and which are pressed.
 * Button makes clickables that write their names into a shared list, and Framed reads the stage's
 * present choice. Without a frame, Enter goes by urgency; with one, it presses what is framed.
 */
namespace Quorvel.Engine.Tests;

public sealed class KeyPathTests : IDisposable
{
    readonly Player player = new();
    readonly List<string> pressed = [];

    public void Dispose() => player.Dispose();

    Element Button(string name, float x, float y, int urgency = 0)
    {
        var button = new Clickable { Urgency = urgency };
        button.Clicked += () => pressed.Add(name);
        return new(name, Place.At(x, y, 100, 60)) { button };
    }

    string? Framed => player.Stage.KeyPath.Framed?.Name;

    [Fact]
    public void Tab_goes_in_reading_order_and_arrows_to_the_nearest_thing_on_their_way()
    {
        player.Show(
            new("Page", Place.Fill) { Button("a", 10, 10), Button("b", 300, 18), Button("c", 20, 200), Button("d", 290, 400) }
        );
        string[] way =
        [
            .. new[] { Key.Tab, Key.Tab, Key.Tab, Key.Tab, Key.Tab, Key.BackTab, Key.Up, Key.Up, Key.Left }.Select(Go),
        ];
        // The 8 units between a and b do not split their row. Tab wraps from d to a, and BackTab
        // goes back. Up from d passes over c, which is far to the side, and a second Up finds
        // nothing above b and stays.
        Assert.Equal(["a", "b", "c", "d", "a", "d", "b", "b", "a"], way);
        player.Press(Key.Down);
        player.Press(Key.Enter);
        player.Type(" ");
        Assert.Equal(["c", "c"], pressed);

        string Go(Key key)
        {
            player.Press(key);
            return Framed!;
        }
    }

    [Fact]
    public void Enter_presses_what_matters_most_of_what_a_finger_could_press()
    {
        var page = player.Show(new("Page", Place.Fill) { Button("a", 10, 10, 1), Button("b", 300, 10, 2), Button("c", 10, 200) });
        player.Press(Key.Enter);
        page.Add(
            new Element("Dialog", Place.Fill)
            {
                new Box { Fill = "#000000" },
                Button("ok", 200, 500, 1),
            }
        );
        player.Step();
        // The dialog's box covers the page, so ok wins with urgency 1 over b with 2.
        player.Press(Key.Enter);
        player.Find("ok").Destroy();
        // Presses nothing, since what is left lies under the dialog; hence three names for four
        // presses.
        player.Press(Key.Enter);
        player.Find("Dialog").Add(Button("close", 10, 10));
        player.Step();
        player.Press(Key.Enter);
        Assert.Equal(["b", "ok", "close"], pressed);
    }

    [Fact]
    public void The_frame_goes_with_the_mouse_and_with_what_it_frames()
    {
        var page = player.Show(new("Page", Place.Fill) { Button("a", 10, 10), Button("b", 10, 200) });
        player.Press(Key.Tab);
        Assert.True(player.Find("KeyFrame").ActiveInTree);
        // A framed button that is switched off loses the frame at the next step.
        page.Find("a")!.Active = false;
        player.Step();
        Assert.Null(Framed);
        player.Press(Key.Tab);
        player.Stage.Pointers.Move(0, new(5, 5));
        Assert.Equal((null, false), (Framed, player.Stage.Root.Find("KeyFrame")!.Active));
    }

    [Fact]
    public void What_lies_further_down_a_list_comes_into_view()
    {
        var content = new Element("Content", Place.Top(0, 2000));
        var view = new ScrollView { Content = content };
        player.Show(new("View", Place.At(0, 0, 400, 300)) { new Clip(), view, content });
        content.Add([Button("a", 0, 0), Button("b", 0, 1500)]);
        player.Step();
        player.Press(Key.Tab);
        // The button b starts at 1500 in a view 300 high, so Enter can press it only once the list
        // has scrolled.
        player.Press(Key.Tab);
        player.Press(Key.Enter);
        Assert.Equal(["b"], pressed);
    }
}
