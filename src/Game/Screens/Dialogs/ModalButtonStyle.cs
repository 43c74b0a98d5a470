namespace Quorvel.Pelliwick.Controller.Modal;

/// <summary>How a button of a dialog looks.</summary>
public readonly record struct ModalButtonStyle(DefaultButtonTemplate.Preset Preset);
