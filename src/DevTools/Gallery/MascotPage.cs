/*
 * Puts one Zubo figure above a grid of buttons, each bound straight to one of the figure's own
 * animation methods, so what is playing is kept in the figure and not in the page. Preparing for
 * the portal and coming in are two buttons, to be tapped in that order.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Vfx.Figures;

/// <summary>Zubo as the screens let him play. On the home screen he answers taps.</summary>
static class MascotPage
{
    public static Element Build()
    {
        var zubo = FigureTemplates.Zubo("Zubo", Place.Centre(390, 480, 0, 150), atHome: true);
        return new("Mascot", Plain.Page)
        {
            zubo,
            new Element("Acts", Place.Bottom(30, 140, 24))
            {
                new GridLayout
                {
                    Cell = new(184, 60),
                    Spacing = 20,
                    RowSpacing = 16,
                    Columns = 3,
                },
                Plain.Button("At home", zubo.PlayHomeAnimation, 184),
                Plain.Button("Puzzle solved", zubo.PlayPuzzleComplete, 184),
                Plain.Button("Pack solved", zubo.PlayPackComplete, 184),
                Plain.Button("At the portal", zubo.PrepareJogadaGuiada, 184),
                Plain.Button("Come in", zubo.PlayJogadaGuiada, 184),
            },
            new AtStart(zubo.PlayHomeAnimation),
        };
    }
}
