/*
 * Builds gallery pages that show one animated figure above a button for each of its motions. Both
 * entry points go through Show, which makes the figure and the buttons and starts the idle motion.
 * Chest then looks up parts of the finished page by element name to add a skin button.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Vfx.Figures;

/// <summary>Every animation of a figure, by click.</summary>
static class FigurePage
{
    public static Element Zubo() => Show(ZuboFigure.Data, "loop_respirar", 390, 480);

    public static Element Chest()
    {
        // A clicked motion is not followed by the idle one here, because queueIdle is false.
        var page = Show(ChestFigure.Data, ChestFigure.FloatsEmpty, 390, 390, queueIdle: false);
        // The names looked up must match those given in Show, or the null result throws.
        var figure = page.Find("Figure")!.Get<Figure>()!;
        page.Find("Motions")!
            .Add(Plain.Button("Change skin", () => figure.Skin = figure.Skin is null ? ChestFigure.Premium : null));
        return page;
    }

    static Element Show(FigureData data, string idle, float width, float height, bool queueIdle = true)
    {
        var figure = new Figure(data);
        var buttons = new Element("Motions", Place.Bottom(20, 0, margin: 24))
        {
            new GridLayout
            {
                Cell = new(286, 52),
                Spacing = 20,
                RowSpacing = 10,
                Columns = 2,
                FitHeight = true,
            },
        };
        foreach (var name in data.MotionNames)
            buttons.Add(
                Plain.Button(
                    name,
                    () =>
                    {
                        // Only the idle motion loops. Another plays once, then idle is queued
                        // behind it.
                        figure.Play(name, loop: name == idle);
                        if (name != idle && queueIdle)
                            figure.Queue(idle, loop: true);
                    },
                    286
                )
            );
        var page = new Element("Figure", Plain.Page) { figure.On("Figure", Place.Centre(width, height, 0, 150)), buttons };
        figure.Play(idle, loop: true);
        return page;
    }
}
