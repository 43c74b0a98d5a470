/*
 * Turns the kind of account into a preset and hands it with text and callback to the Template,
 * which does the drawing and the click.
 */
namespace Quorvel.Pelliwick.Controller.UI;

using static DefaultButtonTemplate;

/// <summary>Signs the player in with an account elsewhere.</summary>
public sealed class SignInButton : Component
{
    public enum Type
    {
        Apple,
        Facebook,
        GooglePlay,
    }

    public required DefaultButtonTemplate Template { get; init; }

    /// <summary>
    /// Apple has no arm of its own and takes DismissalMedium.
    /// </summary>
    public void Setup(Type buttonType, string text, Action callback) =>
        Template.Setup(
            buttonType switch
            {
                Type.Facebook => Preset.FacebookConnect,
                Type.GooglePlay => Preset.PlayServicesConnect,
                _ => Preset.DismissalMedium,
            },
            text,
            callback
        );
}
