/*
 * Runs the crossword board: it builds the grid, paints what the state manager decides and passes
 * taps and keys back to it. Setup comes first, as it sets Puzzle and fills the cells and clue
 * views that the other methods look up. Input never changes the puzzle here; it goes to the state
 * manager, which holds the rules and calls back to select, reset or refresh. The selection is read
 * from Puzzle.CifraSelecionada each time and not stored.
 */
namespace Quorvel.Pelliwick.Controller.Crossword;

using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.State.Interface;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.View;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>The board of a crossword. It shows what the states do to the puzzle, and tells them what the player does.</summary>
public sealed partial class PuzzleCrosswordController : Component, IKeyboardHandler, IKeyboardWalker
{
    /// <summary>Between the cells and the edges of their panel.</summary>
    const float Margin = 26,
        CellWidth = 0.95f;

    /// <summary>
    /// The view of each clue, filled by BuildGrid. Reading with the indexer throws for a clue of
    /// another puzzle.
    /// </summary>
    readonly Dictionary<ICifraCrosswordTransform, CifraCrosswordController> cifras = [];
    readonly WholeWords words;
    /// <summary>
    /// The cells that belong to a word, row by row; blank squares are left out, so Slot is never
    /// null in here.
    /// </summary>
    SlotCrosswordController[] slots = [];
    Tween? shadow;

    /// <summary>
    /// Set in the constructor because a field initialiser cannot refer to the instance method
    /// NextCell.
    /// </summary>
    public PuzzleCrosswordController() => words = new(NextCell);

    /// <summary>The room for the grid with its panel.</summary>
    public required Element TileArea { get; init; }

    /// <summary>As large as the cells need.</summary>
    public required Element Panel { get; init; }

    public required Element GridRect { get; init; }

    public required GridLayout Grid { get; init; }

    /// <summary>What flies and sparkles over the cells.</summary>
    public required Element SlotAnimationContainer { get; init; }

    public required KeyboardController Keyboard { get; init; }

    public required CifraHintView CifraHintView { get; init; }

    /// <summary>On a phone a tap on the clue turns to the word that crosses it.</summary>
    public required Clickable CifraHintButton { get; init; }

    public required Button PreviousCifra { get; init; }

    public required Button NextCifra { get; init; }

    public required DurePowerupController PowerupRevealLetter { get; init; }

    public required LetterRainPowerupController PowerupLetterRain { get; init; }

    /// <summary>Stands in the place of the keys when the puzzle is solved.</summary>
    public required Element KeyboardPuzzleCompleteMenu { get; init; }

    public required DefaultButtonTemplate RestartButton { get; init; }

    public required DefaultButtonTemplate ContinueButton { get; init; }

    public required Box BoardShadow { get; init; }

    public required Box KeyboardShadow { get; init; }

    /// <summary>The lists of all clues, for which only a tablet has room.</summary>
    public TabletCifraTabCrosswordController? Tabs { get; init; }

    public bool TabletLayout => Tabs is not null;

    public IPuzzleCrossword Puzzle { get; private set; } = null!;

    ICrosswordGameplayStateManager StateManager { get; set; } = null!;

    public void Setup(ICrosswordGameplayService service, ICrosswordGameplayStateManager stateManager)
    {
        (Puzzle, StateManager) = (service.Puzzle!, stateManager);
        // Needs Puzzle and StateManager from the line above, and TileArea must already have its
        // size.
        BuildGrid();
        var languages = GameManager.Instance.GetService<ILanguageService>();
        // Falls back to the player's language when the puzzle's own is not found.
        Keyboard.Setup(languages.GetLanguage(Puzzle.Language) ?? languages.GetPlayerLanguage(), this);
        PreviousCifra.OnClickCallback = stateManager.OnClickPreviousCifra;
        NextCifra.OnClickCallback = stateManager.OnClickNextCifra;
        // Without the lists there is one clue text, and a tap on it turns to the crossing word;
        // with them, clues are chosen from the lists.
        if (Tabs is null)
        {
            CifraHintView.SetupCifraTextPhoneLayout();
            CifraHintButton.Clicked += SelecionarCifraCruzada;
        }
        else
            Tabs.Setup(Puzzle, stateManager.OnClickCifra);
        PowerupRevealLetter.Setup(stateManager, service.GetPowerup(PowerupType.REVEAL_LETTER), this);
        PowerupLetterRain.Setup(stateManager, service.GetPowerup(PowerupType.LETTERS_RAIN), this);
        SetupRestartOptions(false);
    }

