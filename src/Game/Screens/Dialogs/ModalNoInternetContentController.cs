/*
 * Builds the dialog for a lost connection: a picture, a message and a line for an error code.
 * Build alone gives a dialog with the standard message and an empty code line. Setup may then put
 * in a message of its own and the code, and has to come after Build because it writes into the
 * labels made there.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content;

/// <summary>Zubo has lost the signal.</summary>
public sealed class ModalNoInternetContentController : Component
{
    public required Label ModalMessage { get; init; }

    public required Label ErrorText { get; init; }

    public required LocalizableText LocalizableText { get; init; }

    public static Element Build()
    {
        var message = new Label
        {
            Size = 27,
            AutoSize = true,
            Balanced = true,
            Colour = Colour.Ink,
        }.On("Message", Place.Inset(20, DialogPicture.Height + 10, 20, 44));
        var translation = new LocalizableText { StringCode = "error_no_internet_velmo" };
        message.Element.Add(translation);
        var code = Kit.Text("", 20, Colour.InkSoft).On("Code", Place.Bottom(10, 30));
        var ship = new Picture { Sprite = "ship", KeepAspect = true }.On("Ship", Place.At(136, 8, 238, 274));
        ship.Element.Angle = 9;
        var bubble = new Element("Bubble", Place.At(352, 26, 84, 84))
        {
            new Box
            {
                Fill = Colour.Paper0,
                Corners = new(42, 42, 42, 14),
                Shadows = [new(0, 6, 0, 0, Colour.LipPaper)],
            },
            Kit.Icon("no-signal", Colour.Coral).On("Icon", Place.Centre(54, 54)),
        };
        return new("NoInternet", Place.Fill)
        {
            DialogPicture.Build(ship, bubble),
            message,
            code,
            new ModalNoInternetContentController
            {
                ModalMessage = message,
                ErrorText = code,
                LocalizableText = translation,
            },
        };
    }

    /// <param name="isConnected">"y" or "n".</param>
    public void Setup(string errorCode, string? customMessage, string isConnected)
    {
        // With neither a code nor a message the dialog stays just as Build made it.
        var hasCode = !string.IsNullOrWhiteSpace(errorCode);
        if (!hasCode && string.IsNullOrEmpty(customMessage))
            return;
        LocalizableText.IsSetByCode = true;
        // A null customMessage gives the translated standard text, under the same key that Build
        // uses.
        ModalMessage.Text = customMessage ?? Localizable.GetTranslation("error_no_internet_velmo");
        ErrorText.Element.Active = hasCode;
        // The non-breaking space keeps the label and the code on one line; errorCode "12" with
        // isConnected "n" gives "error: 12n".
        ErrorText.Text = $"error:\u00a0{errorCode}{isConnected}";
    }
}
