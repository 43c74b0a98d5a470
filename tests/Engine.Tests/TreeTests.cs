/*
 * Checks the life of elements and components: the order of their calls, what holds at once and
 * what waits for a frame, and how places, routines and sleep behave. Most tests hang Witness
 * components into a tree; these write each call into a shared list, which is then compared as a
 * whole, so an extra or missing call fails too. Adding to a live tree creates and enables at once,
 * while starting and updating wait for Step. Show has already run a frame when it returns.
 */
namespace Quorvel.Engine.Tests;

public sealed class TreeTests : IDisposable
{
    readonly Player player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Its three hooks let a test act from inside a call. AtCreation and AtStart differ in order:
    /// the first runs before its line is written, the second after, so what AtCreation sets off
    /// comes earlier in the list than the witness itself.
    /// </summary>
    sealed class Witness(string name, List<string> told) : Component
    {
        public Action? AtStart { get; init; }

        public Action<Witness>? AtCreation { get; init; }

        public Action<Witness>? AtEnd { get; init; }

        protected override void Created()
        {
            AtCreation?.Invoke(this);
            told.Add(name + " created");
        }

        protected override void Enabled() => told.Add(name + " enabled");

        protected override void Started()
        {
            told.Add(name + " started");
            AtStart?.Invoke();
        }

        protected override void Update() => told.Add(name + " update");

        protected override void LateUpdate() => told.Add(name + " late");

        protected override void Disabled() => told.Add(name + " disabled");

        protected override void Destroyed()
        {
            told.Add(name + " destroyed");
            AtEnd?.Invoke(this);
        }
    }

    [Fact]
    public void Every_component_of_a_scene_is_created_before_one_is_enabled_and_all_before_one_starts()
    {
        var told = new List<string>();
        player.Stage.Root.Add(
            new Element("scene")
            {
                new Witness("a", told),
                new Element("child") { new Witness("b", told) },
            }
        );
        Assert.Equal(["a created", "b created", "a enabled", "b enabled"], told);

        told.Clear();
        // Start, update and late update each go through the whole tree before the next begins,
        // parent before child.
        player.Step();
        Assert.Equal(["a started", "b started", "a update", "b update", "a late", "b late"], told);
    }

    [Fact]
    public void A_component_can_remove_itself_or_add_others_while_it_is_created()
    {
        var told = new List<string>();
        player.Stage.Root.Add(
            new Element("scene")
            {
                new Witness("maker", told) { AtCreation = maker => maker.Element.Add(new Witness("made", told)) },
                new Witness("guest", told) { AtCreation = static guest => guest.Remove() },
                new Witness("last", told),
            }
        );
        // The component made by maker is complete before maker goes on. The guest is destroyed
        // without being enabled, and its own line comes last because the hook runs first. The
        // removal does not make the walk skip the last one.
        Assert.Equal(
            [
                "made created",
                "made enabled",
                "maker created",
                "guest destroyed",
                "guest created",
                "last created",
                "maker enabled",
                "last enabled",
            ],
            told
        );
    }

    [Fact]
    public void What_a_tween_makes_has_started_before_it_is_drawn()
    {
        var told = new List<string>();
        var scene = player.Show(new Element("scene"));
        // The sequence adds the component in the course of the frame. It is started in that same
        // frame but gets no update, as the list below shows.
        new Sequence().Call(() => scene.Add(new Witness("late", told)));
        player.Step();
        Assert.Equal(["late created", "late enabled", "late started"], told);
    }

    [Fact]
    public void A_component_below_a_switched_off_element_is_created_when_it_is_switched_on_and_started_once()
    {
        var told = new List<string>();
        var hidden = new Element("hidden") { new Witness("a", told) };
        hidden.Active = false;
        player.Show(hidden);
        Assert.Empty(told);

        // On and off again without a frame: it is created and enabled but must not be started,
        // since it is off when the step comes.
        hidden.Active = true;
        hidden.Active = false;
        player.Step();
        // Enabled a second time but not created again; only now does it start.
        hidden.Active = true;
        player.Step();
        Assert.Equal(["a created", "a enabled", "a disabled", "a enabled", "a started", "a update", "a late"], told);
    }

    [Fact]
    public void What_was_destroyed_cannot_be_carried_elsewhere()
    {
        var (gone, holder) = (new Element("Gone"), new Element("Holder"));
        player.Stage.Root.Add([gone, holder]);
        gone.Destroy();
        // The element is already gone, so this must neither throw nor put it below the holder.
        gone.SetParent(holder, keepPlace: false);
        holder.DestroyChildren();
        Assert.Empty(holder.Children);
    }

    [Fact]
    public void A_destroyed_element_is_gone_at_once_and_buried_at_the_end_of_the_frame()
    {
        var told = new List<string>();
        // The hook uses the stage during the burial, so a component must still reach it in its
        // Destroyed call.
        var doomed = new Element("doomed") { new Witness("a", told) { AtEnd = static one => one.Stage.Redraw() } };
        var stayed = new Element("stayed");
        var parent = player.Show(new Element("parent") { doomed, stayed });
        told.Clear();

        doomed.Destroy();
        Assert.False(doomed.Exists);
        Assert.Equal([stayed], parent.Children);
        // Disabled is told within the call to Destroy; Destroyed follows with the end of the next
        // step, and there is no update in between.
        Assert.Equal(["a disabled"], told);
        player.Step();
        Assert.Equal(["a disabled", "a destroyed"], told);
    }

