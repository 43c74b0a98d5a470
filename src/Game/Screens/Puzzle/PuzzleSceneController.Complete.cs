/*
 * Takes a solved puzzle from its last letter to the closing dialog and on to the next screen.
 * OnPuzzleFinished stops the session, reports the result and starts the streak;
 * PrepareModalPuzzleCompleteInfo works out the reward for a video; ShowModalPuzzleComplete hands
 * both to the dialog, so it has to come after them. IsInPuzzleCompleteAnimationState is set by the
 * first and cleared by a callback that the dialog gets. From there the player can look at the
 * board again or go to the bookstore.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;

// The end of a puzzle.
public sealed partial class PuzzleSceneController
{
    /// <summary>
    /// Made at the first showing and kept; later calls skip Init and only pass new values to Show.
    /// </summary>
    ModalPuzzleCompleteController? modalPuzzleComplete;
    /// <summary>
    /// Stays 0 until PrepareModalPuzzleCompleteInfo has run.
    /// </summary>
    int adRewardForPuzzleComplete;

    public required Element ModalsContainer { get; init; }

    /// <summary>
    /// Null until OnPuzzleFinished, which makes a new one each time.
    /// </summary>
    public IStreakService StreakService { get; private set; } = null!;

    /// <summary>From the last letter until the dialog has told everything; there is no way back meanwhile.</summary>
    public bool IsInPuzzleCompleteAnimationState { get; private set; }

    public override bool Celebrates => IsInPuzzleCompleteAnimationState;

    Guid IPuzzleCompleteScreen.PuzzleId => PuzzleController.Puzzle.Id;

    (int World, int Group) IPuzzleCompleteScreen.PlaceOnMap =>
        SceneData.PuzzleType == PuzzleType.MAP ? (SceneData.Mundo!.Numero, SceneData.IndiceDoGrupo) : (-1, -1);

    /// <summary>
    /// Null off the map, since the path needs a world and a group: world 2, group 0, place 3 end it
    /// in 2/0/3.
    /// </summary>
    Uri? IPuzzleCompleteScreen.ShareAddress =>
        SceneData.PuzzleType == PuzzleType.MAP
            ? new(
                BaseService.LinkTo(
                    $"Share/Puzzle/{SceneData.Mundo!.Language}/{SceneData.Mundo.Numero}/"
                        + $"{SceneData.IndiceDoGrupo}/{SceneData.IndiceDaFase}"
                )
            )
            : null;

    public void OnPuzzleFinished()
    {
        StopSession(puzzleFinished: true);
        HideOffer();
        DnaService.TrackPuzzleFinished(
            PuzzleController.Puzzle.Id,
            SceneData.PuzzleType,
            PuzzleController.NumeroAbsoluto,
            PlayerService.GetPlayer()?.Coins ?? 0
        );
        AdService.Instance.PuzzleFinished();
        IsInPuzzleCompleteAnimationState = true;
        StreakService = new StreakService();
        StreakService.StartPuzzleCompleteFlow();
    }

    /// <summary>Decides whether a video is offered for what the puzzle has cost.</summary>
    public void PrepareModalPuzzleCompleteInfo(PuzzleMetrics metrics) =>
        adRewardForPuzzleComplete = AdService.Instance.CanShowPlacementPuzzleComplete(
            GrupoABService.ShouldApplyFixTokensGastos() ? metrics.TokensSpentOnThisAttempt : metrics.DureUsedOnThisAttempt,
            AdPlacement.PUZZLE_COMPLETE
        );

    public void ShowModalPuzzleComplete()
    {
        var asked = PuzzleController.Puzzle.Cifras.Where(static clue => clue.NeedsRating).ToArray();
        // One of the clues that ask for a rating, at random. Without any it is null, and the pick
        // is skipped because there is nothing to index.
        var clue = asked.Length == 0 ? null : asked[GameRandom.Range(0, asked.Length)];
        if (modalPuzzleComplete is null)
        {
            modalPuzzleComplete = ModalsContainer.Make(PuzzleCompleteTemplates.Dialog);
            modalPuzzleComplete.Init(this, PuzzleController.Puzzle.Resposta, SceneData.PuzzleType);
        }
        modalPuzzleComplete.Show(
            adRewardForPuzzleComplete,
            StreakService,
            () => IsInPuzzleCompleteAnimationState = false,
            GoToBookstore,
            SceneData.OpenedAsReplay,
            clue
        );
    }

    public void OnViewPuzzleClick()
    {
        modalPuzzleComplete?.Hide();
        PuzzleController.ShowPuzzleCompleteMenu();
    }

    /// <summary>
    /// A clue of the map is sent with its place as text and the puzzle's id, while the pack is left
    /// empty with place -1. Otherwise the pack's id and the place in it are sent, and the puzzle's
    /// fields stay empty.
    /// </summary>
    void IPuzzleCompleteScreen.RateCifra(ICifra cifra, bool fun)
    {
        var data = SceneData;
        if (data.PuzzleType == PuzzleType.MAP)
            PuzzleService.RateCifra(
                cifra.Id,
                cifra.Dica,
                fun,
                AnalyticsService.StringPuzzleDetalhada(data.Mundo!.Numero, data.IndiceDoGrupo, data.IndiceDaFase),
                PuzzleController.Puzzle.Id,
                Guid.Empty,
                -1
            );
        else
            PuzzleService.RateCifra(cifra.Id, cifra.Dica, fun, "", Guid.Empty, data.Pack!.Id, data.IndiceDaFase);
    }

    void GoToBookstore()
    {
        // The map has the puzzle still to celebrate, whenever the player comes there.
        if (SceneData.PuzzleType == PuzzleType.MAP && GameManager.SceneStack.OfType<MapSceneData>().FirstOrDefault() is { } map)
            map.SolvedPuzzle = SceneData;
        // The scenes change in the callback, so an advertisement that is due comes first. Home and
        // the map are put beneath the library in the new stack, which would otherwise hold nothing
        // to go back to.
        ShowInterstitialAdIfNecessary(PuzzleController.NumeroAbsoluto, static () =>
            GameManager.Instance.ClearStackAndLoadScene(
                new BookLibrarySceneData(true),
                preStack: [new HomeSceneData(), MapSceneData.Next()]
            )
        );
    }
}
