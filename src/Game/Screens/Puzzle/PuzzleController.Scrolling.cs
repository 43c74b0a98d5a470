/*
 * Scrolls the board when its rows are taller than the view, and shows or hides the arrows and the
 * lower gradient to match. SetupScrollIsNeeded measures the board and sets ScrollIsNeeded, which
 * guards the scrolls and OnScroll. Positions run from 1 at the top to 0 at the bottom. Single
 * scrolls go through Start, which kills the tween before it, so that two never pull at the view
 * together.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Vfx;

// A board of more than seven clues scrolls.
public sealed partial class PuzzleController
{
    const double ButtonTime = 0.2,
        FadeTime = 0.25,
        ScrollTime = 0.5,
        StepTime = 0.2;
    /// <summary>
    /// Nearer to an end than this counts as being there: at 0.995 the up arrow is hidden, at 0.0005
    /// the down arrow and the gradient.
    /// </summary>
    const float Bottom = 0.001f,
        Top = 0.99f;

    /// <summary>
    /// What is shown or on its way to being shown, so that OnScroll starts a tween only on a
    /// change.
    /// </summary>
    bool scrollUpShown,
        scrollDownShown,
        gradientShown;

    public required Clip BoardMask { get; init; }

    public required Group BoardGradientBottom { get; init; }

    public required Button BtnScrollUp { get; init; }

    public required Button BtnScrollDown { get; init; }

    public bool ScrollIsNeeded { get; private set; }

    /// <summary>Off while the player aims at the board.</summary>
    public bool CanScrollToCifra { get; set; } = true;

    public Tween? ScrollTween { get; private set; }

    /// <summary>Looks whether all rows fit; to be called again when the board has got more or less room.</summary>
    public void SetupScrollIsNeeded()
    {
        // Negative when the rows are taller than the view. Up to half a unit too much still counts
        // as fitting: view 700 and board 700.3 give -0.3, and nothing scrolls. With 120 to spare,
        // Y becomes -60, or -40 on a tablet.
        var spare = ScrollView.Element.Height - BoardContainer.Height;
        ScrollIsNeeded =
            ScrollView.Active =
            BoardMask.Active =
            BoardGradientBottom.Element.Active =
            BtnScrollUp.Element.Active =
            BtnScrollDown.Element.Active =
                spare < -0.5f;
        // On a tablet the main answer follows below, and pulls the middle down.
        BoardContainer.Y = ScrollIsNeeded ? 0 : -spare / (UseTabletLayout ? 3 : 2);
        (scrollUpShown, scrollDownShown, gradientShown) = (false, false, true);
        (BtnScrollUp.Element.Scale, BtnScrollDown.Element.Scale, BoardGradientBottom.Alpha) = (new(0), new(0), 1);
        // Flags and looks have just been reset together; this brings both in line with the real
        // position.
        if (ScrollIsNeeded)
            OnScroll();
    }

    /// <summary>Shows once how long the board is.</summary>
    public void PuzzleEntryAnimation()
    {
        if (!ScrollIsNeeded)
            return;
        // Rest, way down, rest and way back take half a second each; a later Start cuts the two
        // seconds short.
        ScrollTween = new Sequence().Wait(ScrollTime).Append(ScrollTo(0)).Wait(ScrollTime).Append(ScrollTo(1));
    }

    public void AnimarScrollToTop(Action? callback)
    {
        // With nothing to scroll, the callback runs at once, before this method returns.
        if (!ScrollIsNeeded)
            callback?.Invoke();
        else
            Start(ScrollTo(1)).Completed = callback;
    }

    public void AnimarScrollToBottom()
    {
        if (ScrollIsNeeded)
            Start(ScrollTo(0));
    }

    /// <summary>Brings a row, or that of the selected clue, towards the middle.</summary>
    public void ScrollToCifra(CifraController? row)
    {
        if (!CanScrollToCifra || !ScrollIsNeeded)
            return;
        row ??= Puzzle.CifraSelecionada is { } cifra ? CifraControllers[cifra.Indice] : null;
        if (row is null)
            return;
        var (half, height) = (ScrollView.Element.Height / 2, BoardContainer.Height);
        // The row's position counts upwards from the middle of the board; this makes it a distance
        // from the top. Board 800, view 600, row at -250: 800 - 150 = 650, held to 500, less 300
        // gives 200, the furthest the board can go. Clamp needs a board no shorter than the view,
        // which ScrollIsNeeded has checked.
        var middle = height - (row.Element.LocalPosition.Y + BoardContainer.Height / 2);
        Start(BoardContainer.MoveYTo(Math.Clamp(middle, half, height - half) - half, StepTime).With(Ease.Linear));
    }

    void OnBtnScrollUpClick()
    {
        SoundManager.Instance?.PlaySound(DefaultClickSound);
        AnimarScrollToTop(null);
    }

    void OnBtnScrollDownClick()
    {
        SoundManager.Instance?.PlaySound(DefaultClickSound);
        AnimarScrollToBottom();
    }

    void OnScroll()
    {
        if (!ScrollIsNeeded)
            return;
        var at = ScrollView.VerticalPosition;
        Show(ref scrollDownShown, at > Bottom, shown => BtnScrollDown.Element.ScaleTo(shown, ButtonTime));
        Show(ref gradientShown, at > Bottom, shown => BoardGradientBottom.FadeTo(shown, FadeTime));
        Show(ref scrollUpShown, at < Top, shown => BtnScrollUp.Element.ScaleTo(shown, ButtonTime));

        static void Show(ref bool now, bool wanted, Func<float, Tween> animate)
        {
            if (now == wanted)
                return;
            now = wanted;
            animate(wanted ? 1 : 0);
        }
    }

    Tween ScrollTo(float end, double seconds = ScrollTime) =>
        ScrollView
            .Animate(() => ScrollView.VerticalPosition, at => ScrollView.VerticalPosition = at, end, seconds)
            .With(Ease.OutCirc);

    Tween Start(Tween scroll)
    {
        ScrollView.StopMovement();
        VfxUtils.KillTween(ScrollTween);
        return ScrollTween = scroll;
    }
}
