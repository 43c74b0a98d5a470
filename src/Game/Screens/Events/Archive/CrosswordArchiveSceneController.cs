/*
 * Runs the archive scene: Init asks for the months, ShowMonths makes a card for each, and a tap or
 * a remembered month leads through GoToMonthArchive to the days. Only one of the two lists is
 * active at a time, and OnBack reads from that whether to return to the months or to leave. The
 * scene data keeps the open month and the last crossword, so a scene started with the same data
 * opens that month again. Answers come through callbacks, which check Exists before they touch the
 * lists.
 */
namespace Quorvel.Pelliwick.Controller.CrosswordArchive;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>The daily crosswords of the past: a list of months, then the days of one.</summary>
public sealed class CrosswordArchiveSceneController : SceneController<CrosswordArchiveSceneData>
{
    const float Margin = 20;
    /// <summary>
    /// Show and Hide of the overlay have to name the same owner.
    /// </summary>
    const string Owner = "cw-get-month";

    readonly PuzzleCrosswordService crosswords = new();
    CrosswordArchiveSceneData data = null!;

    public required MenuBars Bars { get; init; }

    public required ScrollView Months { get; init; }

    public required ScrollView Month { get; init; }

    public required ArchiveContentController PuzzlesContent { get; init; }

    /// <summary>Takes the place of the months as long as none is known.</summary>
    public required Element NoInternet { get; init; }

    public required DefaultButtonTemplate RetryButton { get; init; }

    public override void Init(CrosswordArchiveSceneData data)
    {
        this.data = data;
        Bars.Top.ShowBackButton(true, true);
        SoundManager.Instance?.SwitchMusic(Musics.MAPS, savePrevious: true);
        // Both lists fill the whole screen, so the padding keeps their first and last cards clear
        // of the bars.
        foreach (var list in (ScrollView[])[Months, Month])
            list.Content.Get<ColumnLayout>()!.Padding = new(
                0,
                (int)Bars.Top.RectTransform.Height + Margin,
                0,
                (int)Bars.Navigation.GetActualHeight() + Margin
            );
        GoToMonthList();
        RetryButton.Setup(DefaultButtonTemplate.Preset.MainActionSmall, Localizable.GetTranslation("retry"), FetchMonths);
        FetchMonths();
    }

    public override void OnBack()
    {
        if (Month.Element.Active)
        {
            GoToMonthList();
            return;
        }
        TellOfBack();
        // The bars are kept for the next screen, so title and back button are put away here and do
        // not linger there.
        Bars.Top.ShowTitle(false, true);
        Bars.Top.ShowBackButton(false, true);
        GameManager.Instance.ExitScene(keepOnTransition: Bars);
    }

    void FetchMonths()
    {
        NoInternet.Active = false;
        crosswords.UpdateArchiveResumo(ShowMonths);
    }

    /// <summary>
    /// Cards are added without emptying the list first. The retry button shows only after an answer
    /// without months, so a retry finds no cards to double.
    /// </summary>
    void ShowMonths(List<ITodaysCrosswordYearMonthResumo>? months, List<ITodaysCrosswordYearMonthProgresso>? solved)
    {
        if (!Exists)
            return;
        // True for null as well as for an empty list.
        NoInternet.Active = months is not [_, ..];
        Action? open = null;
        foreach (var month in months ?? [])
        {
            var title = Localizable.GetLocalizedYearMonth(month.Year, month.Month);
            title = title[..1].ToUpperCurrentLanguage() + title[1..];
            // Once there is a month, the solved list must not be null; a month missing from it is
            // fine and counts as nothing solved.
            var progress = ProgressOf(month, solved!.Find(one => (one.Year, one.Month) == (month.Year, month.Month)));
            Months
                .Content.Make(MonthCardController.Build)
                .Setup(title, month.Month, progress, () => GoToMonthArchive(title, progress, month, null));
            // The remembered month is opened only after the loop, when all cards exist. The
            // initial -1 matches no month.
            if ((month.Year, month.Month) == (data.Year, data.Month))
                open = () => GoToMonthArchive(title, progress, month, () => SetReady());
        }
        // With a month to reopen, SetReady waits for its days, so the scene does not appear with
        // the month list first.
        if (open is not null)
            open();
        else
            SetReady();
    }

    /// <summary>The announced number leaves out today's crosswords, of which some may be solved.</summary>
    static float ProgressOf(ITodaysCrosswordYearMonthResumo month, ITodaysCrosswordYearMonthProgresso? solved)
    {
        var today = DateTimeProvider.Today;
        // Today's solved ones are added to the total because they are in the solved count. With 33
        // announced, 32 of them solved and 2 of today's, this gives 34 / 35, about 0.97; without
        // the addition 34 / 33 would pass for a full month. Max keeps an empty month from dividing
        // by zero.
        var solvedToday =
            (month.Year, month.Month) == (today.Year, today.Month) ? solved?.Fases.Count(fase => fase.Day == today.Day) ?? 0 : 0;
        return Math.Clamp((solved?.Fases.Count ?? 0) / (float)Math.Max(1, solvedToday + month.QuantidadeDeFases), 0, 1);
    }

    /// <param name="onComplete">Null when the player has tapped the month.</param>
    void GoToMonthArchive(string title, float progress, ITodaysCrosswordYearMonthResumo resumo, Action? onComplete)
    {
        // The overlay is for a tap only; when a month is reopened, the scene is not ready yet.
        if (onComplete is null)
            OverlayController.Instance.Show(Owner);
        crosswords.GetYearMonth(resumo.Year, resumo.Month, (month, solved) =>
        {
            // Comes before the Exists check, so that the overlay goes away even if the scene has
            // gone.
            if (onComplete is null)
                OverlayController.Instance.Hide(Owner);
            if (!Exists)
                return;
            if (month is null)
                AlertModalManager.Instance.ShowNoInternetModal(static () => { });
            else
                Show(month, solved);
            // Runs after a failed fetch too; otherwise the scene would never become ready. The
            // month list is then still the active one.
            onComplete?.Invoke();
        });

        void Show(ITodaysCrosswordYearMonth month, ITodaysCrosswordYearMonthProgresso? solved)
        {
            (Months.Element.Active, Month.Element.Active) = (false, true);
            var last = PuzzlesContent.Setup(
                title,
                progress,
                month,
                solved,
                crosswords,
                GetService<ILanguageService>().GetPlayerLanguage(),
                (day, fase) => (data.LastPlayedPuzzleDay, data.LastPlayedPuzzleFase) = (day, fase),
                data.LastPlayedPuzzleDay,
                data.LastPlayedPuzzleFase
            );
            (data.Year, data.Month) = (resumo.Year, resumo.Month);
            // All months share this scroll view, so the position left by the one before is dropped
            // before centring.
            Month.Content.Y = 0;
            if (last is not null)
                Month.Centre(last);
        }
    }

    void GoToMonthList()
    {
        (Months.Element.Active, Month.Element.Active) = (true, false);
        PuzzlesContent.Clear();
    }
}
