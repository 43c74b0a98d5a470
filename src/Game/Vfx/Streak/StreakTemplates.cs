/*
 * Builds the views of the daily streak from boxes, labels and pictures and wires them to their
 * components. Bar gives its view a factory for cards, so that cards come into being only when the
 * bar is set up. Block stacks a head, a bar and two notes for the events screen, and leaves their
 * vertical order to PuzzleStreakView. Nag makes its cards with Day, without a card view, because
 * they are always done. Labels and colours come from shared helpers, so a change there reaches
 * both kinds of card.
 */
namespace Quorvel.Pelliwick.View;

using Quorvel.Pelliwick.Util.UI;
using Quorvel.Pelliwick.Vfx;
using SkiaSharp;

/// <summary>The daily streak: its cards, their bar, the block of the events and the badge after a puzzle.</summary>
public static class StreakTemplates
{
    /// <summary>
    /// The height serves the bar as well as the container within each card, so the two stay equal.
    /// </summary>
    const float CardHeight = 88,
        PrizeSize = 80;

    /// <summary>
    /// Paper has its own palettes for days done and days ahead; Today and Lost serve on both
    /// grounds.
    /// </summary>
    static readonly CardColor Today = Of("#ffe13c", "#d98a00", "#a06a00", "#3b008a"),
        Done = Of("#ffffff", "#c3b3f0", "#8b7fc4", "#3b008a"),
        Ahead = Of("#ffffff42", "#a9206959", "#ffffffd9", "#ffffff"),
        Lost = Of("#f45f68", "#a3152b", "#ffe0e0", "#ffffff"),
        DoneOnPaper = Of("#eafff6", "#9adfc4", "#3c9d7c", "#0b6b4c"),
        AheadOnPaper = Of("#efeaff", "#cfc6f2", "#9c92cc", "#8379ba");

    /// <summary>Days side by side, 88 high. The first and the last card lie half beyond the ends of the place.</summary>
    /// <param name="onPaper">Lies on paper, and not on the orange block.</param>
    public static PuzzleStreakBarView Bar(Place place, bool onPaper = false)
    {
        // The lambda keeps the choice of ground for later: PuzzleStreakBarView.Setup calls it once
        // for each preset whenever the number of cards changes.
        var bar = new PuzzleStreakBarView { PuzzleStreakCard = () => Card(onPaper) }.On("StreakBar", place);
        // Replaces whatever height the place gives. It must be set before Setup, which takes the
        // height of the cards from it.
        bar.Element.Height = CardHeight;
        return bar;
    }

