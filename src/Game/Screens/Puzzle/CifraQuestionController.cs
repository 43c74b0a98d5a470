namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>The clue beside the cells of its row, where a screen has the room. The clues of all rows make one panel.</summary>
public sealed class CifraQuestionController : Component
{
    const float Round = 26;
    const double HoldTime = 0.5;

    Routine? hold;

    public required Group Light { get; init; }

    public required Label QuestionText { get; init; }

    public required Clickable Button { get; init; }

    /// <summary>Hears true when a finger has rested on the clue for a moment, and false when it leaves.</summary>
    public Action<bool>? Held { get; set; }

    /// <summary>The clue that the player is at.</summary>
    public bool Highlighted
    {
        set => (Light.Alpha, QuestionText.Colour) = value ? (1, Colour.Yellow) : (0, Colour.Paper0);
    }

    public static CifraQuestionController Make(string clue, float width, float height, bool first, bool last, Action clicked)
    {
        var text = new Label
        {
            Text = clue,
            Size = Math.Min(0.35f * height, 36),
            MinSize = 12,
            AutoSize = true,
            Balanced = true,
            LineSpacing = -23,
            Align = new(0, 0.5f),
            Margin = new(20, 3, 14, 3),
        }.On("Text", Place.Fill);
        var light = new Group { Alpha = 0 };
        var question = new CifraQuestionController
        {
            Light = light,
            QuestionText = text,
            Button = new(),
        };
        question.Button.Clicked += clicked;
        question.Button.PressChanged += question.Press;
        var (top, bottom) = (first ? Round : 0, last ? Round : 0);
        _ = new Element("Question", Place.Centre(width, height))
        {
            // No gap shows between it and the one above.
            new Element("Panel", Place.Inset(0, first ? 0 : -1, 0, 0))
            {
                new Box
                {
                    Fill = Colour.Night800,
                    Corners = new Vector4(top, top, bottom, bottom),
                    Touchable = false,
                },
            },
            new Element("Light", Place.Inset(6, 5, 8, 5))
            {
                light,
                new Box
                {
                    Fill = Colour.Blue,
                    Radius = 20,
                    Shadows = [Shadow.Inner(0, 2, 0, 0, "#ffffff2e")],
                    Touchable = false,
                },
            },
            text,
            question.Button,
            question,
        };
        return question;
    }

    public void Press(bool pressed)
    {
        hold?.Stop();
        if (pressed)
            hold = this.RunDelayed(HoldTime, () => Held?.Invoke(true));
        else
            Held?.Invoke(false);
    }
}
