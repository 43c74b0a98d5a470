/*
 * Holds a fixed table of languages and looks them up by locale or by id. It lets a player's
 * language be built before any list has been stored, with an id that can be matched against the
 * server's list later.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>The languages that the game speaks, with the identities that the server gives them.</summary>
public static class BuiltInLanguages
{
    /// <summary>
    /// English must stay first, because AsPlayerLanguage falls back to the first entry.
    /// </summary>
    static readonly (string Locale, string Nome, Guid Id)[] All =
    [
        ("en", "English", new("1aca585a-8e15-3029-89a0-54aa078acec2")),
        ("pt", "Portuguese", new("a495a4f1-0500-763a-9515-bc7b124e8fff")),
        ("es", "Spanish", new("586ff3df-8088-2405-8f8b-9bbd6068f175")),
        ("it", "Italian", new("6e44e8d6-6cff-5275-3b28-32ba6f8b79e6")),
        ("de", "Deutsch", new("c75e5d51-7dd9-327f-16f9-d1f1d022695e")),
        ("fr", "Français", new("ae8a7a96-d85f-b7da-4495-ff4f6608a39b")),
        ("tr", "Türkçe", new("dfa14f13-1cfe-a6dc-d86d-1cdaf89d0190")),
        ("nl", "Dutch", new("f7e65408-1eef-9b9f-fc13-52f212855cd0")),
        ("ru", "Русский", new("ecd2439b-0b7b-db45-68c7-ab3f11081b63")),
        ("ko", "한국어", new("027372f3-738d-4f47-99c2-309617e8f9c0")),
        ("ja", "日本語", new("35523a46-f961-50ae-79d9-6d7a0b1deb57")),
    ];

    public static IEnumerable<string> Locales => All.Select(static language => language.Locale);

    /// <summary>The language as the player's; English when the game does not speak it.</summary>
    public static Language AsPlayerLanguage(string locale)
    {
        // The match is exact: "pt" finds Portuguese, "PT" or "xx" gives English. Below, the locale
        // found is used, not the one asked for.
        var (found, nome, id) = All.FirstOrDefault(language => language.Locale == locale, All[0]);
        return new(id, nome, found, @default: found == "en", current: true);
    }

    /// <summary>
    /// For an unknown id the search yields an empty tuple, whose Locale is null.
    /// </summary>
    public static string? LocaleOf(Guid id) => All.FirstOrDefault(language => language.Id == id).Locale;
}
