/*
 * Drives the on-screen keyboard on a played stage and checks what it reports to its handler. The
 * test class is that handler: each key click lands in the list typed, which the tests compare
 * after simulated presses, taps or typed text. The constructor shows the keyboard, but each test
 * calls Setup before it looks for keys, since the locale and the answers decide which keys there
 * are. Pointer positions come from the keys themselves, and player.Play lets time pass where
 * holding or animation matters.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Numerics;
using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Domain;
using Player = Quorvel.Engine.Player;

public sealed class KeyboardTests : IDisposable, IKeyboardHandler
{
    readonly Player player = new();
    readonly KeyboardController keyboard = KeyboardTemplates.Keyboard();
    /// <summary>
    /// Holds the clicks in the order they came. xUnit builds a new instance for each test case, so
    /// it starts empty every time.
    /// </summary>
    readonly List<string> typed = [];

    public KeyboardTests() => player.Show(keyboard);

    public void Dispose() => player.Dispose();

    void IKeyboardHandler.OnKeyBoardKeyClick(string key) => typed.Add(key);

    void Setup(string locale, params string[] answers) =>
        keyboard.Setup(new Language(Guid.NewGuid(), locale, locale, false, true), this, answers);

    /// <summary>
    /// Looks among the present keys on every call, so it stays right after a new Setup; First
    /// throws if no key matches.
    /// </summary>
    KeyboardKeyController Key(string letter) => keyboard.KeyboardKeysControllers.First(key => key.CompareString(letter));

    /// <summary>
    /// Gives one string per row. A letter key adds its letter, the delete key "&lt;", and a key
    /// with neither adds nothing, so the last English row reads "ZXCVBNM&lt;".
    /// </summary>
    string[] Rows() =>
        [
            .. keyboard.KeysContainer.Children.Select(row =>
                string.Concat(
                    row.GetBelow<KeyboardKeyController>()
                        .Select(static key => key.Key?.MainKey ?? (key.KeyType == KeyType.BACKSPACE ? "<" : ""))
                )
            ),
        ];

    [Theory]
    [InlineData("en", "QWERTYUIOP", "ASDFGHJKL", "ZXCVBNM<")]
    [InlineData("de", "QWERTZUIOP", "ASDFGHJKL", "YXCVBNM<")]
    [InlineData("fr", "AZERTYUIOP", "QSDFGHJKLM", "WXCVBN<")]
    [InlineData("es", "QWERTYUIOP", "ASDFGHJKLÑ", "ZXCVBNM<")]
    [InlineData("nl", "QWERTYUIOP", "ASDFGHJKLĲ", "ZXCVBNM<")]
    [InlineData("tr", "QWERTYUIOPĞÜ", "ASDFGHJKLŞİ", "ZXCVBNMÖÇ<")]
    [InlineData("ru", "ЙЦУКЕНГШЩЗХ", "ФЫВАПРОЛДЖЭ", "ЯЧСМИТЬБЮ<")]
    public void Each_language_has_its_rows_and_a_second_set_up_replaces_them(string locale, params string[] rows)
    {
        // The English keys are there first so that the second Setup has something to replace; rows
        // left behind would make the result differ from the expected ones.
        Setup("en");
        Setup(locale);
        Assert.Equal(rows, Rows());
    }

    [Theory]
    [InlineData("ko", "해바라기")]
    [InlineData("ja", "サクラ")]
    public void Languages_of_many_letters_get_keys_for_each_answer(string locale, string answer)
    {
        // Replace swaps the whole text: "ko" keeps "가나" and "ja" gets "ネコ", so the second answer
        // is in the script of the locale.
        Setup(locale, answer, "가나".Replace("가나", locale == "ko" ? "가나" : "ネコ"));
        foreach (var index in new[] { 0, 1 })
        {
            // The index picks the keys made for one of the two answers.
            keyboard.UseAlphabet(index);
            var keys = keyboard.KeyboardLettersKeysControllers.Select(static key => key.Key!.MainKey).ToArray();
            // "해바라기" has four letters and "サクラ" three, so other letters must fill the keys up to
            // twelve, and none of them may repeat if there are twelve keys.
            Assert.Equal(12, keys.Distinct().Count());
            if (index == 0)
                Assert.All(answer, letter => Assert.Contains(letter.ToString(), keys));
        }
        // Without an answer there is nothing to make keys from in these languages, so Setup
        // refuses.
        Assert.Throws<ArgumentException>(() => Setup(locale));
    }

    [Fact]
    public void A_key_types_when_it_is_let_go_over_itself_and_its_bubble_shows_meanwhile()
    {
        Setup("en");
        var key = Key("D");
        var at = key.Element.WorldCentre;
        player.Stage.Pointers.Down(0, at);
        // Pressing and waiting shows the bubble but types nothing yet.
        player.Play(1);
        Assert.Empty(typed);
        Assert.Single(keyboard.KeyboardKeyZoomContainer!.Children, static bubble => bubble.Active);

        // 300 units down is well off the key. One step is enough to hide the bubble, and letting
        // go there types nothing.
        player.Stage.Pointers.Move(0, at + new Vector2(0, 300));
        player.Step();
        Assert.DoesNotContain(keyboard.KeyboardKeyZoomContainer.Children, static bubble => bubble.Active);
        player.Stage.Pointers.Up(0, at + new Vector2(0, 300));
        Assert.Empty(typed);

        // What counts is where the finger is let go: leaving and coming back still types D, and
        // only once.
        player.Stage.Pointers.Down(0, at);
        player.Stage.Pointers.Move(0, at + new Vector2(0, 300));
        player.Stage.Pointers.Move(0, at);
        player.Stage.Pointers.Up(0, at);
        Assert.Equal(["D"], typed);
    }

    /// <summary>
    /// Letters without a key are spelled out or stripped of their marks: German "ü" gives UE and
    /// "ß" gives SS, while Spanish "ü" gives U but "ñ" stays, as it has a key. Commas and spaces
    /// are dropped.
    /// </summary>
    [Theory]
    [InlineData("de", "grüße, Ähre", "GRUESSEAEHRE")]
    [InlineData("fr", "cœur, été", "COEURETE")]
    [InlineData("es", "pingüino, ñu", "PINGUINOÑU")]
    [InlineData("tr", "ışık, göl", "IŞIKGÖL")]
    public void A_real_keyboard_types_as_the_answers_are_spelled(string locale, string text, string letters)
    {
        Setup(locale);
        player.Stage.Type(text);
        Assert.Equal(letters, string.Concat(typed));
    }

    [Fact]
    public void Two_fingers_type_two_letters()
    {
        Setup("en");
        // Both fingers are down before either is lifted, so the keyboard must remember a key for
        // each pointer id; with one shared pressed key a letter would be lost.
        player.Stage.Pointers.Down(0, Key("A").Element.WorldCentre);
        player.Stage.Pointers.Down(1, Key("B").Element.WorldCentre);
        player.Stage.Pointers.Up(0, Key("A").Element.WorldCentre);
        player.Stage.Pointers.Up(1, Key("B").Element.WorldCentre);
        Assert.Equal(["A", "B"], typed);
    }

    [Fact]
    public void The_free_end_of_a_row_acts_as_the_letter_beside_it()
    {
        Setup("en");
        // The middle row has nine keys under a row of ten, which leaves space at both ends. A tap
        // 44 units outward from the centre of A or L must still count as that letter.
        player.Tap(Key("A").Element.WorldCentre - new Vector2(44, 0));
        player.Tap(Key("L").Element.WorldCentre + new Vector2(44, 0));
        Assert.Equal(["A", "L"], typed);
    }

    [Fact]
    public void Held_down_the_soft_sign_becomes_the_hard_one_and_the_delete_key_goes_on()
    {
        Setup("ru");
        var at = Key("Ь").Element.WorldCentre;
        player.Stage.Pointers.Down(0, at);
        // Half a second is long enough to turn Ь into Ъ. Slipping off and back must neither undo
        // that nor type a second letter, and the short tap afterwards gives Ь again.
        player.Play(0.5);
        // The finger slips off and comes back.
        foreach (var way in (Vector2[])[new(0, 200), default])
        {
            player.Stage.Pointers.Move(0, at + way);
            player.Step();
        }
        player.Stage.Pointers.Up(0, at);
        player.Tap(at);
        Assert.Equal(["Ъ", "Ь"], typed);

        typed.Clear();
        at = keyboard.KeyboardKeysControllers.Single(static key => key.KeyType == KeyType.BACKSPACE).Element.WorldCentre;
        player.Stage.Pointers.Down(0, at);
        // Nothing is typed in the first 0.35, so a short press does not start the repeating. The
        // next 0.3 must bring at least six deletions.
        player.Play(0.35);
        Assert.Empty(typed);
        player.Play(0.3);
        Assert.True(typed.Count > 5 && typed.All(static key => key == ""));
    }

    [Fact]
    public void An_anagram_leaves_its_letters_and_the_delete_key()
    {
        Setup("en");
        keyboard.ShowAnagram("kiwi", animated: true);
        // Gives the animation time to end before the taps.
        player.Play(1.5);
        // Q is not in "kiwi", so this tap types nothing until ShowAllKeys brings the key back.
        player.Tap(Key("Q").Element.WorldCentre);
        player.Tap(Key("K").Element.WorldCentre);
        Assert.Equal(["K"], typed);
        keyboard.ShowAllKeys();
        player.Tap(Key("Q").Element.WorldCentre);
        Assert.Equal(["K", "Q"], typed);
        Assert.Same(Key("W"), keyboard.ShowOnlyKey("w"));
    }
}
