namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>The caterpillar writes a whole answer.</summary>
public sealed class PowerupAnswerController : PowerUpController
{
    static readonly SoundClip ActionSound = SoundManager.Effect("power_up_lands"),
        WritingSound = SoundManager.Effect("reveal_word");

    public override PowerupType Type => PowerupType.REVEAL_WORD;

    public override string InstructionText => "reveal_word_tutorial_text";

    public override string TooltipText => "reveal_word_tooltip";

    public override bool FindPowerupDropListener(Element target)
    {
        if (target.Get<IPowerupRevealWordDropListener>() is not { } listener)
            return false;
        listener.OnPowerupDrop(this);
        return true;
    }

    /// <summary>Runs to the beginning of the row and creeps along it.</summary>
    /// <param name="eventCallback">It leaves the first cell.</param>
    public void AnimateAction(Action eventCallback, Action onComplete, CifraController cifraController)
    {
        var cells = cifraController.SlotsControllers;
        SoundManager.Instance?.PlaySound(ActionSound);
        Fly(Beside(cells[0], -1), 0.2667).With(Ease.OutQuart);
        Act(
            () =>
            {
                SoundManager.Instance?.PlaySound(WritingSound);
                eventCallback();
                Fly(Beside(cells[^1], 1), 1.3666).With(Ease.OutQuart);
            },
            onComplete
        );
    }

    /// <summary>A little outside the cell, so that its letter can be seen.</summary>
    static Vector2 Beside(SlotController cell, float side) =>
        cell.Element.WorldCentre + new Vector2(side * cell.Element.Width / 4.5f, 0) * cell.Element.WorldScale;
}
