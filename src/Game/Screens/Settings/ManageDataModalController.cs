/*
 * Builds and runs the menu page that tells about personal data and offers to erase it. Build makes
 * the label, the button and the controller, and Created later gives them their text and action.
 * Nothing is erased here: the button only opens a dialog, which gets BackToSettings to call.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using static Quorvel.Pelliwick.Controller.Modal.ModalMenuManager;

/// <summary>Tells what is known of the player, and deletes it. The way back leads to the settings.</summary>
public sealed class ManageDataModalController : ModalMenuContentController
{
    public required Label InfoText { get; init; }

    public required DefaultButtonTemplate BtnEraseData { get; init; }

    public static Element Build()
    {
        var text = new Label
        {
            Size = 26,
            Colour = Colour.Ink,
            Align = new(0, 1),
        };
        // The controller is made before the tree, because the tree takes the button from it.
        var menu = new ManageDataModalController { InfoText = text, BtnEraseData = Kit.PushButton("Erase", Place.Centre(0, 0)) };
        return new("ManageData", Place.Centre(0, 0))
        {
            new ColumnLayout
            {
                // Heights grow from the inside out: the label's element fits its text, the paper
                // fits that element, and this column fits the paper and the button. A longer text
                // so makes the page higher.
                Stretch = true,
                FitHeight = true,
                Spacing = 42,
                Padding = new(32, 12, 32, 40),
            },
            new Element("Paper", Place.Centre(0, 0))
            {
                new Paper
                {
                    Fill = Colour.Paper0,
                    Radius = 36,
                    Shadows = [new(0, 10, 0, 0, Colour.LipPaper)],
                },
                new ColumnLayout
                {
                    Stretch = true,
                    FitHeight = true,
                    Padding = new(32, 30, 32, 34),
                },
                new Element("Info", Place.Centre(0, 0))
                {
                    text,
                    new FitContent { FitWidth = false },
                },
            },
            menu.BtnEraseData,
            menu,
        };
    }

    public override void OnBackFromTemplate(Action<bool> callback)
    {
        BackToSettings();
        callback(false);
    }

    protected override void Created()
    {
        // This text comes from the server's strings and not from the translations, unlike the
        // button's.
        InfoText.Text = ServerStringService.GetString("manage_data_info_android");
        BtnEraseData.Setup(
            DefaultButtonTemplate.Preset.CancelMedium,
            Localizable.GetTranslation("settings_erase_personal_data"),
            OnClickEraseData
        );
    }

    static void OnClickEraseData()
    {
        AnalyticsService.ModalManageDataAppearedClicked();
        AlertModalManager.Instance.ShowModalEraseData(BackToSettings);
    }

    /// <summary>
    /// Only the content of the open menu is exchanged. Being static, the method needs nothing of
    /// this page, so the dialog can call it even when the page is gone.
    /// </summary>
    static void BackToSettings() =>
        ModalMenuManager.Instance.Load(MenuType.Settings, independent: false, onlyUpdateContent: true, onClickShop: null);
}
