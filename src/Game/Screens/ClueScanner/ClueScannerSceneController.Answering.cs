/*
 * Runs the solving of one clue, on a puzzle that holds nothing else. SetupClueScanner lays out the
 * clue at index ReviewsDone and brings in the keyboard; keys then go to the puzzle, which calls
 * back through IPuzzleController. A wrong answer plays an animation and lets the player go on,
 * while a win plays the lights and ends in ShowReviewMode, where the rating panel takes over.
 * Input is blocked during these animations, and each path has to release it again.
 */
namespace Quorvel.Pelliwick.Controller.ClueScanner;

using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.PuzzleOperationResult;
using Puzzle = Quorvel.Pelliwick.Domain.Puzzle;

// One clue on a board of its own.
public sealed partial class ClueScannerSceneController : IPuzzleController, IKeyboardHandler
{
    /// <summary>Answers with fewer cells do not get wider ones.</summary>
    const int LeastCells = 6;
    const float CellsOfShortAnswers = 6.25f;
    const double WrongStep = 0.02,
        RightStep = 0.15,
        Rest = 1;

    static readonly SoundClip WrongAnswerSound = SoundManager.Effect("wrong_answer");
    static readonly SoundClip[] CorrectAnswerSounds =
    [
        .. Enumerable.Range(1, 7).Select(static number => SoundManager.Effect($"right_answer_{number}")),
    ];

    /// <summary>
    /// Both are replaced for each clue by SetupCifra, so neither should be kept across clues.
    /// </summary>
    Puzzle puzzle = null!;
    CifraController row = null!;
    /// <summary>
    /// Goes along with the rating or the report of the clue, and so has to be reset for each new
    /// one.
    /// </summary>
    bool didReveal;

    public Cifra CurrentCifra { get; private set; } = null!;

    void IKeyboardHandler.OnKeyBoardKeyClick(string key)
    {
        // Keys are dropped while the blocker is up, so the cells can't change under a running
        // animation.
        if (!InputBlocked)
            puzzle.Preencher(key, true);
    }

    void IPuzzleController.AplicarPreenchimentoPosValidacao(
        Guid idCifra,
        int indiceCifra,
        int indiceSlot,
        IValidarCifraResult estadoDaRepostaDaCifra,
        IValidarCifraResult estadoDaRepostaPrincipal,
        List<SlotParaPropagar> slotsParaPropagar,
        bool vitoria,
        int indiceCifraSelecionada,
        int indiceSlotSelecionado,
        bool cifraAnagramada
    )
    {
        // Other results need nothing here, since a solved clue arrives through Vitoria.
        if (estadoDaRepostaDaCifra.EstadoDaResposta != EstadoDaResposta.Incorreta)
            return;
        AnalyticsService.CsGameplayQuestionWrong(CurrentCifra.Id);
        // The wave of the animation spreads from the slot that was filled last in this call.
        Run(ShowWrong(indiceSlot));
    }

    void IPuzzleController.Vitoria()
    {
        AnalyticsService.CsGameplayQuestionCorrect(CurrentCifra.Id);
        Zubo.PlayPackComplete();
        Run(ShowRight());
    }

    void IPuzzleController.AplicarPreenchimentoFalho() { }

    void IPuzzleController.AplicarPreenchimentoBackspace() { }

    /// <summary>
    /// The cells of a clue in progress are not stored; NextCifra saves the scanner when the clue is
    /// done.
    /// </summary>
    void IPuzzleController.Save() { }

    void IPuzzleController.CifraSelecionadaWasUpdated() { }

    void SetupClueScanner()
    {
        didReveal = false;
        // ReviewsDone is both the count of finished clues and the index of the current one: with 2
        // of 5 done it shows "3/5" and takes Cifras[2]. It must therefore be below the count,
        // which Begin and NextCifra check through Complete.
        TextReviewCounter.Text = $"{ClueScanner.ReviewsDone + 1}/{ClueScanner.Cifras.Count}";
        SetupCifra();
        ShowKeyboardMode();
    }

