/*
 * Fills a wheel with texts, shows it on a sheet and reports the outcome once. Setup comes first:
 * it makes the rows, pads them, scrolls to the first choice and starts the effect. OnOk and
 * OnCancel both go through Close, whose effect ends in Hide, and that destroys the picker.
 */
namespace Quorvel.Pelliwick.Controller.UI;

using Quorvel.Pelliwick.Vfx;

/// <summary>A wheel that chooses one of several texts, on a sheet at the lower edge. It is gone once the sheet is.</summary>
public sealed class PickerController : BackableBehaviour
{
    public delegate void DropdownPickerOkDelegate(int selectedOption);

    public delegate void DropdownPickerCancelDelegate();

    DropdownPickerOkDelegate? onOkCallback;
    DropdownPickerCancelDelegate? onCancelCallback;
    int optionCount;
    /// <summary>
    /// Set by the first answer and never cleared, so a second tap or a late back does nothing.
    /// </summary>
    bool closing;

    /// <summary>Makes a row; its first label takes the text.</summary>
    public required Func<Element> OptionTemplate { get; init; }

    public required PickerScrollViewController ScrollView { get; init; }

    public required Label Title { get; init; }

    public required PickerVfx PickerVfx { get; init; }

    public override ContextPriority Priority => ContextPriority.MODAL;

    PickerOptionListController OptionList => ScrollView.OptionList;

    /// <param name="selectedOption">The text that is chosen at first, in whatever case.</param>
    public void Setup(
        string pickerTitle,
        List<string> optionTexts,
        string selectedOption,
        DropdownPickerOkDelegate? onOk,
        DropdownPickerCancelDelegate? onCancel = null
    )
    {
        Title.Text = pickerTitle;
        (optionCount, onOkCallback, onCancelCallback) = (optionTexts.Count, onOk, onCancel);
        OptionList.Element.DestroyChildren();
        foreach (var text in optionTexts)
            OptionList.Element.Make(OptionTemplate).GetBelow<Label>().First().Text = text;
        // Measures the first row, so the rows must exist by now and the list must not be empty.
        OptionList.SetupPadding();
        // The last match wins, and no match gives -1, which becomes 0: "b" in "a", "B", "b"
        // selects 2.
        ScrollView.Show(
            Math.Max(0, optionTexts.FindLastIndex(text => text.Equals(selectedOption, StringComparison.OrdinalIgnoreCase)))
        );
        PickerVfx.ShowPickerMenu();
        Show();
    }

    public void OnOk()
    {
        if (closing)
            return;
        Close();
        // Keeps the number within the list: with three options, 3 becomes 2 and -1 becomes 0.
        onOkCallback?.Invoke(Math.Clamp(ScrollView.CurrentOption, 0, optionCount - 1));
    }

    public void OnCancel()
    {
        if (closing)
            return;
        Close();
        onCancelCallback?.Invoke();
    }

    public override void OnBack() => OnCancel();

    public override void Hide()
    {
        base.Hide();
        Destroy();
    }

    void Close()
    {
        closing = true;
        PickerVfx.HidePickerMenu(Hide);
    }
}
