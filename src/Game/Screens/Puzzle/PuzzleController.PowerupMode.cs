namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Vfx;

// While a power-up is held the rows stand out, and a tip tells where to drop it. One that was only tapped waits for a second tap
// on its place.
public sealed partial class PuzzleController
{
    const float Dark = 0.6f;
    const double TipTime = 0.5,
        DarkTime = 0.25;

    Tween? powerupMode;

    public required PowerupDureController DurePowerupController { get; init; }

    public required PowerupRainController PowerupRainController { get; init; }

    public required PowerupAnagramController PowerupAnagramController { get; init; }

    public required PowerupAnswerController PowerupAnswerController { get; init; }

    public required Box BoardShadow { get; init; }

    public required Box KeyboardShadow { get; init; }

    public HeaderTipController HeaderTipController { get; private set; } = null!;

    /// <summary>Was tapped, and goes where the next tap leads it.</summary>
    public PowerUpController? ChosenPowerup { get; private set; }

    public IPowerupServices Powerups => Services.Powerups;

    public bool IsInputBlocked => Scene.IsInputBlocked;

    PowerUpController[] PowerupButtons =>
        UseAsianLayout
            ? [DurePowerupController]
            : [DurePowerupController, PowerupRainController, PowerupAnagramController, PowerupAnswerController];

    /// <summary>After a dialog in which the player may have got some.</summary>
    public void UpdatePowerUpDisplays()
    {
        foreach (var powerup in PowerupButtons)
            powerup.UpdateAmount();
    }

    /// <summary>After a puzzle was solved elsewhere.</summary>
    public void UpdatePuzzlesLeftText()
    {
        foreach (var powerup in PowerupButtons)
            powerup.UpdatePuzzleLeftToUnlock();
    }

    public void OnPowerupPointerDown(PowerUpController powerupController)
    {
        HidePowerUpTooltip();
        if (ChosenPowerup != powerupController)
            ChosenPowerup = null;
        HeaderTipController.ChangeContent(
            Localizable.GetTranslation(powerupController.TooltipText),
            powerupController.IdleSprite
        );
        SetPowerupMode(true);
    }

    public void OnPowerupPointerUp(PowerUpController powerupController)
    {
        RainHover(false);
        discardIdleTimer = true;
        ChosenPowerup = powerupController.ActuallyDragging || ChosenPowerup == powerupController ? null : powerupController;
        if (ChosenPowerup is null)
            SetPowerupMode(false);
    }

    /// <summary>The power-up that is over the board with this pointer, or would come to it.</summary>
    public PowerUpController? PowerupOf(PointerEvent pointer) => pointer.Dragged?.Get<PowerUpController>() ?? ChosenPowerup;

    /// <summary>The player did something else after the tap.</summary>
    public void ForgetChosenPowerup()
    {
        if (ChosenPowerup is null)
            return;
        ChosenPowerup = null;
        DurePowerupController.SetRingVfxActive(false);
        SetPowerupMode(false);
        RainHover(false);
    }

    public void RainHover(bool enter)
    {
        foreach (var row in CifraControllers)
        foreach (var cell in row.SlotsControllers)
            if (enter)
                cell.OnRainHover();
            else
                cell.UpdateUI();
    }

    /// <summary>The game is paused: whatever was held is back home.</summary>
    public void OnPause()
    {
        if (IsInputBlocked)
            return;
        ForgetChosenPowerup();
        SetPowerupMode(false);
        foreach (var powerup in PowerupButtons)
            if (!powerup.AtHome)
                powerup.Resetar(false);
        RainHover(false);
    }

    void SetupPowerup()
    {
        HeaderTipController = Scene.PuzzleAssistantHolder.Make(PowerupTemplates.HeaderTip);
        var config = Powerups.GetConfig();
        foreach (
            var powerup in new PowerUpController[]
            {
                DurePowerupController,
                PowerupRainController,
                PowerupAnagramController,
                PowerupAnswerController,
            }
        )
        {
            powerup.PowerupContainerController.Element.Active = !UseAsianLayout || powerup == DurePowerupController;
            powerup.Setup(this, config.GetConfig(powerup.Type), Scene.PuzzleAssistantHolder);
        }
    }

    /// <summary>Takes the chosen power-up to a cell.</summary>
    /// <returns>False when there is none.</returns>
    bool SendChosen(SlotController cell)
    {
        if (ChosenPowerup is not { } chosen)
            return false;
        ForgetChosenPowerup();
        var token = BlockInput();
        chosen.SendTo(cell.Element.WorldCentre, () => UnblockInput(token));
        return true;
    }

    void SetPowerupMode(bool on)
    {
        if (UseAsianLayout)
            return;
        VfxUtils.KillTween(powerupMode);
        var dark = on ? Dark : 0;
        powerupMode = new Sequence()
            .Insert(
                0,
                HeaderTipController
                    .Element.MoveYTo(on ? 0 : PowerupTemplates.TipHeight, TipTime)
                    .With(on ? Ease.OutBackBy(1) : Ease.InQuad)
            )
            .Insert(0, BoardShadow.FadeTo(dark, DarkTime))
            .Insert(0, KeyboardShadow.FadeTo(dark, DarkTime));
    }
}
