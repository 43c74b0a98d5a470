/*
 * Sets a puzzle up on the board and keeps rows, keyboard and puzzle in step. A public Setup method
 * notes where the puzzle belongs and hands over to SetupPuzzle, which builds the rows, initialises
 * the puzzle and the keyboard, and then selects a clue or shows the solved board. Until then
 * Puzzle, Scene and Services are null. When hidden, the board halts its power-ups and gives back
 * its input blocks; when shown again, TakeUp ends what was left in the air and plays a celebration
 * that still waits.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Vfx;

/// <summary>The classic board: shows a puzzle, takes keys and taps to it, and plays what comes of them.</summary>
public sealed partial class PuzzleController
    : Component,
        IPuzzleController,
        IPuzzleInPlay,
        IKeyboardHandler,
        IPowerupEventHandler,
        IShow
{
    const float WidestCell = 102;

    /// <summary>What the cells of a tablet leave to the clue beside them.</summary>
    const float LeastQuestion = 0.45f;

    /// <summary>
    /// Input blocks taken from the scene and not yet given back; Disabled empties the list, so that
    /// a hidden board leaves no block behind.
    /// </summary>
    readonly List<Guid> blocks = [];
    /// <summary>
    /// The puzzle is won, but the letters that won it have still to land. NoteLetters sets this
    /// with |=, so a later check cannot clear it; the landing, or TakeUp, then starts
    /// AnimarPuzzleComplete.
    /// </summary>
    bool celebrationWaits;
    WholeWords words = null!;

    public required ScrollView ScrollView { get; init; }

    /// <summary>Holds the rows, and moves with them what flies and lights up over them.</summary>
    public required Element BoardContainer { get; init; }

    public required Element CifraContainer { get; init; }

    public required Element SlotAnimationContainer { get; init; }

    public required Element SlotPropagacaoContainer { get; init; }

    public required KeyboardController Keyboard { get; init; }

    public Puzzle Puzzle { get; private set; } = null!;

    public PuzzleType PuzzleType { get; private set; }

    public Mundo? Mundo { get; private set; }

    public int IndiceDoGrupo { get; private set; } = -1;

    /// <summary>
    /// Makes NumeroAbsoluto together with group and world: world 1, group 1, place 2 give 2 + 100 +
    /// 5 - 99 = 8.
    /// </summary>
    public int IndiceDaFase { get; private set; } = -1;

    public Pack? Pack { get; private set; }

    /// <summary>Counts the puzzles of the map; -1 elsewhere.</summary>
    public int NumeroAbsoluto => Mundo is null ? -1 : IndiceDaFase + Mundo.Numero * 100 + IndiceDoGrupo * 5 - 99;

    /// <summary>What tells the puzzle from others wherever it is reported; -1 where something does not apply.</summary>
    internal (PuzzleType Type, Guid Pack, int Place, int World, int Group, string Track) PuzzleParameters =>
        (PuzzleType, Pack?.Id ?? Guid.Empty, IndiceDaFase, Mundo?.Numero ?? -1, IndiceDoGrupo, Puzzle.Track);

    public string Locale { get; private set; } = "";

    /// <summary>The clues stand beside their rows, and none below the board.</summary>
    public required bool UseTabletLayout { get; init; }

    /// <summary>
    /// For Korean and Japanese: keys for each clue, one power-up, and no cursor that runs along the main answer.
    /// </summary>
    public bool UseAsianLayout { get; private set; }

    /// <summary>
    /// Filled in the order of Puzzle.Cifras but read by a clue's Indice, so the two must agree.
    /// </summary>
    public List<CifraController> CifraControllers { get; } = [];

    /// <summary>The cells of the main answer, one of each clue that has any.</summary>
    public List<SlotController> SlotsDaRespostaPrincipalControllers { get; } = [];

    /// <summary>Where the cell of a clue stands in the main answer.</summary>
    public Dictionary<int, int> DeparaIndiceDaCifraComIndiceDosSlotsDaRespostaPrincipal { get; } = [];

    IPuzzleScene Scene { get; set; } = null!;

    IPuzzleServices Services { get; set; } = null!;

    /// <summary>
    /// Notes the place on the map before SetupPuzzle runs, so that it is there for whatever the
    /// setup sets off.
    /// </summary>
    public void SetupMapPuzzle(
        Puzzle puzzle,
        Mundo mundo,
        int indiceDoGrupo,
        int indiceDaFase,
        IPuzzleScene scene,
        IPuzzleServices services,
        bool openedAsReplay
    )
    {
        (Mundo, IndiceDoGrupo, IndiceDaFase) = (mundo, indiceDoGrupo, indiceDaFase);
        SetupPuzzle(PuzzleType.MAP, puzzle, scene, services, openedAsReplay);
    }

    public void SetupPackPuzzle(
        Puzzle puzzle,
        Pack pack,
        int indiceDaFase,
        IPuzzleScene scene,
        IPuzzleServices services,
        bool openedAsReplay
    )
    {
        (Pack, IndiceDaFase) = (pack, indiceDaFase);
        SetupPuzzle(PuzzleType.PACK, puzzle, scene, services, openedAsReplay);
    }

    public void SetupSecretMessagePuzzle(Puzzle puzzle, IPuzzleScene scene, IPuzzleServices services) =>
        SetupPuzzle(PuzzleType.SECRET_MESSAGE, puzzle, scene, services, openedAsReplay: false);

    /// <summary>Takes over what the player changed in the settings.</summary>
    public void UpdateSettings()
    {
        var device = Services.GetDevice();
        if (Keyboard.ShouldUpdateKeyboard(device.PreferedKeyboardLayout))
            Keyboard.Setup(Services.GetPlayerLanguage(), this);
        Puzzle.UpdateSettings(
            device.SkipFilledSlots,
            device.EraseWrongWord,
            device.SelectFirstSlot,
            Services.HasTypoValidation()
        );
    }

    /// <summary>Shows the keys that the selected clue needs.</summary>
    public void UpdateKeyboard()
    {
        if (Puzzle.CifraSelecionada is { } cifra)
        {
            // The clue's alphabet is chosen before the anagram check, because an anagrammed clue
            // returns early with the letters of its answer. With no clue selected, all keys are
            // shown.
            if (UseAsianLayout)
                Keyboard.UseAlphabet(cifra.Indice);
            if (cifra.Anagramed)
            {
                Keyboard.ShowAnagram(cifra.RespostaNormalizada, animated: false);
                return;
            }
        }
        Keyboard.ShowAllKeys();
    }

    protected override void Created()
    {
        Updates = false;
        BtnScrollUp.OnClickCallback = OnBtnScrollUpClick;
        BtnScrollDown.OnClickCallback = OnBtnScrollDownClick;
        ArrowNextCifra.OnClickCallback = OnNextCifraClick;
        ArrowPreviousCifra.OnClickCallback = OnPreviousCifraClick;
        RestartButton.Setup(
            DefaultButtonTemplate.Preset.CancelSmall,
            Localizable.GetTranslation("game_play_view_puzzles_left_button"),
            OnRestartClick
        );
        ContinueButton.Setup(
            DefaultButtonTemplate.Preset.MainActionSmall,
            Localizable.GetTranslation("game_play_view_puzzles_right_button"),
            OnContinueClick
        );
        ScrollView.Changed += OnScroll;
    }

    protected override void Enabled()
    {
        // Puzzle is null until a Setup method has run, whatever its type says, and there is
        // nothing to take up before that.
        if (Puzzle is not null)
            TakeUp();
    }

    protected override void Disabled()
    {
        foreach (var powerup in PowerupButtons)
            powerup.Halt();
        // UnblockInput takes the token out of the list, so the first one is handled until none is
        // left; a foreach would throw on the changed list.
        while (blocks.Count > 0)
            UnblockInput(blocks[0]);
    }

    protected override void Destroyed()
    {
        VfxUtils.KillTween(powerupMode);
        VfxUtils.KillTween(ScrollTween);
        ScrollView.Changed -= OnScroll;
    }

    void SetupPuzzle(PuzzleType type, Puzzle puzzle, IPuzzleScene scene, IPuzzleServices services, bool openedAsReplay)
    {
        (PuzzleType, Puzzle, Scene, Services) = (type, puzzle, scene, services);
        var language = services.GetPlayerLanguage();
        Locale = language.Locale;
        UseAsianLayout = Locale is "ko" or "ja";

        var device = services.GetDevice();
        // Reads the Puzzle assigned above, and comes before Init so that the rows exist when the
        // puzzle is given this board.
        SetupCifras();
        puzzle.Init(
            this,
            services.GetTestePropagacao(),
            Locale switch
            {
                "ko" => PuzzleLanguage.KOREAN,
                "ja" => PuzzleLanguage.JAPANESE,
                _ => PuzzleLanguage.DEFAULT,
            },
            services.KoreanShouldPropagateConsonantOnly(),
            device.SkipFilledSlots,
            device.EraseWrongWord,
            device.SelectFirstSlot,
            services.HasTypoValidation()
        );
        SetupDicaDaRespostaPrincipal();
        SetupPowerup();
        // Korean and Japanese pass one answer per clue, from which UpdateKeyboard picks by the
        // clue's index; other languages pass null.
        Keyboard.Setup(
            language,
            this,
            UseAsianLayout ? [.. puzzle.Cifras.Select(static cifra => cifra.RespostaNormalizada)] : null
        );
        words = new(NextCell);
        if (UseTabletLayout)
            CifraHintContainerTablet = scene.PuzzleAssistantHolder.Make(CifraHintZoomController.Make);

        // A replay that is blank or already right is shown solved, with the menu and an empty
        // hint; one left half filled goes on like any other puzzle, from its first empty clue.
        if (openedAsReplay && (puzzle.EmBranco() || puzzle.IsCorrect()))
        {
            puzzle.PreencherTudo();
            ShowPuzzleCompleteMenu();
            ShowHint("");
        }
        else
        {
            puzzle.SelecionarPrimeiraCifraVazia(true);
            UpdateKeyboard();
        }
        CrashReports.Breadcrumb($"[PuzzleController] Setup {type} puzzle: {puzzle.Id}");
    }

    /// <summary>Whatever was being shown when the board was hidden has ended.</summary>
    void TakeUp()
    {
        // Cleared first, since callbacks such as Settle skip their update of the board while it is
        // set.
        AnimandoPuzzleComplete = false;
        while (PendingPropagacoes.Count > 0)
            FinishPropagacao(PendingPropagacoes[0]);
        // Judges letters that were given but not yet shown, so that the selection and the update
        // below work on a settled puzzle.
        FinishPowerups();
        foreach (var row in CifraControllers)
        foreach (var cell in row.SlotsControllers)
            cell.StopAnimarErrado();
        SelectNextCifra();
        UpdateUIAposAnimacao();
        if (celebrationWaits)
            AnimarPuzzleComplete();
    }

    Guid BlockInput()
    {
        var token = Scene.BlockInput();
        blocks.Add(token);
        return token;
    }

    void UnblockInput(Guid token)
    {
        // It has come back already if the board was hidden meanwhile.
        if (blocks.Remove(token))
            Scene.UnblockInput(token);
    }

    void SetupCifras()
    {
        // Needs at least one clue, and takes the cell count of the first for all rows.
        var (rows, cells) = (Puzzle.Cifras.Count, Puzzle.Cifras[0].Slots.Count);
        var room = ScrollView.Element.Size;
        const float Ratio = SlotController.DEFAULT_WIDTH / SlotController.DEFAULT_HEIGHT;
        // As large as all rows allow; more than seven of them scroll rather than get smaller.
        var share = UseTabletLayout ? 1 - LeastQuestion : 1;
        // The smaller of two limits: the room's width shared among the cells, up to WidestCell,
        // and the width that fits an equal share of the height, but no less than the default. Ten
        // cells on a tablet 1000 wide get 1000 * 0.55 / 10 = 55 if the height allows it, which
        // leaves the clue 1000 - 550 = 450.
        var width = MathF.Min(
            MathF.Min(room.X * share / cells, WidestCell),
            MathF.Max(room.Y / rows * Ratio, SlotController.DEFAULT_WIDTH)
        );
        var question = UseTabletLayout ? room.X - width * cells : 0;
        // Width divided by the ratio is the height of one row; SetupScrollIsNeeded compares the
        // whole with the view.
        BoardContainer.Height = width / Ratio * rows;
        foreach (var cifra in Puzzle.Cifras)
        {
            var row = CifraContainer.Make(PuzzleTemplates.Row);
            row.Setup(this, Puzzle, cifra, width, UseAsianLayout, question);
            CifraControllers.Add(row);
            // -1 marks a clue without a cell in the main answer: it has a row, but no entry in the
            // two collections below.
            if (cifra.IndiceDaRespostaPrincipal == -1)
                continue;
            // The count before the Add is the index that the new cell will get. If clues 0 and 2
            // have a cell and clue 1 has none, 0 leads to 0 and 2 to 1.
            DeparaIndiceDaCifraComIndiceDosSlotsDaRespostaPrincipal[cifra.Indice] = SlotsDaRespostaPrincipalControllers.Count;
            SlotsDaRespostaPrincipalControllers.Add(row.SlotsControllers[cifra.IndiceDaRespostaPrincipal]);
        }
    }

    SlotController ControllerOf(Slot slot) => CifraControllers[slot.Cifra.Indice].SlotsControllers[slot.Indice];
}