    /// <summary>The block of the events screen, as high as what it shows.</summary>
    public static PuzzleStreakView Block(Place place)
    {
        // Made ahead of the head, because the view needs it as well to write the text and its
        // colour.
        var toGo = new Label
        {
            Size = 22,
            AutoSize = true,
            Align = new(0, 0.5f),
        }.On("PuzzleToGo", Place.At(136, 60, 400, 28));
        // The flame is 120 high and starts 16 above the head, so it sticks out at the top and ends
        // level with the head at 104.
        var head = new Element("Head", Hanging(104))
        {
            new Picture { Sprite = "crossword/flame", KeepAspect = true }.On("Flame", Place.At(14, -16, 112, 120)),
            new Label
            {
                Text = Localizable.GetTranslation("events_puzzle_streak_title"),
                Size = 34,
                Heavy = true,
                AutoSize = true,
                Align = new(0, 0.5f),
                Shade = (Colours.Parse("#a9206966"), 0, 3),
            }.On("Title", Place.At(136, 16, 360, 44)),
            toGo,
        };
        // The margin makes room for the end cards, which stand half outside the bar. With 7 cards
        // on a bar of 540 the step is 90 and a card 85 wide, so 42.5 juts out on either side,
        // within the 44.9.
        var bar = Bar(Place.Across(0, margin: 44.9f));
        // Higher than the bar's 88 until AdjustStreakBarContainer takes the height over from the
        // bar.
        var days = new Element("StreakBarContainer", Hanging(112)) { bar };
        var comeBack = new Element("ComeBackTomorrow", Hanging(34)) { Note("events_puzzle_streak_come_back") };
        var finishText = Note("events_puzzle_streak_finish_puzzle");
        // Sits in the same element as the note about the puzzle; the view calls its Fit at the end
        // of the first frame.
        var scaler = new UIScaler();
        // The lower half waits for a button that reminds the player.
        var finish = new Element("FinishPuzzle", Hanging(68))
        {
            new Element("TextRoom", Place.Top(0, 34))
            {
                // Bound to the upper 34 of the 68, so when PuzzleStreakView halves the part
                // because there is no button, only the empty half goes and the text stays put.
                new Element("Text", Place.Centre(560, 34)) { finishText, scaler },
            },
        };
        var view = new PuzzleStreakView
        {
            ComeBackTomorrowContainer = comeBack,
            StreakBarContainer = days,
            FinishPuzzleContainer = finish,
            StreakBarView = bar,
            PuzzleToGoText = toGo,
            TextUiScaler = scaler,
            StreakLostColor = Colours.Parse("#ffe27a"),
            ContinueStreakColor = Colours.Parse("#fff4d6"),
            InnerPadding = 8,
            BottomPadding = 8,
        };
        // The order of the four parts is their order on the screen, as the view stacks the
        // children from the top down. The LayoutItem has to be here too, since the view writes the
        // total into its Min. With the bar at 88 and the come-back note shown, that is 104 + 88 +
        // 34, three gaps of 8 and 8 at the bottom: 258.
        _ = new Element("PuzzleStreak", place)
        {
            new Box
            {
                Fill = new([Colours.Parse("#ffab2e"), Colours.Parse("#ff6f61"), Colours.Parse("#f2479b")], [0, 0.52f, 1], 100),
                Radius = 36,
                Shadows = [Shadow.Inner(0, 4, 0, 0, "#ffffff59"), Shadow.Of(0, 8, 0, 0, "#a92069")],
            },
            new LayoutItem { Preferred = new(-1, 0) },
            head,
            days,
            comeBack,
            finish,
            view,
        };
        return view;
    }

