/*
 * Lists the crosswords of a month as cards and opens the one that is tapped. Build makes the frame
 * once; Setup can then be called for one month after another, as it clears the old cards first. A
 * tap goes to UnlockPuzzle, which buys a locked crossword before opening it and opens the others
 * directly. The service, the month and the callback stored by Setup are read only at that later
 * time.
 */
namespace Quorvel.Pelliwick.Controller.CrosswordArchive;

using Quorvel.Pelliwick.Controller.Events.Crossword;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.View.Crossword;

/// <summary>The crosswords of a month.</summary>
public sealed partial class ArchiveContentController : Component
{
    const string Owner = "ArchiveBuyPuzzle - WAITING_FOR_RESPONSE";

    /// <summary>
    /// Set by Setup; the taps and the tour use it and must not come earlier.
    /// </summary>
    IPuzzleCrosswordService crosswords = null!;
    Action<int, int>? goToPuzzleCallback;
    (int Year, int Month) month;

    public required Label Title { get; init; }

    public required Picture Planet { get; init; }

    public required ProgressBar Progress { get; init; }

    public required Element ContentHolder { get; init; }

    public static ArchiveContentController Build()
    {
        var title = new Label
        {
            Size = 34,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Align = new(0, 0.5f),
            Shade = (Colours.Parse("#14003f80"), 0, 3),
        }.On("Title", Place.At(160, 18, 400, 42));
        var planet = new Picture { KeepAspect = true, Touchable = false }.On("Planet", Place.At(10, -8, 136, 136));
        var days = new Element("Days", Place.Centre(0, 0))
        {
            new GridLayout
            {
                // Three columns need 3 * 186 + 2 * 17 = 592 in width. Five cards fill two rows, 2
                // * 178 + 25 = 381 high.
                Cell = new(186, 178),
                Spacing = 17,
                RowSpacing = 25,
                Columns = 3,
                FitHeight = true,
            },
        };
        var content = new ArchiveContentController
        {
            Title = title,
            Planet = planet,
            Progress = Kit.Bar("Progress", Place.At(162, 70, 400, 32)),
            ContentHolder = days,
        };
        // The variable is dropped, but the tree is not lost: content is added to it below and so
        // leads to it through its Element.
        _ = new Element("MonthContent", Place.Centre(0, 0))
        {
            new ColumnLayout
            {
                Stretch = true,
                FitHeight = true,
                Spacing = 27,
            },
            new Element("Head", Place.Centre(0, 124))
            {
                new Box
                {
                    Fill = new([Colours.Parse("#7a4cf0"), Colours.Parse("#34129c")], Angle: 100),
                    Radius = 32,
                    Shadows = [Shadow.Inner(0, 4, 0, 0, "#ffffff47"), new(0, 7, 0, 0, Colour.Night800)],
                },
                planet,
                title,
                content.Progress,
            },
            days,
            content,
        };
        return content;
    }

    /// <param name="goToPuzzleCallback">Hears day and number of the crossword that is opened.</param>
    /// <returns>The card to be looked at: one that is explained, or that of the crossword that was played last.</returns>
    public Element? Setup(
        string title,
        float progress,
        ITodaysCrosswordYearMonth archiveMonth,
        ITodaysCrosswordYearMonthProgresso? archiveProgresso,
        IPuzzleCrosswordService crosswordService,
        ILanguage playerLanguage,
        Action<int, int> goToPuzzleCallback,
        int lastPlayedPuzzleDay,
        int lastPlayedPuzzleFase
    )
    {
        // Comes before the fields change, since a card left over from the last month would open
        // its day in the new one.
        Clear();
        (crosswords, this.goToPuzzleCallback, month) = (
            crosswordService,
            goToPuzzleCallback,
            (archiveMonth.Year, archiveMonth.Month)
        );
        Title.Text = title;
        Planet.Sprite = MonthCardController.PlanetOf(archiveMonth.Month);
        CrosswordArchiveScene.ShowProgress(Progress, progress);
        var today = DateTimeProvider.Today;
        // The running month shows only the days before today, and from today on just what is
        // completed. On the 10th, an open crossword of the 9th is listed and an open one of the
        // 10th is not. Other months are listed whole.
        var running = month == (today.Year, today.Month);
        var culture = Localizable.GetCultureInfo(playerLanguage.Locale, CountryService.GetCountry()?.CountryCode ?? "");
        CrosswordArchiveCardView? last = null,
            locked = null;
        // Today's are on the events screen.
        foreach (
            var fase in archiveMonth.Fases.Where(fase =>
                !running || fase.Day < today.Day || fase.Status == CrosswordStatus.Completo
            )
        )
        {
            var card = ContentHolder.Make(CrosswordArchiveCardView.Build);
            // Without progress for the month, the cards count as not completed.
            card.Setup(
                Localizable.GetShortDayMonth(culture, archiveMonth.Month, fase.Day),
                fase.Tamanho,
                archiveProgresso?.CompletouFase(fase.Day, fase.IndiceDaFase) == true,
                () => UnlockPuzzle(fase)
            );
            // Day and number must both match, as the day alone does not name a crossword.
            if ((fase.Day, fase.IndiceDaFase) == (lastPlayedPuzzleDay, lastPlayedPuzzleFase))
                last = card;
            // Keeps the first locked card in the order of the list, for the tour to point at.
            if (fase.Status == CrosswordStatus.Bloqueado)
                locked ??= card;
        }
        // The service is asked only if there is a locked card to explain. Without a tour the
        // result is the card played last, or null if it is not among those listed.
        if (locked is null || !crosswords.ShouldShowTutorialArchive())
            return last?.Element;
        // The tour waits two frames before it measures, which leaves the caller time to bring the
        // returned card into view.
        Run(Tutorial(locked));
        return locked;
    }

    public void Clear()
    {
        ContentHolder.DestroyChildren();
        // The tour may never have started or may have ended by itself, and the pattern passes over
        // both null and a destroyed one.
        if (tour is { Exists: true })
            tour.HideAndDestroy(null);
    }

    void UnlockPuzzle(ITodaysCrosswordFase fase)
    {
        // The status is read at the tap and not when the card is made.
        if (fase.Status == CrosswordStatus.Bloqueado)
            BuyPuzzle(fase.Day, fase.IndiceDaFase);
        else
            GoToCrosswordPuzzle(fase.Day, fase.IndiceDaFase);
    }

    void BuyPuzzle(int day, int fase)
    {
        OverlayController.Instance.Show(Owner);
        // Success leads straight on to the crossword. After a failure the dialog gets a second
        // callback that repeats the purchase with the same day and number, overlay included.
        crosswords.BuyArchivePuzzle(month.Year, month.Month, day, fase, TodayCrosswordBuyOption.NotNeeded, ok =>
        {
            OverlayController.Instance.Hide(Owner);
            if (ok)
                GoToCrosswordPuzzle(day, fase);
            else
                AlertModalManager.Instance.ShowNoInternetModal(static () => { }, () => BuyPuzzle(day, fase));
        });
    }

    /// <summary>
    /// The callback is not called here but handed to CrosswordWay.Open, which decides when it runs.
    /// </summary>
    void GoToCrosswordPuzzle(int day, int fase) =>
        CrosswordWay.Open(crosswords, month.Year, month.Month, day, fase, () => goToPuzzleCallback?.Invoke(day, fase));
}
