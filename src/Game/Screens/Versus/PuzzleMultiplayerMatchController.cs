/*
 * Stands between the states of a match and the things on the screen: states call its methods, and
 * it hands the work to the board, the scores, the timer, the keyboard and the emojis. Setup makes
 * the state manager and enters the first state. BuildMatch must run before whatever reads Match,
 * the board or the players' colours, because it fills in all three. Emoji taps, back requests and
 * the end of a turn's time go the other way, to the state manager.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Multiplayer;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Multiplayer;

/// <summary>Holds all that a match shows, and does what its phases ask for.</summary>
public sealed class PuzzleMultiplayerMatchController : Component
{
    const float BoardTop = 146,
        ShadowDepth = 0.6f;
    const double ShadowTime = 0.25,
        TipTime = 0.5,
        GiftTime = 1.2;

    static readonly SoundClip PropagarSfx = SoundManager.Effect("letters_spread");
    /// <summary>
    /// Seven clips, right_answer_1 to right_answer_7, from which one is picked at random for an
    /// answer.
    /// </summary>
    static readonly SoundClip[] CorrectAnswerSfx =
    [
        .. Enumerable.Range(1, 7).Select(static number => SoundManager.Effect($"right_answer_{number}")),
    ];

    /// <summary>
    /// The running fade of the shadow with the move of the tip, kept so that the next fade or the
    /// end of this component can stop it.
    /// </summary>
    Tween? powerupShadow;

    public required MatchmakingController MatchmakingController { get; init; }

    public required ScoreBoardController ScoreBoardController { get; init; }

    public required Element PuzzleMultiplayerContainer { get; init; }

    public required Element RematchContainer { get; init; }

    public required EmojiTrayController EmojiTray { get; init; }

    /// <summary>That of the player on this device.</summary>
    public required EmojiBalloonController Player1EmojiBallon { get; init; }

    public required EmojiBalloonController Player2EmojiBallon { get; init; }

    public required MatchTimerController Timer { get; init; }

    /// <summary>The player on this device comes first.</summary>
    public required IReadOnlyList<PlayerProperties> PlayerProperties { get; init; }

    public required DefaultButtonTemplate CancelFindMatchBtn { get; init; }

    public required MultiplayerKeyboardVfx KeyboardVfx { get; init; }

    public required InterstitialPlayingOverlayController InterstitialPlayingOverlay { get; init; }

    public required PuzzleCompleteStreakController StreakController { get; init; }

    public required PuzzleCompleteRevuBarController RevuBar { get; init; }

    public required Box MenuTopPowerupShadow { get; init; }

    public required HeaderTipController HeaderTipController { get; init; }

    /// <summary>
    /// Null until BuildMatch has run, as is the board controller below.
    /// </summary>
    public IPuzzleMultiplayerMatch Match { get; private set; } = null!;

    /// <summary>
    /// Keyed by player id and filled by BuildMatch; painting an answer looks up its giver here.
    /// </summary>
    public Dictionary<Guid, PlayerProperties> PlayersColorsDic { get; } = [];

    public GameplayStateManager StateManager { get; private set; } = null!;

    public PuzzleMultiplayerController PuzzleMultiplayerController { get; private set; } = null!;

    public string LocalPlayerName { get; private set; } = "";

    public string OpponentName { get; private set; } = "";

    public void Setup(IPlayInvitation? playInvitation, Guid playerToInvite, Action onComplete)
    {
        EmojiTray.Callback = OnClickEmoji;
        // The tray stays out of use until a state calls EnableEmojiTray.
        EmojiTray.Active = false;
        MatchmakingController.Setup();
        StateManager = new();
        // The first state gets this controller and the matchmaking one through its context, and
        // onComplete to report back to the scene.
        StateManager.SwapState(
            new GetPlayersInformationsState(new(this, MatchmakingController), onComplete, playInvitation, playerToInvite)
        );
    }

    /// <summary>
    /// Besides showing the player, this keeps the name, which BuildMatch later gives to the score
    /// board. So it must run before BuildMatch; without a profile the name is empty.
    /// </summary>
    public void SetupLocalPlayerInformations(Sprite? profileImage, PlayerProfile? profile) =>
        MatchmakingController.SetupLocalPlayer(profileImage, LocalPlayerName = profile?.CurrentName ?? "");

    public void SetupOpponentInformations(Sprite? profileImage, PlayerProfile? profile) =>
        MatchmakingController.SetupOpponent(profileImage, OpponentName = profile?.CurrentName ?? "");

    public void BuildMatch(IPuzzleMultiplayerMatch match)
    {
        Match = match;
        // The board is made here, inside its container, so the keyboard effects and the timer can
        // only be attached from this point on.
        var board = PuzzleMultiplayerController = PuzzleMultiplayerContainer.Make(VersusBoardTemplates.Board);
        board.Element.OffsetMax = new(0, -BoardTop);
        KeyboardVfx.Setup(board.BottomElementsContainer, board.ScrollView.Element);
        // False sorts before true, so the local player comes first, as PlayerProperties and the
        // names expect. With players A and B and B on this device, the keys are true and false,
        // and the order becomes B, A.
        var players = match
            .Players.OrderBy(player => player.Id != match.LocalPlayerId)
            .ThenBy(static player => player.Id)
            .ToList();
        foreach (var (player, properties) in players.Zip(PlayerProperties))
            PlayersColorsDic[player.Id] = properties;
        // The names are in the same order as the sorted players: local first, then opponent.
        ScoreBoardController.Setup(players, [LocalPlayerName, OpponentName]);
        board.Setup(match.Puzzle, StateManager);
        // The timer exists before the board does and moves into it now, taking its place from the
        // new parent.
        Timer.Element.SetParent(board.PowerupsContainer, keepPlace: false);
        Timer.Element.Active = true;
        // A match opens in spectator mode, with the keys hidden, until EnterPlayersTurn is called.
        ExitPlayersTurn();
    }

    public void UpdateUI()
    {
        // The board is redrawn, then the scores count up to the match's present points and the
        // crown is placed anew.
        PuzzleMultiplayerController.UpdateUI();
        ScoreBoardController.UpdateScore();
    }

    /// <summary>Shows every answer in the colours of whoever gave it, also those that were missed.</summary>
    public void SyncAfterEndRound()
    {
        foreach (var player in Match.Players)
        foreach (var answer in player.Answers)
        {
            // The colour is set before Normalizar, and the cells are redrawn by UpdateUI once
            // every answer has been painted.
            PintarCifraCorreta(answer, player);
            PuzzleMultiplayerController.CifrasControllers[answer].Normalizar();
        }
        UpdateUI();
    }

    /// <summary>The colours show when the cells are drawn anew.</summary>
    public void PintarCifraCorreta(int indiceDaCifra, IPuzzleMultiplayerMatchPlayer player)
    {
        // Throws for a player who was not in the match when BuildMatch filled the dictionary.
        var colours = PlayersColorsDic[player.Id];
        foreach (var cell in PuzzleMultiplayerController.CifrasControllers[indiceDaCifra].SlotsControllers)
            (cell.SpriteTintDefault, cell.ValidadoTextColor) = (colours.SlotColor, colours.SlotTextColor);
    }

    public void AnimarRespostaDaCifraCorretaEPropagar(
        int indiceDaCifra,
        int indiceDoSlot,
        IPuzzleMultiplayerMatchPlayer player,
        int points,
        IReadOnlyList<IPropagacao> propagacoes,
        Action onComplete
    )
    {
        var colours = PlayersColorsDic[player.Id];
        // The colours have to be in place before the animation starts, since cells drawn during it
        // take their defaults from here.
        PintarCifraCorreta(indiceDaCifra, player);
        PuzzleMultiplayerController.AnimarRespostaDaCifraCorretaEPropagar(
            indiceDaCifra,
            indiceDoSlot,
            propagacoes,
            colours.SlotParticlePropagado,
            onComplete
        );
        PuzzleMultiplayerController.ShowPoints(indiceDaCifra, points, colours);
        // The sound for a right answer is heard only in the local player's turn; that of the
        // spreading letters is heard in both turns.
        if (Match.PlayersTurn())
            SoundManager.Instance?.RandomizeSfx(CorrectAnswerSfx);
        SoundManager.Instance?.PlaySound(PropagarSfx);
        ScoreBoardController.UpdateScore();
    }

    public void FinishPropagacoesOfCifra(int cifraIndex) => PuzzleMultiplayerController.FinishPropagacoesOfCifra(cifraIndex);

    /// <summary>Letters appear out of nothing, because nobody has known an answer for long.</summary>
    public void AnimarPropagacaoPorInatividade(IReadOnlyList<IPropagacao> propagacoes, Action onComplete)
    {
        // Runs as a routine over several frames, so this method returns before onComplete is
        // called.
        Run(Give());

        IEnumerator<Wait> Give()
        {
            var board = PuzzleMultiplayerController;
            // The list is made once, so that the burst and the gift after the pause go to the same
            // cells.
            var cells = propagacoes.Select(letter => board.CellAt(letter.CifraDestino, letter.SlotDestino)).ToList();
            foreach (var cell in cells)
                board.LightUp(cell).StartAnimarCorretoBurst();
            // The bursts have 1.2 seconds to themselves before the letters are shown.
            yield return Wait.Seconds(GiftTime);
            SoundManager.Instance?.PlaySound(PropagarSfx);
            foreach (var cell in cells)
                board.ShowGift(cell, static () => SlotTemplates.Sparkles(Colour.Yellow, Colour.Orange));
            // Called as soon as the gifts have been started, without a wait for their effects.
            onComplete();
        }
    }

    public void EnterPlayersTurn(Action onComplete)
    {
        // The keys are shown before the keyboard changes to play mode; onComplete is left to that
        // change.
        PuzzleMultiplayerController.Keyboard.ShowKeys();
        KeyboardVfx.PlayMode(onComplete);
    }

    public void ExitPlayersTurn()
    {
        PuzzleMultiplayerController.Keyboard.HideKeys();
        // Key states are cleared on leaving a turn, so that marks from it do not carry over to the
        // next.
        PuzzleMultiplayerController.Keyboard.ResetKeysState();
        KeyboardVfx.SpectateMode();
    }

    public void StartTimer(TimeSpan roundDuration, bool shouldShowTimeAlertAnimation) =>
        Timer.StartTimer(roundDuration, shouldShowTimeAlertAnimation, StateManager.OnRoundTimeEnded);

    /// <summary>It does not run.</summary>
    public void ShowFilledTimer()
    {
        // The countdown is stopped first, because a running one would overwrite the full bar in
        // its next frame.
        Timer.StopTimer();
        Timer.SetTimerPercentage(1);
    }

    /// <summary>Lights up a clue that the player only reads.</summary>
    public void SelecionarCifraSpectate(int cifraSelecionada)
    {
        PuzzleMultiplayerController.CifrasControllers[cifraSelecionada].Selecionar(-1);
        PuzzleMultiplayerController.ShowHint();
        PuzzleMultiplayerController.ScrollToCifra(cifraSelecionada);
    }

    /// <summary>Darkens all but the board's cells while a power-up is carried.</summary>
    public void ShowPowerupShadow(string powerupTooltipLocalizableKey, Sprite powerupSprite)
    {
        HeaderTipController.ChangeContent(Localizable.GetTranslation(powerupTooltipLocalizableKey), powerupSprite);
        // The tip moves to 0 to be seen and, in HidePowerupShadow, by its own height to be out of
        // the way.
        FadeShadow(ShadowDepth, 0, Ease.OutBackBy(1));
        // The board has its own shadow, given the same depth and time so that both darken as one.
        PuzzleMultiplayerController.ShowPowerupShadow(ShadowDepth, ShadowTime);
    }

    public void HidePowerupShadow()
    {
        FadeShadow(0, HeaderTipController.Element.Height, Ease.InQuad);
        PuzzleMultiplayerController.HidePowerupShadow(ShadowTime);
    }

    public void OnClickEmoji(Emoji emojiIndex)
    {
        // The state manager hears of the emoji first; then the local player's own balloon shows
        // it.
        StateManager.OnClickEmoji(emojiIndex);
        Player1EmojiBallon.ShowMessage(emojiIndex);
    }

    public void ShowReceivedEmoji(Emoji emojiId) => Player2EmojiBallon.ShowMessage(emojiId);

    public void EnableEmojiTray() => EmojiTray.Active = true;

    public void DisableEmojiTray() => EmojiTray.Active = false;

    public void CloseEmojiTray() => EmojiTray.Close();

    public void AnimarPuzzleComplete()
    {
        // Stopping the timer here also drops its callback, so no end of turn is reported after the
        // puzzle is complete.
        KeyboardVfx.MatchOverMode();
        ScoreBoardController.HideCrown();
        Timer.StopTimer();
        SoundManager.Instance?.StopMusic();
    }

    public void PlaceCrownOnWinner(MatchResult winner) => ScoreBoardController.PlaceCrownOnWinner(winner);

    public MatchCompleteController ShowRematchOptions() => RematchContainer.Make(VersusTemplates.MatchComplete);

    public void OnBackRequest() => StateManager.OnBackRequested();

    protected override void Created()
    {
        Updates = false;
        CancelFindMatchBtn.Element.Active = false;
    }

    /// <summary>
    /// Stops the fade, which would otherwise go on moving elements that are being removed.
    /// </summary>
    protected override void Destroyed() => VfxUtils.KillTween(powerupShadow);

    void FadeShadow(float alpha, float tip, Ease ease)
    {
        // Only one fade may run: showing and hiding in quick succession would otherwise pull the
        // same elements both ways.
        VfxUtils.KillTween(powerupShadow);
        // Set at once and not when the fade ends: the shadow takes touches from the start of
        // darkening and lets go of them from the start of clearing.
        MenuTopPowerupShadow.Touchable = alpha > 0;
        // The move of the tip takes 0.5 seconds and the joined fade 0.25.
        powerupShadow = new Sequence()
            .Append(HeaderTipController.Element.MoveYTo(tip, TipTime).With(ease))
            .Join(MenuTopPowerupShadow.FadeTo(alpha, ShadowTime));
    }
}
