namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Vfx;

/// <summary>One puzzle in the dialog of a group: its answer, or how far it is solved.</summary>
public sealed class ModalFasesCell : Component
{
    public const float Height = 110;

    const float AboveBar = 18;

    static readonly Fill NextPaper = "#fff6b8";

    Fill paper = Colour.Paper0;

    public required Group ContentCanvasGroup { get; init; }

    public required Box BackgroundImage { get; init; }

    public required Picture Tick { get; init; }

    public required Label Label { get; init; }

    public required ProgressBar ProgressBar { get; init; }

    public required RoundButtonTemplate PlayButton { get; init; }

    /// <summary>All of the cell does what its play button does.</summary>
    public required Clickable Row { get; init; }

    public Tween? Tween { get; private set; }

    Element PlayButtonRect => PlayButton.Element;

    /// <summary>Every second one is darker; the first and the last one are round.</summary>
    public void SetupBackground(int cellIdx, int numberOfCells)
    {
        const float Round = 36;
        var (first, last) = (cellIdx == 0, cellIdx == numberOfCells - 1);
        paper = cellIdx % 2 == 0 ? Colour.Paper0 : Colour.Paper1;
        BackgroundImage.Corners =
            first ? new(Round, Round, 0, 0)
            : last ? new(0, 0, Round, Round)
            : Vector4.Zero;
    }

    /// <param name="isNext">The first one that is still to be solved: it shines.</param>
    /// <param name="onClickPlay">Told the puzzle, its place and how much of it is solved.</param>
    public void Setup(int cellIdx, bool faseFinalizada, bool isNext, Guid puzzleGUID, Action<Guid, int, float> onClickPlay)
    {
        var puzzle = PuzzleService.GetPuzzle(puzzleGUID)!;
        var progress = faseFinalizada ? 1 : puzzle.Progress;
        Tick.Element.Active = faseFinalizada;
        ProgressBar.Element.Active = !faseFinalizada;
        ProgressBar.Value = progress;
        Label.Text = faseFinalizada
            ? $"{cellIdx + 1}. {ToTitleCase(puzzle.Resposta)}"
            : string.Format(PlayerLocale.Culture, Localizable.GetTranslation("map_group_levels_puzzle_incomplete"), cellIdx + 1);
        Label.Element.Y = faseFinalizada ? 0 : AboveBar;
        Label.Colour = faseFinalizada ? Colour.Ink : Colour.InkSoft;
        // Some languages would read the number and the word as one: "the first day".
        if (faseFinalizada)
            for (var i = Label.Text.IndexOf('.'); i >= 0; i--)
                Label.SetColour(i, Colour.Lavender500);
        BackgroundImage.Fill = isNext ? NextPaper : paper;
        PlayButton.Paint =
            isNext ? ButtonPaint.Yellow
            : progress is > 0 and < 1 ? ButtonPaint.Green
            : ButtonPaint.Purple;
        PlayButton.UpdateButton();
        PlayButton.Setup(Play);
        Row.ClearClicked();
        Row.Clicked += Play;
        Row.Urgency = isNext ? 3 : 0;
        Element.Active = true;

        void Play() => onClickPlay(puzzleGUID, cellIdx, progress);
    }

    public void PrepareForShow()
    {
        KillTween();
        ContentCanvasGroup.Alpha = 0;
        PlayButton.BlocksRaycasts = Row.Interactable = false;
    }

    /// <summary>The button answers once all of the cell can be seen.</summary>
    public void Show(bool instant)
    {
        PrepareForShow();
        if (instant)
        {
            PlayButtonRect.Scale = Vector2.One;
            OnShown();
            return;
        }
        PlayButtonRect.Scale = Vector2.Zero;
        Tween = new Sequence()
            .Insert(0, ContentCanvasGroup.FadeTo(1, 0.2).With(Ease.Linear))
            .Insert(0.05, PlayButtonRect.ScaleTo(1, 0.25).With(Ease.OutBack))
            .Then(OnShown);
    }

    /// <summary>Shows it as it was before it was solved.</summary>
    public void ShowUnsolved(float progress)
    {
        (ProgressBar.Element.Active, Tick.Element.Active) = (true, false);
        ProgressBar.Value = progress;
        Label.Element.Y = AboveBar;
    }

    /// <summary>The answer takes the place of the bar, once that is full.</summary>
    public void SettleLabel()
    {
        const double BarFull = 1.5;
        VfxUtils.KillTween(Tween);
        Tween = Label.Element.MoveYTo(0, 0.3).With(Ease.OutBack).After(BarFull);
    }

    public void KillTween()
    {
        VfxUtils.KillTween(Tween);
        ProgressBar.Element.Scale = Tick.Element.Scale = Vector2.One;
    }

    protected override void Destroyed() => VfxUtils.KillTween(Tween);

    void OnShown()
    {
        ContentCanvasGroup.Alpha = 1;
        PlayButton.BlocksRaycasts = Row.Interactable = true;
    }

    /// <summary>Begins every word with a capital letter and leaves the other letters.</summary>
    public static string ToTitleCase(string input) => string.Create(input.Length, input, static (title, text) =>
        {
            for (var i = 0; i < text.Length; i++)
                title[i] = i == 0 || text[i - 1] == ' ' ? char.ToUpperInvariant(text[i]) : text[i];
        });
}
