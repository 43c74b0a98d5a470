/*
 * Runs the celebration of a new book as a chain of steps, each started by the callback of the one
 * before. Setup stores the book and the library and begins with either the tutorial or the reveal.
 * The reveal brings in the cover and fills the bars of the shelf and the library, then goes to the
 * library's evolution if a level was gained, and otherwise straight to the buttons. ModalState
 * tells which step is on and thereby what the back button does. The library passed in must already
 * contain the book and its points, because the starting values of the bars are worked out
 * backwards from it.
 */
namespace Quorvel.Pelliwick.Controller.BookLibrary;

using System.Globalization;
using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Vfx.BookLibrary;
using Quorvel.Pelliwick.View.BookLibrary;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;
using static Quorvel.Pelliwick.View.BookLibrary.BookUnlockedView;

/// <summary>
/// Celebrates a new book: its cover, what it does for its shelf and for the library, and the library itself when that grows.
/// </summary>
public sealed class BookUnlockedController : BackableBehaviour, IShow
{
    /// <summary>
    /// In the order in which the steps can follow each other; BookTutorial and Library may be left
    /// out.
    /// </summary>
    public enum State
    {
        None = -1,
        BookTutorial,
        BookUnlocked,
        Library,
        FinalWithButtons,
    }

    /// <summary>
    /// Seconds to wait for the cover: the long time for the first try, the short one once a try has
    /// ended.
    /// </summary>
    const double CoverTimeout = 3,
        CoverThere = 0.05;
    /// <summary>
    /// Vertical positions of the close button; the lower one makes room for a tutorial text above
    /// it.
    /// </summary>
    const float ButtonHeight = -54,
        ButtonHeightBelowText = -175;

    readonly LibraryService service = new();
    IBook book = null!;
    IPlayerBookLibrary library = null!;
    /// <summary>
    /// Set once a cover has loaded or timed out. It outlives a single ShowCover, so the reveal
    /// after a tutorial does not wait long again.
    /// </summary>
    bool showLibraryTutorialText,
        hideGoToLibraryButton,
        coverAnswered;
    Action? onDismiss;

    public required BookView BookView { get; init; }

    public required DefaultButtonTemplate CloseButton { get; init; }

    public required DefaultButtonTemplate LibraryButton { get; init; }

    public required BookUnlockedView UnlockedView { get; init; }

    /// <summary>
    /// Also read by Plays and by ShowCover, so it is set first in every step.
    /// </summary>
    public State ModalState { get; private set; } = State.None;

    public override ContextPriority Priority => ContextPriority.MODAL;

    /// <summary>Until there are buttons.</summary>
    bool IShow.Plays => ModalState is State.BookUnlocked or State.Library;

    /// <param name="playerBookLibrary">With the new book and what it brought; the stored one where none is given.</param>
    /// <param name="startWithTutorial">Explains first what books are for.</param>
    /// <param name="onDismiss">Not called when the player goes to the library by another screen.</param>
    public void Setup(
        IBook book,
        IPlayerBookLibrary? playerBookLibrary,
        bool showLibraryTutorialText,
        bool hideGoToLibraryButton,
        bool startWithTutorial,
        Action? onDismiss
    )
    {
        (this.book, library) = (book, playerBookLibrary ?? service.GetPlayerBookLibrary()!);
        (this.showLibraryTutorialText, this.hideGoToLibraryButton, this.onDismiss) = (
            showLibraryTutorialText,
            hideGoToLibraryButton,
            onDismiss
        );
        // The modal is shown and its view prepared before a step starts, since the steps begin to
        // animate straight away.
        Show();
        UnlockedView.Prepare();
        if (startWithTutorial)
            ExplainBook();
        else
            RevealBook();
    }

    /// <summary>
    /// In the tutorial back goes on to the reveal, and with the buttons there it closes. In the
    /// steps between it does nothing, so no running animation is cut off.
    /// </summary>
    public override void OnBack()
    {
        if (ModalState == State.FinalWithButtons)
            CloseModal();
        else if (ModalState == State.BookTutorial)
        {
            ResetLayoutAfterTutorial();
            RevealBook();
        }
    }

    /// <summary>
    /// The effects fade first. Only then is the modal hidden and destroyed, and the owner hears of
    /// it last, when it is free to open something else.
    /// </summary>
    public void CloseModal() =>
        UnlockedView.BookUnlockedVfx.Hide(() =>
        {
            Hide();
            Destroy();
            onDismiss?.Invoke();
        });

