/*
 * Answers browser requests with HTML. Longer pages are whole files in the folder of the reader's
 * language; short ones are put together from a title and a text in Texts, inside one common frame.
 * Links that name a puzzle or a player are looked up in the player store first, and an unknown one
 * leads to the page for lost links. A link that is found leads to a page with the command that
 * opens it in the game.
 */
namespace Quorvel.Pelliwick.Server.Content;

using System.Net;
using System.Text;
using Quorvel.Pelliwick.Server.Players;
using Quorvel.Pelliwick.Server.Web;

/// <summary>What a player may want to read: <c>content/LANG/*.html</c>, and short pages made of the server's texts.</summary>
sealed class Pages(Texts texts, PlayerStore players)
{
    const string Html = "text/html; charset=utf-8";

    /// <summary>
    /// Style and picture are read once for the whole process, so a change on disk shows only after
    /// a restart.
    /// </summary>
    static readonly string Style = File.ReadAllText(Path.Combine(LanguageContent.Folder, "page.css"));
    static readonly string Zubo = File.ReadAllText(Path.Combine(LanguageContent.Folder, "pictures", "zubo-happy.svg"));

    public void AddTo(Routes routes)
    {
        routes.Get("generate_204", _ => Reply.Empty);
        routes.Get("Terms/TermsOfService", call => Page(call, "terms"));
        routes.Get("Terms/PrivacyPolicy", call => Page(call, "privacy"));
        routes.Get("faq", call => Page(call, "help"));
        routes.Get("ClueScanner/More", call => Page(call.Reading, "clue_page", ""));
        // Whoever opens a friend's link in a browser learns how it is opened in the game.
        routes.Get("Share/EncodedMessageInvite", call =>
        {
            var id = call.Id("puzzleId");
            return players.FindPuzzle(id) is null ? Lost(call) : Way(call, "message_page", "", $"puzzleId={id}");
        });
        // The name is encoded here because the frame takes this piece of markup as it stands.
        routes.Get("Share/FriendAppInvite", call =>
            players.Get(call.Id("playerId")) is not { } friend
                ? Lost(call)
                : Way(
                    call,
                    "invite_page",
                    $"""<p class="friend"><img src="/Avatar/Get?id={friend.Avatar}" alt="">{WebUtility.HtmlEncode(friend.Name)}</p>""",
                    $"playerId={friend.Id}"
                )
        );
        // What players share of their own puzzles and worlds.
        routes.Get("Share/Puzzle/*", call => Page(call.ReadingInBrowser, "shared_page", ""));
        routes.Get("Share/Mundo/*", call => Page(call.ReadingInBrowser, "shared_page", ""));
        // The makers have no page elsewhere yet.
        routes.Get("SocialMedia/*", call => Page(call.ReadingInBrowser, "shared_page", ""));
    }

    /// <summary>
    /// Reads the file anew for each request, so an edit shows at once; a missing file throws.
    /// </summary>
    static Reply Page(Call call, string name) =>
        new(File.ReadAllBytes(Path.Combine(LanguageContent.Folder, call.Reading.Locale, name + ".html")), Html);

    Reply Lost(Call call) => Page(call.ReadingInBrowser, "lost_page", "");

    /// <param name="sender">Who has sent the link, where that is known.</param>
    /// <param name="query">What the game needs of the link.</param>
    Reply Way(Call call, string text, string sender, string query)
    {
        var language = call.ReadingInBrowser;
        // The link is built again from the path of this request and only the query handed in, so
        // other parameters of the request are dropped.
        return Page(
            language,
            text,
            $"""
            {sender}
            <p>{texts[language, "open_page_text"]}</p>
            <code>./play --open "{call.LinkTo($"{call.Path}?{query}")}"</code>
            <p class="new">{texts[language, "open_page_new"]}</p>
            """
        );
    }

    /// <summary>
    /// The text argument is the beginning of two keys: "lost_page" needs "lost_page_title" and
    /// "lost_page_text" in the texts of the language, and a missing one throws. Texts and the extra
    /// markup go in without encoding, so whatever comes from a player must be encoded by the
    /// caller.
    /// </summary>
    Reply Page(ContentLanguage language, string text, string more)
    {
        var title = texts[language, text + "_title"];
        return new(
            Encoding.UTF8.GetBytes(
                $"""
                <!doctype html>
                <html lang="{language.Locale}">
                <meta charset="utf-8">
                <meta name="viewport" content="width=device-width">
                <title>{title}</title>
                <style>{Style}</style>
                {Zubo}
                <main>
                <h1>{title}</h1>
                <p>{texts[language, text + "_text"]}</p>
                {more}
                </main>
                </html>
                """
            ),
            Html
        );
    }
}
