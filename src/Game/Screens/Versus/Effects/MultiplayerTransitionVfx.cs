/*
 * Conducts the match screen by starting the animations of the other components in step. The usual
 * path runs from IntroAnimation through MatchFound and PlayerDraw to TransformAnimation, and at
 * the end from MatchOver through ShowResults to ShowWinner; the caller moves it on, mostly from
 * the callbacks. The tween carries the draw, and intro carries the glow and the badge. MatchOver
 * stores a callback that ShowWinner calls, so it has to come first.
 */
namespace Quorvel.Pelliwick.Vfx.Multiplayer;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Winner = Quorvel.Pelliwick.Controller.PuzzleMultiplayer.ScoreBoardController.Winner;

/// <summary>Leads both players through the match: they meet, it is drawn who begins, they part, and one of them wins.</summary>
public sealed class MultiplayerTransitionVfx : Component
{
    const float ButtonOffset = 8,
        Met = 1.1f;
    const double FlipStep = 0.05;

    static readonly SoundClip SlotsDrawSfx = Clip("draw_of_lots"),
        MatchFoundSfx = Clip("match_found"),
        FirstToPlaySfx = Clip("first_to_play"),
        StartUIRevealSfx = Clip("players_part"),
        OverUIEnterSfx = Clip("panel_slides"),
        ZuboCelebrateSfx = Clip("zubo_cheers"),
        PointsSfx = Clip("points"),
        TieSfx = Clip("tie"),
        WinSfx = Clip("win"),
        DefeatSfx = Clip("defeat");

    /// <summary>
    /// The picture seen from its edge: no width, but the full height it has while the players meet.
    /// Scaling between this and Met looks like a coin turning.
    /// </summary>
    static readonly Vector2 Edge = new(0, Met),
        Squashed = new(0.7f, Met);

    Tween? tween,
        intro;
    /// <summary>
    /// Kept by MatchOver and called one second after ShowWinner.
    /// </summary>
    Action? completeCallback;

    /// <summary>The player on this device.</summary>
    public required MultiplayerAvatarDisplayVfx PlayerLeft { get; init; }

    public required MultiplayerAvatarDisplayVfx PlayerRight { get; init; }

    public required MultiplayerSearchPlayerVfx SearchPlayer { get; init; }

    public required MultiplayerMatchOverVfx MatchOverVfx { get; init; }

    // The two buttons above the board.
    public required Element BackButton { get; init; }

    public required Element SettingsButton { get; init; }

    public required Graphic BgGlow { get; init; }

    /// <summary>Where the pictures meet.</summary>
    public required Element DrawPosition { get; init; }

    public required Particles StarsParticle { get; init; }

    public required ScoreBoardController ScoreBoard { get; init; }

    public required MultiplayerCrownVfx CrownVfx { get; init; }

    /// <summary>The badge between the players.</summary>
    public required Element VsRect { get; init; }

    public void SetupLocalPlayer(Sprite? image, string name) => PlayerLeft.SetupProfileInfos(image, name);

    public void SetupOpponent(Sprite? image, string name) => PlayerRight.SetupProfileInfos(image, name);

    public void IntroAnimation(bool knownOpponent, bool isFriendlyMatch)
    {
        VsRect.Scale = new(0);
        intro = new Sequence().Append(BgGlow.FadeTo(1, 0.5)).Append(VsRect.ScaleTo(1, 0.5).With(Ease.OutBack));
        if (knownOpponent)
            SearchPlayer.HideSearch();
        else
            SearchPlayer.SearchPlayer();
        PlayerLeft.IntroAnimation();
        PlayerRight.IntroAnimation();
        // The loop runs on until MatchFound, PlayerDraw or Destroyed stops it.
        if (!isFriendlyMatch)
            SoundManager.Instance?.PlaySoundLoop(SlotsDrawSfx);
    }

    public void MatchFound(Sprite? image)
    {
        // The placeholder is active only if the opponent was unknown in IntroAnimation; a known
        // one is already in view and doesn't rise again.
        if (SearchPlayer.Element.Active)
            SearchPlayer.ShowPlayer(image);
        StarsParticle.Play();
        Play(MatchFoundSfx);
        // The badge must have its full size before the punch, which would otherwise start from a
        // half-grown one.
        intro?.Kill(complete: true);
        intro = VsRect.PunchScale(0.1f, 0.5);
        SoundManager.Instance?.StopSoundLoop();
    }

