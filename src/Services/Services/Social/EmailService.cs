/*
 * Opens a page of the server with a letter already begun: subject and facts travel in the link.
 * The public Send methods make the subject from a translated text and the locale, have
 * PrepareEmailBody gather the facts, and end in SendEmail. Reports about a clue go through Report,
 * which adds the clue and its place and tells the analytics.
 */
namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

/// <summary>Begins letters to the makers of the game. The player writes and sends them on a page of the server.</summary>
public static class EmailService
{
    /// <summary>
    /// A language must have been chosen before any letter is begun, because this reads it without a
    /// check.
    /// </summary>
    static string Locale => LanguageService.GetLanguage()!.Locale;

    public static void SendContactEmail() =>
        SendEmail($"{Localizable.GetTranslation("subject_email")} {Locale}", PrepareEmailBody(""));

    /// <summary>
    /// The subject shows the whole code, the body only the part before the first dash, with y or n
    /// for the connection. "E12 - login" without internet becomes "Error code: E12n".
    /// </summary>
    public static void SendErrorContactEmail(string errorCode, bool hasInternet) =>
        SendEmail(
            $"{Localizable.GetTranslation("subject_email")} {Locale} [{errorCode}]",
            PrepareEmailBody($"Error code: {errorCode.Split('-')[0].Trim()}{(hasInternet ? "y" : "n")}\n")
        );

    /// <summary>About a clue of the adventure.</summary>
    public static void SendWordReportEmail(
        Cifra cifra,
        int reasonIdx,
        string reason,
        int mundoNumero,
        int grupoNumero,
        int faseNumero,
        string track
    ) =>
        Report(
            "subject_email_report_words",
            cifra,
            reasonIdx,
            reason,
            ("Dimension", GrupoABService.Get().ConteudoStoryMode),
            ("Mundo", mundoNumero),
            ("Grupo", grupoNumero),
            ("Fase", faseNumero),
            ("Track", track)
        );

    /// <summary>About a clue of a pack.</summary>
    public static void SendWordReportEmail(
        Cifra cifra,
        int reasonIdx,
        string reason,
        string packName,
        Guid packId,
        int faseNumero,
        string track
    ) =>
        Report(
            "subject_email_report_words_pack",
            cifra,
            reasonIdx,
            reason,
            ("Pack Name", packName),
            ("Pack ID", packId),
            ("Fase", faseNumero),
            ("Track", track)
        );

    /// <summary>About a clue of a secret message.</summary>
    public static void SendWordReportEmail(Cifra cifra, int reasonIdx, string reason, Guid puzzleId) =>
        Report("subject_email_report_words_secret_message", cifra, reasonIdx, reason, ("Puzzle Id", puzzleId));

    /// <summary>
    /// Crossword clues have their own type; Report needs only the ICifra in it. The date is given
    /// as three numbers, so no date format comes into play.
    /// </summary>
    public static void SendWordReportEmailCrossword(
        ICifraCrossword cifra,
        int reasonIdx,
        string reason,
        Guid puzzleId,
        int year,
        int month,
        int day,
        int fase
    ) =>
        Report(
            "subject_email_report_words_crossword",
            cifra,
            reasonIdx,
            reason,
            ("Puzzle Id", puzzleId),
            ("Puzzle Date Year", year),
            ("Puzzle Date Month", month),
            ("Puzzle Date Day", day),
            ("Puzzle Date Fase", fase)
        );

    /// <summary>
    /// There is no clue and no reason to choose here, so this goes past Report and the analytics
    /// are not told.
    /// </summary>
    public static void SendSecretMessageReportEmail(Guid secretMessagePuzzleId) =>
        SendEmail(
            $"{Localizable.GetTranslation("subject_email_report_secret_message_puzzle")} {Locale}",
            PrepareEmailBody($"Puzzle Id: {secretMessagePuzzleId}\n")
        );

