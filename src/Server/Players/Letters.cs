/*
 * Serves the pages for rating the game and for writing a letter, and stores what is sent from
 * them. AddTo reads the record of addresses once, and its handlers go on using that object. With
 * an address set, a page only leads there; otherwise Form shows fields that are submitted to
 * Letter/Send. There Keep adds one line of JSON to the file, under a lock because calls may come
 * at the same time.
 */
namespace Quorvel.Pelliwick.Server.Players;

using System.Globalization;
using System.Net;
using System.Text;
using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Web;

/// <summary>
/// Pages on which players rate the game and write to its makers. What they say is kept in a file, unless <c>answers.json</c>
/// names a shop or a mailbox: then the pages lead there.
/// </summary>
sealed class Letters(Texts texts, FixedAnswers answers, string file, TimeProvider clock)
{
    public const string Record = "Makers";

    /// <summary>
    /// LongestText counts characters of one kept field, while LongestFile counts bytes. The form
    /// lets a player type only a quarter of LongestText, 1000 characters.
    /// </summary>
    const int LongestText = 4000,
        LongestFile = 50_000_000;

    readonly Lock writing = new();

    public void AddTo(Routes routes)
    {
        var makers = answers.First(Record);
        routes.Get("Stars", call => Elsewhere((string?)makers["Shop"]) ?? Form(call, "stars_page", Stars));
        // Subject and facts are percent-encoded, or an & or a space in them would break the mail
        // address apart. Without a mailbox the address is null, and the form is shown.
        routes.Get("Letter", call =>
            Elsewhere(
                (string?)makers["Mailbox"] is { Length: > 0 } mailbox
                    ? $"mailto:{mailbox}?subject={Uri.EscapeDataString(call.TextOrNone("subject"))}"
                        + $"&body={Uri.EscapeDataString(call.TextOrNone("facts"))}"
                    : null
            ) ?? Form(call, "letter_page", "")
        );
        routes.Get("Letter/Send", call =>
        {
            // Must come before the thanks: when Keep refuses because the file is full, its
            // exception leaves the handler and nobody is thanked.
            Keep(call);
            return Page(call, "thanks_page", "");
        });
    }

    /// <summary>
    /// The order from 5 down to 1 matters. CSS can only colour later siblings, so choosing 3 lights
    /// 3, 2 and 1, and the reversed row shows these on the left. One "required" covers the whole
    /// group, as the inputs share a name.
    /// </summary>
    const string Stars = """
        <p class="stars">
        <input type="radio" name="stars" value="5" id="s5" required><label for="s5">★</label>
        <input type="radio" name="stars" value="4" id="s4"><label for="s4">★</label>
        <input type="radio" name="stars" value="3" id="s3"><label for="s3">★</label>
        <input type="radio" name="stars" value="2" id="s2"><label for="s2">★</label>
        <input type="radio" name="stars" value="1" id="s1"><label for="s1">★</label>
        </p>
        """;

    /// <summary>
    /// Enters the page as a value. Written directly into the interpolated string there, its braces
    /// would be taken for expressions.
    /// </summary>
    const string Style = """
        body { font: 18px/1.5 Nunito, sans-serif; max-width: 32em; margin: 3em auto; padding: 0 1em; background: #1b0a63; color: #fff }
        textarea { width: 100%; height: 8em; box-sizing: border-box; font: inherit; padding: .6em; border: 0; border-radius: 16px }
        button { font: inherit; font-weight: 800; padding: .5em 2em; border: 0; border-radius: 99px; background: #ffc928; color: #3a1a6e }
        .stars { display: flex; flex-direction: row-reverse; justify-content: flex-end; font-size: 48px; line-height: 1 }
        .stars input { position: absolute; opacity: 0 }
        .stars label { color: #6a55b8; cursor: pointer }
        .stars label:hover, .stars label:hover ~ label, .stars input:checked ~ label { color: #ffc928 }
        .stars input:focus-visible + label { outline: 2px solid #fff }
        """;

    static Reply? Elsewhere(string? address) => string.IsNullOrEmpty(address) ? null : Reply.LeadTo(address);

    /// <summary>
    /// Submitting a form by GET replaces the query, so language, subject and facts travel on in
    /// hidden fields. They are encoded because a quote would end the attribute. A rating may come
    /// without words, but with no choice the text is required.
    /// </summary>
    Reply Form(Call call, string text, string choice) =>
        Page(
            call,
            text,
            $"""
            <form action="/Letter/Send">
            <input type="hidden" name="lang" value="{call.Reading.Locale}">
            <input type="hidden" name="subject" value="{WebUtility.HtmlEncode(call.TextOrNone("subject"))}">
            <input type="hidden" name="facts" value="{WebUtility.HtmlEncode(call.TextOrNone("facts"))}">
            {choice}
            <textarea name="text" maxlength="{LongestText / 4}"{(choice.Length == 0 ? " required" : "")}></textarea>
            <p><button>{texts[call.Reading, "letter_page_send"]}</button></p>
            </form>
            """
        );

    /// <summary>
    /// The argument text is a prefix: "thanks_page" finds thanks_page_title and thanks_page_text.
    /// What is in more goes in unchanged, so the caller has to encode it.
    /// </summary>
    Reply Page(Call call, string text, string more) =>
        Reply.Page(
            $"""
            <!doctype html>
            <html lang="{call.Reading.Locale}">
            <meta charset="utf-8">
            <meta name="viewport" content="width=device-width">
            <title>{texts[call.Reading, text + "_title"]}</title>
            <style>{Style}</style>
            <h1>{texts[call.Reading, text + "_title"]}</h1>
            <p>{texts[call.Reading, text + "_text"]}</p>
            {more}
            </html>
            """
        );

    void Keep(Call call)
    {
        var letter = new JsonObject { ["time"] = clock.GetUtcNow().ToString("s", CultureInfo.InvariantCulture) };
        // Empty fields are left out, so a rating without words has no "text". Longer values are
        // cut, not refused.
        foreach (var name in (string[])["lang", "stars", "text", "subject", "facts"])
            if (call.TextOrNone(name) is { Length: > 0 } text)
                letter[name] = text.Length > LongestText ? text[..LongestText] : text;
        lock (writing)
        {
            // The size is looked at before writing, so the last letter accepted may carry the file
            // past the limit. A missing file has no length to ask for, hence the test for
            // existence first.
            if (File.Exists(file) && new FileInfo(file).Length > LongestFile)
                throw new Refusal(AnswerStatus.Maintenance, "The mailbox is full.");
            // JSON escapes line breaks inside the text, so each letter stays on one line. The file
            // is created with the first one.
            File.AppendAllText(file, letter.ToJsonString() + "\n");
        }
    }
}
