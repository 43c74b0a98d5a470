/*
 * Chooses and runs the guided tours and the hint about the arrow to the next clue. ChooseTour
 * needs a board that is already set up; the action it returns is run when the screen is ready, in
 * place of Begin. Tours are built through Tour, which lays an overlay on the canvas and puts the
 * tour's component in it. PlayerService keeps what has been completed, and those marks decide what
 * is still due. ShowNextCifraArrow works apart from this choice and watches the player's progress
 * over time.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Device = Quorvel.Pelliwick.Util.Device;

// What is explained on which puzzle.
public sealed partial class PuzzleSceneController
{
    /// <summary>
    /// These are compared with the player's progress number, not with a place in a group. The arrow
    /// range includes both ends.
    /// </summary>
    const int MainWordPuzzle = 11,
        ReportWordPuzzle = 52,
        FirstArrowPuzzle = 2,
        LastArrowPuzzle = 5;

    /// <summary>
    /// The order is the priority: when several power-ups are due, the first one here is presented.
    /// </summary>
    static readonly PowerupType[] PresentedPowerups = [PowerupType.LETTERS_RAIN, PowerupType.ANAGRAM, PowerupType.REVEAL_WORD];

    /// <summary>Prepares the tour that is due on this puzzle.</summary>
    /// <returns>Begins it, once the screen can be seen; null when there is none.</returns>
    Action? ChooseTour(int numeroDoPuzzle)
    {
        // The first matching case wins, so a puzzle gets one tour at most. Some branches build
        // their overlay right away, so call this only when the result will be run.
        var device = PlayerService.GetDevice();
        if (PuzzleController.IsFirstPuzzle && !device.JogadaGuiadaCompleted)
            return PrepareFirstTour();
        // Indices count from 0, so this is the second puzzle in the first group of world 1, and
        // only in the tablet layout.
        if (
            PuzzleController
                is { UseTabletLayout: true, PuzzleType: PuzzleType.MAP, Mundo.Numero: 1, IndiceDoGrupo: 0, IndiceDaFase: 1 }
            && !device.JogadaGuiadaHintZoomCompleted
        )
            return ShowHintZoomTour;
        if (numeroDoPuzzle == ReportWordPuzzle && !device.JogadaGuiadaReportWordsCompleted)
            return ShowReportWordTour;
        // The first tour has spoken of it already, unless it was on another device.
        if (
            numeroDoPuzzle == MainWordPuzzle
            && !PuzzleController.UseAsianLayout
            && device is { JogadaGuiadaPalavraMaeCompleted: false, JogadaGuiadaCompleted: false }
        )
            return ShowMainWordTour;
        return PuzzleController.UseAsianLayout ? null : FindPowerupTour(numeroDoPuzzle);
    }

    Action PrepareFirstTour()
    {
        // Built and set up now, while only Begin waits for the screen to be ready. The main word
        // is explained as part of this tour only in a secret message.
        var tour = Tour(overlay => new JogadaGuiadaController
        {
            Overlay = overlay,
            Board = PuzzleController,
            Scene = this,
            Coins = MenuTopController.CoinsHolderRect,
            OnCompleteTourFinish = PlayerService.CompletarJogadaGuiada,
            MainWordTour =
                SceneData.PuzzleType == PuzzleType.SECRET_MESSAGE ? then => StartMainWordTour(secretMessage: true, then) : null,
        });
        tour.Setup();
        return tour.Begin;
    }

    void ShowHintZoomTour() =>
        Tour(overlay => new HintZoomController
            {
                Overlay = overlay,
                HighlightedQuestion = PuzzleController.CifraControllers[0].Question!,
            })
            .BeginHintZoomTour();

    void ShowReportWordTour()
    {
        // The menu has to be open first, because the guide points at a button inside it. The tour
        // is marked as done once started, so leaving halfway doesn't bring it back.
        OptionsMenu.Show();
        Tour(static overlay => new JogadaGuiadaReportWordController { Overlay = overlay }).StartGuide(OptionsMenu.ReportWordBtn!);
        PlayerService.CompletarJogadaGuiadaReportWords();
    }

    void ShowMainWordTour()
    {
        // StartMainWordTour takes the selection away, so the callback selects the first empty clue
        // again and tells the board.
        StartMainWordTour(secretMessage: false, () =>
        {
            PuzzleController.Puzzle.SelecionarPrimeiraCifraVazia(true);
            PuzzleController.OnCifraSelected(null);
        });
        PlayerService.CompletarJogadaGuiadaPalavraMae();
    }

    void StartMainWordTour(bool secretMessage, Action? then)
    {
        // A selected clue would hide the blue of its cell.
        PuzzleController.Puzzle.RemoverSelecao();
        Tour(overlay => new JogadaGuiadaPalavraMaeController { Overlay = overlay, MainWordLine = PuzzleController.MainWordLine })
            .StartGuide(PuzzleController.SlotsDaRespostaPrincipalControllers, secretMessage, then);
    }

    Action? FindPowerupTour(int numeroDoPuzzle)
    {
        var offset = PowerupService.GetUnlockOffset();
        // Takes the first power-up whose tour hasn't been completed and that is available at this
        // puzzle number with the given offset.
        var due = PresentedPowerups.FirstOrDefault(type =>
            !PlayerService.CompletedJogadaGuiada(type)
            && PowerupService
                .GetConfig()
                .GetPowerupAvailable(numeroDoPuzzle, UserDefaultsService.GetMultiPowerupEnableProgress(), type, offset)
        );
        // FirstOrDefault gives the enum's zero value when nothing is due, so no presented power-up
        // may have that value.
        if (due == default)
            return null;
        // In this case the board only refreshes its text of puzzles left, and the null lets the
        // puzzle begin without a tour.
        if (PowerupService.CheckIfJogadaGuiadaAtrasadaPrimeiroPowerup(due, offset, numeroDoPuzzle))
        {
            PuzzleController.UpdatePuzzlesLeftText();
            return null;
        }
        // The last arm stands for REVEAL_WORD, the one presented type left. A type added to
        // PresentedPowerups needs an arm of its own, or it would be shown with the wrong button.
        PowerUpController powerup = due switch
        {
            PowerupType.LETTERS_RAIN => PuzzleController.PowerupRainController,
            PowerupType.ANAGRAM => PuzzleController.PowerupAnagramController,
            _ => PuzzleController.PowerupAnswerController,
        };
        var tour = Tour(overlay => new JogadaGuiadaPowerupController
        {
            Overlay = overlay,
            Board = PuzzleController,
            PowerupController = powerup,
        });
        return () => tour.Begin(PuzzleAssistantHolder);
    }

    /// <summary>
    /// Points for a moment at the arrow that leads to the next clue, once the player has been stuck for a while without it.
    /// </summary>
    void ShowNextCifraArrow(int numeroDoPuzzle)
    {
        const double Stuck = 10,
            Seconds = 5;
        if (PlayerService.GetDevice().JogadaGuiadaSetaProximaCifraCompleted)
            return;
        Element? hand = null;
        var used = false;
        // Set on every puzzle number and device, so using the arrow early also completes the hint.
        // It shares used and hand with Advise: before the hint it prevents it, during the hint it
        // removes it.
        PuzzleController.ArrowUsed = () =>
        {
            PlayerService.CompletarJogadaGuiadaSetaProximaCifra();
            used = true;
            hand?.Destroy();
        };
        if (!Device.IsTablet && numeroDoPuzzle is >= FirstArrowPuzzle and <= LastArrowPuzzle)
            Run(Advise());

        IEnumerator<Wait> Advise()
        {
            // Waits until the count of filled slots is the same at both ends of a 10 second wait.
            // With 12 letters at the start, 15 after 10 seconds and 15 after 20, the hint comes at
            // 20. Replacing one letter by another doesn't count as progress.
            int before;
            do
            {
                before = CountLetters();
                yield return Wait.Seconds(Stuck);
            } while (CountLetters() != before);
            // The arrow may have been used, or the puzzle solved, during the wait.
            if (used || PuzzleController.Puzzle.IsCorrect())
                yield break;
            hand = PuzzleAssistantHolder.Make(static () => TourTemplates.Advice("guide_tour_next_clue_text"));
            var arrow = PuzzleController.ArrowNextCifra.Element;
            // Half the arrow's height is a local length, so it is scaled to world units: a height
            // of 40 at scale 0.5 moves the hint by 10 from the centre.
            hand.WorldPosition = arrow.WorldCentre + new System.Numerics.Vector2(0, arrow.Height / 2) * arrow.WorldScale;
            _ = new Sequence { Target = hand }
                .Append(hand.MoveYTo(hand.Y + 8, 0.4).With(Ease.InOutSine))
                .Forever(LoopKind.BackAndForth);
            yield return Wait.Seconds(Seconds);
            hand.Destroy();
        }

        int CountLetters() =>
            PuzzleController.Puzzle.Cifras.Sum(static clue => clue.Slots.Count(static slot => slot.LetraPreenchida != ""));
    }

    T Tour<T>(Func<OverlayJogadaGuiadaController, T> make)
        where T : Component
    {
        // The overlay comes first because the tours take it as they are constructed.
        var overlay = SceneCanvas.Make(TourTemplates.Overlay);
        var tour = make(overlay);
        overlay.Element.Add(tour);
        return tour;
    }
}
