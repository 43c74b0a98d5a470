namespace Quorvel.Pelliwick.View;

using System.Globalization;
using static PuzzleStreakCardView;

/// <summary>The days of the streak side by side; the first and the last card stand over the ends of the bar.</summary>
public sealed class PuzzleStreakBarView : Component
{
    const float Gap = 5;

    float? left;

    public VerticalAlignment Alignment { get; init; }

    public required Func<PuzzleStreakCardView> PuzzleStreakCard { get; init; }

    public List<PuzzleStreakCardView> Cards { get; } = [];

    /// <param name="startingDay">The number on the first card that is not blank.</param>
    public void Setup(List<Preset> presets, int startingDay)
    {
        if (presets.Count == 0)
            return;
        if (Cards.Count != presets.Count)
        {
            foreach (var card in Cards)
                card.Destroy();
            Cards.Clear();
            for (var i = 0; i < presets.Count; i++)
                Cards.Add(Element.Make(PuzzleStreakCard));
        }
        var size = Element.Size;
        var step = size.X / (presets.Count - 1);
        // Where nothing stands at its first place, the bar moves over, so that the others stand in the middle.
        left ??= Element.X;
        Element.X = left.Value - (presets[0] == Preset.Blank ? step / 2 : 0);
        var day = startingDay;
        for (var i = 0; i < presets.Count; i++)
        {
            var (card, rect) = (Cards[i], Cards[i].Rect);
            rect.Size = new(step - Gap, size.Y);
            rect.AnchoredPosition = new(step * i - size.X * rect.AnchorMin.X, 0);
            card.Setup(presets[i], day.ToString(CultureInfo.InvariantCulture), Alignment);
            if (presets[i] != Preset.Blank)
                day++;
        }
    }

    protected override void Destroyed() => Cards.Clear();
}
