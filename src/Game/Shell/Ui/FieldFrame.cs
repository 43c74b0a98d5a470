namespace Quorvel.Pelliwick.Controller.UI;

using SkiaSharp;

/// <summary>The line around a text field: it shows where one types, and what is wrong with the entry.</summary>
public sealed class FieldFrame : Component
{
    public required Field Field { get; init; }

    public required Box Line { get; init; }

    /// <summary>Stands below the field.</summary>
    public required Label Note { get; init; }

    /// <summary>What is wrong, in words; null when nothing is.</summary>
    public string? Error
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    protected override void Created()
    {
        Field.Selected += Show;
        Field.Deselected += Show;
        Show();
    }

    void Show()
    {
        Note.Text = Error ?? "";
        Note.Element.Parent!.Active = Error is not null;
        Line.Shadows =
            Error is not null ? Lines(4, Colours.Parse("#ffeef0"), Colour.Coral)
            : Field.Focused ? Lines(4, Colours.Parse("#efecff"), Colour.Night400)
            : Lines(3, Colours.Parse("#efecff"), Colour.Lavender200);
    }

    static Shadow[] Lines(float width, SKColor inner, SKColor outer) =>
        [new(0, 0, 0, width, outer, true), new(0, width + 4, 0, 0, inner, true)];
}
