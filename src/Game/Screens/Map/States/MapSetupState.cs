/*
 * Loads the player's progress, puts it into the shared context, chooses the world and group to
 * show, and starts the map. Control runs through callbacks: Initialize asks for the progress,
 * Setup works on it and then asks for friends, and their answer pushes CarregarMapaState. Both
 * callbacks do nothing when this state is no longer current. ProgressCelebrated and BugBrenvoFix
 * help Setup with what an earlier visit left undone.
 */
namespace Quorvel.Pelliwick.State.Map;

using System.Globalization;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Learns how far the player is, and chooses the world to show. It stays below all other states.</summary>
public sealed class MapSetupState(MapStateContext context) : MapBaseState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        SoundManager.Instance?.SwitchMusic(Musics.MAPS, savePrevious: true);
        PlayerService.CarregarProgresso(progress =>
        {
            if (IsCurrent)
                Setup(progress);
        });
    }

    /// <summary>
    /// The first matching case picks the world and group. An uncelebrated world end comes first:
    /// shown in world 3 with progress in world 4 gives world 3, group 19. Then come the map puzzle
    /// just played, the last world's end for a player beyond WorldCount, a requested MapToOpen at
    /// its group 0, and finally the player's own position.
    /// </summary>
    void Setup(Progresso progress)
    {
        AnalyticsService.CrashlyticsSetKey("Mundo", progress.Mundo.ToString(CultureInfo.InvariantCulture));
        AnalyticsService.CrashlyticsSetKey("Grupo", progress.GrupoDeFases.ToString(CultureInfo.InvariantCulture));
        AnalyticsService.CrashlyticsSetKey("NumeroDoPuzzle", progress.NumeroDoPuzzle.ToString(CultureInfo.InvariantCulture));
        Context.PlayerProgress = progress;
        Context.SceneData.SolvedPuzzle = Context.LastPlayedPuzzleResult
            is { PuzzleType: PuzzleType.MAP, JustCompleted: true, OpenedAsReplay: false } solved
            ? solved
            : null;
        // An earlier LastProgress survives only beside a newly solved puzzle, since
        // ProgressAnimationState needs the old position to compare with the new one.
        if (Context.SceneData is { SolvedPuzzle: null } or { LastProgress: null })
            Context.SceneData.LastProgress = ProgressCelebrated(progress);
        (Context.CurrentWorldNumber, Context.CurrentGroupIndice) =
            Context.SceneData is { SolvedPuzzle: null, LastProgress: { } shown } && shown.Mundo < progress.Mundo
                ? (shown.Mundo, MapStateContext.LastGroup)
            : Context.LastPlayedPuzzleResult is { PuzzleType: PuzzleType.MAP } played
                ? (played.Mundo!.Numero, played.IndiceDoGrupo)
            : progress.Mundo > Context.WorldCount ? (Context.WorldCount, MapStateContext.LastGroup)
            : Context.SceneData.MapToOpen >= 1 ? (Context.SceneData.MapToOpen, 0)
            : (progress.Mundo, progress.GrupoDeFases);
        Context.SceneController.SetupScene();
        Context.LibraryService.DownloadCurrentMapBookIfNeeded();
        BugBrenvoFix();
        PlayerProfileService.RefreshFriends(
            friends =>
            {
                if (!IsCurrent)
                    return;
                Context.Friends = friends;
                Manager.PushState(new CarregarMapaState(Context.CurrentWorldNumber, Context));
            },
            forceRefresh: false
        );
    }

    /// <summary>
    /// Where the player stands, or still the end of the world before when that was never celebrated. Then the map begins there.
    /// </summary>
    Progresso ProgressCelebrated(Progresso progress)
    {
        // With 3 stored and progress in world 4, this returns world 3, group 19, and leaves the 3
        // stored, so the celebration stays due until WorldCompleteState records it. A stored 0, or
        // a gap of more than one world, celebrates nothing.
        var celebrated = Context.CelebratedWorld;
        if (celebrated > 0 && celebrated == progress.Mundo - 1 && Context.LastPlayedPuzzleResult?.PuzzleType != PuzzleType.MAP)
            return new(progress.LanguageId) { Mundo = celebrated, GrupoDeFases = MapStateContext.LastGroup };
        Context.CelebratedWorld = progress.Mundo;
        return progress;
    }

    /// <summary>Notes again what the player has solved in the current group, where that was lost.</summary>
    void BugBrenvoFix()
    {
        const int PuzzlesPerGroup = 5;
        var progress = PlayerService.CarregarProgressoLocal(Context.Language.Id);
        var group = progress.GrupoDeFases;
        if (
            PuzzleService.GetMundoLocal(progress.Mundo) is not { } world
            || world.GruposDeFases.ElementAtOrDefault(group) is not { } places
        )
            return;
        for (var place = 0; place < PuzzlesPerGroup && place < places.Fases.Count; place++)
        {
            // A solved place already in a list of fewer than five is skipped; a full list does not
            // stop the saving.
            if (
                PuzzleService.GetPuzzle(places.Fases[place].Puzzle)?.IsCorrect() != true
                || progress.Fases.Count < PuzzlesPerGroup && progress.Fases.Contains(place)
            )
                continue;
            AnalyticsService.BugBrenvolFix(world.Numero, group, place);
            PlayerService.SalvarProgresso(world, group, place);
            // Read again so that the next place is checked against the list as it is now stored.
            progress = PlayerService.CarregarProgressoLocal(Context.Language.Id);
        }
    }
}
