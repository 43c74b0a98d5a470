namespace Quorvel.Pelliwick.Server.Players;

using System.Security.Cryptography;
using System.Text;
using Quorvel.Pelliwick.Server.Web;

/// <summary>Checks who a player is in the social network of a computer that has none.</summary>
static class SocialNetwork
{
    const int TokenLength = 64,
        IdLength = 20;

    /// <summary>
    /// The member whose token came along, or null without one. The id follows from the token, so knowing an id opens nothing.
    /// </summary>
    public static string? MemberIn(Call call)
    {
        var token = call.TextOrNone("fbAccessToken");
        if (token.Length == 0)
            return null;
        if (token.Length != TokenLength || !token.All(char.IsAsciiHexDigitLower))
            throw new Refusal(AnswerStatus.InputError, "The login of the social network is not valid.");
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.ASCII.GetBytes(token)))[..IdLength];
    }
}
