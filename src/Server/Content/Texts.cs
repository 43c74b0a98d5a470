/*
 * Loads the server's texts of all languages when it is made, then gives them out singly or, to the
 * game, as one list. The first language decides which keys that list has, so each other language
 * must have them too, or the request throws.
 */
namespace Quorvel.Pelliwick.Server.Content;

using Quorvel.Pelliwick.Server.Web;

/// <summary>The texts of <c>content/LANG/server.tsv</c>.</summary>
sealed class Texts
{
    readonly Dictionary<ContentLanguage, Dictionary<string, string>> texts = ContentLanguage.All.ToDictionary(
        language => language,
        Read
    );

    /// <summary>
    /// An unknown key throws; there is no falling back to another language.
    /// </summary>
    public string this[ContentLanguage language, string key] => texts[language][key];

    public void AddTo(Routes routes) =>
        routes.Post("Texto/List", _ => new JsonArray([
            .. texts[ContentLanguage.All[0]]
                .Keys.Select(key => new JsonObject
                {
                    ["Identificador"] = key,
                    ["Valor"] = new JsonObject(
                        texts.Select(language => KeyValuePair.Create<string, JsonNode?>(language.Key.Locale, language.Value[key]))
                    ),
                }),
        ]));

    /// <summary>
    /// An entry has to fit on one line, so a line break is written as a backslash and an n. A key
    /// that comes twice throws.
    /// </summary>
    static Dictionary<string, string> Read(ContentLanguage language) =>
        Table
            .Read($"{language.Locale}/server.tsv")
            .ToDictionary(line => line[0], line => line[1].Replace("\\n", "\n", StringComparison.Ordinal));
}
