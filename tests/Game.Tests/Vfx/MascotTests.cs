/*
 * Follows the mascot's motions through taps and calls, with a figure made only of named motions
 * that last one second each. Show puts the figure, its button and the animation on the stage, and
 * each test then reads the name of the current motion through Now. Waits slightly longer than a
 * second let a motion run out, so what follows it can be checked.
 */
namespace Quorvel.Pelliwick.Tests.Vfx;

using Quorvel.Pelliwick.Vfx;
using Player = Quorvel.Engine.Player;

public sealed class MascotTests : IDisposable
{
    static readonly string[] Silly = ["01_holograma_lingua", "01_holograma_uou"];

    static readonly FigureData Data = new(
        "zubo",
        null,
        [
            .. new[] { "loop_respirar", "jogada_guiada", "modal_entrada_portal", "modal_puzzle_complete" }
                .Concat(Silly)
                .Select(static name => new Motion(name, 1)),
        ]
    );

    readonly Player player = new();
    readonly Figure figure = new(Data);
    readonly Clickable button = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The figure and the button are fields shared by the whole test, so call this once per test.
    /// </summary>
    ZuboSpineAnimation Show(bool home)
    {
        var zubo = new ZuboSpineAnimation
        {
            HomeAnimation = home,
            SkeletonView = figure,
            Button = button,
            IdleBreakdownAnimations = [.. Silly],
        };
        player.Show(new Element("Zubo", Place.Centre(260, 320)) { figure, button, zubo });
        return zubo;
    }

    string Now => figure.Current()!.Name;

    [Fact]
    public void At_home_he_answers_a_tap_when_he_is_done_with_the_last_one()
    {
        Show(home: true).PlayHomeAnimation();
        player.Play(1);
        Assert.Equal("loop_respirar", Now);
        player.Tap("Zubo");
        // Which of the two comes first is left open, so it is noted and the later checks are made
        // relative to it.
        var first = Now;
        Assert.Contains(first, Silly);
        player.Play(0.5);
        player.Tap("Zubo");
        // A tap in the middle of a motion is ignored; the same motion goes on.
        Assert.Equal(first, Now);
        player.Play(0.7);
        Assert.Equal("loop_respirar", Now);
        player.Tap("Zubo");
        // The other motion has to come before the first may repeat, so with two of them the taps
        // alternate.
        Assert.Equal(Silly.Except([first]).Single(), Now);
        player.Play(1.2);
        player.Tap("Zubo");
        Assert.Equal(first, Now);
    }

    [Fact]
    public void Whoever_interrupts_him_can_send_him_home_again()
    {
        var zubo = Show(home: true);
        zubo.PlayHomeAnimation();
        player.Tap("Zubo");
        zubo.PlayPuzzleComplete();
        Assert.Equal("modal_puzzle_complete", Now);
        player.Play(1.2);
        // After the interruption he goes on to the guide's motion rather than the breathing loop,
        // and only PlayHomeAnimation makes him answer taps again.
        Assert.Equal("jogada_guiada", Now);
        zubo.PlayHomeAnimation();
        player.Tap("Zubo");
        Assert.Contains(Now, Silly);
    }

    [Fact]
    public void As_a_guide_he_waits_at_the_portal_until_the_tour_begins()
    {
        var zubo = Show(home: false);
        zubo.PrepareJogadaGuiada();
        player.Play(3);
        // Three seconds are well beyond the motion's length, so he stays in it until
        // PlayJogadaGuiada is called.
        Assert.Equal("modal_entrada_portal", Now);
        zubo.PlayJogadaGuiada();
        player.Play(1.2);
        Assert.Equal("jogada_guiada", Now);
    }
}
