namespace Quorvel.Pelliwick.Tests;

using System;
using System.Net;
using System.Net.Http;
using System.Text;
using System.Threading.Tasks;
using Quorvel.Service.Model;
using Xunit;

/// <summary>Whatever comes in, a game gets an answer that it can read.</summary>
public sealed class RequestTests(RunningServer server) : IClassFixture<RunningServer>
{
    [Theory]
    [InlineData("No/Such/Route", "token=1", "application/x-www-form-urlencoded", ResponseStatus.Error)]
    [InlineData("Profile/Me", "", "application/x-www-form-urlencoded", ResponseStatus.InputError)]
    [InlineData("Profile/Me", "token=me", "application/x-www-form-urlencoded", ResponseStatus.InputError)]
    [InlineData("Profile/Me", "token=00000000-0000-0000-0000-000000000000", "application/x-www-form-urlencoded", ResponseStatus.InputError)]
    [InlineData("Profile/Me", "{\"token\":", "application/json", ResponseStatus.InputError)]
    [InlineData("Profile/Me", "[]", "application/json", ResponseStatus.InputError)]
    [InlineData("Profile/Me", "\u0000\u0001", "multipart/form-data", ResponseStatus.InputError)]
    [InlineData("Profile/Me", "token", "text/plain", ResponseStatus.InputError)]
    public async Task A_wrong_request_gets_a_clear_no(string route, string body, string type, ResponseStatus status)
    {
        var answer = await server.Post(route, new StringContent(body, Encoding.UTF8, type));
        Assert.Equal((200, false, status), (answer.HttpStatusCode, answer.Ok, answer.Status));
        Assert.NotEmpty(answer.Message!);
        Assert.Empty(answer.Records!);
        Assert.Empty(server.Log);
    }

    [Fact]
    public async Task A_route_is_found_whatever_its_letter_case()
    {
        Assert.True((await server.Post("gdpr/GET", ("token", Guid.NewGuid()))).Ok);
        Assert.True((await server.Post("Language/List")).Ok);
    }

    [Theory]
    [InlineData("generate_204", HttpStatusCode.NoContent, null)]
    [InlineData("Terms/TermsOfService?lang=de", HttpStatusCode.OK, "Nutzungsbedingungen")]
    [InlineData("Terms/PrivacyPolicy?lang=xx", HttpStatusCode.OK, "Privacy policy")]
    [InlineData("faq?lang=ja&hidecontact=true", HttpStatusCode.OK, "よくある質問")]
    [InlineData("Terms/TermsOfService?lang=../en", HttpStatusCode.OK, "Terms of service")]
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
