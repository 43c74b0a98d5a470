/*
 * Runs the screen of one pack, both when entered from the list and when a puzzle returns to it.
 * Init and MasterInitResult lead to Open, which loads the pack, takes in the result, builds the
 * buttons with ShowPack and starts Appear. A fresh visit lets the buttons grow in one by one; a
 * return shows them at once and animates only the tick of a newly solved puzzle. When that tick
 * has landed, CheckIfPackComplete celebrates if the pack is finished. The index of the opened
 * puzzle travels in the scene data, which links OnClickPuzzle to the later return.
 */
namespace Quorvel.Pelliwick.Controller.PuzzlePack;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Vfx;

/// <summary>The puzzles of a pack. Whoever returns from a solved one sees it ticked off.</summary>
public sealed class PuzzlePackSceneController : SceneController<PuzzlePackSceneData>, IOptionsMenuEventsHandler
{
    /// <summary>
    /// Five rows of the grid's four columns. Exactly 20 puzzles do not scroll, 21 do.
    /// </summary>
    const int PuzzlesWithoutScrolling = 20;

    PuzzlePackSceneData sceneData = null!;
    /// <summary>
    /// Set together with progress once the pack has loaded; what builds or handles the buttons
    /// relies on both.
    /// </summary>
    Pack pack = null!;
    PackProgresso progress = null!;
    /// <summary>
    /// A position in PuzzlesCells, not an Indice; -1 when no puzzle was newly solved.
    /// </summary>
    int justCompletedPuzzleIndex = -1;
    bool hasClickedPuzzle;

    public required MenuBars Bars { get; init; }

    public required Label PackNameLabel { get; init; }

    public required Picture PackTypeImage { get; init; }

    public required Element Grid { get; init; }

    public required ScrollView ScrollRect { get; init; }

    /// <summary>Shade at the ends of what can be scrolled.</summary>
    public required Element Fades { get; init; }

    public required Func<PackInternoButton> ButtonTemplate { get; init; }

    /// <summary>Makes the celebration of a finished pack.</summary>
    public required Func<Sprite?, string, Action, PuzzlePackCompleteVfx> ModalPackComplete { get; init; }

    /// <summary>In the order of the puzzles.</summary>
    public List<PackInternoButton> PuzzlesCells { get; } = [];

    string LargeIconKey => $"pack_large_icon_{pack.Id}";

    public override void Init(PuzzlePackSceneData data) => Open(data, null);

    public override void MasterInitResult(GameManager.SceneData data, object? result) => Open((PuzzlePackSceneData)data, result);

    /// <summary>
    /// Needs sceneData, so Open sets that first. A replay or an unsolved puzzle leaves the index at
    /// -1, and no tick is animated.
    /// </summary>
    public override void InitResult(object result)
    {
        if (result is PuzzleSceneData { JustCompleted: true, OpenedAsReplay: false })
            justCompletedPuzzleIndex = sceneData.LastPuzzleIndex;
    }

    public override void OnBack()
    {
        AnalyticsService.PcDetailBack();
        TellOfBack();
        Bars.Top.ShowTitle(false, true);
        if (LiveOpsService.CanSeeEventsTab())
            Bars.Top.ShowBackButton(true, true);
        GameManager.Instance.ExitScene(keepOnTransition: Bars);
    }

    public void OnClickOptionsMenu()
    {
        AnalyticsService.PcDetailSettings();
        Bars.Options.Show();
    }

    /// <summary>
    /// The modal's retry calls this again with the same result, so a failed load does not lose the
    /// news of a solved puzzle.
    /// </summary>
    void Open(PuzzlePackSceneData data, object? result)
    {
        sceneData = data;
        Bars.Top.ShowTitle(false, false);
        Bars.Top.ShowBackButton(false, false);
        PacksService.CarregarPack(data.PackId, (found, known, response) =>
        {
            if (!Exists)
                return;
            if (found is null)
            {
                AlertModalManager.Instance.ShowNoInternetModal(
                    OnBack,
                    () => Open(data, result),
                    response?.GetErrorCode(ErrorCode.PUZZLEPACK_NULLPACK) ?? ErrorCode.PUZZLEPACK_NULLPACK
                );
                return;
            }
            (pack, progress) = (found, known ?? new() { Pack = found.Id });
            // Must come before ShowPack, which hides the tick at the index set here.
            if (result is not null)
                InitResult(result);
            ShowPack();
            Run(Appear(fromPuzzle: result is not null));
        });
    }

