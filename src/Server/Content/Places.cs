/*
 * Answers two requests, one for the languages and one for the countries. Country names come from
 * the culture data of the platform, in the language the player reads and sorted by its rules. They
 * are worked out on the first request in a language and kept from then on.
 */
namespace Quorvel.Pelliwick.Server.Content;

using System.Collections.Concurrent;
using System.Globalization;
using Quorvel.Pelliwick.Server.Web;

/// <summary>The languages to play in, and the countries to play from.</summary>
static class Places
{
    /// <summary>
    /// Split at single blanks, so each piece but the last must end in one; without it two codes
    /// would run together, as in "BYBZ". The order here does not matter, since names are sorted
    /// later.
    /// </summary>
    const string Countries =
        "AD AE AF AG AI AL AM AO AQ AR AS AT AU AW AX AZ BA BB BD BE BF BG BH BI BJ BL BM BN BO BQ BR BS BT BV BW BY "
        + "BZ CA CC CD CF CG CH CI CK CL CM "
        + "CN CO CR CU CV CW CX CY CZ DE DJ DK DM DO DZ EC EE EG EH ER ES ET FI FJ FK FM FO FR GA GB GD GE GF GG GH "
        + "GI GL GM GN GP GQ GR GS GT GU GW GY "
        + "HK HM HN HR HT HU ID IE IL IM IN IO IQ IR IS IT JE JM JO JP KE KG KH KI KM KN KP KR KW KY KZ LA LB LC LI "
        + "LK LR LS LT LU LV LY MA MC MD ME MF "
        + "MG MH MK ML MM MN MO MP MQ MR MS MT MU MV MW MX MY MZ NA NC NE NF NG NI NL NO NP NR NU NZ OM PA PE PF PG "
        + "PH PK PL PM PN PR PS PT PW PY QA RE "
        + "RO RS RU RW SA SB SC SD SE SG SH SI SJ SK SL SM SN SO SR SS ST SV SX SY SZ TC TD TF TG TH TJ TK TL TM TN "
        + "TO TR TT TV TW TZ UA UG UM US UY UZ "
        + "VA VC VE VG VI VN VU WF WS YE YT ZA ZM ZW";

    /// <summary>
    /// Holds plain pairs, not JSON: a JSON node can have only one parent, so each reply needs nodes
    /// of its own.
    /// </summary>
    static readonly ConcurrentDictionary<ContentLanguage, (string Code, string Name)[]> Named = [];

    public static void AddTo(Routes routes)
    {
        // The first language in the list is the default, so the order there matters.
        routes.Post("language/list", _ => new JsonArray([
            .. ContentLanguage.All.Select(language => new JsonObject
            {
                ["Id"] = language.Id,
                ["Nome"] = language.Name,
                ["Locale"] = language.Locale,
                ["Default"] = language == ContentLanguage.All[0],
            }),
        ]));
        routes.Post("country/list", call => new JsonArray([
            .. Named
                .GetOrAdd(call.Reading, Name)
                .Select(country => new JsonObject { ["Code"] = country.Code, ["Name"] = country.Name }),
        ]));
    }

    static (string Code, string Name)[] Name(ContentLanguage language)
    {
        // The system knows each country's name in each language, but tells it only behind that of a language: "English (Brazil)".
        var culture = CultureInfo.GetCultureInfo(language.Locale);
        // DisplayName follows the current UI culture, which is switched for this work and put back
        // in any case, or later work in the same context would run in the wrong language.
        var before = CultureInfo.CurrentUICulture;
        CultureInfo.CurrentUICulture = culture;
        try
        {
            // The list is built in full before the culture is put back; a lazy sequence would take
            // its names afterwards, in the wrong language.
            return
            [
                .. Countries
                    .Split(' ')
                    .Select(code => (code, new CultureInfo($"en-{code}").DisplayName.Split('(', 2)[^1].TrimEnd(')')))
                    .OrderBy(country => country.Item2, StringComparer.Create(culture, ignoreCase: true)),
            ];
        }
        finally
        {
            CultureInfo.CurrentUICulture = before;
        }
    }
}
