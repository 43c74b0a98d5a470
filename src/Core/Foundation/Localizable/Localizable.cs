namespace Quorvel.Pelliwick.Util;

using System.Globalization;
using Quorvel.Pelliwick.Logging;

/// <summary>The texts of the game in the player's language.</summary>
public sealed class Localizable
{
    static readonly string[] RussianPluralRule11 = ["11", "12", "13", "14", "5", "6", "7", "8", "9", "0"];
    static readonly string[] RussianPluralRule234 = ["2", "3", "4"];

    static readonly Kept<Localizable?> instance = new();
    static readonly Kept<Func<string, string?>> readResource = new(static () => _ => null);
    static readonly Kept<string?> loadedLocale = new();

    Localizable() => LoadTranslations();

    public static Localizable Instance => instance.Value ??= new();

    /// <summary>Reads a text resource of the program by its name; null when there is none.</summary>
    public static ref Func<string, string?> ReadResource => ref readResource.Value;

    public static string? LoadedLocale => loadedLocale.Value;

    public Dictionary<string, string> Translations { get; private set; } = [];

    /// <summary>Takes the table of the player's language, unless it is there already.</summary>
    public void LoadTranslations()
    {
        var locale = PlayerLocale.Code;
        if (locale == LoadedLocale)
            return;
        try
        {
            Translations = LoadTranslationsFromFile(locale);
        }
        catch (FileNotFoundException fault)
        {
            // Without its texts the game shows their keys.
            CrashReports.NonFatal("Localizable unable to load translations", fault.Message);
            Translations = [];
        }
        loadedLocale.Value = locale;
    }

    public static Dictionary<string, string> LoadTranslationsFromFile(string locale) =>
        Parse(
            ReadResource("Localizable/" + locale)
                ?? ReadResource("Localizable/en")
                ?? throw new FileNotFoundException("no texts for " + locale)
        );

    public static string GetTranslation(string key)
    {
        if (Instance.Translations.TryGetValue(key, out var text))
            return text;
        CrashReports.NonFatal("Localizable unable to get translation: " + key, "Key not in dictionary");
        return $"[{key}]";
    }

    /// <summary>The form of the text that goes with the quantity.</summary>
    public static string GetTranslation(string key, int quantity) => GetTranslation(key + Ending(quantity));

    static string Ending(int quantity)
    {
        if (LoadedLocale != "ru")
            return quantity < 2 ? "_sing" : "_plu";
        var digits = quantity.ToString(CultureInfo.InvariantCulture);
        bool EndsLike(string[] endings) => endings.Any(ending => digits.EndsWith(ending, StringComparison.Ordinal));
        return EndsLike(RussianPluralRule11) ? "_ru_11"
            : EndsLike(RussianPluralRule234) ? "_ru_234"
            : "_ru_1";
    }

    /// <summary>Texts of another language, in the order of the keys.</summary>
    public static List<string> GetTranslationsFromFile(string locale, IEnumerable<string> keys)
    {
        var texts = LoadTranslationsFromFile(locale);
        return [.. keys.Select(key => texts[key])];
    }

    public static string GetLocalizedYearMonth(int year, int month) =>
        new DateTime(year, month, 1).ToString("Y", CultureInfo.GetCultureInfo(LoadedLocale!));

    public static string GetShortDayMonth(CultureInfo culture, int month, int day)
    {
        const int LeapYear = 2024;
        var separator = culture.DateTimeFormat.DateSeparator;
        var pattern = culture.DateTimeFormat.ShortDatePattern.Replace(separator + "yyyy", "").Replace("yyyy" + separator, "");
        return new DateTime(LeapYear, month, day).ToString(pattern, culture);
    }

    /// <summary>The culture of a language as spoken in a country, or of the language alone.</summary>
    public static CultureInfo GetCultureInfo(string? language, string country)
    {
        try
        {
            return CultureInfo.GetCultureInfo($"{language}-{country}", predefinedOnly: true);
        }
        catch (CultureNotFoundException)
        {
            return CultureInfo.GetCultureInfo(language ?? "", predefinedOnly: true);
        }
    }

    /// <summary>A pair a line: <c>"key" = "text",</c> where \n breaks the line.</summary>
    static Dictionary<string, string> Parse(string resource)
    {
        var texts = new Dictionary<string, string>();
        foreach (var line in resource.Split(["\r\n", "\n"], StringSplitOptions.None))
        {
            var equals = line.IndexOf('=');
            if (equals < 0 || line.StartsWith("/*", StringComparison.Ordinal))
                continue;
            var value = line[(equals + 1)..line.LastIndexOf(',')].Replace("\\n", "\n");
            texts.Add(Unquote(line[..equals]), Unquote(value));
        }
        return texts;
    }

    static string Unquote(string text) => text.Trim()[1..^1];
}
