/*
 * Carries the offered languages as plain settable data, starting from empty lists and texts rather
 * than null.
 */
namespace Quorvel.Service.Model;

/// <summary>The languages that the server offers.</summary>
public sealed class LanguagesList
{
    public List<Language> Languages { get; set; } = [];

    public sealed class Language
    {
        public string Locale { get; set; } = "";
        public string Name { get; set; } = "";
        public bool Default { get; set; }
    }
}