    void ShowPack()
    {
        PackNameLabel.Text = pack.Nome ?? "";
        ScrollRect.Active = Fades.Active = pack.Fases.Count > PuzzlesWithoutScrolling;
        LoadPicture("Badge URL", pack.BadgeUrl ?? "", pack.BadgeUrl, sprite =>
            (PackTypeImage.Sprite, PackTypeImage.Active) = (sprite, sprite is not null)
        );
        // Index counts places after sorting, so gaps do not show: Indice 3, 5 and 9 are labelled
        // 1, 2 and 3. Progress is still looked up by Indice.
        foreach (var (index, place) in pack.Fases.OrderBy(static place => place.Indice).Index())
        {
            var button = Grid.Make(ButtonTemplate);
            PuzzlesCells.Add(button);
            button.Init(
                index + 1,
                PuzzleService.GetPuzzle(place.Puzzle)?.Progress ?? 0,
                progress.CompletouFase(place.Indice),
                () => OnClickPuzzle(place.Puzzle, index)
            );
        }
        // The loaded progress may already have ticked this button in Init; the tick is taken off
        // so that ShowTick can bring it in.
        if (justCompletedPuzzleIndex >= 0)
            PuzzlesCells[justCompletedPuzzleIndex].HideTick();
        // It is needed the moment the last puzzle is solved.
        if (!progress.Completo)
            ImageDownloadService.LoadImage(LargeIconKey, PackPictures.AddressOf(pack.IconeGrandeUrl), null);
    }

    IEnumerator<Wait> Appear(bool fromPuzzle)
    {
        // Done before the first wait, so that the buttons are not seen at full size before they
        // grow in.
        if (!fromPuzzle)
            PuzzlesCells.ForEach(static button => button.Hide());
        yield return Wait.FrameEnd;
        // With a pack just finished, the music is not switched to that of the maps.
        var finished = justCompletedPuzzleIndex >= 0 && progress.Completo;
        if (!finished)
            SoundManager.Instance?.SwitchMusic(Musics.MAPS, savePrevious: true);
        SetReady(() =>
        {
            Bars.Top.ShowTitle(true, true);
            Bars.Top.ShowBackButton(true, true);
            if (!fromPuzzle)
                Run(ShowOneByOne());
            else if (justCompletedPuzzleIndex >= 0)
                PuzzlesCells[justCompletedPuzzleIndex].ShowTick(CheckIfPackComplete);
        });
    }

    /// <summary>
    /// The starts are 0.06 s apart: the twentieth button begins after 0.2 + 19 × 0.06 = 1.34 s.
    /// </summary>
    IEnumerator<Wait> ShowOneByOne()
    {
        yield return Wait.Seconds(0.2);
        foreach (var button in PuzzlesCells)
        {
            button.ShowAnimated();
            yield return Wait.Seconds(0.06);
        }
    }

    void CheckIfPackComplete()
    {
        if (!progress.Completo)
            return;
        AnalyticsService.PcPackFinished(pack.Nome ?? "");
        // Uses the key and address that ShowPack loaded ahead. A failed load calls back with null,
        // and the celebration goes on without the pack's own picture.
        LoadPicture("Large Icon URL", LargeIconKey, pack.IconeGrandeUrl, sprite =>
        {
            var text = string.Format(
                PlayerLocale.Culture,
                Localizable.GetTranslation("inside_pack_complete"),
                pack.Nome?.ToUpperCurrentLanguage()
            );
            var modal = ModalPackComplete(sprite, text, OnBack);
            Bars.Element.Add(modal);
            modal.AnimatePackComplete();
        });
    }

    void OnClickPuzzle(Guid id, int index)
    {
        // An unknown puzzle returns before the flag is set, so the other buttons still respond.
        if (hasClickedPuzzle || PuzzleService.GetPuzzle(id) is not { } puzzle)
            return;
        hasClickedPuzzle = true;
        AnalyticsService.PcDetailPuzzle();
        // Kept in the scene data because InitResult reads it from there on the return.
        sceneData.LastPuzzleIndex = index;
        if (PacksService.UpdatePackLastInteractionTime(pack.Id, progress.Completo))
            pack.UpdateLastInteractionTime();
        GameManager.Instance.LoadScene(new PuzzleSceneData(puzzle, pack, index));
    }

    /// <summary>
    /// The first letter of what picks the word in the report: "Badge URL" gives badge, anything not
    /// starting with B gives icon. A failure is reported even after the screen has gone, but loaded
    /// runs only while it exists, with null on failure.
    /// </summary>
    void LoadPicture(string what, string key, string? url, Action<Sprite?> loaded) =>
        ImageDownloadService.LoadImage(key, PackPictures.AddressOf(url), (sprite, error) =>
        {
            if (sprite is null)
                CrashReports.NonFatal(
                    $"{what} for pack '{pack.Nome}' missing image",
                    $"Unable to load {(what[0] == 'B' ? "badge" : "icon")} url {PackPictures.AddressOf(url)}"
                );
            if (Exists)
                loaded(sprite);
        });
}
