/*
 * Turns a choice of type, size, colour and icon into the style of a button. Buttons with a text
 * get a whole DefaultButtonParams, put together from a ButtonPaint, a ButtonShape and a picture;
 * round ones get just the sprite of their icon. A choice that has no entry ends in an
 * ArgumentException and not in a substitute.
 */
namespace Quorvel.Pelliwick.Controller.UI;

/// <summary>The style sheet of all standard buttons.</summary>
public static class ButtonProperties
{
    /// <summary>
    /// Has to fit the overload of GetButton: the one with size and colour takes Default, the other
    /// takes Round, and either throws on the wrong one.
    /// </summary>
    public enum ButtonType
    {
        Default,
        Round,
    }

    public enum ButtonSize
    {
        Medium,
        Small,
        Tiny,
    }

    public enum ButtonColor
    {
        Green,
        Red,
        Blue,
        Purple,
        Pink,
        Yellow,
    }

    /// <summary>
    /// Each icon belongs to one family. Close, Menu, Play, Back, Up, Down, AddFriend and Locked
    /// work for round buttons, the rest for default ones, and the other family throws on them. A
    /// new icon needs an arm in the matching switch.
    /// </summary>
    public enum ButtonIcon
    {
        None,
        Facebook,
        PlayServicesConnect,
        PlayServicesDisconnect,
        /// <summary>
        /// Green and yellow lead to the same picture; the colour of the button comes from
        /// ButtonColor alone. The same goes for the two skip icons.
        /// </summary>
        VideoRewardGreen,
        VideoRewardYellow,
        SkipGreen,
        SkipPink,
        Coin,
        Archive,
        Close,
        Menu,
        Play,
        Back,
        Up,
        Down,
        AddFriend,
        Revu,
        Locked,
    }

    public static DefaultButtonParams GetButton(ButtonType type, ButtonSize size, ButtonColor color, ButtonIcon icon) =>
        type == ButtonType.Default ? GetDefaultButton(size, color, icon) : throw new ArgumentException("Tipo de botao invalido");

    public static Sprite GetButton(ButtonType type, ButtonIcon icon) =>
        type == ButtonType.Round ? GetRoundButton(icon) : throw new ArgumentException("Tipo de botao invalido");

    public static DefaultButtonParams GetDefaultButton(ButtonSize size, ButtonColor color, ButtonIcon icon)
    {
        var paint = color switch
        {
            ButtonColor.Green => ButtonPaint.Green,
            ButtonColor.Red => ButtonPaint.Red,
            ButtonColor.Blue => ButtonPaint.Blue,
            ButtonColor.Purple => ButtonPaint.Purple,
            ButtonColor.Pink => ButtonPaint.Pink,
            ButtonColor.Yellow => ButtonPaint.Yellow,
            _ => throw new ArgumentException("Nao existe esta cor de botao"),
        };
        var picture = icon switch
        {
            ButtonIcon.None => null,
            ButtonIcon.Facebook => "icons/login",
            ButtonIcon.PlayServicesConnect or ButtonIcon.PlayServicesDisconnect => "icons/trophy",
            ButtonIcon.VideoRewardGreen or ButtonIcon.VideoRewardYellow => "icons/video",
            ButtonIcon.SkipGreen or ButtonIcon.SkipPink => "icons/skip",
            ButtonIcon.Coin => "coin",
            ButtonIcon.Archive => "icons/archive",
            ButtonIcon.Revu => "revu",
            _ => throw new ArgumentException("Nao existe este icone"),
        };
        // None leaves the sprite null, which stands for a button without an icon, unlike an
        // unknown icon, which has thrown above.
        var sprite = picture is null ? null : Pictures.Get(picture);
        // A medium button is at least 212 + 48 = 260 wide, a small one 140 + 36 = 176 and a tiny
        // one 88 + 24 = 112. The heights 96, 72 and 54 repeat those of the shapes beside them, so
        // the two have to change together.
        return size switch
        {
            ButtonSize.Medium => new(paint, ButtonShape.Medium, sprite, 48, new(18, 34), new(212, 96)),
            ButtonSize.Small => new(paint, ButtonShape.Small, sprite, 36, new(14, 26), new(140, 72)),
            ButtonSize.Tiny => new(paint, ButtonShape.Tiny, sprite, 24, new(12, 20), new(88, 54)),
            _ => throw new ArgumentException("Nao existe este tamanho de botao"),
        };
    }

    public static Sprite GetRoundButton(ButtonIcon icon) =>
        icon switch
        {
            ButtonIcon.Close => "icons/close",
            ButtonIcon.Menu => "icons/menu",
            ButtonIcon.Play => "icons/play",
            ButtonIcon.Back => "icons/back",
            ButtonIcon.Up => "icons/up",
            ButtonIcon.Down => "icons/down",
            ButtonIcon.AddFriend => "icons/add-friend",
            ButtonIcon.Locked => "icons/lock",
            _ => throw new ArgumentException("Nao existe este icone"),
        };
}

/// <summary>The style of one button.</summary>
/// <param name="Offset">What the button is wider than its text has room.</param>
/// <param name="TextSize">The smallest and the largest size of the text.</param>
/// <param name="MinSize">The least width without <paramref name="Offset"/>, and the height.</param>
public sealed record DefaultButtonParams(
    ButtonPaint Paint,
    ButtonShape Shape,
    Sprite? Icon,
    float Offset,
    Vector2 TextSize,
    Vector2 MinSize
);
