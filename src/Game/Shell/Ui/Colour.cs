namespace Quorvel.Pelliwick.Controller.UI;

using SkiaSharp;

/// <summary>The colours of the game.</summary>
public static class Colour
{
    // Night violet, dark to light.
    public static readonly SKColor Night900 = Colours.Parse("#14003f"),
        Night800 = Colours.Parse("#1d005e"),
        Night700 = Colours.Parse("#2b0a86"),
        Night600 = Colours.Parse("#3b008a"),
        Night400 = Colours.Parse("#5a2bd0");

    public static readonly SKColor Lavender500 = Colours.Parse("#9090c2"),
        Lavender200 = Colours.Parse("#d9d4ff");
    public static readonly SKColor Paper0 = SKColors.White,
        Paper1 = Colours.Parse("#f1eeff");

    /// <summary>Selected, or to be pressed.</summary>
    public static readonly SKColor Yellow = Colours.Parse("#ffde00");

    public static readonly SKColor Sky = Colours.Parse("#38c6ff"),
        Blue = Colours.Parse("#224ca6"),
        Mint = Colours.Parse("#18b07f"),
        Coral = Colours.Parse("#f4464f"),
        Pink = Colours.Parse("#ff5ca8"),
        Orange = Colours.Parse("#ff9a2e");

    // The lip below a thing that can be pressed, by the colour of the thing.
    public static readonly SKColor LipPaper = Colours.Parse("#bdb2ee"),
        LipViolet = Colours.Parse("#34129c"),
        LipNight = Colours.Parse("#0d002c"),
        LipYellow = Colours.Parse("#dd9200"),
        LipSky = Colours.Parse("#118ccf"),
        LipBlue = Colours.Parse("#16357c"),
        LipMint = Colours.Parse("#0b7a57"),
        LipCoral = Colours.Parse("#b51f33"),
        LipPink = Colours.Parse("#c42a78"),
        LipOrange = Colours.Parse("#cf6a08");

    // Letters on the boards.
    public static readonly SKColor LetterOpen = Lavender500,
        LetterRight = Night600;

    /// <summary>Text on paper, and its second line.</summary>
    public static readonly SKColor Ink = Colours.Parse("#2a0a66"),
        InkSoft = Colours.Parse("#6a62a0");

    /// <summary>The second line of a text on night.</summary>
    public static readonly SKColor NightSoft = Colours.Parse("#c9c1f5");

    /// <summary>The ring in which a button sits, on night and on paper.</summary>
    public static readonly SKColor SeatNight = Colours.Parse("#14003f47"),
        SeatPaper = Colours.Parse("#e3ddff");

    /// <summary>Lies over the screen behind a dialog.</summary>
    public static readonly SKColor Dim = Colours.Parse("#10102ad9");

    public static readonly SKColor Online = Colours.Parse("#12bd7c"),
        Offline = Colours.Parse("#e2474c");

    /// <summary>A wrong entry, in words.</summary>
    public static readonly SKColor Wrong = Colours.Parse("#d4253a");

    /// <summary>Coins that are given.</summary>
    public static readonly SKColor Reward = Colours.Parse("#b06a00");
}
