/*
 * Offers the choices after a match through the bar that Initialize sets up: one callback shows the
 * rematch options, the other leaves for the book library. Both ways out run through Quit and then
 * OnConfirmExit. The library choice is only remembered in clickedToGoToLibrary, and Resume acts on
 * it once the interstitial has returned control.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>The ways out after a match.</summary>
public sealed class RematchState(GameplayStateContext context) : GameplayMultiplayerBaseState(context)
{
    MatchCompleteController? options;
    bool clickedToGoToLibrary;

    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        Screen.RevuBar.Setup(
            IfStillHere(ShowOptions),
            () =>
            {
                clickedToGoToLibrary = true;
                Quit();
            },
            PuzzleType.MULTIPLAYER_VERSUS,
            replayingPuzzle: false,
            -1,
            -1
        );
    }

    public override void OnBackRequest() => OnConfirmExit();

    public override void Resume(IStateExitValue exitValue)
    {
        // Both conditions must hold to load the library here; a return from another state, or an
        // exit by the ordinary button, takes the base path.
        if (!clickedToGoToLibrary || exitValue.SourceState != typeof(InterstitialState))
        {
            base.Resume(exitValue);
            return;
        }
        CleanupBeforeExit();
        // The stack is replaced, with home and map placed below the library so that there are
        // scenes to go back to.
        GameManager.Instance.ClearStackAndLoadScene(
            new BookLibrarySceneData(bookstoreSelected: true),
            preStack: [new HomeSceneData(), new MapSceneData()]
        );
    }

    public override IStateExitValue Cleanup()
    {
        // Options stay null until ShowOptions has run, so there may be nothing to remove.
        options?.RemoveElement();
        return base.Cleanup();
    }

    /// <summary>
    /// Left empty so that the base handling does not run: the match is over, and a leaving opponent
    /// must not take away these choices.
    /// </summary>
    public override void OnReceivedOpponentLeft() { }

    public override void OnReceivedEndRound(IPuzzleMultiplayerMatchResumo matchResumo) { }

    void ShowOptions()
    {
        options = Screen.ShowRematchOptions();
        options.Setup();
        options.IniQuitBtn.Setup(DefaultButtonTemplate.Preset.DismissalSmall, Localizable.GetTranslation("exit"), Quit);
    }

    void Quit()
    {
        var opponent = Match.Players.First(player => player.Id != Match.LocalPlayerId);
        if (!PlayerProfileService.IsPlayerFriend(opponent.Id))
            Overlays.IgnoredAddFriend();
        OnConfirmExit();
    }
}
