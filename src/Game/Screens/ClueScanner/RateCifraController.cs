/*
 * Moves the rating panel in and out and passes the player's choice to a listener. Init must come
 * first, as it stores the listener and the resting positions that the animations start from and
 * return to. ShowCifraFeedBack resets the panel and plays the entrance, and only at its end can
 * the buttons be pressed. A verdict or a finished report leads to Close, which tells the listener
 * when the panel is out of sight. Tween holds the running sequence, so that a new one can stop it.
 */
namespace Quorvel.Pelliwick.Controller;

using Quorvel.Pelliwick.Vfx;

/// <summary>A panel that asks how a clue was. After a solved puzzle it shows the clue; in the scanner the screen does.</summary>
public sealed class RateCifraController : Component
{
    const double FadeTime = 0.5;

    ICifra cifraToRate = null!;
    /// <summary>
    /// Resting positions, read once in Init before anything has moved. The verdict buttons share
    /// one height, taken from YeaBtn.
    /// </summary>
    float openY,
        verdictY,
        thanksY;
    bool completeMode;

    /// <summary>The panel itself, which rises from the lower edge.</summary>
    public required Element CifraReviewBackground { get; init; }

    public required Group AreaCanvasGroup { get; init; }

    public required Group TitleBackground { get; init; }

    public required Group CifraAndAnswer { get; init; }

    public required Label CifraDica { get; init; }

    public required Element RespostaSlotsHolder { get; init; }

    public required Func<string, Element> CifraReviewSlot { get; init; }

    public required VerdictButton YeaBtn { get; init; }

    public required VerdictButton NayBtn { get; init; }

    public required VerdictButton ReportBtn { get; init; }

    public required Label ThanksText { get; init; }

    public Tween? Tween { get; private set; }

    public IRateCifraControllerListener Listener { get; private set; } = null!;

    VerdictButton[] Buttons => [NayBtn, ReportBtn, YeaBtn];

    /// <param name="complete">After a solved puzzle; else in the scanner.</param>
    public void Init(IRateCifraControllerListener listener, bool complete)
    {
        (Listener, completeMode) = (listener, complete);
        CifraAndAnswer.Element.Active = complete;
        ReportBtn.Element.Active = !complete;
        ThanksText.Text = Localizable.GetTranslation(complete ? "rate_question_done" : "cscan_review_rate_done");
        (openY, verdictY, thanksY) = (CifraReviewBackground.Y, YeaBtn.Element.Y, ThanksText.Element.Y);
        // Transparent and without input until ShowCifraFeedBack.
        AreaCanvasGroup.Alpha = 0;
        SetInteractable(false);
        YeaBtn.Button.OnClickCallback = () => OnRateBtnClick(true);
        NayBtn.Button.OnClickCallback = () => OnRateBtnClick(false);
        // A report doesn't close the panel by itself, as the player can still cancel; the listener
        // calls CifraReported when it is done.
        ReportBtn.Button.OnClickCallback = Listener.OnClickReport;
    }

    public void ShowCifraFeedBack(ICifra cifra)
    {
        cifraToRate = cifra;
        if (completeMode)
        {
            CifraDica.Text = cifra.Dica;
            RespostaSlotsHolder.DestroyChildren();
            foreach (var letter in cifra.RespostaNormalizada)
                RespostaSlotsHolder.Add(CifraReviewSlot($"{letter}"));
        }
        ThanksText.Element.Active = false;
        TitleBackground.Alpha = CifraAndAnswer.Alpha = 0;
        // Undoes what Close did to the buttons the last time, and shrinks them to nothing so that
        // they can pop up. Only a chosen verdict button is ever moved, so the report button keeps
        // its height.
        foreach (var button in Buttons)
        {
            (button.Group.Alpha, button.Group.Interactable, button.Element.Scale) = (1, false, default);
            if (button != ReportBtn)
                button.Element.Y = verdictY;
        }
        YeaBtn.Straighten();
        NayBtn.Straighten();
        AreaCanvasGroup.Alpha = 1;
        // Starts one panel height below its resting place: with a height of 300 and openY at 0, it
        // rises from -300.
        CifraReviewBackground.Y = openY - CifraReviewBackground.Height;

        const double Open = 0.5;
        var content = CifraAndAnswer.Element;
        // Read before the shift, so the tween knows where to end.
        var contentY = content.Y;
        content.Y -= 0.15f * CifraReviewBackground.Height;
        // An older sequence would go on moving the same elements.
        VfxUtils.KillTween(Tween);
        // The panel rises for 0.5 seconds, then title, content and buttons follow. The last button
        // starts at 1.2 and ends at 1.7, and then input opens.
        Tween = new Sequence()
            .Insert(0, CifraReviewBackground.MoveYTo(openY, Open).With(Ease.OutBack))
            .Insert(Open, TitleBackground.FadeTo(1, FadeTime))
            .Insert(Open + 0.15, CifraAndAnswer.FadeTo(1, FadeTime))
            .Insert(Open + 0.15, content.MoveYTo(contentY, FadeTime))
            .Insert(Open + 0.5, NayBtn.Element.ScaleTo(1, FadeTime).With(Ease.OutBack))
            .Insert(Open + 0.6, ReportBtn.Element.ScaleTo(1, FadeTime).With(Ease.OutBack))
            .Insert(Open + 0.7, YeaBtn.Element.ScaleTo(1, FadeTime).With(Ease.OutBack))
            .Then(() =>
            {
                SetInteractable(true);
                Listener.OnAppearAnimationCompleted();
            });
    }

