/*
 * Lets the player use a newly unlocked power-up on the real board, with this class standing
 * between the two. Begin registers itself as Board.PowerupTour, plays the unlock animation and
 * then calls StepUsePowerup, which moves the power-up into the overlay and takes over its events.
 * DidUsePowerup gives it back to the board. For ANAGRAM the tour then waits for
 * DidUseAnagramPowerup, which explains the keyboard; for other types it ends at once.
 */
namespace Quorvel.Pelliwick.Controller.JogadaGuiada;

using Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>Presents a new power-up, and lets the player try it for nothing.</summary>
public sealed class JogadaGuiadaPowerupController : BackableBehaviour, IPowerupTour, IPowerupEventHandler
{
    /// <summary>
    /// Set by StepUsePowerup and read by DidUsePowerup, so a use must not be reported before the
    /// unlock animation is over.
    /// </summary>
    Element home = null!;

    public required OverlayJogadaGuiadaController Overlay { get; init; }

    public required PuzzleController Board { get; init; }

    public required PowerUpController PowerupController { get; init; }

    public override ContextPriority Priority => ContextPriority.INTERNAL;

    public override void OnBack() { }

    public void Begin(Element showHolder)
    {
        Show();
        Board.PowerupTour = this;
        PowerupController.AnimateUnlock(showHolder.Make(PowerupTemplates.Unlock), makeReady =>
        {
            makeReady();
            StepUsePowerup();
        });
    }

    public void DidUsePowerup()
    {
        PowerupController.SetEventHandler(Board);
        PowerupController.SetMainParent(home);
        // Moved out before the overlay cleans up, because the clean-up destroys place, which
        // served as its main parent during the step.
        PowerupController.Element.SetParent(PowerupController.PuzzleAssistantHolder, keepPlace: true);
        if (PowerupController.Type == PowerupType.ANAGRAM)
            Overlay.CompleteAndCleanUp(static () => { });
        else
            Finish();
    }

    public void DidUseAnagramPowerup()
    {
        SetSeen(true);
        Overlay.ShowBasicJogadaGuiada(
            default,
            Localizable.GetTranslation("anagram_keyboard_highlight_text_1"),
            Overlay.Element,
            hideHand: true
        );
        Overlay.SetupBalaoAnchors(new(0.05f, 0.44f), new(0.95f, 0.56f));
        Overlay.HighlightObject(Board.Keyboard);
        Overlay.ShowButton(
            new(0.24f, 0.33f),
            new(0.76f, 0.41f),
            Localizable.GetTranslation("anagram_keyboard_highlight_btn"),
            () =>
            {
                Board.PowerupTour = null;
                Finish();
            },
            dismissAfterAction: true
        );
    }

    public void OnPowerupPointerDown(PowerUpController powerupController)
    {
        Board.OnPowerupPointerDown(powerupController);
        // The overlay turns invisible and stops catching touches while the power-up is held, which
        // leaves the board in view; OnPowerupPointerUp undoes both.
        SetSeen(false);
    }

    public void OnPowerupPointerUp(PowerUpController powerupController)
    {
        Board.OnPowerupPointerUp(powerupController);
        // The board's handler runs first, and a choice it may have made is then dropped; a tap
        // sends the power-up to the next open cell instead.
        Board.ForgetChosenPowerup();
        SetSeen(true);
        // Who cannot drag it taps it: it finds its way by itself.
        if (!powerupController.ActuallyDragging)
            this.RunDelayed(0, () => powerupController.SendTo(Board.NextOpenCell.Element.WorldCentre, static () => { }));
    }

    void StepUsePowerup()
    {
        const float Below = 30;
        home = PowerupController.MainParent;
        var frame = PowerupController.PowerupContainerController.Element;
        // The point shown lies 30 units below the centre of home, scaled with it: at a world scale
        // of 0.5 that is 15.
        Overlay.ShowBasicJogadaGuiada(
            home.WorldCentre - new Vector2(0, Below) * home.WorldScale,
            $"{Localizable.GetTranslation(PowerupController.InstructionText)}\n"
                + $"{Localizable.GetTranslation("try_now_tutorial_text")}",
            Overlay.Element
        );
        Overlay.SetupBalaoAnchors(new(0.05f, 0.52f), new(0.95f, 0.72f));
        Overlay.HighlightObject(frame);
        var place = new Element("PowerupPlace", Place.Centre(home.Width, home.Height));
        Overlay.Overlay.Add(place);
        place.WorldPosition = home.WorldCentre;
        Overlay.CleanUpActions.Add(place.Destroy);
        PowerupController.SetMainParent(place);
        PowerupController.SetEventHandler(this);
        Overlay.ZuboHand.ToFront();
    }

    void SetSeen(bool seen)
    {
        Overlay.OverlayCanvasGroup.Alpha = seen ? 1 : 0;
        Overlay.OverlayCanvasGroup.CatchesTouches = seen;
    }

    void Finish()
    {
        Hide();
        Overlay.HideAndDestroy(null);
    }
}