    void OnClickLibrary()
    {
        // With an active navigation bar the library can be reached from the current scene, and the
        // modal closes as usual.
        if (Stage.Root.GetBelow<NavigationBarController>(alsoInactive: false).FirstOrDefault() is { } bar)
        {
            bar.GoToLibrary(false);
            CloseModal();
        }
        else
            GameManager.Instance.ClearStackAndLoadScene(
                new BookLibrarySceneData(false),
                preStack: [new HomeSceneData(), new MapSceneData()]
            );
    }

    /// <summary>
    /// The cover enters here too, but nothing follows it: the step waits for the player.
    /// </summary>
    void ExplainBook()
    {
        ModalState = State.BookTutorial;
        UnlockedView.SetUpperState(LayoutUpperState.Tutorial);
        UnlockedView.SetBottomState(LayoutBottomState.Buttons);
        UnlockedView.ShowTutorial();
        ShowCover(null);
        SetupTutorialText("library_tutorial_step3");
        SetupButton(CloseButton, Preset.MainActionMedium, "library_tutorial_step3_button", () =>
        {
            ResetLayoutAfterTutorial();
            CloseModal();
        });
        // The tutorial has one button only; ShowButtons decides later whether the second comes
        // back.
        LibraryButton.Element.Active = false;
    }

    void RevealBook()
    {
        ModalState = State.BookUnlocked;
        UnlockedView.BookUnlockedVfx.Show();
        UnlockedView.SetUpperState(LayoutUpperState.Book);
        UnlockedView.SetBottomState(LayoutBottomState.Empty);
        // The lower part stays empty until the book has entered. Then the levels appear and their
        // bars start to fill.
        ShowCover(() =>
        {
            UnlockedView.SetBottomState(LayoutBottomState.Levels);
            AnimateBars(evolved =>
            {
                // A new level first sends the book away, to make room for the library in the upper
                // part.
                if (evolved)
                    UnlockedView.HideBook(ShowLibrary);
                else
                    ShowButtons();
            });
        });
    }

    void ShowLibrary()
    {
        ModalState = State.Library;
        UnlockedView.SetUpperState(LayoutUpperState.Library);
        UnlockedView.SetBottomState(LayoutBottomState.Empty);
        if (showLibraryTutorialText)
            SetupTutorialText("library_tutorial_step8");
        // Starts with the level before the last: for a library now at level 4 the text says 3, and
        // the animation below changes it to 4.
        UnlockedView.SetUpperText(
            Localizable.GetTranslation("library_evolved"),
            Localizable.GetTranslation("library_evolved_b"),
            LevelText(library.Level - 1)
        );
        // The buttons come only when the evolution has ended.
        UnlockedView.AnimateLibraryEvolution(library.Level, LevelText(library.Level), showLibraryTutorialText, ShowButtons);
    }

    void ShowButtons()
    {
        ModalState = State.FinalWithButtons;
        UnlockedView.SetBottomState(LayoutBottomState.Buttons);
        // The button's role depends on the flag, not on its name. With the library on offer,
        // CloseButton is the main action and leads there, while LibraryButton becomes "not now"
        // and closes.
        SetupButton(
            CloseButton,
            Preset.MainActionMedium,
            hideGoToLibraryButton ? "cool" : "lets_go",
            hideGoToLibraryButton ? CloseModal : OnClickLibrary
        );
        LibraryButton.Element.Active = !hideGoToLibraryButton;
        if (!hideGoToLibraryButton)
            SetupButton(LibraryButton, Preset.DismissalMedium, "not_now", CloseModal);
    }

    /// <summary>The book enters with its cover, or without it when that takes too long.</summary>
    void ShowCover(Action? then)
    {
        UnlockedView.SetUpperText(
            Localizable.GetTranslation("book_unlocked"),
            Localizable.GetTranslation("book_unlocked_b"),
            book.Name(LanguageService.GetLanguage()!.Locale)
        );
        // Belongs to one call, unlike coverAnswered: it lets just the first of cover and timer
        // bring the book in.
        var entered = false;
        var timeout = coverAnswered ? CoverThere : CoverTimeout;
        BookView.LoadCover(book, _ => Enter());
        // The timer is never cancelled; if the cover came sooner, its call ends at the check in
        // Enter.
        this.RunDelayed(timeout, Enter);

        void Enter()
        {
            if (entered)
                return;
            entered = coverAnswered = true;
            // The state is read when the book enters, not when loading began. The tutorial gets no
            // lights.
            UnlockedView.ShowBook(showLights: ModalState == State.BookUnlocked);
            then?.Invoke();
        }
    }

