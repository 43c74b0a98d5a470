/*
 * Plays the guided tour's overlay on a stage with two buttons and checks what taps do during and
 * after a step. Each test starts a step, lets time pass with Play, taps, and then compares the
 * calls collected in told with the state of the overlay. The constructor gives the first button an
 * ordinary callback, which shows whether a tap reached the button itself or the step.
 */
namespace Quorvel.Pelliwick.Tests.Tour;

using System.Numerics;
using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Controller.UI;

public sealed class OverlayTests : IDisposable
{
    readonly Player player = new();
    readonly List<string> told = [];
    readonly OverlayJogadaGuiadaController tour = TourTemplates.Overlay();
    readonly DefaultButtonTemplate first = Kit.PushButton("First", Place.Centre(200, 0, 0, 200)),
        second = Kit.PushButton("Second", Place.Centre(200, 0, 0, 50));

    public OverlayTests()
    {
        player.Show(new Element("Screen", Place.Fill) { first, second, tour });
        first.Button.OnClickCallback = () => told.Add("first");
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Shows both which elements are on the screen and in what order, so a button put back in the
    /// wrong place or an overlay left behind is noticed.
    /// </summary>
    string Order => string.Join(' ', first.Element.Parent!.Children.Select(static child => child.Name));

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_step_lifts_a_button_and_puts_everything_back(bool copy)
    {
        var place = first.Element.WorldPosition;
        tour.ShowBasicJogadaGuiada(first.Element.WorldCentre, "Tap!");
        tour.SetupObjectClick(first, () => told.Add("step"), instantiate: copy);
        player.Play(0.2);
        // The tap on the second button must do nothing, the first tap on the lifted button runs
        // the step, and the next one reaches its own callback again. The positions are read before
        // any tap, while the step is still showing.
        foreach (var at in (Vector2[])[second.Element.WorldCentre, first.Element.WorldCentre, first.Element.WorldCentre])
            player.Tap(at);
        Assert.Equal(["step", "first"], told);
        Assert.False(tour.Overlay.Active);
        Assert.Equal((place, "First Second OverlayJogadaGuiada Overlay"), (first.Element.WorldPosition, Order));
    }

    [Fact]
    public void The_next_step_can_begin_where_one_ends()
    {
        tour.ShowBasicJogadaGuiada(default, "One", hideHand: true);
        tour.ShowButton(
            new(0, 0.1f),
            new(1, 0.2f),
            "On",
            () =>
            {
                // Begins the next step from inside the button's action. The dismissal that follows
                // the action must not close it, and the old button must be gone.
                tour.ShowBasicJogadaGuiada(default, "Two", hideHand: true);
                tour.SetupClickOnBackground(() => told.Add("end"));
            },
            dismissAfterAction: true
        );
        player.Play(0.2);
        player.Tap(tour.ConfirmButton);
        Assert.Equal((true, "Two", false), (tour.Overlay.Active, tour.BalaoJogadaGuiadaText.Text, tour.BtnContainer.Active));
        player.Tap(new Vector2(20, 1100));
        Assert.Equal((false, "end"), (tour.Overlay.Active, told.Single()));
    }

    [Fact]
    public void The_hand_taps_again_and_again_from_below()
    {
        tour.ShowBasicJogadaGuiada(new(320, 500), "", handRotation: 0);
        player.Play(0.5);
        // After half a second the hand is 35 units lower in Y than its target, 465 against 500; at
        // two seconds it is back within 3 units, so the movement repeats.
        Assert.Equal(
            (320, 465),
            ((int)MathF.Round(tour.ZuboHand.WorldPosition.X), (int)MathF.Round(tour.ZuboHand.WorldPosition.Y))
        );
        player.Play(1.5);
        Assert.InRange(Vector2.Distance(tour.ZuboHand.WorldPosition, new(320, 500)), 0, 3);
    }

    [Fact]
    public void A_step_alone_ends_the_tour()
    {
        tour.Setup(
            first.Element.Parent!,
            first,
            first.Element.WorldCentre,
            Vector2.Zero,
            new(1, 0.2f),
            "Tap!",
            () => told.Add("gone"),
            instantiateCopy: false,
            handRotation: 0
        );
        player.Play(0.2);
        player.Tap(first);
        player.Step();
        // Here a single tap runs the step's action and then the button's own callback, unlike the
        // step set up with SetupObjectClick.
        Assert.Equal(["gone", "first"], told);
        // The tour itself is gone as well, not merely hidden, and the buttons are back in their
        // order.
        Assert.Equal((false, "First Second"), (tour.Exists, Order));
    }
}
