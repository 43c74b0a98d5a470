/*
 * Builds the invitation to a secret message from translated strings and the puzzle's address, and
 * opens a share window with it on the alert layer. All labels are looked up when the window is
 * made, so translations must be loaded before that.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Engine;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Util;

/// <summary>Lets the player hand a text on, by mail or through the clipboard.</summary>
public abstract class ShareService : BaseService
{
    public static void SecretMessageInvite(string secretMessagePuzzleUrl) =>
        ShareText(Localizable.GetTranslation("secret_message_share_message_subject"), GetSecretMessageShareText(secretMessagePuzzleUrl));

    /// <summary>
    /// The address follows the body on a line of its own, so translations need no placeholder for
    /// it.
    /// </summary>
    public static string GetSecretMessageShareText(string secretMessagePuzzleUrl) => $"{Localizable.GetTranslation("secret_message_share_message_body")}\n{secretMessagePuzzleUrl}";

    static void ShareText(string subject, string text) => GameManager.Instance.Layers.Alerts.Add(new ShareWindow(subject, text,
        Localizable.GetTranslation("share_title"), Localizable.GetTranslation("share_copy"), Localizable.GetTranslation("share_mail"), Localizable.GetTranslation("share_copied")));
}
