/*
 * Lets the player leave the puzzle screen, restart the puzzle or report a word, and keeps the
 * banner in step with open dialogs. Back and continue both lead to ShowInterstitialAdIfNecessary,
 * which plays the overlay and then, unless told otherwise, exits the scene with SceneData. The
 * dialog events share openedModalsCount, so the banner and the collect dialog depend on whether
 * anything is still open. Restart and ReportWord are callbacks that Init hands to the options
 * menu.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Controller.Achievement;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Util.Ad;

// The ways out, and what the menu offers.
public sealed partial class PuzzleSceneController
{
    /// <summary>
    /// Counts the translation keys game_play_report_1 to game_play_report_5, so raising it needs
    /// one more translated text.
    /// </summary>
    const int Reasons = 5;

    /// <summary>
    /// Set by the first click on continue, so that a second click can't start another ad and exit.
    /// </summary>
    bool closing;
    /// <summary>
    /// Dialogs can lie on top of each other, hence a count and not a flag. Each opening needs its
    /// closing, or the banner would stay hidden or come back too soon.
    /// </summary>
    int openedModalsCount;

    public required InterstitialPlayingOverlayController InterstitialPlayingOverlay { get; init; }

    public override void OnBack()
    {
        // The steps below read the puzzle, which is null until its setup has run. Back is also
        // ignored while the completion animation or the interstitial is on.
        if (IsInPuzzleCompleteAnimationState || InterstitialPlayingOverlay.Element.Active || PuzzleController.Puzzle is null)
            return;
        AnalyticsService.GameplayBack();
        BannerController.DismissBanner();
        // A secret message asks before it is left. Its leave button goes straight to base.OnBack,
        // so this way out plays no interstitial and doesn't reset a running tour.
        if (SceneData.PuzzleType == PuzzleType.SECRET_MESSAGE)
        {
            AlertModalManager.Instance.ShowText(
                "User back on secret message puzzle",
                Localizable.GetTranslation("secret_message_modal_title"),
                Localizable.GetTranslation("secret_message_modal_leave_puzzle_text"),
                errorCode: ErrorCode.SECRET_MESSAGE_LEAVE_SECRET_PUZZLE,
                btn1Callback: base.OnBack,
                btn1Text: Localizable.GetTranslation("secret_message_modal_leave_puzzle_leave_btn"),
                btn2Callback: static () => { },
                btn2Text: Localizable.GetTranslation("secret_message_modal_leave_puzzle_stay_btn")
            );
            return;
        }
        if (PuzzleController is { PuzzleType: PuzzleType.MAP, NumeroAbsoluto: 1 })
            AnalyticsService.FrGamePlayBackButton();
        HideOffer();
        // A tour that has not come to its end begins anew next time.
        if (PuzzleController.JogadaGuiadaGameplayAcontecendo)
            PuzzleController.ResetarPuzzle();
        AchievementNotificationListController.ForceDestroy();
        // The puzzle's absolute number goes to the ad service as map progress, where continue
        // passes -1.
        ShowInterstitialAdIfNecessary(PuzzleController.NumeroAbsoluto);
    }

    public void OnClickOptionsMenu()
    {
        AnalyticsService.GameplaySettings();
        OptionsMenu.Show();
    }

    public void OnContinueClick()
    {
        if (closing)
            return;
        closing = true;
        BannerController.DismissBanner();
        ShowInterstitialAdIfNecessary(-1);
    }

    public void ShowRestartModal() =>
        AlertModalManager.Instance.ShowText(
            "Restart Puzzle",
            Localizable.GetTranslation("modal_restart_puzzle_title"),
            Localizable.GetTranslation("modal_restart_puzzle_text"),
            btn1Callback: Restart,
            btn1Text: Localizable.GetTranslation("modal_restart_puzzle_right_button"),
            btn2Callback: static () => { },
            btn2Text: Localizable.GetTranslation("modal_restart_puzzle_left_button")
        );

    public override void OnAlertModalOpened() => ModalOpened();

    public override void OnAlertModalClosed() => ModalClosed();

    public override void OnModalMenuOpened() => ModalOpened();

    public override void OnModalMenuClosed()
    {
        // The board takes in the settings before ModalClosed refreshes the power-up displays.
        PuzzleController.UpdateSettings();
        ModalClosed();
    }

    public override void OnCollectModalOpened() => ModalOpened();

    public override void OnCollectModalClosed() => ModalClosed();

    /// <summary>Waits for another time while a dialog is open.</summary>
    public override void ShowCollectModal(Action? onNothingToShow)
    {
        // A request made while a dialog is open is dropped, not queued, and onNothingToShow isn't
        // called for it.
        if (openedModalsCount == 0)
            base.ShowCollectModal(onNothingToShow);
    }

    void ModalOpened()
    {
        // Compares the count from before the increase, so only the first dialog hides the banner.
        // With the menu open (1) and the restart question above it (2), closing the question gives
        // 1 and changes nothing; closing the menu gives 0 and brings the banner back.
        if (openedModalsCount++ == 0)
            BannerController.HideBannerView();
    }

    void ModalClosed()
    {
        if (--openedModalsCount > 0)
            return;
        PuzzleController.UpdatePowerUpDisplays();
        BannerController.DisplayBannerView();
    }

    void HideOffer()
    {
        if (ZuzozurOfferHolder.Exists)
            ZuzozurOfferHolder.HideOrPreventShow();
    }

    void Restart()
    {
        // The attempt's statistics and used power-ups are cleared along with the board.
        // StartSession comes after the reset because it refuses a puzzle that is already correct.
        var (type, pack, place, world, group, track) = PuzzleParameters;
        AnalyticsService.GameplayRestart(type, pack, place, world, group, track);
        PuzzleMetricsService.ResetAttemptRelatedStats(PuzzleController.Puzzle.Id);
        PowerupService.ResetarPowerupUsadoPorPuzzle(PuzzleController.Puzzle.Id);
        PuzzleController.ResetarPuzzle();
        OptionsMenu.Hide();
        StartSession();
    }

    /// <param name="then">Null leaves the screen, and hands the puzzle back.</param>
    void ShowInterstitialAdIfNecessary(int mapProgress, Action? then = null) =>
        InterstitialPlayingOverlay.Play(
            overlay => AdService.Instance.ShowAdForPlacementBackFromClassicPuzzle(SceneData.PuzzleType, mapProgress, overlay),
            "OnClickEmergencyRegularPuzzleInterstitialCloseAd",
            then ?? (() => GameManager.Instance.ExitScene(SceneData))
        );

    void ReportWord()
    {
        // Whoever opens the report has found it alone, so the tour for it is marked as done.
        PlayerService.CompletarJogadaGuiadaReportWords();
        var clues = PuzzleController.Puzzle.Cifras;
        // The options keep the order of the clues, so the index picked here also finds the clue in
        // the list.
        Pick("pickerview_report_words_cifras_iphone", clues.ConvertAll(static clue => clue.Dica), clue =>
        {
            // The keys count from 1 but the picked index from 0: the third option gives reason 2
            // with the text of game_play_report_3.
            var reasons = Enumerable
                .Range(1, Reasons)
                .Select(static reason => Localizable.GetTranslation($"game_play_report_{reason}"))
                .ToList();
            Pick("pickerview_report_words_reasons", reasons, reason => Report(clues[clue], reason, reasons[reason]));
        });

        void Report(Domain.Cifra clue, int reason, string text)
        {
            var (board, track) = (PuzzleController, PuzzleParameters.Track);
            // A pack puzzle is named by its pack, a map puzzle by world and group, and any other
            // by its id alone. Indices count from 0 on the board and from 1 in the mail.
            if (board.Pack is { } pack)
                EmailService.SendWordReportEmail(clue, reason, text, pack.Nome ?? "", pack.Id, board.IndiceDaFase + 1, track);
            else if (board.Mundo is { } world)
                EmailService.SendWordReportEmail(
                    clue,
                    reason,
                    text,
                    world.Numero,
                    board.IndiceDoGrupo + 1,
                    board.IndiceDaFase + 1,
                    track
                );
            else
                EmailService.SendWordReportEmail(clue, reason, text, board.Puzzle.Id);
        }
    }

    /// <summary>
    /// Needs at least one option, since the first is preselected and an empty list would throw.
    /// </summary>
    void Pick(string title, List<string> options, Action<int> onOk) =>
        SceneCanvas
            .Make(PickerTemplate.Build)
            .Setup(Localizable.GetTranslation(title), options, options[0], option => onOk(option));
}