    /// <summary>The pictures flip like a coin until one of them is on top.</summary>
    public void PlayerDraw(bool isPlayerLeft, Action showStartingPlayer, Action hideStartingPlayer, Action onComplete)
    {
        SearchPlayer.HideSearch();
        PlayerLeft.SetNameDisplayAlpha(0);
        PlayerRight.SetNameDisplayAlpha(0);
        SoundManager.Instance?.StopSoundLoop();
        var (left, right, meeting) = (PlayerLeft.ThumbRect, PlayerRight.ThumbRect, DrawPosition.WorldPosition);
        // The badge's own animation has to end here, because the draw shrinks the badge to
        // nothing.
        intro?.Kill(complete: true);
        VfxUtils.KillTween(tween);
        // The pictures grow and reach the same height by 0.3 and lie on top of each other by 0.8.
        // Then come the flips and the parting, and onComplete runs after all of it.
        tween = new Sequence()
            .Append(left.ScaleTo(Met, 0.3).With(Ease.OutBack))
            .Join(right.ScaleTo(Met, 0.3).With(Ease.OutBack))
            .Join(left.WorldMoveYTo(meeting.Y, 0.3))
            .Join(right.WorldMoveYTo(meeting.Y, 0.3))
            .Join(VsRect.ScaleTo(0, 0.3))
            .Append(left.WorldMoveXTo(meeting.X, 0.5).With(Ease.InBack))
            .Join(right.WorldMoveXTo(meeting.X, 0.5).With(Ease.InBack))
            .Append(FlipPlayers(isPlayerLeft, showStartingPlayer, hideStartingPlayer))
            .Append(Separate())
            .Then(onComplete);
    }

    /// <summary>The buttons slide in while the players fly to their places above the board.</summary>
    public void TransformAnimation()
    {
        BgGlow.FadeTo(0, 0.5);
        // The buttons wait for one second and are in place at 1.5.
        new Sequence()
            .Wait(1)
            .Append(BackButton.MoveXTo(ButtonOffset, 0.5).With(Ease.OutBack))
            .Join(SettingsButton.MoveXTo(-ButtonOffset, 0.5).With(Ease.OutBack));
        PlayerLeft.TransformAnimation();
        PlayerRight.TransformAnimation();
    }

    public void Hide()
    {
        BackButton.MoveXTo(-ButtonOffset - BackButton.Width, 0.5).With(Ease.OutBack);
        SettingsButton.MoveXTo(ButtonOffset + SettingsButton.Width, 0.5).With(Ease.OutBack);
        PlayerLeft.HideAnimation();
        PlayerRight.HideAnimation();
    }

    public void MatchOver(Action showResults, Action onComplete)
    {
        // showResults runs when the match-over animation ends, while onComplete is only stored.
        MatchOverVfx.MatchOver(showResults);
        completeCallback = onComplete;
        Play(OverUIEnterSfx);
        Play(ZuboCelebrateSfx);
    }

    public void ShowResults(
        MultiplayerHeaderBackgroundVfx headerBackground,
        string opponentName,
        IPlayerStats stats,
        Action onComplete,
        bool connectionLost
    )
    {
        // The sum of the scores decides how long the outcome is held back, and ShowPlayers runs
        // once the words have moved up.
        MatchOverVfx.ShowResults(
            GetWinner(stats),
            opponentName,
            ScoreBoard.GetScoreSum(),
            ShowPlayers,
            onComplete,
            connectionLost
        );

        void ShowPlayers()
        {
            headerBackground.EnterResultsAnimation();
            PlayerLeft.ShowResults();
            PlayerRight.ShowResults();
            // The band and the players get half a second before the scores appear, and the sound
            // of points is left out when there are none.
            this.RunDelayed(0.5, () =>
            {
                ScoreBoard.ShowResults();
                if (ScoreBoard.GetScoreSum() > 0)
                    Play(PointsSfx);
            });
        }
    }

    public void ShowWinner(ScreenPatternVfx screenPattern, IPlayerStats stats, bool connectionLost)
    {
        var winner = GetWinner(stats);
        if (winner == Winner.Tie)
        {
            CrownVfx.ResultsTie();
            MatchOverVfx.ShowTieAnimation();
            Play(TieSfx);
        }
        else
        {
            var won = winner == Winner.Left;
            // First is the winner, whichever side that is, so the lines below need no second case.
            var (first, second) = won ? (PlayerLeft, PlayerRight) : (PlayerRight, PlayerLeft);
            screenPattern.SetPlayerIndicator(won);
            CrownVfx.Show(won);
            first.WinAnimation();
            second.ToggleNetworkErrorIcon(connectionLost);
            // A streak is shown for the local player only, and from two wins on.
            if (won && stats.DisplayStreak > 1)
                first.ShowWinStreak(stats);
            MatchOverVfx.ShowLights(first.ThumbRect);
            Play(won ? WinSfx : DefeatSfx);
        }
        this.RunDelayed(1, () =>
        {
            SoundManager.Instance?.SwitchMusic(Musics.MP_WAIT, savePrevious: true);
            completeCallback?.Invoke();
        });
    }

