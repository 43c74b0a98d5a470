/*
 * Builds three text fields in a column with one label that reports their events. Make assembles a
 * field from a text label, a hint label and a background, and a small callback passed in by Build
 * gives each field its special rule.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

/// <summary>Fields to type into.</summary>
static class FieldPage
{
    public static Element Build()
    {
        var told = Plain.Text("Type, and press Enter", 22);
        return new("Fields", Place.Top(20, 0, margin: 40))
        {
            new ColumnLayout
            {
                Spacing = 24,
                FitHeight = true,
                Stretch = true,
            },
            Make("Anything", told, static _ => { }),
            Make("At most 8 letters", told, static field => (field.MaxLength, field.Allows) = (8, char.IsLetter)),
            Make("In the middle", told, static field => field.Label.Align = field.Placeholder!.Align = new(0.5f)),
            told,
        };
    }

    /// <summary>
    /// The placeholder does three jobs: it is the hint, the element's name and the name shown when
    /// the field is selected.
    /// </summary>
    static Element Make(string placeholder, Label told, Action<Field> change)
    {
        var text = new Label
        {
            Size = 26,
            Colour = Colours.Parse("#2a0a66"),
            Align = new(0, 0.5f),
        }.On("Text", Place.Fill);
        var hint = new Label
        {
            Text = placeholder,
            Size = 26,
            Colour = Colours.Parse("#9090c2"),
            Align = new(0, 0.5f),
        }.On("Hint", Place.Fill);
        var field = new Field { Label = text, Placeholder = hint };
        field.Selected += () => told.Text = $"\"{placeholder}\" was selected";
        field.Changed += typed => told.Text = $"\"{typed}\" so far";
        field.Submitted += typed => told.Text = $"\"{typed}\" was entered";
        // Runs once the label, the hint and the handlers are in place. The centred field relies on
        // this, as its callback reaches into both Label and Placeholder.
        change(field);
        return new(placeholder, Place.Centre(560, 72))
        {
            new Box { Fill = "#ffffff", Radius = 24 },
            new Element("Room", Place.Inset(22, 0, 22, 0)) { new Clip(), text, hint },
            field,
        };
    }
}
