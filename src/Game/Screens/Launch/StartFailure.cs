namespace Quorvel.Pelliwick.Controller.Launch;

using System.Data.Common;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;

/// <summary>Fills a window in which no game can begin, and says why.</summary>
public static class StartFailure
{
    /// <param name="folder">The player's.</param>
    /// <param name="language">The one to speak; without it that of the system.</param>
    public static Element Build(Exception fault, string folder, string? language, Action close)
    {
        // What the player has chosen lies where nobody can read it now.
        language ??= BuiltInLanguages.Locales.FirstOrDefault(static known => known == DeviceInfo.GetLocale().Language) ?? "en";
        PlayerLocale.Source = () => language;
        Localizable.Instance.LoadTranslations();
        var dialog = AlertModalTemplate
            .Build()
            .Build(
                "Start failed",
                "Pelliwick",
                AlertModalController.ModalSize.REGULAR,
                AlertModalController.ModalBackground.OPAQUE
            )
            .AddContentAsText(Reason(fault, folder));
        dialog.AddAction(
            Localizable.GetTranslation("pickerview_ok_button"),
            AlertModalController.DefaultButton,
            close,
            closeAfterClick: false
        );
        dialog.AddCloseAction(close, preventCloseOnClick: true);
        return dialog.Element;
    }

    static string Reason(Exception fault, string folder)
    {
        var (text, place) = fault switch
        {
            IOException { InnerException: DbException } => (Localizable.GetTranslation("error_start_running"), folder),
            IOException or UnauthorizedAccessException or DbException => (
                Localizable.GetTranslation("error_start_folder"),
                folder
            ),
            _ => (Localizable.GetTranslation("error_start_failed"), Path.Combine(folder, CrashReporter.FileName)),
        };
        return string.Format(PlayerLocale.Culture, text, place);
    }
}
