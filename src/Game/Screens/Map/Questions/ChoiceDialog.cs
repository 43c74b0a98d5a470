/*
 * Builds a modal with one toggle for each answer and a send button that starts disabled. Choosing
 * enables the button, and sending passes on the index of the toggle that is on. The modal is only
 * returned: the caller can still add actions and has to present it.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Controller.Modal;
using static Quorvel.Pelliwick.Controller.Modal.AlertModalController;

/// <summary>A question with several answers. It can be sent once one of them is chosen.</summary>
static class ChoiceDialog
{
    /// <param name="onSend">Gets the answer's place in the list.</param>
    public static AlertModalController Build(string identifier, string title, string[] answers, Action<int> onSend)
    {
        var group = new ToggleGroup();
        // Made before the modal, because List puts these same toggles into its content. Their
        // order is that of the answers, which makes the index below valid for the caller's list.
        Toggle[] toggles = [.. answers.Select(answer => Kit.Choice(answer, group, Localizable.GetTranslation(answer)))];
        var modal = AlertModalManager.Instance.BuildContent(
            identifier,
            Localizable.GetTranslation(title),
            List,
            ModalSize.TALL,
            ModalBackground.TRANSLUCENT
        );
        // The third of four answers gives 2. With none chosen it would be -1, which is why the
        // button is disabled at first.
        var send = modal.AddAction(Localizable.GetTranslation("age_gate_modal_ok"), DefaultButton, () =>
            onSend(Array.FindIndex(toggles, static toggle => toggle.On))
        );
        send.Interactable = false;
        foreach (var toggle in toggles)
            toggle.Changed += _ => send.Interactable = true;
        return modal;

        Element List()
        {
            var list = new Element("Answers", Place.Inset(0, DialogPicture.SmallHeight + 14, 0, 0))
            {
                new ColumnLayout
                {
                    Stretch = true,
                    Spacing = 18,
                    Align = new(0, 0.5f),
                },
            };
            foreach (var toggle in toggles)
                list.Add(toggle.Element);
            return new("Question", Place.Fill) { DialogPicture.SmallZubo(), list };
        }
    }
}
