/*
 * Sends taps and drags through the player, or straight to the stage's pointers, and checks which
 * components answer and in what order. Draggable writes the calls it gets into a list that the
 * test compares; Clickable is judged by its click count or its pressed state. Positions are in
 * screen units, with (320, 568) in the middle.
 */
namespace Quorvel.Engine.Tests;

public sealed class InputTests : IDisposable
{
    readonly Player player = new();

    public void Dispose() => player.Dispose();

    sealed class Draggable(List<string> told) : Component, IPointerDown, IPointerUp, IPointerClick, IBeginDrag, IDrag, IEndDrag
    {
        public void PointerDown(PointerEvent pointer) => told.Add("down");

        public void PointerUp(PointerEvent pointer) => told.Add("up");

        public void PointerClick(PointerEvent pointer) => told.Add("click");

        public void BeginDrag(PointerEvent pointer) => told.Add("begin");

        public void Drag(PointerEvent pointer) { }

        /// <summary>
        /// Adds the names under the pointer at the moment of release, so that their order can be
        /// checked too.
        /// </summary>
        public void EndDrag(PointerEvent pointer) =>
            told.Add("end " + string.Join(",", Stage.Pointers.Under(pointer.Position).Select(static element => element.Name)));
    }

    [Fact]
    public void A_click_answers_only_when_let_go_over_the_button_and_when_nothing_covers_it()
    {
        var clicks = 0;
        var button = new Clickable();
        button.Clicked += () => clicks++;
        var cover = new Element("cover", Place.Fill) { new TouchArea() };
        cover.Active = false;
        player.Show(
            new Element("scene", Place.Fill)
            {
                new Element("button", Place.Centre(100, 50))
                {
                    button,
                    new Element("face", Place.Fill) { new TouchArea() },
                },
                cover,
            }
        );

        // The face has no click handler of its own, so the touch must climb to the button that
        // holds it.
        player.Tap("face");
        Assert.Equal(1, clicks);
        // The button ends 25 from the middle, so this release 232 away is no click.
        player.Drag(new(320, 568), new(320, 800));
        Assert.Equal(1, clicks);

        cover.Active = true;
        // The cover comes later in the scene and lies on top; the player refuses to tap what a
        // touch cannot reach.
        Assert.Throws<InvalidOperationException>(() => player.Tap("button"));
        cover.Add(new Group { CatchesTouches = false });
        player.Tap("button");
        Assert.Equal(2, clicks);
        // The button can still be reached, so the tap does not throw, but it no longer counts as a
        // click.
        button.Element.Parent!.Add(new Group { Interactable = false });
        player.Tap("button");
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void What_waits_beside_the_screen_is_not_hit_in_the_black_part_of_a_window()
    {
        var told = new List<string>();
        // The element spans 640 to 1280, so the tap at 700 is inside it but beyond the screen's
        // right edge.
        player.Show(new Element("next", Place.Centre(640, 1136, 640)) { new Draggable(told) });
        player.Tap(new Vector2(700, 568));
        Assert.Empty(told);
    }

    [Fact]
    public void Letting_go_tells_up_before_the_end_of_the_drag_and_finds_covered_things_with_their_ancestors()
    {
        var told = new List<string>();
        player.Show(
            new Element("scene", Place.Fill)
            {
                new Element("row", Place.Centre(600, 100, 0, 200))
                {
                    new Element("cell", Place.Centre(80, 80)) { new TouchArea() },
                },
                new Element("shade", Place.Fill) { new TouchArea() },
                new Element("thing", Place.Centre(100, 100)) { new Draggable(told) },
            }
        );
        player.Drag(new(320, 568), new(320, 768));
        // Names come from the top down, each hit followed by its ancestors. Scene and Root are
        // already listed after shade, so row is not followed by them again.
        Assert.Equal(["down", "begin", "up", "end shade,scene,Root,cell,row"], told);
        told.Clear();
        player.Tap("thing");
        Assert.Equal(["down", "up", "click"], told);
    }

    [Fact]
    public void A_button_is_let_go_when_the_list_below_it_begins_to_scroll()
    {
        var button = new Clickable();
        var content = new Element("content", Place.Top(0, 3000)) { new Element("button", Place.Top(400, 100)) { button } };
        player.Show(
            new Element("view", Place.Fill)
            {
                new ScrollView { Content = content },
                content,
            }
        );
        var at = button.Element.WorldCentre;
        player.Stage.Pointers.Down(0, at);
        Assert.True(button.Pressed);
        // Moving by 40 is enough for the list to take over the pointer, which releases the button
        // although the finger is still down.
        player.Stage.Pointers.Move(0, at + new Vector2(0, 40));
        Assert.False(button.Pressed);
    }

    [Fact]
    public void Moving_under_the_threshold_is_still_a_click()
    {
        var told = new List<string>();
        player.Show(new Element("thing", Place.Centre(100, 100)) { new Draggable(told) });
        // The way is about 5.4 long, too short to begin a drag.
        player.Drag(new Vector2(320, 568), new Vector2(325, 570));
        Assert.Equal(["down", "up", "click"], told);
    }
}
