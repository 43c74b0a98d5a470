/*
 * Runs the screen that lists the pack collections. Init hides the title and asks for the
 * collections; an empty answer leads to a modal that can retry or go back, any other to Show. Show
 * indexes the progress by pack, appends a row per collection, fills or hides the row of begun
 * packs, and then reports the scene ready. A tap on any pack ends in OnClickPack, which loads the
 * pack's scene and keeps the bars.
 */
namespace Quorvel.Pelliwick.Controller.PuzzlePack;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.Domain;
using static Quorvel.Pelliwick.Controller.NavigationBar.NavigationBarController;

/// <summary>All packs of puzzles: above those that the player has begun, below them the collections.</summary>
public sealed class PuzzlePackCollectionSceneController
    : SceneController<PuzzlePackCollectionSceneData>,
        IOptionsMenuEventsHandler
{
    /// <summary>
    /// Never reset, so only the first tap on a pack loads a scene; later ones during the transition
    /// do nothing.
    /// </summary>
    bool hasClickedPack;

    public required MenuBars Bars { get; init; }

    public required Element ScrollContent { get; init; }

    /// <summary>The packs that the player has begun.</summary>
    public required PackListController NowPlaying { get; init; }

    public required Label NewsBannerText { get; init; }

    public required Func<PackListController> PackListTemplate { get; init; }

    public override void Init(PuzzlePackCollectionSceneData data)
    {
        SoundManager.Instance?.SwitchMusic(Musics.MAPS, savePrevious: true);
        Bars.Top.ShowTitle(false, false);
        Bars.Top.ShowBackButton(LiveOpsService.CanSeeEventsTab(), false);
        GetCollections();
    }

    public override void OnBack()
    {
        AnalyticsService.PcListBack();
        TellOfBack();
        Bars.Top.ShowTitle(false, true);
        Bars.Top.ShowBackButton(false, true);
        // The name is null when no scene is returned; the bar's selection then stays as it is.
        var below = GameManager.Instance.ExitScene(keepOnTransition: Bars)?.SceneName;
        if (below is "Map" or "Events")
            Bars.Navigation.SelectButton(below == "Map" ? NavigationBarButton.Map : NavigationBarButton.Events);
    }

    public void OnClickOptionsMenu()
    {
        AnalyticsService.PcListSettings();
        Bars.Options.Show();
    }

    void GetCollections() =>
        PacksService.GetCollections(
            (collections, progress, response) =>
            {
                // The answer may arrive after the player has left, when there is nothing to fill.
                if (!Exists)
                    return;
                // An empty list counts as a failure, with a code of its own where the response
                // brings none.
                if (collections.Count == 0)
                    AlertModalManager.Instance.ShowNoInternetModal(
                        OnBack,
                        GetCollections,
                        response?.GetErrorCode(ErrorCode.PUZZLEPACKCOLL_NOCOLLECTIONS) ?? ErrorCode.PUZZLEPACKCOLL_NOCOLLECTIONS
                    );
                else
                    Show(collections, progress);
            }
        );

    void Show(List<PackCollection> collections, List<PackProgresso> packProgress)
    {
        var progress = new Dictionary<Guid, PackProgresso>();
        // The indexer lets a later entry for the same pack replace an earlier one, where Add would
        // throw.
        foreach (var one in packProgress)
            progress[one.Pack] = one;
        foreach (var collection in collections)
            ScrollContent.Make(PackListTemplate).Init(collection, progress, OnClickPack);
        NewsBannerText.Text = PacksService.GetPackConfig()?.Texts.FirstOrDefault() ?? "";
        var playing = PacksService.ListNowPlayingPacks();
        // With nothing begun the whole row goes, title included, and needs no Init.
        NowPlaying.Element.Active = playing.Count > 0;
        if (playing.Count > 0)
            NowPlaying.Init(playing, progress, OnClickPack);
        UserDefaultsService.SetPlayerEnteredPackCollectionScreen();
        SetReady(() =>
        {
            // Shown only now, as Init hid the title while the rows were missing.
            Bars.Top.ShowTitle(true, true);
            // With an events tab the news is told there.
            if (LiveOpsService.CanSeeEventsTab() || !PacksService.ShouldShowModalNovosPacks())
                return;
            AlertModalManager.Instance.ShowModalNewPacks();
            Bars.Navigation.UpdateNotifications();
        });
    }

    void OnClickPack(PackResumo pack)
    {
        if (hasClickedPack)
            return;
        hasClickedPack = true;
        AnalyticsService.PcListPack(pack.Nome ?? "");
        Bars.Top.ShowTitle(false, true);
        GameManager.Instance.LoadScene(new PuzzlePackSceneData(pack.Id), keepOnTransition: Bars);
    }
}
