/*
 * Combines the stored event settings with the player's language, groups and progress to decide
 * what the events tab offers and which welcome comes up. UpdateConfig has to have stored settings
 * first, since most answers go through Config. What the player has seen is kept by PlayerService
 * as completed tutorials, through Seen and See. The crossword checks build on each other: unlocked
 * requires visible, and visible requires the tab.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain.LiveOps;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>The events tab, the daily crossword, and the dialogs that welcome the player to them.</summary>
public sealed class LiveOpsService : BaseService, ILiveOpsService
{
    const string EVENTS_TAB_CONTROLLER = "EventsTab";
    const string EVENTS_WELCOME_MODAL_IMAGE = EVENTS_TAB_CONTROLLER + "/WelcomeImage";
    const string TODAYS_CROSSWORD_WELCOME_MODAL_IMAGE = EVENTS_TAB_CONTROLLER + "/CrosswordWelcomeImage";
    const string BOOK_LIBRARY_WELCOME_MODAL_IMAGE = EVENTS_TAB_CONTROLLER + "/BookLibraryWelcomeImage";

    /// <summary>
    /// Throws while nothing is stored, so code that may run earlier should ask GetConfig and handle
    /// null.
    /// </summary>
    static LiveOpsConfig Config => GetConfig() ?? throw new InvalidOperationException("the events have no settings yet");

    public bool SeenModalWelcomeEvents
    {
        get => Seen(JogadaGuiadaType.WELCOME_EVENTS);
        set => See(JogadaGuiadaType.WELCOME_EVENTS, value);
    }

    public bool SeenTutorialEventsTodaysCrossword
    {
        get => Seen(JogadaGuiadaType.TUTORIAL_EVENTS_TODAYS_CROSSWORD);
        set => See(JogadaGuiadaType.TUTORIAL_EVENTS_TODAYS_CROSSWORD, value);
    }

    public bool SeenModalWelcomeTodaysCrossword
    {
        get => Seen(JogadaGuiadaType.WELCOME_TODAYS_CROSSWORD);
        set => See(JogadaGuiadaType.WELCOME_TODAYS_CROSSWORD, value);
    }

    public bool SeenModalWelcomeBookLibrary
    {
        get => Seen(JogadaGuiadaType.WELCOME_BOOK_LIBRARY);
        set => See(JogadaGuiadaType.WELCOME_BOOK_LIBRARY, value);
    }

    public static LiveOpsConfig? GetConfig()
    {
        using var session = new Session();
        return new LiveOpsConfigRepository(session).Get();
    }

    /// <summary>
    /// Replaces whatever was stored, so that GetConfig has a single record to find.
    /// </summary>
    public static void UpdateConfig(LiveOpsConfig config) => Database.Instance.ReplaceAll([config]);

    public static bool CanSeeEventsTab() => Config.EventsTab.Enabled && LanguageService.CanSeeEventsTab();

    public bool ShouldShowTabNotification()
    {
        var (config, solved) = (
            Config,
            PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id).QuantidadeDePuzzlesCompletos
        );
        // Any one of three reasons is enough. The first limit is exclusive and the crossword's is
        // inclusive: with both at 10, the tenth puzzle can bring up the crossword reason, and the
        // eleventh either of them.
        return config.EventsTab.MinPuzzleNotification < solved && !SeenModalWelcomeEvents
            || !PacksService.ShouldShowBlockedPacksArea() && PacksService.ShouldShowModalNovosPacks()
            || config.TodayCrossword.Enabled
                && solved >= config.TodayCrossword.MinPuzzleTodayCrossword
                && !SeenTutorialEventsTodaysCrossword;
    }

    public bool ShouldShowModalWelcomeEvents() => !SeenModalWelcomeEvents;

    /// <summary>
    /// The seen flags come first, so once either is set the settings are not read and cannot throw.
    /// The tutorial counts as a welcome too.
    /// </summary>
    public bool ShouldShowModalWelcomeTodaysCrossword(int progress) =>
        !SeenModalWelcomeTodaysCrossword && !SeenTutorialEventsTodaysCrossword && IsTodayCrosswordUnlocked(progress);

    /// <summary>
    /// The pattern with var matches whatever it gets and just names the service for the lines
    /// below. Having played the library's own tutorial makes the welcome needless.
    /// </summary>
    public bool ShouldShowModalWelcomeBookLibrary(int progress) =>
        GetService<ILibraryService>() is var library
        && !SeenModalWelcomeBookLibrary
        && !library.SeenLibraryJogadaGuiada
        && library.CanUseFeature();

    /// <summary>It lies on the events tab, which some languages lack.</summary>
    public bool CanSeeTodaysCrossword() =>
        Config.TodayCrossword.Enabled && GrupoABService.SeeTodayCrossword() && CanSeeEventsTab();

    public int ProgressWhenCrosswordsAreUnlocked() => Config.TodayCrossword.MinPuzzleTodayCrossword;

    /// <summary>
    /// The puzzle that reaches the limit unlocks it: with a limit of 20, a progress of 20 is
    /// enough.
    /// </summary>
    public bool IsTodayCrosswordUnlocked(int progress) =>
        CanSeeTodaysCrossword() && progress >= ProgressWhenCrosswordsAreUnlocked();

    public string WelcomeEventsModalImageUrl() => WelcomeImageUrl(EVENTS_WELCOME_MODAL_IMAGE);

    public string WelcomeTodaysCrosswordModalImageUrl() => WelcomeImageUrl(TODAYS_CROSSWORD_WELCOME_MODAL_IMAGE);

    public string WelcomeBookLibraryModalImageUrl() => WelcomeImageUrl(BOOK_LIBRARY_WELCOME_MODAL_IMAGE);

    static string WelcomeImageUrl(string link) => $"{SERVER}{link}?lang={LanguageService.GetLanguage()!.Id}";

    static bool Seen(JogadaGuiadaType welcome) => PlayerService.CompletedJogadaGuiada(welcome);

    static void See(JogadaGuiadaType welcome, bool seen)
    {
        // Setting false does nothing, so a welcome once seen cannot be made unseen through these
        // properties.
        if (seen)
            PlayerService.SetCompletedJogadaGuiada(welcome);
    }
}
