/*
 * Leads from the solved board through a chain of callbacks to the buttons that go on. Init must
 * come first, since Show relies on the scene and puzzle type it stores. Show plays the effect,
 * fetches the streak results and passes them to the streak controller, which was given the
 * callback that sets up the revu bar; that bar in turn gets OnRevuFinished. From there either the
 * buttons appear at once, or a clue is put up for rating and the other buttons wait until the
 * rating animation is over.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.SecretMessage;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Vfx;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>Celebrates a solved puzzle, tells what it has brought, and leads on.</summary>
public sealed class ModalPuzzleCompleteController : BackableBehaviour, IRateCifraControllerListener, IShow
{
    /// <summary>
    /// Show and Hide of the overlay must pass the same name, so both take it from here.
    /// </summary>
    const string Owner = "ModalPuzzleComplete - WAITING_FOR_RESPONSE";

    static readonly SoundClip PuzzleCompleteSound = SoundManager.Effect("win");

    IPuzzleCompleteScreen scene = null!;
    PuzzleType puzzleType;
    Action unblockBack = null!;
    /// <summary>
    /// Set by Show and read in OnRevuFinished; null means that no question is asked.
    /// </summary>
    ICifra? clueToRate;
    int adReward;

    public required Group CanvasGroup { get; init; }

    public required AnswerRow Answer { get; init; }

    public required PuzzleCompleteVfx PuzzleCompleteVfx { get; init; }

    public required PuzzleCompleteStreakController StreakController { get; init; }

    public required PuzzleCompleteRevuBarController RevuBarController { get; init; }

    public required RewardedAdBtnController RewardedAdBtnController { get; init; }

    public required RateCifraController RateCifra { get; init; }

    /// <summary>Makes room for the question about a clue.</summary>
    public required Element BottomButtonsHolder { get; init; }

    public required DefaultButtonTemplate ContinueBtn { get; init; }

    public required DefaultButtonTemplate ViewPuzzleBtn { get; init; }

    public required DefaultButtonTemplate NewShareBtn { get; init; }

    public override ContextPriority Priority => ContextPriority.INTERNAL;

    /// <summary>Until the player can go on.</summary>
    bool IShow.Plays => !ContinueBtn.BlocksRaycasts && !GameManager.Instance.HasDialog;

    /// <summary>Null but for secret messages.</summary>
    ReportSecretMessagePuzzleController? Report { get; set; }

    bool IsMap => puzzleType == PuzzleType.MAP;

    public void Init(IPuzzleCompleteScreen scene, string answer, PuzzleType puzzleType)
    {
        (this.scene, this.puzzleType) = (scene, puzzleType);
        Answer.Write(answer.ToUpperCurrentLanguage());
        RateCifra.Init(this, complete: true);
        ContinueBtn.Setup(Preset.MainActionMedium, Localizable.GetTranslation("modal_you_won_right_button"), OnContinueClick);
        ViewPuzzleBtn.Setup(
            Preset.DismissalSmall,
            Localizable.GetTranslation(
                puzzleType == PuzzleType.SECRET_MESSAGE ? "secret_message_puzzle_create_message_btn" : "modal_you_won_left_button"
            ),
            OnViewPuzzleClick
        );
        NewShareBtn.Setup(
            Preset.FacebookOnlySmall,
            Localizable.GetTranslation("modal_puzzle_complete_facebook_button"),
            OnFacebookShareClick
        );
        // Without an address there is nothing to share. OnFacebookShareClick relies on this when
        // it takes the address as not null.
        NewShareBtn.Element.Active = scene.ShareAddress is not null;
        if (puzzleType == PuzzleType.SECRET_MESSAGE)
        {
            Report = Element.Make(ReportSecretMessagePuzzleController.Build);
            Report.Init(() => EmailService.SendSecretMessageReportEmail(scene.PuzzleId));
        }
        // With no share button, the view button takes over its room: the right anchor comes from
        // the share button and the right offset from the continue button.
        if (NewShareBtn.Element.Active)
            return;
        var view = ViewPuzzleBtn.Element;
        view.AnchorMax = view.AnchorMax with { X = NewShareBtn.Element.AnchorMax.X };
        view.OffsetMax = view.OffsetMax with { X = ContinueBtn.Element.OffsetMax.X };
    }

    /// <param name="unblockBackAction">Called once everything was told.</param>
    /// <param name="cifraNeedingRating">A clue to ask about, if any.</param>
    public void Show(
        int adRewardForPuzzleComplete,
        IStreakService streakService,
        Action unblockBackAction,
        Action onClickRevuBarNag,
        bool replayingPuzzle,
        ICifra? cifraNeedingRating
    )
    {
        base.Show();
        (unblockBack, adReward) = (unblockBackAction, adRewardForPuzzleComplete);
        // Secret messages get the report button instead of a rating, so a clue handed in for them
        // is dropped.
        clueToRate = puzzleType == PuzzleType.SECRET_MESSAGE ? null : cifraNeedingRating;
        Element.Active = true;
        // Puts the buttons in their state before the entrance; Offer brings them in later, one by
        // one.
        foreach (var button in (ReadOnlySpan<DefaultButtonTemplate>)[ContinueBtn, ViewPuzzleBtn, NewShareBtn])
            button.PrepareAnimateIn();
        CanvasGroup.Alpha = 0;
        CanvasGroup.FadeTo(1, 0.3);
        SoundManager.Instance?.PlaySound(PuzzleCompleteSound);
        var (world, group) = scene.PlaceOnMap;
        // Has to precede the effect, whose callback ends in DealWithPuzzleCompleteStreak and needs
        // the callbacks handed over here.
        StreakController.Init(puzzleType, BeginWaiting, EndWaiting, () =>
            RevuBarController.Setup(OnRevuFinished, onClickRevuBarNag, puzzleType, replayingPuzzle, world, group)
        );
        PuzzleCompleteVfx.PlayPuzzleComplete(() =>
        {
            // The overlay goes up before the request is sent. EndWaiting is not called here but
            // handed to the streak controller.
            BeginWaiting();
            streakService.GetPuzzleCompleteFlowResults(contents =>
            {
                // The answer may arrive after the player has left, when there is no modal to fill.
                if (Exists)
                    StreakController.DealWithPuzzleCompleteStreak(contents);
            });
        });

        static void BeginWaiting() => OverlayController.Instance.Show(Owner);

        static void EndWaiting() => OverlayController.Instance.Hide(Owner);
    }

    public override void Hide()
    {
        base.Hide();
        Element.Active = false;
    }

    public override void OnBack()
    {
        // Back does nothing while the scene still plays its completion; afterwards it equals a
        // press on the view button, secret messages included.
        if (scene.IsInPuzzleCompleteAnimationState)
            return;
        CrashReports.Breadcrumb("[PUZZLECOMPLETE] Pressed OnBack. Will call OnViewPuzzleClick");
        OnViewPuzzleClick();
    }

    public void OnContinueClick()
    {
        CrashReports.Breadcrumb("[PUZZLECOMPLETE] Pressed OnContinueClick");
        // Only map and pack puzzles are counted here; the other types go on without an event.
        if (IsMap)
            AnalyticsService.ModalYouWonContinue();
        else if (puzzleType == PuzzleType.PACK)
            AnalyticsService.ModalYouWonContinuePack();
        scene.OnContinueClick();
    }

    public void OnViewPuzzleClick()
    {
        // For secret messages the same button leads to writing a message of one's own. The scene
        // stack is replaced, with home and map placed beneath, and the board is not shown again.
        if (puzzleType == PuzzleType.SECRET_MESSAGE)
        {
            GameManager.Instance.ClearStackAndLoadScene(
                new SecretMessageSceneData(),
                preStack: [new HomeSceneData(), new MapSceneData()]
            );
            return;
        }
        CrashReports.Breadcrumb("[PUZZLECOMPLETE] Pressed OnViewPuzzleClick");
        scene.OnViewPuzzleClick();
    }

    public void OnFacebookShareClick()
    {
        CrashReports.Breadcrumb("[PUZZLECOMPLETE] Pressed OnFacebookShareClick");
        AnalyticsService.ShareYouWonBt();
        FacebookService.ShowLinkShare(scene.ShareAddress!, "", "", null, null);
    }

    void IRateCifraControllerListener.OnClickRate(ICifra cifra, bool fun)
    {
        AnalyticsService.RateQuestion(fun);
        PlayerMetricsService.RatedCifra(fun);
        scene.RateCifra(cifra, fun);
    }

    void IRateCifraControllerListener.OnClickReport() { }

    void IRateCifraControllerListener.OnRateAnimationCompleted()
    {
        // Brings the holder back down from the height it was given for the question. The continue
        // button is already there, so just the remaining ones follow.
        BottomButtonsHolder.MoveYTo(0, 0.4).With(Ease.OutBack);
        ShowOtherButtons(0.1f);
    }

    /// <summary>
    /// The player can go on as soon as the question is visible and need not answer it.
    /// </summary>
    void IRateCifraControllerListener.OnAppearAnimationCompleted() => Offer(ContinueBtn);

    bool IRateCifraControllerListener.ShouldShowThanksAfterReview() => true;

    void OnRevuFinished()
    {
        // Comes before both branches, so back is released whether or not a clue is to be rated.
        unblockBack();
        if (clueToRate is null)
        {
            // Report exists for secret messages alone, and the holder is raised by its height to
            // make room for it.
            BottomButtonsHolder.Y = Report is null ? 0 : ReportSecretMessagePuzzleController.Height;
            Report?.Show();
            Offer(ContinueBtn);
            ShowOtherButtons(0.25f);
            return;
        }
        // The nag gives way to the question, and the holder moves so that the continue button fits
        // with it. That button is offered once the question has appeared, the others after the
        // rating.
        StreakController.PuzzleStreakNag.Element.Active = false;
        BottomButtonsHolder.Y = RateCifraTemplate.Height - PuzzleCompleteTemplates.ContinueHeight;
        RateCifra.ShowCifraFeedBack(clueToRate);
        AnalyticsService.RateQuestionAppeared();
    }

    /// <summary>
    /// Staggers the entrance: a delay of 0.25 brings the view button at 0.25 and the share button
    /// at 0.5 seconds. Other types than maps never get the share button offered, even if it is
    /// active.
    /// </summary>
    void ShowOtherButtons(float delay)
    {
        RewardedAdBtnController.Entry(adReward, puzzleType);
        Offer(ViewPuzzleBtn, delay);
        if (IsMap)
            Offer(NewShareBtn, 2 * delay);
    }

    /// <summary>Lets a button grow in; a hasty player can press it meanwhile.</summary>
    static void Offer(DefaultButtonTemplate button, float delay = 0)
    {
        // Set before the animation, so presses count from its first frame. For the continue button
        // this also turns IShow.Plays false.
        button.BlocksRaycasts = true;
        button.AnimateIn(delay);
    }
}
