/*
 * Holds the label, button and page size that the gallery's pages share, and a component that runs
 * an action when it is started. Pages use the latter for calls that must wait until their tree is
 * in place.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

/// <summary>Plain controls for developers' pages.</summary>
static class Plain
{
    /// <summary>As wide as on a phone, also on a tablet.</summary>
    public static readonly Place Page = Place.Centre(Stage.CanvasWidth, Stage.CanvasHeight - 90);

    /// <summary>
    /// Without a place the label is centred, with a height of 1.5 times the letter size: 33 for 22.
    /// </summary>
    public static Label Text(string text, float size = 22, Place? place = null) =>
        new Label
        {
            Text = text,
            Size = size,
            Colour = Colours.Parse("#f1eeff"),
        }.On("Text", place ?? Place.Centre(560, size * 1.5f));

    public static Clickable Button(string text, Action click, float width = 270)
    {
        var face = new Box { Fill = "#5a2bd0", Radius = 16 };
        var button = new Clickable();
        button.Clicked += click;
        button.PressChanged += pressed => face.Fill = pressed ? "#3b008a" : "#5a2bd0";
        // The element is not kept here, since callers reach it through the Element of the returned
        // button to move it or add to it.
        _ = new Element(text, Place.Centre(width, 60))
        {
            face,
            new Label
            {
                Text = text,
                Size = 22,
                AutoSize = true,
                Margin = 8,
            }.On("Label", Place.Fill),
            button,
        };
        return button;
    }
}

/// <summary>Acts once the page is there.</summary>
sealed class AtStart(Action act) : Component
{
    protected override void Started() => act();
}
