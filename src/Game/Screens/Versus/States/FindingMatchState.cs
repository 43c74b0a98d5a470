/*
 * Searches for a random opponent until one is found, the time is up, an error comes or the player
 * cancels. A find leads first to the opponent's profile and only then, through EnterMatch, into
 * the match.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Looks for anybody who wants to play too.</summary>
public sealed class FindingMatchState(GameplayStateContext context) : LobbyState(context)
{
    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        // The service can report a timeout of its own as well. Whichever comes first swaps the
        // phase, and IfStillHere then drops the other.
        After(TIMEOUT_WAIT, () =>
        {
            MultiplayerService.CancelFindNewMatch();
            OnTimedOut();
        });
        MultiplayerService.FindNewMatch(
            IfStillHere<IMatchFound>(OnMatchFound),
            IfStillHere(OnTimedOut),
            IfStillHere<CallbackResponse.Interface.ICallbackResponse>(OnError),
            IfStillHere(OnUpdateNeeded)
        );
        Screen.CancelFindMatchBtn.Element.Active = true;
        Screen.CancelFindMatchBtn.Setup(
            DefaultButtonTemplate.Preset.DismissalSmall,
            Localizable.GetTranslation("cancel"),
            Cancel
        );
        Overlays.PlayIntroAnimation(knownOpponent: false, isFriendlyMatch: false);
        Overlays.SetText(Localizable.GetTranslation("mm_finding_opponent"));
    }

    public override void OnBackRequest() => Cancel();

    void Cancel()
    {
        AnalyticsService.MultiplayerMatchCanceled();
        Screen.CancelFindMatchBtn.Interactable = false;
        MultiplayerService.CancelFindNewMatch();
        // Leaves at once through LobbyState, with no leave message and no advertisement, as there
        // is no match service yet.
        OnConfirmExit();
    }

    void OnTimedOut() =>
        Manager.SwapState(new MatchCanceledState(Context, MatchCanceledReason.MATCH_NOT_FOUND, friendlyMatch: false));

    void OnMatchFound(IMatchFound matchFound)
    {
        HideCancelButton();
        // Picks by id, so the order of the list does not matter: with A and B in it and A playing
        // here, B is taken. First throws if nobody else is listed.
        var opponent = matchFound.PlayersInfos.First(static player => player.Id != PlayerService.GetPlayer()!.Id).Id;
        PlayerProfileService.EnqueueRecentMatch(opponent);
        // IfStillHere wraps actions with one argument at most, so the guard is built inside the
        // callback and called at once by the trailing parentheses.
        PlayerProfileService.GetProfileInformations(opponent, (profile, image) => IfStillHere(() =>
            {
                Screen.SetupOpponentInformations(image, profile);
                Overlays.FoundMatch(image);
                EnterMatch(matchFound);
            })());
    }
}
