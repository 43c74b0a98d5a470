/*
 * Builds the whole element tree of the secret message screen and hands its parts to a
 * SecretMessageSceneController. Build first makes the parts which the controller needs, then nests
 * these same objects in the canvas. The content for writing and the content for sending lie in one
 * place, and the controller shows one at a time. Words and Tile make the labels and letter tiles
 * that recur.
 */
namespace Quorvel.Pelliwick.Controller.SecretMessage;

using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Vfx.Figures;

static class SecretMessageScene
{
    const float KeyboardHeight = 377;

    static readonly Fill Night = Fill.Down("#4a1db5", "#2b0a86");

    public static Element Build()
    {
        var (zubo, keyboard, top) = (
            FigureTemplates.Zubo("Zubo", Place.At(208, 82, 224, 276)),
            KeyboardTemplates.Keyboard(),
            MenuTopTemplates.Bar()
        );
        keyboard.Element.Height = KeyboardHeight;
        // The controller answers this button by leaving the screen, hence the closing icon. The
        // bar must have a child "Icon" with a Picture on it, or building stops here with an
        // exception.
        top.SettingsButton.Content!.Find("Icon")!.Get<Picture>()!.Sprite = "icons/close";
        // It is added to "Letter" below, so the controller's fade takes the paper and the words
        // together.
        var group = new Group();
        var area = new Clickable();
        var message = Words("Message");
        var caret = new Caret
        {
            Text = message,
            Line = new Box
            {
                Fill = Colour.Pink,
                Radius = 2,
                Touchable = false,
            }.On("Line", Place.Fill),
        }.On("Caret", Place.Centre(4, 42));
        // The blink changes the alpha of this child alone. The caret's element stays active, so
        // blinking does not set off Enabled.
        caret.Element.Add(caret.Line);
        // Under the message's element the caret disappears with it when the controller turns to
        // sending.
        message.Element.Add(caret);
        // It has the same place as the message, so the example stands where the typed text will
        // appear.
        var example = Words("Example");
        example.Colour = Colour.Lavender500;
        var warning = Kit.Text("", 22, Colour.Wrong, heavy: true).On("Warning", Place.Bottom(4, 30)).Hidden();
        // Finish goes into the writing content and the other three into the sending content, so
        // their places may overlap.
        var (finish, share, copy, close) = (
            Kit.PushButton("Finish", Place.Top(644, 0, 120)),
            Kit.PushButton("Share", Place.Top(712, 0, 120)),
            Kit.PushButton("Copy", Place.Top(836, 0, 160)),
            Kit.PushButton("Close", Place.Top(936, 0, 160))
        );
        var copied = Kit.Tooltip("Copied", Place.At(320, 834, 0, 0));
        var create = new Element("CreateMessage", Place.Fill) { finish };
        var sent = Words("Sent");
        var ready = Kit.Text(Localizable.GetTranslation("secret_message_share_title"), 34, Colour.Paper0, heavy: true)
            .On("Ready", Place.Top(646, 46, 40));
        ready.AutoSize = true;
        var send = new Element("SendMessage", Place.Fill) { ready, share, copy, close, copied };
        // The controller's Init can stop at an alert before it switches either content. This line
        // then keeps the sending part out of sight behind the alert.
        send.Active = false;
        var canvas = new Element("Canvas", Place.Fill)
        {
            new Box { Fill = Night },
            // On a tablet it stays as wide as on a phone.
            new Element("Content", Place.Centre(Stage.CanvasWidth, Stage.CanvasHeight))
            {
                zubo,
                Tile("M", 66, 128, 14),
                Tile("?", 134, 92, -9),
                Tile("O", 452, 96, 8),
                Tile("K", 520, 138, -13),
                new Element("Letter", Place.At(32, 252, 576, 374))
                {
                    group,
                    new Picture { Sprite = "social/letter", Touchable = false },
                    new Element("Words", Place.At(74, 34, 428, 196)) { area, message, example, sent, warning },
                },
                create,
                send,
            },
            keyboard,
            top,
        };
        return new("SecretMessage", Place.Fill)
        {
            canvas,
            new SecretMessageSceneController
            {
                SceneCanvas = canvas,
                Top = top,
                Zubo = zubo,
                KeyboardController = keyboard,
                CreateMessageContent = create,
                SendMessageContent = send,
                MessageBackgroundCanvasGroup = group,
                MessageArea = area,
                MessageText = message,
                Caret = caret,
                ExampleText = example,
                RulesViolationWarning = warning,
                SecretMessageSent = sent,
                CopiedTooltipController = copied,
                FinishButton = finish,
                ShareButton = share,
                CopyButton = copy,
                CloseButton = close,
            },
        };
    }

    /// <summary>
    /// The 34 left free at the bottom hold the warning, which is 30 high and stands 4 above the
    /// edge.
    /// </summary>
    static Label Words(string name) =>
        new Label
        {
            Size = 42,
            Heavy = true,
            AutoSize = true,
            Balanced = true,
            Colour = Colour.Ink,
        }.On(name, Place.Inset(0, 0, 0, 34));

    static Element Tile(string letter, float left, float top, float angle)
    {
        var tile = new Element("Tile", Place.At(left, top, 68, 76))
        {
            new Picture { Sprite = letter == "?" ? "puzzle/cell-main" : "puzzle/cell-normal", Touchable = false },
            Kit.Text(letter, 36, Colour.LetterRight, heavy: true).On("Letter", Place.Inset(0, 0, 0, 5)),
        };
        // The whole tile is turned, so the letter leans with its cell.
        tile.Angle = angle;
        return tile;
    }
}
