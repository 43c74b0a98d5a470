namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.State.Interface;
using Quorvel.Pelliwick.State.Map.FeatureModal;
using static Quorvel.Pelliwick.Controller.Loading.PreloaderController;

/// <summary>Celebrates the book of a world that was finished before the book was known here.</summary>
public sealed class MissedBookState(MapStateContext context) : ModalState(context)
{
    protected override void Show(Action dismiss) =>
        Context.LibraryService.WinMissedBook(book =>
        {
            if (IsCurrent && book is not null && Context.LibraryService.GetPlayerBookLibrary() is { } library)
                Context.SceneController.ShowBookRewardModal(book, library, dismiss);
            else
                dismiss();
        });
}

/// <summary>Gives the book of a finished world to players who have a library, and leads on to the next world.</summary>
public sealed class GetWorldBookState(MapStateContext context) : MapBaseState(context)
{
    const string Owner = "get_world_book";

    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        var library = Context.LibraryService;
        if (library.CanUseFeature() && library.WinBookOnWorldComplete(Context.CurrentWorldNumber))
            GetBook();
        else
            CarregarProximoMundo();
    }

    void GetBook()
    {
        Context.SceneController.ShowOverlay(Owner);
        Context.LibraryService.GetMapBook(
            Context.CurrentWorldNumber,
            (success, _, book) =>
            {
                if (IsCurrent)
                    ShowBookRewardModal(success ? book : null);
            },
            skipCheck: true
        );
    }

    void ShowBookRewardModal(IBook? book)
    {
        Context.SceneController.HideOverlay(Owner);
        if (book is not null && Context.LibraryService.GetPlayerBookLibrary() is { } library)
            Context.SceneController.ShowBookRewardModal(book, library, WhileCurrent(CarregarProximoMundo));
        else
            Context.SceneController.ShowError(
                ErrorCode.MAPSCENE_UNABLETOLOADMAPBOOK,
                WhileCurrent(() =>
                {
                    // Without a connection the player would be caught here. The book is in the library in any case.
                    if (InternetService.Instance.HasInternet())
                        GetBook();
                    else
                        CarregarProximoMundo();
                })
            );
    }

    void CarregarProximoMundo()
    {
        if (Context.CurrentWorldNumber == Context.WorldCount)
        {
            // The player stays; no other world is new to him.
            Context.JustCompletedWorld = false;
            Manager.SwapState(new MapNavigationState(Context));
            return;
        }
        GoToWorld(Context.CurrentWorldNumber + 1, 0, LoadMode.NEXT_WORLD);
    }
}
