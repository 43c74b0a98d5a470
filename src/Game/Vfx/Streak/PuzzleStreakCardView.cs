/*
 * Turns a preset, a number and an alignment into the look of one day card. Setup passes them on to
 * SetCardLayout, which switches the parts on and off and picks one of four palettes for SetColor,
 * and to SetCardAlignment, which moves the container within its place. The card keeps no state but
 * the last preset, so it can be set up again at will.
 */
namespace Quorvel.Pelliwick.View;

/// <summary>One day of the daily streak.</summary>
public sealed class PuzzleStreakCardView : Component
{
    public enum Preset
    {
        Selected,
        Completed,
        Disabled,
        StreakLost,
        Prize,
        PrizeOpened,
        /// <summary>
        /// Keeps its place in the bar but shows nothing, and the bar does not count it as a day.
        /// </summary>
        Blank,
    }

    public enum VerticalAlignment
    {
        Center,
        Top,
        Bottom,
    }

    public Preset CardPreset { get; private set; }

    public Element Rect => Element;

    /// <summary>Lies at the top, in the middle or at the bottom of the card's place.</summary>
    public required Element Container { get; init; }

    public required Graphic CardFront { get; init; }

    public required Graphic CardBack { get; init; }

    public required Label DayText { get; init; }

    public required Label NumberText { get; init; }

    public required Graphic Glow { get; init; }

    public required Element Checkmark { get; init; }

    public required Element Card { get; init; }

    public required Element Prize { get; init; }

    public required Element PrizeClosed { get; init; }

    public required Element PrizeOpened { get; init; }

    public required CardColor SelectedColor { get; init; }

    public required CardColor CompletedColor { get; init; }

    public required CardColor DisabledColor { get; init; }

    public required CardColor StreakLostColor { get; init; }

    public void Setup(Preset preset, string dayNumber, VerticalAlignment alignment)
    {
        NumberText.Text = dayNumber;
        SetCardLayout(preset);
        SetCardAlignment(alignment);
    }

    public void SetCardLayout(Preset preset)
    {
        CardPreset = preset;
        var prize = preset is Preset.Prize or Preset.PrizeOpened;
        Card.Active = preset != Preset.Blank;
        Prize.Active = Glow.Element.Active = prize;
        // Check mark and colours keep their former values here, unseen while the card is off; the
        // next other preset sets them afresh.
        if (preset == Preset.Blank)
            return;
        Checkmark.Active = preset == Preset.Completed;
        PrizeClosed.Active = preset == Preset.Prize;
        PrizeOpened.Active = preset == Preset.PrizeOpened;
        // A closed prize is coloured like a day ahead. Completed and PrizeOpened fall to the last
        // case, as both are days done.
        SetColor(
            preset switch
            {
                Preset.Selected => SelectedColor,
                Preset.StreakLost => StreakLostColor,
                Preset.Disabled or Preset.Prize => DisabledColor,
                _ => CompletedColor,
            }
        );
    }

    public void SetCardAlignment(VerticalAlignment alignment)
    {
        // Anchors and pivot get the same share, so that edge meets like edge. A container 88 high
        // in a place of 120 leaves 32 below it at the top, and 16 on either side in the middle.
        // The horizontal values stay as they were.
        var y = alignment switch
        {
            VerticalAlignment.Top => 1,
            VerticalAlignment.Bottom => 0,
            _ => 0.5f,
        };
        (Container.AnchorMin, Container.AnchorMax, Container.Pivot) = (
            Container.AnchorMin with
            {
                Y = y,
            },
            Container.AnchorMax with
            {
                Y = y,
            },
            Container.Pivot with
            {
                Y = y,
            }
        );
    }

    public void SetColor(CardColor colors)
    {
        CardBack.Colour = colors.CardBack;
        CardFront.Colour = colors.CardFront;
        DayText.Colour = colors.DayText;
        NumberText.Colour = colors.NumberText;
        Glow.Colour = colors.GlowColor;
    }
}
