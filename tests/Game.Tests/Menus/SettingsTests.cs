/*
 * Opens the settings modal in a game started in Spanish or Turkish and checks that both wheels
 * begin on the values in force. The expected country comes from the country service, the expected
 * language from the test data.
 */
namespace Quorvel.Pelliwick.Tests.Menus;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Service.Interface;

public sealed class SettingsTests
{
    [Theory]
    [InlineData("es", "Español")]
    [InlineData("tr", "Türkçe")]
    public void The_wheels_stand_on_what_is_set(string locale, string language)
    {
        using var game = new RunningGame(language: locale);
        ModalMenuManager.Instance.LoadSettings(false);
        game.Player.Play(1);
        var country = GameManager.Instance.GetService<ICountryService>().GetPlayerCountry().Name;
        Assert.Equal((country, language), (Chosen("settings_country"), Chosen("settings_language")));

        string Chosen(string setting)
        {
            game.Player.Tap($"{setting}/Dropdown");
            game.Player.Play(1);
            // Single() throws unless exactly one picker is found, so the wheel is closed with Back
            // before the other setting is read.
            var wheel = game.Player.Stage.Root.GetBelow<PickerController>().Single().ScrollView;
            var chosen = wheel.OptionList.Options[wheel.CurrentOption].Text;
            game.Player.Press(Key.Back);
            game.Player.Play(1);
            return chosen;
        }
    }
}
