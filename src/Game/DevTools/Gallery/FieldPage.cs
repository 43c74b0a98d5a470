/*
 * Lays out two text fields in a column, one that takes anything and one that is limited, above a
 * line that repeats what was entered. Make builds each field from its labels, box and clip, and
 * lets the caller set the limits. Both fields write to the same line, so it shows the latest entry
 * of either.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using System;
using Quorvel.Engine;

/// <summary>Fields to type into.</summary>
static class FieldPage
{
    public static Element Build()
    {
        var told = Plain.Text("Type, and press Enter", 22);
        return new("Fields", Place.Top(20, 0, margin: 40))
        {
            new ColumnLayout { Spacing = 24, FitHeight = true, Stretch = true },
            Make("Anything", static _ => { }),
            Make("At most 8 letters", static field => (field.MaxLength, field.Allows) = (8, char.IsLetter)),
            told,
        };

        Element Make(string placeholder, Action<Field> change)
        {
            var text = new Label { Size = 26, Colour = Colours.Parse("#2a0a66") }.On("Text", Place.Inset(22, 0, 22, 0));
            // Lies exactly where the typed text goes, so the hint stands in its place.
            var hint = new Label { Text = placeholder, Size = 26, Colour = Colours.Parse("#9090c2"), Align = new(0, 0.5f) }.On("Hint", Place.Inset(22, 0, 22, 0));
            var field = new Field { Label = text, Placeholder = hint };
            field.Submitted += typed => told.Text = $"\"{typed}\" was entered";
            // Runs once the field has its labels and listener, so a caller may change any of them.
            change(field);
            return new(placeholder, Place.Centre(560, 72)) { new Box { Fill = "#ffffff", Radius = 24 }, new Clip { Radius = 24 }, text, hint, field };
        }
    }
}
