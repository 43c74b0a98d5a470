/*
 * Builds a whole dialog around itself in the constructor: a veil that closes it and a panel with
 * the text and its buttons. The panel shows long addresses cut after the server's name, while the
 * clipboard and the mail get the full text. Copy, Mail and Close all end in Finish, which reports
 * the outcome through Tell and then destroys the window. Tell lets only the first outcome through,
 * so the later call from Destroyed changes nothing.
 */
namespace Quorvel.Engine;

using System.Text.RegularExpressions;

/// <summary>A dialog that hands a text on: to the clipboard or to the player's mail program.</summary>
public sealed partial class ShareWindow : Component
{
    /// <summary>
    /// Seconds for which the copied label stays before the window goes.
    /// </summary>
    const double TimeToRead = 0.8;

    static readonly Fill Green = Fill.Down("#25c48f", "#109a6c"),
        Purple = Fill.Down("#8a5cf6", "#5a2bd0");

    /// <summary>
    /// Sits on the element that holds the panel's three buttons, so one switch turns them all off.
    /// </summary>
    readonly Group buttons = new();
    bool done;

    /// <param name="copied">Shown for a moment in place of <paramref name="copy"/>.</param>
    public ShareWindow(
        string subject,
        string text,
        string title = "Share Via",
        string copy = "Copy",
        string mail = "E-mail",
        string copied = "Copied"
    )
    {
        // Kept in a variable because Copy changes its text later.
        var copyLabel = Words(copy, 26, SKColors.White);
        _ = new Element("ShareWindow", Place.Fill)
        {
            this,
            new Element("Veil", Place.Fill)
            {
                new Box { Fill = "#10102ad9" },
                Button(Close),
            },
            new Element("Panel", Place.Centre(560, 460))
            {
                new Box
                {
                    Fill = "#ffffff",
                    Radius = 44,
                    Shadows = [Shadow.Of(0, 10, 0, 0, "#bdb2ee")],
                },
                new Element("Title", Place.Top(16, 72, 68)) { Words(title, 34, Colours.Parse("#2a0a66")) },
                new Element("Text", Place.Inset(32, 92, 32, 132))
                {
                    new Box { Fill = "#f1eeff", Radius = 24 },
                    Words(LongAddress().Replace(text, "$1…"), 24, Colours.Parse("#2a0a66")),
                },
                new Element("Buttons", Place.Fill)
                {
                    buttons,
                    new Element("Copy", Place.Corner(0, 0, 240, 72, 32, 36)) { Face(Green, "#0b7a57"), copyLabel, Button(Copy) },
                    new Element("Mail", Place.Corner(1, 0, 240, 72, -32, 36))
                    {
                        Face(Purple, "#34129c"),
                        Words(mail, 26, SKColors.White),
                        Button(Mail),
                    },
                    new Element("Close", Place.Corner(1, 1, 68, 64, 14, 14))
                    {
                        Face(Green, "#0b7a57"),
                        Words("×", 40, SKColors.White),
                        Button(Close),
                    },
                },
            },
        };

        void Copy()
        {
            Clipboard.Text = text;
            copyLabel.Text = copied;
            // Keeps a second tap on Copy, or one on Mail, from starting another ending during the
            // wait.
            buttons.Interactable = false;
            Run(FinishSoon());
        }

        void Mail()
        {
            // When no mail could be begun the window stays open, so the player can still copy the
            // text.
            if (Links.Write("", subject, text))
                Finish(true);
        }
    }

    /// <summary>Raised once, when the window goes: true when the text was handed on.</summary>
    public event Action<bool>? Closed;

    public void Close() => Finish(false);

    /// <summary>
    /// Reports false when the window is destroyed without Finish, so that a listener still gets its
    /// answer.
    /// </summary>
    protected internal override void Destroyed() => Tell(false);

    IEnumerator<Wait> FinishSoon()
    {
        yield return Wait.RealSeconds(TimeToRead);
        Finish(true);
    }

    void Finish(bool shared)
    {
        // Must come before Destroy: Destroyed reports false, and would otherwise get in first
        // after a successful copy.
        Tell(shared);
        Destroy();
    }

    void Tell(bool shared)
    {
        if (done)
            return;
        // Set before the event is raised, so a listener that calls Close in its handler does not
        // raise it again.
        done = true;
        Closed?.Invoke(shared);
    }

    static Clickable Button(Action click)
    {
        var button = new Clickable();
        button.Clicked += click;
        return button;
    }

    // What follows the server's name is nothing to read, and would make the rest tiny.
    [GeneratedRegex(@"(https?://[^/\s]+/)\S+")]
    private static partial Regex LongAddress();

    static Box Face(Fill fill, string lip) =>
        new()
        {
            Fill = fill,
            Radius = 27,
            Shadows = [Shadow.Inner(0, 3, 0, 0, "#ffffff73"), Shadow.Of(0, 8, 0, 0, lip)],
        };

    /// <summary>
    /// The size of the text can adapt to its room, which is why a long address is shortened before
    /// it comes here.
    /// </summary>
    static Label Words(string text, float size, SKColor colour) =>
        new()
        {
            Text = text,
            Size = size,
            Colour = colour,
            AutoSize = true,
            Margin = 12,
        };
}
