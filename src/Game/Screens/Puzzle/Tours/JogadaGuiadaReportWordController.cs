namespace Quorvel.Pelliwick.Controller.JogadaGuiada;

using Quorvel.Engine;
using Quorvel.Pelliwick.Util;

/// <summary>Shows where in the menu a wrong clue is reported.</summary>
public sealed class JogadaGuiadaReportWordController : Component
{
    public required OverlayJogadaGuiadaController Overlay { get; init; }

    public void StartGuide(Element btnReportWord)
    {
        Overlay.ShowBasicJogadaGuiada(default, Localizable.GetTranslation("guide_tour_report_words_text"), Overlay.Element, hideHand: true);
        Overlay.SetupBalaoAnchors(new(0.05f, 0.2f), new(0.95f, 0.32f));
        Overlay.HighlightObject(btnReportWord);
        Overlay.ShowButton(new(0.24f, 0.09f), new(0.76f, 0.17f), Localizable.GetTranslation("guide_tour_report_words_button"), EndGuide, dismissAfterAction: true);
    }

    public void EndGuide() => Overlay.HideAndDestroy(null);
}
