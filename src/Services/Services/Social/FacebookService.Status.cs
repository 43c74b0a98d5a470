/*
 * Finds out whether the player's login is still good and calls onFail if it is not. With a login
 * at hand the network is asked and Judge turns its error into a Verdict; a player marked as
 * connected but without a login has lost it at once. Leave logs out and calls back, LogInAgain
 * only calls back, and Stay does nothing.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Service.Util;

// Whether the social network still accepts the login with which the player once came.
public abstract partial class FacebookService
{
    const int AppNotAllowed = 458,
        MustLogInThere = 459,
        TokenExpired = 463,
        AccountNotConfirmed = 464,
        TokenInvalid = 467;

    enum Verdict
    {
        Stay,
        LogInAgain,
        Leave,
    }

    /// <summary>Calls back only when the login is no longer good.</summary>
    public static void CheckFacebookStatusNormal(Action? onFail)
    {
        if (IsLoggedIn)
        {
            CheckFacebookCompleteLoginStatusNormal(onFail);
        }
        else if (PlayerService.GetPlayer()?.IsFacebookConnected() == true)
        {
            Tell("disconnected_null_tokens");
            Network.LogOut();
            onFail?.Invoke();
        }
    }

    static void CheckFacebookCompleteLoginStatusNormal(Action? onFail) => Network.Ask("/me", result =>
        {
            // An answer without an error, or without any records, leaves the login as it is.
            if (result.Records?.TryGetValue("error", out var error) != true)
                return;
            // The verdict if Judge does not get to the end, for instance on an error of unexpected
            // form.
            var verdict = Verdict.Leave;
            ServiceResponseHelper.TryTake(nameof(FacebookService), () => verdict = Judge(error.AsObject("error")));
            if (verdict == Verdict.Leave)
                Network.LogOut();
            if (verdict != Verdict.Stay)
                onFail?.Invoke();
        });

    static Verdict Judge(Dictionary<string, object?> error)
    {
        var type = error["type"].AsText();
        int? subcode = error.TryGetValue("error_subcode", out var number) ? number.AsInt("error_subcode") : null;
        // Other types of error do not count against the login. A missing subcode is reported as
        // -1.
        if (type != "OAuthException")
        {
            Tell("disconnect_unexpected_errorcode", ("errorCode", type), ("subcode", $"{subcode ?? -1}"));
            return Verdict.Stay;
        }
        // 463 asks for a new login, 458 leaves without an event, and an unlisted number or none
        // leaves with one.
        switch (subcode)
        {
            // The network itself renews these logins.
            case TokenExpired or TokenInvalid:
                return Verdict.LogInAgain;
            case AppNotAllowed or MustLogInThere or AccountNotConfirmed:
                break;
            case null:
                Tell("disconnected_without_subcode");
                break;
            default:
                Tell("disconnected_unexpected_subcode", ("subcode", $"{subcode}"));
                break;
        }
        return Verdict.Leave;
    }

    /// <summary>
    /// The names in facts must differ, since Add throws on a repeated one.
    /// </summary>
    static void Tell(string what, params (string Name, string Value)[] facts)
    {
        var parameters = new Dictionary<string, string>();
        foreach (var (name, value) in facts)
            parameters.Add(name, value);
        AnalyticsService.FirebaseCustomEvent("facebook_" + what, parameters);
    }
}