    public CifraCrosswordController GetCifraController(ICifraCrosswordTransform cifra) => cifras[cifra];

    /// <summary>
    /// Lights the clue without resetting the one lit before, which is up to the caller. The hint
    /// comes from the puzzle's selection and not from this argument, so the puzzle must be updated
    /// first.
    /// </summary>
    public void SelecionarCifra(ICifraCrosswordTransform? cifra)
    {
        if (cifra is null)
            return;
        cifras[cifra].Selecionar();
        ShowHint();
    }

    /// <summary>Shows the text of the selected clue.</summary>
    public void ShowHint()
    {
        if (Puzzle.CifraSelecionada is not { } selected)
            return;
        CifraHintView.CurrentCifraHintText.Text = selected.Dica;
        Tabs?.OnCifraSelectedChanged(selected);
    }

    public void Normalizar()
    {
        foreach (var cell in slots)
            cell.Normalizar();
    }

    /// <summary>
    /// Ignores null and unknown clues, whereas SelecionarCifra throws for an unknown one.
    /// </summary>
    public void Normalizar(ICifraCrosswordTransform? cifra)
    {
        if (cifra is not null)
            cifras.GetValueOrDefault(cifra)?.Normalizar();
    }

    public void UpdateUI()
    {
        foreach (var cell in slots)
            cell.UpdateUI();
    }

    public void UpdateUI(Vector2 cell) => SlotAt(cell).UpdateUI();

    public void DestacarBoardParaChuva()
    {
        foreach (var cell in slots)
            cell.DestacarParaChuva();
    }

    public void ShowPowerupShadow(float fadeValue, double duration)
    {
        // A fade still running would go on pulling the alpha towards its old value.
        VfxUtils.KillTween(shadow);
        // Switched before the fade starts, so the shadows catch touches from the first moment and
        // let them through as soon as they begin to vanish.
        BoardShadow.Touchable = KeyboardShadow.Touchable = fadeValue > 0;
        shadow = new Sequence().Append(BoardShadow.FadeTo(fadeValue, duration)).Join(KeyboardShadow.FadeTo(fadeValue, duration));
    }

    public void SetupRestartOptions(bool showRestartOptions)
    {
        KeyboardPuzzleCompleteMenu.Active = showRestartOptions;
        if (showRestartOptions)
            Keyboard.HideKeys();
        else
            Keyboard.ShowKeys();
    }

    public void SetupRestartButtons(Action onRestart, Action onContinue)
    {
        RestartButton.Setup(Preset.CancelSmall, Localizable.GetTranslation("game_play_view_puzzles_left_button"), onRestart);
        ContinueButton.Setup(
            Preset.MainActionSmall,
            Localizable.GetTranslation("game_play_view_puzzles_right_button"),
            onContinue
        );
    }

    void IKeyboardHandler.OnKeyBoardKeyClick(string key)
    {
        // A letter that merely repeats one already given makes its cell hop and is not sent on as
        // an answer.
        if (words.Repeated(key) is ISlotCrossword given)
            SlotAt(given.Coordinates).Hop();
        else
            StateManager.OnKeyboardKeyPressed(key);
    }

    /// <summary>
    /// Null when no clue or no cell is selected.
    /// </summary>
    public string? DueLetter =>
        Puzzle.CifraSelecionada is { SlotSelecionadoCoordinates: { } at } clue
            ? clue.Slots.First(cell => cell.Coordinates == at).LetraCorreta
            : null;

    /// <summary>Along the word to the next open cell; across it, the first step turns to the word that crosses.</summary>
    public void Walk(int right, int down)
    {
        // The pattern copies the coordinates into at, so moving it in the loop leaves the puzzle's
        // selection alone.
        if (Puzzle.CifraSelecionada is not { SlotSelecionadoCoordinates: { } at } clue)
            return;
        // True when the key goes across the word. In an across word, right = 1 gives true != true,
        // so it walks; down = 1 gives true != false, so it turns.
        if (clue.CifraTransform.Direction == CifraDirection.Across != (right != 0))
        {
            Turn();
            return;
        }
        var step = new Vector2(right, down);
        // Starts one step on and runs to the edge of the grid, past solved cells and blank
        // squares, so it may end in another word of the same line. From X = 3 in a grid 10 wide it
        // tries 4 to 9 and then gives up without a move. The step must not be zero, or the loop
        // could not advance.
        for (at += step; at is { X: >= 0, Y: >= 0 } && at.X < Puzzle.Width && at.Y < Puzzle.Height; at += step)
            if (Puzzle.Slots.FirstOrDefault(cell => cell.Coordinates == at) is { Valid: false })
            {
                StateManager.OnClickSlot(at);
                return;
            }
    }

