/*
 * Builds two linked samples of crossword effects. Today makes a row of cards whose play buttons
 * start the effect that removes a solved card, and Clues makes a list where a tap names the clue
 * and scrolls to it. Begin puts both on the page, first from AtStart and again from the "Another
 * day" button. The view classes do the animation; the code here builds the elements and hands them
 * over.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.View;

/// <summary>
/// Today's crosswords, which leave when they are solved (tap their buttons), and a list of clues that follows the chosen one.
/// </summary>
static class CrosswordPage
{
    /// <summary>
    /// Width and spacing together, 182, are the gap the effect must close when a card leaves, so
    /// cards and effect have to use the same two values.
    /// </summary>
    const float CardWidth = 172,
        Spacing = 10;

    public static Element Build()
    {
        var page = new Element("Crosswords", Plain.Page);
        page.Add(new AtStart(Begin));
        return page;

        void Begin()
        {
            // Empties the page first, so that another day replaces the solved cards instead of
            // piling new ones on top. The button that called this is among what is replaced.
            page.DestroyChildren();
            page.Add([Today(Place.Top(20, 260, 24)), Clues(Place.Top(310, 420, 24))]);
            page.Add(Plain.Button("Another day", Begin).Do(static button => button.Element.AnchoredPosition = new(0, -440)));
        }
    }

    static Element Today(Place place)
    {
        var content = new Element("Content", Place.Fill) { new RowLayout { Spacing = Spacing } };
        // Both start empty and are handed to the effect as containers. They come after the content
        // in the tree.
        var (before, moving) = (new Element("CrosswordsIn", Place.Fill), new Element("MoveCards", Place.Fill));
        var timer = new Element("Timer", Place.Centre(200, 232))
        {
            new Box
            {
                Fill = Fill.Down("#4a20bd", "#2b0a86"),
                Radius = 26,
                Shadows = [new(0, 6, 0, 0, Colour.LipNight)],
            },
            new Picture { Sprite = "ship", KeepAspect = true }.On("Ship", Place.At(38, 12, 124, 140)),
            Kit.Text("05h 07m 09s", 27, Colour.Yellow, heavy: true).On("Time", Place.Bottom(14, 34)),
        };
        var hint = Kit.Text("All of them are in the archive", 24, Colour.NightSoft).On("ArchiveHint", Place.Centre(300, 60));
        var effect = new TodayCrosswordContentVfx
        {
            CrosswordsInContainer = before,
            MoveCardsContainer = moving,
            NewCrosswordInTimerCard = timer,
            Content = content,
            ArchiveHint = hint,
            GapToClose = CardWidth + Spacing,
        };
        var cards = new List<Element>();
        // The callbacks share the list being filled here. They look up the card's index when it is
        // solved, so by then the list is complete and the index is not frozen at build time.
        foreach (var size in (string[])["small", "medium"])
            cards.Add(Card(size, card => effect.Play(cards, cards.IndexOf(card))));
        content.Add(cards);
        // Added after the cards, so the timer stands at the end of the row, followed by the
        // archive hint, which starts hidden.
        content.Add([timer, hint.Hidden()]);
        return new("Today", place)
        {
            new Clip { Margin = new(24, 0, 24, 0) },
            content,
            before,
            moving,
            effect,
        };
    }

    static Element Card(string size, System.Action<Element> solve)
    {
        // Set up in two steps: the preset now, and the click at the end of the method, because its
        // callback needs the card, which in turn contains this button.
        var play = Kit.RoundButton("Play", Place.Centre(0, 0, 38, -50));
        play.Setup(RoundButtonTemplate.Preset.Play, null);
        var tick = new Picture { Sprite = "map/badge-tick" }
            .On("Complete", Place.Centre(66, 69, 38, -48))
            .Hidden();
        var card = new Element(size, Place.Centre(CardWidth, 232))
        {
            Kit.Card(),
            new Box
            {
                Fill = Fill.Down("#7548ec", "#5a2bd0"),
                Corners = new(28, 28, 0, 0),
                Shadows = [new(0, -4, 0, 0, Colour.LipViolet, true)],
            }
                .On("Head", Place.Top(0, 70))
                .Holding(Kit.Text("22 Dec", 27, Colour.Paper0, heavy: true).On("Date", Place.Fill)),
            Kit.Text(size, 22, Colour.InkSoft).On("Size", Place.Top(80, 32)),
            new Picture { Sprite = $"crossword/size-{size}", KeepAspect = true }.On("Grid", Place.Centre(70, 70, -38, -50)),
            play,
            tick,
            new CrosswordCardVfx { PlayButtonCanvas = play, CompleteIcon = tick },
        };
        play.Setup(() =>
        {
            // Turned off before the solving starts, so a second tap on the same button cannot
            // solve the card twice.
            play.BlocksRaycasts = false;
            solve(card);
        });
        return card;
    }

    static Element Clues(Place place)
    {
        const int Count = 24;
        const float Height = 56;
        var list = new Element("List", Place.Top(0, 0))
        {
            new ColumnLayout { FitHeight = true, Stretch = true },
        };
        var view = new ScrollView { Content = list };
        var bar = new Box
        {
            Fill = "#b9aef080",
            Radius = 4,
            Touchable = false,
        }.On("ScrollBar", Place.Right(7, 7));
        var room = new Element("Viewport", Place.Inset(0, 54, 0, 0))
        {
            new Clip { Radius = 28 },
            view,
            list,
            bar,
        };
        // Gets the same view, viewport, list and bar that are placed in the tree below; the effect
        // and the tap handlers must work on one list.
        var scroll = new CrosswordTabScrollVfx
        {
            ScrollRect = view,
            Viewport = room,
            Content = list,
            ScrollBar = bar,
        };
        // Serves both parts: a tap on a clue writes its text here, and the tuning object below
        // lays out this same label.
        var hint = new Label
        {
            Text = "Tap a clue",
            Size = 40,
            AutoSize = true,
            Heavy = true,
            Colour = Colour.Yellow,
        }.On("Hint", Place.Top(2, 50, 20));
        for (var i = 0; i < Count; i++)
        {
            var (button, text) = (new Clickable(), $"{i + 1}. A merry little dance");
            var item = new Element(text, Place.Centre(0, Height))
            {
                Kit.Text(text, 20, Colour.Paper0, align: 0).On("Text", Place.Inset(20, 0, 20, 0)),
                button,
            };
            // Button, text and item are declared inside the loop, so each handler keeps its own.
            // The target is the middle of the row: for index 2 it is 56 x 2.5 = 140. This counts
            // on rows of equal height with no spacing in the column.
            button.Clicked += () =>
            {
                hint.Text = text;
                scroll.ScrollToPosition(Height * (list.Children.ToList().IndexOf(item) + 0.5f));
            };
            list.Add(item);
        }
        // Moves the bar by its anchors alone. It always covers 0.3 of the height, however long the
        // list is: position 0 gives 0 to 0.3, position 0.5 gives 0.35 to 0.65, and position 1
        // gives 0.7 to 1.
        view.Changed += () =>
            (bar.Element.AnchorMin, bar.Element.AnchorMax) = (
                new(1, view.VerticalPosition * 0.7f),
                new(1, view.VerticalPosition * 0.7f + 0.3f)
            );
        var tuning = new CifraHintView { CurrentCifraHintText = hint };
        return new("Clues", place)
        {
            new Box
            {
                Fill = Colour.Night800,
                Radius = 28,
                Shadows = [new(0, 6, 0, 0, Colour.LipNight)],
            },
            hint,
            room,
            scroll,
            tuning,
            new AtStart(tuning.SetupCifraTextPhoneLayout),
        };
    }
}
