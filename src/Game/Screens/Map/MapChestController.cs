/*
 * Runs the chest of a group from its charges to its prizes. Init records the layout and the
 * callbacks once, and Setup restores that layout for each showing. AnimateProgress reports an
 * ordinary charge with `onEnd(false)`, while the fifth leads to PlayChestCompleteAnimation, which
 * a tap on a full chest also starts. The collect button then serves twice: OnClickCollect asks
 * MapChestService for the rewards, and RewardsOutCallback rewires it to OnClickConfirm, which
 * pockets them. That path ends in `onEnd(true)`.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Controller.Chest;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>The chest of a group: each solved puzzle charges it, and the fifth lets it open.</summary>
public sealed class MapChestController : BaseChestController, IShow
{
    const int LastCharge = 5;
    const string Owner = "MapChestController";

    /// <summary>
    /// Keys under which Init records the layout of the three text elements and Setup fetches it
    /// again; both must use the same one for the same element.
    /// </summary>
    const string Holder = "TextsHolder",
        First = "ChestText",
        Second = "CompletedText";

    Element contents = null!;
    /// <summary>
    /// Gets false after a charge below the fifth or when the player gives up after a failed
    /// request, and true once the prizes are pocketed or the chest proves empty.
    /// </summary>
    Action<bool> onEnd = null!;
    Tween? riseUp;
    int world,
        group;

    public required TooltipController BlockedTooltip { get; init; }

    public required Element TextsHolder { get; init; }

    public required Element ChestText { get; init; }

    public required Element CompletedText { get; init; }

    /// <summary>Lies over the chest.</summary>
    public required Clickable ChestPseudoButton { get; init; }

    public required DefaultButtonTemplate CollectButton { get; init; }

    public required PowerupCollectTrayController Tray { get; init; }

    /// <summary>The list of puzzles has left, and only the chest is there.</summary>
    public bool HasTheStage { get; private set; }

    /// <summary>Until there is something to open or to collect, and while it is on its way into the tray.</summary>
    bool IShow.Plays => HasTheStage && !CollectButton.BlocksRaycasts && !GameManager.Instance.HasDialog;

    /// <param name="modalFasesContents">Slides away when the chest opens.</param>
    /// <param name="chestAnimationCompleteCallback">Told whether the prizes were collected.</param>
    public void Init(Element modalFasesContents, Action<bool> chestAnimationCompleteCallback)
    {
        Init();
        (contents, onEnd, OnRewardsOut) = (modalFasesContents, chestAnimationCompleteCallback, RewardsOutCallback);
        // Recorded before any animation has run, because opening the chest changes the anchors and
        // scales of these elements.
        OriginalValues.AddOriginalValues(Holder, TextsHolder);
        OriginalValues.AddOriginalValues(First, ChestText);
        OriginalValues.AddOriginalValues(Second, CompletedText);
        ChestPseudoButton.Clicked += OnClickChestInsideModal;
    }

    /// <param name="justCompleted">The last charge is still on its way.</param>
    public void Setup(
        int mundoNumero,
        int grupoIndice,
        bool startVisible,
        int completedPuzzles,
        bool justCompleted,
        float modalFasesBodyWidth
    )
    {
        // Comes first, so that prizes and tweens of the last showing cannot disturb the layout set
        // up below.
        Clear();
        Setup(startVisible, completedPuzzles, justCompleted, modalFasesBodyWidth);
        (world, group, HasTheStage) = (mundoNumero, grupoIndice, false);
        OriginalValues.GetOriginalValues(Holder, TextsHolder);
        OriginalValues.GetOriginalValues(First, ChestText);
        OriginalValues.GetOriginalValues(Second, CompletedText);
        // Taps are off only where the chest can open and progress stands at the last charge, since
        // AnimateProgress then starts the opening. Otherwise a tap opens the chest or shows the
        // tooltip.
        ChestPseudoButton.Interactable = !CanBeOpened || AnimationProgress != LastCharge;
        (TextsHolder.Scale, ChestText.Scale, CompletedText.Scale) = (SpineScaleBasedOnModalWidth, Vector2.Zero, Vector2.Zero);
        CollectButton.PrepareAnimateIn();
    }

    /// <summary>The energy of a solved puzzle has arrived.</summary>
    public void AnimateProgress()
    {
        Parts.Skull.TimeScale = 1;
        // Progress counts from 1 and the sounds from 0, so the third charge plays the sound at
        // index 2. Progress must be at least 1 here.
        SoundManager.Instance?.PlaySound(SfxsChestCounter[AnimationProgress - 1]);
        // The fifth charge waits for the skull's current track to end before the chest opens, and
        // `onEnd` is left to the collecting that follows.
        if (AnimationProgress == LastCharge)
            SkullTrack!.Completed += PlayChestCompleteAnimation;
        else
            onEnd(false);
    }

    public void HideAnimation(double duration)
    {
        Tray.Hide();
        Parts.Skull.FadeTo(0, duration);
        // Clear waits for the fade, so that the skull's tracks are not cut off while it can still
        // be seen.
        Parts.Beams.FadeTo(0, duration).Then(Clear);
        BlockedTooltip.InstantHide();
        CollectButton.AnimateOut();
    }

    public override void SkipAnimation()
    {
        base.SkipAnimation();
        AnalyticsService.AnimationSkip(AnalyticsService.ChestType.Map);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        VfxUtils.KillTween(riseUp);
    }

    void OnClickChestInsideModal()
    {
        if (CanBeOpened)
            PlayChestCompleteAnimation();
        else
            BlockedTooltip.OnElementClick(Localizable.GetTranslation("map_chest_tooltip"));
    }

    void PlayChestCompleteAnimation()
    {
        // Both a tap and the end of the last charge can lead here; the first one takes the stage,
        // and a later one must not repeat the opening.
        if (HasTheStage)
            return;
        (HasTheStage, ChestPseudoButton.Interactable) = (true, false);
        AnalyticsService.MapChestAppeared(world, group);
        CollectButton.Setup(Preset.MainActionMedium, Localizable.GetTranslation("map_chest_open_button"), OnClickCollect);
        // Lifted out to the parent of the contents and ordered just above them, so that the chest
        // does not slide away with the list.
        Element.SetParent(contents.Parent!, keepPlace: true);
        Element.Order = contents.Order + 1;
        var skull = Parts.Skull;
        skull.TimeScale = 1;
        SoundManager.Instance?.PlaySound(SfxChestComplete);
        var rise = new Sequence()
            .Insert(0, contents.MoveXTo(-Element.Width, 0.5).With(Ease.InBack))
            .Insert(0.4, ChestText.ScaleTo(1, 0.4).With(Ease.OutBack))
            .Insert(0.5, CompletedText.ScaleTo(1, 0.4).With(Ease.OutBack))
            .CallAt(0.5, Tray.Show);
        MoveAnchorsTo(rise, 0, TextsHolder, ChestTemplates.OpenHeight, 1);
        MoveAnchorsTo(rise, 0.2, skull, ChestTemplates.OpenHeight, 1);
        MoveAnchorsTo(rise, 0.4, ChestText, 4.2f, 0.7);
        MoveAnchorsTo(rise, 0.5, CompletedText, 3.55f, 0.7);
        riseUp = rise;
        CollectButton.AnimateIn(1.2f);
        skull.Play(ChestFigure.Leaps).Completed += () =>
        {
            skull.Play(ChestFigure.Floats, loop: true);
            // Half a loop takes the texts down and the other half brings them back, in time with
            // the skull: a loop of 2 seconds gives 1 second each way.
            var (idle, half) = (new Sequence(), skull.LengthOf(ChestFigure.Floats) / 2);
            MoveAnchorsTo(idle, 0, ChestText, 4.1f, half, Ease.InOutSine);
            MoveAnchorsTo(idle, 0, CompletedText, 3.375f, half, Ease.InOutSine);
            CurrentIdleSequence = idle.Forever(LoopKind.BackAndForth);
        };
    }

    /// <summary>
    /// Also serves as the retry of the dialog below, so each attempt is counted and shows the
    /// overlay again.
    /// </summary>
    void OnClickCollect()
    {
        AnalyticsService.MapChestAppearedClicked(world, group);
        VfxUtils.KillTween(CurrentIdleSequence);
        OverlayController.Instance.Show(Owner);
        CollectButton.AnimateOut();
        TextsHolder.ScaleTo(0, 1);
        MapChestService.OpenChest(world, group, (rewards, response) =>
        {
            // Comes before the check for existence, because the overlay is shared and would stay
            // up if the chest had gone while the answer was on its way.
            OverlayController.Instance.Hide(Owner);
            if (!Exists)
                return;
            // Null means the request failed and may be tried again; an empty list is a valid
            // answer, and ends the run without any prize animation.
            if (rewards is null)
            {
                AnalyticsService.MapChestFailedNoInternet(world, group);
                AlertModalManager.Instance.ShowNoInternetModalCustomText(
                    () => onEnd(false),
                    OnClickCollect,
                    Localizable.GetTranslation("error_no_internet_map_chest"),
                    response?.GetErrorCode(ErrorCode.CLAIM_CHEST_NO_INTERNET) ?? ErrorCode.CLAIM_CHEST_NO_INTERNET
                );
            }
            else if (rewards.Count == 0)
            {
                AnalyticsService.MapChestOpenEmpty(world, group);
                onEnd(true);
            }
            else
            {
                AnalyticsService.MapChestCollected(world, group, rewards);
                RewardsOut(rewards);
            }
        });
    }

    void RewardsOutCallback()
    {
        CollectButton.Setup(Preset.MainActionMedium, Localizable.GetTranslation("map_chest_collect_button"), OnClickConfirm);
        CollectButton.AnimateIn();
    }

    void OnClickConfirm()
    {
        const double BetweenPrizes = 0.25;
        // Keeps a second tap from pocketing the prizes twice, and also makes `Plays` true again
        // while they travel to the tray.
        CollectButton.BlocksRaycasts = false;
        // With no prizes this loop would end without ever reaching `onEnd`, which is why
        // OnClickCollect settles the empty chest itself.
        for (var i = 0; i < Rewards.Count; i++)
        {
            // Copied for each round, since the delayed call would otherwise see the final value of
            // `i`. Three prizes leave at 0, 0.25 and 0.5 seconds.
            var (prize, place) = (Rewards[i], i);
            // Only the last prize carries the callback. The comparison runs after the delay, so
            // the list has to stay filled until the last prize has left.
            this.RunDelayed(place * BetweenPrizes, () => prize.PocketAnimation(place, prize == Rewards[^1] ? AllPocketed : null));
        }
    }

    void AllPocketed()
    {
        GameManager.Instance.UpdateTokenDisplays();
        this.RunDelayed(1, () => onEnd(true));
    }

    /// <summary>
    /// Runs both before a showing and after hiding, so it has to bear being called twice: the list
    /// is emptied once its prizes are destroyed.
    /// </summary>
    void Clear()
    {
        foreach (var prize in Rewards)
            prize.Destroy();
        Rewards.Clear();
        VfxUtils.KillTween(CurrentIdleSequence);
        VfxUtils.KillTween(riseUp);
        Parts.Skull.ClearTracks();
    }

    /// <summary>
    /// Brings both anchors to one height and keeps their X. That X is read when the sequence is
    /// built, not when the step begins.
    /// </summary>
    static void MoveAnchorsTo(Sequence sequence, double at, Element element, float height, double seconds, Ease? ease = null)
    {
        sequence.Insert(at, element.AnchorMinTo(element.AnchorMin with { Y = height }, seconds).With(ease ?? Ease.OutBack));
        sequence.Insert(at, element.AnchorMaxTo(element.AnchorMax with { Y = height }, seconds).With(ease ?? Ease.OutBack));
    }
}
