/*
 * Shows today's crosswords on the events screen, or in their place a blocked, loading or offline
 * state. Setup decides whether the section may be seen and is unlocked, then Fetch loads the
 * puzzles and SetupTodaysPuzzles makes a card for each one to be shown. The list of cards is
 * shared with the tutorial, the first-crossword shortcut and the archive animation. After a solved
 * crossword, the caller asks ShouldAnimateTodaysCrosswordCompleted and only then starts
 * PlayArchiveAnimation.
 */
namespace Quorvel.Pelliwick.Controller.Events.Crossword;

using System.Globalization;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.View.Crossword;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>Today's crosswords on the events screen, and the way to all earlier ones.</summary>
public sealed partial class CrosswordContentController : Component
{
    /// <summary>
    /// The values serve as indexes into Contents, so both have to keep the same order.
    /// </summary>
    public enum TodaysCrosswordContents
    {
        Content,
        Blocked,
        Loading,
        NoInternet,
    }

    const int PuzzlesPerStop = 5;
    const float BottomMargin = 14;

    readonly PuzzleCrosswordService crosswords = new();
    readonly LiveOpsService liveOps = new();
    readonly List<CrosswordCardView> cards = [];
    /// <summary>
    /// Null until the puzzles have arrived; cards exist only after that, so code that starts from a
    /// card may rely on it.
    /// </summary>
    ITodaysCrosswordDailyPuzzles? today;
    ILanguage language = null!;
    Action? onClickArchive;
    int faseParaAnimar = -1;

    /// <summary>What is shown for each of <see cref="TodaysCrosswordContents"/>.</summary>
    public required Element[] Contents { get; init; }

    public required Button InformationButton { get; init; }

    public required Element SessionTitle { get; init; }

    public required Label BlockedCardText { get; init; }

    public required Element CrosswordCardContainer { get; init; }

    public required DefaultButtonTemplate ArchiveCardButton { get; init; }

    /// <summary>Points at the archive when no card is left.</summary>
    public required Element ArchiveHint { get; init; }

    public required Label RemainingTime { get; init; }

    /// <summary>Holds the countdown.</summary>
    public required Element NewCrosswordsCard { get; init; }

    public required DefaultButtonTemplate NoInternetRetryButton { get; init; }

    public required TodayCrosswordContentVfx CrosswordContentVfx { get; init; }

    public IReadOnlyList<CrosswordCardView> CardList => cards;

    /// <param name="faseParaAnimar">The crossword that was played last; it moves into the archive once it is solved.</param>
    /// <param name="goToPuzzle">Hears which crossword is opened.</param>
    public void Setup(
        ILanguage language,
        Action onSetupComplete,
        Action onClickArchive,
        int faseParaAnimar,
        Action<ITodaysCrosswordFase> goToPuzzle
    )
    {
        (this.language, this.onClickArchive, this.faseParaAnimar) = (language, onClickArchive, faseParaAnimar);
        if (!liveOps.CanSeeTodaysCrossword())
        {
            // The whole section is hidden, yet completion is still reported, so that the caller
            // does not wait for it.
            Element.Active = false;
            onSetupComplete();
            return;
        }
        if (!liveOps.IsTodayCrosswordUnlocked(PlayerService.CarregarProgressoLocal(language.Id).QuantidadeDePuzzlesCompletos))
        {
            ShowContent(TodaysCrosswordContents.Blocked);
            // Turns a number of puzzles into a number of stops: 20 puzzles are shown as 4.
            BlockedCardText.Text = string.Format(
                PlayerLocale.Culture,
                Localizable.GetTranslation("today_crossword_unlock_group"),
                liveOps.ProgressWhenCrosswordsAreUnlocked() / PuzzlesPerStop
            );
            onSetupComplete();
            return;
        }
        InformationButton.OnClickCallback = Explain;
        Fetch(goToPuzzle, onSetupComplete);
    }

    public void ShowContent(TodaysCrosswordContents shown)
    {
        for (var i = 0; i < Contents.Length; i++)
            Contents[i].Active = i == (int)shown;
        // What is below does not jump when the crosswords have come.
        var content = Contents[(int)(shown == TodaysCrosswordContents.Loading ? TodaysCrosswordContents.Content : shown)];
        // Y is negative below the top edge, so subtracting it adds the gap above: a height of 300
        // at Y -60 gives 300 + 60 + 14 = 374.
        Element.Height = content.Height - content.Y + BottomMargin;
    }

    /// <summary>Plays the first of them, as if its card had been tapped.</summary>
    public void ClickOnFirstCrossword()
    {
        if (ActiveInTree && cards.Count > 0)
            cards[0].ClickOnCard();
    }

    /// <summary>
    /// Needs both a card for the last played crossword and a status of solved. With no cards the
    /// first test fails, so today is not read while it is null.
    /// </summary>
    public bool ShouldAnimateTodaysCrosswordCompleted() =>
        cards.Exists(card => card.Fase == faseParaAnimar)
        && today!.Fases.Any(fase => fase.IndiceDaFase == faseParaAnimar && fase.Status == CrosswordStatus.Completo);

