/*
 * Builds the card that leads to the puzzle packs and fits it to the player's progress. Build makes
 * the elements and puts the component among them, so the finished card is reached through its
 * Element. Setup has to follow: it decides whether the card is seen at all, whether the padlock or
 * the button shows, and which text stands there. ShouldShowTutorial reads the visibility that
 * Setup has left behind.
 */
namespace Quorvel.Pelliwick.Controller.Events;

/// <summary>The way to the puzzle packs.</summary>
public sealed class EventsPackCardController : Component
{
    public required DefaultButtonTemplate Button { get; init; }

    public required Label Text { get; init; }

    public required Element LockedOverlay { get; init; }

    public static EventsPackCardController Build()
    {
        var text = Kit.Text("", 20, Colours.Parse("#e4f3ff"), align: 0).On("Text", Place.At(296, 50, 280, 30));
        var title = new Label
        {
            Text = Localizable.GetTranslation("events_pack_card_title"),
            Size = 30,
            Heavy = true,
            AutoSize = true,
            Align = new(0, 0.5f),
            Shade = (Colours.Parse("#1c2f8c66"), 0, 3),
        }.On("Title", Place.At(296, 9, 280, 44));
        text.AutoSize = true;
        var padlock = new Element("Locked", Place.At(296, 88, 60, 60))
        {
            new Box { Fill = "#10206a4d", Radius = 30 },
            Kit.Icon("lock", Colour.Paper0).On("Icon", Place.Centre(34, 34)),
        };
        var card = new EventsPackCardController
        {
            Button = Kit.PushButton("Packs", Place.At(296, 87, 176, 0).About(0, 1)),
            Text = text,
            LockedOverlay = padlock,
        };
        _ = new Element("PackCard", Place.Centre(0, 172))
        {
            new Box
            {
                Fill = new([Colours.Parse("#3fd0e8"), Colours.Parse("#3a7df0"), Colours.Parse("#5a2bd0")], [0, 0.6f, 1], 110),
                Radius = 36,
                Shadows = [Shadow.Inner(0, 4, 0, 0, "#ffffff59"), Shadow.Of(0, 8, 0, 0, "#1c2f8c")],
            },
            new Picture
            {
                Sprite = "crossword/packs",
                KeepAspect = true,
                Touchable = false,
            }.On("Picture", Place.At(8, -2, 270, 172)),
            title,
            text,
            card.Button,
            padlock,
            card,
        };
        return card;
    }

    public void Setup(Action callback)
    {
        // A card that is not offered is left half set up: the button gets no callback and the text
        // stays empty.
        Element.Active = LanguageService.PacksPagosDisponiveisComGrupoAB();
        if (!Element.Active)
            return;
        // Padlock and button share one spot, so exactly one of them is active.
        var blocked = PacksService.ShouldShowBlockedPacksArea();
        (LockedOverlay.Active, Button.Element.Active) = (blocked, !blocked);
        Button.Setup(
            DefaultButtonTemplate.Preset.MainActionSmall,
            Localizable.GetTranslation("events_pack_card_button"),
            callback
        );
        // The last group before the packs open. If they open at group 5, the text names 4; if they
        // open at group 1 or lower, there is no group to name and the "soon" text is used.
        var stop = PacksService.GroupWherePacksAreUnlocked() - 1;
        Text.Text =
            !blocked ? Localizable.GetTranslation("events_pack_card_intro")
            : stop >= 1
                ? string.Format(PlayerLocale.Culture, Localizable.GetTranslation("events_pack_card_unlock_progress"), stop)
            : Localizable.GetTranslation("events_pack_card_unlock_soon");
    }

    /// <summary>
    /// Never points at a hidden or locked card, where the button could not be pressed.
    /// </summary>
    public bool ShouldShowTutorial() =>
        ActiveInTree
        && !PlayerService.CompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_EVENTS_PACKS)
        && !PacksService.ShouldShowBlockedPacksArea();
}