    public void WalkToClue(bool back)
    {
        if (back)
            StateManager.OnClickPreviousCifra();
        else
            StateManager.OnClickNextCifra();
    }

    public void Turn() => SelecionarCifraCruzada();

    protected override void Created() => Updates = false;

    /// <summary>
    /// Stops the fade from reaching for shadows that are gone.
    /// </summary>
    protected override void Destroyed() => VfxUtils.KillTween(shadow);

    /// <summary>As a second tap on the selected cell.</summary>
    void SelecionarCifraCruzada()
    {
        if (Puzzle.CifraSelecionada?.SlotSelecionadoCoordinates is { } cell)
            StateManager.OnClickSlot(cell);
    }

    /// <summary>Where the next letter would go: behind a solved clue begins the next one.</summary>
    (IReadOnlyList<ILetterCell> Cells, int Place)? NextCell()
    {
        // Gives no place when the player's device does not skip filled slots, or when no clue is
        // selected.
        if (!PlayerService.GetDevice().SkipFilledSlots || Puzzle.CifraSelecionada is not { } clue)
            return null;
        var cell = clue.SlotSelecionadoCoordinates;
        // A solved clue takes no more letters, so the place is the first unsolved cell of the next
        // clue.
        if (clue.Valid)
        {
            clue = Puzzle.GetCifraFromTransform(Puzzle.ProximaCifra())!;
            cell = clue.PrimeiroSlotNaoValidado()?.Coordinates;
        }
        // Null too when the clue has no selected cell, or the next one has nothing left to solve.
        return cell is { } place ? (clue.Slots, clue.SlotIndex(place)) : null;
    }

    void BuildGrid()
    {
        var (columns, rows) = (Puzzle.Width, Puzzle.Height);
        // Comes before TileArea is measured, so that a change in its size would be taken into
        // account.
        Tabs?.Divide(columns);
        // The tighter direction decides. An area 626 wide and 826 high with 10 by 10 cells gives
        // min(80, 60) = 60, so cells are 57 by 60 and the panel 596 by 626.
        var height = Math.Min((TileArea.Height - Margin) / rows, (TileArea.Width - Margin) / columns);
        var size = new Vector2(CellWidth * height, height);
        (Grid.Rows, Grid.Cell) = (rows, size);
        Panel.Size = size * new Vector2(columns, rows) + new Vector2(Margin);
        // Makes a square for every place, blank ones included, as the grid fills up by order
        // alone. In 10 columns the place (3, 2) is index 2 * 10 + 3 = 23. The array also ensures
        // that each square is made just once.
        SlotCrosswordController[] squares =
        [
            .. Enumerable.Range(0, columns * rows).Select(_ => GridRect.Make(() => CrosswordTemplates.Cell(size))),
        ];
        foreach (var slot in Puzzle.Slots)
            squares[slot.Y * columns + slot.X].Setup(slot, StateManager.OnClickSlot);
        // Has to follow the loop above, because Setup is what gives a square its slot.
        slots = [.. squares.Where(static cell => cell.Slot is not null)];
        // Clues that cross pick the same square from the array, so both views share one cell. The
        // view's constructor reads each cell's slot, so the squares must be set up by now.
        foreach (var cifra in Puzzle.Cifras)
            cifras[cifra.CifraTransform] = new(cifra, cifra.Slots.Select(slot => squares[slot.Y * columns + slot.X]));
    }

    /// <summary>
    /// Returns null for a blank square or a place off the grid, despite the declared type. Callers
    /// use the result directly, so they must pass the coordinates of a word's cell.
    /// </summary>
    SlotCrosswordController SlotAt(Vector2 cell) => Array.Find(slots, one => one.Slot!.Coordinates == cell)!;
}