    /// <summary>
    /// Call only when ShouldAnimateTodaysCrosswordCompleted is true; without a matching card the
    /// index is -1 and RemoveAt throws.
    /// </summary>
    public void PlayArchiveAnimation()
    {
        var leaving = cards.FindIndex(card => card.Fase == faseParaAnimar);
        // Taken before the removal, so that the index of the leaving card still fits this list.
        List<Element> elements = [.. cards.Select(static card => card.Element)];
        cards.RemoveAt(leaving);
        // FillRow is handed over to the animation, and by then counts only the cards that stay.
        CrosswordContentVfx.Play(elements, leaving, FillRow);
    }

    static void Explain()
    {
        AnalyticsService.TcIClicked();
        AlertModalManager.Instance.ShowModalTodaysCrosswordExplanation();
    }

    void Fetch(Action<ITodaysCrosswordFase> goToPuzzle, Action? then)
    {
        ShowContent(TodaysCrosswordContents.Loading);
        crosswords.GetTodaysPuzzles(found =>
        {
            // The player may have left while the request was running.
            if (!Exists)
                return;
            if (found is not null)
                SetupTodaysPuzzles(found, goToPuzzle);
            else
            {
                ShowContent(TodaysCrosswordContents.NoInternet);
                // The retry passes no completion callback, since the first attempt reports
                // completion itself, even on failure.
                NoInternetRetryButton.Setup(Preset.MainActionSmall, Localizable.GetTranslation("retry"), () =>
                    Fetch(goToPuzzle, null)
                );
            }
            then?.Invoke();
        });
    }

    void SetupTodaysPuzzles(ITodaysCrosswordDailyPuzzles todaysPuzzles, Action<ITodaysCrosswordFase> goToPuzzle)
    {
        today = todaysPuzzles;
        ShowContent(TodaysCrosswordContents.Content);
        Run(CountDown(todaysPuzzles.ExpirationDate));
        ArchiveCardButton.Setup(Preset.MainActionSmall, Localizable.GetTranslation("archive_tab_title"), onClickArchive);
        var culture = Localizable.GetCultureInfo(language.Locale, CountryService.GetCountry()?.CountryCode ?? "");
        var weekday = DateTimeProvider.Today.ToString("dddd", culture);
        // Some cultures write weekdays in lower case, so "segunda-feira" becomes "Segunda-feira".
        if (weekday.Length > 1)
            weekday = weekday[..1].ToUpper(culture) + weekday[1..];
        // Solved crosswords are left out, except the one just played: its card is needed for the
        // move into the archive.
        foreach (
            var fase in todaysPuzzles.Fases.Where(fase =>
                fase.Status != CrosswordStatus.Completo || fase.IndiceDaFase == faseParaAnimar
            )
        )
        {
            var card = CrosswordCardContainer.Make(CrosswordCardView.Build);
            card.Setup(
                Localizable.GetShortDayMonth(culture, todaysPuzzles.Month, fase.Day),
                fase.Tamanho,
                weekday,
                fase.IndiceDaFase,
                () => BuyPuzzle(fase, goToPuzzle)
            );
            cards.Add(card);
        }
        // Puts the countdown and then the hint behind the newly made cards in the order of
        // children.
        NewCrosswordsCard.ToFront();
        ArchiveHint.ToFront();
        ArchiveHint.Active = cards.Count == 0;
        FillRow();
    }

    /// <summary>The countdown takes the room of a crossword that has left.</summary>
    void FillRow()
    {
        const float Spacing = 10;
        // Each card takes its width and one gap, 182 together: a row of 600 with two cards leaves
        // 236. Without cards the width stays as it is.
        if (cards.Count > 0)
            NewCrosswordsCard.Width = CrosswordCardContainer.Width - cards.Count * (CrosswordCardView.Width + Spacing);
    }

    /// <summary>
    /// Today's crosswords take the same route as archived ones, with an option that asks for no
    /// payment; the crossword opens only if the service agrees.
    /// </summary>
    void BuyPuzzle(ITodaysCrosswordFase fase, Action<ITodaysCrosswordFase> goToPuzzle)
    {
        const string Owner = "CrosswordContentController - Buy Puzzle";
        OverlayController.Instance.Show(Owner);
        crosswords.BuyArchivePuzzle(
            today!.Year,
            today.Month,
            fase.Day,
            fase.IndiceDaFase,
            TodayCrosswordBuyOption.NotNeeded,
            ok =>
            {
                OverlayController.Instance.Hide(Owner);
                if (!ok)
                    AlertModalManager.Instance.ShowNoInternetModal(static () => { });
                else
                    CrosswordWay.Open(crosswords, today.Year, today.Month, fase.Day, fase.IndiceDaFase, () => goToPuzzle(fase));
            }
        );
    }

    IEnumerator<Wait> CountDown(DateTime end)
    {
        while (true)
        {
            var left = end - DateTimeProvider.UtcNow;
            // Held at zero, so that a late tick does not show a negative time.
            RemainingTime.Text = (left > TimeSpan.Zero ? left : TimeSpan.Zero).ToString(
                @"hh\:mm\:ss",
                CultureInfo.InvariantCulture
            );
            if (left <= TimeSpan.Zero)
                yield break;
            // Waits for the rest of the current second, so the ticks do not drift: at 300
            // milliseconds past, it waits 0.7 seconds.
            yield return Wait.RealSeconds(1 - DateTimeProvider.UtcNow.Millisecond / 1000.0);
        }
    }
}
