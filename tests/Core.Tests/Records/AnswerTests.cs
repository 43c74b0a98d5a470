/*
 * Checks how answers of the service are read and summed up: the support code made from a response,
 * the keys its JSON must have, what counts as success, and the table of routes. Answer is a
 * complete failed reply that the tests parse afresh, so each may change its own dictionary.
 */
namespace Quorvel.Pelliwick.Tests.Records;

using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Qson;
using Quorvel.Service;

public sealed class AnswerTests
{
    const string Answer = """{"Ok":false,"Status":2,"Message":null,"Records":null}""";

    static Dictionary<string, object?> Parse(string json) => (Dictionary<string, object?>)JsonText.Read(json)!;

    [Fact]
    public void Support_codes_tell_how_a_request_went()
    {
        Assert.Equal("7003-99-0-999-0-0", Response.Default().GetErrorCode("7003"));
        Assert.Equal("7003-06-1-999-0-0", new Response(6, null, true, 999).GetErrorCode("7003"));
        // Status 3 is padded to 03, the next digit is 1 only for the response made with true, and
        // 200 is the third number passed in.
        Assert.Equal("7003-03-0-200-1-0", new Response(Parse(Answer), 3, 200).GetErrorCode("7003"));
    }

    [Theory]
    [InlineData("Ok")]
    [InlineData("Status")]
    [InlineData("Message")]
    [InlineData("Records")]
    public void An_answer_needs_all_its_keys(string key)
    {
        var json = Parse(Answer);
        // Records may be null as long as its key is there; only the missing key is refused.
        Assert.Null(new Response(json, 3, 200).Records);
        json.Remove(key);
        Assert.Throws<KeyNotFoundException>(() => new Response(json, 3, 200));
    }

    [Fact]
    public void A_service_result_is_good_when_true_or_present()
    {
        var code = new EmptyServiceSupportCode();
        Assert.True(code.ToServiceResponse(true).Ok);
        Assert.False(code.ToServiceResponse(false).Ok);
        Assert.True(code.ToServiceResponse(new List<int>()).Ok);
        Assert.False(code.ToServiceResponse<List<int>?>(null).Ok);
        // A plain number is neither true or false nor possibly absent, so it can't be judged and
        // is refused.
        Assert.Throws<ArgumentException>(() => code.ToServiceResponse(5));

        Assert.True(((ApiResponse2?)null).Fail());
        Assert.True(new ApiResponse2<int>().Fail());
        Assert.False(new ApiResponse2<int> { Ok = true }.Fail());
    }

    [Fact]
    public void Every_route_is_a_controller_with_an_action_and_a_number_of_its_own()
    {
        // Reading with a null target works only for static properties, so each route must be one.
        // A new route also changes the count of 20.
        var routes = typeof(ApiEndpoint)
            .GetProperties()
            .Where(property => property.PropertyType == typeof(ApiEndpoint))
            .Select(property => (ApiEndpoint)property.GetValue(null)!)
            .ToList();
        Assert.Equal(20, routes.Count);
        Assert.Equal(20, routes.Select(route => route.Code).Distinct().Count());
        // Addresses that differ only in capitals count as the same route.
        Assert.Equal(20, routes.Select(route => route.Url.ToLowerInvariant()).Distinct().Count());
        Assert.Equal(("Crossword/Archive", 8018), (ApiEndpoint.CrosswordArchive.Url, ApiEndpoint.CrosswordArchive.Code));
        Assert.Equal(
            ("Library/GetPlayerBookLibrary", 8024),
            (ApiEndpoint.UpdatePlayerBookLibrary.Url, ApiEndpoint.UpdatePlayerBookLibrary.Code)
        );
    }
}
