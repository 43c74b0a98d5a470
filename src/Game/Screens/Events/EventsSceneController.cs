/*
 * Runs the events screen from setup to leaving. Init sets up the three blocks, and the crossword
 * block reports back when it is ready; only then does SetReady scroll to the requested card and
 * OnReady choose a single explanation or animation. The scene data outlives a visit to a puzzle
 * through its CrosswordFaseToPlay, which is written when a crossword is opened and reset after the
 * completion animation. Each way out keeps the bars during the transition.
 */
namespace Quorvel.Pelliwick.Controller.Events;

using Quorvel.Pelliwick.Controller.CrosswordArchive;
using Quorvel.Pelliwick.Controller.Events.Crossword;
using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.Controller.PuzzlePack;
using Quorvel.Pelliwick.Controller.PuzzleStreak;
using Quorvel.Pelliwick.Service.Interface;
using static Quorvel.Pelliwick.Controller.NavigationBar.NavigationBarController;

/// <summary>The streak, today's crosswords and the puzzle packs, below each other.</summary>
public sealed partial class EventsSceneController : SceneController<EventsSceneData>
{
    const float Margin = 20;

    /// <summary>
    /// Set by Init; SetReady and the completion animation depend on it.
    /// </summary>
    EventsSceneData data = null!;

    public required MenuBars Bars { get; init; }

    public required ScrollView Scroll { get; init; }

    public required PuzzleStreakController PuzzleStreak { get; init; }

    public required EventsPackCardController PackCard { get; init; }

    public required CrosswordContentController TodaysCrossword { get; init; }

    public override void Init(EventsSceneData data)
    {
        this.data = data;
        Bars.Top.ShowBackButton(false, true);
        SoundManager.Instance?.SwitchMusic(Musics.MAPS, savePrevious: true);
        var list = Scroll.Content.Get<ColumnLayout>()!;
        // The bars cover the top and bottom of the list, so the padding is their height plus the
        // margin. Without it the first and last block could not be scrolled clear of them.
        list.Padding = new(0, (int)Bars.Top.RectTransform.Height + Margin, 0, (int)Bars.Navigation.GetActualHeight() + Margin);
        PackCard.Setup(OnClickPacksButton);
        // A missing config counts as disabled and hides the streak.
        PuzzleStreak.Element.Active = LiveOpsService.GetConfig()?.DailyStreak.Enabled == true;
        PuzzleStreak.Setup(TodaysCrossword.ClickOnFirstCrossword);
        // Set up last: its callback leads to SetReady, which needs the other two blocks to have
        // their final visibility already.
        TodaysCrossword.Setup(
            GetService<ILanguageService>().GetPlayerLanguage(),
            () => SetReady(OnReady),
            OnClickArchive,
            data.CrosswordFaseToPlay,
            fase => data.CrosswordFaseToPlay = fase.IndiceDaFase
        );
    }

    public override void OnBack()
    {
        TellOfBack();
        Bars.Top.ShowTitle(false, true);
        Bars.Navigation.SelectButton(NavigationBarButton.Map);
        GameManager.Instance.ExitScene(keepOnTransition: Bars);
    }

    public override void SetReady(Action? onReady = null)
    {
        Component? focus = data.FocusWhenOpen switch
        {
            EventsElements.STREAK => PuzzleStreak,
            EventsElements.TODAYCROSSWORD => TodaysCrossword,
            EventsElements.PACKS => PackCard,
            _ => null,
        };
        // A block that is hidden, or a focus of UNKNOWN, leaves the scroll position alone.
        if (focus is { ActiveInTree: true })
            Scroll.Centre(focus);
        base.SetReady(onReady);
    }

    void OnReady()
    {
        // Only one of these starts per arrival, in this order: crossword tutorial, welcome, then
        // the packs tour or, failing that, news about packs.
        if (TodaysCrossword.ShouldShowTutorial())
            StartTodaysCrosswordTutorial(Bars.Navigation.UpdateNotifications);
        else if (events.ShouldShowModalWelcomeEvents())
            ShowModalWelcomeEventsTab();
        else
            StartTutorialsIfNecessary(() =>
            {
                // The animation waits until the dialog is closed, but the notifications on the
                // next line do not.
                ShowModalNewPacksIfNecessary(ShowTodaysCrosswordCompleteAnimation);
                Bars.Navigation.UpdateNotifications();
            });
    }

    void ShowTodaysCrosswordCompleteAnimation()
    {
        if (!TodaysCrossword.ShouldAnimateTodaysCrosswordCompleted())
            return;
        Scroll.Centre(TodaysCrossword);
        TodaysCrossword.PlayArchiveAnimation();
        // Back to "none", so the same completion is not celebrated again on the next arrival.
        data.CrosswordFaseToPlay = -1;
    }

    void OnClickPacksButton() => GoTo(new PuzzlePackCollectionSceneData());

    void OnClickArchive() => GoTo(new CrosswordArchiveSceneData());

    /// <summary>
    /// The title is hidden first because the bars, title included, are carried over into the next
    /// scene.
    /// </summary>
    void GoTo(GameManager.SceneData scene)
    {
        Bars.Top.ShowTitle(false, true);
        GameManager.Instance.LoadScene(scene, keepOnTransition: Bars);
    }
}
