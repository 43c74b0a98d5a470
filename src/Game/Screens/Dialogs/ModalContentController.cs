namespace Quorvel.Pelliwick.Controller.Modal.Content;

/// <summary>What a dialog holds, when it must be able to close it.</summary>
public abstract class ModalContentController : Component
{
    public Action? CloseModal { get; private set; }

    public void Setup(Action closeModal) => CloseModal = closeModal;
}
