/*
 * Gives the match one place to steer everything around the board. Most calls are handed on to the
 * transition, header, turn and pattern effects; the class itself moves the background, writes the
 * texts and picks the hints. The background covers the lobby, leaves upwards in HideFirstRound and
 * comes back from below in ShowResults. The onComplete callbacks tell the caller when a step has
 * ended, so that the next can follow.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Vfx.Multiplayer;

/// <summary>All of a match that lies around the board: the lobby, the banners between turns, and the results.</summary>
public sealed class MatchmakingController : Component
{
    /// <summary>
    /// The tips are numbered from 1, so the translations need the keys mp_tip_variation_1 to
    /// mp_tip_variation_8.
    /// </summary>
    const int Tips = 8;

    static readonly SoundClip UIEnterSfx = SoundManager.Effect("duel_enters");

    /// <summary>Says what is being waited for.</summary>
    public required Label Text { get; init; }

    public required MultiplayerTransitionVfx TransitionVfx { get; init; }

    public required MultiplayerHeaderBackgroundVfx HeaderBackgroundVfx { get; init; }

    public required MultiplayerPlayerTurnVfx PlayerTurnVfx { get; init; }

    /// <summary>The night behind lobby and results.</summary>
    public required Element BackgroundRect { get; init; }

    public required ScreenPatternVfx ScreenPattern { get; init; }

    public required MultiplayerAddFriendController AddFriendController { get; init; }

    /// <summary>In the results: who lost the connection.</summary>
    public required Label TextDisconnect { get; init; }

    public required AutoRelayTextController MultiplayerHints { get; init; }

    public void Setup()
    {
        ScreenPattern.SetIndicatorActive(false);
        SoundManager.Instance?.PlaySound(UIEnterSfx);
        SoundManager.Instance?.SwitchMusic(Musics.MP_WAIT, savePrevious: true);
        SetupHints();
    }

    /// <summary>
    /// The picture goes to two places, the transition display and the turn banner, while the name
    /// goes to the first alone. SetupOpponent does the same for the other side.
    /// </summary>
    public void SetupLocalPlayer(Sprite? image, string name)
    {
        TransitionVfx.SetupLocalPlayer(image, name);
        PlayerTurnVfx.SetupLocalPlayerProfileImage(image);
    }

    public void SetupOpponent(Sprite? image, string name)
    {
        TransitionVfx.SetupOpponent(image, name);
        PlayerTurnVfx.SetupOpponentProfileImage(image);
    }

    public void PlayIntroAnimation(bool knownOpponent, bool isFriendlyMatch)
    {
        TransitionVfx.IntroAnimation(knownOpponent, isFriendlyMatch);
        HeaderBackgroundVfx.EnterAnimation();
    }

    public void SetText(string text) => Text.Text = text;

    public void FoundMatch(Sprite? image) => TransitionVfx.MatchFound(image);

    public void PlayerDraw(bool isPlayerTurn, Action onComplete)
    {
        SetText(Localizable.GetTranslation("mm_game_starts_with"));
        var mask = HeaderBackgroundVfx.HeaderMask;
        // The header mask is handed over as two callbacks, so the transition decides when the
        // starting player is shown there and hidden again.
        TransitionVfx.PlayerDraw(isPlayerTurn, () => mask.ShowStartingPlayer(isPlayerTurn), mask.HideStartingPlayer, onComplete);
    }

    /// <summary>The lobby leaves upwards and uncovers the board.</summary>
    public void HideFirstRound(bool isPlayerTurn, Action onComplete)
    {
        // Both anchors rise by one full height, from (0, 0) and (1, 1) to (0, 1) and (1, 2). They
        // must move together with the same easing, or the background would stretch on its way.
        new Sequence()
            .Append(BackgroundRect.AnchorMaxTo(new(1, 2), 1).With(Ease.OutQuint))
            .Join(BackgroundRect.AnchorMinTo(Vector2.UnitY, 1).With(Ease.OutQuint))
            .Join(Text.FadeTo(0, 0.5));
        if (!isPlayerTurn)
            PlayerTurnVfx.ShowSpectateBottomBar();
        TransitionVfx.TransformAnimation();
        // The header reports the end, not the sequence above, so the caller's next step hangs on
        // the header's animation.
        HeaderBackgroundVfx.TransformAnimation(onComplete);
    }

    public void BeginTransitionTurn(bool isPlayerTurn, Action onComplete)
    {
        // The glow starts to change along with the turn banner, but onComplete waits for the
        // banner.
        ScreenPattern.SetPlayerIndicator(isPlayerTurn);
        PlayerTurnVfx.EnterAnimation(isPlayerTurn, onComplete);
    }

    public void EndTransitionTurn(bool isPlayerTurn, Action onComplete) => PlayerTurnVfx.ExitAnimation(isPlayerTurn, onComplete);

    public void ShowNetworkError() => PlayerTurnVfx.ShowNetworkError();

    public void HideNetworkError() => PlayerTurnVfx.HideNetworkError();

    public void FadeOpponent()
    {
        HeaderBackgroundVfx.OpponentHeaderFade(0.6f);
        TransitionVfx.OpponentDisplayFade(0.6f);
    }

    public void AnimarPuzzleComplete()
    {
        ScreenPattern.HideIndicator();
        PlayerTurnVfx.HideSpectateBottomBar();
        HeaderBackgroundVfx.HideAnimation();
        TransitionVfx.Hide();
    }

    /// <param name="onTransitionComplete">Runs when the results begin.</param>
    public void MatchOver(
        string opponentName,
        Guid opponentId,
        IPlayerStats stats,
        bool connectionLost,
        Action? onTransitionComplete,
        Action onComplete
    )
    {
        // Any result but a win reads as the player's own disconnection. The text is written in
        // every match; whether the connection was lost is passed on separately to the results.
        TextDisconnect.Text = Localizable.GetTranslation(
            stats.MatchResult == MatchResult.Winner ? "mp_opponent_disconnected" : "mp_you_disconnected"
        );
        AddFriendController.Setup(opponentId);
        // The results start from the first callback, and the caller hears of it right after, if it
        // asked to.
        TransitionVfx.MatchOver(
            () =>
            {
                ShowResults(opponentName, stats, connectionLost);
                onTransitionComplete?.Invoke();
            },
            onComplete
        );
    }

    public void IgnoredAddFriend() => AddFriendController.IgnoredAddFriend();

    protected override void Created() => Updates = false;

    /// <summary>Whoever never used the power-up in a match reads of it first.</summary>
    void SetupHints()
    {
        var numbers = Enumerable.Range(1, Tips).ToList();
        numbers.Shuffle();
        // Tip 1 moves to the front and the others keep their shuffled order: 4, 1, 7 becomes 1, 4,
        // 7.
        if (!MultiplayerService.HasUsedMultiplayerRevealLetterBefore())
            numbers = [1, .. numbers.Where(static number => number != 1)];
        var prefix = Localizable.GetTranslation("mp_tip_prefix");
        MultiplayerHints.Init([
            .. numbers.Select(number => $"{prefix} {Localizable.GetTranslation($"mp_tip_variation_{number}")}"),
        ]);
    }

    /// <summary>
    /// The background is first put one full height below the screen, at (0, -1) and (1, 0), because
    /// HideFirstRound left it above. From there it rises to cover the screen in half a second.
    /// </summary>
    void ShowResults(string opponentName, IPlayerStats stats, bool connectionLost)
    {
        (BackgroundRect.AnchorMin, BackgroundRect.AnchorMax) = (new(0, -1), Vector2.UnitX);
        new Sequence()
            .Append(BackgroundRect.AnchorMaxTo(Vector2.One, 0.5).With(Ease.OutQuint))
            .Join(BackgroundRect.AnchorMinTo(Vector2.Zero, 0.5).With(Ease.OutQuint));
        TransitionVfx.ShowResults(
            HeaderBackgroundVfx,
            opponentName,
            stats,
            () =>
            {
                // Relies on AddFriendController.Setup, which MatchOver has called with the
                // opponent's id before the transition began.
                AddFriendController.Show();
                TransitionVfx.ShowWinner(ScreenPattern, stats, connectionLost);
            },
            connectionLost
        );
    }
}
