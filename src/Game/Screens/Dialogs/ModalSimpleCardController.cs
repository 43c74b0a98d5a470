/*
 * Puts a ready-made picture and a text label into one element, and keeps hold of the label so that
 * Init can set its text after Build.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content;

/// <summary>A short text below a picture.</summary>
public sealed class ModalSimpleCardController : ModalContentController
{
    public required Label CardText { get; init; }

    public static Element Build()
    {
        var text = DialogContents.Text();
        return new("SimpleCard", Place.Fill)
        {
            DialogPicture.Zubo(),
            text,
            new ModalSimpleCardController { CardText = text },
        };
    }

    public void Init(string cardText) => CardText.Text = cardText;
}
