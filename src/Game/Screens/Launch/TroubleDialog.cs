/*
 * Builds a dialog over the full screen with the message, the error code and a retry button, and
 * adds it to the alerts layer. Its button is wired before the dialog is added, and takes the
 * dialog away before running `retry`.
 */
namespace Quorvel.Pelliwick.Controller.Launch;

using System;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Util;

/// <summary>Says that the server could not be asked, and lets the player try again.</summary>
static class TroubleDialog
{
    public static void Show(string message, string code, Action retry)
    {
        var button = Kit.PushButton("Retry", Place.Bottom(40, 0, 36), text: Localizable.GetTranslation("bottom_menu_retry_button"));
        var dialog = new Element("Trouble", Place.Fill)
        {
            new Box { Fill = Colour.Dim },
            new Element("Panel", Place.Centre(576, 460))
            {
                Kit.Panel(), Kit.Text(Localizable.GetTranslation("modal_network_title"), 42, Colour.Night600, heavy: true).On("Title", Place.Top(48, 50, 36)),
                Kit.Text(message, 25, Colour.Ink).On("Text", Place.Top(120, 120, 50)), Kit.Text("error: " + code, 18, Colour.InkSoft).On("Code", Place.Top(250, 30, 50)), button,
            },
        };
        button.Button.OnClickCallback = () =>
        {
            // Goes first, so that a retry that fails at once and calls Show again does not stack a
            // second dialog on this one.
            dialog.Destroy();
            retry();
        };
        GameManager.Instance.Layers.Alerts.Add(dialog);
    }
}
