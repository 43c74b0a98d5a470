namespace Quorvel.Pelliwick.Controller.Modal;

/// <summary>What a full-screen menu shows.</summary>
public abstract class ModalMenuContentController : Component
{
    /// <summary>The menu around it.</summary>
    public ModalMenuTemplateController? ModalMenu { get; private set; }

    public Action? OnClickShop { get; private set; }

    public void Init(ModalMenuTemplateController modalMenuTemplateController, Action? onClickShop) =>
        (ModalMenu, OnClickShop) = (modalMenuTemplateController, onClickShop);

    /// <summary>Hears that it goes.</summary>
    public virtual void Unload() => ModalMenu = null;

    /// <summary>The player wants to leave.</summary>
    /// <param name="callback">Takes whether the menu may close.</param>
    public virtual void OnBackFromTemplate(Action<bool> callback) => callback(true);

    /// <summary>It stands where it belongs.</summary>
    public virtual void OnEntryCompleted() { }
}
