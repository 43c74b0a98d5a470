/*
 * Builds the panel that asks the player to judge a clue, and hands the parts that change later to
 * a RateCifraController. Build lays out the heading, the three verdict buttons, the clue with its
 * answer row and a hidden line of thanks, then hangs them under one root element. It returns the
 * controller, and the caller reaches the root through that controller's Element. The complete flag
 * picks the question, adds or omits an explaining text and moves the yes and no buttons. Slot goes
 * along as a function, so that the controller can make a cell for each letter it is given.
 */
namespace Quorvel.Pelliwick.Controller;

public static class RateCifraTemplate
{
    public const float Height = 462;

    /// <summary>It overshoots a little when it rises, so it is longer than what is seen of it.</summary>
    const float Reserve = 60,
        SlotWidth = 54,
        SlotHeight = 60;

    /// <summary>To be written into a screen or dialog; it lies along the lower edge.</summary>
    public static RateCifraController Build(bool complete)
    {
        // Kept in a variable because it is both a child of the heading and the controller's handle
        // to the whole heading; content and group below work the same way.
        var title = new Group();
        var heading = new Element("Title", Place.Top(28, 118, 24))
        {
            title,
            Kit.Text(
                    Localizable.GetTranslation(complete ? "rate_question" : "cscan_review_question"),
                    38,
                    Colour.Ink,
                    heavy: true
                )
                .On("Question", Place.Top(0, 46))
                .Do(static label => label.AutoSize = true),
        };
        if (!complete)
            heading.Add(
                new Label
                {
                    Text = Localizable.GetTranslation("cscan_review_text"),
                    Size = 24,
                    Colour = Colour.InkSoft,
                    AutoSize = true,
                    Balanced = true,
                }.On("Text", Place.Top(56, 62, 60))
            );
        // With the clue shown, its area ends at 86 + 200 = 286, so the buttons start at 320.
        // Without it they move up to 174, just under the heading, which ends at 28 + 118 = 146.
        var verdictTop = complete ? 320 : 174;
        // Each button is 220 wide and centred 132 from the middle, which leaves 2 * (132 - 110) =
        // 44 between the two.
        var (yea, nay) = (
            Verdict("Yea", 132, "thumbs-up", "rate_question_yes", ButtonPaint.Green),
            Verdict("Nay", -132, "thumbs-down", "rate_question_no", ButtonPaint.Red)
        );
        // The anchors turn the full-width strip into a box 200 wide at the middle. The height of 0
        // does not last, since VerdictButton.Make sets it from the shape.
        var report = VerdictButton.Make(
            "Report",
            Place.Top(314, 0) with
            {
                AnchorMin = new(0.5f, 1),
                AnchorMax = new(0.5f, 1),
                SizeDelta = new(200, 0),
            },
            "flag",
            Localizable.GetTranslation("rate_question_report"),
            ButtonPaint.Purple,
            ButtonShape.Small
        );
        var (content, clue) = (
            new Group(),
            new Label
            {
                Size = 27,
                Colour = Colour.Ink,
                AutoSize = true,
                Balanced = true,
            }.On("Clue", Place.Top(0, 84, 50))
        );
        var slots = new Element("Answer", Place.Top(100, SlotHeight))
        {
            new RowLayout { Spacing = 4, Align = new(0.5f) },
        };
        // The inset of Reserve at the bottom centres the text in the visible part of the panel and
        // not in its full height.
        var thanks = Kit.Text("", 40, Colour.Ink, heavy: true).On("Thanks", Place.Inset(40, 0, 40, Reserve)).Hidden();
        thanks.AutoSize = true;
        // The panel is 462 + 60 = 522 high and starts 60 below the edge, so 462 of it shows at
        // rest. It can rise by up to 60 more before its lower end comes into view.
        var panel = new Element("Panel", Place.Bottom(-Reserve, Height + Reserve))
        {
            new Paper
            {
                Fill = new([Colour.Paper0, Colour.Paper1]),
                Corners = new(48, 48, 0, 0),
                Shadows = [Shadow.Of(0, -8, 0, 0, "#14003f40")],
            },
            heading,
            new Element("Content", Place.Top(86, 200)) { content, clue, slots },
            nay,
            yea,
            report,
            thanks,
        };
        var group = new Group();
        var rating = new RateCifraController
        {
            CifraReviewBackground = panel,
            AreaCanvasGroup = group,
            TitleBackground = title,
            CifraAndAnswer = content,
            CifraDica = clue,
            RespostaSlotsHolder = slots,
            CifraReviewSlot = Slot,
            YeaBtn = yea,
            NayBtn = nay,
            ReportBtn = report,
            ThanksText = thanks,
        };
        // The result is dropped because building the element already ties the three children to
        // it. The group belongs to this root and so spans the panel too.
        _ = new Element("RateCifra", Place.Fill) { group, panel, rating };
        return rating;

        // The offset is negative because the buttons hang from the top edge of the panel, where y
        // grows upwards.
        VerdictButton Verdict(string name, float x, string icon, string text, ButtonPaint paint) =>
            VerdictButton.Make(
                name,
                new(new(0.5f, 1), new(0.5f, 1), new(0.5f, 1), new(x, -verdictTop), new(220, 0)),
                icon,
                Localizable.GetTranslation(text),
                paint,
                ButtonShape.Medium
            );
    }

    /// <summary>
    /// The picture lets touches through, and the inset of 4 below lifts the letter a little above
    /// the middle of the cell.
    /// </summary>
    static Element Slot(string letter) =>
        new("Slot", Place.Centre(SlotWidth, SlotHeight))
        {
            new Picture { Sprite = "puzzle/cell-normal", Touchable = false },
            Kit.Text(letter, 29, Colour.LetterRight, heavy: true).On("Letter", Place.Inset(0, 0, 0, 4)),
        };
}
