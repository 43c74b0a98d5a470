namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;

/// <summary>
/// Knows whether the player has agreed to the terms. Until then nothing is told of the player, and no advertisement comes.
/// </summary>
public abstract class GdprService : BaseService
{
    const string CONTROLLER = "Gdpr";
    const string ACTION_GET = CONTROLLER + "/Get";
    const string ACTION_ACCEPT = CONTROLLER + "/Accept";

    /// <summary>The player agreed before there was an account. A restart of the game does not forget it.</summary>
    public static bool AcceptedLocally { get; private set; }

    public static bool SentConsentToBackend { get; private set; }

    /// <summary>Nobody looks where the player is, so everybody is asked.</summary>
    public static bool LocationInEEAOrUnknown { get; private set; } = true;

    public static void Init(Action<bool> callback)
    {
        LocationInEEAOrUnknown = true;
        callback(true);
    }

    public static GdprConsent? GetGdprLocal()
    {
        using var session = new Session();
        return new GdprConsentRepository(session).Get();
    }

    public static void Refresh(GdprConsent consent)
    {
        using var session = new Session();
        session.ReplaceAll([consent]);
        UserDefaultsService.SetLastUpdateVersionForGdpr();
    }

    public static void Update(Action<bool, Response?>? callback)
    {
        if (PlayerService.GetPlayer() is { } player)
            Fetch(ACTION_GET, PlayerService.FormOf(player), Take, callback);
        else
            callback?.Invoke(true, null);
    }

    public static void Accept(Action<bool, Response?> callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            AcceptLocally();
            callback(true, null);
            return;
        }
        Fetch(
            ACTION_ACCEPT,
            PlayerService.FormOf(player),
            static response =>
            {
                Take(response);
                SentConsentToBackend = true;
            },
            callback
        );
    }

    public static void AcceptLocally() => AcceptedLocally = true;

    /// <summary>The next player has told the server nothing yet.</summary>
    public static void ForgetAcceptedLocally() => AcceptedLocally = SentConsentToBackend = false;

    public static bool ShouldShowGdpr() => !AcceptedLocally && GetGdprLocal() is not { Show: false } && LocationInEEAOrUnknown;

    public static bool CheckGdpr() =>
        PlayerService.GetPlayer() is null
        || GetGdprLocal() is not null && UserDefaultsService.GetLastUpdateVersionForGdpr() == DeviceInfo.GetVersionCode();

    public static bool CheckSentConsentToBackend() => !AcceptedLocally || SentConsentToBackend;

    static void Take(Response response) => Refresh(new(ParseRecord(response, 0)!));
}
