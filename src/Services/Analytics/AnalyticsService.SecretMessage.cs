/*
 * Turns each step of the hidden-message puzzle into one AnalyticsEvent with a fixed name and
 * passes it to TrackEvent, which decides by the event's flags where it goes. Some steps add a
 * parameter or ask for the backend or AppsFlyer as well.
 */
namespace Quorvel.Pelliwick.Service;

// Puzzles that hide a message from one player to another.
public sealed partial class AnalyticsService
{
    public static void EncodedMessageAppeared() => TrackEvent(new("encoded_message_appeared"));

    public static void EncodedMessageClicked(string origin) =>
        TrackEvent(new AnalyticsEvent("encoded_message_clicked").With("origin", origin));

    /// <param name="shareMethod">Such as native_share or copy_link.</param>
    public static void EncodedMessageShare(string shareMethod) =>
        TrackEvent(new AnalyticsEvent("encoded_message_share").With("share_method", shareMethod).ToBackend());

    public static void EncodedMessageFinish() => TrackEvent(new("encoded_message_finish"));

    /// <summary>
    /// new_user is the negated DidLoginOnce, so it is true until a login has been recorded.
    /// </summary>
    public static void EncodedMessageGameplayOpen() =>
        TrackEvent(
            new AnalyticsEvent("encoded_message_gameplay_open").With("new_user", !UserDefaultsService.DidLoginOnce()).ToBackend()
        );

    public static void EncodedMessagePuzzleComplete() => TrackEvent(new("encoded_message_puzzle_complete"));

    public static void EncodedMessageLogin() => TrackEvent(new AnalyticsEvent("encoded_message_login").ToAppsFlyer().ToBackend());
}
