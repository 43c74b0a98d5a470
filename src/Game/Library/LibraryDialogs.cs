/*
 * Shows two modal questions of the library: one about a missing connection, one about buying a
 * book. Both build their parts, let Open put them in a panel on the alerts layer, and then add
 * their buttons to the dialog that is already showing. Buttons and closing all lead to End, which
 * takes the dialog down before it runs the chosen callback.
 */
namespace Quorvel.Pelliwick.Controller.BookLibrary;

using System;
using System.Globalization;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Util;
using Quorvel.Pelliwick.View.BookLibrary;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>What the library asks the player.</summary>
static class LibraryDialogs
{
    /// <param name="okCallback">Answers closing too.</param>
    public static void ShowNoInternet(Action? okCallback, Action retryCallback, string errorCode)
    {
        var text = Kit.Text(errorCode, 24, Colour.InkSoft).On("ErrorCode", Place.Top(150, 40, 30));
        var picture = Kit.Icon("no-signal", Colour.Lavender500).On("Picture", Place.Corner(0.5f, 1, 110, 110, 0, -30));
        // The same callback serves closing and the OK button. It may be null, and then the dialog
        // just goes away.
        var dialog = Open("modal_network_title", 470, closable: true, okCallback, picture, text);
        // The offset of 112 puts Retry 140 above the lower edge of the panel, while OK stands at
        // 28.
        dialog.Add(Preset.MainActionMedium, Localizable.GetTranslation("bottom_menu_retry_button"), 112, retryCallback);
        dialog.Add(Preset.DismissalMedium, Localizable.GetTranslation("pickerview_ok_button"), 0, okCallback);
    }

    /// <param name="mustBuy">There is no way out.</param>
    public static void ConfirmBuyBook(IBook book, IBookTheme? theme, int price, Action onConfirm, bool mustBuy)
    {
        // A language must be set by now, as a null here would throw.
        var locale = LanguageService.GetLanguage()!.Locale;
        var cover = LibraryTemplates.Cover(Place.Corner(0.5f, 1, 210, 280, 0, -62));
        // With mustBuy the dialog is not closable, so the price button is the one way on.
        // Otherwise closing is allowed and runs no callback.
        var dialog = Open("modal_confirm_buy_book_title", 640, !mustBuy, null,
            Kit.Text(theme?.Name(locale) ?? "", 24, Colour.InkSoft).On("Theme", Place.Top(18, 34, 30)), cover,
            Kit.Text(book.Name(locale), 32, Colour.Ink, heavy: true).Do(static name => name.AutoSize = true).On("Name", Place.Top(356, 48, 30)));
        cover.LoadCover(book);
        dialog.Add(Preset.RevuMedium, price.ToString(CultureInfo.InvariantCulture), 0, onConfirm);
    }

    static Dialog Open(string title, float height, bool closable, Action? onClose, params ReadOnlySpan<Element> parts)
    {
        var panel = new Element("Panel", Place.Centre(560, height)) { Kit.Panel(), Kit.Text(Localizable.GetTranslation(title), 38, Colour.Ink, heavy: true).Do(static text => text.AutoSize = true).On("Title", Place.Top(24, 60, 90)) };
        // Begins where the title ends, at 24 + 60 = 84, so the parts count their tops from there:
        // the error code at 150 lies 234 below the top of the panel.
        var content = new Element("Content", Place.Inset(0, 84, 0, 0));
        foreach (var part in parts) content.Add(part);
        panel.Add(content);
        // Null has to mean "cannot be closed", so a closable dialog without a callback gets an
        // empty action instead.
        var dialog = new Dialog { Panel = panel, OnClose = closable ? onClose ?? (static () => { }) : null };
        if (closable) panel.Add(Kit.RoundButton("Close", Place.Corner(1, 1, 0, 0, 14, 14), RoundButtonTemplate.Preset.Close, small: true).Do(button => button.Button.OnClickCallback = dialog.OnBack));
        GameManager.Instance.Layers.Alerts.Add(new Element("LibraryDialog", Place.Fill) { new Box { Fill = Colour.Dim }, panel, dialog });
        dialog.Show();
        // Grows from 0.8 to full size, and OutBack overshoots a little before it settles.
        panel.Scale = new(0.8f);
        panel.ScaleTo(1, 0.35).With(Ease.OutBack);
        return dialog;
    }

    sealed class Dialog : BackableBehaviour
    {
        public required Element Panel { get; init; }

        /// <summary>Null keeps the dialog open.</summary>
        public Action? OnClose { get; init; }

        public override ContextPriority Priority => ContextPriority.MODAL;

        public override void OnBack()
        {
            if (OnClose is not null) End(OnClose);
        }

        public void Add(Preset preset, string text, float above, Action? onClick) =>
            Panel.Add(Kit.PushButton("Button", Place.Bottom(28 + above, 0, 60), preset, text).Do(button => button.Button.OnClickCallback = () => End(onClick)));

        /// <summary>
        /// Takes the dialog down first, so a callback that opens another dialog does not find this
        /// one still in front.
        /// </summary>
        void End(Action? then)
        {
            Hide();
            Destroy();
            then?.Invoke();
        }
    }
}