    /// <summary>What helps to find out what happened, below the room for the player's own words.</summary>
    public static string PrepareEmailBody(string additionalData)
    {
        // A letter can be begun without a player. The id and both connection lines are then empty,
        // so that "not known" does not read as "No".
        var player = PlayerService.GetPlayer();
        // The blank lines are room for the player when the text is used directly; SendEmail trims
        // them off. additionalData has to be empty or end with a line break, or else the closing
        // line is joined to its last fact. Under Hm, a difficulty of UNKNOWN counts as on.
        return "\n\n---Do Not Delete Below This Line!---\n"
            + Lines(
                ("UTC Time", DateTimeProvider.UtcNow.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture)),
                ("Game", Localizable.GetTranslation("subject_email")),
                ("Version", $"{DeviceInfo.Version} - {DeviceInfo.GetVersionCode()}"),
                ("PlayerID", player?.Id),
                ("Connected to Facebook", player is null ? "" : YesNo(player.IsFacebookConnected())),
                ("Connected to Google Play", player is null ? "" : YesNo(SocialService.IsLoggedIn)),
                ("Device Language", DeviceInfo.GetLocale().Code),
                ("Language", Locale),
                ("Country", CountryService.GetCountry()?.CountryCode),
                ("Dtv", OnOff(LanguageService.HardModeAvailable())),
                ("Hm", OnOff(PlayerService.GetDevice().PuzzleDifficulty is PuzzleDifficulty.HARD or PuzzleDifficulty.UNKNOWN)),
                ("Device Type", DeviceInfo.GetDeviceType()),
                ("Device Model", DeviceInfo.GetDeviceModel()),
                ("Device Model Detail", DeviceInfo.GetDeviceModelDetail()),
                ("OS Version", DeviceInfo.GetOSVersion()),
                ("DnaB", DnaService.Get()?.IsBuyer()),
                ("Can see collectibles", YesNo(new LibraryService().CanSeeFeature())),
                ("Historico de Ids", PlayerService.GetHistoricoDeIdentificadores()),
                ("Historico de Versoes", PlayerService.GetHistoricoDeVersoes())
            )
            + additionalData
            + "---Do Not Delete Above This Line!---";
    }

    /// <summary>
    /// The clue's facts come first and the place after them, in the order the caller gave. Lines
    /// ends each with a line break, as PrepareEmailBody needs it.
    /// </summary>
    static void Report(string subject, ICifra clue, int reasonIdx, string reason, params (string Name, object? Value)[] place)
    {
        // Counted when the page is about to open, whether or not the player then sends the letter.
        // The analytics get the number of the reason, the letter its text.
        AnalyticsService.GameplayReportOption(reasonIdx);
        SendEmail(
            $"{Localizable.GetTranslation(subject)} {Locale} - {clue.Dica}",
            PrepareEmailBody(Lines([("Question", clue.Dica), ("Question Id", clue.Id), ("Report Type", reason), .. place]))
        );
    }

    /// <summary>
    /// Clues and translations may hold spaces, line breaks or an ampersand, which would cut the
    /// link's values short; escaping turns "a &amp; b" into "a%20%26%20b".
    /// </summary>
    static void SendEmail(string subject, string body) =>
        Links.Open(
            BaseService.LinkTo(
                $"Letter?lang={Locale}&subject={Uri.EscapeDataString(subject)}&facts={Uri.EscapeDataString(body.Trim())}"
            )
        );

    /// <summary>
    /// ("Fase", 7) becomes "Fase: 7" and a line break. A null value keeps its line with nothing
    /// after the colon, so a missing fact can still be seen.
    /// </summary>
    static string Lines(params (string Name, object? Value)[] facts) =>
        string.Concat(facts.Select(static fact => $"{fact.Name}: {fact.Value}\n"));

    static string YesNo(bool yes) => yes ? "Yes" : "No";

    static string OnOff(bool on) => on ? "on" : "off";
}
