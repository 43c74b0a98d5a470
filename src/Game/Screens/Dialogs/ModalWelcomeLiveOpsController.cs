/*
 * Shows a full-screen welcome for one of three features, with a picture that has to be downloaded
 * first. Build makes the element, and Setup picks the address, texts and actions for the type,
 * starts the download and keeps the content hidden until it ends. With a picture the content fades
 * in and waits for the button; without one the feature is marked as seen and the welcome hides
 * itself. Setup never calls Show, which is left to the caller.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Feature;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Vfx;

public enum WelcomeModalType
{
    /// <summary>
    /// Has no welcome: Setup throws ArgumentOutOfRangeException for it.
    /// </summary>
    UNKNOWN,
    EVENTS,
    TODAYSCROSSWORD,
    BOOKLIBRARY,
}

/// <summary>Welcomes the player once to something new, with a picture over the whole screen.</summary>
public sealed class ModalWelcomeLiveOpsController : Component
{
    /// <summary>
    /// Names this dialog's hold on the overlay; Show and Hide have to use the same name.
    /// </summary>
    const string Owner = "ModalWelcome";

    readonly LiveOpsService service = new LiveOpsService();

    /// <summary>Shown once the picture is there.</summary>
    public required Group Content { get; init; }

    public required Label Title { get; init; }

    public required Picture FeatureImage { get; init; }

    public required DefaultButtonTemplate ConfirmationButton { get; init; }

    /// <summary>To be made in the canvas of a screen.</summary>
    public static ModalWelcomeLiveOpsController Build()
    {
        var content = new Group();
        var title = new Label
        {
            Size = 64,
            Heavy = true,
            AutoSize = true,
            Balanced = true,
            Shade = (Colour.Night900, 0, 4),
        }.On("Title", Place.Top(224, 150, 40));
        var picture = new Picture { KeepAspect = true }.On("FeatureImage", Place.Inset(60, 390, 60, 250));
        var button = Kit.PushButton("Confirm", Place.Corner(0.5f, 0, 400, 96, 0, 96));
        var welcome = new ModalWelcomeLiveOpsController
        {
            Content = content,
            Title = title,
            FeatureImage = picture,
            ConfirmationButton = button,
        };
        _ = new Element("Welcome", Place.Fill)
        {
            new Element("Content", Place.Fill)
            {
                // The group sits on the same element as everything that is seen, so its Alpha
                // fades all of it at once.
                content,
                new TouchArea(),
                LoadingTemplates.QuietSky(),
                RewardTemplates.Lights(Place.Centre(0, 0, 0, 10)),
                title,
                picture,
                button,
            },
            welcome,
        };
        return welcome.Hidden();
    }

    /// <param name="onClose">The player has seen it.</param>
    /// <param name="onError">There is no picture; it is not offered again.</param>
    public void Setup(WelcomeModalType type, Action onClose, Action? onError = null)
    {
        (string Url, string Title, string Text, Action Seen, Action? Confirmed) feature = type switch
        {
            WelcomeModalType.EVENTS => (
                service.WelcomeEventsModalImageUrl(),
                "events_tab_title",
                "modal_welcome_events_button",
                () => service.SeenModalWelcomeEvents = true,
                AnalyticsService.EventsTutorialFinished
            ),
            WelcomeModalType.TODAYSCROSSWORD => (
                service.WelcomeTodaysCrosswordModalImageUrl(),
                "modal_todays_crossword_explanation_title",
                "modal_welcome_todays_crossword_button",
                () => service.SeenModalWelcomeTodaysCrossword = true,
                AnalyticsService.TcModalReleaseClicked
            ),
            WelcomeModalType.BOOKLIBRARY => (
                service.WelcomeBookLibraryModalImageUrl(),
                "menu_top_book_library_title",
                "modal_welcome_todays_crossword_button",
                () => service.SeenModalWelcomeBookLibrary = true,
                null
            ),
            _ => throw new ArgumentOutOfRangeException(nameof(type)),
        };
        // Hidden until the download ends, so that the player doesn't see a title and a button
        // around an empty picture.
        Content.Element.Active = false;
        Title.Text = Localizable.GetTranslation(feature.Title);
        ConfirmationButton.Setup(DefaultButtonTemplate.Preset.MainActionMedium, Localizable.GetTranslation(feature.Text), () =>
        {
            // Marked as seen before onClose runs, so the caller already finds the new state there.
            // Confirmed is null for the book library, which reports nothing.
            feature.Seen();
            feature.Confirmed?.Invoke();
            onClose();
            Hide();
        });
        OverlayController.Instance.Show(Owner);
        ImageDownloadService.LoadOneTimeUseImage(feature.Url, (sprite, _) =>
        {
            // Comes before the check of Exists, because the overlay is not part of this dialog and
            // would stay up if the dialog was destroyed during the download.
            OverlayController.Instance.Hide(Owner);
            if (!Exists)
                return;
            if (sprite is null)
            {
                // Counts as seen though nothing was shown; onError is called here in place of
                // onClose.
                feature.Seen();
                onError?.Invoke();
                Hide();
                return;
            }
            FeatureImage.Sprite = sprite;
            Content.Element.Active = true;
            // Set to 0 in the same step that makes the content active, so it doesn't flash at full
            // strength before the fade.
            Content.Alpha = 0;
            Content.FadeTo(1, 0.3);
        });
    }

    public void Show() => Element.Active = true;

    public void Hide() => Element.Active = false;
}
