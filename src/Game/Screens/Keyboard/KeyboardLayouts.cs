/*
 * Holds the rows and the letters of each language, for phone and tablet. KeyboardController asks
 * Alphabet for the letters and Template for the places, and fills the places in reading order, so
 * a change to one usually needs a matching change to the other. An unknown locale is reported and
 * gets English from both, which keeps their counts equal.
 */
namespace Quorvel.Pelliwick.Controller.Keyboard;

using Quorvel.Pelliwick.Logging;

/// <summary>The keyboard of each language.</summary>
static class KeyboardLayouts
{
    /// <summary>
    /// The number is the keyboard's width in letter keys, and the texts are the rows in the marks
    /// that KeyboardTemplate reads.
    /// </summary>
    public static KeyboardTemplate Template(string locale, bool tablet, int keySetSize)
    {
        switch (locale, tablet)
        {
            case ("de", true):
                return new(11, "10 h", "h 9 B", "F 7 F F h");
            case ("es", false) or ("nl", false):
                return new(10, "10", "10", "F 7 B");
            case ("es", true):
                return new(11, "10 h", "h 10", "F 7 B F h");
            case ("nl", true):
                return new(10.5f, "10 h", "h 10", "F 7 B F h");
            case ("fr", _):
                return new(10, "10", "10", "6 B");
            case ("tr", false):
                return new(12, "12", "< 11 >", "F 9 B");
            case ("tr", true):
                return new(12, "12", "h 11 h", "F 9 B F");
            case ("ru", false):
                return new(11.25f, "< 11 >", "< 11 >", "F 9 B");
            case ("ru", true):
                return new(12, "12", "h 11 h", "F 9 B F");
            // Has to stand before the shared Korean and Japanese cases, which would otherwise
            // catch the small set too. It holds 3 + 3 = 6 letters against their 3 × 4 = 12.
            case ("ko", false) when keySetSize != AnswerKeys.Most:
                return new(6, "3", "h F 3 h B");
            case ("ko", true) when keySetSize != AnswerKeys.Most:
                return new(8, "3", "F 3 B");
            case ("ko" or "ja", false):
                return new(6, "F 4 F", "F 4 F", "F 4 B");
            case ("ko" or "ja", true):
                return new(8, "F F 4 F F", "F F 4 B F", "F F 4 F F");
        }
        // German gets here only on a phone, where it shares the English rows, so it is not
        // reported.
        if (locale is not ("en" or "pt" or "it" or "de"))
            Miss("InvalidKeyboardLayoutLocale", "keyboard layout", locale);
        return tablet ? new(10.5f, "10 h", "h 9 B", "F 7 F F h") : new(10, "10", "< 9 >", "F 7 B");
    }

    public static KeyboardAlphabet Alphabet(string locale, bool tablet)
    {
        var letters = locale switch
        {
            "en" or "pt" or "it" => English,
            "de" => "QWERTZUIOPASDFGHJKLYXCVBNM",
            "fr" => "AZERTYUIOPQSDFGHJKLMWXCVBN",
            "es" => "QWERTYUIOPASDFGHJKLÑZXCVBNM",
            "nl" => "QWERTYUIOPASDFGHJKLĲZXCVBNM",
            "tr" => "QWERTYUIOPĞÜASDFGHJKLŞİZXCVBNMÖÇ",
            "ru" => "ЙЦУКЕНГШЩЗХ" + (tablet ? "Ъ" : "") + "ФЫВАПРОЛДЖЭЯЧСМИТЬБЮ",
            _ => null,
        };
        if (letters is null)
            Miss("InvalidKeyboardAlphabetLocale", "alphabet", locale);
        return new((letters ?? English).Select(static letter => letter.ToString()));
    }

    const string English = "QWERTYUIOPASDFGHJKLZXCVBNM";

    /// <summary>
    /// Only reports; the fallback itself is up to the caller.
    /// </summary>
    static void Miss(string name, string what, string locale) =>
        CrashReports.NonFatal(
            $"{name} {locale}",
            $"Current player locale ({locale}) does not have a valid associated {what}, falling back to english (en)"
        );
}
