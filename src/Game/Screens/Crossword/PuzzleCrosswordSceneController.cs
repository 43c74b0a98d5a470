/*
 * Connects the states of the crossword with what is on the screen. Init starts the state manager
 * with the loading state; later the states call back here to build the board, play sounds, show
 * shadows and open pickers. Back, pause, resume and the options menu are passed on to the manager,
 * so the current state decides on them. BuildMatch must have run before anything that touches the
 * board, and ResetMatch replaces the board with a new one.
 */
namespace Quorvel.Pelliwick.Controller.Crossword;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.State.Crossword;
using Quorvel.Pelliwick.Vfx;

/// <summary>The screen on which a crossword is played. Its states say what happens; it holds all that they show.</summary>
public sealed partial class PuzzleCrosswordSceneController : SceneController<PuzzleCrosswordSceneData>, IOptionsMenuEventsHandler
{
    const float ShadowDepth = 0.6f,
        RainHeight = 25;
    const double ShadowTime = 0.25,
        TipTime = 0.5;
    const int Reasons = 5;

    static readonly SoundClip PropagarSfx = SoundManager.Effect("letters_spread");
    /// <summary>
    /// The names run from right_answer_1 to right_answer_7; one of them is picked at random for
    /// each right answer.
    /// </summary>
    static readonly SoundClip[] CorrectAnswerSfx =
    [
        .. Enumerable.Range(1, 7).Select(static number => SoundManager.Effect($"right_answer_{number}")),
    ];

    /// <summary>
    /// The running fade of the shadow and the tip, kept so that the next fade or the end of the
    /// screen can stop it.
    /// </summary>
    Tween? powerupShadow;

    public required Element PuzzleCrosswordContainer { get; init; }

    public required Element Modals { get; init; }

    public required MenuTopController MenuTop { get; init; }

    public required OptionsMenuController OptionsMenuController { get; init; }

    public required Box MenuTopPowerupShadow { get; init; }

    public required HeaderTipController HeaderTipController { get; init; }

    public required InterstitialPlayingOverlayController InterstitialPlayingOverlay { get; init; }

    public required ZuzozurOfferHolderController ZuzozurOfferHolder { get; init; }

    public CrosswordGameplayStateManager StateManager { get; } = new();

    /// <summary>
    /// Null until BuildMatch, and a different object after ResetMatch, so it should be read anew
    /// and not kept.
    /// </summary>
    public PuzzleCrosswordController PuzzleCrosswordController { get; private set; } = null!;

    public override void Init(PuzzleCrosswordSceneData data)
    {
        MenuTop.SetTitle(Localizable.GetTranslation("crossword_gameplay_title"));
        MenuTop.ShowBackButton(true, true);
        SoundManager.Instance?.SwitchMusic(Musics.GAMEPLAY_COOL, savePrevious: true);
        // Both entries are wrapped by FromMenu, so the menu closes before the state hears of the
        // choice.
        OptionsMenuController.Setup(
            OptionsMenuType.PUZZLE,
            FromMenu(StateManager.OnClickReportWord),
            FromMenu(StateManager.OnClickRestartPuzzle)
        );
        // The scene is not ready when Init returns; the state gets SetReady as a callback and
        // reports it.
        StateManager.SwapState(
            new GetPuzzleCrosswordState(new(this), data.Year, data.Month, data.Day, data.Fase, () => SetReady())
        );
    }

    /// <summary>What going back means depends on the state.</summary>
    public override void OnBack() => StateManager.OnBackRequested();

    public override void OnPause() => StateManager.OnAppPaused();

    public override void OnResume() => StateManager.OnApplicationResume();

    public void OnClickOptionsMenu() => StateManager.OnClickOpenOptionsMenu();

    public override void OnModalMenuClosed() => StateManager.OnCloseModalMenu();

    public void OpenOptionsMenu() => OptionsMenuController.Show();

    public void BuildMatch(ICrosswordGameplayService service)
    {
        // The tablet board needs a device that is both a tablet and wide; a tablet held upright
        // gets the phone board.
        PuzzleCrosswordController = PuzzleCrosswordContainer.Make(static () =>
            Util.Device.IsTablet && Util.Device.IsWide ? CrosswordTemplates.TabletBoard() : CrosswordTemplates.PhoneBoard()
        );
        PuzzleCrosswordController.Setup(service, StateManager);
    }

    /// <summary>After the puzzle has begun anew.</summary>
    public void ResetMatch(ICrosswordGameplayService service)
    {
        // The old board goes first, or the container would hold two.
        PuzzleCrosswordController.Destroy();
        BuildMatch(service);
    }

