namespace Quorvel.Pelliwick.Controller.Keyboard;

using System.Text;

/// <summary>Lets the keyboard of the machine press the keys on the screen, as far as a finger could.</summary>
public sealed class RealKeyboard : Component
{
    const int KatakanaAfterHiragana = 'ァ' - 'ぁ';

    /// <summary>The same keys under a Latin and a Russian layout.</summary>
    const string Latin = "QWERTYUIOP[]ASDFGHJKL;'ZXCVBNM,.",
        Russian = "ЙЦУКЕНГШЩЗХЪФЫВАПРОЛДЖЭЯЧСМИТЬБЮ";

    /// <summary>One letter in a Dutch answer, and two on a keyboard.</summary>
    const string DutchIj = "Ĳ";

    bool begunIj;

    public required KeyboardController Keyboard { get; init; }

    protected override void Enabled()
    {
        Stage.Typed += Type;
        Stage.KeyPressed += Press;
    }

    protected override void Disabled()
    {
        Stage.Typed -= Type;
        Stage.KeyPressed -= Press;
    }

    void Type(string text)
    {
        foreach (var letter in text)
            Strike(letter);
    }

    bool Press(Key key)
    {
        if (!IsFree)
            return false;
        if (key is Key.Backspace or Key.Delete)
        {
            Keyboard.KeyboardKeysControllers.Find(static key => key.KeyType == KeyType.BACKSPACE)?.Strike("");
            return true;
        }
        if (Walker is not { } board)
            return false;
        switch (key)
        {
            case Key.Left or Key.Right:
                board.Walk(key == Key.Left ? -1 : 1, 0);
                return true;
            case Key.Up or Key.Down:
                board.Walk(0, key == Key.Up ? -1 : 1);
                return true;
            case Key.Tab or Key.BackTab:
                board.WalkToClue(back: key == Key.BackTab);
                return true;
            default:
                return false;
        }
    }

    IKeyboardWalker? Walker => Keyboard.KeyboardHandler as IKeyboardWalker;

    /// <summary>False while something lies over the keys, or they are hidden.</summary>
    bool IsFree => Keyboard.KeysContainer.ActiveInTree && Stage.Pointers.Reaches(Element);

    void Strike(char letter)
    {
        if (!IsFree)
            return;
        if (letter == ' ')
        {
            if (Keyboard.KeyboardKeysControllers.Find(static key => key.KeyType == KeyType.SPACEBAR) is { } blank)
                blank.Strike(" ");
            else
                Walker?.Turn();
            return;
        }
        if (letter is >= 'ぁ' and <= 'ゖ')
            letter = (char)(letter + KatakanaAfterHiragana);
        var typed = letter.ToString().ToUpperIn(Keyboard.CurrentLocale);
        if (Keyboard.CurrentLocale == "nl" && TakesIj(typed))
            return;
        if (Strike(typed))
            return;
        // A letter that the keyboard lacks is meant as the answers spell it: by two others, or without its accent.
        foreach (var part in Spelled(typed))
            Strike(part.ToString());
    }

    /// <summary>An I or a J where the one letter is due stands for it, and the J behind such an I for nothing.</summary>
    bool TakesIj(string typed)
    {
        var ends = begunIj && typed == "J";
        begunIj = false;
        if (ends)
            return true;
        if (typed is not ("I" or "J") || Walker?.DueLetter != DutchIj)
            return false;
        begunIj = typed == "I";
        return Strike(DutchIj);
    }

    string Spelled(string letter) =>
        (letter, Keyboard.CurrentLocale) switch
        {
            ("Ä", "de") or ("Æ", _) => "AE",
            ("Ö", "de") or ("Œ", _) => "OE",
            ("Ü", "de") => "UE",
            ("ß" or "ẞ", _) => "SS",
            ("ı", _) => "I",
            // The layout is that of another language: what counts is the key.
            (_, "ru") when Latin.IndexOf(letter[0]) is >= 0 and var key => Russian[key].ToString(),
            (_, not "ru") when Russian.IndexOf(letter[0]) is >= 0 and var key && char.IsLetter(Latin[key]) => Latin[key]
                .ToString(),
            _ => letter.Normalize(NormalizationForm.FormD)[..1],
        };

    bool Strike(string letter)
    {
        var key = Keyboard.KeyboardLettersKeysControllers.FirstOrDefault(key =>
            key.Key!.MainKey == letter || key.Key.AlternateKey == letter
        );
        key?.Strike(letter);
        return key is not null;
    }
}
