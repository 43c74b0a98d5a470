namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Logging;

// The end of a puzzle.
public sealed partial class PuzzleController
{
    const double SweepStep = 0.1,
        MainWordScroll = 2,
        Shine = 1.2,
        ShineFade = 0.5;

    static readonly SoundClip CorrectPuzzleSound = SoundManager.Effect("puzzle_complete");

    /// <summary>Takes the place of the keys once the board is solved.</summary>
    public required Element PuzzleCompleteMenu { get; init; }

    public required DefaultButtonTemplate RestartButton { get; init; }

    public required DefaultButtonTemplate ContinueButton { get; init; }

    public bool AnimandoPuzzleComplete { get; private set; }

    /// <summary>From the last letter until the party.</summary>
    bool IShow.Plays => celebrationWaits;

    /// <summary>Ends a board that was full when it was left, but never counted as solved; true then.</summary>
    public bool EndFullBoard()
    {
        if (!Puzzle.VerificarVitoria())
            return false;
        celebrationWaits = true;
        AnimarPuzzleComplete();
        return true;
    }

    /// <summary>A sparkle sweeps over the whole board while the main answer shines, then the screen takes over.</summary>
    public void AnimarPuzzleComplete()
    {
        if (AnimandoPuzzleComplete)
            return;
        AnimandoPuzzleComplete = true;
        var token = BlockInput();
        AnimarScrollToTop(() => Run(Celebrate()));

        IEnumerator<Wait> Celebrate()
        {
            SoundManager.Instance?.PlaySound(CorrectPuzzleSound);
            Run(Sweep());
            var shine = ShowMainWord();
            yield return Wait.Seconds(Shine);
            if (ScrollIsNeeded)
                Start(ScrollTo(0, MainWordScroll).With(Ease.Linear));
            // The letters of the main answer need the same time to come together.
            if (ScrollIsNeeded || UseAsianLayout)
                yield return Wait.Seconds(MainWordScroll);
            shine.FadeTo(0, ShineFade);
            yield return Wait.Seconds(ShineFade);
            shine.Destroy();
            UnblockInput(token);
            AnimandoPuzzleComplete = celebrationWaits = false;
            Scene.ShowModalPuzzleComplete();
        }
    }

    IEnumerator<Wait> Sweep()
    {
        var (rows, cells) = (CifraControllers.Count, Puzzle.Width);
        for (var diagonal = 0; diagonal < rows + cells - 1; diagonal++)
        {
            for (var row = 0; row < rows; row++)
                if (diagonal - row >= 0 && diagonal - row < cells)
                    LightUp(CifraControllers[row].SlotsControllers[diagonal - row]).StartAnimarPuzzleComplete();
            yield return Wait.Seconds(SweepStep);
        }
    }

    /// <summary>Lifts the cells of the main answer out of the board, with stars around each column of them.</summary>
    Group ShowMainWord()
    {
        var shine = new Group().On("MainWord", Place.Fill);
        SlotAnimationContainer.Add(shine);
        var cells = SlotsDaRespostaPrincipalControllers;
        for (var first = 0; first < cells.Count; )
        {
            var last = first;
            while (last + 1 < cells.Count && cells[last + 1].Slot.Indice == cells[first].Slot.Indice)
                last++;
            var (top, bottom) = (cells[first].Element, cells[last].Element);
            Put(SlotTemplates.Column(top.Width, top.Height * (last - first + 1)), (top.WorldCentre + bottom.WorldCentre) / 2);
            first = last + 1;
        }
        if (UseAsianLayout)
        {
            MainWordLine.Active = false;
            KoreanPuzzleCompleteAnimation.Show(
                cells,
                SlotAnimationContainer,
                Scene.PuzzleAssistantHolder,
                ScrollView.Element.WorldCentre
            );
        }
        else
            foreach (var cell in cells)
                Put(SlotTemplates.MainLetter(cell.Slot.LetraCorreta, cell.ScaledX), cell.Element.WorldCentre);
        return shine;

        void Put(Element element, Vector2 at)
        {
            shine.Element.Add(element);
            element.WorldPosition = at;
        }
    }

    /// <summary>Clears the board for another attempt.</summary>
    public void ResetarPuzzle()
    {
        CrashReports.Breadcrumb($"[PUZZLE] Restart Puzzle: {Puzzle.Id}");
        // Letters on their way belong to the old attempt.
        SlotPropagacaoContainer.DestroyChildren();
        foreach (var slot in PendingPropagacoes)
            ControllerOf(slot).AwaitsLetter = false;
        PendingPropagacoes.Clear();
        Puzzle.Resetar();
        ClearRainPropagatedParticles(imediate: true);
        HidePuzzleCompleteMenu();
        FollowCursor();
        AnimarScrollToTop(null);
    }

    /// <summary>Lets the solved board be looked at.</summary>
    public void ShowPuzzleCompleteMenu()
    {
        // The letters of the main answer may have left it.
        foreach (var cell in SlotsDaRespostaPrincipalControllers)
            cell.Face.Active = true;
        MainWordLine.Active = UseTabletLayout;
        SetCompleteMenu(true);
    }

    public void HidePuzzleCompleteMenu() => SetCompleteMenu(false);

    void OnRestartClick()
    {
        CrashReports.Breadcrumb("[PUZZLECOMPLETE] Pressed OnRestartClick (Menu that appears on keyboard)");
        Scene.ShowRestartModal();
    }

    void OnContinueClick()
    {
        CrashReports.Breadcrumb("[PUZZLECOMPLETE] Pressed OnContinueClick (Menu that appears on keyboard)");
        Scene.OnContinueClick();
    }

    void SetCompleteMenu(bool shown)
    {
        PuzzleCompleteMenu.Active = shown;
        ArrowNextCifra.Element.Active = ArrowPreviousCifra.Element.Active = !shown;
        if (shown)
            Keyboard.HideKeys();
        else
            Keyboard.ShowKeys();
    }
}