    void SetupCifra()
    {
        CifraContainer.DestroyChildren();
        // The clue is made ready before the puzzle takes it: index 0, as it is the only one in the
        // list, and -1 for the main answer, which it has no part in.
        var clue = CurrentCifra = ClueScanner.Cifras[ClueScanner.ReviewsDone];
        // It belongs to no main word here.
        foreach (var cell in clue.Slots)
            cell.RespostaPrincipal = false;
        (clue.Indice, clue.IndiceDaRespostaPrincipal) = (0, -1);
        clue.Resetar();
        puzzle = new() { Cifras = [clue] };
        var language = languages.GetPlayerLanguage().Locale switch
        {
            "ko" => PuzzleLanguage.KOREAN,
            "ja" => PuzzleLanguage.JAPANESE,
            _ => PuzzleLanguage.DEFAULT,
        };
        puzzle.Init(
            this,
            new(),
            language,
            koreanConsonantOnlyPropagation: true,
            skipFilledSlots: true,
            eraseWrongWord: true,
            selectFirstSlot: true,
            validateTypos: false
        );
        row = PuzzleTemplates.Row();
        CifraContainer.Add(row);
        // The width is shared among the cells, but short answers are divided by 6.25. With a
        // container 600 wide, 12 cells get 50 each, 6 get 100, and 3 get 96 instead of 200.
        row.Setup(
            null,
            puzzle,
            clue,
            CifraContainer.Width / (clue.Slots.Count < LeastCells ? CellsOfShortAnswers : clue.Slots.Count),
            languages.IsCurrentLanguageAsian()
        );
        foreach (var cell in row.SlotsControllers)
            cell.UpdateUI();
        puzzle.SelecionarPrimeiraCifraVazia(true);
        TextCifraHint.Text = clue.Dica;
        // The index picks from the answers that Begin gave to the keyboard, so both must keep the
        // order of Cifras.
        if (languages.IsCurrentLanguageAsian())
            Keyboard.UseAlphabet(ClueScanner.ReviewsDone);
    }

    void ShowKeyboardMode()
    {
        // The keyboard must be active before its group can be seen fading in.
        Keyboard.Element.Active = RevealBtn.Element.Active = true;
        RevealBtn.AnimateIn();
        SkipBtn.AnimateOut(0, () => SkipBtn.Element.Active = false);
        RateCifra.FadingHide(FadeTime, null);
        KeyboardGroup
            .FadeTo(1, FadeTime)
            .Then(() =>
            {
                // The panel is switched off only when the fade is over, which takes as long as its
                // own. This is also where input comes back after the previous clue's rating.
                RateCifra.Element.Active = false;
                BlockInput(false);
            });
    }

    /// <summary>
    /// Input is still blocked from ShowRight, and stays so until the panel reports that it has
    /// appeared.
    /// </summary>
    void ShowReviewMode()
    {
        RevealBtn.AnimateOut(0, () => RevealBtn.Element.Active = false);
        SkipBtn.Element.Active = true;
        SkipBtn.PrepareAnimateIn();
        SkipBtn.AnimateIn();
        KeyboardGroup
            .FadeTo(0, FadeTime)
            .Then(() =>
            {
                Keyboard.Element.Active = false;
                // The panel is activated before it is told to play its entrance.
                RateCifra.Element.Active = true;
                RateCifra.ShowCifraFeedBack(CurrentCifra);
            });
    }

    void OnClickReveal()
    {
        didReveal = true;
        AnalyticsService.CsRevealWordClick(CurrentCifra.Id);
        // Fills the cells without the puzzle's own input path, so the win has to be checked by
        // hand afterwards.
        foreach (var cell in CurrentCifra.Slots)
            cell.Revelar(true);
        puzzle.SelecionarSlot(0, 0, forceRespostaPrincipal: false, update: true);
        puzzle.VerificarVitoria();
    }

    IEnumerator<Wait> ShowWrong(int start)
    {
        // The cells are held locally, so both waves work on the same row.
        var cells = row.SlotsControllers;
        BlockInput(true);
        SoundManager.Instance?.PlaySound(WrongAnswerSound);
        foreach (var wait in Wave.From(start, cells.Count, WrongStep, index => cells[index].StartAnimarErrado()))
            yield return wait;
        yield return Wait.Seconds(Rest);
        // Ends the animation in the same order in which it began, so each cell shows it for about
        // as long.
        foreach (var wait in Wave.From(start, cells.Count, WrongStep, index => cells[index].StopAnimarErrado()))
            yield return wait;
        BlockInput(false);
    }

    /// <summary>
    /// Never releases the input itself: the block lasts through ShowReviewMode.
    /// </summary>
    IEnumerator<Wait> ShowRight()
    {
        var cells = row.SlotsControllers;
        BlockInput(true);
        SoundManager.Instance?.PlaySound(CorrectAnswerSounds[Stage.Random.Next(CorrectAnswerSounds.Length)]);
        cells[0].EsconderSelecao();
        Light(0).StartAnimarCorretoBurst();
        yield return Wait.Seconds(1.2);
        foreach (var wait in Wave.Around(0, cells.Count, RightStep, index => Light(index).StartAnimarCorretoGlow()))
            yield return wait;
        yield return Wait.Seconds(Rest);
        ShowReviewMode();

        // Makes a new overlay on each call, laid over the cell with its centre, scale and letter.
        // The cell has to be laid out by then.
        SlotAnimationController Light(int index)
        {
            var cell = cells[index];
            return SlotTemplates
                .Overlay()
                .Setup(SlotAnimationContainer, cell.Element.WorldCentre, cell.ScaledX, cell.ScaledY, cell.Slot.LetraPreenchida);
        }
    }
}