    public void AnimarRespostaDaCifraCorretaEPropagar(
        ICifraCrosswordTransform cifra,
        Vector2 cell,
        IReadOnlyList<IPropagacao> propagacoes,
        Action? onComplete
    )
    {
        PuzzleCrosswordController.AnimarRespostaDaCifraCorretaEPropagar(cifra, cell, propagacoes, onComplete);
        SoundManager.Instance?.RandomizeSfx(CorrectAnswerSfx);
        SoundManager.Instance?.PlaySound(PropagarSfx);
    }

    public void AnimarPropagacaoPowerupChuva(
        Vector2 powerupPosition,
        IReadOnlyList<IRevelarSlotResult> letters,
        Action<IRevelarSlotResult> landed,
        Action onComplete
    )
    {
        // The height is in layout units and the position in screen units, hence the factor: at a
        // scale of 2 the letters start 50 above the power-up.
        PuzzleCrosswordController.AnimarPropagacaoPowerupChuva(
            letters,
            powerupPosition + new Vector2(0, RainHeight * Stage.Scale),
            landed,
            onComplete
        );
        SoundManager.Instance?.PlaySound(PropagarSfx);
    }

    public void AnimarPuzzleComplete()
    {
        SoundManager.Instance?.StopMusic();
        if (ZuzozurOfferHolder.Exists)
            ZuzozurOfferHolder.HideOrPreventShow();
    }

    /// <summary>Darkens all but the cells while a power-up is carried, and tells where to drop it.</summary>
    public void ShowPowerupShadow(string powerupTooltipLocalizableKey, Sprite powerupSprite)
    {
        // The text is changed before the tip moves, so it slides in with the right content. Zero
        // is its place in view.
        HeaderTipController.ChangeContent(Localizable.GetTranslation(powerupTooltipLocalizableKey), powerupSprite);
        FadeShadow(ShadowDepth, 0, Ease.OutBackBy(1));
    }

    /// <summary>
    /// Moves the tip by its own height, which takes it out of view whatever its size.
    /// </summary>
    public void HidePowerupShadow() => FadeShadow(0, HeaderTipController.Element.Height, Ease.InQuad);

    public void ShowReportWordPickerView(
        IReadOnlyList<ICifraCrossword> cifras,
        Action<ICifraCrossword, int, string> onSelected
    ) => Pick("pickerview_report_words_cifras_iphone", [.. cifras.Select(static clue => clue.Dica)], clue =>
        {
            // The reasons are asked for only after a clue was chosen. The texts are numbered from
            // 1 but the index given on starts at 0, so the first reason is reported as 0 with the
            // text of game_play_report_1.
            List<string> reasons =
            [
                .. Enumerable.Range(1, Reasons).Select(static reason => Localizable.GetTranslation($"game_play_report_{reason}")),
            ];
            Pick("pickerview_report_words_reasons", reasons, reason => onSelected(cifras[clue], reason, reasons[reason]));
        });

    /// <summary>
    /// A fade still running would go on changing elements of a screen that is gone.
    /// </summary>
    protected override void Destroyed() => VfxUtils.KillTween(powerupShadow);

    /// <summary>
    /// The first option is the one selected at the start, so the list must not be empty.
    /// </summary>
    void Pick(string title, List<string> options, Action<int> onOk) =>
        SceneCanvas
            .Make(PickerTemplate.Build)
            .Setup(Localizable.GetTranslation(title), options, options[0], option => onOk(option));

    Action FromMenu(Action act) =>
        () =>
        {
            OptionsMenuController.Hide();
            act();
        };

    void FadeShadow(float alpha, float tip, Ease ease)
    {
        // A fade may start while the opposite one still runs; stopping that one keeps two tweens
        // from pulling at the same elements.
        VfxUtils.KillTween(powerupShadow);
        // While dark the shade catches touches, which keeps the top bar from being tapped; it lets
        // go as soon as the fade back begins.
        MenuTopPowerupShadow.Touchable = alpha > 0;
        // Tip and shade start together, but the shade is done after 0.25 seconds and the tip after
        // 0.5. The board darkens in step with the shade.
        powerupShadow = new Sequence()
            .Append(HeaderTipController.Element.MoveYTo(tip, TipTime).With(ease))
            .Join(MenuTopPowerupShadow.FadeTo(alpha, ShadowTime));
        PuzzleCrosswordController.ShowPowerupShadow(alpha, ShadowTime);
    }
}
