/*
 * Sets up one end of the map with one of two faces. Init wires the button to another world;
 * MakeComingSoon swaps that for a text about worlds to come, chosen by the countdown from
 * PuzzleService: new worlds already there, a date still ahead, or general words.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using System.Globalization;

/// <summary>Stands at an end of the map: the way to another world, or word of worlds to come.</summary>
public sealed class MapBorder : Component
{
    public required Element ChangeLevelTrans { get; init; }

    public required Element ComingSoonTrans { get; init; }

    public required Label ComingSoonText { get; init; }

    public required DefaultButtonTemplate UpdateBtn { get; init; }

    public required RoundButtonTemplate ChangeWorldButton { get; init; }

    public void Init(bool isLeftBorder, Action onClick)
    {
        // Mirrors the border sideways, so that one layout serves both ends.
        if (isLeftBorder)
            Element.Scale = new(-1, 1);
        ChangeWorldButton.Setup(onClick);
    }

    public void MakeComingSoon()
    {
        (ChangeLevelTrans.Active, ComingSoonTrans.Active) = (false, true);
        var text = Localizable.GetTranslation("map_more_levels");
        // Without a countdown, or with a date already past, the general text stands and the update
        // button is left as it was.
        if (PuzzleService.GetMundoCountdown() is { } countdown)
        {
            if (countdown.NovosMundos)
            {
                text = Localizable.GetTranslation("map_puzzles_available_now");
                UpdateBtn.Element.Active = true;
                UpdateBtn.Setup(
                    DefaultButtonTemplate.Preset.MainActionSmall,
                    Localizable.GetTranslation("map_update_now"),
                    OnUpdateNowClick
                );
            }
            else if (countdown.UnlockDate > DateTimeProvider.Now)
            {
                // The update button belongs to the case above, so it is hidden where only a date
                // can be given.
                HideNotificationButton();
                text =
                    $"{Localizable.GetTranslation("map_estimated_puzzles")}\n<color=#29ECFE>"
                    + $"{countdown.UnlockDate.ToString("d", PlayerCulture())} </color>";
            }
        }
        ComingSoonText.Text = text;
    }

    public void HideNotificationButton() => UpdateBtn.Element.Active = false;

    public void OnUpdateNowClick() => StorePage.Open();

    static CultureInfo PlayerCulture()
    {
        var locale = DeviceInfo.GetLocale();
        try
        {
            // With `predefinedOnly`, a pair the system does not know throws instead of yielding an
            // invented culture, and the date is then written the Brazilian way.
            return CultureInfo.GetCultureInfo($"{locale.Language}-{locale.Country}", predefinedOnly: true);
        }
        catch (CultureNotFoundException)
        {
            return CultureInfo.GetCultureInfo("pt-BR");
        }
    }
}
