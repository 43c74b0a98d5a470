/*
 * Sends malformed, oversized and unusual requests and checks that each gets a well-formed answer.
 * Requests to the game's routes are judged by the status inside the answer, while pages for a
 * browser are judged by their HTTP status and text. Reported events are checked in the log file
 * that the server writes to its folder.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Net;
using System.Net.Http.Headers;
using System.Text;
using Quorvel.Service.Model;

/// <summary>Whatever comes in, a game gets an answer that it can read.</summary>
public sealed class RequestTests(RunningServer server) : IClassFixture<RunningServer>
{
    /// <summary>
    /// Only the unknown route gives Error; the other rows reach a known route with a missing or
    /// unusable token, a broken body or an unsuitable content type, and give InputError.
    /// </summary>
    [Theory]
    [InlineData("No/Such/Route", "token=1", "application/x-www-form-urlencoded", ResponseStatus.Error)]
    [InlineData("Profile/Me", "", "application/x-www-form-urlencoded", ResponseStatus.InputError)]
    [InlineData("Profile/Me", "token=me", "application/x-www-form-urlencoded", ResponseStatus.InputError)]
    [InlineData(
        "Profile/Me",
        "token=00000000-0000-0000-0000-000000000000",
        "application/x-www-form-urlencoded",
        ResponseStatus.InputError
    )]
    [InlineData("Profile/Me", "{\"token\":", "application/json", ResponseStatus.InputError)]
    [InlineData("Profile/Me", "[]", "application/json", ResponseStatus.InputError)]
    [InlineData("Profile/Me", "\u0000\u0001", "multipart/form-data", ResponseStatus.InputError)]
    [InlineData("Profile/Me", "token", "text/plain", ResponseStatus.InputError)]
    [InlineData("Profile/Me", "token=1", "application/x-www-form-urlencoded; charset=utf-7", ResponseStatus.InputError)]
    public async Task A_wrong_request_gets_a_clear_no(string route, string body, string type, ResponseStatus status)
    {
        var answer = await server.Post(route, new StringContent(body, MediaTypeHeaderValue.Parse(type)));
        // A refusal still carries the code 200; that it failed shows only in Ok and Status.
        Assert.Equal((200, false, status), (answer.HttpStatusCode, answer.Ok, answer.Status));
        Assert.NotEmpty(answer.Message!);
        Assert.Empty(answer.Records!);
        // Bad input from outside must be answered without leaving anything in the server's log.
        Assert.Empty(server.Log);
    }

    /// <summary>Each element becomes a field with a name of its own, which the sender can make as long as the request.</summary>
    [Theory]
    [InlineData(1, 20_000)]
    [InlineData(10_000, 1)]
    public async Task A_short_request_cannot_fill_the_memory(int nameLength, int elements)
    {
        // The token is well formed, so the refusal must come from the array. The total is name
        // length times elements; each row drives one factor up and keeps the other at 1, so both
        // need a limit. With two dollar signs, single braces are plain JSON and double ones insert
        // a value.
        var body =
            $$"""{"token":"{{Guid.NewGuid()}}","{{new string('x', nameLength)}}":[{{string.Join(',', Enumerable.Repeat(0, elements))}}]}""";
        Assert.Equal(
            ResponseStatus.InputError,
            (await server.Post("Profile/Me", new StringContent(body, Encoding.UTF8, "application/json"))).Status
        );
    }

    /// <summary>
    /// The launch requests use Gdpr/Get and language/list; both are asked here with other capitals.
    /// </summary>
    [Fact]
    public async Task A_route_is_found_whatever_its_letter_case()
    {
        Assert.True((await server.Post("gdpr/GET", ("token", Guid.NewGuid()))).Ok);
        Assert.True((await server.Post("Language/List")).Ok);
    }

    [Fact]
    public async Task Reported_events_are_written_down_without_the_player()
    {
        var token = Guid.NewGuid();
        await server.Post(
            "analytics/trackB",
            new StringContent(
                $$$"""{"token":"{{{token}}}","e":[{"EName":"puzzle_complete","EDate":"2026-03-01T08:00:00.0000000Z","EParams":{"online":"1"}},{"EName":"two\nlines","EParams":{}}]}""",
                Encoding.UTF8,
                "application/json"
            )
        );
        // The second way to report sends a single event as form fields, with its parameters in
        // brackets, and must end up in the same log.
        await server.Post("analytics/TrackA", ("eventName", "modal_gdpr_appeared"), ("eventParams[newUser]", "True"));

        // The file is read right after the answers, so the events must have been written before
        // the server replied.
        var log = File.ReadAllLines(Path.Combine(server.Folder, "server", "events.log"));
        // The first 20 characters of a line are skipped and only the rest is compared. The \n
        // inside the JSON becomes a real line break when parsed; it must be logged as a space, so
        // that one event stays one line.
        Assert.Equal(
            ["puzzle_complete online=1", "two lines", "modal_gdpr_appeared newUser=True"],
            log.Select(line => line[20..].Trim())
        );
        Assert.DoesNotContain(log, line => line.Contains($"{token}"));
    }

    /// <summary>
    /// A null text means that only the status is checked. An unknown language such as xx, or a path
    /// such as ../en, gets the English page.
    /// </summary>
    [Theory]
    [InlineData("generate_204", HttpStatusCode.NoContent, null)]
    [InlineData("Terms/TermsOfService?lang=de", HttpStatusCode.OK, "Nutzungsbedingungen")]
    [InlineData("Terms/PrivacyPolicy?lang=xx", HttpStatusCode.OK, "Privacy policy")]
    [InlineData("faq?lang=ja&hidecontact=true", HttpStatusCode.OK, "よくある質問")]
    [InlineData("Terms/TermsOfService?lang=../en", HttpStatusCode.OK, "Terms of service")]
    [InlineData("SocialMedia/Instagram", HttpStatusCode.OK, "Pelliwick")]
    [InlineData("share/puzzle/en/1/2/3", HttpStatusCode.OK, "Pelliwick")]
    [InlineData("Avatar/Get?id=1", HttpStatusCode.NotFound, null)]
    [InlineData("nowhere", HttpStatusCode.NotFound, null)]
    public async Task Pages_can_be_read_in_each_language(string path, HttpStatusCode status, string? text)
    {
        using var answer = await server.Get(path);
        Assert.Equal(status, answer.StatusCode);
        if (text is not null)
            Assert.Contains(text, await answer.Content.ReadAsStringAsync());
    }
}