    [Fact]
    public void An_exception_in_one_component_is_told_with_its_path_and_the_others_go_on()
    {
        var told = new List<string>();
        player.Show(
            new Element("scene")
            {
                new Witness("bad", told) { AtStart = () => throw new InvalidOperationException("oops") },
                new Witness("good", told),
            }
        );
        Assert.Contains("good update", told);
        // The player keeps the fault until it is taken, and one fault means that bad failed once.
        // Its text names the way from the root down to the element.
        Assert.Contains("Root/scene", Assert.Single(player.TakeFaults()));
    }

    [Fact]
    public void An_element_cannot_stand_in_two_places()
    {
        var once = new Element("once");
        _ = new Element("first") { once };
        // The braces call Add, which refuses an element that already has a parent.
        Assert.Throws<InvalidOperationException>(() => new Element("second") { once });
    }

    [Fact]
    public void Places_follow_anchors_pivots_scales_and_turns()
    {
        var child = new Element("child", Place.At(10, 20, 30, 40));
        var parent = new Element("parent", Place.Centre(200, 100)) { child };
        player.Show(parent);
        // The child is placed from the upper left corner of its parent: its middle is 10 + 15 = 25
        // to the right and 20 + 20 = 40 down.
        Assert.Equal(new Vector2(320 - 100 + 25, 568 + 50 - 40), child.WorldPosition);

        // Moving the lower left corner from (10, -60) to (0, -100) leaves the upper right one at
        // (40, -20), so the size grows to 40 x 80.
        child.OffsetMin = new(0, -100);
        Assert.Equal((new Vector2(40, 80), new Vector2(40, -20)), (child.Size, child.OffsetMax));

        parent.Angle = 90;
        parent.Scale = new(2);
        // The child's middle is now 80 left of and 10 below that of the parent. A quarter turn
        // makes this 10 right and 80 down, and the scale doubles it to 20 and 160.
        Close(new(320 + 2 * (60 - 50), 568 + 2 * (20 - 100)), child.WorldPosition);

        var before = child.WorldPosition;
        (child.AnchorMin, child.AnchorMax, child.Size) = (Vector2.Zero, Vector2.One, new(40, 80));
        // The new anchors have moved the child, so it is put back to where it stood. This also
        // tests writing a world position through a turned and scaled parent.
        child.WorldPosition = before;
        child.SetParent(player.Stage.Root, keepPlace: true);
        Close(before, child.WorldPosition);
        // Keeping the place means that the child takes over the scale and angle it used to get
        // from its parent, while its size stays.
        Assert.Equal((new Vector2(2), 90f, new Vector2(40, 80)), (child.Scale, child.Angle, child.Size));

        static void Close(Vector2 expected, Vector2 actual) =>
            Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"{expected} is not {actual}");
    }

    [Fact]
    public void Routines_run_to_their_first_wait_at_once_and_end_when_their_element_is_switched_off()
    {
        var told = new List<string>();
        // The host gets a list of its own, so that its calls do not mix with what the routines
        // tell.
        var host = new Witness("host", []);
        player.Show(new Element("scene") { host });
        var inner = host.Run(Steps("inner", Wait.Seconds(0.5)));
        host.Run(Steps("outer", Wait.For(inner)));
        host.Run(Steps("real", Wait.RealSeconds(0.2)));
        Assert.Equal(["inner 1", "outer 1", "real 1"], told);

        // At speed 0 game time stands still, so only the wait in real seconds ends.
        player.Stage.Time.Speed = 0;
        player.Play(1);
        Assert.Equal("real 2", told.Last());
        player.Stage.Time.Speed = 1;
        player.Play(0.6);
        // Four lines were there before. The inner one ends first, and the outer one, which waits
        // for it, follows within the same 0.6 seconds.
        Assert.Equal(["inner 2", "outer 2"], told.Skip(4));

        host.Run(Steps("never", Wait.Frame));
        // Switching off ends the routine for good; switching on again does not take it up.
        host.Element.Active = false;
        host.Element.Active = true;
        player.Step(3);
        Assert.Equal("never 1", told.Last());

        host.Element.Active = false;
        // A routine started on a switched off element still runs to its first wait, but must not
        // go on once the element is destroyed.
        host.Run(Steps("ghost", Wait.Seconds(0.1)));
        host.Element.Destroy();
        player.Play(0.5);
        Assert.Equal("ghost 1", told.Last());

        IEnumerator<Wait> Steps(string name, Wait wait)
        {
            told.Add(name + " 1");
            yield return wait;
            told.Add(name + " 2");
        }
    }

    [Fact]
    public void The_loop_may_sleep_when_nothing_moves_and_until_a_routine_is_due()
    {
        var host = new TouchArea();
        player.Show(new Element("scene") { host });
        // Everything has to be drawn once first, since a change that is not yet drawn allows no
        // sleep, as the last check shows.
        player.Picture().Dispose();
        Assert.Equal(double.PositiveInfinity, player.Stage.SecondsToSleep());

        host.Run(Later());
        // The time until the routine is due sets the limit, less what has passed since it began to
        // wait.
        Assert.InRange(player.Stage.SecondsToSleep(), 4.9, 5);
        host.Element.X = 3;
        Assert.Equal(0, player.Stage.SecondsToSleep());

        static IEnumerator<Wait> Later()
        {
            yield return Wait.Seconds(5);
        }
    }
}
