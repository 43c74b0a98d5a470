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

    static readonly Kept<bool> acceptedLocally = new();
    static readonly Kept<bool> sentConsentToBackend = new();
    static readonly Kept<bool> locationInEEAOrUnknown = new(static () => true);

    /// <summary>The player agreed before there was an account. A restart of the game does not forget it.</summary>
    public static bool AcceptedLocally => acceptedLocally.Value;

    public static bool SentConsentToBackend => sentConsentToBackend.Value;

    /// <summary>Nobody looks where the player is, so everybody is asked.</summary>
    public static bool LocationInEEAOrUnknown => locationInEEAOrUnknown.Value;

    public static void Init(Action<bool> callback)
    {
        locationInEEAOrUnknown.Value = true;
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
                sentConsentToBackend.Value = true;
            },
            callback
        );
    }

    public static void AcceptLocally() => acceptedLocally.Value = true;

    /// <summary>The next player has told the server nothing yet.</summary>
    public static void ForgetAcceptedLocally() => acceptedLocally.Value = sentConsentToBackend.Value = false;

    public static bool ShouldShowGdpr() => !AcceptedLocally && GetGdprLocal() is not { Show: false } && LocationInEEAOrUnknown;

    public static bool CheckGdpr() =>
        PlayerService.GetPlayer() is null
        || GetGdprLocal() is not null && UserDefaultsService.GetLastUpdateVersionForGdpr() == DeviceInfo.GetVersionCode();

    public static bool CheckSentConsentToBackend() => !AcceptedLocally || SentConsentToBackend;

    static void Take(Response response) => Refresh(new(ParseRecord(response, 0)!));
}