    /// <summary>The badge that ticks off the day after a puzzle, 440 × 132, docked to the left side.</summary>
    public static PuzzleStreakNagVfx Nag(Place place)
    {
        // Two like cards: one stands free, the other lies in the mask at 0.8 of the size. The
        // second glow is not handed on, so the masked card keeps it at alpha 0.
        var (card, masked) = (Day(out var number, out var glow), Day(out var numberMasked, out _));
        masked.Scale = new(0.8f);
        // An element hangs in one place only, so each card needs a tick of its own. Only the free
        // card's tick goes to the effect; the other moves along with its card.
        var (tick, tickMasked) = (Tick(), Tick());
        Foot(card, tick);
        Foot(masked, tickMasked);
        // Goes to the effect twice, as CompletedRect and as CompleteTextContainer, so a change to
        // one shows in the other.
        var completed = new Element("Completed", Place.Fill)
        {
            Kit.Text(Localizable.GetTranslation("events_puzzle_streak_come_back"), 22, Colours.Parse("#fff4d6"), align: 0)
                .Do(static text => text.AutoSize = true)
                .On("Text", Place.Fill),
        };
        // Starts unseen, and the effect gets the group to light it. The radius is half of 170,
        // which makes the box a circle.
        var prizeGlow = new Group { Alpha = 0 }.On("PrizeGlow", Place.Centre(170, 170));
        prizeGlow.Element.Add(new Box { Fill = Shine, Radius = 85 });
        var burst = new Particles
        {
            Sprites = ["particles/star", "particles/round-star", "coin"],
            Duration = 0.1f,
            Bursts = [(0, 26)],
            Direction = (20, 160),
            Speed = (180, 480),
            SpeedOverLife = [1, 0.4f, 0.2f],
            Lifetime = (0.7f, 1.4f),
            Size = (14, 30),
            SizeOverLife = [0.4f, 1, 0.9f, 0],
            Spin = (-220, 220),
            Gravity = 320,
        }.On("PrizeParticle");
        var (prize, prizeMasked, opened) = (
            Chest("Prize", "chest-closed"),
            Chest("PrizeMasked", "chest-closed"),
            Chest("PrizeOpened", "chest-open")
        );
        prizeMasked.Scale = new(0.8f);
        // Cuts the smaller card and chest off at the sides of its 96, while the margins leave them
        // 20 more above and below.
        var mask = new Element("Mask", Place.Centre(96, 120))
        {
            new Clip { Margin = new(0, 20, 0, 20) },
            masked,
            prizeMasked,
        };
        // Rect is made here and stays empty until the effect exists; its contents are added
        // afterwards through nag.Rect.
        var nag = new PuzzleStreakNagVfx
        {
            Rect = new("Nag", Place.Fill),
            CardGlow = glow,
            CardRect = card,
            NumberText = number,
            Checkmark = tick,
            CompletedRect = completed,
            PrizeRect = prize,
            PrizeGlow = prizeGlow,
            PrizeOpened = opened,
            PrizeParticle = burst,
            CardMasked = masked,
            PrizeMasked = prizeMasked,
            NumberTextMasked = numberMasked,
            Mask = mask,
            CompleteTextContainer = completed,
        };
        // Within the day the glow lies at the back, the masked pair above it, then the free card,
        // the chests and the burst on top. The face reaches 40 beyond the left side, where its
        // corners are square.
        nag.Rect.Add([
            new Box
            {
                Fill = new([Colours.Parse("#ffab2e"), Colours.Parse("#ff6f61"), Colours.Parse("#f2479b")], [0, 0.52f, 1], 100),
                Corners = new(0, 40, 40, 0),
                Shadows = [Shadow.Inner(0, 4, 0, 0, "#ffffff59"), Shadow.Of(0, 8, 0, 0, "#a92069")],
            }.On("Face", Place.Inset(-40, 0, 0, 0)),
            new Element("Day", Place.Corner(0, 0.5f, 96, 100, 20)) { prizeGlow, mask, card, prize, opened, burst },
            new Label
            {
                Text = Localizable.GetTranslation("events_puzzle_streak_title"),
                Size = 32,
                Heavy = true,
                AutoSize = true,
                Align = new(0, 0.5f),
                Shade = (Colours.Parse("#a9206966"), 0, 3),
            }.On("Title", Place.At(134, 16, 280, 42)),
            new Element("CompletedRoom", Place.At(134, 60, 290, 56)) { new Clip(), completed },
        ]);
        // Two levels: the component sits on the outer element, and all that is seen hangs in Rect,
        // which can move without shifting the badge's own place.
        _ = new Element("StreakNag", place) { nag.Rect, nag };
        // Set after the place, so that this size holds whatever the place says; Rect fills it.
        nag.Element.Size = new(440, 132);
        return nag;

        static Element Tick() => new Picture { Sprite = "map/badge-tick" }.On("Checkmark", Place.Centre(44, 46));

        // A point without size, 4 above the card's lower edge, on which the tick is centred. Being
        // 46 high, the tick hangs 19 below the card.
        static void Foot(Element card, Element tick) => card.Add(new Element("Foot", Place.Corner(0.5f, 0, 0, 0, 0, 4)) { tick });
    }

    /// <summary>
    /// Read anew for each box, and clear at the rim, so that a round glow has no visible edge.
    /// </summary>
    static Fill Shine => Fill.Round("#fff7b8f2", "#ffe46699", "#ffe46600").At(0, 0.45f, 1);

