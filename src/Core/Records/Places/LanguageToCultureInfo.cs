namespace Quorvel.Pelliwick.Domain;

using System.Globalization;

public static class LanguageToCultureInfo
{
    /// <summary>The invariant culture for a language that the game does not speak.</summary>
    public static CultureInfo Convert(Guid languageId) => CultureInfo.GetCultureInfo(BuiltInLanguages.LocaleOf(languageId) ?? "");
}
