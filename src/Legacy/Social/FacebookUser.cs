/*
 * Holds the token, id and name of a player, which the factory takes from the network's answer.
 */
namespace Quorvel.Service.Util;

using Quorvel.Service.Util.Interface;

public sealed class FacebookUser(string accessToken = "", string id = "", string name = "") : IFacebookUser
{
    public string AccessToken { get; } = accessToken;
    public string Id { get; } = id;
    public string Name { get; } = name;
}

public sealed class FacebookUserFactory : IFacebookUserFactory
{
    /// <summary>
    /// Both keys must be there, or the lookup throws; a null value becomes an empty text.
    /// </summary>
    public IFacebookUser Create(string resultAccessToken, IReadOnlyDictionary<string, object?> userDataDictionary) =>
        new FacebookUser(resultAccessToken, $"{userDataDictionary["id"]}", $"{userDataDictionary["name"]}");
}
