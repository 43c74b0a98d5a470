/*
 * Stands between the game and the social network for starting up, logging in and out, and reading
 * the player's record. A login that brings a token runs on into GetUser, which turns the answer
 * into a user by way of the factory. Results come through callbacks, not return values.
 */
namespace Quorvel.Service.Util;

using Quorvel.Logging;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Service.Util.Interface;

/// <summary>The player in the social network.</summary>
public sealed class FacebookManager(IServiceUtilFactory serviceUtilFactory, ISocialNetwork network) : IFacebookManager
{
    static readonly string[] Permissions = ["public_profile"];

    public IServiceUtilFactory ServiceUtilFactory { get; } = serviceUtilFactory;

    public bool FacebookConnected => network.IsLoggedIn;

    public void Initialize(Action callback)
    {
        // When the network is ready already, the callback runs before Initialize returns.
        if (network.IsInitialized)
            Ready();
        else
            network.Initialize(Ready);

        void Ready()
        {
            if (network.IsInitialized)
                network.ActivateApp();
            else
                this.E(new InvalidOperationException("Failed to Initialize the Facebook SDK"));
            // Comes after success and failure alike; a failure is only logged.
            callback();
        }
    }

    /// <summary>
    /// An error gives false and null, a cancelled login or one without a token gives true and null,
    /// and otherwise GetUser decides.
    /// </summary>
    public void Login(Action<bool, IFacebookUser?> onComplete) => network.LogIn(Permissions, login =>
        {
            if (!string.IsNullOrWhiteSpace(login.Error))
                onComplete(false, null);
            else if (login.Cancelled || login.AccessToken is not { } token)
                onComplete(true, null);
            else
                GetUser(token, onComplete);
        });

    public void Logout() => network.LogOut();

    public void GetUser(string resultAccessToken, Action<bool, IFacebookUser?> callback) =>
        network.Ask(FacebookApiRequest.UserData, answer =>
        {
            // Stays null after an error, without records, or when the factory does not get as far
            // as returning a user; the callback then gets false.
            IFacebookUser? user = null;
            if (string.IsNullOrEmpty(answer.Error) && answer.Records is { } records)
                ServiceResponseHelper.TryTake(nameof(FacebookManager), () =>
                    user = ServiceUtilFactory.FacebookUserFactory.Create(resultAccessToken, records)
                );
            callback(user is not null, user);
        });
}

public static class FacebookApiRequest
{
    /// <summary>Asks who is logged in.</summary>
    public const string UserData = "/me";
}
