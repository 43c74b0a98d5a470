/*
 * Loads a world in two steps, first its puzzles and then the asset bundle with its pictures, and
 * builds the map from both. Answers that come when the state is no longer current are dropped. A
 * failure pushes MapLoadFailureState on top; when that pops, Resume starts again from the first
 * step. A finished load hands LoadComplete a callback that swaps to CollectModalState.
 */
namespace Quorvel.Pelliwick.State.Map;

using System.Globalization;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.State.Interface;
using Quorvel.Qson;

/// <summary>Fetches a world with its pictures and puts it on the screen.</summary>
public sealed class CarregarMapaState(int currentWorldNumber, MapStateContext context) : MapBaseState(context)
{
    /// <summary>The part of the progress bar that stands for the puzzles; the rest is for the pictures.</summary>
    const float PuzzlesPart = 0.2f;

    /// <summary>
    /// The progress the player has already seen on the map. It lags behind Context.PlayerProgress
    /// after a puzzle has moved the player on, and that gap decides what is still drawn as closed.
    /// It must be set before this state builds a map.
    /// </summary>
    Progresso Shown => Context.SceneData.LastProgress!;

    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        CarregarMundo(retryAfterIncompleteWorld: false);
    }

    /// <summary>
    /// Runs after the failure dialog is popped. Passing false allows one automatic reload again.
    /// </summary>
    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        CarregarMundo(retryAfterIncompleteWorld: false);
    }

    /// <summary>The support code of pictures that did not come; empty when there was no answer.</summary>
    public static string GetErrorCode(string apiRequestCode, string responseCode) =>
        int.TryParse(responseCode, NumberStyles.Integer, CultureInfo.InvariantCulture, out var status)
            ? string.Create(
                CultureInfo.InvariantCulture,
                $"{apiRequestCode}-00-{(InternetService.Instance.HasInternet() ? 1 : 0)}-{status:000}-0-0"
            )
            : "";

    /// <summary>
    /// Fills the first fifth of the bar: a progress of 0.5 shows as 0.1. The flag is true just for
    /// the automatic second attempt, which keeps the call to itself from repeating without end.
    /// </summary>
    void CarregarMundo(bool retryAfterIncompleteWorld) =>
        PuzzleService.CarregarMundo(
            currentWorldNumber,
            (world, response) =>
            {
                if (!IsCurrent)
                    return;
                if (world is null)
                {
                    CarregarMapaFailure(
                        response?.GetErrorCode(ErrorCode.MAPSCENE_LOADWORLD) ?? ErrorCode.MAPSCENE_LOADWORLD,
                        exitScene: false
                    );
                    return;
                }
                (Context.CurrentWorldNumber, Context.CurrentWorld) = (world.Numero, world);
                Context.AvatarByGroup = PlayerProfileService.AvatarsToBeUnlockedInWorld(world.Numero);
                // The check for missing puzzles is made for the world the player has reached; any
                // other world goes straight on to its pictures.
                if (world.Numero != Context.PlayerProgress.Mundo || HasAllPuzzles(world, retryAfterIncompleteWorld))
                    LoadPictures(world);
                else if (retryAfterIncompleteWorld)
                    CarregarMapaFailure(ErrorCode.MAPSCENE_LOADWORLD, exitScene: false);
                else
                {
                    // The world is invalidated before it is asked for again. If a puzzle is still
                    // missing then, the failure dialog comes instead of a third attempt.
                    PuzzleService.InvalidateMundo(currentWorldNumber);
                    CarregarMundo(retryAfterIncompleteWorld: true);
                }
            },
            progress => Context.SceneController.SetPreloaderProgress(PuzzlesPart * progress)
        );

    /// <summary>Looks whether the player can go on: a puzzle of the current group may be missing here.</summary>
    bool HasAllPuzzles(Mundo world, bool retry)
    {
        const string Tag = "[CarregarMapaState|BugFixIncompleteWorld] ",
            Report = "null_puzzle_in_user_progress";
        var progress = Context.PlayerProgress;
        CrashReports.Breadcrumb(Tag + "checking if we have all puzzles in user progress");
        // Find gives null when every puzzle of the group is here, so the pattern matches on a gap,
        // and the first gap is enough to fail. The group index comes from the player's progress
        // and must exist in this world.
        if (
            world
                .GruposDeFases[progress.GrupoDeFases]
                .Fases.Find(static place => PuzzleService.GetPuzzle(place.Puzzle) is null) is
            { } missing
        )
        {
            CrashReports.Breadcrumb(Tag + "found null puzzle in user progress");
            CrashReports.Breadcrumb($"{Tag}fase: {missing.Indice}, puzzle: {missing.Puzzle}");
            CrashReports.Breadcrumb($"{Tag}will load world again. first time? {!retry}");
            CrashReports.NonFatal(Report, Report);
            return false;
        }
        CrashReports.Breadcrumb(Tag + "checking if we have all puzzles in user progress ok");
        // A complete group on the first attempt needs no report. On the second attempt it means
        // that the reload brought the missing puzzle, and that is counted.
        if (!retry)
            return true;
        CrashReports.Breadcrumb(Tag + "fixed null puzzle in user progress");
        AnalyticsService.BugProgressPuzzleNullFix(progress.Mundo, progress.GrupoDeFases);
        return true;
    }

    /// <summary>
    /// Fills the rest of the bar: a progress of 0.5 shows as 0.2 + 0.8 * 0.5 = 0.6.
    /// </summary>
    void LoadPictures(Mundo world) =>
        AssetBundleDownloadService.GetAssetBundleForWorld(
            currentWorldNumber,
            (bundle, error, responseCode) =>
            {
                if (!IsCurrent)
                    return;
                if (bundle is null || error is not null)
                {
                    CrashReports.NonFatal("Asset Bundle error", error ?? "");
                    // A numeric response gives the long code, so 404 with a connection ends in
                    // "-00-1-404-0-0". Any other response gives an empty string, and the plain
                    // code is shown.
                    CarregarMapaFailure(
                        GetErrorCode(ErrorCode.MAPSCENE_ASSETBUNDLELOAD, responseCode) is { Length: > 0 } code
                            ? code
                            : ErrorCode.MAPSCENE_ASSETBUNDLELOAD,
                        exitScene: false
                    );
                    return;
                }
                // A null layout does not end the work here. The bundle is marked as broken by
                // then, and the one check of bundle.Failed below covers the layout and the
                // pictures together.
                if (LoadMapFromJson(world, bundle) is { } layout)
                    BuildMap(bundle, world, layout);
                Context.WorldCompleteArtworkShare = bundle.LoadAsset<Sprite>($"artwork_share_map{currentWorldNumber}.png");
                // Unloaded before the result is looked at, so that the bundle is released on
                // failure as well as on success.
                bundle.Unload();
                if (bundle.Failed)
                {
                    CrashReports.NonFatal("Error using AssetBundle", "Problem with asset: " + bundle.FailedFileName);
                    CarregarMapaFailure(ErrorCode.MAPSCENE_ASSETBUNDLE_UNABLETOBUILDMAP, exitScene: true);
                    return;
                }
                AssetBundleDownloadService.SetBundleUsageSuccess(bundle);
                CarregarMapaComplete(world);
            },
            progress => Context.SceneController.SetPreloaderProgress(PuzzlesPart + (1 - PuzzlesPart) * progress)
        );

    /// <summary>Null, with the bundle marked as broken, when it has no layout that a map can be built from.</summary>
    static MapJson? LoadMapFromJson(Mundo world, AssetBundleCache bundle)
    {
        var name = $"mapa{world.Numero}.json";
        if (bundle.LoadAsset<string>(name) is not { } text)
            return null;
        try
        {
            var layout = new MapJson(JsonText.Read(text).AsObject());
            // BuildMap looks up coordinates by group.Indice, so each index must lie within the
            // list: with five coordinates, 4 passes and 5 does not. A texture without names is
            // refused too.
            if (
                layout.texturas.TrueForAll(static texture => texture.names.Count > 0)
                && world.GruposDeFases.TrueForAll(group => group.Indice < layout.coordinates.Count)
            )
                return layout;
        }
        catch (Exception fault)
        {
            // The fault is reported and not thrown on. Control then reaches the same marking of
            // the bundle as a layout that was refused.
            AnalyticsService.CrashlyticsCrash(fault);
        }
        AssetBundleDownloadService.SetBundleUsageFailure(bundle, name);
        return null;
    }

    void BuildMap(AssetBundleCache bundle, Mundo world, MapJson layout)
    {
        var (scene, progress, number) = (Context.SceneController, Context.PlayerProgress, currentWorldNumber);
        scene.BuildMapFromJson(layout, bundle);
        foreach (var group in world.GruposDeFases)
            // A group that the last puzzle has opened stays closed until that is shown.
            scene.MakeButtonForGroup(
                group,
                layout.coordinates[group.Indice],
                number < progress.Mundo || number == progress.Mundo && Shown.GrupoDeFases >= group.Indice,
                MapChestService.ShouldShowMapChestPin(number, group.Indice),
                Context.AvatarByGroup.ContainsKey(group.Indice)
            );
        scene.MakeTextures(bundle, layout);
        scene.MakeBorder(number, lastMap: number >= Context.WorldCount);
        // The share of solved puzzles is shown for the player's own world, and not when a newly
        // opened group is still drawn as closed.
        if (number != progress.Mundo || progress.GrupoDeFases != Shown.GrupoDeFases)
            return;
        // A solved place counts as 1, another by the progress of its puzzle, and one whose puzzle
        // is not here as 0. Two solved, one at 0.5 and one missing give 2.5 / 4 = 0.625. The group
        // must have a place, as Average throws on none.
        scene.ShowGroupProgress(
            progress.GrupoDeFases,
            world
                .GruposDeFases[progress.GrupoDeFases]
                .Fases.Average(place =>
                    progress.Fases.Contains(place.Indice) ? 1 : PuzzleService.GetPuzzle(place.Puzzle)?.Progress ?? 0
                )
        );
    }

    void CarregarMapaComplete(Mundo world)
    {
        var (progress, number) = (Context.PlayerProgress, currentWorldNumber);
        if (Context.LastPlayedPuzzleResult is { PuzzleType: PuzzleType.MAP })
            Context.OpenModalFases(backFromPuzzle: true, Context.CurrentGroupIndice);
        // The group where the player stands, or -1 when that is not in this world. Someone who has
        // finished the last world has a world number above WorldCount and is put at LastGroup of
        // the last map: with 10 worlds, shown world 11 and map 10.
        var player =
            Shown.Mundo > Context.WorldCount && number == Context.WorldCount ? MapStateContext.LastGroup
            : number == Shown.Mundo ? Shown.GrupoDeFases
            : -1;
        var friends = Context.GetPlayerFriendsByGroup(number);
        // Gives the player's group an entry even without friends in it. TryAdd leaves a list of
        // friends that is already there untouched.
        if (player >= 0)
            friends.TryAdd(player, []);
        // Looks one group further when this world has a group that was opened but not yet shown:
        // from current group 3, with 3 shown and 4 reached, it gives 4.
        var focused =
            Context.CurrentGroupIndice + (number == progress.Mundo && Shown.GrupoDeFases < progress.GrupoDeFases ? 1 : 0);
        Context.SceneController.LoadComplete(
            player,
            number < Shown.Mundo ? MapStateContext.LastGroup : Shown.GrupoDeFases,
            number > Shown.Mundo || Context.JustCompletedWorld,
            friends,
            focused,
            world.Nome ?? "",
            WhileCurrent(() => Manager.SwapState(new CollectModalState(Context)))
        );
    }

    /// <summary>
    /// With exitScene false the dialog gets a retry action that pops back to this state; with true
    /// it gets none.
    /// </summary>
    void CarregarMapaFailure(string errorCode, bool exitScene) =>
        Manager.PushState(new MapLoadFailureState(Context, errorCode, exitScene));
}
