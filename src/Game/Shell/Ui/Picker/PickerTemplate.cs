/*
 * Builds the whole element tree of a picker in code and returns its controller. The parts are made
 * from the inside out: list and wheel, buttons, sheet, then the effect and the controller that
 * refer to them. The buttons get their texts and actions last, because their handlers belong to
 * the controller. Row is the pattern for a single option.
 */
namespace Quorvel.Pelliwick.Controller.UI;

using Quorvel.Pelliwick.Vfx;
using SkiaSharp;
using static DefaultButtonTemplate;

/// <summary>The sheet with a wheel, its row in the middle lit.</summary>
public static class PickerTemplate
{
    /// <summary>
    /// Rows and the lit band share RowHeight, so that the option in the middle just fills the band.
    /// Head and foot are equally high, which puts the middle of the window on the middle of the
    /// sheet; changing only one would shift the band away from it.
    /// </summary>
    const float RowHeight = 72,
        HeadHeight = 92,
        FootHeight = 92;

    public static PickerController Build() =>
        Build(Localizable.GetTranslation("pickerview_ok_button"), Localizable.GetTranslation("cancel"));

    public static PickerController Build(string okText, string cancelText)
    {
        var backdrop = new Box { Fill = SKColors.Black, Alpha = 0 }
            .On("Backdrop", Place.Fill)
            .Hidden();
        var title = Kit.Text("", 30, Colour.Ink, heavy: true);
        // The list starts without height and gets it from its column, which fits itself to the
        // rows.
        var list = new Element("Options", Place.Top(-HeadHeight, 0, margin: 32))
        {
            new ColumnLayout { Stretch = true, FitHeight = true },
        };
        var options = new PickerOptionListController();
        list.Add(options);
        // The wheel moves the list as its content, but the list hangs in the window below, where
        // the clip cuts off rows that leave it.
        var wheel = new PickerScrollViewController { Content = list, OptionList = options };
        var (ok, cancel) = (
            Kit.PushButton("Ok", Place.Default, Preset.MainActionSmall),
            Kit.PushButton("Cancel", Place.Default, Preset.DismissalSmall)
        );
        var buttons = new Element("Buttons", Place.Bottom(0, FootHeight, margin: 32))
        {
            new GridLayout
            {
                // Two cells of 278 and the gap of 20 take 576 in width.
                Columns = 2,
                Cell = new(278, 72),
                Spacing = 20,
                Align = new(0.5f, 0),
            },
            cancel,
            ok,
        };
        // Anchored from -Part to 0, the sheet begins below the lower edge of its parent, while the
        // backdrop begins hidden and clear. Both are handed to the effect.
        var sheet = new Element("Sheet", new(new(0, -PickerVfx.Part), new(1, 0), new(0.5f), default, default))
        {
            new Paper { Fill = Colour.Paper0, Corners = new(44, 44, 0, 0) },
            title.On("Title", Place.Top(0, HeadHeight)),
            new Element("Wheel", Place.Fill)
            {
                wheel,
                new Element("Window", Place.Inset(0, HeadHeight, 0, FootHeight))
                {
                    new Clip(),
                    new Box { Fill = Fill.Down("#ffffff", "#f1eeff", "#f1eeff", "#ffffff").At(0, 0.3f, 0.7f, 1) },
                    new Element("Light", Place.Across(RowHeight, margin: 32))
                    {
                        new Box
                        {
                            Fill = ButtonPaint.Yellow.Face,
                            Radius = 24,
                            Shadows = [new(0, -6, 0, 0, Colour.LipYellow, true), Shadow.Inner(0, 3, 0, 0, "#ffffff99")],
                        },
                    },
                    list,
                },
            },
            buttons,
        };
        var effect = new PickerVfx { PickerMenuRect = sheet, PickerMenuImg = backdrop };
        // Row is handed over as a method and not called here, so that each call makes a new
        // element.
        var picker = new PickerController
        {
            OptionTemplate = Row,
            ScrollView = wheel,
            Title = title,
            PickerVfx = effect,
        };
        ok.Setup(Preset.MainActionSmall, okText, picker.OnOk);
        cancel.Setup(Preset.DismissalSmall, cancelText, picker.OnCancel);
        // Hangs everything under one root, the backdrop before the sheet so that it lies behind
        // it. The root is not returned; it is reached through the picker.
        _ = new Element("Picker", Place.Fill) { backdrop, sheet, effect, picker };
        return picker;
    }

    static Element Row() =>
        new("Option", Place.Centre(0, RowHeight))
        {
            new Label
            {
                Size = 32,
                Wrap = false,
                AutoSize = true,
                Margin = new(24, 0, 24, 6),
            },
        };
}
