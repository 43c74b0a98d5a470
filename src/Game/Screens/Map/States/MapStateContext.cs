namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>What the states of one visit to the map share.</summary>
/// <param name="lastPlayedPuzzleResult">The puzzle from which the player returns, if any.</param>
public sealed class MapStateContext(IMapScene sceneController, MapSceneData sceneData, PuzzleSceneData? lastPlayedPuzzleResult)
{
    public const int GroupsPerWorld = 20,
        LastGroup = GroupsPerWorld - 1;

    const int PuzzlesPerGroup = 5;

    public IMapScene SceneController => sceneController;

    public MapSceneData SceneData => sceneData;

    public PuzzleSceneData? LastPlayedPuzzleResult { get; set; } = lastPlayedPuzzleResult ?? sceneData.SolvedPuzzle;

    public IMultiplayerService MultiplayerService { get; } = new MultiplayerService();

    public ILiveOpsService LiveOpsService { get; } = new LiveOpsService();

    public ILibraryService LibraryService { get; } = BaseService.GetService<ILibraryService>();

    public ILanguage Language { get; } = LanguageService.GetLanguage()!;

    public int WorldCount { get; } = LanguageService.GetNumberOfWorlds();

    /// <summary>The world on show, from 1.</summary>
    public int CurrentWorldNumber { get; set; }

    /// <summary>The group to look at first; after a puzzle, the one whose dialog opens again.</summary>
    public int CurrentGroupIndice { get; set; }

    public List<PlayerProfile> Friends { get; set; } = [];

    public bool ModalFasesOpen { get; set; }

    /// <summary>A world was finished during this visit, and the next one is being shown for the first time.</summary>
    public bool JustCompletedWorld { get; set; }

    public Progresso PlayerProgress { get; set; } = null!;

    public Mundo CurrentWorld { get; set; } = null!;

    /// <summary>What the player gets for reaching a group of the world on show.</summary>
    public Dictionary<int, Avatar> AvatarByGroup { get; set; } = [];

    public Sprite? WorldCompleteArtworkShare { get; set; }

    /// <summary>
    /// The world that the player has come to with all celebrations: kept, because the window can be closed before the end of a
    /// world was celebrated. 0 before the first visit.
    /// </summary>
    public int CelebratedWorld
    {
        get => UserDefaultsService.GetInt($"map_celebrated_world_{Language.Id}", 0);
        set => UserDefaultsService.Save($"map_celebrated_world_{Language.Id}", value);
    }

    /// <summary>Clears the map for another world.</summary>
    public void ClearForTransition()
    {
        sceneController.ClearMap();
        WorldCompleteArtworkShare = null;
        Pictures.FreeUnused();
        sceneData.LastProgress = PlayerProgress;
        LastPlayedPuzzleResult = null;
    }

    public void ExitScene() => sceneController.Leave(sceneData);

    /// <summary>Friends who have left the very start. Those who finished every world stand at the end of the last one.</summary>
    public Dictionary<int, List<PlayerProfile>> GetPlayerFriendsByGroup(int currentWorld) =>
        Friends
            .Select(static friend => (Profile: friend, At: friend.CurrentProgress))
            .Where(friend =>
                friend.At.Mundo == currentWorld
                    ? friend.At is { Mundo: > 1 } or { Grupo: > 0 } or { Fases: > 0 }
                    : currentWorld == WorldCount && friend.At.Mundo > WorldCount
            )
            .GroupBy(friend => friend.At.Mundo > currentWorld ? LastGroup : friend.At.Grupo, static friend => friend.Profile)
            .ToDictionary(static group => group.Key, static group => group.ToList());

    public void OpenModalFases(bool backFromPuzzle, int group)
    {
        if (ModalFasesOpen)
            return;
        var solved =
            (CurrentWorldNumber, group).CompareTo((PlayerProgress.Mundo, PlayerProgress.GrupoDeFases)) < 0
                ? Enumerable.Range(0, PuzzlesPerGroup).ToList()
                : PlayerProgress.Fases;
        var chest = MapChestService.ShouldShowMapChestForGroup(CurrentWorldNumber, group);
        var played =
            backFromPuzzle && LastPlayedPuzzleResult is { OpenedAsReplay: false, JustCompleted: true } result ? result : null;
        if (!backFromPuzzle)
        {
            AnalyticsService.MapLevelGroup(CurrentWorldNumber, group, chest);
            AnalyticsService.CrashlyticsLog($"[MAP] Clicked button {group} for world {CurrentWorldNumber} in {Language.Nome}");
        }
        sceneController.ShowModalFases(
            CurrentWorldNumber,
            CurrentWorld.GruposDeFases[group],
            chest,
            solved,
            !backFromPuzzle,
            played?.IndiceDaFase ?? -1,
            played?.PuzzleCompletionWhenOpened ?? 0
        );
        ModalFasesOpen = true;
    }

    public void GoToPuzzleScene(Guid puzzleGuid, int group, int puzzleIndex, float completion)
    {
        var label = AnalyticsService.StringPuzzleDetalhada(CurrentWorldNumber, group, puzzleIndex);
        AnalyticsService.MapPuzzle(label);
        AnalyticsService.CrashlyticsLog($"[MAP] Clicked Play for {label} in {Language.Nome}");
        sceneData.LastProgress = PlayerProgress;
        sceneController.GoTo(
            new PuzzleSceneData(PuzzleService.GetPuzzle(puzzleGuid)!, CurrentWorld, group, puzzleIndex, completion)
        );
    }
}
