/*
 * Keeps four player values as text for analytics events. A getter calls its Load method while the
 * field is null or empty, and that method stores what it read. Later reads return the stored text
 * until a setter or a Load method replaces it.
 */
namespace Quorvel.Pelliwick.Service;

using System.Globalization;

public sealed partial class AnalyticsService
{
    /// <summary>What many events tell of the player, each read when it is first needed.</summary>
    public sealed class AnalyticsParametersCache
    {
        string? puzzleNumber,
            dificuldadeDoPuzzle,
            language,
            country;

        public string PuzzleNumber
        {
            // Setting an empty string therefore makes the next read load the number again.
            get => string.IsNullOrEmpty(puzzleNumber) ? LoadPuzzleNumber() : puzzleNumber;
            set => puzzleNumber = value;
        }

        public string DificuldadeDoPuzzle
        {
            get => string.IsNullOrEmpty(dificuldadeDoPuzzle) ? LoadDificuldadeDoPuzzle() : dificuldadeDoPuzzle;
            set => dificuldadeDoPuzzle = value;
        }

        public string Language
        {
            get => string.IsNullOrEmpty(language) ? LoadLanguage() : language;
            set => language = value;
        }

        public string Country
        {
            get => string.IsNullOrEmpty(country) ? LoadCountry() : country;
            set => country = value;
        }

        /// <summary>
        /// Reads the progress of the current language; after a language change the old number stays
        /// until it is set or loaded anew.
        /// </summary>
        public string LoadPuzzleNumber() =>
            puzzleNumber = PlayerService
                .CarregarProgressoLocal(LanguageService.GetLanguage()!.Id)
                .NumeroDoPuzzle.ToString(CultureInfo.InvariantCulture);

        /// <summary>
        /// Sends the enum's number, not its name.
        /// </summary>
        public string LoadDificuldadeDoPuzzle() =>
            dificuldadeDoPuzzle = ((int)PlayerService.GetDevice().PuzzleDifficulty).ToString(CultureInfo.InvariantCulture);

        public string LoadLanguage() => language = LanguageService.GetLanguage()!.Locale;

        /// <summary>
        /// Needs a known country, as a null one throws here.
        /// </summary>
        public string LoadCountry() => country = CountryService.GetCountry()!.CountryCode;
    }
}
