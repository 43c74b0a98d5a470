/*
 * Plays motions on a figure and checks bone positions, events and colours at chosen moments. Data
 * is shared by the tests, while the player, the figure and the list of events are new for each,
 * and the constructor joins them before the test runs. Time moves on through the player, so
 * expected values follow from the key times in Data.
 */
namespace Quorvel.Engine.Tests;

using SkiaSharp;

public sealed class FigureTests : IDisposable
{
    /// <summary>
    /// The jump is at 100 after 0.5 seconds, where it tells "top", and back at 0 after 1. The open
    /// motion swaps the lid's picture at 0.25.
    /// </summary>
    static readonly FigureData Data = new FigureData(
        "chest-closed",
        ["chest-open"],
        new Motion("jump", 1).Up("root", (0, 0), (0.5f, 100), (1, 0)).Tell(0.5f, "top"),
        new Motion("rest", 2).Turn("lid", (0, 10)),
        new Motion("open", 0.5f).Look("lid", (0.25f, "chest-open"))
    ).WithSkin("other", ("chest-closed", "chest-open"));

    readonly Player player = new();
    readonly Figure figure = new(Data);
    readonly List<string> told = [];

    public FigureTests()
    {
        figure.Told += told.Add;
        player.Show(new Element("figure", Place.Centre(260, 260)) { figure });
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void Animations_play_one_behind_the_other_and_tell_of_events_and_ends()
    {
        var start = figure.BonePosition("lock");
        figure.Play("jump").Completed += () => told.Add("jumped");
        figure.Queue("rest", loop: true).Completed += () => told.Add("rested");
        player.Play(0.5);
        Assert.Equal(start.Y + 100, figure.BonePosition("lock").Y, 2f);
        // This makes 5.1 seconds in all: the jump ends at 1 and the looping rest, 2 seconds long,
        // completes at 3 and at 5.
        player.Play(4.6);
        Assert.Equal(["top", "jumped", "rested", "rested"], told);
        Assert.Equal("rest", figure.Current()!.Name);
        Assert.Equal(start.Y, figure.BonePosition("lock").Y, 0.5f);

        figure.ClearTracks();
        player.Picture().Dispose();
        // Without tracks, and with the last change drawn, nothing is due, so the wait has no end.
        Assert.Equal(double.PositiveInfinity, player.Stage.SecondsToSleep());
    }

    [Fact]
    public void A_time_scale_of_nothing_holds_the_first_pose_until_it_is_lifted()
    {
        var start = figure.BonePosition("lock");
        figure.Play("jump");
        figure.TimeScale = 0;
        player.Play(1);
        Assert.Equal(start, figure.BonePosition("lock"));
        figure.TimeScale = 1;
        // Half a second reaches the top, so the second spent at a scale of 0 did not count.
        player.Play(0.5);
        Assert.Equal(start.Y + 100, figure.BonePosition("lock").Y, 2f);
    }

    [Fact]
    public void A_mix_leads_from_one_pose_to_the_next_and_without_one_it_jumps()
    {
        var start = figure.BonePosition("lock");
        figure.Mixes = new Dictionary<(string, string), float> { [("jump", "rest")] = 0.4f };
        figure.Play("jump");
        player.Play(0.5);
        figure.Play("rest");
        // Half of the 0.4 second mix has passed, so about half of the height of 100 is left.
        player.Play(0.2);
        Assert.InRange(figure.BonePosition("lock").Y - start.Y, 40, 60);
        // Mixes are looked up by from and to. There is none from rest to jump, so the first pose
        // comes at once.
        figure.Play("jump");
        player.Step();
        Assert.InRange(figure.BonePosition("lock").Y - start.Y, 0, 5);
    }

    [Fact]
    public void Parts_of_another_drawing_come_by_motion_or_by_skin()
    {
        var inside = new Vector2(320, 568 + 50);
        var closed = player.ColourAt(inside);
        figure.Play("open").Completed += figure.ClearTracks;
        player.Play(1);
        var open = player.ColourAt(inside);
        Assert.NotEqual(closed, open);
        // The swapped lid outlasts ClearTracks. Without this reset, the check of the skin would
        // pass on what the motion left behind.
        figure.ToSetupPose();
        figure.Skin = "other";
        Assert.NotEqual(closed, player.ColourAt(inside));
        figure.Skin = null;
        Assert.Equal(closed, player.ColourAt(inside));
    }

    [Fact]
    public void Moving_a_figure_allocates_nothing()
    {
        figure.Play("jump", loop: true);
        // A first round gives the list of events its storage, so adding to it during the 100
        // measured frames, one more loop, needs no new memory.
        player.Play(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            player.Stage.Frame(0.01);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void A_figure_whose_files_are_missing_still_plays_to_the_end()
    {
        var lost = new Figure(new FigureData("lost", null, new Motion("jump", 1).Up("root", (0, 0), (1, 100)).Tell(0.5f, "top")));
        lost.Told += told.Add;
        figure.Element.Add(lost);
        lost.Play("jump").Completed += () => told.Add("jumped");
        player.Play(1.1);
        Assert.Equal(["top", "jumped"], told);
        Assert.True(float.IsFinite(lost.BonePosition("lock").X));
    }

    /// <summary>
    /// The name is checked while the data is built, before a figure exists to play it.
    /// </summary>
    [Fact]
    public void A_motion_that_names_a_missing_part_is_refused_at_once() =>
        Assert.Throws<KeyNotFoundException>(() =>
            new FigureData("chest-closed", null, new Motion("slip", 1).Turn("lidd", (0, 1)))
        );
}
