namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.State.Interface;
using Quorvel.Pelliwick.Vfx;

/// <summary>
/// The board that two players share. It shows what the phases of the match do to the puzzle, and tells them what the player does.
/// </summary>
public sealed partial class PuzzleMultiplayerController : Component, IKeyboardHandler, IKeyboardWalker
{
    const double ScrollTime = 0.2;

    /// <summary>
    /// What a clue takes at least of the width beside the cells, and the widest cell with which seven rows can be seen.
    /// </summary>
    const float QuestionShare = 0.34f,
        WidestTabletCell = 66;

    readonly WholeWords words;
    Tween? scroll,
        shadowTween;

    public PuzzleMultiplayerController() => words = new(NextCell);

    public required ScrollView ScrollView { get; init; }

    /// <summary>Holds the rows, and moves with them what flies and lights up over them.</summary>
    public required Element BoardContainer { get; init; }

    public required Element CifrasContainer { get; init; }

    public required Element SlotAnimationContainer { get; init; }

    /// <summary>Time, clue, power-up and keyboard.</summary>
    public required Element BottomElementsContainer { get; init; }

    /// <summary>The time of the round stands in it.</summary>
    public required Element PowerupsContainer { get; init; }

    public required KeyboardController Keyboard { get; init; }

    public required Label CifraHint { get; init; }

    public required PowerupController PowerupRevealLetter { get; init; }

    public required Button BtnNextCifra { get; init; }

    public required Button BtnPreviousCifra { get; init; }

    public required Label PlayerCoins { get; init; }

    public required TooltipController PowerupTooltip { get; init; }

    /// <summary>Lie over everything but the power-up while that is dragged.</summary>
    public required Box BoardShadow { get; init; }

    /// <inheritdoc cref="BoardShadow"/>
    public required Box KeyboardShadow { get; init; }

    /// <summary>The clues stand beside their rows, and none below the board.</summary>
    public required bool TabletLayout { get; init; }

    public IPuzzleMultiplayer Puzzle { get; private set; } = null!;

    public List<CifraMultiplayerController> CifrasControllers { get; } = [];

    IGameplayStateManager StateManager { get; set; } = null!;

    public void Setup(IPuzzleMultiplayer puzzle, IGameplayStateManager stateManager)
    {
        (Puzzle, StateManager) = (puzzle, stateManager);
        var (room, cells) = (CifrasContainer.Width, puzzle.Cifras[0].Slots.Count);
        var slotWidth = TabletLayout ? MathF.Min(room * (1 - QuestionShare) / cells, WidestTabletCell) : room / cells;
        foreach (var cifra in puzzle.Cifras)
        {
            var row = CifrasContainer.Make(VersusBoardTemplates.Row);
            row.Setup(
                cifra,
                TabletLayout ? room - slotWidth * cells : 0,
                slotWidth,
                cifra == puzzle.Cifras[^1],
                stateManager.OnClickCifra,
                stateManager.OnClickSlot
            );
            CifrasControllers.Add(row);
        }
        if (TabletLayout)
            ZoomHeldClues();
        BoardContainer.Height = CifrasContainer.Height;
        PowerupRevealLetter.Setup(stateManager, PowerupService.GetConfig().RevealLetterConfig);
        var languages = GameManager.Instance.GetService<ILanguageService>();
        Keyboard.Setup(languages.GetLanguage(puzzle.Language) ?? languages.GetPlayerLanguage(), this);
        BtnNextCifra.OnClickCallback = stateManager.OnClickNextCifra;
        BtnPreviousCifra.OnClickCallback = stateManager.OnClickPreviousCifra;
        UpdateCoins();
    }

    public void SelecionarCifra(int cifraIndex)
    {
        CifrasControllers[cifraIndex].Selecionar();
        ShowHint();
        ScrollToCifra(cifraIndex);
    }

    /// <summary>Shows the text of the selected clue.</summary>
    public void ShowHint() => CifraHint.Text = Puzzle.CifraSelecionada?.Dica ?? "";

    /// <summary>Brings the row towards the middle, if the board is too long for its place.</summary>
    public void ScrollToCifra(int cifraIndex)
    {
        var (half, height) = (ScrollView.Element.Height / 2, BoardContainer.Height);
        if (height < 2 * half)
            return;
        var row = CifrasControllers[cifraIndex].Element;
        var middle = (cifraIndex + 0.5f) * row.Height;
        ScrollView.StopMovement();
        VfxUtils.KillTween(scroll);
        scroll = BoardContainer.MoveYTo(Math.Clamp(middle, half, height - half) - half, ScrollTime).With(Ease.Linear);
    }

    public void UpdateCoins() => PlayerCoins.Text = (PlayerService.GetPlayer()?.Coins ?? 0).ToString("N0", PlayerLocale.Culture);

    public void UpdateUI() => CifrasControllers.ForEach(static row => row.UpdateUI());

    public void ShowPowerupShadow(float fadeValue, double duration) => FadeShadow(fadeValue, duration);

    public void HidePowerupShadow(double duration) => FadeShadow(0, duration);

    void IKeyboardHandler.OnKeyBoardKeyClick(string key)
    {
        if (words.Repeated(key) is ISlotMultiplayer given)
            CifrasControllers.SelectMany(static row => row.SlotsControllers).First(cell => cell.Slot == given).Hop();
        else
            StateManager.OnKeyboardKeyPressed(key);
    }

    public string? DueLetter =>
        Puzzle.CifraSelecionada is { SlotSelecionado: >= 0 and var at } clue ? clue.Slots[at].LetraCorreta : null;

    /// <summary>Each clue has a row, so up and down lead from clue to clue.</summary>
    public void Walk(int right, int down)
    {
        if (down != 0)
            WalkToClue(back: down < 0);
        else if (
            Puzzle.CifraSelecionada is { SlotSelecionado: >= 0 } clue
            && clue.Slots.ElementAtOrDefault(clue.SlotSelecionado + right) is { } next
        )
            StateManager.OnClickSlot(clue.Indice, next.Indice);
    }

    public void WalkToClue(bool back)
    {
        if (back)
            StateManager.OnClickPreviousCifra();
        else
            StateManager.OnClickNextCifra();
    }

    protected override void Created() => Updates = false;

    protected override void Destroyed()
    {
        VfxUtils.KillTween(scroll);
        VfxUtils.KillTween(shadowTween);
    }

    void ZoomHeldClues()
    {
        var zoom = Element.Make(CifraHintZoomController.Make);
        foreach (var row in CifrasControllers)
            row.Question!.Held = held =>
            {
                if (held)
                    zoom.Show(row.Cifra.Dica, row.Element);
                else
                    zoom.Hide();
            };
    }

    /// <summary>Where the next letter would go: behind a solved clue begins the next one.</summary>
    (IReadOnlyList<ILetterCell> Cells, int Place)? NextCell()
    {
        if (!PlayerService.GetDevice().SkipFilledSlots || Puzzle.CifraSelecionada is not { } clue)
            return null;
        var place = clue.SlotSelecionado;
        if (clue.Validado)
        {
            clue = Puzzle.Cifras[Puzzle.ProximaCifra()];
            place = clue.PrimeiroSlotNaoValidado();
        }
        return place < 0 ? null : (clue.Slots, place);
    }

    void FadeShadow(float alpha, double duration)
    {
        VfxUtils.KillTween(shadowTween);
        BoardShadow.Touchable = KeyboardShadow.Touchable = alpha > 0;
        shadowTween = new Sequence().Append(BoardShadow.FadeTo(alpha, duration)).Join(KeyboardShadow.FadeTo(alpha, duration));
    }
}
