/*
 * Lets the player have a text made into a puzzle by the server and share it as a link, and opens
 * such links from others. CreateSecretMessagePuzzle sends the text and builds the link; for the
 * receiver, CheckReceivedSecretMessagePuzzle takes the id from the deep link and
 * GetSecretMessagePuzzle fetches its puzzle. The answers carry a config that Keep stores, and the
 * Can methods decide from that copy what to offer. Flags in the user defaults record whether the
 * player has met the feature.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Http;

/// <summary>Messages that players hide in a puzzle and send to each other as a link.</summary>
public abstract class SecretMessageService : BaseService
{
    const string CONTROLLER = "SecretMessage";
    const string ACTION_CONFIG = CONTROLLER + "/Config";
    const string ACTION_SEND = CONTROLLER + "/Send";
    const string ACTION_GET_PUZZLE = CONTROLLER + "/GetPuzzle";
    /// <summary>
    /// Used both to build a link and to recognise one in PendingPuzzle, so a change here would shut
    /// out links that were already sent.
    /// </summary>
    const string InvitePath = "Share/EncodedMessageInvite",
        InviteHost = "encodedmessageinvite",
        InvitedPuzzle = "puzzleId";
    /// <summary>
    /// Names under which the flags are kept on the device; under a changed name, a flag set earlier
    /// would no longer be found.
    /// </summary>
    const string SEEN_RECEIVED_MODAL = "F9F3BC4F-FE7F-45A7-9DB4-52573D5469F2";
    const string SEEN_ONBOARDING_MODAL = "6C3DE062-258F-491A-A976-0257D58DB748";
    const string TRIED_TO_CREATE = "FE903774-1357-4C08-B228-93496DA735E4";

    /// <summary>
    /// Held so that StopListening can remove the very delegate that was added.
    /// </summary>
    static readonly Kept<Action?> listener = new();

    /// <summary>
    /// The server's number is cast to these values, so their order is part of the exchange: 0 is
    /// UNKNOWN, 2 is GENERATING, 4 is ERROR.
    /// </summary>
    public enum SecretMessagePuzzleGenerationStatus
    {
        UNKNOWN,
        CREATED,
        GENERATING,
        GENERATED,
        ERROR,
    }

    sealed record SecretMessagePuzzle(Guid Id, SecretMessagePuzzleGenerationStatus Status)
    {
        public SecretMessagePuzzle(Dictionary<string, object?> json)
            : this(json["SecretMessagePuzzleId"].AsGuid(), (SecretMessagePuzzleGenerationStatus)json["GenerationStatus"].AsInt())
        { }
    }

    public static void GetConfig()
    {
        if (Form() is { } form)
            Fetch(ACTION_CONFIG, form, static response => Keep(ParseRecord(response, 0)!), null);
    }

    /// <summary>Calls back with success, the link to the puzzle, and the answer.</summary>
    public static void CreateSecretMessagePuzzle(string resposta, Action<bool, string?, Response?> callback)
    {
        if (Form() is not { } form)
        {
            callback(false, null, null);
            return;
        }
        // Here the country may be missing; the field is then given null.
        form.AddField("countryCode", CountryService.GetCountry()?.CountryCode);
        form.AddField("resposta", resposta);
        string? link = null;
        FetchOnce(
            $"message {resposta}",
            ACTION_SEND,
            form,
            response =>
            {
                var record = ParseRecord(response, 0)!;
                var message = new SecretMessagePuzzle(record["SecretMessage"].AsObject());
                // Comes before the look at the status, so the config is renewed even when the
                // message ended in ERROR.
                Keep(record);
                // A message that is still being generated gets its link too. ERROR leaves the link
                // null, which the callback reports as a failure although an answer came.
                if (message.Status != SecretMessagePuzzleGenerationStatus.ERROR)
                    link = LinkTo($"{InvitePath}?lang={LanguageService.GetLanguage()!.Locale}&{InvitedPuzzle}={message.Id}");
            },
            (_, response) => callback(link is not null, link, response)
        );
    }

    public static void GetSecretMessagePuzzle(
        string secretMessagePuzzleId,
        Action<Puzzle?, Response?, SecretMessagePuzzleGenerationStatus> callback
    )
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(null, null, SecretMessagePuzzleGenerationStatus.UNKNOWN);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField("secretMessagePuzzleId", secretMessagePuzzleId);
        form.AddField("lang", LanguageService.GetLanguage()!.Id);
        Puzzle? puzzle = null;
        var status = SecretMessagePuzzleGenerationStatus.UNKNOWN;
        Fetch(
            ACTION_GET_PUZZLE,
            form,
            response =>
            {
                var record = DeserializeRecord(response, 0)!;
                var message = new SecretMessagePuzzle(record["SecretMessage"].AsObject());
                // While the puzzle is being generated, or when none was sent, puzzle stays null
                // and the status tells the caller how things stand.
                if (
                    message.Status != SecretMessagePuzzleGenerationStatus.GENERATING
                    && record["Puzzle"].AsDictionary() is { } sent
                )
                    puzzle = new(sent, LanguageService.GetLanguage()!.Locale);
                Keep(record);
                // Set last, so the callback gets UNKNOWN if the answer could not be handled to the
                // end.
                status = message.Status;
            },
            (_, response) => callback(puzzle, response, status)
        );
    }

    /// <summary>The id of the puzzle with whose link the game was opened, once; empty otherwise.</summary>
    public static string CheckReceivedSecretMessagePuzzle()
    {
        var id = PendingPuzzle();
        // Clearing the link makes a second call return an empty id. HasPendingSecretMessagePuzzle
        // looks without clearing and can be asked repeatedly.
        if (id != "")
            DeepLinkService.ClearDeepLink();
        return id;
    }

    public static bool HasPendingSecretMessagePuzzle() => PendingPuzzle() != "";

    /// <summary>Only the first listener is heard.</summary>
    public static void StartListening(Action callback)
    {
        // The chained assignment stores the callback and subscribes it in one step; later calls
        // are ignored until StopListening.
        if (listener.Value is null)
            DeepLinkService.DeepLinkReceived += listener.Value = callback;
    }

    public static void StopListening()
    {
        // Removing a null delegate does nothing, so a stop without a start has no effect. The null
        // below lets StartListening accept a new listener.
        DeepLinkService.DeepLinkReceived -= listener.Value;
        listener.Value = null;
    }

    public static SecretMessageConfig GetSecretMessageConfig()
    {
        using var session = new Session();
        return new SecretMessageRepository(session).Get() ?? new();
    }

    /// <summary>
    /// Goes by the number in the last stored config, which is not lowered here but replaced with
    /// the next answer.
    /// </summary>
    public static bool CanUserCreateMorePuzzlesToday() => GetSecretMessageConfig().RemainingPuzzles > 0;

    public static bool CanCreateSecretMessagePuzzle() =>
        !LanguageService.IsCurrentLanguageAsian() && GetSecretMessageConfig().Enabled && CanUserCreateMorePuzzlesToday();

    public static bool UserKnowsAboutSecretMessage() =>
        GetPlayerHasSeenSecretMessageReceivedModal()
        || GetPlayerHasSeenSecretMessageOnboardingModal()
        || PlayerTriedToCreateSecretMessage();

    /// <summary>Whether to speak of it unasked: not while no friend could open the link.</summary>
    public static bool CanOfferSecretMessage() => CanCreateSecretMessagePuzzle() && PublicAddress is not null;

    public static bool CanSeeSecretMessageNag() => CanOfferSecretMessage() && UserKnowsAboutSecretMessage();

    public static void SetPlayerHasSeenSecretMessageReceivedModal(bool value) =>
        UserDefaultsService.Save(SEEN_RECEIVED_MODAL, value);

    public static bool GetPlayerHasSeenSecretMessageReceivedModal() => UserDefaultsService.GetBool(SEEN_RECEIVED_MODAL);

    public static void SetPlayerHasSeenSecretMessageOnboardingModal(bool value) =>
        UserDefaultsService.Save(SEEN_ONBOARDING_MODAL, value);

    public static bool GetPlayerHasSeenSecretMessageOnboardingModal() => UserDefaultsService.GetBool(SEEN_ONBOARDING_MODAL);

    public static void RegisterPlayerClickedFinish() => UserDefaultsService.Save(TRIED_TO_CREATE, true);

    public static bool PlayerTriedToCreateSecretMessage() => UserDefaultsService.GetBool(TRIED_TO_CREATE);

    static string PendingPuzzle() => DeepLinkService.GetParameterFromDeepLink(InvitePath, InviteHost, InvitedPuzzle);

    /// <summary>
    /// Null without a player; the callers then send nothing.
    /// </summary>
    static WebForm? Form()
    {
        if (PlayerService.GetPlayer() is not { } player)
            return null;
        var form = PlayerService.FormOf(player);
        form.AddField("lang", LanguageService.GetLanguage()!.Id);
        return form;
    }

    /// <summary>
    /// Replaces the stored config, so one remains for GetSecretMessageConfig to read. The record
    /// must have a Config entry, as the indexer throws on a missing key.
    /// </summary>
    static void Keep(Dictionary<string, object?> record) =>
        Database.Instance.ReplaceAll([new SecretMessageConfig(record["Config"].AsObject())]);
}
