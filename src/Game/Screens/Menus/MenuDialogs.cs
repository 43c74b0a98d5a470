namespace Quorvel.Pelliwick.Controller.Modal;

using System;
using System.Collections.Generic;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.CrosswordArchive;
using Quorvel.Pelliwick.Controller.Modal.Content;
using Quorvel.Pelliwick.Controller.PuzzleStreak;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Domain.Interface;
using Quorvel.Pelliwick.Domain.Interface.DailyStreak;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Util;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>What the menus ask the player.</summary>
public static class MenuDialogs
{
    const float Height = 430;

    /// <param name="onNo">Answers closing too.</param>
    public static void Ask(string title, string text, string yes, Action onYes, string no, Action? onNo = null)
    {
        var dialog = Open(title, onNo, Kit.Text(Localizable.GetTranslation(text), 27, Colour.Ink).On("Text", Place.Inset(44, 20, 44, 20)));
        dialog.Add(Preset.DismissalMedium, no, onNo);
        dialog.Add(Preset.MainActionMedium, yes, onYes);
    }

    /// <summary>Tells in three sentences what something is about.</summary>
    /// <param name="key">The texts are named by it.</param>
    /// <param name="onOk">Null where the player only wanted to know.</param>
    public static void Explain(string key, Action? onOk)
    {
        const int Sentences = 3;
        var list = new Element("Sentences", Place.Inset(36, 16, 36, 16)) { new ColumnLayout { Stretch = true, Spacing = 16, Align = new(0, 0.5f) } };
        for (var i = 1; i <= Sentences; i++)
            list.Add(new Element("Sentence", Place.Centre(0, 84)) { Kit.Chip("Number", Place.Corner(0, 0.5f, 0, 0), "star", ButtonPaint.Purple), Kit.Text(Localizable.GetTranslation($"{key}_{i}"), 25, Colour.Ink, align: 0).Do(static text => text.AutoSize = true).On("Text", Place.Inset(72, 0, 0, 0)) });
        Open(key + "_title", null, list).Add(Preset.MainActionMedium, "pickerview_ok_button", onOk);
    }

    /// <param name="retry">Null where trying again does not help.</param>
    public static void TellNoInternet(string errorCode, Action? ok = null, Action? retry = null, string text = "error_no_internet_velmo")
    {
        var dialog = Open("modal_network_title", ok,
            Kit.Icon("no-signal", Colour.Coral).On("Picture", Place.Corner(0.5f, 1, 96, 96, 0, -26)), Kit.Text(Localizable.GetTranslation(text), 27, Colour.Ink).On("Text", Place.Inset(44, 120, 44, 50)),
            Kit.Text(errorCode, 20, Colour.InkSoft).On("Code", Place.Bottom(18, 30)));
        if (retry is not null) dialog.Add(Preset.MainActionMedium, "bottom_menu_retry_button", retry);
        dialog.Add(retry is null ? Preset.MainActionMedium : Preset.DismissalMedium, "pickerview_ok_button", ok);
    }

    public static void ResetProgress() => Hold("modal_reset_progress_title", ModalResetProgressContentController.ResetType.PROGRESS, "modal_reset_progress_right_button", AnalyticsService.SettingsResetProgressModalYes,
        "modal_reset_progress_left_button", AnalyticsService.SettingsResetProgressModalCancel);

    /// <param name="onCancel">The player has changed their mind, or it did not work.</param>
    public static void EraseData(Action onCancel) => Ask("settings_erase_personal_data", "erase_data_text", "erase", () =>
    {
        AnalyticsService.ModalEraseDataConfirmedAppeared();
        Hold("settings_erase_personal_data", ModalResetProgressContentController.ResetType.DATA, "erase", null, "cancel", onCancel);
    }, "cancel", onCancel);

    /// <summary>Cannot be closed without a decision.</summary>
    public static void RecoverStreak(Action<IDailyStreakStatus?, List<IConsumableReward>> continueCallback)
    {
        var content = ModalPuzzleStreakLostController.Build();
        var dialog = Open("modal_recover_streak_title", null, 977, content);
        dialog.BlockClosing();
        content.Init((status, rewards) =>
        {
            dialog.End(null);
            continueCallback(status, rewards);
        });
    }

