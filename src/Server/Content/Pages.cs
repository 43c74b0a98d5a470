namespace Quorvel.Pelliwick.Server.Content;

using System.Text;
using Quorvel.Pelliwick.Server.Web;

/// <summary>What a player may want to read: <c>content/LANG/*.html</c>, and short pages made of the server's texts.</summary>
sealed class Pages(Texts texts)
{
    const string Html = "text/html; charset=utf-8";

    public void AddTo(Routes routes)
    {
        routes.Get("generate_204", _ => Reply.Empty);
        routes.Get("Terms/TermsOfService", call => Page(call, "terms"));
        routes.Get("Terms/PrivacyPolicy", call => Page(call, "privacy"));
        routes.Get("faq", call => Page(call, "help"));
        routes.Get("ClueScanner/More", call => Page(call, "clue_page", ""));
        // Whoever opens the link to a secret message in a browser learns what to do with it.
        routes.Get("Share/EncodedMessageInvite", call =>
            Page(call, "message_page", Command(call.LinkTo($"Share/EncodedMessageInvite?puzzleId={call.Id("puzzleId")}")))
        );
        routes.Get("Share/FriendAppInvite", call =>
            Page(call, "invite_page", Command(call.LinkTo($"Share/FriendAppInvite?playerId={call.Id("playerId")}")))
        );
        // What players share of their own puzzles and worlds.
        routes.Get("Share/Puzzle/*", call => Page(call, "shared_page", ""));
        routes.Get("Share/Mundo/*", call => Page(call, "shared_page", ""));
        // The makers have no page elsewhere yet.
        routes.Get("SocialMedia/*", call => Page(call, "shared_page", ""));
    }

    static string Command(string link) => $"<p><code>./play --open \"{link}\"</code></p>";

    static Reply Page(Call call, string name) =>
        new(File.ReadAllBytes(Path.Combine(LanguageContent.Folder, call.Reading.Locale, name + ".html")), Html);

    Reply Page(Call call, string text, string more)
    {
        var (language, title) = (call.Reading, texts[call.Reading, text + "_title"]);
        return new(
            Encoding.UTF8.GetBytes(
                $"""
                <!doctype html>
                <html lang="{language.Locale}">
                <meta charset="utf-8">
                <title>{title}</title>
                <h1>{title}</h1>
                <p>{texts[language, text + "_text"]}</p>
                {more}
                </html>
                """
            ),
            Html
        );
    }
}
