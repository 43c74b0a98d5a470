namespace Quorvel.Pelliwick.Server.Content;

using System.Globalization;
using System.Text;

/// <summary>
/// What a language asks of its clues: the letters of its keyboard, the lengths that fit its board, the number of its worlds.
/// </summary>
public sealed class ContentLanguage
{
    const string English = "ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    public static IReadOnlyList<ContentLanguage> All { get; } =
    [
        new("en", "English", "1aca585a-8e15-3029-89a0-54aa078acec2", 55, English),
        new("pt", "Português", "a495a4f1-0500-763a-9515-bc7b124e8fff", 52, English),
        new("es", "Español", "586ff3df-8088-2405-8f8b-9bbd6068f175", 46, English + "Ñ"),
        new("it", "Italiano", "6e44e8d6-6cff-5275-3b28-32ba6f8b79e6", 43, English),
        new(
            "de",
            "Deutsch",
            "c75e5d51-7dd9-327f-16f9-d1f1d022695e",
            42,
            English,
            ("Ä", "AE"),
            ("Ö", "OE"),
            ("Ü", "UE"),
            ("ẞ", "SS"),
            ("ß", "SS")
        ),
        new("fr", "Français", "ae8a7a96-d85f-b7da-4495-ff4f6608a39b", 41, English, ("Œ", "OE"), ("Æ", "AE")),
        new("tr", "Türkçe", "dfa14f13-1cfe-a6dc-d86d-1cdaf89d0190", 34, English + "ĞÜŞİÖÇ"),
        new("nl", "Nederlands", "f7e65408-1eef-9b9f-fc13-52f212855cd0", 32, English + "Ĳ", ("IJ", "Ĳ")),
        new("ru", "Русский", "ecd2439b-0b7b-db45-68c7-ab3f11081b63", 31, "АБВГДЕЖЗИЙКЛМНОПРСТУФХЦЧШЩЪЫЬЭЮЯ"),
        new("ko", "한국어", "027372f3-738d-4f47-99c2-309617e8f9c0", 16, "")
        {
            Answers = new(2, 5),
            Rows = new(2, 5),
            MainWords = new(3, 5),
        },
        new("ja", "日本語", "35523a46-f961-50ae-79d9-6d7a0b1deb57", 13, "")
        {
            Answers = new(2, 6),
            Rows = new(2, 6),
            MainWords = new(3, 5),
        },
    ];

    readonly CultureInfo culture;
    readonly (string From, string To)[] spellings;

    ContentLanguage(
        string locale,
        string name,
        string id,
        int worlds,
        string letters,
        params (string From, string To)[] spellings
    )
    {
        Locale = locale;
        Name = name;
        Id = new(id);
        Worlds = worlds;
        Letters = letters;
        culture = CultureInfo.GetCultureInfo(locale);
        this.spellings = spellings;
    }

    /// <summary>By which games know the language.</summary>
    public Guid Id { get; }

    public string Locale { get; }

    /// <summary>As its speakers call it.</summary>
    public string Name { get; }

    public int Worlds { get; }
    public string Letters { get; }
    public Lengths Answers { get; private init; } = new(3, 10);
    public Lengths Rows { get; private init; } = new(4, 10);
    public Lengths MainWords { get; private init; } = new(3, 7);

    public static ContentLanguage Of(string locale) =>
        All.FirstOrDefault(language => language.Locale == locale)
        ?? throw new FormatException(
            $"There is no language \"{locale}\"; there are {string.Join(" ", All.Select(language => language.Locale))}."
        );

    /// <summary>The language for whoever reads this one; English where the game does not speak it.</summary>
    public static ContentLanguage For(string locale) => All.FirstOrDefault(language => language.Locale == locale) ?? All[0];

    public bool IsLetter(char letter) =>
        Locale switch
        {
            "ko" => letter is >= '가' and <= '힣',
            "ja" => letter is >= 'ァ' and <= 'ヴ' or 'ー',
            _ => Letters.Contains(letter),
        };

    /// <summary>The text as it would be typed: in capitals, and without the accents that the keyboard lacks.</summary>
    public string Fold(string text)
    {
        text = text.ToUpper(culture);
        foreach (var (from, to) in spellings)
            text = text.Replace(from, to, StringComparison.Ordinal);

        var folded = new StringBuilder(text.Length);
        foreach (var letter in text)
        {
            if (letter is >= 'ぁ' and <= 'ゖ')
                folded.Append((char)(letter + ('ァ' - 'ぁ')));
            else if (IsLetter(letter) || letter < 128 || char.IsSurrogate(letter))
                folded.Append(letter);
            else
                folded.Append(letter.ToString().Normalize(NormalizationForm.FormD)[0]);
        }

        return folded.ToString();
    }

    /// <summary>
    /// Whether a word is another form of an answer, or is made with it. A lower <paramref name="least"/> finds more, some of it
    /// by chance.
    /// </summary>
    public bool SameStem(string word, string answer, int least = 4)
    {
        if (Locale is "ko" or "ja")
            return word.Contains(answer, StringComparison.Ordinal);

        var shorter = Math.Min(word.Length, answer.Length);
        var shared = 0;
        while (shared < shorter && word[shared] == answer[shared])
            shared++;

        return word == answer
            || (shared == answer.Length && shared >= 3)
            || (shared == word.Length && shared >= 4)
            || (shared >= least && shared >= shorter - 1 && Math.Max(word.Length, answer.Length) - shared <= 3)
            || (answer.Length >= 4 && word.Contains(answer, StringComparison.Ordinal))
            || (word.Length >= 5 && answer.EndsWith(word, StringComparison.Ordinal));
    }

    /// <summary>
    /// Whether a letter of a solved answer could help out in the other one. In Korean the first sound of a syllable is enough.
    /// </summary>
    public bool ShareLetters(string one, string other) =>
        Locale is "ko"
            ? one.Normalize(NormalizationForm.FormD).Intersect(other.Normalize(NormalizationForm.FormD)).Any(jamo => jamo <= 'ᄒ')
            : one.Intersect(other).Any();

    public readonly record struct Lengths(int Least, int Most)
    {
        public IEnumerable<int> All => Enumerable.Range(Least, Most - Least + 1);

        public bool Has(int length) => length >= Least && length <= Most;

        public override string ToString() => $"{Least} to {Most}";
    }
}