    public static void CrosswordPuzzleLocked(int year, int month, int day, int fase, Action goToShop, Action<int, int>? goToPuzzleCallback)
    {
        var content = ModalCrosswordPuzzleLockedController.Build();
        var dialog = Open("crossword_modal_puzzle_locked_title", null, Height, content);
        content.Init(year, month, day, fase, goToShop, () => dialog.End(null), goToPuzzleCallback);
        AnalyticsService.ModalTcUnlockShow();
    }

    public static void MoreGames(IReadOnlyList<IQuorvelGameInformations> games)
    {
        var content = ModalMoreGamesContentController.Build();
        Open("modal_more_games_title", null, 136 + 146 * Math.Min(games.Count, 4), content);
        content.Setup(games);
    }

    static void Hold(string title, ModalResetProgressContentController.ResetType type, string confirm, Action? onPress, string cancel, Action onCancel)
    {
        var content = ModalResetProgressContentController.Build();
        var dialog = Open(title, onCancel, content);
        dialog.Add(Preset.DismissalMedium, cancel, onCancel);
        var button = dialog.Add(Preset.CancelMedium, confirm, null);
        button.Setup(Preset.CancelMedium, Localizable.GetTranslation(confirm), pressed =>
        {
            if (pressed) onPress?.Invoke();
            content.UpdateButtonPressStatus(pressed);
        });
        content.Setup(dialog.Buttons, cancelled => dialog.End(cancelled && type == ModalResetProgressContentController.ResetType.DATA ? onCancel : null), type, dialog.BlockClosing);
    }

    static Dialog Open(string title, Action? onClose, params ReadOnlySpan<Element> parts) => Open(title, onClose, Height, parts);

    static Dialog Open(string title, Action? onClose, float height, params ReadOnlySpan<Element> parts)
    {
        const float BandHeight = 90;
        var body = new Element("Body", Place.Inset(0, BandHeight, 0, 0));
        foreach (var part in parts) body.Add(part);
        var heading = new Label { Text = Localizable.GetTranslation(title), Size = 36, Heavy = true, AutoSize = true, Wrap = false, Shade = (Colour.LipViolet, 0, 3), Margin = new(60, 0, 60, 4) };
        var close = Kit.RoundButton("Close", Place.Corner(1, 1, 0, 0, 12, 20), RoundButtonTemplate.Preset.Close);
        var buttons = new Group();
        var row = new Element("Buttons", Place.Bottom(-124, 96)) { buttons, new RowLayout { Spacing = 20, Align = new(0.5f) } };
        var paper = new Element("Paper", Place.Fill)
        {
            Kit.Panel(),
            new Element("Band", Place.Top(0, BandHeight)) { new Box { Fill = new([Colours.Parse("#7548ec"), Colour.Night400]), Corners = new(44, 44, 0, 0), Shadows = [Shadow.Inner(0, 3, 0, 0, "#ffffff59"), new(0, -5, 0, 0, Colour.LipViolet, true)] }, heading },
            body,
        };
        var panel = new Element("Panel", Place.Centre(576, height, 0, height == Height ? 90 : 0)) { paper, close, row };
        var dialog = new Dialog { Buttons = buttons, Row = row, CloseButton = close, OnClose = onClose };
        close.Setup(dialog.OnBack);
        GameManager.Instance.Layers.Alerts.Add(new Element("MenuDialog", Place.Fill) { new Box { Fill = Colour.Dim }, panel, dialog });
        dialog.Show();
        panel.Scale = new(0.8f);
        panel.ScaleTo(1, 0.35).With(Ease.OutBack);
        return dialog;
    }

    public sealed class Dialog : BackableBehaviour
    {
        bool blocked;

        public required Group Buttons { get; init; }

        public required Element Row { get; init; }

        public required RoundButtonTemplate CloseButton { get; init; }

        public Action? OnClose { get; init; }

        public override ContextPriority Priority => ContextPriority.MODAL;

        public override void OnBack()
        {
            if (!blocked) End(OnClose);
        }

        public DefaultButtonTemplate Add(Preset preset, string text, Action? onClick)
        {
            var button = Row.Make(static () => Kit.PushButton("Button", Place.Centre(278, 0)));
            button.Element.Name = text;
            button.Setup(preset, Localizable.GetTranslation(text), () => End(onClick));
            return button;
        }

        public void BlockClosing()
        {
            blocked = true;
            CloseButton.Element.Active = false;
        }

        public void End(Action? then)
        {
            if (!Exists) return;
            Hide();
            Destroy();
            then?.Invoke();
        }
    }
}
