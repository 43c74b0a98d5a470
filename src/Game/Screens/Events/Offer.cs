/*
 * Builds one row of a payment dialog, a text with a button to its right, and can stack several
 * such rows. Build only lays the row out; the dialog that owns it fills in the text, price and
 * callback, and hides the row through its Element when that way of paying is not available.
 */
namespace Quorvel.Pelliwick.Controller.Events;

/// <summary>One of several ways to pay, in a dialog.</summary>
public sealed class Offer : Component
{
    public required Label Text { get; init; }

    public required DefaultButtonTemplate Button { get; init; }

    public static Offer Build(string name)
    {
        // Keeps 204 free on the right: 168 for the button, 16 for its margin and 20 of air.
        var text = Kit.Text("", 24, Colour.Ink, align: 0).On("Text", Place.Inset(24, 6, 204, 6));
        (text.AutoSize, text.Balanced) = (true, true);
        var offer = new Offer
        {
            Text = text,
            Button = Kit.PushButton("Pay", Place.Corner(1, 0.5f, 168, 0, -16, 0), DefaultButtonTemplate.Preset.CoinSmall),
        };
        _ = new Element(name, Place.Centre(528, 92))
        {
            new Paper { Fill = Colour.Paper1, Radius = 28 },
            text,
            offer.Button,
            offer,
        };
        return offer;
    }

    /// <summary>
    /// Rows are 92 high, so two of them with a spacing of 10 need a place 194 high.
    /// </summary>
    public static Element Column(Place place, float spacing, params ReadOnlySpan<Offer> offers)
    {
        var column = new Element("Offers", place)
        {
            new ColumnLayout { Spacing = spacing, Align = new(0.5f) },
        };
        foreach (var offer in offers)
            column.Add(offer.Element);
        return column;
    }
}
