/*
 * Builds a page where five round buttons share one tooltip, and three more buttons show it, hide
 * it or remove it at once. A round button passes its text and its own horizontal position to the
 * tooltip.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

/// <summary>A tooltip that explains what was tapped, wherever that is.</summary>
static class TooltipPage
{
    static readonly string[] Texts =
    [
        "Solve 3 more puzzles to open this shelf",
        "Copied",
        "Löse noch 3 Rätsel in dieser Welt, um das nächste Regal mit Büchern zu öffnen",
    ];

    public static Element Build()
    {
        var page = new Element("Tooltips", Plain.Page);
        var tooltip = Kit.Tooltip("Tooltip", Place.Centre(0, 0, 0, 90));
        for (var i = 0; i < 5; i++)
        {
            // Declared inside the loop, so each click handler keeps its own text. Three texts
            // serve five buttons: 0, 1, 2, 0, 1.
            var text = Texts[i % Texts.Length];
            // Spreads the buttons evenly about the middle, at -252, -126, 0, 126 and 252.
            var round = Kit.RoundButton($"{i}", Place.Centre(0, 0, (i - 2) * 126, 20), RoundButtonTemplate.Preset.Blocked);
            // The position is read at the click, not here, where the button is not yet on the
            // page.
            round.Setup(() => tooltip.OnElementClick(text, round.Element.WorldPosition.X));
            page.Add(round);
        }
        page.Add(
            new Element("Acts", Place.Bottom(40, 60, margin: 24))
            {
                new GridLayout
                {
                    Cell = new(136, 60),
                    Spacing = 16,
                    Columns = 4,
                },
                Plain.Button("Show", tooltip.ShowTooltip),
                Plain.Button("Hide", tooltip.HideTooltip),
                Plain.Button("At once", tooltip.InstantHide),
            }
        );
        page.Add(tooltip);
        return page;
    }
}
