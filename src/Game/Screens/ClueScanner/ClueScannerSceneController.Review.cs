/*
 * Takes the player's verdict on the solved clue, sends it off and moves on. A rating or a report
 * blocks input and lets the panel close, and its end calls NextCifra; a skip calls NextCifra at
 * once. NextCifra counts and saves the review, then shows either the next clue or the thanks.
 */
namespace Quorvel.Pelliwick.Controller.ClueScanner;

using Quorvel.Pelliwick.Domain;

// What the player says of the clue. Nobody waits for the server here.
public sealed partial class ClueScannerSceneController : IRateCifraControllerListener
{
    void IRateCifraControllerListener.OnClickRate(ICifra cifra, bool fun)
    {
        AnalyticsService.CsRateQuestion(fun, CurrentCifra.Id);
        ClueScannerService.RateCifra(CurrentCifra.Id, CurrentCifra.Dica, fun, didReveal, skipped: false);
        PlayerMetricsService.RatedCifra(fun);
        // Released when the next clue's keyboard, or the closing modal, has faded in.
        BlockInput(true);
    }

    void IRateCifraControllerListener.OnClickReport()
    {
        ClueScannerReportCategory[] reasons =
        [
            .. Enum.GetValues<ClueScannerReportCategory>().Where(static reason => reason != ClueScannerReportCategory.UNKNOWN),
        ];
        // Built from reasons in the same order, because the picker's index is used for both lists.
        List<string> texts = [.. reasons.Select(static reason => Localizable.GetTranslation(reason.ToDescriptionString()))];
        SceneCanvas
            .Make(PickerTemplate.Build)
            .Setup(
                Localizable.GetTranslation("pickerview_report_words_reasons"),
                texts,
                texts[0],
                chosen =>
                {
                    AnalyticsService.CsRateQuestionDontApprove(chosen, CurrentCifra.Id);
                    ClueScannerService.ReportCifra(CurrentCifra.Id, CurrentCifra.Dica, reasons[chosen], didReveal);
                    RateCifra.CifraReported();
                    BlockInput(true);
                },
                AnalyticsService.CsRateQuestionCancel
            );
    }

    void IRateCifraControllerListener.OnRateAnimationCompleted() => NextCifra();

    void IRateCifraControllerListener.OnAppearAnimationCompleted()
    {
        AnalyticsService.CsRateQuestionAppeared();
        BlockInput(false);
    }

    /// <summary>
    /// The current clue is not counted yet, hence the 1: with 5 clues and 4 done, 4 + 1 &gt;= 5
    /// holds and the thanks are shown.
    /// </summary>
    bool IRateCifraControllerListener.ShouldShowThanksAfterReview() => ClueScanner.ReviewsDone + 1 >= ClueScanner.Cifras.Count;

    void OnClickSkip()
    {
        AnalyticsService.CsRateQuestionSkip(CurrentCifra.Id);
        // A skip carries fun as false, so only the skipped flag tells it from a bad rating.
        ClueScannerService.RateCifra(CurrentCifra.Id, CurrentCifra.Dica, fun: false, didReveal, skipped: true);
        BlockInput(true);
        NextCifra();
    }

    void NextCifra()
    {
        // Has to come first, as the save, Complete and the next index all depend on the new count.
        ClueScanner.DidReview();
        ClueScannerService.Save(ClueScanner);
        if (ClueScanner.Complete)
            ShowSingle(start: false, animated: true);
        else
            SetupClueScanner();
    }
}
