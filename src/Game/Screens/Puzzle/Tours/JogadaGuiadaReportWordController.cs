/*
 * Points out the menu's report button on the overlay, with a balloon of text and a button to
 * close. StartGuide shows it all; the closing button and the back action both end in EndGuide,
 * which hides this object and destroys the overlay.
 */
namespace Quorvel.Pelliwick.Controller.JogadaGuiada;

/// <summary>Shows where in the menu a wrong clue is reported.</summary>
public sealed class JogadaGuiadaReportWordController : BackableBehaviour
{
    public required OverlayJogadaGuiadaController Overlay { get; init; }

    public override ContextPriority Priority => ContextPriority.INTERNAL;

    public override void OnBack() => EndGuide();

    public void StartGuide(Element btnReportWord)
    {
        Show();
        Overlay.ShowBasicJogadaGuiada(
            default,
            Localizable.GetTranslation("guide_tour_report_words_text"),
            Overlay.Element,
            hideHand: true
        );
        Overlay.SetupBalaoAnchors(new(0.05f, 0.2f), new(0.95f, 0.32f));
        // A box of the button's size goes in before the highlight, to serve as its ground. It is
        // not touchable, so it takes no touches meant for the button.
        var ground = new Box
        {
            Fill = Colour.Paper0,
            Radius = 26,
            Touchable = false,
        }.On("Ground", Place.Centre(btnReportWord.Width, btnReportWord.Height));
        Overlay.Overlay.Add(ground);
        ground.Element.WorldPosition = btnReportWord.WorldCentre;
        Overlay.HighlightObject(btnReportWord);
        Overlay.ShowButton(
            new(0.24f, 0.09f),
            new(0.76f, 0.17f),
            Localizable.GetTranslation("guide_tour_report_words_button"),
            EndGuide,
            dismissAfterAction: true
        );
    }

    void EndGuide()
    {
        Hide();
        Overlay.HideAndDestroy(null);
    }
}
