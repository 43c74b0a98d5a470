namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Vfx.BookLibrary;

/// <summary>Lets the Revu bar grow by the puzzle that was just solved.</summary>
public sealed class PuzzleCompleteRevuBarController : Component
{
    public required RevuNagVfx RevuNag { get; init; }

    public required Button LibraryButton { get; init; }

    /// <param name="onComplete">Called once the bar has grown, or at once when there is none.</param>
    /// <param name="onClick">Leads to the bookstore, to which a full bar can invite.</param>
    /// <param name="mundoNumero">-1 outside the map, as the group.</param>
    public void Setup(
        Action onComplete,
        Action onClick,
        PuzzleType puzzleType,
        bool replayingPuzzle,
        int mundoNumero,
        int grupoIndice
    )
    {
        var service = BaseService.GetService<ILibraryService>();
        if (replayingPuzzle || !service.ShouldShowLibraryFeatures())
        {
            onComplete();
            return;
        }
        LibraryButton.OnClickCallback = () =>
        {
            AnalyticsService.CollectiblesGetBookOfferClicked();
            onClick();
        };
        var library = service.GetPlayerBookLibrary();
        var played = library?.PuzzlesJogadosTotal ?? 0;
        var (start, end) = (service.CalculateRevuProgress(played - 1).Progress, service.CalculateRevuProgress(played).Progress);
        var offersBook = false;
        if (end < 0.0001f)
        {
            end = 1;
            AnalyticsService.CollectiblesGiftCollected();
            offersBook = service.ShouldShowLibraryNagOnPuzzle(library, puzzleType, mundoNumero, grupoIndice);
            if (offersBook)
                AnalyticsService.CollectiblesGetBookOffer();
        }
        RevuNag.Element.Active = true;
        RevuNag.Animate(start, end, $"+{LibraryService.GetConfig()?.BarraRevuConfig.RevuPorBarra}", offersBook, onComplete);
    }

    protected override void Created() => RevuNag.Element.Active = false;
}
