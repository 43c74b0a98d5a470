/*
 * Builds the element tree of the events screen and hands its parts to the controllers. Build
 * stacks the streak, today's crosswords and the packs in one scrolling column and gives the same
 * instances to EventsSceneController, which sets them up later. Crosswords makes the middle block
 * with four alternative contents, of which only the real one starts active. Nothing here reads the
 * player's state; texts that depend on it are created empty and filled by the controllers.
 */
namespace Quorvel.Pelliwick.Controller.Events;

using Quorvel.Pelliwick.Controller.Events.Crossword;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.Controller.PuzzleStreak;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.View.Crossword;
using static Quorvel.Pelliwick.Controller.NavigationBar.NavigationBarController;

static class EventsScene
{
    /// <summary>
    /// Shared by the blocks in the column. It overrides the width each block was built with.
    /// </summary>
    const float Width = 592;

    /// <summary>
    /// Offline fills whatever holds it, so a holder elsewhere needs this height to fit its picture,
    /// text and button.
    /// </summary>
    public const float NoticeHeight = 260;

    public static Element Build()
    {
        // Kept as typed controllers, because each is used twice: as a block in the column and as a
        // property of the scene controller.
        var (streak, crosswords, packs) = (PuzzleStreakController.Build(), Crosswords(), EventsPackCardController.Build());
        var list = new Element("List", Place.Top(0, 0))
        {
            new ColumnLayout
            {
                // The gap between blocks. The padding is missing here because it depends on the
                // bar heights, which EventsSceneController.Init reads.
                Spacing = 30,
                FitHeight = true,
                Align = new(0.5f, 0),
            },
        };
        // The order of this array is the order in which the blocks are added to the column.
        foreach (var block in (Element[])[streak, crosswords, packs])
        {
            block.Width = Width;
            list.Add(block);
        }
        // The list is a child of the Scroll element and also the scroll view's Content;
        // EventsSceneController.Init finds the column layout through that Content.
        var scroll = new ScrollView { Content = list };
        var bars = MenuBars.Of(NavigationBarButton.Events, "events_tab_title");
        var canvas = new Element("EventsCanvas", Place.Fill)
        {
            LoadingTemplates.QuietSky(),
            new Element("Scroll", Place.Fill) { new TouchArea(), list, scroll },
            bars,
        };
        // The controller sits beside the canvas, not inside it, and gets the canvas as SceneCanvas
        // so that dialogs and tours can be made there.
        return new("Events", Place.Fill)
        {
            canvas,
            new EventsSceneController
            {
                SceneCanvas = canvas,
                Bars = bars,
                Scroll = scroll,
                PuzzleStreak = streak,
                PackCard = packs,
                TodaysCrossword = crosswords,
            },
        };
    }

