/*
 * Leads the player from the offer of a sent puzzle to one of five outcomes. Accepting starts
 * GetSecretMessagePuzzle with the handler that SecretMessageGet builds, and that handler either
 * loads the puzzle scene or shows a dialog about the language, the connection, a puzzle still
 * being generated or one that cannot be had. The id and the callback for going on are captured by
 * the handler, so a retry can repeat the same request as often as the player likes.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain;
using static Quorvel.Pelliwick.Service.SecretMessageService;
using Puzzle = Quorvel.Pelliwick.Domain.Puzzle;
using Response = Quorvel.Pelliwick.Service.Model.Response;

// A puzzle that somebody has sent to the player. Whoever asks goes on afterwards, unless the puzzle opens.
public sealed partial class AlertModalManager
{
    public void ShowModalSecretMessageReceived(string secretMessagePuzzleId, Action callback)
    {
        ShowContent(
            "Secret message received",
            Localizable.GetTranslation("secret_message_modal_title"),
            DialogContents.SecretMessageReceived,
            callback,
            btn1Callback: () => GetSecretMessagePuzzle(secretMessagePuzzleId, SecretMessageGet(secretMessagePuzzleId, callback)),
            btn1Text: Localizable.GetTranslation("secret_message_received_accept_btn"),
            btn2Callback: callback,
            btn2Text: Localizable.GetTranslation("secret_message_received_decline_btn")
        );
        // Marked once the dialog is up, whatever the player answers, so declining counts as seen
        // too.
        SetPlayerHasSeenSecretMessageReceivedModal(true);
    }

    /// <summary>Opens the puzzle when it arrives, or tells why it cannot.</summary>
    public Action<Puzzle?, Response?, SecretMessagePuzzleGenerationStatus> SecretMessageGet(
        string secretMessagePuzzleId,
        Action continueCallback
    ) =>
        (puzzle, response, status) =>
        {
            // The order matters: a puzzle in hand is judged by its language alone, and the
            // connection is asked about only when none came. A language must be set by the time a
            // puzzle arrives.
            if (puzzle is not null && puzzle.Language != LanguageService.GetLanguage()!.Id)
                ShowModalSecretMessageLanguageError(continueCallback);
            else if (puzzle is not null)
            {
                AnalyticsService.EncodedMessageGameplayOpen();
                GameManager.Instance.ClearStackAndLoadScene(
                    new PuzzleSceneData(puzzle, PuzzleType.SECRET_MESSAGE),
                    preStack: [new HomeSceneData(), new MapSceneData()]
                );
            }
            else if (!InternetService.Instance.HasInternet())
                ShowNoInternetModalCustomText(
                    continueCallback,
                    Retry,
                    Localizable.GetTranslation("secret_message_modal_receive_no_internet")
                );
            else if (response is { Ok: true } && status == SecretMessagePuzzleGenerationStatus.GENERATING)
                ShowModalSecretMessageGenerating(Retry, continueCallback);
            else
                ShowModalSecretMessageUnavailable(continueCallback);

            // Builds a fresh handler with the same id and callback, so a second failure can offer
            // the retry again.
            void Retry() =>
                GetSecretMessagePuzzle(secretMessagePuzzleId, SecretMessageGet(secretMessagePuzzleId, continueCallback));
        };

    public void ShowModalSecretMessageLanguageError(Action continueCallback) =>
        ShowSecretMessageError("Secret message language error", "language_error", continueCallback);

    public void ShowModalSecretMessageGenerating(Action onRetryPressed, Action continueCallback) =>
        ShowSecretMessageError("Secret message puzzle generating error", "generating_puzzle", continueCallback, onRetryPressed);

    public void ShowModalSecretMessageUnavailable(Action continueCallback) =>
        ShowSecretMessageError("Secret message puzzle unavailable error", "unavailable_puzzle", continueCallback);

    /// <summary>
    /// The key is set into two translation keys: "language_error" gives
    /// secret_message_modal_language_error_title and the same with _text. Without onRetry the first
    /// button is left out although its text is passed, because FurnishAndShow skips a button that
    /// has no callback. Closing and the second button both go on.
    /// </summary>
    void ShowSecretMessageError(string identifier, string key, Action onContinue, Action? onRetry = null) =>
        ShowText(
            identifier,
            Localizable.GetTranslation($"secret_message_modal_{key}_title"),
            Localizable.GetTranslation($"secret_message_modal_{key}_text"),
            onContinue,
            btn1Callback: onRetry,
            btn1Text: Localizable.GetTranslation("bottom_menu_retry_button"),
            btn2Callback: onContinue,
            btn2Text: Ok
        );
}