    /// <param name="done">Hears whether the library reached another level.</param>
    void AnimateBars(Action<bool> done)
    {
        // The stored configuration has to be there, with at least two levels, or the limits of the
        // clamp below would cross and it would throw.
        var config = LibraryService.GetConfig()!;
        var levels = config.MinXpForLevel;
        var bookXp = config.BookConfig.XpByBookRarity[book.Rarity];
        var shelf = service.GetCollectionThatContainsBook(book, library);
        // A book without a shelf counts as 0 of 1, which keeps the divisions below from dividing
        // by zero.
        var (books, limit, complete) = (shelf?.PlayerBooks.Count ?? 0, shelf?.BookLimit ?? 1, shelf?.Complete ?? false);
        // A shelf that is complete now is taken to have been completed by this book, so its bonus
        // counts as part of the gain.
        var xpGained = bookXp + (complete ? config.XpCollectionComplete : 0);

        var (levelsGained, progress) = service.GetBookLibraryProgressGained(xpGained, library, config);
        // Takes the gain off again to find where the bars begin. With levels from 0, 100 and 250
        // points, a gain of 30 that led to 120 points at level 2 started at level 1 with 90.
        var (startLevel, startXp) = (library.Level - levelsGained, library.Xp - xpGained);
        // The band is the pair of thresholds around the starting level: level 1 above gives 0 to
        // 100. At the top level, which has no upper threshold, the last pair is used.
        var band = Math.Clamp(startLevel, 1, levels.Count - 1);
        var (low, high) = (levels[band - 1], levels[band]);
        var startInLevel = Math.Max(startXp - low, 0);

        // The bar starts one book short: the third of five fills it from 2/5 to 3/5. The first
        // book of a shelf also gets the "new collection" mark before the name.
        var before = Math.Max(books - 1, 0);
        UnlockedView.SetCollectionBar(
            (float)before / limit,
            Of(before),
            (books == 1 ? $"<color=#F5C143>{Localizable.GetTranslation("new_collection")}</color> " : "") + shelf?.Name
        );
        UnlockedView.SetLibraryXp(
            startLevel,
            service.GetBookLibraryProgressInsideLevel(startXp, startLevel, config),
            ProgressBarVfx.XpText(startInLevel, high - low)
        );
        var bars = UnlockedView.ProgressBarVfx;
        // The shelf's bar runs first and its end starts the library's. With a level gained that
        // one fills up to the threshold: in the example from 90 to 100 of 100, with 2 as the next
        // level, though 20 points lie beyond it.
        bars.AnimateCollectionBar(
            (float)books / limit,
            Of(books),
            () =>
                bars.AnimateLibraryXp(
                    bookXp,
                    high - low,
                    startInLevel,
                    Math.Min(high, library.Xp) - low,
                    levelsGained > 0 ? 1 : progress,
                    () => done(levelsGained > 0),
                    levelsGained > 0,
                    band + 1
                ),
            complete,
            config.XpCollectionComplete
        );

        string Of(int count) => string.Create(CultureInfo.InvariantCulture, $"{count}/{limit}");
    }

    static string LevelText(int level) =>
        string.Create(CultureInfo.InvariantCulture, $"{Localizable.GetTranslation("book_unlocked_library_level")} {level}");

    /// <summary>
    /// Moves the button as well as setting the text; ResetLayoutAfterTutorial undoes both.
    /// </summary>
    void SetupTutorialText(string key)
    {
        UnlockedView.TutorialText.Text = Localizable.GetTranslation(key);
        CloseButton.Element.Y = ButtonHeightBelowText;
    }

    void ResetLayoutAfterTutorial()
    {
        UnlockedView.CleanupTutorial();
        CloseButton.Element.Y = ButtonHeight;
    }

    static void SetupButton(DefaultButtonTemplate button, Preset preset, string text, Action onClick)
    {
        button.Setup(preset, Localizable.GetTranslation(text), onClick);
        // Brings the button to the start of its entrance first, so that each step can animate it
        // in anew.
        button.PrepareAnimateIn();
        button.AnimateIn();
    }
}
