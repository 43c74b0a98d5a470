namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.UI;

/// <summary>How a button of a dialog looks.</summary>
public readonly record struct ModalButtonStyle(DefaultButtonTemplate.Preset Preset);
