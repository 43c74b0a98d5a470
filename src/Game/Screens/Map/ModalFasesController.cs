/*
 * Runs the dialog that lists the five puzzles of one group. Init has to come first: it stores the
 * callbacks and makes the cells that Show later fills for a group. Show either unfolds the dialog
 * or puts it up at once, with the last puzzle still drawn as unsolved; AnimateFaseComplete then
 * plays its completion, through the chest if there is one. Hide ends an opening and reports it by
 * closeCallback.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Vfx;

/// <summary>The puzzles of a group, and the place where a solved one is celebrated.</summary>
public sealed class ModalFasesController : BackableBehaviour
{
    /// <summary>
    /// Also the number of cells, so the Fases of a group must have at least the places 0 to 4.
    /// </summary>
    public const int FasesPorGrupo = 5;

    /// <summary>How much of the list can be seen before it unrolls.</summary>
    const float Rolled = 0.89f;

    static readonly SoundClip OpenSound = SoundManager.Effect("dialog_opens");

    readonly ModalFasesCell[] cells = new ModalFasesCell[FasesPorGrupo];
    Action<Guid, int, float> onClickPlay = null!;
    Action closeCallback = null!;
    Action<GrupoDeFases> onMapChestOpened = null!;
    /// <summary>
    /// Kept while the ball and the chest play, for OnChestAnimationComplete to call. Without a
    /// chest the callback is used directly.
    /// </summary>
    Action<bool>? animationCompleteCallback;
    Tween? mainShowSequence,
        canvasTween;

    public required Group CanvasGroup { get; init; }

    /// <summary>Slides away when the chest opens.</summary>
    public required Element ModalContents { get; init; }

    public required MapChestController Chest { get; init; }

    /// <summary>Bar, tick and the ball that flies to the chest.</summary>
    public required FillChestAnimation TrueAnimator { get; init; }

    public required Element Body { get; init; }

    /// <summary>The list; it unrolls downwards.</summary>
    public required Element BodyContent { get; init; }

    /// <summary>Shows only what has unrolled.</summary>
    public required Element Cells { get; init; }

    public required Element Header { get; init; }

    public required Element HeaderBackground { get; init; }

    public required Label HeaderTitle { get; init; }

    public required RoundButtonTemplate CloseButton { get; init; }

    public required Func<ModalFasesCell> CellTemplate { get; init; }

    public IReadOnlyList<ModalFasesCell> FaseCells => cells;

    public GrupoDeFases? CurrentGroup { get; private set; }

    public bool Open { get; private set; }

    public override ContextPriority Priority => ContextPriority.INTERNAL;

    /// <param name="onMapChestOpened">The chest of the group is empty now.</param>
    /// <param name="onClickPlay">Told the puzzle, its place and how much of it is solved.</param>
    public void Init(Action<GrupoDeFases> onMapChestOpened, Action<Guid, int, float> onClickPlay, Action closeCallback)
    {
        (this.onMapChestOpened, this.onClickPlay, this.closeCallback) = (onMapChestOpened, onClickPlay, closeCallback);
        Chest.Init(ModalContents, OnChestAnimationComplete);
        CloseButton.Setup(RoundButtonTemplate.Preset.Close, Hide);
        for (var i = 0; i < FasesPorGrupo; i++)
        {
            var cell = cells[i] = Cells.Make(CellTemplate);
            cell.SetupBackground(i, FasesPorGrupo);
            // Going down is negative: with a height of 110 the cells stand at 0, -110, -220, -330
            // and -440.
            cell.Element.Y = -i * ModalFasesCell.Height;
        }
        Element.Active = false;
    }

    /// <param name="shouldAnimate">False after a puzzle: the dialog was open when the player left.</param>
    /// <param name="lastPlayedPuzzleIndex">The puzzle whose end is still to be celebrated, or -1.</param>
    /// <param name="puzzleCompletionWhenOpened">How much of it was solved before.</param>
    public void Show(
        int mundoNumero,
        GrupoDeFases grupo,
        bool hasChest,
        IReadOnlyCollection<int> completePuzzlesInGroup,
        bool shouldAnimate,
        int lastPlayedPuzzleIndex,
        float puzzleCompletionWhenOpened
    )
    {
        // The fade of an earlier Hide would end by switching the element off, and with it the
        // dialog that opens now.
        VfxUtils.KillTween(canvasTween);
        base.Show();
        (CurrentGroup, Open) = (grupo, true);
        Element.Active = true;
        CanvasGroup.Alpha = 1;
        ModalContents.X = 0;
        HeaderTitle.Text = string.Format(
            PlayerLocale.Culture,
            Localizable.GetTranslation("map_group_levels_title"),
            grupo.Numero
        );
        // With places 0, 1 and 3 complete, next is 2. The default is -1 because 0 is a real place:
        // when all five are complete, no cell shines.
        var next = Enumerable.Range(0, FasesPorGrupo).FirstOrDefault(place => !completePuzzlesInGroup.Contains(place), -1);
        for (var i = 0; i < FasesPorGrupo; i++)
            cells[i].Setup(i, completePuzzlesInGroup.Contains(i), i == next, grupo.Fases[i].Puzzle, onClickPlay);
        // Shares of the parent's height. With a chest the body spans 0.775 of it instead of 0.6;
        // the list keeps its height at the bottom, so the gain is room above it for the chest.
        var (bottom, top, head) = hasChest ? (0.105f, 0.88f, 0.91f) : (0.19f, 0.79f, 0.841f);
        (Body.AnchorMin, Body.AnchorMax) = (Body.AnchorMin with { Y = bottom }, Body.AnchorMax with { Y = top });
        (Header.AnchorMin, Header.AnchorMax) = (Header.AnchorMin with { Y = head }, Header.AnchorMax with { Y = head });
        // AnimateFaseComplete, Unfold and Hide read this again to learn whether there is a chest
        // to animate.
        Chest.Element.Active = hasChest;
        if (hasChest)
            Chest.Setup(
                mundoNumero,
                grupo.Indice,
                !shouldAnimate,
                completePuzzlesInGroup.Count,
                completePuzzlesInGroup.Contains(lastPlayedPuzzleIndex),
                Body.Width
            );
        if (shouldAnimate)
            Unfold();
        else
        {
            // Writes the end values of Unfold outright, since an earlier opening may have left
            // others behind.
            Unroll(0);
            (Body.Scale, HeaderBackground.Scale, CloseButton.Element.Scale, HeaderTitle.Alpha) = (
                Vector2.One,
                Vector2.One,
                Vector2.One,
                1
            );
            foreach (var cell in cells)
                cell.Show(instant: true);
            // An index out of range, such as -1, gives null. Setup has already drawn the puzzle as
            // solved, so it is put back to its earlier progress for AnimateFaseComplete to fill
            // up.
            if (cells.ElementAtOrDefault(lastPlayedPuzzleIndex) is { } played)
                played.ShowUnsolved(puzzleCompletionWhenOpened);
        }
    }

    /// <param name="groupComplete">The player goes on to another group: the dialog closes, and tells so by the callback of <see
    /// cref="Init"/>.</param>
    /// <param name="animationCompleteCallback">Told false: nothing more is to move.</param>
    public void AnimateFaseComplete(int completeFaseIndex, bool groupComplete, Action<bool> animationCompleteCallback)
    {
        var cell = cells[completeFaseIndex];
        cell.SettleLabel();
        // With a chest the callback is stored for later: the ball flies from the middle of the bar
        // to the lock, Chest.AnimateProgress takes over, and OnChestAnimationComplete decides
        // whether the dialog closes.
        if (Chest.Element.Active)
        {
            this.animationCompleteCallback = animationCompleteCallback;
            TrueAnimator.PlayFull(
                cell.ProgressBar,
                cell.ProgressBar,
                cell.Tick,
                cell.ProgressBar.Element.WorldCentre,
                Chest.GetLockPosition(),
                Chest.AnimateProgress
            );
            return;
        }
        TrueAnimator.PlayOnlyFill(cell.ProgressBar, cell.ProgressBar, cell.Tick, () =>
        {
            // When the group is complete the given callback is not called; the closeCallback that
            // Hide runs is the signal instead.
            if (groupComplete)
                Hide();
            else
                animationCompleteCallback(false);
        });
    }

    public void KillProgressTweens()
    {
        TrueAnimator.KillTween();
        foreach (var cell in cells)
            cell.KillTween();
    }

    public override void Hide()
    {
        // The close button, back and the end of an animation can each ask for this. The check lets
        // closeCallback run once for an opening.
        if (!Open)
            return;
        base.Hide();
        CrashReports.Breadcrumb($"[ModalFasesController] Hiding ModalFases for group {CurrentGroup!.Indice}");
        Open = false;
        VfxUtils.KillTween(mainShowSequence);
        if (Chest.Element.Active)
            Chest.HideAnimation(0.15);
        // The element stays active during the fade, or the dialog would vanish at once.
        // closeCallback does not wait for that.
        canvasTween = CanvasGroup.FadeTo(0, 0.3).Then(() => Element.Active = false);
        closeCallback();
    }

    public override void OnBack()
    {
        CrashReports.Breadcrumb("[ModalFasesController] Back clicked on Modal Fases");
        Hide();
    }

    protected override void Destroyed()
    {
        VfxUtils.KillTween(mainShowSequence);
        VfxUtils.KillTween(canvasTween);
    }

    void OnChestAnimationComplete(bool chestCollected)
    {
        // Comes before Hide, so that the opened chest is reported first and the closing second.
        if (chestCollected)
            onMapChestOpened(CurrentGroup!);
        // Without its list the dialog has nothing more to show, also when the chest stays closed.
        if (chestCollected || Chest.HasTheStage)
            Hide();
        else
            animationCompleteCallback?.Invoke(false);
    }

    void Unfold()
    {
        SoundManager.Instance?.PlaySound(OpenSound);
        (Body.Scale, HeaderBackground.Scale, CloseButton.Element.Scale, HeaderTitle.Alpha) = (
            Vector2.Zero,
            Vector2.UnitX,
            Vector2.Zero,
            0
        );
        // Out of sight until the frame is up; the frame's last step switches it on again, almost
        // rolled up.
        BodyContent.Active = false;
        foreach (var cell in cells)
            cell.PrepareForShow();
        VfxUtils.KillTween(mainShowSequence);
        // The header takes longest, so the frame lasts 0.7 and the chest is given 1.33 * 0.7 =
        // 0.931. As the frame starts at 0.1, the list follows at 0.8.
        var frame = new Sequence()
            .Insert(0, HeaderBackground.ScaleYTo(1, 0.7).With(Ease.OutBounce))
            .Insert(0.05, Body.ScaleTo(1, 0.54).With(Ease.OutBack))
            .Insert(0, CloseButton.Element.ScaleTo(1, 0.3))
            .Call(() =>
            {
                BodyContent.Active = true;
                Unroll(Rolled);
            });
        var list = new Sequence()
            .Insert(0, HeaderTitle.FadeTo(1, 0.4))
            .Insert(0, BodyContent.AnchorMinTo(BodyContent.AnchorMin with { Y = 0 }, 0.4))
            .CallAt(0.05, () => Run(ShowCells()));
        if (Chest.Element.Active)
            Chest.ShowAnimation((float)(1.33 * frame.Length));
        mainShowSequence = new Sequence().Insert(0.1, frame).Append(list);
    }

    IEnumerator<Wait> ShowCells()
    {
        // The cells start 0.1 seconds apart, so the fifth begins about 0.4 seconds after the
        // first, and they overlap while they appear.
        foreach (var cell in cells)
        {
            cell.Show(instant: false);
            yield return Wait.Seconds(0.1);
        }
    }

    /// <summary>
    /// Sets the lower edge while the upper one stays at 1: from 0 shows the whole list, from 0.89
    /// its topmost 0.11.
    /// </summary>
    void Unroll(float from)
    {
        BodyContent.Active = true;
        BodyContent.AnchorMin = BodyContent.AnchorMin with { Y = from };
    }
}
