/*
 * Reports which dialogs the player sees and how he leaves them: news, anniversary, events, tokens
 * and the question of age. Each method sends one event at once through TrackEvent and keeps
 * nothing. Showing a dialog and answering it are separate calls, and nothing here pairs them, so
 * the caller must make both.
 */
namespace Quorvel.Pelliwick.Service;

// News, welcomes and other dialogs.
public sealed partial class AnalyticsService
{
    public static void ModalWhatsNewAppeared() => TrackEvent(new("modal_whats_new_appeared"));

    /// <summary>
    /// A missing name is sent as "", so the parameter is present in every such event.
    /// </summary>
    public static void ModalWhatsNewAppearedClicked(string? name) =>
        TrackEvent(new AnalyticsEvent("modal_whats_new_appeared_clicked").With("name", name ?? ""));

    public static void ModalWhatsNewAppearedOpened(string? name) =>
        TrackEvent(new AnalyticsEvent("modal_whats_new_appeared_opened").With("name", name ?? ""));

    public static void QuorvelAniversaryNagClicked() => TrackEvent(new("quorvel_aniversary_nag_clicked"));

    public static void QuorvelAniversaryRewardColected() =>
        TrackEvent(new AnalyticsEvent("quorvel_aniversary_reward_colected").ToBackend());

    public static void ModalAnniversaryMoreGamesClicked(string gameTitle) =>
        TrackEvent(new AnalyticsEvent("modal_anniversary_more_games_clicked").With("nome_jogo", gameTitle));

    public static void EventsTutorialFinished() => TrackEvent(new("events_tutorial_finished"));

    public static void TcModalReleaseClicked() => TrackEvent(new AnalyticsEvent("tc_modal_release_clicked").ToBackend());

    public static void ModalOutOfTokens() => TrackEvent(new AnalyticsEvent("modal_out_of_tokens").ToBackend());

    /// <param name="option">The button.</param>
    public static void ModalOutOfTokensClick(string option) =>
        TrackEvent(new AnalyticsEvent("modal_out_of_tokens_click").With("option", option).ToBackend());

    public static void ModalIdadeAppeared() => TrackEvent(new AnalyticsEvent("modal_idade_appeared").ToBackend());

    /// <summary>
    /// The answer goes out as the number of its enum value under "a". Reordering or renumbering
    /// AgeAnswer would change the meaning of the data.
    /// </summary>
    public static void ModalIdadeClosed(AgeAnswer age) =>
        TrackEvent(new AnalyticsEvent("modal_idade_closed").With("a", (int)age).ToBackend());

    /// <summary>
    /// Sends the same number as ModalIdadeClosed; only the event name tells a sent answer from a
    /// closed dialog.
    /// </summary>
    public static void ModalIdadeSend(AgeAnswer age) =>
        TrackEvent(new AnalyticsEvent("modal_idade_send").With("a", (int)age).ToBackend());

    /// <summary>
    /// The age band is the event name itself, and the caller picks the method. The bands do not
    /// overlap: 45 belongs to Age26To45, 46 to Age46to59.
    /// </summary>
    public static void Age25OrLess() => TrackEvent(new("age_25_or_less"));

    public static void Age26To45() => TrackEvent(new("age_between_26_45"));

    public static void Age46to59() => TrackEvent(new("age_between_46_59"));

    public static void Age60OrMore() => TrackEvent(new("age_60_or_more"));
}
