/*
 * Reports what happens in news, anniversary and token dialogs, one event per call. Each method
 * names its event, adds what the caller knows through With, and hands it to TrackEvent; those that
 * end in ToBackend mark the event before it is tracked. The texts are what gets reported, so a
 * method can be renamed freely, while another text begins a separate event.
 */
namespace Quorvel.Pelliwick.Service;

// News, welcomes and other dialogs.
public sealed partial class AnalyticsService
{
    public static void ModalWhatsNewAppeared() => TrackEvent(new("modal_whats_new_appeared"));
    /// <summary>
    /// A missing name is sent as an empty text, so the event carries the parameter either way.
    /// </summary>
    public static void ModalWhatsNewAppearedClicked(string? name) => TrackEvent(new AnalyticsEvent("modal_whats_new_appeared_clicked").With("name", name ?? ""));
    public static void ModalWhatsNewAppearedOpened(string? name) => TrackEvent(new AnalyticsEvent("modal_whats_new_appeared_opened").With("name", name ?? ""));
    public static void QuorvelAniversaryRewardColected() => TrackEvent(new AnalyticsEvent("quorvel_aniversary_reward_colected").ToBackend());
    public static void ModalAnniversaryMoreGamesClicked(string gameTitle) => TrackEvent(new AnalyticsEvent("modal_anniversary_more_games_clicked").With("nome_jogo", gameTitle));

    public static void EventsTutorialFinished() => TrackEvent(new("events_tutorial_finished"));
    public static void TcModalReleaseClicked() => TrackEvent(new AnalyticsEvent("tc_modal_release_clicked").ToBackend());

    public static void ModalOutOfTokens() => TrackEvent(new AnalyticsEvent("modal_out_of_tokens").ToBackend());

    /// <param name="option">The button.</param>
    public static void ModalOutOfTokensClick(string option) => TrackEvent(new AnalyticsEvent("modal_out_of_tokens_click").With("option", option).ToBackend());
}
