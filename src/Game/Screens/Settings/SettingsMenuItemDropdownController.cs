/*
 * Ties a description, the current choice and a button into one row. Setup translates the
 * description but shows the choice as given, and a click hands over the choice label, so the
 * receiver can write a new choice into it.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

/// <summary>A setting with several choices.</summary>
public sealed class SettingsMenuItemDropdownController : Component
{
    public required Label DropdownDescriptionText { get; init; }

    public required Label DropdownSelectionText { get; init; }

    public required Button Dropdown { get; init; }

    /// <param name="onClick">Gets the label that shows the choice.</param>
    public void Setup(string dropdownDescriptionCode, string dropdownSelectionText, Action<Label> onClick)
    {
        DropdownDescriptionText.Text = Localizable.GetTranslation(dropdownDescriptionCode);
        DropdownSelectionText.Text = dropdownSelectionText;
        Dropdown.OnClickCallback = () => onClick(DropdownSelectionText);
    }
}
