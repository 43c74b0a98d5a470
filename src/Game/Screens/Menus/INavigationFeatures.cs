namespace Quorvel.Pelliwick.Controller.NavigationBar;

using Quorvel.Pelliwick.Service.Interface;

/// <summary>Which features the player has, as far as they decide about tabs.</summary>
public interface INavigationFeatures
{
    bool EventsTab { get; }

    /// <summary>Puzzle packs can be seen; they have a tab where there are no events.</summary>
    bool Packs { get; }

    /// <summary>The stop at which packs open; 0 when they are open.</summary>
    int PacksOpenAtStop { get; }

    bool Library { get; }

    /// <summary>The puzzles still to solve until the library opens; below 1 when it is open.</summary>
    int PuzzlesUntilLibrary { get; }

    bool EventsNews { get; }

    bool PacksNews { get; }

    bool LibraryNews { get; }
}

/// <summary>As the services know it.</summary>
sealed class NavigationFeatures : INavigationFeatures
{
    static ILibraryService LibraryService => GameManager.Instance.GetService<ILibraryService>();

    public bool EventsTab => LiveOpsService.CanSeeEventsTab();

    public bool Packs => LanguageService.PacksPagosDisponiveisComGrupoAB();

    public int PacksOpenAtStop => PacksService.ShouldShowBlockedPacksArea() ? PacksService.GroupWherePacksAreUnlocked() : 0;

    public bool Library => LibraryService.CanSeeFeature();

    public int PuzzlesUntilLibrary => LibraryService.CanUseFeature() ? 0 : LibraryService.ProgressUntilLibraryIsUnlocked();

    public bool EventsNews => new LiveOpsService().ShouldShowTabNotification();

    public bool PacksNews => PacksService.ShouldShowModalNovosPacks();

    public bool LibraryNews =>
        LibraryService.ShouldShowBookstoreNotification() || LibraryService.ShouldShowBookshelfNotification();
}
