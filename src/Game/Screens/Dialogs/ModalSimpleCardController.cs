namespace Quorvel.Pelliwick.Controller.Modal.Content;

using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.UI;

/// <summary>A short text on a card.</summary>
public sealed class ModalSimpleCardController : ModalContentController
{
    public required Label CardText { get; init; }

    public static Element Build()
    {
        var text = Kit.Text("", 27, Colour.Ink).Do(static text => text.AutoSize = true).On("Text", Place.Inset(30, 24, 30, 30));
        return new("SimpleCard", Place.Fill) { Kit.Card(Colour.Paper1), text, new ModalSimpleCardController { CardText = text } };
    }

    public void Init(string cardText) => CardText.Text = cardText;
}
