/*
 * Builds the on-screen keys for a language and passes what they type to one handler. Setup picks
 * the letters and the row template, checks that they agree, lets MakeKeys create the keys and then
 * puts the first alphabet on them. Each key gets this component as its click handler, so a click
 * travels from the key through here to KeyboardHandler. UseAlphabet, ShowOnlyKey and the anagram
 * methods work on the key lists that MakeKeys fills, so Setup has to come first; a later Setup
 * replaces the lists, and keys kept from before are no longer in them.
 */
namespace Quorvel.Pelliwick.Controller.Keyboard;

using System.Globalization;

/// <summary>The keys on which a player types answers, in the layout of each language.</summary>
public sealed class KeyboardController : Component, IKeyboardHandler
{
    const double AnagramStep = 0.02;

    /// <summary>
    /// One alphabet for each answer in Korean and Japanese, in the order of the clues, and a single
    /// one otherwise. The index given to UseAlphabet points in here.
    /// </summary>
    List<KeyboardAlphabet> alphabets = [];

    public required Element KeyboardKeysContainer { get; init; }

    /// <summary>The layer above the keys that holds their bubbles; without it there are none.</summary>
    public Element? KeyboardKeyZoomContainer { get; private set; }

    /// <summary>
    /// Required when the keyboard is made, while the property behind it can be emptied later by
    /// RemoveZoomContainer.
    /// </summary>
    public required Element ZoomContainer
    {
        init => KeyboardKeyZoomContainer = value;
    }

    public required Graphic Background { get; init; }

    /// <summary>The layer below the keys. On a tablet its blank ones fill the gaps, so that the rows make a whole.</summary>
    public required Element BlankKeys { get; init; }

    /// <summary>
    /// Every place of the rows from top to bottom and left to right, with the gaps and the free row
    /// ends.
    /// </summary>
    public List<KeyboardKeyController> KeyboardKeysControllers { get; private set; } = [];

    /// <summary>
    /// Only the LETTER keys, in the same order, so that key i takes letter i of an alphabet.
    /// </summary>
    public List<KeyboardKeyController> KeyboardLettersKeysControllers { get; private set; } = [];

    public IKeyboardHandler? KeyboardHandler { get; private set; }

    public string CurrentLocale { get; private set; } = "";

    /// <summary>
    /// Differs from CurrentLocale only in French, where the preferred layout may be "en".
    /// </summary>
    public string CurrentLayoutLocale { get; private set; } = "";

    public Element KeysContainer => KeyboardKeysContainer;

    void IKeyboardHandler.OnKeyBoardKeyClick(string key) => KeyboardHandler?.OnKeyBoardKeyClick(key);

    /// <param name="answers">The answers of the clues in their order; Korean and Japanese get keys for each of them.</param>
    public void Setup(
        ILanguage language,
        IKeyboardHandler clickHandler,
        IReadOnlyList<string>? answers = null,
        bool hasSpacebar = false
    )
    {
        var tablet = Device.IsTablet;
        var locale = language.Locale;
        // The "or" belongs to the pattern, so the check on answers holds for both languages. An
        // empty list is refused like null, because UseAlphabet(0) would find no alphabet.
        if (locale is "ko" or "ja" && answers is not { Count: > 0 })
            throw new ArgumentException("answers must be provided");
        var layout = locale == "fr" ? KeyboardFacts.PreferredLayout() : locale;
        var size = KeyboardFacts.KoreanKeys();
        List<KeyboardAlphabet> made = locale switch
        {
            "ko" => [.. answers!.Select(answer => AnswerKeys.Korean(answer, size))],
            "ja" => [.. answers!.Select(AnswerKeys.Japanese)],
            _ => [KeyboardLayouts.Alphabet(layout, tablet)],
        };
        var template = KeyboardLayouts.Template(layout, tablet, size);
        // UseAlphabet pairs keys and letters by index, so the counts must match. The English phone
        // rows "10", "< 9 >" and "F 7 B" hold 10 + 9 + 7 = 26 letters, as many as the alphabet.
        // For Korean and Japanese each answer's alphabet is checked.
        if (made.Any(alphabet => alphabet.Alphabet.Count != template.Letters))
            throw new ArgumentException("keyboard alphabet should have same amount of letters as the template");
        // This has to precede MakeKeys, which divides the height by the number of rows: with the
        // space bar three rows become four, and each gets a quarter instead of a third.
        if (hasSpacebar)
            template.WithSpacebar();

        (CurrentLocale, CurrentLayoutLocale, alphabets, KeyboardHandler) = (locale, layout, made, clickHandler);
        MakeKeys(template, useZoom: !tablet && locale is not ("ko" or "ja"));
        UseAlphabet(0);
    }

    /// <summary>Puts the keys of a clue, or the only ones of the language, onto the keyboard.</summary>
    public void UseAlphabet(int index)
    {
        // In languages with a single alphabet only index 0 exists; a higher one throws.
        var keys = alphabets[index].Alphabet;
        for (var i = 0; i < KeyboardLettersKeysControllers.Count; i++)
            KeyboardLettersKeysControllers[i].SetKeyLetter(keys[i]);
    }

    public bool ShouldUpdateKeyboard(string newKeyboardLayout) =>
        CurrentLocale == "fr" && CurrentLayoutLocale != newKeyboardLayout;

