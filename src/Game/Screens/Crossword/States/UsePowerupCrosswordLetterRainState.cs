/*
 * Plays the power-up that reveals letters in many cells. It belongs to no single clue or cell, so
 * the base gets null and a zero vector. Land draws each letter and the clues it settles, and the
 * state pops when both the letters and the cloud are done.
 */
namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

/// <summary>The cloud rains letters all over the board.</summary>
public sealed class UsePowerupCrosswordLetterRainState(CrosswordGameplayStateContext context, BasePowerupController powerup)
    : UsePowerupCrosswordState(context, powerup, null, Vector2.Zero)
{
    protected override void AnimatePowerupAction(IUsePowerupCrosswordResult result, bool paysWithCoins)
    {
        var letters = ((IUsePowerupCrosswordLetterRainResult)result).SlotsReveladosResults;
        // Two animations end in either order, and each sets its own flag.
        var (fallen, rested) = (false, false);
        Powerup.AnimateUseAction(
            Board.GridRect.WorldCentre,
            paysWithCoins,
            () => Screen.AnimarPropagacaoPowerupChuva(Powerup.Element.WorldCentre, letters, Land, () => End(ref fallen)),
            () => End(ref rested)
        );

        // The cloud is at home again and the last letter in its cell.
        void End(ref bool one)
        {
            one = true;
            // If the cloud is home first, rested is true but fallen is not, and nothing happens;
            // the last letter then makes both true and pops.
            if (fallen && rested)
                IfStillHere(Manager.PopState)();
        }
    }

    void Land(IRevelarSlotResult letter)
    {
        var cell = letter.SlotRevelado.Coordinates;
        Board.UpdateUI(cell);
        // Clues without a result are null and fall out in OfType; the clue in the typing direction
        // comes first, as false sorts before true.
        foreach (
            var clue in new[] { letter.ValidarCifraAcrossResult, letter.ValidarCifraDownResult }
                .OfType<IValidarCifraResult>()
                .OrderBy(clue => clue.CifraValidada.CifraTransform.Direction != Puzzle.CurrentDirection)
        )
        {
            var view = Board.GetCifraController(clue.CifraValidada.CifraTransform);
            // A typo is only redrawn here, without its animation.
            if (clue.EstadoDaResposta == EstadoDaResposta.Typo)
                view.UpdateUI();
            else
                ShowVerdict(clue, cell, [], view.UpdateUI);
        }
    }
}