    /// <summary>
    /// Returns the controller, not the element. The controller is itself a child of the block, so
    /// the caller reaches the whole block through it.
    /// </summary>
    static CrosswordContentController Crosswords()
    {
        // The inner heights add up: 232 for the cards, a gap of 26 and 98 for the archive make a
        // content of 356, which starts 70 down, below the title.
        const float HeadHeight = 70,
            CardsHeight = 232,
            ArchiveHeight = 98;
        // The 10 between cards is counted again in GapToClose below; change both together.
        var row = new Element("Cards", Place.Fill) { new RowLayout { Spacing = 10 } };
        // Two empty layers over the same area as the row. They are handed to the effect as places
        // to put cards while it moves them.
        var (before, moving) = (new Element("CrosswordsIn", Place.Fill), new Element("MoveCards", Place.Fill));
        // Starts empty; the controller receives it as RemainingTime.
        var time = Kit.Text("", 27, Colour.Yellow, heavy: true).On("Time", Place.Bottom(14, 34));
        var next = new Element("NewCrosswords", Place.Centre(200, CardsHeight))
        {
            new Box
            {
                Fill = new([Colours.Parse("#4a20bd"), Colour.Night700]),
                Radius = 26,
                Shadows = [Shadow.Inner(0, 3, 0, 0, "#ffffff33"), new(0, 6, 0, 0, Colour.LipNight)],
            },
            new Picture { Sprite = "ship", KeepAspect = true }.On("Ship", Place.Corner(0.5f, 1, 124, 140, 0, -12)),
            Kit.Text(Localizable.GetTranslation("todays_crossword_new_in"), 20, Colour.NightSoft)
                .Do(static text => text.AutoSize = true)
                .On("NewIn", Place.Top(158, 26, 6)),
            time,
        };
        // The timer card is the first child of the row, ahead of anything added to the row later.
        row.Add(next);
        var hint = Kit.Text(Localizable.GetTranslation("todays_crossword_all_solved"), 24, Colour.InkSoft)
            .On("ArchiveHint", Place.Centre(330, CardsHeight));
        // In the row from the start but hidden, so showing it needs no new element.
        row.Add(hint.Hidden());
        // The effect works on the very elements that the controller also holds, so both see each
        // other's changes to the row, the hint and the timer card.
        var effect = new TodayCrosswordContentVfx
        {
            CrosswordsInContainer = before,
            MoveCardsContainer = moving,
            NewCrosswordInTimerCard = next,
            Content = row,
            ArchiveHint = hint,
            GapToClose = CrosswordCardView.Width + 10,
        };

        // The button takes 170 plus a margin of 14 at the right edge, 184 in all; the note beside
        // it keeps 196 free there.
        var archive = Kit.PushButton("Archive", Place.Corner(1, 0.5f, 170, 0, -14, 0));
        var note = Kit.Text(Localizable.GetTranslation("todays_crossword_archive_hint"), 24, Colour.Ink, heavy: true, align: 0)
            .On("Text", Place.Inset(128, 8, 196, 8));
        (note.AutoSize, note.Balanced) = (true, true);
        // Today's cards hang from the top and the archive from the bottom; the 26 in the height is
        // what keeps them apart.
        var content = new Element("Content", Place.Top(HeadHeight, CardsHeight + 26 + ArchiveHeight, 14))
        {
            new Element("Today", Place.Top(0, CardsHeight))
            {
                new Clip { Margin = new(14, 70, 14, 10) },
                row,
                before,
                moving,
                effect,
            },
            new Element("Past", Place.Bottom(0, ArchiveHeight))
            {
                new Paper { Fill = Colour.Paper1, Radius = 26 },
                new Picture { Sprite = "crossword/archive", KeepAspect = true }.On("Box", Place.At(4, -6, 118, 104)),
                note,
                archive,
            },
        };

        // Empty until the controller writes to it as BlockedCardText.
        var closed = Kit.Text("", 26, Colour.InkSoft).On("Text", Place.Inset(250, 20, 30, 20));
        var blocked = Notice(
            "Blocked",
            new Picture
            {
                Sprite = "crossword/size-medium",
                KeepAspect = true,
                Alpha = 0.5f,
            }.On("Grid", Place.At(40, 30, 180, 180)),
            Kit.Icon("lock", Colour.Night400).On("Lock", Place.At(95, 85, 70, 70)),
            closed
        );
        // The retry button is made inside Offline and comes out through the out parameter, so that
        // the controller can give it a callback.
        var offline = Notice("NoInternet", Offline(out var retry));
        var loading = Notice("Loading", Loading.LoadingTemplates.Spinner(Place.Centre(120, 120)));

        var title = Kit.Text(Localizable.GetTranslation("todays_crossword_title"), 30, Colour.Ink, heavy: true, align: 0)
            .On("Title", Place.At(24, 14, 470, 44));
        title.AutoSize = true;
        // The four Contents lie over one another below the title. Each has to be in this list and
        // also among the children below, otherwise the controller would switch something that is
        // not on screen.
        var block = new CrosswordContentController
        {
            SessionTitle = title,
            Contents = [content, blocked, loading, offline],
            InformationButton = Kit.InfoButton("Info", Place.Corner(1, 1, 0, 0, -16, -7), ButtonPaint.Purple),
            BlockedCardText = closed,
            CrosswordCardContainer = row,
            ArchiveCardButton = archive,
            ArchiveHint = hint,
            RemainingTime = time,
            NewCrosswordsCard = next,
            NoInternetRetryButton = retry,
            CrosswordContentVfx = effect,
        };
        // The discarded result is not lost: adding block ties the controller to this element, and
        // Build later sets the width through it. The size of zero given here is therefore only a
        // start.
        _ = new Element("TodaysCrossword", Place.Centre(0, 0))
        {
            new Paper
            {
                Fill = Colour.Paper0,
                Radius = 36,
                Shadows = [new(0, 8, 0, 0, Colour.LipPaper)],
            },
            title,
            block.InformationButton,
            content,
            blocked,
            loading,
            offline,
            block,
        };
        return block;

        // Makes a replacement for the content at the same place under the title. It starts
        // inactive, so that content alone is active until the controller chooses.
        static Element Notice(string name, params System.ReadOnlySpan<Element> parts)
        {
            var notice = new Element(name, Place.Top(HeadHeight, NoticeHeight)).Do(static one => one.Active = false);
            foreach (var part in parts)
                notice.Add(part);
            return notice;
        }
    }

    /// <summary>Says that there is no connection; <see cref="NoticeHeight"/> high.</summary>
    public static Element Offline(out DefaultButtonTemplate retry) =>
        new("Offline", Place.Fill)
        {
            Kit.Icon("no-signal", Colour.Coral).On("Picture", Place.Corner(0.5f, 1, 80, 80, 0, -14)),
            Kit.Text(Localizable.GetTranslation("error_no_internet_velmo"), 24, Colour.Ink)
                .On("Text", Place.Inset(30, 96, 30, 100)),
            (retry = Kit.PushButton("Retry", Place.Bottom(20, 0, 170))),
        };
}
