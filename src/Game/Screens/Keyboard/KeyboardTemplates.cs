/*
 * Assembles the elements of the keyboard and of its keys and wires them to their controllers.
 * Keyboard lays out the empty layers once; later KeyboardController.MakeKeys calls Key for each
 * place and BlankKey for the gaps on a tablet. Key chooses the controller by type and, for letters
 * with a layer to put it on, adds a Bubble. The methods return components or labels, through which
 * the element they sit in can be reached.
 */
namespace Quorvel.Pelliwick.Controller.Keyboard;

/// <summary>The keyboard and its keys as they are seen.</summary>
public static class KeyboardTemplates
{
    public const float Height = 301;

    /// <summary>
    /// The measures of a key at normal size, from which letters and bubbles are scaled. 89 is the
    /// height of one of three rows: (301 - 16 - 18) / 3.
    /// </summary>
    const float KeyHeight = 89,
        KeyWidth = 62.4f,
        BubbleWidth = 76,
        BubbleHeight = 212,
        LetterSize = 34;

    public static KeyboardController Keyboard()
    {
        // Keys and blanks share one place, so that coordinates worked out from the width of the
        // keys also fit the blank ones.
        var place = Place.Inset(8, 16, 8, 18);
        var (keys, blanks) = (new Element("Keys", place), new Element("BlankKeys", place));
        var zoom = new Element("Bubbles", Place.Fill);
        var background = new Box
        {
            Fill = Colour.Night700,
            Corners = new(28, 28, 0, 0),
            Shadows = [Shadow.Inner(0, 2, 0, 0, "#ffffff1f")],
        };
        var keyboard = new KeyboardController
        {
            KeyboardKeysContainer = keys,
            ZoomContainer = zoom,
            Background = background,
            BlankKeys = blanks,
        };
        // The order is that of the layers: blanks below the keys, bubbles above them.
        _ = new Element("Keyboard", Place.Bottom(0, Height))
        {
            background,
            blanks,
            keys,
            zoom,
            keyboard,
            new RealKeyboard { Keyboard = keyboard },
        };
        return keyboard;
    }

    /// <summary>
    /// Inset by 3 like the lip of a real key, so the gaps between keys look the same, and not
    /// touchable, so that it takes no touches.
    /// </summary>
    internal static Element BlankKey(Place place) =>
        new("Blank", place)
        {
            new Box
            {
                Fill = "#6a3fe033",
                Radius = 14,
                Touchable = false,
            }.On("Face", Place.Inset(3)),
        };

    internal static KeyboardKeyController Key(KeyType type, float width, float height, IKeyboardHandler handler, Element? bubbles)
    {
        var group = new Group();
        var place = Place.Centre(width, type == KeyType.SPACEBAR && !Device.IsTablet ? height * 0.85f : height);
        if (type is KeyType.BACKSPACE or KeyType.SPACEBAR)
        {
            // KeyFace needs something to print, so the space bar gets an empty label.
            var mark =
                type == KeyType.BACKSPACE
                    ? new Picture { Sprite = "puzzle/icon-backspace", Touchable = false }.On("Icon", Place.Centre(36, 36))
                    : (Component)new Label().On("Blank");
            var looks = new KeyFace(mark.Element);
            return Build(
                new TextKeyboardKeyController
                {
                    KeyType = type,
                    ClickHandler = handler,
                    CanvasGroup = group,
                    Looks = looks,
                },
                looks
            );
        }
        // The tighter side decides, so the letter fits both ways. A key 52 wide and 89 high gets
        // 34 × 52 / 62.4, about 28.3.
        var letter = Kit.Text("", LetterSize * Math.Min(height / KeyHeight, width / KeyWidth), Colour.Paper0, heavy: true)
            .On("Letter", Place.Fill);
        var face = new KeyFace(letter);
        // Gaps and row ends are built here too, but without a bubble; for them both values are
        // null.
        var (zoom, zoomText) = type == KeyType.LETTER && bubbles is not null ? Bubble(bubbles, width, height) : default;
        return Build(
            new DefaultKeyboardKeyController
            {
                KeyType = type,
                ClickHandler = handler,
                CanvasGroup = group,
                Letter = letter,
                Looks = face,
                Zoom = zoom,
                ZoomText = zoomText,
            },
            face
        );

        // The group sits in the same element as the lip, the face and the controller, so its alpha
        // fades the whole key.
        KeyboardKeyController Build(KeyboardKeyController key, KeyFace looks)
        {
            _ = new Element($"Key {type}", place) { group, looks.Lip, looks.Top, key };
            return key;
        }
    }

    /// <summary>
    /// The shape is raised by half the difference in height, so that its lower edge meets that of
    /// the key: at normal size its centre is 61.5 up, and 61.5 - 106 = -44.5 is the bottom of a key
    /// 89 high. The bubble hangs in the shared layer and not in the key, which is why MakeKeys has
    /// to clear that layer separately.
    /// </summary>
    static (Element, Label) Bubble(Element layer, float width, float height)
    {
        var scale = height / KeyHeight;
        var text = Kit.Text("", 58, Colour.Night600, heavy: true).On("Letter", Place.Top(0, 121 * scale));
        // The foot of the bubble covers the key.
        var bubble = new Element("Bubble", Place.Centre(0, 0))
        {
            new Element(
                "Shape",
                Place.Centre(width * BubbleWidth / KeyWidth, BubbleHeight * scale, 0, (BubbleHeight - KeyHeight) / 2 * scale)
            )
            {
                new Picture { Sprite = "puzzle/key-bubble", Touchable = false },
                text,
            },
        };
        bubble.Active = false;
        layer.Add(bubble);
        return (bubble, text);
    }
}