    static PuzzleStreakCardView Card(bool onPaper)
    {
        // Both are plain white, because SetColor gives them their colours for each preset. The
        // front is 6 shorter than the back, which shows as an edge.
        var (back, front) = (
            new Box
            {
                Fill = SKColors.White,
                Radius = 18,
                Touchable = false,
            }.On("CardBack", Place.Fill),
            new Box
            {
                Fill = SKColors.White,
                Radius = 18,
                Touchable = false,
            }.On("CardFront", Place.Inset(0, 0, 0, 6))
        );
        var (day, number) = (DayLabel(), Number());
        var tick = new Picture { Sprite = "map/badge-tick" }.On("Checkmark", Place.Corner(0.5f, 0, 30, 32, 0, -9));
        // Holds all that a blank day hides, so that one switch is enough. Glow and prize stay
        // outside, as SetCardLayout switches them by themselves.
        var card = new Element("Card", Place.Fill) { back, front, Sheen(), day, number, tick };
        var glow = new Box
        {
            Fill = Shine,
            Radius = 64,
            Touchable = false,
        }.On("Glow", Place.Corner(0.5f, 1, 128, 128, 0, 72));
        // Both chests lie in the same spot, and SetCardLayout shows one of them at most.
        var (closed, opened) = (Gift("PrizeClosed", "chest-closed"), Gift("PrizeOpened", "chest-open"));
        // As high as a card, not as its place, which is what lets SetCardAlignment move it up or
        // down when the bar is higher.
        var container = new Element("Container", Place.Across(CardHeight))
        {
            glow,
            card,
            new Element("Prize", Place.Fill) { closed, opened }.As(out var prize),
        };
        var view = new PuzzleStreakCardView
        {
            Container = container,
            CardFront = front,
            CardBack = back,
            DayText = day,
            NumberText = number,
            Glow = glow,
            Checkmark = tick,
            Card = card,
            Prize = prize,
            PrizeClosed = closed,
            PrizeOpened = opened,
            SelectedColor = Today,
            CompletedColor = onPaper ? DoneOnPaper : Done,
            DisabledColor = onPaper ? AheadOnPaper : Ahead,
            StreakLostColor = Lost,
        };
        // Has no size until the bar's Setup gives it one. Anchored at the left with its pivot in
        // the middle, the card at index i has its centre at i steps, so the first one stands right
        // over the bar's end.
        _ = new Element("Day", Place.Corner(0, 0.5f, 0, 0).About(0.5f, 0.5f)) { container, view };
        return view;

        static Element Gift(string name, string picture) =>
            new Picture { Sprite = picture, Touchable = false }.On(name, Place.Corner(0.5f, 1, PrizeSize, PrizeSize, 0, 50));
    }

    /// <summary>A card of the badge, done.</summary>
    static Element Day(out Label number, out Group glow)
    {
        glow = new Group { Alpha = 0 }.On("CardGlow", Place.Centre(150, 150));
        glow.Element.Add(new Box { Fill = Shine, Radius = 75 });
        // The colours are set directly, as no card view does it here. The number stays without
        // text; it goes out to the caller, who hands it to the effect.
        var (day, count) = (DayLabel(), Number());
        (day.Colour, count.Colour, number) = (Done.DayText, Done.NumberText, count);
        return new("DayCard", Place.Centre(66, 92))
        {
            glow,
            new Box { Fill = Done.CardBack, Radius = 18 },
            new Box { Fill = Done.CardFront, Radius = 18 }.On("Front", Place.Inset(0, 0, 0, 6)),
            day,
            count,
        };
    }

    static Element Chest(string name, string picture) => new(name, Place.Centre(104, 104)) { new Picture { Sprite = picture } };

    /// <summary>
    /// The translation is fetched once, when the label is made; a later change of language does not
    /// reach it.
    /// </summary>
    static Label DayLabel() =>
        new Label
        {
            Text = Localizable.GetTranslation("events_puzzle_streak_day"),
            Size = 14,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
        }.On("DayText", Place.Top(9, 18, 4));

    /// <summary>
    /// Starts without text, which PuzzleStreakCardView.Setup writes for a card of the bar.
    /// </summary>
    static Label Number() =>
        new Label
        {
            Size = 28,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
        }.On("NumberText", Place.Top(27, 32, 4));

    /// <summary>Light from above, whatever the colour of the card.</summary>
    static Box Sheen() =>
        new Box
        {
            Fill = Fill.Down("#ffffff38", "#ffffff00"),
            Radius = 18,
            Shadows = [Shadow.Inner(0, 3, 0, 0, "#ffffff59")],
            Touchable = false,
        }.On("Sheen", Place.Inset(0, 0, 0, 6));

    static Label Note(string key) =>
        new Label
        {
            Text = Localizable.GetTranslation(key),
            Size = 22,
            AutoSize = true,
            Balanced = true,
            Colour = Colours.Parse("#fff4d6"),
        }.On("Note", Place.Fill);

    /// <summary>
    /// Gives only the height; in the block, OrganizeElements overwrites the vertical position.
    /// </summary>
    static Place Hanging(float height) => Place.Top(0, height);

    /// <summary>
    /// The glow is white in each palette, so a change of preset never tints it.
    /// </summary>
    static CardColor Of(string front, string back, string day, string number) =>
        new(Colours.Parse(front), Colours.Parse(back), Colours.Parse(day), Colours.Parse(number), SKColors.White);
}