    /// <summary>The report was sent.</summary>
    public void CifraReported() => Close(null);

    /// <summary>
    /// Makes the panel transparent but leaves it active and its tween running; switching it off is
    /// left to the caller.
    /// </summary>
    public void FadingHide(float duration, Action? callback) =>
        AreaCanvasGroup.FadeTo(0, duration).Then(() => callback?.Invoke());

    protected override void Destroyed() => VfxUtils.KillTween(Tween);

    void OnRateBtnClick(bool fun)
    {
        // The verdict is passed on before the closing begins, while the listener still counts this
        // clue as the current one.
        Listener.OnClickRate(cifraToRate, fun);
        Close(fun ? YeaBtn : NayBtn);
    }

    /// <summary>
    /// The chosen button curls up, rises and grows before it fades, and the others just fade. After
    /// a report chosen is null, so the buttons all fade alike.
    /// </summary>
    void Close(VerdictButton? chosen)
    {
        SetInteractable(false);
        var closing = new Sequence().Insert(0, TitleBackground.FadeTo(0, FadeTime)).Insert(0, CifraAndAnswer.FadeTo(0, FadeTime));
        foreach (var button in Buttons)
        {
            if (button != chosen)
            {
                closing.Insert(0, button.Group.FadeTo(0, FadeTime));
                continue;
            }
            closing
                .Insert(0, button.CurlUp(0.3))
                .Insert(0.2, button.Element.MoveYTo(button.Element.Y + CifraReviewBackground.Height / 3, 0.5))
                .Insert(0.3, button.Element.ScaleTo(1.5f, 0.4))
                .Insert(0.5, button.Group.FadeTo(0, 0.2));
        }
        // Seconds until the panel sinks. Without thanks it sinks at 0.8 and the listener hears at
        // 1.4. With them the text comes at 0.8, fades from 2.3 to 2.8, the panel sinks at 2.9 and
        // the listener hears at 3.5.
        var end = 0.8;
        if (Listener.ShouldShowThanksAfterReview())
        {
            ThanksText.Alpha = 0;
            ThanksText.Element.Active = true;
            ThanksText.Element.Y = thanksY - 0.15f * CifraReviewBackground.Height;
            closing
                .Insert(0.8, ThanksText.FadeTo(1, FadeTime))
                .Insert(0.8, ThanksText.Element.MoveYTo(thanksY, FadeTime))
                .Insert(2.3, ThanksText.FadeTo(0, FadeTime));
            end = 2.9;
        }
        // The call comes 0.1 seconds after the panel has finished its way down.
        closing
            .Insert(end, CifraReviewBackground.MoveYTo(openY - CifraReviewBackground.Height, 0.5).With(Ease.InBack))
            .CallAt(end + 0.6, () =>
            {
                AreaCanvasGroup.Alpha = 0;
                // Back at rest while transparent, so the next entrance starts from a known state.
                // The listener is told last, because it may go on to the next clue at once.
                CifraReviewBackground.Y = openY;
                Listener.OnRateAnimationCompleted();
            });
        // Stops an entrance that may still be held here before the closing takes its place.
        VfxUtils.KillTween(Tween);
        Tween = closing;
    }

    void SetInteractable(bool interactable)
    {
        foreach (var button in Buttons)
            button.Group.Interactable = interactable;
    }
}