    /// <summary>
    /// The result is told from the view of the player on this device, who is on the left: Loser
    /// means that the right side won. Anything else counts as a tie.
    /// </summary>
    public static Winner GetWinner(IPlayerStats stats) =>
        stats.MatchResult switch
        {
            MatchResult.Winner => Winner.Left,
            MatchResult.Loser => Winner.Right,
            _ => Winner.Tie,
        };

    public void OpponentDisplayFade(float alpha) => PlayerRight.CanvasGroup.FadeTo(alpha, 0.3);

    protected override void Started()
    {
        PlayerLeft.Reset();
        PlayerRight.Reset();
        BgGlow.Alpha = 0;
        VsRect.Scale = new(0);
        // Each button starts beyond its edge by its own width and the offset. One that is 60 wide
        // starts at -68 on the left and later slides to 8.
        BackButton.X = -ButtonOffset - BackButton.Width;
        SettingsButton.X = ButtonOffset + SettingsButton.Width;
    }

    protected override void Destroyed()
    {
        VfxUtils.KillTween(tween);
        SoundManager.Instance?.StopSoundLoop();
    }

    /// <summary>
    /// Builds the coin flip, in which just one picture is open at a time. It ends with the picture
    /// of the beginning player open and the other on its edge, and show and hide frame the pause in
    /// which the name is read.
    /// </summary>
    Sequence FlipPlayers(bool isPlayerLeft, Action show, Action hide)
    {
        var (left, right) = (PlayerLeft.ThumbRect, PlayerRight.ThumbRect);
        // The left picture closes and the right one opens, then the other way round. That is 0.2
        // seconds a round and one second for all five, and each round ends with the left picture
        // open.
        var flip = new Sequence()
            .Append(left.ScaleTo(Edge, FlipStep).With(Ease.Linear))
            .Append(right.ScaleTo(Met, FlipStep).With(Ease.Linear))
            .Append(right.ScaleTo(Edge, FlipStep).With(Ease.Linear))
            .Append(left.ScaleTo(Met, FlipStep).With(Ease.Linear))
            .Times(5);
        var flips = new Sequence()
            .Call(() =>
            {
                // Both pictures lie at the same place now, so the right one is put on its edge
                // before the left begins to turn.
                right.Scale = Edge;
                SoundManager.Instance?.PlaySoundLoop(SlotsDrawSfx);
            })
            .Append(left.ScaleTo(Squashed, 0.1))
            .Append(flip);
        var (first, firstThumb) = isPlayerLeft ? (PlayerLeft, left) : (PlayerRight, right);
        // The rounds end on the left picture, so a half turn more is needed when the right player
        // begins.
        if (!isPlayerLeft)
            flips.Append(left.ScaleTo(Edge, FlipStep).With(Ease.Linear)).Append(right.ScaleTo(Met, FlipStep).With(Ease.Linear));
        return flips
            .Append(firstThumb.ScaleTo(Squashed, 0.1))
            .Append(firstThumb.ScaleTo(Met, FlipStep))
            .Append(firstThumb.ScaleTo(0.9f, isPlayerLeft ? 0.3 : 0.1))
            .Call(() =>
            {
                StarsParticle.Play();
                // The two still overlap, so the beginning player has to lie on top for picture and
                // name to be seen.
                first.Element.ToFront();
                first.ShowNameCentered();
                SoundManager.Instance?.StopSoundLoop();
                Play(FirstToPlaySfx);
                show();
            })
            .Append(firstThumb.ScaleTo(1, 0.2))
            .Wait(isPlayerLeft ? 2.4 : 2)
            .Call(() =>
            {
                // The other picture is still on its edge and would stay invisible while they part.
                left.Scale = right.Scale = new(1);
                SoundManager.Instance?.SwitchMusic(Musics.MP_PLAY, savePrevious: true);
                hide();
            });
    }

    /// <summary>
    /// Sends the pictures back to their places from the intro, leaves the names up for a moment and
    /// fades them. It takes 1.5 seconds. The goals are read when the sequence is built, at the
    /// start of PlayerDraw, not when the parting begins.
    /// </summary>
    Sequence Separate()
    {
        var (left, right) = (PlayerLeft, PlayerRight);
        return new Sequence()
            .Call(() =>
            {
                left.Separate();
                right.Separate();
                Play(StartUIRevealSfx);
            })
            .Append(left.ThumbRect.WorldMoveXTo(left.IntroThumbRect.WorldPosition.X, 0.5).With(Ease.OutBack))
            .Join(right.ThumbRect.WorldMoveXTo(right.IntroThumbRect.WorldPosition.X, 0.5).With(Ease.OutBack))
            .Wait(0.5)
            .Append(left.NameDisplayGroup.FadeTo(0, 0.5))
            .Join(right.NameDisplayGroup.FadeTo(0, 0.5));
    }

    static SoundClip Clip(string name) => SoundManager.Effect(name);

    static void Play(SoundClip clip) => SoundManager.Instance?.PlaySound(clip);
}