    /// <summary>Leaves only the letters of the answer.</summary>
    public void ShowAnagram(string anagram, bool animated)
    {
        // Turkish turns i into İ, where the invariant culture gives I, and the two are separate
        // keys on the Turkish keyboard.
        anagram = anagram.ToUpper(CurrentLocale == "tr" ? CultureInfo.GetCultureInfo("tr-TR") : CultureInfo.InvariantCulture);
        if (animated)
            Run(OneByOne());
        else
            foreach (var key in KeyboardKeysControllers)
                Show(key);

        // Returns whether the key stays, so that OneByOne can pause only after a key that goes.
        bool Show(KeyboardKeyController key)
        {
            var shown = key.ShouldShowForAnagram(anagram);
            if (shown)
                key.ShowForAnagram();
            else
                key.HideForAnagram();
            return shown;
        }

        IEnumerator<Wait> OneByOne()
        {
            // A copy is shuffled, since the list itself has to keep the order of the rows.
            var keys = KeyboardKeysControllers.ToArray();
            GameRandom.Current.Shuffle(keys);
            // Keys that stay cost no time: with 20 keys to hide the pauses add up to about 0.4
            // seconds, however many remain.
            foreach (var key in keys)
                if (!Show(key))
                    yield return Wait.Seconds(AnagramStep);
        }
    }

    public void ShowAllKeys()
    {
        // An anagram still running one by one would otherwise go on hiding keys after they are
        // shown here.
        StopRoutines();
        foreach (var key in KeyboardKeysControllers)
            key.ShowForAnagram();
    }

    /// <summary>Leaves one letter and returns its key.</summary>
    public KeyboardKeyController ShowOnlyKey(string letter)
    {
        // When no key bears the letter, the first key is returned although it has been hidden like
        // the rest; when several do, the last one is.
        var shown = KeyboardKeysControllers[0];
        foreach (var key in KeyboardKeysControllers)
        {
            // The delete key and the space bar have no KeyboardKey, so they fail the comparison
            // and are hidden too.
            if (!key.CompareString(letter))
            {
                key.Hide();
                continue;
            }
            key.Show();
            shown = key;
        }
        return shown;
    }

    public void ShowKeys() => KeyboardKeysContainer.Active = true;

    /// <summary>
    /// RealKeyboard checks whether this container is active, so hiding it stops typing on a real
    /// keyboard as well.
    /// </summary>
    public void HideKeys() => KeyboardKeysContainer.Active = false;

    public void ResetKeysState()
    {
        foreach (var key in KeyboardKeysControllers)
            key.ResetKeyState();
    }

    public void HideBackground() => (Background.Alpha, BlankKeys.Active) = (0, false);

    /// <summary>
    /// Takes effect when keys are next made: MakeKeys then passes no layer for bubbles. Nothing is
    /// destroyed here.
    /// </summary>
    public void RemoveZoomContainer() => KeyboardKeyZoomContainer = null;

    void MakeKeys(KeyboardTemplate template, bool useZoom)
    {
        KeyboardKeysContainer.DestroyChildren();
        BlankKeys.DestroyChildren();
        KeyboardKeyZoomContainer?.DestroyChildren();
        KeyboardKeysControllers = [];
        KeyboardLettersKeysControllers = [];
        // The unit of width comes from the template and not from the longest row, so a row may be
        // narrower or wider than the container.
        var width = KeyboardKeysContainer.Width / template.KeyCountPerRow;
        var height = KeyboardKeysContainer.Height / template.Template.Count;
        for (var row = 0; row < template.Template.Count; row++)
        {
            var line = new Element("keyboardRow", Place.Top(row * height, height)) { new RowLayout { Align = new(0.5f, 0.5f) } };
            KeyboardKeysContainer.Add(line);
            KeyboardKeyController? waiting = null;
            // Where the centred row begins, needed because blank keys are placed by coordinates
            // and not by the row layout. The German tablet row "F 7 F F h" is 10.5 units wide on a
            // keyboard of 11, so it starts 0.25 units in.
            var left = (KeyboardKeysContainer.Width - template.Template[row].Sum(KeyWidth) * width) / 2;
            foreach (var type in template.Template[row])
            {
                var keyWidth = KeyWidth(type) * width;
                var key = KeyboardTemplates.Key(type, keyWidth, height, this, useZoom ? KeyboardKeyZoomContainer : null);
                line.Add(key);
                if (key.Filler && Device.IsTablet)
                    BlankKeys.Add(KeyboardTemplates.BlankKey(Place.At(left, row * height, keyWidth, height)));
                left += keyWidth;
                // The key before this one was a free left end, so this key becomes the one it acts
                // for: in "< 9 >" the first of the nine.
                if (waiting is not null)
                    waiting.Extension = key;
                waiting = type == KeyType.EXTENSION_LEFT ? key : null;
                // The current key is not in the list yet, so the last entry is its left neighbour.
                // Adding the key earlier would make it its own extension.
                if (type == KeyType.EXTENSION_RIGHT)
                    key.Extension = KeyboardKeysControllers[^1];
                if (type == KeyType.LETTER)
                    KeyboardLettersKeysControllers.Add(key);
                KeyboardKeysControllers.Add(key);
            }
        }
    }

    /// <summary>
    /// Widths in units of one letter key, used both for the key itself and for centring the row.
    /// </summary>
    static float KeyWidth(KeyType type) =>
        type switch
        {
            KeyType.FILLER_HALF or KeyType.EXTENSION_LEFT or KeyType.EXTENSION_RIGHT => 0.5f,
            KeyType.SPACEBAR => 5,
            _ => 1,
        };
}
